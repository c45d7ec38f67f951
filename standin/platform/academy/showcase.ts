/*
 * Serves an organisation's page: the courses, enrolments and florists it chooses to show, and the
 * notices sent to it. `world.showcase` holds one entry for each thing on show, and `isExhibited`
 * reads it for the lists. The three edit requests first prove with `mine` that the caller acts for
 * the named organisation, then narrow the request to things that belong to it, and leave the
 * change to `exhibit`. Reading goes through `asked`, which also accepts other organisations' ids.
 */
import type {organisationApi} from '../../../src/Page/Academy/organisation/api';
import {type Call, done, type HandlersOf, listIn, need} from '../answers';
import {verifiedName} from '../members/standing';
import {yuan} from '../money/account';
import {findMember, world} from '../world';
import {academyPage, allCourses, idOf, isPublic, kindOf, madeRow, mostLearned, newest, taughtBy} from './courses';
import {teacherId} from './enrolments';
import type {AcademyNotice} from './floristRecords';
import {serve} from './messages';
import {incomeLimit} from './notices';
import type {Exhibit} from './organisationRecords';
import {academyPerson, followersOf, isFollowing} from './profiles';
import {ownOrganisation, teacherOf} from './recruiting';
import {divideRate} from './sales';

/**
 * The kind is part of the match, so a lesson and a collection with the same id are shown or hidden
 * separately.
 */
export const isExhibited = (org_id: string, kind: Exhibit['kind'], id: string) =>
  world.showcase.some(one => one.org_id === org_id && one.kind === kind && one.id === id);
/** Takes things onto an organisation's page, or off it. */
function exhibit(org_id: string, things: Omit<Exhibit, 'org_id'>[], isShown: boolean) {
  // Callers have already filtered out what isn't theirs, so a request that names nothing but
  // foreign or unknown things ends here too.
  need(things.length, '请先选择');
  // The named things are taken out in both cases and put back when they are to be shown. Adding
  // something already on the page therefore moves its entry to the end and doesn't make a second
  // one.
  const others = world.showcase.filter(
    one => one.org_id !== org_id || !things.some(({kind, id}) => one.kind === kind && one.id === id),
  );
  world.showcase = isShown ? [...others, ...things.map(thing => ({org_id, ...thing}))] : others;
  return done(undefined, isShown ? '添加成功' : '移除成功');
}
/** `is_show` 1 asks for what is on the page, `is_close` 1 for what is not, neither for all. */
const fits = ({text}: Call, isShown: boolean) =>
  (text('is_show') !== '1' || isShown) && (text('is_close') !== '1' || !isShown);
const asked = (call: Call) => {
  // A named organisation comes first, then the caller's own. A guest who names none has neither
  // and is refused.
  const orgId = call.text('org_id') || call.member?.org_id;
  need(orgId, '请先完成机构认证');
  return orgId;
};
/** The organisation's own, and no other. */
const mine = (call: Call) => {
  const {org_id} = ownOrganisation(call);
  need(call.text('org_id') === org_id, '机构未找到');
  return org_id;
};

/** What an organisation shows on its page, and the florists who teach for it. */
export const showcaseHandlers: HandlersOf<typeof organisationApi> = {
  /** Always what is shown. */
  hy_org_recruit_org_lession_list(call) {
    const orgId = asked(call);
    const category = call.text('cate_id');
    const words = call.text('keyword');
    // A course must belong to the organisation, be public and be on show. An empty keyword matches
    // every title, so it filters nothing; otherwise the title or the author's name has to contain
    // it.
    const rows = allCourses().filter(
      one =>
        one.org_id === orgId &&
        isPublic(one) &&
        isExhibited(orgId, kindOf(one), idOf(one)) &&
        (!category || one.cate_id === category) &&
        (one.title.includes(words) || academyPerson(one.member_id).name.includes(words)),
    );
    rows.sort(call.text('filter_tab') === '2' ? mostLearned : newest);
    return done(academyPage(call, rows, madeRow));
  },
  hy_org_recruit_edit_org_lession_show(call) {
    const org_id = mine(call);
    // Type 6 stands for a collection here and any other value for a lesson. Items that aren't the
    // organisation's own are left out silently, so with one own and one foreign id the own one is
    // still changed.
    const items = listIn<{item_id?: unknown; type?: unknown}>(call.params.items).flatMap(({item_id, type}) => {
      const kind = Number(type) === 6 ? ('collection' as const) : ('lession' as const);
      const id = String(item_id ?? '');
      const isOwn = allCourses().some(one => one.org_id === org_id && kindOf(one) === kind && idOf(one) === id);
      return isOwn ? [{kind, id}] : [];
    });
    return exhibit(org_id, items, call.text('is_show') === '1');
  },
  hy_org_recruit_edit_org_recruit_show(call) {
    const org_id = mine(call);
    // An id without an enrolment gives undefined, which can't equal the organisation's id, so it
    // drops out together with those of others.
    const own = call.ids('recruit_ids').filter(id => {
      const enrolment = world.enrolments.find(({recruit_id}) => recruit_id === id);
      return enrolment?.org_id === org_id;
    });
    return exhibit(
      org_id,
      own.map(id => ({kind: 'recruit', id})),
      call.text('is_show') === '1',
    );
  },
  hy_org_recruit_edit_org_teacher_show(call) {
    const org_id = mine(call);
    // The request names florists by teacher id, but the showcase stores member ids, so they are
    // translated first. Whoever hasn't joined this organisation is left out.
    const own = call
      .ids('teacher_ids')
      .map(teacherOf)
      .filter(id => findMember(id)?.joined_org_id === org_id);
    return exhibit(
      org_id,
      own.map(id => ({kind: 'florist', id})),
      call.text('is_show') === '1',
    );
  },

  hy_org_recruit_org_teacher_list(call) {
    // Both conditions are needed: belonging to the organisation isn't enough without the right to
    // deal with florists, and that right doesn't reach into another organisation. For everybody
    // else the real name and the share are sent as empty strings.
    const orgId = asked(call);
    // Names and shares are for those who deal with florists.
    const isOwn = call.member?.org_id === orgId && call.may('hy_org_teacher');
    const rows = world.members.filter(
      ({member_id, joined_org_id}) =>
        joined_org_id === orgId &&
        fits(call, isExhibited(orgId, 'florist', member_id)) &&
        academyPerson(member_id).name.includes(call.text('keyword')),
    );
    return done(
      academyPage(call, rows, member => {
        const {member_id} = member;
        const {name, avatar} = academyPerson(member_id);
        return {
          teacher_id: teacherId(member_id),
          member_id,
          teacher_name: name,
          teacher_avatar: avatar,
          real_name: isOwn ? verifiedName(member) : '',
          lession_count: taughtBy(member_id).length,
          fans_count: followersOf(member_id),
          is_follow: Number(isFollowing(call.member?.member_id, member_id)),
          divide_rate: isOwn ? divideRate(orgId, member_id).toFixed(2) : '',
        };
      }),
    );
  },

  hy_org_notice_notice_list(call) {
    const view = ({title, text, about, id, amount, time}: AcademyNotice) => ({
      // The two are read as one sentence.
      title: text.startsWith(title) ? '' : title,
      content: text,
      recruit_id: about === 'recruit' ? Number(id) : 0,
      income_amount: call.may(incomeLimit) ? yuan(amount) : '0',
      add_time: time,
    });
    // Type '2' asks for orders and anything else for system notices. The amount in each is '0' for
    // a caller without the income right.
    return done(serve(call, call.text('type') === '2' ? 'order' : 'system', view, true));
  },
};
