/*
 * Holds, by route name, the parameters with which the tour opens the Account screens.
 */
import type {AccountRoutes} from '../../../src/Page/Account/routes';
import type {Usual} from '../tour';

/**
 * Flags keep the kind their screen is given: `is_default` is the string '0', but `isStore` is the
 * number 1. `third_avatar` is percent-encoded, so 'a%20b' stands for 'a b'.
 */
export const usual: Usual<AccountRoutes> = {
  V1AuthenticationPage: {status_type: 1},
  AuthSuccessPage: {type: 3, isStore: 1, legalRepresentative: '江初芽', certificate_id: '1'},
  PasswordSetPage: {type: 'pay', title: '设置支付密码'},
  StandbyPhonePage: {tel: '13900000001', is_default: '0'},
  LoginVerifyPage: {mobile: '13800000001', code_auth: 'a'},
  NormalPage: {type: '1', qr_code: 'a'},
  AuthWebLoginPage: {randnumber: '845120'},
  CommentVerifyAccountPage: {title: '验证账号', tel: '13800000001'},
  SubAccountDetailPage: {account_id: '62'},
  SubAccountEditPage: {account_id: '62'},
  RegionAddPage: {team_id: '91'},
  PermissionGroupEditPage: {group_id: '82', canEdit: '0'},
  VerifyCancellationAccountPage: {title: '注销账号', tel: '13800000001'},
  FinishCancellationAccountPage: {isSent: true},
  LicenseDetailPage: {title: '营业执照', type: 0},
  ThirdBindAccountPage: {data: {third_type: '2', third_avatar: 'a%20b'}},
};
