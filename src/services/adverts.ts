/*
 * Names the places for adverts, reports clicks on them and marks their addresses with the place,
 * so that a visit can be told apart by where it began.
 */
import {ask} from '../api/ask';
import {linkValue} from '../util';

/** Where in the app an advert stands. */
export const AdvType = {
  home_menu: 'home_menu',
  receive_home_waist: 'receive_home_waist',
  release_home_waist: 'release_home_waist',
  older_home_waist: 'older_home_waist',
  receive_home_banner: 'receive_home_banner',
  release_home_banner: 'release_home_banner',
  older_home_banner: 'older_home_banner',
  older_home_menu: 'older_home_menu',
  receive_list_banner: 'receive_list_banner',
  receive_detail_banner: 'receive_detail_banner',
  receive_order_success_modal: 'receive_order_success_modal',
  user_center: 'user_center',
  receive_userCenter: 'receive_userCenter',
  release_userCenter: 'release_userCenter',
  older_userCenter: 'older_userCenter',
  app_permission: 'app_permission',
  flower_dynamic: 'flower_dynamic',
} as const;
/**
 * Derived from the values above, so a new place is added there only.
 */
export type AdvType = (typeof AdvType)[keyof typeof AdvType];

/** Reports one click; nobody waits for it. */
export const statisticsClickAdv = (adv_id: string | number | null | undefined): void =>
  void ask('index_new_adv_click', {adv_id});

/** Marks an advert's address with the place where it was tapped. */
export function getAdvUrlWithType(url: string | null | undefined, slot: AdvType | '' | null | undefined): string {
  // Without a place the address stays as it is; a missing address gives ''.
  if (!url || !slot) return url ?? '';
  const [address, ...fragment] = url.split('#');
  // The mark must stand before the '#', for a fragment is not part of the query: 'page?a=1#top'
  // becomes 'page?a=1&advType=…#top'.
  return [`${address}${address!.includes('?') ? '&' : '?'}advType=${linkValue(slot)}`, ...fragment].join('#');
}
