import {ask} from '../api/ask';
import {AppIsLogin, AppLoginInfoRawData, isSubAccount} from '../globals';
import {AppPMType} from '../host/HostApi';
import {HostTrace} from '../host/HostModules';
import {OrderState} from '../model/order';
import {isOn} from '../util';
import {hasPermission} from './permissions';

/** A track runs from six in the morning to eleven at night. */
const FIRST_HOUR = 6;
const LAST_HOUR = 23;
const PACK_SECONDS = 30;

type Timer = ReturnType<typeof setTimeout> | undefined;
let collecting = false;
let nextCheck: Timer;
let stopTimer: Timer;
/** Counts checks and stops, so that a check whose answer comes after a later one no longer starts the track. */
let turn = 0;

const atHour = (hour: number, days = 0) =>
  new Date(new Date().setHours(hour, 0, 0, 0)).setDate(new Date().getDate() + days);
const worked = (answer: {status: unknown}) => String(answer?.status) === 'true';

function checkAt(moment: number) {
  clearTimeout(nextCheck);
  nextCheck = setTimeout(TranceManager.checkWaitDeliverySelf, moment - Date.now());
}

async function stop(): Promise<void> {
  const answer = await HostTrace.stopTrace().catch(() => ({status: 'false'}));
  if (worked(answer)) collecting = false;
}

async function endOfDay() {
  turn++;
  await stop();
  checkAt(atHour(FIRST_HOUR, 1));
}

/** Who delivers, as the track service and the servers know the person. */
export function deliverer(): {entity: string; deliver_mobile: string} {
  const {member_id = '', account_id = '', member_mobile = '', account_phone = ''} = AppLoginInfoRawData ?? {};
  return isSubAccount
    ? {entity: `${member_id}_${account_id}`, deliver_mobile: String(account_phone)}
    : {entity: String(member_id), deliver_mobile: String(member_mobile)};
}

interface Delivery {
  order_state?: string | number;
  /** Who brings the flowers, as `deliverer` names him. */
  bd_deliver_id?: string | number;
  is_in_bd_deliver_date?: string | number;
}
/** Whoever is logged in brings this order. */
export const isMyDelivery = ({bd_deliver_id}: Delivery): boolean =>
  !!bd_deliver_id && String(bd_deliver_id) === deliverer().entity;

/** This phone should tell where the order is, and the app may not know the position. */
export const lacksPosition = async (order: Delivery): Promise<boolean> =>
  String(order.order_state) === OrderState.onTheWay &&
  isMyDelivery(order) &&
  isOn(order.is_in_bd_deliver_date) &&
  TranceManager.isBetweenTimeRange(FIRST_HOUR, 0, LAST_HOUR, 0) &&
  !(await hasPermission(AppPMType.LOCATION));

async function start(entity: string, seconds: number, mine: number): Promise<void> {
  clearTimeout(stopTimer);
  await stop();
  if (mine !== turn) return;
  const answer = await HostTrace.startTrace(entity, seconds, PACK_SECONDS).catch(error => ({
    status: 'false',
    message: String(error),
  }));
  if (!worked(answer)) return console.log('startTrace', answer.message);
  collecting = true;
  clearTimeout(stopTimer);
  const end = atHour(LAST_HOUR);
  if (end > Date.now()) stopTimer = setTimeout(endOfDay, end - Date.now());
}

/** Shares the position of a member who delivers orders, while there are orders to deliver. */
export const TranceManager = {
  /** Starts, keeps or ends the track by the number of waiting orders. */
  async checkWaitDeliverySelf(): Promise<void> {
    if (!AppIsLogin) return;
    if (!TranceManager.isBetweenTimeRange(FIRST_HOUR, 0, LAST_HOUR, 0)) {
      checkAt(atHour(FIRST_HOUR, new Date().getHours() < FIRST_HOUR ? 0 : 1) + Math.floor(Math.random() * 31));
      return TranceManager.stopTraceCollection();
    }
    const mine = ++turn;
    const {entity, deliver_mobile} = deliverer();
    const {ok, data} = await ask('delivery_get_order_num', {deliver_mobile});
    if (mine !== turn) return;
    if (ok && Number(data?.deliver_num) > 0) await start(entity, Number(data?.position_fre ?? 30) || 30, mine);
    else await TranceManager.stopTraceCollection();
  },

  async stopTraceCollection(): Promise<void> {
    turn++;
    clearTimeout(stopTimer);
    await stop();
  },

  /** The last recorded positions of an order's deliverer. */
  async queryDeliveryPosition(bd_deliver_id: string, order_id: string) {
    const {ok, result} = await ask('delivery_get_last_points', {bd_deliver_id, order_id});
    return {status: ok, result};
  },

  getTraceCollectingStatus: () => collecting,
  setTraceCollectingStatus(flag: boolean) {
    collecting = flag;
  },

  /** Whether the present minute lies in the range, both ends included. */
  isBetweenTimeRange(fromHour: number, fromMinute: number, toHour: number, toMinute: number): boolean {
    const now = new Date();
    const minute = now.getHours() * 60 + now.getMinutes();
    return fromHour * 60 + fromMinute <= minute && minute <= toHour * 60 + toMinute;
  },
};
