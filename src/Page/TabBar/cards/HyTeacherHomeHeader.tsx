/*
 * Draws a florist's avatar, name, figures and short text, and leads from them to editing, follow
 * lists and sharing. Handlers are wrapped by `tap`, which sends visitors to the login instead. The
 * member shown comes from the store and is requested on mounting if missing; some pages get the
 * same request as a callback. Sharing opens a sheet that returns the chosen target to `shareTo`,
 * which works from the user centre's global and not from the props.
 */
import {ChevronRight, Share2, SquarePen} from 'lucide-react-native';
import {Component, createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {HyShareOperateModal, ShareModalType} from '../../../Component/HyShareOperateModal';
import {ShareType} from '../../../Component/ShareModal';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, HyUserCenterData} from '../../../globals';
import {hy_image_default_avatar_url, placeHolderImage} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {HyH5Url, HyOrginalId, zq_web_url} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {haveLimit, PushToPage} from '../../../navigation';
import {checkImageAvailability} from '../../../services/media';
import type {Dispatch, RootState} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import {aCenter, c_w, center, colorW, flex1, flexRow, fs_12, fs_13, fs_18, fw_b, gap_4, gap_12} from '../../../style';
import {keyValueNotNull} from '../../../util';
import {TeacherCenter} from '../../../webProjects';

/** The host's codes for the places that a link goes to. */
const linkTargets: Partial<Record<ShareType, string>> = {
  [ShareType.TYPE_Moments]: '2',
  [ShareType.TYPE_QQ]: '4',
  [ShareType.TYPE_WEIBO]: '5',
};
const FOLLOWS = 0;
const FANS = 1;
/**
 * Not a third kind of follow list: it goes to the message page as `pageType`, while the two above
 * are the `type` of the follow page.
 */
const LIKES = 2;

const fromStore = ({user, hyUser}: RootState) => ({loginState: user.loginState, memberInfo: hyUser.memberInfo});
/**
 * `void` drops what the dispatch returns, so callers, and the pages that get this as a callback,
 * cannot wait for the result.
 */
const actions = (dispatch: Dispatch) => ({getHyUserInfo: () => void dispatch(getHyUserInfo())});
type Props = ReturnType<typeof fromStore> & ReturnType<typeof actions>;

/** The florist at the top of the florist's home. */
class TeacherHeader extends Component<Props> {
  private sheet = createRef<HyShareOperateModal>();

  componentDidMount() {
    // Visitors have no member to load, and a member already in the store is not requested again.
    if (AppIsLogin && !keyValueNotNull(this.props.memberInfo)) this.props.getHyUserInfo();
  }

  /** Visitors are asked for their login first. */
  private tap = (open: () => void) => () => (AppIsLogin ? open() : NativeApi.getLoginfo());
  /**
   * Class fields are set in their written order, and `tap` is called right here, so it must stay
   * above its users. The login is still read at each tap, because `tap` merely returns a function
   * at this point.
   */
  private edit = this.tap(() => {
    if (haveLimit('zuriv_edit_teacher_info')) PushToPage('ZurIvEditUserPage', {callback: this.props.getHyUserInfo});
  });
  /**
   * Returns a handler and opens nothing itself, which is why `render` calls it with a type but
   * passes `edit` uncalled.
   */
  private openFollows = (type: number) =>
    this.tap(() => PushToPage('ZurIvMyFollowPage', {type, callback: this.props.getHyUserInfo}));
  private share = this.tap(() => this.sheet.current?._show({}, ShareModalType.OnlyShowShare));

  private shareTo = async (target: ShareType) => {
    const {teacher_info, member} = HyUserCenterData ?? {};
    // The cast does not check the type. Missing and empty fields both become '', so that the `||`
    // chains below move on to their next choice.
    const text = (field: string) => (member?.[field] as string | undefined) || '';
    const path = TeacherCenter(member?.member_id ?? '');
    // The member's own picture comes first, then the one in the teacher's record, then a fixed
    // background.
    const picture = text('teacher_img') || teacher_info?.teacher_img || `${zq_web_url}/h5/wap/hy_img/hys_bg.png`;
    // An image that cannot be loaded ends the sharing for every target, before the host is called.
    if (!(await checkImageAvailability(picture))) return toast('分享图片加载失败');
    const page = HyH5Url + path;
    // Title and text, in the order that both host calls expect. `as const` makes this a tuple of
    // two, which TypeScript needs to accept it spread into fixed parameters.
    const about = [
      `「${teacher_info?.teacher_name ?? ''}」的花艺师主页`,
      text('desc_text') || '快来看看TA的主页吧～',
    ] as const;
    // QQ gives '4' and is shared as a link. WeChat has no code here and goes out as a mini
    // program; a target with neither does nothing.
    const link = linkTargets[target];
    if (target === ShareType.TYPE_WECHAT) NativeApi.shareMiniProgram(HyOrginalId, path, picture, page, ...about);
    else if (link) NativeApi.shareLinkWithUrl(page, picture, link, ...about);
  };

  /**
   * A missing figure shows as 0, but a visitor sees '-'. `open` must already be wrapped by `tap`,
   * since no login is checked here.
   */
  private drawFigure = (name: string, count: unknown, open: () => void) => (
    <Touch label={name} onPress={open} style={[flexRow, aCenter, gap_4, styles.figure]}>
      <Text style={[fs_13, c_w]}>{name}</Text>
      <Text style={[fs_13, fw_b, c_w]}>{this.props.loginState ? String(count || 0) : '-'}</Text>
    </Touch>
  );

  render() {
    const {loginState, memberInfo} = this.props;
    // `memberInfo` itself must be an object, even before the member is loaded; its parts may be
    // missing.
    const {member, teacher_info, follow_count, fans_count, praised_count} = memberInfo;
    // False for visitors and '' without a text. The `!!about` below turns both into false, because
    // React Native does not accept a bare string outside a Text.
    const about = loginState && String(member?.desc_txt ?? '');
    // The login is checked before the picture, so a member left in the store does not show after a
    // logout.
    const avatar = (loginState && (member?.member_avatar || teacher_info?.teacher_img)) || hy_image_default_avatar_url;
    return (
      <View style={[flexRow, aCenter, gap_12, styles.header]}>
        <Touch label="编辑资料" onPress={this.edit}>
          <Image source={{uri: avatar}} defaultSource={placeHolderImage} style={styles.avatar} />
        </Touch>
        <View style={flex1}>
          <Touch onPress={this.edit} style={[flexRow, aCenter, gap_4, styles.name]}>
            <Text numberOfLines={1} style={[fs_18, fw_b, c_w, {flexShrink: 1}]}>
              {loginState ? teacher_info?.teacher_name || '-' : '登录/注册'}
            </Text>
            {loginState ? (
              haveLimit('zuriv_edit_teacher_info') && <SquarePen size={15} color={colorW} />
            ) : (
              <ChevronRight size={18} color={colorW} />
            )}
          </Touch>
          <View style={[flexRow, aCenter]}>
            {this.drawFigure('关注', follow_count, this.openFollows(FOLLOWS))}
            <View style={styles.bar} />
            {this.drawFigure('粉丝', fans_count, this.openFollows(FANS))}
            <View style={styles.bar} />
            {this.drawFigure(
              '获赞',
              praised_count,
              this.tap(() => PushToPage('ZurIvMessagePage', {pageType: LIKES})),
            )}
          </View>
          {!!about && (
            <Text numberOfLines={1} style={[fs_12, c_w]}>
              {about}
            </Text>
          )}
        </View>
        {loginState && (
          <Touch label="分享" onPress={this.share} style={[center, styles.share]}>
            <Share2 size={18} color={colorW} />
            <Text style={[fs_12, c_w]}>分享</Text>
          </Touch>
        )}
        <HyShareOperateModal ref={this.sheet} isClickBack callback={this.shareTo} />
      </View>
    );
  }
}
export const HyTeacherHomeHeader = connect(fromStore, actions)(TeacherHeader);

const styles = StyleSheet.create({
  header: {paddingHorizontal: 16, paddingBottom: 14, minHeight: 96},
  avatar: {width: 60, height: 60, borderRadius: 30, borderWidth: 2, borderColor: colorW, backgroundColor: '#F2F2F4'},
  name: {minHeight: 32},
  figure: {minHeight: 28},
  bar: {width: 1, height: 10, marginHorizontal: 10, backgroundColor: '#D8D8D8'},
  share: {width: 44, minHeight: 44, gap: 3},
});
