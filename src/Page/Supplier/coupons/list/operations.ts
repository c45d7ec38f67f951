import type {WriteTo} from '../../../../Component/screen/Writer';

/** What can be done with several coupons at once. */
export const CouponOperationType = {Open: 'open', Close: 'Close', Delete: 'Delete'} as const;
export type CouponOperationType = (typeof CouponOperationType)[keyof typeof CouponOperationType];

interface Operation {
  text: string;
  word: string;
  /** The list then shows only what it applies to. */
  filter: string;
}
export const operations: Record<CouponOperationType, Operation> = {
  open: {text: '批量开启', word: '开启', filter: '0'},
  Close: {text: '批量禁用', word: '禁用', filter: '1'},
  Delete: {text: '批量删除', word: '删除', filter: '2'},
};

/** The server leaves out what is not allowed any more, and says so. */
export const deletion = (ids: readonly (string | number)[]): WriteTo<'hcs_coupon_deleteCouponStatus'> => ({
  path: 'hcs_coupon_deleteCouponStatus',
  params: {coupon_ids: ids.join()},
  question: '确认删除选择的优惠券？',
  says: '删除成功',
  fails: '删除失败',
});
export const switching = (
  type: CouponOperationType,
  ids: readonly (string | number)[],
): WriteTo<'hcs_coupon_editCouponStatus'> => {
  const {word} = operations[type];
  return {
    path: 'hcs_coupon_editCouponStatus',
    params: {coupon_ids: ids.join(), status: type === CouponOperationType.Open ? '1' : '0'},
    question: `确认${word}选择的优惠券？`,
    says: `${word}成功`,
    fails: `${word}失败`,
  };
};
