import {createRef, type RefObject} from 'react';
import {Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import {LoadStateView} from '../../../Component/LoadStateView';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {toast} from '../../../host/toast';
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
interface State {
  rows: PoolOrder[];
  isBatchCancel: boolean;
  /** Quotes to be taken back, in the order of choosing. */
  cancelBids: string[];
}

/** The orders on which the shop has quoted. */
export class MyQuoteList extends Acting<Props, State> {
  state: State = {rows: [], isBatchCancel: false, cancelBids: []};
  private list = createRef<ShopOrderList>();
  private prompts = createRef<PoolPrompts>();

  componentDidUpdate({receiveType}: Props) {
    if (receiveType !== this.props.receiveType) this.setBatch(false);
  }

  _updateListData = () => {
    this.setBatch(false);
    this.list.current?._updateListData();
  };
  _getData = () => this.list.current?._getData();
  _loginStateChange = (_isLogin: boolean, _loginInfo: LoginInfo | null) => this._updateListData();

  private setBatch = (isBatchCancel: boolean) => this.setState({isBatchCancel, cancelBids: []});
  /** Quotes that are no longer listed cannot be taken back. */
  private listed = (rows: PoolOrder[]) =>
    this.setState(({cancelBids}) => ({rows, cancelBids: cancelBids.filter(bid => rows.some(row => row.bid === bid))}));

  private batchSelect = ({bid = ''}: PoolOrder) =>
    this.setState(({cancelBids}) => ({
      cancelBids: cancelBids.includes(bid) ? cancelBids.filter(other => other !== bid) : [...cancelBids, bid],
    }));
  private selectAll = () =>
    this.setState(({rows, cancelBids}) => ({
      cancelBids: cancelBids.length === rows.length ? [] : rows.map(({bid = ''}) => bid),
    }));

  private askToCancel = () => {
    if (!this.state.cancelBids.length) return toast('请选择需要取消报价的订单');
    void this.write({
      ...withdrawal(() => this.state.cancelBids),
      question: {title: '温馨提示', text: '确认取消报价？', ok: '确认取消', cancel: '暂不'},
      reload: this._getData,
      done: () => this.setBatch(false),
    });
  };

  private rowProps = {
    ...promptProps(this.prompts),
    isChildPage: this.props.isChildPage,
    batchSelect: this.batchSelect,
    toNavi: (order: PoolOrder) => void this.props.navi.current?._show(order),
  };
  private drawn = {key: '', draw: (_: PoolOrder) => <View />};
  private renderRow() {
    const {receiveType = OrderReceiveType.UnderWay} = this.props;
    const {isBatchCancel, cancelBids} = this.state;
    const key = [receiveType, isBatchCancel, ...cancelBids].join();
    if (key !== this.drawn.key)
      this.drawn = {
        key,
        draw: row => (
          <MyQuoteItem
            item={row}
            receiveType={receiveType}
            isBatch={isBatchCancel}
            isSelect={cancelBids.includes(row.bid ?? '')}
            {...this.rowProps}
          />
        ),
      };
    return this.drawn.draw;
  }

  render() {
    const {rows, isBatchCancel, cancelBids} = this.state;
    const {receiveType = OrderReceiveType.UnderWay} = this.props;
    const canBatch = AppIsLogin && rows.length >= WORTH_BATCH && receiveType === OrderReceiveType.UnderWay;
    return (
      <View style={s.flex1}>
        <ShopOrderList
          ref={this.list}
          pageType={OrderPageType.OfferPrice}
          receiveType={receiveType}
          renderRow={this.renderRow()}
          onRows={this.listed}
          above={
            canBatch && (
              <View style={[{alignItems: 'flex-end'}, s.mh_12]}>
                <Touch
                  quick
                  hitSlop={6}
                  onPress={() => this.setBatch(!isBatchCancel)}
                  style={{
                    borderWidth: 1,
                    borderColor: '#DDDDDD',
                    borderRadius: 14,
                    paddingHorizontal: 12,
                    marginTop: 8,
                  }}
                >
                  <Text style={[s.fs_12, s.c_6, {lineHeight: 26}]}>{isBatchCancel ? '退出' : '批量取消'}</Text>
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
        {isBatchCancel && (
          <View style={[s.flexRow, s.aCenter, s.gap_8, s.bgc_w, s.br_t, s.p_12]}>
            <Choice text="全选" on={cancelBids.length === rows.length} onPress={this.selectAll} size={20} />
            <Text style={[s.fs_14, s.c_6, s.flex1]}>
              已选<Text style={[s.c_t, s.fw_m]}>{cancelBids.length}</Text>个
            </Text>
            <Button text="批量取消报价" onPress={this.askToCancel} />
          </View>
        )}
        <PoolPrompts ref={this.prompts} reload={this._getData} />
      </View>
    );
  }
}
