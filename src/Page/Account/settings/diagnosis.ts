import {AppPMType as Permission} from '../../../host/HostApi';
import {isIOS} from '../../../style/sizes';

/** A test push whose request got no answer. */
export const TESTED_PERHAPS = '网络不稳定，没有收到结果，测试推送可能已经发出';

/** Permissions of the phone, and what else the diagnosis looks at. */
export const AppPMType = {
  ...Permission,
  NETWORK: 11,
  NETWORK_DATA: 12,
  OPEN_STORE: 21,
  OPEN_JST: 22,
  MARGIN_PAY: 23,
  AUTH_ID_CARD: 24,
  STORE_LOCATION: 25,
  BUY_ORDER_AREA: 26,
  AUTH_BUSINESS: 27,
} as const;

export const PermissionCheckState = {DISABLE: '0', ENABLE: '1', CHECKING: '2', ERROR: '3'} as const;
export type PermissionCheckState = (typeof PermissionCheckState)[keyof typeof PermissionCheckState];

export const permissions = () => {
  const album = isIOS() ? '相册' : '手机存储';
  return [
    {name: '相机权限', type: Permission.CAMERA, desc: '当您上传花束实拍图时，Zinquo需要获取您的相机权限'},
    {
      name: `${album}权限`,
      type: Permission.ALBUM,
      desc: `当您需要保存Zinquo客服微信二维码到本地相册时，Zinquo需要获取您的${album}权限`,
    },
    {
      name: '通讯录权限',
      type: Permission.CONTACTS,
      desc: '当您需要通过本地通讯录快捷添加收货人信息时，Zinquo需要获取您的手机通讯录权限',
    },
    {
      name: '精确位置权限',
      type: Permission.LOCATION,
      desc: '当您设置店铺地址时，Zinquo需要获取您的店铺位置，便于系统为您推送更多附近订单',
    },
  ];
};

/** What decides whether orders reach the member: the server's flag, the question, and what can be done about a no. */
export const orderRights = [
  {kind: AppPMType.OPEN_STORE, flag: 'is_store', name: '是否是店铺', action: '立即开通'},
  {kind: AppPMType.AUTH_ID_CARD, flag: 'is_real_name', name: '是否实名认证', action: '立即认证'},
  {kind: AppPMType.AUTH_BUSINESS, flag: 'is_store_auth', name: '是否营业执照认证', action: '立即认证', ofShop: true},
  {kind: AppPMType.MARGIN_PAY, flag: 'is_store_deposit', name: '是否缴纳诚信保证金', action: '立即缴纳', ofShop: true},
  {kind: AppPMType.OPEN_JST, flag: 'is_jisutui', name: '是否开通优先抢单', action: '立即开通', ofShop: true},
  {kind: AppPMType.STORE_LOCATION, flag: 'is_location', name: '是否设置店铺定位', action: '立即设置', ofShop: true},
] as const;
export type OrderRight = (typeof orderRights)[number];
