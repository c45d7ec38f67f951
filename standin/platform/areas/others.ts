/*
 * Gives fixed first answers to requests about invoices, the mall cart and coupons, mostly zero
 * counts. Two answers depend on the member: the invoicing assistant's status and the deductions
 * from `creditInfo`.
 */
import {done, type Handlers} from '../answers';
import {creditInfo} from './rebate';

/**
 * Seller and buyer counts share this one object, so it must not be changed while answering.
 */
const invoiceCounts = {
  complain_doing_count: 0,
  complain_reject_count: 0,
  complain_agree_count: 0,
  complain_platform_count: 0,
  complain_succ_count: 0,
  invoice_wait_count: 0,
  total_count: 0,
};

/** First loads of areas that have no records yet; an area's own handlers take the place of these. */
export const firstLoads: Handlers = {
  // Reads the same step that `standin_assistant` in `webPages.ts` moves forward.
  seller_invoice_get_pbs_status: ({me}) => done({status: me.invoice_assistant}),
  invoice_get_release_config: () =>
    done({is_open: '0', is_invoice_statis: '0', is_release_auto_invoice: '0', is_auto_month_invoice: 0, day: '1'}),
  seller_invoice_get_invoice_count: () => done(invoiceCounts),
  buyer_invoice_get_invoice_count: () => done(invoiceCounts),
  seller_invoice_offline_invoice_statistics: () => done({wait_count: 0, succ_count: 0, fail_count: 0}),

  hc_cart_Number: () => done({number: '0'}),
  hc_Cart_getCartGoodsCateNums: () => done({}),
  hc_Cart_newActiveNumber: () => done({number: '0'}),
  hc_Coupon_getHybCouponList: () => done({}),
  hc_Coupon_getShowNewUser: () => done({status: '0', is_zinquo_new_member: '0'}),
  hc_mine({me}) {
    // The field names change on the way out: `deduction_wait_arrived` is sent as
    // `deduction_wait_use`, and the total as the amount shown.
    const {total_deduction_amount, deduction_wait_arrived, expire_time} = creditInfo(me.member_id, '');
    return done({
      deduction_show_amount: total_deduction_amount,
      deduction_wait_use: deduction_wait_arrived,
      deduction_expire_time: expire_time,
    });
  },
  hc_mine_recordBt: () => done(),
  hc_category_clickCategoryNums: () => done(),
};
