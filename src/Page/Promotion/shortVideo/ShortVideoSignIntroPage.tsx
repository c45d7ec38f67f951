/*
 * Presents the offer of short-video orders as a scrolling advert with one sign-up button beneath
 * it. The advert is fixed text, partly drawn from three tables; what changes is `authState`, the
 * platform's answer about this shop, which is null until it has been read. It is read on mounting
 * and after login events while the app is logged in, and again when `SignTikTokPage` calls back. A
 * press passes the login and the gates first, and then `authState` decides between the success
 * code and `SignTikTokPage`.
 */
import {Headset, type LucideIcon, MapPin, ShieldCheck, Store, TrendingUp, Truck, Wallet} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Button} from '../../../Component/Button';
import {FloatingBar} from '../../../Component/FadingBar';
import {Gradient} from '../../../Component/Gradient';
import Page from '../../../Component/Page';
import {AppIsLogin} from '../../../globals';
import {EventName_LoginStatusListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {loggedIn} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {byLogin, gates, passes} from '../gates';
import type {QrModal} from '../QrModal';
import {oranges} from './look';
import type {ShortVideoSignState} from './records';
import {SignSuccessQrModal} from './SignSuccessQrModal';

/**
 * Icon, title and the line below it for the tiles. The title is also the React key, so two rows
 * must not share one, and the tile width in `styles.reason` is worked out for exactly three rows.
 */
const reasons: [LucideIcon, string, string][] = [
  [TrendingUp, '订单多', '每天数万笔'],
  [Wallet, '价格高', '花材有利润'],
  [ShieldCheck, '有保障', '售后专人管'],
];
const helps: [LucideIcon, string][] = [
  [Store, '免费入驻'],
  [MapPin, '就近派单'],
  [Truck, '灵活配送'],
  [Headset, '专属客服'],
];
/**
 * Question first, answer second. The question doubles as the key and has to stay unique.
 */
const answers = [
  ['订单从哪里来？', 'Corvane在抖音和快手的直播间、团购中卖出的鲜花订单，会作为指定单派给附近的合作花店。'],
  ['需要什么条件？', '有实体花店，完成实名认证和营业执照认证，并签署合作协议。'],
  ['怎么收款？', '订单完成后，货款直接转入您的Zinquo余额，可随时提现。'],
];

/** Tells a shop what orders from short videos bring, and leads to the sign-up. */
export default class ShortVideoSignIntroPage extends Page<object, {authState: ShortVideoSignState | null}> {
  /**
   * Null stands both for not read yet and for an answer without data; `sign` then reads again
   * instead of choosing a way.
   */
  state: {authState: ShortVideoSignState | null} = {authState: null};
  private success = createRef<QrModal>();

  componentDidMount() {
    // The answer belongs to one login, so it is dropped before a new one is asked for. After an
    // event that leaves the app logged out it stays null and nothing is requested.
    this.listen(EventName_LoginStatusListener, () => {
      this.setState({authState: null});
      if (AppIsLogin) void this._getUserState();
    });
    if (AppIsLogin) void this._getUserState();
  }
  /**
   * Kept as an arrow field because it is handed over bare, to `passes` and as the `callback` of
   * `SignTikTokPage`, where a plain method would lose `this`. A failed read shows a toast and
   * leaves the former `authState` in place.
   */
  private _getUserState = async () => {
    const {ok, data} = await this.latest('state', behindHud(ask('store_shortvideo_app_sign_check')));
    if (ok) this.setState({authState: data ?? null});
    else toast('获取用户状态失败, 请稍后再试');
  };

  private sign = async () => {
    const login = await loggedIn();
    // The gates need the login record, so the login is awaited first; without one, or with a gate
    // that does not pass, the press ends here.
    if (!login || !(await passes(this, gates.shortVideo, byLogin(login), this._getUserState))) return;
    // Taken after the awaits above, since the state may have been read anew meanwhile and an
    // earlier copy would be stale.
    const {authState} = this.state;
    // Neither way can be chosen without an answer. This press just reads it, and the shop has to
    // press again to go on.
    if (!authState) return this._getUserState();
    // With `is_old` on, the code opens over this page and nothing is pushed; otherwise the sign-up
    // page opens and gets the reader as its callback, so this page does not keep an outdated
    // answer.
    if (isOn(authState.is_old)) this.success.current?._show();
    else PushToPage('SignTikTokPage', {callback: this._getUserState});
  };

  render() {
    return (
      <View style={[s.flex1, {backgroundColor: '#FDEFD8'}]}>
        <ScrollView contentContainerStyle={styles.page}>
          <Gradient colors={['#E04F1E', '#E8501F 55%', '#FDEFD8']} angle={180} style={styles.ground} />
          <Text accessibilityRole="header" style={styles.title}>
            {'抖音&快手团购\n鲜花指定单'}
          </Text>
          <Text style={[s.fs_14, s.c_w, s.ta_c]}>加入Corvane，把短视频的客人带到您的花店</Text>
          <View style={styles.card}>
            <View style={[s.flexRow, s.aCenter, s.gap_12]}>
              <Image source={{uri: imageUrl('flowers/rose-red-white-daisy-box.png')}} style={styles.picture} />
              <View style={s.flex1}>
                <Text style={styles.heading}>海量订单，直接派到店</Text>
                <Text style={styles.text}>不用开播，不用拍视频，接单做花就能赚钱</Text>
              </View>
            </View>
            <View style={[s.flexRow, s.between]}>
              {reasons.map(([Icon, title, text]) => (
                <Gradient key={title} colors={['#F0703A', '#E04F1E']} angle={180} style={styles.reason}>
                  <Icon size={32} color="#FFF3C9" />
                  <Text style={[s.ta_c, styles.reasonTitle]}>{title}</Text>
                  <Text style={[s.fs_11, s.c_w, s.ta_c]}>{text}</Text>
                </Gradient>
              ))}
            </View>
          </View>
          <View style={[styles.card, s.flexRow, s.flexWrap, s.around]}>
            {helps.map(([Icon, label]) => (
              <View key={label} style={[s.aCenter, s.gap_8]}>
                <Icon size={28} color={RED} />
                <Text style={[s.fs_12, s.c_3]}>{label}</Text>
              </View>
            ))}
          </View>
          <View style={styles.card}>
            {answers.map(([question, answer]) => (
              <View key={question} style={s.gap_4}>
                <Text style={styles.heading}>{question}</Text>
                <Text style={styles.text}>{answer}</Text>
              </View>
            ))}
          </View>
        </ScrollView>
        <FloatingBar opacity={0} hasRoundBack />
        <View style={styles.foot}>
          <Button text="立即报名" colors={oranges} onPress={this.sign} />
        </View>
        <SignSuccessQrModal ref={this.success} />
      </View>
    );
  }
}

/**
 * Can stand below the class because `render` reads it after the module has loaded. Reading it in
 * code that runs while the module loads, above this line, would throw.
 */
const RED = '#EF4C14';
/**
 * The 94 in `reason` is 30 for the page padding, 32 for the card padding and 32 for two gaps of
 * 16. On a screen 375 wide a tile gets (375 - 94) / 3, about 93.7, and three of them leave 32 of
 * the card's inner 313.
 */
const styles = StyleSheet.create({
  page: {gap: 14, padding: 15, paddingTop: s.NavBarHeight + 30},
  ground: {position: 'absolute', left: 0, right: 0, top: 0, height: 360},
  title: {...s.c_w, ...s.fw_b, ...s.ta_c, fontSize: 30, lineHeight: 40},
  card: {...s.bgc_w, borderRadius: 14, padding: 16, gap: 16},
  picture: {width: 86, height: 86, borderRadius: 10},
  heading: {...s.fs_15, ...s.fw_b, color: RED, lineHeight: 22},
  text: {...s.fs_13, ...s.c_6, lineHeight: 20},
  reason: {...s.center, width: (s.SCREEN_WIDTH - 94) / 3, minHeight: 128, gap: 8, padding: 4, borderRadius: 10},
  reasonTitle: {...s.fs_15, ...s.fw_b, color: '#FFF3C9'},
  foot: {paddingHorizontal: 40, paddingTop: 10, paddingBottom: 14 + s.BottomInset},
});
