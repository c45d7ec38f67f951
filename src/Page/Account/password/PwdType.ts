import {SmsScene} from '../../../services/smsCode';

export const PwdType = {PAY: 'pay', LOGIN: 'login', FIND_LOGIN: 'findLoginPwd'} as const;
export type PwdType = (typeof PwdType)[keyof typeof PwdType];

/** What each password needs: the code's scene and the path that takes it. */
export const passwordKinds = {
  [PwdType.PAY]: {scene: SmsScene.payPassword, path: 'user/pay_password_mobile'},
  [PwdType.LOGIN]: {scene: SmsScene.loginPassword, path: 'user/edit_password_mobile'},
  [PwdType.FIND_LOGIN]: {scene: SmsScene.forgottenPassword, path: 'login/find_password'},
} as const;

type Strength = 'weak' | 'middle' | 'strong';
/** Grades what is typed, not what may be saved. */
export function strengthOf(password: string): Strength {
  const kinds = [/[A-Za-z]/, /\d/, /[^A-Za-z\d_]/].filter(kind => kind.test(password)).length;
  if (password.length < 6 || !kinds) return 'weak';
  return kinds === 3 ? 'strong' : 'middle';
}
