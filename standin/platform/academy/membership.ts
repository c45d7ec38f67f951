import type {organisationApi} from '../../../src/Page/Academy/organisation/api';
import {done, type HandlersOf, need} from '../answers';
import type {Member} from '../members/records';
import {verifiedName} from '../members/standing';
import {findMember, now, world} from '../world';
import {allCourses} from './courses';
import {teacherId} from './enrolments';
import {tellAcademy} from './notices';
import {academyPerson, isFlorist, organisationOf} from './profiles';
import type {Enrolment, Organisation} from './records';
import {ownOrganisation, teacherOf} from './recruiting';
import {divideRate} from './sales';

/** Why a florist can't teach for an organisation, as the organisation or the florist itself reads it; '' when it can. */
export function whyNot({joined_org_id, org_id}: Member, org: Organisation, who: '该花艺师' | '您'): string {
  if ([joined_org_id, org_id].includes(org.org_id)) return `${who}已在机构中`;
  return joined_org_id || org_id ? `${who}已加入其他机构` : '';
}
const isInvited = (member_id: string, org_id: string) => (one: {member_id: string; org_id: string}) =>
  one.member_id === member_id && one.org_id === org_id;
/** The organisation that waits for the member's answer. */
export const invitationOf = ({member_id}: Member) =>
  organisationOf(world.florist_invitations.find(one => one.member_id === member_id)?.org_id ?? '');

/** An organisation reads the title and the words after it as one sentence. */
const tellOrg = (org: Organisation, {member_id}: Member, text: string) =>
  tellAcademy(org.member_id, {for_org: true, title: academyPerson(member_id).name, text});

/** A florist has said yes, to the question in the academy or on the page behind a link. */
export function join(me: Member, org: Organisation): void {
  need(isFlorist(me.member_id), '请先认证花艺师');
  const reason = whyNot(me, org, '您');
  need(!reason, reason);
  me.joined_org_id = org.org_id;
  tellOrg(org, me, '加入了机构');
  for (const {org_id, member_id} of world.florist_invitations) {
    const other = member_id === me.member_id && org_id !== org.org_id && organisationOf(org_id);
    if (other) tellOrg(other, me, '已加入其他机构，您的邀请已失效');
  }
  world.florist_invitations = world.florist_invitations.filter(({member_id}) => member_id !== me.member_id);
}

/** Lessons that a florist has made for the organisation and that still belong to it. */
const hasCourses = (org_id: string, member_id: string) =>
  allCourses().some(one => one.member_id === member_id && one.org_id === org_id);
/** The organisation's classes to come that one of them is to teach. */
const classesOf = (org_id: string, members: Member[]) =>
  world.enrolments.filter(
    one =>
      one.org_id === org_id &&
      one.starts > now() &&
      members.some(
        ({member_id}) =>
          one.teacher_ids.includes(member_id) || one.lessons.some(({teacher_id}) => teacher_id === member_id),
      ),
  );
const pageOf = (org_id: string) => `ZurIvOrganizationOtherPage?org_id=${org_id}`;
const titles = (classes: Enrolment[]) => classes.map(({title}) => `「${title}」`).join('');

function leave(org_id: string, members: Member[]): void {
  const gone = members.map(({member_id}) => member_id);
  for (const enrolment of classesOf(org_id, members))
    for (const version of [enrolment, enrolment.next ?? {}]) {
      version.teacher_ids = version.teacher_ids?.filter(id => !gone.includes(id));
      version.lessons = version.lessons?.map(one => (gone.includes(one.teacher_id) ? {...one, teacher_id: ''} : one));
    }
  for (const member of members) member.joined_org_id = '';
  world.showcase = world.showcase.filter(
    one => one.org_id !== org_id || one.kind !== 'florist' || !gone.includes(one.id),
  );
  // The agreed share stays in force while lessons of the florist belong to the organisation.
  world.divide_rates = world.divide_rates.filter(
    one => one.org_id !== org_id || !gone.includes(one.member_id) || hasCourses(org_id, one.member_id),
  );
}

/** Who teaches for an organisation, and what they keep of their lessons. */
export const membershipHandlers: HandlersOf<typeof organisationApi> = {
  /** `type` says why nobody was found. Whoever was is asked. */
  hy_org_recruit_invite_teacher(call) {
    const org = ownOrganisation(call);
    const no = (type: number) => done({is_tip: 1, type}, '');
    const found = world.members.find(({mobile}) => mobile === call.text('mobile'));
    if (!found) return no(1);
    if (found.real_name.state !== 'passed') return no(3);
    if (verifiedName(found) !== call.text('realname')) return no(4);
    if (!isFlorist(found.member_id)) return no(2);
    const reason = whyNot(found, org, '该花艺师');
    need(!reason, reason);
    const {member_id} = found;
    if (!world.florist_invitations.some(isInvited(member_id, org.org_id))) {
      world.florist_invitations.push({org_id: org.org_id, member_id, time: now()});
      const text = `「${org.org_name}」邀请您成为机构的花艺师，请到学院首页确认`;
      tellAcademy(member_id, {title: '机构邀请', text, about: 'invitation', id: org.org_id});
    }
    return done({is_tip: 0}, '邀请已发送，请等待对方确认');
  },
  hy_index_org_invite_link_invite: call => done({org_id: Number(ownOrganisation(call).org_id)}),
  hy_org_recruit_answer_invite({me, text}) {
    const org = organisationOf(text('org_id'));
    const isIt = isInvited(me.member_id, text('org_id'));
    need(org && world.florist_invitations.some(isIt), '该邀请已失效');
    if (text('is_accept') === '1') {
      join(me, org);
      return done(undefined, `您已加入「${org.org_name}」`);
    }
    world.florist_invitations = world.florist_invitations.filter(one => !isIt(one));
    tellOrg(org, me, '拒绝了机构的邀请');
    return done(undefined, '已拒绝');
  },

  /** Lessons that a florist made for the organisation have to be settled first, and it is asked about classes to come. */
  hy_org_recruit_del_teacher(call) {
    const {org_id, org_name} = ownOrganisation(call);
    const leaving = world.members.filter(
      ({member_id, joined_org_id}) =>
        joined_org_id === org_id && call.ids('teacher_ids').includes(teacherId(member_id)),
    );
    need(leaving.length, '请选择花艺师');
    const bound = leaving.find(({member_id}) => hasCourses(org_id, member_id));
    need(!bound, `${bound && academyPerson(bound.member_id).name}还有归属机构的课程，请先转出课程后再移出机构`);
    const teaching = leaving.filter(member => classesOf(org_id, [member]).length);
    if (teaching.length && call.text('is_sure') !== '1') {
      const names = teaching.map(({member_id}) => academyPerson(member_id).name).join('、');
      const text = `${names}还是${titles(classesOf(org_id, teaching))}的授课老师，移出后需要重新安排老师`;
      return done({is_tip: 1}, text);
    }
    leave(org_id, leaving);
    for (const {member_id} of leaving)
      tellAcademy(member_id, {title: '移出机构', text: `您已被移出「${org_name}」`, screen: pageOf(org_id)});
    return done({is_tip: 0}, '移出成功');
  },
  hy_org_recruit_quit_org({me}) {
    const org = organisationOf(me.joined_org_id);
    need(org, '您未加入机构');
    const classes = classesOf(org.org_id, [me]);
    leave(org.org_id, [me]);
    const rest = classes.length ? `，请为${titles(classes)}重新安排授课老师` : '';
    tellOrg(org, me, `退出了机构${rest}`);
    return done(undefined, `您已退出「${org.org_name}」`);
  },

  hy_org_recruit_set_divide_rate(call) {
    const {org_id, org_name} = ownOrganisation(call);
    const member_id = teacherOf(call.text('teacher_id'));
    need(findMember(member_id)?.joined_org_id === org_id, '该花艺师不在机构中');
    const rate = call.number('divide_rate', -1);
    need(rate >= 0 && rate <= 100, '请输入0到100之间的分成比例');
    const before = divideRate(org_id, member_id);
    const others = world.divide_rates.filter(one => one.org_id !== org_id || one.member_id !== member_id);
    world.divide_rates = [...others, {org_id, member_id, rate}];
    if (rate !== before) {
      const text = `「${org_name}」将您归属机构的课程的分成比例由${before}%调整为${rate}%`;
      tellAcademy(member_id, {title: '课程分成调整', text, screen: pageOf(org_id)});
    }
    return done(undefined, '保存成功');
  },
};
