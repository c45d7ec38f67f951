/*
 * Takes a class from its form through review to registration, attendance and certificates.
 * `formOf` checks and normalises what was sent, and the submit handler stores it as a new class or
 * passes it to `change`. `recruitClock` or `decideRecruit` later leads to `settle`, which judges
 * the class and tells the people concerned. Handlers that alter a class or its learners first go
 * through `ownOrganisation`, directly or by `ownEnrolment`, so an organisation reaches only what
 * belongs to it. All state lives in `world`, in the enrolments, registrations, showcase and barred
 * learners.
 */
import type {enrolmentApi, RecruitForm} from '../../../src/Page/Academy/enrolment/api';
import {type Call, done, type HandlersOf, listIn, need} from '../answers';
import {verifiedName} from '../members/standing';
import {cents} from '../money/account';
import {pictureUrl} from '../pictures';
import type {Decision} from '../subject';
import {dateText, findMember, newId, now, world} from '../world';
import {academyPage} from './courses';
import {areaNames, banOf, enrolmentRow, enrolmentStage, findEnrolment, registrationsOf, teacherId} from './enrolments';
import {tellAcademy} from './notices';
import {academyPerson, organisationOf} from './profiles';
import type {Enrolment, Organisation} from './records';
import {change, inReview, isDue, judge, latest} from './versions';

/** The certified organisation of whoever asks. */
export function ownOrganisation({me}: Pick<Call, 'me'>): Organisation {
  // A missing organisation and one that has not passed its review fail the same check, so callers
  // get a certified one or no result.
  const org = organisationOf(me.org_id);
  need(org?.review === 'passed', '请先完成机构认证');
  return org;
}
/** One of its classes. */
function ownEnrolment(call: Call): Enrolment {
  const {org_id} = ownOrganisation(call);
  const enrolment = findEnrolment(call.text('recruit_id'));
  // A class of another organisation gets the same message as one that does not exist. An unknown
  // id fails too, since undefined never equals the organisation's id.
  need(enrolment?.org_id === org_id, '该招生不存在');
  return enrolment;
}

const isShown = (orgId: string, id: string) =>
  world.showcase.some(one => one.org_id === orgId && one.kind === 'recruit' && one.id === id);

/** The member behind a teacher's number. */
export const teacherOf = (id: unknown) =>
  world.members.find(({member_id}) => String(id ?? '') && teacherId(member_id) === String(id))?.member_id ?? '';

/** What a form says, as it is kept. */
function formOf({text, number, ids, params}: Call) {
  // The four moments come out in the order of the names listed, which the destructuring depends
  // on.
  const [apply_start, apply_end, starts, ends] = (
    ['apply_start_time', 'apply_end_time', 'recruit_start_time', 'recruit_end_time'] as const
  ).map(name => number(name)) as [number, number, number, number];
  const isPaid = number('recruit_type') === 2;
  const isOnline = number('recruit_form') === 2;
  need(text('recruit_title'), '请输入招生标题');
  // The price is checked only for a paid class; a free one is stored with price 0 further down,
  // whatever was sent.
  need(!isPaid || cents(text('recruit_price')) > 0, '请输入招生价格');
  // A missing start, read as 0, fails here as well as a window that closes no later than it opens.
  need(apply_start && apply_end > apply_start, '截止报名时间必须大于开始报名时间');
  // Compared with the opening of registration, not its end: a class may begin while registration
  // is still running.
  need(starts > apply_start, '开课时间必须大于开始报名时间');
  need(ends > starts, '结课时间必须大于开课时间');
  // The income of a class is paid out by its end: nobody announces one that is over, or moves its end to the past.
  need(ends > now(), '结课时间必须大于当前时间');
  // `teacherOf` gives an empty string for a number it cannot match, and `filter(Boolean)` drops
  // it. Unknown teachers therefore vanish silently, and the form fails only if nobody is left.
  const teacher_ids = ids('teacher_ids').map(teacherOf).filter(Boolean);
  need(teacher_ids.length, '请选择主讲老师');
  need(text('recruit_img'), '请上传招生封面');
  need(isOnline || text('address'), '请输入详细地址');
  // A description is either text or pictures; the kind not chosen is stored empty, so no leftovers
  // of the other remain.
  const hasPictures = number('recruit_desc_type') === 2;
  return {
    title: text('recruit_title'),
    img: text('recruit_img'),
    long_img: text('recruit_long_img'),
    desc: hasPictures ? '' : text('recruit_desc').slice(0, 500),
    desc_imgs: hasPictures ? ids('recruit_desc_imgs').slice(0, 9) : [],
    notes: text('apply_desc').slice(0, 500),
    lessons: listIn<RecruitForm['recruit_lession'][number]>(params.recruit_lession).map(lesson => ({
      name: lesson.name,
      day: lesson.lession_time,
      teacher_id: teacherOf(lesson.teacher_id),
      date_type: Number(lesson.date_type) || 1,
      from: lesson.lession_start_time,
      to: lesson.lession_end_time,
    })),
    recruit_type: isPaid ? 2 : 1,
    price: isPaid ? cents(text('recruit_price')) : 0,
    recruit_num: number('recruit_num'),
    recruit_form: isOnline ? 2 : 1,
    phone: text('recruit_phone'),
    province_id: text('province_id'),
    city_id: text('city_id'),
    area_id: text('area_id'),
    address: text('address'),
    apply_start,
    apply_end,
    starts,
    ends,
    teacher_ids,
  };
}

/** The address of a certificate that does not stand anywhere yet. */
const certificate = (of: string, name: string, title: string) => `diploma-${of}~${name}｜${title || '花艺课程'}`;

/** What organisations do with their classes. */
export const recruitingHandlers: HandlersOf<typeof enrolmentApi> = {
  /** Of one organisation, the asker's own when none is named. Others see only what is public. */
  hy_org_recruit_org_recruit_list(call) {
    const orgId = call.text('org_id') || call.member?.org_id;
    need(orgId, '请先完成机构认证');
    // `audit`, `apply` and `stage` are optional filters: at 0 each lets every class through.
    const [audit, apply, stage] = ['audit_status', 'apply_status', 'recruit_status'].map(name => call.number(name));
    const isOwn = call.member?.org_id === orgId;
    // The position is the number the call sends: 1 is 'review', 2 'passed', 3 'refused'. Changing
    // the order changes what the filter finds.
    const reviews = [undefined, 'review', 'passed', 'refused'];
    // 1 before registration opens, 2 while it runs, 3 afterwards. With a window from 100 to 200,
    // the time 150 gives 2, and 200 itself already gives 3.
    const applies = ({apply_start, apply_end}: Enrolment) => (apply_start > now() ? 1 : apply_end > now() ? 2 : 3);
    // The same three steps for the class itself: not begun, running, over.
    const runs = ({starts, ends}: Enrolment) => (starts > now() ? 1 : ends > now() ? 2 : 3);
    // What the organisation has changed it sees here; its page shows what has passed.
    const isPage = [call.text('is_show'), call.text('is_close')].includes('1');
    // Every condition must hold, and those tied to an absent filter let the row pass. The review
    // condition sees the version chosen here, so on their own list the owner can filter by the
    // state of a pending change.
    const rows = (isOwn && !isPage ? world.enrolments.map(latest) : [...world.enrolments]).filter(
      one =>
        one.org_id === orgId &&
        // Others would read of a paused class that it takes learners.
        (isOwn || (one.review === 'passed' && (one.open || one.apply_end <= now()))) &&
        (!audit || one.review === reviews[audit]) &&
        (!apply || applies(one) === apply) &&
        (!stage || runs(one) === stage) &&
        one.title.includes(call.text('keyword')) &&
        (call.text('is_show') !== '1' || (one.review === 'passed' && isShown(orgId, one.recruit_id))) &&
        (call.text('is_close') !== '1' || !isShown(orgId, one.recruit_id)),
    );
    // Keyed by `filter_tab`: 1 puts the latest sent first, 2 those with the most interest. Another
    // value falls back to `bySoonest`.
    const sorts: Record<string, (a: Enrolment, b: Enrolment) => number> = {
      1: (a, b) => b.sent_at - a.sent_at,
      2: (a, b) => b.interested - a.interested,
    };
    // Sorts by stage first; only within the same stage does the earlier start decide, because `||`
    // goes on when the difference is 0.
    const bySoonest = (a: Enrolment, b: Enrolment) =>
      Number(enrolmentStage(a)) - Number(enrolmentStage(b)) || a.starts - b.starts;
    rows.sort(sorts[call.text('filter_tab')] ?? bySoonest);
    return done(academyPage(call, rows, one => enrolmentRow(one, call.member)));
  },
  hy_org_recruit_echek_org_recruit(call) {
    const days = banOf(ownOrganisation(call).org_id);
    // A ban without a finite end is answered as `type` 1 with `day` 0, because infinity has no
    // JSON form; a ban of 7 days gives 1 and 7. Read `type`, not `day`, to learn whether there is
    // a ban.
    return done({type: Number(days > 0), day: Number.isFinite(days) ? days : 0});
  },
  hy_index_get_share_recruit(call) {
    // Looks for a class that has passed, can still be registered for and has not been suggested
    // before. Somebody without an organisation matches none.
    const found = world.enrolments.find(
      ({org_id, review, offered, apply_end}) =>
        org_id === call.member?.org_id && review === 'passed' && !offered && apply_end > now(),
    );
    if (!found) return done({});
    // Marked at once, so a class is suggested a single time; repeated calls work through the
    // remaining ones and then get an empty answer.
    found.offered = true;
    return done(enrolmentRow(found, call.member));
  },

  /** A class that passed its review goes through another one after each change. */
  hy_org_recruit_submit_recruit(call) {
    const {org_id, member_id} = ownOrganisation(call);
    need(!banOf(org_id), '当前不能发布招生');
    // Without a `recruit_id` this is a new class; with one it must be the organisation's own.
    const enrolment = call.text('recruit_id') ? ownEnrolment(call) : undefined;
    // Looks at the latest version, so a change still waiting for its decision blocks a second one
    // even when an earlier version has passed.
    need(!enrolment || latest(enrolment).review !== 'review', '招生审核中，不能修改');
    const form = formOf(call);
    // Allowed are the organisation's own member, florists who joined it, and those the class
    // already names. The last case lets a class be edited after one of its teachers has left the
    // organisation.
    const teaches = (id: string) =>
      id === member_id || findMember(id)?.joined_org_id === org_id || enrolment?.teacher_ids.includes(id);
    need(form.teacher_ids.every(teaches), '只能选择本机构的花艺师授课');
    if (enrolment) {
      change(enrolment, form);
      return done({recruit_id: Number(enrolment.recruit_id)}, '提交成功');
    }
    const recruit_id = newId();
    // Fields the form does not carry. They are spread after it, together with the review state
    // from `inReview`, and so win over a form field of the same name.
    const fresh = {interested: 0, cert_title: '', offered: false, open: true, ...inReview()};
    world.enrolments.push({...form, recruit_id, org_id, ...fresh});
    return done({recruit_id: Number(recruit_id)}, '提交成功');
  },
  hy_org_recruit_set_status(call) {
    const enrolment = ownEnrolment(call);
    // Only '1' reopens registration; another value pauses it. This takes effect directly, without
    // a new review.
    enrolment.open = call.text('status') === '1';
    return done(undefined, enrolment.open ? '已继续报名' : '已暂停报名');
  },
  hy_org_recruit_del(call) {
    const enrolment = ownEnrolment(call);
    const {recruit_id, review, title} = enrolment;
    // Once somebody has registered the class must stay, as registrations refer to it by its id.
    need(!registrationsOf(recruit_id).length, '已有学员报名，不能删除该招生');
    // Teachers hear of the cancellation only if the class had passed and is not over; otherwise
    // there is no coming lesson to call off.
    if (review === 'passed' && enrolment.ends > now())
      for (const id of staffOf(enrolment)) tellAcademy(id, {title: '课程安排变更', text: `您授课的「${title}」已取消`});
    world.enrolments = world.enrolments.filter(one => one.recruit_id !== recruit_id);
    // The showcase refers to classes by id, so its entry goes too. Entries of another kind are
    // kept even if their id is the same.
    world.showcase = world.showcase.filter(one => one.kind !== 'recruit' || one.id !== recruit_id);
    return done(undefined, '删除成功');
  },

  hy_org_recruit_cert_preview(call) {
    const {recruit_id, cert_title} = ownEnrolment(call);
    // Shows a sample learner's name. The title comes from the call, else from the one already
    // issued, and `certificate` fills in a general one if both are empty.
    return done({
      oss_url: pictureUrl(certificate(`preview-${recruit_id}`, '学员姓名', call.text('title') || cert_title)),
    });
  },
  hy_org_create_recruit_cert(call) {
    const enrolment = ownEnrolment(call);
    const title = call.text('title').slice(0, 50);
    need(title, '请输入招生主体内容');
    need(enrolment.ends <= now(), '结课后才能发放证书');
    // `cert_title` doubles as the mark that certificates were issued, which is why an empty title
    // is refused above and a second round is refused here.
    need(!enrolment.cert_title, '证书已发放');
    enrolment.cert_title = title;
    for (const one of registrationsOf(enrolment.recruit_id)) {
      // The registration's id makes each certificate's name distinct. What is stored is the
      // picture's name, not its address. The `!` presumes that every registered learner is still
      // found among the members.
      one.cert_img = certificate(one.apply_id, verifiedName(findMember(one.member_id)!), title);
      tellAcademy(one.member_id, {
        kind: 'system',
        title: '结课证书已发放',
        text: `「${enrolment.title}」的结课证书已发放，可在我的报名中查看。`,
        screen: 'ZurIvMyRegistrationPage',
        about: 'recruit',
        id: enrolment.recruit_id,
      });
    }
    return done(undefined, '发放成功');
  },

  /** `type` 1 everybody who has learned here, 2 those of one class, 3 the barred ones. */
  hy_org_student_list(call) {
    const {org_id} = ownOrganisation(call);
    const isBarred = (id: string) => world.barred_learners.some(one => one.org_id === org_id && one.member_id === id);
    const own = world.enrolments.filter(one => one.org_id === org_id);
    const type = call.number('type', 1);
    // Latest registration first; the removal of repeated learners below relies on this order.
    const registered = world.registrations
      .filter(({recruit_id}) => own.some(one => one.recruit_id === recruit_id))
      .filter(({recruit_id}) => type !== 2 || recruit_id === call.text('recruit_id'))
      .sort((a, b) => b.time - a.time);
    // Used for registrations and barred learners alike. Without a registration, as for type 3,
    // `apply_id` is 0, the class title is empty and `is_sign` is 0.
    const row = (member_id: string, time: number, one?: (typeof registered)[number]) => ({
      apply_id: Number(one?.apply_id) || 0,
      member_id,
      member_name: academyPerson(member_id).name,
      member_avatar: academyPerson(member_id).avatar,
      member_mobile: findMember(member_id)?.mobile ?? '',
      recruit_title: one ? (findEnrolment(one.recruit_id)?.title ?? '') : '',
      add_time: dateText(time, 16),
      is_sign: Number(!!one?.signed),
      is_black: Number(isBarred(member_id)),
    });
    const rows =
      type === 3
        ? world.barred_learners.filter(one => one.org_id === org_id).map(({member_id, time}) => row(member_id, time))
        : registered.map(one => row(one.member_id, one.time, one));
    // Except in the list of one class, a learner appears once, with the first row found, which is
    // the latest registration: of two at 100 and 300, the one at 300 stays. The keyword is sought
    // in name and number joined together.
    const found = rows.filter(
      ({member_id, member_name, member_mobile}, at) =>
        (type === 2 || rows.findIndex(other => other.member_id === member_id) === at) &&
        (member_name + member_mobile).includes(call.text('keyword')),
    );
    return done(academyPage(call, found, one => one));
  },
  hy_org_student_sign(call) {
    const {org_id} = ownOrganisation(call);
    const one = world.registrations.find(({apply_id}) => apply_id === call.text('apply_id'));
    const enrolment = one && findEnrolment(one.recruit_id);
    // The registration must belong to a class of the asker's organisation, since `apply_id` alone
    // could name anyone's.
    need(one && enrolment?.org_id === org_id, '学员不存在');
    need(enrolment.starts <= now(), '暂未开课，无需签到');
    one.signed = true;
    return done(undefined, '签到成功');
  },
  hy_org_student_black(call) {
    const {org_id} = ownOrganisation(call);
    const member_id = call.text('member_id');
    need(findMember(member_id), '学员不存在');
    // Any earlier entry for this pair is taken out first, so barring twice renews the time instead
    // of adding a duplicate, and lifting a bar that does not exist changes nothing.
    const others = world.barred_learners.filter(one => one.org_id !== org_id || one.member_id !== member_id);
    const bars = call.text('is_black') === '1';
    world.barred_learners = bars ? [...others, {org_id, member_id, time: now()}] : others;
    return done(undefined, bars ? '已加入黑名单' : '已移出黑名单');
  },
};

/**
 * An online class has one fixed text, so a different address on it is not reported as a move.
 */
const placeOf = ({province_id, city_id, area_id, address, recruit_form}: Enrolment) =>
  recruit_form === 2 ? '线上' : `${areaNames(province_id, city_id, area_id)} ${address}`;
const teachersOf = ({teacher_ids}: Enrolment) => teacher_ids.map(id => academyPerson(id).name).join('、');
/**
 * Holds days and hours only; renaming a lesson does not count as a change of schedule.
 */
const scheduleOf = ({lessons}: Enrolment) => lessons.map(({day, from, to}) => `${day} ${from}-${to}`).join();
/** Everybody who teaches in a class, but for its organisation. */
const staffOf = ({org_id, teacher_ids, lessons}: Enrolment): string[] =>
  [...new Set([...teacher_ids, ...lessons.map(({teacher_id}) => teacher_id)])].filter(
    id => id && id !== organisationOf(org_id)?.member_id,
  );
/** Whoever has a place in a class, or teaches there, hears when and where it is held now. */
function tellPeople(before: Enrolment, now: Enrolment): void {
  // In this function `now` is the class as it stands after the decision and hides the imported
  // clock function of that name.
  const times = `${dateText(now.starts, 16)}至${dateText(now.ends, 16)}`;
  const isMoved = before.starts !== now.starts || before.ends !== now.ends;
  // Each line is a text or false, and the false ones are filtered out. A changed schedule is
  // mentioned only if the class dates stayed the same, because new dates already announce it.
  const news = [
    isMoved && `上课时间改为${times}`,
    placeOf(before) !== placeOf(now) && `上课地点改为${placeOf(now)}`,
    teachersOf(before) !== teachersOf(now) && `授课老师改为${teachersOf(now)}`,
    !isMoved && scheduleOf(before) !== scheduleOf(now) && '课程安排有调整',
  ].filter(Boolean);
  const tell = (member_id: string, text: string, title = '课程安排变更') =>
    tellAcademy(member_id, {title, text, about: 'recruit', id: now.recruit_id});
  // A class that had not passed before has told nobody yet, so `had` is empty and its whole staff
  // get the assignment message instead of a change.
  const [had, has] = [before.review === 'passed' ? staffOf(before) : [], staffOf(now)];
  const org = organisationOf(now.org_id)?.org_name;
  for (const id of has.filter(id => !had.includes(id)))
    tell(id, `「${org}」安排您为「${now.title}」授课，上课时间${times}`, '授课安排');
  for (const id of had.filter(id => !has.includes(id))) tell(id, `「${org}」的「${now.title}」改由其他老师授课`);
  // Stands after the messages to new and former teachers, who must hear in any case; those who
  // stay and the learners are told only if something they would notice has changed.
  if (!news.length) return;
  for (const id of had.filter(id => has.includes(id))) tell(id, `您授课的「${now.title}」${news.join('，')}`);
  for (const {member_id} of registrationsOf(now.recruit_id))
    tell(member_id, `您报名的「${now.title}」${news.join('，')}`);
}

function settle(enrolment: Enrolment, outcome: 'pass' | 'refuse', text = ''): void {
  const passes = outcome === 'pass';
  // Taken before `judge`, so that `tellPeople` can compare old and new. The copy is shallow: lists
  // such as `lessons` are shared with the record, and the comparison holds only as long as they
  // are replaced, not edited in place.
  const before = {...enrolment};
  // Read before the decision, so the organisation's message names the version that was judged,
  // even if it is refused.
  const {title} = latest(enrolment);
  const refusal = text || '招生信息不完整，请修改后重新提交';
  judge(enrolment, passes, refusal);
  // A refusal goes to the organisation alone; teachers and learners hear nothing of it.
  if (passes) tellPeople(before, enrolment);
  const org = organisationOf(enrolment.org_id);
  if (org)
    tellAcademy(org.member_id, {
      for_org: true,
      kind: 'system',
      title: `招生审核${passes ? '通过' : '未通过'}`,
      text: `「${title}」${passes ? '已通过审核，赶紧去分享吧' : `未通过审核：${refusal}`}`,
      about: 'recruit',
      id: enrolment.recruit_id,
    });
}
/** A class is looked at within a minute; one that holds "驳回" is turned down. */
export function recruitClock(): void {
  for (const enrolment of world.enrolments.filter(isDue)) {
    // Reads the version awaiting its decision, not the one that may already be public.
    const {title, desc} = latest(enrolment);
    settle(enrolment, (title + desc).includes('驳回') ? 'refuse' : 'pass');
  }
}
export const decideRecruit: Decision = (id, outcome, text) => {
  const enrolment = findEnrolment(id);
  // An id that matches no class is passed over without an error.
  if (enrolment) settle(enrolment, outcome, text);
};
