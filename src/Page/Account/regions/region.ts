import type {Flag} from '../../../util';

/** A region in the list. */
export interface RegionRecord {
  team_id?: string;
  team_name?: string;
  team_remark?: string;
  area_count?: Flag;
  user_count?: Flag;
  created_time?: string;
}
/** The cities of one province that belong to a region. */
export interface RegionAreaChoice {
  province?: Flag;
  child?: Flag[];
  /** 1: all cities of the province. */
  is_all?: Flag;
}
