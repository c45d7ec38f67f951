/*
 * Collects the reason for a refusal in a sheet: one of the fixed reasons, with free words that are
 * required only for '其他'. `_show` starts blank and keeps the callback. The confirm button checks
 * the choice, hides the sheet and passes the refusal on from the callback of `hide`.
 */
import {createRef} from 'react';
import {ScrollView} from 'react-native';
import {Button} from '../../../Component/Button';
import {Choice} from '../../../Component/Choice';
import {CountedText} from '../../../Component/forms';
import {Living} from '../../../Component/Living';
import {SheetModal} from '../../../Component/SheetModal';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import type {Refusal} from './edits';

const reasons = [
  '花束已制作完成',
  '已开始安排配送',
  '修改后的时间无法送达',
  '修改后的地址超出配送范围',
  '缺少所需花材',
  '其他',
];
/**
 * Must match its entry in `reasons` exactly, or the free words would no longer be required for it.
 */
const OTHER = '其他';

/** Why the shop cannot change the order. */
export class RefuseModifyModal extends Living<object, Refusal> {
  state: Refusal = {refuse_msg: '', other_msg: ''};
  private sheet = createRef<SheetModal>();
  private done: (refusal: Refusal) => void = () => {};

  _show = (done: (refusal: Refusal) => void): void => {
    this.done = done;
    // The component can be shown again for another wish; without this the last reason would still
    // be chosen.
    this.setState({refuse_msg: '', other_msg: ''});
    this.sheet.current?.show();
  };
  private ok = () => {
    // Kept in a constant, so that what is handed over is what was checked, whatever happens to the
    // state while the sheet hides.
    const refusal = this.state;
    if (!refusal.refuse_msg) return toast('请选择拒绝原因');
    // Spaces alone do not count as a reason, though the text is passed on untrimmed.
    if (refusal.refuse_msg === OTHER && !refusal.other_msg.trim()) return toast('请填写拒绝原因');
    this.sheet.current?.hide(() => this.done(refusal));
  };

  render() {
    const {refuse_msg, other_msg} = this.state;
    return (
      <SheetModal ref={this.sheet} title="拒绝修改" asksFirst={!!other_msg}>
        <ScrollView style={{flexGrow: 0}} contentContainerStyle={s.ph_16} keyboardShouldPersistTaps="handled">
          {reasons.map(reason => (
            <Choice
              key={reason}
              radio
              text={reason}
              on={reason === refuse_msg}
              onPress={() => this.setState({refuse_msg: reason})}
            />
          ))}
          <CountedText
            value={other_msg}
            onChange={text => this.setState({other_msg: text})}
            max={100}
            height={60}
            placeholder={refuse_msg === OTHER ? '请填写拒绝原因' : '补充说明（选填）'}
          />
          <Button text="确认拒绝" onPress={this.ok} />
        </ScrollView>
      </SheetModal>
    );
  }
}
