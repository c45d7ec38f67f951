import {reads} from '../../../api/contract';
import type {Code} from '../../../model/academy';

const server = 'academy';

/** A post in a list. */
export interface PostRow {
  id?: Code;
  img?: string;
  /** Of the picture; missing or 0 when nobody has measured it. */
  img_width?: Code;
  img_height?: Code;
  title?: string;
  member_avatar?: string;
  member_name?: string;
  is_praise?: Code;
  praise_num?: Code;
}
/** A post on its own page. */
export interface Post {
  id?: Code;
  member?: {
    member_id?: Code;
    member_name?: string;
    member_avatar?: string;
    /** '1': it teaches. */
    is_teacher?: Code;
    is_follow?: Code;
  };
  img_list?: string[];
  title?: string;
  content?: string;
  add_time?: string;
  view_num?: Code;
  /** '1': whoever asks likes it; and how many do. */
  a_collect_count?: Code;
  collect_count?: Code;
  comment_count?: Code;
}

export const postsApi = {
  hy_moving_getInfo: reads<{moving_id: Code}, {moving?: Post}>({server}),
  /** Those of one member. */
  hy_moving_getList: reads<{page: number; lk_member_id: Code}, {data?: {list?: PostRow[]}}>({server}),
};
