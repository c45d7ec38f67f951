/*
 * Holds the academy's records of the member and of the organisation, each replaced whole by its
 * load and both emptied at logout. The member's record also goes to `globals.ts` and the phone's
 * storage.
 */
import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {type HyUserCenter, isHyOrg, setHyUserCenterData} from '../globals';
import {emit, HY_GETUSERINFO_SUCCESS} from '../host/events';
import {LocalStorage} from '../host/LocalStorage';
import {HY_IS_ORG} from '../host/storageKeys';
import type {OrganisationRecord} from '../model/academy';
import {changeLoginState} from './member';
import {load} from './thunk';

const start = {memberInfo: {} as HyUserCenter, orgInfo: {} as OrganisationRecord};

const slice = createSlice({
  name: 'hyUser',
  initialState: start,
  reducers: {
    updateHyUserData(state, {payload}: PayloadAction<HyUserCenter>) {
      state.memberInfo = payload;
    },
    updateOrgInfo(state, {payload}: PayloadAction<OrganisationRecord>) {
      state.orgInfo = payload;
    },
  },
  extraReducers: builder => builder.addCase(changeLoginState, (state, {payload}) => (payload ? state : start)),
});
export const {updateHyUserData, updateOrgInfo} = slice.actions;
export const hyUser = slice.reducer;

export const getOrganizationInfo = () => load('hy_zuriv_user_org_center', {}, updateOrgInfo);

/** The academy's record of the member; everything that follows from it is in place before the store changes. */
export const getHyUserInfo = () =>
  load('hy_user_centerV202011', {}, data => {
    // Comes first, so that `isHyOrg` is read and the event sent with the new record in place.
    setHyUserCenterData(data);
    void LocalStorage.keep(HY_IS_ORG, isHyOrg);
    // The action below is dispatched only after this returns: a listener that runs at once still
    // finds the old record in the slice.
    emit(HY_GETUSERINFO_SUCCESS);
    return updateHyUserData(data);
  });
