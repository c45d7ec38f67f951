/*
 * Shows one courier delivery and lets its shop pay, cancel, change or send it again. Each drawing
 * step passes the order through `look`, which pairs it with the last known status, and `viewOf`
 * then picks a map, plain cards or a warning with buttons at the foot. Subclasses supply what
 * differs between couriers: positions, phone, log, fees, cancelling and deleting. Payment runs
 * from `PaySheet` through `payFor` and back into `payEnded`, whose `isPaying` holds back a second
 * payment. Actions that change the order end in a new read or in closing the screen.
 */
import {Ellipsis, TriangleAlert} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {behindHud} from '../../../api/waiting';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import {type PayEnd, type PaymentMethod, PaySheet} from '../../../Component/pay';
import {MapAppSheet} from '../../../Component/places/MapAppSheet';
import {RecordPage} from '../../../Component/RecordPage';
import {RefreshButton} from '../../../Component/RefreshButton';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {GoBack, PushToPage} from '../../../navigation';
import {callMobile} from '../../../services/phone';
import * as s from '../../../style';
import {dateFtt} from '../../../util';
import {ConfirmPostModal} from '../modals/ConfirmPostModal';
import {DeliveryFeeDetailModal} from '../modals/DeliveryFeeDetailModal';
import {type DeliveryLogEntry, DeliveryLogModal} from '../modals/DeliveryLogModal';
import {payDelivery} from '../pay';
import {
  type DeliveryDetailParams,
  type DeliveryOrderDetail,
  DeliveryOrderStatus,
  DeliveryType,
  deliveryStatusOf,
} from '../records';
import {AddressesCard} from './AddressesCard';
import {DeliveryMap, Reachable} from './DeliveryMap';
import {InfoCard} from './InfoCard';
import {
  type DeliveryActionKind,
  detailLines,
  type Headline,
  headlineOf,
  isBeforePickup,
  isReleasing,
  isThird,
  mayCancel,
  payUntil,
  type Seen,
  statusLines,
  viewOf,
} from './lines';
import {type DeliveryPositions, hasRider, pointsOf} from './positions';
import {WarningHead} from './WarningHead';

const {DELIVERY_ORDER_TYPE_SENDING} = DeliveryOrderStatus;

export interface DeliveryTrajectory {
  distance?: DeliveryPositions;
  /** The shop that sends. */
  data?: {info?: {member_mobile?: string}};
}
interface State {
  /** The payment app has a payment of which nothing is known yet, or the delivery does not show yet that it is paid. */
  isPaying: boolean;
  /**
   * The newest entry is expected first: `headline` takes its time from index 0.
   */
  log: DeliveryLogEntry[];
  /** Until the first answer there is none. */
  track?: DeliveryTrajectory;
}

/** One delivery by a courier: how far it is, who brings it, and what its shop can do. The releasing shop looks on. */
export abstract class DeliveryDetail extends RecordPage<DeliveryDetailParams, DeliveryOrderDetail, State> {
  state: State = {isPaying: false, log: []};
  protected title = '配送详情';
  /**
   * Handed to `payDelivery` and to each `Seen`. It also decides whether the order can be changed
   * after pick-up, which is offered only where this is false.
   */
  protected abstract readonly isOutside: boolean;
  /** The last status that the app knows; an unknown one does not change the screen. */
  private known?: DeliveryOrderStatus;
  protected posts = createRef<ConfirmPostModal>();
  protected logs = createRef<DeliveryLogModal>();
  private fees = createRef<DeliveryFeeDetailModal>();
  private payment = createRef<PaySheet>();
  private mapApps = createRef<MapAppSheet>();
  private refresher = createRef<RefreshButton>();

  /** Undefined until they have come. */
  protected abstract positions(order: DeliveryOrderDetail): DeliveryPositions | undefined;
  /**
   * Asked for only when the releasing shop looks at the order; an empty answer leaves out the
   * button that calls the shop.
   */
  protected abstract shopPhone(order: DeliveryOrderDetail): string | undefined;
  /** Undefined where the viewer has no log to open. */
  protected abstract openLog(seen: Seen): (() => void) | undefined;
  /**
   * Built when the fee is tapped, from the order that was drawn last.
   */
  protected abstract feeItems(order: DeliveryOrderDetail): {title: string; value: string}[];
  /**
   * Called by `askCancel` alone, after a fresh read and only if `mayCancel` agrees, so `seen` is
   * up to date here.
   */
  protected abstract cancel(seen: Seen): void;
  protected abstract remove(seen: Seen): void;
  /** Other dialogs of the screen. */
  protected dialogs(): ReactNode {
    return null;
  }

  componentDidMount() {
    const {payment} = this.params;
    // `payment` in the params can be something other than an object, and only an object is
    // resumed. This has to wait for mounting, since the ref to the sheet is empty before the first
    // render.
    if (typeof payment === 'object') this.payment.current?.resume(payment);
  }

  protected get order_id(): string {
    return String(this.params.order_id ?? '');
  }
  protected look(order: DeliveryOrderDetail): Seen {
    // With an unknown status `deliveryStatusOf` gives nothing and the former one stays: after
    // SENDING, an unknown code still draws as SENDING. Calling this several times in one render
    // does no harm, because the same order gives the same result.
    this.known = deliveryStatusOf(order) ?? this.known;
    return {order, state: this.known, isOutside: this.isOutside};
  }
  /** A request that ends the delivery; afterwards the screen closes, and its opener reads the orders again. */
  protected post = (url: 'delivery/cans' | 'delivery/finish' | 'delivery/del', tip: string) => ({
    order_id: this.order_id,
    url,
    tip,
    // What was deleted can't be read again.
    reload: url === 'delivery/del' ? undefined : this.reload,
    callback: () => this.finish(),
  });

  // Paying

  private isRead = false;
  /** When the delivery is read again, an open payment is asked about too. */
  protected loaded() {
    // The first read only sets the flag. From the second one on, a pull or a tap on refresh also
    // asks about a payment that is still open.
    if (this.isRead && this.state.isPaying) this.payment.current?.check();
    this.isRead = true;
  }
  private payFor = (method: PaymentMethod) => {
    // The order may not have been read yet; then `id` is '' and the amount is undefined.
    const {id = '', order_price: amount} = this.record.value ?? {};
    return payDelivery({order_id: this.order_id, id, isOutside: this.isOutside, amount}, method, {
      // The opener is told first, as its list is out of date by now. Its callback is then handed
      // on to ThirdDeliveryPage, so it also hears of what is done there.
      expired: () => {
        this.call('callback');
        this.closeTo('ThirdDeliveryPage', {order_id: this.order_id, type: '1', callback: this.params.callback});
      },
    });
  };
  /**
   * 'open' marks the payment as running and reads nothing. 'paid' keeps that mark, because the
   * order may not show the payment yet, tells the opener and reads again. 'closed' only clears the
   * mark. Any other end clears it and reads again.
   */
  private payEnded = (end: PayEnd) => {
    this.setState({isPaying: end === 'open' || end === 'paid'});
    if (end === 'paid') {
      toast('支付成功');
      this.call('callback');
    }
    // What is not paid may have been paid or cancelled meanwhile, also while the payment app had it.
    if (end !== 'open' && end !== 'closed') void this.reload();
  };

  private _userAction = (type: DeliveryActionKind, seen: Seen) => {
    const {order} = seen;
    // The `Record` type makes the compiler demand an entry for each kind of action, so a new kind
    // can't be forgotten here.
    const actions: Record<DeliveryActionKind, () => unknown> = {
      pay: () => this.payment.current?.show(),
      call_user: () => callMobile(order.re_phone),
      release: () =>
        PushToPage('SendPage', {
          order_id: this.order_id,
          type: order.type ?? DeliveryType.THIRDTYPE,
          release_again: true,
          // The flowers are sent again, so the opener's list has changed too.
          callback: () => {
            this.call('callback');
            void this.reload();
          },
        }),
      delete: () => this.remove(seen),
      confirm: () => this.posts.current?.show(this.post('delivery/finish', '确认收花人是否无法联系？')),
    };
    actions[type]();
  };

  /**
   * Reads the delivery again before the question: a rider may have accepted, so that cancelling costs money or is too
   * late.
   */
  private askCancel = async () => {
    // Three things can go wrong during the wait: the read fails, there is no order, or the user
    // has left the screen. In each case no question is asked.
    const isRead = await behindHud(this.reload());
    const order = this.record.value;
    if (!isRead || !order || this.gone) return;
    // Taken from the order just read and not from the one behind the button. If a rider has made
    // cancelling impossible meanwhile, nothing is asked and the screen already shows the new
    // status.
    const seen = this.look(order);
    if (mayCancel(seen)) this.cancel(seen);
  };

  private showMore = async () => {
    if (await this.oneOf('', ['取消订单'])) await this.askCancel();
  };

  // Drawing

  render() {
    // The sheets and dialogs are drawn beside the page even while there is no order, so their refs
    // are set from the first render on. `scrolls` is set before `super.render()` runs, so that it
    // holds for the same drawing.
    const order = this.record.value;
    // The map fills the screen; all else can be pulled down.
    this.scrolls = !order || viewOf(this.look(order)) !== 'map';
    return (
      <>
        {super.render()}
        <PaySheet ref={this.payment} amount={order?.order_price} request={this.payFor} callback={this.payEnded} />
        <ConfirmPostModal ref={this.posts} />
        <DeliveryFeeDetailModal ref={this.fees} isNeedColon={!this.isOutside} />
        <DeliveryLogModal ref={this.logs} />
        <MapAppSheet ref={this.mapApps} tiles />
        {this.dialogs()}
      </>
    );
  }

  /** Cancelling, where no button below the cards offers it. */
  private renderMore(seen: Seen) {
    if (isReleasing(seen) || isThird(seen)) return null;
    return (
      <Touch label="更多" onPress={() => void this.showMore()} style={styles.more}>
        <Ellipsis size={22} color={s.color3} />
      </Touch>
    );
  }

  protected head(order: DeliveryOrderDetail | null) {
    // `undefined` and `false` are different answers: the first means that no order is there to
    // choose a head by, the second that this page wants none.
    if (!order) return undefined;
    const seen = this.look(order);
    const view = viewOf(seen);
    // The map has a head of its own.
    if (view === 'map') return false;
    if (view === 'plain') return <NavBar title={this.title} rightContent={() => this.renderMore(seen)} />;
    // When the time to pay runs out, nothing in the state changes, so the redraw has to be forced
    // for the headline and its buttons to be worked out anew.
    return <WarningHead headline={this.headline(seen)} until={payUntil(seen)} onEnd={() => this.forceUpdate()} />;
  }
  private headline(seen: Seen): Headline {
    const [latest] = this.state.log;
    // `log_time` is in seconds and `Date` wants milliseconds: 60 becomes 60000. Without a log the
    // time is left empty.
    const time = latest ? dateFtt('yyyy/MM/dd hh:mm:ss', new Date(Number(latest.log_time ?? 0) * 1000)) : '';
    const headline = headlineOf(seen, time);
    // Only the headline that asks for payment is replaced. Its empty `action` also makes `foot`
    // return null, so the pay button is gone while a payment is still being confirmed.
    if (!this.state.isPaying || headline.image !== 'pay') return headline;
    return {...headline, desc: '正在确认支付结果，可下拉刷新', action: []};
  }

  protected foot(order: DeliveryOrderDetail) {
    const seen = this.look(order);
    const {action} = this.headline(seen);
    // Buttons stand at the foot in the warning view only; the other views draw theirs among the
    // cards.
    if (viewOf(seen) !== 'warning' || !action.length) return null;
    return (
      <View style={[s.foot, styles.foot]}>
        {action.map(({title, type}, at) => (
          <Button
            key={title}
            text={title}
            look={at ? 'line' : 'fill'}
            colors={at ? ['#D8D8D8'] : undefined}
            textStyle={at ? s.c_3 : undefined}
            onPress={() => this._userAction(type, seen)}
            style={styles.action}
          />
        ))}
      </View>
    );
  }

  protected draw(order: DeliveryOrderDetail) {
    const seen = this.look(order);
    const view = viewOf(seen);
    // Given to both cards, so that phone numbers and the fee behave alike wherever a line shows
    // them.
    const lines = {
      hotline: order.delivery?.phone_400,
      callsRider: !isReleasing(seen),
      onFee: () => this.fees.current?.show({items: this.feeItems(order)}),
    };
    // `false` unless the releasing shop looks on, and React draws nothing for `false`. In the
    // warning view the contact buttons are left out as well.
    const contact = isReleasing(seen) && view !== 'warning' && this.renderContact(order);
    const status = (
      <InfoCard lines={statusLines(seen)} onStatus={this.openLog(seen)} {...lines}>
        {!order.send_phone && contact}
      </InfoCard>
    );
    // Without a `zinquo_order_id` there is no courier's order to describe, so the second card is
    // missing.
    const detail = !!order.zinquo_order_id && (
      <InfoCard lines={detailLines(seen)} {...lines}>
        {contact}
      </InfoCard>
    );
    // Warning and plain share the cards, but only the plain view puts a button under them, since
    // the warning has its own at the foot.
    if (view !== 'map')
      return (
        <>
          {status}
          {detail}
          {view === 'plain' && this.renderButton(seen)}
        </>
      );
    // Positions that have not come yet count as {}, so the map and its cards do not wait for them.
    return (
      <DeliveryMap points={pointsOf(this.positions(order) ?? {})} right={this.renderMore(seen)} onBack={() => GoBack()}>
        {this.renderRefresh()}
        {this.lacksTrack(seen) && (
          <View style={styles.notice}>
            <TriangleAlert size={14} color={ORANGE} />
            <Text style={[s.fs_13, {color: ORANGE}]}>暂无配送轨迹，请联系接单方</Text>
          </View>
        )}
        {status}
        {!isReleasing(seen) && <AddressesCard order={order} onNavi={() => this.lead(order)} />}
        {detail}
        {this.renderButton(seen)}
        {!this.isOutside && <View style={{height: 44}} />}
      </DeliveryMap>
    );
  }

  private refresh = () => {
    // Turns the icon at once, without waiting for the answer.
    this.refresher.current?.turn(1);
    void this.reload();
  };
  private renderRefresh = () => (
    <View style={[s.aEnd, {paddingRight: 2}]}>
      <Reachable onPress={this.refresh}>
        <RefreshButton ref={this.refresher} label="刷新" onPress={this.refresh} />
      </Reachable>
    </View>
  );

  /** The releasing shop cannot see where the rider is. */
  protected lacksTrack(seen: Seen): boolean {
    // Positions still on their way are undefined and give no notice. Only an answer that has come
    // and holds no rider counts as a missing track, so the notice does not flash up while loading.
    const positions = this.positions(seen.order);
    return isReleasing(seen) && seen.state === DELIVERY_ORDER_TYPE_SENDING && !!positions && !hasRider(positions);
  }

  /**
   * `||` is used for the names because an empty one should fall back too, which `??` would not do.
   * Missing coordinates become ''.
   */
  private lead = (order: DeliveryOrderDetail) =>
    this.mapApps.current?._show({
      from: {name: order.send_name || '发货地址', lat: order.send_lat ?? '', lon: order.send_lng ?? ''},
      to: {name: order.re_address || '收货地址', lat: order.re_lat ?? '', lon: order.re_lng ?? ''},
      travel: 'rider',
    });

  private renderContact(order: DeliveryOrderDetail) {
    const shop = this.shopPhone(order);
    const rider = order.delivery?.de_member_phone;
    // Called only with a phone that is not empty, as both uses below test it first.
    const call = (text: string, phone: string) => (
      <Button small look="line" text={text} onPress={() => void callMobile(phone)} />
    );
    return (
      <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8, s.mt_4]}>
        {!!rider && call('联系骑手', rider)}
        {!!shop && <Reachable onPress={() => void callMobile(shop)}>{call('联系商家', shop)}</Reachable>}
      </View>
    );
  }

  /**
   * The order of the tests matters. The releasing shop gets no button. Before pick-up the offer is
   * to cancel, also for outside and third deliveries. After that only the remaining ones can be
   * changed, so an outside delivery already on its way has no button.
   */
  private renderButton(seen: Seen) {
    if (isReleasing(seen)) return null;
    if (isBeforePickup(seen)) return <Button look="line" text="取消订单" onPress={() => void this.askCancel()} />;
    if (this.isOutside || isThird(seen)) return null;
    const change = () => PushToPage('UpdateOrderPage', {order_id: this.order_id, callback: this.reload});
    return <Button look="line" text="修改订单" onPress={change} />;
  }
}

/**
 * Stands below the class that uses it, which works because it is read while drawing, when the
 * module has long been loaded.
 */
const ORANGE = s.colorWarn;
const styles = StyleSheet.create({
  more: {...s.center, width: 44, height: 44},
  foot: {flexDirection: 'row-reverse'},
  action: {minWidth: 112},
  notice: {...s.card, ...s.flexRow, ...s.aCenter, gap: 6, paddingVertical: 8},
});
