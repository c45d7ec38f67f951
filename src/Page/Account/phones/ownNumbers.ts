import type {CameFrom} from '../../../api/contract';
import {AppLoginInfo} from '../../../globals';
import {shows} from '../../../services/proof';

type Numbers = NonNullable<CameFrom<'store_store_info'>['member_info']>;
/**
 * For `write`: the platform's record of the member's numbers tells whether a change was made. The SMS code can't be
 * sent twice.
 */
export const numbersShow = (isMade: (numbers: Numbers) => boolean) =>
  shows('store_store_info', {store_id: AppLoginInfo?.store_id ?? ''}, ({member_info = {}}) => isMade(member_info));
