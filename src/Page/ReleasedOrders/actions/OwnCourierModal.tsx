/*
 * Collects a courier's name and phone number in a dialog and gives them to the callback passed to
 * `_show`. Typing goes into state, `ok` checks both values, and only then is the dialog closed and
 * the callback run.
 */
import {createRef, type RefObject} from 'react';
import {StyleSheet, Text, type TextInputProps, View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {checks} from '../../../Component/forms';
import {Living} from '../../../Component/Living';
import {TextInput} from '../../../Component/TextInput';
import * as s from '../../../style';
import {noSpecialChar, testMobile, withoutBlanks} from '../../../util';

interface State {
  name: string;
  phone_number: string;
}
type Done = (name: string, mobile: string) => void;

/** Who brings the flowers when the releaser delivers them himself. Name and number stay for the next order. */
export class OwnCourierModal extends Living<object, State> {
  state = {name: '', phone_number: ''};
  private alert = createRef<CommonAlertModal>();
  private field = createRef<TextInput>();
  private done: Done = () => {};

  /**
   * Sets only the callback and leaves the state alone, which is why earlier entries appear again.
   */
  _show = (done: Done): void => {
    this.done = done;
    this.alert.current?._show();
    // Focus waits a moment after showing and is skipped if the field is not mounted by then.
    this.after(0.3, () => this.field.current?.focus());
  };
  _hide = (): void => this.alert.current?._hide();

  private ok = () => {
    const {phone_number} = this.state;
    // Cleaned here as well as on blur, so the result does not depend on the field having lost
    // focus before the button was pressed.
    const name = withoutBlanks(this.state.name);
    // An empty number has its own row ahead of the format test, so that it gets the message asking
    // for a number.
    const fine = checks([
      [name, '请输入配送员姓名'],
      [phone_number, '请输入配送员电话'],
      [testMobile(phone_number), '请输入正确的配送员电话'],
    ]);
    if (!fine) return;
    this._hide();
    this.done(name, phone_number);
  };

  render() {
    const {name, phone_number} = this.state;
    return (
      <CommonAlertModal ref={this.alert} title="填写配送信息" okText="立即配送" isNotHide okCallback={this.ok}>
        {this.line('配送员姓名：', {
          ref: this.field,
          placeholder: '请输入配送员姓名',
          maxLength: 10,
          value: name,
          onChangeText: text => this.setState({name: text}),
          onBlur: () => this.setState({name: withoutBlanks(name)}),
        })}
        {this.line('配送员电话：', {
          placeholder: '请输入配送员电话',
          keyboardType: 'number-pad',
          value: phone_number,
          // Cleaned first, cut to 11 afterwards: the other way round, characters about to be
          // dropped would use up places and the end of a pasted number would be lost.
          onChangeText: text => this.setState({phone_number: noSpecialChar(text).slice(0, 11)}),
        })}
      </CommonAlertModal>
    );
  }

  /**
   * `input` is spread after the colour and label, so a caller can override those, but before
   * `style`, which stays the same for both fields.
   */
  private line = (label: string, input: TextInputProps & {ref?: RefObject<TextInput | null>}) => (
    <View style={[s.flexRow, s.aCenter, s.mt_8]}>
      <Text style={[s.fs_14, s.c_3]}>
        <Text style={s.c_t}>*</Text>
        {label}
      </Text>
      <TextInput placeholderTextColor={s.color9} accessibilityLabel={label} {...input} style={styles.field} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    ...s.flex1,
    ...s.bgc_bg,
    ...s.fs_14,
    ...s.c_3,
    minWidth: 0,
    height: 40,
    borderRadius: 8,
    paddingHorizontal: 10,
  },
});
