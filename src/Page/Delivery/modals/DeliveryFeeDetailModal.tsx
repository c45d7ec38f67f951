/*
 * Lists titled amounts in the frame of `DeliveryBaseModal`, with a closing button below the card;
 * until the first `show` there are no `items`, and the body holds just its heading.
 */
import {BottomClose} from '../../../Component/CommonAlertModal';
import {DeliveryBaseModal, DialogLine, DialogTitle} from './DeliveryBaseModal';

interface Fields {
  items: {title?: string; value?: string}[];
}

/** What the fee is made of. */
export class DeliveryFeeDetailModal extends DeliveryBaseModal<Fields, {isNeedColon?: boolean}> {
  protected below = <BottomClose onPress={() => this.hide()} />;

  protected _getModalView() {
    return (
      <>
        <DialogTitle text="明细" />
        {this.state.items?.map(({title = '', value}, at) => (
          <DialogLine key={at} name={this.props.isNeedColon ? `${title}：` : title} value={value} />
        ))}
      </>
    );
  }
}
