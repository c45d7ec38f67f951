/*
 * Lets the member write a text or choose photos and passes both on to its owner through props.
 * `send` hands the text over but leaves it in the field; the owner calls `_sendSuccess` when it
 * has gone through, so a failed text is not lost. Photos are chosen on another page, uploaded by
 * the host and then reported by name. A hidden copy of the text measures how high the field has to
 * be.
 */
import {ImagePlus} from 'lucide-react-native';
import {createRef, PureComponent} from 'react';
import {StyleSheet, Text, type TextInputKeyPressEvent, View} from 'react-native';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {handlerOnceTap, PushToPage} from '../../../navigation';
import * as s from '../../../style';

interface Props {
  /**
   * Gets the text as typed, never an empty one.
   */
  sendMsg: (text: string) => void;
  /** Sends photos by their uploaded names, joined by ",". */
  sendImg: (names: string) => void;
}

/** Where the member writes. */
export class HelpChatInputBar extends PureComponent<Props, {text: string; height: number}> {
  state = {text: '', height: 0};
  private field = createRef<TextInput>();

  /** Something else may have been written since. */
  _sendSuccess = (sent: string): void => this.setState(({text}) => (text === sent ? {text: ''} : null));

  /**
   * The return key can arrive here and through onSubmitEditing; both paths send by way of
   * handlerOnceTap.
   */
  private pressed = ({nativeEvent}: TextInputKeyPressEvent) => {
    // In a browser the key also ends an entry in pinyin.
    const {key, isComposing, keyCode} = nativeEvent as typeof nativeEvent & Partial<KeyboardEvent>;
    // While an input method is composing, Enter just confirms the characters. Browsers mark this
    // with isComposing or the key code 229; on a phone both are absent and Enter sends.
    if (key === 'Enter' && !isComposing && keyCode !== 229) handlerOnceTap(this.send);
  };
  private send = () => {
    const {text} = this.state;
    if (text) this.props.sendMsg(text);
    else toast('请输入消息内容');
  };

  private choosePhotos = () => {
    // Puts the keyboard away before the photo page opens.
    this.field.current?.blur();
    PushToPage('SelectPhotoPage', {
      limitType: 'Photos',
      limitCount: 3,
      // Coming back without a photo changes nothing.
      callback: (_, photos) => {
        if (!photos.length) return;
        NativeApi.uploadPhotos(
          photos.map(({url, name}) => (name ? {url, file_name: name} : {url})),
          uploaded => {
            // The upload may answer with nothing or with entries that lack a name; neither can be
            // sent.
            const names = (uploaded ?? []).map(({name}) => name).filter(Boolean);
            // A partial success is still used: of 3 photos with 2 names, the member sees the
            // failure message and the 2 are sent. With no names at all, just the message appears.
            if (names.length < photos.length) toast('图片上传失败');
            if (names.length) this.props.sendImg(names.join(','));
          },
        );
      },
    });
  };

  render() {
    // `height` is that of the hidden text, which holds a space when empty so that it keeps one
    // line. One line is 21 plus 18 padding, 39, raised to 40; two give 60; from five lines on the
    // field stays at 123 and scrolls.
    const {text, height} = this.state;
    return (
      <View style={styles.bar}>
        <Text
          aria-hidden
          onLayout={({nativeEvent}) => this.setState({height: nativeEvent.layout.height})}
          style={[styles.field, styles.measure]}
        >
          {text || ' '}
        </Text>
        <TextInput
          ref={this.field}
          value={text}
          maxLength={300}
          multiline
          submitBehavior="submit"
          enablesReturnKeyAutomatically
          returnKeyType="send"
          placeholder="请输入消息内容"
          placeholderTextColor={s.color9}
          accessibilityLabel="消息内容"
          onChangeText={next => this.setState({text: next.replace('\n', '')})}
          onSubmitEditing={() => handlerOnceTap(this.send)}
          onKeyPress={this.pressed}
          style={[styles.field, {height: Math.min(123, Math.max(40, height))}]}
        />
        <Touch label="发送图片" onPress={this.choosePhotos} style={styles.photo}>
          <ImagePlus size={24} color={s.color6} />
        </Touch>
        <Touch onPress={this.send} style={styles.send}>
          <Text style={[s.fs_14, s.fw_m, s.c_w]}>发送</Text>
        </Touch>
      </View>
    );
  }
}

/**
 * The hidden text shares the `field` style because it must wrap exactly as the input does. Its
 * left and right leave out the bar's padding and the room of the two buttons, so a change to those
 * buttons has to be carried over to `measure`.
 */
const styles = StyleSheet.create({
  bar: {...s.flexRow, ...s.aEnd, gap: 4, paddingHorizontal: 12, paddingVertical: 8},
  field: {
    ...s.flex1,
    ...s.fs_15,
    ...s.c_3,
    ...s.bgc_bg,
    minWidth: 0,
    borderRadius: 10,
    paddingHorizontal: 12,
    paddingVertical: 9,
    lineHeight: 21,
  },
  /** As high as the text; browsers only tell how high the field is. */
  measure: {position: 'absolute', left: 12, right: 12 + 112, opacity: 0, pointerEvents: 'none'},
  photo: {...s.center, width: 40, height: 40},
  send: {...s.center, height: 40, paddingHorizontal: 16, borderRadius: 20, backgroundColor: s.colorTheme},
});
