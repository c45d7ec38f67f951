/*
 * Draws three ways into the academy for an organisation: a large card to the academy's home and
 * two small ones for uploading a video and publishing a class. A tap looks up the page for the
 * entry's action in routes and pushes it. The row has a fixed height, so the text is kept from
 * growing with the system's font setting.
 */
import {GraduationCap, type LucideIcon, UserRoundPlus, Video} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../../Component/Gradient';
import {Touch} from '../../../../Component/Touch';
import {PushToPage, type RouteName} from '../../../../navigation';
import * as s from '../../../../style';

/**
 * The values double as the keys of routes, so an entry can be given as a plain string such as
 * "upload" and still be checked by the type.
 */
export const OrgEntryAction = {HOME: 'hy_home', UPLOAD: 'upload', ENROLLMENT: 'enrollment'} as const;
type OrgEntryAction = (typeof OrgEntryAction)[keyof typeof OrgEntryAction];

/**
 * The Record type makes a missing route a compile error when an action is added.
 */
const routes: Record<OrgEntryAction, RouteName> = {
  hy_home: 'ZurIvPage',
  upload: 'ZurIvLessonUpLoadPage',
  enrollment: 'ZurIvPublishEnrollmentPage',
};
/** iPhones draw text of the same size smaller. */
const larger = s.isIOS() ? 2 : 0;

/**
 * Half the size as radius makes the box a circle, and the icon takes 55% of it: 41 gives an icon
 * of 22.55. The 1F appended to the colour is an alpha of about 12%, so the colour needs the
 * six-digit hex form.
 */
const Mark = ({Icon, color, size}: {Icon: LucideIcon; color: string; size: number}) => (
  <View style={[s.center, {width: size, height: size, borderRadius: size / 2, backgroundColor: `${color}1F`}]}>
    <Icon size={size * 0.55} color={color} />
  </View>
);

/**
 * Title and text each stay on one line and shrink to fit the space the mark leaves. On iOS they
 * start from 16 and 13, elsewhere from 14 and 11.
 */
const SmallEntry = ({
  title,
  text,
  action,
  Icon,
  color,
}: {
  title: string;
  text: string;
  action: OrgEntryAction;
  Icon: LucideIcon;
  color: string;
}) => (
  <Touch onPress={() => PushToPage(routes[action])} style={s.flex1}>
    <View style={[s.flexRow, s.aCenter, s.gap_8, s.flex1, styles.card, {paddingHorizontal: 10}]}>
      <View style={s.flex1}>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          maxFontSizeMultiplier={1}
          style={[s.c_3, s.fw_m, {fontSize: 14 + larger}]}
        >
          {title}
        </Text>
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          maxFontSizeMultiplier={1}
          style={[s.c_6, {fontSize: 11 + larger, marginTop: 4}]}
        >
          {text}
        </Text>
      </View>
      <Mark Icon={Icon} color={color} size={s.isIOS() ? 41 : 33} />
    </View>
  </Touch>
);

/** What an organisation does in the academy. */
export const OrgAcademyEntries = () => (
  <View style={[s.flexRow, s.gap_8, styles.row]}>
    <Touch onPress={() => PushToPage(routes.hy_home)} style={styles.large}>
      <Gradient colors={['#E4F7EE', '#FFFFFF']} angle={180} style={[s.flex1, s.center, styles.card, {gap: 6}]}>
        <Mark Icon={GraduationCap} color={s.hyStyleColor} size={s.isIOS() ? 46 : 38} />
        <Text maxFontSizeMultiplier={1} style={[s.c_3, s.fw_m, {fontSize: 15 + larger}]}>
          Zinquo学院
        </Text>
        <Text maxFontSizeMultiplier={1} style={[s.fs_12, s.ta_c, s.c_6]}>
          看看同行都在干些啥
        </Text>
        <View style={styles.button}>
          <Text style={[s.fs_13, {color: s.hyStyleColor}]}>去看看</Text>
        </View>
      </Gradient>
    </Touch>
    <View style={[s.flex1, s.gap_8]}>
      <SmallEntry title="上传教学视频" text="发布包花教程赚收益" action="upload" Icon={Video} color="#F28A32" />
      <SmallEntry title="发布招生" text="发布花艺专业培训" action="enrollment" Icon={UserRoundPlus} color="#4C88E8" />
    </View>
  </View>
);

/**
 * The large card takes 42% of the row, and the two small ones share the rest, one above the other
 * at equal height. The button's radius is half its height, which rounds its ends fully.
 */
const styles = StyleSheet.create({
  row: {height: 150, marginTop: 10, marginHorizontal: 10},
  large: {width: '42%'},
  card: {borderRadius: 10, backgroundColor: '#FFFFFF'},
  button: {
    ...s.center,
    height: 26,
    paddingHorizontal: 16,
    borderRadius: 13,
    borderWidth: 1,
    borderColor: s.hyStyleColor,
  },
});
