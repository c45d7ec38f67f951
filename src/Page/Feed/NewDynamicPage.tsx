/*
 * Shows the public feed, page by page, under an optional banner. The banner is read once when the
 * page mounts and opens another screen according to its code. Rows reach PostActions through a
 * getter, and PostActions sends its changes back through `patch` into the list, so a like or a
 * follow is drawn without reloading. The header leads to publishing a post and to the member's own
 * page, both of which need a login.
 */
import {PenLine, UserRound} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {BackToTopButton} from '../../Component/BackToTopButton';
import {showPictures} from '../../Component/ImagePagerModal';
import {NavBar} from '../../Component/NavBar';
import Page from '../../Component/Page';
import {PagedList} from '../../Component/PagedList';
import {PlaceholderImage} from '../../Component/PlaceholderImage';
import {Touch} from '../../Component/Touch';
import {AppLoginInfo} from '../../globals';
import {Event_ToMainPage, emit} from '../../host/events';
import {NativeApi} from '../../host/NativeApi';
import type {JumpData} from '../../model/jump';
import {WebViewType} from '../../model/webPage';
import {GoBack, GoToRoot, getPreviousRoutName, needLogin, PushToPage, type RouteName} from '../../navigation';
import {AdvType, getAdvUrlWithType} from '../../services/adverts';
import {toPage} from '../../services/toPage';
import * as s from '../../style';
import {recordsIn} from '../../util';
import {PushToWebPage} from '../../webProjects';
import {followPosts} from './posts/followPosts';
import {PostActions} from './posts/PostActions';
import {PostRow} from './posts/PostRow';
import {type CirclePost, feedEnds, isSame, type PostChange} from './posts/post';

/**
 * `act` is the code that decides what a tap opens, and adv_pic_url is the address for banners that
 * lead to a web page.
 */
interface Banner extends JumpData {
  act?: string;
  adv_pic?: string;
  adv_pic_url?: string;
}
/** Screens that a banner opens by its code. */
const screens: Record<string, RouteName | undefined> = {
  6003: 'NewDynamicPage',
  4008: 'PlaceOrderPage',
  4009: 'FindShopPage',
  3006: 'FastPushMainPage',
  3013: 'FastPushMainPage',
  3001: 'HonestPlan',
  4001: 'PrinterBuyPage',
  3008: 'RankMainPage',
  4003: 'InvitePlaceOrderPage',
  4006: 'CommonQuestion',
};
const USER_CENTER = 4;

/** What florists show each other. */
export default class NewDynamicPage extends Page<object, {banners: Banner[]}> {
  state = {banners: [] as Banner[]};
  private list = createRef<PagedList<CirclePost>>();
  private actions = createRef<PostActions>();
  private top = createRef<BackToTopButton>();

  async componentDidMount() {
    // Comes before the wait below, so the list follows changes to posts even if the banners are
    // slow or fail.
    followPosts(this, this.list);
    const {ok, data} = await this.latest(
      'banners',
      ask('index_new_get_adv_list', {slot: AdvType.flower_dynamic}, {waits: true}),
    );
    // After a failed read the array stays empty and the list has no header.
    if (ok) this.setState({banners: recordsIn(data?.list)});
  }

  /**
   * Pages count from 0 here, which `firstPage` tells the list; the two have to agree.
   */
  private load = (curpage: number) => ask('circle_new_get_list_new', {curpage, is_my: 0});
  private patch = (change: PostChange) => this.list.current?.update(change);
  private reload = () => void this.list.current?.reload();

  private publish = () =>
    NativeApi.getLoginfo(loggedIn => {
      if (!loggedIn || this.gone) return;
      // If the publishing page lies directly beneath, going back to it avoids stacking a second
      // one. A new one gets `reload`, so it can have the feed read again.
      if (getPreviousRoutName() === 'NewPublishDynamicPage') GoBack();
      else PushToPage('NewPublishDynamicPage', {callback: this.reload});
    });
  private openOwn = () => needLogin() && PushToPage('NewDynamicUserPage', {member_id: AppLoginInfo?.member_id});

  private openBanner = () => {
    // The server may send several banners, but the first is the one drawn and opened.
    const [banner] = this.state.banners;
    if (!banner) return;
    const {act = '', adv_pic_url: url = ''} = banner;
    // The table is asked first, so a code listed there never reaches the branches below. Code 4008
    // opens PlaceOrderPage, while 4013 is not in the table and goes on. The code is made a string
    // in case it arrives as a number.
    const screen = screens[String(act)];
    if (screen) PushToPage(screen);
    else if (String(act) === '6001') PushToWebPage({url, type: WebViewType.Type_ShowStatusBar});
    else if (String(act) === '4013') {
      // Returning to the root first means that going back from the message list leads to the main
      // page and not to this feed.
      GoToRoot();
      PushToPage('TIMMessageListPage');
    } else if (String(act) === '4014') {
      // The main page has to be in front before it is told which tab to show.
      GoToRoot();
      emit(Event_ToMainPage, {index: USER_CENTER});
    } else if (url || Number(act) > 0)
      void toPage({...banner, ikey: act, url: getAdvUrlWithType(url, AdvType.flower_dynamic)});
  };

  private openPictures = (urls: {url: string}[], index: number) => showPictures(urls, index);
  /**
   * A getter and not the ref's value: the rows can be drawn before PostActions has mounted, when
   * the value is still null. As fields, these functions also stay the same from one render to the
   * next.
   */
  private getActions = () => this.actions.current;
  private drawPost = (post: CirclePost) => (
    <PostRow post={post} actions={this.getActions} onPictures={this.openPictures} />
  );

  private tools = () => (
    <View style={s.flexRow}>
      <Touch onPress={this.publish} style={styles.tool}>
        <PenLine size={18} color={s.color3} />
        <Text style={[s.fs_11, s.c_6, {marginTop: 2}]}>发布</Text>
      </Touch>
      <Touch onPress={this.openOwn} style={styles.tool}>
        <UserRound size={18} color={s.color3} />
        <Text style={[s.fs_11, s.c_6, {marginTop: 2}]}>我的</Text>
      </Touch>
    </View>
  );

  render() {
    // Undefined until the banners arrive, and the header is null for that time.
    const [banner] = this.state.banners;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="花商圈" rightContent={this.tools} />
        <PagedList
          tall
          ref={this.list}
          load={this.load}
          firstPage={0}
          endsWith={feedEnds}
          stored="circle_new_get_list_new"
          keyOf={({theme_id}) => theme_id}
          renderRow={this.drawPost}
          noMoreTitle="我是有底线的~"
          onScroll={({nativeEvent}) => this.top.current?._changeDisplayToTop(nativeEvent.contentOffset.y)}
          header={
            banner ? (
              <Touch label="花商圈活动" onPress={this.openBanner} style={{marginBottom: 8}}>
                <PlaceholderImage url={banner.adv_pic} style={styles.banner} />
              </Touch>
            ) : null
          }
        />
        <BackToTopButton stays ref={this.top} callback={() => this.list.current?.toTop()} style={styles.top} />
        <PostActions ref={this.actions} patch={this.patch} />
      </View>
    );
  }
}

/**
 * Also used by NewDetail. The login is read at the moment of the call, so a result should not be
 * kept across a change of login.
 */
export const isOwnPost = ({member_id}: CirclePost) => isSame(member_id, AppLoginInfo?.member_id);

/**
 * The banner is five times as wide as high: 75 high on a screen 375 wide.
 */
const styles = StyleSheet.create({
  tool: {...s.center, ...s.minH, minWidth: 44},
  banner: {width: s.SCREEN_WIDTH, height: s.SCREEN_WIDTH * 0.2},
  top: {bottom: 80},
});
