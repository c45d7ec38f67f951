/*
 * Lists takeaway orders page by page, narrowed either by status group and platform or by a search
 * keyword. Tabs, menu and search bar only change state; `render` turns that state into the `query`
 * which `load` sends along with the page number. A tap on a row opens the order's own page, while
 * its buttons go through `act` to the one `TakeawayActions` mounted below the list. Both ways lead
 * back to `reload`, so the list shows what the order has become.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {DropDownBar} from '../../../Component/DropDownBar';
import {LoadStateView} from '../../../Component/LoadStateView';
import {NavBar} from '../../../Component/NavBar';
import {OrderStatusTabBar} from '../../../Component/orders/list/OrderStatusTabBar';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {SearchBar} from '../../../Component/SearchBar';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {OrderScreenType, platformNames, type TakeawayAction, type TakeawayOrder, takeawayGroups} from './records';
import {TakeawayActions} from './TakeawayActions';
import {TakeawayOrderRow} from './TakeawayOrderRow';

interface State {
  /**
   * Position in `takeawayGroups`, not the `group` string that is sent; it must point at an
   * existing entry, because `render` takes the entry apart at once.
   */
  index: number;
  platform: string;
  /** Takes the place of group and platform. */
  keyword: string;
}
/**
 * Holds either `keyword` alone or `group` with `type`: a search sends neither the chosen tab nor
 * the platform.
 */
interface Query {
  group?: string;
  type?: string;
  keyword?: string;
}
/**
 * Values are strings because `Object.entries` yields string keys; the number 0 is converted to '0'
 * to match them.
 */
const platforms = [
  {value: String(OrderScreenType.all), label: '全部平台'},
  ...Object.entries(platformNames).map(([value, label]) => ({value, label})),
];

/** The shop's orders on takeaway platforms. */
export default class AgentOrderListPage extends Page<object, State> {
  state: State = {index: 0, platform: String(OrderScreenType.all), keyword: ''};
  private menus = createRef<DropDownBar>();
  private list = createRef<PagedList<TakeawayOrder>>();
  private actions = createRef<TakeawayActions>();

  private reload = () => this.list.current?.reload();
  /**
   * An empty keyword brings tabs and menu back with their former choice, since `index` and
   * `platform` stay in state during a search.
   */
  private search = (keyword: string) => this.setState({keyword});
  private toGroup = (index: number) => {
    // When `close` returns true the press is used up by closing the menu, and the group stays as
    // it was; a second press then switches.
    if (!this.menus.current?.close()) this.setState({index});
  };
  private load = (curpage: number, pagesize: number, query: Query) =>
    ask('takeaway/order_list', {curpage, pagesize: String(pagesize), ...query});
  private open = ({order_id}: TakeawayOrder) =>
    PushToPage('AgentOrderDatailPage', {order_id, callback: () => void this.reload()});
  private act = (action: TakeawayAction, order: TakeawayOrder) => this.actions.current?.run(action, order);
  private renderRow = (order: TakeawayOrder) => <TakeawayOrderRow order={order} open={this.open} onAction={this.act} />;

  render() {
    const {index, platform, keyword} = this.state;
    const {group, empty} = takeawayGroups[index]!;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="外卖订单" />
        <SearchBar placeholder="搜索订单号/收花人电话" onFind={this.search} />
        {!keyword && <OrderStatusTabBar groups={takeawayGroups} index={index} onChange={this.toGroup} />}
        <DropDownBar
          ref={this.menus}
          menus={
            keyword
              ? []
              : [
                  {
                    title: '全部平台',
                    options: platforms,
                    value: platform,
                    onChange: value => this.setState({platform: value}),
                  },
                ]
          }
        >
          <PagedList
            ref={this.list}
            load={this.load}
            query={keyword ? {keyword} : {group, type: platform}}
            rows="order_list"
            size={20}
            keyOf={({order_id}: TakeawayOrder) => order_id}
            renderRow={this.renderRow}
            isLive
            empty={<LoadStateView promptText={keyword ? '暂无订单' : empty} hideBtn />}
            contentStyle={{paddingBottom: 24}}
          />
        </DropDownBar>
        <TakeawayActions ref={this.actions} reload={this.reload} />
      </View>
    );
  }
}
