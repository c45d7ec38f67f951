import {haveLimit} from '../globals';
import {NativeApi} from '../host/NativeApi';
import {toast} from '../host/toast';
import {type LimitCode, NO_LIMIT, type Who} from '../model/limits';
import {type UserType, UserTypeToLimitType} from '../model/userType';
import {type RouteParams, screenOf} from './stack';

export {haveLimit};

/** Whether the account may work in a role. */
export const mayWorkAs = (type: UserType): boolean => haveLimit(UserTypeToLimitType(type) as LimitCode);

/** The owner may have changed the account's rights since it logged in: the next tap goes by the newest. */
export function showNoLimitModal(): void {
  toast(NO_LIMIT);
  NativeApi.updateLocalData();
}

/** Runs `action` if the account may, else says that it may not. */
export const withLimit = (code: Who, action: () => void) => (haveLimit(code) ? action() : showNoLimitModal());

/** Whom a screen is open to, also by what it is opened with. */
export type ScreenWho = Who | ((params: RouteParams) => Who);

/** What an account must be allowed to open a screen. A screen that does not say is the owner's. */
export const PageLimitKey = (name: string, params: RouteParams = {}): Who => {
  const opensTo = screenOf(name)?.opensTo ?? 'owner';
  return typeof opensTo === 'function' ? opensTo(params) : opensTo;
};
export const mayOpen = (name: string, params?: RouteParams): boolean => haveLimit(PageLimitKey(name, params));
