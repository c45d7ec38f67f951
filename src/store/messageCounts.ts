import {ask} from '../api/ask';
import {
  AppIsLogin,
  isSubAccount,
  loginKey,
  NK_Message_Count,
  setNK_Message_Count,
  setZqMessageCountData,
  ZqMessageCountData,
} from '../globals';
import {EventName_MessageCountChanged, emit} from '../host/events';
import {codePushVersion} from '../host/settings';
import {store} from './index';
import {setNkUnreadMsg} from './zqData';
import {chatCount, totalUnread} from './zqUser';

/** Servers may say nothing of a count that is 0. */
const NONE = {system_no_read_num: 0, suggest_num: 0, hs_no_read_count: 0, order_count: 0};

/** Gathers the unread counts of chats, notices, feedback, feed and micro-store; nobody waits for it. */
export async function GetMessageCount(): Promise<void> {
  if (!AppIsLogin || isSubAccount) {
    setZqMessageCountData({});
    setNK_Message_Count(0);
    emit(EventName_MessageCountChanged);
    return;
  }
  const asker = loginKey();
  const chats = await chatCount();
  if (asker !== loginKey()) return;
  setZqMessageCountData({...ZqMessageCountData, imMsg_unread_count: chats});
  const {ok, data} = await ask('index_get_system_msg', {code_push_version: codePushVersion});
  if (!ok) return;
  take({...ZqMessageCountData, ...NONE, ...data}, chats);
}
function take(counts: NonNullable<typeof ZqMessageCountData>, chats: number) {
  setZqMessageCountData({...counts, total_unread: totalUnread(counts, chats) + NK_Message_Count});
  emit(EventName_MessageCountChanged);
}

/** For `EventName_MessageCountChanged`: runs `then` when the platform's notices have become more or fewer unread ones. */
export function whenNoticesChange(then: () => void): () => void {
  let before = ZqMessageCountData?.system_no_read_num;
  return () => {
    const now = ZqMessageCountData?.system_no_read_num;
    const isChanged = before !== undefined && now !== undefined && Number(now) !== Number(before);
    before = now;
    if (isChanged) then();
  };
}

/** The host reports a changed chat count: only that one is read again. */
export async function recountChats(): Promise<void> {
  const chats = await chatCount();
  if (!AppIsLogin || isSubAccount || chats === (ZqMessageCountData?.imMsg_unread_count ?? 0)) return;
  take({...ZqMessageCountData, imMsg_unread_count: chats}, chats);
}

/** The micro-store's chat, a web page, tells its unread count. */
export const updateNkUnreadMsg = (count: number) => {
  setNK_Message_Count(count);
  store.dispatch(setNkUnreadMsg(count));
  void GetMessageCount();
};
