/*
 * Draws a low card of a class with its picture, its title, a status tag on request and a line on
 * what comes next. EnrolmentNow works out the stage and the texts and hands them to the function
 * inside it, so the card keeps no clock of its own. A tap opens the class, except in the stages
 * listed in `waits`, where it only shows a toast with the reason.
 */
import {Clock3} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {EnrolmentNow} from '../../../Component/EnrolmentNow';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {type HyRecruitItem, RecruitStatus} from '../../../model/enrolment';
import * as s from '../../../style';
import {openRecruit, RecruitTag} from './HyRecruitListItem';

/** Why there is nothing to see of a class yet, or no longer. */
const waits: Record<string, string> = {
  [RecruitStatus.APPLY_WAIT]: '报名即将开始，请等待',
  [RecruitStatus.RECRUIT_WAIT]: '暂未开课，无需签到',
  [RecruitStatus.RECRUIT_END]: '已结束',
};

interface Props {
  data: HyRecruitItem;
  /** Runs when a countdown has ended. */
  callback?: () => void;
  /**
   * Draws the tag. Its colour goes by `stage < RECRUIT_END`, so it relies on the numeric order of
   * the stages: whatever is numbered below the end counts as running.
   */
  isShowStatus?: boolean;
}
/** A class where its organisation chooses among them: what comes next, by the second in the last hour. */
export const OrgRecruitCountdownCard = ({data, callback, isShowStatus}: Props) => (
  <EnrolmentNow data={data} onTurn={callback}>
    {({stage, next, word}) => (
      <Touch onPress={() => (waits[stage] ? toast(waits[stage]) : openRecruit(data))} style={styles.card}>
        <PlaceholderImage url={data.recruit_img} style={styles.picture} />
        <View style={[s.flex1, s.between]}>
          <View style={[s.flexRow, s.gap_8]}>
            <Text numberOfLines={2} style={[s.flex1, s.fs_15, s.c_3, {lineHeight: 21}]}>
              {data.recruit_title ?? ''}
            </Text>
            {isShowStatus && <RecruitTag text={word} isOn={stage < RecruitStatus.RECRUIT_END} />}
          </View>
          {!!next && (
            <View style={[s.flexRow, s.aCenter, s.gap_4]}>
              <Clock3 size={12} color={s.color9} />
              <Text numberOfLines={1} style={[s.flex1, s.fs_12, s.c_6]}>
                {next}
              </Text>
            </View>
          )}
        </View>
      </Touch>
    )}
  </EnrolmentNow>
);

/**
 * Card and picture are both 80 high, so the text column spreads the title and the next event over
 * the height of the picture.
 */
const styles = StyleSheet.create({
  card: {...s.flexRow, flex: 1, gap: 12, height: 80},
  picture: {width: 104, height: 80, borderRadius: 6, backgroundColor: '#F2F2F4'},
});
