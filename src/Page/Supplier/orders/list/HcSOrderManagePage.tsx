import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../../api/ask';
import type {FilterDrawer} from '../../../../Component/FilterDrawer';
import Page from '../../../../Component/Page';
import {TabPages} from '../../../../Component/TabPages';
import {EventName_LoginStatusListener} from '../../../../host/events';
import type {MainTabIndex} from '../../../../model/jump';
import * as s from '../../../../style';
import type {HcSOrderCounts, OrderFilter} from '../records';
import type {OrdersRoutes} from '../routes';
import {HcSOrderFilterDrawer, NO_FILTER, orderGroup, orderPrices, releaseTimes} from './HcSOrderFilterDrawer';
import {HcSOrderList} from './HcSOrderList';
import {HcSOrderSearchBar} from './HcSOrderSearchBar';
import {orderTabs, tabAt} from './tabs';

interface Extra {
  /** What a jump to the main tab wants to see: `pageIndex` a status. */
  opened?: MainTabIndex;
  isHideBack?: string;
}
interface State {
  index: number;
  counts: HcSOrderCounts;
  keyword: string;
  filter: OrderFilter;
}

/** Where a wholesaler works the orders of the mall: a main tab, and a page of its own for whoever comes from elsewhere. */
export default class HcSOrderManagePage extends Page<OrdersRoutes['HcSOrderManagePage'], State, Extra> {
  state: State = {
    index: tabAt(this.props.opened?.pageIndex ?? this.params.index),
    counts: {},
    keyword: '',
    filter: NO_FILTER,
  };
  private lists: (HcSOrderList | null)[] = [];
  private drawer = createRef<FilterDrawer<OrderFilter>>();

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    this.listen(EventName_LoginStatusListener, () => {
      // The counts belonged to another member.
      this.setState({counts: {}});
      void this.loadCounts();
    });
    // A main tab needs no listener for this: it is refreshed when it comes to the front.
    if (this.props.route) this.keepFresh(this.freshen);
    void this.loadCounts();
  }
  componentDidUpdate({opened}: Extra) {
    const {pageIndex} = this.props.opened ?? {};
    if (opened !== this.props.opened && pageIndex !== undefined) this.turn(tabAt(pageIndex));
  }

  private loadCounts = async () => {
    const {ok, data} = await this.latest('counts', ask('hcs_orders_orderCount', {}, {waits: true}));
    if (ok) this.setState({counts: data ?? {}});
  };
  freshen = () => {
    void this.loadCounts();
    void this.lists[this.state.index]?._refreshList();
  };
  private turn = (index: number) => {
    if (index === this.state.index) return;
    // Orders that were changed in another tab may belong to this one now.
    this.setState({index}, this.freshen);
  };

  /** The same word again reads the orders again. */
  private search = (text: string) => {
    const keyword = text.trim();
    if (keyword === this.state.keyword) this.freshen();
    this.setState({keyword});
  };

  private renderList = (index: number) => {
    const {counts, keyword, filter} = this.state;
    return (
      <HcSOrderList
        ref={list => {
          this.lists[index] = list;
        }}
        {...{index, counts, keyword, filter}}
        refreshOrderNum={this.loadCounts}
      />
    );
  };

  render() {
    const {index, counts, keyword, filter} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <HcSOrderSearchBar
          callbackKeyword={this.search}
          screenTouch={() => this.drawer.current?.show()}
          isHideBack={this.props.isHideBack}
          isFiltered={Object.values(filter).some(Boolean)}
        />
        <TabPages
          titles={orderTabs.map(({title}) => title)}
          counts={orderTabs.map(({count}) => count && counts[count])}
          isEven={false}
          index={index}
          onChange={this.turn}
          lazy
          renderPage={this.renderList}
          turn={[counts, keyword, filter]}
        />
        <HcSOrderFilterDrawer
          ref={this.drawer}
          {...{orderGroup, orderPrices, releaseTimes}}
          value={filter}
          callback={filter => this.setState({filter})}
        />
      </View>
    );
  }
}
