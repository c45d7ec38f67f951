import {createRef} from 'react';
import {StyleSheet, Text} from 'react-native';
import {callMobile} from '../services/phone';
import * as s from '../style';
import {BottomClose} from './CommonAlertModal';
import {Living} from './Living';
import {ModalCard} from './ModalCard';
import {Touch} from './Touch';

/** A shop's phone numbers; a tap dials. */
export class PhoneChooseModal extends Living<object, {data: readonly string[]}> {
  state = {data: []};
  private frame = createRef<ModalCard>();

  show = (phones: readonly string[]): void => {
    this.setState({data: phones});
    this.frame.current?.show();
  };
  call = (phone: string): void => this.frame.current?.hide(() => void callMobile(phone));
  private hide = () => this.frame.current?.hide();

  render() {
    return (
      <ModalCard
        ref={this.frame}
        dim={0.5}
        closesOutside
        style={{width: s.SCREEN_WIDTH - 60}}
        below={<BottomClose onPress={this.hide} />}
      >
        <Text onPress={this.hide} accessibilityRole="header" style={styles.title}>
          选择联系电话
        </Text>
        {this.state.data.map((phone, index) => (
          <Touch key={index} onPress={() => this.call(phone)} style={styles.row}>
            <Text style={[s.fs_15, s.c_3]}>
              {`电话${index + 1}： `}
              <Text style={this.theme.c_t}>{phone}</Text>
            </Text>
          </Touch>
        ))}
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  title: {...s.fs_16, ...s.fw_b, ...s.c_3, ...s.ta_c, lineHeight: 56},
  row: {...s.center, ...s.br_t, height: 50},
});
