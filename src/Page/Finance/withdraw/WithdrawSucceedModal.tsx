/*
 * Confirms an accepted withdrawal and, outside office hours, adds a note on when it will be
 * handled. The clock is read once per showing: with a note the card is wider and has a button,
 * without one it closes after a short while. Both the button and the timer go through end, which
 * runs the caller's callback after hiding.
 */
import {createRef} from 'react';
import {Image, Text} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

const WEEKEND =
  '温馨提示：您的提现申请已提交成功！由于已过财务审核时间，我们将于下一个工作日内加急处理，您的款项正在路上。感谢您的耐心等候！';
const EVENING =
  '温馨提示：如果您在当日18点至次日9点前，或国家法定节假日期间提交提现申请，由于财务部门处于非工作状态，您的申请将在下一个工作日的18点前完成处理。请您耐心等待，感谢您的理解与配合。';

/** What a member has to know who withdraws while nobody works on it; '' in office hours. */
export function hoursNote(now = new Date()): string {
  // Sunday is 0 and Saturday is 6, and both leave 0 when divided by 6, while 1 to 5 don't. This
  // comes before the hours, so Saturday at 20:00 gives the weekend note. Day and hour are those of
  // the device's time zone.
  if (now.getDay() % 6 === 0) return WEEKEND;
  // 18:00 already counts as evening and 9:00 already as office time.
  return now.getHours() >= 18 || now.getHours() < 9 ? EVENING : '';
}

interface State {
  text: string;
  note: string;
}
/** Says that the withdrawal was accepted. In office hours it closes by itself. */
export class WithdrawSucceedModal extends Living<object, State> {
  state: State = {text: '', note: ''};
  private frame = createRef<ModalCard>();
  private callback?: () => void;

  _show = (text: string, callback?: () => void) => {
    // Taken once and kept in the state, so the drawn note and the decision to close by itself
    // can't disagree when the hour changes.
    const note = hoursNote();
    // Each showing replaces the callback, also with undefined, so one from an earlier withdrawal
    // isn't run again.
    this.callback = callback;
    this.setState({text, note});
    this.frame.current?.show();
    if (!note) this.after(1, this.end);
  };
  private end = () => this.frame.current?.hide(() => this.callback?.());

  render() {
    const {text, note} = this.state;
    return (
      <ModalCard
        ref={this.frame}
        dim={0.4}
        closesOutside
        style={[s.aCenter, s.gap_12, {padding: 20, width: note ? s.SCREEN_WIDTH - 80 : 200}]}
      >
        <Image source={{uri: imageUrl('prompt_succeed.png')}} style={{width: 64, height: 64}} />
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3]}>
          {text}
        </Text>
        {!!note && (
          <>
            <Text style={[s.fs_13, s.c_6, {lineHeight: 21}]}>{note}</Text>
            <Button text="知道了" onPress={this.end} style={{alignSelf: 'stretch'}} />
          </>
        )}
      </ModalCard>
    );
  }
}
