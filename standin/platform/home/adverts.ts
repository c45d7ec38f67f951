/*
 * Holds the adverts for places outside the homes' seeded records and builds the rows that the
 * handlers send. A place decides both which adverts stand there and the form of their pictures.
 */
import {main_project_url} from '../../../src/host/settings';
import {auto_invoice_service_url} from '../../../src/webProjects/paths';
import {pictureUrl} from '../pictures';

/** By the place where they stand: the money's pages, the members' own. */
const places = {
  recharge: [
    ['7201', 'gold', '线下充值，赠送千分之一', 'OfflineChargeListPage'],
    ['7202', 'vip', '优先抢单，新订单先通知您', 'FastPushMainPage'],
  ],
  withdraw: [['7203', 'mall', '花材产地直发，余额直接付', 'HcTabBarPage']],
  receive_userCenter: [
    ['7211', 'vip', '优先抢单，新订单先通知您', 'FastPushMainPage'],
    ['7212', 'mall', '花材产地直发，新鲜又便宜', 'HcTabBarPage'],
  ],
  release_userCenter: [['7213', 'gold', '邀请客户自己下单，省心省力', 'InvitePlaceOrderPage']],
  user_center: [['7215', 'gold', '竞价霸榜，让同行先看到您的花店', 'PopularizeGuidePage']],
  older_userCenter: [['7214', 'mall', '花材产地直发，新鲜又便宜', 'HcTabBarPage']],
};

/** The form of the pictures: slim strips in members' own pages, flat ones on the money's. */
const formAt = (place: string) => (place.endsWith('userCenter') ? 'slim' : place === 'user_center' ? 'wheel' : 'flat');
/**
 * For 'withdraw' the form is 'flat', so the picture's name begins with adverts/flat-mall-7203, and
 * the link ends in the route. The text after "~" is part of that name. A place without adverts
 * gives an empty list.
 */
export const advertsAt = (place: string) =>
  (places[place as keyof typeof places] ?? []).map(([adv_id, look, text, route]) => ({
    adv_id,
    adv_pic: pictureUrl(`adverts/${formAt(place)}-${look}-${adv_id}~${text}`),
    url: `zinquo://m.zinquo.example/app/${route}`,
  }));

export const assistantPage = `${main_project_url}#/${auto_invoice_service_url}`;
export const assistantAdverts = () => [
  {adv_id: '932', image_url_url: pictureUrl('adverts/invoice-orange-932~发票自动开，免漏单免扣罚'), url: assistantPage},
];
