import isEqual from 'fast-deep-equal';
import {createRef} from 'react';
import {ask} from '../../../api/ask';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {OrderListEmptyView, OrderListEnd} from '../../../Component/orders/list';
import {PagedList} from '../../../Component/PagedList';
import type {PagedLoader} from '../../../Component/PagedLoader';
import {AppLoginInfo, isSubAccount} from '../../../globals';
import {keepCaseEnd, noFilter, type OrderFilter, ReleaseOrderGroup} from '../../../model/order';
import {recordsIn} from '../../../util';
import type {ReleasedOrder} from '../records';
import {AfterSaleRemark} from './AfterSaleRemark';
import {type Counts, countsItsParts, releasedRequest, releaseGroups} from './groups';
import {ReleaseOrderRow, type RowOwner} from './ReleaseOrderRow';

interface Props {
  /** Index of the group. */
  index: number;
  isShown: boolean;
  filter: OrderFilter;
  /** The chosen part of the group; none is known yet for the unpublished orders at first. */
  state?: string;
  owner: RowOwner;
  /** The member reads the orders anew. */
  onPull: () => void;
  onCounts: (counts: Counts) => void;
  /** After each answer; `isRead` unless it was a failure. */
  onOrders: (orders: readonly ReleasedOrder[], isRead: boolean) => void;
}
type Query = ReturnType<typeof releasedRequest>;

/** The released orders of one group. It is only drawn and read again while it is on show. */
export class ReleaseOrderListPage extends Living<Props> {
  private list = createRef<PagedList<ReleasedOrder>>();
  private group = releaseGroups[this.props.index]!;
  private query = this.queryOf(this.props);

  private queryOf({state, filter}: Props): Query {
    return releasedRequest(this.group.group, state, filter);
  }

  shouldComponentUpdate({isShown}: Props) {
    return isShown;
  }
  componentDidUpdate({isShown}: Props) {
    const before = this.query;
    this.query = this.queryOf(this.props);
    // With another filter the list loads by itself.
    if (!isShown && isEqual(before, this.query)) void this._refreshList();
  }

  /** One order, or all that are there; false when that failed. */
  _refreshList = async (order_id?: string): Promise<boolean> => {
    const {current: list} = this.list;
    return !list || (order_id ? list.readRow(order_id) : list.readAgain());
  };

  private load = async (page: number, pagesize: number, {path, params}: Query) => {
    if (countsItsParts(this.group)) void this._getSubStateBubble();
    const account = isSubAccount ? {account_id: AppLoginInfo?.account_id} : {};
    const answer = await ask(path, {...params, page, pagesize, ...account});
    recordsIn(answer.data?.list).forEach(keepCaseEnd);
    return answer;
  };
  private async _getSubStateBubble() {
    const {group} = this.group;
    const {ok, data} = await this.latest('counts', ask('buyer_new_get_order_count', {group}));
    if (ok && data) this.props.onCounts(data);
  }

  private draw = (order: ReleasedOrder) => (
    <ReleaseOrderRow order={order} group={this.group.group} owner={this.props.owner} />
  );
  private answered = ({rows, failure}: PagedLoader<ReleasedOrder, Query>) =>
    this.props.onOrders(rows, failure === null);

  render() {
    const {group} = this.group;
    const {state, filter} = this.props;
    // Only the unfiltered list is kept on the phone: that is what the next start shows.
    const isWhole = !state && isEqual(filter, noFilter);
    if (group === ReleaseOrderGroup.Release_Group_Publish && state === undefined) return <LoadStateView isLoading />;
    return (
      <>
        {group === ReleaseOrderGroup.Release_Group_Refund && <AfterSaleRemark state={state} />}
        <PagedList<ReleasedOrder, Query>
          tall
          ref={this.list}
          load={this.load}
          query={this.queryOf(this.props)}
          size={20}
          keyOf={keyOf}
          stored={isWhole ? `ReleaseOrderListPage_${group}` : undefined}
          renderRow={this.draw}
          empty={renderEmpty}
          renderEnd={renderEnd}
          onPull={this.props.onPull}
          onAnswer={this.answered}
        />
      </>
    );
  }
}
const keyOf = ({order_id}: ReleasedOrder) => order_id;
const renderEmpty = (again: () => void) => <OrderListEmptyView side="released" refresh={again} />;
const renderEnd = () => <OrderListEnd side="released" />;
