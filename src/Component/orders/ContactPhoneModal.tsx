/*
 * Offers a call or a text message to one phone number, in a card over the screen. The owner keeps
 * a ref and calls `_show` with the number, which waits in state until one of the two ways is
 * tapped. The card is then told to hide and the chosen phone service receives the number.
 */
import {MessageSquareText, Phone} from 'lucide-react-native';
import {Component, createRef} from 'react';
import {Text, View} from 'react-native';
import {callMobile, sendSMS} from '../../services/phone';
import * as s from '../../style';
import {BottomClose} from '../CommonAlertModal';
import {ModalCard} from '../ModalCard';
import {Touch} from '../Touch';

/** The two ways to reach a number: a call or a message. */
export class ContactPhoneModal extends Component<object, {phoneNum: string}> {
  state = {phoneNum: ''};
  private frame = createRef<ModalCard>();

  /**
   * Each call replaces the number of the one before, so a single mounted card can serve many
   * orders.
   */
  _show = (phoneNum: string): void => {
    this.setState({phoneNum});
    this.frame.current?.show();
  };
  /**
   * Builds the press handler for one way. `by` is handed to `hide` as a callback instead of being
   * called directly, and the number is read from state when that callback runs.
   */
  private reach = (by: (phone: string) => void) => () => this.frame.current?.hide(() => by(this.state.phoneNum));

  render() {
    // Each `colour` has to be a six-digit hex string, because the round ground appends `18` to it
    // as alpha: 24 of 255, about 9%.
    const ways = [
      {text: '电话联系', Icon: Phone, colour: s.colorTheme, by: callMobile},
      {text: '短信联系', Icon: MessageSquareText, colour: s.hyStyleColor, by: sendSMS},
    ];
    return (
      <ModalCard
        ref={this.frame}
        dim={0.5}
        style={[s.p_24, {width: 310}]}
        below={<BottomClose onPress={() => this.frame.current?.hide()} />}
      >
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3, s.ta_c]}>
          联系TA
        </Text>
        <View style={[s.flexRow, s.around, s.mt_24]}>
          {ways.map(({text, Icon, colour, by}) => (
            <Touch key={text} onPress={this.reach(by)} style={[s.aCenter, s.gap_8]}>
              <View style={[s.center, {width: 75, height: 75, borderRadius: 38, backgroundColor: `${colour}18`}]}>
                <Icon size={32} color={colour} />
              </View>
              <Text style={[s.fs_14, s.c_3]}>{text}</Text>
            </Touch>
          ))}
        </View>
      </ModalCard>
    );
  }
}
