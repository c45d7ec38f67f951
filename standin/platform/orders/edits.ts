/*
 * Lets a releaser change an order that has not left yet, and lets its shop agree to the change or
 * refuse it. changesOf turns the form into new values and lines to read; an order that is unpaid
 * or has no shop gets them at once through apply. Otherwise they wait in world.edits as a request
 * with status 0, and the order keeps its old values until the shop agrees. A request can also be
 * withdrawn, or lapse through the clock and the order steps in flow.ts.
 */
import {OrderState} from '../../../src/model/order';
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {pointOf} from '../places/spots';
import {areaText, sentPlace} from '../places/tree';
import {dateText, newId, now, world} from '../world';
import {hasSide, orderOf, type Side} from './access';
import {findOrder, lapseBids, tellReleaser, tellTaker} from './flow';
import type {EditRequest, Order} from './records';
import {goodsFrom} from './released';
import {sentDelivery} from './slots';
import {goodsView, orderView} from './view';

/** Fields that a change may name, with their titles. */
const texts: [keyof Order & string, string][] = [
  ['receive_name', '收货人'],
  ['receive_mobile', '收货电话'],
  ['send_name', '订货人'],
  ['send_mobile', '订货电话'],
  ['card_description', '贺卡'],
  ['remark', '备注'],
];
const statusTexts: Record<string, string> = {0: '审核中', 1: '已撤回', 2: '已拒绝', 3: '已失效', 5: '已同意'};

/**
 * Anything but 2 counts as the releaser's side, also when the call names no edit_type.
 */
const releasing = (call: Call) => call.text('edit_type') !== '2';
/** Requests about the orders of whoever asks, on one of the two sides. */
const editsOf = (call: Call, released: boolean) =>
  world.edits.filter(({order_id}) => hasSide(call, released ? 'member_id' : 'to_id', findOrder(order_id)));
/**
 * A request on the wrong side of an order gets the same answer as an unknown one. With `open` left
 * at true, a request that is no longer pending is turned away too, so agreeing, refusing and
 * withdrawing cannot follow one another.
 */
function find(call: Call, side: Side, open = true): {edit: EditRequest; order: Order} {
  const edit = world.edits.find(({edit_id}) => edit_id === call.text('edit_id'));
  const order = edit && findOrder(edit.order_id);
  need(edit && hasSide(call, side, order), '修改申请不存在');
  need(!open || edit.status === '0', '该修改申请已处理或已失效');
  return {edit, order};
}

/** What a form changes, as new values of the order and as lines to read. */
function changesOf(call: Call, order: Order): Pick<EditRequest, 'changes' | 'record'> {
  const {params, text} = call;
  const changes: Partial<Order> = {};
  const record: EditRequest['record'] = [];
  if (params.delivery_date !== undefined) {
    const time = sentDelivery(text);
    Object.assign(changes, time);
    record.push({name: '配送时间', old: order.delivery_date, present: time.delivery_date});
  }
  // A form may name just the street or just the area: without a province the order's area stays,
  // and a blank street keeps the old one.
  if (params.receive_address !== undefined || params.city_id !== undefined) {
    const ids = sentPlace(text);
    const place = ids.province_id ? {...ids, area_info: areaText(ids.province_id, ids.city_id, ids.area_id)} : {};
    const receive_address = text('receive_address') || order.receive_address;
    Object.assign(changes, place, {receive_address});
    // Coordinates from the form win. Without them a changed address needs a new point, since
    // ordersOnTheWay measures its distances from x_axis and y_axis.
    if (text('longitude')) Object.assign(changes, {x_axis: text('longitude'), y_axis: text('latitude')});
    else if (receive_address !== order.receive_address)
      Object.assign(changes, pointOf(changes.area_info ?? order.area_info, receive_address));
    record.push({
      name: '配送地址',
      old: `${order.area_info} ${order.receive_address}`,
      present: `${changes.area_info ?? order.area_info} ${receive_address}`,
    });
  }
  // A field counts as changed when the form names it, so an empty text clears it, while a field
  // left out stays as it is.
  for (const [field, name] of texts)
    if (params[field] !== undefined) {
      Object.assign(changes, {[field]: text(field)});
      record.push({name, old: String(order[field] ?? ''), present: text(field)});
    }
  if (params.goods_info !== undefined) {
    changes.goods = goodsFrom(params.goods_info);
    need(changes.goods.length, '请上传花材信息');
    // The new goods are shown through a copy, because the order must not change before the shop
    // has agreed.
    record.push({name: '商品信息', old: goodsView(order), present: goodsView({...order, goods: changes.goods})});
  }
  return {changes, record};
}

function apply(order: Order, changes: Partial<Order>) {
  Object.assign(order, changes);
  // Whoever is grabbing it has agreed to something else.
  world.queues = world.queues.filter(({order_ids}) => !order_ids.includes(order.order_id));
  // orderClock ends waiting orders at expires_at, so the deadline has to move with the delivery.
  // order.delivery_at already holds the new time here; an unpaid order gets its deadline from
  // publish.
  if (changes.delivery_at && order.paid_at) order.expires_at = order.delivery_at;
  if (changes.delivery_at || changes.goods || changes.receive_address)
    lapseBids(order, '您报价的订单有修改，请重新报价');
}

/**
 * After a withdrawal, a refusal or a lapse the releaser can start again, but not from a request
 * that was agreed to.
 */
const buttons = ({status}: EditRequest, released: boolean) => ({
  is_refuse: !released && status === '0',
  is_agree: !released && status === '0',
  is_show: true,
  is_withdraw: released && status === '0',
  is_edit: released && ['1', '2', '3'].includes(status),
});
/** What a shop has to answer, in seconds. */
const ANSWER_TIME = 300;
/**
 * Stays between 0 and 300, and is 0 when the time is over but the clock has not marked the request
 * yet. With ends_at 100 seconds ahead it gives 100, which the list rounds up to 2 minutes.
 */
const secondsLeft = ({ends_at, status}: EditRequest) =>
  status === '0' ? Math.min(ANSWER_TIME, Math.max(0, ends_at - now())) : 0;

/** Changes to orders that a shop has, or is to have, need its word; before that they hold at once. */
export const editHandlers: HandlersOf = {
  order_edit_edit(call) {
    const order = orderOf(call, 'member_id');
    need(
      [OrderState.toPay, OrderState.open, OrderState.toCooperating, OrderState.toAssigned, OrderState.taken].includes(
        order.order_state,
      ),
      '订单已开始配送，无法修改',
    );
    // With one pending request per order, the old values in its record cannot be overtaken by
    // another change from here.
    need(
      !world.edits.some(({order_id, status}) => order_id === order.order_id && status === '0'),
      '已有修改申请待处理',
    );
    const {changes, record} = changesOf(call, order);
    // The record is empty when the form names none of the fields that changesOf knows.
    need(record.length, '请先修改订单信息');
    // No shop knows of an order that is not paid yet.
    if (order.to_id === '0' || order.order_state === OrderState.toPay) {
      // No request is stored on this path, hence the empty edit_id in the answer.
      apply(order, changes);
      return done({edit_id: ''}, '修改成功');
    }
    const edit_id = newId();
    // If nobody answers before ends_at, orderClock sets the status to 3 and tells the releaser.
    world.edits.push({
      edit_id,
      order_id: order.order_id,
      status: '0',
      refuse_msg: '',
      time: now(),
      ends_at: now() + ANSWER_TIME,
      changes,
      record,
    });
    tellTaker(order, '鲜花经销商申请修改订单信息');
    return done({edit_id}, '修改申请已提交');
  },
  order_edit_list(call) {
    const released = releasing(call);
    // State 3 shows lapsed and withdrawn requests together, as timeout_count does. A state without
    // an entry here filters nothing.
    const states: Record<string, string[]> = {0: ['0'], 1: ['0'], 2: ['2'], 5: ['5'], 3: ['3', '1']};
    const chosen = call.text('state') ? states[call.text('state')] : undefined;
    const word = call.text('keyword');
    const rows = editsOf(call, released)
      .filter(({status}) => !chosen || chosen.includes(status))
      .filter(({order_id}) => {
        const {order_sn, receive_mobile, send_mobile} = findOrder(order_id)!;
        // The line breaks keep a keyword from matching across the end of one field and the start
        // of the next.
        return `${order_sn}\n${receive_mobile}\n${send_mobile}`.includes(word);
      })
      .sort((a, b) => b.time - a.time);
    return done(
      page(call, rows, edit => ({
        ...orderView(findOrder(edit.order_id)!, call.me),
        goods_info: goodsView(findOrder(edit.order_id)!),
        edit_id: edit.edit_id,
        edit_status: edit.status,
        status_text: statusTexts[edit.status],
        create_time: dateText(edit.time, 16),
        period_txt: secondsLeft(edit) ? `剩余${Math.ceil(secondsLeft(edit) / 60)}分钟` : '',
        edit_name_txt: edit.record.map(({name}) => name).join('、'),
        refuse_msg: edit.refuse_msg,
        agree_key: `agree-${edit.edit_id}`,
        btn: buttons(edit, released),
        label: [],
      })),
    );
  },
  order_edit_detail(call) {
    // Here 1 in `type` means the shop's side, whereas the lists look for 2 in edit_type. Requests
    // that are over can still be read.
    const released = call.text('type') !== '1';
    const {edit, order} = find(call, released ? 'member_id' : 'to_id', false);
    return done({
      ...orderView(order, call.me),
      edit_id: edit.edit_id,
      status: edit.status,
      period_time: secondsLeft(edit),
      refuse_msg: edit.refuse_msg,
      agree_key: `agree-${edit.edit_id}`,
      record: edit.record,
      btn: buttons(edit, released),
    });
  },
  order_edit_agree(call) {
    const {edit, order} = find(call, 'to_id');
    // The state may have changed since the request was made: a refund case replaces order_state,
    // and then the change cannot be agreed to.
    need(
      [OrderState.toCooperating, OrderState.toAssigned, OrderState.taken].includes(order.order_state),
      '订单已开始配送，无法修改',
    );
    need(call.text('agree_key') === `agree-${edit.edit_id}`, '修改申请已变化，请刷新后再试');
    apply(order, edit.changes);
    edit.status = '5';
    tellReleaser(order, '花店已同意修改订单');
    return done(undefined, '已同意修改');
  },
  // Joins both reasons and skips a blank one, so a single reason gets no comma. The order itself
  // stays as it was.
  order_edit_refuse(call) {
    const {edit, order} = find(call, 'to_id');
    Object.assign(edit, {
      status: '2',
      refuse_msg: [call.text('refuse_msg'), call.text('other_msg')].filter(Boolean).join('，'),
    });
    tellReleaser(order, '花店已拒绝修改订单');
    return done(undefined, '已拒绝修改');
  },
  order_edit_withdraw(call) {
    const {edit, order} = find(call, 'member_id');
    edit.status = '1';
    tellTaker(order, '鲜花经销商已撤回修改申请');
    return done(undefined, '已撤回');
  },
  order_edit_get_edit_num(call) {
    const edits = editsOf(call, releasing(call));
    const count = (...states: string[]) => edits.filter(({status}) => states.includes(status)).length;
    return done({
      all_count: edits.length,
      wait_edit_num: count('0'),
      refuse_count: count('2'),
      agree_count: count('5'),
      timeout_count: count('3', '1'),
    });
  },
};
