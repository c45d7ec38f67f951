import {createRef, type ReactElement} from 'react';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {CommentBox, wordsTo} from '../../../Component/CommentBox';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {PagedList} from '../../../Component/PagedList';
import type {PagedLoader} from '../../../Component/PagedLoader';
import {loggedIn} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import type {Code} from '../../../model/academy';
import {toggleMark} from '../../../services/toggleMark';
import {isOn} from '../../../util';
import {type AcademyComment, CommentAbout, type Words} from './api';
import {HyCommentItem} from './HyCommentItem';
import {allWords, type Discussed, hasSaid, idOf, readThreads, threadsIn} from './threads';

interface Props {
  /** What is talked about. */
  about: Discussed;
  id: string;
  /** Above the comments; what they are about may stand there as a whole. */
  header?: ReactElement | null;
  empty?: ReactElement;
  /** Runs after each page, with the number of all comments where the servers tell it. */
  onTotal?: (total: number) => void;
  /**
   * Runs when the member's comment has arrived. `punchDay`: how many days of study there are now, if the comment has
   * completed today's; else 0.
   */
  onPosted?: (punchDay: number) => void;
  onDeleted?: () => void;
}
type Row = AcademyComment & {isShowAll?: boolean};

const {LESSON, COLLECTION} = CommentAbout;

/**
 * What members say about a lesson, a collection, an article or a post: read, answer, like and take back. Other fields
 * of the screen that invite a comment use `comment` and `say` of this one.
 */
export class CommentThread extends Acting<Props> {
  private list = createRef<PagedList<Row>>();
  private box = createRef<CommentBox>();
  private answered?: Row;
  private get isCourse() {
    return this.props.about === LESSON || this.props.about === COLLECTION;
  }

  private load = (page: number) => readThreads(this.props.about, this.props.id, page);
  private answer = ({failure, last}: PagedLoader<Row>) => {
    if (failure === null) this.props.onTotal?.(Number((last as {total?: Code} | null)?.total) || 0);
  };
  private get words() {
    return allWords(this.list.current?.loader.rows ?? []);
  }

  /** Reads all comments again and keeps the scroll position. */
  reload = async (): Promise<boolean> => !!(await this.list.current?.readAgain());

  /** Opens the box: for an answer, or for words about the whole. */
  comment = async (answered?: Row): Promise<void> => {
    if (!(await loggedIn()) || this.gone) return;
    this.answered = answered;
    this.box.current?._show(answered?.member_name, String(answered?.comment_id ?? ''));
  };
  private send = (text: string) => void this.say(text, this.answered, () => this.box.current?._hide());

  /** Sends words; `arrived` follows once they are there. */
  say = async (text: string, answered?: Row, arrived?: () => void): Promise<void> => {
    const content = text.trim();
    if (!content) return toast('请输入回复内容');
    if (!(await loggedIn()) || this.gone) return;
    const {about, id} = this.props;
    const before = this.words;
    await this.write({
      path: 'hy_comment_comment',
      about: wordsTo(answered?.member_name, content),
      params: {item_id: id, type: String(about), content, reply_id: answered?.comment_id},
      cover: true,
      says: () => '评论成功',
      fails: '评论失败',
      reload: async () => {
        const isRead = await this.reload();
        // Unfolds the answers, so that the member's new one is seen.
        if (answered)
          this.list.current?.update(row => (idOf(row) === idOf(answered) ? {...row, isShowAll: true} : row));
        return isRead;
      },
      made: async () => {
        if (!(await this.reload())) return undefined;
        // When the page shows another lesson by now, its comments prove nothing.
        return this.props.id === id ? hasSaid(content, this.words, before) : 'unclear';
      },
      done: ({data}) => {
        arrived?.();
        this.props.onPosted?.(Number(data?.punch_day) || 0);
        if (answered) return;
        // A post is short, so its comments can be seen from the top of the page.
        if (about === CommentAbout.POST) this.list.current?.toTop();
        else this.list.current?.toFirst();
      },
    });
  };

  private remove = (words: Words) =>
    void this.write({
      path: 'hy_comment_deleteComment',
      params: {comment_id: words.comment_id ?? ''},
      question: this.isCourse ? '确认删除该条评论？' : {title: '', text: '您确认删除此条评论吗？', ok: '确认'},
      cover: true,
      says: () => '删除成功',
      fails: '删除失败',
      reload: this.reload,
      done: () => this.props.onDeleted?.(),
    });

  private praise = async (row: Row): Promise<void> => {
    if (!(await loggedIn()) || this.gone) return;
    const id = idOf(row);
    const on = !isOn(row.is_praise);
    const answer = await toggleMark(
      `academy_words_${id}`,
      () => ask('hy_comment_praisework', {item_id: id, type: CommentAbout.COMMENT, praise_type: Number(on)}),
      async () => this.list.current?.rowShows(id, ({is_praise}) => isOn(is_praise) === on),
    );
    if (!answer || this.gone) return;
    if (!answer.ok) return toast(answer.msg || '点赞失败');
    this.list.current?.update(each =>
      idOf(each) !== id || isOn(each.is_praise) === on
        ? each
        : {...each, is_praise: Number(on), praise_num: (Number(each.praise_num) || 0) + (on ? 1 : -1)},
    );
  };
  private unfold = (row: Row) =>
    this.list.current?.update(each => (each === row ? {...each, isShowAll: !each.isShowAll} : each));

  private draw = (row: Row) => (
    <HyCommentItem
      data={row}
      reply={this.comment}
      deleteComment={this.remove}
      praise={row => void this.praise(row)}
      unfold={this.unfold}
    />
  );

  render() {
    const {id, about, header, empty} = this.props;
    return (
      <>
        <PagedList
          ref={this.list}
          load={this.load}
          query={`${about}_${id}`}
          rows={threadsIn}
          keyOf={idOf}
          renderRow={this.draw}
          header={header}
          empty={empty ?? <EmptyDataView hideBtn promptText="暂无评论" />}
          silent={this.isCourse}
          isStill={!this.isCourse}
          renderEnd={this.isCourse ? undefined : noEnd}
          onAnswer={this.answer}
        />
        <CommentBox ref={this.box} send={this.send} />
      </>
    );
  }
}
const noEnd = () => null;
