/*
 * Draws steps as rows, each with a narrow rail on the left and its words on the right. The rail
 * stacks a short piece of line, a dot or number, and a line or dashes filling the rest of the row,
 * so that neighbouring rows join into one. Position alone decides the look: index 0 gets the theme
 * colour and darker text. Nothing is kept between renders.
 */
import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {DashedLine} from './DashedLine';
import {useTheme} from './theme';

/**
 * Empty strings are left out just like absent ones; an entry with nothing at all still gets its
 * marker on the rail.
 */
interface TimelineEntry {
  title?: string;
  time?: string;
  text?: string;
  /** Below the text: pictures, files. */
  children?: ReactNode;
}
/**
 * Entries are drawn as they come, without sorting, so the caller has to put the newest in front.
 * Rows are keyed by index: when one is added in front, state held inside `children` stays with the
 * position, not with the entry.
 */
interface Props {
  /** The newest first; it stands out. */
  entries: readonly TimelineEntry[];
  /** Counts them, the oldest being 1. */
  numbered?: boolean;
  /** Dashes between the steps, and the newest one in the screen's colour: the way of a parcel. */
  dashed?: boolean;
}

/** Of the dashes beside one step; what is not needed is cut off. */
const LONGEST = 200;

/** What has happened, one thing below the other. */
export const Timeline = ({entries, numbered, dashed}: Props) => {
  const {color} = useTheme();
  return (
    <View>
      {entries.map(({title, time, text, children}, at) => {
        // Index 0 is falsy and so takes the theme colour. With three entries, `numbered` shows 3,
        // 2, 1 from top to bottom.
        const colour = at ? '#CFCFCF' : color;
        return (
          <View key={at} style={[s.flexRow, s.gap_12]}>
            <View style={[s.aCenter, styles.rail]}>
              <View style={[styles.line, styles.above, (dashed || !at) && styles.none]} />
              {numbered ? (
                <Text
                  maxFontSizeMultiplier={1}
                  style={[s.fs_11, s.fw_m, s.c_w, s.ta_c, styles.number, {backgroundColor: colour}]}
                >
                  {entries.length - at}
                </Text>
              ) : (
                <View style={[styles.dot, {backgroundColor: colour}]} />
              )}
              {at === entries.length - 1 ? null : dashed ? (
                <View style={styles.dashes}>
                  <View style={s.absolute}>
                    <DashedLine height={LONGEST} itemHeight={5} />
                  </View>
                </View>
              ) : (
                <View style={[styles.line, s.flex1]} />
              )}
            </View>
            <View style={[s.flex1, s.gap_4, styles.body]}>
              <View style={[s.flexRow, s.between, s.gap_8]}>
                {!!title && (
                  <Text
                    style={[
                      s.flex1,
                      s.fs_14,
                      s.fw_m,
                      at ? s.c_6 : s.c_3,
                      styles.text,
                      dashed && !at && {color: colour},
                    ]}
                  >
                    {title}
                  </Text>
                )}
                {!!time && <Text style={[s.fs_12, s.c_6, styles.text]}>{time}</Text>}
              </View>
              {!!text && <Text style={[s.fs_13, at ? s.c_9 : s.c_6, styles.text]}>{text}</Text>}
              {children}
            </View>
          </View>
        );
      })}
    </View>
  );
};

/**
 * `none` hides the piece above a marker but keeps its 6 of height, so markers sit equally deep in
 * each row. The dashes are laid out absolutely and clipped by `dashes`, so their full length
 * doesn't stretch a short row. The space between rows is padding in `body`, which lets the rail
 * run through it without a gap.
 */
const styles = StyleSheet.create({
  rail: {width: 20},
  line: {width: 1, backgroundColor: '#E3E3E3'},
  above: {height: 6},
  dashes: {...s.flex1, width: 1, overflow: 'hidden'},
  none: {backgroundColor: 'transparent'},
  dot: {width: 9, height: 9, borderRadius: 5, marginVertical: 2},
  number: {width: 20, borderRadius: 10, lineHeight: 20, overflow: 'hidden'},
  body: {paddingBottom: 16},
  text: {lineHeight: 20},
});
