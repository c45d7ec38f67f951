import {pictureUrl} from './pictures';

/** On the money's pages; `text` stands in the picture. */
const finance = {
  recharge: [
    ['7201', 'gold', '线下充值|赠送千分之一|去看看', 'OfflineChargeListPage'],
    ['7202', 'vip', '优先抢单|新订单先通知您|去开通', 'FastPushMainPage'],
  ],
  withdraw: [['7203', 'mall', '花材产地直发|余额直接付，省手续费|去采购', 'HcTabBarPage']],
};

export const financeAdverts = (place: keyof typeof finance) =>
  finance[place].map(([adv_id, look, text, route]) => ({
    adv_id,
    adv_pic: pictureUrl(`adverts/wheel-${look}-${adv_id}~${text}`),
    url: `zinquo://m.zinquo.example/app/${route}`,
  }));
