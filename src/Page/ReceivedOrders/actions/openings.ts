import {PushToPage} from '../../../navigation';
import {isOn} from '../../../util';
import {PushToNewZinquo, pagesOrderChildren_receive_flowerImg_index} from '../../../webProjects';
import type {ReceivedOrder} from '../records';
import type {OrderAction} from './buttons';

/** What the screens opened here tell whoever has the order on show. */
export interface Reports {
  reload: () => void;
  /** A request for a change was answered. */
  modified: () => void;
  /** The shop has written a note; a list shows none. */
  noted?: () => void;
}
type Open = (order: ReceivedOrder, reports: Reports) => void;

/** How the delivery goes: the outside platform's order, else the courier's. */
export const openDelivery: Open = ({order_id, deliver_type}, {reload}) =>
  PushToPage(String(deliver_type) === '4' ? 'ThirdDeliveryDetailPage' : 'SendDetailPage', {
    order_id,
    callback: reload,
  });
const openPhotos: Open = ({order_id, is_select_photo}, {reload}) =>
  void PushToNewZinquo({
    goPath: pagesOrderChildren_receive_flowerImg_index + order_id,
    isAllowPhoto: isOn(is_select_photo),
    callback: reload,
  });

/** Actions that are a screen of their own. */
export const openings: Partial<Record<OrderAction, Open>> = {
  配送详情: openDelivery,
  上传花图: openPhotos,
  重新上传: openPhotos,
  转单: ({parent_id, order_id}, {reload}) =>
    PushToPage('PlaceOrderPage', {inputInfo: {orderType: 4, parent_id, order_id}, callback: reload}),
  完成自提: ({order_id, is_select_photo}, {reload}) =>
    PushToPage('OrderStorePhotoPage', {type: '3', order_id, isAllowPhoto: isOn(is_select_photo), callback: reload}),
  订单跟进: ({order_id}, {noted}) => PushToPage('ReceiveOrderRemarkPage', {order_id, isReceive: '1', callback: noted}),
  售后详情: ({order_id, refund_num}, {reload}) =>
    PushToPage('NewOrderRefundDetailPage', {
      order_id,
      is_xiadanfang: '2',
      is_first_refund: Number(refund_num) > 1 ? '0' : '1',
      callback: reload,
    }),
  平台介入: ({order_id}, {reload}) => PushToPage('PlatformInterventionPage', {order_id, type: '0', callback: reload}),
  上传凭证: ({order_id, order_state}) => PushToPage('OrderListUploadEvidencePage', {type: '2', order_id, order_state}),
  我要评价: ({order_id}, {reload}) => PushToPage('OrderCommentPage', {type: '1', order_id, callback: reload}),
  查看评价: ({order_id}) => PushToPage('OrderCommentLookPage', {type: 1, order_id}),
  查看修改: ({order_edit_id}, {modified}) =>
    PushToPage('ModifyOrderDetailPage', {edit_id: order_edit_id ?? '', isReceive: true, callback: modified}),
};
