import type {JumpData} from '../../../model/jump';
import type {UserType} from '../../../model/userType';

export interface HomeAdvert extends JumpData {
  adv_title?: string;
  adv_pic?: string;
  /** Colour of the header while the advert is on show. */
  color?: string;
}
/** One icon of a menu. */
export interface MenuEntry extends JumpData {
  iname?: string;
  icon?: string;
  /** A small moving badge over the icon. */
  gif_url?: string;
}
export interface HomeNotice {
  message_id?: string;
  message_title?: string;
  content?: string;
  /** Unix seconds. */
  time?: number | string;
  is_read?: string;
}
/** What the platform sends for the home of a user type. */
export interface HomeRecord {
  /** Adverts at the top. */
  adv?: HomeAdvert[];
  /** Adverts further down. */
  banner_adv?: HomeAdvert[];
  app_func_data?: MenuEntry[];
  system_info?: HomeNotice[];
  /** Whose notices these are. */
  member?: string;
  /** Kept from the last time, when there was a notice: its row stays free for the new one. */
  awaitsNotice?: boolean;
}
/** What every section of a home is given. */
export interface SectionProps {
  home: HomeRecord;
  userType: UserType;
  /** The record is on its way: adverts keep their room. */
  isLoading?: boolean;
}

/** A list of the server's without its gaps; anything else counts as empty. */
export const listOf = <T>(value: T[] | null | undefined): T[] =>
  Array.isArray(value) ? value.filter(row => row !== null && row !== undefined) : [];
