/** Reminds the releaser to look at an invoice. */
export const remindToCheck = (params: {invoice_id?: string; group_id?: string}) => ({
  path: 'seller_invoice_invoice_notice_check' as const,
  params,
  question: '确定申请核对发票？',
  says: () => '已通知下单方核对发票',
  fails: '通知失败',
  silence: '网络不稳定，没有收到结果，下单方可能已收到通知',
});
