import {createRef, PureComponent, type ReactElement} from 'react';
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {EventName_LoginStatusListener} from '../host/events';
import {toast} from '../host/toast';
import * as s from '../style';
import {ListLoadMoreFooter} from './ListLoadMoreFooter';
import {Living} from './Living';
import {LoadStateView} from './LoadStateView';
import {ListMayScroll} from './listTurn';
import {NetworkWatcher} from './NetworkWatcher';
import {PagedLoader, type PagedOptions} from './PagedLoader';
import {PullArea, pullControl} from './PullArea';

interface PagedListProps<Row, Query> extends Omit<PagedOptions<Row, Query>, 'query'> {
  /** The choice that the rows belong to (filter, search words, tab); a change loads anew. */
  query?: Query;
  /** Must stay the same function between redraws: a row is drawn again only when its record or this changes. */
  renderRow: (row: Row, index: number) => ReactElement | null;
  /** Waits for `reload()` instead of loading when it mounts. */
  waits?: boolean;
  header?: ReactElement | null;
  /** In place of the usual "nothing here" view; it is not shown while loading or after a failure. */
  empty?: ReactElement;
  emptyText?: string;
  noMoreTitle?: string;
  /** Stands below the last row in place of `noMoreTitle`. */
  renderEnd?: () => ReactElement;
  /** After each answer that counted, and after each failure. */
  onAnswer?: (loader: PagedLoader<Row, Query>) => void;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onPull?: () => void;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  columns?: number;
}

class ListRow<Row> extends PureComponent<{
  row: Row;
  index: number;
  draw: (row: Row, index: number) => ReactElement | null;
}> {
  render() {
    return this.props.draw(this.props.row, this.props.index);
  }
}

/** Stands for the footer after a failure; the list goes on as soon as the phone is online again. */
class RetryOnline extends NetworkWatcher<{retry: () => void}> {
  cameBack() {
    this.props.retry();
  }
  render() {
    return null;
  }
}

/** A list that loads itself page by page. Reach it by reference for `reload`, `update` and `toTop`. */
// biome-ignore lint/suspicious/noExplicitAny: who only holds a reference need not name the choice
export class PagedList<Row, Query = any> extends Living<PagedListProps<Row, Query>, {turn: number; pulled: boolean}> {
  state = {turn: 0, pulled: false};
  static contextType = ListMayScroll;
  private list = createRef<FlatList<Row>>();
  private busy = false;

  readonly loader = new PagedLoader<Row, Query>(
    {...this.props, load: (...page) => this.props.load(...page), query: this.props.query as Query},
    () => this.changed(),
  );

  componentDidMount() {
    this.atEnd(this.loader.stop);
    // After the screens that do something about it themselves.
    this.listen(EventName_LoginStatusListener, () => this.after(0, this.loader.loginChanged));
    if (!this.props.waits) void this.loader.reload();
  }

  componentDidUpdate(before: PagedListProps<Row, Query>) {
    if (before.query !== this.props.query && JSON.stringify(before.query) !== JSON.stringify(this.props.query)) {
      this.toTop(false);
      void this.loader.reload(this.props.query);
    }
  }

  private changed() {
    if (this.gone) return;
    const ended = this.busy && !this.loader.loading;
    this.busy = this.loader.loading;
    this.setState(({turn, pulled}) => ({turn: turn + 1, pulled: pulled && !ended}));
    if (!ended) return;
    if (this.loader.failure !== null && this.loader.rows.length) toast(this.loader.failure || '数据获取失败');
    this.props.onAnswer?.(this.loader);
  }

  reload = () => this.loader.reload();
  update = (change: (row: Row) => Row | null) => this.loader.update(change);
  toTop = (animated = true) => this.list.current?.scrollToOffset({offset: 0, animated});

  private pull = () => {
    this.setState({pulled: true});
    this.props.onPull?.();
    void this.loader.refresh();
  };
  private draw = ({item, index}: {item: Row; index: number}) => (
    <ListRow row={item} index={index} draw={this.props.renderRow} />
  );

  private emptyView() {
    const {loading, failure, loaded} = this.loader;
    if (failure !== null)
      return (
        <LoadStateView
          promptText={failure || '数据获取失败'}
          callback={this.reload}
          refresh={this.reload}
          isShowNONetWork="1"
        />
      );
    if (loading || !loaded) return <LoadStateView isLoading={loading} hidePrompt hideImage hideBtn />;
    return this.props.empty ?? <LoadStateView promptText={this.props.emptyText ?? '暂无数据'} hideBtn />;
  }

  render() {
    const {header, noMoreTitle, renderEnd, style, contentStyle, columns, keyOf, onScroll} = this.props;
    const {rows, footer, failure, retry} = this.loader;
    const pull = {refreshing: this.state.pulled, onRefresh: this.pull};
    return (
      <PullArea {...pull}>
        <FlatList
          ref={this.list}
          style={[s.flex1, style]}
          contentContainerStyle={contentStyle}
          data={rows}
          renderItem={this.draw}
          keyExtractor={keyOf}
          numColumns={columns}
          refreshControl={pullControl(pull)}
          ListHeaderComponent={header}
          ListEmptyComponent={this.emptyView()}
          ListFooterComponent={
            !rows.length ? null : failure === null ? (
              <ListLoadMoreFooter state={footer} noMoreTitle={noMoreTitle} customNoMoreData={renderEnd} />
            ) : (
              <RetryOnline retry={retry} />
            )
          }
          onEndReached={() => void this.loader.more()}
          onEndReachedThreshold={0.5}
          onScroll={onScroll}
          scrollEnabled={this.context as boolean}
          nestedScrollEnabled
          scrollEventThrottle={16}
          initialNumToRender={8}
          windowSize={9}
          keyboardShouldPersistTaps="handled"
        />
      </PullArea>
    );
  }
}
