import {reads} from '../../api/contract';
import type {Flag} from '../../util';
import type {NewcomerDealRow} from './guide/NewcomerDealsTicker';

/** Which steps a member has done before it takes orders. */
type Papers = Record<'is_complete' | 'is_card' | 'is_business' | 'is_security', Flag>;

/** What this area asks the servers, and what comes back. */
export const growthApi = {
  // The first steps
  user_user_auth: reads<object, Partial<Papers>>(),
  index_new_get_ticker: reads<{type: 'deal' | 'union'}, {list?: (NewcomerDealRow & {title?: string})[]}>(),
};
