import {ask} from '../../api/ask';
import {haveLimit} from '../../navigation';
import {added} from '../../services/Arrival';
import {cents} from '../../util';

/** The code of the deposit among the kinds of the balance's movements. */
export const DEPOSIT = '10';

/**
 * `params` and `made` of what is paid from the balance into the deposit, or taken back: a movement of that very amount
 * proves it, for whoever may see the movements.
 */
export const depositMoves = <Sent extends {deposit_amount: string}>(params: Sent, way: 'in' | 'back') =>
  haveLimit('finance')
    ? added(params, {
        list: () => ask('predeposit_log_list', {state: DEPOSIT, curpage: 1, pagesize: 20}),
        rows: ({log_list}) => log_list,
        id: ({lg_id}) => lg_id,
        is: row => cents(row.lg_av_amount) === cents(params.deposit_amount) * (way === 'in' ? -1 : 1),
      })
    : {params};
