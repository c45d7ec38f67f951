/*
 * Shows the trading score as a counting number and a turning pointer, followed by ways to earn
 * points. load fetches the score and hands it to count, which raises the number in state step by
 * step; animate meanwhile drives the pointer, and render joins the two in one rotation. A
 * refreshcart event with isfresh set clears the state and runs both again, while keepFresh reloads
 * quietly without resetting the dial.
 */
import {ChevronRight} from 'lucide-react-native';
import {Animated, Easing, Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {RetryLink} from '../../../Component/RetryLink';
import {Touch} from '../../../Component/Touch';
import {refreshcart} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {loadingToast, toast} from '../../../host/toast';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {toReceiveOrder} from '../../../webProjects';

interface State {
  /** The number on the dial, which runs up to the score; `null`: it could not be read. */
  score?: number | null;
  isdangerous: boolean;
  update_time: string;
  /** From 0 to 1: turns the pointer up to the score. */
  turn: Animated.Value;
}

interface Way {
  picture: string;
  title: string;
  about?: string;
  action: string;
  open: () => void;
  /** Whether this phone offers it; when absent all phones do. */
  isOffered?: () => boolean;
}
/**
 * Entries whose isOffered answers false are left out of the list. picture is a file name under
 * zq_tradingPoint, and title serves as React key, so it must be unique.
 */
const ways: Way[] = [
  {picture: 'good', title: '好评', about: '收到鲜花经销商的主动好评', action: '去接单', open: toReceiveOrder},
  {
    picture: 'ktzz',
    title: '开通增值服务',
    about: '优先抢单、跨区接单、竞价霸榜',
    action: '去开通',
    open: () => PushToPage('FastPushMainPage'),
  },
  {
    picture: 'kthy',
    title: '开通Zinquo学院VIP',
    action: '去开通',
    open: () => PushToPage('ZurIvVipOpenPage'),
    isOffered: () => !s.isIOS(),
  },
];

/** The trading score on its dial, and how to earn more of it. */
export default class TradingPoints extends Page<{callback?: () => void}, State> {
  state: State = {isdangerous: false, update_time: '', turn: new Animated.Value(0)};
  /**
   * Does nothing until the first count, so callers may stop without asking whether one is running.
   */
  private stopCounting = () => {};

  componentDidMount() {
    this.atEnd(() => this.call('callback'));
    void this.load();
    // The pointer starts without waiting for the score: its end angle is computed in render from
    // the score of the moment, so it adjusts while the number climbs.
    this.animate();
    this.keepFresh(() => this.load(true));
    this.listen(refreshcart, event => {
      if (!event?.isfresh) return;
      // Stopped first, because a running count would otherwise go on adding to the cleared score.
      this.stopCounting();
      // A new Animated.Value puts the pointer back to its start. load and animate wait for the
      // setState callback, as animate reads turn from state and would otherwise run the old value.
      this.setState({score: undefined, isdangerous: false, update_time: '', turn: new Animated.Value(0)}, () => {
        void this.load();
        this.animate();
      });
    });
  }

  private animate() {
    const animation = Animated.timing(this.state.turn, {
      toValue: 1,
      duration: 1500,
      easing: Easing.bezier(0.42, 0, 1, 1),
      useNativeDriver: s.isIOS(),
    });
    animation.start();
    this.atEnd(() => animation.stop());
  }

  private async load(isQuiet = false) {
    const hide = isQuiet ? () => {} : loadingToast();
    const {ok, data} = await this.latest('credit', ask('member/get_member_credit')).finally(hide);
    if (!ok) {
      // Undefined becomes null, which brings up the retry link beside the dashes; a score already
      // shown stays.
      this.setState(({score = null}) => ({score}));
      return isQuiet ? undefined : toast('数据请求失败');
    }
    const {point, close, update_time = ''} = data ?? {};
    this.setState({update_time});
    // A missing or unreadable point counts as 0 and is shown as a score, not as a failure.
    this.count(Number(point) || 0, isOn(close));
  }

  /**
   * Starts from the number on the dial, or 0 when there is none, and adds 0 to 5 per tick. The
   * last step may overshoot, so the exact target is written at the end: towards 90, 88 + 5 = 93
   * and the next tick sets 90. A score already above the target drops to it on the first tick. A
   * former count is stopped first, since two at once would write the same score.
   */
  private count(target: number, isClosed: boolean) {
    this.stopCounting();
    this.stopCounting = this.every(0.03, () => {
      if ((this.state.score ?? 0) < target)
        return this.setState(({score}) => ({score: (score ?? 0) + Math.floor(Math.random() * 6)}));
      this.stopCounting();
      // isdangerous follows in the callback, so a new warning and its banner do not turn up while
      // the number is still climbing.
      this.setState({score: target}, () => this.setState({isdangerous: isClosed}));
    });
  }

  /**
   * The rotation ends at 1.8 * score - 180 degrees: 0 points give -180, 50 give -90 and 100 give
   * 0. Once turn has reached 1, the pointer follows the score directly, so a quiet reload moves it
   * along with the count.
   */
  render() {
    const {score, isdangerous, update_time, turn} = this.state;
    // Tested by type because a score of 0 is known too, though falsy.
    const isKnown = typeof score === 'number';
    const toRecords = () => PushToPage('ViolistPage');
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="违规查询" />
        <ScrollView>
          <View style={[s.aCenter, s.bgc_w, s.pv_24]}>
            <View style={styles.dial}>
              <Image source={{uri: imageUrl('zq_tradingPoint/disk.png')}} style={s.fill} resizeMode="contain" />
              <Animated.View
                style={[
                  styles.pointer,
                  {
                    transform: [
                      {
                        rotate: turn.interpolate({
                          inputRange: [0, 1],
                          outputRange: ['-180deg', `${1.8 * (score ?? 0) - 180}deg`],
                        }),
                      },
                    ],
                  },
                ]}
              >
                <Image source={{uri: imageUrl('zq_tradingPoint/pointer.png')}} style={s.fill} />
              </Animated.View>
              <Text style={styles.score}>
                {score ?? '--'}
                <Text style={s.fs_14}>分</Text>
              </Text>
            </View>
            <View style={[s.flexRow, s.aCenter, s.gap_8, s.mt_12]}>
              {isKnown && (
                <>
                  <Image
                    source={{uri: imageUrl(`zq_tradingPoint/${isdangerous ? 'nosmile' : 'smile'}.png`)}}
                    style={styles.face}
                  />
                  <Text style={[s.fs_14, s.c_6]}>
                    {isdangerous ? '你正处于危险期，需要加油额！' : '非常棒，请继续保持！'}
                  </Text>
                </>
              )}
              {score === null && <RetryLink retry={() => this.load()} />}
            </View>
          </View>
          {isdangerous && (
            <Touch style={[s.flexRow, s.aCenter, styles.banner]} onPress={toRecords}>
              <Text style={[s.flex1, s.fs_14, s.c_t]}>您已被关闭接单权限</Text>
              <Text style={[s.fs_14, s.c_t]}>去处理</Text>
              <Image source={{uri: imageUrl('zq_tradingPoint/return.png')}} style={styles.arrow} />
            </Touch>
          )}
          <Touch style={[s.flexRow, s.aCenter, s.bgc_w, s.p_16, s.mt_8]} onPress={toRecords}>
            <View style={s.flex1}>
              <Text style={[s.fs_15, s.c_3]}>我的交易分记录</Text>
              <Text style={[s.fs_12, s.c_6, s.mt_4]}>更新时间 {update_time || '--'}</Text>
            </View>
            <ChevronRight size={16} color={s.color9} />
          </Touch>
          <View style={[s.bgc_w, s.mt_8, s.ph_16]}>
            <Touch style={[s.flexRow, s.aCenter, s.pv_16]} onPress={() => PushToPage('VioRealizePage')}>
              <View style={s.flex1}>
                <Text style={[s.fs_15, s.fw_m, s.c_3]}>怎么提高我的交易分</Text>
                <Text style={[s.fs_11, s.c_9, s.mt_4]}>加分只能抵扣一般违规处罚所产生的扣分</Text>
              </View>
              <Text style={[s.fs_13, s.c_9]}>了解更多</Text>
              <ChevronRight size={16} color={s.color9} />
            </Touch>
            {ways
              .filter(({isOffered}) => isOffered?.() ?? true)
              .map(({picture, title, about, action, open}) => (
                <View key={title} style={[s.flexRow, s.aCenter, s.br_t, s.pv_12, s.gap_12]}>
                  <Image source={{uri: imageUrl(`zq_tradingPoint/${picture}.png`)}} style={{width: 36, height: 36}} />
                  <View style={s.flex1}>
                    <Text style={[s.fs_14, s.c_3]}>
                      {title} <Text style={s.c_t}>+1分</Text>
                    </Text>
                    {!!about && <Text style={[s.fs_12, s.c_9, s.mt_4]}>{about}</Text>}
                  </View>
                  <Button small look="line" text={action} onPress={open} />
                </View>
              ))}
          </View>
        </ScrollView>
      </View>
    );
  }
}

/**
 * The pointer turns about the middle of its 200 by 200 box, which lies at 20 + 100 = 120 from the
 * left, half the dial's width of 240; a change to one of these sizes has to keep that match.
 */
const styles = StyleSheet.create({
  dial: {...s.aCenter, ...s.jEnd, width: 240, height: 140},
  pointer: {position: 'absolute', left: 20, top: 22, width: 200, height: 200},
  score: {...s.fw_b, ...s.c_3, fontSize: 40, lineHeight: 50},
  face: {width: 22, height: 22},
  banner: {backgroundColor: '#FFF1F0', paddingHorizontal: 16, height: 44},
  arrow: {width: 14, height: 14, marginLeft: 4},
});
