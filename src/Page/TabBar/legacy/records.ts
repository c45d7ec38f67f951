import type {HomeAdvert, HomeNotice, MenuEntry} from '../home/records';

/** The advert across the top of the page. */
export interface WaistAdvert extends HomeAdvert {
  icon?: string;
  /** Seconds since the epoch; without it the advert counts as over. */
  adv_end_date?: string | number;
}
/** What the platform sends for the legacy home. */
export interface LegacyHome {
  item?: MenuEntry[];
  adv_index?: WaistAdvert;
  system_info?: HomeNotice[];
}
/** What stands on the page besides. */
export interface LegacyOther {
  /** '0': the member does not follow the official account. */
  is_follow_wx?: string | number;
  /** The academy's own advert. */
  hy_adv?: HomeAdvert;
}

/** Still running at this moment. */
export const isRunning = ({adv_end_date}: HomeAdvert) => Number(adv_end_date || 0) * 1000 > Date.now();
/** Some links come as they stand in a web page. */
export const plainLink = (url?: string) => (url ?? '').replace(/&amp;/g, '&');
