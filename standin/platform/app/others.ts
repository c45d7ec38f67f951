import {done, type HandlersOf} from '../answers';
import {countBought} from '../mall/buying';
import {creditInfo} from '../orders/rebate';

/** First loads of areas that have no records yet; an area's own handlers take the place of these. */
export const firstLoads: HandlersOf = {
  hc_cart_Number: () => done({number: '0'}),
  hc_Cart_getCartGoodsCateNums: () => done({}),
  hc_Cart_newActiveNumber: () => done({number: '0'}),
  hc_Coupon_getHybCouponList: () => done({}),
  hc_Coupon_getShowNewUser: () => done({status: '0', is_zinquo_new_member: '0'}),
  hc_mine({me}) {
    const {total_deduction_amount, deduction_wait_arrived, expire_time} = creditInfo(me.member_id, '');
    return done({
      deduction_show_amount: total_deduction_amount,
      deduction_wait_use: deduction_wait_arrived,
      deduction_expire_time: expire_time,
      ...countBought(me),
    });
  },
  hc_mine_recordBt: () => done(),
  hc_category_clickCategoryNums: () => done(),
};
