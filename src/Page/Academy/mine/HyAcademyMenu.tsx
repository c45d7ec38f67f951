/*
 * Lists the member's own settings and pages in a drawer that its owner opens through a ref with
 * `_show`. The rows are built by `entries` at each render from the profile in the props and two
 * flags in the state, and filtered by `shows`. A pressed row closes the drawer first and acts
 * afterwards, with a login check for rows meant for members. The renewal flag is read on mounting
 * and at each opening, the flag for changing identity at each opening.
 */
import {ChevronRight} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {SideDrawer} from '../../../Component/SideDrawer';
import {Toggle} from '../../../Component/Toggle';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, HyIsSH, type HyUserCenter, isSubAccount} from '../../../globals';
import {recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {NEW_ZQ_USER_TYPE} from '../../../host/storageKeys';
import {ArticleType} from '../../../model/academy';
import type {UserType} from '../../../model/userType';
import {haveLimit, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {endRenewal, renewsItself} from '../profile/renewal';

/**
 * One row of the menu. The title is also its React key, so no two rows shown together may have the
 * same one.
 */
interface Entry {
  title: string;
  /** Only for members: a visitor is led to the login. */
  isMembers?: boolean;
  /** Set apart from what stands above it. */
  isApart?: boolean;
  /**
   * Left out means shown; only a false value removes the row.
   */
  shows?: boolean;
  /**
   * An empty text draws nothing.
   */
  note?: string;
  /** In place of the arrow. */
  right?: ReactNode;
  /**
   * A row without it merely closes the drawer when its words are pressed, as the one with the
   * toggle does.
   */
  open?: () => void;
}
interface Props {
  data: HyUserCenter;
  /** Runs when the profile was changed. */
  callback: () => void;
}

/** The member's own things in the academy, in a panel from the right. */
export class HyAcademyMenu extends Acting<Props, {isOpenMonthPay: boolean; isOlder: boolean}> {
  state = {isOpenMonthPay: false, isOlder: false};
  private drawer = createRef<SideDrawer>();

  componentDidMount() {
    void this.readRenewal();
  }
  private readRenewal = async () => {
    // Undefined means there is no answer to go by, and the toggle stays as it was.
    const renews = await this.latest('renewal', renewsItself());
    if (renews !== undefined) this.setState({isOpenMonthPay: renews});
  };

  _show = async (): Promise<void> => {
    // The automatic renewal may have been ended elsewhere, or another member has logged in.
    void this.readRenewal();
    // Awaited before the drawer opens, so that the row 切换身份 is already there or gone when the
    // panel slides in. The renewal above is not awaited and may move the toggle a little later.
    const type = await this.latest('type', recall<UserType>(NEW_ZQ_USER_TYPE));
    this.setState({isOlder: type === 'OLDER'});
    this.drawer.current?.show();
  };
  _hide = (): void => this.drawer.current?.hide();

  private turnMonthPay = () => {
    // The toggle stands beside the row's touchable, not inside it, so the check in `press` does
    // not cover it and a visitor has to be caught here.
    if (!AppIsLogin) return this.drawer.current?.hide(() => this.after(0.5, () => NativeApi.getLoginfo()));
    // The toggle shows the state and is not moved by the tap itself. Ending the renewal turns it
    // off only once `endRenewal` runs its callback; turning it on leads to the page where VIP is
    // bought, which gets `readRenewal` to bring the toggle up to date.
    if (this.state.isOpenMonthPay) void this.write(endRenewal(() => this.setState({isOpenMonthPay: false})));
    else this.drawer.current?.hide(() => PushToPage('ZurIvVipOpenPage', {callback: this.readRenewal}));
  };

  private quit = () => {
    // The profile may still be empty, hence the fallback object. Without a name the question
    // speaks of 机构 in general.
    const {org_name} = this.props.data.member ?? {};
    void this.write({
      path: 'hy_org_recruit_quit_org',
      question: {
        title: '',
        text: `确认退出${org_name ? `「${org_name}」` : '机构'}吗？\n已转给机构的课程仍归机构，收益按原比例计算。`,
      },
      says: '已退出机构',
      reload: this.props.callback,
    });
  };

  private press = ({isMembers, open}: Entry) =>
    this.drawer.current?.hide(() => {
      // The login is looked at after the drawer has closed, and a visitor's tap ends at the login
      // instead of at `open`.
      if (!isMembers || AppIsLogin) open?.();
      else this.after(0.1, () => NativeApi.getLoginfo());
    });

  private entries(): Entry[] {
    const {data, callback} = this.props;
    const {member} = data;
    const {isOpenMonthPay, isOlder} = this.state;
    // Makes a row that opens an article, with `title` as both the row's label and the page's
    // title. Two rows below spread the result and then replace `title`: this changes only the
    // label, since `open` has already captured the longer one for the page. The overriding `title`
    // must therefore come after the spread.
    const article = (title: string, type: ArticleType) => ({
      title,
      open: () => PushToPage('ZurIvArticlePage', {type, title}),
    });
    // The order here is the order on screen. A missing `org_id` becomes NaN, which is not above 0,
    // so the row for leaving an organisation stays away until the profile names one.
    return [
      {title: '个人资料', isMembers: true, open: () => PushToPage('ZurIvEditUserPage', {callback})},
      {
        title: '我的收益',
        isMembers: true,
        shows: isOn(data.is_teacher) && haveLimit('hy_teacher'),
        open: () => PushToPage('ZurIvMyIncomePage'),
      },
      {
        title: '退出机构',
        isMembers: true,
        note: String(member?.org_name ?? ''),
        shows: Number(member?.org_id) > 0 && !isSubAccount,
        open: this.quit,
      },
      {
        title: 'VIP连续包月',
        isMembers: true,
        isApart: true,
        right: <Toggle label="VIP连续包月" on={isOpenMonthPay} onChange={this.turnMonthPay} />,
      },
      {title: '播放设置', isApart: true, open: () => PushToPage('ZurIvVideoSetPage')},
      {title: '在线客服', isMembers: true, open: () => PushToPage('AddFeedbackPage', {isZurIv: true})},
      {title: '常见问题', open: () => PushToPage('ZurIvHelpPage')},
      article('审核制度', ArticleType.AUDIT_ART),
      {...article('Zinquo学院简介', ArticleType.INTRODUCTION), title: '学院简介'},
      {...article('VIP会员服务协议', ArticleType.VIP_POL), title: '会员服务协议'},
      {title: '权益恢复', shows: HyIsSH, open: () => PushToPage('ZurIvRightsAndInterestsPage')},
      {title: '关于我们', open: () => PushToPage('ZurIvAboutUsPage')},
      {
        title: '切换身份',
        isMembers: true,
        isApart: true,
        shows: isOlder,
        note: '学员/花艺师',
        // Offered only when the type stored on the device was OLDER at the last opening.
        open: () => PushToPage('ZurIvIdentifyChangePage'),
      },
    ];
  }

  render() {
    return (
      <SideDrawer ref={this.drawer} width={288}>
        <ScrollView contentContainerStyle={styles.list}>
          {this.entries()
            .filter(({shows = true}) => shows)
            .map(entry => (
              <View key={entry.title} style={[s.flexRow, s.aCenter, styles.row, entry.isApart && styles.apart]}>
                <Touch onPress={() => this.press(entry)} style={[s.flexRow, s.aCenter, s.gap_8, s.flex1, styles.words]}>
                  <Text style={[s.flex1, s.fs_15, s.c_3]}>{entry.title}</Text>
                  {!!entry.note && <Text style={[s.fs_13, s.c_9]}>{entry.note}</Text>}
                  {!entry.right && <ChevronRight size={16} color={s.color9} />}
                </Touch>
                {entry.right}
              </View>
            ))}
        </ScrollView>
      </SideDrawer>
    );
  }
}

/**
 * `apart` draws its gap as a thick top border in the page's ground colour.
 */
const styles = StyleSheet.create({
  list: {paddingTop: 44, paddingBottom: 24 + s.BottomInset},
  row: {paddingHorizontal: 16},
  words: {minHeight: 52},
  apart: {borderTopWidth: 10, borderTopColor: s.colorBg},
});
