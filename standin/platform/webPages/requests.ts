/*
 * Answers what the platform's web pages ask for: signing contracts, opening and paying for a
 * micro-store, system fees, invoices and recharges. Most handlers are wrapped in opensTo with the
 * right that the request needs. They check first and then change the records in world, so a
 * refusal leaves these as they were. What is paid from the balance goes through payFromBalance and
 * then moveMoney.
 */
import {issuingLimit} from '../../../src/model/limits';
import {projectList} from '../../web/projects';
import {type Besides, done, type HandlersOf, need, opensTo} from '../answers';
import type {Shop} from '../members/records';
import {cents, moveMoney, openPayment, payFromBalance, paymentData, yuan} from '../money/account';
import {MoneyKind} from '../money/records';
import {pictureUrl} from '../pictures';
import {hasSigned, signed} from '../promotion/programmes';
import {DAY, newId, now, shopOf, world} from '../world';
import {microStoreGoods, SERVICE_FEE} from './microStore';

/**
 * The part of a shop that the list of micro-stores and the single store's page have in common.
 */
const storeCard = ({nk_shop_id, store_name, store_address, store_label}: Shop) => ({
  shop_k: nk_shop_id,
  store_name,
  store_address,
  store_label: pictureUrl(store_label),
});

/** What the platform's own web pages ask for. */
export const webPageHandlers: HandlersOf &
  Besides<
    | 'standin_sign'
    | 'standin_nk_shop'
    | 'standin_nk_shops'
    | 'standin_nk_open'
    | 'standin_nk_service'
    | 'standin_system_fee'
    | 'standin_assistant'
    | 'standin_offline_invoice'
    | 'flower.buy.apprecharge'
  > = {
  zq_index_new_get_nk_topic_info: () => done({list_data: projectList()}),

  standin_sign: opensTo('store_auth', call => {
    const {member_id} = call.me;
    const kind = call.text('kind');
    const shop = shopOf(member_id);
    // Only the quality contract needs a completed shop; other kinds can be signed without one.
    if (kind === 'quality') need(shop?.complete, '请先完善店铺资料');
    // Keeps one contract for each member and kind, with the time of the first signing. signed
    // below runs on a repeated signing as well.
    if (!hasSigned(member_id, kind)) world.contracts.push({member_id, kind, time: now()});
    if (kind === 'quality' && shop) shop.selected = true;
    signed(member_id, kind);
    return done(undefined, '签署成功');
  }),

  standin_nk_open: opensTo('my_shop', ({me}) => {
    const shop = shopOf(me.member_id);
    need(shop?.complete, '请先完善店铺资料');
    // A shop that already has a micro-store keeps its number, so asking again does no harm to
    // links that carry it.
    shop.nk_shop_id ||= Number(newId());
    return done(undefined, '开通成功');
  }),
  /** One more year of the micro-store's service. */
  standin_nk_service: opensTo('finance', ({me, text}) => {
    const shop = shopOf(me.member_id);
    need(shop?.nk_shop_id, '您还未开通Nookery');
    // Has to come before the booking: a wrong password or too small a balance ends the request
    // here, with no money moved and no time added.
    payFromBalance(me, text('password'), SERVICE_FEE);
    moveMoney(me, MoneyKind.expense, -SERVICE_FEE, 'Nookery服务费');
    // Counts from the later of now and the present end. With 25 days left the service then runs
    // 390 days; after a lapse, or the first time, it runs 365 from today.
    shop.nk_service_end = Math.max(shop.nk_service_end ?? 0, now()) + 365 * DAY;
    return done(undefined, '支付成功');
  }),
  /** The micro-stores, and one of them, as their customers see them. */
  standin_nk_shops: opensTo('everybody', () => done(world.shops.filter(({nk_shop_id}) => nk_shop_id).map(storeCard))),
  standin_nk_shop: opensTo('everybody', ({text}) => {
    const shop = world.shops.find(({nk_shop_id}) => nk_shop_id && String(nk_shop_id) === text('shop_k'));
    need(shop, '该店铺不存在');
    const {store_description, working_start_time, working_end_time} = shop;
    // Without an opening time, hours has no text either, and the page leaves the line out.
    const hours = working_start_time && `营业时间 ${working_start_time} - ${working_end_time}`;
    return done({...storeCard(shop), store_description, hours, goods: microStoreGoods(shop.member_id)});
  }),

  /** What a shop owes for its shop system. */
  standin_system_fee: opensTo('finance', ({me, text}) => {
    const owing = world.pool_words.find(({member_id, unpaid}) => member_id === me.member_id && unpaid);
    need(owing, '没有待支付的费用');
    payFromBalance(me, text('password'), owing.unpaid);
    moveMoney(me, MoneyKind.expense, -owing.unpaid, '店铺系统费用');
    // Set to 0 only now, because the payment and the booking above both read the amount from this
    // record.
    owing.unpaid = 0;
    return done(undefined, '支付成功');
  }),

  /** The invoicing assistant: ordered, authorised, checked; whatever lapses starts over at ready. */
  standin_assistant: opensTo(issuingLimit, call => {
    const {me} = call;
    // Without next this is only a reading. With it, 0, 1 and 2 go up by one step, while 3 and
    // higher become 3: an assistant at 5 is ready again at once.
    if (call.text('next')) me.invoice_assistant = me.invoice_assistant < 3 ? me.invoice_assistant + 1 : 3;
    return done({status: me.invoice_assistant});
  }),

  standin_offline_invoice: opensTo(issuingLimit, call => {
    const {member_id} = call.me;
    // Matches the owner too, so the id of another member's invoice finds nothing, and submitting
    // with it adds a new record for the caller.
    const old = world.offline_invoices.find(
      invoice => invoice.invoice_id === call.text('invoice_id') && invoice.member_id === member_id,
    );
    // Reading returns before the checks, which are meant for a form being submitted. For an
    // unknown invoice the data is undefined.
    if (call.text('read')) return done(old && {title: old.title, code: old.code, amount: yuan(old.amount)});
    // Yuan to cents. Rounding is needed because 19.99 * 100 comes out slightly below 1999.
    const amount = Math.round(call.number('amount') * 100);
    need(call.text('title'), '请输入发票抬头');
    need(amount > 0, '请输入开票金额');
    const written = {title: call.text('title'), code: call.text('code'), amount, time: now(), awaited: true};
    // Submitting again overwrites the same record and keeps its id. The time starts anew and
    // awaited is set again, so the shop will hear of the result once more.
    if (old) Object.assign(old, written);
    else world.offline_invoices.push({invoice_id: newId(), member_id, ...written});
    return done(undefined, '提交成功，正在开票');
  }),

  /** A recharge that a web page asked the app for. */
  'flower.buy.apprecharge': opensTo('buy_flowers', call => {
    const amount = cents(call.text('amount'));
    need(amount > 0, '请输入充值金额');
    return done(paymentData(openPayment(call.me, 'recharge', amount, 'alipay')));
  }),
};
