/*
 * Builds the advert entries shown on the finance pages and for the invoice assistant, each joining
 * an id, a picture address and a link to open.
 */
import {main_project_url} from '../../src/host/settings';
import {auto_invoice_service_url} from '../../src/webProjects/paths';
import {pictureUrl} from './pictures';

/** On the money's pages; `text` stands in the picture. */
const finance = {
  recharge: [
    ['7201', 'gold', '线下充值，赠送千分之一', 'OfflineChargeListPage'],
    ['7202', 'vip', '优先抢单，新订单先通知您', 'FastPushMainPage'],
  ],
  withdraw: [['7203', 'mall', '花材产地直发，余额直接付', 'HcTabBarPage']],
};

/**
 * The caption goes into the picture's name after `~`, so changing a text also changes the address
 * requested.
 */
export const financeAdverts = (place: keyof typeof finance) =>
  finance[place].map(([adv_id, look, text, route]) => ({
    adv_id,
    adv_pic: pictureUrl(`adverts/flat-${look}-${adv_id}~${text}`),
    url: `zinquo://m.zinquo.example/app/${route}`,
  }));

export const assistantPage = `${main_project_url}#/${auto_invoice_service_url}`;
export const assistantAdverts = () => [
  {adv_id: '932', image_url_url: pictureUrl('adverts/invoice-orange-932~发票自动开，免漏单免扣罚'), url: assistantPage},
];
