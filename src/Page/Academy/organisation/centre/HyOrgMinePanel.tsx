/*
 * Draws an organisation's own academy page: a head with its name, picture and counters, then the
 * entries to what it manages. The organisation's record, the member's short record of it and the
 * retry come in as props, so the panel requests nothing from the server itself. Its only state is
 * whether the member may switch identity, read from local storage after mounting. Without a login
 * the head becomes a login prompt, while the entries below stay the same.
 */
import {
  Ban,
  BookOpen,
  ChevronRight,
  CircleDollarSign,
  GraduationCap,
  Headset,
  Info,
  type LucideIcon,
  Percent,
  UserRound,
  UsersRound,
} from 'lucide-react-native';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../../Component/Living';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {RetryLink} from '../../../../Component/RetryLink';
import {Touch} from '../../../../Component/Touch';
import {AppIsLogin, type HyUserCenter, hy_org_id} from '../../../../globals';
import {hy_image_default_avatar_url, zq_image_default_url} from '../../../../host/images';
import {recall} from '../../../../host/LocalStorage';
import {NativeApi} from '../../../../host/NativeApi';
import {hy_static_oss_url} from '../../../../host/settings';
import {NEW_ZQ_USER_TYPE} from '../../../../host/storageKeys';
import {itemType, managerType, type OrganisationRecord} from '../../../../model/academy';
import {needLogin, PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {figureIn, keyValueNotNull} from '../../../../util';
import {followType} from '../../teacher/followType';

/**
 * A tuple, so that both tables below can be mapped in order; the title doubles as the React key
 * and must stay unique within its table.
 */
type Entry = [title: string, Icon: LucideIcon, open: () => void];
/**
 * The four share the width equally in one row, so a further entry narrows them all.
 */
const areas: Entry[] = [
  ['招生管理', GraduationCap, () => PushToPage('ZurIvRecruitManagerPage')],
  ['学员管理', UsersRound, () => PushToPage('ZurIvStudentManagerPage', {type: managerType.STUDENT})],
  ['花艺师管理', UserRound, () => PushToPage('ZurIvTeacherManagerPage')],
  ['课程管理', BookOpen, () => PushToPage('ZurIvLessonManagerPage')],
];
/**
 * Drawn as full-width rows. The blacklist opens the same page as the learners above, told apart
 * only by its type.
 */
const functions: Entry[] = [
  ['收益提现', CircleDollarSign, () => PushToPage('ZurIvMyIncomePage')],
  ['黑名单管理', Ban, () => PushToPage('ZurIvStudentManagerPage', {type: managerType.BLACK})],
  ['课程分成设置', Percent, () => PushToPage('ZurIvOrgCourseCommissionPage')],
  ['在线客服', Headset, () => PushToPage('AddFeedbackPage', {isZurIv: true})],
  ['关于我们', Info, () => PushToPage('ZurIvAboutUsPage')],
];

interface Props {
  /** Empty while nothing is known. */
  data: OrganisationRecord;
  /** Name and picture, as the academy's record of the member has them. */
  own: HyUserCenter['org_info'];
  /** Reads `data` again; only where it could not be read. */
  retry?: () => void;
}

/** Who the organisation is, how it grows, and the way to everything that it runs. */
export class HyOrgMinePanel extends Living<Props, {isOlder: boolean}> {
  /**
   * Starts as false, so the switch button stays hidden until the stored type has been read.
   */
  state = {isOlder: false};

  async componentDidMount() {
    // Only the exact stored value 'OLDER' brings up the switch; a missing or different value
    // leaves it hidden. It is read once per mount, so a later change in storage shows after the
    // next mount.
    const type = await this.latest('type', recall(NEW_ZQ_USER_TYPE));
    this.setState({isOlder: type === 'OLDER'});
  }

  /**
   * The picture comes first and is positioned absolutely: it takes no room in the layout, the head
   * is painted over it, and it scrolls along with the content. The white block of areas covers
   * whatever reaches below the head.
   */
  render() {
    return (
      <ScrollView contentContainerStyle={{paddingBottom: 16}}>
        <Image source={{uri: `${hy_static_oss_url}hy_userCenter_bg.png`}} style={styles.ground} />
        <View style={styles.head}>{AppIsLogin ? this.renderOrganisation() : renderLogin()}</View>
        <View style={[s.flexRow, styles.areas]}>
          {areas.map(([title, Icon, open]) => (
            <Touch key={title} onPress={open} style={[s.flex1, s.aCenter, s.gap_8]}>
              <Icon size={30} color={this.theme.color} strokeWidth={1.7} />
              <Text maxFontSizeMultiplier={1} style={[s.fs_13, s.ta_c, s.c_3]}>
                {title}
              </Text>
            </Touch>
          ))}
        </View>
        <View style={styles.functions}>
          {functions.map(([title, Icon, open]) => (
            <Touch key={title} onPress={open} style={[s.flexRow, s.aCenter, s.gap_12, styles.row]}>
              <Icon size={22} color={s.color6} strokeWidth={1.7} />
              <Text style={[s.flex1, s.fs_15, s.c_3]}>{title}</Text>
              <ChevronRight size={17} color={s.color9} />
            </Touch>
          ))}
        </View>
      </ScrollView>
    );
  }

  /**
   * Name and picture come from `own`, the counters from `data`. The two may arrive at different
   * times, so each part has its own fallback: a default picture, an empty name, or figures marked
   * as unknown.
   */
  private renderOrganisation() {
    const {data, own, retry} = this.props;
    // Tells an unread record from one with nothing to count. While it is unknown, figureIn is
    // given false instead of the record; once known, a missing count is written as 0. The retry
    // link needs both a retry and an unknown record, so it never stands beside known figures.
    const isKnown = keyValueNotNull(data);
    // The counts keep the type unknown because they are only turned into text. The handlers read
    // hy_org_id when pressed, not when the list is built, and each runs only after needLogin
    // agrees.
    const counters: [title: string, count: unknown, open: () => void][] = [
      ['粉丝', data.fans_count, () => PushToPage('ZurIvMyFollowPage', {type: followType.PINK})],
      ['课程', data.lession_count, () => PushToPage('ZurIvLessonManagerPage', {org_id: hy_org_id})],
      [
        '在招',
        data.recruit_count,
        () => PushToPage('ZurIvRecruitManagerPage', {type: itemType.ENROLLMENT_IN_PROGRESS}),
      ],
    ];
    // The avatar and the name lead to different pages: the picture to its own page, the name to
    // the organisation's main page. The name may shrink, which keeps the arrow beside a long one.
    return (
      <View style={[s.flexRow, s.aCenter, s.gap_12]}>
        <Touch label="机构头像" onPress={() => PushToPage('ZurIvOrganizationAvatarPage')}>
          <PlaceholderImage url={own?.org_avatar || zq_image_default_url} style={styles.avatar} />
        </Touch>
        <View style={[s.flex1, s.gap_4]}>
          <Touch
            onPress={() => PushToPage('ZurIvOrganizationMainPage', {org_id: hy_org_id})}
            style={[s.flexRow, s.aCenter, {minHeight: 32}]}
          >
            <Text numberOfLines={1} style={[s.fs_18, s.fw_b, s.c_w, {flexShrink: 1}]}>
              {own?.org_name ?? ''}
            </Text>
            <ChevronRight size={18} color={s.colorW} />
          </Touch>
          <View style={[s.flexRow, s.flexWrap, {columnGap: 18}]}>
            {counters.map(([title, count, open]) => (
              <Touch key={title} hitSlop={8} onPress={() => needLogin() && open()}>
                <Text style={[s.fs_13, s.c_w]}>
                  {title} <Text style={s.fw_b}>{figureIn(isKnown && data, () => String(count || 0))}</Text>
                </Text>
              </Touch>
            ))}
            {retry && !isKnown && <RetryLink color={s.colorW} retry={retry} />}
          </View>
        </View>
        {this.state.isOlder && (
          <Touch onPress={() => PushToPage('ZurIvIdentifyChangePage')} style={styles.badge}>
            <Text style={[s.fs_12, s.c_w]}>切换身份</Text>
          </Touch>
        )}
      </View>
    );
  }
}

/**
 * Takes the head's place without a login. It needs nothing from the props, so it stands outside
 * the class; it is defined below it, which works because it is called only during rendering.
 */
const renderLogin = () => (
  <Touch onPress={() => NativeApi.getLoginfo()} style={[s.flexRow, s.aCenter, s.gap_12]}>
    <PlaceholderImage url={hy_image_default_avatar_url} style={styles.avatar} />
    <Text style={[s.fs_18, s.fw_b, s.c_w]}>点击登录</Text>
  </Touch>
);

/**
 * Keeps the picture's ratio of 267 to 375 at any screen width and adds the status bar's height: a
 * width of 390 gives 277.68, rounded to 278, plus the bar.
 */
const HEAD = Math.round((s.SCREEN_WIDTH * 267) / 375) + s.StatusBarHeight;
/**
 * Some sizes belong together. The avatar's radius is half its 64 and the badge's is half its 28.
 * The badge's right margin of -16 cancels the head's padding of 16, so that its straight side
 * meets the screen's edge. The head's top padding leaves room for the bar that floats above the
 * panel.
 */
const styles = StyleSheet.create({
  ground: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: HEAD},
  head: {paddingTop: s.NavBarHeight + 12, paddingHorizontal: 16, paddingBottom: 20},
  avatar: {width: 64, height: 64, borderRadius: 32, borderWidth: 2, borderColor: s.colorW},
  badge: {
    ...s.center,
    height: 28,
    paddingHorizontal: 12,
    marginRight: -16,
    borderTopLeftRadius: 14,
    borderBottomLeftRadius: 14,
    backgroundColor: '#00000038',
  },
  areas: {...s.bgc_w, paddingVertical: 20, borderTopLeftRadius: 14, borderTopRightRadius: 14},
  functions: {...s.bgc_w, borderTopWidth: 10, borderTopColor: s.colorBg},
  row: {...s.border_b, height: 66, paddingHorizontal: 16},
});
