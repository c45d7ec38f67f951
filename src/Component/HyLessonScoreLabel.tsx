/*
 * Shows one member's rating of a lesson: avatar, name, the verdict in words and five stars. The
 * same `star_level` feeds both: `recommendWord` looks it up as a string, `ScoreStars` compares it
 * as a number.
 */
import {Star} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {zq_image_default_avatar_url} from '../host/images';
import type {LessonScore} from '../model/academy';
import * as s from '../style';
import {VipName} from './academy/VipName';

/**
 * There is no entry for 3, so it gets the fallback '推荐', as does any other level that is not
 * listed.
 */
const words: Record<string, string> = {1: '不推荐', 2: '普通推荐', 4: '力荐', 5: '强烈推荐'};
/** What a rating says in words. */
export const recommendWord = (stars: LessonScore['star_level']) => words[String(stars)] ?? '推荐';

export const ScoreStars = ({lit, size = 10}: {lit: number; size?: number}) => (
  <View accessible accessibilityRole="image" accessibilityLabel={`${lit}星`} style={[s.flexRow, {gap: 1}]}>
    {[1, 2, 3, 4, 5].map(star => {
      // With `lit` 4, stars 1 to 4 are amber and the fifth grey. A level that is no number arrives
      // as 0 and leaves all five grey.
      const colour = star <= lit ? '#FFB12E' : '#E2E2E2';
      return <Star key={star} size={size} color={colour} fill={colour} />;
    })}
  </View>
);

/** One rating of a lesson in two short lines. */
export const HyLessonScoreLabel = ({data}: {data: LessonScore}) => (
  <View style={[s.flexRow, s.aCenter, styles.row]}>
    <Image source={{uri: data.member_avatar || zq_image_default_avatar_url}} style={styles.avatar} />
    <View style={s.flex1}>
      <VipName name={data.member_name} isVip={data.is_vip} style={[s.fs_12, s.c_3]} />
      <View style={[s.flexRow, s.aCenter]}>
        <Text style={[s.c_6, {fontSize: 11}]}>{recommendWord(data.star_level)}：</Text>
        <ScoreStars lit={Number(data.star_level) || 0} />
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {minHeight: 36, gap: 8},
  avatar: {width: 28, height: 28, borderRadius: 14, backgroundColor: '#F2F2F4'},
});
