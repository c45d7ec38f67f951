/** Where a banner, a menu entry or a push message leads, as the servers write it. */
export interface JumpData {
  ikey?: string | number;
  act?: string | number;
  url?: string;
  adv_pic_url?: string;
  name?: string;
  title?: string;
  adv_id?: string;
  fileName?: string;
  version?: string;
  downloadUrl?: string;
  [field: string]: unknown;
}

/** Payload of `Event_ToMainPage`: which main tab to show, and what to show there. */
export interface MainTabIndex {
  index: number;
  pageIndex?: number;
  isGetUserCityData?: boolean;
  userType?: string;
  url?: string;
}
