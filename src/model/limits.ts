// What a sub-account may be allowed to do. The code is the name that the servers use for the right.
const shopMenu = [
  'base',
  'personal_certification',
  'store_setting',
  'business_qualification',
  'account_security',
  'sub_account',
  'tools',
  'transfer_order',
  'member_black',
  'store_not_cooperative',
  'financial',
  'finance',
  'predeposit',
  'withdrawal',
  'bond',
  'withdrawal_account',
  'invoice',
  'placeorder',
  'buyer',
  'order',
  'goods',
  'three_placeorder',
  'member_smart',
  'store',
  'channel_analysis',
  'intelligent',
  'unable_elivery_address',
  'account_statistics',
  'team',
  'acceptorder',
  'seller',
  'my_price',
  'dy_order',
  'dy_analysis',
  'seller_invoice',
  'zuriv',
  'hy_lession_upload',
  'hy_lession_manage',
  'hy_teacher',
  'zuriv_org',
  'hy_org',
  'hy_org_teacher',
  'hy_org_recruit',
  'hy_org_student',
  'hy_org_lession',
  'hy_org_income',
] as const;
const byRole = {
  app_store: [
    'store_custom_order_notify',
    'store_order_notify_area',
    'store_auth',
    'store_setting',
    'account_bind',
    'store_addprice_timeout',
    'store_credit_point',
    'predeposit',
    'withdrawal',
    'bond',
    'finance',
    'store_analysis',
    'seller',
    'my_shop',
    'store_jst',
    'store_sem',
    'buy_flowers',
    'store_hy_data',
    'store_member_black',
    'store_ps_user',
    'store_violation',
    'store_consume_code',
    'dy_order',
    'store_ps_auth',
    'setting_account',
    'hs_circle',
    'store_service_invoice',
    'store_invoice_service',
    'store_wait_invoice',
    'store_business_status',
    'store_msg_remind',
    'im_msg',
    'grab_order',
  ],
  app_member: [
    'member_setting_info',
    'account_bind',
    'buyer',
    'predeposit',
    'withdrawal',
    'bond',
    'finance',
    'channel_analysis',
    'store',
    'member_black',
    'member_three_store',
    'member_dy_store',
    'goods',
    'sub_account',
    'account_statistics',
    'team',
    'hs_circle',
    'invoice',
    'my_shop',
    'im_msg',
    'place_order',
  ],
  app_supplier: [
    'account_bind',
    'predeposit',
    'withdrawal',
    'bond',
    'finance',
    'supplier_order',
    'supplier_analysis',
    'supplier_goods',
    'supplier_tools',
    'hs_circle',
    'seller',
    'buyer',
    'release_idle',
    'sales_flowers',
    'flowers_sell',
    'my_shop',
    'im_msg',
  ],
  app_zuriv_org: [
    'account_bind',
    'org_edit_avatar',
    'org_edit_org_info',
    'hy_org_recruit',
    'hy_org_lession',
    'predeposit',
    'withdrawal',
    'bond',
    'finance',
    'hy_teacher',
    'hy_org_teacher',
    'hy_org_student',
    'hs_circle',
    'seller',
    'buyer',
    'release_idle',
    'sales_flowers',
    'buy_flowers',
    'flowers_sell',
    'org_member_black',
    'my_shop',
    'im_msg',
  ],
  app_zuriv: [
    'account_bind',
    'zuriv_edit_teacher_info',
    'hy_lession_manage',
    'zuriv_train_apply',
    'predeposit',
    'withdrawal',
    'bond',
    'finance',
    'hy_teacher',
    'hs_circle',
    'seller',
    'buyer',
    'release_idle',
    'sales_flowers',
    'buy_flowers',
    'flowers_sell',
    'my_shop',
    'im_msg',
  ],
} as const;

type RoleCode = keyof typeof byRole;
export type LimitCode = RoleCode | (typeof byRole)[RoleCode][number] | (typeof shopMenu)[number];

/**
 * Whom something is open to: employees with this right, or with one of several; everybody; or the owner alone.
 */
export type Who = LimitCode | LimitCode[] | 'everybody' | 'owner';
/** What an employee reads who lacks a right. */
export const NO_LIMIT = '您暂无该功能权限，请联系主账号开通';

/** Every code, the shop's menu first, then role by role. */
export const limitCodes: {shopMenu: readonly LimitCode[]; byRole: Record<RoleCode, readonly LimitCode[]>} = {
  shopMenu,
  byRole,
};

// Several rights that lead to the same thing: one of them suffices.
/** To end the work with another shop for all of one's own, on either side. */
export const blockingLimit: LimitCode[] = ['store_member_black', 'member_black'];
/** To place orders. */
export const placingLimit: LimitCode[] = ['place_order', 'buyer'];
/** To pay for them too; whoever works on taken orders passes some of them on. */
export const payingLimit: LimitCode[] = [...placingLimit, 'seller'];
/** To see orders, on either side. */
export const orderLimit: LimitCode[] = ['seller', 'buyer'];
/** To take orders: what the shop has offered and was assigned, and whom to call about it. */
export const takingLimit: LimitCode[] = ['grab_order', 'seller'];
/** To work on what was sold at the mall, as a wholesaler or as a shop with flowers left over. */
export const sellingLimit: LimitCode[] = ['supplier_order', 'sales_flowers'];
/** To see the balance. */
export const balanceLimit: LimitCode[] = ['predeposit', 'withdrawal', 'bond', 'finance'];
/** To pay from the balance. Not all of them may read how much is there. */
export const spendingLimit: LimitCode[] = [...balanceLimit, ...payingLimit];
export const statisticsLimit: LimitCode[] = ['store_analysis', 'channel_analysis'];
/** To issue the invoices that a shop owes. */
export const issuingLimit: LimitCode[] = ['seller_invoice', 'store_wait_invoice'];
/** To choose what the member is told of, and to read what it was told. */
export const alertLimit: LimitCode[] = ['store_msg_remind', 'store_custom_order_notify'];
/** To edit the profile of the member or of the shop. */
export const profileLimit: LimitCode[] = ['member_setting_info', 'store_setting'];
/** To show the certificate of a class on the shop's page. */
export const certificateLimit: LimitCode[] = ['zuriv_train_apply', ...profileLimit];
/** To change the avatar, which is the shop's too: one right of each role suffices. */
export const avatarLimit: LimitCode[] = [...profileLimit, 'org_edit_avatar', 'zuriv_edit_teacher_info'];
