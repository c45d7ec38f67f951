import isEqual from 'fast-deep-equal';
import {Component, createRef, Fragment, type ReactElement} from 'react';
import {
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import {loginKey} from '../globals';
import {EventName_LoginStatusListener, EventName_MemberChangedSomething, EventName_ReceivePush} from '../host/events';
import {toast} from '../host/toast';
import {type Judged, judge, type Told} from '../services/proof';
import * as s from '../style';
import {Guard} from './Guard';
import {ListLoadMoreFooter} from './ListLoadMoreFooter';
import {ListMayScroll} from './ListMayScroll';
import {Living} from './Living';
import {FailedArea, LoadStateView} from './LoadStateView';
import {NetworkWatcher} from './NetworkWatcher';
import {PagedLoader, type PagedOptions} from './PagedLoader';
import {PullArea, pullControl} from './PullArea';
import type {Mark, Selection} from './Selection';

interface PagedListProps<Row, Query, Shown> extends Omit<PagedOptions<Row, Query>, 'query'> {
  /** The choice that the rows belong to (filter, search words, tab); a change loads anew. */
  query?: Query;
  /**
   * Must stay the same function between redraws: a row is drawn again only when its record, this function, what
   * `rowState` gives for it or the login changes.
   */
  renderRow: (row: Row, shown: Shown & Mark) => ReactElement | null;
  /** What a row shows besides its record: the mode of the screen, whether it is the first or the last one. */
  rowState?: (row: Row, index: number, rows: readonly Row[]) => Shown;
  /** Gives each row its tick. */
  selection?: Selection<Row>;
  /** The group a row belongs to, a month for example. Groups stand in the order of their first row; later pages go on with them. */
  groupOf?: (row: Row) => string;
  /** The heading of a group; it stays in sight while its rows pass. */
  renderGroup?: (group: string, rows: readonly Row[]) => ReactElement | null;
  /** For lists that others or screens above change too: they are read again after each push message and each change. */
  isLive?: boolean;
  /** Waits for `reload()` instead of loading when it mounts. */
  waits?: boolean;
  header?: ReactElement | null;
  /**
   * In place of the usual "nothing here" view; it is not shown while loading or after a failure. `again` reads the list anew,
   * for a view that says that the phone is offline.
   */
  empty?: ReactElement | ((again: () => void) => ReactElement);
  emptyText?: string;
  noMoreTitle?: string;
  /** Stands below the last row in place of `noMoreTitle`. */
  renderEnd?: (rows: readonly Row[]) => ReactElement | null;
  /** A failure shows only where the list is empty; without this a toast tells it too. */
  silent?: boolean;
  /** After each answer that counted, and after each failure. */
  onAnswer?: (loader: PagedLoader<Row & object, Query>) => void;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onPull?: () => void;
  /** A pull-down does nothing now. */
  isStill?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  columns?: number;
  /** For columns whose rows differ in height: about how high a row is, so that the columns end at the same height. */
  heightOf?: (row: Row) => number;
  /** Three rows fill a screen: more of them would only hold the first ones up. */
  tall?: boolean;
}

interface ListRowProps<Row, Shown> {
  row: Row;
  shown: Shown;
  draw: (row: Row, shown: Shown) => ReactElement | null;
  /** Who is logged in: the member's own rows look different. */
  reader: string;
}
/** A row that can't be drawn is left out. */
const Drawn = <Row, Shown>({draw, row, shown}: ListRowProps<Row, Shown>) => draw(row, shown);
class ListRow<Row, Shown> extends Component<ListRowProps<Row, Shown>> {
  shouldComponentUpdate({row, shown, draw, reader}: ListRowProps<Row, Shown>) {
    const {props} = this;
    return row !== props.row || draw !== props.draw || reader !== props.reader || !isEqual(shown, props.shown);
  }
  render() {
    return (
      <Guard>
        <Drawn {...this.props} />
      </Guard>
    );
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

/** A heading among the rows. */
class Group<Row> {
  rows: Row[] = [];
  constructor(readonly name: string) {}
}
/** Some rows in columns of their own. */
class Block<Row> {
  constructor(readonly columns: Row[][]) {}
}
const BLOCK = 20;
/** Rows in blocks of columns: each row goes to the column that is the shortest so far. */
function blocksOf<Row>(rows: readonly Row[], columns: number, heightOf: (row: Row) => number): Block<Row>[] {
  const blocks: Block<Row>[] = [];
  for (let from = 0; from < rows.length; from += BLOCK) {
    const heights = Array<number>(columns).fill(0);
    const block = new Block<Row>(heights.map(() => []));
    for (const row of rows.slice(from, from + BLOCK)) {
      const at = heights.indexOf(Math.min(...heights));
      block.columns[at]!.push(row);
      heights[at]! += heightOf(row);
    }
    blocks.push(block);
  }
  return blocks;
}
type Item<Row> = Row | Group<Row> | Block<Row>;
const UNMARKED: Mark = {isChoosing: false, isSelect: false};
/** A list with more rows than this is not read again as a whole. */
const MANY = 100;
/** Seconds after which new rows are laid out. */
const LAID_OUT = 0.3;
/** So near to its end, in points, the reader has come to the end of a list. */
const AT_END = 8;

/** A list that loads itself page by page. Reach it by reference for `reload`, `update` and `toTop`. */
// biome-ignore lint/suspicious/noExplicitAny: who only holds a reference need not name the choice
export class PagedList<Row extends object, Query = any, Shown extends object = any> extends Living<
  PagedListProps<Row, Query, Shown>,
  {turn: number; pulled: boolean}
> {
  state = {turn: 0, pulled: false};
  static contextType = ListMayScroll;
  private list = createRef<FlatList<Item<Row>>>();
  private busy = false;
  private isAtEnd = false;
  /** How high the list and its rows are; without rows nothing is known of them. */
  private height = 0;
  private content = Infinity;
  private notYet = () => {};

  readonly loader = new PagedLoader<Row, Query>(
    {...this.props, load: (...page) => this.props.load(...page), query: this.props.query as Query},
    () => this.changed(),
  );

  componentDidMount() {
    this.atEnd(this.loader.stop);
    // Later than the screens, which may have loaded the list for the new member themselves.
    this.listen(EventName_LoginStatusListener, () => this.after(0, this.loader.loginChanged));
    if (this.props.isLive) {
      this.listen(EventName_ReceivePush, this.outdated);
      // After a change made in the list itself, the list is loading already.
      this.listen(EventName_MemberChangedSomething, () => this.loader.loading || this.outdated());
    }
    if (!this.props.waits) void this.loader.reload();
  }

  componentDidUpdate(before: PagedListProps<Row, Query, Shown>) {
    this.loader.options.stored = this.props.stored;
    if (before.query !== this.props.query && !isEqual(before.query, this.props.query)) {
      this.toTop(false);
      void this.loader.reload(this.props.query);
    }
  }

  private changed() {
    if (this.gone) return;
    const {loading, failure, quiet, rows} = this.loader;
    const ended = this.busy && !loading;
    this.busy = loading;
    this.setState(({turn, pulled}) => ({turn: turn + 1, pulled: pulled && !ended}));
    this.props.selection?.listed(rows);
    if (!ended) return;
    this.notYet();
    this.notYet = this.after(LAID_OUT, this.fill);
    if (failure !== null && rows.length && !quiet && !this.props.silent) toast(failure || '数据获取失败');
    this.props.onAnswer?.(this.loader);
  }

  reload = () => this.loader.reload();
  /**
   * For the end of a search, which may be for the same word again: `this.setState({keyword}, () => list.refresh())` reads the
   * list once, whether or not its query has changed.
   */
  refresh = () => void this.loader.refresh();
  /** After an action on one row, by its key; all else stays as it is. */
  readRow = (key: string | number) => this.loader.readRow(key);
  /** `made` for a change of one row: `holds` finds it in the row as it is now. A row that is gone proves nothing. */
  rowShows = async (key: string | number, holds: (row: Row) => Judged): Promise<Told> => {
    if (!(await this.readRow(key))) return undefined;
    const row = this.loader.rows.find(each => String(this.props.keyOf(each) ?? '') === String(key));
    return row ? judge(holds, row) : 'unclear';
  };
  /** Reads all rows again and keeps the scroll position; a very long list begins again at its top. */
  readAgain = () => {
    if (this.loader.rows.length <= MANY) return this.loader.readAgain();
    this.toTop(false);
    return this.loader.reload();
  };
  private outdated = () => {
    if (!this.props.isStill && this.loader.rows.length <= MANY) void this.loader.readAgain(true);
  };
  /** For reloads that the member did not ask for, by a timer or an event: a failure is not told. */
  reloadQuietly = () => this.loader.reloadQuietly();
  update = (change: (row: Row) => Row | null) => this.loader.update(change);
  scrollTo = (offset: number, animated = true) => this.list.current?.scrollToOffset({offset, animated});
  toTop = (animated = true) => this.scrollTo(0, animated);
  /** To the first row, below a header. */
  toFirst = () => {
    if (this.loader.rows.length) this.list.current?.scrollToIndex({index: 0, viewPosition: 0.5});
  };

  private again = () => {
    this.props.onPull?.();
    void this.reload();
  };
  private pull = () => {
    if (this.props.isStill) return;
    this.setState({pulled: true});
    this.props.onPull?.();
    void this.loader.refresh();
  };

  /** After a failure the next page is asked for only when the member scrolls to the end of the list again. */
  private ended = () => this.loader.failure === null && void this.loader.more();
  /** Asks for the next page when the rows do not fill the list, for then nobody can scroll to its end. */
  private fill = () => this.content < this.height && this.ended();
  private scrolled = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, layoutMeasurement, contentSize} = event.nativeEvent;
    const isAtEnd = contentOffset.y + layoutMeasurement.height > contentSize.height - AT_END;
    if (isAtEnd && !this.isAtEnd && this.loader.failure !== null) void this.loader.more();
    this.isAtEnd = isAtEnd;
    this.props.onScroll?.(event);
  };

  private keyOf = (item: Item<Row>): string => {
    if (item instanceof Group) return `group ${item.name}`;
    return item instanceof Block ? `block ${this.loader.key(item.columns[0]![0]!)}` : this.loader.key(item);
  };
  private places = new Map<Row, number>();
  private draw = ({item}: {item: Item<Row>}): ReactElement | null => {
    const {renderRow, renderGroup, rowState, selection} = this.props;
    if (item instanceof Group) return renderGroup?.(item.name, item.rows) ?? null;
    if (item instanceof Block)
      return (
        <View style={s.flexRow}>
          {item.columns.map((rows, at) => (
            <View key={at}>
              {rows.map(row => (
                <Fragment key={this.loader.key(row)}>{this.draw({item: row})}</Fragment>
              ))}
            </View>
          ))}
        </View>
      );
    const shown = {
      ...(selection?.of(item) ?? UNMARKED),
      ...rowState?.(item, this.places.get(item) ?? 0, this.loader.rows),
    } as Shown & Mark;
    return <ListRow row={item} shown={shown} draw={renderRow} reader={loginKey()} />;
  };

  private arranged: {rows?: readonly Row[]; items: readonly Item<Row>[]; headings: number[]} = {
    items: [],
    headings: [],
  };
  /** Rows in their groups, with the headings among them. */
  private arrange() {
    const {rows} = this.loader;
    if (rows === this.arranged.rows) return this.arranged;
    this.places = new Map(rows.map((row, index) => [row, index]));
    const {groupOf, heightOf, columns} = this.props;
    if (heightOf && columns) return (this.arranged = {rows, items: blocksOf(rows, columns, heightOf), headings: []});
    if (!groupOf) return (this.arranged = {rows, items: rows, headings: []});
    const groups = new Map<string, Group<Row>>();
    for (const row of rows) {
      const name = groupOf(row);
      if (!groups.has(name)) groups.set(name, new Group(name));
      groups.get(name)!.rows.push(row);
    }
    const headings: number[] = [];
    const items = [...groups.values()].reduce<(Row | Group<Row>)[]>((all, group) => {
      headings.push(all.length);
      all.push(group, ...group.rows);
      return all;
    }, []);
    return (this.arranged = {rows, items, headings});
  }

  private emptyView() {
    const {loading, failure, loaded, quiet} = this.loader;
    if (failure !== null && !quiet) return <FailedArea words={failure} otherwise="数据获取失败" retry={this.reload} />;
    if (loading || !loaded) return <LoadStateView key="loading" isLoading={loading} hidePrompt hideImage hideBtn />;
    const {empty, emptyText = '暂无数据'} = this.props;
    if (typeof empty === 'function') return empty(this.again);
    return empty ?? <LoadStateView promptText={emptyText} hideBtn isShowNONetWork="1" refresh={this.again} />;
  }

  render() {
    const {header, noMoreTitle, renderEnd, style, contentStyle, columns, heightOf, tall} = this.props;
    const {rows, footer, failure, quiet, retry} = this.loader;
    const {items, headings} = this.arrange();
    const pull = {refreshing: this.state.pulled, onRefresh: this.pull};
    return (
      <PullArea {...pull}>
        <FlatList
          // For another member the list begins at its top. A new key also does that on a hidden tab, which cannot
          // scroll.
          key={this.loader.reader}
          ref={this.list}
          style={[s.flex1, style]}
          contentContainerStyle={contentStyle}
          data={items}
          renderItem={this.draw}
          keyExtractor={this.keyOf}
          stickyHeaderIndices={header ? headings.map(at => at + 1) : headings}
          numColumns={heightOf ? undefined : columns}
          refreshControl={pullControl(pull)}
          ListHeaderComponent={header}
          ListEmptyComponent={this.emptyView()}
          ListFooterComponent={
            rows.length ? (
              <>
                {(failure === null || quiet) && (
                  <ListLoadMoreFooter
                    state={footer}
                    noMoreTitle={noMoreTitle}
                    customNoMoreData={renderEnd && (() => renderEnd(rows))}
                  />
                )}
                {failure !== null && <RetryOnline retry={retry} />}
              </>
            ) : null
          }
          onLayout={({nativeEvent}) => {
            this.height = nativeEvent.layout.height;
            this.fill();
          }}
          onContentSizeChange={(_, height) => {
            this.content = rows.length ? height : Infinity;
            this.fill();
          }}
          onEndReached={this.ended}
          onEndReachedThreshold={0.5}
          onScroll={this.scrolled}
          scrollEnabled={this.context as boolean}
          nestedScrollEnabled
          scrollEventThrottle={16}
          initialNumToRender={tall ? 3 : 8}
          // Two and a half screens ahead: nothing turns white on a cheap phone, and each row that comes costs it less.
          windowSize={6}
          keyboardShouldPersistTaps="handled"
        />
      </PullArea>
    );
  }
}
