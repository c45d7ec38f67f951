/*
 * Holds the tours as lists of pictures and picks the one that fits a role and the member's home.
 * The lists are built once, when the module loads, and their order is the order in which the
 * pictures appear. `guideOf` is the way in: a new user gets one tour whatever his home, the other
 * roles have a pair to choose from.
 */
import {imageUrl} from '../../../host/images';
import {NewUserType} from '../../../model/newUserType';
import type {UserType} from '../../../model/userType';
import * as s from '../../../style';

/** One picture of a guide, and where on the screen its button for the next one lies. */
export interface GuideStep {
  url: string;
  /**
   * `RoleChoiceModal` lays its touch area 20 above this value and starts it exactly at `left`.
   */
  top: number;
  left: number;
}
/**
 * The text is part of the picture's file name, so changing a single character here asks for
 * another file. The position is given for a screen of 375 by 812 and scaled to the real one: at
 * 414 by 896, `left` is about 141 and `top` about 574.
 */
const step = (name: string, text: string): GuideStep => ({
  url: imageUrl(`guide/${name}~${text}.png`),
  top: (520 * s.SCREEN_HEIGHT) / 812,
  left: (128 * s.SCREEN_WIDTH) / 375,
});

// The tours for members of the earlier app's home, and those for the homes of today.
const receive_step = [
  step('store-order', '接订单|附近花店发布的订单|都在“接单”里'),
  step('store-price', '价格可以商量|觉得价格偏低时|先报价再接单'),
  step('store-camera', '上传实物图|花束做好后拍三张照片|发单花店审核后配送'),
  step('store-courier', '配送|自己送或呼叫骑手|都在订单里选择'),
  step('store-wallet', '收款|对方确认收货后|货款自动进入余额'),
  step('store-shield', '诚信保证金|缴纳保证金|可接更多订单'),
];
const new_receive_step = [
  step('shop-order', '首页接单|点“接单”|马上查看附近订单'),
  step('shop-material', '买花材|首页下方是同城花材|离店近，价格低'),
];
const release_step = [
  step('dealer-place', '下订单|填写收花人和花束|全国花店为您配送'),
  step('dealer-shop', '找花店|按城市挑选花店|也可以指定花店接单'),
  step('dealer-clock', '跟进订单|接单、制作、配送|每一步都有提醒'),
  step('dealer-photo', '审核花图|满意后再配送|不满意可以要求修改'),
  step('dealer-invoice', '开具发票|订单完成后|可向花店申请发票'),
];
const new_release_step = [
  step('release-place', '首页下单|点“下订单”|花店最快1秒接单'),
  step('release-data', '行情数据|首页下方是花价|和各地配送难度'),
];
const supplier_step = [
  step('supplier-goods', '发布商品|选择品类、规格和价格|审核后即可售卖'),
  step('supplier-delivery', '发货设置|设置运费、起送价|和配送范围'),
  step('supplier-order', '处理订单|待发货的订单|都在“订单管理”里'),
  step('supplier-coupon', '优惠券和团购|发优惠券、开团购|吸引更多花店'),
  step('supplier-data', '经营数据|热销花材和价格走势|首页随时查看'),
];
const new_supplier_step = [
  step('supplier-home-order', '订单一目了然|报价、发货和售后|首页直接进入'),
  step('supplier-home-publish', '发布|点中间的按钮|发布商品或团购'),
  step('supplier-home-trend', '花材行情|首页下方是热销花材|的价格和销量'),
];
const hyTeacher_step = [
  step('florist-lesson', '学花艺|课程、合集和直播|随时开始学习'),
  step('florist-upload', '上传课程|分享您的作品|还能获得收益'),
  step('florist-team', '培训报名|线下课程|在首页报名'),
  step('florist-teacher', '成为花艺师|完成认证后|展示您的主页'),
];
const hyTeacher_new_step = [
  step('teacher-lesson', '我的课程|首页查看课程|和学习人数'),
  step('teacher-upload', '上传课程|点中间的按钮|上传新课程'),
  step('teacher-order', '接鲜花订单|手艺也能接单|在首页进入接单池'),
];
const hyOrg_step = [
  step('org-auth', '机构认证|认证通过后|即可发布招生'),
  step('org-team', '管理机构|花艺师、学员和课程|都在首页'),
];
const hyOrg_new_step = [
  step('org-enroll', '发布招生|点中间的按钮|填写课程和时间'),
  step('org-home-team', '我的招生|报名情况|首页随时查看'),
];
/**
 * Has no second version; `guideOf` returns it before it looks at the home.
 */
const new_user_step = [
  step('tourist-flower', '欢迎来到Zinquo|接订单、买花材、学花艺|一个应用就够了'),
  step('newstore-store', '开通花店|填写门店资料|完成认证后即可接单'),
  step('newstore-gift', '新人专区|点右侧的礼物|领取新手奖励'),
];

/**
 * The first list of a pair is for the home OLDER, the second for every other home: HyOrg gets
 * `hyOrg_step` on OLDER and `hyOrg_new_step` elsewhere. The record type demands a pair for each
 * role but NewUser. A role that still isn't found at run time gives an empty list, and the modal
 * then shows the choice of roles.
 */
const tours: Record<Exclude<NewUserType, 'NewUser'>, [older: GuideStep[], newer: GuideStep[]]> = {
  Receiver: [receive_step, new_receive_step],
  Releaser: [release_step, new_release_step],
  Supplier: [supplier_step, new_supplier_step],
  HyTeacher: [hyTeacher_step, hyTeacher_new_step],
  HyOrg: [hyOrg_step, hyOrg_new_step],
};

/** The guide for a role, as it fits the home that the member sees. */
export const guideOf = (type: NewUserType, userType: UserType): GuideStep[] =>
  type === NewUserType.NewUser ? new_user_step : (tours[type]?.[userType === 'OLDER' ? 0 : 1] ?? []);
