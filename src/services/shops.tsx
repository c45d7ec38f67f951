import {AppLoginInfo, hasShop, memberId, ZqUserCenterData} from '../globals';
import {loggedIn} from '../host/NativeApi';
import {toast} from '../host/toast';
import type {ShopRecord} from '../model/shop';
import {PushToPage} from '../navigation';
import {isOff, isOn, recordsIn} from '../util';
import {toQualityStoreJoin} from '../webProjects';
import {askMember, type Question} from './appDialog';
import {PushToDeposit} from './payment';

const tell = (notice: Question) => askMember({...notice, ok: '知道了', cancel: null});
export const isOwnShop = ({member_id}: ShopRecord) => !!member_id && String(member_id) === memberId();

const SELECTED = '甄选花店是Zinquo从众多花店中甄选出来“信誉高、履约强、服务好、售后低”的优质花店。';
const levels = [
  'Zinquo根据商家缴纳的保证金多少，评定其风控等级。保证金的多少体现了商家的经济实力、接单能力和承担损失的赔付能力。一般而言，等级越高，商家抗风险的能力越强。',
  '保证金1000元-3000元为R1；',
  '保证金3001元-6000元为R2；',
  '保证金6001元-10000元为R3；',
  '保证金10001元-15000元为R4；',
  '保证金大于15000元为R5。',
].join('\n');
const vip = [
  'Zinquo根据商家在平台的消费等级，评定其VIP等级。VIP等级的高低体现了商家的推送响应效率和接单能力。一般而言，会员等级越高，商家的接单效率越高。',
  'VIP等级指标仅供响应速度的参考，不作为花店履约优劣情况的评判标准。',
]
  .map(text => `${' '.repeat(8)}${text}`)
  .join('\n');

/** What the marks on a shop's name mean; on the member's own shop some lead to where the mark is earned. */
export const explainMark = {
  level: () => void tell({title: '风控评级说明', text: levels, align: 'left'}),
  vip: () => void tell({title: 'VIP等级说明', text: vip, align: 'left'}),
  async selected() {
    const mayJoin = !!AppLoginInfo && hasShop() && isOff(ZqUserCenterData.is_store_good);
    if (!mayJoin) return void tell({title: '甄选花店', text: SELECTED});
    if (await askMember({title: '甄选花店', text: SELECTED, align: 'left', ok: '我要签约', cancel: '知道了'}))
      toQualityStoreJoin();
  },
  deposit(shop: ShopRecord) {
    if (isOwnShop(shop)) return PushToDeposit();
    const text = isOn(shop.is_security_deposit)
      ? '该花店已缴纳保证金，如交易过程中因花店原因导致售后，花店具备赔付能力，您可放心下单。'
      : '该花店暂未缴纳保证金，如交易过程中因花店原因导致售后，花店不具备赔付能力，请谨慎下单。';
    void tell({title: '诚信保障', text});
  },
  identity(shop: ShopRecord) {
    if (isOwnShop(shop)) return PushToPage('V1AuthenticationPage', {status_type: 0});
    if (isOn(shop.name_auth))
      void tell({
        title: '实名认证',
        text: '该花店已完成身份信息（姓名、身份证号以及人脸识别）验证，您可放心下单。',
      });
  },
  onTime: () =>
    void tell({title: '准时送达率', text: '近3月准时送达的订单量占总送达订单量的比例（使用三方同城配送的订单）。'}),
} satisfies Record<string, (shop: ShopRecord) => unknown>;

/** Shops that were asked for around the home city's middle, for want of a better place: the way from there is nobody's. */
export function forgetWays(shops?: ShopRecord[]) {
  for (const shop of recordsIn(shops)) delete shop.distance;
}

/** Whether the member may place an order with this shop; says why not. Visitors are asked to log in first. */
export async function mayOrderTo(shop: ShopRecord): Promise<boolean> {
  if (!(await loggedIn())) return false;
  if (isOwnShop(shop)) {
    toast('不能下单给自己');
    return false;
  }
  if (!isOff(shop.is_order_assign)) return true;
  void tell({
    title: '',
    text: '当前该花店信用分过低，已被平台限制接单，为保障您的交易安全，请选择其他花店进行下单吧。',
  });
  return false;
}
