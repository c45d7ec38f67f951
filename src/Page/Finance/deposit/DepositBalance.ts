import {ask} from '../../../api/ask';

type Amount = string | number;
/** The deposit that a member holds, and what keeps parts of it back. */
export interface DepositBalance {
  security_deposit?: Amount;
  /** What a shop must hold to take orders. */
  init_bond?: Amount;
  /** What a wholesaler of the mall must hold; below it the shop there closes. */
  hc_security_deposit?: Amount;
  /** May be taken back now. */
  return_security_deposit?: Amount;
  to_day_amount?: Amount;
  order_ing_amount?: Amount;
  freeze_security_deposit?: Amount;
  hc_order_ing_amount?: Amount;
  invoice_amount?: Amount;
  /** Held back in all, but for the mall's orders. */
  yu_security_deposit?: Amount;
  /** Supplementary rules, line by line; the first is their heading. */
  festival_max_date_txt?: string[];
}
export const askDeposit = () => ask('finance_new/member_balance');
