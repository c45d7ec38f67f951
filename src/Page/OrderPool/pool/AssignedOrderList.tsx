/*
 * Shows the orders assigned to the shop as a thin layer over ShopOrderList, which is told the page
 * type and the status to load. Calls from outside, and a change of the login, are passed on
 * through the ref and do nothing while no list is mounted. Rows open their questions through
 * PoolPrompts, which gets _getData as its way to reload the list.
 */
import {createRef, type RefObject} from 'react';
import {View} from 'react-native';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import type {LoginInfo} from '../../../model/login';
import * as s from '../../../style';
import {toNewRankTop} from '../../../webProjects';
import {OrderPageType, OrderReceiveType} from '../codes';
import type {OrderNaviSheet} from '../navi/OrderNaviSheet';
import {PoolPrompts, promptProps} from '../PoolPrompts';
import type {PoolOrder} from '../records';
import {AssignedOrderItem} from '../row/ownItems';
import {ShopOrderList} from './ShopOrderList';

interface Props {
  receiveType?: OrderReceiveType;
  isChildPage?: boolean;
  navi: RefObject<OrderNaviSheet | null>;
}

/** The orders that dealers have assigned to the shop. */
export class AssignedOrderList extends Living<Props> {
  private list = createRef<ShopOrderList>();
  private prompts = createRef<PoolPrompts>();

  _updateListData = () => this.list.current?._updateListData();
  _getData = () => this.list.current?._getData();
  remove = (order_id: string) => this.list.current?.remove(order_id);
  _loginStateChange = (_isLogin: boolean, _loginInfo: LoginInfo | null) => this._updateListData();

  /**
   * Built once for each instance, so rows get the same functions at every drawing and isChildPage
   * keeps its first value. The field prompts must stay above this one, because initialisers run in
   * order and this one reads it.
   */
  private rowProps = {
    ...promptProps(this.prompts),
    isChildPage: this.props.isChildPage,
    toNavi: (order: PoolOrder) => void this.props.navi.current?._show(order),
  };
  private renderRow = (row: PoolOrder, {receiveType}: {receiveType: OrderReceiveType}) => (
    <AssignedOrderItem item={row} receiveType={receiveType} {...this.rowProps} />
  );

  render() {
    // Without a status from outside, the orders under way are shown.
    const {receiveType = OrderReceiveType.UnderWay} = this.props;
    return (
      <View style={s.flex1}>
        <ShopOrderList
          ref={this.list}
          pageType={OrderPageType.MyAssign}
          receiveType={receiveType}
          renderRow={this.renderRow}
          empty={
            <LoadStateView
              style={{height: s.SCREEN_HEIGHT / 2}}
              promptText={'暂无指定单\n开通竞价霸榜，提升店铺曝光\n获得更多指定单！'}
              btnText="去开通"
              callback={toNewRankTop}
              refresh={this._getData}
              isShowNONetWork="1"
            />
          }
        />
        <PoolPrompts ref={this.prompts} reload={this._getData} />
      </View>
    );
  }
}
