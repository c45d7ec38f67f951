/*
 * Shows the received comments of a single grade as a paged list. The grade comes from the page's
 * parameters and settles the request path, the title and the text for an empty list.
 */
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {type Comment, CommentRow} from '../../../Component/shops/CommentRow';
import * as s from '../../../style';
import type {Flag} from '../../../util';
import {CommentType, commentNames, commentType} from './comments';
import {first} from './UserCommentsPage';

/**
 * `satisfies` makes the compiler demand a path for each grade while the literal strings are kept
 * as types.
 */
const paths = {
  1: 'user/get_praise_list_new',
  2: 'user/get_medium_list_new',
  3: 'user/get_bad_comment_list_new',
} as const satisfies Record<CommentType, string>;

/** One grade of what others say of the shop. */
export default class UserCommentList extends Page<{commentType?: Flag}> {
  /**
   * Fixed when the page is created. Both 2 and '2' lead to the medium list; a missing or unknown
   * value falls back to the bad one.
   */
  private type = commentType(this.params.commentType, CommentType.BAD);

  /**
   * The grade goes out twice, in the path and as `commentType`.
   */
  private load = (page: number, size: number) => ask(paths[this.type], {size, page, type: '2', commentType: this.type});
  private draw = (comment: Comment, {isFirst}: {isFirst: boolean}) => (
    <CommentRow comment={comment} isFirst={isFirst} />
  );

  render() {
    const name = commentNames[this.type];
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={`我收到的${name}`} />
        <PagedList
          size={10}
          load={this.load}
          keyOf={({order_id}) => order_id}
          renderRow={this.draw}
          rowState={first}
          emptyText={`暂时还未收到${name}`}
          noMoreTitle="我是有底线的~"
        />
      </View>
    );
  }
}
