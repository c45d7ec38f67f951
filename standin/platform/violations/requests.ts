/*
 * Answers a shop's requests about its violations and rewards, and moves violations from state to
 * state. An open violation can be accepted, appealed or lifted by the exam, and violationClock
 * accepts it once answer_by has come. An appealed one goes through settle, called by the clock or
 * by a platform decision, and ends lifted or accepted. The two requests that read and submit an
 * appeal also take the complain_id of an after-sale case, and then work on that case's ruling
 * instead. The handlers change the records in world in place, so the next request sees the new
 * state.
 */
import {OrderState} from '../../../src/model/order';
import {ViolationStatus} from '../../../src/model/violation';
import {type Call, done, type HandlersOf, need, page, refuse} from '../answers';
import type {AfterSale} from '../cases/records';
import {APPEALED, caseOf, isPublic, lastWord, RULING_TIME, reasons, step} from '../cases/rules';
import {notify} from '../notices/notify';
import {hasSide} from '../orders/access';
import {findOrder, tellReleaser, tellTaker} from '../orders/flow';
import type {Order} from '../orders/records';
import {pictureNames, pictureUrl} from '../pictures';
import type {Decision} from '../subject';
import {dateText, now, world} from '../world';
import type {Violation} from './records';
import {aboutViolation} from './rules';

/**
 * The 3 days named for an appeal are the same 3 days from which charge sets answer_by, so the two
 * have to change together.
 */
const article = `<h3>店铺处罚规则</h3>
<p>为保障花店和鲜花经销商的权益，平台对以下行为进行处罚：</p>
<p><b>一、配送违规</b><br/>未按约定时间送达的，每单扣1至6分。</p>
<p><b>二、图片违规</b><br/>完工实拍图应为本订单花束的真实照片，使用其他订单或网络图片的，每单扣3分。</p>
<p><b>三、交易违规</b><br/>接单后私下加价、诱导平台外交易的，每单扣5分；情节严重的，关闭接单权限。</p>
<p><b>四、扣分恢复</b><br/>被扣分后7天内未产生新的扣分，则7天之后自动恢复。</p>
<p><b>五、申诉</b><br/>对违规有异议的，可在3天内提交申诉，逾期未处理视为确认违规。</p>`;
/**
 * The numbers in correct are positions in options, counted from 0: in question 2, [0, 2] marks the
 * first and third option. violation_get_answer finds a question by its id, so the ids must stay
 * distinct.
 */
const questions = [
  {
    id: '1',
    content: '完工实拍图可以使用以下哪种图片？',
    single_type: 1,
    options: ['本订单花束完工后的真实照片', '以前做过的相似花束照片', '网络上的花束图片'],
    correct: [0],
  },
  {
    id: '2',
    content: '以下哪些行为会被扣分？',
    single_type: 2,
    options: ['接单后私下加价', '按约定时间送达', '诱导平台外交易', '及时回复消息'],
    correct: [0, 2],
  },
];

/** Seconds in which the shop may still answer. */
const countdownOf = ({state, answer_by}: Violation) => (state === 'open' ? Math.max(0, answer_by - now()) : 0);
/**
 * Asks for both the open state and time left. At answer_by itself the countdown is 0, so a
 * violation counts as closed even if violationClock has not marked it yet.
 */
const isOpen = (violation: Violation) => countdownOf(violation) > 0;
/**
 * Newest ruling first. filter makes a new array, so the sort leaves the order of world.violations
 * alone.
 */
const violationsOf = (memberId: string) =>
  world.violations.filter(({member_id}) => member_id === memberId).sort((a, b) => b.ruled_at - a.ruled_at);
/**
 * Searches the caller's own violations only, so the id of another member's violation gets the same
 * refusal as an unknown one. The name parameter is there because some requests send the id as
 * violation_id.
 */
function violationIn(call: Call, name = 'id'): Violation {
  const found = violationsOf(call.me.member_id).find(({violation_id}) => violation_id === call.text(name));
  need(found, '违规记录不存在');
  return found;
}
/**
 * Sets deducted_at to the moment of acceptance, not of the ruling: a violation left unanswered for
 * three days starts to count only after those three days.
 */
const accept = (violation: Violation) => Object.assign(violation, {state: 'accepted', deducted_at: now()});
const orderOf = (order_id: string) => ({order_id, order_sn: findOrder(order_id)?.order_sn ?? ''});

/** Records of the days that the filter names. */
function within<T>(call: Call, rows: T[], timeOf: (row: T) => number): T[] {
  const [from, to] = [call.text('start_time'), call.text('end_time')];
  return rows.filter(row => {
    const day = dateText(timeOf(row), 10);
    // Compares "yyyy-MM-dd" texts, whose alphabetical order is also their order in time. Both ends
    // are included and a missing one sets no bound. A start of "2031-05-18 10:00" is cut to the
    // day, so a record of 08:00 that morning still passes.
    return (!from || day >= from.slice(0, 10)) && (!to || day <= to.slice(0, 10));
  });
}

/** Appeals go against a violation, or against the ruling in an after-sale case. */
function ruled(call: Call, name: string): {entry: AfterSale; order: Order} | {violation: Violation} {
  // Cases without a complain_id are skipped, so an empty id in the request cannot match one of
  // them.
  const entry = world.cases.find(({complain_id}) => complain_id && complain_id === call.text(name));
  const order = entry && findOrder(entry.order_id);
  // An id that leads to no case with a known order is looked up as a violation, and it is
  // violationIn that refuses it when that fails too.
  if (!entry || !order) return {violation: violationIn(call, name)};
  // Both sides of the order may see the case. Anybody else is told that it does not exist.
  need(hasSide(call, 'member_id', order) || hasSide(call, 'to_id', order), '仲裁记录不存在');
  return {entry, order};
}
/** What both sides said before the platform ruled. */
function caseView(entry?: AfterSale) {
  // A violation may have no after-sale case. The optional chaining then yields empty texts and
  // lists, so the answer has the same fields either way.
  const [asked, refused] = [lastWord(entry, '鲜花经销商'), lastWord(entry, '接单方')];
  const urls = (names: string[] = []) => names.map(pictureUrl);
  // The four empty fields at the end are defaults: callers spread this object first and put the
  // texts and pictures of the appeals over them.
  return {
    complain_reason: reasons.find(({skey}) => skey === entry?.skey)?.sname ?? '',
    subject: asked?.need ?? '',
    complain_appeal: entry?.reason ?? '',
    complain_pic: urls(asked?.images),
    complain_video: urls(asked?.files),
    appeal_message: refused?.text ?? '',
    appeal_pic: urls(refused?.images),
    appeal_video: urls(refused?.files),
    complain_content: '',
    complain_image: [],
    appeal_content: '',
    appeal_image: [],
  };
}

/** Violations and what a shop can do about them: accept, appeal, learn the rules. */
export const violationsHandlers: HandlersOf = {
  violation_violation_list: call =>
    done(
      page(
        call,
        within(call, violationsOf(call.me.member_id), ({ruled_at}) => ruled_at),
        violation => ({
          id: violation.violation_id,
          violation_sn: violation.violation_sn,
          title: violation.title,
          content: violation.content,
          reward_time: dateText(violation.ruled_at, 10),
          countdown: countdownOf(violation),
          ...orderOf(violation.order_id),
        }),
      ),
    ),
  violation_reward_list(call) {
    const own = world.rewards.filter(({member_id}) => member_id === call.me.member_id);
    const rows = within(call, own, ({time}) => time);
    return done(
      page(call, rows, ({title, content, points, time, order_id}) => ({
        title,
        content,
        points_text: `+${points}分`,
        reward_time: dateText(time, 10),
        ...orderOf(order_id),
      })),
    );
  },
  violation_violation_detail(call) {
    const violation = violationIn(call);
    // Opening the detail is what marks a violation as seen; listing it does not.
    violation.seen = true;
    const {violation_sn, title, content, demand, point, images, violation_type, state} = violation;
    // The state's name is used as a key of ViolationStatus to get the number for the answer, so a
    // new state needs an entry there. reward_time is cut after 16 characters, which keeps hours
    // and minutes, where the list keeps only the day.
    return done({
      violation_sn,
      title,
      content,
      demand,
      point: String(point),
      images: images.map(pictureUrl),
      violation_type,
      status: Number(ViolationStatus[state]),
      countdown: countdownOf(violation),
      reward_time: dateText(violation.ruled_at, 16),
      order_sn: orderOf(violation.order_id).order_sn,
    });
  },
  violation_confirm_violation(call) {
    const violation = violationIn(call);
    // Without this check a second confirmation would move deducted_at forward, and one sent after
    // an appeal would override the appeal.
    need(isOpen(violation), '该违规已处理');
    accept(violation);
    return done(undefined, '已确认违规');
  },
  // Says only whether an appeal may be started and changes nothing; violation_commit_appeal stores
  // it.
  violation_appeal: call => (isOpen(violationIn(call)) ? done() : refuse('您不能申诉了哦')),

  violation_violation_article: () => done(article),
  /** One question for each violation. */
  violation_questions(call) {
    const violation = violationIn(call, 'violation_id');
    need(isOpen(violation) && violation.violation_type === 2, '该违规不能参加考试');
    // The remainder of the id picks the question, so a violation gets the same one each time: 1961
    // % 2 is 1, the second question. The question's id is also sent as answers, and
    // violation_get_answer takes such an id as answer_id.
    const {id, content, single_type} = questions[Number(violation.violation_id) % questions.length]!;
    return done([{id, content, single_type, answers: id}]);
  },
  violation_get_answer(call) {
    const question = questions.find(({id}) => id === call.text('answer_id'));
    need(question, '题目不存在');
    // An option's id is the question's id followed by its position from 1, so the third option of
    // question 2 is "23".
    return done(
      question.options.map((content, at) => ({
        id: `${question.id}${at + 1}`,
        content,
        is_correct: question.correct.includes(at) ? 1 : 0,
      })),
    );
  },
  violation_confirm_question(call) {
    const violation = violationIn(call, 'violation_id');
    need(isOpen(violation) && violation.violation_type === 2, '该违规不能参加考试');
    // violationClock looks only at open and appealed violations, so a lifted one is left alone and
    // its deducted_at stays as it was.
    violation.state = 'lifted';
    return done(undefined, '恭喜您通过考试，本次违规不扣分');
  },

  violation_complain_info(call) {
    const about = ruled(call, 'id');
    if ('violation' in about) {
      const {violation_id, order_id, appeal, title, content, images} = about.violation;
      // The case of the same order fills in what both sides said. The violation's own title,
      // content and pictures come after the spread and replace the complaint's.
      return done({
        ...caseView(caseOf(order_id)),
        violation_id,
        countdown: countdownOf(about.violation),
        complain_reason: title,
        subject: content,
        complain_pic: images.map(pictureUrl),
        appeal_content: appeal.text,
        appeal_image: appeal.images.map(pictureUrl),
        violation_appeal_video: (appeal.files ?? []).map(pictureUrl),
        order_id,
      });
    }
    const {entry, order} = about;
    // entry.appeals comes after caseView because its keys, such as complain_content, must replace
    // the empty defaults there.
    return done({
      ...caseView(entry),
      violation_id: entry.complain_id,
      countdown: isPublic(entry) ? entry.deadline - now() : 0,
      ...entry.appeals,
      order_id: order.order_id,
    });
  },
  /** Each side may answer a ruling once, before it holds. */
  violation_commit_appeal(call) {
    const about = ruled(call, 'violation_id');
    const text = call.text('appeal_content');
    const [images, files] = [pictureNames(call.params.appeal_image), pictureNames(call.params.appeal_video)];
    if ('violation' in about) {
      need(isOpen(about.violation), '已超过申诉时间');
      need(text, '请填写申诉原因');
      // Leaving the open state stops answer_by from counting; from here violationClock goes by
      // appealed_at.
      Object.assign(about.violation, {state: 'appealed', appealed_at: now(), appeal: {text, images, files}});
      return done(undefined, '申诉已提交');
    }
    const {entry, order} = about;
    const plaintiff = call.text('is_plaintiff') === '1';
    // The request says which side it speaks for, and this checks that claim against the order.
    need(hasSide(call, plaintiff ? 'member_id' : 'to_id', order), '仲裁记录不存在');
    // These names serve twice: as keys under which the appeal is stored, and as fields of the
    // answer to violation_complain_info. Renaming one changes that answer.
    const [content, image, video] = plaintiff
      ? ['complain_content', 'complain_image', 'violation_complain_video']
      : ['appeal_content', 'appeal_image', 'violation_appeal_video'];
    need(order.order_state === OrderState.appeal && entry.ruling, '已超过申诉时间');
    // The stored text doubles as the mark that this side has appealed, so the check for an empty
    // text below is needed: an empty one would let the same side appeal again.
    need(!entry.appeals[content], '您已提交过申诉');
    need(text, '请填写申诉原因');
    const [urls, fileUrls] = [images.map(pictureUrl), files.map(pictureUrl)];
    entry.appeals = {...entry.appeals, [content]: text, [image]: urls, [video]: fileUrls};
    // An appeal starts the ruling's time afresh, counted from now and not added to what was left.
    entry.deadline = now() + RULING_TIME;
    // The step gets the names from pictureNames, while entry.appeals holds finished urls, which
    // violation_complain_info sends as they are.
    entry.steps.push(
      step(OrderState.appeal, `${plaintiff ? '鲜花经销商' : '接单方'}${APPEALED}`, {text, images, files}),
    );
    // The notice goes to the side that did not appeal.
    (plaintiff ? tellTaker : tellReleaser)(order, '对方已对售后裁定提出申诉');
    return done(undefined, '申诉已提交');
  },
};

/** The platform decides an appeal: 'pass' takes the violation back. */
function settle(violation: Violation, outcome: 'pass' | 'refuse', text = ''): void {
  // The clock and a platform decision can both reach the same violation. Whichever comes second
  // finds another state and does nothing, so the member is not notified twice.
  if (violation.state !== 'appealed') return;
  if (outcome === 'pass') violation.state = 'lifted';
  else accept(violation);
  const result = outcome === 'pass' ? '申诉成功，本次违规已撤销' : '申诉未通过，信用分已扣除';
  // A text given with the decision replaces the standard sentence; without one, or with an empty
  // one, the standard sentence is sent.
  notify(violation.member_id, '违规申诉结果', text || result, aboutViolation(violation.violation_id));
}
export const violationDecisions: Record<string, Decision> = {
  violation(id, outcome, text) {
    const violation = world.violations.find(({violation_id}) => violation_id === id);
    if (violation) settle(violation, outcome, text);
  },
};
/** Whoever does not answer has accepted; appeals are looked at within a minute. */
export function violationClock(): void {
  // The bound for open violations matches isOpen: at answer_by the shop can no longer act and the
  // violation is accepted. An appeal made at second 1000 is settled from second 1060 on, and is
  // refused if its text contains 驳回.
  for (const violation of world.violations)
    if (violation.state === 'open' && violation.answer_by <= now()) accept(violation);
    else if (violation.state === 'appealed' && violation.appealed_at + 60 <= now())
      settle(violation, violation.appeal.text.includes('驳回') ? 'refuse' : 'pass');
}
