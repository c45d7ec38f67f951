import {createRef} from 'react';
import {type SmsScene, sendSmsCode} from '../../services/smsCode';
import {Living} from '../Living';
import {SmsCodeButton} from '../SmsCodeButton';
import type {TextInput} from '../TextInput';
import {TextRow} from './TextRow';

interface Props {
  label?: string;
  required?: boolean;
  /** The name by which `checks` finds the row. */
  field?: string;
  value: string;
  onChange: (code: string) => void;
  /** Where the code goes. Without a number none is sent; say why before. */
  mobile: () => string | undefined;
  scene?: SmsScene;
  /** A code is on its way; the captcha's token goes along with some requests. */
  onSent?: (code_auth: string) => void;
}

/** The row for a code by SMS, with the button that has it sent. With another `key` it counts no longer. */
export class SmsCodeRow extends Living<Props> {
  private input = createRef<TextInput>();

  private send = async (start: () => void) => {
    const {mobile, scene, onSent} = this.props;
    const number = mobile();
    const code_auth = number && (await sendSmsCode(number, scene));
    if (code_auth === undefined || !number || this.gone) return;
    start();
    onSent?.(code_auth);
    this.after(1, () => this.input.current?.focus());
  };

  render() {
    const {label, required, field = 'captcha', value, onChange} = this.props;
    return (
      <TextRow
        label={label ?? '验证码'}
        // A longer label leaves no room to say it again.
        placeholder={label && '请输入'}
        required={required}
        field={field}
        kind="number"
        maxLength={8}
        value={value}
        onChange={onChange}
        inputRef={this.input}
        right={<SmsCodeButton onPress={this.send} />}
      />
    );
  }
}
