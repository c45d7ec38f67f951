import {DeliveryPostModal, DialogLine, DialogTitle} from './DeliveryBaseModal';

interface Fields {
  data: {
    platform?: string;
    /** 有责取消 or 无责取消. */
    cancelType?: string;
    /** What the shop has to bear. */
    price?: string | number;
  };
}

/** Says what it costs to cancel once a rider is on his way. */
export class CancelDeliveryModal extends DeliveryPostModal<Fields> {
  protected _getModalView() {
    const {platform, cancelType, price = ''} = this.state.data ?? {};
    return (
      <>
        <DialogTitle text="确认取消订单？" />
        <DialogLine name="平台：" value={platform} />
        <DialogLine name="取消类型：" value={cancelType} />
        <DialogLine name="责任金额：" value={`¥ ${price}`} red />
        {this.renderButtons()}
      </>
    );
  }
}
