/*
 * Sends two logs kept on the native side to the server: failed API requests, and order messages
 * that were tapped. Both uploads stop when nobody is logged in. Each clears its native log after
 * the server has answered ok, so a failed upload leaves the entries there for a later call.
 */
import {ask} from '../../api/ask';
import {AppIsLogin} from '../../globals';
import {NativeApi} from '../../host/NativeApi';
import {errorReport, type Phone} from '../../services/errorLog';
import {markToday, wasToday} from '../../services/reminders';
import {getNowTimestamp, getTodayDate, readJson} from '../../util';

/** Once a day the platform learns which requests have failed on this phone. */
export async function _uploadApiErrorLog(): Promise<void> {
  if (!AppIsLogin) return;
  const key = `ZQ_UploadApiErrorLog_${getTodayDate()}`;
  if (await wasToday(key)) return;
  const log = await new Promise<unknown>(resolve => NativeApi.getAppAPIRequestErrorLog(resolve));
  if (typeof log !== 'object' || log === null) return;
  const device = await new Promise<Phone>(resolve => NativeApi.getAppInfoAndDeviceInfo(phone => resolve(phone ?? {})));
  const {ok} = await ask('index/interface', errorReport(log, device));
  if (!ok) return;
  NativeApi.clearAppAPIRequestErrorLog();
  // A failed upload returns before this line, so the day stays open for another try.
  await markToday(key);
}

/** The order messages that were tapped, once there are many or the first is old. */
export async function _uploadOrderPushLog(most = 500, oldest = 3600): Promise<void> {
  if (!AppIsLogin) return;
  const push_data = await new Promise<string>(resolve => NativeApi.getAppOrderPushLog(resolve));
  const list = readJson<{time?: number}[]>(push_data);
  if (!Array.isArray(list) || !list.length) return;
  // With the defaults, 500 entries whose first has an age of 3599 wait, while 501 entries or an
  // age of 3600 go out. A missing time counts as 0.
  if (list.length <= most && getNowTimestamp() - (Number(list[0]?.time) || 0) < oldest) return;
  const {ok} = await ask('new_message_push_store_click_count', {push_data});
  if (ok) NativeApi.clearAppOrderPushLog();
}
