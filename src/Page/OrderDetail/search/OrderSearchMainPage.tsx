/*
 * Takes a keyword, keeps it in the history and opens the web project's order pages with it; no
 * results are drawn here. A word typed in the bar and one tapped in the history end in the same
 * `search`. With a fixed kind it goes straight to that kind's results, while a search over all
 * kinds first asks for counts to choose a tab. Both the search and the shortcuts by kind send a
 * member who isn't logged in to the login instead.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {KeywordHistory} from '../../../Component/KeywordHistory';
import {Keywords} from '../../../Component/keywords';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {OrderSearch_History_Keywords} from '../../../host/storageKeys';
import {TEXT_NK} from '../../../model/names';
import {SearChOrderType} from '../../../model/order';
import {navigationRef} from '../../../navigation';
import * as s from '../../../style';
import {linkValue} from '../../../util';
import {
  PushToNewZinquo,
  pagescheckOrder_list_index,
  pagescheckOrder_searchResults_index,
  pagescheckOrder_searchResults_receive,
} from '../../../webProjects';
import {ownKinds} from './kinds';
import {OrderSearchBar} from './OrderSearchBar';

export interface OrderSearchMainParams {
  /** The kind of orders; all of them when absent. */
  type?: SearChOrderType;
  /** The search is over. */
  willUnmount?: () => void;
}

const {All, Receive, Release, Buyer, Nkd} = SearChOrderType;
/** Where the orders of a kind come from. */
const sources: Partial<Record<SearChOrderType, string>> = {
  [All]: `覆盖全场景订单：整合“我在Zinquo接到的订单”“我下到Zinquo的订单”“我在Zinquo同城花店小程序买的鲜花订单”“我在${TEXT_NK}接到的订单”，无需切换页面即可查看所有关联订单；`,
  [Receive]: '可查询我在Zinquo“抢单池抢到的订单”“抢单池报价的订单”“抢单池接收的指定订单”；',
  [Release]: '可查询我在Zinquo“发布的订单”；',
  [Nkd]: `覆盖${TEXT_NK}“私域自营”“Corvane旗舰店铺”“Zinquo同城花店”多渠道售卖的订单；`,
};

/** Finds orders of the last months by their number or a phone number. */
export default class OrderSearchMainPage extends Page<OrderSearchMainParams> {
  /**
   * Read once, so the kind stays fixed for the life of the page.
   */
  private type = this.params.type || All;
  private searched = new Keywords(this, OrderSearch_History_Keywords);
  private bar = createRef<OrderSearchBar>();
  /**
   * Lets `follow` tell coming to the front from merely being there.
   */
  private wasInFront = false;

  /**
   * `atEnd` collects what runs when the page goes, among it the function that removes the
   * listener. `follow` is also called by hand, so that the first showing doesn't depend on a later
   * change of the navigation state.
   */
  componentDidMount() {
    this.atEnd(() => this.call('willUnmount'));
    this.atEnd(navigationRef.addListener('state', this.follow));
    this.follow();
    this.searched.open();
  }
  /** Opens the keyboard whenever the screen comes to the front. */
  private follow = () => {
    // The state event also fires while the page stays in front; comparing with the last value
    // keeps the keyboard from being opened again each time. Leaving sets the value to false, so
    // coming back focuses the field anew.
    const isInFront = this.isInFront();
    if (isInFront && !this.wasInFront) this.bar.current?._focus();
    this.wasInFront = isInFront;
  };
  private search = async (keyword: string) => {
    // Comes before the login check, so the word is in the history even if the member has to log in
    // first.
    await this.searched.add(keyword);
    if (!AppIsLogin) return NativeApi.getLoginfo();
    const word = linkValue(keyword);
    // The two targets name their parameters differently, `keyword` and `kwd`. Links carry the
    // converted `word`, while the count is asked with the plain keyword.
    const goPath =
      this.type === All
        ? `${pagescheckOrder_list_index}?tab=${await this.tabOf(keyword)}&keyword=${word}`
        : `${pagescheckOrder_searchResults_index}?tab=${this.type}&kwd=${word}`;
    // The page may have been left during the waits above; without this the web page would open
    // over whatever the member has moved on to.
    if (this.gone) return;
    await PushToNewZinquo({goPath});
  };
  /** The first kind with orders that fit. */
  private tabOf = async (keyword: string) => {
    const {data} = await this.latest('counts', ask('order_find_order_count_data', {keyword}));
    const {seller_order_count, buyer_order_count, nk_order_count, nk_seller_order_count} = data ?? {};
    // The position is the tab number in the link, so this order must follow the tabs of the list
    // page. Counts of 0, 2, 0, 5 give tab 1.
    const counts = [seller_order_count, buyer_order_count, nk_order_count, nk_seller_order_count];
    // `findIndex` gives -1 when nothing fits or no data came, and `max` turns that into the first
    // tab.
    return Math.max(
      0,
      counts.findIndex(count => Number(count) > 0),
    );
  };
  private searchAgain = (keyword: string) => {
    // Only for display: state may not have changed yet, so the search gets the word directly.
    this.bar.current?._setKeyWords(keyword);
    void this.search(keyword);
  };
  /**
   * Opens a kind without a keyword; the kind is appended to the end of the path.
   */
  private openKind = (kind: SearChOrderType) =>
    AppIsLogin ? PushToNewZinquo({goPath: pagescheckOrder_searchResults_receive + kind}) : NativeApi.getLoginfo();

  /**
   * With "handled", a tap on a history word or a kind works at once while the keyboard is open,
   * instead of only closing it.
   */
  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <OrderSearchBar ref={this.bar} toSearch={this.search} />
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          <KeywordHistory words={this.searched} onSearch={this.searchAgain} />
          {this.type === All && this.renderKinds()}
          {this.renderDescription()}
        </ScrollView>
      </View>
    );
  }

  private renderKinds() {
    return (
      <View style={s.card}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3]}>
          分类搜索
        </Text>
        <View style={[s.flexRow, s.mt_8]}>
          {ownKinds().map(({kind, name, Icon}) => (
            <Touch key={kind} onPress={() => void this.openKind(kind)} style={styles.kind}>
              <Icon size={22} color={s.colorTheme} strokeWidth={1.7} />
              <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_12, s.c_3]}>
                {name}
              </Text>
            </Touch>
          ))}
        </View>
      </View>
    );
  }

  private renderDescription() {
    // The empty entry is dropped before numbering, so the list has no gap: for `Buyer`, which has
    // no source text, the note on three months becomes point 2 instead of 3.
    const points = [
      '支持多维度查询：可按订单编号、收货人电话、订货人电话，快速查询目标订单；',
      this.type === Buyer ? undefined : sources[this.type],
      '仅支持查询3个月内的订单信息。',
    ].filter(Boolean);
    return (
      <View style={[s.card, s.gap_4]}>
        <Text style={[s.fs_14, s.fw_m, s.c_6]}>Zinquo订单查询功能：</Text>
        {points.map((text, at) => (
          <Text key={text} style={[s.fs_13, s.c_9, {lineHeight: 20}]}>
            {`${at + 1}.${text}`}
          </Text>
        ))}
      </View>
    );
  }
}

/**
 * At 25% each, four kinds fill a row.
 */
const styles = StyleSheet.create({
  content: {padding: 12, gap: 12},
  kind: {...s.center, width: '25%', minHeight: 60, gap: 6},
});
