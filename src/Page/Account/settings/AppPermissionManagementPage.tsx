/*
 * Checks what can keep orders and messages from reaching the phone and offers a remedy beside each
 * finding. On opening, on resume and on a login event `check` asks the phone for its permissions
 * and the server for the member's rights; each answer lands in the state on its own. The network
 * watcher adds the connection and loads the rights again once it returns. The voice test, push
 * test and error report are started by hand and leave the rights alone.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {FormCard, FormFrame, FormRow} from '../../../Component/forms';
import {NetworkWarningTip} from '../../../Component/NetworkWarningTip';
import Page from '../../../Component/Page';
import {EventName_LoginStatusListener, EventName_OnResumeListener} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {watchNetwork} from '../../../host/network';
import {codePushVersion} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {AdvType} from '../../../services/adverts';
import {errorReport} from '../../../services/errorLog';
import {PushToDeposit} from '../../../services/payment';
import {allow, isGranted} from '../../../services/permissions';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {DiagnosisRow, LinkText} from './DiagnosisRow';
import {AppPMType, type OrderRight, orderRights, PermissionCheckState, permissions, TESTED_PERHAPS} from './diagnosis';

const {CHECKING, ENABLE, DISABLE, ERROR} = PermissionCheckState;
type Rights = Record<OrderRight['flag'], PermissionCheckState>;
/**
 * Gives every right a state worked out from its flag. A constant function sets them all alike, as
 * `allRights(() => CHECKING)` does at the start.
 */
const allRights = (state: (flag: string) => PermissionCheckState) =>
  Object.fromEntries(orderRights.map(({flag}) => [flag, state(flag)])) as Rights;

interface State {
  /**
   * Keyed by permission type. A type without an answer yet is undefined and is drawn like a
   * refused one, with the link to request it.
   */
  granted: Partial<Record<number, boolean>>;
  app: {appVersion?: string; deviceName?: string; systemVersion?: string};
  alias: string;
  /** Requests that have failed, as the phone has noted them. */
  errorLog: unknown;
  /**
   * The phone's connection, as opposed to `networkData`, which tells whether the server answered.
   * One can be fine while the other fails.
   */
  network: PermissionCheckState;
  networkData: PermissionCheckState;
  rights: Rights;
}
/**
 * Null, an empty object and an empty array all count as empty and hide the report section; text
 * with content counts as a log.
 */
const isEmptyLog = (log: unknown) => !log || (typeof log === 'object' && !Object.keys(log).length);
const REAL_NAME_FIRST = '尊敬的用户，为保障您的资金安全及合法权益，使用充值等功能需完成实名认证。';

/** Why orders, messages or their announcements do not reach this phone, and what helps. */
export default class AppPermissionManagementPage extends Page<object, State> {
  state: State = {
    granted: {},
    app: {},
    alias: '-',
    errorLog: null,
    network: CHECKING,
    networkData: CHECKING,
    rights: allRights(() => CHECKING),
  };
  /**
   * Taken once for each page, so the checks and the drawn rows work from the same list.
   */
  private rows = permissions();
  private isPlaying = false;

  componentDidMount() {
    // Must also run on resume: a permission may have been switched in the system settings while
    // the app was in the background.
    this.check();
    this.listen(EventName_OnResumeListener, this.check);
    this.listen(EventName_LoginStatusListener, this.check);
    NativeApi.getAppInfoAndDeviceInfo(app => !this.gone && this.setState({app: app ?? {}}));
    NativeApi.getAppAPIRequestErrorLog(errorLog => !this.gone && this.setState({errorLog}));
    NativeApi.getAppPushAlias(alias => !this.gone && this.setState({alias: alias || '-'}));
    this.atEnd(
      watchNetwork(({isConnected}) => {
        // Read before `setState` replaces the old value. Only a step from ERROR to connected
        // counts as coming back; the first report finds CHECKING, so it does not repeat the load
        // that `check` has started.
        const isBack = isConnected && this.state.network === ERROR;
        this.setState({network: isConnected ? ENABLE : ERROR});
        if (!isBack) return;
        this.setState({networkData: ENABLE});
        void this.load();
      }),
    );
  }

  private check = () => {
    // The permissions are asked side by side, and each row updates as its own answer arrives, in
    // whatever order.
    for (const {type} of this.rows) void isGranted(type).then(granted => this.took(type, granted));
    void this.load();
  };
  /**
   * Merges into the newest `granted`, because several answers can arrive before a render and would
   * otherwise overwrite one another. An answer that comes after the page has closed is dropped.
   */
  private took = (type: number, isAllowed: boolean) =>
    !this.gone && this.setState(({granted}) => ({granted: {...granted, [type]: isAllowed}}));

  private load = async () => {
    const {ok, data} = await this.latest('rights', ask('member/diagnosis'));
    // A failed request leaves every right unknown, so all turn to ERROR instead of keeping old
    // answers. `network` stays as it is, since the phone may well be online.
    if (!ok) return this.setState({networkData: ERROR, rights: allRights(() => ERROR)});
    const rights = allRights(flag => (isOn(data?.[flag]) ? ENABLE : DISABLE));
    // An answer from the server proves the connection too, hence `network` is set along with the
    // rest.
    this.setState({network: ENABLE, networkData: ENABLE, rights});
  };

  /**
   * Opens the screen where a missing right can be obtained. A kind not named in the chain ends at
   * the deposit, which needs a proven real name: any state of `is_real_name` other than ENABLE,
   * CHECKING included, gives the toast instead.
   */
  private mend = ({kind}: OrderRight) => {
    // Loads the rights again when the opened screen calls back, so the row shows the new answer.
    const callback = () => void this.load();
    if (kind === AppPMType.OPEN_STORE) PushToPage('OpenShopPage', {callback});
    else if (kind === AppPMType.AUTH_ID_CARD) PushToPage('V1AuthenticationPage', {status_type: '0', callback});
    else if (kind === AppPMType.AUTH_BUSINESS) PushToPage('V1AuthenticationPage', {status_type: '1', callback});
    else if (kind === AppPMType.OPEN_JST) PushToPage('FastPushMainPage', {advType: AdvType.app_permission, callback});
    else if (kind === AppPMType.STORE_LOCATION) PushToPage('OpenShopPage', {type: 1, callback});
    else if (this.state.rights.is_real_name === ENABLE) PushToDeposit(callback);
    else toast(REAL_NAME_FIRST);
  };

  private testVoice = () => {
    // A second press during playback is ignored; the flag is released in the callback below.
    if (this.isPlaying) return;
    this.isPlaying = true;
    NativeApi.testAudioPlay(sound => {
      this.isPlaying = false;
      // Without a result the sound counts as unmuted at full volume, so no warning is made up.
      const {isMute = false, volume = 1} = sound ?? {};
      // Mute is looked at first, on both platforms. Volume counts on Android only: 0.2 brings the
      // warning, 0.3 does not. An empty text means there is nothing to tell.
      const text = isMute
        ? '请检查您的设备是否开启了静音模式，可能导致无法收听语音播报。'
        : !s.isIOS() && volume < 0.3
          ? '设备音量过低，可能导致无法收听语音播报，请前往设置页面-->声音与震动中调整“音乐、视频、游戏”的媒体播放音量。'
          : '';
      if (text && !this.gone) void this.tell(text);
    });
  };
  private testPush = () =>
    void this.write({
      path: 'push_setting/test',
      cover: true,
      says: () => '',
      fails: '系统繁忙，请稍后再试',
      silence: TESTED_PERHAPS,
      done: () =>
        this.tell({title: '', text: '测试已提交，若5分钟内仍未收到推送消息，请联系官方客服进行处理。', ok: '确定'}),
    });
  /**
   * Sends the noted request errors with the facts about the app and phone. Both copies of the log
   * are cleared in `done` only, so a failed report can be sent again.
   */
  private sendLog = () => {
    const {errorLog, app} = this.state;
    void this.write({
      path: 'index/interface',
      params: errorReport(errorLog, app),
      cover: true,
      says: () => '上报成功',
      fails: () => '上报失败',
      done: () => {
        // Null counts as empty, which takes the report section off the screen.
        this.setState({errorLog: null});
        NativeApi.clearAppAPIRequestErrorLog();
      },
    });
  };

  render() {
    const {app, alias, errorLog, network, networkData, rights} = this.state;
    const facts = [
      ['APP版本号', app.appVersion],
      ['APP内部版本号', codePushVersion],
      ['手机型号', app.deviceName],
      ['系统版本', app.systemVersion],
      ['推送别名', alias],
    ];
    // Rights marked `ofShop` appear only once `is_store` is ENABLE, so they are also hidden while
    // the check runs or after it failed.
    return (
      <>
        <FormFrame title="APP权限诊断">
          <FormCard>{this.rows.map(this.drawPermission)}</FormCard>
          <View style={s.card}>
            {facts.map(([name, value]) => (
              <Text key={name} selectable style={styles.fact}>
                {name}：{value}
              </Text>
            ))}
          </View>
          <Section title="1.网络诊断：">
            <DiagnosisRow name="网络状态" state={network} isNetwork />
            <DiagnosisRow name="网络数据通讯" state={networkData} isNetwork />
          </Section>
          <Section title="2.订单权限：">
            {orderRights.map(
              right =>
                (!('ofShop' in right) || rights.is_store === ENABLE) && (
                  <DiagnosisRow
                    key={right.flag}
                    name={right.name}
                    state={rights[right.flag]}
                    action={right.action}
                    onPress={() => this.mend(right)}
                  />
                ),
            )}
          </Section>
          <Section title="3.语音播报：" right={<LinkText text="立即测试 >" onPress={this.testVoice} />} />
          <Section title="4.推送诊断：" right={<LinkText text="立即测试 >" onPress={this.testPush} />} />
          {!isEmptyLog(errorLog) && (
            <Section title="5.诊断报告：" right={<LinkText text="立即上报 >" onPress={this.sendLog} />} />
          )}
        </FormFrame>
        <NetworkWarningTip callback={this.load} />
      </>
    );
  }

  private drawPermission = ({name, type, desc}: ReturnType<typeof permissions>[number]) => {
    const isAllowed = this.state.granted[type];
    // Puts the answer through `took` like the checks do, so the row changes at once without a new
    // round.
    const request = () => void allow(type).then(granted => this.took(type, granted));
    return (
      <FormRow
        key={type}
        tip={desc}
        right={
          isAllowed ? <Text style={[s.fs_14, s.c_9]}>已开启</Text> : <LinkText text="去设置 >" onPress={request} />
        }
      >
        <Text style={[s.fs_15, s.c_3]}>{name}</Text>
      </FormRow>
    );
  };
}

/**
 * A card with a heading. `right` holds an action and the children are optional: the voice, push
 * and report sections consist of the heading alone.
 */
const Section = ({title, right, children}: {title: string; right?: ReactNode; children?: ReactNode}) => (
  <View style={s.card}>
    <View style={[s.flexRow, s.aCenter, s.between, {minHeight: 28}]}>
      <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
        {title}
      </Text>
      {right}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({fact: {...s.fs_13, ...s.c_6, lineHeight: 24}});
