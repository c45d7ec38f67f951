import {ask} from '../../api/ask';
import {haveLimit} from '../../navigation';
import {added} from '../../services/proof';
import {cents} from '../../util';

/** The code of the deposit among the kinds of the balance's movements. */
export const DEPOSIT = '10';

/**
 * `params` and `made` of what moves the balance by an amount, in cents and below 0 when it is paid: a movement of that very
 * amount proves it, for whoever may see the movements. `kind`: of the movement, where it has one of its own.
 */
export const balanceMoves = <Sent extends object>(params: Sent, amount: number, kind = '') =>
  haveLimit('finance')
    ? added(params, {
        list: () => ask('predeposit_log_list', {state: kind, curpage: 1, pagesize: 20}),
        rows: ({log_list}) => log_list,
        id: ({lg_id}) => lg_id,
        is: row => cents(row.lg_av_amount) === amount,
      })
    : {params};
