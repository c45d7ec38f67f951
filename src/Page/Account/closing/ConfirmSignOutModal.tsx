import {createRef} from 'react';
import {Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

interface Props {
  gotoSignOut: () => void;
  /** Wants the account moved instead. */
  showService: () => void;
}

/** The last question before the end of an account is asked for. */
export class ConfirmSignOutModal extends Living<Props> {
  private alert = createRef<CommonAlertModal>();
  _show = (): void => this.alert.current?._show();

  private help = () => {
    this.alert.current?._hide();
    this.props.showService();
  };

  render() {
    return (
      <CommonAlertModal
        ref={this.alert}
        title="确定要注销账号吗？"
        contentText="注销后，账号内的资料、订单和权益将无法找回。提交后30个工作日内登录账号，即可取消注销。"
        okText="继续注销"
        cancelText="再想想"
        okCallback={this.props.gotoSignOut}
      >
        <Touch onPress={this.help} style={[s.center, s.minH, s.mt_8]}>
          <Text style={[s.fs_13, {color: s.colorLink}]}>只想转移账号？联系客服</Text>
        </Touch>
      </CommonAlertModal>
    );
  }
}
