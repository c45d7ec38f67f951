/*
 * Takes an order from the publish button to the order form or to the scan of its express label.
 * `publishOrder` puts its questions one after another, and each answer has three values: true,
 * false, or undefined when the member left the dialog, which ends the whole run with nothing
 * opened. Some answers are kept in local storage per login, so that the question is not put again.
 */
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import type {Acting} from '../../../Component/Acting';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {loginKey} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {type EnterType, OrderType} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {canPayLabels, chargeLabels, newLabelCharge} from '../../../services/labelFee';
import {shows} from '../../../services/proof';
import {getExpressDeliveryNoteData} from '../../../services/recognition';
import {isOn} from '../../../util';
import type {ReleasedOrder} from '../records';

const IMPORT_SERVICE =
  '由于抖音电商（抖音小店）官方采用物流发货模式，Zinquo现面向已接入抖音电商（抖音小店）的鲜花经销商提供第三方物流单号回传服务，每单将代扣2元的服务费用。若未开通，需要您返回抖店进行手动发货。';
const READING_FEE = '因识别快递面单需调取第三方应用，所以每次识别将代扣0.2元/张识别费用；该费用将从Zinquo余额中扣取';

/**
 * The storage keys are functions, so that `loginKey()` is read at each use and an answer is filed
 * under the login of that moment, not the one at load time.
 */
const PetrelleKey = () => `Petrelle_${loginKey()}`;
const ExpressWaybillKey = () => `ExpressWaybillKey_${loginKey()}`;
const remember = (key: string) => void LocalStorage.keep(key, true);

interface Publishing {
  order: ReleasedOrder;
  reload: () => void;
  enterType?: EnterType;
}

/** Both buttons go on; undefined when the member has left the question, and publishes nothing for now. */
const choose = (screen: Acting, contentText: string, okText: string, cancelText: string) =>
  screen.dialog(CommonAlertModal, {title: '提示', contentText, okText, cancelText});

/** Publishes a saved or imported order: offers what short-video shops need, then opens the form with it. */
export async function publishOrder(screen: Acting, publishing: Publishing): Promise<void> {
  // Comes before the question about scanning: who leaves this offer is asked nothing more.
  if (!(await offerImportService(screen))) return;
  let scans: boolean | undefined = false;
  // With the recipient present, `scans` stays false and the form opens directly. Otherwise the fee
  // question may replace the first answer: scan (true), then a declined fee (false), ends in the
  // form after all.
  if (isOn(publishing.order.is_no_info)) {
    const text = '该订单缺少收货人信息，扫描快递面单可自动补全。';
    scans = await choose(screen, text, '已有快递单，去扫描', '不扫描，继续发布');
    if (scans) scans = await acceptsFee(screen);
  }
  // The explicit `=== false` matters: undefined means the member left a question, and a plain
  // `else` would open the form anyway.
  if (scans) await scanLabel(publishing);
  else if (scans === false) openForm(publishing);
}

/** The service that returns logistics numbers to the short-video shop; false when the member has left the offer. */
async function offerImportService(screen: Acting): Promise<boolean> {
  // A failed request counts as nothing to offer, so it does not hold up publishing. Local storage
  // is read last, only when the service is known to be closed.
  const {ok, data} = await behindHud(ask('buyer_new_get_ptl_open'));
  if (!ok || isOn(data?.is_open) || (await recall(PetrelleKey()))) return true;
  const isWanted = await choose(screen, IMPORT_SERVICE, '开通并发布到Zinquo', '直接发布到Zinquo');
  // Only the refusal is remembered. An acceptance needs no note, because `is_open` answers for it
  // the next time.
  if (isWanted)
    await screen.write({
      path: 'buyer_new_set_ptl_open',
      params: {is_close: 0},
      says: '开通成功',
      fails: '开通失败',
      made: shows('buyer_new_get_ptl_open', {}, ({is_open}) => isOn(is_open)),
    });
  else if (isWanted === false) remember(PetrelleKey());
  // Both buttons let publishing go on, whatever came of the request above; leaving the dialog is
  // what stops it.
  return isWanted !== undefined;
}

/**
 * The reverse of the offer above: here the acceptance is remembered and a refusal is not, so the
 * fee is put to the member again at the next scan until it agrees.
 */
async function acceptsFee(screen: Acting): Promise<boolean | undefined> {
  if (await recall(ExpressWaybillKey())) return true;
  const accepts = await choose(screen, READING_FEE, '扫快递面单', '直接发布到Zinquo');
  if (accepts) remember(ExpressWaybillKey());
  return accepts;
}

async function scanLabel({order, reload}: Publishing): Promise<void> {
  // The charge is prepared before scanning, and only if one label can be paid for. Without it the
  // run ends here and the scanner does not open.
  const charge = (await canPayLabels(1, '数据获取失败')) ? await newLabelCharge() : undefined;
  if (charge === undefined) return;
  // Runs once labels have been read: the charge gets one `log_id` per label, undefined where a
  // label carries none, and then the member confirms the data on the next screen.
  await getExpressDeliveryNoteData(data => {
    chargeLabels(
      charge,
      data.map(({distinguishDeliveryData}) => distinguishDeliveryData?.log_id),
    );
    PushToPage('DeliveryDataConfirmPage', {order, data, callback: reload});
  });
}

function openForm({order: {order_id, order_type}, reload, enterType}: Publishing): void {
  const type = String(order_type);
  // Only channel and transfer orders keep their own type in the form; other types, and a missing
  // one, open as 3.
  const orderType = type === OrderType.Channel || type === OrderType.Transfer ? Number(type) : 3;
  PushToPage('PlaceOrderPage', {inputInfo: {orderType, order_id}, enterType, callback: reload});
}
