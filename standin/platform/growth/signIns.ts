import {done, type HandlersOf} from '../answers';
import {DAY, startOfDay, world} from '../world';

/** A member was here on that day. */
export interface SignIn {
  member_id: string;
  /** Its first second. */
  day: number;
  points: number;
}

/** Points of a day by its place in the run, from 1 on. */
const HIGHEST = 7;
const pointsOf = (place: number) => Math.min(place, HIGHEST);
/** So many days of a run are shown. */
const SHOWN = 7;

const daysOf = (memberId: string) => world.sign_ins.filter(({member_id}) => member_id === memberId);
export const signInPoints = (memberId: string): number => daysOf(memberId).reduce((sum, {points}) => sum + points, 0);
/** How many days in a row a member has signed in, the given one included. */
function runUntil(day: number, days: ReadonlySet<number>): number {
  let run = 0;
  for (let each = day; days.has(each); each = startOfDay(-1, each)) run++;
  return run;
}

export const signInHandlers: HandlersOf = {
  /** Signs in for today, once. */
  user_sign_in({me: {member_id}}) {
    const today = startOfDay();
    const days = new Set(daysOf(member_id).map(({day}) => day));
    const isNew = !days.has(today);
    days.add(today);
    const run = runUntil(today, days);
    if (isNew) world.sign_ins.push({member_id, day: today, points: pointsOf(run)});
    const own = daysOf(member_id);
    const month = new Date(today * 1000).getMonth();
    const first = Math.max(1, run - SHOWN + 1);
    return done({
      type: isNew ? 1 : 2,
      add_store_integral: isNew ? pointsOf(run) : 0,
      integral: signInPoints(member_id),
      sign_days: own
        .map(({day}) => new Date(day * 1000))
        .filter(day => day.getMonth() === month && day.getTime() > (today - 31 * DAY) * 1000)
        .map(day => day.getDate()),
      run_days: run,
      run_list: Array.from({length: SHOWN}, (_, at) => ({day: first + at, point: pointsOf(first + at)})),
    });
  },
};

/** One shop came for some days, missed one here and there, and was here on the last two. */
export const seedSignIns = (): SignIn[] =>
  [
    [9, 1],
    [8, 2],
    [7, 3],
    [6, 4],
    [4, 1],
    [2, 1],
    [1, 2],
  ].map(([ago, place]) => ({member_id: '10001', day: startOfDay(-ago!), points: pointsOf(place!)}));
