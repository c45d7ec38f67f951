/*
 * Lets the user type the text of a greeting card or a remark in a sheet, with the title and the
 * length limit looked up by `type`. The text from the props is kept aside and also fills the first
 * state. Typing and the clear link replace only the state, and a difference between the two is
 * passed to the sheet as `asksFirst`. The text leaves through `answer` when the finish button is
 * pressed.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import * as s from '../../style';
import {Button} from '../Button';
import {Living} from '../Living';
import {SheetModal} from '../SheetModal';
import type {Answers} from '../screen/Opened';
import {TextInput} from '../TextInput';
import {Touch} from '../Touch';

/** What is written, and how long it may be. */
const kinds = {
  card: {title: '贺卡内容', most: 200},
  remark: {title: '备注', most: 60},
};
interface Props extends Answers<string> {
  type: keyof typeof kinds;
  text?: string | null;
}

/** Writes the greeting card or the remark of an order. */
export class CardRemarkModal extends Living<Props, {text: string}> {
  /** A card may say 1314 alone, which servers send as a number. */
  private before = String(this.props.text ?? '');
  /**
   * Class fields are set from top to bottom, so `before` must stay above this line. Otherwise
   * `text` would start as undefined and `text.length` would throw in render.
   */
  state = {text: this.before};
  private field = createRef<TextInput>();

  componentDidMount() {
    // A keyboard that comes up with the sheet would push it about.
    this.after(0.5, () => this.field.current?.focus());
  }

  render() {
    const {text} = this.state;
    // The limit is applied to typed text: a 61st character in a remark is cut off and the counter
    // stays at 60/60. Lengths count UTF-16 units, so a rose emoji takes two.
    const {title, most} = kinds[this.props.type];
    return (
      <SheetModal title={title} mark="取消" closesOutside={false} asksFirst={text !== this.before}>
        <View style={s.ph_16}>
          <TextInput
            ref={this.field}
            multiline
            value={text}
            placeholder={`请输入${title}`}
            placeholderTextColor={s.color9}
            accessibilityLabel={title}
            onChangeText={typed => this.setState({text: typed.slice(0, most)})}
            style={[
              s.bgc_bg,
              s.radius,
              s.p_12,
              s.fs_15,
              s.c_3,
              {height: 140, lineHeight: 22, textAlignVertical: 'top'},
            ]}
          />
          <View style={[s.flexRow, s.aCenter, s.jEnd, s.gap_12, s.minH]}>
            <Text style={[s.fs_12, s.c_9]}>
              {text.length}/{most}
            </Text>
            {!!text && (
              <Touch quick onPress={() => this.setState({text: ''})} hitSlop={10}>
                <Text style={[s.fs_13, {color: s.colorLink}]}>清空{title}</Text>
              </Touch>
            )}
          </View>
          <Button text="完成" onPress={() => this.props.answer(text)} />
        </View>
      </SheetModal>
    );
  }
}
