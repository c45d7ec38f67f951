import {createRef} from 'react';
import {StyleSheet, Text} from 'react-native';
import {ask} from '../../../../api/ask';
import {CommonAlertModal} from '../../../../Component/CommonAlertModal';
import {isDialogUp} from '../../../../Component/dialogTurn';
import {Living} from '../../../../Component/Living';
import {PerLogin} from '../../../../Component/PerLogin';
import {AppIsLogin, hasShop, loginKey, Showing, ZQTabBarIndex, ZqUserType} from '../../../../globals';
import {EventName_LoginStatusListener} from '../../../../host/events';
import {recall} from '../../../../host/LocalStorage';
import {NativeApi} from '../../../../host/NativeApi';
import {codePushVersion} from '../../../../host/settings';
import {
  AbsentReminderStoreOutTimeModal,
  Set_Member_Identity,
  ShowStoreOutTimeModalTime,
} from '../../../../host/storageKeys';
import {getRoutesLength, mayOpen, PushToPage} from '../../../../navigation';
import {getPushPermission} from '../../../../services/phone';
import {markToday, wasToday} from '../../../../services/reminders';
import {leaveScreen, takeScreen} from '../../../../services/takeScreen';
import {store} from '../../../../store';
import * as s from '../../../../style';
import {isOn, recordsIn} from '../../../../util';
import {askRoles, awaitsRoleChoice, hasRole} from '../../guide/newcomer';
import {HomeAdvModal, mayShowAdverts} from './HomeAdvModal';
import {HomeCreditPointModal} from './HomeCreditPointModal';
import {NoticePermissionModal} from './NoticePermissionModal';
import type {HomeAdvData} from './records';
import {StoreOutTimeModal} from './StoreOutTimeModal';
import {UseDeductionModal} from './UseDeductionModal';

interface Props {
  /**
   * On the home of the earlier app's members whoever came by an advert or a notification is spared the adverts only, the
   * credit warning comes with every load instead of once a day, and no mall credit is offered.
   */
  isLegacy?: boolean;
  /** Runs when the answer has come, or when none was asked for; without data also after a failure. */
  onAnswer: (data?: HomeAdvData) => void;
}

const isDue = async (key: string) => !(await wasToday(key));
const above0 = (value: unknown) => Number(value ?? 0) > 0;
const visitorsEnd = async () => !AppIsLogin;
const shoplessEnd = async () => !hasShop();
type Flag = 'isHaveModalShow' | 'HomeAdvModalShowing';

/** The pop-ups of a home: after each load the first that is due comes up, and no other. */
export class HomePopups extends Living<Props> {
  /** The member has left the launch advert by tapping it. */
  private hasJumped = false;
  private isPushIn = false;
  private held?: Flag;
  private adverts = createRef<HomeAdvModal>();
  private identity = createRef<CommonAlertModal>();
  private deduction = createRef<UseDeductionModal>();
  private credit = createRef<HomeCreditPointModal>();
  private expiry = createRef<StoreOutTimeModal>();
  private notice = createRef<NoticePermissionModal>();

  componentDidMount() {
    NativeApi.getLaunchedByNotificationState(isPushIn => {
      this.isPushIn = isPushIn;
    });
    this.atEnd(this.left);
    // At a login change every pop-up but the adverts closes, for it was meant for the old member.
    this.listen(EventName_LoginStatusListener, () => this.held === 'isHaveModalShow' && this.left());
  }

  /** The launch advert has closed, or none was due. */
  launched = (jumped: boolean) => {
    this.hasJumped = jumped;
    void this.run();
  };
  /** Asks what there is to show, and shows the first that is due. */
  run = async (): Promise<void> => {
    const {isLegacy, onAnswer} = this.props;
    if (!Showing.HomePageCanGetAdv) return onAnswer();
    const is_system_notify = (await getPushPermission()) ? 1 : 0;
    const {ok, data} = await this.latest(
      'run',
      ask('store_get_ranking', {is_system_notify, code_push_version: codePushVersion, set_user_type: '1'}),
    );
    this.hasJumped = false;
    if (isLegacy) this.isPushIn = false;
    onAnswer(ok ? (data ?? {}) : undefined);
    const steps = ok
      ? [
          this.showAdverts,
          visitorsEnd,
          this.askIdentity,
          this.offerDeduction,
          shoplessEnd,
          this.warnOfCredit,
          this.remindOfExpiry,
        ]
      : [visitorsEnd, this.warnOfCredit];
    for (const step of steps) if (!this.isInFront() || (await step(data ?? {}))) return;
    if (ok) void ask('index_new_user_admin_check', {check_name: 'show_or_search_store'});
    await this.askForNotices();
  };

  /** Whether a pop-up may come: the home is in front, and the member has not come by an advert or a notification. */
  private isInFront(flag: Flag = 'isHaveModalShow') {
    const isQuiet = store.getState().zqData.isReview || this.hasJumped || this.isPushIn;
    const counts = !this.props.isLegacy || flag === 'HomeAdvModalShowing';
    const isCovered = Showing.PublishDialogShowing || getRoutesLength() !== 1;
    return !this.gone && !(isQuiet && counts) && ZQTabBarIndex.current === 0 && !isCovered;
  }
  /** Takes the screen for one pop-up; false when another one is up or the member has gone on. */
  private async take(flag: Flag = 'isHaveModalShow'): Promise<boolean> {
    if (isDialogUp() || !this.isInFront(flag) || !(await takeScreen(flag))) return false;
    this.held = flag;
    if (this.isInFront(flag)) return true;
    this.left();
    return false;
  }
  private left = () => {
    if (this.held) leaveScreen(this.held);
    this.held = undefined;
  };

  // Each step returns whether the chain ends with it.

  private showAdverts = async ({windowAdv}: HomeAdvData) => {
    const list = recordsIn(windowAdv).filter(({adv_pic}) => adv_pic);
    if (!list.length || this.adverts.current?._getIsShowed() || !(await mayShowAdverts(list))) return false;
    if (!(await this.take('HomeAdvModalShowing'))) return false;
    this.adverts.current?._show(list);
    return true;
  };

  private askIdentity = async () => {
    if (!mayOpen('UserTypeSetPage') || (await awaitsRoleChoice())) return false;
    const day = `${Set_Member_Identity}_${loginKey()}`;
    if (!(await isDue(day))) return false;
    const roles = await askRoles();
    if (!roles.length || hasRole(roles) || !(await this.take())) return false;
    void markToday(day);
    this.identity.current?._show();
    return true;
  };

  private offerDeduction = async ({show_deduction_modal, deduction_amount}: HomeAdvData) => {
    const day = `take_deduction_${loginKey()}`;
    if (this.props.isLegacy || !isOn(show_deduction_modal)) return false;
    if (!above0(deduction_amount) || !(await isDue(day)) || !(await this.take())) return false;
    void markToday(day);
    this.deduction.current?._show(String(deduction_amount));
    return true;
  };

  private warnOfCredit = async () => {
    const {data} = await ask('new_credit_get_punish_info');
    if (!above0(data?.deal_punish_num) && !above0(data?.refund_punish_num)) return false;
    const day = `HomeCreditPointModal_${loginKey()}`;
    if (!this.props.isLegacy && !(await isDue(day))) return true;
    if (!(await this.take())) return true;
    void markToday(day);
    this.credit.current?._show(data!);
    return true;
  };

  private remindOfExpiry = async ({three_store_expire}: HomeAdvData) => {
    if (!above0(three_store_expire?.soon_expire_count)) return false;
    if ((await recall(AbsentReminderStoreOutTimeModal)) || !(await isDue(ShowStoreOutTimeModalTime))) return false;
    if (!(await this.take())) return false;
    void markToday(ShowStoreOutTimeModalTime);
    this.expiry.current?._show(three_store_expire!);
    return true;
  };

  private askForNotices = async () => {
    if (ZqUserType !== 'OLDER' && !(ZqUserType === 'RECEIVE' && hasShop())) return;
    const allowed = await getPushPermission();
    if (allowed || !(await NoticePermissionModal.isDue()) || !(await this.take())) return;
    this.notice.current?._show(allowed);
  };

  render() {
    return (
      <>
        <HomeAdvModal ref={this.adverts} onClosed={this.left} />
        <PerLogin>
          <CommonAlertModal
            ref={this.identity}
            title="身份未设置"
            okText="去设置"
            cancelText="暂不设置"
            showLimit
            tabIndex={0}
            okCallback={() => PushToPage('UserTypeSetPage')}
            closeCallBack={this.left}
          >
            <Text style={styles.identity}>
              为了让您获得完整的
              <Text style={styles.strong}>产品功能体验、良好的使用感受</Text>
              ，并接收到符合您偏好的
              <Text style={styles.strong}>个性化内容推送</Text>
              ，请设置您的专属身份。
            </Text>
          </CommonAlertModal>
          <UseDeductionModal ref={this.deduction} onClosed={this.left} />
          <HomeCreditPointModal ref={this.credit} onClosed={this.left} />
          <StoreOutTimeModal ref={this.expiry} onClosed={this.left} />
          <NoticePermissionModal ref={this.notice} onClosed={this.left} />
        </PerLogin>
      </>
    );
  }
}

const styles = StyleSheet.create({
  identity: {...s.fs_15, ...s.c_6, lineHeight: 22},
  strong: {...s.c_t, ...s.fw_m},
});
