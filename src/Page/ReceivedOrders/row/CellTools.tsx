/*
 * Gives the order cells of a screen one shared memo sheet and shared explanations, so that a long
 * list doesn't mount a sheet for each row. Cells call it through a ref, and a saved memo goes back
 * to the screen through `change`.
 */
import {createRef} from 'react';
import {Acting} from '../../../Component/Acting';
import type {Flag} from '../../../util';
import {toQualityStoreJoin} from '../../../webProjects';
import type {ReceivedOrder} from '../records';
import {OrderMemoModal} from './OrderMemoModal';

interface Props {
  /** A memo was written. */
  change: (order_id: string, change: Partial<ReceivedOrder>) => void;
}

/** What all the order cells of a screen share: the memo, words of explanation. Mounted once. */
export class CellTools extends Acting<Props> {
  private remarkModal = createRef<OrderMemoModal>();

  editMemo = (order: ReceivedOrder): void => this.remarkModal.current?.show(order);
  /**
   * Hands on only the field that changed, for the screen to merge into its own order.
   */
  private saved = (order_id: string, seller_remark: string) => this.props.change(order_id, {seller_remark});

  explainSubscription = () =>
    this.tell({
      title: '订阅鲜花说明',
      text: '该订单为Corvane订阅鲜花订单，请务必严格把控花材品质与搭配效果，并确保准时配送。',
    });
  /**
   * The default covers a missing rate and `||` covers null, so the sentence reads 0% then.
   */
  explainSubsidy = (rate: Flag = '0') =>
    this.tell({
      title: '温馨提示',
      text: `花店接单并完成补贴订单后，系统将根据订单金额、接单时间、花店信用分等情况进行综合补贴。花店越早接单，补贴金额越高，最高可获得此订单金额的${rate || '0'}%哦！`,
    });
  openQuality = () => toQualityStoreJoin();

  render() {
    return <OrderMemoModal ref={this.remarkModal} callback={this.saved} />;
  }
}
