import {lazy} from '../../Component/lazy';
import type {Flag} from '../../util';
import type {OutsideLoginData} from './bindings/outsideLogins';
import type {VerifyCancellationParams} from './closing/VerifyCancellationAccountPage';
import type {PermissionGroupEditParams} from './groups/PermissionGroupEditPage';
import type {PwdType} from './password/PwdType';
import type {LicenseDetailParams} from './qualifications/LicenseDetailPage';
import type {RegionAddParams} from './regions/RegionAddPage';
import type {SubAccountDetailParams} from './staff/SubAccountDetailPage';
import type {SubAccountEditParams} from './staff/SubAccountEditPage';

export interface AccountRoutes {
  PermissionGroupEditPage: PermissionGroupEditParams;
  RegionAddPage: RegionAddParams;
  RegionListPage: object;
  SubAccountDetailPage: SubAccountDetailParams;
  SubAccountEditPage: SubAccountEditParams;
  SubAccountOverviewPage: object;
  SubAccountSetPage: object;
  CancelRealNameAuthPage: object;
  CancellationAccountPage: object;
  FinishCancellationAccountPage: object;
  NonCancellationAccountPage: object;
  RegisterInfoPage: object;
  VerifyCancellationAccountPage: VerifyCancellationParams;
  ChangeUserTypePage: object;
  UserTypeSetPage: object;
  V1AuthenticationPage: {
    /** 1 the business licence, else the real name. */
    status_type?: Flag;
    /** Runs whenever the screen closes. */
    callback?: () => void;
    /** The real name is proved again, all of it. */
    isResetRz?: boolean;
    isResetAllRz?: boolean;
    /** '1': only the face is missing. */
    isSupplement?: string;
    /** '1': the face is compared once the papers are in. */
    isNeedFace?: string;
    /** The licence was turned down, and why. */
    auditFail?: boolean;
    auditFailText?: string;
    /** The licence of whoever stands on a food permit. */
    foodAuth?: boolean;
    certificate_id?: string;
    isUpdataCertfcation?: boolean;
  };
  NewAuthCard: {
    status_type?: Flag;
    /** The papers were sent again. */
    callback?: () => void;
    /** Runs when the screen closes. */
    authSuccessCallback?: () => void;
  };
  ChangeAuthPage: object;
  CommentVerifyAccountPage: {title?: string; tel?: string};
  AuthSuccessPage: {
    type?: Flag;
    /** 1: the member has a shop. */
    isStore?: number;
    /** Whose name stands on the permit. */
    legalRepresentative?: string;
    certificate_id?: string;
    callback?: () => void;
  };
  LicenseQueryGuidePage: {type?: Flag};
  HonestPlan: {callback?: () => void};
  DepositWhyRulePage: object;
  UserSetupPage: object;
  AboutZinquo: object;
  MessagePushSettingPage: {callback?: () => void};
  AppPermissionManagementPage: object;
  PasswordSetPage: {
    type?: PwdType;
    title?: string;
    /** The password was set, or the number changed on the way. */
    callback?: () => void;
    willUnmount?: () => void;
  };
  PayBiometricSwitchPage: {isFaceId?: boolean; callback?: (ok: boolean) => void};
  MyPhonePage: {callback?: () => void};
  ModifyPhonePage: {
    /** The member's face, checked already. */
    faceBase64?: string;
    /** Runs when the screen has closed. */
    callback?: (changed: boolean) => void;
  };
  StandbyPhonePage: {
    /** The number to change; a new one without it. */
    tel?: string;
    is_default?: Flag;
    allStandbyMobile?: unknown;
    /** Gets a number that was added or changed. */
    callback?: (tel?: string) => void;
  };
  LoginVerifyPage: {mobile?: string; code_auth?: string};
  NormalPage: {
    qr_code?: string;
    /** '3': a login was confirmed already. */
    type?: Flag;
  };
  AuthWebLoginPage: {randnumber?: string};
  ChangeAccountPage: object;
  LicenseDetailPage: LicenseDetailParams;
  PlatformQualificationPage: object;
  ThirdAccountPage: object;
  ThirdBindAccountPage: {data?: OutsideLoginData | string};
}
export const accountRoutes = {
  ChangeUserTypePage: lazy(() => import('./identity/ChangeUserTypePage')),
  UserTypeSetPage: lazy(() => import('./identity/UserTypeSetPage')),
  V1AuthenticationPage: lazy(() => import('./verification/V1AuthenticationPage')),
  NewAuthCard: lazy(() => import('./verification/NewAuthCard')),
  ChangeAuthPage: lazy(() => import('./verification/ChangeAuthPage')),
  CommentVerifyAccountPage: lazy(() => import('./verification/CommentVerifyAccountPage')),
  AuthSuccessPage: lazy(() => import('./verification/AuthSuccessPage')),
  LicenseQueryGuidePage: lazy(() => import('./verification/LicenseQueryGuidePage')),
  HonestPlan: lazy(() => import('./deposit/HonestPlan')),
  DepositWhyRulePage: lazy(() => import('./deposit/DepositWhyRulePage')),
  UserSetupPage: lazy(() => import('./settings/UserSetupPage')),
  AboutZinquo: lazy(() => import('./settings/AboutZinquo')),
  MessagePushSettingPage: lazy(() => import('./settings/MessagePushSettingPage')),
  AppPermissionManagementPage: lazy(() => import('./settings/AppPermissionManagementPage')),
  PasswordSetPage: lazy(() => import('./password/PasswordSetPage')),
  PayBiometricSwitchPage: lazy(() => import('./password/PayBiometricSwitchPage')),
  MyPhonePage: lazy(() => import('./phones/MyPhonePage')),
  ModifyPhonePage: lazy(() => import('./phones/ModifyPhonePage')),
  StandbyPhonePage: lazy(() => import('./phones/StandbyPhonePage')),
  LoginVerifyPage: lazy(() => import('./phones/LoginVerifyPage')),
  NormalPage: lazy(() => import('./login/NormalPage')),
  AuthWebLoginPage: lazy(() => import('./login/NormalPage')),
  ChangeAccountPage: lazy(() => import('./login/ChangeAccountPage')),
  LicenseDetailPage: lazy(() => import('./qualifications/LicenseDetailPage')),
  PlatformQualificationPage: lazy(() => import('./qualifications/PlatformQualificationPage')),
  ThirdAccountPage: lazy(() => import('./bindings/ThirdAccountPage')),
  ThirdBindAccountPage: lazy(() => import('./bindings/ThirdBindAccountPage')),
  PermissionGroupEditPage: lazy(() => import('./groups/PermissionGroupEditPage')),
  RegionAddPage: lazy(() => import('./regions/RegionAddPage')),
  RegionListPage: lazy(() => import('./regions/RegionListPage')),
  SubAccountDetailPage: lazy(() => import('./staff/SubAccountDetailPage')),
  SubAccountEditPage: lazy(() => import('./staff/SubAccountEditPage')),
  SubAccountOverviewPage: lazy(() => import('./staff/overview/SubAccountOverviewPage')),
  SubAccountSetPage: lazy(() => import('./staff/SubAccountSetPage')),
  CancelRealNameAuthPage: lazy(() => import('./closing/CancelRealNameAuthPage')),
  CancellationAccountPage: lazy(() => import('./closing/CancellationAccountPage')),
  FinishCancellationAccountPage: lazy(() => import('./closing/FinishCancellationAccountPage')),
  NonCancellationAccountPage: lazy(() => import('./closing/NonCancellationAccountPage')),
  RegisterInfoPage: lazy(() => import('./closing/RegisterInfoPage')),
  VerifyCancellationAccountPage: lazy(() => import('./closing/VerifyCancellationAccountPage')),
};
