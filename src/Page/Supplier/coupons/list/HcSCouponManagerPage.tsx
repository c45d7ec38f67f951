/*
 * Lists coupons by a range of days and lets one or several be changed. The days and the bulk
 * operation form the list's query, which `load` turns into request parameters. Choosing an
 * operation starts the selection: rows then tick instead of opening, and the bar hands the ticked
 * coupons to `operate`. Single and bulk writes both carry `reload`, so that the list can be read
 * again afterwards.
 */
import {createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {DayRange} from '../../../../Component/DayRange';
import {LoadStateView} from '../../../../Component/LoadStateView';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {PagedList} from '../../../../Component/PagedList';
import {type Mark, Selection, SelectionBar} from '../../../../Component/Selection';
import {PushToPage} from '../../../../navigation';
import {type Days, monthsAhead} from '../../../../services/days';
import {shows} from '../../../../services/proof';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import {type HcsCoupon, isIssued} from '../records';
import {type CouponActions, CouponCard} from './CouponCard';
import {CouponOperationType, deletion, operations, switching} from './operations';

interface State {
  /**
   * Null until a range is chosen; `load` then sends empty text for both ends.
   */
  days: Days | null;
  /** Coupons are ticked for it. */
  operation?: CouponOperationType;
  /**
   * Comes from the list's answers and decides whether the bulk button and the bottom bars show. It
   * goes back to false when the operation changes, because it spoke for the old query.
   */
  hasRows: boolean;
}
type Query = Pick<State, 'days' | 'operation'>;
/**
 * Ids come as numbers or text, so 7 and '7' must count as the same coupon.
 */
const isSame = (one: HcsCoupon, other: HcsCoupon) => String(one.coupon_id) === String(other.coupon_id);

/** A wholesaler's coupons: on and off, issued, changed and deleted, one by one or several at once. */
export default class HcSCouponManagerPage extends Page<object, State> {
  state: State = {days: null, hasRows: false};
  private list = createRef<PagedList<HcsCoupon>>();
  /**
   * The ticks live outside React state, so a change has to force a render.
   */
  private selection = new Selection<HcsCoupon>({idOf: ({coupon_id}) => coupon_id, onChange: () => this.forceUpdate()});

  /**
   * Without an operation no status is sent at all. With one its filter is sent: '0' for opening,
   * '1' for closing, '2' for deleting.
   */
  private load = (page: number, limit: number, {days, operation}: Query) =>
    ask('hcs_coupon_getCouponList', {
      ...{page, limit, start_time: days?.start ?? '', end_time: days?.end ?? ''},
      ...(operation && {status: operations[operation].filter}),
    });
  /**
   * Does nothing while the list is not mounted.
   */
  private reload = () => this.list.current?.readAgain();

  private create = () => PushToPage('HcSCouponAddPage', {callback: () => void this.list.current?.reload()});
  private actions: CouponActions = {
    open: ({coupon_id}, mark) =>
      PushToPage('HcSCouponDetailPage', {
        coupon_id,
        mark,
        // Takes over `send_number` alone, into the row with the same id, and keeps the row's own
        // if the changed coupon has none. Other rows are returned as they are.
        callback: changed =>
          this.list.current?.update(row =>
            isSame(row, changed) ? {...row, send_number: changed.send_number ?? row.send_number} : row,
          ),
      }),
    turn: coupon => {
      // The row holds the status before the press, so one that is on sends 0 and any other sends
      // 1.
      const status = isOn(coupon.status) ? 0 : 1;
      void this.write({
        path: 'hcs_coupon_operateCouponStatus',
        params: {coupon_id: coupon.coupon_id, status},
        busy: '',
        says: () => '设置成功',
        fails: '操作失败',
        reload: this.reload,
      });
    },
    // Issuing asks first, naming the coupon. `made` pairs the request for this coupon's details
    // with `isIssued`, the test on its `send_status`.
    issue: coupon =>
      void this.write({
        path: 'hcs_coupon_sendCouponToMember',
        about: coupon.name,
        params: {coupon_id: coupon.coupon_id},
        question: '确认发放当前优惠券?',
        says: () => '已发放',
        fails: '发放失败',
        reload: this.reload,
        made: shows('hcs_coupon_getCouponDetail', {coupon_id: coupon.coupon_id}, isIssued),
      }),
    // The bulk deletion with a list of one id, so both ask the same question and use the same
    // request.
    remove: ({coupon_id}) => void this.write({...deletion([coupon_id]), reload: this.reload}),
  };

  private manage = async () => {
    // `Object.entries` gives its keys as plain strings, hence the cast.
    const options = Object.entries(operations).map(([value, {text}]) => ({
      value: value as CouponOperationType,
      label: text,
    }));
    const operation = await this.oneOf('', options);
    // Leaving without a choice keeps the page as it was.
    if (!operation) return;
    this.setState({operation, hasRows: false});
    this.selection.start();
  };
  /**
   * Dropping the operation changes the query too, so the list is no longer narrowed to what that
   * operation applies to.
   */
  private done = () => {
    this.selection.end();
    this.setState({operation: undefined, hasRows: false});
  };
  private operate = (coupons: HcsCoupon[]) => {
    // The bar that calls this is drawn just while an operation is set; the default is there for
    // the type.
    const {operation = CouponOperationType.Delete} = this.state;
    const ids = coupons.map(({coupon_id}) => coupon_id);
    // Deleting has a request of its own, while opening and closing share one and differ in the
    // status sent. The ids go out as one text, so 3 and 5 become '3,5'.
    if (operation === CouponOperationType.Delete) void this.write({...deletion(ids), reload: this.reload});
    else void this.write({...switching(operation, ids), reload: this.reload});
  };

  /**
   * Passing `onTick` is what turns the card into a checkbox, so it must be left out while nothing
   * is being chosen.
   */
  private drawRow = (coupon: HcsCoupon, {isChoosing, isSelect}: Mark) => (
    <CouponCard
      coupon={coupon}
      actions={this.actions}
      isSelect={isSelect}
      onTick={isChoosing ? () => this.selection.toggle(coupon) : undefined}
    />
  );

  render() {
    const {days, operation, hasRows} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="优惠券"
          lineColor={s.colorW}
          showRightTouch={!!operation || hasRows}
          rightText={operation ? '完成' : '批量管理'}
          rightAction={operation ? this.done : this.manage}
        />
        <View style={styles.days}>
          <DayRange
            value={days}
            onChange={days => this.setState({days})}
            placeholder="请按时间搜索"
            joint="~"
            earliest={new Date()}
            latest={monthsAhead(5)}
          />
        </View>
        <PagedList
          ref={this.list}
          load={this.load}
          size={20}
          query={{days, operation} satisfies Query}
          keyOf={({coupon_id}) => coupon_id}
          selection={this.selection}
          renderRow={this.drawRow}
          silent
          onAnswer={({rows}) => this.setState({hasRows: rows.length > 0})}
          noMoreTitle="我是有底线的~"
          empty={
            operation ? (
              <LoadStateView promptText="暂无可批量管理的优惠券" hideBtn />
            ) : (
              <LoadStateView promptText="暂无优惠券哦" btnText="去创建" callback={this.create} />
            )
          }
          contentStyle={{paddingBottom: 12}}
        />
        {hasRows && operation && (
          <SelectionBar
            selection={this.selection}
            action={operations[operation].text}
            none="请选择优惠券"
            onAction={this.operate}
          />
        )}
        {hasRows && !operation && <BottomActionBar data={[{name: '创建', callback: this.create}]} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({days: {...s.bgc_w, paddingHorizontal: 12, paddingBottom: 10}});
