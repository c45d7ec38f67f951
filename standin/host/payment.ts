import {EventName_OnResume} from '../../src/host/events';
import type {HostApi} from '../../src/host/HostApi';
import {platform} from '../platform';
import {inTurn} from './inTurn';
import {later} from './later';
import {outcomes} from './outcomes';
import {signal} from './signal';
import {ask} from './surfaces';

export const ALIPAY = {name: '支付宝', colour: '#1677FF'};
export const WECHAT = {name: '微信', colour: '#07C160'};

/** The pay order that a payment text or a link names, wherever it stands in it. */
export function paymentIn(link: string) {
  let text = link;
  try {
    text = decodeURIComponent(link);
  } catch {
    // Not an encoded link: taken as it stands.
  }
  const named = platform.world.pay_orders.filter(({payinfo}) => text.includes(payinfo));
  // The text of payment 12 is contained in that of payment 123: the longest match is the right one.
  return named.sort((a, b) => b.payinfo.length - a.payinfo.length)[0];
}

/** Hands a payment to the payment app: it settles with the platform, then the app comes back to the front. */
export async function pay(app: {name: string; colour: string}, link: string, done?: (ok: boolean) => void) {
  const order = paymentIn(link);
  const amount = order ? `¥${(order.amount / 100).toFixed(2)}` : '';
  const paid = outcomes.payment
    ? outcomes.payment === 'paid'
    : await ask<boolean>({
        title: [app.name, amount].filter(Boolean).join('  '),
        text: order ? '手机会打开支付应用并确认付款。' : '支付应用不认识这笔订单。',
        colour: app.colour,
        choices: [...(order ? [{label: '支付', value: true, main: true}] : []), {label: '取消', value: false}],
        closed: false,
      });
  const settled = !!order && (await inTurn(() => platform.settlePayment(order.payinfo, paid)));
  later(() => {
    done?.(paid && settled);
    signal(EventName_OnResume);
  });
}

export const paymentOperations = {
  alipay: (payInfo, done) => void pay(ALIPAY, payInfo, done),
  wxpay: (payInfo, done) => void pay(WECHAT, payInfo, done),
  wxMiniProgramPay: payInfo => void pay(WECHAT, payInfo),
  aliAppletPay: (link, done) => void pay(ALIPAY, link, done),
} satisfies Partial<HostApi>;
