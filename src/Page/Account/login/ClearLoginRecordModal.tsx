import {createRef} from 'react';
import {Text} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import type {RecentAccount} from '../../../model/login';
import * as s from '../../../style';

/** Asks before an account is taken off the list of recent logins; clearing it is up to the caller. */
export class ClearLoginRecordModal extends Living {
  private alert = createRef<CommonAlertModal>();

  _show = ({member_name}: Partial<RecentAccount>, callback: () => void): void =>
    this.alert.current?._show(
      <Text>
        确定要清除
        {!!member_name && (
          <Text>
            “<Text style={s.c_t}>{member_name}</Text>”的
          </Text>
        )}
        登录记录吗？
      </Text>,
      confirmed => confirmed && callback(),
    );
  _hide = (): void => this.alert.current?._hide();

  render() {
    return <CommonAlertModal ref={this.alert} />;
  }
}
