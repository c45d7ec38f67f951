/*
 * Describes the mall's front page and loads it, with callers at the same time sharing one request.
 * Once that request has settled, the next call asks the server again, for no answer is kept.
 */
import {ask} from '../../../../api/ask';

export interface MallGoods {
  goods_id?: string;
  goods_name?: string;
  specifications?: string;
  thumbnail_url?: string;
  goods_amount?: string;
  supplier_name?: string;
  supplier_avatar?: string;
}
export interface MallGroup extends MallGoods {
  group_purchase_id?: string;
  title?: string;
  group_price?: string;
  member_num?: number | string;
  joined?: number | string;
  end_time?: number | string;
}
export interface MallDeal {
  order_id?: string;
  avatar?: string;
  name?: string;
  goods_name?: string;
  count?: number | string;
}
/** The front page of the flower-material mall. */
export interface MallHome {
  night?: {end_time?: number | string; list?: MallGoods[]};
  group_list?: MallGroup[];
  deal_list?: MallDeal[];
}

let running: Promise<MallHome | undefined> | undefined;
/** The parts of the wholesale block share one question; undefined after a failure. */
export const loadMallHome = (): Promise<MallHome | undefined> => {
  // Only the first caller starts a request; those who come before it settles get the same promise.
  // A successful answer without data becomes {}, which callers can tell from undefined.
  running ??= ask<MallHome>('hc_index_indexData', {is_open: 1}, {kind: 'mall', forAnybody: true})
    .then(({ok, data}) => (ok ? (data ?? {}) : undefined))
    .finally(() => {
      running = undefined;
    });
  return running;
};
