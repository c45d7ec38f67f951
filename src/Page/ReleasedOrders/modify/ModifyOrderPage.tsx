/*
 * Lets the releaser edit an order and sends only what differs from the loaded one. The order is
 * turned into a form, the edits held in the state are laid over it, and the two forms are
 * compared. That difference decides whether there is unsent work, how the button looks and what is
 * submitted. Pickers, dialogs and other pages hand their results to one edit method, and the
 * sections draw the merged form.
 */
import {PencilLine, TriangleAlert} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {showPictures} from '../../../Component/ImagePagerModal';
import {CardRemarkModal} from '../../../Component/orders/CardRemarkModal';
import {GoodsRow} from '../../../Component/orders/GoodsRow';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {addressText, type ConsigneeAddress} from '../../../model/address';
import {hasTime, isPickUp, OrderState, type PlaceOrderGoods, pickedDate, type StoredOrder} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {added} from '../../../services/proof';
import * as s from '../../../style';
import {getTitileTime} from '../../../util';
import {goods_lib_url, PushToNewZinquo} from '../../../webProjects';
import type {ReleasedOrdersRoutes} from '../routes';
import {askEdits} from './edits';
import {ModifySendInfoModal} from './ModifySendInfoModal';
import {changesOf, formOf, type OrderForm} from './orderForm';

/**
 * Shown above the button only for an order that has a shop.
 */
const WAITS =
  '修改订单前请先联系花店，提交申请后，花店5分钟内未处理则修改失效，订单修改失败造成的损失由鲜花经销商自行承担！';
/** Goods that show before the rest is asked for. */
const SHOWN = 2;

interface State {
  /** What the releaser has changed so far. */
  edits: Partial<OrderForm>;
  /**
   * Whether the goods beyond the first SHOWN are unfolded.
   */
  isOpen: boolean;
}

/** Changes a released order. A shop that has it already must agree. */
export default class ModifyOrderPage extends RecordPage<ReleasedOrdersRoutes['ModifyOrderPage'], StoredOrder, State> {
  state: State = {edits: {}, isOpen: false};
  /**
   * Must stand before storedAs, which is built from it while the fields are initialised.
   */
  private order_id = this.params.order_id ?? '';
  protected title = '修改订单';
  protected storedAs = `Modify_buyer_show_new_${this.order_id}`;
  private orderer = createRef<ModifySendInfoModal>();
  /**
   * A plain field, since nothing on screen depends on it. It limits the warning to once for each
   * mount of the page.
   */
  private isWarned = false;

  protected load = async () => {
    const answer = await ask('buyer_show_new', {order_id: this.order_id});
    // A good answer without order_info still becomes an order that holds just its id, so the form
    // has an object to start from. A failed answer is passed on as it is.
    return answer.ok ? {...answer, data: answer.data?.order_info ?? {order_id: this.order_id}} : answer;
  };
  protected failed(msg: string) {
    toast(msg || '获取数据失败');
    // Once the order was loaded the screen stays: it may hold changes that were not sent yet.
    if (!this.record.loaded) this.close(1);
  }
  /** Warns before the change of an order for which shops have named a price: a change ends their offers. */
  protected async loaded({bid_store_num, order_state}: StoredOrder) {
    // A missing or unreadable number counts as 0, and then nothing is asked.
    const count = Number(bid_store_num) || 0;
    if (this.isWarned || !count || String(order_state) !== OrderState.open) return;
    // Set before the wait, so another load that ends while the question is open does not ask a
    // second time.
    this.isWarned = true;
    const red = (text: string) => <Text style={s.c_t}>{text}</Text>;
    const goesOn = await this.confirm({
      text: (
        <Text>
          您的订单已有{red(`${count}家`)}花店报价，{'\n'}若申请{red('修改时间、地址、商品信息')}
          ，订单的花店报价将全部失效！
        </Text>
      ),
      ok: '确认修改',
      cancel: '返回考虑',
    });
    // Declining leaves the page instead of returning to the form.
    if (!goesOn) this.close();
  }

  /**
   * Merges into the latest state, so two edits in quick succession both survive. An edit replaces
   * its field as a whole; nested values are not merged.
   */
  private edit = (edits: Partial<OrderForm>) => this.setState(state => ({edits: {...state.edits, ...edits}}));
  /**
   * The edits come last and hide the loaded values, while untouched fields follow the order when
   * it is loaded again.
   */
  private formNow(order: StoredOrder): OrderForm {
    return {...formOf(order), ...this.state.edits};
  }
  /**
   * Compares with the order it is given, so a fresh load moves the base while the edits stay.
   */
  private changesIn = (order: StoredOrder) => changesOf(formOf(order), this.formNow(order));
  /**
   * Without an order there is nothing to compare, so no work is reported.
   */
  protected holdsWork(): boolean {
    const order = this.record.value;
    return !!order && Object.keys(this.changesIn(order)).length > 0;
  }

  private changeDate = () =>
    NativeApi.chooseOrderDate({type: 0, setTime: 0}, picked => {
      // Any other status, or a callback without a result, leaves the date as it was.
      if (picked?.status !== '1') return;
      const date = pickedDate(picked);
      // The slot is written as in the order itself.
      const slot = date.istimer === '0' && getTitileTime(date).title;
      // The text is rebuilt as date, space and title only if istimer is '0' and there is a title;
      // otherwise the one from pickedDate stays.
      this.edit({date: slot ? {...date, text: `${date.delivery_date} ${slot}`} : date});
    });
  private changeReceiver = (selectAddress: ConsigneeAddress) =>
    PushToPage('AddressMangeMainPage', {
      isHideList: true,
      addressType: '0',
      selectAddress,
      callback: (receiver?: ConsigneeAddress) => {
        // A result without an address changes nothing. Clearing address_id makes the edit carry
        // the fields of the chosen address but not the id of its entry.
        if (receiver?.address) this.edit({receiver: {...receiver, address_id: undefined}});
      },
    });
  /**
   * Gets the goods as edited so far, not as loaded, so a second visit continues from the first.
   * What comes back replaces the goods of the form entirely.
   */
  private changeGoods = (placeOrderGoods: PlaceOrderGoods) =>
    void PushToNewZinquo({
      goPath: goods_lib_url(),
      placeOrderGoods,
      selectGoodsCallback: (goods: PlaceOrderGoods) => this.edit({goods}),
    });

  private _submit = (order: StoredOrder) => {
    const changes = this.changesIn(order);
    // The grey button can still be pressed, and this toast then tells why nothing is sent.
    if (!Object.keys(changes).length) return toast('请先修改订单信息');
    const {date, goods} = this.formNow(order);
    // Only changed parts are checked, so an order without a time can still get a new remark. If
    // the time did change, the merged date must have one; if the goods did, an empty list fails
    // because its length is 0.
    const fine = this.checks([
      [!('delivery_date' in changes) || hasTime(date), isPickUp(order) ? '请选择自提时间' : '请选择送达时间'],
      [!changes.goods_info || goods.goods.length, '请上传花材信息'],
    ]);
    if (!fine || !this.canSave()) return;
    // A missing to_id becomes NaN, which is not above 0, so the order counts as having no shop and
    // the parameters are sent plainly.
    const hasShop = Number(order.to_id) > 0;
    const params = {order_id: this.order_id, ...changes};
    void this.write({
      path: 'order_edit_edit',
      // A shop that has the order must agree, and must not be asked twice.
      ...(hasShop
        ? added(params, {
            // These entries say where the rows of the answer are, what identifies a row and which
            // one belongs to this order. The order ids are compared as strings, so a number and
            // its text match.
            list: () => askEdits(),
            rows: ({list}) => list,
            id: ({edit_id}) => edit_id,
            is: ({order_id}) => String(order_id) === String(this.order_id),
          })
        : {params}),
      cover: true,
      fails: '修改失败',
      reload: this.reload,
      done: () => this.finish({message: hasShop ? '已提交订单修改' : '修改成功'}),
    });
  };

  protected foot(order: StoredOrder) {
    const hasShop = Number(order.to_id) > 0;
    // Worked out anew whenever the foot is drawn, so the look of the button follows the edits.
    const isChanged = Object.keys(this.changesIn(order)).length > 0;
    return (
      <View style={[s.bgc_w, s.br_t, styles.foot]}>
        {hasShop && (
          <View style={[s.flexRow, s.gap_8]}>
            <TriangleAlert size={15} color={s.colorWarn} style={{marginTop: 2}} />
            <Text style={[s.flex1, s.fs_12, {color: s.colorWarn, lineHeight: 18}]}>{WAITS}</Text>
          </View>
        )}
        <Button
          text={`确认${hasShop ? '提交申请' : '修改'}`}
          look={isChanged ? 'fill' : 'grey'}
          onPress={() => this._submit(order)}
        />
      </View>
    );
  }

  protected draw(order: StoredOrder) {
    const {date, receiver, orderer, goods, card, remark} = this.formNow(order);
    const {isOpen} = this.state;
    const shown = isOpen ? goods.goods : goods.goods.slice(0, SHOWN);
    // Does not depend on isOpen, so the line stays to fold the goods again. With 5 goods two rows
    // show and hidden is 3; with 1 it is -1 and the line is left out.
    const hidden = goods.goods.length - SHOWN;
    // Makes the handler for either text, with the type doubling as the name of the form field. An
    // undefined result changes nothing, whereas an empty string is a real edit that clears the
    // text.
    const write = (type: 'card' | 'remark', before: string) => async () => {
      const text = await this.dialog(CardRemarkModal, {type, text: before});
      if (text !== undefined) this.edit({[type]: text});
    };
    return (
      <>
        <Section title={isPickUp(order) ? '自提时间' : '送达时间'} onEdit={this.changeDate}>
          <Line text={date.text} />
        </Section>
        <Section title="收货信息" onEdit={() => this.changeReceiver(receiver)}>
          <Line label="收货人：" text={[receiver.name, receiver.phone].filter(Boolean).join(' | ')} />
          <Line label="收货地址：" text={addressText(receiver)} />
        </Section>
        <Section
          title="订货人信息"
          onEdit={() => this.orderer.current?._show(orderer, changed => this.edit({orderer: changed}))}
        >
          <Line label="订货人姓名：" text={orderer.send_name || '无'} />
          <Line label="订货人电话：" text={orderer.send_mobile || '无'} />
        </Section>
        <Section title="商品信息" onEdit={() => this.changeGoods(goods)}>
          {shown.map((each, at) => (
            <GoodsRow
              key={at}
              goods={each}
              size={60}
              onPicture={
                each.goods_image?.length ? () => showPictures(each.goods_image.map(url => ({url}))) : undefined
              }
            />
          ))}
          {hidden > 0 && (
            <Touch quick onPress={() => this.setState({isOpen: !isOpen})} hitSlop={8}>
              <Text style={[s.fs_13, s.c_6, s.ta_c]}>{isOpen ? '收起' : `还有${hidden}款商品，展开`}</Text>
            </Touch>
          )}
        </Section>
        <Section title="贺卡" onEdit={write('card', card)}>
          <Line text={card || '无'} />
        </Section>
        <Section title="备注" onEdit={write('remark', remark)}>
          <Line text={remark || '无'} />
        </Section>
        <ModifySendInfoModal ref={this.orderer} />
      </>
    );
  }
}

/**
 * The title is also part of the label of the edit link, so each link names what it changes.
 */
const Section = ({title, onEdit, children}: {title: string; onEdit: () => void; children: ReactNode}) => (
  <View style={[s.card, s.gap_8]}>
    <View style={[s.flexRow, s.aCenter, s.gap_8, s.border_b, {paddingBottom: 8}]}>
      <View style={styles.bar} />
      <Text accessibilityRole="header" style={[s.flex1, s.fs_15, s.fw_m, s.c_3]}>
        {title}
      </Text>
      <Touch label={`修改${title}`} onPress={onEdit} hitSlop={12} style={[s.flexRow, s.aCenter, s.gap_4]}>
        <PencilLine size={14} color={s.colorLink} />
        <Text style={[s.fs_13, {color: s.colorLink}]}>修改</Text>
      </Touch>
    </View>
    {children}
  </View>
);
/**
 * An empty text leaves just the label; callers that want 无 in its place pass it themselves.
 */
const Line = ({label, text}: {label?: string; text: string}) => (
  <Text style={[s.fs_14, s.c_3, {lineHeight: 21}]}>
    {!!label && <Text style={s.c_6}>{label}</Text>}
    {text}
  </Text>
);

const styles = StyleSheet.create({
  foot: {paddingHorizontal: 16, paddingTop: 10, paddingBottom: 10 + s.BottomInset, gap: 10},
  bar: {width: 3, height: 14, borderRadius: 2, backgroundColor: s.colorTheme},
});
