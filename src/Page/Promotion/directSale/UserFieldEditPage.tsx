/*
 * Shows one text in a field and hands the edited version back to the screen that opened it. The
 * caller passes a `FieldEdit` as the `data` param; its text becomes local state, each change is
 * cut to the limit, and the button passes the result to the caller's `saveFieldEdit` before
 * closing. Nothing is sent to a server here, so storing the text is left to the caller.
 */
import {StyleSheet, Text} from 'react-native';
import {Button} from '../../../Component/Button';
import {FormFrame} from '../../../Component/forms';
import Page from '../../../Component/Page';
import {TextInput} from '../../../Component/TextInput';
import * as s from '../../../style';
import type {PromotionRoutes} from '../routes';

/** A field of one line, or of several. */
export const UserFieldEditType = {textField: 0, textView: 1} as const;
export type UserFieldEditType = (typeof UserFieldEditType)[keyof typeof UserFieldEditType];

export interface FieldEdit {
  /** Above the page. */
  title?: string;
  placeholder?: string;
  text?: string;
  type?: UserFieldEditType;
  /** 0 for any length. */
  maxLength?: number;
}

/** Edits one text for whoever opened it. */
export default class UserFieldEditPage extends Page<PromotionRoutes['UserFieldEditPage'], {text: string}> {
  private data: FieldEdit = this.given('data') ?? {};
  /**
   * Anything that is not a number becomes 0, and a fraction is cut: '20.7' gives 20, undefined
   * gives 0. Zero or less means no limit and hides the counter.
   */
  private max = Math.trunc(Number(this.data.maxLength)) || 0;
  state = {text: String(this.data.text ?? '')};

  private type = (text: string) => this.set('text')(this.max > 0 ? text.slice(0, this.max) : text);
  private save = () => {
    // The new text must come after the spread, or the text that was passed in would win. The
    // caller gets its other fields back unchanged.
    this.call('saveFieldEdit', {...this.data, text: this.state.text});
    this.close();
  };

  render() {
    const {title, placeholder, type} = this.data;
    const {text} = this.state;
    const isLong = Number(type) === UserFieldEditType.textView;
    return (
      <FormFrame title={title || '修改信息'} contentStyle={{padding: 0, gap: 0}} {...this.waysBack}>
        <TextInput
          autoFocus
          multiline={isLong}
          placeholder={placeholder}
          placeholderTextColor={s.color9}
          accessibilityLabel={placeholder || title || '修改信息'}
          value={text}
          onChangeText={this.type}
          style={[styles.input, {height: isLong ? 170 : 80}]}
        />
        {this.max > 0 && (
          <Text style={[s.fs_12, s.c_9, s.ta_r, s.p_12]}>
            {this.max}/{text.length}
          </Text>
        )}
        <Button text="保存修改" onPress={this.save} style={styles.save} />
      </FormFrame>
    );
  }
}

const styles = StyleSheet.create({
  input: {...s.bgc_w, ...s.c_3, ...s.border_b, fontSize: 17, lineHeight: 25, padding: 13, textAlignVertical: 'top'},
  save: {marginHorizontal: 13, marginTop: 24},
});
