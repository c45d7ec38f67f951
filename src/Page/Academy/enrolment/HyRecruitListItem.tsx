import {Clock3} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {EnrolmentNow} from '../../../Component/EnrolmentNow';
import {Touch} from '../../../Component/Touch';
import {type EnrolmentState, type HyRecruitItem, recruitFormNames} from '../../../model/enrolment';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {RecruitCover} from './RecruitCover';
import {RecruitPrice} from './RecruitPrice';

export const openRecruit = ({recruit_id}: HyRecruitItem, callback?: () => void) =>
  PushToPage('ZurIvEnrollmentIntroductionPage', {recruit_id: String(recruit_id ?? ''), callback});

/** A word on where a class stands; in colour while it takes learners. */
export const RecruitTag = ({text, isOn}: {text: string; isOn: boolean}) =>
  text ? <Text style={[styles.tag, isOn ? styles.on : styles.off]}>{text}</Text> : null;

const isOpen = ({tap}: EnrolmentState) => 'leads' in tap;

interface Props {
  data: HyRecruitItem;
  /** Reads the list again: something has changed on the class's own page, or a countdown has ended. */
  callback?: () => void;
  /** '1' in lists of what is over. */
  isShowEnd?: string;
}
/** A class in the lists of those who look for one: whether it is open, what it costs, and whether a place is left. */
export const HyRecruitListItem = ({data, callback, isShowEnd}: Props) => (
  <Touch onPress={() => openRecruit(data, callback)} style={styles.card}>
    <RecruitCover data={data} style={styles.picture} />
    <EnrolmentNow data={data} onTurn={callback}>
      {now => (
        <View style={[s.flex1, s.between, s.gap_4]}>
          <View style={[s.flexRow, s.gap_8]}>
            <Text numberOfLines={2} style={[s.flex1, s.fs_15, s.fw_m, s.c_3, {lineHeight: 21}]}>
              {data.recruit_title ?? ''}
            </Text>
            <RecruitTag text={isShowEnd === '1' ? '往期' : now.tag} isOn={isOpen(now)} />
          </View>
          <Text numberOfLines={1} style={[s.fs_12, s.c_9]}>
            {[data.org_name, recruitFormNames[String(data.recruit_form)]].filter(Boolean).join(' · ')}
          </Text>
          <View style={[s.flexRow, s.aCenter, s.gap_4]}>
            {now.isTimed && <Clock3 size={12} color={s.color9} />}
            <Text numberOfLines={1} style={[s.fs_12, s.c_6, {flexShrink: 1}]}>
              {now.strip || data.apply_duration || ''}
            </Text>
          </View>
          <View style={[s.flexRow, s.flexWrap, s.aCenter, s.between, {columnGap: 8}]}>
            <RecruitPrice data={data} style={{flexShrink: 1}} />
            {isOpen(now) && now.left !== undefined && (
              <Text style={[s.fs_12, s.c_6, {flexShrink: 0}]}>剩{now.left}个名额</Text>
            )}
          </View>
        </View>
      )}
    </EnrolmentNow>
  </Touch>
);

const styles = StyleSheet.create({
  card: {...s.flexRow, ...s.bgc_w, ...s.radius, gap: 12, padding: 10, marginHorizontal: 12, marginTop: 10},
  picture: {width: 116, minHeight: 100, borderRadius: 6},
  tag: {...s.fs_11, alignSelf: 'flex-start', lineHeight: 18, paddingHorizontal: 5, borderRadius: 3, overflow: 'hidden'},
  on: {color: s.hyStyleColor, backgroundColor: `${s.hyStyleColor}14`},
  off: {color: s.color9, backgroundColor: '#F3F3F5'},
});
