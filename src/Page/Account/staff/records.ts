import type {Flag} from '../../../util';

/** The login of an employee. */
export interface SubAccountRecord {
  account_id?: string;
  /** What it logs in with. */
  account_name?: string;
  real_name?: string;
  /** The uploaded file, and where it can be seen. */
  account_avatar?: string;
  account_avatar_url?: string;
  account_phone?: string;
  group_id?: string;
  group_name?: string;
  /** Ids of the roles of its permission group. */
  role?: Flag[];
  team_id?: string;
  team_name?: string;
  /** '1' may log in. */
  status?: Flag;
}
/** A permission group in a list. */
export interface GroupRow {
  group_id?: string;
  group_name?: string;
  role?: Flag[];
  user_count?: Flag;
}
