/*
 * Draws the settings screen from a table of row groups, each row holding a title, an action and
 * the conditions under which it is offered. Each render filters the table by login, shop and
 * rights, and a group left without rows gets no card. Login state, sub-account flag, big-text flag
 * and member info arrive from the store through connect, so a change in one of them filters the
 * rows again. Below the cards stand the buttons for login, account switch and logout, and the
 * AppUpdate component that the update row reaches through a ref.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {connect} from 'react-redux';
import {Button} from '../../../Component/Button';
import {FormCard, FormFrame, FormRow, SwitchRow} from '../../../Component/forms';
import Page from '../../../Component/Page';
import {APPVERSION, hasShop} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {
  app_privacy_agreement_url,
  app_third_sdk_url,
  app_third_share_url,
  app_userinfo_gather_url,
} from '../../../host/settings';
import {ZQ_BIG_VERSION_KEY} from '../../../host/storageKeys';
import type {LimitCode} from '../../../model/limits';
import {WebViewType} from '../../../model/webPage';
import {haveLimit, PushToPage} from '../../../navigation';
import {toAppMarketEvaluate} from '../../../services/market';
import {openOrderNotices} from '../../../services/orderNotices';
import {type RootState, store} from '../../../store';
import {updateIsBigPic} from '../../../store/zqData';
import * as s from '../../../style';
import {PushToWebPage} from '../../../webProjects';
import {AppUpdate} from './AppUpdate';
import {clearCaches} from './clearCaches';

/**
 * If both conditions are given, both must hold. A row with neither is offered to everybody, logged
 * in or not.
 */
interface SetupItem {
  title: string;
  /**
   * The press handler drops the result, so an action that returns a promise has to deal with its
   * own failure.
   */
  run: () => unknown;
  /** Before the arrow. */
  desc?: string;
  /** Only for members, or only for those with a shop. */
  for?: 'member' | 'shop';
  /** What a sub-account must be allowed to do. */
  right?: LimitCode | LimitCode[];
}
/**
 * Gives back a handler instead of opening the page at once, so that it can stand in the table as a
 * run. With a title the page gets that title; without one, isHideTitle is sent in its place.
 */
const open = (url: string, title?: string) => () =>
  PushToWebPage({url, type: WebViewType.Type_ShowNaviBar, ...(title ? {title} : {isHideTitle: true})});

/**
 * The class never reads memberInfo from its props. It is here because hasShop() and haveLimit()
 * are plain calls that connect can't watch; without it the rows would stay as they were until
 * something else renders the screen.
 */
const fromStore = ({user, zqData}: RootState) => ({
  loginState: user.loginState,
  isSubAccount: zqData.isSubAccount,
  isBigPic: zqData.isBigPic,
  /** Some rows are for shops, or need a right: they come when the member has just opened a shop or got the right. */
  memberInfo: user.memberInfo,
});

/** Everything that a member can set, most of it on screens of its own. */
class UserSetupPage extends Page<object, object, ReturnType<typeof fromStore>> {
  private update = createRef<AppUpdate>();

  /**
   * The clearing is not awaited, as clearCaches shows its own progress and its own closing toast.
   */
  private clear = async () => {
    if (await this.confirm('确定清除本地缓存吗？清除后部分数据需要重新加载。')) void clearCaches();
  };
  /**
   * Writes the choice to two places. The store moves the switch, which takes its position from
   * isBigPic; the native side gets it as text, so true is kept as '1' and false as '0'.
   */
  private setBig = (on: boolean) => {
    store.dispatch(updateIsBigPic(on));
    NativeApi.setValueForKey(ZQ_BIG_VERSION_KEY, on ? '1' : '0');
  };
  private logOut = async () => {
    if (await this.confirm('确定要退出登录吗？')) NativeApi.exitLogin();
  };

  /**
   * Built once for each instance, so a value that may change while the screen is open belongs
   * inside a run or in isOffered. The field has to stay below clear, which it reads while it is
   * being built. Titles serve as React keys and must differ within a group.
   */
  private groups: SetupItem[][] = [
    [
      {
        title: '个人资料',
        run: () => PushToPage('OpenShopPage', {type: 2}),
        for: 'member',
        right: ['member_setting_info', 'store_setting'],
      },
      {
        title: '店铺资料',
        // The shop is looked up at the press, not when the table is built: type is 1 with a shop
        // and 0 without.
        run: () => PushToPage('OpenShopPage', {type: hasShop() ? 1 : 0}),
        for: 'member',
        right: 'store_setting',
      },
      {title: '认证信息', run: () => PushToPage('AuthGuidePage'), for: 'member', right: 'store_auth'},
      {title: '账号与绑定', run: () => PushToPage('ThirdAccountPage'), for: 'member', right: 'account_bind'},
      {title: '身份设置', run: () => PushToPage('UserTypeSetPage'), for: 'member', right: 'setting_account'},
    ],
    [
      {title: '消息提醒设置', run: () => PushToPage('ChatSettingPage'), for: 'member'},
      {
        title: '订单通知设置',
        run: () => openOrderNotices(this.confirm),
        for: 'member',
        right: 'store_custom_order_notify',
      },
      {
        title: '订单推送区域',
        run: () => PushToPage('OrderPushAreaManagerPage'),
        for: 'shop',
        right: 'store_order_notify_area',
      },
      {
        title: '报价有效期设置',
        run: () => PushToPage('RiseInPriceSetPage'),
        for: 'shop',
        right: 'store_addprice_timeout',
      },
      {title: '余额不足提醒', run: () => PushToPage('BalanceWarmSetPage'), for: 'member', right: 'predeposit'},
      {title: '信用分', run: () => PushToPage('CreditPointsPage'), for: 'shop', right: 'store_credit_point'},
    ],
    [
      {title: '清除缓存', run: this.clear},
      {title: '检查更新', run: () => this.update.current?._getAppVersion(), desc: APPVERSION && `V${APPVERSION}`},
      {title: '意见反馈', run: () => PushToPage('AddFeedbackPage', {isMyFreeBack: true}), for: 'member'},
      {title: '分享Zinquo', run: () => PushToPage('ShareAppPage')},
      {title: '给Zinquo评分', run: toAppMarketEvaluate},
      {title: '关于Zinquo', run: () => PushToPage('AboutZinquo')},
    ],
    [
      {title: '隐私策略', run: open(app_privacy_agreement_url, '隐私策略')},
      {title: '个人信息收集清单', run: open(app_userinfo_gather_url)},
      {title: '第三方信息共享清单', run: open(app_third_share_url)},
      {title: '第三方SDK目录', run: open(app_third_sdk_url)},
    ],
  ];

  /**
   * A row for 'shop' with a right passes three checks: login, hasShop() and haveLimit(). A row for
   * 'member' skips the second.
   */
  private isOffered = ({for: who, right}: SetupItem) =>
    (!who || (this.props.loginState && (who === 'member' || hasShop()))) && (!right || haveLimit(right));

  render() {
    const {loginState, isSubAccount, isBigPic} = this.props;
    return (
      <FormFrame title="设置">
        {this.groups.map((group, at) => {
          // The index counts the groups before filtering, so the switch below stays with the
          // second group even if the first is empty. It goes when that group has no rows, as for a
          // visitor, since each row there asks for a login.
          const rows = group.filter(this.isOffered);
          return (
            rows.length > 0 && (
              <FormCard key={at}>
                {rows.map(({title, desc, run}) => (
                  <FormRow key={title} onPress={() => void run()}>
                    <View style={[s.flexRow, s.aCenter, s.between]}>
                      <Text style={[s.fs_14, s.c_3]}>{title}</Text>
                      {!!desc && <Text style={[s.fs_13, s.c_9]}>{desc}</Text>}
                    </View>
                  </FormRow>
                ))}
                {at === 1 && <SwitchRow label="接单列表大字模式" on={isBigPic} onChange={this.setBig} />}
              </FormCard>
            )
          );
        })}
        <View style={[s.gap_12, s.pv_12]}>
          {!loginState && <Button text="立即登录" onPress={() => NativeApi.getLoginfo()} />}
          {loginState && !isSubAccount && <Button text="切换账号" onPress={() => PushToPage('ChangeAccountPage')} />}
          {loginState && <Button look="line" text="退出登录" onPress={() => void this.logOut()} />}
        </View>
        <AppUpdate ref={this.update} />
      </FormFrame>
    );
  }
}

export default connect(fromStore)(UserSetupPage);
