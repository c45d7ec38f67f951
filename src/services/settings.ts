import {setting} from '../host/settings';
import {isIOS} from '../style/sizes';

// Keys and secrets come from the host that the app is built into; none is written here.
export const BAIDU_CLIENT_ID = setting('baidu_client_id', '');
export const BAIDU_CLIENT_SECRET = setting('baidu_client_secret', '');
export const BAIDU_CENSOR_CLIENT_ID = setting('baidu_censor_client_id', '');
export const BAIDU_CENSOR_CLIENT_SECRET = setting('baidu_censor_client_secret', '');
export const baidu_api_url = setting('baidu_api_url', 'https://recognition.zinquo.example');
export const dashscope_api_url = setting('dashscope_api_url', 'https://vision.zinquo.example');

/** Where videos go, piece by piece. */
export const video_upload_url = setting('video_upload_url', 'https://video.zinquo.example/upload');

export const tly_app_package = setting('tly_app_package', 'example.zinquo.orders');
export const tly_app_download_url = setting('tly_app_download_url', 'https://m.zinquo.example/download/orders.html');
export const ios_tly_app_market_download_url = setting(
  'ios_tly_app_market_download_url',
  'https://apps.zinquo.example/orders',
);

// Channels of the app's script updates
export const iOSCodePushKey = setting('iOSCodePushKey', 'ios-regular');
export const androidCodePushKey = setting('androidCodePushKey', 'android-regular');
export const iOSBetaCodePushKey = setting('iOSBetaCodePushKey', 'ios-beta');
export const androidBetaCodePushKey = setting('androidBetaCodePushKey', 'android-beta');
/** The regular channel of this phone. */
export const codePushKey = isIOS() ? iOSCodePushKey : androidCodePushKey;

/** This app's own page in the phone's store. */
export const zq_app_package = setting('zq_app_package', 'example.zinquo.app');
export const zq_app_store_url = setting('zq_app_store_url', 'https://apps.zinquo.example/zinquo');

/** Member ids under which the platform itself chats. */
export const official_im_accounts = setting('official_im_accounts', '1,2,3');
/** By this text the scanner knows the code of a payment at the computer. */
export const Scan_Pc_Pay_Code = setting('Scan_Pc_Pay_Code', 'zinquo_pc_pay');
/** Where learners reach the academy. */
export const ZURIV_WX = setting('ZURIV_WX', 'zinquo_academy');
/** Any number may be somebody's: without one from the host there is none. */
export const ZURIV_QQ = setting('ZURIV_QQ', '');

// Where whoever calls a privacy number registers with the operator
export const identity_trust_url = setting('identity_trust_url', 'https://identity.zinquo.example');
export const identity_transaction_id = setting('identity_transaction_id', '0'.repeat(32));
export const identity_platform_id = setting('identity_platform_id', '1000000000001');
/** Shows where a parcel is. */
export const express_tracking_url = setting('express_tracking_url', 'https://express.zinquo.example');

// What scanned codes may lead to
/** Hosts of the links with which customers share the coupons of short-video platforms. */
export const short_video_share_hosts = setting('short_video_share_hosts', 'v.shortvideo.example,v.quickvideo.example');
/** The platform's own domain. */
export const platform_domain = setting('platform_domain', 'zinquo.example');
/** The mall's test shop. */
export const mall_test_host = setting('mall_test_host', 'shop-test.mall.zinquo.example');
export const mall_staging_host = setting('mall_staging_host', 'staging.mall.zinquo.example');
/** The code of the platform's official account. */
export const official_account_picture = setting(
  'official_account_picture',
  'static.zinquo.example/app_static/wx_official_account.png',
);
export const academy_phone = setting('academy_phone', '400-000-0001');
export const academy_social = setting('academy_social', 'Zinquo学院');
