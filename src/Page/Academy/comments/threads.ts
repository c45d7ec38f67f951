/*
 * Reads pages of comments through one of two endpoints, flattens comments and answers into one
 * list, and tells whether certain words have arrived. The endpoints wrap their lists differently,
 * so an answer has to go through `threadsIn` before its rows are used.
 */
import {ask} from '../../../api/ask';
import {memberId} from '../../../globals';
import type {Code} from '../../../model/academy';
import {among, type Judged} from '../../../services/proof';
import {recordsIn} from '../../../util';
import {type AcademyComment, CommentAbout, type Words} from './api';

/** What has comments. */
export type Discussed = Exclude<CommentAbout, typeof CommentAbout.COMMENT>;

/** A page of comments, the newest first, each with its answers. */
export const readThreads = (about: Discussed, item_id: Code, page: number) =>
  about === CommentAbout.LESSON || about === CommentAbout.COLLECTION
    ? ask('hy_comment_comment_list', {item_id, type: about, page})
    : ask('hy_comment_getList', {item_id, type: about, page});
/**
 * Takes `data` as the list itself or as an object around it; without an answer or without data the
 * result is undefined, not an empty list.
 */
export const threadsIn = (answer: unknown) => {
  const {data} = (answer ?? {}) as {data?: AcademyComment[] | {commentlist?: AcademyComment[]}};
  return Array.isArray(data) ? data : data?.commentlist;
};

export const idOf = ({comment_id}: Words) => String(comment_id ?? '');
export const allWords = (rows: readonly AcademyComment[]) =>
  rows.flatMap(row => [row as Words, ...recordsIn(row.reply_list)]);

/** Whether the member has said just this since `before`. */
export function hasSaid(content: string, now: readonly Words[], before: readonly Words[]): Judged {
  // Words with an id from before do not count, so repeating an old text is recognised only by a
  // new id.
  const known = new Set(before.map(idOf));
  return among(
    now,
    words => !known.has(idOf(words)) && String(words.member_id) === memberId() && words.comment_content === content,
  );
}
