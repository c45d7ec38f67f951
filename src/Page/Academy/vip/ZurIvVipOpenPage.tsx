/*
 * Sells the VIP card: it offers the plans, takes the agreement to the terms and leads to the
 * payment page. load refreshes the member in the store and fetches the plan configuration; loaded
 * chooses the first plan, draw shows the plans, and open carries the chosen type into the order.
 * The state holds just that type and the tick at the terms. The payment page gets reload as its
 * callback, and this page's own callback is called when it ends.
 */
import {Headset} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import type {CameFrom} from '../../../api/contract';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {RadioMark} from '../../../Component/Choice';
import {NavBar} from '../../../Component/NavBar';
import {NetworkWarningBar} from '../../../Component/NetworkWarningBar';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin, HyIsSH} from '../../../globals';
import {app_privacy_agreement_url, hy_static_oss_url} from '../../../host/settings';
import {ArticleType, GoodsType} from '../../../model/academy';
import {needLogin, PushToPage} from '../../../navigation';
import {store} from '../../../store';
import {getHyUserInfo} from '../../../store/hyUser';
import * as s from '../../../style';
import {PushToWebPage} from '../../../webProjects';
import {reviewToken} from '../reviewToken';
import type {AcademyRoutes} from '../routes';
import {HyServiceContactModal} from './HyServiceContactModal';
import {type HyVipPlan, planNote, priceBefore, vipPlans} from './plans';
import {useVipWord, VipHeader} from './VipHeader';

/**
 * Taken from the declared answer of the request, so the type here follows any change made there.
 */
type Config = CameFrom<'hy_vip_v2config'>;

/**
 * The position matters: entry 0 is drawn with vip_privilege_1.png, entry 3 with
 * vip_privilege_4.png. VipHeader uses the same four pictures.
 */
const privileges = [
  ['VIP课程', '免费观看'],
  ['精品课程', '会员折扣'],
  ['新课上线', '优先体验'],
  ['专属客服', '在线答疑'],
];

/** The academy's VIP card: what it brings, what it costs, and the way to it. */
export default class ZurIvVipOpenPage extends RecordPage<
  AcademyRoutes['ZurIvVipOpenPage'],
  Config,
  {type: string; isAgree: boolean}
> {
  /**
   * type is empty until loaded has chosen a plan, so no plan is marked before that. The terms
   * start out unticked.
   */
  state = {type: '', isAgree: false};
  /**
   * Filled only once draw has put the sheet on the screen. The icon in the bar therefore calls it
   * with ?. and does nothing before then.
   */
  private contact = createRef<HyServiceContactModal>();

  componentDidMount() {
    // Registered on mounting but called when the page ends, whether or not a card was bought, so
    // the screen that opened this one should expect it in either case.
    this.atEnd(() => this.call('callback'));
  }
  /** The plans, and the card that the member has by now. */
  protected load = () => {
    // Not awaited: the header fills in from the store, and a failure here does not hold up the
    // plans.
    if (AppIsLogin) void store.dispatch(getHyUserInfo());
    return ask('hy_vip_v2config', reviewToken());
  };
  /** The plans that are offered now begin with the best one. */
  protected loaded(config: Config) {
    // vipPlans returns four entries whatever the configuration holds, so the first one exists.
    // With purchase_conditions 1 that is first_month, otherwise continuous_month_card. Each load
    // sets the choice anew, also the reload after a payment, when the list may have changed from
    // the one to the other.
    this.setState({type: vipPlans(config)[0]!.type});
  }

  /**
   * An arrow field, because foot hands it on as a bare function. The checks run in order: login,
   * then terms, then payment.
   */
  private open = async () => {
    // Where HyIsSH is set, the order goes ahead without a login. Elsewhere a falsy answer from
    // needLogin ends it here, and the member has to press again afterwards.
    if (!HyIsSH && !needLogin()) return;
    // Read before the dialog opens, so the order carries the plan that was chosen when the button
    // was pressed.
    const {isAgree, type} = this.state;
    const text = '购买VIP会员服务前请阅读并同意《会员服务协议》和《隐私条款》。';
    // Confirming the dialog stands for the agreement in this one order. The box stays unticked, so
    // the next press asks again.
    if (!isAgree && !(await this.confirm(text))) return;
    PushToPage('ZurIvPayPage', {goods_type: GoodsType.VIP_FEE, vip_type: type, callback: this.reload});
  };

  protected head() {
    return (
      <NavBar
        title="VIP会员"
        rightContent={() => (
          <Touch label="咨询客服" onPress={() => this.contact.current?._show()} style={styles.ask}>
            <Headset size={20} color={s.color3} />
          </Touch>
        )}
      />
    );
  }
  protected contentStyle = {padding: 0, gap: 0, paddingBottom: 16};
  /** Nothing is read again when the line is back: that would choose another plan than the member has. */
  protected offline() {
    return <NetworkWarningBar />;
  }

  /**
   * Passed to map as it is, so it has to be an arrow field to reach the state.
   */
  private plan = (plan: HyVipPlan) => {
    // Compared by type, which is unique within the list that vipPlans returns; names are not used
    // for it.
    const isChosen = plan.type === this.state.type;
    // Empty when there is nothing worth striking out: an original price of 198 beside a price of
    // 168 gives 198, while 168 beside 168, or no original price, gives nothing.
    const before = priceBefore(plan);
    return (
      <Touch
        key={plan.type}
        role="radio"
        selected={isChosen}
        quick
        onPress={() => this.setState({type: plan.type})}
        style={[styles.plan, isChosen && styles.chosen]}
      >
        <Text style={[s.fs_14, s.fw_m, isChosen ? styles.brown : s.c_3]}>{plan.name}</Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_14, s.fw_b, isChosen ? styles.brown : s.c_3]}>
          ￥<Text style={{fontSize: 22}}>{plan.price}</Text>
          {!!before && <Text style={[s.fs_11, s.fw_n, s.c_9, styles.before]}> ¥{before}</Text>}
        </Text>
        <Text numberOfLines={1} style={[s.fs_12, isChosen ? styles.brown : s.c_9]}>
          {planNote(plan)}
        </Text>
      </Touch>
    );
  };

  protected draw(config: Config) {
    // Ticked from two places, the whole row and the box inside it. The inner one takes its own
    // press, so a tap on the box toggles once, not twice; the links in the text likewise open
    // their page without ticking.
    const {isAgree} = this.state;
    return (
      <>
        <VipHeader />
        <View style={styles.plans}>{vipPlans(config).map(this.plan)}</View>
        <Touch
          card
          onPress={() => this.setState({isAgree: !isAgree})}
          style={[s.flexRow, s.aCenter, s.gap_8, s.ph_16, s.minH]}
        >
          <Touch
            role="checkbox"
            selected={isAgree}
            quick
            label="同意协议"
            hitSlop={10}
            onPress={() => this.setState({isAgree: !isAgree})}
          >
            <RadioMark on={isAgree} size={16} />
          </Touch>
          <Text style={[s.flex1, s.fs_12, s.c_9]}>
            我已阅读并同意
            <Text
              style={{color: s.hyStyleColor}}
              onPress={() => PushToPage('ZurIvArticlePage', {type: ArticleType.VIP_POL, title: '会员服务协议'})}
            >
              《会员服务协议》
            </Text>
            和
            <Text
              style={{color: s.hyStyleColor}}
              onPress={() => PushToWebPage({url: app_privacy_agreement_url, title: '隐私条款'})}
            >
              《隐私条款》
            </Text>
          </Text>
        </Touch>
        <View style={styles.card}>
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>会员特权</Text>
          <View style={s.flexRow}>
            {privileges.map(([title, text], at) => (
              <View key={title} style={[s.flex1, s.aCenter, {gap: 5}]}>
                <Image source={{uri: `${hy_static_oss_url}vip_privilege_${at + 1}.png`}} style={styles.icon} />
                <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_13, s.ta_c, s.c_3]}>
                  {title}
                </Text>
                <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_11, s.ta_c, s.c_9]}>
                  {text}
                </Text>
              </View>
            ))}
          </View>
        </View>
        <View style={styles.card}>
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>开通说明</Text>
          <Text style={[s.fs_13, s.c_6, {lineHeight: 22}]}>
            {
              '1. 支付成功后立即生效，有效期内再次开通的，有效期顺延。\n2. 连续包月会在到期前自动续费，可随时在“我的”右上角的菜单中关闭。\n3. 会员为虚拟商品，生效后不支持转让、退换。'
            }
          </Text>
        </View>
        <HyServiceContactModal ref={this.contact} />
      </>
    );
  }
  protected foot() {
    return <OpenBar open={this.open} />;
  }
}
/**
 * A component only so that it can use the hook useVipWord, which the page class cannot. The word
 * changes from opening to renewing once the store has the new card.
 */
const OpenBar = ({open}: {open: () => unknown}) => (
  <BottomActionBar data={[{name: useVipWord(), callback: () => void open()}]} />
);

/**
 * Two plans fit in a row: the padding of 12 on both sides and the gap of 10 make the 34 that is
 * taken off. On a screen 390 wide each plan gets (390 - 34) / 2 = 178.
 */
const styles = StyleSheet.create({
  ask: {...s.center, width: 48, height: 44},
  plans: {...s.flexRow, ...s.flexWrap, gap: 10, padding: 12},
  plan: {
    ...s.bgc_w,
    ...s.center,
    width: (s.SCREEN_WIDTH - 34) / 2,
    gap: 6,
    paddingVertical: 14,
    paddingHorizontal: 6,
    borderRadius: 10,
    borderWidth: 1.5,
    borderColor: s.colorLine,
  },
  chosen: {borderColor: '#E0B568', backgroundColor: '#FFF8E9'},
  brown: {color: '#8A5A17'},
  before: {textDecorationLine: 'line-through'},
  card: {...s.card, gap: 14, marginHorizontal: 12, marginTop: 10, padding: 14},
  icon: {width: 40, height: 40},
});
