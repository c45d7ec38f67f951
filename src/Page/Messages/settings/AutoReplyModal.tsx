/*
 * Loads the automatic reply's record into a sheet, lets the member edit a copy and writes the
 * whole form back at once. _show opens the sheet and starts load, which fills both the editable
 * setting in the state and the reference copy in stored. Rows pass their edits through change, so
 * stored keeps the server's values, and render compares the two to decide whether closing needs a
 * question. After a successful submit the sheet closes and the owner's callback runs.
 */
import isEqual from 'fast-deep-equal';
import {createRef} from 'react';
import {ScrollView} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {ChoiceRow, CountedText, checks, SwitchRow} from '../../../Component/forms';
import {LoadStateView} from '../../../Component/LoadStateView';
import {SheetModal} from '../../../Component/SheetModal';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {AutoReplySetting} from '../api';
import {TimeWindowModal} from './TimeWindowModal';
import {changeTime, endsTomorrow} from './timeOfDay';

interface State {
  /** Undefined until the server's record is here, so that nothing is saved over it. */
  setting?: AutoReplySetting;
  /**
   * With no setting, false means still loading and true means the read failed; render hands this
   * to LoadStateView.
   */
  hasFailed: boolean;
}

/** What the member's chats answer by themselves, and when. */
export class AutoReplyModal extends Acting<{callback: () => void}, State> {
  state: State = {hasFailed: false};
  private sheet = createRef<SheetModal>();
  /** As the server has it. */
  private stored?: AutoReplySetting;

  _show = () => {
    this.sheet.current?.show();
    void this.load();
  };
  _hide = () => this.sheet.current?.hide();

  private load = async () => {
    // Clearing the setting first takes the form away, so a reopened sheet can't show or submit
    // values from an earlier visit.
    this.setState({setting: undefined, hasFailed: false});
    const {ok, data} = await this.latest('setting', ask('auto_reply_index'));
    // An answer without a record becomes an empty object, which still opens an empty form. Only a
    // failed read leaves undefined.
    this.stored = ok ? (data?.auto_reply ?? {}) : undefined;
    this.setState({setting: this.stored, hasFailed: !ok});
  };
  private change = (change: AutoReplySetting) => this.setState(({setting}) => ({setting: {...setting, ...change}}));
  private selectTime = async (name: 'start_time' | 'end_time') => {
    const time = await this.dialog(TimeWindowModal, {isStart: name === 'start_time', time: this.state.setting?.[name]});
    // Closing the dialog without a choice gives no time, and the old one stays.
    if (time) this.change({[name]: time});
  };

  private submit = ({is_enabled, start_time, end_time, reply_message}: AutoReplySetting) => {
    const on = isOn(is_enabled);
    // Switching off needs no times or text, so the checks run only when the reply is on.
    const fine =
      !on ||
      checks([
        [start_time, '请选择开始时间'],
        [end_time, '请选择结束时间'],
        [reply_message, '请输入自动回复内容'],
      ]);
    if (!fine) return;
    void this.write({
      path: 'auto_reply_set_auto_reply',
      params: on ? {is_enabled: 1, reply_message, start_date: start_time, end_date: end_time} : {is_enabled: 0},
      says: () => '设置成功',
      fails: '设置失败',
      done: () => {
        this._hide();
        this.props.callback();
      },
    });
  };

  private form(setting: AutoReplySetting) {
    // The empty defaults keep both helpers harmless: changeTime returns '' as it is and
    // endsTomorrow is false. With '22:00' and '07:00', 2200 >= 700 puts 次日 before 上午7:00.
    const {is_enabled, start_time = '', end_time = '', reply_message} = setting;
    return (
      <>
        <SwitchRow
          label="开启自动回复"
          on={isOn(is_enabled)}
          onChange={on => this.change({is_enabled: on ? '1' : '0'})}
        />
        <ChoiceRow label="开始时间" value={changeTime(start_time)} onPress={() => void this.selectTime('start_time')} />
        <ChoiceRow
          label="结束时间"
          value={(endsTomorrow(start_time, end_time) ? '次日' : '') + changeTime(end_time)}
          onPress={() => void this.selectTime('end_time')}
        />
        <CountedText
          max={200}
          height={160}
          value={reply_message}
          onChange={reply_message => this.change({reply_message})}
          placeholder="请输入自动回复内容"
        />
        <Button text="保存" onPress={() => this.submit(setting)} style={s.mt_8} />
      </>
    );
  }

  render() {
    const {setting, hasFailed} = this.state;
    return (
      <SheetModal ref={this.sheet} title="自动回复" asksFirst={!!setting && !isEqual(setting, this.stored)}>
        <ScrollView
          style={{flexGrow: 0}}
          contentContainerStyle={[s.ph_16, {minHeight: 420}]}
          keyboardShouldPersistTaps="handled"
        >
          {setting ? (
            this.form(setting)
          ) : (
            <LoadStateView isLoading={!hasFailed} callback={this.load} refresh={this.load} />
          )}
        </ScrollView>
      </SheetModal>
    );
  }
}
