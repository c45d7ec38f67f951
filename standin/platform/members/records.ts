/** Money is held as whole cents and goes out as text with two decimals. */
export type Cents = number;
/** What the platform checked: nothing sent, waiting, accepted, turned down. */
export type Review = 'none' | 'review' | 'passed' | 'refused';

export interface Certification {
  /** 'incomplete': pictures are missing. */
  state: Review | 'incomplete';
  remark: string;
  /** Unix seconds of the last submit. */
  time: number;
  /** What was sent in, as the form sent it. */
  form?: Record<string, string>;
}

export interface Member {
  member_id: string;
  member_name: string;
  truename: string;
  mobile: string;
  /** Name on the picture host. */
  avatar: string;
  qq: string;
  wechat: string;
  login_password: string;
  pay_password: string;
  /** Wrong pay passwords in a row, and until when the password is locked. */
  pay_tries: number;
  pay_locked_until: number;
  /** The platform wants to know whether one still gets messages: `awaits_check`. */
  spare_phones: {mobile: string; is_default: boolean; awaits_check?: boolean}[];
  /** The working identity that a first login starts with. */
  user_type: string;
  identities: string[];
  province_id: string;
  city_id: string;
  x_axis: string;
  y_axis: string;
  balance: Cents;
  deposit: Cents;
  /** Unix seconds of the first deposit, 0 before any. */
  deposit_since: number;
  real_name: Certification;
  /** Unix seconds at which a code to the login number was last confirmed; a verified name changes only after one. */
  phone_proven_at?: number;
  licence: Certification;
  /** The wallet's face check: 0 passed, 1 face missing, 2 all again, -1 never done. */
  is_Ai: number;
  follows_account: boolean;
  /** Orders given back in the last time, and those cancelled. */
  cancel_count: number;
  name_changed: boolean;
  supplier_id: string;
  supplier_type: number;
  org_id: string;
  /** Academy: works as an organisation, joined organisation. */
  works_as_org: boolean;
  joined_org_id: string;
  new_messages: boolean;
  invoice_assistant: number;
  /** Unix seconds at which a closing account ends; 0: none asked. */
  closing_at: number;
  joined_at: number;
  /** Orders of staff who are not there stay with them. */
  keeps_offline_orders?: boolean;
  /** Codes of the outside accounts that it logs in with. */
  outside_logins?: string[];
}

export interface Shop {
  store_id: string;
  member_id: string;
  store_name: string;
  /** Names on the picture host. */
  store_label: string;
  store_environment: string[];
  store_description: string;
  /** '0' flowers, '1' cakes, '9' both. */
  store_type: string;
  province_id: string;
  city_id: string;
  area_id: string;
  store_address: string;
  x_axis: string;
  y_axis: string;
  store_mobile: string;
  working_start_time: string;
  working_end_time: string;
  /** All fields of the profile are filled in. */
  complete: boolean;
  door_photo: Certification;
  /** Of its rooms; absent: never looked at since the shop was opened. */
  rooms_photo?: Certification;
  /** When its address was changed last, Unix seconds. */
  address_changed_at?: number;
  /** May take orders that are open to selected shops only. */
  selected: boolean;
  /** The platform stopped its order taking. */
  closed: boolean;
  /** Parts of the credit score beside the shop's papers: its orders, its after-sales, and what it lost by taking none. */
  deal_point: number;
  refund_point: number;
  idle_point: number;
  trading_score: number;
  praise: number;
  nk_shop_id: number;
  /** When the paid service of its micro-store ends. */
  nk_service_end?: number;
  /** Orders its riders from the outside platforms itself, not through the platform's courier service. */
  sends_outside?: boolean;
  /** Calls one courier platform at a time. */
  one_courier?: boolean;
  /** Agreed that riders who cost more than quoted are paid from its balance. */
  agreed_deduction?: boolean;
  /** Districts of its city whose new orders it is told of. */
  order_areas: string[];
}

export interface SubAccount {
  account_id: string;
  member_id: string;
  account_name: string;
  real_name: string;
  account_phone: string;
  avatar: string;
  group_id: string;
  team_id: string;
  password: string;
  enabled: boolean;
  /** Unix seconds of its last request, to within a minute. */
  seen_at?: number;
}
export interface PermissionGroup {
  group_id: string;
  member_id: string;
  group_name: string;
  role_ids: string[];
  /** Pairs "group|code" of the phone's and of the computer's menus. */
  applimits: string[];
  pclimits: string[];
  show_order: string;
  is_ban_account_edit_order_amount: string;
}
export interface Team {
  team_id: string;
  member_id: string;
  team_name: string;
  team_remark: string;
  city_ids: string[];
  /** Unix seconds. */
  time?: number;
}
/** What a block also keeps the other from: writing, orders for this shop alone, taking this member's orders. */
export type BlockSetting = 'is_limit_im' | 'is_limit_seller_appoint' | 'is_limit_accept';
/** How one member stands to another's shop; none follows from another. */
export interface Relation {
  member_id: string;
  other_id: string;
  kind: 'cooperates' | 'avoids' | 'blocks' | BlockSetting;
  time: number;
  reason: string;
}

export interface MemberRecords {
  members: Member[];
  shops: Shop[];
  accounts: SubAccount[];
  groups: PermissionGroup[];
  teams: Team[];
  relations: Relation[];
  /** Who has asked for the phone numbers of which shop. */
  contact_looks: {member_id: string; store_id: string; time: number}[];
}
