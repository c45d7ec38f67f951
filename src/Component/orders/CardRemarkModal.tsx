import {createRef} from 'react';
import {Text, TextInput, View} from 'react-native';
import * as s from '../../style';
import {Button} from '../Button';
import {Living} from '../Living';
import {SheetModal} from '../SheetModal';
import {Touch} from '../Touch';

type Kind = 'card' | 'remark';
interface State {
  type: Kind;
  maxLength: number;
  text: string;
}

/** Writes the greeting card or the remark of an order: `_show('card', 200, text)`, `_show('remark', 60, text)`. */
export class CardRemarkModal extends Living<{callback: (type: Kind, text: string) => void}, State> {
  state: State = {type: 'card', maxLength: 200, text: ''};
  private sheet = createRef<SheetModal>();
  private field = createRef<TextInput>();

  _show = (type: Kind, maxLength: number, text: string | null | undefined): void => {
    this.setState({type, maxLength, text: text ?? ''});
    this.sheet.current?.show();
    // A keyboard that comes up with the sheet would push it about.
    this.after(0.5, () => this.field.current?.focus());
  };
  _hide = (): void => this.sheet.current?.hide();

  private done = () => {
    const {type, text} = this.state;
    this.sheet.current?.hide(() => this.props.callback(type, text));
  };

  render() {
    const {type, maxLength, text} = this.state;
    const title = type === 'card' ? '贺卡内容' : '备注';
    return (
      <SheetModal ref={this.sheet} title={title} mark="取消" closesOutside={false}>
        <View style={s.ph_16}>
          <TextInput
            ref={this.field}
            multiline
            value={text}
            placeholder={`请输入${title}`}
            placeholderTextColor={s.color9}
            accessibilityLabel={title}
            onChangeText={typed => this.setState({text: typed.slice(0, maxLength)})}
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
              {text.length}/{maxLength}
            </Text>
            {!!text && (
              <Touch quick onPress={() => this.setState({text: ''})} hitSlop={10}>
                <Text style={[s.fs_13, {color: s.colorLink}]}>清空{title}</Text>
              </Touch>
            )}
          </View>
          <Button text="完成" onPress={this.done} />
        </View>
      </SheetModal>
    );
  }
}
