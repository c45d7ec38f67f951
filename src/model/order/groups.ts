// Both sides see their orders in groups, each refined by chips. Codes are the servers' own and are compared as text.

/** Groups of the orders that the shop has released, in the order of the tabs. */
export const ReleaseOrderGroup = {
  Release_Group_All: '11',
  Release_Group_Publish: '9',
  Release_Group_WaitDeal: '2',
  Release_Group_WaitReceive: '40',
  Release_Group_QuotationOrder: '300',
  Release_Group_WaitOutTime: '999',
  Release_Group_Trading: '3',
  Release_Group_Refund: '4',
  Release_Group_Complete: '5',
} as const;
export type ReleaseOrderGroup = (typeof ReleaseOrderGroup)[keyof typeof ReleaseOrderGroup];

/** States and chips of released orders. "200" and "1" mean one thing in one group and another in the next. */
export const ReleaseOrderState = {
  Release_All: '',
  // Group "9"
  Release_AllInfo: '200',
  Release_InfoLoss: '201',
  Release_CancelPublish: '202',
  Release_ByApi: '22',
  // Group "2"
  Release_WaitPay: '25',
  Release_WaitCooperationStoreReceive: '45',
  Release_WaiteReceive: '50',
  // Group "999", sent as `expire_type`
  Release_TimeOUt_NoReceive: '1',
  Release_TimeOut_NoPay: '2',
  // Group "3"
  Release_WaitUploadFlower: '499',
  Release_WaitAudit: '500',
  Release_AuditFail: '501',
  Release_WaitZiTi: '53',
  Release_Received: '55',
  Release_Delivery: '60',
  Release_WaitSure: '70',
  // Group "4"
  Release_refund: '5',
  Release_Refund_Disagree: '6',
  Release_Refund_Success: '7',
  Release_refund_Complaint: '11',
  Release_refund_Complete: '12',
  // Group "5"
  Release_Complete_WaitEvaluate: '199',
  Release_Complete_Complete: '200',
  Release_Complete_CancelOrder: '1',
} as const;

/** Groups of the orders that the shop has taken, in the order of the tabs. */
export const ReceiveOrderGroup = {
  Receive_Group_All: '11',
  Receive_Group_Audit: '3',
  Receive_Group_WaitDelivery: '4',
  Receive_Group_ZiTi: '5',
  Receive_Group_ThirdDelivery: '9',
  Receive_Group_WaitComplete: '6',
  Receive_Group_WaitSure: '10',
  Receive_Group_Refund: '7',
  Receive_Group_Complete: '8',
} as const;
export type ReceiveOrderGroup = (typeof ReceiveOrderGroup)[keyof typeof ReceiveOrderGroup];

/** States of a taken order that its shop acts on. */
export const ReceiveOrderState = {
  Receive_Untreated: '50',
  Receive_WaitDelivery: '55',
  Receive_Delivery: '60',
  Receive_SureComplete: '70',
  Receive_Refund: '5',
  Receive_RefundSuccess: '7',
  Receive_Complaint: '11',
} as const;
