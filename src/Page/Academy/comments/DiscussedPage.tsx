/*
 * Keeps the comment count in a page's record in step with the thread shown below it, by writing
 * patched copies of the record when a comment is posted or deleted.
 */
import {createRef} from 'react';
import {RecordPage} from '../../../Component/RecordPage';
import type {Code} from '../../../model/academy';
import type {CommentThread} from './CommentThread';

/** An article or a post with its comments below it, which scroll as one. */
export abstract class DiscussedPage<P extends object, Rec extends {comment_count?: Code}> extends RecordPage<P, Rec> {
  protected scrolls = false;
  protected contentStyle = {padding: 0};
  protected thread = createRef<CommentThread>();

  protected change = (patch: Partial<Rec>): void => this.record.expect({...(this.record.value as Rec), ...patch});
  protected comment = (): void => void this.thread.current?.comment();
  /**
   * A missing or non-numeric count is taken as 0 and the result does not drop below 0: deleting at
   * 0 leaves 0, posting at 0 gives 1.
   */
  private counts = (step: number) => () =>
    this.change({
      comment_count: Math.max(0, (Number(this.record.value?.comment_count) || 0) + step),
    } as Partial<Rec>);
  protected onPosted = this.counts(1);
  protected onDeleted = this.counts(-1);
}
