/*
 * Keeps a member's invoice titles: listing, saving, deleting and switching them on or off. Each
 * request goes through `ownTitles` or `ownTitle`, which limit it to the caller's records, so
 * another member's id is answered as not existing.
 */
import {type Call, done, type Handlers, need, page} from '../answers';
import type {InvoiceTitle} from '../records/invoices';
import {flag, newId, world} from '../world';

/**
 * The array is new but the titles in it are the stored objects, so changing one of them changes
 * the world. Sorting the result leaves the stored order alone.
 */
const ownTitles = ({me}: Call) => world.invoice_titles.filter(({member_id}) => member_id === me.member_id);
const ownTitle = (call: Call, id: string) => {
  const title = ownTitles(call).find(other => other.id === id);
  need(title, '发票抬头不存在');
  return title;
};
const titleView = ({is_default, is_open, ...title}: InvoiceTitle) => ({
  ...title,
  is_default: flag(is_default),
  is_open: flag(is_open),
  three_store_list: [],
});

export const invoicesHandlers: Handlers = {
  /** With `is_open` '1' only those that are offered; the default title stands first. */
  invoice_invoice_address_list(call) {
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
    // An id that is sent must belong to the caller, or the save ends here. Without an id, a new
    // title is made.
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
    };
    // Clearing has to come before the assignment below: when editing, `before` is among the
    // caller's titles, and clearing afterwards would wipe the default just set.
    if (title.is_default) for (const other of ownTitles(call)) other.is_default = false;
    // Overwrites the stored object in place, so the title keeps its position in the list.
    if (before) Object.assign(before, title);
    else world.invoice_titles.push(title);
    return done({id: title.id}, '保存成功');
  },
  invoice_invoice_address_del(call) {
    const title = ownTitle(call, call.text('invoice_address_id'));
    world.invoice_titles = world.invoice_titles.filter(other => other !== title);
    return done(undefined, '删除成功');
  },
  invoice_set_open_switch(call) {
    ownTitle(call, call.text('id')).is_open = call.text('is_open') === '1';
    return done();
  },
};
