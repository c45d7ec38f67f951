/*
 * Collects a star score and a text about the bidding service and posts both to `sem/comment`.
 * `_show` opens the sheet with an empty state, and `send` checks the input and writes it. The
 * owner's callback goes to `hide` after a successful write, so a failed one leaves sheet and input
 * as they are.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {CountedText, checks} from '../../../Component/forms';
import {SheetModal} from '../../../Component/SheetModal';
import {Stars} from '../../../Component/Stars';
import * as s from '../../../style';

/** What the shop thinks of the places it has paid for. */
export class ServiceRatingModal extends Acting<{callback: () => void}, {score: number; text: string}> {
  state = {score: 0, text: ''};
  private sheet = createRef<SheetModal>();

  _show = () => {
    // The state lives in this component and not in the sheet, so the score and text of the last
    // showing would still be here.
    this.setState({score: 0, text: ''});
    this.sheet.current?.show();
  };
  private send = () => {
    const {score, text} = this.state;
    // The score is 0 until a star is chosen, and trimming turns a text of mere blanks into ''.
    const fine = checks([
      [score, '请选择评分'],
      [text.trim(), '请输入评价内容'],
    ]);
    if (!fine) return;
    void this.write({
      path: 'sem/comment',
      params: {score, content: text.trim()},
      says: '评价成功',
      fails: '评价失败',
      done: () => this.sheet.current?.hide(this.props.callback),
    });
  };

  render() {
    const {score, text} = this.state;
    return (
      <SheetModal ref={this.sheet} title="评价服务" asksFirst={!!text}>
        <View style={[s.ph_16, s.gap_12]}>
          <View style={[s.aCenter, s.gap_8]}>
            <Text style={[s.fs_14, s.c_6]}>竞价霸榜服务对您有帮助吗？</Text>
            <Stars size={30} label="服务" value={score} onChange={score => this.setState({score})} />
          </View>
          <CountedText
            max={200}
            value={text}
            onChange={text => this.setState({text})}
            placeholder="说说您的感受，帮助我们做得更好"
          />
          <Button text="提交" onPress={this.send} />
        </View>
      </SheetModal>
    );
  }
}
