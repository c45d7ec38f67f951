/*
 * Draws the five stages of joining as a row of dots on a line, with the current stage shown as a
 * picture in place of its title. It also fixes the step numbers and the cell width that
 * `UnionJoinSteps` uses to place its pointer.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

/** How far a shop is on its way into the union. */
export const ProgressStep = {apply: 1, auth: 2, sign: 3, audit: 4, success: 5} as const;
export type ProgressStep = (typeof ProgressStep)[keyof typeof ProgressStep];

/**
 * In the order of `ProgressStep`: index 0 is step 1. A title added here also narrows `CELL` and
 * needs its step number.
 */
const titles = ['提交报名', '完善资料', '签订协议', '资质审核', '入驻成功'];
export const BAR_WIDTH = s.SCREEN_WIDTH - 50;
export const CELL = BAR_WIDTH / titles.length;

export const UnionProgressBar = ({step}: {step?: number}) => {
  // A missing step or 0 counts as the first.
  const current = step || ProgressStep.apply;
  return (
    <View style={styles.bar}>
      <View style={styles.line} />
      {titles.map((title, at) => {
        // Indexes start at 0 and steps at 1, so the current stage counts as reached. At step 3,
        // indexes 0 to 2 are finished, 3 and 4 are not, and index 2 gets the picture.
        const dot = at < current ? 'finish' : 'normal';
        const isCurrent = at + 1 === current;
        return (
          <View
            key={title}
            accessible
            accessibilityRole="image"
            accessibilityLabel={`${title}${at < current ? '，已到达' : ''}`}
            style={styles.cell}
          >
            <Image source={{uri: imageUrl(`zq_topicCorvaneUnion/zq_cv_progress_${dot}.png`)}} style={styles.dot} />
            {isCurrent ? (
              <Image
                source={{uri: imageUrl(`zq_topicCorvaneUnion/zq_cv_progress_step_${current}.png`)}}
                resizeMode="contain"
                style={styles.current}
              />
            ) : (
              <Text numberOfLines={1} maxFontSizeMultiplier={1} style={styles.title}>
                {title}
              </Text>
            )}
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {...s.flexRow, width: BAR_WIDTH, paddingVertical: 12, borderRadius: 12, backgroundColor: '#FFFFFF1A'},
  line: {position: 'absolute', left: 32, right: 32, top: 20, height: 1, backgroundColor: '#FFFFFF66'},
  cell: {...s.aCenter, width: CELL, gap: 6},
  dot: {width: 17, height: 17},
  title: {fontSize: 12, lineHeight: 18, color: '#FFFFFFB3'},
  current: {width: CELL, height: 18},
});
