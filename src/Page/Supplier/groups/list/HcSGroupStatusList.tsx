/*
 * Shows the group-buys of one state as a paged list, and reads them again after something was done
 * with one. `PagedList` asks `load` for its pages and `drawRow` for its rows. The detail page and
 * the deeds both get `refresh` to call back.
 */
import {createRef} from 'react';
import {ask} from '../../../../api/ask';
import {Acting} from '../../../../Component/Acting';
import {PagedList} from '../../../../Component/PagedList';
import {PushToPage} from '../../../../navigation';
import {doDeed} from '../deeds';
import type {GroupListType, HcsGroupPurchase} from '../records';
import {HcSGroupListItem} from './HcSGroupListItem';

/** A wholesaler's group-buys in one state. */
export class HcSGroupStatusList extends Acting<{type: GroupListType}> {
  private list = createRef<PagedList<HcsGroupPurchase>>();

  /**
   * An arrow function, as it is handed on without its object. It gives undefined while the list is
   * not mounted.
   */
  refresh = (): Promise<boolean> | undefined => this.list.current?.readAgain();

  /**
   * The codes of `GroupListType` go to the server as they are.
   */
  private load = (page: number, limit: number) =>
    ask('hcs_group_purchase_listData', {publish_status: this.props.type, page, limit});

  private drawRow = (group: HcsGroupPurchase) => {
    const {type} = this.props;
    // The type goes along with the id, so the detail page knows which list the group-buy was
    // opened from.
    const open = () =>
      PushToPage('HcSGroupDetailPage', {id: group.group_purchase_id ?? '', type, callback: this.refresh});
    return (
      <HcSGroupListItem
        data={group}
        type={type}
        open={open}
        act={deed => doDeed(this, deed, group, {saved: this.refresh})}
      />
    );
  };

  render() {
    return (
      <PagedList
        ref={this.list}
        load={this.load}
        keyOf={({group_purchase_id}) => group_purchase_id}
        renderRow={this.drawRow}
        isLive
        silent
        noMoreTitle="我是有底线的~"
        contentStyle={{paddingBottom: 12}}
      />
    );
  }
}
