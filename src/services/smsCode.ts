import type {Captcha} from '../host/HostApi';
import {NativeApi} from '../host/NativeApi';
import {toast} from '../host/toast';

/** What some codes are for. */
export const SmsScene = {loginPassword: '1', payPassword: '3', forgottenPassword: '4'} as const;
export type SmsScene = (typeof SmsScene)[keyof typeof SmsScene];

/**
 * Shows the phone's captcha; once it is passed, the host has a code sent to the number. Gives the captcha's token, '' when
 * there is none, and nothing when no code is on its way.
 */
export const sendSmsCode = (mobile: string, scene?: SmsScene): Promise<string | undefined> =>
  new Promise(resolve => {
    const done = (answer: (Captcha & {data?: {code_auth?: string}}) | null) => {
      if (String(answer?.status) !== '1') return resolve(undefined);
      toast(answer?.msg || '发送成功');
      resolve(answer?.code_auth ?? answer?.data?.code_auth ?? '');
    };
    if (scene) NativeApi.geetestVerifyWithMobile(mobile, scene, done);
    else NativeApi.geetestVerify(mobile, done);
  });
