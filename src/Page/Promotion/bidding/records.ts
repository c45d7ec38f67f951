import type {Flag} from '../../../util';

/** A shop's standing in the list of its area, without all that the bidding page needs. */
export interface SemIndex {
  area_info?: string;
  sem_index?: Flag;
  /** 1 while it pays for a place. */
  is_sem?: number;
}
/** A place that the shop pays for, or paid for until a short time ago. */
export interface SemOpenRow {
  area_name?: string;
  /** Seconds that were left when the answer came. */
  limit_time?: Flag;
  sem_index?: Flag;
}
export interface SemTile {
  area_id: Flag;
  area_name?: string;
  /** How many shops bid there. */
  had_count?: Flag;
}
/** Where the shop can bid, or has a place already: 2 in cities, 3 in districts of its city. */
export interface SemChoice {
  deep?: Flag;
  store?: {province_id?: Flag; city_id?: Flag; area_id?: Flag};
  arealist?: SemTile[];
}
export interface SemInfo {
  /** What is left of the money for places, in yuan. */
  sem_money?: Flag;
  item_id?: Flag;
  area_info?: string;
  is_sem?: Flag;
  sem_index?: Flag;
  /** '1': the shop may say what it thinks of the service. */
  is_finance?: Flag;
  semlist?: {sem_index?: Flag; store_name?: string}[];
  sem_open_list?: SemOpenRow[];
  sem_close_list?: SemChoice;
}
/** A place that the shop is about to pay for. */
export interface SemAreaItem {
  area_id: Flag;
  area_name?: string;
  deep?: Flag;
  /** Yuan a day. */
  price?: Flag;
  /** The place that this price is worth. */
  possible_sort?: Flag;
  /** The last day, yyyy-MM-dd; '' until it is chosen. */
  date_time?: string;
  /** Days that are paid for, today included. */
  max_day?: Flag;
  area_sem_count?: Flag;
}
export interface SemPriceOption {
  sem_index?: Flag;
  price?: Flag;
}
/** Who has a place: for how many yuan a day, and from which day to which. */
interface PlaceHolder {
  store_label?: string;
  store_name?: string;
  sem_index?: Flag;
  is_mine?: Flag;
  sem_day_money?: Flag;
  start_time?: string;
  end_time?: string;
}
export interface AreaRanking {
  area_name?: string;
  is_sem?: Flag;
  sem_index?: Flag;
  store_list?: PlaceHolder[];
}
/** A place of the shop with all that is known of it; one that is over has neither price nor last day. */
export interface OpenPlace extends SemOpenRow, Pick<PlaceHolder, 'sem_day_money' | 'end_time'> {
  area_id?: Flag;
  /** The moment of its end, in Unix seconds. */
  until: number;
}
/** What became of a bid: see `queueOutcomes`. */
export interface SemQueueResult {
  code?: Flag;
}

export interface SemRankRecord {
  /** 1 up, 2 down, 3 off the list; others: where it was. */
  sem_type?: Flag;
  sem_cur_order?: Flag;
  /** By how many places. */
  sem_cg_order?: Flag;
  sem_desc?: string;
  add_time?: string;
}
export interface SemRankGroup {
  area_name?: string;
  list?: SemRankRecord[];
}

export interface SemRechargePreset {
  /** 0 stands for any other amount. */
  type_id: Flag;
  min?: Flag;
  /** What comes on top. */
  bag?: Flag;
}
