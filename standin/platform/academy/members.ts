/*
 * Gathers the figures for a member's own page and for the page of an organisation, and switches
 * between working as florist and as organisation. Both pages share `academyMember` and count from
 * `world` on each request, so no totals have to be kept up to date. The switch sets
 * `works_as_org`, which `academyMember` reports back as `is_identity`.
 */
import {done, type HandlersOf} from '../answers';
import type {Member} from '../members/records';
import {pictureUrl} from '../pictures';
import {world} from '../world';
import {keptBy, studiesOf} from './access';
import {coursesOf, ownCourses, praisesOf} from './courses';
import {enrolmentStage} from './enrolments';
import {studentsOf} from './organisations';
import {academyPerson, actsFor, followersOf, isFlorist, organisationOf, profileOf, skillsOf} from './profiles';
import {boughtBy} from './sales';
import {latest} from './versions';
import {vipOf} from './vips';

/**
 * The organisation here is the one the member has joined as a teacher, not the one they own;
 * without one the id is 0 and the name empty.
 */
const academyMember = (me: Member) => {
  const {sex, about, home_img} = profileOf(me.member_id);
  const {name, avatar} = academyPerson(me.member_id);
  return {
    member_id: me.member_id,
    member_name: name,
    member_avatar: avatar,
    member_mobile: me.mobile,
    sex,
    is_identity: me.works_as_org ? 2 : 1,
    org_id: Number(me.joined_org_id) || 0,
    org_name: organisationOf(me.joined_org_id)?.org_name ?? '',
    desc_txt: about,
    desc_text: about,
    teacher_img: pictureUrl(home_img),
  };
};
/** The member in the academy, as florist or as organisation. */
export const academyMemberHandlers: HandlersOf = {
  hy_user_centerV202011(call) {
    const {me} = call;
    const {member_id} = me;
    // The member's own organisation, shown whatever its review state; `is_org_auth` says
    // separately whether it has passed.
    const org = organisationOf(me.org_id);
    // Depends on the identity the call acts for, and with it `release_count` and `praised_count`.
    const mine = ownCourses(me, actsFor(call));
    const {name, avatar} = academyPerson(member_id);
    const studies = studiesOf(me);
    // Study time is summed in seconds and only then cut to whole minutes: 50 and 80 seconds make 2
    // minutes, where cutting each first would give 1.
    return done({
      member: academyMember(me),
      teacher_info: {teacher_name: name, teacher_img: avatar, cate: skillsOf(member_id)},
      org_info: org ? {org_id: org.org_id, org_name: org.org_name, org_avatar: pictureUrl(org.org_cover)} : {},
      is_teacher: Number(isFlorist(member_id)),
      is_org_auth: Number(org?.review === 'passed'),
      is_punch_show: 1,
      vip: vipOf(member_id),
      release_count: mine.length,
      study_count: studies.length,
      study_period: Math.floor(studies.reduce((sum, {seconds}) => sum + seconds, 0) / 60),
      buy_count: boughtBy(member_id).length,
      collect_count: keptBy(me).length,
      apply_count: world.registrations.filter(registration => registration.member_id === member_id).length,
      follow_count: world.academy_follows.filter(follow => follow.member_id === member_id).length,
      fans_count: followersOf(member_id),
      praised_count: praisesOf(mine),
    });
  },
  hy_zuriv_user_org_center({me}) {
    const org = world.organisations.find(({member_id}) => member_id === me.member_id);
    // Without an organisation `org?.org_id` is undefined and matches no enrolment, so both
    // recruiting counts are 0.
    const enrolments = world.enrolments.filter(({org_id}) => org_id === org?.org_id);
    // `recruit_count` goes by the stored review and `recruit_un_count` by the latest version, so
    // an enrolment that passed can count in both if a later edit was refused.
    return done({
      org: org
        ? {
            org_id: org.org_id,
            org_name: org.org_name,
            org_cover: pictureUrl(org.org_cover),
            audit_status: {review: 0, passed: 1, refused: 2, none: 0}[org.review],
          }
        : {},
      member: academyMember(me),
      fans_count: followersOf(me.member_id),
      teacher_count: org ? world.members.filter(({joined_org_id}) => joined_org_id === org.org_id).length : 0,
      student_count: org ? studentsOf(org.org_id) : 0,
      lession_count: org ? coursesOf(org.org_id).length : 0,
      recruit_count: enrolments.filter(one => one.review === 'passed' && enrolmentStage(one) === '2').length,
      recruit_un_count: enrolments.filter(one => latest(one).review === 'refused').length,
    });
  },
  /** `data.type` 1: there is no certified organisation to work as. */
  hy_org_recruit_cut_identity({me, number}) {
    const asOrg = number('type') === 2;
    // Leaves before the assignment, so a refused switch keeps the present identity. Going back to
    // florist needs no check.
    if (asOrg && organisationOf(me.org_id)?.review !== 'passed') return done({type: 1}, '请先完成机构认证');
    me.works_as_org = asOrg;
    return done({type: 0});
  },
};
