/*
 * Answers the requests of two notice centres, an old and a new one, over the same stored notices.
 * Reading goes through `noticesOf`, which keeps the member's notices that the caller may know of;
 * `unread` narrows this by caller, and predicates of type `Fits` cut out the single lists. Marking
 * starts from `unread` too, so a caller can't mark a notice that is hidden from him. The feed and
 * the support answers keep their own unread counts, which are only fetched or cleared here.
 */
import {type Call, done, type HandlersOf, page} from '../answers';
import {readInteractions, unreadInteractions} from '../feed/requests';
import {hasSide} from '../orders/access';
import {findOrder} from '../orders/flow';
import {readAnswers, unreadAnswers} from '../support/requests';
import {flag, world} from '../world';
import type {Notice} from './records';

type Fits = (notice: Notice) => boolean;
/**
 * The four predicates don't overlap and together cover the three centres, with 'system' split by
 * the type "transfer". Unread counts by type therefore add up to the total.
 */
const sources: [message_type: string, name: string, fits: Fits][] = [
  ['1', '订单通知', ({centre}) => centre === 'order'],
  ['2', '资金通知', ({centre, type}) => centre === 'system' && type === 'transfer'],
  ['3', '系统通知', ({centre, type}) => centre === 'system' && type !== 'transfer'],
  ['4', '活动通知', ({centre}) => centre === 'activity'],
];
/** Of released orders an employee is told nothing but of those that he may see. */
export const seesOrderOf = (who: Pick<Call, 'me' | 'account'>, {new_type, order_id}: Notice): boolean =>
  !who.account || new_type !== '2' || hasSide(who, 'member_id', findOrder(order_id));
/** What was told to whoever asks, newest first; an employee does not read what is not his to know. */
const noticesOf = (call: Call): Notice[] =>
  world.notices
    .filter(notice => notice.member_id === call.me.member_id && call.may(notice.concerns) && seesOrderOf(call, notice))
    .sort((a, b) => b.time - a.time);
/**
 * An employee sees a notice as read once the owner or he himself has read it. For the owner only
 * `read` counts, so employees' reading leaves it new.
 */
const isRead = ({account}: Call, {read, read_by}: Notice) =>
  read || (!!account && read_by.includes(account.account_id));
const unread = (call: Call) => noticesOf(call).filter(notice => !isRead(call, notice));
function markRead(call: Call, fits: Fits) {
  // Starting from unread notices keeps an employee's id from being added to `read_by` twice.
  for (const notice of unread(call).filter(fits))
    if (call.account) notice.read_by.push(call.account.account_id);
    else notice.read = true;
}

type Row = (notice: Notice, call: Call) => object;
/**
 * A notice without an order is sent with order id '0' instead of an empty string.
 */
const common = ({message_title, content, from_store, type, new_type, order_id, suggest_id}: Notice) => ({
  message_title,
  content,
  show_order_source_type: from_store ? '2' : '1',
  type,
  new_type,
  order_id: order_id || '0',
  suggest_id,
});
/**
 * The activity list has its own names for the id and the time, and marking one as read sends the
 * id back as `user_message_id`.
 */
const activityRow: Row = (notice, call) => ({
  ...common(notice),
  user_message_id: notice.message_id,
  created_time: notice.time,
  is_read: flag(isRead(call, notice)),
  jump_url: notice.jump_url,
});
const orderRow: Row = (notice, call) => ({
  ...common(notice),
  order_sn: notice.order_sn,
  from_name: notice.from_name,
  time: notice.time,
  is_read: flag(isRead(call, notice)),
});
const systemRow: Row = (notice, call) => ({
  ...common(notice),
  message_id: notice.message_id,
  time: notice.time,
  is_read: flag(isRead(call, notice)),
});
/** In the new centre, which sorts notices by kinds of its own. */
const newRow: Row = (notice, call) => ({
  ...common(notice),
  message_id: notice.message_id,
  time: notice.time,
  message_state: isRead(call, notice) ? '2' : '1',
  url: notice.url,
  hc_coupon_id: notice.hc_coupon_id,
});
/** The latest, as the centre that the member has would show them. */
export const latestNotices = (call: Call) =>
  noticesOf(call)
    .slice(0, 3)
    .map(notice => (call.me.new_messages ? newRow : systemRow)(notice, call));

/** What each list of the old centre holds; an offer is an order that the member may still take. */
const isActivity: Fits = ({centre}) => centre === 'activity';
const isOffer: Fits = ({centre, new_type}) => centre === 'order' && new_type === '1';
/**
 * This includes order notices, so an unread offer counts both here and among the offers.
 */
const isSystem: Fits = notice => !isActivity(notice);

/**
 * Makes the handler of one old list. Type '2' shows unread notices only; the unread count is the
 * same for either view and covers the whole list, not just the page.
 */
const oldCentre = (fits: Fits, row: Row) => (call: Call) => {
  const open = unread(call).filter(fits);
  const shown = call.text('type') === '2' ? open : noticesOf(call).filter(fits);
  return done({...page(call, shown, notice => row(notice, call), ['messages', 'total']), no_read_count: open.length});
};

export const noticeHandlers: HandlersOf = {
  new_message_system_message_list_im: oldCentre(isActivity, activityRow),
  message_new_order_msg: oldCentre(isOffer, orderRow),
  message_index: oldCentre(isSystem, systemRow),
  new_message_edit_message_status(call) {
    // Holds the list, the notice's field and the name under which the request sends its value.
    // Offers are matched by order number, so one request marks every unread offer of that order; a
    // type other than 1 or 2 falls back to the system list.
    const [fits, key, name] =
      ({1: [isActivity, 'message_id', 'user_message_id'], 2: [isOffer, 'order_sn', 'order_sn']} as const)[
        call.text('type')
      ] ?? ([isSystem, 'message_id', 'message_id'] as const);
    markRead(call, notice => fits(notice) && notice[key] === call.text(name));
    return done();
  },

  new_message_message_type_list(call) {
    // Fetched once and then counted by type, which spares a pass through the access checks for
    // each entry.
    const notices = unread(call);
    return done({
      type_list: sources.map(([message_type, name, fits]) => ({
        message_type,
        name,
        no_read_count: notices.filter(fits).length,
      })),
    });
  },
  new_message_message_list(call) {
    // An unknown or missing type shows notices of every kind.
    const fits = sources.find(([type]) => type === call.text('message_type'))?.[2] ?? (() => true);
    const open = unread(call).filter(fits);
    const shown = call.text('message_state') === '1' ? open : noticesOf(call).filter(fits);
    return done({
      ...page(call, shown, notice => newRow(notice, call), ['message_list', 'total']),
      no_read_count: open.length,
    });
  },
  new_message_new_edit_message_status(call) {
    // The id alone is enough here, whatever the notice's centre.
    markRead(call, ({message_id}) => message_id === call.text('message_id'));
    return done();
  },
  /** `type`: 1 system, 2 orders, 3 the feed, 4 answers to feedbacks, 5 everything of the new centre. */
  new_message_clear_mess(call) {
    const type = call.text('type');
    const {member_id} = call.me;
    if (type === '3') readInteractions(member_id);
    if (type === '4') readAnswers(member_id);
    // Types 3 and 4 have no entry, so they clear only the feed or the answers and leave the
    // notices as they are.
    const fits = ({1: isSystem, 2: isOffer, 5: () => true} as Record<string, Fits | undefined>)[type];
    if (fits) markRead(call, fits);
    return done();
  },
  index_get_system_msg(call) {
    // Members with the new centre get the count of everything unread; for the old one activities
    // are left out.
    const open = unread(call);
    const {member_id, new_messages} = call.me;
    return done({
      system_no_read_num: (new_messages ? open : open.filter(isSystem)).length,
      order_count: open.filter(isOffer).length,
      // Nothing to count makes no count.
      hs_no_read_count: unreadInteractions(member_id) || undefined,
      suggest_num: unreadAnswers(member_id),
    });
  },
};
