import Clipboard from '@react-native-clipboard/clipboard';
import {Linking} from 'react-native';
import {NativeApi} from '../host/NativeApi';
import {toast} from '../host/toast';
import {isIOS} from '../style/sizes';

export const clipText = (text: string | number | null | undefined): void => Clipboard.setString(String(text ?? ''));

/** Copies what stands under a name and says so; there is nothing to copy in an empty text. */
export function copyAs(name: string, text: string | number | null | undefined): void {
  if (String(text ?? '') === '') return;
  clipText(text);
  toast(`${name}已复制到粘贴板`);
}

/** Whether the phone may show the app's notifications. */
export const getPushPermission = () =>
  new Promise<boolean>(resolve => NativeApi.checkPushPermission(allowed => resolve(!!allowed)));

/** The number as a phone dials it; an extension follows after a pause. */
export const regexPhoneMobile = (phone: string | number | null | undefined): string => {
  const [number = '', extension] = String(phone ?? '')
    .replace(/[\s()（）]/g, '')
    .split(/转|分机号?|[_,，|｜]|(?<=1\d{10})-/)
    .filter(Boolean);
  return number + (extension ? `,${extension}` : '');
};

/** Counts a call; nobody waits for it. */
export const call_collection = () => NativeApi.baiduMobUtil('call_phone', '拨打电话');

/**
 * Hands an address to another app of the phone; false when there is none for it. To ask beforehand would tell little: phones
 * answer only for schemes that the host has declared.
 */
export async function opensLink(address: string): Promise<boolean> {
  try {
    await Linking.openURL(address);
    return true;
  } catch {
    return false;
  }
}

/** Opens the dialler. */
export async function callMobile(phone: string | number | null | undefined): Promise<void> {
  const address = `tel:${regexPhoneMobile(phone)}`;
  if (await opensLink(address)) return call_collection();
  // An iPhone asks before it dials, and a member who decides against it has not met a missing dialler.
  if (!(await Linking.canOpenURL(address).catch(() => false))) toast(`您的设备不支持该功能，请手动拨打 ${phone ?? ''}`);
}

/** Opens the message composer. */
export async function sendSMS(phone: string): Promise<void> {
  if (!(await opensLink(`${isIOS() ? 'sms:' : 'smsto:'}${phone}`))) toast(`您的设备不支持该功能，请手动输入 ${phone}`);
}

interface FaceCheck {
  status: boolean;
  /** The face as base64, or the host's failure record. */
  data: unknown;
  msg: string;
}
const faceFailures: Record<string, string> = {
  '-1': 'AI认证授权失败，请联系客服',
  '-402': 'AI认证失败，请重新操作',
  '4': 'AI认证次数限制已达到上限，请联系客服',
  '222350': '公安网图片不存在或质量过低',
  '222351': '身份证号与姓名不匹配',
  '222352': '身份证名字格式不正确',
  '222353': '身份证号码格式不正确',
  '222354': '公安库里不存在此身份证号',
  '222361': '公安服务连接失败',
};
/** The host's face check. Never rejects. */
export const getLivingBody = () =>
  new Promise<FaceCheck>(resolve =>
    NativeApi.livingBody((ok, data) => {
      const code = String((data as {error_code?: unknown} | undefined)?.error_code ?? '');
      resolve({status: ok, data, msg: ok ? 'AI认证成功！' : (faceFailures[code] ?? `AI认证失败，错误码：${code}`)});
    }),
  );
