/*
 * Declares the account screens twice over: `AccountRoutes` gives the parameters each one takes,
 * `accountRoutes` gives who may open it and how its module is loaded. The parameter types come in
 * through `import type`, which is erased, so naming them here loads no page. Both lists carry the
 * same names, and a new screen needs an entry in each. The first argument of `screen` is the
 * limit, the second a function that imports the page when called.
 */
import {screen} from '../../Component/lazy';
import {alertLimit, profileLimit} from '../../model/limits';
import type {Flag} from '../../util';
import type {OutsideLoginData} from './bindings/outsideLogins';
import type {VerifyCancellationParams} from './closing/VerifyCancellationAccountPage';
import type {PermissionGroupEditParams} from './groups/PermissionGroupEditPage';
import type {PwdType} from './password/PwdType';
import type {LicenseDetailParams} from './qualifications/LicenseDetailPage';
import type {RegionAddParams} from './regions/RegionAddPage';
import type {SubAccountDetailParams} from './staff/SubAccountDetailPage';
import type {SubAccountEditParams} from './staff/SubAccountEditPage';

/**
 * `object` stands for a screen that is opened without parameters. Pages can take their own props
 * from here, as the message settings do with `AccountRoutes['MessagePushSettingPage']`, so
 * changing an entry changes the page's type too.
 */
export interface AccountRoutes {
  PermissionGroupEditPage: PermissionGroupEditParams;
  /**
   * The region list passes `callback` alone to add a region, and `team_id` with it to edit one.
   */
  RegionAddPage: RegionAddParams;
  RegionListPage: object;
  SubAccountDetailPage: SubAccountDetailParams;
  SubAccountEditPage: SubAccountEditParams;
  /**
   * Has a limit of its own, 'account_statistics', where the other staff screens ask for
   * 'sub_account'.
   */
  SubAccountOverviewPage: object;
  SubAccountSetPage: object;
  CancelRealNameAuthPage: object;
  CancellationAccountPage: object;
  /** The closing was requested; a boolean, which no link can carry. */
  FinishCancellationAccountPage: {isSent?: true};
  NonCancellationAccountPage: object;
  RegisterInfoPage: object;
  VerifyCancellationAccountPage: VerifyCancellationParams;
  ChangeUserTypePage: object;
  UserTypeSetPage: object;
  /**
   * All fields are optional, so a caller names only what differs from a plain visit. The diagnosis
   * screen, for example, sends `status_type` '0' for the ID card and '1' for the business licence,
   * each with a callback that loads the rights again.
   */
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
    /**
     * Goes with `auditFail`: the flag says that the licence was turned down, this holds the
     * reason.
     */
    auditFailText?: string;
    /** The licence of whoever stands on a food permit. */
    foodAuth?: boolean;
    certificate_id?: string;
    isUpdataCertfcation?: boolean;
  };
  /**
   * Two callbacks for two moments. Code that waits for the screen to close needs
   * `authSuccessCallback` here, although the same moment is called `callback` in
   * `V1AuthenticationPage`.
   */
  NewAuthCard: {
    status_type?: Flag;
    /** Runs when the papers were sent again. */
    callback?: () => void;
    /** Runs when the screen closes. */
    authSuccessCallback?: () => void;
  };
  ChangeAuthPage: object;
  CommentVerifyAccountPage: {title?: string; tel?: string};
  /**
   * Open to everybody in the table below, while the screens where papers are handed in ask for
   * 'store_auth'.
   */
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
  /**
   * Runs when the page is left, and only if at least one switch was saved there.
   */
  MessagePushSettingPage: {callback?: () => void};
  AppPermissionManagementPage: object;
  /**
   * Limited to the owner in the table below, like `PayBiometricSwitchPage` and `ModifyPhonePage`.
   */
  PasswordSetPage: {
    type?: PwdType;
    title?: string;
    /** Runs when the password was set, or the number changed on the way. */
    callback?: () => void;
    willUnmount?: () => void;
  };
  /**
   * The callback takes the outcome as a boolean, so a caller has to look at `ok` and not take the
   * call itself for a success.
   */
  PayBiometricSwitchPage: {isFaceId?: boolean; callback?: (ok: boolean) => void};
  MyPhonePage: {callback?: () => void};
  /**
   * The callback is told whether the number changed; closing the screen without a change calls it
   * as well.
   */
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
    /**
     * Typed `unknown`, so the page has to check the shape before it reads anything from it.
     */
    allStandbyMobile?: unknown;
    /** Gets a number that was added or changed. */
    callback?: (tel?: string) => void;
  };
  LoginVerifyPage: {mobile?: string; code_auth?: string};
  /**
   * Shares its module with `AuthWebLoginPage`: this name brings `qr_code` and `type`, the other
   * `randnumber`. A change to that page has to work for both sets of parameters.
   */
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
  /**
   * Either the login data as an object or a string, so the page must tell the two apart before
   * reading fields.
   */
  ThirdBindAccountPage: {data?: OutsideLoginData | string};
}
/**
 * The imports sit inside arrow functions, so building this table loads none of the pages.
 * `alertLimit` and `profileLimit` are shared constants: `MyPhonePage` and `StandbyPhonePage` both
 * use `profileLimit`, so changing it moves both, while `ModifyPhonePage` stays with 'owner'.
 * `NormalPage` and `AuthWebLoginPage` are two names for one module.
 */
export const accountRoutes = {
  ChangeUserTypePage: screen('everybody', () => import('./identity/ChangeUserTypePage')),
  UserTypeSetPage: screen('setting_account', () => import('./identity/UserTypeSetPage')),
  V1AuthenticationPage: screen('store_auth', () => import('./verification/V1AuthenticationPage')),
  NewAuthCard: screen('store_auth', () => import('./verification/NewAuthCard')),
  ChangeAuthPage: screen('store_auth', () => import('./verification/ChangeAuthPage')),
  CommentVerifyAccountPage: screen('store_auth', () => import('./verification/CommentVerifyAccountPage')),
  AuthSuccessPage: screen('everybody', () => import('./verification/AuthSuccessPage')),
  LicenseQueryGuidePage: screen('everybody', () => import('./verification/LicenseQueryGuidePage')),
  HonestPlan: screen('everybody', () => import('./deposit/HonestPlan')),
  DepositWhyRulePage: screen('everybody', () => import('./deposit/DepositWhyRulePage')),
  UserSetupPage: screen('everybody', () => import('./settings/UserSetupPage')),
  AboutZinquo: screen('everybody', () => import('./settings/AboutZinquo')),
  MessagePushSettingPage: screen(alertLimit, () => import('./settings/MessagePushSettingPage')),
  AppPermissionManagementPage: screen('everybody', () => import('./settings/AppPermissionManagementPage')),
  PasswordSetPage: screen('owner', () => import('./password/PasswordSetPage')),
  PayBiometricSwitchPage: screen('owner', () => import('./password/PayBiometricSwitchPage')),
  MyPhonePage: screen(profileLimit, () => import('./phones/MyPhonePage')),
  ModifyPhonePage: screen('owner', () => import('./phones/ModifyPhonePage')),
  StandbyPhonePage: screen(profileLimit, () => import('./phones/StandbyPhonePage')),
  LoginVerifyPage: screen('everybody', () => import('./phones/LoginVerifyPage')),
  NormalPage: screen('everybody', () => import('./login/NormalPage')),
  AuthWebLoginPage: screen('everybody', () => import('./login/NormalPage')),
  ChangeAccountPage: screen('everybody', () => import('./login/ChangeAccountPage')),
  LicenseDetailPage: screen('everybody', () => import('./qualifications/LicenseDetailPage')),
  PlatformQualificationPage: screen('everybody', () => import('./qualifications/PlatformQualificationPage')),
  ThirdAccountPage: screen('account_bind', () => import('./bindings/ThirdAccountPage')),
  ThirdBindAccountPage: screen('everybody', () => import('./bindings/ThirdBindAccountPage')),
  PermissionGroupEditPage: screen('sub_account', () => import('./groups/PermissionGroupEditPage')),
  RegionAddPage: screen('team', () => import('./regions/RegionAddPage')),
  RegionListPage: screen('team', () => import('./regions/RegionListPage')),
  SubAccountDetailPage: screen('sub_account', () => import('./staff/SubAccountDetailPage')),
  SubAccountEditPage: screen('sub_account', () => import('./staff/SubAccountEditPage')),
  SubAccountOverviewPage: screen('account_statistics', () => import('./staff/overview/SubAccountOverviewPage')),
  SubAccountSetPage: screen('sub_account', () => import('./staff/SubAccountSetPage')),
  CancelRealNameAuthPage: screen('owner', () => import('./closing/CancelRealNameAuthPage')),
  CancellationAccountPage: screen('owner', () => import('./closing/CancellationAccountPage')),
  FinishCancellationAccountPage: screen('owner', () => import('./closing/FinishCancellationAccountPage')),
  NonCancellationAccountPage: screen('owner', () => import('./closing/NonCancellationAccountPage')),
  RegisterInfoPage: screen('everybody', () => import('./closing/RegisterInfoPage')),
  VerifyCancellationAccountPage: screen('owner', () => import('./closing/VerifyCancellationAccountPage')),
};
