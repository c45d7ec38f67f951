import {ZqUserType} from '../src/globals';
import {RawStorage} from '../src/host/LocalStorage';
import {NEW_ZQ_USER_TYPE as IDENTITY} from '../src/host/storageKeys';

/** All windows share the app's storage, except for the member's role: each window may be another member. */
export function keepIdentity(): void {
  const {getItem, setItem} = RawStorage;
  if (!sessionStorage.getItem(IDENTITY))
    sessionStorage.setItem(IDENTITY, localStorage.getItem(IDENTITY) ?? JSON.stringify(ZqUserType));
  RawStorage.getItem = async key => (key === IDENTITY ? sessionStorage.getItem(key) : getItem(key));
  // A new window begins with the role that was chosen last.
  RawStorage.setItem = (key, text) => {
    if (key === IDENTITY) sessionStorage.setItem(key, text);
    return setItem(key, text);
  };
}
