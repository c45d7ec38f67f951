/*
 * Lets the percentage of each florist be typed in a table and hands all of them to its owner at
 * once. The rates live in state as text, matched to teacherList by position alone. Each key stroke
 * passes through rateText, and leaving a field that holds text formats it with changeTwoDecimal_f.
 * Nothing is saved here: the owner gets the array through callback and can ask holdsWork whether
 * it differs from the list.
 */
import {Component} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {TextInput} from '../../../../Component/TextInput';
import * as s from '../../../../style';
import {changeTwoDecimal_f} from '../../../../util';
import type {OrgTeacher} from '../api';

/** A percentage with at most two decimals, as it is typed. */
export function rateText(typed: string): string {
  // The steps run in order: 05 becomes 0, signs other than digits and points go, then later points
  // go and two decimals stay. So 12.345 gives 12.34, 1.2.3 gives 1.23 and 100.5 gives 100. An
  // unfinished 12. is kept, so that typing can go on.
  if (typed.startsWith('.')) return '';
  const text = typed
    .replace(/^0+\d+/, '0')
    .replace(/[^\d.]/g, '')
    .replace(/^(\d*\.)(.*)$/, (_, whole: string, rest: string) => whole + rest.replace(/\./g, '').slice(0, 2));
  return Number(text) > 100 ? '100' : text;
}

interface Props {
  teacherList: readonly OrgTeacher[];
  /** Saves the rates, which stand in the order of the florists. */
  callback: (rates: string[]) => void;
  /** Runs at each change, for the page may now hold unsaved work, or none any more. */
  onTyped: () => void;
}

/** What each florist keeps of the lessons that belong to the organisation. */
export class TeacherDivideRateEditor extends Component<Props, {rates: string[]}> {
  /**
   * Read from the props once, when the editor is mounted; a new teacherList alone doesn't change
   * what the fields show. A florist without a rate starts with an empty field.
   */
  state = {rates: this.props.teacherList.map(({divide_rate}) => String(divide_rate ?? ''))};

  /** Whether a rate was changed and not saved. */
  holdsWork = (): boolean =>
    this.props.teacherList.some(
      ({divide_rate}, at) => changeTwoDecimal_f(this.state.rates[at]) !== changeTwoDecimal_f(divide_rate),
    );
  /**
   * onTyped runs as the callback of setState, when the new rate is in state; called earlier, the
   * owner's holdsWork would still compare the old one.
   */
  private set = (at: number, rate: string) =>
    this.setState(({rates}) => ({rates: rates.map((each, other) => (other === at ? rate : each))}), this.props.onTyped);

  render() {
    const {teacherList, callback} = this.props;
    const {rates} = this.state;
    return (
      <View style={s.flex1}>
        <ScrollView keyboardShouldPersistTaps="handled" style={s.flex1} contentContainerStyle={[s.p_12, s.gap_12]}>
          <Text style={[s.fs_13, s.c_9]}>按课程实际收益进行分成</Text>
          <View style={[s.bgc_w, s.radius]}>
            <View style={[s.flexRow, s.aCenter, s.between, styles.row]}>
              <Text style={[s.fs_14, s.c_6]}>花艺师姓名</Text>
              <Text style={[s.fs_14, s.c_6]}>分成比例</Text>
            </View>
            {teacherList.map(({teacher_id, real_name = '', teacher_name = ''}, at) => (
              <View key={String(teacher_id)} style={[s.flexRow, s.aCenter, s.gap_8, s.br_t, styles.row]}>
                <Text numberOfLines={1} style={[s.flex1, s.fs_15, s.c_3]}>
                  {real_name || teacher_name}
                </Text>
                <TextInput
                  accessibilityLabel={`${real_name || teacher_name}的分成比例`}
                  placeholder="请输入"
                  placeholderTextColor={s.color9}
                  keyboardType="decimal-pad"
                  maxLength={6}
                  value={rates[at]}
                  onChangeText={text => this.set(at, rateText(text))}
                  onBlur={() => rates[at] && this.set(at, changeTwoDecimal_f(rates[at]))}
                  style={styles.input}
                />
                <Text style={[s.fs_15, s.c_3]}>%</Text>
              </View>
            ))}
          </View>
        </ScrollView>
        <BottomActionBar data={[{name: '保存', callback: () => callback(rates)}]} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {minHeight: 48, paddingHorizontal: 14},
  input: {...s.fs_15, ...s.c_3, ...s.ta_r, width: 90, height: 40, padding: 0},
});
