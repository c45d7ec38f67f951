/*
 * Lets a seller enter goods in the platform's activities and carries each entry through its
 * review. `acg_check` is 2 while an entry waits, 1 once accepted and 3 when refused; `acg_status`
 * 1 means it is on the shelf. Adding or updating sets an entry to waiting and stamps `sent_at`,
 * and then either `activityClock` or `decideEntry` ends the wait through `settle`, which also
 * tells the seller. Handlers reach entries through the caller's own goods.
 */
import type {activitiesApi} from '../../../src/Page/Supplier/activities/api';
import {type Call, done, type HandlersOf, listIn, need, page, type Row} from '../answers';
import type {Member} from '../members/records';
import {cents, yuan} from '../money/account';
import {notify} from '../notices/notify';
import {pictureUrl} from '../pictures';
import type {Decision} from '../subject';
import {dateText, newId, now, world} from '../world';
import type {Activity, ActivityEntry} from './activityRecords';
import {categoryPath} from './categories';
import {type Offer, ownGoods, ownSpec, Status, sizeText} from './goods';

const REVIEW_TIME = 60;
/** Percent of the list price: what is dearer is no offer. */
const DEAREST = 95;

/**
 * An entry names no member; it belongs to whoever owns the goods with its `goods_id`. If those
 * goods go, the entry is no longer found here.
 */
const ownEntries = (me: Member) => {
  const ids = new Set(ownGoods(me).flatMap(({specs}) => specs.map(({goods_id}) => goods_id)));
  return world.activity_entries.filter(({goods_id}) => ids.has(goods_id));
};
function ownEntry(me: Member, id: string): ActivityEntry {
  const entry = ownEntries(me).find(({acg_id}) => acg_id === id);
  need(entry, '活动商品不存在或已删除');
  return entry;
}
/**
 * Works for entries as well, since they carry a copy of their activity's `ends`. The end moment
 * itself counts as over.
 */
const isOver = ({ends}: Pick<Activity, 'ends'>) => ends <= now();

/** What was typed for goods in an activity. */
function termsIn(sent: Row, stock: unknown, {item, spec}: Offer) {
  const name = `${item.goods_name}（${spec.specifications}）`;
  // Unreadable numbers become 0 and fractions are cut off, so a stock of '12.7' is 12. A zero
  // stock is rejected below, but a zero limit is let through.
  const terms = {
    price: cents(sent.acg_sale_price),
    stock: Math.floor(Number(stock) || 0),
    limit: Math.max(0, Math.floor(Number(sent.limit_purchase_num) || 0)),
  };
  need(terms.price > 0, `${name}活动价必须大于0`);
  // Being below the list price is enough to be sent in; the stricter limit comes with the review.
  // At a list price of 10000, a price of 9800 gets past this line and is refused later.
  need(terms.price < spec.goods_amount, `${name}活动价必须低于原价${yuan(spec.goods_amount)}元`);
  need(terms.stock > 0, `${name}请输入活动库存`);
  need(terms.stock <= spec.stock, `${name}活动库存不能大于总库存${spec.stock}`);
  return terms;
}

/** The platform's answer to an entry. One that was off the shelf comes back with it. */
function settle(entry: ActivityEntry, outcome: 'pass' | 'refuse', text = ''): void {
  const item = world.goods.find(({specs}) => specs.some(({goods_id}) => goods_id === entry.goods_id));
  const passes = outcome === 'pass';
  // Clearing `sent_at` together with the new state keeps the clock from answering the entry a
  // second time.
  Object.assign(entry, {acg_check: passes ? 1 : 3, acg_status: passes ? 1 : 0, sent_at: 0});
  const title = world.activities.find(({active_id}) => active_id === entry.active_id)?.title ?? '';
  // `text` shows up in refusals alone; without one, the reason given is the price limit.
  notify(
    item?.member_id ?? '',
    `活动报名${passes ? '已通过' : '未通过'}`,
    `${item?.goods_name}（${title}）${passes ? '' : `：${text || `活动价应不高于原价的${DEAREST}%`}`}`,
  );
}
export function activityClock(): void {
  for (const entry of world.activity_entries) {
    if (entry.acg_check !== 2 || !entry.sent_at || entry.sent_at + REVIEW_TIME > now()) continue;
    // Read at review time, so a list price changed since the entry was sent decides the outcome.
    // An entry whose goods are gone is refused.
    const spec = world.goods.flatMap(({specs}) => specs).find(({goods_id}) => goods_id === entry.goods_id);
    // Both sides are multiplied instead of divided, which keeps the comparison in whole numbers:
    // at a list price of 10000, 9500 passes and 9501 does not.
    settle(entry, spec && entry.price * 100 <= spec.goods_amount * DEAREST ? 'pass' : 'refuse');
  }
}
/** 'activity:6231' by entry. */
export const decideEntry: Decision = (id, outcome, text) => {
  // Settles at once, without waiting for `REVIEW_TIME`. An unknown id is ignored.
  const entry = world.activity_entries.find(({acg_id}) => acg_id === id);
  if (entry) settle(entry, outcome, text);
};

const activityOf = ({text}: Call): Activity => {
  const activity = world.activities.find(({active_id}) => active_id === text('active_id'));
  need(activity && !isOver(activity), '活动不存在或已结束');
  return activity;
};

/** What a wholesaler enters in the platform's activities. */
export const activityHandlers: HandlersOf<typeof activitiesApi> = {
  // The time range goes on a second line of `about`, with the year cut off by `slice(5)`.
  hcs_activeManager_activeList: () =>
    done({
      list: world.activities
        .filter(activity => !isOver(activity))
        .map(({active_id, theme_id, title, about, picture, starts, ends}) => ({
          ...{active_id, theme_id, title},
          about: `${about}\n${[starts, ends].map(time => dateText(time, 16).slice(5)).join(' 至 ')}`,
          image: pictureUrl(picture),
        })),
    }),
  hcs_activeManager_activeGoodsList(call) {
    const {me, text, number} = call;
    // The entries were found through the caller's own goods, so the `ownSpec` lookup below has a
    // match for each of them.
    const rows = ownEntries(me)
      .filter(entry => entry.active_id === text('active_id') && entry.acg_check === number('acg_check', 1))
      .map(entry => ({entry, ...ownSpec(me, entry.goods_id)}))
      .filter(({item}) => item.goods_name.includes(text('keyword')))
      .sort((a, b) => b.entry.added_at - a.entry.added_at);
    return done(
      page(call, rows, ({entry, item, spec}) => ({
        acg_id: entry.acg_id,
        goods_name: item.goods_name,
        specifications: sizeText(item, spec),
        cate_str: categoryPath(item.cate_id),
        acg_sale_price: yuan(entry.price),
        add_time: entry.added_at,
        limit_purchase_num: entry.limit,
        acg_stock_surplus: entry.stock,
        acg_status: entry.acg_status,
      })),
    );
  },
  hcs_group_purchase_getCateGoods(call) {
    const {me, text} = call;
    // Looked up by theme and not by `active_id`. If nothing is found, the goods are still listed,
    // with none marked as entered.
    const activity = world.activities.find(({theme_id}) => theme_id === text('theme_id'));
    const entered = new Set(
      ownEntries(me)
        .filter(({active_id}) => active_id === activity?.active_id)
        .map(({goods_id}) => goods_id),
    );
    // Sizes are entered one by one, so goods with three sizes on sale give three rows.
    const rows = ownGoods(me)
      .filter(({cate_id}) => cate_id === text('cate_id'))
      .flatMap(item => item.specs.map(spec => ({item, spec})))
      .filter(({spec}) => spec.goods_status === Status.onSale);
    const view = ({item, spec}: Offer) => ({
      goods_id: spec.goods_id,
      goods_name: item.goods_name,
      specifications: sizeText(item, spec),
      has_partake: entered.has(spec.goods_id) ? 1 : 0,
    });
    return done(page(call, rows, view, ['data', 'total']));
  },
  hcs_group_purchase_addAcg(call) {
    const {me, params} = call;
    const {active_id, starts, ends} = activityOf(call);
    const sent = listIn<Row>(params.goods_infos);
    need(sent.length, '请选择参加活动的商品');
    // Every row is checked before the loop below stores the first one, so one bad row leaves
    // nothing half entered.
    const entries = sent.map(row => {
      const offer = ownSpec(me, String(row.goods_id ?? ''));
      const {goods_id, goods_status} = offer.spec;
      need(goods_status === Status.onSale, `${offer.item.goods_name}未上架，无法参加活动`);
      need(
        !ownEntries(me).some(entry => entry.active_id === active_id && entry.goods_id === goods_id),
        `${offer.item.goods_name}（${offer.spec.specifications}）已参加该活动`,
      );
      return {goods_id, ...termsIn(row, row.acg_stock_init, offer)};
    });
    for (const entry of entries)
      world.activity_entries.push({
        ...{acg_id: newId(), active_id, starts, ends, acg_check: 2, acg_status: 0},
        ...entry,
        added_at: now(),
        sent_at: now(),
      });
    return done(undefined, '提交成功，请等待审核');
  },
  hcs_group_purchase_updateAcg({me, params}) {
    // Checks come first here too. An accepted entry that is changed leaves the shelf and waits for
    // a new review, even if just its stock was altered.
    const changes = listIn<Row>(params.goods_infos).map(row => {
      const entry = ownEntry(me, String(row.acg_id ?? ''));
      need(!isOver(entry), '活动已结束');
      return {entry, terms: termsIn(row, row.acg_stock_surplus, ownSpec(me, entry.goods_id))};
    });
    for (const {entry, terms} of changes) Object.assign(entry, terms, {acg_check: 2, acg_status: 0, sent_at: now()});
    return done(undefined, '操作成功');
  },
  hcs_group_purchase_operateAcgStatus({me, text}) {
    const entry = ownEntry(me, text('ids'));
    // An entry still in review or refused can't be taken down. To return to the shelf it has to be
    // updated and pass review again.
    need(entry.acg_check === 1 && entry.acg_status === 1, '该商品未上架');
    entry.acg_status = 0;
    return done(undefined, '下架成功');
  },
  hcs_group_purchase_deleteAcg({me, text}) {
    const entry = ownEntry(me, text('ids'));
    // Works in any state, also after the activity has ended. Afterwards the same goods can be
    // entered in that activity again.
    world.activity_entries = world.activity_entries.filter(each => each !== entry);
    return done(undefined, '删除成功');
  },
};
