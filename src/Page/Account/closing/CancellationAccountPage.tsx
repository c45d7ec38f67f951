/*
 * Explains the conditions for closing an account and takes the application. The server's checks
 * are fetched when the page opens, when reload_CanCellation_Page is emitted, and once more when
 * the member confirms. The last result picks the next page: the list of obstacles, or the
 * verification by phone with the number that the host knows. Since each step waits for something,
 * the page looks at this.gone before it acts on a late answer.
 */
import {TriangleAlert} from 'lucide-react-native';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {FormFrame} from '../../../Component/forms';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {reload_CanCellation_Page} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {zq_web_url} from '../../../host/settings';
import {loadingToast, toast} from '../../../host/toast';
import type {LoginInfo} from '../../../model/login';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {ConfirmSignOutModal} from './ConfirmSignOutModal';
import {CustomerServiceQrModal} from './CustomerServiceQrModal';
import {type CancelCheckResult, checks} from './obstacles';
import {ClosingFact, ClosingHead} from './parts';

const conditions = [
  ['1. 账号处于安全状态', '账号没有被盗，被封等风险。'],
  ['2. Zinquo余额财产结清', 'Zinquo账号上没有资金问题待结算。'],
  ['3. Zinquo账号订单需完结', 'Zinquo账号上没有需要完结的订单。'],
  ['4. Zinquo商城订单需完结', 'Zinquo账号上没有需要完结的Zinquo商城订单。'],
  [
    '5. 增值服务终止',
    '注销Zinquo账号后，您开通的相关增值服务， 如优先抢单、发票开具助手、竞价霸榜、Zinquo学院会员等服务都将停止服务，并依照增值服务协议无法进行退款！',
  ],
] as const;

/** Where the end of an account is asked for, with all that must be settled before. */
export default class CancellationAccountPage extends Page {
  /**
   * A plain field and not state, because render does not use it; gotoSignOut reads it after its
   * own check.
   */
  private checkMemberData: CancelCheckResult = {};

  componentDidMount() {
    // The event comes from the page of obstacles when the member gives up remaining course or
    // membership rights. It refreshes the checks and does not apply by itself.
    this.listen(reload_CanCellation_Page, this.check);
    void this.check();
  }

  private check = async () => {
    // The toast has no end of its own, so it must be hidden by hand. atEnd covers a page that ends
    // while the request is still running; forget withdraws that once the answer is here, and hide
    // is then called directly.
    const hide = loadingToast('加载中...', Infinity);
    const forget = this.atEnd(hide);
    const {ok, data, msg} = await ask('member_cancel/check_member_cancel');
    forget();
    hide();
    if (this.gone) return;
    // An accepted answer replaces the old result as a whole, so flags of an earlier check do not
    // linger.
    if (ok) this.checkMemberData = data ?? {};
    else toast(msg || '获取失败');
  };

  /**
   * Any answer other than these two, such as backing out of the dialog, does nothing.
   */
  private apply = async () => {
    const wish = await this.dialog(ConfirmSignOutModal, {});
    if (wish === 'closes') await this.gotoSignOut();
    else if (wish === 'moves') await this.dialog(CustomerServiceQrModal, {});
  };
  private gotoSignOut = async () => {
    // Checks again, for the member may have settled things since the page opened.
    await this.check();
    if (this.gone) return;
    // A single check that is not on is enough to be sent to the obstacles.
    if (!checks.every(check => isOn(this.checkMemberData[check]))) return PushToPage('NonCancellationAccountPage');
    // The host answers later through a callback, so the page may have gone by then and is looked
    // at again. Missing info becomes an empty object, which leaves tel undefined instead of
    // throwing.
    NativeApi.getLoginfo((loggedIn, info) => {
      const {member_mobile: tel} = (info ?? {}) as Partial<LoginInfo>;
      if (loggedIn && !this.gone) PushToPage('VerifyCancellationAccountPage', {title: '注销账号', tel});
    });
  };
  private readAgreement = () =>
    PushToPage('WebViewPage', {
      url: `${zq_web_url}/wap/index.php?c=spec&a=cancel_protocol`,
      type: WebViewType.Type_ShowNaviBar,
      title: '重要提醒',
    });

  render() {
    return (
      <FormFrame title="注销账号" foot={<BottomActionBar data={[{name: '申请注销', callback: this.apply}]} />}>
        <ClosingHead
          Icon={TriangleAlert}
          title="申请注销Zinquo账号"
          text="您提交的注销申请生效前，Zinquo将进行以下验证，以保证您的账号、财产安全："
        />
        {conditions.map(([title, text]) => (
          <View key={title} style={s.card}>
            <ClosingFact title={title} text={text} />
          </View>
        ))}
        <Touch onPress={this.readAgreement} style={s.pv_8}>
          <Text style={[s.fs_13, s.c_6, {lineHeight: 20}]}>
            点击下方的“申请注销”按钮，即表示您已阅读并同意
            <Text style={{color: s.colorLink}}>《重要提醒》</Text>
          </Text>
        </Touch>
      </FormFrame>
    );
  }
}
