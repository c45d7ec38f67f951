/*
 * Asks for the pay password in a card and hands it to the caller without judging it. The parent
 * calls `show` through a ref; the options are kept in the state beside what is typed, where
 * `render` and `confirm` find them. Confirming, closing by the mark and the way to a forgotten
 * password all hide the card first and differ in what they pass to `hide` as the next step.
 */
import {Eye, EyeOff, X} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {NativeApi} from '../../host/NativeApi';
import * as s from '../../style';
import {Button} from '../Button';
import {Living} from '../Living';
import {ModalCard} from '../ModalCard';
import {TextInput} from '../TextInput';
import {Touch} from '../Touch';

interface Options {
  /** Gets the password as typed; the server checks it. */
  callback?: (entry: {text: string}) => void;
  /** The member closed the modal with its mark. */
  closeCallBack?: () => void;
  /** After every closing, and after the others. */
  onEnded?: () => void;
  /** A warning under the field. */
  warmText?: string;
}
/**
 * The options live in the state because the card is drawn again at each keystroke, long after
 * `show` has returned.
 */
interface State extends Options {
  password: string;
  secureTextEntry: boolean;
}
/**
 * Applied twice, as the input's `maxLength` and by cutting the text on each change, so the state
 * holds no longer password whatever the input delivers.
 */
const LONGEST = 24;

/** The one place where the pay password is typed. An option that is not given keeps what the last `show` said. */
export class PayPasswordModal extends Living<object, State> {
  state: State = {password: '', secureTextEntry: true};
  private frame = createRef<ModalCard>();

  /**
   * `setState` merges, which is why a missing option keeps its old value; a key given explicitly
   * as undefined does clear it. The password starts out empty each time.
   */
  show = (options: Options = {}) => {
    this.setState({...options, password: ''} as State);
    this.frame.current?.show();
  };
  /**
   * For the parent: closes the card with neither `callback` nor `closeCallBack` passed along.
   */
  hide = () => this.frame.current?.hide();

  private confirm = () => {
    // Both are read before hiding, because `onClosed` empties the password in the state; read
    // later, it could already be gone. The button is disabled while the field is empty, so at
    // least one character is handed over.
    const {password, callback} = this.state;
    this.frame.current?.hide(() => callback?.({text: password}));
  };

  render() {
    const {password, secureTextEntry, warmText, closeCallBack, onEnded} = this.state;
    // The icon shows the present state, a crossed eye while the text is hidden, whereas the
    // button's label names what a tap will do.
    const EyeMark = secureTextEntry ? EyeOff : Eye;
    return (
      <ModalCard
        ref={this.frame}
        dim={0.3}
        style={styles.card}
        onClosed={() => this.setState({password: ''})}
        onEnded={onEnded}
      >
        <Text style={[s.fs_17, s.fw_m, s.c_3, s.ta_c]}>支付密码</Text>
        <Touch label="关闭" onPress={() => this.frame.current?.hide(closeCallBack)} style={styles.close}>
          <X size={20} color={s.color9} />
        </Touch>
        <View style={[s.flexRow, s.aCenter, s.mt_16, styles.field]}>
          <TextInput
            autoFocus
            style={[s.flex1, s.fs_15, s.c_3, styles.input]}
            placeholder="请输入Zinquo支付密码"
            placeholderTextColor={s.color9}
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
            <EyeMark size={20} color={s.color6} />
          </Touch>
        </View>
        {!!warmText && <Text style={[s.fs_12, s.c_t, s.mt_8, {lineHeight: 18}]}>{warmText}</Text>}
        <Button text="确定" disabled={!password} onPress={this.confirm} style={s.mt_16} />
        <Touch
          onPress={() => this.frame.current?.hide(() => NativeApi.resetPayPassword())}
          style={[s.center, {height: 44}]}
        >
          <Text style={[s.fs_13, s.c_6]}>忘记支付密码?</Text>
        </Touch>
      </ModalCard>
    );
  }
}

/**
 * The closing mark is taken out of the flow so that the title stays centred on the card. The
 * field, its input and the eye share the height of 48 and must change together.
 */
const styles = StyleSheet.create({
  card: {width: 295, paddingHorizontal: 20, paddingTop: 20, paddingBottom: 4},
  close: {...s.center, position: 'absolute', right: 0, top: 0, width: 44, height: 44},
  field: {height: 48, borderRadius: 10, backgroundColor: s.colorBg},
  input: {height: 48, paddingHorizontal: 12, minWidth: 0},
  eye: {...s.center, width: 44, height: 48},
});
