// biome-ignore lint/suspicious/noEmptyInterface: the area's first screen fills it
export interface SupportRoutes {}
export const supportRoutes = {};

/** Screens of this area that are still to come; each opens an empty page with its name. */
export const supportLater = [
  'AddFeedbackPage',
  'CommonQuestion',
  'ComplaintRecordPage',
  'ComplaintReportPage',
  'HelpPage',
  'MyFeedbackDetailPage',
  'MyFeedbackPage',
  'UserCustomerServicePage',
  'ViolationReportPage',
] as const;
