/*
 * Keeps the login state, the member's record and the user's counts in one Redux slice. Logins,
 * logouts and changes of the member arrive as actions of `./member`, which `extraReducers`
 * answers. The counts come through the thunks at the end, which ask the server by `load` or the
 * host for its chats and store the result with `fill`. The unread total is stored beside its
 * parts, so whoever changes a part has to work it out anew.
 */
import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {AppLoginInfo, isSubAccount, type UnreadCounts} from '../globals';
import {NativeApi} from '../host/NativeApi';
import {codePushVersion} from '../host/settings';
import type {LoginInfo} from '../model/login';
import type {Row} from '../util';
import {changeLoginState, patchUserInfo, updateUserInfo} from './member';
import {type Load, load} from './thunk';

const start = {
  loginState: false,
  /** The host has told who is logged in. */
  isLoginKnown: false,
  memberInfo: {} as Partial<LoginInfo>,
  zqMessage_unread: {} as UnreadCounts & {im_unread_count?: number},
  sellerOrderCount: {} as Row,
  buyerOrderCount: {} as Row,
  nkBuyerCount: {} as Row,
  showLoginPrompt: false,
};

const slice = createSlice({
  name: 'zqUser',
  initialState: start,
  reducers: {
    updateShowLoginPrompt(state, {payload}: PayloadAction<boolean>) {
      state.showLoginPrompt = payload;
    },
    // Merges one level deep: a field such as `zqMessage_unread` is replaced as a whole, so a
    // caller that wants to keep its old entries spreads them in.
    fill: (state, {payload}: PayloadAction<Partial<typeof start>>) => ({...state, ...payload}),
  },
  // Logging out goes back to `start`, which drops the member and the counts; logging in keeps what
  // is there.
  extraReducers: builder =>
    builder
      .addCase(changeLoginState, (state, {payload}) => ({
        ...(payload ? state : start),
        loginState: payload,
        isLoginKnown: true,
        showLoginPrompt: !payload,
      }))
      .addCase(updateUserInfo, (state, {payload}) => ({...state, isLoginKnown: true, memberInfo: payload ?? {}}))
      .addCase(patchUserInfo, (state, {payload}) => {
        // Without a `member_id` there is no member to patch, and merging would leave half a
        // record.
        if (state.memberInfo.member_id) Object.assign(state.memberInfo, payload);
      }),
});
export const {updateShowLoginPrompt} = slice.actions;
const {fill} = slice.actions;
export const zqUser = slice.reducer;

/**
 * '12' gives 12, 3.7 gives 3, null and 'abc' give 0, so a missing count does not turn the sum into
 * NaN.
 */
const whole = (value: unknown) => Number.parseInt(String(value ?? '0'), 10) || 0;
/** Unread notices, feedback, feed interactions and chats; order notices are not part of it. */
export const totalUnread = (counts: UnreadCounts, chats: number) =>
  whole(counts.system_no_read_num) + whole(counts.suggest_num) + whole(counts.hs_no_read_count) + chats;

/** Unread messages of the host's chats. */
export const chatCount = () =>
  new Promise<number>(resolve => NativeApi.getIMMessageCount(count => resolve(whole(count))));

export const getZqMsgUnreadCount = (): Load => async dispatch => {
  const im_unread_count = await chatCount();
  await dispatch(
    load('index_get_system_msg', {code_push_version: codePushVersion}, data =>
      fill({zqMessage_unread: {...data, im_unread_count, total_unread: totalUnread(data, im_unread_count)}}),
    ),
  );
};
export const getImMsgUnreadCount = (): Load => async (dispatch, getState) => {
  const im_unread_count = await chatCount();
  // Read after the wait, so that counts stored in the meantime are not overwritten by older ones.
  const counts = getState().user.zqMessage_unread;
  dispatch(fill({zqMessage_unread: {...counts, im_unread_count, total_unread: totalUnread(counts, im_unread_count)}}));
};
export const getSellerOrderCount = () => load('seller_new_count_data', {}, data => fill({sellerOrderCount: data}));
export const getBuyerOrderCount = () =>
  load(
    'buyer_new_order_count',
    () => (isSubAccount ? {account_id: AppLoginInfo?.account_id ?? ''} : {}),
    data => fill({buyerOrderCount: data}),
  );
export const getNkBuyerCount = () => load('user_get_nk_buyer_count', {}, data => fill({nkBuyerCount: data}));
