import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import type {Acting} from '../../../Component/Acting';
import {loginKey} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {type EnterType, OrderType} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import {shows} from '../../../services/Arrival';
import {canPayLabels, chargeLabels, newLabelCharge} from '../../../services/labelFee';
import {getExpressDeliveryNoteData} from '../../../services/recognition';
import {isOn} from '../../../util';
import type {ReleasedOrder} from '../records';

const IMPORT_SERVICE =
  '由于抖音电商（抖音小店）官方采用物流发货模式，Zinquo现面向已接入抖音电商（抖音小店）的鲜花经销商提供第三方物流单号回传服务，每单将代扣2元的服务费用。若未开通，需要您返回抖店进行手动发货。';
const READING_FEE = '因识别快递面单需调取第三方应用，所以每次识别将代扣0.2元/张识别费用；该费用将从Zinquo余额中扣取';

const PetrelleKey = () => `Petrelle_${loginKey()}`;
const ExpressWaybillKey = () => `ExpressWaybillKey_${loginKey()}`;
const remember = (key: string) => void LocalStorage.save(key, true);

interface Publishing {
  order: ReleasedOrder;
  reload: () => void;
  enterType?: EnterType;
}

/** Publishes a saved or imported order: offers what short-video shops need, then opens the form with it. */
export async function publishOrder(screen: Acting, publishing: Publishing): Promise<void> {
  await offerImportService(screen);
  const {order} = publishing;
  const scans =
    isOn(order.is_no_info) &&
    (await screen.confirm({
      title: '提示',
      text: '该订单缺少收货人信息，扫描快递面单可自动补全。',
      ok: '已有快递单，去扫描',
      cancel: '不扫描，继续发布',
    })) &&
    (await acceptsFee(screen));
  if (scans) await scanLabel(publishing);
  else openForm(publishing);
}

/** The service that returns logistics numbers to the short-video shop. */
async function offerImportService(screen: Acting): Promise<void> {
  const {ok, data} = await behindHud(ask('buyer_new_get_ptl_open'));
  if (!ok || isOn(data?.is_open) || (await recall(PetrelleKey()))) return;
  const isWanted = await screen.confirm({
    title: '提示',
    text: IMPORT_SERVICE,
    ok: '开通并发布到Zinquo',
    cancel: '直接发布到Zinquo',
  });
  if (isWanted)
    await screen.write({
      path: 'buyer_new_set_ptl_open',
      params: {is_close: 0},
      says: '开通成功',
      fails: '开通失败',
      made: shows('buyer_new_get_ptl_open', {}, ({is_open}) => isOn(is_open)),
    });
  else remember(PetrelleKey());
}

async function acceptsFee(screen: Acting): Promise<boolean> {
  if (await recall(ExpressWaybillKey())) return true;
  const accepts = await screen.confirm({
    title: '提示',
    text: READING_FEE,
    ok: '扫快递面单',
    cancel: '直接发布到Zinquo',
  });
  if (accepts) remember(ExpressWaybillKey());
  return accepts;
}

async function scanLabel({order, reload}: Publishing): Promise<void> {
  const charge = (await canPayLabels(1)) ? await newLabelCharge() : undefined;
  if (charge === undefined) return;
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
  const orderType = type === OrderType.Channel || type === OrderType.Transfer ? Number(type) : 3;
  PushToPage('PlaceOrderPage', {inputInfo: {orderType, order_id}, enterType, callback: reload});
}
