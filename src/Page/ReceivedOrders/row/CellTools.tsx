import {Component, createRef} from 'react';
import {ImagePagerModal} from '../../../Component/ImagePagerModal';
import type {ShowPictures} from '../../../Component/orders/GoodsRows';
import type {ReceivedOrder} from '../records';
import {OrderMemoModal} from './OrderMemoModal';

interface Props {
  /** A memo was written. */
  change: (order_id: string, change: Partial<ReceivedOrder>) => void;
}

/** What all the order cells of a screen share: the picture viewer and the memo. Mounted once, handed to each cell. */
export class CellTools extends Component<Props> {
  private pictures = createRef<ImagePagerModal>();
  private remarkModal = createRef<OrderMemoModal>();

  showPictures: ShowPictures = (...shown) => this.pictures.current?.show(...shown);
  editMemo = (order: ReceivedOrder): void => this.remarkModal.current?.show(order);
  private saved = (order_id: string, seller_remark: string) => this.props.change(order_id, {seller_remark});

  render() {
    return (
      <>
        <ImagePagerModal ref={this.pictures} />
        <OrderMemoModal ref={this.remarkModal} callback={this.saved} />
      </>
    );
  }
}
