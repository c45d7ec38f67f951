import {Text} from 'react-native';
import * as s from '../../../style';
import {DeliveryPostModal, DialogTitle} from './DeliveryBaseModal';

/** Asks before a courier's order is cancelled, deleted or settled. */
export class ConfirmPostModal extends DeliveryPostModal<{tip: string}> {
  protected _getModalView() {
    return (
      <>
        <DialogTitle text="温馨提示" />
        <Text style={[s.fs_15, s.c_6, s.ta_c, {lineHeight: 24}]}>{this.state.tip}</Text>
        {this.renderButtons()}
      </>
    );
  }
}
