import {balanceLimit, placingLimit, takingLimit, type Who} from '../../../src/model/limits';
import {newId, now, world} from '../world';
import type {Notice} from './records';

/** Who works on orders that are offered, released and received. */
const workers: Record<string, Who> = {1: takingLimit, 2: placingLimit, 3: 'seller'};

/** A whole notice out of what matters to it; one about an order belongs to the orders' centre. */
export const notice = (own: Partial<Notice> & Pick<Notice, 'message_id' | 'member_id'>): Notice => ({
  centre: own.order_id ? 'order' : 'system',
  message_title: '',
  content: '',
  time: now(),
  type: own.order_id ? 'order' : own.url ? '' : 'only_show',
  new_type: '',
  order_id: '',
  order_sn: '',
  suggest_id: '0',
  jump_url: '',
  url: '',
  hc_coupon_id: '0',
  from_store: false,
  from_name: '',
  concerns: own.type === 'transfer' ? balanceLimit : (workers[own.new_type ?? ''] ?? 'everybody'),
  read: false,
  read_by: [],
  ...own,
});

/** Writes a notice to a member. */
export function notify(memberId: string, title: string, content: string, own: Partial<Notice> = {}) {
  if (!memberId || memberId === '0') return;
  world.notices.push(notice({message_id: newId(), member_id: memberId, message_title: title, content, ...own}));
}
