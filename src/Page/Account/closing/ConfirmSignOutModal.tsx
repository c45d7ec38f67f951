import {Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

/** The last question before the end of an account is asked for; some only want to have it moved. */
export const ConfirmSignOutModal = ({answer}: Answers<'closes' | 'moves'>) => (
  <CommonAlertModal
    title="确定要注销账号吗？"
    contentText="注销后，账号内的资料、订单和权益将无法找回。提交后30个工作日内登录账号，即可取消注销。"
    okText="继续注销"
    cancelText="再想想"
    okCallback={() => answer('closes')}
  >
    <Touch onPress={() => answer('moves')} style={[s.center, s.minH, s.mt_8]}>
      <Text style={[s.fs_13, {color: s.colorLink}]}>只想转移账号？联系客服</Text>
    </Touch>
  </CommonAlertModal>
);
