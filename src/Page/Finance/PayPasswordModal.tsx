/*
 * Asks for the pay password in a small card and passes the typed text to the caller without
 * judging it. `show` stores the caller's options in the state beside the password and opens the
 * card. Confirming, closing with the mark and asking for a reset all hide the card first and hand
 * their follow-up to `hide`. Once the card has closed, the password is wiped from the state.
 */
import {Eye, EyeOff, X} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, TextInput, View} from 'react-native';
import {Button} from '../../Component/Button';
import {Living} from '../../Component/Living';
import {ModalCard} from '../../Component/ModalCard';
import {Touch} from '../../Component/Touch';
import {NativeApi} from '../../host/NativeApi';
import {
  aCenter,
  c_3,
  c_6,
  c_t,
  center,
  color6,
  color9,
  colorBg,
  flex1,
  flexRow,
  fs_12,
  fs_13,
  fs_15,
  fs_17,
  fw_m,
  mt_8,
  mt_16,
  ta_c,
} from '../../style';

interface Options {
  /** Gets the password as typed; the server checks it. */
  callback?: (entry: {text: string}) => void;
  /** The member closed the modal with its mark. */
  closeCallBack?: () => void;
  /** A warning under the field. */
  warmText?: string;
}
/**
 * The options live in the state because they come with `show` and not as props.
 */
interface State extends Options {
  password: string;
  secureTextEntry: boolean;
}
/**
 * The limit is applied twice, by the field itself and again when the text is stored: a text of 30
 * characters that still gets through is kept as its first 24.
 */
const LONGEST = 24;

/** The one place where the pay password is typed. An option that is not given keeps what the last `show` said. */
export class PayPasswordModal extends Living<object, State> {
  state: State = {password: '', secureTextEntry: true};
  private frame = createRef<ModalCard>();

  /**
   * Options are merged into the state. After `show({callback, warmText: 'a'})`, a plain
   * `show({callback})` still displays 'a'; a caller that wants no warning has to pass `warmText:
   * ''`. The password comes last in the merge, so the field starts empty each time.
   */
  show = (options: Options = {}) => {
    this.setState({...options, password: ''} as State);
    this.frame.current?.show();
  };
  /**
   * Closes without calling `callback` or `closeCallBack`; those belong to the member's own taps.
   */
  hide = () => this.frame.current?.hide();

  /**
   * Runs when the card reports that it has closed, so the password does not stay in the state
   * until the next `show`.
   */
  private forget = () => this.setState({password: ''});
  /**
   * Password and callback are read before hiding. `forget` blanks the state on closing, and a
   * callback that read the state only then could get an empty text.
   */
  private confirm = () => {
    const {password, callback} = this.state;
    this.frame.current?.hide(() => callback?.({text: password}));
  };

  render() {
    const {password, secureTextEntry, warmText, closeCallBack} = this.state;
    // The icon shows the present state, a crossed eye while the text is hidden, whereas the label
    // on the button names what a tap will do.
    const EyeMark = secureTextEntry ? EyeOff : Eye;
    return (
      <ModalCard ref={this.frame} dim={0.3} style={styles.card} onClosed={this.forget}>
        <Text style={[fs_17, fw_m, c_3, ta_c]}>支付密码</Text>
        <Touch label="关闭" onPress={() => this.frame.current?.hide(closeCallBack)} style={styles.close}>
          <X size={20} color={color9} />
        </Touch>
        <View style={[flexRow, aCenter, mt_16, styles.field]}>
          <TextInput
            autoFocus
            style={[flex1, fs_15, c_3, styles.input]}
            placeholder="请输入Zinquo支付密码"
            placeholderTextColor={color9}
            secureTextEntry={secureTextEntry}
            clearButtonMode="while-editing"
            autoComplete="off"
            maxLength={LONGEST}
            value={password}
            onChangeText={text => this.setState({password: text.slice(0, LONGEST)})}
          />
          <Touch
            label={secureTextEntry ? '显示密码' : '隐藏密码'}
            quick
            onPress={() => this.setState({secureTextEntry: !secureTextEntry})}
            style={styles.eye}
          >
            <EyeMark size={20} color={color6} />
          </Touch>
        </View>
        {!!warmText && <Text style={[fs_12, c_t, mt_8, {lineHeight: 18}]}>{warmText}</Text>}
        <Button text="确定" disabled={!password} onPress={this.confirm} style={mt_16} />
        <Touch
          onPress={() => this.frame.current?.hide(() => NativeApi.resetPayPassword())}
          style={[center, {height: 44}]}
        >
          <Text style={[fs_13, c_6]}>忘记支付密码?</Text>
        </Touch>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {width: 295, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 4},
  close: {...center, position: 'absolute', right: 0, top: 0, width: 44, height: 44},
  field: {height: 48, borderRadius: 10, backgroundColor: colorBg},
  input: {height: 48, paddingHorizontal: 12, minWidth: 0},
  eye: {...center, width: 44, height: 48},
});
