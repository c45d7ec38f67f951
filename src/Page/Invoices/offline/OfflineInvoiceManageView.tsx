/*
 * Shows offline invoices in four status tabs, with counts on two of them and one filter for the
 * lists. The tab bar and the pages both follow `state.atIndex`: either one reports a change to
 * `toTab`, which sets the index and then refreshes the counts and the list now open. The filter
 * lives in the state too and reaches the lists as a prop. The counts come from the store, after
 * `count` has asked for them.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {Living} from '../../../Component/Living';
import {TabPages} from '../../../Component/TabPages';
import {Tabs} from '../../../Component/Tabs';
import type {InvoiceFilter} from '../../../model/invoice';
import {store, useStore} from '../../../store';
import {getOfflineInvoiceStatistics} from '../../../store/zqData';
import * as s from '../../../style';
import {FilterLink, InvoiceFilterDrawer, limits} from '../shared/InvoiceFilterDrawer';
import {OfflineInvoiceList} from './OfflineInvoiceList';
import {OfflineInvoiceStatus} from './offline';

/** Failed ones come before those that went well. */
const tabs = [
  {title: '全部', type: OfflineInvoiceStatus.all},
  {title: '开票中', type: OfflineInvoiceStatus.invoice, count: 'wait_count'},
  {title: '开票失败', type: OfflineInvoiceStatus.invoice_fail, count: 'fail_count'},
  {title: '开票成功', type: OfflineInvoiceStatus.invoice_success},
];
/**
 * A position in `tabs`, not a status. The two differ further on: 开票失败 sits at 2 but has status
 * '3'.
 */
const IN_PROGRESS = 1;

const CountedTabs = (props: {index: number; onChange: (index: number) => void}) => {
  const counts = useStore(({zqData}) => zqData.offlineInvoiceCount);
  return (
    <Tabs
      {...props}
      tabs={tabs.map(({title}) => title)}
      counts={tabs.map(({count}) => (count ? (counts[count] as string) : ''))}
      style={s.flex1}
    />
  );
};

/** A shop's invoices for orders from elsewhere, by how far they are. */
export class OfflineInvoiceManageView extends Living<{atIndex?: number}, {atIndex: number; filter: InvoiceFilter}> {
  /**
   * An index without a tab falls back to the first: 2 stays 2, while 9 or no index gives 0.
   */
  state = {atIndex: tabs[this.props.atIndex ?? 0] ? (this.props.atIndex ?? 0) : 0, filter: {} as InvoiceFilter};
  private lists: (OfflineInvoiceList | null)[] = [];
  private drawer = createRef<InvoiceFilterDrawer>();

  componentDidMount() {
    this.count();
    this.keepFresh(this.count);
  }
  private count = () => void store.dispatch(getOfflineInvoiceStatistics());

  _refreshList = (): void => {
    this.count();
    this.lists[this.state.atIndex]?._refreshData();
  };
  _toInvoiceList = (): void => this.toTab(IN_PROGRESS);
  private toTab = (atIndex: number) => {
    // The index that is already set is ignored, so a repeated report from the bar or the pages
    // costs no request. The refresh waits for the new state, since `_refreshList` finds its list
    // by `state.atIndex`.
    if (atIndex !== this.state.atIndex) this.setState({atIndex}, this._refreshList);
  };

  private renderPage = (at: number) => (
    <OfflineInvoiceList
      key={`OfflineInvoiceList_${tabs[at]!.type}`}
      ref={list => {
        // React passes null when the list goes, so `_refreshList` doesn't reach one that is
        // unmounted.
        this.lists[at] = list;
      }}
      type={tabs[at]!.type}
      filter={this.state.filter}
    />
  );

  render() {
    const {atIndex, filter} = this.state;
    return (
      <>
        <TabPages
          lazy
          titles={tabs.map(({title}) => title)}
          index={atIndex}
          onChange={this.toTab}
          isFixed={!s.isIOS()}
          renderPage={this.renderPage}
          turn={filter}
          bar={
            <View style={[s.flexRow, s.aCenter, s.gap_8, s.bgc_w, s.border_b, {paddingRight: 12}]}>
              <CountedTabs index={atIndex} onChange={this.toTab} />
              <FilterLink isOn={limits(filter)} onPress={() => this.drawer.current?._show()} />
            </View>
          }
        />
        <InvoiceFilterDrawer ref={this.drawer} value={filter} callback={filter => this.setState({filter})} />
      </>
    );
  }
}
