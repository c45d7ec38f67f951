/*
 * Shows and changes how the member is notified, from two sources that are handled differently.
 * Switches kept on the phone are read once by readPhone; their setters update the state first and
 * then store the value. Settings kept on the server are drawn from the settings state, which load
 * alone replaces: save sends just the changed fields and names load as the reload. The look
 * method, which runs on opening, on resume, on a login change and when the network returns, reads
 * the system permission and then the server settings again.
 */
import {createRef, type ReactNode} from 'react';
import {Text} from 'react-native';
import {ask} from '../../../api/ask';
import {FormCard, FormFrame, FormRow, SwitchRow} from '../../../Component/forms';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {
  EventName_LoginStatusListener,
  EventName_OnResumeListener,
  EventName_Reset_OrderTimeOutRemind,
  emit,
} from '../../../host/events';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {whenBackOnline} from '../../../host/network';
import {
  BACKTO_ORDERLIST,
  OrderTimeOutRemind_State,
  ZQ_IM_MESSAGE_ALERT_KEY,
  ZQ_IM_MESSAGE_VOICE_NOTIFY_KEY,
  ZQ_NOTICE_VOICE_KEY,
} from '../../../host/storageKeys';
import {TEXT_NK} from '../../../model/names';
import {handlerOnceTap, PushToPage, withLimit} from '../../../navigation';
import {getPushPermission} from '../../../services/phone';
import * as s from '../../../style';
import {isOff, isOn} from '../../../util';
import type {ChatSettings} from '../api';
import {AutoReplyModal} from './AutoReplyModal';
import {TimeWindowModal} from './TimeWindowModal';
import {changeTime, endsTomorrow} from './timeOfDay';

/**
 * The first six fields describe this phone, and settings holds the server's record as it was last
 * read.
 */
interface State {
  mayNotify: boolean;
  voice: boolean;
  banner: boolean;
  bannerVoice: boolean;
  backToList: boolean;
  remind: boolean;
  settings: ChatSettings;
}

/**
 * Both the server and the phone's stores get switches as the strings '1' and '0', not as booleans.
 */
const flag = (on: boolean) => (on ? '1' : '0');
const Heading = ({text}: {text: string}) => (
  <Text style={[s.fs_13, s.c_9, {paddingHorizontal: 4, marginBottom: -4, lineHeight: 18}]}>{text}</Text>
);
const Value = ({children}: {children: ReactNode}) => <Text style={[s.fs_14, s.c_9, s.ta_r]}>{children}</Text>;

/** How the member is told about orders and chats. */
export default class ChatSettingPage extends Page<object, State> {
  /**
   * Drawn until the first answers arrive. The two times are placeholders only: load replaces the
   * whole settings object and doesn't merge it into these.
   */
  state: State = {
    mayNotify: false,
    voice: true,
    banner: true,
    bannerVoice: false,
    backToList: false,
    remind: true,
    settings: {start_time: '22:00', end_time: '07:00'},
  };
  private reply = createRef<AutoReplyModal>();
  /**
   * Becomes true at the first successful answer, so a failed read doesn't count as the first one.
   */
  private wasLoaded = false;
  /**
   * True while the question about the silent day is open.
   */
  private isWarning = false;

  componentDidMount() {
    this.listen(EventName_OnResumeListener, this.look);
    this.listen(EventName_LoginStatusListener, this.look);
    this.atEnd(whenBackOnline(this.look));
    void this.open();
  }

  /**
   * The settings are read twice. Only after the second answer the page may ask about settings that silence the whole
   * day.
   */
  private async open() {
    void this.readPhone();
    // Waiting here matters: look already includes one load, and the next one must start after it
    // to count as the second.
    await this.look();
    await this.load();
  }
  private look = async () => {
    // The permission belongs to the phone's own settings and can change while the app is in the
    // background, hence the new look on each resume.
    this.setState({mayNotify: await this.latest('permission', getPushPermission())});
    await this.load();
  };
  private async readPhone() {
    // The host answers through a callback, so it is wrapped in a promise and can be awaited
    // together with the recalls.
    const hostValue = (key: string) => new Promise<string>(resolve => NativeApi.getValueForKey(key, resolve));
    const [voice, banner, bannerVoice, backToList, remind] = await this.latest(
      'phone',
      Promise.all([
        hostValue(ZQ_NOTICE_VOICE_KEY),
        hostValue(ZQ_IM_MESSAGE_ALERT_KEY),
        hostValue(ZQ_IM_MESSAGE_VOICE_NOTIFY_KEY),
        recall(BACKTO_ORDERLIST),
        recall(OrderTimeOutRemind_State),
      ]),
    );
    // Missing values lean different ways. Voice and banner are on unless stored as off, the spoken
    // chat message is off unless stored as on, and the last two count as on when nothing was ever
    // kept.
    this.setState({
      voice: !isOff(voice),
      banner: !isOff(banner),
      bannerVoice: isOn(bannerVoice),
      backToList: isOn(backToList ?? 1),
      remind: isOn(remind ?? 1),
    });
  }

  /** False when it failed. */
  private load = async (prompts = true) => {
    // Callers that pass false for prompts refresh the page without the question, as the automatic
    // reply's callback does after its sheet has saved.
    const {ok, data} = await this.latest('settings', ask('push_setting_info_im'));
    if (!ok) return false;
    const settings = data ?? {};
    const isFirst = !this.wasLoaded;
    this.wasLoaded = true;
    this.setState({settings});
    const {is_disturb, start_time, end_time} = settings;
    // Equal times mean the whole day, because endsTomorrow also takes equality as the next day:
    // '22:00' to '22:00' lasts 24 hours.
    if (!isFirst && prompts && isOn(is_disturb) && start_time === end_time) void this.warn();
    return true;
  };
  private async warn() {
    // The settings may be read again while the question is open: it is asked only once.
    if (this.isWarning) return;
    // Set before the wait, so that a load finishing meanwhile finds it.
    this.isWarning = true;
    const mends = await this.confirm({
      text: '当前设置将会导致全天都无法收到Zinquo的订单推送',
      align: 'left',
      cancel: '关闭',
      ok: '去修改',
    });
    // Cleared before the time is chosen, so a new end time that still equals the start can bring
    // the question up again at a later read.
    this.isWarning = false;
    if (mends) void this.chooseTime('end_time');
  }

  /**
   * Takes only the fields that change; the rest of the record isn't sent. Success shows no message
   * of its own, as the reloaded values show the result.
   */
  private save = (fields: ChatSettings) =>
    this.write({
      path: 'push_setting_save_wurao',
      params: {...fields},
      says: () => '',
      fails: () => '设置失败',
      reload: this.load,
    });
  /**
   * The new value is the opposite of the last one read, and the state isn't touched here. Two
   * calls before the reload would therefore send the same value, not switch there and back.
   */
  private flip = (name: 'is_disturb' | 'is_weixin' | 'is_auto_send_nk') =>
    void this.save({[name]: flag(!isOn(this.state.settings[name]))});

  private chooseTime = async (name: 'start_time' | 'end_time') => {
    const time = await this.dialog(TimeWindowModal, {isStart: name === 'start_time', time: this.state.settings[name]});
    // A dismissed dialog gives no time and nothing is saved.
    if (time) await this.save({[name]: time});
  };

  /**
   * Writes to both stores under the same key. On this page readPhone takes these keys from the
   * host, so leaving out the host's copy would bring the old switch position back at the next
   * opening.
   */
  private keepOnPhone(key: string, on: boolean) {
    NativeApi.setValueForKey(key, flag(on));
    void LocalStorage.keep(key, flag(on));
  }
  private setVoice = (voice: boolean) => {
    this.setState({voice});
    // Kept with the host only, which is also where readPhone looks for it.
    NativeApi.setValueForKey(ZQ_NOTICE_VOICE_KEY, flag(voice));
  };
  private setBanner = (banner: boolean) => {
    // The spoken reminder follows the banner in both directions, since its own row is hidden while
    // the banner is off. Turning the banner on again thus also turns speech on, whatever was
    // chosen before.
    this.setState({banner, bannerVoice: banner});
    this.keepOnPhone(ZQ_IM_MESSAGE_ALERT_KEY, banner);
    this.keepOnPhone(ZQ_IM_MESSAGE_VOICE_NOTIFY_KEY, banner);
  };
  private setBannerVoice = (bannerVoice: boolean) => {
    this.setState({bannerVoice});
    this.keepOnPhone(ZQ_IM_MESSAGE_VOICE_NOTIFY_KEY, bannerVoice);
  };
  private setBackToList = (backToList: boolean) => {
    this.setState({backToList});
    void LocalStorage.keep(BACKTO_ORDERLIST, flag(backToList));
  };
  private setRemind = (remind: boolean) => {
    this.setState({remind});
    void LocalStorage.keep(OrderTimeOutRemind_State, flag(remind));
    // Passes the new value to listeners at once, so they needn't read the store again.
    emit(EventName_Reset_OrderTimeOutRemind, remind);
  };

  render() {
    const {mayNotify, voice, banner, bannerVoice, backToList, remind, settings} = this.state;
    const {start_time = '', end_time = ''} = settings;
    // Without following the official account the WeChat switch is drawn as off, whatever is_weixin
    // says, and a tap leads to the account instead of saving.
    const follows = isOn(settings.is_follow_weixin);
    const isQuiet = isOn(settings.is_disturb);
    // Builds a press handler that sends the action through handlerOnceTap. The switches that save
    // to the server use it; those kept on the phone don't.
    const once = (run: () => void) => () => handlerOnceTap(run);
    return (
      <FormFrame title="消息提醒设置">
        <Heading text="ZinquoAPP收到订单推送时" />
        <FormCard>
          <SwitchRow label="语音提示" note="（开启语音提示可避免漏单）" on={voice} onChange={this.setVoice} />
          <SwitchRow
            label="订单超时提醒"
            tip="开启后，订单剩余1小时未配送或订单超过3小时未点击确认送达，则开始提醒。"
            on={remind}
            onChange={this.setRemind}
          />
        </FormCard>

        <Heading text="ZinquoAPP未打开时" />
        <FormCard>
          <FormRow
            label="手机系统通知"
            labelWidth={100}
            onPress={mayNotify ? undefined : () => NativeApi.gotoSystemSetting()}
          >
            <Value>{mayNotify ? '已开启' : '未开启，去"设置"修改'}</Value>
          </FormRow>
          {mayNotify && (
            <FormRow label="消息通知设置" labelWidth={100} onPress={() => PushToPage('MessagePushSettingPage')} />
          )}
        </FormCard>
        {mayNotify && !s.isIOS() && (
          <Touch hitSlop={8} onPress={() => NativeApi.toPushWeb()}>
            <Text style={[s.fs_12, s.c_9, {paddingHorizontal: 4}]}>
              还是收不到消息或没有语音播报？<Text style={s.c_t}>{'点击查看如何开启系统通知>'}</Text>
            </Text>
          </Touch>
        )}

        <Heading text="聊天消息设置" />
        <FormCard>
          <SwitchRow
            label="聊天消息提醒"
            tip="当app在前台运行时：开启后，收到的聊天消息将以消息浮窗的方式在当前页面的顶部展示；关闭后，收到的聊天消息将不会展示消息浮窗。"
            on={banner}
            onChange={this.setBanner}
          />
          {banner && (
            <SwitchRow
              label="聊天消息语音播报提醒"
              tip="当app在后台运行时：开启后，收到的聊天消息会以语音播报的方式提醒；关闭后，收到的聊天消息将不会有语音播报提醒。"
              on={bannerVoice}
              onChange={this.setBannerVoice}
            />
          )}
          <SwitchRow
            label={`自动推荐${TEXT_NK}`}
            tip={`开启后，对方向我发送消息后推荐${TEXT_NK}，同一用户每隔24小时推送一次。`}
            on={isOn(settings.is_auto_send_nk)}
            onChange={once(() => this.flip('is_auto_send_nk'))}
          />
          <FormRow
            label="自动回复"
            tip="开启后，24小时内同一用户只会自动回复一次消息。"
            onPress={() => withLimit('im_msg', () => void this.reply.current?._show())}
          >
            <Value>{isOn(settings.is_auth_reply) ? '已开启' : '未开启'}</Value>
          </FormRow>
        </FormCard>

        <Heading text="打开时收到Zinquo公众号微信通知" />
        <FormCard>
          <SwitchRow
            label="微信通知"
            on={follows && isOn(settings.is_weixin)}
            onChange={once(() => (follows ? this.flip('is_weixin') : NativeApi.toZqWxOfficialAccount()))}
          />
        </FormCard>

        <Heading text="你希望休息时" />
        <FormCard>
          <SwitchRow label="勿扰模式" on={isQuiet} onChange={once(() => this.flip('is_disturb'))} />
          {isQuiet && (
            <FormRow label="开始时间" onPress={() => void this.chooseTime('start_time')}>
              <Value>{changeTime(start_time)}</Value>
            </FormRow>
          )}
          {isQuiet && (
            <FormRow label="结束时间" onPress={() => void this.chooseTime('end_time')}>
              <Value>{(endsTomorrow(start_time, end_time) ? '次日' : '') + changeTime(end_time)}</Value>
            </FormRow>
          )}
        </FormCard>
        <Heading text="开启后，在设定时间段内将不会收到新消息。" />

        <Heading text="进入接单详情页后" />
        <FormCard>
          <SwitchRow label="点击返回键是否回到接单列表" on={backToList} onChange={this.setBackToList} />
        </FormCard>

        <AutoReplyModal ref={this.reply} callback={() => void this.load(false)} />
      </FormFrame>
    );
  }
}
