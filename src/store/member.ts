import {createAction} from '@reduxjs/toolkit';
import type {LoginInfo} from '../model/login';

// Only the slice `user` holds who is logged in. The other slices follow these actions, and `globals.ts` follows the store.

/** After a logout no slice holds anything of the member any more. */
export const changeLoginState = createAction<boolean>('changeLoginState');
/** The host's record, taken over whole; none after a logout. */
export const updateUserInfo = createAction<LoginInfo | null>('updateUserInfo');
/** What has changed in the record; whoever comes too late, after a logout, changes nothing. */
export const patchUserInfo = createAction<Partial<LoginInfo>>('patchUserInfo');
