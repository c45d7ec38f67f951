import {idCardSign} from '../../../src/util';
import {done, type HandlersOf, need} from '../answers';
import {notify} from '../notices/notify';
import {pictureUrl} from '../pictures';
import {joinUnion} from '../promotion/programmes';
import type {Decision} from '../subject';
import {dateText, findMember, flag, now, shopOf, world} from '../world';
import type {Certification, Member} from './records';
import {verifiedName} from './standing';

/** Codes of the certification page: 1 passed, 2 turned down, 0 nothing sent, 3 papers missing, 4 under review. */
const codes = {none: 0, review: 4, passed: 1, refused: 2, incomplete: 3};
const addressOf = (photo: string) => (photo === 'yyzz_image' ? 'yyzz_image_url_jpg' : `${photo}_url`);
const item = ({state, remark, form = {}}: Certification) => {
  const photos = Object.entries(form).filter(([name, photo]) => name.includes('_image') && photo);
  return {
    ...form,
    ...Object.fromEntries(photos.map(([name, photo]) => [addressOf(name), pictureUrl(photo)])),
    status: codes[state],
    remark,
  };
};
/** Whose card it is; seeded members never sent a form. */
const card = (member: Member) => {
  if (member.real_name.state === 'none') return item(member.real_name);
  const digits = `33010619900101${member.member_id.slice(-3)}`;
  return {realname: verifiedName(member), idcard: digits + idCardSign(digits), ...item(member.real_name)};
};

/** What the public register of companies holds about a member's shop. */
function registerEntry(member: Member) {
  const {store_name = `${verifiedName(member) || member.member_name}花店`, store_address = ''} =
    shopOf(member.member_id) ?? {};
  const isCompany = !!member.supplier_id;
  const since = dateText(member.joined_at, 10);
  return {
    type: isCompany ? 2 : 1,
    idcard: `91330106MA2${member.member_id.padStart(7, '0')}`,
    market_main_name: isCompany ? `${store_name}有限公司` : store_name,
    main_types: isCompany ? '企业' : '个体工商户',
    name: verifiedName(member),
    capital_social: isCompany ? '100万元' : '5万元',
    found_date: since,
    operat_date_from: isCompany ? since : '',
    up_to_date: isCompany ? '2046-12-31' : '',
    register_office: '浙江省杭州市市场监督管理局',
    approved_date: since,
    register_status: '存续',
    provice_subjiect: '浙江省',
    abode: store_address,
    business_scope: '鲜花、绿植、花艺用品零售；花艺设计服务。',
  };
}
const licence = ({licence, ...member}: Member) => ({
  ...(licence.state === 'passed' && registerEntry({licence, ...member})),
  ...item(licence),
});

type Kind = 'real_name' | 'licence';
const names: Record<Kind, string> = {real_name: '实名认证', licence: '营业执照认证'};

function settle(member: Member, kind: Kind, outcome: 'pass' | 'refuse', text = ''): void {
  const passes = outcome === 'pass';
  const remark = passes ? '' : text || '资料不清晰，请重新上传';
  Object.assign(member[kind], {state: passes ? 'passed' : 'refused', remark});
  if (kind === 'real_name' && passes)
    Object.assign(member, {is_Ai: 0, truename: member.truename || verifiedName(member)});
  notify(
    member.member_id,
    `${names[kind]}${passes ? '已通过' : '未通过'}`,
    remark || `恭喜，您的${names[kind]}已通过审核。`,
  );
}

/** `is_Ai` of members who are asked for all their papers again, and of those whose face is not known. */
const PROVE_ALL = 2;
const UNPROVEN = -1;
/** Seconds in which a code to the login number allows another name. */
const PROOF_LASTS = 1800;

/** What a face that is compared comes to; 0 it is the member's. */
const faceAnswers = [
  '',
  '人脸匹配失败，请调整姿势重试',
  '公安系统无法识别您的身份证信息，请重新上传',
  '亲，你还从来没有认证过，是否开始认证？',
];
/** The picture that the phone's stand-in takes of a member; it marks the face of somebody else. */
export const FACE = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8/5+hHgAHggJ/PchI7wAAAABJRU5ErkJggg==';
export const OTHER_FACE = `${FACE}OTHER`;
export const isOwnFace = (face: string) => face === FACE;

/** Who a member is, and the licence of the shop. */
export const certificationHandlers: HandlersOf = {
  store_certification_index: ({me}) =>
    done({
      info_1: card(me),
      info_5: licence(me),
      is_Ai: me.is_Ai,
      is_store_auth: flag(me.licence.state === 'passed'),
    }),
  /** `type` 0 real name, 1 licence; `corvane` 1 joins the union of partner shops with both. */
  store_certification_save({me, text, params}) {
    if (text('corvane') === '1') {
      need(me.real_name.state === 'passed', '请先完成实名认证');
      need(me.licence.state === 'passed', '请先完成营业执照认证');
      joinUnion(me);
      return done(undefined, '提交成功');
    }
    const kind = text('type') === '1' ? 'licence' : 'real_name';
    // The licence of whoever stands on a food permit says nothing about the member's own.
    if (kind === 'licence' && 'certificate_id' in params) {
      need(text('certificate_id'), '食品经营许可证不存在');
      return done({status: codes.passed}, '提交成功');
    }
    need(me[kind].state !== 'review', '资料审核中，请耐心等待');
    const isAsked = me.is_Ai === PROVE_ALL && text('realname') === verifiedName(me);
    if (kind === 'real_name' && me.real_name.state === 'passed' && !isAsked) {
      const isBound = world.bank_accounts.some(({member_id}) => member_id === me.member_id);
      need(!isBound, '更换实名认证需要先解绑银行卡和支付宝账号');
      need(now() - (me.phone_proven_at ?? 0) < PROOF_LASTS, '更新实名认证前，请先验证登录手机号');
      me.phone_proven_at = 0;
    }
    const form = Object.fromEntries(
      Object.entries(params).flatMap(([key, value]) =>
        typeof value === 'string' && !key.includes('base64') && key !== 'type' ? [[key, value]] : [],
      ),
    );
    // Until the new name has passed, no account for money can be added in it.
    if (kind === 'real_name' && me.is_Ai === 0) me.is_Ai = UNPROVEN;
    if (kind === 'real_name' && !(form.idcard_image1 && form.idcard_image2)) {
      const remark = '请上传身份证人像面和国徽面';
      me.real_name = {state: 'incomplete', remark, time: now(), form};
      return done({status: codes.incomplete, msg: remark}, remark);
    }
    me[kind] = {state: 'review', remark: '', time: now(), form};
    return done({status: codes.review, msg: '提交成功，请等待审核'}, '提交成功');
  },
  /** Compares a face with the card on record; one under review is looked at with it. */
  store_certification_face_certfication_dealer({me, text}) {
    if (me.real_name.state === 'review' && isOwnFace(text('face_base64'))) review(me, 'real_name');
    const {state} = me.real_name;
    const wantsPapers = state === 'refused' || state === 'incomplete' || (state === 'passed' && me.is_Ai === PROVE_ALL);
    const code = state === 'none' ? 3 : wantsPapers ? 2 : isOwnFace(text('face_base64')) ? 0 : 1;
    if (code === 0) me.is_Ai = 0;
    return done({code}, faceAnswers[code] || 'AI认证成功');
  },
  /** It knows the licences whose codes end with a member's id. */
  store_contry_get_yyzzinfo_bynumber({text}) {
    const member = findMember(String(Number(text('yyzz_credit').slice(-7))));
    const entry = member && registerEntry(member);
    need(entry, '未查询到该营业执照信息，请核对编码');
    return done({...entry, idcard: text('yyzz_credit')});
  },
};

const isPast = (day = '') => !!day && Number(day) < Number(dateText(now(), 10).replaceAll('-', ''));

/** A card that has expired and a form that holds "驳回" are turned down. */
function review(member: Member, kind: Kind): void {
  const {form} = member[kind];
  if (isPast(form?.idcard_end_date)) settle(member, kind, 'refuse', '身份证已过期');
  else settle(member, kind, JSON.stringify(form ?? {}).includes('驳回') ? 'refuse' : 'pass');
}
/** Certifications are looked at within a minute. */
export function certificationClock(): void {
  for (const member of world.members)
    for (const kind of ['real_name', 'licence'] as const) {
      const {state, time} = member[kind];
      if (state === 'review' && time + 60 <= now()) review(member, kind);
    }
}
const decideFor =
  (kind: Kind): Decision =>
  (id, outcome, text) => {
    const member = findMember(id);
    if (member) settle(member, kind, outcome, text);
  };
export const certificationDecisions = {real_name: decideFor('real_name'), licence: decideFor('licence')};
