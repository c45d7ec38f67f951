/*
 * Groups areas by the first letter of their pronunciation and shows one level of them, with
 * well-known cities on top and a strip of letters at the side. The owner passes in sections made
 * by `byLetter` and decides what a tap means; the list itself only keeps track of where to scroll.
 * Positions are calculated, not measured, apart from the height of the top part, so rows and
 * headers must keep their fixed heights. `AreaStep` and `areaStyles` are for the owner's own rows
 * and steps, so that they match the list.
 */
import {Check} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {Chips} from './Chips';
import {LetterIndex} from './LetterIndex';
import {Living} from './Living';
import {Touch} from './Touch';
import {useTheme} from './theme';

export interface AreaRow {
  area_id: string;
  area_name: string;
}
export interface AreaSection<Row> {
  title: string;
  data: Row[];
}

/** Rows under the first letter of their names as they are spoken. */
export async function byLetter<Row extends AreaRow>(rows: Row[]): Promise<AreaSection<Row>[]> {
  // The dictionary is large; only who chooses an area needs it.
  const {pinyin} = await import('pinyin-pro');
  // Rows are added in the order given, and keep it within their letter.
  const sections: Record<string, Row[]> = {};
  for (const row of rows) {
    // Gives the first letter of each syllable, of which only the first counts: 杭州市 comes under H.
    // A name that yields nothing goes under "#".
    const [first = '#'] = pinyin(row.area_name, {pattern: 'first', toneType: 'none', type: 'array'});
    (sections[first.toUpperCase()] ??= []).push(row);
  }
  // Sorted by character code, which puts "#" before the letters.
  return Object.keys(sections)
    .sort()
    .map(title => ({title, data: sections[title]}));
}

interface Props<Row> {
  sections: AreaSection<Row>[];
  isChosen: (row: Row) => boolean;
  onChoose: (row: Row) => void;
  /** Well-known places above the list. */
  hot: {value: string; label: string}[];
  /**
   * The well-known city to mark; none when undefined.
   */
  hotValue?: string;
  onHot: (id: string) => void;
}
/**
 * Heights of a row and of a letter's header. `toLetter` calculates with them and the styles draw
 * with them, so both must use these constants.
 */
const [ROW, HEADER] = [48, 28];

/** One level of areas by first letter, with the well-known cities above it. */
export class AreaSections<Row extends AreaRow> extends Living<Props<Row>> {
  private scroll = createRef<ScrollView>();
  /**
   * Height of the part above the first letter, 0 until it has been laid out. Not in the state,
   * since nothing drawn depends on it.
   */
  private headHeight = 0;
  /**
   * Remembers the last wish of `toTop`, for when the top part gets its height later.
   */
  private belowHot = false;

  /** To the top, or to the first area below the well-known cities. */
  toTop = (belowHot: boolean) => {
    this.belowHot = belowHot;
    this.scroll.current?.scrollTo({y: belowHot ? this.headHeight : 0, animated: false});
  };
  private measured = (height: number) => {
    // The well-known cities may arrive after the areas. The first letter then moves down, and the
    // list follows if it was meant to begin there.
    const changed = height !== this.headHeight;
    this.headHeight = height;
    if (changed && this.belowHot) this.toTop(true);
  };

  private toLetter = (index: number) => {
    const before = this.props.sections.slice(0, index);
    // Adds up all that lies above the letter. With a top part of 100 and sections of 3 and 2 rows
    // before it, the third letter is at 100 + (28 + 144) + (28 + 96) = 396.
    const y = before.reduce((sum, {data}) => sum + HEADER + data.length * ROW, this.headHeight);
    this.scroll.current?.scrollTo({y, animated: true});
  };

  render() {
    const {sections, isChosen, onChoose, hot, hotValue, onHot} = this.props;
    return (
      <View style={s.flex1}>
        <ScrollView ref={this.scroll} style={s.flex1} keyboardShouldPersistTaps="handled">
          <View onLayout={({nativeEvent}) => this.measured(nativeEvent.layout.height)}>
            {!!hot.length && (
              <View style={styles.hot}>
                <Text style={[s.fs_13, s.c_9, s.mb_12]}>热门城市</Text>
                <Chips columns={4} options={hot} value={hotValue} onChange={onHot} />
              </View>
            )}
          </View>
          {sections.map(({title, data}) => (
            <View key={title}>
              <View style={styles.header}>
                <Text style={[s.fs_12, s.c_9]}>{title}</Text>
              </View>
              {data.map(row => {
                // Asked anew at every drawing, because the choice belongs to the owner and isn't
                // kept here.
                const chosen = isChosen(row);
                return (
                  <Touch key={row.area_id} selected={chosen} onPress={() => onChoose(row)} style={areaStyles.row}>
                    {chosen && <Check size={16} color={this.theme.color} style={{marginRight: 6}} />}
                    <Text style={[s.fs_15, chosen ? this.theme.c_t : s.c_3]}>{row.area_name}</Text>
                  </Touch>
                );
              })}
            </View>
          ))}
        </ScrollView>
        <View pointerEvents="box-none" style={styles.letters}>
          <LetterIndex letters={sections.map(({title}) => title)} onLetter={this.toLetter} />
        </View>
      </View>
    );
  }
}

/** A step of the way down to the level on show. */
export const AreaStep = ({text, active, onPress}: {text: string; active: boolean; onPress: () => void}) => {
  const {c_t} = useTheme();
  return (
    <Touch role="tab" selected={active} onPress={onPress} style={areaStyles.step}>
      <Text style={[s.fs_14, s.fw_m, active ? c_t : s.c_3]}>{text}</Text>
    </Touch>
  );
};

/**
 * The line under a row counts within its height in React Native, so a row takes exactly ROW. The
 * padding on the right keeps text clear of the letters.
 */
export const areaStyles = StyleSheet.create({
  sheet: {height: s.SCREEN_HEIGHT - 115, maxHeight: s.SCREEN_HEIGHT - 115},
  step: {...s.center, minHeight: 44, paddingHorizontal: 4, marginRight: 12},
  row: {...s.flexRow, ...s.aCenter, ...s.border_b, height: ROW, marginHorizontal: 16, paddingRight: 24},
});
/**
 * The letters lie over the list, so the well-known cities leave a wider margin on the right.
 */
const styles = StyleSheet.create({
  header: {...s.jCenter, height: HEADER, paddingHorizontal: 16, backgroundColor: s.colorBg},
  hot: {paddingHorizontal: 16, paddingTop: 12, paddingBottom: 16, paddingRight: 32},
  letters: {...s.jCenter, position: 'absolute', right: 0, top: 0, bottom: 0},
});
