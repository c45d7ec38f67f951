import type {Cents} from '../members/records';

/** A sale of the platform that wholesalers enter goods in. */
export interface Activity {
  active_id: string;
  theme_id: string;
  title: string;
  about: string;
  /** A name on the picture host. */
  picture: string;
  starts: number;
  ends: number;
}
/** A spec in an activity. */
export interface ActivityEntry {
  acg_id: string;
  /** '2': the flash sale. */
  active_id: string;
  goods_id: string;
  price: Cents;
  stock: number;
  /** Pieces that one buyer may have, 0 for any number. */
  limit: number;
  starts: number;
  ends: number;
  /** 1 passed, 2 waiting, 3 failed. */
  acg_check: number;
  /** 1 on the shelf. */
  acg_status: number;
  /** When it was entered, and when it was last sent to the review; 0: the review waits to be decided. */
  added_at: number;
  sent_at: number;
}
