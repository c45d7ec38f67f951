/*
 * Explains the paid places, shows where the member's shop stands now, and leads on to bidding. The
 * standing lives in `data`, which is loaded on opening when a member is logged in, cleared and
 * loaded again when the login changes, and handed on as a refresh to the next steps. Button and
 * banner both run `_buyBottomBtn`, which goes from login through the gates to the bidding page. On
 * Android the back key is caught and goes through `_checkGoBack`, which either closes the page or
 * shows the retain dialog first.
 */
import {ChevronRight, Megaphone} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {whileAsking} from '../../../api/waiting';
import {Button} from '../../../Component/Button';
import {FadingBar} from '../../../Component/FadingBar';
import {Gradient} from '../../../Component/Gradient';
import Page from '../../../Component/Page';
import {RetryLink} from '../../../Component/RetryLink';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, AppLoginInfo, hasShop} from '../../../globals';
import {watchBackKey} from '../../../host/backKey';
import {EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl, zq_image_default_avatar_url} from '../../../host/images';
import {RawStorage} from '../../../host/LocalStorage';
import {loggedIn, NativeApi} from '../../../host/NativeApi';
import {loadingToast, toast} from '../../../host/toast';
import * as s from '../../../style';
import {getNowTimestamp} from '../../../util';
import {toRankTop} from '../../../webProjects';
import {byLogin, gates, passes} from '../gates';
import type {PromotionRoutes} from '../routes';
import {questions, sellingPoints, WHAT, withoutService, withService} from './guideTexts';
import {PlaceMark} from './PlaceMark';
import {PopularizeRetainModal} from './PopularizeRetainModal';
import type {SemIndex} from './records';

/**
 * `undefined` means nothing was read yet or the login has just changed, and an empty object means
 * the server answered without data. Only `null` brings up the retry link.
 */
interface State {
  /** `null`: it could not be read. */
  data?: SemIndex | null;
}
/**
 * Storage key for the time of the last appearance, kept as text in seconds.
 */
const LAST_SHOWN = 'last_show_retain_kqjd';
/** Seconds between two appearances of the dialog on leaving, which came only until the campaign ended. */
const DAY = 86_400;
/**
 * Months count from 0, so 5 is June: the campaign ends as 1 June 2021 begins, in the device's
 * local time.
 */
const isCampaign = () => Date.now() < new Date(2021, 5, 1).getTime();
/**
 * Used for the Android status bar and for the top of the header's gradient, so that the two join
 * without an edge.
 */
const DARK = '#2C2A37';

/** What the paid places in the list of shops are, where the shop stands now, and the way to bid. */
export default class PopularizeGuidePage extends Page<PromotionRoutes['PopularizeGuidePage'], State> {
  state: State = {};
  private bar = createRef<FadingBar>();
  private retain = createRef<PopularizeRetainModal>();

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    this.listen(EventName_LoginStatusListener, this._loginStateChangeListener);
    // Without a login nothing is asked, and `data` stays undefined until the login event arrives.
    if (AppIsLogin) void this._loadData();
    // Everything below concerns Android only: the colour of the status bar, set back to `colorW`
    // at the end, and the back key.
    if (s.isIOS()) return;
    NativeApi.setAndroidStateBar(DARK);
    this.atEnd(() => NativeApi.setAndroidStateBar(s.colorW));
    this.atEnd(
      watchBackKey(() => {
        // While another page is in front, the key press is left to it. Otherwise `true` claims the
        // press, because `_checkGoBack` has to read the storage first and then closes the page
        // itself.
        if (!this.isInFront()) return false;
        void this._checkGoBack();
        return true;
      }),
    );
  }

  /**
   * Clears the old standing first, so that it isn't shown for another member while the new one
   * loads. After a logout it simply stays empty.
   */
  private _loginStateChangeListener = () => {
    this.setState({data: undefined});
    if (AppIsLogin) void this._loadData();
  };
  private _loadData = async () => {
    const asked = whileAsking(() => ask('sem/index_sem'), loadingToast('加载中...'));
    const {ok, data, msg} = await this.latest('standing', asked);
    // An answer without data is stored as an empty object, which keeps `null` free for a failed
    // read.
    if (ok) return this.setState({data: data ?? {}});
    // The default replaces only `undefined`. A failed refresh therefore keeps the standing that
    // was already shown, and a failed first read becomes `null`.
    this.setState(({data = null}) => ({data}));
    toast(msg || '获取失败');
  };

  private _checkGoBack = async () => {
    // A value that is missing, unreadable or not a number becomes 0, which counts as shown long
    // ago.
    const lastShown = Number(await RawStorage.getItem(LAST_SHOWN).catch(() => null)) || 0;
    // Outside the campaign the page closes at once. Within it, a dialog last shown at second 1,000
    // stays away up to second 87,400 and may come again from 87,401.
    if (!isCampaign() || getNowTimestamp() - lastShown <= DAY) return this.close();
    // Written before the dialog opens. A failed write is ignored, since at worst the dialog comes
    // again sooner.
    RawStorage.setItem(LAST_SHOWN, String(getNowTimestamp())).catch(() => {});
    // The page stays open here; it closes only when the dialog runs the function passed to it.
    this.retain.current?.show(() => this.close(), 'kqjd');
  };

  /**
   * No result is used here. The page learns of a new login through the listener set in
   * `componentDidMount`.
   */
  private logIn = () => NativeApi.getLoginfo();
  private _buyBottomBtn = async () => {
    // After the login the page first shows the state of the shop, before any next step.
    if (!AppIsLogin) return this.logIn();
    // The login data is needed for the gates, so it is fetched before `passes`. If either step
    // gives nothing, the tap ends here. Both `passes` and `toRankTop` get `_loadData`, so that the
    // standing can be refreshed.
    const login = await loggedIn();
    if (login && (await passes(this, gates.topList, byLogin(login), this._loadData))) toRankTop(this._loadData);
  };

  /**
   * Scrolling passes its offset straight to the bar through a ref. Keeping it in this page's state
   * would redraw all the text and pictures with each scroll event.
   */
  render() {
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <ScrollView
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
          contentContainerStyle={{paddingBottom: 16}}
        >
          {this.renderHeader()}
          <View style={[s.p_16, {gap: 24}]}>
            <Section title="什么是竞价霸榜服务">
              <Text style={styles.text}>{WHAT}</Text>
            </Section>
            <View style={[s.flexRow, s.gap_8]}>
              <Effects title="开通竞价霸榜" points={withService} isOn />
              <Effects title="未开通" points={withoutService} />
            </View>
            <Section title="开通效果说明">
              <Text style={styles.text}>开通后，在找花店列表排名展示更靠前，有专属标识</Text>
              <ListExample />
            </Section>
            <Section title="常见问题">
              {questions.map(([question, ...answer], at) => (
                <View key={question} style={[s.flexRow, s.gap_8]}>
                  <Text style={styles.number}>0{at + 1}</Text>
                  <View style={[s.flex1, s.gap_4]}>
                    <Text style={[s.fs_14, s.fw_b, s.c_3, {lineHeight: 20}]}>{question}</Text>
                    {answer.map(line => (
                      <Text key={line} style={styles.text}>
                        {line}
                      </Text>
                    ))}
                  </View>
                </View>
              ))}
            </Section>
          </View>
        </ScrollView>
        <FadingBar ref={this.bar} showsTitle hasRoundBack title="竞价霸榜" />
        <View style={styles.foot}>
          <Button
            text={this.state.data ? (hasShop() ? '立即开通' : '开通店铺查看') : '登录查看'}
            colors={['#FFA04E', '#FF6A1F']}
            onPress={this._buyBottomBtn}
          />
        </View>
        <PopularizeRetainModal ref={this.retain} />
      </View>
    );
  }

  /**
   * The line about the standing is chosen in order: no login, no shop, loaded, not loaded. The
   * order matters, because a visitor without a login or shop has no rank to show, whatever `data`
   * holds.
   */
  private renderHeader() {
    const {data} = this.state;
    const {area_info, sem_index, is_sem} = data ?? {};
    // A visitor who isn't logged in counts as known, so the status reads 暂未开通. The dashes appear
    // only for a member whose standing is still loading or could not be read.
    const isKnown = !AppIsLogin || !!data;
    return (
      <Gradient colors={[DARK, '#4A4560']} angle={180} style={styles.header}>
        <Touch card onPress={AppIsLogin ? undefined : this.logIn} style={styles.member}>
          <View style={[s.flexRow, s.aCenter, s.gap_12]}>
            <Image
              source={{uri: (AppIsLogin && AppLoginInfo?.avatar) || zq_image_default_avatar_url}}
              style={styles.avatar}
            />
            <View style={[s.flex1, s.gap_4]}>
              <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
                {AppIsLogin ? `会员名：${AppLoginInfo?.member_name}` : '点击登录'}
              </Text>
              <Text style={[s.fs_12, s.c_9]}>{!isKnown ? '--' : is_sem === 1 ? '已开通' : '暂未开通'}</Text>
            </View>
          </View>
          <View style={styles.standing}>
            <Text style={[s.fs_13, s.c_6]}>
              {!AppIsLogin
                ? '点击登录'
                : !hasShop()
                  ? '暂未开通店铺'
                  : isKnown
                    ? `花店当前在${area_info || '当地'}排名第${sem_index || 0}位`
                    : '花店当前排名：--'}
            </Text>
            {data === null && <RetryLink retry={this._loadData} />}
          </View>
        </Touch>
        <Touch onPress={this._buyBottomBtn} style={styles.strip}>
          <Megaphone size={15} color={GOLD} />
          <Text numberOfLines={1} style={[s.flex1, s.fs_12, {color: GOLD}]}>
            开通竞价霸榜，增加店铺曝光量，让您的花店被更多鲜花经销商选择
          </Text>
          <ChevronRight size={14} color={GOLD} />
        </Touch>
        <View style={[s.flexRow, s.gap_8]}>
          {sellingPoints.map(([Icon, first, second]) => (
            <View key={first} style={styles.point}>
              <Icon size={22} color={GOLD} />
              <Text maxFontSizeMultiplier={1} style={styles.pointText}>{`${first}\n${second}`}</Text>
            </View>
          ))}
        </View>
      </Gradient>
    );
  }
}

const Section = ({title, children}: {title: string; children: ReactNode}) => (
  <View style={s.gap_12}>
    <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3]}>
      {title}
    </Text>
    {children}
  </View>
);
/**
 * With `isOn` the card gets the highlight colours, and `effectsOn` overrides the flex value from
 * `effects` because it comes later in the style list. That makes it wider than the card beside it.
 */
const Effects = ({title, points, isOn}: {title: string; points: string[]; isOn?: boolean}) => (
  <View style={[styles.effects, isOn && styles.effectsOn]}>
    <Text style={[s.fs_14, s.fw_m, isOn ? {color: ORANGE} : s.c_9]}>{title}</Text>
    {points.map((point, at) => (
      <Text key={point} style={isOn ? styles.text : [styles.text, s.fs_11, s.c_9]}>
        {at + 1}.{point}
      </Text>
    ))}
  </View>
);

/** The list of shops as dealers see it. */
const ListExample = () => (
  <View accessible accessibilityLabel="找花店列表示例" style={styles.example}>
    {['您的花店', '其他花店', '其他花店'].map((name, at) => (
      <View key={at} style={[s.flexRow, s.aCenter, s.gap_8, styles.row, !at && styles.first]}>
        <Image source={{uri: imageUrl(`shops/${at + 1}.png`)}} style={styles.shop} />
        <View style={[s.flex1, s.gap_4]}>
          <View style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Text style={[s.fs_14, s.fw_m, s.c_3]}>{name}</Text>
            {!at && <Text style={styles.ad}>广告</Text>}
          </View>
          <Text style={[s.fs_11, s.c_9]}>{at ? '按距离排列' : '优先展示，更多同行指定'}</Text>
        </View>
        {!at && <PlaceMark place={1} />}
      </View>
    ))}
  </View>
);

/**
 * The two colours and `styles` stand below the components that use them. That works because they
 * are read only while drawing, after the whole module has run; reading them in a constant further
 * up would throw.
 */
const GOLD = '#F5D9A8';
const ORANGE = '#EF6A1F';
/**
 * Each `row` has a border 1 wide, and `first` changes only its colour, so the highlighted shop
 * keeps the size of the others.
 */
const styles = StyleSheet.create({
  header: {paddingTop: s.NavBarHeight + 24, paddingHorizontal: 16, paddingBottom: 20, gap: 12},
  member: {...s.bgc_w, borderRadius: 12, padding: 14},
  avatar: {width: 46, height: 46, borderRadius: 23},
  standing: {...s.flexRow, ...s.between, ...s.br_t, paddingTop: 10, marginTop: 10},
  strip: {
    ...s.flexRow,
    ...s.aCenter,
    gap: 6,
    minHeight: 40,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '#FFFFFF1A',
  },
  point: {...s.flex1, ...s.center, gap: 6, minHeight: 90, borderRadius: 8, backgroundColor: '#00000040'},
  pointText: {...s.c_w, ...s.ta_c, fontSize: 10, lineHeight: 15},
  text: {...s.fs_13, ...s.c_6, lineHeight: 21},
  effects: {...s.flex1, gap: 6, borderRadius: 10, padding: 12, backgroundColor: '#F5F5F5'},
  effectsOn: {flex: 1.25, backgroundColor: '#FFF4EA'},
  example: {...s.radius, gap: 8, padding: 10, backgroundColor: s.colorBg},
  row: {...s.bgc_w, minHeight: 64, paddingHorizontal: 10, borderRadius: 8, borderWidth: 1, borderColor: s.colorW},
  first: {borderColor: ORANGE},
  shop: {width: 42, height: 42, borderRadius: 6},
  ad: {...s.fs_10, ...s.c_9, borderWidth: 0.5, borderColor: '#CCCCCC', borderRadius: 3, paddingHorizontal: 3},
  number: {
    ...s.c_w,
    ...s.ta_c,
    alignSelf: 'flex-start',
    width: 26,
    fontSize: 12,
    lineHeight: 20,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: ORANGE,
  },
  foot: {...s.bgc_w, ...s.shadow, paddingHorizontal: 50, paddingTop: 10, paddingBottom: 10 + s.BottomInset},
});
