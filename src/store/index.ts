import {configureStore} from '@reduxjs/toolkit';
import {type TypedUseSelectorHook, useSelector} from 'react-redux';
import {mirrorMember} from '../globals';
import {hcData} from './hcData';
import {hyUser} from './hyUser';
import {zqData} from './zqData';
import {zqUser} from './zqUser';

// Server records are plain JSON; checking each one for it again costs time on every action.
export const store = configureStore({
  reducer: {user: zqUser, hyUser, zqData, hcData},
  middleware: standard => standard({serializableCheck: false, immutableCheck: false}),
});

const mirror = () => {
  const {user, zqData} = store.getState();
  mirrorMember({
    isLogin: user.loginState,
    isKnown: user.isLoginKnown,
    record: user.memberInfo,
    limits: zqData.subAccountLimit,
    type: zqData.userType,
    inReview: zqData.isReview,
    centre: zqData.userCenterData,
    supplier: zqData.supplierInfo,
    position: zqData.userLocation,
  });
};
// Subscribed first, so that `globals.ts` is up to date before any screen hears of a change.
store.subscribe(mirror);

export type RootState = ReturnType<typeof store.getState>;

export const useStore: TypedUseSelectorHook<RootState> = useSelector;
