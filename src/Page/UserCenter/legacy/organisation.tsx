/*
 * Draws two cards for a training organisation, one with its counts and one with its enrolments by
 * state. Both are plain functions of the record in `props` and keep no state. Every tap on them
 * goes through `certified`, which asks for the login first and then either opens the page or calls
 * `toAuth`, depending on whether the organisation is running.
 */
import {Text, View} from 'react-native';
import {TileGrid, TitledCard} from '../../../Component/TileGrid';
import {Touch} from '../../../Component/Touch';
import {itemType, type OrganisationRecord} from '../../../model/academy';
import {needLogin, PushToPage} from '../../../navigation';
import {isRunning} from '../../../services/academy';
import * as s from '../../../style';

/**
 * The values serve as React keys for the entries of the first card, so they have to stay distinct.
 */
export const HyOrgInfoItemType = {CurrentCourseOpening: 1, ListingCourses: 2, MyFloralArtist: 3} as const;

interface Props {
  data: OrganisationRecord;
  /** Runs when an organisation that is not certified yet taps what only certified ones may use. */
  toAuth: () => void;
}
/** Runs `open` for certified organisations only. */
const certified =
  ({data, toAuth}: Props, open: () => void) =>
  () =>
    needLogin() && (isRunning(data.org) ? open() : toAuth());

/** A training organisation's courses and florists. */
export const HyOrgInfoCard = (props: Props) => {
  // A count that is missing appears as two dashes, while a real 0 stays 0.
  const {recruit_count, lession_count, teacher_count} = props.data;
  // The entries hold the bare navigation; the check by `certified` is put around it where they are
  // drawn.
  const entries: [kind: number, label: string, value: unknown, open: () => void][] = [
    [
      HyOrgInfoItemType.CurrentCourseOpening,
      '招生中课程',
      recruit_count,
      () => PushToPage('ZurIvRecruitManagerPage', {type: itemType.ENROLLMENT_IN_PROGRESS}),
    ],
    [HyOrgInfoItemType.ListingCourses, '上架课程', lession_count, () => PushToPage('ZurIvLessonManagerPage')],
    [HyOrgInfoItemType.MyFloralArtist, '我的花艺师', teacher_count, () => PushToPage('ZurIvTeacherManagerPage')],
  ];
  return (
    <TitledCard title={props.data.org?.org_name || '培训机构'}>
      <View style={[s.flexRow, s.pv_8]}>
        {entries.map(([kind, label, value, open]) => (
          <Touch key={kind} style={[s.flex1, s.aCenter, s.gap_4]} onPress={certified(props, open)}>
            <Text style={[s.fs_17, s.fw_b, s.c_3]}>{String(value ?? '--')}</Text>
            <Text style={[s.fs_12, s.c_6]}>{label}</Text>
          </Touch>
        ))}
      </View>
    </TitledCard>
  );
};

/** Its enrolments by state. */
export const HyRecruitCard = (props: Props) => {
  // A missing count turns into NaN, which is not above 0 and so means that nothing was refused.
  const hasRefused = Number(props.data.recruit_un_count) > 0;
  // Builds a handler and runs nothing yet, so it is called while rendering. Without a type the
  // list opens with no parameters, as the link to all enrolments does.
  const open = (type?: number) =>
    certified(props, () => PushToPage('ZurIvRecruitManagerPage', type ? {type} : undefined));
  // The first tile changes its target: with a `recruit_un_count` of 2 it opens the refused
  // enrolments and carries the mark 未通过, and with 0 it opens the running ones. Its label and
  // picture stay the same.
  const items: [label: string, type: number, picture: string][] = [
    ['招生中', hasRefused ? itemType.AUDIT_FAILED : itemType.ENROLLMENT_IN_PROGRESS, 'zsz'],
    ['待开课', itemType.PENDING_CLASSES, 'dkk'],
    ['开课中', itemType.BEGINNING_CLASS, 'kkz'],
    ['已结课', itemType.COMPLETED_CLASSES, 'yjk'],
  ];
  return (
    <TitledCard
      title="培训招生"
      right={
        <Touch hitSlop={8} onPress={open()}>
          <Text style={[s.fs_12, s.c_9]}>查看全部 ›</Text>
        </Touch>
      }
    >
      <TileGrid
        tiles={items.map(([label, type, picture]) => ({
          label,
          picture: `zq_userCenter/zq_icon_hy_${picture}.png`,
          mark: type === itemType.AUDIT_FAILED ? '未通过' : undefined,
          onPress: open(type),
        }))}
      />
    </TitledCard>
  );
};
