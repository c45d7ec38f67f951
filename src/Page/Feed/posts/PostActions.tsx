import {createRef} from 'react';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Acting} from '../../../Component/Acting';
import {CommentBox, wordsTo} from '../../../Component/CommentBox';
import {FollowPrompt} from '../../../Component/FollowPrompt';
import {AppIsLogin, AppLoginInfo} from '../../../globals';
import {EventName_DynamicDetailDelete, emit} from '../../../host/events';
import {loggedIn} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {chatWithData} from '../../../navigation/chat';
import {added, judge, shows} from '../../../services/proof';
import {toggleMark} from '../../../services/toggleMark';
import {recordsIn} from '../../../util';
import {EventName_PostsChanged, NewDelDynamic} from './events';
import {
  type CircleComment,
  type CirclePost,
  changeOf,
  commented,
  followed,
  isFollowed,
  isKept,
  isLiked,
  isSame,
  kept,
  liked,
  type PostChange,
  removed,
  uncommented,
} from './post';

type Kind = 'follow' | 'praise' | 'favorites' | 'comment';
interface Props {
  /** Changes the posts that this screen holds, also after a change on another screen. */
  patch: (change: PostChange) => void;
  /** Runs after a change that the server has accepted. */
  onDone?: (kind: Kind, post: CirclePost, on: boolean) => void;
  /** Shows the server's own words where it sends some, in place of the usual ones. */
  isTalkative?: boolean;
  /** Asks before somebody is no longer followed. */
  asksFirst?: boolean;
}

/** What a member does with posts, once for all screens that show them: follow, like, keep, answer, chat. */
export class PostActions extends Acting<Props> {
  private box = createRef<CommentBox>();
  private prompt = createRef<FollowPrompt>();
  private answering: {post?: CirclePost; comment?: CircleComment} = {};

  componentDidMount() {
    const patch = (change: PostChange) => this.props.patch(change);
    this.listen(EventName_PostsChanged, patch);
    this.listen(NewDelDynamic, change => patch(changeOf(change)));
    this.listen(EventName_DynamicDetailDelete, ({theme_id}) => patch(removed(theme_id)));
  }

  private report(on: boolean, msg: string, [yes, no]: readonly [string, string]) {
    toast((this.props.isTalkative && msg) || (on ? yes : no), 1);
  }

  /**
   * Shows a change on all screens, also when the member has left this one: a list that does not show a like would take it
   * back with the next tap.
   */
  private spread(change: PostChange) {
    emit(EventName_PostsChanged, change);
    // The pages of members count again. Otherwise the screen itself sees to that, in `onDone`.
    if (this.gone) emit(NewDelDynamic, {});
  }

  follow = async (post: CirclePost): Promise<void> => {
    if (!(await loggedIn()) || this.gone) return;
    const {member_id, member_name} = post;
    const on = !isFollowed(post);
    if (!on && this.props.asksFirst && !(await this.confirm('确定要取消关注吗？'))) return;
    const answer = await toggleMark(
      `follow_${member_id}`,
      () => behindHud(ask(on ? 'circle_new/follow_add' : 'circle_new/follow_cancel', {member_id, member_name})),
      shows('circle_new/my_circle_new', {member_id: String(member_id)}, author => isFollowed(author) === on),
    );
    if (answer?.ok) this.spread(followed(member_id, on, AppLoginInfo?.member_id, answer.data ?? {}));
    if (!answer || this.gone) return;
    const {isTalkative} = this.props;
    if (!answer.ok) return toast(answer.msg || (isTalkative ? (on ? '关注失败' : '取消失败') : '失败'));
    this.report(on, answer.msg, ['关注成功', isTalkative ? '已取消关注' : '取消关注成功']);
    this.props.onDone?.('follow', post, on);
    if (on) this.after(1, () => void this.prompt.current?.offer());
  };

  like = async (post: CirclePost): Promise<void> => {
    const wasVisitor = !AppIsLogin;
    if (!(await loggedIn()) || this.gone) return;
    const {theme_id} = post;
    const on = !isLiked(post);
    // The post was loaded for a visitor, without the member's like. A second request would take an earlier like back,
    // so the post is read again.
    if (wasVisitor) {
      const {data} = await ask('circle_new/details_new', {theme_id});
      if (data && isLiked(data))
        return emit(EventName_PostsChanged, liked(theme_id, true, data.praise_list, data.praise_count));
    }
    let seen: CirclePost | undefined;
    const answer = await toggleMark(
      `praise_${theme_id}`,
      () => ask('circle_new/praise_add', {theme_id}),
      async () => {
        seen = (await ask('circle_new/details_new', {theme_id})).data;
        return seen && judge(now => isLiked(now) === on, seen);
      },
    );
    const {hs_praise = seen?.praise_list, hs_praise_count = seen?.praise_count} = answer?.data?.hs_theme ?? {};
    if (answer?.ok) this.spread(liked(theme_id, on, hs_praise, hs_praise_count));
    if (!answer || this.gone) return;
    if (!answer.ok) return toast(answer.msg || '失败');
    this.report(on, '', ['点赞成功', '取消点赞成功']);
    this.props.onDone?.('praise', post, on);
  };

  keep = async (post: CirclePost): Promise<void> => {
    if (!(await loggedIn()) || this.gone) return;
    const {theme_id} = post;
    const on = !isKept(post);
    const answer = await toggleMark(
      `favorites_${theme_id}`,
      () => behindHud(ask('circle_new/favorites_add', {theme_id, is_cancel: Number(!on)})),
      shows('circle_new/details_new', {theme_id}, seen => isKept(seen) === on),
    );
    if (answer?.ok) this.spread(kept(theme_id, on));
    if (!answer || this.gone) return;
    if (!answer.ok) return toast(answer.msg || '失败');
    this.report(on, '', ['收藏成功', '取消收藏成功']);
    this.props.onDone?.('favorites', post, on);
  };

  chat = async ({member_id = '', member_name = ''}: CirclePost): Promise<void> => {
    if (!(await loggedIn()) || this.gone) return;
    if (isSame(member_id, AppLoginInfo?.member_id)) toast('不能与自己聊天');
    else chatWithData(member_id, member_name);
  };

  /** Opens the box for words about a post, or for an answer to a comment. */
  comment = async (post: CirclePost, comment?: CircleComment): Promise<void> => {
    if (!(await loggedIn()) || this.gone) return;
    this.answering = {post, comment};
    this.box.current?._show((comment ?? post).member_name, `${post.theme_id} ${comment?.reply_id ?? ''}`);
  };
  /** Sends words about a post; `arrived` follows once they are there. */
  say = async (post: CirclePost, text: string, arrived?: () => void, comment?: CircleComment): Promise<void> => {
    if (!(await loggedIn()) || this.gone) return;
    if (!text) return toast('请输入评论内容');
    const {theme_id} = post;
    let read: CircleComment[] = [];
    const params = {
      theme_id,
      reply_content: text,
      ...(comment?.reply_id && {
        reply_id: comment.reply_id,
        member_name: comment.member_name,
        member_id: comment.member_id,
      }),
    };
    await this.write({
      path: 'circle_new/comment_add',
      about: wordsTo((comment ?? post).member_name, text),
      ...added(params, {
        list: () => ask('circle_new/details_new', {theme_id}),
        rows: ({hs_threply}) => {
          read = recordsIn(hs_threply);
          return read;
        },
        id: ({reply_id}) => reply_id,
        is: ({member_id, reply_content}) => isSame(member_id, AppLoginInfo?.member_id) && reply_content === text,
      }),
      cover: true,
      says: () => '评论成功',
      fails: '评论失败',
      done: ({data}) => {
        const {hs_threply = read, hs_threply_count} = data?.hs_theme ?? {};
        emit(EventName_PostsChanged, commented(theme_id, hs_threply, hs_threply_count));
        this.props.onDone?.('comment', post, true);
        arrived?.();
      },
    });
  };
  private send = (text: string) => {
    const {post, comment} = this.answering;
    if (post) void this.say(post, text, () => this.box.current?._hide(), comment);
  };

  /** Asks whether to delete one's own comment. */
  remove = async (post: CirclePost, {reply_id}: CircleComment): Promise<void> => {
    if (!(await this.oneOf('', ['删除']))) return;
    await this.write({
      path: 'circle_new/del_reply',
      params: {reply_id},
      cover: true,
      says: () => '删除成功',
      fails: '评论失败',
      reload: async () => {
        const {theme_id} = post;
        const {ok, data} = await ask('circle_new/details_new', {theme_id});
        if (ok) emit(EventName_PostsChanged, commented(theme_id, data?.hs_threply, data?.reply_count));
        return ok;
      },
      done: () => {
        emit(EventName_PostsChanged, uncommented(reply_id));
        this.props.onDone?.('comment', {}, false);
      },
    });
  };

  render() {
    return (
      <>
        <CommentBox ref={this.box} send={this.send} />
        <FollowPrompt ref={this.prompt} text="开启通知，花店动态随时知！" />
      </>
    );
  }
}
