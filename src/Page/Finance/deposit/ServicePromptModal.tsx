import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import {DepositLevels} from './DepositLevels';

/** Helps to choose an amount: which orders a deposit guarantees. */
export const ServicePromptModal = (_: Answers) => (
  <CommonAlertModal title="可担保订单额度" okText="知道了" hideCancel>
    <DepositLevels />
  </CommonAlertModal>
);
