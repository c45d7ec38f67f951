/** An account from which the member remits money. */
export interface RemitAccount {
  id: string;
  account_type: string;
  bank_name: string;
  bank_no: string;
  bank_user: string;
}
export const RemitAccountType = {bank: 1, alipay: 2} as const;
export type RemitAccountType = (typeof RemitAccountType)[keyof typeof RemitAccountType];
