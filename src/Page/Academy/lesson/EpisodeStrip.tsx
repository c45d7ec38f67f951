/*
 * Draws the lessons of a collection as a row of cells that scrolls sideways, with the current one
 * highlighted. The parent owns the choice: a press only reports the lesson through `onChoose`, and
 * the highlight moves when a new `current` comes back. The centring hook gets the index of the
 * current lesson and supplies the scroll ref and the layout callbacks for the row and its cells.
 */
import {AudioLines} from 'lucide-react-native';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {badgeOf, titleOf} from '../../../Component/academy/lessons';
import {useCentring} from '../../../Component/centring';
import {Touch} from '../../../Component/Touch';
import type {HyLessonItem} from '../../../model/academy';
import * as s from '../../../style';

interface Props {
  lessons: readonly HyLessonItem[];
  /** The one that plays. */
  current: string;
  isPlaying: boolean;
  onChoose: (lesson: HyLessonItem) => void;
}

/** The lessons of a collection beside each other, the present one in the middle. */
export const EpisodeStrip = ({lessons, current, isPlaying, onChoose}: Props) => {
  // Ids are compared as strings because `current` is one: a lesson with id 7 matches '7'. A
  // missing id becomes ''.
  const idOf = ({lession_id}: HyLessonItem) => String(lession_id ?? '');
  // The index is -1 when no lesson matches. Each cell is measured on its outer View, a direct
  // child of the scrolled content, because `onLayout` reports a position relative to the parent.
  const {scroll, measureRow, measure} = useCentring(lessons.findIndex(lesson => idOf(lesson) === current));
  return (
    <View style={[s.bgc_w, styles.strip]}>
      <Text style={[s.fs_15, s.fw_m, s.c_3, s.ph_12]}>课程选集（{lessons.length}）</Text>
      <ScrollView
        ref={scroll}
        horizontal
        showsHorizontalScrollIndicator={false}
        onLayout={measureRow}
        contentContainerStyle={{paddingHorizontal: 8}}
      >
        {lessons.map((lesson, at) => {
          // Pressing the current lesson does nothing, so it is not chosen anew. The sound icon
          // needs both this and `isPlaying`.
          const isCurrent = idOf(lesson) === current;
          const {text, color} = badgeOf(lesson);
          return (
            <View key={at} onLayout={measure(at)}>
              <Touch
                role="radio"
                selected={isCurrent}
                onPress={() => !isCurrent && onChoose(lesson)}
                style={[styles.cell, isCurrent && {backgroundColor: s.hyStyleColor}]}
              >
                <Text numberOfLines={2} style={[s.fs_13, isCurrent ? s.c_w : s.c_3, {lineHeight: 18}]}>
                  {titleOf(lesson)}
                </Text>
                {isCurrent && isPlaying && <AudioLines size={14} color={s.colorW} style={styles.playing} />}
                {!!text && <Text style={[styles.tag, {backgroundColor: color}]}>{text}</Text>}
              </Touch>
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
};

/**
 * The tag lies in the cell's top right corner, and `overflow: 'hidden'` cuts it to the cell's
 * rounding.
 */
const styles = StyleSheet.create({
  strip: {gap: 10, paddingVertical: 12},
  cell: {
    ...s.jCenter,
    width: 136,
    height: 64,
    marginHorizontal: 4,
    paddingHorizontal: 10,
    paddingTop: 10,
    paddingBottom: 6,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#F2F2F2',
  },
  playing: {position: 'absolute', right: 6, bottom: 4},
  tag: {
    ...s.c_w,
    ...s.fs_10,
    position: 'absolute',
    right: 0,
    top: 0,
    paddingHorizontal: 5,
    lineHeight: 15,
    borderBottomLeftRadius: 6,
  },
});
