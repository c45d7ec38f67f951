import {ZqUserType} from '../src/globals';
import {RawStorage} from '../src/host/LocalStorage';
import {NEW_ZQ_USER_TYPE as IDENTITY} from '../src/host/storageKeys';

/** Windows share what the app keeps, except in which identity its member works: each may be another shop. */
export function keepIdentity(): void {
  const {getItem, setItem} = RawStorage;
  if (!sessionStorage.getItem(IDENTITY))
    sessionStorage.setItem(IDENTITY, localStorage.getItem(IDENTITY) ?? JSON.stringify(ZqUserType));
  RawStorage.getItem = async key => (key === IDENTITY ? sessionStorage.getItem(key) : getItem(key));
  // The next new window begins as the last one was.
  RawStorage.setItem = (key, text) => {
    if (key === IDENTITY) sessionStorage.setItem(key, text);
    return setItem(key, text);
  };
}
