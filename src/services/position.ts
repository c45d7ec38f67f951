import {AppPMType, type HostPosition} from '../host/HostApi';
import {NativeApi} from '../host/NativeApi';
import {isIOS} from '../style/sizes';
import {ensurePermission} from './permissions';

/** One fix of where the phone is; undefined when there is none. */
export const findPhone = () =>
  new Promise<HostPosition | undefined>(resolve =>
    NativeApi.requestLocation((ok, position) =>
      resolve((ok && Number(position?.latitude) > 0 && position) || undefined),
    ),
  );

/** The same, after asking the member for the permission. */
export async function locatePhone(): Promise<HostPosition | undefined> {
  // On an iPhone the fix itself asks.
  if (!(await ensurePermission(AppPMType.LOCATION)) && !isIOS()) return undefined;
  return findPhone();
}
