/*
 * Turns the counts of a lesson's ratings into an average with the number of raters, and into a
 * card that adds one bar per level. Missing or unreadable counts are read as 0, so both views can
 * be drawn before anybody has rated.
 */
import {StyleSheet, Text, View} from 'react-native';
import {recommendWord, ScoreStars} from '../../../Component/HyLessonScoreLabel';
import type {HyLessonDetail} from '../../../model/academy';
import * as s from '../../../style';

type Counts = NonNullable<HyLessonDetail['evaluate_count']>;

/** The average, and how many have judged. */
export const AverageScore = ({of}: {of: Counts}) => (
  <View style={[s.center, {gap: 4, minWidth: 76}]}>
    <Text style={styles.score}>{of.eval_score ?? '0'}</Text>
    <Text style={[s.fs_11, s.c_9]}>{Number(of.eval_count) || 0}人已评分</Text>
  </View>
);

/**
 * Listed from the best level down, as the rows appear. The literal types let each field index the
 * counts directly.
 */
const levels = [
  [5, 'five_count'],
  [4, 'four_count'],
  [3, 'three_count'],
  [2, 'two_count'],
  [1, 'one_count'],
] as const;

/** The same with the share of each judgement. */
export const ScoreSummary = ({of}: {of: Counts}) => {
  // 1 stands in for 0, so that no ratings give 0 / 1 and a bar of 0%, not NaN. With 8 ratings, 6
  // of them at five stars, that bar gets 75%; the cap of 100 holds when a level exceeds the total.
  const all = Number(of.eval_count) || 1;
  return (
    <View style={styles.card}>
      <AverageScore of={of} />
      <View style={[s.flex1, {gap: 4}]}>
        {levels.map(([level, field]) => (
          <View key={level} style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Text numberOfLines={1} style={[s.fs_11, s.c_6, s.ta_r, {width: 62}]}>
              {recommendWord(level)}：
            </Text>
            <View style={{width: 58}}>
              <ScoreStars lit={level} />
            </View>
            <View style={styles.bar}>
              <View style={[styles.part, {width: `${Math.min(100, ((Number(of[field]) || 0) / all) * 100)}%`}]} />
            </View>
          </View>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  card: {...s.flexRow, ...s.aCenter, gap: 8, margin: 12, padding: 12, borderRadius: 10, backgroundColor: '#F6FAF8'},
  score: {...s.fw_b, fontSize: 30, lineHeight: 36, color: s.colorHcTheme},
  bar: {...s.flex1, height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: '#E3E6E5'},
  part: {height: 4, backgroundColor: s.hyStyleColor},
});
