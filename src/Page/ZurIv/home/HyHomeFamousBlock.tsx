/*
 * Draws a white block with up to two tabs, one of teachers and one of organisations, each holding
 * a sideways row of cards. A tab exists only while its list has entries, and with both lists empty
 * nothing is drawn. The exported block builds the pages, remembers which tab was tapped and hides
 * the page that isn't chosen. Both rows hand their cards to the shared `Row`, which adds the way
 * to the full list. A teacher's card pushes its page directly, while an organisation's goes
 * through `openOrganisation` along with the caller's `callback`.
 */
import {ChevronRight, LayoutGrid} from 'lucide-react-native';
import {type ReactNode, useState} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {placeHolderHyOrgAvatarImage, zq_image_default_avatar_url} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import type {RouteName} from '../../../routes';
import * as s from '../../../style';
import {openOrganisation} from '../lesson/LessonTeacherCard';
import type {OrgRow} from '../organisation/api';
import type {FamousTeacher} from './api';

/**
 * The tile at the end appears from the fifth entry on; with exactly four there is none. It cuts
 * nothing off: a row draws every entry it is given.
 */
const FEW = 4;
/**
 * Counts may come as numbers, as texts or not at all: '12.7' becomes 12, and undefined becomes NaN
 * and then 0, so a card never reads NaN.
 */
const whole = (count: unknown) => Math.floor(Number(count)) || 0;

/** A row that scrolls sideways; a long one ends with the way to all. */
const Row = ({more, count, children}: {more: RouteName; count: number; children: ReactNode}) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
    {children}
    {count > FEW && (
      <Touch label="更多" onPress={() => PushToPage(more)} style={styles.more}>
        <LayoutGrid size={22} color={s.hyStyleColor} />
        <Text style={[s.fs_12, s.c_6]}>更多</Text>
      </Touch>
    )}
  </ScrollView>
);

/**
 * Cards are keyed by their place, so a missing or repeated id can't clash; when the list changes
 * order, React reuses the card at a place for whatever entry now stands there. The `||` gives the
 * default picture for an empty avatar text as well as for a missing one.
 */
const HyHomeTeacherRow = ({data}: {data: readonly FamousTeacher[]}) => (
  <Row more="ZurIvFamousTeacherPage" count={data.length}>
    {data.map(({member_id = '', teacher_id, member_avatar, teacher_name, fans_count, lession_count}, at) => (
      <Touch
        key={at}
        label={teacher_name}
        onPress={() => PushToPage('ZurIvTeacherPage', {memberId: member_id, teacher_id})}
        style={styles.teacher}
      >
        <PlaceholderImage url={member_avatar || zq_image_default_avatar_url} style={styles.avatar} />
        <Text numberOfLines={1} style={[s.fs_13, s.c_3]}>
          {teacher_name}
        </Text>
        <Text numberOfLines={1} style={[s.fs_10, s.c_9]}>
          粉丝{whole(fans_count)} | 课程{whole(lession_count)}
        </Text>
      </Touch>
    ))}
  </Row>
);

/**
 * The name may shrink, so a long one is cut to one line and leaves room for the arrow behind it.
 * `callback` is only passed on here; the row itself doesn't reload anything.
 */
const HyHomeOrgRow = ({data, callback}: {data: readonly OrgRow[]; callback: () => void}) => (
  <Row more="ZurIvOrganizationListPage" count={data.length}>
    {data.map(({org_id, org_cover, org_name, org_desc}, at) => (
      <Touch key={at} label={org_name} onPress={() => openOrganisation(org_id, callback)} style={styles.org}>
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
  </Row>
);

interface Props {
  teachers: readonly FamousTeacher[];
  orgs: readonly OrgRow[];
  /** An organisation's own page has changed something. */
  callback: () => void;
}
/** Who teaches in the academy. */
export const HyHomeFamousBlock = ({teachers, orgs, callback}: Props) => {
  // The place that was tapped last, which may lie beyond the pages there are now; drawing uses
  // `index` below instead.
  const [chosen, choose] = useState(0);
  // Built anew on each render, teachers first. Places follow what is there: without teachers the
  // organisations stand at 0.
  const pages: [title: string, page: ReactNode][] = [];
  if (teachers.length) pages.push(['名师堂', <HyHomeTeacherRow key="teachers" data={teachers} />]);
  if (orgs.length) pages.push(['花艺机构', <HyHomeOrgRow key="orgs" data={orgs} callback={callback} />]);
  // Has to stay below `useState`, since hooks must run on every render. It also keeps `index` from
  // becoming -1 when there are no pages.
  if (!pages.length) return null;
  // With the second tab chosen (1) and the teachers gone, one page is left and min(1, 0) shows
  // place 0. `chosen` stays 1, so the organisations are in front again once both lists are back.
  const index = Math.min(chosen, pages.length - 1);
  // Both pages stay mounted and the one not chosen gets `display: 'none'`, so a row keeps its
  // sideways position while the other is looked at.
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

/**
 * Cards have fixed widths because a sideways scrolling row has no width of its own to share out
 * among them.
 */
const styles = StyleSheet.create({
  block: {gap: 10, marginVertical: 8, paddingVertical: 12},
  divider: {width: 1, height: 14, marginHorizontal: 12, backgroundColor: '#DDDDDD'},
  row: {gap: 10, paddingHorizontal: 12},
  teacher: {...s.aCenter, width: 84, gap: 4},
  avatar: {width: 56, height: 56, borderRadius: 28},
  org: {...s.flexRow, width: 230, gap: 10, padding: 10, borderRadius: 10, backgroundColor: '#F6F8F7'},
  cover: {width: 52, height: 52, borderRadius: 8},
  more: {...s.center, width: 64, gap: 6, borderRadius: 10, backgroundColor: '#F6F8F7'},
});
