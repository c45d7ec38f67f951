import {changes, reads} from '../../../api/contract';
import type {AcademyPage, Code} from '../../../model/academy';

const server = 'academy';

/** What members talk about, as the servers number it. */
export const CommentAbout = {LESSON: 1, ARTICLE: 2, POST: 3, COMMENT: 5, COLLECTION: 6} as const;
export type CommentAbout = (typeof CommentAbout)[keyof typeof CommentAbout];

export interface Words {
  comment_id?: Code;
  member_id?: Code;
  member_name?: string;
  member_avatar?: string;
  /** 1: has the academy's VIP card. */
  is_vip?: Code;
  comment_content?: string;
  add_time?: string;
}
export interface AcademyComment extends Words {
  is_praise?: Code;
  praise_num?: Code;
  reply_list?: Words[];
}

export const commentsApi = {
  /** About a lesson or a collection. */
  hy_comment_comment_list: reads<{item_id: Code; type: 1 | 6; page: number}, AcademyPage<AcademyComment>>({server}),
  /** About an article or a post. */
  hy_comment_getList: reads<{item_id: Code; type: 2 | 3; page: number}, {data?: {commentlist?: AcademyComment[]}}>({
    server,
  }),
  /** `punch_day` as with a rating. */
  hy_comment_comment: changes<
    {item_id: Code; type: Code; content: string; reply_id?: Code; comment_id?: Code},
    {punch_day?: number} | undefined
  >('everybody', {server}),
  hy_comment_deleteComment: changes<{comment_id: Code}>('everybody', {server}),
  /** Of a comment or a post. */
  hy_comment_praisework: changes<{item_id: Code; type: 3 | 5; praise_type: Code}>('everybody', {server}),
};
