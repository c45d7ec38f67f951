import {Component, createRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {handlerOnceTap} from '../navigation';
import * as s from '../style';
import {Button} from './Button';
import {ModalCard} from './ModalCard';
import {TextInput} from './TextInput';

/** The `about` of a comment that is sent: it names the comment and whom it answers, so that others can be sent meanwhile. */
export const wordsTo = (name = '', text = ''): string => `${name && `对${name}说的`}“${text}”`;

interface Props {
  /** Sends the words; the box closes by `_hide` once they have arrived. */
  send: (text: string) => void;
}

/** A field above the keyboard, to write a comment or an answer to somebody's comment. */
export class CommentBox extends Component<Props, {name: string; about: string; text: string}> {
  state = {name: '', about: '', text: ''};
  private frame = createRef<ModalCard>();

  /**
   * `name`: who is answered; '' for a new comment. When the box is opened again with the same `about`, the text that was not
   * sent is still there.
   */
  _show = (name = '', about = ''): void => {
    this.setState(before => ({name, about, text: about === before.about ? before.text : ''}));
    this.frame.current?.show();
  };
  _hide = (): void => {
    this.setState({text: ''});
    this.frame.current?.hide();
  };
  private send = () => handlerOnceTap(() => this.props.send(this.state.text));

  render() {
    const {name, text} = this.state;
    const invitation = name ? `回复${name}` : '说点什么...';
    return (
      <ModalCard ref={this.frame} place="bottom" dim={0.2} closesOutside style={{borderRadius: 0}}>
        <View style={styles.bar}>
          <TextInput
            autoFocus
            value={text}
            onChangeText={text => this.setState({text})}
            onSubmitEditing={this.send}
            placeholder={invitation}
            placeholderTextColor={s.color9}
            accessibilityLabel={invitation}
            returnKeyType="send"
            style={styles.input}
          />
          <Button small text="发送" onPress={this.send} />
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  bar: {...s.flexRow, ...s.aCenter, gap: 10, height: 68, paddingHorizontal: 12},
  input: {
    ...s.flex1,
    ...s.fs_15,
    ...s.c_3,
    ...s.bgc_bg,
    minWidth: 0,
    height: 40,
    borderRadius: 20,
    paddingHorizontal: 16,
  },
});
