import {done, type Handlers, need} from '../answers';
import type {Member} from '../members/records';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {placeName} from '../places/tree';
import {DAY, dateText, now, world} from '../world';
import {academyPage} from './courses';
import {organisationOf} from './profiles';
import type {Enrolment} from './records';

/** '1' registration opens, '2' it is open, '3' closed before the class, '4' the class runs, '5' it is over. */
export function enrolmentStage({apply_start, apply_end, starts, ends}: Enrolment): string {
  const passed = [apply_start, apply_end, starts, ends].filter(moment => moment <= now());
  return String(passed.length + 1);
}
const dotted = (seconds: number) => dateText(seconds, 10).replace(/-/g, '.');
export function enrolmentRow(enrolment: Enrolment, viewer?: Member) {
  const {recruit_id, org_id, apply_start, apply_end, starts, ends} = enrolment;
  const org = organisationOf(org_id);
  const applied = world.registrations.filter(registration => registration.recruit_id === recruit_id);
  const own = applied.find(({member_id}) => member_id === viewer?.member_id);
  const stage = enrolmentStage(enrolment);
  return {
    recruit_id: Number(recruit_id),
    org_id: Number(org_id),
    recruit_title: enrolment.title,
    recruit_img: pictureUrl(enrolment.img),
    city_name: placeName(enrolment.city_id),
    org_name: org?.org_name ?? '',
    org_cover: pictureUrl(org?.org_cover ?? ''),
    addr: enrolment.addr,
    recruit_txt: `${dateText(starts, 10).slice(5)}开课`,
    apply_duration: {
      1: `${dotted(apply_start)} 开始报名`,
      2: `${dotted(apply_end)} 截止报名`,
      3: `${dotted(starts)} 开课`,
      4: `${dotted(ends)} 结课`,
      5: '已结课',
    }[stage],
    recruit_type: enrolment.recruit_type,
    recruit_price: yuan(enrolment.price),
    day: Math.max(1, Math.round((ends - starts) / DAY)),
    recruit_num: enrolment.recruit_num,
    apply_num: applied.length,
    uv_num: enrolment.interested,
    recruit_form: enrolment.recruit_form,
    recruit_phone: enrolment.phone,
    apply_start_time: apply_start,
    apply_end_time: apply_end,
    recruit_start_time: starts,
    recruit_end_time: ends,
    apply_start_date: dotted(apply_start),
    apply_end_date: dotted(apply_end),
    recruit_start_date: dotted(starts),
    recruit_end_date: dotted(ends),
    recruit_status: Number(stage),
    is_apply: Number(!!own),
    is_sign: Number(!!own?.signed),
    is_cert_img: Number(applied.some(({cert_img}) => cert_img)),
  };
}

/** Classes that organisations enrol for. */
export const enrolmentHandlers: Handlers = {
  /** The enrolments of one organisation, the asker's own when none is named; `is_show`: what the public sees. */
  hy_org_recruit_org_recruit_list(call) {
    const orgId = call.text('org_id') || call.member?.org_id;
    need(orgId, '请先完成机构认证');
    const isPublicView = call.text('is_show') === '1';
    const rows = world.enrolments
      .filter(({org_id, review}) => org_id === orgId && (!isPublicView || review === 'passed'))
      .sort((a, b) => Number(enrolmentStage(a)) - Number(enrolmentStage(b)) || a.starts - b.starts);
    return done(academyPage(call, rows, one => enrolmentRow(one, call.member)));
  },
};
