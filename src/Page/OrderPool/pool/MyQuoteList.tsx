/*
 * Lists the orders on which the shop has quoted and lets it take back several quotes at once.
 * ShopOrderList loads and draws the rows and reports their number, which decides whether the batch
 * button appears. The Selection is shared by the list, the rows and the bar at the foot; each
 * change to it draws this component again. Withdrawing goes through write of the base class, which
 * gets the question, the reload and the end of choosing.
 */
import {createRef, type RefObject} from 'react';
import {Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {LoadStateView} from '../../../Component/LoadStateView';
import {type Mark, Selection, SelectionBar} from '../../../Component/Selection';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import type {LoginInfo} from '../../../model/login';
import * as s from '../../../style';
import {OrderPageType, OrderReceiveType} from '../codes';
import {withdrawal} from '../engine/requests';
import type {OrderNaviSheet} from '../navi/OrderNaviSheet';
import {PoolPrompts, promptProps} from '../PoolPrompts';
import type {PoolOrder} from '../records';
import {MyQuoteItem} from '../row/ownItems';
import {ShopOrderList} from './ShopOrderList';

/** From so many rows on it is worth taking back several quotes at once. */
const WORTH_BATCH = 6;

interface Props {
  receiveType?: OrderReceiveType;
  isChildPage?: boolean;
  navi: RefObject<OrderNaviSheet | null>;
}
/** The orders on which the shop has quoted. */
export class MyQuoteList extends Acting<Props, {rows: number}> {
  /**
   * The number of rows last reported by the list through onRows.
   */
  state = {rows: 0};
  private list = createRef<ShopOrderList>();
  private prompts = createRef<PoolPrompts>();
  /** The quotes to be taken back. */
  private selection = new Selection<PoolOrder>({idOf: ({bid}) => bid, onChange: () => this.forceUpdate()});

  /**
   * With another status other orders are listed, so a choice made among the former ones must not
   * live on.
   */
  componentDidUpdate({receiveType}: Props) {
    if (receiveType !== this.props.receiveType) this.selection.end();
  }

  _updateListData = () => {
    // Choosing ends before the list starts over, so nothing stays chosen from rows that are about
    // to go. A change of the login takes this way too.
    this.selection.end();
    this.list.current?._updateListData();
  };
  _getData = () => this.list.current?._getData();
  _loginStateChange = (_isLogin: boolean, _loginInfo: LoginInfo | null) => this._updateListData();

  private listed = ({length}: PoolOrder[]) => this.setState({rows: length});
  /**
   * withdrawal gets a function and not the chosen rows, so it can read the choice as it stands
   * when needed: a quote that lapsed after it was ticked can then be left out.
   */
  private withdraw = () =>
    void this.write({
      ...withdrawal(() => this.selection.chosen),
      question: {text: '确认取消报价？', ok: '确认取消', cancel: '暂不'},
      reload: this._getData,
      done: this.selection.end,
    });

  /**
   * Built once for each instance, so the rows keep getting the same functions. It reads prompts
   * and selection, which therefore have to be declared above it.
   */
  private rowProps = {
    ...promptProps(this.prompts),
    isChildPage: this.props.isChildPage,
    batchSelect: this.selection.toggle,
    toNavi: (order: PoolOrder) => void this.props.navi.current?._show(order),
  };
  private renderRow = (row: PoolOrder, {receiveType, isChoosing, isSelect}: {receiveType: OrderReceiveType} & Mark) => (
    <MyQuoteItem item={row} receiveType={receiveType} isBatch={isChoosing} isSelect={isSelect} {...this.rowProps} />
  );

  render() {
    // start, end and toggle are handed on without their object, so they have to work when called
    // on their own.
    const {isChoosing, start, end} = this.selection;
    const {receiveType = OrderReceiveType.UnderWay} = this.props;
    // Five rows show no button and six do, provided that a member is logged in and the quotes are
    // under way. Quotes with another status cannot be taken back in a batch here.
    const canBatch = AppIsLogin && this.state.rows >= WORTH_BATCH && receiveType === OrderReceiveType.UnderWay;
    return (
      <View style={s.flex1}>
        <ShopOrderList
          ref={this.list}
          pageType={OrderPageType.OfferPrice}
          receiveType={receiveType}
          renderRow={this.renderRow}
          selection={this.selection}
          onRows={this.listed}
          above={
            canBatch && (
              <View style={[{alignItems: 'flex-end'}, s.mh_12]}>
                <Touch
                  quick
                  hitSlop={6}
                  onPress={isChoosing ? end : start}
                  style={{
                    borderWidth: 1,
                    borderColor: '#DDDDDD',
                    borderRadius: 14,
                    paddingHorizontal: 12,
                    marginTop: 8,
                  }}
                >
                  <Text style={[s.fs_12, s.c_6, {lineHeight: 26}]}>{isChoosing ? '退出' : '批量取消'}</Text>
                </Touch>
              </View>
            )
          }
          empty={
            <LoadStateView
              style={{height: s.SCREEN_HEIGHT / 2}}
              promptText="没有符合条件的订单"
              btnText="点击刷新"
              callback={this._getData}
              refresh={this._getData}
              isShowNONetWork="1"
            />
          }
        />
        <SelectionBar
          selection={this.selection}
          action="批量取消报价"
          onAction={this.withdraw}
          none="请选择需要取消报价的订单"
          isInTab={!this.props.isChildPage}
        />
        <PoolPrompts ref={this.prompts} reload={this._getData} />
      </View>
    );
  }
}
