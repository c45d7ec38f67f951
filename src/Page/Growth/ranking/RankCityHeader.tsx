/*
 * Shows a row of city chips with a button beside it that opens a chooser of further cities. Both
 * ways of picking end in the same `callback` with a `RankCity`. The header keeps no choice of its
 * own: the owner hands the chosen city back as `currentCity`, which marks the chip.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Chips} from '../../../Component/Chips';
import {CityAreaChooser} from '../../../Component/CityAreaChooser';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import type {RankCity} from './rank';

interface Props {
  hotCity: RankCity[];
  currentCity?: RankCity;
  callback: (city: RankCity) => void;
  /** Told whether a finger is moving the row of cities; meanwhile the pages beside each other must not scroll. */
  isLockScroll: (locked: boolean) => void;
}

/** The city of a list: hot ones to tap on, and all others. */
export class RankCityHeader extends Living<Props> {
  private chooser = createRef<CityAreaChooser>();

  private choose = () =>
    this.chooser.current?.show({
      // The area arrives in the chooser's shape and leaves in that of the chips: "杭州市" becomes
      // "杭州", and the id becomes a string, because ids are compared with `===`.
      callback: (_, {area_name = '', area_id = ''}) =>
        this.props.callback({name: area_name.replace('市', ''), city_id: String(area_id)}),
    });

  render() {
    const {hotCity, currentCity, callback, isLockScroll} = this.props;
    // A city picked in the chooser may be missing from the hot ones. It is then put in front, so
    // that the row has a chip to mark; a listed city keeps its place and is not shown twice.
    const isListed = hotCity.some(({city_id}) => city_id === currentCity?.city_id);
    const cities = currentCity && !isListed ? [currentCity, ...hotCity] : hotCity;
    return (
      <View style={[s.flexRow, s.aCenter, s.gap_8, styles.line]}>
        <View
          style={[s.flex1, {overflow: 'hidden'}]}
          onTouchStart={() => isLockScroll(true)}
          onTouchEnd={() => isLockScroll(false)}
          onTouchCancel={() => isLockScroll(false)}
        >
          <Chips
            scrolls
            options={cities.map(({name, city_id}) => ({value: city_id, label: name}))}
            value={currentCity?.city_id}
            onChange={id => callback(cities.find(({city_id}) => city_id === id)!)}
          />
        </View>
        <Touch onPress={this.choose} style={[s.flexRow, s.aCenter, s.minH]}>
          <Text style={[s.fs_13, s.c_6]}>选择城市</Text>
          <ChevronRight size={14} color={s.color9} />
        </Touch>
        <CityAreaChooser ref={this.chooser} isShowAll="0" isEndToCity="1" />
      </View>
    );
  }
}

const styles = StyleSheet.create({line: {...s.bgc_w, paddingHorizontal: 12, minHeight: 52}});
