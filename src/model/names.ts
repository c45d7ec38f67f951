// How the platform calls its services.
export const TEXT_NK = 'Nookery';
export const TEXT_INVOICE_HELPER = '发票开具助手';
export const CREDIT_SCORE_DESC_TEXT =
  '信誉分反映店铺在平台的履约情况，由资料完善、接单配送、售后和违规记录综合计算。分数越高，获得的订单推荐越多；出现超时、差评或违规会扣减分数。';
