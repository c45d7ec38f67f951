/*
 * Draws the head of an organisation's home and guards the ways out of it. A tap on the avatar, the
 * name or a count passes the login first, then the certification, and then opens its page. Sharing
 * has a check of its own, after which the poster modal hands the chosen target to `shareTo`. The
 * store supplies what is drawn, while the checks also read login globals at the moment of the tap.
 * One confirm dialog serves the questions of both paths.
 */
import {ChevronRight, Share2} from 'lucide-react-native';
import {Component, createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {ConfirmDialog} from '../../../Component/ConfirmDialog';
import {ArticleShareType, SharePosterModal} from '../../../Component/SharePosterModal';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, AppLoginInfo, HyUserCenterData, hy_org_id} from '../../../globals';
import {Event_ToMainPage, emit} from '../../../host/events';
import {hy_org_default_avatar_url, placeHolderHyOrgAvatarImage, zq_image_default_url} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {HyH5Url, HyOrginalId} from '../../../host/settings';
import {WaitToDo} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import {checkImageAvailability} from '../../../services/media';
import type {RootState} from '../../../store';
import {
  aCenter,
  c_w,
  center,
  colorW,
  flex1,
  flexRow,
  fs_12,
  fs_13,
  fs_18,
  fw_b,
  gap_4,
  gap_12,
  isIOS,
} from '../../../style';
import {isOn} from '../../../util';
import {HY_Mini_Program_OrgHome} from '../../../webProjects';

export const OrgHomeAction = {
  ORG_HOME: 'org_home',
  TEACHER: 'org_teacher',
  COURSE: 'org_course',
  STUDENT: 'org_student',
} as const;
/**
 * The union of the values above. The table in `_onPress` is a Record over it, so a new action does
 * not compile until it has a way to open.
 */
type OrgHomeAction = (typeof OrgHomeAction)[keyof typeof OrgHomeAction];

interface Organisation {
  org?: {org_id?: string | number; org_name?: string; org_cover?: string; audit_status?: string | number};
  teacher_count?: number | string;
  student_count?: number | string;
  lession_count?: number | string;
}
/**
 * The cast checks nothing at run time: the record and each count may be missing, and counts may be
 * numbers or strings.
 */
const fromStore = ({user, hyUser}: RootState) => ({
  loginState: user.loginState,
  orgInfo: hyUser.orgInfo as Organisation,
});
type Props = ReturnType<typeof fromStore>;

const isRealNameVerified = () => (isIOS() ? isOn(AppLoginInfo?.renzheng_sf) : !!AppLoginInfo?.renzheng_sf);

/** The organisation at the top of its home: who it is, how it grows, and the way to its certification. */
class HeaderCard extends Component<Props> {
  private dialog = createRef<ConfirmDialog>();
  private targets = createRef<SharePosterModal>();

  /**
   * Once the record is there, its `audit_status` decides alone, whatever id the login has. Without
   * a record, an id of '37' gives 37 > 0 and counts as certified, while no id gives 0 and does
   * not.
   */
  private get isCertified() {
    const {org} = this.props.orgInfo;
    // Until the organisation's record is there, the login tells.
    return org ? isOn(org.audit_status) : Number(hy_org_id || AppLoginInfo?.hy_org_id || 0) > 0;
  }

  /**
   * The login has to be checked first, as the later checks rest on the member's data; a visitor
   * would otherwise be asked for a certification. A tap that is stopped here is not resumed
   * afterwards.
   */
  private _onPress = (key: OrgHomeAction) => {
    if (!AppIsLogin) return NativeApi.getLoginfo();
    if (!this.isCertified) return this._toAuth();
    // Built on each tap, so the id comes from the current props. The certification can rest on the
    // login's id while the record is still absent, hence the empty fallback for `org_id`.
    const open: Record<OrgHomeAction, () => void> = {
      org_home: () => PushToPage('ZurIvOrganizationMainPage', {org_id: this.props.orgInfo.org?.org_id ?? ''}),
      org_teacher: () => PushToPage('ZurIvTeacherManagerPage'),
      org_student: () => PushToPage('ZurIvStudentManagerPage'),
      // The courses are a main tab, not a page to push; its index counts from 0, so 1 is the
      // second.
      org_course: () => emit(Event_ToMainPage, {index: 1}),
    };
    open[key]();
  };

  /**
   * Title and button are set before each showing because the dialog is shared; without that it
   * would keep the words of the previous question. `next` is what follows when the member agrees.
   */
  private askFor(title: string, okText: string, content: string, next: () => void) {
    this.dialog.current?._setTitle(title);
    this.dialog.current?._setOkText(okText);
    this.dialog.current?._show(content, next);
  }
  private askForRealName = (content: string) =>
    this.askFor('您尚未完成实名认证', '去实名认证', content, () =>
      PushToPage('V1AuthenticationPage', {status_type: '0'}),
    );
  private register = () => PushToPage('ZurIvRegisterOrgPage');
  /**
   * Real-name verification comes before the organisation's registration. Whoever has it goes
   * straight to the registration, without a dialog.
   */
  private _toAuth = () => {
    if (isRealNameVerified()) this.register();
    else this.askForRealName('只有实名认证与培训机构认证\n通过后才可以发布招生哦');
  };

  /** Only certified organisations have a home to share. */
  private _canApply(): boolean {
    // Certification alone returns true. The other branches each start their own remedy, the login
    // or one of two dialogs, and fall through to false. `is_org_auth` must be the number 1, as
    // `===` does not accept the string '1'; `isCertified` is then still asked.
    if (!AppIsLogin) NativeApi.getLoginfo();
    else if (HyUserCenterData?.is_org_auth === 1 || this.isCertified) return true;
    else if (isRealNameVerified())
      this.askFor('未通过机构认证', '去认证', '只有通过培训机构认证后才可以分享哦', this.register);
    else this.askForRealName('只有通过实名认证与培训机构认证\n后才可以分享哦');
    return false;
  }
  private _shareLink = () => {
    if (this._canApply()) this.targets.current?._onlyShow(this.shareTo);
  };
  private shareTo = async (target: ArticleShareType) => {
    // Sharing takes its data from the user centre's global, not from the `orgInfo` that is drawn.
    const {org_name, org_id = '', org_avatar} = HyUserCenterData?.org_info ?? {};
    const title = `「${org_name || 'Zinquo学院'}」的机构主页`;
    const path = HY_Mini_Program_OrgHome(org_id);
    // The same path serves twice: alone inside the mini program, and behind the web host as a page
    // address.
    const page = HyH5Url + path;
    const picture = org_avatar || zq_image_default_url;
    // Checked before the target is looked at, so neither way of sharing reaches the host with a
    // picture that failed to load.
    if (!(await checkImageAvailability(picture))) return WaitToDo('分享图片加载失败');
    // WeChat gets a mini program card and leaves here; the remaining targets get a plain link.
    if (target === ArticleShareType.TYPE_WECHAT)
      return NativeApi.shareMiniProgram(HyOrginalId, path, picture, page, title, '');
    // For Weibo the text repeats the title and adds the address on a second line; for other
    // targets it stays empty.
    const text = target === ArticleShareType.TYPE_WEIBO ? `${title}\n${page}` : '';
    NativeApi.shareLinkWithUrl(page, picture, target, title, text);
  };

  /**
   * A missing count, an empty string and 0 all show as '0', while a visitor sees '-'. The tap goes
   * through the same checks as the name.
   */
  private drawCount = (name: string, key: OrgHomeAction, count?: number | string) => (
    <Touch label={name} onPress={() => this._onPress(key)} style={[flexRow, aCenter, gap_4, styles.count]}>
      <Text style={[fs_13, c_w]}>{name}</Text>
      <Text style={[fs_13, fw_b, c_w]}>{this.props.loginState ? count || '0' : '-'}</Text>
    </Touch>
  );

  render() {
    const {loginState, orgInfo} = this.props;
    const {org} = orgInfo;
    // Without certification the name gives way to an invitation. Its tap needs no handler of its
    // own: `toHome` runs into the certification check in `_onPress` and ends in `_toAuth`.
    const name = this.isCertified ? org?.org_name || '-' : '去认证成为培训机构';
    const toHome = () => this._onPress(OrgHomeAction.ORG_HOME);
    return (
      <View style={[flexRow, aCenter, gap_12, styles.card]}>
        <Touch label="机构主页" onPress={toHome}>
          <Image
            source={{uri: (loginState && org?.org_cover) || hy_org_default_avatar_url}}
            defaultSource={placeHolderHyOrgAvatarImage}
            style={styles.avatar}
          />
        </Touch>
        <View style={flex1}>
          <Touch onPress={toHome} style={[flexRow, aCenter, styles.name]}>
            <Text numberOfLines={1} style={[fs_18, fw_b, c_w, {flexShrink: 1}]}>
              {loginState ? name : '登录/注册'}
            </Text>
            <ChevronRight size={18} color={colorW} />
          </Touch>
          <View style={[flexRow, aCenter]}>
            {this.drawCount('花艺师', OrgHomeAction.TEACHER, orgInfo.teacher_count)}
            <View style={styles.bar} />
            {this.drawCount('学员', OrgHomeAction.STUDENT, orgInfo.student_count)}
            <View style={styles.bar} />
            {this.drawCount('课程', OrgHomeAction.COURSE, orgInfo.lession_count)}
          </View>
        </View>
        {loginState && (
          <Touch label="分享" onPress={this._shareLink} style={[center, styles.share]}>
            <Share2 size={18} color={colorW} />
            <Text style={[fs_12, c_w]}>分享</Text>
          </Touch>
        )}
        <ConfirmDialog ref={this.dialog} />
        <SharePosterModal ref={this.targets} />
      </View>
    );
  }
}
export const OrgHomeHeaderCard = connect(fromStore)(HeaderCard);

const styles = StyleSheet.create({
  card: {paddingHorizontal: 16, paddingVertical: 10},
  avatar: {width: 60, height: 60, borderRadius: 30, borderWidth: 2, borderColor: '#FFFFFF', backgroundColor: '#F2F2F4'},
  name: {minHeight: 36},
  count: {minHeight: 36},
  bar: {width: 1, height: 10, marginHorizontal: 8, backgroundColor: '#FFFFFF80'},
  share: {width: 44, minHeight: 44, gap: 3},
});
