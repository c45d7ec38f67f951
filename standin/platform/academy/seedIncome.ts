/*
 * Creates the sales that exist from the start. Sales of lessons and collections are already paid
 * out, so they also raise the seller's balance and leave a movement in `world`; sales of classes
 * only wait in the records until settleClasses pays them.
 */
import {MoneyKind} from '../money/records';
import {DAY, HOUR, type World} from '../world';
import type {EnrolmentRecords} from './enrolmentRecords';
import type {AcademySale} from './floristRecords';

const teacher = '10005';
const school = '10006';

/** Buyer, what was bought, its id, yuan, days ago. All of them are members whom nobody plays. */
type Row = [string, AcademySale['kind'], string, number, number];
/**
 * 47.2 yuan is the VIP price of lesson 5106, 80 % of 59.
 */
const sold: Row[] = [
  ['10021', 'lession', '5106', 59, 0.2],
  ['10022', 'lession', '5108', 29, 1.3],
  ['10023', 'lession', '5106', 59, 1.5],
  ['10024', 'lession', '5106', 47.2, 3.4],
  ['10025', 'lession', '5108', 29, 5.1],
  ['10026', 'lession', '5106', 59, 18],
  ['10021', 'lession', '5104', 39, 0.6],
  ['10027', 'collection', '5202', 68, 2.2],
  ['10028', 'lession', '5110', 49, 9],
];
/**
 * Whatever is sold under these ids is credited to the school for organisation 501, the rest to the
 * teacher; a new row for another seller needs more than this list.
 */
const ofSchool = ['5104', '5110', '5202'];

/** What lessons have brought so far, on the balances of those who teach, and what classes will bring after their end. */
export function seedIncome(
  start: number,
  world: World,
  {registrations, enrolments}: EnrolmentRecords,
): {academy_sales: AcademySale[]} {
  const lessons = sold
    .map(([member_id, kind, id, yuan, days], at): AcademySale => {
      const isSchool = ofSchool.includes(id);
      const amount = Math.round(yuan * 100);
      const time = start - Math.round(days * DAY) - HOUR;
      return {
        sale_id: String(5801 + at),
        member_id,
        kind,
        id,
        amount,
        time,
        shares: [{member_id: isSchool ? school : teacher, org_id: isSchool ? '501' : '', amount, arrived: time}],
      };
    })
    .sort((a, b) => a.time - b.time);
  // arrived: 0 marks the share as not yet paid, which is what settleClasses looks for. Free
  // classes, and registrations whose class is not found, yield no sale.
  const classes = registrations.flatMap(({apply_id, recruit_id, member_id, time}): AcademySale[] => {
    const {price: amount = 0, org_id = ''} = enrolments.find(one => one.recruit_id === recruit_id) ?? {};
    const shares = [{member_id: school, org_id, amount, arrived: 0}];
    return amount ? [{sale_id: `4${apply_id}`, member_id, kind: 'recruit', id: recruit_id, amount, time, shares}] : [];
  });
  // Runs from the oldest sale to the newest, so that each movement holds the balance as it stood
  // after that sale. Both sellers must already be among world.members. A second run on the same
  // world would credit everything again.
  for (const {sale_id, time, shares} of lessons)
    for (const {member_id, amount} of shares) {
      const member = world.members.find(one => one.member_id === member_id)!;
      member.balance += amount;
      world.movements.push({
        lg_id: `3${sale_id}`,
        member_id,
        kind: MoneyKind.income,
        title: '学院收益',
        desc: '课程售出',
        amount,
        balance: member.balance,
        time,
        order_id: '',
      });
    }
  return {academy_sales: [...lessons, ...classes]};
}
