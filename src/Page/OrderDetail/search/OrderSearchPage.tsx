/*
 * Looks up orders by a keyword and shows the answer as one scrolling list under the search form.
 * Route parameters can start the first read on mounting; after that the field and the button do,
 * by way of the login check in `search` and the check for an empty word in `look`. Each new lookup
 * keeps its request in `asked`, from which the retry button and the quiet re-read after a card's
 * `onSeen` repeat it. The kind is not part of the request: it filters the loaded rows at each
 * render.
 */
import {createRef} from 'react';
import {FlatList, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import type {SentTo} from '../../../api/contract';
import {behindHud} from '../../../api/waiting';
import {BackToTopButton} from '../../../Component/BackToTopButton';
import {Button} from '../../../Component/Button';
import {Chips} from '../../../Component/Chips';
import {FailedArea, LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {SearchField} from '../../../Component/SearchField';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {SearChOrderType} from '../../../model/order';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import {ownKinds} from './kinds';
import {OrderLookupCard, type OrderLookupResult} from './OrderLookupCard';

export interface OrderSearchParams {
  /** Orders that keep the deposit back: 1 unfinished ones, 2 those finished within three days. */
  type?: string | number;
  /** Searched for at once. */
  keyword?: string;
  /** Only orders of this kind, which can be changed then. */
  kind?: string;
}
interface State {
  /**
   * As typed, blanks included; `look` trims a copy just before the search.
   */
  keywords: string;
  /**
   * Without a kind the chips stay hidden and every loaded row passes the filter.
   */
  kind?: string;
  list: OrderLookupResult[];
  /** An answer is on show, and nothing was typed away since. */
  isSearched: boolean;
  /** The server's words when the orders could not be read. */
  failure?: string;
}

/** Whether an order is of a kind; those of the micro-store and of the city's shops are not kept here. */
const isOfKind = (kind?: string) => (order: OrderLookupResult) => {
  if (!kind || kind === SearChOrderType.All) return true;
  // An order has just two sides here, told apart by `is_order`: on means released, off means
  // taken. A kind that is neither of the two matches no row, so the list stays empty under it.
  return kind === (isOn(order.is_order) ? SearChOrderType.Release : SearChOrderType.Receive);
};

/** Looks up the member's orders, released and taken ones alike. */
export default class OrderSearchPage extends Page<OrderSearchParams, State> {
  /**
   * `isSearched` starts false, so that "nothing found" does not show before the first answer is
   * in.
   */
  state: State = {keywords: this.params.keyword ?? '', kind: this.params.kind, list: [], isSearched: false};
  private list = createRef<FlatList<OrderLookupResult>>();
  private top = createRef<BackToTopButton>();

  componentDidMount() {
    const {type, keyword, kind} = this.params;
    // A kind or a type alone is enough to start, and the keyword then goes out empty. Opened
    // without parameters, the page waits for the member.
    if (type || keyword || kind) void this._getData(keyword, type);
  }

  private asked: SentTo<'order/find_order'> = {keyword: '', page: 1, size: 50};
  private _getData = async (keyword = '', type?: string | number) => {
    // Set before the request goes out, so that a retry after a failure repeats the same one. A
    // search from the field passes no `type`, which lifts the deposit limit that the page may have
    // been opened with. Page 1 with up to 50 orders is all that is requested.
    this.asked = {keyword, page: 1, size: 50, ...(type && {type})};
    const {ok, data, msg} = await this.latest('orders', behindHud(ask('order/find_order', this.asked)));
    if (!ok) toast(msg || '数据获取失败');
    // The kind is read when the answer arrives, as the chips can change it meanwhile. A read by
    // `type` alone leaves `isSearched` false, and its empty answer shows no message.
    this.setState(({kind}) => ({
      list: ok ? recordsIn(data) : [],
      isSearched: ok && !!(keyword || kind),
      failure: ok ? undefined : msg,
    }));
  };
  private retry = () => void this._getData(this.asked.keyword, this.asked.type);
  /** The same orders as they stand now. */
  private readAgain = async () => {
    if (!this.state.list.length) return;
    const {ok, data} = await this.latest('orders', ask('order/find_order', this.asked));
    // A failed re-read stays silent and leaves the rows as they are.
    if (!ok) return;
    this.setState(({list}) => {
      // The member has cleared the field meanwhile.
      if (!list.length) return null;
      // Whether a card is open lives in the rows here, so it is carried over by `order_id`. If A
      // and B were listed with A open and the answer brings A and C, A stays open and C comes
      // closed.
      const open = new Set(list.filter(({isOpen}) => isOpen).map(({order_id}) => order_id));
      return {list: recordsIn(data).map(order => ({...order, isOpen: open.has(order.order_id)}))};
    });
  };

  /** "Nothing found" and a failure go as soon as another word is typed. */
  private type = (keywords: string) =>
    this.setState(({list}) => ({keywords, list: keywords ? list : [], isSearched: false, failure: undefined}));
  private search = () => {
    // After a login `look` reads the field afresh; if the login does not come about, nothing is
    // searched.
    if (!AppIsLogin) return NativeApi.getLoginfo(loggedIn => loggedIn && this.look());
    this.look();
  };
  private look = () => {
    const keyword = this.state.keywords.trim();
    if (!keyword) return toast('请输入查询内容');
    void this._getData(keyword);
  };

  render() {
    const {kind, list, isSearched, failure} = this.state;
    // Changing the chip needs no new request. The list's empty view goes by the filtered rows:
    // three taken orders under the released kind leave none, and "nothing found" appears although
    // `list` holds three.
    const shown = list.filter(isOfKind(kind));
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="查订单" />
        <FlatList
          ref={this.list}
          data={shown}
          keyExtractor={({order_id}) => order_id}
          renderItem={this.drawOrder}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={100}
          onScroll={({nativeEvent}) => this.top.current?._changeDisplayToTop(nativeEvent.contentOffset.y)}
          ListHeaderComponent={this.renderHead()}
          ListEmptyComponent={
            failure !== undefined ? (
              <FailedArea words={failure} otherwise="数据获取失败" retry={this.retry} />
            ) : isSearched ? (
              <LoadStateView hideBtn promptText="抱歉，暂未查询到相关订单" style={{height: 300}} />
            ) : null
          }
          ListFooterComponent={<View style={{height: 25}} />}
        />
        <BackToTopButton
          ref={this.top}
          callback={() => this.list.current?.scrollToOffset({offset: 0, animated: true})}
        />
      </View>
    );
  }

  /**
   * A field and not a function made in `render`, so the list gets the same `renderItem` each time.
   */
  private drawOrder = ({item}: {item: OrderLookupResult}) => <OrderLookupCard order={item} onSeen={this.readAgain} />;

  /**
   * Called for its element. A component function created anew in each render would be a new type
   * to React, which would remount the field and take its focus while typing.
   */
  private renderHead() {
    const {keywords, kind} = this.state;
    return (
      <View style={[s.card, s.gap_12, styles.head]}>
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_b, s.c_3]}>
          订单查询
        </Text>
        {!!kind && (
          <Chips
            scrolls
            style={{marginHorizontal: -12}}
            options={ownKinds().map(({kind: value, name}) => ({value: value as string, label: name}))}
            value={kind}
            onChange={value => this.setState({kind: value})}
          />
        )}
        <View style={s.flexRow}>
          <SearchField
            value={keywords}
            onChange={this.type}
            onSubmit={this.search}
            placeholder="请输入订单号/收货人电话/订货人电话"
          />
        </View>
        <Text style={[s.fs_12, s.c_9]}>
          <Text style={s.c_t}>* </Text>仅供查询您账号下的订单
        </Text>
        <Button text="立即查询" onPress={this.search} />
      </View>
    );
  }
}

const styles = StyleSheet.create({head: {marginHorizontal: 12, marginTop: 12}});
