import {Component, createRef} from 'react';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {DepositLevels} from './DepositLevels';

/** Helps to choose an amount: which orders a deposit guarantees. */
export class ServicePromptModal extends Component {
  private alert = createRef<CommonAlertModal>();

  _show = () => this.alert.current?._show();

  render() {
    return (
      <CommonAlertModal ref={this.alert} title="可担保订单额度" okText="知道了" hideCancel>
        <DepositLevels />
      </CommonAlertModal>
    );
  }
}
