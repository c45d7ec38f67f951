/*
 * Shows and changes the member's autoplay setting with one switch. Reading and setting use the
 * same path, told apart by `is_set`. The state follows the server: `read` fills it on mounting and
 * at each login event, and `turn` changes it only once the write has succeeded.
 */
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import {FormCard, SwitchRow} from '../../../Component/forms';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {needLogin} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';

/** Whether lessons play by themselves. */
export default class ZurIvVideoSetPage extends Page<object, {isAutoVideo: boolean}> {
  state = {isAutoVideo: false};

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, () => void this.read());
    void this.read();
  }

  private read = async (): Promise<boolean> => {
    // Without a login there is nothing to read, which counts as success; the login event brings
    // the next attempt. A failed read leaves the switch as it was.
    if (!AppIsLogin) return true;
    const {ok, data} = await this.latest('set', ask('hy_user_get_set_auto', {is_set: 0}));
    if (ok) this.setState({isAutoVideo: isOn(data?.is_auto_video)});
    return ok;
  };
  private turn = (isAutoVideo: boolean) => {
    if (!needLogin()) return;
    void this.write({
      path: 'hy_user_get_set_auto',
      params: {is_set: 1, is_auto_video: isAutoVideo ? '1' : '0'},
      says: () => (isAutoVideo ? '已开启' : '已关闭'),
      fails: '设置失败',
      reload: this.read,
      // The switch is drawn from the state, so it takes its new position here and not at the tap.
      done: () => this.setState({isAutoVideo}),
    });
  };

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="播放设置" />
        <View style={s.p_12}>
          <FormCard>
            <SwitchRow label="自动播放设置" on={this.state.isAutoVideo} onChange={this.turn} />
          </FormCard>
        </View>
      </View>
    );
  }
}
