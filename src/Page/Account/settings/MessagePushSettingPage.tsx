/*
 * Shows the push switches the server offers, in its groups, and saves a switch as soon as it is
 * tapped. Turning one off asks for confirmation; turning one on first points to the phone's
 * notification permission if that is missing. `tap` notes the item in `selected` and `save` writes
 * the opposite value, after which the record is loaded again. The permission is no part of the
 * record: it is read on opening and on every resume.
 */
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {FormCard, FormRow, SwitchRow} from '../../../Component/forms';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {EventName_OnResumeListener} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import {getPushPermission} from '../../../services/phone';
import * as s from '../../../style';
import {type Flag, isOn, recordsIn} from '../../../util';
import type {AccountRoutes} from '../routes';
import {TESTED_PERHAPS} from './diagnosis';

interface PushSettingItem {
  field: string;
  name?: string;
  value?: Flag;
  description?: string;
  /** Said before it goes off. */
  closeTip?: string;
}
export interface PushSettings {
  config?: {group_title?: string; list?: PushSettingItem[]}[];
}
/**
 * The one switch that also links to the areas for order pushes, and only while it is on.
 */
const NEW_ORDER = 'is_new_order';

const NOT_ALLOWED = (
  <Text>
    您当前的手机通知权限<Text style={s.c_t}>未开启</Text>，{'\n'}消息设置需开启后才能生效！
  </Text>
);

/** Which messages the platform pushes to the member's phone. */
export default class MessagePushSettingPage extends RecordPage<
  AccountRoutes['MessagePushSettingPage'],
  PushSettings,
  {hasPushPermission: boolean}
> {
  /**
   * Starts as true so that the warning does not flash up before the phone has answered.
   */
  state = {hasPushPermission: true};
  protected title = '消息通知设置';
  protected storedAs = 'push_setting_info';
  /**
   * Remembers across the visit that something was saved; the caller is told once, on leaving.
   */
  private isSaved = false;
  private selected?: PushSettingItem;

  componentDidMount() {
    // Returning from the system settings is a resume, so a permission granted there removes the
    // warning and the bottom button.
    this.listen(EventName_OnResumeListener, this.lookAtPermission);
    this.atEnd(() => this.isSaved && this.call('callback'));
    void this.lookAtPermission();
  }
  private lookAtPermission = async () =>
    this.setState({hasPushPermission: await this.latest('permission', getPushPermission())});

  /** An answer without switches is no record. */
  protected async load() {
    const answer = await ask('push_setting_info');
    // An answer with at least one group passes unchanged. Otherwise it becomes a failure: a failed
    // request keeps its own message if it has one, while a successful answer with no groups gets
    // 获取数据失败.
    if (answer.ok && recordsIn(answer.data?.config).length) return answer;
    return {...answer, ok: false as const, data: undefined, msg: (!answer.ok && answer.msg) || '获取数据失败'};
  }

  private tap = async (item: PushSettingItem) => {
    // Set before any dialog opens, because `save` takes no argument and reads the item from here.
    this.selected = item;
    if (isOn(item.value)) {
      const text = item.closeTip || `关闭后，将收不到${item.name ?? ''}，确认要关闭吗？`;
      if (await this.confirm({text, cancel: '不关闭', ok: '仍要关闭'})) this.save();
      return;
    }
    // Three outcomes. With the permission present the dialog is skipped and `opens` is false, so
    // the switch is saved. In the dialog, a true answer leads to the system settings without
    // saving and false saves anyway. Any other answer does neither.
    const opens =
      !this.state.hasPushPermission &&
      (await this.dialog(CommonAlertModal, {contentText: NOT_ALLOWED, cancelText: '暂不开启', okText: '去开启'}));
    if (opens) openSettings();
    else if (opens === false) this.save();
  };
  private save = () => {
    // The new value is the opposite of the old one: '1' sends '0', while '0' or a missing value
    // sends '1'.
    const {field = '', value} = this.selected ?? {};
    void this.write({
      path: 'push_setting_save',
      params: {field, value: Number(value) ? '0' : '1'},
      cover: true,
      // Both texts are empty, so the switch itself, redrawn from the reloaded record, shows the
      // result.
      says: () => '',
      fails: () => '',
      reload: this.reload,
      done: () => {
        // A plain field is enough, as it is read only when the page ends.
        this.isSaved = true;
      },
    });
  };
  private test = () =>
    void this.write({
      path: 'push_setting/test',
      cover: true,
      says: () => '',
      fails: '系统繁忙，请稍后再试',
      silence: TESTED_PERHAPS,
      // Only confirms that the test was handed in; the message itself may take minutes, so the
      // text says how long to wait.
      done: () =>
        this.tell({title: '', text: '测试已提交，若5分钟后仍未收到推送消息，请联系官方客服进行处理。', ok: '确定'}),
    });

  protected draw({config}: PushSettings) {
    return (
      <>
        {!this.state.hasPushPermission && (
          <Touch onPress={openSettings} style={[s.radius, s.p_12, {backgroundColor: '#FFEDE9'}]}>
            <Text style={[s.fs_13, {color: s.colorWarn, lineHeight: 20}]}>
              {'您尚未开启手机系统通知，消息设置需开启通知后才能生效！ 去开启>>'}
            </Text>
          </Touch>
        )}
        {recordsIn(config).map(({group_title, list}, at) => (
          <FormCard key={at} title={group_title}>
            {recordsIn(list).map(this.drawItem)}
          </FormCard>
        ))}
        <FormCard>
          <FormRow onPress={this.test}>
            <View style={[s.flexRow, s.between]}>
              <Text style={[s.fs_14, s.c_3]}>收不到推送消息？</Text>
              <Text style={[s.fs_14, s.c_9]}>立即测试</Text>
            </View>
          </FormRow>
        </FormCard>
        {!s.isIOS() && (
          <Touch hitSlop={8} onPress={() => NativeApi.toPushWeb()} style={s.ph_4}>
            <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
              还是收不到消息或没有语音播报？<Text style={s.c_t}>{'点击查看如何开启系统通知>'}</Text>
            </Text>
          </Touch>
        )}
      </>
    );
  }
  /**
   * The switch takes its position from the record and not from a local copy. A cancelled dialog
   * therefore leaves `item.value` as it was, and a save shows once the reload has brought the new
   * value.
   */
  private drawItem = (item: PushSettingItem) => (
    <SwitchRow
      key={item.field}
      label={item.name ?? ''}
      on={isOn(item.value)}
      onChange={() => void this.tap(item)}
      below={
        <View style={[s.gap_8, {paddingBottom: 12}]}>
          {!!item.description && <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>{item.description}</Text>}
          {item.field === NEW_ORDER && isOn(item.value) && (
            <Touch hitSlop={6} onPress={() => PushToPage('OrderPushAreaManagerPage')}>
              <Text style={[s.fs_13, {color: s.colorLink}]}>订单推送区域设置</Text>
            </Touch>
          )}
        </View>
      }
    />
  );

  /**
   * The button stands in only while the permission is missing and opens the same settings as the
   * notice at the top.
   */
  protected foot = () =>
    this.state.hasPushPermission ? null : (
      <BottomActionBar data={[{name: '立即开启手机系统通知', callback: openSettings}]} />
    );
}
/**
 * Declared after the class that uses it, which works because the name is read only on drawing or
 * tapping, when the module has finished loading.
 */
const openSettings = () => NativeApi.gotoSystemSetting();
