/*
 * Walks through a list of phone numbers in one dialog, where each is verified by SMS code, deleted
 * or, for the login number, changed. atIndex drives it all: -1 is the introduction, an index of
 * data is that number's form, and data.length is the closing screen. _show sets the start and next
 * moves on after each number that is dealt with. Server calls go through change, which holds
 * isSubmit while one is running.
 */
import {BadgeCheck, MessageSquareText, X} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import type {SentTo} from '../../../api/contract';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {Gradient} from '../../../Component/Gradient';
import {ModalCard} from '../../../Component/ModalCard';
import {SmsCodeButton} from '../../../Component/SmsCodeButton';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {memberId} from '../../../globals';
import {SHOW_VERIFY_MOBILE_MODAL_TIME} from '../../../host/storageKeys';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import type {Told} from '../../../services/proof';
import {markToday} from '../../../services/reminders';
import {sendSmsCode} from '../../../services/smsCode';
import * as s from '../../../style';
import {type Flag, isOn, textsIn, verifyInput} from '../../../util';
import {numbersShow} from './ownNumbers';

interface ShownMobile {
  mobile: string;
  /** '1': the login number. */
  is_master?: Flag;
}
interface State {
  data: ShownMobile[];
  /** -1 before the first. */
  atIndex: number;
  captcha: string;
  /**
   * Puts the question about deleting in place of the current number's form.
   */
  isDelete: boolean;
  /**
   * Blocks a second verification or deletion while one is on its way.
   */
  isSubmit: boolean;
  /**
   * Counts verified numbers only: of three with one deleted, the closing screen says 2.
   */
  verifyCount: number;
}

/** Makes sure, number by number, that every phone that others see of the shop gets messages. */
export class SpareMobileVerifyModal extends Acting<object, State> {
  state: State = {data: [], atIndex: -1, captcha: '', isDelete: false, isSubmit: false, verifyCount: 0};
  private frame = createRef<ModalCard>();
  private countdown = createRef<SmsCodeButton>();

  _show = (numbers: ShownMobile[] = []): void => {
    // The phone takes nothing but texts.
    const data = numbers.map(({mobile, is_master}) => ({mobile: String(mobile), is_master}));
    // A single number skips the introduction and starts with its form at 0; two or more start at
    // -1.
    this.setState({data, atIndex: data.length === 1 ? 0 : -1, isDelete: false, verifyCount: 0});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  /**
   * The key contains the member's id, so putting it off applies to this member and not to another
   * one on the same phone.
   */
  private snooze = () => {
    void markToday(`${SHOW_VERIFY_MOBILE_MODAL_TIME}_${memberId()}`);
    this._hide();
  };
  /**
   * For two numbers atIndex goes -1, 0, 1, 2, and 2 is the closing screen. Clearing captcha keeps
   * a code typed for one number from being sent for the next.
   */
  private next = () => {
    this.countdown.current?.stop();
    this.setState(({atIndex}) => ({atIndex: atIndex + 1, captcha: '', isDelete: false}));
  };

  /**
   * The index is kept from before the request. If the member has moved on by the time the answer
   * comes, start isn't called, so no countdown runs for a number that is no longer shown. An
   * undefined result means no countdown either.
   */
  private sendCode = async (start: () => void) => {
    const {data, atIndex} = this.state;
    const sent = await sendSmsCode(data[atIndex]?.mobile ?? '');
    if (sent !== undefined && atIndex === this.state.atIndex) start();
  };

  /**
   * The page is pushed once the dialog has been hidden. The dialog comes back in either case, and
   * only a change moves on to the next number; a changed number doesn't raise verifyCount.
   */
  private modify = () =>
    this.frame.current?.hide(() =>
      PushToPage('ModifyPhonePage', {
        callback: changed => {
          this.frame.current?.show();
          if (changed) this.next();
        },
      }),
    );

  /**
   * Shared by verify and remove. The type parameter ties params to the path. isSubmit falls after
   * write has settled, whatever the outcome, so a refusal leaves the form usable again.
   */
  private async change<P extends 'user_verify_mobile_spare' | 'user_del_mobile_spare'>(
    path: P,
    params: SentTo<P>,
    fails: string,
    done: () => void,
    made?: () => Promise<Told>,
  ) {
    this.setState({isSubmit: true});
    await this.write<P>({path, params, busy: '', fails, says: () => '', done, made});
    this.setState({isSubmit: false});
  }
  /**
   * The count rises before next, so the closing screen after the last number already includes it.
   */
  private verify = (mobile: string) => {
    const {captcha, isSubmit} = this.state;
    if (isSubmit) return;
    if (!captcha) return toast('请输入验证码');
    void this.change('user_verify_mobile_spare', {mobile, mobile_captcha: captcha}, '验证失败', () => {
      this.setState(({verifyCount}) => ({verifyCount: verifyCount + 1}));
      this.next();
    });
  };
  private remove = (mobile: string) => {
    if (this.state.isSubmit) return;
    const done = () => {
      this.next();
      toast('删除成功');
    };
    // Tells a deletion by the number's absence from the spare ones. includes compares strictly,
    // which works because _show has turned each mobile into text.
    const isGone = numbersShow(({backup_mobiles}) => !textsIn(backup_mobiles).includes(mobile));
    void this.change('user_del_mobile_spare', {mobile}, '删除失败', done, isGone);
  };

  render() {
    const {data, atIndex, isDelete} = this.state;
    const current = data[atIndex];
    // Past the last index current is undefined, as it is at -1, so the closing screen needs this
    // test of its own. An empty list never counts as complete.
    const isComplete = atIndex >= data.length && data.length > 0;
    return (
      <ModalCard ref={this.frame} dim={0.5} style={{width: 310}}>
        {isComplete
          ? this.drawComplete()
          : isDelete && current
            ? this.drawDelete(current.mobile)
            : this.drawVerify(current)}
      </ModalCard>
    );
  }

  /**
   * The coloured head with the close button, shared by the forms and the closing screen; the
   * question about deleting goes without it and offers only its two buttons.
   */
  private drawFrame(Mark: typeof BadgeCheck, content: ReactNode) {
    return (
      <>
        <Gradient colors={['#FF8A73', s.colorTheme]} angle={135} style={[s.center, {height: 96}]}>
          <Mark size={48} color={s.colorW} strokeWidth={1.4} />
          <Touch label="关闭" onPress={this._hide} style={styles.close}>
            <X size={20} color={s.colorW} />
          </Touch>
        </Gradient>
        <View style={styles.panel}>{content}</View>
      </>
    );
  }

  /**
   * Has three looks: a single number gets the explanation and its form, several at -1 get the
   * explanation and their count, and several at an index get the progress and the form. The first
   * of three reads 1 /3 with 2 left.
   */
  private drawVerify(current?: ShownMobile) {
    const {data, atIndex} = this.state;
    const many = data.length > 1;
    return this.drawFrame(
      MessageSquareText,
      <>
        {(!many || !current) && (
          <Text style={[s.fs_12, s.c_3, s.ta_c, {lineHeight: 20}]}>
            为了避免错过订单通知、客户消息等重要服务提醒{'\n'}需验证手机号能否正常接收短信
          </Text>
        )}
        {many && !current && (
          <>
            <Text style={styles.count}>
              待核验手机号数量：<Text style={[s.fw_b, s.c_t]}>{data.length}</Text> 个
            </Text>
            <Buttons left="1天后提醒" onLeft={this.snooze} right="立即去验证" onRight={this.next} />
          </>
        )}
        {many && current && (
          <Text style={[s.fs_14, s.c_3, s.ta_c, {lineHeight: 22}]}>
            【第 {atIndex + 1} /{data.length} 】手机号{'\n'}
            <Text style={[s.fs_12, s.c_9]}>剩余{data.length - atIndex - 1}个待验证</Text>
          </Text>
        )}
        {current && this.drawNumber(current)}
      </>,
    );
  }

  /**
   * The login number can be changed or put off but not deleted; any other can be deleted. The
   * countdown button has the number as its key, so each number gets a fresh one.
   */
  private drawNumber({mobile, is_master}: ShownMobile) {
    const {data, atIndex, captcha, isSubmit} = this.state;
    const isMaster = isOn(is_master);
    const verb = atIndex === data.length - 1 ? '立即验证' : '验证并继续';
    return (
      <>
        <Text style={[s.fs_14, s.c_3]}>
          手机号码：{mobile}
          {isMaster && <Text style={s.c_9}>（登录手机号）</Text>}
        </Text>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text style={[s.fs_14, s.c_3]}>验 证 码：</Text>
          <TextInput
            placeholder="请输入验证码"
            placeholderTextColor={s.color9}
            keyboardType="number-pad"
            maxLength={8}
            value={captcha}
            onChangeText={text => this.setState({captcha: verifyInput('number', text)})}
            style={styles.field}
          />
          <SmsCodeButton key={mobile} ref={this.countdown} onPress={this.sendCode} style={{minWidth: 84}} />
        </View>
        {isMaster && (
          <Text
            accessibilityRole="link"
            onPress={isSubmit ? undefined : this.modify}
            style={[s.fs_13, s.ta_r, {color: s.colorLink, lineHeight: 24}]}
          >
            {'号码已更换，去修改>>'}
          </Text>
        )}
        <Buttons
          left={isMaster ? '1天后提醒' : '删除该手机号'}
          onLeft={isMaster ? this.snooze : () => !isSubmit && this.setState({isDelete: true})}
          right={isSubmit ? '验证中...' : verb}
          onRight={() => this.verify(mobile)}
        />
      </>
    );
  }

  /**
   * Cancelling only clears isDelete, so the form returns with the same number and the code typed
   * so far.
   */
  private drawDelete = (mobile: string) => (
    <View style={styles.panel}>
      <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, s.ta_c]}>
        温馨提示
      </Text>
      <Text style={[s.fs_14, s.c_6, {lineHeight: 22}]}>
        删除该手机号码之后，该号码将不会对其他商家展示 ，确认要删除该手机号吗？
      </Text>
      <Buttons
        left="取消"
        onLeft={() => this.setState({isDelete: false})}
        right="确定"
        onRight={() => this.remove(mobile)}
      />
    </View>
  );

  /**
   * Also reached when numbers were deleted or changed, so verifyCount may be 0 or 1; then the
   * plain title stands without the line about the total.
   */
  private drawComplete() {
    const {verifyCount} = this.state;
    return this.drawFrame(
      BadgeCheck,
      <>
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, s.ta_c]}>
          {verifyCount > 1 ? '手机号验证 - 全部完成!' : '手机号验证完成'}
        </Text>
        {verifyCount > 1 && (
          <Text style={[s.fs_14, s.c_6, s.ta_c]}>
            您的 <Text style={s.c_t}>{verifyCount}</Text> 个手机号均已验证通过
          </Text>
        )}
        <Button text="我知道了" onPress={this._hide} />
      </>,
    );
  }
}

interface ButtonsProps {
  left: string;
  onLeft: () => void;
  right: string;
  onRight: () => void;
}
/**
 * The outlined left button holds the way out, such as later, delete or cancel, and the right one
 * carries on.
 */
const Buttons = ({left, onLeft, right, onRight}: ButtonsProps) => (
  <View style={[s.flexRow, s.gap_12, s.mt_8]}>
    <Button look="line" text={left} onPress={onLeft} style={s.flex1} textStyle={s.fs_14} />
    <Button text={right} onPress={onRight} style={s.flex1} textStyle={s.fs_14} />
  </View>
);

const styles = StyleSheet.create({
  panel: {padding: 20, gap: 14},
  close: {...s.center, position: 'absolute', right: 0, top: 0, width: 44, height: 44},
  count: {...s.fs_15, ...s.c_3, ...s.ta_c, lineHeight: 52, borderRadius: 8, backgroundColor: s.colorBg},
  field: {...s.flex1, ...s.fs_14, ...s.c_3, minWidth: 0, height: 40, padding: 0},
});
