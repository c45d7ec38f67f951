/*
 * Lists the comments on a shop, filtered by a row of chips, and reports their total to the parent.
 * The chosen kind lives in state and goes to PagedList as its query, which hands it back to load
 * as the third argument. The total travels the other way, from an answer through onAnswer to the
 * callback.
 */
import {StyleSheet, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Chips} from '../../../Component/Chips';
import {Living} from '../../../Component/Living';
import {PagedList} from '../../../Component/PagedList';
import {type Comment, CommentRow} from '../../../Component/shops/CommentRow';
import * as s from '../../../style';

const ShopCommentKind = {ALL: 99, GOOD: 0, MEDIUM: 1, BAD: 2, MEDIUM_BAD: 3} as const;
/**
 * The union of the numbers above (99, 0, 1, 2, 3), so a kind added there is accepted here without
 * a second edit.
 */
type Kind = (typeof ShopCommentKind)[keyof typeof ShopCommentKind];
const kinds: {value: Kind; label: string}[] = [
  {value: ShopCommentKind.ALL, label: '全部'},
  {value: ShopCommentKind.GOOD, label: '好评'},
  {value: ShopCommentKind.MEDIUM, label: '中评'},
  {value: ShopCommentKind.BAD, label: '差评'},
  {value: ShopCommentKind.MEDIUM_BAD, label: '中差评'},
];
interface Props {
  storeId: string;
  /** How many comments there are. */
  callback: (count: number) => void;
}

/** What releasers say of the shop's work. */
export class ShopCommentList extends Living<Props, {kind: Kind}> {
  state: {kind: Kind} = {kind: ShopCommentKind.ALL};

  /**
   * The parent passes a new callback at each render, and calling it makes the parent render again;
   * leaving it out of the comparison ends that round here. setState makes a new state object, so a
   * tap on a chip does redraw.
   */
  shouldComponentUpdate({storeId}: Props, state: {kind: Kind}) {
    return storeId !== this.props.storeId || state !== this.state;
  }

  private load = (page: number, size: number, kind: Kind) =>
    ask('store_comment_list', {store_id: this.props.storeId, type: kind, page, size});

  private draw = (comment: Comment, {isFirst}: {isFirst: boolean}) => (
    <CommentRow comment={comment} isFirst={isFirst} />
  );

  render() {
    const {kind} = this.state;
    return (
      <View style={s.flex1}>
        <Chips options={kinds} value={kind} onChange={kind => this.setState({kind})} style={styles.chips} />
        <PagedList<Comment, Kind, {isFirst: boolean}>
          load={this.load}
          query={kind}
          keyOf={({order_id}) => order_id}
          renderRow={this.draw}
          rowState={(_, index) => ({isFirst: index === 0})}
          onAnswer={({options, first}) => {
            // Only the unfiltered query may set the number: with 40 comments of which 2 are bad,
            // choosing the bad ones must not turn 40 into 2. A missing or unreadable total counts
            // as 0.
            if (options.query === ShopCommentKind.ALL)
              this.props.callback(Number((first as {total?: number} | null)?.total) || 0);
          }}
          emptyText="暂无评价"
          silent
          contentStyle={{paddingBottom: 24}}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({chips: {marginHorizontal: 8, marginTop: 8, marginBottom: 4}});
