/*
 * Searches invoice requests by keyword, for the shop or the buyer as `isReceive` says. While
 * `query` is null the page shows earlier keywords; `search` sets it from the field or from a
 * chosen keyword, and the results take their place. The shop gets two tabs, one per order source,
 * and the buyer a single list. Clearing the field leads back to the keywords.
 */
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {KeywordHistory} from '../../../Component/KeywordHistory';
import {Keywords} from '../../../Component/keywords';
import Page from '../../../Component/Page';
import {SearchField} from '../../../Component/SearchField';
import {TabPages} from '../../../Component/TabPages';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {InvoiceRecordStatus} from '../../../model/invoice';
import {GoBack} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {SellerInvoiceList} from '../manage/SellerInvoiceList';
import {OfflineInvoiceList} from '../offline/OfflineInvoiceList';
import {invoiceSources, OfflineInvoiceStatus} from '../offline/offline';
import type {InvoiceQuery} from '../shared/InvoiceTabPages';
import {BuyerInvoiceRequestList} from './BuyerInvoiceRequestList';

export interface SearchInvoiceParams {
  /** '1' for the shop. */
  isReceive?: string;
  /** Runs when the screen has closed, for the member may have changed an invoice that was found. */
  callback?: () => void;
}
interface State {
  typed: string;
  /** What is shown; without it the earlier keywords are. */
  query: InvoiceQuery | null;
  /** Each search reads the lists anew, also one for the same word. */
  searches: number;
  /** Of a shop's invoices: those for orders of the network, or for others. */
  source: number;
}

/** Finds requests for invoices, in whatever state. */
export default class SearchInvoiceHistoryPage extends Page<SearchInvoiceParams, State> {
  state: State = {typed: '', query: null, searches: 0, source: 0};
  /**
   * Must stand before `searched`, whose name is built from it, because fields are set in the order
   * they are written. The name differs by side, so shop and buyer have separate histories.
   */
  private isReceive = isOn(this.params.isReceive);
  private searched = new Keywords(this, `InvoiceSearch_${this.isReceive ? 'receive' : 'release'}`);

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    this.searched.open();
  }

  /**
   * An emptied field drops the query at once, while other typing leaves the last results in place
   * until the next submit.
   */
  private type = (typed: string) => this.setState(({query}) => ({typed, query: typed ? query : null}));
  /**
   * The submit handler passes no word, so the typed text counts; the history passes its keyword.
   * Blanks at the ends go: ' 88 ' is searched, shown and remembered as '88'. Blanks alone bring
   * the toast and leave the results as they are.
   */
  private search = (word = this.state.typed) => {
    const keyword = word.trim();
    if (!keyword) return toast('请输入搜索内容');
    this.setState(({searches}) => ({typed: keyword, query: {filter: {keyword}, state: ''}, searches: searches + 1}));
    void this.searched.add(keyword);
  };

  /**
   * Position 0 stands for the first title in `invoiceSources` and 1 for the second, so the order
   * there and the cases here belong together. `query!` holds because `render` mounts these tabs
   * just when there is a query.
   */
  private renderSource = (source: number) => {
    const {query} = this.state;
    return source ? (
      <OfflineInvoiceList type={OfflineInvoiceStatus.all} filter={query?.filter} />
    ) : (
      <SellerInvoiceList type={InvoiceRecordStatus.complain_all} query={query!} />
    );
  };

  render() {
    const {typed, query, searches, source} = this.state;
    return (
      <View style={[s.flex1, styles.page]}>
        <View style={[s.flexRow, s.aCenter, s.bgc_w, styles.bar]}>
          <SearchField
            value={typed}
            onChange={this.type}
            onSubmit={() => this.search()}
            placeholder={this.isReceive ? '请输入抬头/税号/下单方/发票编号' : '请输入接单方/发票编号/订单编号'}
          />
          <Touch onPress={() => GoBack()} style={[s.center, s.minH, {minWidth: 40}]}>
            <Text style={[s.fs_14, s.c_3]}>取消</Text>
          </Touch>
        </View>
        {!query ? (
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={s.p_12}>
            <KeywordHistory words={this.searched} onSearch={this.search} />
            {!this.searched.list.length && <Text style={[s.fs_13, s.c_9, s.ta_c, s.mt_24]}>暂无历史搜索</Text>}
          </ScrollView>
        ) : this.isReceive ? (
          <TabPages
            key={searches}
            lazy
            titles={invoiceSources}
            index={source}
            onChange={source => this.setState({source})}
            renderPage={this.renderSource}
            turn={query}
          />
        ) : (
          <BuyerInvoiceRequestList key={searches} type={InvoiceRecordStatus.complain_all} query={query} />
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  page: {backgroundColor: '#F2F3F8'},
  bar: {gap: 8, height: s.NavBarHeight, paddingTop: s.StatusBarHeight, paddingLeft: 12, paddingRight: 8},
});
