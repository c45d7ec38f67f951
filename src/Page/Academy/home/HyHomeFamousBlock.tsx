/*
 * Shows teachers and organisations as two tabs of one block, each a strip of tiles with a way to
 * the full list. A kind without rows gets no tab, and without either kind the block vanishes. The
 * only state is the place of the chosen tab; the rows come from the parent, which also gives the
 * callback that is handed on when an organisation is opened.
 */
import {ChevronRight} from 'lucide-react-native';
import {type ReactNode, useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {placeHolderHyOrgAvatarImage} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {openOrganisation} from '../lesson/LessonTeacherCard';
import type {OrgRow} from '../organisation/api';
import {FloristTile, Strip} from '../Strip';
import type {FamousTeacher} from './api';

/**
 * Takes counts that arrive as text or not at all: '12' gives 12 and 12.7 gives 12, while undefined
 * becomes NaN and then 0, so the tile never shows NaN.
 */
const whole = (count: unknown) => Math.floor(Number(count)) || 0;

const HyHomeTeacherRow = ({data}: {data: readonly FamousTeacher[]}) => (
  <Strip count={data.length} onMore={() => PushToPage('ZurIvFamousTeacherPage')}>
    {data.map((florist, at) => (
      <FloristTile key={at} data={florist}>
        <Text numberOfLines={1} style={[s.fs_11, s.c_9]}>
          粉丝{whole(florist.fans_count)} | 课程{whole(florist.lession_count)}
        </Text>
      </FloristTile>
    ))}
  </Strip>
);

const HyHomeOrgRow = ({data, callback}: {data: readonly OrgRow[]; callback: () => void}) => (
  <Strip count={data.length} onMore={() => PushToPage('ZurIvOrganizationListPage')}>
    {data.map(({org_id, org_cover, org_name, org_desc}, at) => (
      <Touch key={at} onPress={() => openOrganisation(org_id, callback)} style={styles.org}>
        <PlaceholderImage url={org_cover} image={placeHolderHyOrgAvatarImage} style={styles.cover} />
        <View style={[s.flex1, {gap: 4}]}>
          <View style={[s.flexRow, s.aCenter]}>
            <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_3, {flexShrink: 1}]}>
              {org_name}
            </Text>
            <ChevronRight size={14} color={s.color9} />
          </View>
          <Text numberOfLines={3} style={[s.fs_12, s.c_9, {lineHeight: 17}]}>
            {org_desc}
          </Text>
        </View>
      </Touch>
    ))}
  </Strip>
);

interface Props {
  teachers: readonly FamousTeacher[];
  orgs: readonly OrgRow[];
  /** Runs when an organisation's own page has changed something. */
  callback: () => void;
}
/** Who teaches in the academy. */
export const HyHomeFamousBlock = ({teachers, orgs, callback}: Props) => {
  const [chosen, choose] = useState(0);
  // Holds only the kinds that have rows, so a tab's place is not fixed: organisations stand at 1
  // beside teachers, but at 0 when there are none.
  const pages: [title: string, page: ReactNode][] = [];
  if (teachers.length) pages.push(['名师堂', <HyHomeTeacherRow key="teachers" data={teachers} />]);
  if (orgs.length) pages.push(['花艺机构', <HyHomeOrgRow key="orgs" data={orgs} callback={callback} />]);
  // This must stay below useState, since React needs the same hooks to run on every render, also
  // when there is nothing to show yet.
  if (!pages.length) return null;
  // A reload can take a tab away while the second one is chosen: chosen 1 with one page left gives
  // 0. The choice itself is not changed, so the second tab is on show again as soon as both kinds
  // have rows.
  const index = Math.min(chosen, pages.length - 1);
  // Both strips are rendered and the one not chosen is only hidden, so switching tabs does not
  // build a strip anew. The titles serve as keys because they stay with their kind when its place
  // changes.
  return (
    <View style={[s.bgc_w, styles.block]}>
      <View accessibilityRole="tablist" style={[s.flexRow, s.aCenter, s.ph_12]}>
        {pages.map(([title], at) => (
          <View key={title} style={[s.flexRow, s.aCenter]}>
            {at > 0 && <View style={styles.divider} />}
            <Touch role="tab" selected={at === index} quick hitSlop={8} onPress={() => choose(at)}>
              <Text style={at === index ? [s.fs_17, s.fw_m, s.c_3] : [s.fs_14, s.c_9]}>{title}</Text>
            </Touch>
          </View>
        ))}
      </View>
      {pages.map(([title, page], at) => (
        <View key={title} style={at !== index && {display: 'none'}}>
          {page}
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  block: {gap: 10, marginVertical: 8, paddingVertical: 12},
  divider: {width: 1, height: 14, marginHorizontal: 12, backgroundColor: '#DDDDDD'},
  org: {...s.flexRow, width: 230, gap: 10, padding: 10, borderRadius: 10, backgroundColor: '#F6F8F7'},
  cover: {width: 52, height: 52, borderRadius: 8},
});
