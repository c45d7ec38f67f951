/*
 * Answers the calls about a member's invoice titles, connected shops, automatic invoicing and
 * follow-up log. A handler reads its parameters from the call, checks them with `need`, changes
 * the records in `world` directly and answers with `done`; the lines after a `need` count on its
 * condition being true. Titles, shops and settings are looked up among the caller's own, while the
 * log handlers work on the requests that `requestsIn` finds for the side named by `is_receive`.
 */
import {type Call, done, type HandlersOf, need, page} from '../answers';
import {dateText, flag, newId, now, world} from '../world';
import type {InvoiceSettings, InvoiceTitle} from './records';
import {requestsIn, tell} from './requests';

/**
 * The array is new but the titles in it are the stored ones: sorting it leaves `world` as it was,
 * while setting a field on a title is already the save.
 */
const ownTitles = ({me}: Call) => world.invoice_titles.filter(({member_id}) => member_id === me.member_id);
/**
 * Someone else's title gives the same error as an unknown id, so handlers need no ownership check
 * of their own.
 */
const ownTitle = (call: Call, id: string) => {
  const title = ownTitles(call).find(other => other.id === id);
  need(title, '发票抬头不存在');
  return title;
};
const ownShops = ({me}: Call) => world.channel_shops.filter(({member_id}) => member_id === me.member_id);
/**
 * `shop_ids` is swapped for the full shops, in the order of `channel_shops`. An id without a shop
 * drops out.
 */
const titleView = ({is_default, is_open, shop_ids, ...title}: InvoiceTitle) => ({
  ...title,
  is_default: flag(is_default),
  is_open: flag(is_open),
  three_store_list: world.channel_shops
    .filter(({three_store_id}) => shop_ids.includes(three_store_id))
    .map(({three_store_id, three_store_name, type, channel}) => ({
      three_store_id,
      three_store_name,
      three_store_type: type,
      three_channel_name: channel,
    })),
});

/**
 * Reading creates the entry too, so a member has settings from the first call on. The stored
 * object is returned, and callers change it in place.
 */
function settingsOf({me: {member_id}}: Call): InvoiceSettings {
  let settings = world.invoice_settings.find(entry => entry.member_id === member_id);
  if (!settings) {
    settings = {member_id, fills_titles: false, monthly: false, day: 1, applied: ''};
    world.invoice_settings.push(settings);
  }
  return settings;
}
/** Who asks is the shop, or the releaser. */
const sideOf = (call: Call) => (call.text('is_receive') === '1' ? 'to_id' : 'member_id');

export const invoicesHandlers: HandlersOf = {
  /** With `is_open` '1' only those that are offered; the default title stands first. */
  invoice_invoice_address_list(call) {
    // `true` counts as 1, so b - a moves the default to the front. The sort is stable and keeps
    // the others in stored order.
    const titles = ownTitles(call)
      .filter(({is_open}) => call.text('is_open') !== '1' || is_open)
      .sort((a, b) => Number(b.is_default) - Number(a.is_default));
    return done(page(call, titles, titleView));
  },
  /** Takes the whole title anew. */
  invoice_invoice_address_save(call) {
    const {text, me} = call;
    need(text('invoice_company'), '请填写发票抬头');
    const id = text('invoice_address_id');
    // Looked up before anything changes, so a wrong id ends the call with no harm done. `is_open`
    // is not part of this form: it is carried over from the old title, and a new one starts open.
    const before = id ? ownTitle(call, id) : undefined;
    const title: InvoiceTitle = {
      id: id || newId(),
      member_id: me.member_id,
      invoice_company: text('invoice_company'),
      invoice_duty: text('invoice_duty'),
      address: text('address'),
      invoice_mobile: text('invoice_mobile'),
      bank_name: text('bank_name'),
      bank_account: text('bank_account'),
      is_default: text('is_default') === '1',
      is_open: before?.is_open ?? true,
      shop_ids: call.ids('three_store_id').filter(id => ownShops(call).some(shop => shop.three_store_id === id)),
    };
    // A shop's orders take one title only.
    for (const other of ownTitles(call)) other.shop_ids = other.shop_ids.filter(id => !title.shop_ids.includes(id));
    // This and the loop above also touch the stored title that is being edited. That works because
    // the new values are written afterwards: an edited default is first cleared, then set again.
    if (title.is_default) for (const other of ownTitles(call)) other.is_default = false;
    if (before) Object.assign(before, title);
    else world.invoice_titles.push(title);
    return done({id: title.id}, '保存成功');
  },
  invoice_invoice_address_del(call) {
    // The lookup returns the stored object itself, which is why the filter below can compare by
    // identity.
    const title = ownTitle(call, call.text('invoice_address_id'));
    world.invoice_titles = world.invoice_titles.filter(other => other !== title);
    return done(undefined, '删除成功');
  },
  invoice_set_open_switch(call) {
    ownTitle(call, call.text('id')).is_open = call.text('is_open') === '1';
    return done();
  },
  /** The channels; of the named ones the shops. */
  invoice_get_three_store_list(call) {
    const types = call.ids('type');
    const shops = ownShops(call);
    if (types.length)
      return done({
        list: shops
          .filter(({type}) => types.includes(type))
          .map(({three_store_id, three_store_name, type}) => ({three_store_id, three_store_name, type})),
      });
    // One entry per type: two shops of type '22' become one channel. The channel's name goes out
    // as `three_store_name`, the same field that holds the shop's name in the branch above.
    const channels = new Map(shops.map(({type, channel}) => [type, channel]));
    return done({list: [...channels].map(([type, three_store_name]) => ({type, three_store_name}))});
  },

  invoice_get_release_config(call) {
    const {fills_titles, monthly, day} = settingsOf(call);
    return done({
      is_open: '1',
      is_invoice_statis: '1',
      is_release_auto_invoice: flag(fills_titles),
      is_auto_month_invoice: monthly ? 1 : 0,
      day: String(day),
    });
  },
  invoice_set_auto_invoice_switch(call) {
    settingsOf(call).fills_titles = call.text('is_release_auto_invoice') === '1';
    return done();
  },
  /** Begins with the next such day; one that has passed belongs to the next month. */
  invoice_set_auto_month_invoice(call) {
    // Stops at 28 because every month has that day.
    const day = call.number('day', 1);
    need(day >= 1 && day <= 28, '请选择1至28日');
    const today = dateText(now(), 10);
    // `applied` holds a month. With day 5, saving on the 20th marks the current month as done, so
    // the next one comes first; saving on the 5th itself leaves it empty, and this month still
    // counts.
    Object.assign(settingsOf(call), {
      monthly: call.text('is_auto_month_invoice') === '1',
      day,
      applied: Number(today.slice(8)) > day ? today.slice(0, 7) : '',
    });
    return done(undefined, '设置成功');
  },

  invoice_invoice_log_list(call) {
    // `flatMap` builds a new array, so the sort below does not reorder the logs kept in the
    // requests. Times become text after sorting, while they are still numbers to compare.
    const log = requestsIn(call, sideOf(call)).flatMap(request => request.log);
    return done({
      list: log.sort((a, b) => b.time - a.time).map(({time, ...entry}) => ({...entry, time: dateText(time, 16)})),
    });
  },
  invoice_invoice_log_add(call) {
    need(call.text('content'), '请输入跟进内容');
    tell(requestsIn(call, sideOf(call)), sideOf(call), call.text('content'));
    return done(undefined, '添加成功');
  },
};
