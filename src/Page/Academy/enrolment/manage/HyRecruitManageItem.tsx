/*
 * Draws one class as a card in its organisation's list, with a tag for its state, its price, its
 * registrations and a row of actions. `EnrolmentNow` supplies the current stage and its word to
 * the function inside it, and both the tag and the actions follow from them. The card changes
 * nothing itself: a tap opens the class, and an action goes to the parent through `act` with its
 * type and the class.
 */
import {StyleSheet, Text, View} from 'react-native';
import {EnrolmentNow} from '../../../../Component/EnrolmentNow';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {Touch} from '../../../../Component/Touch';
import {AuditStatus, type HyRecruitItem, type RecruitDetail, RecruitStatus} from '../../../../model/enrolment';
import * as s from '../../../../style';
import {openRecruit, RecruitTag} from '../HyRecruitListItem';
import {RecruitPrice} from '../RecruitPrice';
import {moreActions, type moreType} from '../recruitActions';

/**
 * An approved class has no entry here on purpose of the tag: its review then yields nothing and
 * the word for its stage is shown.
 */
const reviews: Record<number, string> = {[AuditStatus.WAIT]: '审核中', [AuditStatus.FAIL]: '审核不通过'};

interface Props {
  /** Its review is known where only such classes are listed. */
  data: Pick<RecruitDetail, 'audit_status'> & HyRecruitItem;
  /** Reads the list again. */
  callback: () => void;
  /**
   * Gets the row's own data, which may hold less than the class's detail.
   */
  act: (type: moreType, recruit: HyRecruitItem) => void;
}
/** A class in the list of the organisation that holds it. */
export const HyRecruitManageItem = ({data, callback, act}: Props) => {
  const {recruit_title, recruit_img, apply_num, recruit_num, audit_status} = data;
  // Undefined both when the review is unknown and when it has no entry in `reviews`; the tag
  // treats the two alike.
  const review = audit_status === undefined ? undefined : reviews[audit_status];
  return (
    <EnrolmentNow data={data} onTurn={callback}>
      {({stage, word}) => {
        // A class that has ended loses the lit tag and the whole row of actions.
        const isOver = stage === RecruitStatus.RECRUIT_END;
        // A review word takes the place of the stage word and is never lit: a waiting class reads
        // 审核中, an approved one that has not ended shows its stage, lit. The count reads 12/30人已报名
        // with a quota of 30, and 12人已报名 when the quota is zero or missing.
        return (
          <Touch card onPress={() => openRecruit(data, callback)} style={styles.card}>
            <View style={[s.flexRow, s.gap_12]}>
              <PlaceholderImage url={recruit_img} style={styles.picture} />
              <View style={[s.flex1, s.between, s.gap_4]}>
                <View style={[s.flexRow, s.gap_8]}>
                  <Text numberOfLines={2} style={[s.flex1, s.fs_15, s.fw_m, s.c_3, {lineHeight: 21}]}>
                    {recruit_title ?? ''}
                  </Text>
                  <RecruitTag text={review ?? word} isOn={!review && !isOver} />
                </View>
                <Text numberOfLines={1} style={[s.fs_12, s.c_6]}>
                  {data.apply_duration}
                </Text>
                <View style={[s.flexRow, s.flexWrap, s.aCenter, s.between, {columnGap: 8}]}>
                  <RecruitPrice data={data} style={{flexShrink: 1}} />
                  <Text style={[s.fs_12, s.c_9, {flexShrink: 0}]}>
                    {apply_num || 0}
                    {Number(recruit_num) > 0 && `/${recruit_num}`}人已报名
                  </Text>
                </View>
              </View>
            </View>
            {!isOver && (
              <View style={[s.flexRow, styles.actions]}>
                {moreActions(data).map(([type, name]) => (
                  <Touch key={type} onPress={() => act(type, data)} style={[s.flex1, s.center, s.minH]}>
                    <Text style={[s.fs_13, s.c_6]}>{name}</Text>
                  </Touch>
                ))}
              </View>
            )}
          </Touch>
        );
      }}
    </EnrolmentNow>
  );
};

/**
 * The negative bottom margin lets the action row take up part of the card's padding of 10.
 */
const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, padding: 10, marginHorizontal: 12, marginTop: 10},
  picture: {width: 104, minHeight: 78, borderRadius: 6, backgroundColor: '#F2F2F4'},
  actions: {...s.br_t, marginTop: 10, marginBottom: -6},
});
