/*
 * Shows a card with one button for each entry of `ways`, all acting on the phone number last given
 * to `_show`. The number waits in the state while the card is open. A tap first asks the card to
 * hide and hands it the chosen action, which reads the number only when it runs.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {imageUrl} from '../host/images';
import {callMobile, sendSMS} from '../services/phone';
import * as s from '../style';
import {BottomClose} from './CommonAlertModal';
import {Living} from './Living';
import {ModalCard} from './ModalCard';
import {Touch} from './Touch';

/**
 * Each entry becomes a button, and `text` is also its React key, so no two entries may share one.
 * `go` receives the number as its only argument.
 */
const ways = [
  {text: '电话联系', picture: 'ReleaseOrder_call.png', go: callMobile},
  {text: '短信联系', picture: 'ReleaseOrder_message.png', go: sendSMS},
];

/** The two ways to reach a phone number: a call or a text message. */
export class ContactPhoneModal extends Living<object, {phoneNum: string}> {
  state = {phoneNum: ''};
  private frame = createRef<ModalCard>();

  _show = (phoneNum: string): void => {
    this.setState({phoneNum});
    this.frame.current?.show();
  };
  /**
   * Closes without calling or writing; the close button below the card uses it too.
   */
  _hide = (): void => this.frame.current?.hide();

  render() {
    return (
      <ModalCard ref={this.frame} dim={0.5} style={styles.card} below={<BottomClose onPress={this._hide} />}>
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, s.ta_c]}>
          联系TA
        </Text>
        <View style={[s.flexRow, s.around, s.mt_16]}>
          {ways.map(({text, picture, go}) => (
            <Touch
              key={text}
              onPress={() => this.frame.current?.hide(() => void go(this.state.phoneNum))}
              style={[s.aCenter, s.gap_8, styles.way]}
            >
              <Image source={{uri: imageUrl(picture)}} resizeMode="contain" style={styles.picture} />
              <Text style={[s.fs_14, s.c_3]}>{text}</Text>
            </Touch>
          ))}
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {width: 310, paddingTop: 24, paddingBottom: 24},
  way: {width: 120},
  picture: {width: 75, height: 75},
});
