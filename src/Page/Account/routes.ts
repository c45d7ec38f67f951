import {lazy} from '../../Component/lazy';

export interface AccountRoutes {
  ChangeUserTypePage: object;
}
export const accountRoutes = {
  ChangeUserTypePage: lazy(() => import('./ChangeUserTypePage')),
};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const accountLater = [
  'AboutZinquo',
  'AppPermissionManagementPage',
  'AuthSuccessPage',
  'AuthWebLoginPage',
  'CancelRealNameAuthPage',
  'CancellationAccountPage',
  'ChangeAccountPage',
  'ChangeAuthPage',
  'CommentVerifyAccountPage',
  'DepositWhyRulePage',
  'HonestPlan',
  'LicenseQueryGuidePage',
  'LoginVerifyPage',
  'MessagePushSettingPage',
  'ModifyPhonePage',
  'MyPhonePage',
  'NewAuthCard',
  'NormalPage',
  'PasswordSetPage',
  'PayBiometricSwitchPage',
  'PermissionGroupEditPage',
  'PlatformQualificationPage',
  'RegionAddPage',
  'RegionListPage',
  'StandbyPhonePage',
  'SubAccountDetailPage',
  'SubAccountEditPage',
  'SubAccountOverviewPage',
  'SubAccountSetPage',
  'ThirdAccountPage',
  'UserSetupPage',
  'UserTypeSetPage',
  'V1AuthenticationPage',
] as const;
