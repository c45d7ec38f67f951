/*
 * Sets or removes a member's like on a post, for both the list and the post's page. Without a
 * login nothing is sent. The proof given to toggleMark reads the post again and compares its mark
 * with the one wanted.
 */
import {ask} from '../../../api/ask';
import {toast} from '../../../host/toast';
import type {Code} from '../../../model/academy';
import {needLogin} from '../../../navigation';
import {shows} from '../../../services/proof';
import {toggleMark} from '../../../services/toggleMark';
import {isOn} from '../../../util';
import {CommentAbout} from '../comments/api';

/** A member likes a post, or does so no more. True once that is done. */
export async function praisePost(id: Code = '', on: boolean): Promise<boolean> {
  if (!needLogin()) return false;
  const answer = await toggleMark(
    `academy_post_${id}`,
    () => ask('hy_comment_praisework', {item_id: id, praise_type: on ? '1' : '0', type: CommentAbout.POST}),
    shows('hy_moving_getInfo', {moving_id: id}, ({moving}) => isOn(moving?.a_collect_count) === on),
  );
  if (answer && !answer.ok) toast(answer.msg || '点赞失败');
  // No answer at all counts as not done, but brings no message.
  return !!answer?.ok;
}
