/*
 * Lists the member's printer purchases with the parcel's progress, the way to a refund and, when
 * asked for, a button to bind the printer. `load` fetches the purchases and completes each with
 * its refund state through `withRefund`, and `drawRow` decides the buttons from that state. The
 * refund pages get `_getData` as callback and so reload the list. The bind button goes away when
 * `EventName_BindSucceed` arrives from the result page of the binding.
 */
import {ChevronDown} from 'lucide-react-native';
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {Timeline} from '../../../Component/Timeline';
import {Touch} from '../../../Component/Touch';
import {NativeApi} from '../../../host/NativeApi';
import {haveLimit, PushToPage} from '../../../navigation';
import {express_tracking_url} from '../../../services/settings';
import * as s from '../../../style';
import {linkValue, recordsIn} from '../../../util';
import {printerMoneyLimit} from '../api';
import {EventName_BindSucceed} from '../events';
import {type PrinterPurchaseRecord, PrinterRefundState, type PrinterShippingStep, SHIPPED} from '../records';
import type {PrintersRoutes} from '../routes';

interface State {
  /**
   * Set from the route's parameter and only ever turned off afterwards, by the event.
   */
  showBind: boolean;
  /** The purchases whose parcel's way was folded or unfolded by a tap. A single purchase begins unfolded. */
  unfolded: Record<string, boolean>;
}

const labelOf = ({status, title}: PrinterShippingStep) => (status === SHIPPED ? SHIPPED : title);
/**
 * One shipped step anywhere in the progress is enough, so a parcel that has moved on still counts.
 */
const isShipped = ({express_info}: PrinterPurchaseRecord) =>
  recordsIn(express_info).some(({status}) => status === SHIPPED);
/** The list may not tell how far a refund is. The server refuses to tell of one that there is not. */
async function withRefund(order: PrinterPurchaseRecord): Promise<PrinterPurchaseRecord> {
  // Asks only when there is something to learn: not if the list already tells the state, not
  // before shipping, and not without the money right that the question requires.
  if (order.refund_status || !isShipped(order) || !haveLimit(printerMoneyLimit)) return order;
  const {ok, silent, data} = await ask('printer/get_refund_info', {order_id: order.order_sn});
  // Keeps two cases apart. A plain refusal gives '', meaning that there is no refund and one may
  // be applied for. A silent answer without data gives undefined, meaning that it is not known,
  // and `drawRow` then offers no refund button at all.
  return {...order, refund_status: ok || silent ? data?.refund_status : ''};
}
/**
 * The refund questions run side by side, and `Promise.all` keeps the order of the purchases. An
 * answer that is not ok is passed on unchanged, so the list can deal with the failure.
 */
const load = async () => {
  const answer = await ask('printer/buy_printer_log');
  return answer.ok ? {...answer, data: await Promise.all(recordsIn(answer.data).map(withRefund))} : answer;
};
/**
 * Scanning is a page of the app on iOS and a native screen on Android.
 */
const bind = () => (s.isIOS() ? PushToPage('SweepQRCodePage') : NativeApi.toAndroidQRScan());
const track = (number = '') =>
  PushToPage('FlowerWebView', {url: `${express_tracking_url}/result.jsp?nu=${linkValue(number)}`, title: '查询快递'});

/** The printers that the member has bought, on their way or back. */
export default class PrinterBuyHistoryPage extends Page<PrintersRoutes['PrinterBuyHistoryPage'], State> {
  /**
   * The purchase named on opening starts unfolded, even among several.
   */
  state: State = {showBind: !!this.params.showBind, unfolded: {[this.params.order_sn ?? '']: true}};
  private list = createRef<PagedList<PrinterPurchaseRecord>>();

  componentDidMount() {
    this.listen(EventName_BindSucceed, () => this.setState({showBind: false}));
  }
  private _getData = () => void this.list.current?.reload();

  /**
   * Stores false as well as true: in `rowState` a stored false wins over the rule for a single
   * purchase, because `??` passes over only null and undefined.
   */
  private fold = (order_sn: string, isShow: boolean) =>
    this.setState(({unfolded}) => ({unfolded: {...unfolded, [order_sn]: isShow}}));

  private apply = (order: PrinterPurchaseRecord) => PushToPage('PrinterApplyPage', {order, callback: this._getData});
  private toRefund = (order: PrinterPurchaseRecord) =>
    PushToPage('PrintApplyDetailPage', {order, status: order.refund_status, callback: this._getData});

  private drawRow = (order: PrinterPurchaseRecord, {isShow}: {isShow: boolean}) => {
    const {order_sn, price, refund_status} = order;
    const steps = recordsIn(order.express_info);
    const isClosed = String(refund_status) === PrinterRefundState.closed;
    // The strict comparison with '' matters: undefined is an unknown state and must not open an
    // application. A closed refund may be followed by a new one, so such a purchase shows both the
    // details and the button to apply again.
    const mayApply = isShipped(order) && (refund_status === '' || isClosed);
    return (
      <View style={[s.card, s.mh_12, s.mt_12, s.gap_12]}>
        <View style={[s.flexRow, s.aCenter, s.between, s.gap_8]}>
          <Text style={[s.flex1, s.fs_13, s.c_6]}>订单编号：{order_sn}</Text>
          <Text style={[s.fs_16, s.fw_m, s.c_t]}>￥{price}</Text>
        </View>
        {steps.length > 0 && (
          <Touch
            label={isShow ? '收起物流进度' : `展开物流进度，${labelOf(steps[0]!)}`}
            quick
            onPress={() => this.fold(order_sn, !isShow)}
            style={[s.flexRow, s.aCenter, s.between, s.minH, s.br_t]}
          >
            <Text style={[s.fs_14, s.c_3]}>{isShow ? '物流进度' : labelOf(steps[0]!)}</Text>
            <View style={isShow && {transform: [{rotate: '180deg'}]}}>
              <ChevronDown size={18} color={s.color9} />
            </View>
          </Touch>
        )}
        {isShow && steps.length > 0 && (
          <Timeline dashed entries={steps.map(step => this._renderOrderProgressItem(order, step))} />
        )}
        {(mayApply || !!refund_status) && (
          <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8]}>
            {!!refund_status && <Button small look="line" text="退款详情" onPress={() => this.toRefund(order)} />}
            {mayApply && (
              <Button small look="line" text={isClosed ? '再次申请' : '申请退款'} onPress={() => this.apply(order)} />
            )}
          </View>
        )}
      </View>
    );
  };

  /**
   * Makes one entry of the timeline. Only the shipped step carries the carrier and the parcel
   * number, as a link that opens the tracking page.
   */
  private _renderOrderProgressItem({express, express_order}: PrinterPurchaseRecord, step: PrinterShippingStep) {
    return {
      title: labelOf(step),
      children: (
        <>
          {step.status === SHIPPED && (
            <Text style={[s.fs_13, s.c_6, {lineHeight: 20}]}>
              {express}：
              <Text
                accessibilityRole="link"
                onPress={() => track(express_order)}
                style={[s.c_t, {textDecorationLine: 'underline'}]}
              >
                {express_order}详细进度
              </Text>
            </Text>
          )}
          {!!step.time && <Text style={[s.fs_12, s.c_6]}>{step.time}</Text>}
        </>
      ),
    };
  }

  render() {
    // `rowState` needs the number of rows for its default: with one purchase and no tap the
    // progress is open, with two it is folded.
    const {showBind, unfolded} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="打印机购买记录" />
        <PagedList<PrinterPurchaseRecord>
          ref={this.list}
          load={load}
          isLive
          endsWith={() => true}
          keyOf={({order_sn}) => order_sn}
          renderRow={this.drawRow}
          rowState={({order_sn}, _, rows) => ({isShow: unfolded[order_sn] ?? rows.length === 1})}
          emptyText="暂无购买记录"
          renderEnd={() => (
            <Touch onPress={() => PushToPage('CommonQuestion')} style={[s.center, s.minH, s.pv_12]}>
              <Text style={[s.fs_13, {color: s.colorLink}]}>售后疑问?</Text>
            </Touch>
          )}
        />
        {showBind && <BottomActionBar data={[{name: '立即绑定', callback: bind}]} />}
      </View>
    );
  }
}
