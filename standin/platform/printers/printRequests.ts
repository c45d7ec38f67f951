/*
 * Answers the requests about a member's own printer: binding and unbinding it, its switches,
 * printing orders and the history of prints. Most of them go through ownPrinter, which stops a
 * member without a bound printer. Printing itself is left to printing.ts, which uses up paper and
 * records each try in world.prints; counts, failures and history are worked out from those records
 * and stored nowhere else.
 */
import type {PrinterSwitchType} from '../../../src/Page/Printers/records';
import {type Call, done, doneBut, type HandlersOf, need, page, refuse} from '../answers';
import type {Member} from '../members/records';
import {standing} from '../members/standing';
import {findOrder} from '../orders/flow';
import {taken} from '../orders/received';
import {pictures, pictureUrl} from '../pictures';
import {startOfDay, world} from '../world';
import {failures, feed, hasFailed, print, printerOf, printsOf, ROLL} from './printing';
import {purchaseBehind} from './purchases';
import type {Printer} from './records';

/**
 * Gives the live record, so callers change the printer by assigning to what they get.
 */
function ownPrinter(me: Member): Printer {
  const printer = printerOf(me.member_id);
  need(printer, '请先绑定打印机');
  return printer;
}

/** 1 is on and healthy, 2 the opposite. */
const state = (isFine: boolean) => (isFine ? 1 : 2);
/**
 * From the names in requests to the fields of a printer; satisfies makes a switch without a field
 * an error in the types.
 */
const switches = {
  vioce_status: 'speaks',
  privacy_status: 'hides',
  zinquo_auto_print: 'prints_taken',
} as const satisfies Record<PrinterSwitchType, keyof Printer>;

/**
 * Weeks start on Monday. getDay is 0 on Sunday, which goes back (0 + 6) % 7 = 6 days; Wednesday,
 * 3, goes back 2.
 */
const startOfWeek = () => startOfDay(-((new Date().getDay() + 6) % 7));
/**
 * On the 15th this is 1 - 15, so 14 days back.
 */
const startOfMonth = () => startOfDay(1 - new Date().getDate());
/** Since when, by the code of a period; always without one. */
const periods: Record<string, () => number> = {1: startOfDay, 2: startOfWeek, 3: startOfMonth};
/**
 * An unknown code counts from 0 as well, which takes in all prints.
 */
const printedIn = ({member_id}: Member, period = '') =>
  printsOf(member_id).filter(({time}) => time >= (periods[period]?.() ?? 0));
const countsOf = (me: Member) => ({
  total_print: printedIn(me).length,
  today_print: printedIn(me, '1').length,
  week_print: printedIn(me, '2').length,
  month_print: printedIn(me, '3').length,
});
/**
 * What pagecount is figured with: 21 prints make 3 pages, and none still make 1.
 */
const PAGE = 10;

const film = () => `${pictures.base}films/delivery.mp4`;
/** How to go on after a failure. */
const help = () => ({image: pictureUrl('print_header_icon'), video: film()});

function printOwn(call: Call, ids: string[]) {
  const {me} = call;
  need(standing(me).shop, '您尚未开通店铺');
  const printer = ownPrinter(me);
  // All orders are looked up before the first is printed, so an id that is refused here costs no
  // paper.
  const orders = ids.map(id => taken(call, [], id));
  need(orders.length, '请选择订单');
  return orders.map(order => print(printer, order));
}

/** The member's printer: bound, set, and what came out of it. */
export const printRequests: HandlersOf = {
  /** An account prints on one printer: the next one takes its place. */
  printer_binding({me, text}) {
    const machine_code = text('machine_code');
    const purchase = purchaseBehind(machine_code, text('m_sign'));
    need(purchase, '打印机二维码有误，请重新扫描');
    need(purchase.member_id === me.member_id, '该打印机属于其他账号，无法绑定');
    need(!purchase.is_returned, '该打印机已退货，无法绑定');
    // Printers that were unbound are among these, since unbinding keeps their records.
    const own = world.printers.filter(({member_id}) => member_id === me.member_id);
    // Has to happen before the new one is added: printerOf takes the first bound printer it finds,
    // which would still be the old one.
    for (const printer of own) printer.is_bound = false;
    // How the shop has set the last one holds for the next one too.
    const {speaks, hides, prints_taken} = own.at(-1) ?? {speaks: true, hides: false, prints_taken: true};
    // A printer bound before keeps the paper it had left; one that is new here starts with a full
    // roll.
    const printer = own.find(each => each.machine_code === machine_code) ?? {
      machine_code,
      order_sn: purchase.order_sn,
      member_id: me.member_id,
      is_online: true,
      paper: ROLL,
    };
    // Taken out and put back at the end, because own.at(-1) above relies on the last bound printer
    // standing last.
    world.printers = world.printers.filter(each => each !== printer);
    world.printers.push({...printer, is_bound: true, speaks, hides, prints_taken});
    return done(undefined, '绑定成功');
  },
  printer_delbinded({me}) {
    ownPrinter(me).is_bound = false;
    return done(undefined, '解绑成功');
  },
  // fail_print goes by the last try of each order: three failed tries of one order count as 3, and
  // as 0 once it has printed.
  printer_get_setting_info({me}) {
    const {is_online, paper, speaks, hides, prints_taken} = ownPrinter(me);
    return done({
      internet: state(is_online),
      paper: state(paper > 0),
      ...countsOf(me),
      fail_print: printedIn(me).filter(hasFailed).length,
      vioce_status: state(speaks),
      privacy_status: state(hides),
      zinquo_auto_print: state(prints_taken),
      resource: ['连接打印机|扫码绑定，一分钟完成', '更换打印纸|打开上盖，纸头朝外'].map((title, at) => ({
        image: pictureUrl(`adverts/red-${at + 1}~${title}`),
        video: film(),
      })),
      is_show_unbind: 1,
    });
  },
  printer_setting({me, text}) {
    const name = switches[text('type') as PrinterSwitchType];
    // An unknown type has no name here and is refused before any field is written. The values are
    // those of state: '1' on, '2' off.
    need(name && ['1', '2'].includes(text('value')), '设置失败');
    ownPrinter(me)[name] = text('value') === '1';
    return done(undefined, '设置成功');
  },
  // Uses up a sheet but records no print, so the counts stay as they are.
  printer_print_test: ({me}) =>
    feed(ownPrinter(me)) ? done(undefined, '打印成功') : refuse('打印机缺纸，请更换打印纸后再试'),

  printer_print_history(call) {
    // Prints are added as they happen, so reversing puts the newest first.
    const prints = printedIn(call.me, call.text('date')).toReversed();
    return done({
      ...page(
        call,
        prints,
        row => {
          const order = findOrder(row.order_id)!;
          // A shop that has given the order back does not see its customers' data any more.
          const isOwn = order.to_id === row.member_id;
          // The status is that of the order's last try: an earlier failed row also shows 1 after a
          // successful reprint.
          return {
            order_id: row.order_id,
            status: hasFailed(row) ? 2 : 1,
            printer_time: row.time,
            goods_material: order.goods[0]?.material ?? '',
            area_info: order.area_info,
            receive_address: order.receive_address,
            card_description: order.card_description,
            send_mobile: isOwn ? order.send_mobile : '',
            recive_mobile: isOwn ? order.receive_mobile : '',
          };
        },
        ['list', ''],
      ),
      pagecount: Math.max(1, Math.ceil(prints.length / PAGE)),
      ...countsOf(call.me),
    });
  },

  printer_printer_order(call) {
    const [{is_done, order_id}] = printOwn(call, [call.text('order_id')]);
    if (is_done) return done({printer_status: '1'}, '打印成功');
    // fail_num includes the try just made: failed, done, failed, failed gives 4 - 1 - 1 = 2.
    return done({printer_status: '2', fail_num: failures(call.me.member_id, order_id), ...help()}, '打印失败');
  },
  printer_batch_print_order(call) {
    // A failed print does not stop those after it; the answer tells how many failed.
    const prints = printOwn(call, call.ids('order_id'));
    const failed = prints.filter(({is_done}) => !is_done).length;
    if (!failed) return done(undefined, '打印成功');
    return doneBut(2, `${failed}笔订单打印失败，请检查打印机的网络和打印纸`);
  },
};
