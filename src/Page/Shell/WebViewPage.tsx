import {createRef} from 'react';
import {AppState, StatusBar, type StyleProp, View, type ViewStyle} from 'react-native';
import {connect} from 'react-redux';
import {AboveKeyboard} from '../../Component/AboveKeyboard';
import {showPictures} from '../../Component/ImagePagerModal';
import {LoadStateView} from '../../Component/LoadStateView';
import {NavBar} from '../../Component/NavBar';
import {NetworkWarningBar} from '../../Component/NetworkWarningBar';
import Page from '../../Component/Page';
import {ShareArticleModal} from '../../Component/ShareArticleModal';
import {WebFrame} from '../../Component/WebFrame';
import type {FrameState} from '../../Component/webFrameTypes';
import {AppIsLogin} from '../../globals';
import {watchBackKey} from '../../host/backKey';
import {
  EventName_LoginStatusListener,
  EventName_MemberChangedSomething,
  EventName_SaaSStore_ClearUnreadMessage,
  emit,
} from '../../host/events';
import {ossImageUrl} from '../../host/images';
import {NativeApi} from '../../host/NativeApi';
import {type WebPageParams, WebViewType} from '../../model/webPage';
import {GoBack, navigationRef} from '../../navigation';
import {type RootState, store} from '../../store';
import {getNKStoreInfoHome} from '../../store/zqData';
import * as s from '../../style';
import {isOwnPage} from '../../webProjects';
import {RoleChangeHoverButton} from './RoleChangeHoverButton';
import {WebLoadingView} from './WebLoadingView';
import {WebStatusBarGradient} from './WebStatusBarGradient';
import {cleanAddress, mayLoad} from './webAddresses';
import {WebBridge} from './webBridge';

/** After so long in the background a page is loaded anew. */
export const BACKGROUND_TIMEOUT = 30 * 60 * 1000;
const STRIP_HEIGHT = 44;
const SHARE_TEXT = 'Zinquo - 接订单/卖花材/学花艺';
/** Pages of the web projects keep their state over a loss of the network. */
const keepsState = /nkstore_|new_zinquo_|hcsc_|hc_supplier_/;

/** What a screen gives that shows a web page as a part of itself. */
interface Embedded {
  url?: string;
  goPath?: string;
  type?: WebPageParams['type'];
  loadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}
interface PageFacts {
  seo_title?: string;
  seo_description?: string;
  content?: string;
  img?: string;
}
interface State {
  url: string;
  type: string;
  title: string;
  isLoading: boolean;
  isError: boolean;
  /** The page is a room of the outside streaming service. */
  isLive: boolean;
  isShowShare: boolean;
  isShowBottomSafe: boolean;
  isShowRoleHover: boolean;
}
interface OnRoute {
  navigation?: {setOptions(options: {gestureEnabled: boolean}): void};
}
type Props = Embedded & OnRoute & ReturnType<typeof fromStore>;
const fromStore = ({zqData}: RootState) => ({userType: zqData.userType});

/** The web page that an opener means: pages inside a project stand behind the "#" of its index page. */
const startOf = (url: unknown, goPath: unknown) => {
  const address = cleanAddress(url);
  const path = cleanAddress(goPath).replace(/^\/+/, '');
  return address && path ? `${address.split('#')[0]}#/${path}` : address;
};
/** The type of the title bar that the address itself asks for, before its "#" or after it. */
const barIn = (address: string) => /[?&]statusType=(\d)/.exec(address)?.[1];
const firstText = (...texts: unknown[]) => texts.map(text => String(text ?? '').trim()).find(Boolean) ?? '';

// Only the web page that was opened last watches how long the app is in the background.
let watch: {owner: object; remove(): void} | undefined;
let leftAt = 0;

/** Shows web pages: the platform's articles and rules, the pages of the web projects, and others. */
class WebViewPage extends Page<WebPageParams, State, Props> {
  private frame = createRef<WebFrame>();
  private strip = createRef<WebStatusBarGradient>();
  private share = createRef<ShareArticleModal>();
  private page: FrameState = {url: '', title: '', canGoBack: false};
  private facts: PageFacts = {};
  private isLive = false;
  private isChange = false;
  private errorCount = 0;
  private passed = '';
  private bridge = new WebBridge({
    address: () => this.page.url,
    run: statement => this.frame.current?.run(statement),
    onBack: () => this.onBack(),
    barType: () => this.state.type,
    isEmbedded: () => this.isEmbedded,
    look: look => this.look(look),
    showImages: (images, index) => showPictures(images, index),
    params: this.params,
  });

  constructor(props: Props) {
    super(props);
    const {url, goPath, type, title} = {...this.params, ...(props.url !== undefined && props)};
    const address = startOf(url, goPath);
    this.state = {
      url: address,
      type: firstText(barIn(address), type, WebViewType.Type_ShowStatusBar),
      title: this.params.isHideTitle ? '' : firstText(title),
      isLoading: true,
      isError: false,
      isLive: false,
      isShowShare: false,
      isShowBottomSafe: false,
      isShowRoleHover: false,
    };
  }
  private get isEmbedded() {
    return this.props.url !== undefined;
  }

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, loggedIn => this.bridge._userPuller(loggedIn, true));
    this.listen(EventName_SaaSStore_ClearUnreadMessage, this.bridge.clearMsgRead);
    this.watchBackground();
    if (!s.isIOS()) this.takeBackKey();
    this.begin();
  }
  componentDidUpdate({url, goPath}: Props) {
    if (url === this.props.url && goPath === this.props.goPath) return;
    this.setState({url: startOf(this.props.url, this.props.goPath)}, this.begin);
  }
  componentWillUnmount() {
    StatusBar.setBarStyle('dark-content');
    const {callback, fileName} = this.params;
    if (typeof callback === 'function') callback();
    // Members can change much on the platform's web pages, so the app's screens read their records again.
    if (fileName || isOwnPage(this.state.url)) emit(EventName_MemberChangedSomething);
    if (fileName === 'nkstore' && AppIsLogin) void store.dispatch(getNKStoreInfoHome(false));
  }

  /** Checks the first address, for the phone asks only about the following ones. */
  private begin = () => {
    const {url} = this.state;
    if (url && this.allows(url)) this.passed = url;
    else if (url) this.setState({url: '', isLoading: false}, this.leaveWhenEmpty);
    // The opener gave no address: the failure view has a way back.
    else if (!this.isEmbedded) this.failed();
  };
  /** Closes the screen when its address only called the app, as soon as the member is back here. */
  private leaveWhenEmpty = () => {
    if (this.isEmbedded) return;
    const leave = () => this.isInFront() && this.close();
    this.atEnd(navigationRef.addListener('state', leave));
    this.after(0.1, leave);
  };
  private allows = (address: string): boolean => {
    if (address === this.passed) return true;
    if (this.state.isError) this.setState({isError: false});
    return mayLoad(cleanAddress(address), {
      close: () => !this.isEmbedded && this.isInFront() && GoBack(),
      isLive: this.isLive,
      setLive: isLive => {
        this.isLive = isLive;
        this.isChange = true;
        this.setState({isLive});
      },
    });
  };

  private watchBackground() {
    watch?.remove();
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'background') leftAt = Date.now();
      if (state !== 'active' || !leftAt) return;
      if (Date.now() - leftAt >= BACKGROUND_TIMEOUT) this._reloadWebView();
      leftAt = 0;
    });
    const mine = {owner: this, remove: () => subscription.remove()};
    watch = mine;
    this.atEnd(() => {
      if (watch !== mine) return;
      mine.remove();
      watch = undefined;
      leftAt = 0;
    });
  }
  private takeBackKey() {
    // Registered after the surrounding screen's handler, because the newest handler gets the back key first.
    this.after(0, () =>
      this.atEnd(
        watchBackKey(() => {
          if (!this.isInFront() || (this.isEmbedded && !this.page.canGoBack)) return false;
          this.onBack();
          return true;
        }),
      ),
    );
  }

  /** One step back in the page's own history, else to the screen before. */
  onBack = (): void => {
    if (this.page.canGoBack) this.frame.current?.back();
    else if (!this.isEmbedded) GoBack();
  };
  _reloadWebView = (): void => this.frame.current?.reload();
  private retry = () => {
    this.errorCount = 0;
    this.setState({isLoading: true, isError: false}, this._reloadWebView);
  };

  private look({colors, data, title, ...shown}: Record<string, unknown>) {
    if (Array.isArray(colors)) this.strip.current?._setColors(colors.map(String));
    if (data && typeof data === 'object') this.facts = data;
    if (typeof title === 'string') this.setState({title});
    for (const flag of ['isShowBottomSafe', 'isShowRoleHover', 'isShowShare'] as const)
      if (flag in shown) this.setState({[flag]: !!shown[flag]} as Pick<State, typeof flag>);
  }

  private heard = (message: string, from: string) => {
    // A page can send messages before it has loaded, so its address is taken from the message.
    if (from) this.page = {...this.page, url: from};
    this.bridge.onMessage(message, from);
  };
  private moved = (page: FrameState) => {
    this.page = page;
    this.leaveSwipeToPage(page.canGoBack);
  };
  /** On an iPhone a swipe from the edge would close the screen, where the page has a step back of its own. */
  private leaveSwipeToPage(isPages: boolean) {
    if (s.isIOS() && !this.isEmbedded) this.props.navigation?.setOptions({gestureEnabled: !isPages});
  }
  private loaded = (page: FrameState) => {
    this.page = page;
    this.passed = '';
    this.props.loadEnd?.();
    const title = this.isChange && this.isLive ? '直播间' : this.state.title;
    this.isChange = false;
    this.setState({
      title,
      isLoading: false,
      isError: false,
      isShowShare: this.state.isShowShare || this.state.type === '2',
    });
    NativeApi.getLoginState(loggedIn => !this.gone && this.bridge._userPuller(loggedIn, false));
  };
  private failed = () => {
    this.errorCount++;
    this.leaveSwipeToPage(false);
    this.setState({isError: true, isLoading: false});
  };

  private shareData() {
    const {seo_title, seo_description, content, img} = this.facts;
    const {title, url} = this.state;
    return {
      title: firstText(seo_title, title, this.page.title, SHARE_TEXT),
      linkUrl: url || this.page.url,
      content: firstText(seo_description, content, title, this.page.title, SHARE_TEXT),
      imgUrl: firstText(img) || ossImageUrl('zinquo_icon.png'),
    };
  }

  private bar() {
    const {type, title, isLive, isError, isShowShare} = this.state;
    if (type === '2' || isLive || (isError && !this.isEmbedded))
      return (
        <NavBar
          title={title}
          leftAction={this.onBack}
          lineColor={s.colorClear}
          showRightTouch={isShowShare && !this.params.isHideShare}
          rightText="分享"
          rightAction={() => this.share.current?._show(this.shareData())}
        />
      );
    return type === '1' && !isError && <WebStatusBarGradient ref={this.strip} />;
  }

  render() {
    const {url, isLoading, isError, isShowBottomSafe, isShowRoleHover} = this.state;
    const isLocal = url.startsWith('file:');
    return (
      <View style={[s.flex1, s.bgc_w, this.props.style]}>
        {this.bar()}
        <AboveKeyboard style={s.flex1}>
          {!!url && (
            <View style={isError ? {height: 0, overflow: 'hidden'} : s.flex1}>
              <WebFrame
                ref={this.frame}
                url={url}
                allows={this.allows}
                onStart={() => this.setState({isLoading: true})}
                onLoaded={this.loaded}
                onFailed={this.failed}
                onMoved={this.moved}
                onMessage={this.heard}
              />
            </View>
          )}
          {isError && <LoadStateView promptText="加载失败，请稍后重试" hideBtn={!url} callback={this.retry} />}
          {isLoading && !isLocal && !!url && (
            <WebLoadingView
              url={url}
              afterFailure={this.errorCount > 0}
              onBack={this.onBack}
              onClose={() => GoBack()}
            />
          )}
        </AboveKeyboard>
        {isShowBottomSafe && <View style={{height: s.BottomInset}} />}
        <View style={{position: 'absolute', left: 15, right: 15, top: Math.max(s.NavBarHeight, STRIP_HEIGHT)}}>
          <NetworkWarningBar netWorkChange={() => !keepsState.test(this.page.url || url) && this._reloadWebView()} />
        </View>
        {this.props.userType === 'BUYER' && isShowRoleHover && url.includes('/nkstore_customer') && (
          <RoleChangeHoverButton />
        )}
        <ShareArticleModal ref={this.share} />
      </View>
    );
  }
}
export default connect(fromStore)(WebViewPage);
