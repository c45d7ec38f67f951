import {ask} from '../../api/ask';
import type {CameFrom} from '../../api/contract';
import {haveLimit} from '../../navigation';
import {added} from '../../services/proof';
import {cents} from '../../util';

/** The code of the deposit among the kinds of the balance's movements. */
export const DEPOSIT = '10';

type Movement = NonNullable<CameFrom<'predeposit_log_list'>['log_list']>[number];
/** Movements have no number: equal ones of the same moment leave different balances. */
const movementKey = ({add_time, lg_cur_av_amount}: Movement) => add_time && `${add_time} ${lg_cur_av_amount}`;

/**
 * `params` and `made` of what moves the balance by an amount, in cents and below 0 when it is paid: a movement of that very
 * amount proves it, for whoever may see the movements. `kind`: of the movement, where it has one of its own.
 */
export const balanceMoves = <Sent extends object>(params: Sent, amount: number, kind = '') =>
  haveLimit('finance')
    ? added(params, {
        list: () => ask('predeposit_log_list', {state: kind, curpage: 1, pagesize: 20}),
        rows: ({log_list}) => log_list,
        id: movementKey,
        is: row => cents(row.lg_av_amount) === amount,
      })
    : {params};
