import {Ellipsis} from 'lucide-react-native';
import type {Ref} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {FadingBar} from '../../../../Component/FadingBar';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import * as s from '../../../../style';

/** The parts of a class's page that one can jump to. */
export const recruitType = {
  Enrollment_Introduction: 1,
  Course_Catalog: 2,
  Registration_Notice: 3,
  Student_Evaluation: 4,
} as const;
export type recruitType = (typeof recruitType)[keyof typeof recruitType];

const tabs: [recruitType, string][] = [
  [recruitType.Enrollment_Introduction, '招生介绍'],
  [recruitType.Course_Catalog, '课程目录'],
  [recruitType.Registration_Notice, '报名须知'],
  [recruitType.Student_Evaluation, '学员评价'],
];
/** The tabs come a little before the first part reaches the bar. */
const AHEAD = 100;

interface Props {
  /** Where the parts begin, as far as they are there. */
  positions: ReadonlyMap<recruitType, number>;
  /** The part on show; read at each scroll. */
  anchor: () => recruitType | undefined;
  changeTabs: (anchor: recruitType) => void;
  /** Learners have something to say once the class has begun. */
  isShowComment: boolean;
  /** Opens what the organisation can do with the class; without it there is no such button. */
  rightAction?: () => void;
  ref?: Ref<FadingBar>;
}

/** Lies over the class's picture; further down its tabs lead to the parts of the page. */
export const HyRecruitDetailHeader = ({ref, positions, anchor, changeTabs, isShowComment, rightAction}: Props) => {
  const {color} = useTheme();
  const shown = isShowComment ? tabs : tabs.slice(0, -1);
  // Read at each scroll, because the parts of the page are measured only after the bar was drawn.
  const isWithin = (offset: number) =>
    offset > (positions.get(recruitType.Enrollment_Introduction) ?? Infinity) - AHEAD;
  return (
    <FadingBar ref={ref} over={30} hasRoundBack>
      {({offset, isSolid}) => (
        <>
          {isWithin(offset) ? (
            <View accessibilityRole="tablist" style={[s.flexRow, styles.tabs]}>
              {shown.map(([id, text]) => {
                const isChosen = id === anchor();
                return (
                  <Touch
                    key={id}
                    role="tab"
                    selected={isChosen}
                    quick
                    onPress={() => changeTabs(id)}
                    style={styles.tab}
                  >
                    <Text numberOfLines={1} style={isChosen ? [s.fs_15, s.fw_m, s.c_3] : [s.fs_14, s.c_6]}>
                      {text}
                    </Text>
                    <View style={[styles.line, isChosen && {backgroundColor: color}]} />
                  </Touch>
                );
              })}
            </View>
          ) : (
            isSolid && (
              <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3]}>
                报名详情
              </Text>
            )
          )}
          {rightAction && (
            <Touch label="更多操作" onPress={rightAction} style={styles.more}>
              <View style={[s.center, styles.round, !isSolid && {backgroundColor: '#0000004D'}]}>
                <Ellipsis size={22} color={isSolid ? s.color3 : s.colorW} />
              </View>
            </Touch>
          )}
        </>
      )}
    </FadingBar>
  );
};

const styles = StyleSheet.create({
  tabs: {position: 'absolute', left: 48, right: 48, bottom: 0, height: 44},
  tab: {...s.flex1, ...s.center, height: 44},
  line: {position: 'absolute', bottom: 5, width: 20, height: 3, borderRadius: 1.5},
  more: {...s.center, position: 'absolute', right: 4, bottom: 0, width: 44, height: 44},
  round: {width: 34, height: 34, borderRadius: 17},
});
