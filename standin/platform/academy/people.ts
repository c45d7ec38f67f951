/*
 * Shows members of the academy to each other and keeps their follows. Rows and pages are put
 * together on each request from profiles, florists, courses and world.academy_follows, so the
 * counts need no upkeep of their own. A follow is one record from member_id to other_id, and both
 * the fans and the followed are read from it. A new follow also sends a notice to the one
 * followed.
 */
import type {peopleApi} from '../../../src/Page/Academy/teacher/api';
import {done, type HandlersOf, need} from '../answers';
import {pictureUrl} from '../pictures';
import {findMember, now, world} from '../world';
import {academyPage, courseRow, idOf, mostLearned, newest, ownCourses, praisesOf, taughtBy} from './courses';
import {tellAcademy} from './notices';
import {
  academyPerson,
  floristOf,
  followersOf,
  isFlorist,
  isFollowing,
  organisationOf,
  profileOf,
  shownAs,
  skillsOf,
} from './profiles';

/**
 * The organisation is the one the member appears as, so org_id stays empty for somebody who works
 * as a florist.
 */
const personRow = (viewer: string | undefined, id: string) => {
  const member = findMember(id);
  const org = member && shownAs(member);
  const {name, avatar} = academyPerson(id);
  return {
    member_id: id,
    member_name: name,
    member_avatar: avatar,
    desc_txt: profileOf(id).about,
    is_follow: Number(isFollowing(viewer, id)),
    fans_count: followersOf(id),
    is_teacher: Number(isFlorist(id)),
    org_id: org?.org_id ?? '',
  };
};

/** Who is who in the academy, and who follows whom. */
export const peopleHandlers: HandlersOf<typeof peopleApi> = {
  hy_teacher_isauth: ({me}) =>
    done({auth_status: Number(me.real_name.state === 'passed'), status: Number(isFlorist(me.member_id))}),
  hy_user_getUserInfo({member, text}) {
    const id = text('member_id');
    need(findMember(id), '用户不存在');
    return done(personRow(member?.member_id, id));
  },
  hy_teacher_teacher({member, text}) {
    // The member id is tried first and the teacher id is the fallback. Either way the florist must
    // have passed, so an applicant has no page yet.
    const florist =
      floristOf(text('lk_member_id')) ?? world.florists.find(one => one.teacher_id === text('teacher_id'));
    need(florist?.review === 'passed', '花艺师不存在');
    const {teacher_id, member_id} = florist;
    const {name, avatar} = academyPerson(member_id);
    const {about, home_img} = profileOf(member_id);
    // This is the organisation the florist has joined as a teacher, not one that it runs.
    const org = organisationOf(findMember(member_id)?.joined_org_id ?? '');
    return done({
      teacher: {
        teacher_id,
        teacher_name: name,
        teacher_desc: about,
        teacher_img: avatar,
        teacher_home_img: pictureUrl(home_img),
        cate: skillsOf(member_id),
        lession_count: taughtBy(member_id).length,
      },
      member: {
        member_id,
        is_follow: Number(isFollowing(member?.member_id, member_id)),
        be_follow_num: followersOf(member_id),
        praised_count: praisesOf(ownCourses(findMember(member_id)!)),
      },
      org: org ? {org_id: org.org_id, org_name: org.org_name} : {},
    });
  },
  hy_teacher_lession_list(call) {
    const {member, text} = call;
    // Lessons the asker has studied, needed only for not_learn; a set keeps the check per course
    // cheap.
    const learned = new Set(
      world.academy_studies.flatMap(({member_id, lession_id}) => (member_id === member?.member_id ? lession_id : [])),
    );
    // An empty category lets every course through, and learned ones drop out only when not_learn
    // is 1.
    const rows = taughtBy(text('member_id')).filter(
      course =>
        (!text('category_id') || course.cate_id === text('category_id')) &&
        (text('not_learn') !== '1' || !learned.has(idOf(course))),
    );
    // Sort 0 puts pinned courses first: a pinned b against an unpinned a gives 1 - 0 = 1, so b
    // moves ahead. Equal ones go on to newest, which also serves any sort without an entry.
    const orders: Record<string, (a: (typeof rows)[0], b: (typeof rows)[0]) => number> = {
      0: (a, b) => Number(b.is_top) - Number(a.is_top) || newest(a, b),
      2: mostLearned,
    };
    return done(academyPage(call, rows.sort(orders[text('sort')] ?? newest), courseRow));
  },
  /** Whom the member follows (0), or who follows it (1), the newest first. */
  hy_follow_getList(call) {
    const {me, text} = call;
    // own is the side where the asker must stand, other the side that is shown. For type 1 the
    // asker is the one followed, so the rows are its fans.
    const [own, other] =
      text('type') === '1' ? (['other_id', 'member_id'] as const) : (['member_id', 'other_id'] as const);
    const follows = world.academy_follows.filter(follow => follow[own] === me.member_id).sort(newest);
    return done(academyPage(call, follows, follow => personRow(me.member_id, follow[other])));
  },
  hy_follow_addOrCancelFollow({me, text}) {
    const other = findMember(text('follow_id'));
    // One check covers two refusals, and the message depends on whether a member was found at all.
    need(other && other !== me, other ? '不能关注自己' : '用户不存在');
    const isOther = (follow: {member_id: string; other_id: string}) =>
      follow.member_id !== me.member_id || follow.other_id !== other.member_id;
    // All follows but this pair. If its length equals that of the full list, the pair wasn't there
    // yet.
    const rest = world.academy_follows.filter(isOther);
    const own = {member_id: me.member_id, other_id: other.member_id, time: now()};
    if (text('follow_type') === '1') {
      // Followed twice it stands as it was.
      if (rest.length === world.academy_follows.length) {
        // Only a new pair gets here, so a repeated request neither renews the time nor sends a
        // second notice.
        world.academy_follows.push(own);
        const text = `「${academyPerson(me.member_id).name}」关注了您`;
        tellAcademy(other.member_id, {
          title: '新的粉丝',
          text,
          from_id: me.member_id,
          screen: `ZurIvUserInfoPage?memberId=${me.member_id}`,
          for_org: other.works_as_org,
        });
      }
      return done(undefined, '关注成功');
    }
    // Cancelling a follow that doesn't exist leaves the same records and still succeeds.
    world.academy_follows = rest;
    return done(undefined, '已取消关注');
  },
};
