import type {AppPMType} from '../host/HostApi';
import {NativeApi} from '../host/NativeApi';
import {isIOS} from '../style/sizes';
import {askMember} from './appDialog';

type Kind = (typeof AppPMType)[keyof typeof AppPMType];
type Question = 'checkAppPermisionAuth' | 'checkAppPermissionAuthOnlyCheck' | 'getAppPermisionAuth';
const tell = (operation: Question, type: Kind) =>
  new Promise<boolean>(resolve => NativeApi[operation](type, (_, granted) => resolve(!!granted)));

/** Whether the app holds a permission, without asking the member. */
export const isGranted = (type: Kind): Promise<boolean> => tell('checkAppPermissionAuthOnlyCheck', type);
/** The phone asks the member for a permission. */
export const requestPermission = (type: Kind): Promise<boolean> => tell('getAppPermisionAuth', type);
/** Whether the app holds a permission; the phone asks for it when it was never asked. */
export const hasPermission = (type: Kind): Promise<boolean> => tell('checkAppPermisionAuth', type);

/** For a button that offers to allow something: phones ask once, and after a refusal only their settings help. */
export async function allow(type: Kind): Promise<boolean> {
  const granted = await requestPermission(type);
  if (!granted) NativeApi.gotoSystemSetting();
  return granted;
}

/** Asks for a permission when it is missing. After a refusal `rationale` says what it is for and leads to the settings. */
export async function ensurePermission(type: Kind, rationale = ''): Promise<boolean> {
  if ((await isGranted(type)) || (await requestPermission(type))) return true;
  if (!rationale || isIOS()) return false;
  const goes = await askMember({title: '温馨提示', text: rationale, ok: '我已了解并前往', cancel: '暂不使用'});
  if (goes) NativeApi.gotoSystemSetting();
  return false;
}
