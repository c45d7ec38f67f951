/*
 * Draws an order from the side of the shop that carries it out and connects its blocks and buttons
 * to the shared loading in OrderDetailPage. After each load shownAnew opens either the order's
 * story or the question about sharing the position. Buttons in the foot go through act to
 * ReceivedOrderActions, which reports back by reload, change, withdrawn or modified. Most blocks
 * get reload as their callback, so what they change appears by reading the order again.
 */
import {ChevronRight, ClipboardList} from 'lucide-react-native';
import {createRef} from 'react';
import {Text} from 'react-native';
import {NavBar} from '../../Component/NavBar';
import {Touch} from '../../Component/Touch';
import {LocalStorage, recall} from '../../host/LocalStorage';
import {order_is_open_location} from '../../host/storageKeys';
import {PushToPage} from '../../navigation';
import {lacksPosition} from '../../services/courierTrack';
import * as s from '../../style';
import {isOn} from '../../util';
import {toReceiveOrder} from '../../webProjects';
import {ReceivedOrderActionRow, ReceivedOrderActions} from '../ReceivedOrders';
import {MessageHoverTouch, OrderFormHoverTouch} from '../TabBar';
import {ActionBar} from './blocks/ActionBar';
import {CounterpartShopBlock} from './blocks/CounterpartShopBlock';
import {QualityNotice, SubscriptionNotice} from './blocks/notices';
import {OrderAddressBlock} from './blocks/OrderAddressBlock';
import {OrderCommentBlock} from './blocks/OrderCommentBlock';
import {OrderInfoBlock} from './blocks/OrderInfoBlock';
import {OrderStateCard} from './blocks/OrderStateCard';
import {OrderStatusBlock} from './blocks/OrderStatusBlock';
import {NearbyRouteOrdersCard} from './nearby/NearbyRouteOrdersCard';
import {OrderDetailPage, type OrderDetailParams} from './OrderDetailPage';
import {OrderLogModal} from './OrderLogModal';
import type {DetailOrder, DetailRecord} from './records';
import {askForPosition, POSITION_WANTED} from './track/DelivererMapView';

export interface ReceiveOrderDetailParams extends OrderDetailParams {
  /** '1': opened so that the deliverer switches the location on. */
  is_open_trace?: string;
  /** Comes from the list of the subscription's deliveries. */
  isFromMonthlyFlowerList?: boolean;
}

/**
 * Limits the remembered order ids. With 1000 stored, the next one pushes out the oldest, and that
 * order may then be asked about again.
 */
const MOST_ASKED = 1000;

/** An order that the shop has taken: to make it, to bring it, and to settle it. */
export default class ReceiveOrderDetailPage extends OrderDetailPage<ReceiveOrderDetailParams> {
  protected readonly path = 'seller_show_new';
  /**
   * Built from the id when the page is constructed, which gives each order its own stored record.
   */
  protected storedAs = `seller_show_new_${this.order_id}`;
  private actions = createRef<ReceivedOrderActions>();

  protected shownAnew(order: DetailOrder) {
    // The story and the position question exclude each other, so two dialogs don't open over one
    // another.
    if (this.params.isShowLog) this.showLog();
    else void this._showLocalModal(order);
  }

  /** Asks the deliverer once for each order to share his position, and again when the screen was opened for that. */
  private _showLocalModal = async (order: DetailOrder) => {
    // Runs after every load, so an order whose position isn't lacking ends here before the store
    // is read.
    if (!(await this.latest('position', lacksPosition(order)))) return;
    const asked = (await this.latest('asked', recall<string[]>(order_is_open_location))) ?? [];
    // The ids are compared as strings, because includes would not match a stored number 12 with
    // '12'.
    if (!asked.map(String).includes(this.order_id)) {
      // Noted before the question is answered, so refusing or dismissing it also counts as asked.
      void LocalStorage.keep(order_is_open_location, [...asked, this.order_id].slice(-MOST_ASKED));
      return askForPosition(this, POSITION_WANTED);
    }
    // Reached only for an order already noted. The first visit gets the general wording even when
    // the page was opened for the location.
    if (isOn(this.params.is_open_trace))
      await askForPosition(this, '检测到您未开启定位，无法获取配送轨迹。为避免影响您的信用分，请开启定位权限。');
  };

  /**
   * The ref is read at the moment of the press, since the actions component mounts together with
   * the foot and isn't there when this field is set.
   */
  private act: ReceivedOrderActions['run'] = (action, order) => this.actions.current?.run(action, order);
  private change = (_: string, change: Partial<DetailOrder>) => {
    const {order_info} = this.record.value ?? {};
    // Merges the change into new objects and leaves the loaded ones as they were. Without a loaded
    // order there is nothing to merge into.
    if (order_info) this.record.value = {...this.record.value, order_info: {...order_info, ...change}};
    this.forceUpdate();
  };

  /** A change request was answered: reads the order again. */
  private modified = () => {
    // The opener hears of the answer first and doesn't wait for this page's own reload.
    this.call('modifyCallback');
    void this.reload();
  };

  /**
   * The order's id goes along with the parent's, and reload lets that page bring this one up to
   * date.
   */
  private openSubscription = ({parent_id}: DetailOrder) =>
    PushToPage('MonthlyFlowerOrderPage', {parent_id, order_id: this.order_id, callback: this.reload});

  protected head() {
    return (
      <NavBar
        title={this.title}
        rightContent={() => (
          <Touch onPress={toReceiveOrder} style={[s.flexRow, s.aCenter, s.minH, {paddingRight: 8, gap: 2}]}>
            <ClipboardList size={15} color={s.colorTheme} />
            <Text style={[s.fs_13, s.c_t]}>前往抢单池</Text>
            <ChevronRight size={14} color={s.colorTheme} />
          </Touch>
        )}
      />
    );
  }

  protected foot({order_info}: DetailRecord) {
    // Without an order there are no buttons and no actions component, so act finds an empty ref
    // and does nothing.
    if (!order_info) return null;
    return (
      <>
        <OrderFormHoverTouch marginBottom={220} />
        <MessageHoverTouch marginBottom={160} />
        <ActionBar plain={isOn(order_info.is_jd_dada)}>
          <ReceivedOrderActionRow order={order_info} screen="detail" onAction={this.act} />
        </ActionBar>
        <ReceivedOrderActions
          ref={this.actions}
          screen="detail"
          reload={this.reload}
          change={this.change}
          withdrawn={() => this.close()}
          modified={this.modified}
        />
      </>
    );
  }

  protected draw(record: DetailRecord) {
    // A record without an order still gets an object with the id, so the blocks below have
    // something to read.
    const info = record.order_info ?? ({order_id: this.order_id} as DetailOrder);
    // The subscription notice needs a count above 1. A missing count becomes NaN, which fails the
    // comparison and hides it.
    const {is_baoyue, baoyue_count, ismobile} = info;
    return (
      <>
        {this.renderWay(info)}
        {!this.params.isFromMonthlyFlowerList && isOn(is_baoyue) && Number(baoyue_count) > 1 && (
          <SubscriptionNotice count={String(baoyue_count)} onPress={() => this.openSubscription(info)} />
        )}
        {isOn(record.is_order_good) && <QualityNotice />}
        <OrderStateCard isReceive order={info} onLog={this.showLog} onEnd={this.reload} />
        <OrderAddressBlock order={record} isReceive isNormalOrder={!isOn(ismobile)} />
        <OrderInfoBlock order={record} isReceive />
        <NearbyRouteOrdersCard data={record} callback={this.reload} />
        <OrderStatusBlock order={record} isReceive callback={this.reload} />
        <CounterpartShopBlock order={record} isReceive callback={this.reload} />
        <OrderCommentBlock data={this.state.orderEval} />
        <OrderLogModal ref={this.log} />
      </>
    );
  }
}
