/*
 * Shows florists their academy page figures and their income. Both cards take the member record
 * from the shared hook, which requests it when it is empty, and both use its is_teacher flag to
 * choose between the real content and the way to certification. Follow lists and the profile
 * editor receive a callback that reads the record again, so changes made there can reach the
 * counts.
 */
import {useRef} from 'react';
import {Text, View} from 'react-native';
import {AcademyShare, ownFloristPage} from '../../../Component/academy/AcademyShare';
import {TitledCard} from '../../../Component/TileGrid';
import {Touch} from '../../../Component/Touch';
import {haveLimit, needLogin, PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {IncomeCard} from '../income/IncomeCard';
import {yuanOf} from '../income/PeriodFigures';
import {HyMessageType} from '../messages/HyMessageType';
import {followType} from '../teacher/followType';
import {CountRow} from './CountRow';
import {useAcademyMember} from './learnerCards';

/**
 * Hands out no promise; the cards follow the store instead.
 */
const readOwn = () => void store.dispatch(getHyUserInfo());

interface Props {
  /** Leads to the certification; 'MyIncome' for whoever wants to see its income. */
  toAuthHyTeacher: (kind?: string) => void;
}

/** A florist's page at the academy, and who follows it. */
export const HyTeacherHomeCard = ({toAuthHyTeacher}: Props) => {
  const own = useAcademyMember();
  const {is_teacher, follow_count, fans_count, praised_count} = own;
  // Lets the share link open the sheet that is rendered at the end of the card; the optional call
  // does nothing while no sheet is mounted.
  const sheet = useRef<AcademyShare>(null);
  // Both header links pass the login check first. Sharing then needs a certified florist as well:
  // anyone else is led to the certification, called without a kind.
  const link = (text: string, open: () => void) => (
    <Touch hitSlop={8} onPress={() => needLogin() && open()}>
      <Text style={[s.fs_12, s.c_9]}>{text}</Text>
    </Touch>
  );
  return (
    <TitledCard
      title="花艺师主页"
      right={
        <View style={[s.flexRow, {gap: 18}]}>
          {haveLimit('zuriv_edit_teacher_info') &&
            link('编辑资料', () => PushToPage('ZurIvEditUserPage', {callback: readOwn}))}
          {link('分享主页', () => (isOn(is_teacher) ? sheet.current?.show(ownFloristPage()) : toAuthHyTeacher()))}
        </View>
      }
    >
      <CountRow
        record={own}
        counts={[
          {
            label: '关注',
            value: follow_count,
            open: () => PushToPage('ZurIvMyFollowPage', {type: followType.FOLLOW, callback: readOwn}),
          },
          {
            label: '粉丝',
            value: fans_count,
            // The same page as for the followed ones; only the type turns the list round to the
            // followers.
            open: () => PushToPage('ZurIvMyFollowPage', {type: followType.PINK, callback: readOwn}),
          },
          {
            label: '获赞',
            value: praised_count,
            // Gets no callback, unlike the two follow lists, so opening the praise messages does
            // not hand over a way to reread the counts.
            open: () => PushToPage('ZurIvMessagePage', {pageType: HyMessageType.PRAISE}),
          },
        ]}
      />
      <AcademyShare ref={sheet} />
    </TitledCard>
  );
};

/** What a florist earned at the academy. */
export const HyTeacherIncomeCard = ({toAuthHyTeacher}: Props) => {
  // Only the certification flag comes from the member record. The amounts are passed in by
  // IncomeCard when it calls `figures`, where missing people or lessons read as 0人 and 0门.
  const {is_teacher} = useAcademyMember();
  return (
    <IncomeCard
      isCertified={isOn(is_teacher)}
      toAuth={toAuthHyTeacher}
      figures={({all_amount, all_people, all_lession}) => [
        ['合计收益', yuanOf(all_amount)],
        ['付费人数', `${all_people || 0}人`],
        ['收益课程', `${all_lession || 0}门`],
      ]}
    />
  );
};
