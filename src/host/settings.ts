import {NativeModules} from 'react-native';
import type {HostSettings} from './HostApi';

/** A value that the host is built with (`ZinquoSettings`), else the one given here. */
export const setting = (name: string, otherwise: string): string =>
  (NativeModules.ZinquoSettings as HostSettings | undefined)?.[name] ?? otherwise;

export const zq_api_url = setting('zq_api_url', 'https://api.zinquo.example');
export const zq_web_url = setting('zq_web_url', 'https://m.zinquo.example');
/** Folder of the platform's static resources. */
export const zq_static_oss_url = setting('zq_static_oss_url', 'https://static.zinquo.example/app_static/');
/** Folder of the app's remote pictures. */
export const zq_img_static_url = setting('zq_img_static_url', 'https://static.zinquo.example/app_img/');
export const hy_static_oss_url = setting('hy_static_oss_url', 'https://static.zinquo.example/hy_static/');
export const hy_api_url = setting('hy_api_url', 'https://academy.zinquo.example/');
export const hy_test_api_url = setting('hy_test_api_url', 'https://academy-test.zinquo.example/');
export const IM_WEB_HOST = setting('IM_WEB_HOST', 'https://im.zinquo.example/');
/**
 * The running script version, sent with every request: when the bundle was built, as yyyyMMddHHmm. `npm run bundle` writes it
 * there; the browser and the tests have none.
 */
export const codePushVersion = (globalThis as {BUNDLE_VERSION?: string}).BUNDLE_VERSION ?? '202701010900';

/** Where shops are looked for while nobody has told a place: the middle of the platform's home city. */
export const homePosition = {
  x_axis: setting('home_x_axis', '120.155070'),
  y_axis: setting('home_y_axis', '30.274085'),
};

/** Customer service. */
export const zq_service_phone = setting('zq_service_phone', '400-000-0000');

// Texts that the app links to
const agreement = (name: string) => setting(name, `${zq_web_url}/agreement/${name}.html`);
export const app_user_protocol_url = agreement('app_user_protocol_url');
export const app_privacy_agreement_url = agreement('app_privacy_agreement_url');
export const app_deal_protocol_url = agreement('app_deal_protocol_url');
export const app_service_protocol_url = agreement('app_service_protocol_url');
export const app_userinfo_gather_url = agreement('app_userinfo_gather_url');
export const app_third_share_url = agreement('app_third_share_url');
export const app_third_sdk_url = agreement('app_third_sdk_url');
export const app_cv_sign_protocol_url = agreement('app_cv_sign_protocol_url');
export const app_flower_design_delivery_protocol_url = agreement('app_flower_design_delivery_protocol_url');
export const app_flower_design_delivery_protocol_url_debug = agreement('app_flower_design_delivery_protocol_url_debug');
export const zq_privacy_policy = agreement('zq_privacy_policy');
export const hc_supplier_protocol_url = agreement('hc_supplier_protocol_url');

const page = (name: string, path: string) => setting(name, `${zq_web_url}/${path}`);
/** The number of a rule follows directly. */
export const zq_un_rule_url = page('zq_un_rule_url', 'rule/');
export const zq_cute_hand_url = page('zq_cute_hand_url', 'help/assistant.html');
export const zq_hc_dec_rule_url = page('zq_hc_dec_rule_url', 'rule/deduction');
export const zq_third_party_order_import_url = page('zq_third_party_order_import_url', 'h5/order-import.html');
export const zq_invoice_rule = page('zq_invoice_rule', 'rule/invoice');
export const zq_invoice_Introduction = page('zq_invoice_Introduction', 'help/invoice-introduction.html');
export const zq_invoice_pic = page('zq_invoice_pic', 'help/invoice-steps.html');
export const zq_teach_invoice = page('zq_teach_invoice', 'help/invoice-guide.html');
export const zq_open_invoice_url = setting('zq_open_invoice_url', `${zq_static_oss_url}open_invoice.mp4`);
export const store_outtime_operation_url = page('store_outtime_operation_url', 'help/business-hours.html');
/** Where learners say that they have studied today. */
export const academy_check_in_url = page('academy_check_in_url', 'h5/wap/hy_clockIn/index.html');
export const join_org_url = page('join_org_url', 'help/join-academy.html');
export const hc_after_rule_url = () => page('hc_after_rule_url', 'rule/mall-after-sale');
export const zq_omni_channel_url = () => page('zq_omni_channel_url', 'h5/omni-channel.html');
/** The main web project, where the platform does not offer it for download. */
export const main_project_url = page('main_project_url', 'projects/new_zinquo/index.html');
export const saas_unread_count = page('saas_unread_count', 'h5/wap/zq_nk_im/index.html');
export const zq_app_download_url = page('zq_app_download_url', 'download/index.html');
/** Shows how to get the companion app that manages a shop's orders. */
export const tallyo_download_url = page('tallyo_download_url', 'help/tallyo-download.html');
// What addresses of the academy's and the mall's web pages have in common
export const academy_host_marker = setting('academy_host_marker', 'academy.');
export const mall_host_marker = setting('mall_host_marker', 'mall.');
export const zq_app_logo120_url = setting('zq_app_logo120_url', `${zq_static_oss_url}zinquo_logo_120.png`);
/** Contract and rules of the selected shops. */
export const quality_store_join_url = page('quality_store_join_url', 'h5/contract/quality.html');
export const quality_store_rule_url = page('quality_store_rule_url', 'rule/quality-store');

// Web pages beside the platform's main site
export const HyH5Url = setting('HyH5Url', 'https://academy.zinquo.example/h5/');
export const hc_web_url = setting('hc_web_url', 'https://mall.zinquo.example');
export const zq_forum_url = setting('zq_forum_url', 'https://bbs.zinquo.example');
/** Takes a recharge out of a web page. */
export const app_recharge_url = setting('app_recharge_url', `${hy_api_url}flower.buy.apprecharge`);
/** The mobile site of the sister brand; its front page leads back into the app. */
export const sister_site_url = setting('sister_site_url', 'https://m.sister.example');
/** Live rooms of the outside streaming service begin with this. */
export const live_room_url = setting('live_room_url', 'https://live.example/room/');
export const short_video_scheme = setting('short_video_scheme', 'shortvideo://');

// Mini programs by their ids
export const MINI_PROGRAM_MICRO = setting('MINI_PROGRAM_MICRO', 'zinquo-micro-store');
export const MINI_PROGRAM_NAME_FLOWER = setting('MINI_PROGRAM_NAME_FLOWER', 'zinquo-flower');
export const MINI_PROGRAM_NAME_FLOWER_SUPPLIER = setting('MINI_PROGRAM_NAME_FLOWER_SUPPLIER', 'zinquo-flower-supplier');
export const HyOrginalId = setting('HyOrginalId', 'zinquo-academy');

// A partner brand's programmes for shops: its office, which only the host knows, a film of its people, and the contracts on the web
export const corvane_office_address = setting('corvane_office_address', '');
export const corvane_team_video_url = setting('corvane_team_video_url', `${zq_static_oss_url}corvane_team.mp4`);
export const short_video_contract_url = page('short_video_contract_url', 'h5/wap/zq_douyin_sign/index.html');
export const direct_sale_contract_url = page('direct_sale_contract_url', 'h5/wap/cvzm_wap/contract.html');
