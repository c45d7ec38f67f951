import {createRef} from 'react';
import {Text, View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';

type Rows = [label: string, value: string | undefined][];

/** The most important entries once more, before they are sent. */
export class ConfirmAgainModal extends Living<object, {rows: Rows}> {
  state = {rows: [] as Rows};
  private alert = createRef<CommonAlertModal>();

  _show = (rows: Rows, send: () => void): void => {
    this.setState({rows});
    this.alert.current?._show('', ok => ok && send());
  };

  render() {
    return (
      <CommonAlertModal ref={this.alert} title="请再次确认信息" cancelText="返回修改" okText="立即提交">
        {this.state.rows.map(([label, value], at) => (
          <View key={label} style={[s.flexRow, s.gap_12, s.pv_12, at > 0 && s.br_t]}>
            <Text style={[s.fs_14, s.c_9]}>{label}</Text>
            <Text selectable style={[s.flex1, s.fs_15, s.c_3, s.ta_r]}>
              {value}
            </Text>
          </View>
        ))}
      </CommonAlertModal>
    );
  }
}
