/*
 * Examines a shop's recent orders while a dial turns, then shows the findings below it. A check
 * starts by itself when the page is read without an earlier result, or by the button once a login
 * is confirmed. The request and the dial run side by side and meet in two plain fields: the
 * request writes whether it still waits or has failed, and the dial reads both at the end of each
 * turn. The findings appear only when the dial has stopped and there is a result.
 */
import {Animated, Easing, ScrollView, StatusBar, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {whileAsking} from '../../../api/waiting';
import {Button} from '../../../Component/Button';
import {Gradient} from '../../../Component/Gradient';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {AppIsLogin, memberId} from '../../../globals';
import {icon_back_white, imageUrl} from '../../../host/images';
import {LocalStorage} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import * as s from '../../../style';
import {type Flag, formatDate, keyValueNotNull} from '../../../util';
import type {ArticleTile} from '../tiles';
import {CheckUpBlocks} from './CheckUpBlocks';

/** How a shop took orders in the last three days, and how that compares with those nearby. */
export interface CheckUpResult {
  /**
   * Every field is optional, since the page starts from an empty result and also uses one when an
   * answer carries no data. Rates are text and are shown as they come.
   */
  response_odds?: string;
  push_nums?: Flag;
  read_num?: Flag;
  response_difference_set_odds?: string;
  response_difference_set_list?: ArticleTile[];
  source_offer_orders_num?: Flag;
  source_offer_orders_odds?: string;
  source_offer_orders_list?: ArticleTile[];
  order_odds?: string;
  order_difference_set_odds?: string;
  order_difference_set_list?: ArticleTile[];
  /** The shop could use priority grabbing. */
  is_open_fastPush?: Flag;
}

/**
 * How many turns of a second the dial makes: at least the first number, and at most the second, even without an answer.
 */
const FEWEST = 2;
/**
 * This bounds the dial, not the request: an answer that comes after the last turn is still shown
 * when it arrives.
 */
const MOST = 20;

interface State {
  result: CheckUpResult;
  /**
   * Empty until a check on this page has succeeded; that also decides whether reading the page
   * starts a check.
   */
  lastTime: string;
  isSpinning: boolean;
}
/** A shop's orders of the last days, examined. */
export default class ShopCheckUpPage extends Page<object, State> {
  state: State = {result: {}, lastTime: '', isSpinning: false};
  private angle = new Animated.Value(0);
  /**
   * These two are fields rather than state because nothing drawn depends on them, and `spin` must
   * see their newest values.
   */
  private isWaiting = false;
  private hasFailed = false;

  componentDidMount() {
    StatusBar.setBarStyle('light-content');
    this.atEnd(() => StatusBar.setBarStyle('dark-content'));
    this.atEnd(() => this.angle.stopAnimation());
    // A result that stands is examined anew only when the member asks for it.
    this.readAlways(() => !this.state.lastTime && this.check());
  }

  private press = () => NativeApi.getLoginfo(isLogin => void (isLogin && this.check()));
  private check = async () => {
    // Both flags are needed: a quick answer ends the waiting while the dial still turns, and a
    // slow one leaves the request open after the dial has stopped.
    if (!AppIsLogin || this.gone || this.isWaiting || this.state.isSpinning) return;
    this.isWaiting = true;
    this.hasFailed = false;
    // Dropping the old result makes the blocks fade in anew later; the last time stays on the dial
    // meanwhile.
    this.setState({result: {}, isSpinning: true});
    this.spin(1);
    const {ok, data} = await whileAsking(
      () => ask('user_explosive_canon'),
      () => {
        this.isWaiting = false;
      },
    );
    // A failure lets the dial stop at the end of the current turn, even the first one. The earlier
    // time remains, but no result.
    this.hasFailed = !ok;
    if (!ok) return;
    const lastTime = formatDate(new Date());
    // Kept even when the page has been left, and under the member's own key, so that members
    // sharing a phone do not overwrite each other.
    void LocalStorage.keep(`LastTimeKey${memberId()}`, lastTime);
    if (!this.gone) this.setState({result: data ?? {}, lastTime});
  };

  private spin(turn: number) {
    // The last turn left the angle at 1, so without this the next one would have nowhere to go.
    this.angle.setValue(0);
    const around = {toValue: 1, duration: 1000, easing: Easing.linear, useNativeDriver: !s.isWeb()};
    Animated.timing(this.angle, around).start();
    this.after(1, () => {
      // With an answer at once, turn 1 is below the fewest and turn 2 ends the dial. With one
      // after 2.5 seconds, turn 2 finds the request waiting and turn 3 ends it.
      const isDone = this.hasFailed || turn >= MOST || (!this.isWaiting && turn >= FEWEST);
      if (isDone) this.setState({isSpinning: false});
      else this.spin(turn + 1);
    });
  }

  render() {
    const {result, lastTime, isSpinning} = this.state;
    // 0 and 360 degrees look alike, so the jump back between two turns is not seen.
    const rotate = this.angle.interpolate({inputRange: [0, 1], outputRange: ['0deg', '360deg']});
    return (
      <Gradient angle={180} colors={['#FB4F4A', '#FF8A72']} style={s.flex1}>
        <NavBar
          title="接单宝典"
          titleColor={s.colorW}
          backgroundColor={s.colorClear}
          lineColor={s.colorClear}
          leftSource={icon_back_white}
        />
        <ScrollView contentContainerStyle={styles.body}>
          <View style={[s.center, styles.dial]}>
            <Animated.Image
              source={{uri: imageUrl('BlastOrder_header.png')}}
              style={[StyleSheet.absoluteFill, {transform: [{rotate}]}]}
            />
            {!!lastTime && (
              <View style={[s.aCenter, {marginBottom: 10}]}>
                <Text style={[s.fs_12, s.c_9]}>上次体检时间</Text>
                <Text style={[s.fs_12, s.c_6]}>{lastTime}</Text>
              </View>
            )}
            <Button small text={isSpinning ? '体检中' : '开始体检'} onPress={this.press} />
          </View>
          <Text style={[s.fs_14, s.c_w, s.ta_c]}>定期体检，让您的花店经营更健康！</Text>
          {!isSpinning && keyValueNotNull(result) && <CheckUpBlocks result={result} />}
        </ScrollView>
      </Gradient>
    );
  }
}

const styles = StyleSheet.create({
  body: {gap: 16, paddingHorizontal: 15, paddingBottom: 30},
  dial: {width: 240, height: 240, alignSelf: 'center'},
});
