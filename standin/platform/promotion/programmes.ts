import type {promotionApi} from '../../../src/Page/Promotion/api';
import {done, type HandlersOf, need} from '../answers';
import type {Member, Review} from '../members/records';
import {standing} from '../members/standing';
import {notify} from '../notices/notify';
import {isMunicipality, placeName} from '../places/tree';
import type {Decision} from '../subject';
import {flag, now, shopOf, world} from '../world';
import type {DirectSaleEntry} from './records';

// Programmes of a partner brand: the union of shops, short videos, direct sale.

type Kind = 'union' | 'short_video' | 'direct_sale';
const entries = (kind: Kind) =>
  ({union: world.union_entries, short_video: world.video_entries, direct_sale: world.direct_sale_entries})[kind];
const entryOf = (kind: Kind, memberId: string) => entries(kind).find(({member_id}) => member_id === memberId);
/** What a programme is called, and where its shops follow it. */
const names: Record<Kind, [name: string, route: string]> = {
  union: ['鲜花联盟入驻', 'TopicCorvaneUnionPage'],
  short_video: ['短视频团购报名', 'SignTikTokPage'],
  direct_sale: ['直卖合作店申请', 'DirectSaleStoreFormPage'],
};

export const directSaleOf = (memberId: string) => entryOf('direct_sale', memberId) as DirectSaleEntry | undefined;
/** Begins an entry, or goes on with it. */
export function enter(kind: Kind, member_id: string, state: Review): void {
  const entry = entryOf(kind, member_id);
  if (entry) Object.assign(entry, {state, reason: '', time: now()});
  else {
    const begun = {member_id, state, reason: '', time: now()};
    if (kind === 'direct_sale') world.direct_sale_entries.push({...begun, areas: []});
    else entries(kind).push(begun as DirectSaleEntry);
  }
}
function settle(kind: Kind, memberId: string, outcome: 'pass' | 'refuse', text = ''): void {
  const entry = entryOf(kind, memberId);
  if (!entry) return;
  const passes = outcome === 'pass';
  Object.assign(entry, {state: passes ? 'passed' : 'refused', reason: passes ? '' : text || '店铺照片不清晰'});
  const [name, route] = names[kind];
  const words = entry.reason || '您将优先收到该渠道的指定单。';
  notify(memberId, `${name}${passes ? '成功' : '未通过'}`, words, {url: `zinquo://${route}`});
}

/** Whether a member has signed one of the platform's contracts: union, short_video, direct_sale or quality. */
export const hasSigned = (memberId: string, kind: string) =>
  world.contracts.some(contract => contract.member_id === memberId && contract.kind === kind);
/** What a signature sets going; signing without an application applies. A refused shop signs again. */
export function signed(memberId: string, kind: string): void {
  if (kind === 'union' && entryOf('union', memberId)?.state !== 'passed') enter('union', memberId, 'review');
}

/** Works with the partner brand and may take its orders. */
export const isPartner = ({member_id}: Member): boolean =>
  entryOf('union', member_id)?.state === 'passed' ||
  directSaleOf(member_id)?.state === 'passed' ||
  hasSigned(member_id, 'direct_sale');
/** All its papers were looked at before. */
export const joinUnion = ({member_id}: Member) => enter('union', member_id, 'passed');

/** Who has joined the union, without their full names. */
export const unionNews = () =>
  world.union_entries.flatMap(({member_id, state}) => {
    const shop = state === 'passed' && shopOf(member_id);
    if (!shop) return [];
    const city = placeName(isMunicipality(shop.province_id) ? shop.province_id : shop.city_id);
    return [{title: `${city}${shop.store_name.slice(0, 1)}***花店成功加入鲜花联盟`}];
  });

/** How far a shop has come into the union: not applied, applied, profile complete, signed, joined. */
function unionStep(me: Member): number {
  const entry = entryOf('union', me.member_id);
  if (!entry) return 1;
  if (entry.state === 'passed') return 5;
  if (entry.state === 'review') return 4;
  return standing(me).complete || entry.state === 'refused' ? 3 : 2;
}

export const programmeHandlers: HandlersOf<typeof promotionApi> = {
  store_business_union_info({me}) {
    const {complete, realName} = standing(me);
    const entry = entryOf('union', me.member_id);
    return done({
      step: unionStep(me),
      store: flag(complete),
      name_auth: flag(realName),
      status: flag(entry),
      fail_reason: entry?.reason ?? '',
    });
  },
  store_business_union_apply({me}) {
    if (!entryOf('union', me.member_id)) enter('union', me.member_id, 'none');
    return done(undefined, '报名成功');
  },

  store_shortvideo_app_sign_check({me}) {
    const {realName, licence} = standing(me);
    const entry = entryOf('short_video', me.member_id);
    return done({
      name_auth: flag(realName),
      store_auth: flag(licence),
      is_sign_xy: flag(hasSigned(me.member_id, 'short_video')),
      is_sign: flag(entry),
      is_old: flag(entry?.state === 'passed'),
    });
  },
  store_shortvideo_app_sign_up({me}) {
    const {hasShop, realName, licence} = standing(me);
    need(hasShop, '请先开通花店');
    need(realName, '请先完成实名认证');
    need(licence, '请先完成营业执照认证');
    need(hasSigned(me.member_id, 'short_video'), '请先签署协议');
    if (!entryOf('short_video', me.member_id)) enter('short_video', me.member_id, 'review');
    return done(undefined, '报名成功');
  },
};

/** Entries are looked at within a minute; a shop whose words hold "驳回" is turned down. */
const REVIEW = 60;
export function programmeClock(): void {
  for (const kind of Object.keys(names) as Kind[])
    for (const {member_id, state, time} of entries(kind))
      if (state === 'review' && time + REVIEW <= now()) {
        const words = directSaleOf(member_id)?.shop?.store_desc ?? '';
        const isRefused = (kind === 'direct_sale' ? words : shopOf(member_id)?.store_description)?.includes('驳回');
        settle(kind, member_id, isRefused ? 'refuse' : 'pass');
      }
}
const decideFor =
  (kind: Kind): Decision =>
  (id, outcome, text) =>
    settle(kind, id, outcome, text);
export const programmeDecisions = {
  union: decideFor('union'),
  short_video: decideFor('short_video'),
  direct_sale: decideFor('direct_sale'),
};
