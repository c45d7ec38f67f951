/*
 * Plays the shop and the releaser against the whole platform: requests go in through `ask`, and
 * results are read from later answers or straight from `platform.world`. Each test starts from a
 * fresh world under a fake clock, so deadlines of a week pass at once and requests such as 1201 or
 * 1213 are there from the start. Tests also write into the world to reach a state quickly, for
 * example to shorten a deadline or empty an account. Within a test the order of calls matters,
 * since each one builds on what the earlier ones left.
 */
import {platform, type Row} from '..';

/**
 * Logs the member in anew for each request and spreads the parsed body beside `ok`. Rows in an
 * answer are therefore copies, and changing them does not change the world.
 */
const ask = (memberId: string, path: string, params: Row = {}) => {
  const {token} = platform.loginRecord(memberId);
  const {ok, text} = platform.answer({kind: '0', path, params, token});
  return {ok, ...JSON.parse(text)};
};
const [SHOP, RELEASER] = ['10001', '10002'];
const member = (id: string) => platform.world.members.find(({member_id}) => member_id === id)!;
/**
 * Any member but the shop is asked about as a buyer. The large size is meant to get the whole list
 * on one page, because the tests compare lengths and sums.
 */
const rows = (memberId: string, params: Row): Row[] =>
  ask(memberId, `${memberId === SHOP ? 'seller' : 'buyer'}_invoice_invoice_list`, {size: 99, ...params}).data.list;
const stateOf = (invoice_id: string) => ask(SHOP, 'seller_invoice_invoice_info', {invoice_id}).data.invoice_status;
/**
 * Takes seconds, as the platform's own times do, while the fake clock counts in milliseconds.
 */
const pass = (seconds: number) => jest.advanceTimersByTime(seconds * 1000);

beforeEach(() => {
  // The fake clock has to be in place before the reset, so that times taken while the world is
  // filled agree with it.
  jest.useFakeTimers({now: new Date(2031, 4, 18, 9, 0)});
  platform.reset();
});
afterEach(() => jest.useRealTimers());

test('an application makes one request for each shop and title, with a deadline where the order promised an invoice', () => {
  const [first, second, third] = ask(RELEASER, 'buyer_invoice_order_list').data.list;
  const find = ({order_id}: Row) => platform.world.orders.find(order => order.order_id === order_id)!;
  // Set on the order in the world, since the listed row is only a copy. This promise of an invoice
  // sets the third order apart from the first two.
  Object.assign(find(third), {invoice_open: true});
  const order_ids = [first, second, third].map(({order_id}) => order_id);
  const sum = [first, second].reduce((total, {invoice_amount}) => total + Number(invoice_amount), 0);
  expect(ask(RELEASER, 'buyer_invoice_apply_oneclick_invoice', {order_ids: order_ids.join(',')}).ok).toBe(true);
  // The order already belongs to a request, so a second application must fail.
  expect(ask(RELEASER, 'buyer_invoice_apply_oneclick_invoice', {order_ids: order_ids[0]}).ok).toBe(false);

  const asked = rows(SHOP, {invoice_status: '1'}).slice(0, 2);
  // The first two orders share a request without a deadline; the promised one stands alone with 7
  // * 24 * 3600 = 604800 seconds left.
  expect(asked.map(({order_count, kou_countdown}) => [order_count, kou_countdown])).toEqual([
    ['2', 0],
    ['1', 7 * 24 * 3600],
  ]);
  expect(asked[0].invoice_amount).toBe(sum.toFixed(2));
  expect(asked[0].invoice_title).toBe('杭州纸鸢三月花艺有限公司');

  // Cancelling removes the request, and its two orders must turn up among those open to an
  // application again.
  expect(ask(RELEASER, 'buyer_invoice_cancel_invoice', {invoice_id: asked[0].invoice_id}).ok).toBe(true);
  expect(ask(RELEASER, 'buyer_invoice_order_list').data.list.map((row: Row) => row.order_id)).toEqual(
    expect.arrayContaining(order_ids.slice(0, 2)),
  );
});

test('an invoice keeps its amount when money goes back later; one not yet written follows, down to nothing', () => {
  const [issued, waiting] = ask(RELEASER, 'buyer_invoice_order_list').data.list;
  const amount = ({invoice_amount}: Row) => Math.round(Number(invoice_amount) * 100);
  // Gives undefined once no request holds the order, which the end of this test relies on.
  const requestOf = ({order_id}: Row) =>
    platform.world.invoice_requests.find(({order_ids}) => order_ids.includes(String(order_id)))?.invoice_id;
  const shown = (row: Row) =>
    ask(RELEASER, 'buyer_invoice_invoice_info', {invoice_id: requestOf(row)}).data?.invoice_amount;
  const refund = ({order_id}: Row, refunded: number) =>
    Object.assign(platform.world.orders.find(order => order.order_id === order_id)!, {refunded});
  // Applied for one at a time so that each order gets its own request, and one can be issued while
  // the other still waits.
  for (const {order_id} of [issued, waiting])
    ask(RELEASER, 'buyer_invoice_apply_oneclick_invoice', {order_ids: order_id});
  expect(ask(SHOP, 'seller_invoice_save_invoice', {invoice_id: requestOf(issued), invoice_img: 'a'}).ok).toBe(true);
  for (const row of [issued, waiting]) refund(row, 1000);
  // Both orders get 10.00 back. The issued invoice keeps its amount, while the waiting one drops
  // by 10.00, as from 188.00 to 178.00.
  expect([shown(issued), shown(waiting)]).toEqual([issued.invoice_amount, ((amount(waiting) - 1000) / 100).toFixed(2)]);
  // `refunded` is replaced, not added to, and the row still holds the amount from before any
  // refund. Nothing is left to invoice, so the request itself must disappear.
  refund(waiting, amount(waiting));
  expect(shown(waiting)).toBeUndefined();
  expect(requestOf(waiting)).toBeUndefined();
});

/** Five minutes are left to issue an invoice. */
const endsSoon = (id: string) => {
  const request = platform.world.invoice_requests.find(({invoice_id}) => invoice_id === id)!;
  request.due_at = Math.floor(Date.now() / 1000) + 300;
};
test('a deadline that passes moves three percent once, from the deposit what the balance lacks', () => {
  const [shop, releaser] = [member(SHOP), member(RELEASER)];
  // Far less than the fine, so the deposit has to cover the rest.
  shop.balance = 100;
  const before = [shop.deposit, releaser.balance];
  endsSoon('1201');
  pass(301);
  // 3 % of 188.00
  for (let at = 0; at < 2; at++) expect(stateOf('1201')).toBe('0');
  expect([shop.balance, shop.deposit, releaser.balance]).toEqual([0, before[0] - 464, before[1] + 564]);
  expect(ask(SHOP, 'seller_invoice_invoice_info', {invoice_id: '1201'}).data.kou_amount).toBe('5.64');
  expect(ask(SHOP, 'seller_invoice_save_invoice', {invoice_id: '1201', invoice_img: 'a'}).ok).toBe(false);
  const told = () => platform.world.notices.map(({message_title}) => message_title);
  expect(told()).toContain('超时未开票，已扣罚接单方5.64元');

  // The balance is already down to 0, so there is nothing to take. The request still ends in state
  // 0, and the notice says why no money moved.
  shop.deposit = 0;
  endsSoon('1202');
  pass(301);
  expect(stateOf('1202')).toBe('0');
  expect(told()).toContain('超时未开票，接单方账户没有可扣罚的金额');
});

test('what waits for one member and title can be one invoice; its group always means the same requests', () => {
  const grouped = rows(SHOP, {invoice_status: '1', is_group: '1'});
  const {group_id, invoice_count} = grouped.find(row => row.group_id)!;
  // Two requests share a row only when the list is asked for by group; the plain list shows no
  // group id.
  expect([invoice_count, rows(SHOP, {invoice_status: '1'}).every(row => !row.group_id)]).toEqual(['2', true]);
  const waits = () => rows(RELEASER, {invoice_status: '1'}).filter(row => row.group_id).length;
  // While they wait, the releaser sees the requests without a group; it appears on that side once
  // the invoice is issued.
  expect(waits()).toBe(0);
  expect(ask(SHOP, 'seller_invoice_save_invoice', {group_id, invoice_img: 'invoice_example'}).ok).toBe(true);
  const [issued] = rows(RELEASER, {invoice_status: '2'}).filter(row => row.group_id === group_id);
  expect(issued).toMatchObject({invoice_count: '2', order_count: '2', if_check_invoice: true});
  // One invoice number stands for both requests, so a single check must stamp both.
  ask(RELEASER, 'buyer_invoice_invoice_check', {invoice_sn: issued.invoice_sn});
  expect(platform.world.invoice_requests.filter(row => row.group_id === group_id && row.checked_at)).toHaveLength(2);

  platform.reset();
  // Takes one request out of the group after the reset. The same group id would now mean fewer
  // requests than the shop saw, so issuing by it must be refused.
  ask(RELEASER, 'buyer_invoice_cancel_invoice', {invoice_id: '1202'});
  expect(ask(SHOP, 'seller_invoice_save_invoice', {group_id, invoice_img: 'invoice_example'}).ok).toBe(false);
});

test('an invoice is asked for again, refused, and ruled on; every count is the length of its list', () => {
  const key = {invoice_id: '1213'};
  const sn = ask(SHOP, 'seller_invoice_invoice_info', key).data.invoice_sn;
  const objection = {...key, complain_reason: '发票金额不对'};
  const answer = {...key, appeal_content: '金额无误', appeal_pic: 'proof/chat-1'};
  // Each row starts from the state the row before it left. Withdrawing from the platform leads
  // back to 4, which is what allows calling it a second time.
  const steps: [memberId: string, path: string, params: Row, state: string][] = [
    [RELEASER, 'buyer_invoice_invoice_complain', objection, '3'],
    [SHOP, 'seller_invoice_invoice_reject', answer, '4'],
    [RELEASER, 'buyer_invoice_invoice_platform', objection, '6'],
    [RELEASER, 'buyer_invoice_invoice_cancel_platform', {invoice_sn: sn}, '4'],
    [RELEASER, 'buyer_invoice_invoice_platform', objection, '6'],
    [SHOP, 'seller_invoice_invoice_replenish_appeal', answer, '6'],
  ];
  for (const [who, path, params, state] of steps) {
    // The path is compared along with the result so that a failure names the step it came from.
    expect([path, ask(who, path, params).ok, stateOf('1213')]).toEqual([path, true, state]);
    const counts = ask(SHOP, 'seller_invoice_get_invoice_count').data;
    const length = (invoice_status: string) => rows(SHOP, {invoice_status}).length;
    // Compared after each step, so a count that lags behind its list is caught where it happens.
    expect([counts.complain_doing_count, counts.complain_reject_count, counts.complain_platform_count]).toEqual(
      ['3', '4', '6'].map(length),
    );
  }
  // The shop may add its answer only once.
  expect(ask(SHOP, 'seller_invoice_invoice_replenish_appeal', answer).ok).toBe(false);
  // Long enough for the platform to rule, after which the case shows a reason.
  pass(121);
  expect(ask(SHOP, 'seller_invoice_invoice_complain_detail', key).data.platform_reject.reject_reason).toBeTruthy();
  ask(SHOP, 'seller_invoice_invoice_reissue', {...key, invoice_img: 'documents/invoice'});
  expect(stateOf('1213')).toBe('7');
  // The reissued invoice is in state 7, and asking again needs an issued one that was not asked
  // for again before.
  expect(ask(RELEASER, 'buyer_invoice_invoice_complain', objection).ok).toBe(false);
});

test('a shop may leave once its invoices wait for the releaser alone', () => {
  const [request] = platform.world.invoice_requests.filter(({to_id}) => to_id === SHOP);
  // With a single request left, the answer depends on its status alone.
  platform.world.invoice_requests = [request!];
  const mayLeave = (status: string) => {
    // A deadline of 0 means none, so no fine can change the status while it is being tested.
    Object.assign(request!, {status, due_at: 0});
    return ask(SHOP, 'member_cancel/check_member_cancel').data.invoice_status;
  };
  // States 1, 3 and 6 still hold the shop back; in the others nothing is expected of it.
  expect(['1', '2', '3', '4', '5', '6', '7'].map(mayLeave)).toEqual([0, 1, 0, 1, 1, 0, 1]);
});

test('a shop that does not answer has the platform against it after a week, and is fined a week later', () => {
  const key = {invoice_id: '1213'};
  const releaser = member(RELEASER).balance;
  ask(RELEASER, 'buyer_invoice_invoice_complain', {...key, complain_reason: '发票金额不对'});
  const after = (seconds: number) => {
    pass(seconds);
    return stateOf('1213');
  };
  const week = 7 * 86400;
  // Elements are evaluated from left to right, so each call adds to the time already passed: one
  // second short of the week nothing has changed, and the next second brings in the platform.
  expect([after(week - 1), after(1)]).toEqual(['3', '6']);
  // It rules for the releaser, and the shop issues nothing again.
  expect([after(121), after(week - 1), after(1)]).toEqual(['6', '6', '0']);
  expect(ask(RELEASER, 'buyer_invoice_invoice_complain_detail', key).data.invoice_status).toBe('0');
  const {kou_amount} = ask(RELEASER, 'buyer_invoice_invoice_info', key).data;
  expect(platform.world.movements.findLast(({title}) => title === '发票超时赔付')).toMatchObject({member_id: RELEASER});
  expect([Number(kou_amount) > 0, member(RELEASER).balance > releaser]).toEqual([true, true]);
});

test('the assistant issues nothing twice, says why it failed, and leaves the rest to nobody meanwhile', () => {
  expect(ask(SHOP, 'seller_invoice_oneclick_three_invoicing').ok).toBe(true);
  // The first call took on all that was open, so the second finds nothing to do.
  expect(ask(SHOP, 'seller_invoice_oneclick_three_invoicing').ok).toBe(false);
  // While the assistant is at work, neither the shop can issue the invoice by hand nor the
  // releaser cancel it.
  expect(ask(SHOP, 'seller_invoice_save_invoice', {invoice_id: '1202', invoice_img: 'a'}).ok).toBe(false);
  expect(ask(RELEASER, 'buyer_invoice_cancel_invoice', {invoice_id: '1202'}).ok).toBe(false);
  // Too short for the 15 to 20 characters a company's code needs. Changing it after the handover
  // still counts, as the check is made when the issuing time is over.
  platform.world.invoice_requests.find(({invoice_id}) => invoice_id === '1204')!.invoice_code = '12';
  pass(61);
  const {data} = ask(RELEASER, 'buyer_invoice_invoice_info', {invoice_id: '1202'});
  expect(data).toMatchObject({invoice_status: '2', three_invoice_status: '2'});
  // Cuts the encoded part out of a data URL, between the comma and the "#", and checks that it
  // decodes to a complete PDF.
  expect(atob(data.invoice_img[0].img_url.split(/,|#/)[1])).toMatch(/^%PDF.*%%EOF\s*$/s);
  // A failed request goes back to waiting, with the assistant's own status and reason beside it,
  // so it can be tried again.
  expect(ask(SHOP, 'seller_invoice_invoice_info', {invoice_id: '1204'}).data).toMatchObject({
    invoice_status: '1',
    three_invoice_status: '3',
    three_invoice_error: '购买方税号有误，请与鲜花经销商核对',
  });
});

test('orders, deposit and reminder know of awaited invoices', () => {
  const awaited = rows(SHOP, {invoice_status: '1'}).reduce((sum, {invoice_amount}) => sum + Number(invoice_amount), 0);
  expect(ask(SHOP, 'finance_new_member_balance').data.invoice_amount).toBe(awaited.toFixed(2));
  expect(ask(RELEASER, 'buyer_show', {order_id: '757'}).data.order_info.invoice_status).toBe('1');
  const late = () => ask(SHOP, 'seller_new_get_order_remind').data.wait_invoice_count;
  // Invoices are awaited already, yet the reminder counts none until a deadline is near: with five
  // minutes left on one, it counts 1.
  expect(late()).toBe(0);
  endsSoon('1201');
  expect(late()).toBe(1);
});

test('the monthly application begins with its next day and runs once', () => {
  const waiting = () => rows(RELEASER, {invoice_status: '1'}).length;
  const before = waiting();
  ask(RELEASER, 'invoice_set_auto_month_invoice', {is_auto_month_invoice: '1', day: '10'});
  // Day 10 of the current month has already passed when the switch is set, so nothing may be
  // applied for yet.
  expect(waiting()).toBe(before);
  // Sets the clock without firing timers, so the application has to come about through the next
  // request.
  jest.setSystemTime(new Date(2031, 5, 10, 9, 0));
  const after = waiting();
  expect(after).toBeGreaterThan(0);
  jest.setSystemTime(new Date(2031, 5, 11, 9, 0));
  // A day later the number is unchanged, which shows that the month's application was not
  // repeated.
  expect(waiting()).toBe(after);
});

test('orders of a shop outside take the title that is bound to it, once the member wants that', () => {
  // Borrowed from an existing order so that the form names a region the platform knows.
  const {province_id, city_id, area_id} = platform.world.orders[0]!;
  const release = () => {
    const form = {
      order_id: '921',
      province_id,
      city_id,
      area_id,
      receive_address: '青石巷20号',
      receive_name: '沈清和',
      receive_mobile: '13700001101',
      delivery_date: '2031-05-20',
      delivery_time: '5',
      goods_arr: [{goods_material: '红玫瑰11枝', goods_image: ['flowers/rose-red-11'], quantity: 1}],
      order_amount: '188',
      three_store_id: '1',
      invoice_open: '0',
    };
    const {order_id} = ask(RELEASER, 'buyer_new_release_order', form).data;
    return platform.world.orders.find(order => order.order_id === order_id)!;
  };
  // The form itself declines an invoice. With the switch off that stands; once it is on, the same
  // form yields an order with an invoice and the title bound to the outside shop.
  expect(release().invoice_open).toBe(false);
  ask(RELEASER, 'invoice_set_auto_invoice_switch', {is_release_auto_invoice: '1'});
  expect(release()).toMatchObject({invoice_open: true, invoice_company: '杭州纸鸢三月花艺有限公司'});
});

test('the platform writes an invoice over its services, however they were paid for', () => {
  // Turns the open amounts into one object by title, so an empty object means there is nothing to
  // invoice.
  const left = () =>
    Object.fromEntries(
      ask(SHOP, 'invoice_get_available_invoice_detail').data.detail.map(({title, amount}: Row) => [title, amount]),
    );
  expect(left()).toEqual({});
  ask(SHOP, 'sem_recharge', {type_id: '2', pay_type: '1', pay_password: '123456'});
  // This way of paying only returns payment details. The amount stays at 500.00 until
  // `settlePayment` confirms it, while the recharge before counted at once.
  const {payinfo} = ask(SHOP, 'sem_recharge', {type_id: '2', pay_type: '8'}).data;
  expect(left()).toEqual({竞价霸榜: '500.00'});
  platform.settlePayment(payinfo, true);
  expect(left()).toEqual({竞价霸榜: '1000.00'});
  ask(SHOP, 'invoice_open_invoice', {invoice_company: '苔与云雀花店有限公司', invoice_email: 'tai@zhiyuan.example'});
  // The invoice covers the whole open amount, so none of it can be invoiced a second time.
  expect(left()).toEqual({});
});
