import {type LimitCode, limitCodes, type Who} from '../../../src/model/limits';
import type {Member, SubAccount} from '../members/records';
import {world} from '../world';

/** What an owner sees of each right. */
const names: Partial<Record<LimitCode, string>> = {
  account_bind: '账号与绑定',
  account_statistics: '账号概况',
  bond: '保证金',
  buy_flowers: '购买花材',
  buyer: '下单管理',
  channel_analysis: '下单统计',
  dy_analysis: '团购统计',
  dy_order: '团购订单',
  finance: '资金明细',
  flowers_sell: '帮卖花材',
  goods: '商品管理',
  grab_order: '抢单与报价',
  hs_circle: '花商圈',
  hy_lession_manage: '课程管理',
  hy_lession_upload: '上传课程',
  hy_org: '机构管理',
  hy_org_income: '机构收益',
  hy_org_lession: '机构课程',
  hy_org_recruit: '招生管理',
  hy_org_student: '学员管理',
  hy_org_teacher: '花艺师管理',
  hy_teacher: '我的收益',
  im_msg: '聊天消息',
  intelligent: '智能派单',
  invoice: '申请发票',
  member_black: '不合作店铺',
  member_dy_store: '短视频店铺',
  member_setting_info: '个人资料',
  member_smart: '智能下单',
  member_three_store: '外部店铺',
  my_price: '我的报价',
  my_shop: '我的微店',
  order: '录入订单',
  org_edit_avatar: '机构头像',
  org_edit_org_info: '机构资料',
  org_member_black: '学员黑名单',
  place_order: '发布订单',
  predeposit: '余额充值',
  release_idle: '发布闲置花材',
  sales_flowers: '卖出的花材',
  seller: '接单管理',
  seller_invoice: '开具发票',
  setting_account: '账号设置',
  store: '查找花店',
  store_addprice_timeout: '报价有效期',
  store_analysis: '接单统计',
  store_auth: '店铺认证',
  store_business_status: '营业状态',
  store_consume_code: '核销团购券',
  store_credit_point: '信用分',
  store_custom_order_notify: '接单提醒',
  store_hy_data: '花艺数据',
  store_invoice_service: '开票助手',
  store_jst: '优先抢单',
  store_member_black: '不合作店铺',
  store_msg_remind: '消息提醒',
  store_order_notify_area: '订单推送区域',
  store_ps_auth: '配送平台授权',
  store_ps_user: '配送员管理',
  store_sem: '竞价霸榜',
  store_service_invoice: '服务费发票',
  store_setting: '店铺资料',
  store_violation: '违规记录',
  store_wait_invoice: '待开发票',
  sub_account: '子账号设置',
  supplier_analysis: '经营数据',
  supplier_goods: '花材商品',
  supplier_order: '供货订单',
  supplier_tools: '店铺工具',
  team: '区域管理',
  three_placeorder: '外部订单',
  unable_elivery_address: '不配送地址',
  withdrawal: '余额提现',
  withdrawal_account: '提现账户',
  zuriv_edit_teacher_info: '花艺师资料',
  zuriv_train_apply: '我的报名',
};

type Group = [key: string, name: string, codes: readonly LimitCode[]];
const phoneNames = {
  app_store: '接单花店',
  app_member: '下单花店',
  app_supplier: '花材批发商',
  app_zuriv_org: '培训机构',
  app_zuriv: '花艺师',
};
const phone = Object.entries(phoneNames).map(([key, name]): Group => {
  const codes = limitCodes.byRole[key as keyof typeof phoneNames];
  // Whoever works for a school needs the same right to its lessons as one who works for a florist.
  return [key, name, key === 'app_zuriv_org' ? [...codes, 'hy_lession_manage'] : codes];
});
/** The shop's menu on the computer is one list in which each group begins with its own code. */
const computerNames: Record<string, string> = {
  financial: '财务管理',
  placeorder: '下单管理',
  acceptorder: '接单管理',
  zuriv: '花艺课程',
  zuriv_org: '培训机构',
};
const computer = Object.entries(computerNames).map(([key, name]): Group => {
  const rest = limitCodes.shopMenu.slice(limitCodes.shopMenu.indexOf(key as LimitCode) + 1);
  const end = rest.findIndex(code => code in computerNames);
  return [key, name, end < 0 ? rest : rest.slice(0, end)];
});

const roles = [
  {id: '1', key: 'place', name: '下单花店', identity: 'RELEASE', child: ['app_member', 'financial', 'placeorder']},
  {id: '2', key: 'accept', name: '接单花店', identity: 'RECEIVE', child: ['app_store', 'financial', 'acceptorder']},
  {id: '3', key: 'supplier', name: '花材批发商', identity: 'SUPPLIER', child: ['app_supplier', 'financial']},
  {id: '4', key: 'org', name: '培训机构', identity: 'HYORG', child: ['app_zuriv_org', 'financial', 'zuriv_org']},
  {id: '5', key: 'teacher', name: '花艺师', identity: 'HYTEACHER', child: ['app_zuriv', 'financial', 'zuriv']},
];
/** What the staff of a member can work as. */
export const rolesOf = ({identities}: Member) =>
  roles.map(({identity, ...role}) => ({...role, is_open: identities.includes(identity) ? '1' : '0'}));

/** The menus of both clients with the ticks that the pairs "group|code" stand for. */
export function rightTrees(applimits: readonly string[], pclimits: readonly string[]) {
  const tree = (groups: Group[], pairs: readonly string[]) =>
    groups.map(([key, name, codes]) => ({
      key,
      name,
      checked: 0,
      child: codes.map(c => ({c, name: names[c] ?? c, checked: pairs.includes(`${key}|${c}`) ? 1 : 0})),
    }));
  return {applimits: tree(phone, applimits), pclimits: tree(computer, pclimits)};
}
const known = new Set([...phone, ...computer].flatMap(([key, , codes]) => codes.map(code => `${key}|${code}`)));
export const isRight = (pair: string) => known.has(pair);

/** The permission group that an account works under; none after it was deleted. */
export const groupOf = (account?: SubAccount) =>
  account &&
  world.groups.find(({group_id, member_id}) => group_id === account.group_id && member_id === account.member_id);

/** Whether an employee has a right, or one of several. What the owner has unticked counts from the next request on. */
export function holds(account: SubAccount, who: Who): boolean {
  const held = groupOf(account)?.applimits ?? [];
  return [who].flat().some(code => code === 'everybody' || held.some(pair => pair.endsWith(`|${code}`)));
}
