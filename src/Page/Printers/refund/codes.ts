/** The reasons for a refund. */
export const refundReasons = [
  {value: 1, label: '7天无理由退换'},
  {value: 2, label: '7天内质量问题'},
] as const;
/** The same reasons as they are called once the application was made. */
export const reasonOf: Record<string, string> = {1: '七天无理由退款', 2: '7天内质量问题'};
export const BAD_QUALITY = 2;
export const refundWays = [
  {value: 1, label: '仅退款'},
  {value: 2, label: '退货退款'},
] as const;
export const WITH_RETURN = 2;

/** A description may be missing, but a given one needs ten characters. */
export const saysEnough = (text: string) => !text || text.length >= 10;
export const TOO_SHORT = '退款说明不少于10个字';
