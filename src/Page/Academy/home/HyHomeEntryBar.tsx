/*
 * Draws a list of entries as a row that scrolls sideways, five to a screen's width. The data
 * decides which entries appear, in which order and with which icon, while the type code is matched
 * here to the page it opens. An empty list draws nothing.
 */
import {Image, ScrollView, StyleSheet, Text} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import {join_org_url} from '../../../host/settings';
import {WebViewType} from '../../../model/webPage';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {PushToWebPage} from '../../../webProjects';
import type {HyHomeEntry} from './api';

/** The codes of the entries. */
const HyHomeEntryType = {
  FloralArtCourse: 1,
  FamousTeacherHall: 2,
  Organization: 3,
  FloralLiveStreaming: 4,
  CertifiedEntry: 5,
  UploadLesson: 6,
} as const;
const REPLAYS = 3;
/**
 * Object keys are text, so the numeric codes become '1' to '6', and the tap turns type into text
 * as well: 5 and '5' open the same page. A code that is not listed finds no function, and the
 * optional call then makes the tap do nothing. An entry of a new type therefore shows up at once
 * but leads nowhere until it has a line here.
 */
const opens: Record<string, () => void> = {
  [HyHomeEntryType.FloralArtCourse]: () => PushToPage('ZurIvLessonListPage'),
  [HyHomeEntryType.FamousTeacherHall]: () => PushToPage('ZurIvFamousTeacherPage'),
  [HyHomeEntryType.Organization]: () => PushToPage('ZurIvOrganizationListPage'),
  [HyHomeEntryType.FloralLiveStreaming]: () => PushToPage('ZurIvPlayLivePage', {index: REPLAYS}),
  [HyHomeEntryType.CertifiedEntry]: () => PushToWebPage({url: join_org_url, type: WebViewType.Type_ShowStatusBar}),
  [HyHomeEntryType.UploadLesson]: () => PushToPage('ZurIvLessonUpLoadPage'),
};

/** The ways on from the academy's home. */
export const HyHomeEntryBar = ({data}: {data: readonly HyHomeEntry[]}) =>
  data.length ? (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={[s.bgc_w, styles.bar]}>
      {data.map(({type, icon, name}, at) => (
        <Touch key={at} onPress={() => opens[String(type)]?.()} style={styles.entry}>
          <Image source={{uri: icon || zq_image_default_url}} style={{width: 44, height: 44}} />
          <Text numberOfLines={1} maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_12, s.c_3]}>
            {name}
          </Text>
        </Touch>
      ))}
    </ScrollView>
  ) : null;

/**
 * Without flexGrow 0 a scroll view stretches into the free height of its parent. Each entry takes
 * a fifth of the screen, 75 at a width of 375, so a sixth is reached by scrolling.
 */
const styles = StyleSheet.create({
  bar: {flexGrow: 0},
  entry: {...s.aCenter, width: s.SCREEN_WIDTH / 5, gap: 6, paddingVertical: 12},
});
