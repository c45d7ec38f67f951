/*
 * Takes the pay password in a card and sends the shop's agreement to a refund. The opener shows it
 * with `_show`; `send` first lets the opener confirm that the application still stands, and only
 * then gives the password to `write`. Success hides the card and passes on `done`. A refusal has
 * the case read again, and the card stays open for another try as long as the application still
 * waits for an answer.
 */
import {X} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {ModalCard} from '../../../Component/ModalCard';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {OrderState} from '../../../model/order';
import {resetPayPassword} from '../../../services/payment';
import {shows} from '../../../services/proof';
import * as s from '../../../style';

interface Props {
  order_id: string;
  /** False when the application has changed since the shop has read it. */
  stands: () => Promise<boolean>;
  /** The refund is agreed. */
  done: () => void;
  /** The server has refused; reads the case again, which may have moved on. */
  refused: () => unknown;
  /** The application still waits for this answer. */
  waits: () => boolean;
}
interface State {
  password: string;
  /** Why the pay password cannot be used any more. */
  error: string;
}
/**
 * Applied by `maxLength` and again when the text is stored, so of 30 characters the first 24 are
 * kept.
 */
const LONGEST = 24;
/**
 * Set when the card is shown and again when it has closed, so no password outlives its card. It
 * names both fields because `setState` keeps whatever is left out.
 */
const NONE: State = {password: '', error: ''};

/** The shop agrees to a refund with its pay password. A wrong one can be mended here. */
export class RefundPasswordModal extends Acting<Props, State> {
  state = NONE;
  private frame = createRef<ModalCard>();

  _show = () => {
    this.setState(NONE);
    this.frame.current?.show();
  };
  _hide = () => this.frame.current?.hide();

  /**
   * The password is read at the tap, so typing on while the application is being checked does not
   * change what is sent.
   */
  private send = () => {
    const {password} = this.state;
    void this.write({
      path: 'seller/order_refund',
      // Worked out just before sending. If the application has changed, the card hides and
      // undefined takes the place of the parameters, so no agreement goes out.
      params: async () => {
        if (await this.props.stands()) return {order_id: this.props.order_id, refund_state: '3', password};
        this._hide();
        return undefined;
      },
      busy: '',
      says: () => '操作成功',
      fails: '操作失败',
      reload: this.props.refused,
      made: shows(
        'seller/refund_info_new',
        {order_id: this.props.order_id},
        ({order}) => String(order?.order_state) === OrderState.refunded,
      ),
      // `done` is handed to `hide` instead of being called here, so the card goes first.
      done: () => this.frame.current?.hide(this.props.done),
      // Returns true for a frozen password only, whose text then stays in the card above the way
      // to reset it. A merely wrong one returns false and leaves the field open for the next try.
      refused: ({msg}) => {
        void this.lookAgain();
        const isFrozen = msg.includes('支付密码被冻结');
        if (isFrozen) this.setState({error: msg});
        return isFrozen;
      },
    });
  };
  /** Reads the case again and closes when the application was answered elsewhere. */
  private lookAgain = async () => {
    // Must be awaited first: `waits` is to judge the case as just read, not as it was before the
    // refusal.
    await this.props.refused();
    if (!this.props.waits()) this._hide();
  };
  /**
   * Hides the card before the reset starts, with a short pause between. Both the forgotten link
   * and the frozen notice lead here.
   */
  private reset = () => this.frame.current?.hide(() => this.after(0.2, resetPayPassword));

  render() {
    const {password, error} = this.state;
    return (
      <ModalCard ref={this.frame} dim={0.3} style={styles.card} onClosed={() => this.setState(NONE)}>
        <Touch label="关闭" onPress={this._hide} style={styles.close}>
          <X size={20} color={s.color9} />
        </Touch>
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3, s.ta_c]}>
          输入密码
        </Text>
        <TextInput
          autoFocus
          secureTextEntry
          clearButtonMode="while-editing"
          autoComplete="off"
          placeholder="请输入支付密码"
          placeholderTextColor={s.color9}
          maxLength={LONGEST}
          value={password}
          onChangeText={text => this.setState({password: text.slice(0, LONGEST)})}
          style={[s.fs_15, s.mt_16, styles.input]}
        />
        <Touch onPress={this.reset} style={styles.forgotten}>
          <Text style={[s.fs_13, {color: s.colorLink}]}>忘记密码</Text>
        </Touch>
        <Button text="确定" disabled={!password} onPress={this.send} />
        {!!error && (
          <Touch onPress={this.reset} style={s.mt_12}>
            <Text style={[s.fs_13, s.c_t, {lineHeight: 20}]}>
              {`温馨提示：${error}`}
              <Text style={{color: s.colorLink}}> 立即前往修改 &gt;</Text>
            </Text>
          </Touch>
        )}
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {width: 295, borderRadius: 15, padding: 20},
  close: {...s.center, position: 'absolute', right: 0, top: 0, width: 44, height: 44, zIndex: 1},
  input: {...s.c_3, height: 48, paddingHorizontal: 12, borderRadius: 10, backgroundColor: s.colorBg},
  forgotten: {...s.jCenter, alignSelf: 'flex-end', height: 40},
});
