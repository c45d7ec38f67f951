import {createRef, type ReactNode} from 'react';
import {Keyboard, StyleSheet, Text, View} from 'react-native';
import {type Answer, ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Button} from '../../../Component/Button';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {type Checks, FieldView, FormCard} from '../../../Component/forms';
import {useToday} from '../../../Component/orders/DeliveryWhen';
import type {Picture} from '../../../Component/PictureGrid';
import {type OpenPayment, type PayEnd, type PaymentMethod, PaySheet} from '../../../Component/pay';
import {RecordPage} from '../../../Component/RecordPage';
import type {WriteTo} from '../../../Component/screen/Writer';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo, memberId} from '../../../globals';
import {toast} from '../../../host/toast';
import type {AreaIds} from '../../../model/area';
import {PushToPage, RemovePageByName} from '../../../navigation';
import {fetchAreaId} from '../../../services/places';
import * as s from '../../../style';
import {
  cents,
  dateFtt,
  dateWithString,
  dateYMD,
  type Flag,
  fileName,
  isOn,
  moneyText,
  recordIn,
  recordsIn,
} from '../../../util';
import {lookUp} from '../lookUp';
import {DialogLine} from '../modals/DeliveryBaseModal';
import {payDelivery} from '../pay';
import {DeliveryPlatformChooser} from '../platforms/DeliveryPlatformChooser';
import {type DeliveryAddress, DeliveryOrderStatus, type DeliveryPlatformQuote, type SenderAddress} from '../records';
import {AddressCard} from './AddressCard';
import {addressOfSender} from './addresses';
import {DeductionNoticeModal} from './DeductionNoticeModal';
import type {DeliveryGoods, GoodsChoice} from './DeliveryGoodsChooser';
import {DeliveryOrderConfirmModal} from './DeliveryOrderConfirmModal';
import {AT_ONCE, type Pickup, PickupTimeChooser, pickupFor} from './PickupTimeChooser';

export interface DeliverySendParams {
  /** The flower order. */
  order_id: string;
  type?: Flag;
  /** How the outside platforms are asked for prices. */
  inquiry_type?: string;
  /** A courier had it before. */
  release_again?: boolean;
  callback?: () => void;
}
/** What is known of an order before its flowers leave. */
export interface DeliveryData {
  send_list?: SenderAddress[];
  store_address_info?: DeliveryAddress;
  receive_address_info?: DeliveryAddress;
  /** The photos that the order has. */
  order_info?: {flower?: {flower_img?: string}[]};
  goods_info?: GoodsChoice[];
  /** '1': the shop has not agreed yet that price differences are taken from its balance. */
  is_jh_order?: Flag;
  /** '1': the deposit is too low for that. */
  is_notification?: Flag;
  /** The shop's micro-store. */
  nk_shop_id?: Flag;
  to_nk_price?: Flag;
  /** When the flowers are due, as the order says it; undefined while that could not be read. */
  due?: string;
}
interface State extends Pickup {
  sender: DeliveryAddress;
  receiver: DeliveryAddress;
  goods: DeliveryGoods;
  tip: string;
  /** The tip is being typed: it has no price yet. */
  isTyping: boolean;
  /** Photos by their place in the form. */
  photos: Picture[][];
  chosen: DeliveryPlatformQuote[];
  /** The courier's order that waits for its money. */
  due?: {id: string; amount: string};
}

/** Yuan that a shop holds before riders are called at a price that may still rise. */
const DEPOSIT = 1000;
const DEPOSIT_TEXT = `由于Zinquo将使用预询价模式为您发单，可能会产生配送平台实际接单价格高于您发单价格的情况，需要您的保证金余额高于${DEPOSIT}元，才能使用该服务。`;
const DAY = 86_400_000;
const Today = () => useToday();
const isPlaced = ({lat, lng}: DeliveryAddress) => !!lat && !!lng;

/** Calls a courier for finished flowers: where from and to, when, which platforms, and the payment. */
export abstract class DeliverySendForm extends RecordPage<DeliverySendParams, DeliveryData, State> {
  state: State = {
    sender: {},
    receiver: {},
    goods: {goods: '', weight: ''},
    day: dateYMD(new Date()),
    time: AT_ONCE,
    tip: '',
    isTyping: false,
    photos: [],
    chosen: [],
  };
  protected title = '第三方配送';
  protected abstract readonly isOutside: boolean;
  /** Said before several platforms are called. */
  protected abstract readonly severalText: string;
  private isBegun = false;
  /** Photos that came with the order. */
  private known = 0;
  private areas = new Map<DeliveryAddress, AreaIds>();
  protected chooser = createRef<DeliveryPlatformChooser>();
  private confirmation = createRef<DeliveryOrderConfirmModal>();
  private deduction = createRef<DeductionNoticeModal>();
  private payment = createRef<PaySheet>();

  /** Asks the platforms for their prices. */
  protected abstract inquire(): Promise<Answer<DeliveryPlatformQuote[]>>;
  /** What must hold besides sender, receiver and platform. */
  protected abstract rules(): {receiver: Checks; photos: Checks};
  protected abstract create(): unknown;
  /** The photos that the order has, in their places. */
  protected abstract placePhotos(photos: Picture[]): Picture[][];
  protected abstract drawGoods(data: DeliveryData): ReactNode;
  protected drawTip(): ReactNode {
    return null;
  }
  protected abstract priceLines(): [name: string, value: string][];

  protected get order_id(): string {
    return String(this.params.order_id ?? '');
  }

  // Loading

  private read = () =>
    ask('delivery/index', {
      member_id: memberId(),
      store_id: AppLoginInfo?.store_id ?? '',
      order_id: this.order_id,
    });
  protected load = async (): Promise<Answer<DeliveryData>> => {
    const [answer, order] = await Promise.all([this.read(), ask('seller_show_new', {order_id: this.order_id})]);
    const due = order.ok ? (order.data?.order_info?.delivery_date ?? '') : undefined;
    return answer.ok ? {...answer, data: {...answer.data, due}} : answer;
  };

  protected loaded(data: DeliveryData): void {
    // Once the form is drawn.
    this.forceUpdate(() => isOn(data.is_jh_order) && this.deduction.current?._show());
    // Pulled down: fresh prices for what the member has entered.
    if (this.isBegun) return void this.chooser.current?._refresh();
    this.isBegun = true;
    const [first] = recordsIn(data.send_list);
    const sender = first ? addressOfSender(first) : recordIn(data.store_address_info);
    const receiver = recordIn(data.receive_address_info);
    const photos = recordsIn(data.order_info?.flower).flatMap(({flower_img}) =>
      flower_img ? [{url: flower_img, name: fileName(flower_img)}] : [],
    );
    this.known = photos.length;
    const [kind] = recordsIn(data.goods_info);
    this.setState({
      sender,
      receiver,
      photos: this.placePhotos(photos),
      goods: {goods: kind?.name ?? '', weight: String(kind?.weight?.[0] ?? '')},
      ...(data.due === undefined ? {day: '', time: ''} : pickupFor(data.due)),
    });
    for (const address of [sender, receiver])
      void fetchAreaId(
        address,
        ({province_id, city_id, area_id}) => this.areas.set(address, {province_id, city_id, area_id}),
        msg => !this.gone && toast(msg ?? ''),
      );
  }
  protected async failed(msg: string): Promise<void> {
    // What the member has entered stays.
    if (this.isBegun) return toast(msg || '数据请求失败');
    const again = await this.confirm({text: msg || '数据请求失败', ok: '重新请求', cancel: '关闭'});
    // Loaded by itself meanwhile, once the phone was online again.
    if (this.isBegun) return;
    if (again) void this.reload();
    else this.close();
  }

  // What is entered

  /** The bouquet may have left the table: nobody takes its photos twice. */
  protected holdsWork(): boolean {
    return super.holdsWork() || this.state.photos.flat().length > this.known;
  }

  /** The address with the ids that were found for its area since. */
  protected withArea = (address: DeliveryAddress): DeliveryAddress => ({...address, ...this.areas.get(address)});

  private chooseSender = () =>
    PushToPage('StoreListPage', {callback: row => this.setState({sender: addressOfSender(row)})});
  private chooseReceiver = () =>
    PushToPage('ThirdReceiveAddressPage', {
      userInfo: this.withArea(this.state.receiver),
      callback: this.set('receiver'),
    });

  private choosePickup = () => {
    const {sender, receiver} = this.state;
    if (!sender.address_detail) toast('请完善发货地址');
    else if (!receiver.address_detail) toast('请完善收货地址');
    else void this.chooseTime();
  };
  private chooseTime = async () => {
    const {day, time} = this.state;
    const [label = '', hour = '', minute = ''] = (await this.dialog(PickupTimeChooser, {chosen: {day, time}})) ?? [];
    if (!label) return;
    const days: Record<string, number> = {今天: 0, 明天: DAY};
    this.setState({
      day: days[label] === undefined ? '' : dateYMD(Date.now() + days[label]),
      time: hour === AT_ONCE ? AT_ONCE : `${hour.slice(0, 2)}:${minute.slice(0, 2)}`,
    });
  };
  protected get pickup_time(): string {
    const {day, time} = this.state;
    return time === AT_ONCE ? dateFtt('yyyy-MM-dd hh:mm', new Date()) : `${day} ${time}`;
  }

  /** The form may be open for long. */
  private get isInTime(): boolean {
    return this.state.time === AT_ONCE || dateWithString(this.pickup_time).getTime() > Date.now();
  }

  /** Whatever changes the price stands in it. */
  private get about(): string {
    const {sender, receiver, goods, day, time, tip, isTyping} = this.state;
    if (isTyping || !time || !sender.address_detail || !receiver.address_detail) return '';
    return JSON.stringify([sender, receiver, goods, day, time, tip]);
  }
  /** Of the chosen platforms; '-' while there are none. */
  protected get total(): string {
    const {chosen} = this.state;
    return chosen.length ? moneyText(chosen.reduce((sum, {fee}) => sum + cents(fee), 0)) : '-';
  }
  protected get delivery_data() {
    return this.state.chosen.map(({platform = '', name = '', fee = '0', order_number = ''}) => ({
      pf_name: platform,
      order_number,
      price: fee,
      title: name,
    }));
  }

  private showDetails = () => {
    Keyboard.dismiss();
    if (!this.state.chosen.length) return toast('请选择配送平台');
    const lines = this.priceLines().map(([name, value]) => <DialogLine key={name} name={name} value={value} />);
    void this.tell({title: '配送明细', more: lines, ok: '确定'});
  };

  /** All platforms are switched off, or none was ever authorised. */
  private askPlatforms = async () => {
    const goes = await this.confirm({
      text: '您还没有可用的配送平台，授权或开启配送平台后即可发单。',
      align: 'left',
      ok: '前往授权',
      cancel: '返回',
    });
    if (goes) PushToPage('AuthorizationPlatformPage', {callback: () => void this.chooser.current?._refresh()});
    else this.close();
  };

  // Ordering

  private _sureOrder = async (data: DeliveryData) => {
    Keyboard.dismiss();
    // Ordered already, and only the payment got lost: a second rider would cost a second fee.
    if (this.state.due) {
      const isThere = await this.latest('there', behindHud(this.isThere()));
      if (isThere === undefined) return toast('网络连接失败，请检查网络');
      if (isThere) return this.toDetail();
    }
    if (isOn(data.is_notification)) return this.askDeposit();
    const {sender, receiver, chosen} = this.state;
    const {receiver: named, photos} = this.rules();
    const fine = this.checks([
      [isPlaced(sender) && sender.address_detail, '请完善发货地址', 'sender'],
      [isPlaced(receiver) && receiver.address_detail, '请完善收货地址', 'receiver'],
      ...named,
      [receiver.mobile, '请完善收货人联系电话', 'receiver'],
      ...photos,
      [this.state.time, '请选择取件时间', 'pickup'],
      [this.isInTime, '取件时间已过，请重新选择', 'pickup'],
      [chosen.length, '请选择配送平台', 'platforms'],
    ]);
    if (!fine) return;
    const goes =
      chosen.length < 2 ||
      (await this.dialog(CommonAlertModal, {
        contentText: this.severalText,
        contentTextAlign: this.isOutside ? 'left' : 'center',
        showBottomClose: this.isOutside,
        hideCancel: true,
        okText: '继续',
      }));
    if (goes) this.confirmation.current?._show(this.state.receiver);
  };
  /** Fresh prices may have come meanwhile: then none is chosen. */
  private confirmed = () => void (this.state.chosen.length ? this.create() : toast('请选择配送平台'));

  private async askDeposit() {
    const pays = await this.confirm({
      title: '老板，注意哦',
      text: DEPOSIT_TEXT,
      align: 'left',
      ok: '补缴保证金',
      cancel: '取消发单',
    });
    if (pays) PushToPage('V2DepositRechargePage', {callback: this.readDeposit, atLeast: DEPOSIT});
  }
  private readDeposit = async () => {
    const {ok, data} = await this.latest('deposit', behindHud(this.read()));
    if (!ok) return;
    this.record.edit({is_notification: data.is_notification ?? '0'});
    // The next answer counts again.
    this.record.saved();
  };

  /** Whether a courier has the order, or waits for the money. */
  private isThere = () =>
    lookUp(
      this.order_id,
      this.isOutside,
      state => !!state && state !== DeliveryOrderStatus.DELIVERY_ORDER_TYPE_CANCELED,
    )();
  /** Makes the courier's order. One whose answer got lost goes on where it can be paid. */
  protected async make<P extends 'delivery/addorder' | 'ps_delivery_add_ps_order'>(write: WriteTo<P>): Promise<void> {
    const {outcome} = await this.write<P>({
      ...write,
      made: this.isThere,
      cover: true,
      fails: '下单失败',
      done: (answer, sent) => (answer.data === undefined ? this.toDetail() : write.done?.(answer, sent)),
    });
    if (outcome !== 'refused') return;
    // Perhaps because there is one already, which a colleague has ordered or nobody has paid.
    if ((await this.latest('there', this.isThere())) === true) this.toDetail();
  }
  /** The order was made and waits for its money. */
  protected pay(id: string, amount: string): void {
    this.setState({due: {id, amount}}, () => this.payment.current?.show());
  }
  private payFor = (method: PaymentMethod) => {
    const {id = '', amount} = this.state.due ?? {};
    const due = {order_id: this.order_id, id, isOutside: this.isOutside, amount};
    return payDelivery(due, method, {handOver: this.toDetail, lost: this.payLost});
  };
  private payLost = () => {
    toast('支付失败');
    this.payEnded('refused');
  };
  protected payEnded = (end: PayEnd): void => {
    if (end === 'paid') toast('支付成功');
    this.toDetail();
  };
  /** The delivery has a page of its own now; it settles a payment that is still open. */
  protected toDetail = (payment?: OpenPayment): void => {
    const {callback, release_again} = this.params;
    this.call('callback');
    // The page of the delivery that came to nothing would show this one.
    if (release_again) for (const page of ['SendDetailPage', 'ThirdDeliveryDetailPage']) RemovePageByName(page);
    this.closeTo(this.isOutside ? 'ThirdDeliveryDetailPage' : 'SendDetailPage', {
      order_id: this.order_id,
      callback,
      payment,
    });
  };

  // Drawing

  protected foot(data: DeliveryData) {
    return (
      <View style={styles.bar}>
        <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_14, s.c_3, {flexShrink: 0}]}>
          总价
        </Text>
        <Text
          maxFontSizeMultiplier={s.BAR_GROWTH}
          accessibilityLabel={`总价${this.total}元`}
          style={[s.flex1, s.fs_14, s.fw_m, s.c_t]}
        >
          ￥
          <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={styles.total}>
            {this.total}
          </Text>
        </Text>
        <Touch onPress={this.showDetails} style={[s.center, s.minH, s.ph_8]}>
          <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_13, s.c_6]}>
            明细 ▴
          </Text>
        </Touch>
        <Button text="下 单" onPress={() => this._sureOrder(data)} style={styles.order} />
      </View>
    );
  }

  protected draw(data: DeliveryData) {
    const {sender, receiver, day, time, due} = this.state;
    return (
      <>
        <AddressCard
          due={data.due}
          sender={sender}
          receiver={receiver}
          onSender={this.chooseSender}
          onReceiver={this.chooseReceiver}
        />
        {this.drawGoods(data)}
        <FormCard>
          <FieldView field="pickup">
            <Touch onPress={this.choosePickup} style={[s.flexRow, s.aCenter, {minHeight: 50}]}>
              <Text style={[s.fs_14, s.c_3]}>取件时间</Text>
              <Text style={[s.flex1, s.fs_14, s.c_6, s.ml_12]}>{time === AT_ONCE ? <Today /> : day}</Text>
              <Text style={[s.fs_15, {color: s.colorLink}]}>{time || '请选择'}</Text>
            </Touch>
          </FieldView>
          {this.drawTip()}
        </FormCard>
        <FieldView field="platforms">
          <DeliveryPlatformChooser
            ref={this.chooser}
            about={this.about}
            waits={time ? '' : '选择取件时间后显示各平台价格'}
            ask={() => this.inquire()}
            callback={chosen => this.setState({chosen})}
            onNone={this.isOutside ? this.askPlatforms : undefined}
            isOwn={this.isOutside}
          />
        </FieldView>
        <Text style={[s.fs_12, s.c_9, s.ph_4, {lineHeight: 18}]}>
          请仔细阅读
          <Text
            accessibilityRole="link"
            style={{color: s.colorLink}}
            onPress={() => PushToPage('DeductionFeeProtocolPage', {callback: () => {}})}
          >
            《Zinquo代扣服务协议》
          </Text>
          ，发单即表示您同意补扣规则。
        </Text>
        <DeliveryOrderConfirmModal ref={this.confirmation} callback={this.confirmed} />
        <DeductionNoticeModal ref={this.deduction} onLeave={() => this.close()} />
        <PaySheet ref={this.payment} amount={due?.amount} request={this.payFor} callback={this.payEnded} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  bar: {
    ...s.flexRow,
    ...s.aCenter,
    ...s.bgc_w,
    ...s.shadow,
    gap: 4,
    paddingHorizontal: 16,
    paddingTop: 10,
    paddingBottom: 10 + s.BottomInset,
  },
  // Beside the whole price.
  order: {width: s.SCREEN_WIDTH < 360 ? 88 : 124},
  total: {fontSize: 22, lineHeight: 28, fontWeight: '700'},
});
