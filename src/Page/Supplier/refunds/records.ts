type Text = string | number;

/** How far an after-sale case has come. */
export interface HcSRefundStep {
  title?: string;
  /** 1: reached. */
  checked?: number;
}
/** What has happened with it. */
export interface HcSRefundFollow {
  follow_title?: string;
  add_time_txt?: string;
  follow_desc?: string;
}
export interface RefundGoods {
  goods_image?: string;
  goods_name?: string;
  /** The grade. */
  specifications?: string;
  goods_number_unit?: Text;
  goods_unit?: string;
  goods_number?: Text;
  refund_num?: Text;
}
export interface RefundEvidence {
  voucher_remark?: string;
  voucher_list?: {thumb_image?: string; origin_image?: string}[];
}
/** An after-sale case of a mall order, as its supplier sees it. */
export interface HcSRefundDetail {
  progress?: HcSRefundStep[];
  /** Seconds until the application is granted by itself. */
  order_refund_auto_time?: number;
  /** 1: the platform has ruled, and its word holds. */
  arbitration_is_effect?: number;
  arbitration_final_result?: string;
  arbitration_refund_amount?: Text;
  arbitration_indemnity_amount?: Text;
  arbitration_reduce_credit_score?: Text;
  arbitration_time?: string;
  member_refund_amount?: Text;
  supplier_refund_amount?: Text;
  /** 1: something is claimed besides, in percent of what the order cost. */
  is_indemnity?: number;
  indemnity_ratio?: Text;
  supplier_indemnity_ratio?: Text;
  /** 0 not answered, 1 agreed, 2 refused. */
  supplier_is_pass_indemnity?: number;
  refuse_reason?: string;
  /** What the buyer asks for. */
  member?: {
    /** 0 open, 1 agreed, 2 refused, 3 agreed to less. */
    refund_state?: number;
    refund_amount_type_string?: string;
    refund_reason?: string;
    estimated_refund_amount?: Text;
    complain_goods_data?: {complain_goods_data?: RefundGoods[]};
    /** The first submission, then whatever came later. */
    voucher_list_new?: RefundEvidence[];
  };
}
/** What the supplier answers. */
export interface HcSRefundDecision {
  refund_id: Text;
  /** 1 agrees, 2 refuses. */
  refund_state: 1 | 2;
  refund_amount?: string;
  refuse_reason?: string;
  supplier_is_pass_indemnity?: 1 | 2;
  supplier_indemnity_ratio?: string;
}
