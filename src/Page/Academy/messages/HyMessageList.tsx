/*
 * Shows the academy's messages of one kind, page by page, and sends answers to discussion
 * messages. The kind selects the request, the empty text and the row. Tapping reply on a row
 * stores its notice as the target and opens the box; the OK button then sends the trimmed text
 * through write, together with a way to find out from the comments whether it arrived. Only a
 * reported success closes the box and clears the text.
 */
import {createRef} from 'react';
import {type Answer, ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {wordsTo} from '../../../Component/CommentBox';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {CountedText} from '../../../Component/forms';
import {PagedList} from '../../../Component/PagedList';
import {hy_static_oss_url} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {needLogin} from '../../../navigation';
import {compared} from '../../../services/proof';
import {recordsIn} from '../../../util';
import {CommentAbout} from '../comments/api';
import {allWords, type Discussed, hasSaid, idOf, readThreads, threadsIn} from '../comments/threads';
import type {DeedsAsked, DiscussNotice, EvaluateNotice, LikeNotice} from './api';
import {HyMessageType} from './HyMessageType';
import {
  HyDiscussMessageItem,
  HyLessonEvaluateMessageItem,
  HyPraiseMessageItem,
  HySystemMessageItem,
} from './messageRows';

interface Props {
  type: HyMessageType;
  /** Asked as the organisation, whatever the member works as now. */
  isOrg?: boolean;
  /** Runs when a page has come, for its messages count as read. */
  callback: () => void;
}
/**
 * One row type for all four kinds, so that a single list can hold any of them; drawRow decides by
 * the type prop, not by the fields present.
 */
type Notice = DiscussNotice & EvaluateNotice & LikeNotice & {info?: string};

/**
 * The page length has another name for an organisation: page 2 of 10 gives {page: 2, size: 10,
 * is_org: 1}, for a member {page: 2, limit: 10}.
 */
const deeds = (page: number, size: number, isOrg?: boolean): DeedsAsked =>
  isOrg ? {page, size, is_org: 1} : {page, limit: size};
const kinds: Record<
  HyMessageType,
  {none: string; load: (page: number, size: number, isOrg?: boolean) => Promise<Answer<unknown>>}
> = {
  [HyMessageType.SYSTEM]: {
    none: '暂无系统消息',
    // Takes no isOrg: system messages are asked for in the same way for both.
    load: (page, limit) => ask('hy_moving_getnoticelists', {page, limit}),
  },
  [HyMessageType.EVALUATE]: {
    none: '暂无讨论消息',
    load: (...asked) => ask('hy_message_review', deeds(...asked)),
  },
  [HyMessageType.PRAISE]: {
    none: '暂无点赞消息',
    load: (...asked) => ask('hy_message_give_like', deeds(...asked)),
  },
  [HyMessageType.LESSONEVALUATE]: {
    none: '暂无课程评价',
    // Says size in both cases, unlike deeds. Spreading a false or undefined isOrg adds no field.
    load: (page, size, isOrg) => ask('hy_evaluate_get_notice_list', {page, size, ...(isOrg && {is_org: 1})}),
  },
};

/** One kind of the academy's messages. What was said can be answered here. */
export class HyMessageList extends Acting<Props, {text: string}> {
  state = {text: ''};
  private list = createRef<PagedList<Notice>>();
  private box = createRef<CommonAlertModal>();
  /**
   * Kept outside state because no drawing depends on it. Its identity tells done whether the box
   * still belongs to the answer that was sent.
   */
  private target?: DiscussNotice;

  _getData = () => {
    void this.list.current?.reload();
    this.list.current?.toTop();
  };

  private load = async (page: number, size: number) => {
    const answer = await kinds[this.props.type].load(page, size, this.props.isOrg);
    // Runs for every page that arrives, not just the first, but not after a failure or once the
    // component is gone. The answer goes back to the list in any case.
    if (answer.ok && !this.gone) this.props.callback();
    return answer;
  };

  private drawRow = (notice: Notice) => {
    const {type} = this.props;
    if (type === HyMessageType.SYSTEM) return <HySystemMessageItem data={notice} />;
    if (type === HyMessageType.PRAISE) return <HyPraiseMessageItem data={notice} />;
    if (type === HyMessageType.LESSONEVALUATE) return <HyLessonEvaluateMessageItem data={notice} />;
    return (
      <HyDiscussMessageItem
        data={notice}
        reply={() => {
          // Set before the box opens, as reply reads the target from here.
          this.target = notice;
          this.box.current?._show();
        }}
      />
    );
  };

  private reply = () => {
    const content = this.state.text.trim();
    // Spaces alone count as empty, and this is checked before the login.
    if (!content) return toast('请输入回复内容');
    if (!needLogin()) return;
    // Held for this one sending: the field may point at another notice by the time the result
    // comes.
    const {target} = this;
    const {item_id = '', reply_id, type = CommentAbout.LESSON} = target ?? {};
    /** Reads the comment with all its answers. Undefined for an old one, which is not on the first page. */
    const readTalk = async () => {
      // Two outcomes stay apart: a failed reading gives undefined, while a good one without the
      // comment gives an object whose talk is undefined. Ids are compared as text, so a reply_id
      // of 12 matches '12'.
      const {ok, data} = await readThreads(Number(type) as Discussed, item_id, 1);
      const talks = recordsIn(threadsIn(data)).map(thread => allWords([thread]));
      return ok ? {talk: talks.find(talk => talk.some(words => idOf(words) === String(reply_id)))} : undefined;
    };
    // The comparison looks for the content in the talk as it is now against the talk before. If
    // either reading lacks the comment, the result is 'unclear' instead of a guess.
    void this.write({
      path: 'hy_comment_comment',
      about: wordsTo(target?.member_name, content),
      ...compared({item_id, comment_id: reply_id, reply_id, content, type}, readTalk, (now, before) =>
        now.talk && before.talk ? hasSaid(content, now.talk, before.talk) : 'unclear',
      ),
      says: () => '回复成功',
      fails: '回复失败',
      silence: '网络不稳定，没有收到结果，请到评论中查看',
      done: () => {
        // When the result comes late, the member may be writing another answer, which stays.
        if (this.target !== target) return;
        // Reached only on success, so after a failure the box stays open with its text and the
        // member can send again.
        this.box.current?._hide();
        this.setState({text: ''});
      },
    });
  };

  render() {
    return (
      <>
        <PagedList
          ref={this.list}
          silent
          isLive
          load={this.load}
          keyOf={() => undefined}
          renderRow={this.drawRow}
          contentStyle={{paddingBottom: 16}}
          empty={
            <EmptyDataView
              hideBtn
              promptText={kinds[this.props.type].none}
              emptySource={{uri: `${hy_static_oss_url}empty_message.png`}}
            />
          }
        />
        <CommonAlertModal ref={this.box} isHiddenTitle isNotHide isClickEmptyHide okText="回复" okCallback={this.reply}>
          <CountedText
            autoFocus
            max={100}
            placeholder="请输入您的回复内容…"
            value={this.state.text}
            onChange={text => this.setState({text})}
          />
        </CommonAlertModal>
      </>
    );
  }
}
