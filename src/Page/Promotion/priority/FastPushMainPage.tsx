/*
 * Presents the service and leads to the page where it is bought. After mounting, it reads what the
 * member has and the adverts, each on its own; the first fills the card at the top, the second
 * goes straight to the advert modal. A change of login clears the data and reads it again. Both
 * ways to buy go through _toBuy, which checks login and gate before it opens the next page and
 * passes _getData along for refreshing.
 */
import {ChevronRight, MapPin} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {FadingBar} from '../../../Component/FadingBar';
import {FitWidthImage} from '../../../Component/FitWidthImage';
import {Gradient} from '../../../Component/Gradient';
import {NetworkWarningTip} from '../../../Component/NetworkWarningTip';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, AppLoginInfo} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {zq_image_default_avatar_url} from '../../../host/images';
import {loggedIn} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn, recordsIn} from '../../../util';
import {byLogin, gates, passes} from '../gates';
import type {PromotionRoutes} from '../routes';
import {FastPushAdvertModal} from './FastPushAdvertModal';
import {FastPushBenefits} from './FastPushBenefits';
import {FastPushComparison} from './FastPushComparison';
import {FastPushServiceIntroduce} from './FastPushServiceIntroduce';
import type {FastPushAbout} from './records';

interface State {
  /**
   * An empty object until something has been read; the render relies on its never being undefined.
   */
  data: FastPushAbout;
}
const DARK = '#1E212A';
/** So many areas are named; the others are counted. */
const NAMED = 2;
/**
 * Cuts to two first and drops missing names afterwards, so a nameless area among the first two is
 * not made up for by the third: A, nothing, C gives just A.
 */
const namesOf = (areas: {area_name?: string}[]) =>
  areas
    .slice(0, NAMED)
    .map(({area_name}) => area_name)
    .filter(Boolean)
    .join('、');

/** What priority in the pool is, what the shop has of it, and the way to buy it. */
export default class FastPushMainPage extends Page<PromotionRoutes['FastPushMainPage'], State> {
  state: State = {data: {}};
  /**
   * The bar is told of scrolling through this ref, which spares the whole page a render for each
   * scroll event.
   */
  private bar = createRef<FadingBar>();
  private adverts = createRef<FastPushAdvertModal>();

  /**
   * The end of the page runs the callback from the route, so that the page before can take note.
   */
  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    // Clearing comes first, so that one member's areas do not stay on screen while the next one's
    // are read. After a logout _getData asks nothing, and the card stays empty.
    this.listen(EventName_LoginStatusListener, () => {
      this.setState({data: {}});
      void this._getData();
    });
    void this._getData();
    void this._getAdv();
  }

  /**
   * A failed read leaves the data as it was. It is an arrow function because it is handed around
   * as a callback and needs its this.
   */
  private _getData = async () => {
    if (!AppIsLogin) return;
    const {ok, data} = await this.latest('about', ask('member_receive_new_about'));
    if (ok) this.setState({data: data ?? {}});
  };
  /**
   * Runs once for each mount and, unlike _getData, also without a login.
   */
  private async _getAdv() {
    const {data} = await this.latest('adverts', ask('index_new_jst_adv', {}, {waits: true}));
    this.adverts.current?._show(recordsIn(data));
  }

  /**
   * The login has to be settled first, as the gate is judged by it. If either says no, nothing is
   * opened from here.
   */
  private _toBuy = async () => {
    const login = await loggedIn();
    if (!login || !(await passes(this, gates.priority, byLogin(login), this._getData))) return;
    PushToPage('BuyFastPushPage', {advType: this.params.advType, callback: this._getData});
  };

  /**
   * The banner is 30 narrower than the screen because the page has a padding of 15 on both sides.
   * The introduction is told that the service is bought as soon as one current area is listed.
   */
  render() {
    const {data} = this.state;
    return (
      <View style={[s.flex1, {backgroundColor: DARK}]}>
        <ScrollView
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
          contentContainerStyle={styles.page}
        >
          <Gradient colors={['#4A3A2A', DARK]} angle={180} style={styles.ground} />
          {this._renderUserInfo()}
          <Text accessibilityRole="header" style={styles.heading}>
            优先抢单特权
          </Text>
          <FastPushBenefits />
          {!!data.banner_image && (
            <FitWidthImage
              data={data.banner_image}
              accessibilityLabel="优先抢单"
              width={s.SCREEN_WIDTH - 30}
              style={s.radius}
            />
          )}
          <FastPushComparison />
          <Text accessibilityRole="header" style={[styles.heading, {fontSize: 18}]}>
            服务介绍
          </Text>
          <FastPushServiceIntroduce isBuyService={recordsIn(data.cur_area_name).length > 0} />
        </ScrollView>
        <FadingBar ref={this.bar} isLight isQuick title="优先抢单" ground={DARK} />
        <NetworkWarningTip callback={this._getData} />
        <View style={styles.foot}>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[s.flex1, s.fs_15, s.fw_m, {color: BROWN}]}>
            海量订单，优先接取
          </Text>
          <Button text="立即开通" onPress={this._toBuy} />
        </View>
        <FastPushAdvertModal ref={this.adverts} />
      </View>
    );
  }

  private _renderUserInfo() {
    const {cur_area_name, is_be_overdue, zr_order_list} = this.state.data;
    const areas = recordsIn(cur_area_name);
    // Cut before adding up, so that the number of orders covers just the areas that the sentence
    // names.
    const near = recordsIn(zr_order_list).slice(0, NAMED);
    // Fractions are cut off and anything that is not a number counts as 0: '12' and '7.9' give 19,
    // '12' and 'x' give 12. Without that fallback one bad value would turn the sum into NaN.
    const count = near.reduce((sum, {c}) => sum + (Math.trunc(Number(c)) || 0), 0);
    // The names need a login and the is_be_overdue flag, while the total is added whenever there
    // are more than two areas: five give 等5区域.
    return (
      <Gradient colors={['#FBE7BE', '#E9C07C']} angle={135} style={styles.card}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Image
            source={{uri: (AppIsLogin && AppLoginInfo?.avatar) || zq_image_default_avatar_url}}
            style={styles.avatar}
          />
          <View style={[s.flex1, s.gap_4]}>
            <Text numberOfLines={1} style={[s.fs_16, s.fw_m, {color: BROWN}]}>
              {AppIsLogin ? AppLoginInfo?.member_name : '未登录'}
            </Text>
            <Text style={[s.fs_11, {color: `${BROWN}B3`}]}>开通更多区域，抢单更有保障</Text>
          </View>
          <Touch onPress={this._toBuy} hitSlop={6} style={styles.areas}>
            <Text style={[s.fs_12, {color: '#FBE7BE'}]}>我的特权区域</Text>
            <ChevronRight size={12} color="#FBE7BE" />
          </Touch>
        </View>
        <Text style={styles.line}>
          {areas.length ? (
            <>
              优先抢单特权区域：
              <Text style={styles.strong}>
                {AppIsLogin && isOn(is_be_overdue) && namesOf(areas)}
                {areas.length > NAMED && `等${areas.length}区域`}
              </Text>
            </>
          ) : (
            '0延迟，多区域抢单，快人一步'
          )}
        </Text>
        {AppIsLogin && !!namesOf(near) && (
          <View style={[s.flexRow, s.gap_4, {marginTop: 4}]}>
            <MapPin size={13} color={BROWN} style={{marginTop: 3}} />
            <Text style={[s.flex1, styles.near]}>
              您附近的{namesOf(near)}，近7天可接订单共计<Text style={styles.strong}>{count}</Text>笔
            </Text>
          </View>
        )}
      </Gradient>
    );
  }
}

/**
 * May stand below the class because it is read only when the page renders. A constant or static
 * field further up could not use it yet. Alpha digits are put after it in places, so it must keep
 * six hex digits.
 */
const BROWN = '#5A3A10';
/**
 * The bar and the foot lie over the scrolled content. The paddings at the top and bottom of the
 * page make room for them, so a taller foot needs a larger paddingBottom.
 */
const styles = StyleSheet.create({
  page: {padding: 15, paddingTop: s.NavBarHeight + 24, paddingBottom: 100 + s.BottomInset, gap: 16},
  ground: {position: 'absolute', left: 0, right: 0, top: 0, height: 260},
  heading: {...s.ta_c, ...s.fw_m, color: '#F5D9A8', fontSize: 17},
  card: {borderRadius: 14, padding: 14},
  avatar: {width: 46, height: 46, borderRadius: 23},
  areas: {
    ...s.flexRow,
    ...s.aCenter,
    height: 30,
    paddingHorizontal: 10,
    borderRadius: 15,
    backgroundColor: BROWN,
  },
  line: {...s.fs_13, color: BROWN, lineHeight: 20, marginTop: 12},
  near: {...s.fs_12, color: `${BROWN}CC`, lineHeight: 19},
  strong: {...s.fw_b, color: '#D8321E'},
  foot: {
    ...s.flexRow,
    ...s.aCenter,
    position: 'absolute',
    left: 15,
    right: 15,
    bottom: 12 + s.BottomInset,
    gap: 12,
    paddingVertical: 8,
    paddingLeft: 20,
    paddingRight: 8,
    borderRadius: 30,
    backgroundColor: '#FBE7BE',
  },
});
