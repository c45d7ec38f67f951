import type {ShopRecord} from '../../../model/shop';
import type {Flag} from '../../../util';

/** A shop's own page as the platform answers it. */
export interface ShopAnswer {
  store_info?: ShopDetail;
  /** '1': its photos of finished flowers may be seen. */
  is_show_order_image?: Flag;
  /** Where it delivers. */
  area_list?: string[];
  /** Pictures of its licences by kind. */
  certifi_list?: Record<string, string>;
}
export interface ShopDetail extends ShopRecord {
  store_mobile?: string;
  /** 0: no cooperating shop of the viewer. */
  is_hezuo?: Flag;
  /** 1: the viewer has blocked it. */
  is_black?: Flag;
  violation_point?: Flag;
  store_credit_score?: {
    basic_score?: Flag;
    fulfill_score?: Flag;
    after_sale_score?: Flag;
    bad_comment_score?: Flag;
    copywriting?: {title?: string; content?: string}[];
  };
  store_point_data?: {
    refund_timeout_rate?: string;
    price_succ_rate?: string;
    send_img_rate?: string;
    bad_eval_num?: Flag;
    /** Seconds. */
    im_reply_avg_time?: Flag;
    online_avg_time?: Flag;
  };
  store_environment?: string[];
  /** The same pictures in full size. */
  store_environment_X?: string[];
  /** Its page on the web; '' when it has none. */
  shorturl?: string;
  /** For its owner only. */
  store_qq?: string;
}
