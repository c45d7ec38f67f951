import {createRef, type RefObject} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {OrderListEmptyView, OrderListEnd, type OrderSubStateChip} from '../../../Component/orders/list';
import {PagedList} from '../../../Component/PagedList';
import type {PagedLoader} from '../../../Component/PagedLoader';
import {Selection, SelectionBar} from '../../../Component/Selection';
import {keepCaseEnd} from '../../../model/order';
import * as s from '../../../style';
import {type Flag, type Row, recordsIn} from '../../../util';
import type {OrderAction} from '../actions/buttons';
import type {ReceivedOrderActions} from '../actions/ReceivedOrderActions';
import type {ReceivedOrder} from '../records';
import type {CellTools} from '../row/CellTools';
import {ListHeader} from './ListHeader';
import {ReceivedOrderRow} from './ReceivedOrderRow';

/** What is done with several orders in one go. */
const batches = {print: '批量打印订单', tip: '批量加小费'};
export type Batch = keyof typeof batches;

interface Props {
  /** The group's code and its name; none for the deliveries of a subscription. */
  group?: string;
  title?: string;
  /** What the orders are asked with: group, filter, part of the group. */
  query: Row;
  /** The first page shows at once the next time. */
  isStored?: boolean;
  tools: RefObject<CellTools | null>;
  actions: RefObject<ReceivedOrderActions | null>;
  /** Reads the counts again, and one order or all of them. */
  refresh: (order_id?: string) => void;
  /** The list is reading its orders anew. */
  onPull?: () => void;
  /** Parts of the group, how many orders are listed, and whether they could be read. */
  onAnswer?: (group: string, chips: OrderSubStateChip[], rows: number, isRead: boolean) => void;
  /** Orders are being ticked, or no longer. */
  onChoosing?: (isChoosing: boolean) => void;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** The delivery of a subscription from which the list was opened. */
  currentOrderId?: string;
  isMonthlyFlowerList?: boolean;
}
interface Answered {
  order_count?: {name?: string; order_state?: Flag; orders?: Flag}[];
}

/** The orders of one group, with their actions. */
export class ReceivedOrderList extends Living<Props> {
  private list = createRef<PagedList<ReceivedOrder>>();
  private header = createRef<ListHeader>();
  private batch: Batch = 'print';
  private selection = new Selection<ReceivedOrder>({
    idOf: ({order_id}) => order_id,
    onChange: () => this.forceUpdate(),
    // Dada takes no tips for several orders.
    allows: ({kuaisong_order_platform}) => this.batch !== 'tip' || kuaisong_order_platform !== 'dada',
  });

  /** Begins to tick orders. */
  choose = (batch: Batch): void => {
    this.batch = batch;
    this.selection.start();
    this.props.onChoosing?.(true);
  };
  endChoosing = (): void => {
    if (!this.selection.isChoosing) return;
    this.selection.end();
    this.props.onChoosing?.(false);
    if (this.isOld) void this.reload();
  };
  /** Orders have changed while some were being ticked. */
  private isOld = false;
  /** One order again, or all of them. Nothing moves while orders are being ticked; what changed shows afterwards. */
  reload = async (order_id?: string): Promise<boolean> => {
    const {current: list} = this.list;
    this.isOld = this.selection.isChoosing;
    if (!list || this.isOld) return true;
    if (order_id) {
      const isRead = await list.readRow(order_id);
      // The order may have left this part of the group, so the counts of the parts are read from the answer.
      if (isRead) this.answered(list.loader);
      return isRead;
    }
    return list.readAgain();
  };
  change = (order_id: string, change: Partial<ReceivedOrder>): void => {
    const rows = this.list.current?.loader.rows ?? [];
    if (rows.some(row => row.order_id === order_id))
      this.list.current?.update(row => (row.order_id === order_id ? {...row, ...change} : row));
  };

  private load = async (page: number, pagesize: number, query: Row) => {
    const params = {...query, page, pagesize};
    void this.header.current?._getData(params, this.props.title ?? '');
    const answer = await ask('seller_new_index', params);
    recordsIn(answer.data?.order_list).forEach(keepCaseEnd);
    return answer;
  };
  private answered = ({last, rows, failure}: PagedLoader<ReceivedOrder, Row>) => {
    const chips = recordsIn((last as Answered | null)?.order_count).map(({name = '', order_state, orders}) => ({
      title: name,
      state: String(order_state ?? ''),
      count: orders,
    }));
    void this.header.current?._getDesc();
    this.props.onAnswer?.(this.props.group ?? '', chips, rows.length, failure === null);
  };

  private refresh = (order_id?: string) => this.props.refresh(order_id);
  private pulled = () => this.props.onPull?.();
  private act = (action: OrderAction, order: ReceivedOrder) => this.props.actions.current?.run(action, order);
  private renderRow = (order: ReceivedOrder, mark: {isChoosing: boolean; isSelect: boolean}) => (
    <ReceivedOrderRow
      order={order}
      {...mark}
      tools={this.props.tools}
      refresh={this.refresh}
      onAction={this.act}
      toggle={this.selection.toggle}
      isCurrent={String(order.order_id) === String(this.props.currentOrderId)}
      isMonthlyFlowerList={this.props.isMonthlyFlowerList}
    />
  );

  private carryOut = async (orders: ReceivedOrder[]) => {
    const {current: actions} = this.props.actions;
    if (this.batch === 'tip') actions?.tip(orders, this.endChoosing);
    else if (await actions?.printAll(orders)) this.endChoosing();
  };

  render() {
    const {group = '', query, isStored, isMonthlyFlowerList} = this.props;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <PagedList
          tall
          ref={this.list}
          load={this.load}
          query={query}
          rows="order_list"
          size={20}
          keyOf={({order_id}: ReceivedOrder) => order_id}
          stored={isStored ? `seller_new_index_${group}` : undefined}
          selection={this.selection}
          renderRow={this.renderRow}
          onAnswer={this.answered}
          onStored={this.answered}
          onPull={this.pulled}
          onScroll={this.props.onScroll}
          silent
          contentStyle={{paddingBottom: 72}}
          header={<ListHeader ref={this.header} group={group} />}
          empty={again => (
            <OrderListEmptyView side="received" refresh={again} isMonthlyFlowerList={isMonthlyFlowerList} />
          )}
          renderEnd={() => (isMonthlyFlowerList ? <View style={{height: 24}} /> : <OrderListEnd side="received" />)}
        />
        <SelectionBar
          selection={this.selection}
          action={batches[this.batch]}
          onAction={this.carryOut}
          none="请选择订单"
          onCancel={this.endChoosing}
        />
      </View>
    );
  }
}
