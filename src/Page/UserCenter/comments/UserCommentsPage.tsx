/*
 * Shows the received comments in three tabs, one per grade, with the number of comments in each
 * tab's label. Each tab has its own paged list and loader, and every answer that carries counts
 * renews the labels of all three. Switching, by the bar or by the pages themselves, goes through
 * `show`, which sets the grade and reloads the list concerned. The position in `types` links the
 * titles, refs, loaders and pages.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {type Comment, CommentRow} from '../../../Component/shops/CommentRow';
import {TabPages} from '../../../Component/TabPages';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import type {Flag} from '../../../util';
import type {ReceivedComments} from '../api';
import {CommentType, commentNames, commentType} from './comments';

/**
 * `type` is the open grade; `count` holds the totals of all grades together, not those of the open
 * one.
 */
interface State {
  type: CommentType;
  /** Absent until the first answer. */
  count?: NonNullable<ReceivedComments['count']>;
}
/**
 * Pairs each grade with its field in the counts. The order is that of the tabs, and `lists` and
 * `loads` are built from it, so a change here moves them all together.
 */
const types: [CommentType, keyof NonNullable<State['count']>][] = [
  [CommentType.GOOD, 'praise'],
  [CommentType.MEDIUM, 'medium'],
  [CommentType.BAD, 'bad_comment'],
];

/** What others say of the shop, good, medium and bad. */
export default class UserCommentsPage extends Page<{commentType?: Flag}, State> {
  /**
   * The page can be opened on a given grade; a missing or unknown one opens the good comments.
   */
  state: State = {type: commentType(this.params.commentType, CommentType.GOOD)};
  private lists = types.map(() => createRef<PagedList<Comment>>());

  /**
   * Built once per page object, so each list keeps the same loader through all renders.
   */
  private loads = types.map(([type]) => async (page: number, size: number) => {
    const answer = await ask('user_get_evaluate_info', {page, size, type});
    // The answer may come after the page has been left, when the state must no longer be set. An
    // answer without counts leaves the former ones in place.
    if (!this.gone && answer.data?.count) this.setState({count: answer.data.count});
    // Passed on unchanged, since the list needs the whole answer for its rows.
    return answer;
  });
  private draw = (comment: Comment, {isFirst}: {isFirst: boolean}) => (
    <CommentRow comment={comment} isFirst={isFirst} />
  );
  private page = (at: number) => (
    <PagedList
      ref={this.lists[at]}
      size={10}
      load={this.loads[at]!}
      keyOf={({order_id}) => order_id}
      renderRow={this.draw}
      rowState={first}
      emptyText="暂时还没有收到评分数据"
      noMoreTitle="我是有底线的~"
    />
  );

  /**
   * Before the first counts the bare title shows. After that a count of '12' gives 好评(12), and a
   * missing or non-numeric one gives 0.
   */
  _getCommentsCount = (field: keyof NonNullable<State['count']>, title: string) => {
    const {count} = this.state;
    return count ? `${title}(${Number(count[field]) || 0})` : title;
  };

  render() {
    const {type} = this.state;
    const show = (at: number) => {
      this.setState({type: types[at]![0]});
      // The rows that are there show, from the first one, until the fresh ones have come.
      const {current: list} = this.lists[at]!;
      // The ref is null while the list of that tab is not mounted; both calls are then skipped.
      list?.toTop(false);
      void list?.reload();
    };
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="我收到的评价" />
        <TabPages
          lazy
          titles={types.map(([each]) => commentNames[each])}
          index={types.findIndex(([each]) => each === type)}
          onChange={show}
          renderPage={this.page}
          bar={
            <View accessibilityRole="tablist" style={[s.flexRow, s.bgc_w, s.gap_12, s.p_12]}>
              {types.map(([each, field], at) => (
                <Touch
                  key={each}
                  role="tab"
                  selected={each === type}
                  style={[s.flex1, s.center, styles.tab, each === type && styles.chosen]}
                  onPress={each === type ? undefined : () => show(at)}
                >
                  <Text style={[s.fs_13, {color: each === type ? '#EF2228' : s.color3}]}>
                    {this._getCommentsCount(field, commentNames[each])}
                  </Text>
                </Touch>
              ))}
            </View>
          }
        />
      </View>
    );
  }
}
/**
 * The row state for the lists of both comment pages: index 0 gives {isFirst: true}, which `draw`
 * hands on to the row.
 */
export const first = (_: Comment, index: number) => ({isFirst: index === 0});

const styles = StyleSheet.create({
  tab: {height: 32, borderRadius: 16, backgroundColor: '#F6F6F6'},
  chosen: {backgroundColor: '#FEF2F2', borderWidth: 0.5, borderColor: '#EF2228'},
});
