/*
 * Shows members what their lessons, collections and classes have earned, derived at each call from
 * the shares in the academy's sales. earnings picks the asker's shares, and the handlers narrow
 * them by kind, add them up by good or by time, and page them. Sums over time count only money
 * that has arrived, while the lists by good and the record also hold what is still to come.
 * Amounts stay in cents until yuan formats them for the answer.
 */
import type {incomeApi} from '../../../src/Page/Academy/income/api';
import {type Call, done, type HandlersOf} from '../answers';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {dateText, startOfDay, world} from '../world';
import {academyPage, durationOf, findCourse, learnersOf} from './courses';
import {enrolmentRow, findEnrolment} from './enrolments';
import type {AcademySale} from './floristRecords';
import {academyPerson, actsFor, categoryName} from './profiles';
import {SETTLES_AFTER} from './sales';

/**
 * One share of one sale. After byGood it stands for all sales of a good: `amount` is then their
 * total, while the other fields are those of the newest sale.
 */
export interface Earning {
  sale: AcademySale;
  amount: number;
  /** Unix seconds at which the balance got it, 0 for what is still to come. */
  arrived: number;
  /**
   * Undefined where the price was not shared; incomeRecord then takes it as 100.
   */
  percent?: number;
}
/** What the asker has earned, as florist or as organisation, newest first; also what comes some days after a class. */
function earnings(call: Call): Earning[] {
  const {me} = call;
  // '' when the asker does not act for an organisation, which matches the shares a florist earned
  // alone. So a member who is both sees the two incomes apart.
  const orgId = actsFor(call)?.org_id ?? '';
  return world.academy_sales
    .flatMap(sale =>
      sale.shares
        .filter(part => part.member_id === me.member_id && part.org_id === orgId)
        .map(({amount, arrived, percent}) => ({sale, amount, arrived, percent})),
    )
    .sort((a, b) => b.sale.time - a.sale.time);
}
export const sumOf = (list: Earning[]) => list.reduce((sum, {amount}) => sum + amount, 0);
/** The moment at which a day begins, "yyyy-MM-dd" or empty. */
const dayStart = (text: string, otherwise: number) => {
  // A date with a time but no zone is read as local time, whereas the bare date would be taken as
  // UTC and could shift the day. Empty or unreadable text gives `otherwise`.
  const moment = new Date(`${text}T00:00:00`).getTime() / 1000;
  return text && Number.isFinite(moment) ? moment : otherwise;
};

/** What the balance got in that time: all sums go by this. */
const within = (list: Earning[], from: number, to: number) =>
  list.filter(({arrived}) => arrived && arrived >= from && arrived < to);

const kindNames: Record<AcademySale['kind'], string> = {lession: '课程', collection: '合集', recruit: '招生'};
/**
 * A sale can outlast the thing sold; a missing lesson is then named 已删除的课程.
 */
const titleOf = ({kind, id}: AcademySale) =>
  (kind === 'recruit' ? findEnrolment(id) : findCourse(kind, id))?.title ?? `已删除的${kindNames[kind]}`;

/** What was earned by each thing that sold, what sold last first. */
function byGood(list: Earning[]): Earning[] {
  const goods = new Map<string, Earning>();
  for (const earning of list) {
    // The kind is part of the key so that a lesson and a collection with the same id are not added
    // together.
    const key = `${earning.sale.kind} ${earning.sale.id}`;
    const good = goods.get(key);
    if (good) good.amount += earning.amount;
    else goods.set(key, {...earning});
  }
  // A Map keeps the order of first insertion, and as the list begins with the newest sale, so does
  // the result.
  return [...goods.values()];
}

const ofKind = (call: Call, ...kinds: AcademySale['kind'][]) =>
  earnings(call).filter(({sale}) => kinds.includes(sale.kind));

function courseIncome({sale, amount}: Earning) {
  const isCollection = sale.kind === 'collection';
  // May find nothing; the row then falls back to empty texts and 0 learners but keeps its income.
  const course = findCourse(isCollection ? 'collection' : 'lession', sale.id);
  return {
    lession_id: sale.id,
    is_collection: Number(isCollection),
    lession_name: titleOf(sale),
    type_text: categoryName(course?.cate_id ?? ''),
    lession_type: isCollection ? '' : '精品',
    lession_img: pictureUrl(course?.img ?? ''),
    show_learn_nums: course ? learnersOf(course) : 0,
    duration: course ? durationOf(course) : '',
    income_amount: yuan(amount),
  };
}
/** On which day the money of a class comes. */
const arrival = ({sale, arrived}: Earning) =>
  arrived
    ? `${dateText(arrived, 10)}到账`
    : `预计${dateText((findEnrolment(sale.id)?.ends ?? sale.time) + SETTLES_AFTER, 10)}到账`;
/**
 * For a class the second text tells when the money comes, for a course how its price was shared:
 * 70 percent is mentioned, 100 leaves the text empty.
 */
const incomeRecord = ({sale, amount, arrived, percent = 100}: Earning) => ({
  buy_txt: `${academyPerson(sale.member_id).name}购买了${kindNames[sale.kind]}「${titleOf(sale)}」`,
  add_time: dateText(sale.time, 16),
  // Shared with the florist or the organisation that the lesson is also of.
  divede_txt:
    sale.kind === 'recruit'
      ? arrival({sale, amount, arrived})
      : percent < 100
        ? `售价${yuan(sale.amount)}元，分成${percent}%`
        : '',
  income_amount: yuan(amount),
});

/** What lessons and classes bring. */
export const incomeHandlers: HandlersOf<typeof incomeApi> = {
  hy_teacher_top_income(call) {
    const list = earnings(call);
    // Six days ago comes first and today last, which is why yesterday's income is read at index 5.
    const days = [6, 5, 4, 3, 2, 1, 0].map(ago => startOfDay(-ago));
    // Each day ends where the next begins; within leaves out its upper bound, so nothing is
    // counted twice.
    const sums = days.map(day => yuan(sumOf(within(list, day, startOfDay(1, day)))));
    return done({
      cashable_income: yuan(call.me.balance),
      yestoday_income: sums[5],
      historical_return: yuan(sumOf(within(list, 0, Number.POSITIVE_INFINITY))),
      seven_days_data: days.map((day, at) => ({date_str: dateText(day, 10), all_amount: sums[at]})),
    });
  },
  hy_teacher_income_lession: call =>
    done(academyPage(call, byGood(ofKind(call, 'lession', 'collection')), courseIncome)),
  // The arrival of the money has to follow the spread, as it replaces the row's own
  // `apply_duration`.
  hy_teacher_income_recruit: call =>
    done(
      academyPage(call, byGood(ofKind(call, 'recruit')), earning => ({
        ...enrolmentRow(findEnrolment(earning.sale.id)!, call.me),
        apply_duration: arrival(earning),
        income_amount: yuan(earning.amount),
      })),
    ),
  hy_teacher_income_record: call => done(academyPage(call, earnings(call), incomeRecord)),
  hy_teacher_income_count(call) {
    const from = dayStart(call.text('start_time'), 0);
    const end = dayStart(call.text('end_time'), Number.POSITIVE_INFINITY);
    // The end date itself is included: for "2030-04-09" the bound becomes the start of the 10th.
    // Infinity, for no end date, is no day to count from and passes unchanged.
    const to = Number.isFinite(end) ? startOfDay(1, end) : end;
    // Goes by the day of arrival, not of sale, so a class sold in the period but paid out later is
    // not in it.
    const list = within(earnings(call), from, to);
    const classes = list.filter(({sale}) => sale.kind === 'recruit');
    const courses = list.filter(({sale}) => sale.kind !== 'recruit');
    // People and courses are counted once each: a buyer of two lessons adds 1 to `all_people` and
    // 2 to `all_lession`, which leaves classes out.
    return done({
      all_amount: yuan(sumOf(list)),
      lession_income: yuan(sumOf(courses)),
      recruit_income: yuan(sumOf(classes)),
      all_people: new Set(list.map(({sale}) => sale.member_id)).size,
      all_lession: new Set(courses.map(({sale}) => `${sale.kind} ${sale.id}`)).size,
    });
  },
};
