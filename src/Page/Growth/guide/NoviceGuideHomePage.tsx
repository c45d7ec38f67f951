/*
 * Leads a new shop through three steps and offers a practice order, recent deals, rights and
 * common questions below them. One record of finished steps feeds both the markers in the header
 * and the rows of the list. It is loaded on opening, after a login, when papers pass, when the
 * network returns, and when a step's page calls back. A tap on a step first makes sure of login
 * and record, then either names what is missing or opens the step's page.
 */
import {createRef, Fragment} from 'react';
import {Image, ImageBackground, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {FadingBar} from '../../../Component/FadingBar';
import Page from '../../../Component/Page';
import {AppIsLogin, ZqUserCenterData} from '../../../globals';
import {EventName_LoginStatusListener, EventName_PapersPassed} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {loggedIn, NativeApi} from '../../../host/NativeApi';
import {whenBackOnline} from '../../../host/network';
import {AuthType, demandBefore, hasDone, type ShopStep} from '../../../model/qualification';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {keyValueNotNull, type Row} from '../../../util';
import {NewcomerDealsTicker} from './NewcomerDealsTicker';

const picture = (name: string) => ({uri: imageUrl(`zq_noviceGuide/${name}.png`)});

/** What a shop does before its first order; the number also stands in the header. */
export const TakeOrderStepType = {Store: AuthType.Store, Card: AuthType.IDCard, Business: AuthType.License} as const;
/**
 * Short names for the table of steps and for `current`.
 */
const {Store, Card, Business} = TakeOrderStepType;

interface Step {
  type: ShopStep;
  label: string;
  title: string;
  about: string;
  /** What must be done before. */
  needs: ShopStep[];
  /**
   * Opens the page of the step; the callback goes along so that this page can refresh its record.
   */
  open: (callback: () => void) => void;
}
/**
 * The position matters: it gives the number in the header and picks the icon, and `current`
 * assumes the same order.
 */
const steps: Step[] = [
  {
    type: Store,
    label: '店铺完善',
    title: '完善店铺资料',
    about: '真实的花店资料会获得客户更多的信任',
    needs: [],
    open: callback => PushToPage('OpenShopPage', {callback}),
  },
  {
    type: Card,
    label: '实名认证',
    title: '实名认证',
    about: '平台会保护您的个人信息安全',
    needs: [],
    // Real name and licence share one page; `status_type` tells them apart, 0 here and 1 for the
    // licence.
    open: callback => PushToPage('V1AuthenticationPage', {callback, status_type: 0}),
  },
  {
    type: Business,
    label: '营业执照',
    title: '营业执照',
    about: '根据国家政策需要进行营业执照认证',
    needs: [Store, Card],
    open: callback => PushToPage('V1AuthenticationPage', {callback, status_type: 1}),
  },
];
/**
 * The answer may leave keys out. Laid beneath it, these make a missing key count as not done, and
 * they keep a loaded record from ever being empty, which is how a known record is told from an
 * unknown one.
 */
const nothingDone = {is_complete: '0', is_card: '0', is_business: '0'};
const rights = ['解锁全城订单', '专属订单扶持', '新订单优先展示'];
const questions = [
  ['在Zinquo接单需要什么条件？', '只要是有营业执照的实体花店，都可以免费注册并接单。'],
  ['为什么要实名认证？', '这是国家政策的要求。平台核实会员资料的真实性，为花店与商家的交易提供可靠的信用基础。'],
  ['为什么要认证营业执照？', '这同样是国家政策的要求。平台以此核实花店真实存在，并具备经营资格。'],
] as const;

/** Where a shop that is new to taking orders begins: its three steps, an order to practise on, and why it is worth it. */
export default class NoviceGuideHomePage extends Page<object, {record: Row; isFailed: boolean}> {
  /**
   * Starts from the member's record already in memory, so that finished steps can show before the
   * answer comes.
   */
  state = {record: AppIsLogin ? ZqUserCenterData : {}, isFailed: false};
  /**
   * Scrolling reaches the bar through this ref, so the page itself is not drawn again at each
   * offset.
   */
  private bar = createRef<FadingBar>();

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, isLogin => {
      // The steps of the previous member must not stay on the screen; after a logout the record
      // remains empty.
      this.setState({record: {}});
      if (isLogin) void this.load();
    });
    this.listen(EventName_PapersPassed, this.reload);
    // The answer comes by callback and may find the page already left.
    NativeApi.getLoginState(isLogin => isLogin && !this.gone && void this.load());
    this.atEnd(whenBackOnline(this.reload));
  }

  private load = async (): Promise<Row | undefined> => {
    const {ok, data, msg} = await this.latest('steps', ask('user_user_auth'));
    this.setState({isFailed: !ok});
    // Returns undefined, which makes `verify` stop. The record is left alone, so steps already
    // known stay visible.
    if (!ok) return void NativeApi.showAutoHideTip(msg || '网络请求失败');
    const record = {...nothingDone, ...data};
    this.setState({record});
    // Handed back as well as stored, so that `verify` can go on without waiting for the state.
    return record;
  };
  private reload = () => void this.load();

  private isDone = (step: ShopStep) => !!hasDone(this.state.record, step);
  /**
   * The first open step in the order shop, real name, licence. With shop and licence done it is
   * still the real name. When all are done it gives the licence, so callers must check that the
   * step is open.
   */
  private get current(): ShopStep {
    if (!this.isDone(Store)) return Store;
    return this.isDone(Card) ? Business : Card;
  }

  private verify = async ({type, needs, open}: Step) => {
    // The login may take a while, and the page can be gone by the time it is settled.
    if (!(await loggedIn()) || this.gone) return;
    // The record is missing after a login on this page, or when the first request has failed.
    const record = keyValueNotNull(this.state.record) ? this.state.record : await this.load();
    // The fresh record may show that the step is done already, for example after logging in from
    // this very tap.
    if (!record || hasDone(record, type)) return;
    // For the licence this checks shop and real name; the other two steps need nothing before
    // them.
    const demand = demandBefore(record, needs);
    if (demand) NativeApi.showAutoHideTip(demand);
    else open(this.reload);
  };

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <ScrollView
          scrollEventThrottle={60}
          onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
          contentContainerStyle={{paddingBottom: 24 + s.BottomInset}}
        >
          <ImageBackground source={picture('beginner_top_background')} resizeMode="cover" style={styles.head}>
            {steps.map(this.renderMarker)}
          </ImageBackground>
          <View style={[s.gap_12, styles.body]}>
            <View style={s.card}>
              <Heading text="接单步骤" />
              {steps.map(this.renderStep)}
            </View>
            <ImageBackground
              source={picture('simulated_order_background')}
              resizeMode="cover"
              style={[s.flexRow, s.aCenter, styles.simulation]}
            >
              <View style={[s.flex1, s.gap_4]}>
                <Text style={[s.fs_17, s.fw_b, s.c_3]}>体验模拟接单</Text>
                <Text style={[s.fs_12, s.c_6]}>2分钟让你学会如何接单赚钱</Text>
              </View>
              <Button small text="去体验" onPress={() => PushToPage('NoviceGuideProgressPage')} />
            </ImageBackground>
            <NewcomerDealsTicker />
            <View style={s.card}>
              <Heading text="新人权益" />
              <View style={s.flexRow}>
                {rights.map((right, at) => (
                  <View key={right} style={[s.flex1, s.aCenter, s.gap_8, s.pv_8]}>
                    <Image source={picture(`new_custom_icon${at + 1}`)} style={styles.right} />
                    <Text style={[s.fs_12, s.c_3, s.ta_c]}>{right}</Text>
                  </View>
                ))}
              </View>
            </View>
            <View style={s.card}>
              <Heading text="常见问题" />
              {questions.map(([question, answer], at) => (
                <View key={question} style={[s.gap_4, s.pv_12, at > 0 && s.br_t]}>
                  <Text style={[s.fs_14, s.fw_b, s.c_3]}>{question}</Text>
                  <Text style={[s.fs_13, s.c_9, {lineHeight: 20}]}>{answer}</Text>
                </View>
              ))}
            </View>
          </View>
        </ScrollView>
        <FadingBar ref={this.bar} title="新手引导" isLight ground="#F94544" />
      </View>
    );
  }

  /**
   * Draws a tick for a finished step, a white circle with its number for the current one and a
   * pale circle for later ones. A joint precedes every marker but the first, so three markers have
   * two joints.
   */
  private renderMarker = ({type, label}: Step, at: number) => {
    const done = this.isDone(type);
    // `current` still names the licence when everything is done, hence the check for `done`.
    const isCurrent = !done && type === this.current;
    return (
      <Fragment key={type}>
        {at > 0 && <View style={styles.joint} />}
        <View
          accessible
          accessibilityLabel={`${label}${done ? '已完成' : isCurrent ? '进行中' : '未完成'}`}
          style={[s.aCenter, s.gap_8]}
        >
          {done ? (
            <Image source={picture('step_finished')} style={styles.marker} />
          ) : (
            <View style={[s.center, styles.marker, isCurrent ? styles.current : styles.pale]}>
              <Text style={[s.fs_16, s.fw_b, {color: isCurrent ? s.colorTheme : s.colorW}]}>{at + 1}</Text>
            </View>
          )}
          <Text style={[s.fs_12, s.c_w, !done && !isCurrent && {opacity: 0.5}]}>{label}</Text>
        </View>
      </Fragment>
    );
  };

  private renderStep = (step: Step, at: number) => {
    const {type, title, about} = step;
    // A failed request counts as known so that the button appears: if the record is empty, a tap
    // on it loads again. Without this a member who opened the page offline would see no button.
    const {record, isFailed} = this.state;
    // Nothing is asked of a member while his record is on its way.
    const isKnown = !AppIsLogin || isFailed || keyValueNotNull(record);
    return (
      <View key={type} style={[s.flexRow, s.aCenter, s.gap_12, styles.step, at > 0 && s.br_t]}>
        <Image source={picture(`take_order_icon${at + 1}`)} style={styles.icon} />
        <View style={[s.flex1, s.gap_4]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>{title}</Text>
          <Text style={[s.fs_12, s.c_9, {lineHeight: 17}]}>{about}</Text>
        </View>
        {this.isDone(type) ? (
          <Image source={picture('take_order_finished')} alt="已完成" style={styles.stamp} />
        ) : (
          isKnown && <Button small text="立即认证" onPress={() => void this.verify(step)} />
        )}
      </View>
    );
  };
}

const Heading = ({text}: {text: string}) => (
  <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3, s.mb_4]}>
    {text}
  </Text>
);

/**
 * The body moves up by 24 over the header, and the header's lower padding of 24 keeps the markers
 * clear of that overlap. The joint's lower margin lifts it from the middle of the whole marker,
 * label included, towards the middle of the circles.
 */
const styles = StyleSheet.create({
  head: {
    ...s.flexRow,
    ...s.jCenter,
    alignItems: 'center',
    height: 200 + s.StatusBarHeight,
    paddingTop: s.NavBarHeight,
    paddingBottom: 24,
  },
  body: {paddingHorizontal: 12, marginTop: -24},
  marker: {width: 44, height: 44, borderRadius: 22},
  current: {backgroundColor: s.colorW, borderWidth: 4, borderColor: '#FFD3CF'},
  pale: {backgroundColor: 'rgba(255,255,255,0.35)'},
  joint: {width: 40, height: 2, marginHorizontal: 8, marginBottom: 24, backgroundColor: 'rgba(255,255,255,0.6)'},
  simulation: {borderRadius: 10, overflow: 'hidden', minHeight: 84, paddingHorizontal: 16, paddingVertical: 12},
  step: {minHeight: 76, paddingVertical: 8},
  icon: {width: 40, height: 40},
  stamp: {width: 56, height: 56},
  right: {width: 48, height: 48},
});
