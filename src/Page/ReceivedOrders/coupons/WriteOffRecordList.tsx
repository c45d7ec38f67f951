/*
 * Lists the written-off coupons of one platform page by page and lets the shop take one back. The
 * platform type goes into both requests and picks the name shown on the cards. A card's callback
 * leads to `undo`, which asks first and reloads the list through its ref.
 */
import {createRef} from 'react';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {PagedList} from '../../../Component/PagedList';
import type {WriteOffRecord} from './findCoupon';
import {WriteOffRecordItem} from './WriteOffRecordItem';

/** The short-video platforms whose coupons have a list of their own. */
export const GroupBuyPageType = {DYTG: 'dytg', KSTG: 'kstg'} as const;
/**
 * Shares its name with the constant above, so one import gives both the values and the union
 * 'dytg' | 'kstg'.
 */
export type GroupBuyPageType = (typeof GroupBuyPageType)[keyof typeof GroupBuyPageType];
const names: Record<GroupBuyPageType, string> = {dytg: '抖音', kstg: '快手'};

/** The coupons that the shop has written off. */
export class WriteOffRecordList extends Acting<{type?: GroupBuyPageType}> {
  private list = createRef<PagedList<WriteOffRecord>>();
  private get type() {
    return this.props.type ?? GroupBuyPageType.DYTG;
  }

  /**
   * Pages count from 0 here, in step with `firstPage={0}` in `render`.
   */
  private load = (page: number, size: number) => ask('dy_order_get_order_list', {page, size, type: this.type});
  private undo = (id: string) =>
    void this.write({
      path: 'dy_order_cancel_verification',
      params: {id, type: this.type},
      question: {text: '确认撤销核销？', ok: '确认撤销'},
      says: () => '已撤销核销',
      fails: '操作失败',
      reload: () => this.list.current?.reload(),
    });
  private renderRow = (row: WriteOffRecord) => (
    <WriteOffRecordItem data={row} platform={names[this.type]} callback={this.undo} />
  );

  render() {
    return (
      <PagedList
        ref={this.list}
        load={this.load}
        firstPage={0}
        keyOf={({id}: WriteOffRecord) => id}
        renderRow={this.renderRow}
        emptyText="暂无订单记录"
        noMoreTitle="我是有底线的~"
        contentStyle={{paddingBottom: 24}}
      />
    );
  }
}
