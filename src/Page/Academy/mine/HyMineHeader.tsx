/*
 * Draws the top of the member's academy page: the avatar, name and VIP badge, or a prompt to log
 * in, then three counters and sometimes a banner for the daily check-in. It keeps no state and
 * works everything out from `data` at each render. The login decides between member and prompt,
 * and whether `data` holds anything decides if certification and figures can be shown. Taps either
 * open a page, which gets `callback` to report changes, or run what the owner passed in.
 */
import {ChevronRight} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RetryLink} from '../../../Component/RetryLink';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, type HyUserCenter} from '../../../globals';
import {hy_image_default_avatar_url} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {academy_check_in_url} from '../../../host/settings';
import {WebViewType} from '../../../model/webPage';
import {needLogin, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {figureIn, isOn, keyValueNotNull} from '../../../util';
import {PushToWebPage} from '../../../webProjects';
import {HyMessageType} from '../messages/HyMessageType';
import {followType} from '../teacher/followType';

/**
 * `callback` is not run here but handed on to the pages that are opened, while `retry` and
 * `toAuth` are run by taps in this header.
 */
interface Props {
  /** Empty while nothing is known. */
  data: HyUserCenter;
  /** Reads it again; only where it could not be read. */
  retry?: () => void;
  /** Runs when a member who isn't certified wants to teach. */
  toAuth: () => void;
  /** Runs when something was changed that the page shows. */
  callback: () => void;
}

/** Who the member is in the academy, and how many follow it. */
export const HyMineHeader = ({data, retry, toAuth, callback}: Props) => {
  // With an empty `data` all four are undefined, which is why they are read below with optional
  // chaining or a fallback.
  const {member, teacher_info, is_teacher, vip} = data;
  // The fallback object keeps the destructuring from throwing for a member without `vip`.
  const {is_vip, limit_day} = (vip ?? {}) as {is_vip?: number; limit_day?: number};
  // Tells "not read yet" from "read, and not a teacher". Without it a certified florist would be
  // asked to get certified while the profile is still loading. It also keeps the retry link and
  // the certification line from appearing together, as one needs it false and the other true.
  const isKnown = keyValueNotNull(data);
  // Title, figure and way for each counter. The titles serve as React keys and must differ. The
  // ways run only after `needLogin` has agreed, so they need no check of their own. A missing
  // figure in a known profile is shown as 0.
  const counters: [title: string, count: unknown, open: () => void][] = [
    ['关注', data.follow_count, () => PushToPage('ZurIvMyFollowPage', {type: followType.FOLLOW, callback})],
    ['粉丝', data.fans_count, () => PushToPage('ZurIvMyFollowPage', {type: followType.PINK, callback})],
    ['获赞', data.praised_count, () => PushToPage('ZurIvMessagePage', {pageType: HyMessageType.PRAISE, callback})],
  ];
  // The VIP badge is there for everyone logged in, and only its colour tells the standing: it
  // turns gold when `is_vip` is on and `limit_day` is above 0. With `is_vip` on and `limit_day` 0
  // it stays grey. A certified florist's line is disabled and has no arrow, so `toAuth` can't run
  // for one. The name prefers the one used as a teacher over the member's.
  return (
    <View style={styles.head}>
      {AppIsLogin ? (
        <View style={[s.flexRow, s.aCenter, s.gap_12]}>
          <Touch label="个人资料" onPress={() => PushToPage('ZurIvEditUserPage', {callback})}>
            <PlaceholderImage url={member?.member_avatar || hy_image_default_avatar_url} style={styles.avatar} />
          </Touch>
          <View style={s.flex1}>
            <View style={[s.flexRow, s.aCenter, s.gap_8]}>
              <Text numberOfLines={1} style={[s.fs_18, s.fw_b, s.c_w, {flexShrink: 1}]}>
                {teacher_info?.teacher_name || member?.member_name}
              </Text>
              <Text style={[styles.badge, isOn(is_vip) && Number(limit_day) > 0 && styles.vip]}>VIP</Text>
            </View>
            {isKnown && (
              <Touch
                disabled={isOn(is_teacher)}
                onPress={toAuth}
                style={[s.flexRow, s.aCenter, {minHeight: 28}]}
                hitSlop={6}
              >
                <Text style={[s.fs_13, s.c_w]}>{isOn(is_teacher) ? '认证花艺师' : '去认证花艺师，开课赚收益'}</Text>
                {!isOn(is_teacher) && <ChevronRight size={14} color={s.colorW} />}
              </Touch>
            )}
            {retry && !isKnown && <RetryLink color={s.colorW} retry={retry} />}
          </View>
        </View>
      ) : (
        <Touch onPress={() => NativeApi.getLoginfo()} style={[s.flexRow, s.aCenter, s.gap_12]}>
          <PlaceholderImage url={hy_image_default_avatar_url} style={styles.avatar} />
          <Text style={[s.fs_18, s.fw_b, s.c_w]}>点击登录</Text>
        </Touch>
      )}
      <View style={[s.flexRow, s.mt_16]}>
        {counters.map(([title, count, open]) => (
          <Touch key={title} onPress={() => needLogin() && open()} style={[s.flex1, s.aCenter, {gap: 2}]}>
            <Text style={[s.fs_17, s.fw_b, s.c_w]}>{figureIn(isKnown && data, () => String(count || 0))}</Text>
            <Text style={[s.fs_12, s.c_w]}>{title}</Text>
          </Touch>
        ))}
      </View>
      {isOn(data.is_punch_show) && (
        <Touch
          onPress={() => PushToWebPage({url: academy_check_in_url, type: WebViewType.Type_ShowStatusBar})}
          style={s.mt_12}
        >
          <Gradient colors={['#FB4A3F', '#FF7A4D']} style={[s.flexRow, s.aCenter, styles.banner]}>
            <Text numberOfLines={1} style={[s.flex1, s.fs_14, s.fw_m, s.c_w]}>
              学花艺赚现金<Text style={s.fs_12}> | 最高750元红包</Text>
            </Text>
            <Text style={styles.pill}>去打卡 ›</Text>
          </Gradient>
        </Touch>
      )}
    </View>
  );
};

/**
 * The top padding starts from NavBarHeight, the same height the page keeps sticky, so the avatar
 * begins below the bar. In the name's row the text may shrink and `badge` may not, so a long name
 * is cut and the badge stays whole. `vip` holds just a background and must follow `badge` in the
 * style list to replace its grey.
 */
const styles = StyleSheet.create({
  head: {paddingHorizontal: 16, paddingTop: s.NavBarHeight + 4, paddingBottom: 14},
  avatar: {width: 60, height: 60, borderRadius: 30, borderWidth: 2, borderColor: s.colorW},
  badge: {
    flexShrink: 0,
    ...s.fs_10,
    ...s.fw_b,
    ...s.c_w,
    lineHeight: 16,
    paddingHorizontal: 6,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#00000038',
  },
  vip: {backgroundColor: '#E0A63B'},
  banner: {minHeight: 40, borderRadius: 10, paddingHorizontal: 12, gap: 8},
  pill: {
    ...s.fs_12,
    ...s.fw_m,
    color: '#A0461C',
    lineHeight: 24,
    paddingHorizontal: 10,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: '#FFE27A',
  },
});
