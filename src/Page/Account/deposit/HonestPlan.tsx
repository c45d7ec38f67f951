/*
 * Explains the deposit in fixed text and picks, from the member's record, the page that the pay
 * button leads to. The record is read on mounting, after a login, when the network returns, and
 * through the callback given to the shop and verification pages. It sits in the plain field
 * `data`, which `render` does not use, so an answer changes what the next tap does and not what is
 * on the screen.
 */
import {ShieldCheck} from 'lucide-react-native';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Gradient} from '../../../Component/Gradient';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {loggedIn} from '../../../host/NativeApi';
import {whenBackOnline} from '../../../host/network';
import {loadingToast} from '../../../host/toast';
import type {MemberCentre} from '../../../model/member';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOff} from '../../../util';
import type {AccountRoutes} from '../routes';

const WHAT =
  '保证金是Zinquo为保障花店交易安全，提升花店知名度和信誉度所推出的一项保障措施，其宗旨是帮助更多有实力，诚信经营的花店，在市场中更有竞争力，获得更多订单。';
/**
 * The third entry becomes part of an image name: 'order' gives honest_plan_icon_order.png. `first`
 * also serves as the React key, so it has to stay unique.
 */
const reasons = [
  ['解锁接单功能', '海量订单任你抢', 'order'],
  ['鲜花经销商优选已缴纳', '保证金花店合作', 'partner'],
  ['专属诚信标识', '彰显尊贵身份', 'badge'],
  ['花店排名靠前', '获得更多交易机会', 'rank'],
].map(([first, second, icon]) => ({first, second, icon: imageUrl(`honest_plan_icon_${icon}.png`)}));

const Heading = ({text}: {text: string}) => (
  <Gradient colors={['#F6D28B', '#FBE9C4']} style={styles.heading}>
    <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, {color: '#5A3A0A'}]}>
      {text}
    </Text>
  </Gradient>
);

/** What the integrity deposit is for, and the way to pay it. */
export default class HonestPlan extends Page<AccountRoutes['HonestPlan']> {
  /**
   * Null stands for logged out, not yet read and never answered alike, so it must not be taken as
   * proof that there is no shop.
   */
  private data: MemberCentre | null = null;

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    this.listen(EventName_LoginStatusListener, this.loginChanged);
    if (AppIsLogin) void this._getData();
    // `AppIsLogin` is read when the network returns, not now, so a login or logout in between
    // counts.
    this.atEnd(whenBackOnline(() => AppIsLogin && void this._getData()));
  }
  private loginChanged = (isLogin: boolean) => {
    // Dropped before the new read starts, so that one member's shop and verification can't decide
    // for the next.
    this.data = null;
    if (isLogin) void this._getData();
  };

  /** Reads whether the member has a shop and a verified name. Without an answer the payment page decides. */
  _getData = async (showHud = false): Promise<void> => {
    const hide = showHud ? loadingToast() : () => {};
    // The toast is registered for the end of the page while the request runs, so leaving midway
    // doesn't strand it. Once the answer is there, the registration goes and the toast is closed
    // directly.
    const forget = this.atEnd(hide);
    const {ok, data} = await this.latest('centre', ask('user/center'));
    forget();
    hide();
    // A failed read keeps the record from before; a successful one without data clears it.
    if (ok) this.data = data ?? null;
  };
  /**
   * Only refreshes the record. After opening a shop or verifying a name the member taps the pay
   * button again, and that tap meets the next check.
   */
  private again = () => void this._getData();

  /**
   * Checks in a fixed order: login, shop, verified name, payment. After a fresh login the record
   * is awaited, since the choice below depends on it, and `gone` stops the flow if the page closed
   * during the login.
   */
  _rechargeOnPress = async (): Promise<void> => {
    if (!AppIsLogin) {
      if (!(await loggedIn()) || this.gone) return;
      await this._getData(true);
    }
    // The empty object lets the destructuring work without a record; both fields are then
    // undefined.
    const {store_id, is_card} = this.data ?? {};
    const close = {cancel: '关闭'};
    // The negated comparison also catches a missing id: `Number(undefined)` is NaN, and NaN > 0 is
    // false, so it counts as no shop just like '0'. Written as `<= 0`, NaN would slip through. The
    // test of `data` comes first so that an unread record isn't mistaken for a member without a
    // shop.
    if (this.data && !(Number(store_id) > 0)) {
      if (await this.confirm({text: '当前尚未开通花店身份，立即开通花店身份', ok: '去开通', ...close}))
        PushToPage('OpenShopPage', {callback: this.again});
    } else if (isOff(is_card)) {
      if (await this.confirm({text: '缴纳保证金需先实名认证，立即前往实名认证', ok: '去认证', ...close}))
        PushToPage('V1AuthenticationPage', {callback: this.again});
    } else PushToPage('V2DepositRechargePage', {type: '1'});
  };

  render() {
    return (
      <View style={[s.flex1, styles.page]}>
        <NavBar title="诚信保证金" />
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <Gradient colors={['#2B48B8', '#16235A']} angle={180} style={styles.top}>
            <ShieldCheck size={72} color="#F6D28B" strokeWidth={1.3} />
            <Text style={[s.fw_b, {fontSize: 24, color: '#FBE9C4'}]}>诚信经营 安心接单</Text>
            <Text style={[s.fs_14, s.c_w, {opacity: 0.8}]}>保证金随时可退</Text>
          </Gradient>
          <View style={styles.section}>
            <Heading text="什么是保证金？" />
            <Text style={[s.fs_14, s.c_3, {lineHeight: 24}]}>{WHAT}</Text>
          </View>
          <View style={styles.section}>
            <Heading text="为什么要缴纳保证金？" />
            <View style={[s.flexRow, s.flexWrap, {rowGap: 20}]}>
              {reasons.map(({first, second, icon}) => (
                <View key={first} style={[s.aCenter, s.gap_4, {width: '50%'}]}>
                  <Image source={{uri: icon}} style={styles.icon} />
                  <Text style={[s.fs_13, s.fw_m, s.c_3, s.ta_c]}>{first}</Text>
                  <Text style={[s.fs_13, s.c_6, s.ta_c]}>{second}</Text>
                </View>
              ))}
            </View>
            <Touch onPress={() => PushToPage('DepositWhyRulePage')} style={[s.center, s.minH]}>
              <Text style={[s.fs_13, {color: s.colorLink}]}>{'查看缴纳与提取规则 >'}</Text>
            </Touch>
          </View>
        </ScrollView>
        <Touch onPress={() => void this._rechargeOnPress()} style={styles.pay}>
          <Gradient colors={['#FF9A3D', '#FB3C3F']} style={[s.center, {height: 48, borderRadius: 24}]}>
            <Text style={[s.fs_17, s.fw_b, s.c_w]}>立即缴纳保证金</Text>
          </Gradient>
        </Touch>
      </View>
    );
  }
}

/**
 * The pay button floats over the scrolling content and covers its last 73 points plus the bottom
 * inset (48 high, 25 from the edge). The 110 of padding lets the final section scroll clear of it,
 * so these numbers belong together. The page colour equals the second colour of the top gradient,
 * which lets the two merge.
 */
const styles = StyleSheet.create({
  page: {backgroundColor: '#16235A'},
  content: {paddingBottom: 110, gap: 16},
  top: {...s.center, height: 220, gap: 10},
  section: {...s.bgc_w, marginHorizontal: 12, borderRadius: 12, padding: 16, gap: 16},
  heading: {...s.center, alignSelf: 'center', height: 34, borderRadius: 17, paddingHorizontal: 24},
  icon: {width: 56, height: 56},
  pay: {position: 'absolute', left: 32, right: 32, bottom: 25 + s.BottomInset},
});
