/*
 * Loads one kind of a member's posts page by page, starting at 0, and draws them as cells. The
 * tab's type picks the kind that is asked for and tells the cells whether these are the member's
 * own posts. Cells call PostActions through a getter, and its changes come back through patch into
 * the list.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import {dynamic_like_succeed, emit} from '../../../host/events';
import * as s from '../../../style';
import {CirclePostCell} from '../posts/CirclePostCell';
import {followPosts} from '../posts/followPosts';
import {PostActions} from '../posts/PostActions';
import type {CirclePost, PostChange} from '../posts/post';

/** What the server calls the kinds of posts: those that the member liked, keeps, or wrote. */
const kinds = [2, 3, 1];

/**
 * The type is a position in kinds, not the server's number: 0 asks for kind 2, 1 for kind 3 and 2
 * for kind 1.
 */
interface Props {
  /** 0 liked, 1 kept, 2 own posts. */
  type: number;
  member_id: string;
}

/** The posts behind one tab of a member's page. */
export class MemberPostList extends Living<Props> {
  private list = createRef<PagedList<CirclePost>>();
  private actions = createRef<PostActions>();

  componentDidMount() {
    followPosts(this, this.list);
  }

  /**
   * Does nothing while the list is not mounted, so it may be called at any moment.
   */
  _refreshList = (): void => void this.list.current?.reloadQuietly();

  /**
   * Sends the page size too, unlike the topic's list, and reads the props at each call.
   */
  private load = (curpage: number, size: number) =>
    ask('circle_new/member_theme_list', {
      member_id: this.props.member_id,
      type: kinds[this.props.type],
      curpage,
      size,
    });
  private patch = (change: PostChange) => this.list.current?.update(change);
  private getActions = () => this.actions.current;
  /**
   * Only likes are announced, as 1 for given and 0 for taken back.
   */
  private done = (kind: string, _: CirclePost, on: boolean) =>
    kind === 'praise' && emit(dynamic_like_succeed, Number(on));
  private drawPost = (post: CirclePost) => (
    <CirclePostCell listItem={post} actions={this.getActions} isFormOwn={this.props.type === 2} />
  );

  render() {
    return (
      <View style={s.flex1}>
        <PagedList
          ref={this.list}
          silent
          load={this.load}
          firstPage={0}
          keyOf={({theme_id}) => theme_id}
          renderRow={this.drawPost}
          noMoreTitle="我是有底线的~"
          contentStyle={{paddingTop: 8}}
        />
        <PostActions ref={this.actions} isTalkative asksFirst patch={this.patch} onDone={this.done} />
      </View>
    );
  }
}
