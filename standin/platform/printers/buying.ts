/*
 * Sells printers, from the offer to the paid purchase. An order is stored unpaid in
 * world.printer_purchases and found again by its order_sn when it is paid: from the balance it is
 * settled within the request, any other way opens a payment that printerPaid settles later. A
 * paid_at of 0 marks a purchase as unpaid throughout. Sums are kept in cents and turned into yuan
 * only for answers and into cents when read from a request.
 */
import {type Call, done, type HandlersOf, need} from '../answers';
import {cardsFor} from '../coupons/paying';
import type {Cents} from '../members/records';
import {cents, moveMoney, openPayment, payFromBalance, paymentData, returnPayment, yuan} from '../money/account';
import {MoneyKind, type PayOrder} from '../money/records';
import {pictures, pictureUrl} from '../pictures';
import {areaText} from '../places/tree';
import {newId, now, shopOf, world} from '../world';
import {findPurchase, parcelOf, purchasesOf, stepsOf} from './purchases';
import type {PrinterPurchase} from './records';

/**
 * Both prices are in cents: 39900 is 399 yuan. The list price is only shown, never charged.
 */
const colours: {color_id: string; color_name: string; color_img: string; price: Cents; list: Cents}[] = [
  {color_id: '1', color_name: '雅致白', color_img: 'printer_white', price: 39900, list: 59900},
  {color_id: '2', color_name: '樱花粉', color_img: 'printer_pink', price: 39900, list: 59900},
  {color_id: '3', color_name: '曜石黑限量版', color_img: 'printer_black', price: 45990, list: 69900},
];
/**
 * Printers of a purchase are numbered from 0 in five digits of their machine code, so the highest,
 * 9999, fits.
 */
const MOST = 10_000;

/**
 * Looks the card up each time, so a use elsewhere is noticed; undefined when the purchase has no
 * card.
 */
const couponOf = ({card_id}: PrinterPurchase) => world.member_cards.find(card => card.card_id === card_id);

/**
 * The coupon is used up only here, together with the payment. An order left unpaid therefore costs
 * the member no coupon.
 */
function settle(purchase: PrinterPurchase): void {
  purchase.paid_at = now();
  const coupon = couponOf(purchase);
  if (coupon) coupon.used = true;
}
const isOpen = (purchase?: PrinterPurchase): purchase is PrinterPurchase =>
  !!purchase && !purchase.paid_at && !couponOf(purchase)?.used;

/**
 * The purchase that a request may pay now. Somebody else's order gets the same words as one that
 * does not exist. The check for a paid one has to come before isOpen, which is false for it too
 * and would blame the coupon.
 */
function unpaid(call: Call): PrinterPurchase {
  const purchase = findPurchase(call.text('order_sn'));
  need(purchase && purchase.member_id === call.me.member_id, '订单不存在');
  need(!purchase.paid_at, '该订单已支付');
  need(isOpen(purchase), '优惠券已使用，请重新下单');
  // The member must have seen the sum that is about to be charged.
  need(cents(call.text('amount')) === purchase.amount, '订单金额已更新，请重新下单');
  return purchase;
}

/** The printer as it is sold. */
export const buyingHandlers: HandlersOf = {
  // Works without a login too: there is no shop to fill in then, and is_active is 1.
  printer_printer_info_new({member}) {
    const shop = member && shopOf(member.member_id);
    // Whoever has bought one knows the guide for beginners.
    const isFirst = !member || !purchasesOf(member.member_id).length;
    return done({
      printer_config: {
        printer_price_img: pictureUrl('printer_price'),
        printer_video: `${pictures.base}films/delivery.mp4`,
        printer_title: 'Zinquo云打印机 Tarvo5',
        printer_sub_title: 'AI语音播报，新订单自动打印',
      },
      store_info: shop && {
        store_name: shop.store_name,
        store_mobile: shop.store_mobile,
        area_info: areaText(shop.province_id, shop.city_id, shop.area_id),
        store_address: shop.store_address,
      },
      printer_color: colours.map(({color_img, price, list, ...colour}) => ({
        ...colour,
        color_img: pictureUrl(color_img),
        price: yuan(price),
        market_price: yuan(list),
      })),
      is_active: isFirst ? 1 : 0,
      active_url: 'https://m.zinquo.example/printer-welcome.html',
    });
  },
  kabaw_printer_list(call) {
    return done({
      list: cardsFor(call.me.member_id, 'printer', cents(call.text('price'))).map(({card_id, value}) => ({
        member_kabaw_id: card_id,
        price: value,
      })),
    });
  },

  /** A member has one unpaid order at most: the last one counts. */
  printer_buy_printer(call) {
    const {me, text} = call;
    const colour = colours.find(({color_id}) => color_id === text('color_id'));
    need(colour, '请选择颜色');
    const number = call.number('number');
    // Fractions and NaN fail isInteger, so the total stays in whole cents.
    need(Number.isInteger(number) && number >= 1 && number <= MOST, '请选择购买数量');
    need(text('name') && text('mobile') && text('city') && text('address'), '请填写收货人信息');
    const total = colour.price * number;
    const card_id = text('member_kabaw_id');
    const card = cardsFor(me.member_id, 'printer', total).find(coupon => coupon.card_id === card_id);
    // A coupon that does not fit this total is refused, not left out, or the member would owe more
    // than expected.
    need(!card_id || card, '该优惠券不可用，请重新选择');
    // Two white printers with a coupon of 50 yuan come to 79800 - 5000 = 74800 cents. A coupon
    // above the total brings the amount to 0, not below.
    const purchase: PrinterPurchase = {
      order_sn: newId(),
      member_id: me.member_id,
      color_id: colour.color_id,
      number,
      amount: Math.max(0, total - cents(card?.value)),
      card_id,
      name: text('name'),
      mobile: text('mobile'),
      address: `${text('city')} ${text('address')}`,
      paid_at: 0,
      is_returned: false,
    };
    // Drops the member's unpaid orders and keeps paid ones. A payment still open for a dropped
    // order finds no purchase in printerPaid and is returned.
    world.printer_purchases = world.printer_purchases.filter(
      ({member_id, paid_at}) => paid_at || member_id !== me.member_id,
    );
    world.printer_purchases.push(purchase);
    return done({order_sn: purchase.order_sn, amount: yuan(purchase.amount)});
  },
  printer_pay(call) {
    const {me, text} = call;
    const purchase = unpaid(call);
    const {order_sn, amount, number} = purchase;
    if (text('pay_type') !== '1')
      return done(paymentData(openPayment(me, 'printer', amount, text('pay_type'), {order_sn})));
    payFromBalance(me, text('pay_password'), amount);
    moveMoney(me, MoneyKind.expense, -amount, '购买云打印机', `云打印机 ${number}台`);
    // Comes last, so that a refusal in the steps above leaves the purchase unpaid and its coupon
    // unused.
    settle(purchase);
    return done({}, '支付成功');
  },
  printer_buy_printer_log: ({me}) =>
    done(
      purchasesOf(me.member_id)
        .toReversed()
        .map(purchase => ({
          order_sn: purchase.order_sn,
          price: yuan(purchase.amount),
          ...parcelOf(purchase),
          express_info: stepsOf(purchase),
        })),
    ),
};

/**
 * The key is the kind given to openPayment. By the time the money comes, the order may have been
 * replaced, paid from the balance or lost its coupon to another one; the payment is then returned.
 */
export const printerPaid: Record<string, (pay: PayOrder) => void> = {
  printer(pay) {
    const purchase = findPurchase(pay.about.order_sn);
    if (isOpen(purchase)) settle(purchase);
    else returnPayment(pay, '订单已失效');
  },
};
