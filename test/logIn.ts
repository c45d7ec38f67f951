import type {LoginInfo} from '../src/model/login';
import {store} from '../src/store';
import {changeLoginState, updateUserInfo} from '../src/store/member';

/** The app takes this for the login, as the phone's host would tell it; nobody without a record. `limits`: an employee's rights. */
export function logIn(record: Partial<LoginInfo> | null, limits: string[] = []): void {
  const account_menu = JSON.stringify(Object.fromEntries(limits.map(code => [code, null])));
  store.dispatch(updateUserInfo(record && ({account_menu, ...record} as LoginInfo)));
  store.dispatch(changeLoginState(!!record));
}
