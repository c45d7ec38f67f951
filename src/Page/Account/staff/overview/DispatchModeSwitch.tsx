/*
 * Shows one setting of the server as a switch and changes it. Reading happens on mounting and
 * again after a login event, a regained connection or a refresh by keepFresh. The overview page
 * draws this component twice, and each copy has its own state, so one learns of a change made in
 * the other only by reading again.
 */
import {CircleHelp} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Acting} from '../../../../Component/Acting';
import {Toggle} from '../../../../Component/Toggle';
import {Touch} from '../../../../Component/Touch';
import {EventName_LoginStatusListener} from '../../../../host/events';
import {whenBackOnline} from '../../../../host/network';
import * as s from '../../../../style';
import {isOn} from '../../../../util';

const LABEL = '子账号离线订单不自动转出';

/** Whether the orders of an employee who is offline go to somebody else. */
export class DispatchModeSwitch extends Acting<object, {isOn: boolean}> {
  /**
   * Stands for off until the first answer has come.
   */
  state = {isOn: false};

  componentDidMount() {
    void this.read();
    // It stands on the page and on a sheet above.
    this.keepFresh(this.read);
    this.listen(EventName_LoginStatusListener, this.read);
    this.atEnd(whenBackOnline(this.read));
  }
  /**
   * A failed read leaves the switch as it was. The result tells the caller whether the value is
   * fresh.
   */
  private read = async () => {
    const {ok, data} = await this.latest('mode', ask('sub_account_dispatch_mode_info'));
    if (ok) this.setState({isOn: isOn(data?.is_offline_no_distribute)});
    return ok;
  };

  private explain = () => void this.tell({text: '开启后，子账号离线时\n该子账号下的订单不会自动转出', ok: '知道了'});
  private turn = () => {
    // Fixed before the write starts, so the value sent and the value shown afterwards are the same
    // even if a read changes the state in between.
    const next = !this.state.isOn;
    void this.write({
      path: 'sub_account_update_account_set',
      params: {is_offline_no_distribute: next ? '1' : '0'},
      busy: '',
      reload: this.read,
      // The switch moves only now, after the write, and not at the press.
      done: () => this.setState({isOn: next}),
      refused: () => true,
    });
  };

  render() {
    return (
      <View style={[s.flexRow, s.aCenter, s.between, s.bgc_w, s.ph_12, {height: 50}]}>
        <Touch onPress={this.explain} style={[s.flexRow, s.aCenter, s.gap_4, s.minH]}>
          <Text style={[s.fs_14, s.c_3]}>{LABEL}</Text>
          <CircleHelp size={15} color={s.color9} />
          <Text style={[s.fs_14, s.c_3]}>：</Text>
        </Touch>
        <Toggle label={LABEL} on={this.state.isOn} onChange={this.turn} />
      </View>
    );
  }
}
