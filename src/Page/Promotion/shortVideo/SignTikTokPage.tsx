/*
 * Walks a shop through the steps in `signSteps` and then sends its sign-up. `_getData` copies the
 * platform's flags into the state, and the rows, the button text and the checks before each press
 * derive from them. A press on a row or on the sign-up button first makes sure the flags are
 * known, then looks for an unfinished step: the tip names it and leads there, otherwise the step
 * opens or the sign-up is sent. Pages opened for a step get `_getData` as their callback, so the
 * rows follow what was done there.
 */
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {Button} from '../../../Component/Button';
import {FloatingBar} from '../../../Component/FadingBar';
import {Gradient} from '../../../Component/Gradient';
import Page from '../../../Component/Page';
import {EventName_OnResumeListener} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {isOn} from '../../../util';
import type {QrModal} from '../QrModal';
import type {PromotionRoutes} from '../routes';
import {oranges} from './look';
import type {ShortVideoSignState} from './records';
import {SignAuthTipModal} from './SignAuthTipModal';
import {SignSuccessQrModal} from './SignSuccessQrModal';
import {missingBefore, type SignStep, signSteps} from './signSteps';

/** Signs a shop up for the orders from short videos, once its papers and the agreement stand. */
export default class SignTikTokPage extends Page<PromotionRoutes['SignTikTokPage'], ShortVideoSignState> {
  /**
   * Empty until the first successful read. `isKnown` relies on this to tell unknown flags from
   * flags that are off.
   */
  state: ShortVideoSignState = {};
  private tip = createRef<SignAuthTipModal>();
  private success = createRef<QrModal>();

  componentDidMount() {
    // Lets the page that opened this one read its own copy of the state again;
    // `ShortVideoSignIntroPage` passes its reader for this.
    this.atEnd(() => this.call('callback'));
    // Steps are finished on other screens, so the flags are read again on resuming and not just
    // once.
    this.listen(EventName_OnResumeListener, this._getData);
    this.readAlways(this._getData);
  }

  /**
   * Resolves to whether the read succeeded. A failed read leaves the former flags untouched, so
   * rows already marked as done stay so.
   */
  private _getData = async (): Promise<boolean> => {
    const {ok, data} = await this.latest('state', ask('store_shortvideo_app_sign_check'));
    // Fields that are undefined become '0'. After any successful read `is_sign` is therefore set,
    // even if the platform left it out.
    const {name_auth = '0', store_auth = '0', is_sign_xy = '0', is_sign = '0'} = data ?? {};
    // Waits for the `setState` callback, because React may apply the state later. `pressed` and
    // `toRegister` read `this.state` right after awaiting this, and without the wait could still
    // see the empty flags.
    if (ok) await new Promise<void>(drawn => this.setState({name_auth, store_auth, is_sign_xy, is_sign}, drawn));
    return ok;
  };

  private go = (step: SignStep) => step.go(this._getData);
  /** Reads what the shop has done already, before it is told that something is missing. */
  private isKnown = async () => {
    // Tests for presence, not for being on: the string '0' is truthy in JavaScript, so a shop that
    // has not signed up still counts as known. Just an unread state costs a request, shown behind
    // the HUD.
    const isKnown = !!this.state.is_sign || (await behindHud(this._getData()));
    if (!isKnown) toast('获取用户状态失败, 请稍后再试');
    return isKnown;
  };
  /** Opens a step. Finished ones can be looked at again; later ones wait for the first open one. */
  private pressed = async (step: SignStep) => {
    if (!(await this.isKnown())) return;
    // For example, with the first step done and the second open, pressing 签署协议 brings the tip for
    // 营业执照认证. The first step has none before it, so it opens whatever the flags are.
    const missing = missingBefore(step, this.state);
    if (missing) this.tip.current?._show(missing);
    else this.go(step);
  };

  /**
   * The order matters: flags must be known before they are judged, and a shop already signed up
   * gets the code again instead of a second application. Passing undefined to `missingBefore`
   * checks the whole list, not just the part before one step.
   */
  private toRegister = async () => {
    if (!(await this.isKnown())) return;
    if (isOn(this.state.is_sign)) return this.success.current?._show();
    const missing = missingBefore(undefined, this.state);
    if (missing) return this.tip.current?._show(missing);
    void this.write({
      path: 'store_shortvideo_app_sign_up',
      cover: true,
      fails: '报名失败，请稍后再试',
      reload: this._getData,
      // Opens the same code that a later press shows once `is_sign` is on.
      done: () => this.success.current?._show(),
    });
  };

  render() {
    // Changes just the wording. The button stays active after the sign-up, as it is the way back
    // to the code.
    const isSign = isOn(this.state.is_sign);
    return (
      <View style={[s.flex1, {backgroundColor: CREAM}]}>
        <ScrollView contentContainerStyle={styles.page}>
          <Image
            source={{uri: imageUrl('zq_enterTikTok/tiktok_sign_bg.jpg')}}
            resizeMode="cover"
            style={styles.ground}
          />
          <View style={styles.head}>
            <Text accessibilityRole="header" style={styles.title}>
              {'抖音&快手团购\n花店报名'}
            </Text>
            <Text style={[s.fs_14, {color: BROWN}]}>三步完成，订单直接派到店</Text>
          </View>
          <View style={styles.card}>
            <Gradient colors={['#FF9561', '#F9632C']} style={styles.tab}>
              <Text style={[s.fs_15, s.fw_b, s.c_w]}>资料完善进度</Text>
            </Gradient>
            <Text style={styles.text}>
              恭喜您已完成初步审核，请按提示完成以下步骤，即可加入Corvane抖音&快手团购，海量指定单等你来接！
            </Text>
            {signSteps.map(this.row)}
          </View>
        </ScrollView>
        <FloatingBar opacity={0} hasRoundBack />
        <View style={styles.foot}>
          <Button
            text={isSign ? '报 名 成 功' : '立 即 报 名'}
            colors={oranges}
            onPress={this.toRegister}
            textStyle={{fontSize: 18}}
          />
        </View>
        <SignAuthTipModal ref={this.tip} callback={this.go} />
        <SignSuccessQrModal ref={this.success} />
      </View>
    );
  }

  /**
   * An arrow field, so that `map(this.row)` keeps `this`. The step pictures are numbered from 1,
   * hence `at + 1`: the row at index 0 uses `tiktok_sign_step1`. A finished step is dimmed but can
   * still be pressed.
   */
  private row = (step: SignStep, at: number) => {
    const isDone = step.isDone(this.state);
    const mark = isDone ? 'tiktok_sign_select' : 'tiktok_sign_noSelect';
    return (
      <View key={step.name} style={styles.row}>
        {at > 0 && <View style={styles.joint} />}
        <Image
          alt={isDone ? '已完成' : '未完成'}
          source={{uri: imageUrl(`zq_enterTikTok/${mark}.png`)}}
          style={{width: 20, height: 20}}
        />
        <Image
          source={{uri: imageUrl(`zq_enterTikTok/tiktok_sign_step${at + 1}.png`)}}
          style={{width: 36, height: 36}}
        />
        <Text style={[s.flex1, s.fs_15, s.fw_b, s.c_3]}>{step.name}</Text>
        <Button
          small
          text={isDone ? step.done : step.open}
          colors={['#FF9551', '#EF5820']}
          onPress={() => this.pressed(step)}
          style={isDone && {opacity: 0.5}}
        />
      </View>
    );
  };
}

const CREAM = 'rgb(253,239,216)';
/** On the golden picture. */
const BROWN = '#8A3208';
/**
 * `joint` links the marks of neighbouring rows. In a row 76 high the 20 high mark runs from 28 to
 * 48, so the line starts 28 above this row, at the lower edge of the former mark, and ends 56
 * further down at the top of this one. Its left of 9.5 centres a width of 1 on a mark 20 wide.
 * Changing the row height or the mark size means working these out again.
 */
const styles = StyleSheet.create({
  page: {minHeight: s.px2dp(899), paddingHorizontal: 15, paddingBottom: 24},
  ground: {position: 'absolute', left: 0, right: 0, top: 0, height: s.px2dp(899)},
  head: {...s.center, gap: 12, height: s.px2dp(356), paddingTop: s.NavBarHeight},
  title: {...s.fw_b, ...s.ta_c, color: BROWN, fontSize: 30, lineHeight: 40},
  card: {...s.bgc_w, borderRadius: 5, paddingBottom: 8},
  tab: {
    ...s.center,
    alignSelf: 'center',
    height: 38,
    paddingHorizontal: 28,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
  },
  text: {...s.fs_13, ...s.c_6, lineHeight: 21, padding: 16},
  row: {
    ...s.flexRow,
    ...s.aCenter,
    gap: 10,
    minHeight: 76,
    marginHorizontal: 16,
    borderTopWidth: 0.5,
    borderTopColor: s.colorLine,
  },
  joint: {position: 'absolute', left: 9.5, top: -28, width: 1, height: 56, backgroundColor: '#F55245'},
  foot: {paddingHorizontal: 40, paddingTop: 10, paddingBottom: 14 + s.BottomInset},
});
