/*
 * Shows a row of sort choices for the employees' figures and tells the screen which one was
 * tapped. The chosen type and direction are kept here; the screen learns of them through callback.
 * An accepted tap locks the bar, and only _changeLoadingState(false), called from outside, opens
 * it again, so the owner has to call it after a failed request as well.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../../Component/Living';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import type {SubAccountSort} from './metrics';

const items: {title: string; type: SubAccountSort['type']}[] = [
  {title: '利润值', type: 'devote_value'},
  {title: '总单量', type: 'effect_count'},
  {title: '退单率', type: 'charge_back_order_lv'},
];

/** What the employees are sorted by. It takes no tap until the screen has the answer to the last one. */
export class SubAccountSortBar extends Living<{callback: (sort: SubAccountSort) => void}, SubAccountSort> {
  state: SubAccountSort = {type: 'devote_value', isDesc: '1'};
  /**
   * Not part of the state, for nothing drawn depends on it. A plain field also changes at once, so
   * a second tap before the next render is already turned away.
   */
  private isBusy = false;

  _changeLoadingState = (isBusy: boolean): void => {
    this.isBusy = isBusy;
  };

  private choose = (type: SubAccountSort['type']) => {
    if (this.isBusy) return;
    this.isBusy = true;
    // The same type again turns the direction round, another type starts with the highest first.
    // From devote_value '1', a tap on devote_value gives '0', and a tap on effect_count after that
    // gives '1'.
    const sort: SubAccountSort = {type, isDesc: type === this.state.type && this.state.isDesc === '1' ? '0' : '1'};
    this.setState(sort);
    this.props.callback(sort);
  };

  render() {
    const {type: current, isDesc} = this.state;
    const colour = (isOn: boolean) => (isOn ? s.colorTheme : '#CCCCCC');
    return (
      <View style={[s.flexRow, s.between, s.ph_12]}>
        {items.map(({title, type}) => {
          const isCurrent = type === current;
          return (
            <Touch
              key={type}
              selected={isCurrent}
              label={`按${title}排序`}
              onPress={() => this.choose(type)}
              style={[s.flexRow, s.center, s.gap_4, {height: 44, minWidth: 80}]}
            >
              <Text style={[s.fs_13, isCurrent ? [s.c_3, s.fw_m] : s.c_6]}>{title}</Text>
              <View style={{gap: 2}}>
                <View style={[styles.up, {borderBottomColor: colour(isCurrent && isDesc === '0')}]} />
                <View style={[styles.down, {borderTopColor: colour(isCurrent && isDesc === '1')}]} />
              </View>
            </Touch>
          );
        })}
      </View>
    );
  }
}

/**
 * A box without a size shows only its borders: the sides are transparent, so the one coloured
 * border is left as a triangle 8 wide and 5 high.
 */
const triangle = {width: 0, height: 0, borderLeftWidth: 4, borderRightWidth: 4, borderColor: 'transparent'};
const styles = StyleSheet.create({
  up: {...triangle, borderBottomWidth: 5},
  down: {...triangle, borderTopWidth: 5},
});
