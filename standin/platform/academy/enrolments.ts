/*
 * Lets learners find classes, register for them, evaluate them afterwards and show their
 * certificates, and works out how long bad evaluations keep an organisation from publishing.
 * Answers are computed at each call from the enrolments, registrations and evaluations in `world`;
 * the stage of a class comes from the clock and is not stored. Handlers pick and order the
 * records, then enrolmentRow or enrolmentDetail turns them into the wire format. A registration
 * has to pass noPlace or noPaidPlace before takePlace records it.
 */
import type {enrolmentApi} from '../../../src/Page/Academy/enrolment/api';
import {done, type HandlersOf, need, refuse} from '../answers';
import type {Member} from '../members/records';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {placeName} from '../places/tree';
import {DAY, dateText, newId, now, world} from '../world';
import {academyPage} from './courses';
import type {ClassLesson} from './enrolmentRecords';
import {tellAcademy} from './notices';
import {academyPerson, floristOf, organisationOf, profileOf} from './profiles';
import type {Enrolment} from './records';
import {latest} from './versions';

/** '1' before the registration, '2' it is open, '3' closed before the class, '4' the class runs, '5' it is over. */
export function enrolmentStage({apply_start, apply_end, starts, ends}: Enrolment): string {
  // The latest moment is tested first, so later stages win where times overlap: with `starts` 100,
  // `apply_end` 200 and the clock at 150 the class is '4', though it may still take registrations.
  if (ends <= now()) return '5';
  if (starts <= now()) return '4';
  return apply_end <= now() ? '3' : apply_start <= now() ? '2' : '1';
}
export const findEnrolment = (id: string) => world.enrolments.find(({recruit_id}) => recruit_id === id);
export const registrationsOf = (id: string) => world.registrations.filter(({recruit_id}) => recruit_id === id);
/**
 * Without a viewer `memberId` is undefined, which equals no registration's member, so the result
 * is undefined too.
 */
const registrationOf = (id: string, memberId: string | undefined) =>
  world.registrations.find(({recruit_id, member_id}) => recruit_id === id && member_id === memberId);
const isBarred = (orgId: string, memberId: string | undefined) =>
  world.barred_learners.some(({org_id, member_id}) => org_id === orgId && member_id === memberId);

/**
 * The g flag matters: "2030-04-09" becomes "2030.04.09", while without it the second dash would
 * stay.
 */
const dotted = (seconds: number) => dateText(seconds, 10).replace(/-/g, '.');
/** Review states of organisations and of classes on the wire. */
export const reviewCodes = {none: 0, review: 0, passed: 1, refused: 2} as const;

/** "浙江省 杭州市 上城区"; a municipality, which is its own city, is named once. */
export const areaNames = (...ids: string[]) => [...new Set(ids)].map(placeName).filter(Boolean).join(' ');

/**
 * The common base of lists, the class page and the income screen, which spread it and add or
 * replace fields. `day` is rounded but at least 1: a class of two hours gives 1, one of 36 hours
 * gives 2.
 */
export function enrolmentRow(enrolment: Enrolment, viewer?: Member) {
  const {recruit_id, org_id, apply_start, apply_end, starts, ends, province_id, city_id, area_id} = enrolment;
  const org = organisationOf(org_id);
  const own = registrationOf(recruit_id, viewer?.member_id);
  const stage = enrolmentStage(enrolment);
  // The stage picks the next date that matters, so stage '1' names the start of registration and
  // '3' the first day of class.
  const next = {
    1: `${dotted(apply_start)} 开始报名`,
    2: `${dotted(apply_end)} 截止报名`,
    3: `${dotted(starts)} 开课`,
    4: `${dotted(ends)} 结课`,
    5: '已结课',
  }[stage];
  const {review, open} = enrolment;
  // Takes the place of the date in stages '1' and '2' only; '' falls through to `next`. A paused
  // class that passed its review reads 已暂停报名 while registration would be open, but shows its
  // starting date again from stage '3' on.
  const held = {none: '', review: '审核中', refused: '审核不通过', passed: open ? '' : '已暂停报名'}[review];
  return {
    recruit_id: Number(recruit_id),
    recruit_title: enrolment.title,
    recruit_img: pictureUrl(enrolment.img),
    city_name: placeName(city_id),
    org_name: org?.org_name ?? '',
    org_cover: pictureUrl(org?.org_cover ?? ''),
    addr: [areaNames(province_id, city_id, area_id), enrolment.address].filter(Boolean).join(' '),
    recruit_txt: `${dateText(starts, 10).slice(5)}开课`,
    // Lists show nothing else of the state, so this text also tells that a class is under review or paused.
    apply_duration: (['1', '2'].includes(stage) && held) || next,
    recruit_type: enrolment.recruit_type,
    recruit_price: yuan(enrolment.price),
    day: Math.max(1, Math.round((ends - starts) / DAY)),
    recruit_num: enrolment.recruit_num,
    apply_num: registrationsOf(recruit_id).length,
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
    is_black: Number(isBarred(org_id, viewer?.member_id)),
    is_cert_img: Number(!!enrolment.cert_title),
  };
}

/** Teachers go by their number as florists; organisations may teach themselves. */
export const teacherId = (memberId: string) => floristOf(memberId)?.teacher_id ?? (memberId && `m${memberId}`);
/**
 * `at` is the index that map hands over, so whoever stands first in `teacher_ids` becomes the main
 * teacher; reordering that list changes who it is.
 */
const teacherRow = (member_id: string, at: number) => {
  const {name, avatar} = academyPerson(member_id);
  const {sex} = profileOf(member_id);
  return {
    teacher_id: teacherId(member_id),
    teacher_name: name,
    member_id,
    teacher_avatar: avatar,
    teacher_sex: sex,
    is_main: Number(at === 0),
  };
};
/**
 * A lesson without a teacher keeps '' as its teacher's name, and academyPerson is not asked.
 */
const lessonRow = ({name, day, teacher_id, date_type, from, to}: ClassLesson) => ({
  name,
  lession_time: day,
  teacher_id: teacherId(teacher_id),
  teacher_name: teacher_id && academyPerson(teacher_id).name,
  date_type,
  lession_start_time: from,
  lession_end_time: to,
});
/** Everything about a class, as its own page and its form read it. */
function enrolmentDetail(enrolment: Enrolment, viewer?: Member) {
  const {recruit_id, org_id, province_id, city_id, area_id, img, long_img, desc_imgs, teacher_ids} = enrolment;
  const grades = world.class_evaluations.filter(one => one.recruit_id === recruit_id).map(({grade}) => grade);
  // Middling grades count as bad in the totals: grades 1, 2, 3 and 1 give two good and two bad.
  // The list of evaluations divides them the same way, so both have to change together.
  const good = grades.filter(grade => grade === 1).length;
  // Pictures come twice, as an address to show and as the bare name that the record holds.
  return {
    ...enrolmentRow(enrolment, viewer),
    org_id: Number(org_id),
    audit_status: reviewCodes[enrolment.review],
    status: Number(enrolment.open),
    recruit_img_path: img,
    recruit_long_img: pictureUrl(long_img),
    recruit_long_img_path: long_img,
    refuse_reason_txt: enrolment.review === 'review' ? '资料审核中，1个工作日内完成，请耐心等待' : enrolment.refusal,
    apply_desc: enrolment.notes,
    recruit_desc_type: desc_imgs.length ? 2 : 1,
    recruit_desc: enrolment.desc,
    recruit_desc_imgs: desc_imgs.map(name => ({
      thumb_img: pictureUrl(name),
      path_img: name,
      big_img: pictureUrl(name),
    })),
    recruit_lession: enrolment.lessons.map(lessonRow),
    main_teacher_id: teacherId(teacher_ids[0] ?? ''),
    teacher: teacher_ids.map(teacherRow),
    province_id: Number(province_id) || 0,
    city_id: Number(city_id) || 0,
    area_id: Number(area_id) || 0,
    area_info: areaNames(province_id, city_id, area_id),
    address: enrolment.address,
    eval_all_count: grades.length,
    eval_goods_count: good,
    eval_bad_count: grades.length - good,
  };
}

/** Sorts classes: first those whose registration is open, then those that will open. */
const inviting = (one: Enrolment) => '21345'.indexOf(enrolmentStage(one));
/**
 * The starting time decides only between classes of the same stage. A class open for registration
 * that starts in 20 days stands before one that starts in 10 days but is not open yet.
 */
const bySoonest = (a: Enrolment, b: Enrolment) => inviting(a) - inviting(b) || a.starts - b.starts;

/**
 * Why a member gets no place in a class; '' when there is one. Members whom the organisation has barred get an answer
 * of their own.
 */
function noPlace(enrolment: Enrolment | undefined, memberId: string): string {
  // Also catches a missing class, as undefined is not 'passed'; the lines below rely on that. The
  // first reason that applies is the one the member reads.
  if (enrolment?.review !== 'passed') return '该招生不存在或已下架';
  const {recruit_id, org_id, recruit_num, open, apply_start, apply_end, ends} = enrolment;
  if (organisationOf(org_id)?.member_id === memberId) return '不能报名自己发布的招生';
  if (registrationOf(recruit_id, memberId)) return '您已报名，请勿重复报名';
  if (apply_start > now()) return '报名即将开始，请等待';
  // `ends` is tested as well because registration may be set to last longer than the class.
  // `starts` is not, so one can still join a running class until `apply_end`.
  if (apply_end <= now() || ends <= now()) return '报名已结束';
  if (!open) return '该招生已暂停报名';
  // With 20 places the twentieth registration still succeeds and the next is refused. A
  // `recruit_num` of 0 skips the count, so such a class never fills up.
  return recruit_num && registrationsOf(recruit_id).length >= recruit_num ? '报名已满' : '';
}
/**
 * Shared by both ways in: a reason from noPaidPlace, and the message beside `type: 1` when a free
 * class is applied for.
 */
const BARRED = '您已被该机构纳入限制报名名单';
/**
 * The same for a class that costs money, which also refuses barred members, so that nobody pays for a place that he
 * cannot have.
 */
export const noPaidPlace = (enrolment: Enrolment, memberId: string): string =>
  noPlace(enrolment, memberId) || (isBarred(enrolment.org_id, memberId) ? BARRED : '');
/** The member is one of the learners from now on. */
export function takePlace({recruit_id, org_id, title}: Enrolment, memberId: string): void {
  // Nothing is checked here, so a second call for the same member would add a second registration.
  // Callers have to ask for a reason against it first.
  world.registrations.push({
    apply_id: newId(),
    recruit_id,
    member_id: memberId,
    time: now(),
    signed: false,
    cert_img: '',
    cert_shown: false,
  });
  // The registration stands even if the organisation is not found; then merely nobody is told.
  const org = organisationOf(org_id);
  if (org)
    tellAcademy(org.member_id, {
      for_org: true,
      kind: 'order',
      title: `${academyPerson(memberId).name}报名了`,
      text: `「${title}」`,
      from_id: memberId,
      about: 'recruit',
      id: recruit_id,
    });
}

/** With so many bad reviews of one class its organisation may not publish, for so many days from the last review on. */
const bans: [from: number, days: number][] = [
  [5, Infinity],
  [2, 90],
  [1, 30],
];
/** Days until an organisation may publish again: 0 now, Infinity never. */
export function banOf(orgId: string): number {
  // Each class is judged by itself and gives the seconds left of its own ban, which are negative
  // once that is over. One bad review in each of two classes therefore means 30 days for each, not
  // the 90 for two in one class.
  const left = world.enrolments
    .filter(({org_id}) => org_id === orgId)
    .map(({recruit_id}) => {
      const bad = world.class_evaluations.filter(one => one.recruit_id === recruit_id && one.grade === 3);
      // `bans` has to stay sorted from the highest count down, since find takes the first entry
      // that fits: 6 bad reviews give Infinity, 3 give 90 days, 1 gives 30 and none gives 0.
      const [, days = 0] = bans.find(([from]) => bad.length >= from) ?? [];
      // Counts from the latest bad review, so another one starts the term anew. With 0 days the
      // sum is skipped.
      return days && Math.max(...bad.map(({time}) => time)) + days * DAY - now();
    });
  // The longest ban counts, and the 0 covers organisations without classes or with bans that are
  // over. Part of a day counts as a whole one: a single bad review 10.5 days ago leaves 19.5 days,
  // given as 20.
  return Math.ceil(Math.max(0, ...left) / DAY);
}

type Evaluation = (typeof world.class_evaluations)[number];
/** Nobody learns who has said it. */
const evaluationRow = ({text, imgs, time}: Evaluation) => ({
  member_name: '匿名学员',
  member_avatar: '',
  content: text,
  img: imgs.map(name => ({img: pictureUrl(name), thumb_img: pictureUrl(name)})),
  add_time: dateText(time, 10),
});

/** Learners find it where they look for a class. */
export const isOffered = ({review, open, ends}: Enrolment) => review === 'passed' && open && ends > now();

/** Classes as learners find them, register for them, and what they take home. */
export const enrolmentHandlers: HandlersOf<typeof enrolmentApi> = {
  hy_org_recruit_list(call) {
    // Classes that run or no longer take registrations are listed too, until they end. filter has
    // made a new array, so sorting it leaves the order in `world` alone.
    const rows = world.enrolments.filter(isOffered);
    return done(academyPage(call, rows.sort(bySoonest), one => enrolmentRow(one, call.member)));
  },
  hy_org_recruit_history_list(call) {
    // Does not ask for `open`: a class that was paused is missing from the other list but appears
    // here once it is over.
    const rows = world.enrolments.filter(({review, ends}) => review === 'passed' && ends <= now());
    return done(
      academyPage(
        call,
        rows.sort((a, b) => b.ends - a.ends),
        one => enrolmentRow(one, call.member),
      ),
    );
  },
  /** Its learners see a class while a change of it is reviewed. */
  hy_org_recruit_recruit_dateil({text, member}) {
    const enrolment = findEnrolment(text('recruit_id'));
    const isOwn = !!enrolment && organisationOf(enrolment.org_id)?.member_id === member?.member_id;
    const isPublic = enrolment?.review === 'passed';
    need(
      enrolment && (isOwn || isPublic || registrationOf(enrolment.recruit_id, member?.member_id)),
      '该招生不存在或已下架',
    );
    // The organisation's own member sees the class with its latest changes; learners get the
    // record as it stands.
    return done(enrolmentDetail(isOwn ? latest(enrolment) : enrolment, member));
  },
  hy_org_recruit_recruit_eval_list(call) {
    const grade = call.number('grade');
    // No grade, or 0, lets all through. Grade 1 gives the good ones, and any other number gives
    // middling and bad ones together.
    const rows = world.class_evaluations.filter(
      one => one.recruit_id === call.text('recruit_id') && (!grade || (grade === 1) === (one.grade === 1)),
    );
    // New evaluations are pushed at the end, so reversing the filtered copy puts the newest first.
    return done(academyPage(call, rows.reverse(), evaluationRow));
  },

  hy_org_recruit_submit_recruit_apply({me, text}) {
    const enrolment = findEnrolment(text('recruit_id'));
    const reason = noPlace(enrolment, me.member_id);
    // noPlace already has a reason for a missing class; the second test tells the type checker so.
    if (reason || !enrolment) return refuse(reason);
    // A barred member gets a successful answer with `type` 1 instead of a refusal, and no
    // registration is made.
    if (isBarred(enrolment.org_id, me.member_id)) return done({type: 1}, BARRED);
    // Has to come before takePlace, or a paid class would give away its place without a payment.
    need(enrolment.recruit_type === 1, '请先支付报名费用');
    takePlace(enrolment, me.member_id);
    return done({type: 0}, '报名成功');
  },
  hy_org_recruit_my_recruit_apply(call) {
    const own = world.registrations.filter(({member_id}) => member_id === call.me.member_id);
    // A registration whose class no longer exists is left out, since its row could not be built.
    const rows = own.flatMap(one => {
      const enrolment = findEnrolment(one.recruit_id);
      return enrolment ? [{...one, enrolment}] : [];
    });
    return done(
      academyPage(
        call,
        rows.sort((a, b) => b.time - a.time),
        ({enrolment, apply_id, cert_img, cert_shown}) => ({
          ...enrolmentRow(enrolment, call.me),
          apply_id: Number(apply_id),
          cert_img: pictureUrl(cert_img),
          cert_show: Number(cert_shown),
          is_eval: Number(hasEvaluated(enrolment.recruit_id, call.me.member_id)),
        }),
      ),
    );
  },
  hy_org_recruit_submit_recruit_eval({me, text, number, ids}) {
    const enrolment = findEnrolment(text('recruit_id'));
    need(enrolment && registrationOf(enrolment.recruit_id, me.member_id), '您未报名该招生');
    need(enrolment.ends <= now(), '课程结束后才能评价');
    // One evaluation per member and class; banOf counts them one by one, so repeated ones would
    // lengthen a ban.
    need(!hasEvaluated(enrolment.recruit_id, me.member_id), '您已评价过该招生');
    // A grade that was not sent counts as 1, good; other numbers than 1 to 3 are turned down.
    const grade = number('grade', 1);
    need([1, 2, 3].includes(grade), '请选择评价');
    world.class_evaluations.push({
      recruit_id: enrolment.recruit_id,
      member_id: me.member_id,
      grade,
      text: text('content').slice(0, 300),
      imgs: ids('img').slice(0, 9),
      time: now(),
    });
    const org = organisationOf(enrolment.org_id);
    // Relies on the evaluation being stored above, so that banOf counts it: the second bad one in
    // a class already yields 90 days here. Better grades cannot bring a ban and cause no notice.
    const days = org && grade === 3 ? banOf(org.org_id) : 0;
    // For a ban without end the text leaves out the number of days.
    if (org && days)
      tellAcademy(org.member_id, {
        for_org: true,
        title: '招生权限暂停',
        text: `「${enrolment.title}」收到差评，${Number.isFinite(days) ? `${days}天内` : ''}不能发布招生`,
        about: 'recruit',
        id: enrolment.recruit_id,
      });
    return done(undefined, '评价成功');
  },
  hy_org_recruit_recruit_cert_show({me, text}) {
    // Matching the member as well keeps anyone from switching the certificate of somebody else.
    const own = world.registrations.find(one => one.apply_id === text('apply_id') && one.member_id === me.member_id);
    need(own?.cert_img, '证书还未发放');
    // `own` is the record in `world` itself, so this assignment stores the choice. Any `type` but
    // '1' hides the certificate.
    own.cert_shown = text('type') === '1';
    return done(undefined, own.cert_shown ? '展示成功' : '取消展示成功');
  },
};
const hasEvaluated = (recruitId: string, memberId: string) =>
  world.class_evaluations.some(one => one.recruit_id === recruitId && one.member_id === memberId);
