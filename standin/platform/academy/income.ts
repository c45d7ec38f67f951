import type {incomeApi} from '../../../src/Page/ZurIv/income/api';
import {type Call, done, type HandlersOf} from '../answers';
import {yuan} from '../money/account';
import {startOfDay, world} from '../world';
import type {AcademySale} from './floristRecords';
import {actsFor} from './profiles';

export interface Earning {
  sale: AcademySale;
  amount: number;
}
/** What the asker has earned, as florist or as organisation, newest first. */
export function earnings({me}: Call): Earning[] {
  const orgId = actsFor(me)?.org_id ?? '';
  return world.academy_sales
    .flatMap(sale =>
      sale.shares
        .filter(part => part.member_id === me.member_id && part.org_id === orgId)
        .map(({amount}) => ({sale, amount})),
    )
    .sort((a, b) => b.sale.time - a.sale.time);
}
export const sumOf = (list: Earning[]) => list.reduce((sum, {amount}) => sum + amount, 0);
/** The moment at which a day begins, "yyyy-MM-dd" or empty. */
const dayStart = (text: string, otherwise: number) => {
  const moment = new Date(`${text}T00:00:00`).getTime() / 1000;
  return text && Number.isFinite(moment) ? moment : otherwise;
};

/** What lessons and classes bring. */
export const incomeHandlers: HandlersOf<typeof incomeApi> = {
  hy_teacher_income_count(call) {
    const from = dayStart(call.text('start_time'), 0);
    const end = dayStart(call.text('end_time'), Number.POSITIVE_INFINITY);
    const to = Number.isFinite(end) ? startOfDay(1, end) : end;
    const list = earnings(call).filter(({sale}) => sale.time >= from && sale.time < to);
    const classes = list.filter(({sale}) => sale.kind === 'recruit');
    const courses = list.filter(({sale}) => sale.kind !== 'recruit');
    return done({
      all_amount: yuan(sumOf(list)),
      lession_income: yuan(sumOf(courses)),
      recruit_income: yuan(sumOf(classes)),
      all_people: new Set(list.map(({sale}) => sale.member_id)).size,
      all_lession: new Set(courses.map(({sale}) => `${sale.kind} ${sale.id}`)).size,
    });
  },
};
