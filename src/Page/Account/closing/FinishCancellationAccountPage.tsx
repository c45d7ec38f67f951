import {CircleCheck} from 'lucide-react-native';
import {View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {FormFrame} from '../../../Component/forms';
import Page from '../../../Component/Page';
import {NativeApi} from '../../../host/NativeApi';
import {askMember} from '../../../services/appDialog';
import * as s from '../../../style';
import type {AccountRoutes} from '../routes';
import {ClosingHead, ClosingPoints, consequences} from './parts';

/** Seconds until the member is logged out. */
const STAYS = 1.2;
const TAKE_BACK = '账号注销将在30个工作日内完成，如需放弃注销，在注销期内登录账号即可自动取消注销';

/** The end of the account is on its way; whoever logs in within 30 working days takes it back. */
export default class FinishCancellationAccountPage extends Page<AccountRoutes['FinishCancellationAccountPage']> {
  componentDidMount() {
    if (this.params.isSent !== true) return this.close();
    this.after(STAYS, () => {
      this.signOut();
      // A dialog of the app instead of a toast: it stays open after the logout, so that the member can read it.
      void askMember({title: '注销完成', text: TAKE_BACK, ok: '知道了', cancel: null});
    });
  }

  private signOut = () => {
    NativeApi.exitLogin();
    this.close();
  };
  private ask = async () => {
    if (await this.confirm({title: '确认退出Zinquo？ ', ok: '确认退出'})) this.signOut();
  };

  render() {
    return (
      <FormFrame
        title="注销账号"
        foot={<BottomActionBar data={[{name: '退出Zinquo', callback: () => void this.ask()}]} />}
      >
        <ClosingHead Icon={CircleCheck} color="#2FB344" title="注销完成" text={TAKE_BACK} />
        <View style={s.card}>
          <ClosingPoints title="注意：" points={consequences.after} />
        </View>
      </FormFrame>
    );
  }
}
