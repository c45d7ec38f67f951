/*
 * Draws the head of the red-packet campaign and lets the shop claim its packets. _refresh loads
 * the task figures for everyone and the packets only after login, each into its own part of the
 * state. A tap on one packet and the button for all of them both end in _drawDownRedPacket, which
 * sends the ids and then opens the result and renews the winners. The progress bar, the texts and
 * the explanation read the same task figures.
 */
import {CircleQuestionMark, Info} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {Gradient} from '../../../Component/Gradient';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {imageUrl, zq_image_default_url} from '../../../host/images';
import {WaitToDo} from '../../../host/toast';
import * as s from '../../../style';
import {figureIn, recordIn, recordsIn} from '../../../util';
import {RebateRulesModal} from './RebateRulesModal';
import {RebateWinnersTicker} from './RebateWinnersTicker';
import {RedPacketClaimedModal} from './RedPacketClaimedModal';
import type {RebateRedPacket, RebateTaskInfo} from './records';

/**
 * Names carry their extension, as both png and gif pictures are used.
 */
const picture = (name: string) => ({uri: imageUrl(`zq_receiveRebate/ReceiveRebate_${name}`)});
/**
 * Width in units of the design, like the results of progressOf; both pass through s._rem before
 * they reach a style.
 */
const TRACK = 296;
/** So much of the track shows though nothing is done yet. */
const LEAST = 26;
/** Where packets float over the progress; further ones wait their turn. */
const spots = [
  {left: 10, top: 6, size: 60},
  {right: 10, top: 6, size: 60},
  {left: 62, top: 36, size: 55},
  {right: 62, top: 36, size: 55},
];

/** How far the bar is filled, in units of the design. */
export function progressOf(info?: RebateTaskInfo, track = TRACK): number {
  // Before the figures have loaded, the bar looks like one with nothing done.
  if (!info) return LEAST;
  // A total that is missing, 0 or not a number counts as 1, which keeps the division below
  // defined.
  const all = Number(info.total_num) || 1;
  // Held between 0 and the total, so the bar can neither turn negative nor outgrow its track. A
  // missing count is taken as 0, which fills the bar.
  const missing = Math.max(0, Math.min(all, Number(info.accept_again) || 0));
  // With 2 of 5 still missing, 3 / 5 of 296 gives 177.6. With all 5 missing the share is 0, and
  // LEAST takes its place.
  return Math.max(LEAST, ((all - missing) / all) * track);
}

interface State {
  info?: RebateTaskInfo;
  /**
   * In the order of the server; the first four float over the progress, and later ones move up as
   * those are claimed.
   */
  packets: RebateRedPacket[];
}

/** The red packets that subsidy orders earn: how far the next one is, and those to claim. */
export class RebateRedPacketHeader extends Acting<object, State> {
  state: State = {packets: []};
  private claimed = createRef<RedPacketClaimedModal>();
  private rules = createRef<RebateRulesModal>();
  /**
   * Held so that a claim can make the ticker load again.
   */
  private winners = createRef<RebateWinnersTicker>();

  componentDidMount() {
    void this._refresh();
  }
  /**
   * No props are read here, so a new render of the parent is skipped. AppIsLogin is no part of the
   * state either: a login shows only once a refresh has set new state.
   */
  shouldComponentUpdate(_: object, state: State) {
    return state !== this.state;
  }

  /**
   * The result speaks for the packets alone: the figures load beside them and report their own
   * failure. Without login there is nothing to wait for, and undefined comes back.
   */
  _refresh = () => {
    void this.loadInfo();
    return AppIsLogin ? this.loadPackets() : undefined;
  };
  private async loadInfo() {
    const {ok, data, msg} = await this.latest('info', ask('new_rebate_get_task_info'));
    // Figures loaded earlier stay on show when a later load fails.
    if (!ok) return WaitToDo(msg || '数据获取失败');
    this.setState({info: recordIn(data)});
  }
  private async loadPackets() {
    const {ok, data, msg} = await this.latest('packets', ask('new_rebate_red_list'));
    if (ok) this.setState({packets: recordsIn(data)});
    else WaitToDo(msg || '红包数据获取失败');
    // Goes back through _refresh to whoever waits for it, so a failed load can be told from a good
    // one.
    return ok;
  }

  _drawDownRedPacket = async (packets: RebateRedPacket[]) => {
    // An empty list would send a request without a single id.
    if (!packets.length) return;
    // All packets go in one request, their ids joined by commas: 7 and 9 become 7,9. With _refresh
    // as reload, the packets and the count can be fetched anew after the claim.
    await this.write({
      path: 'new_rebate_get_red_packet',
      params: {task_ids: packets.map(({task_id}) => task_id).join(',')},
      fails: '领取失败',
      reload: this._refresh,
      done: () => {
        // Shows the packets that were passed in and not those in the state, which a reload may
        // already have replaced.
        this.claimed.current?._show(packets);
        // The ticker loads by itself only when it mounts, so it has to be told of a new claim.
        void this.winners.current?._getData();
      },
    });
  };

  /**
   * An empty field reads as 0. The texts and the progress label all take their figures from here,
   * so they cannot disagree.
   */
  private figure = (name: 'total_num' | 'max_rate' | 'accept_again') =>
    figureIn(this.state.info, info => info[name] || 0);
  private explainRate = () => {
    // Put together at the press, so it holds the figures loaded by then.
    const text = `花店每接单并完成${this.figure('total_num')}笔补贴单后，系统将根据订单金额、接单时间、花店信用分等情况确定红包奖励金额。花店越早接单，奖励金额越高，每个红包最高可获得订单金额的${this.figure('max_rate')}%！`;
    void this.tell({text, align: 'left'});
  };

  /**
   * The button for all appears from two packets on, since a single one can be tapped where it
   * floats. It claims the whole list, including packets beyond the four that have a spot.
   */
  render() {
    const {info, packets} = this.state;
    return (
      <View>
        <Image source={picture('Bg.png')} resizeMode="stretch" style={styles.background} />
        <View style={[s.aCenter, s.gap_12, styles.content]}>
          <Image source={{uri: info?.app_img_url || zq_image_default_url}} alt="补贴活动" style={styles.banner} />
          <Touch onPress={this.explainRate} hitSlop={8} style={[s.flexRow, s.center, s.gap_4]}>
            <Text style={[s.fs_13, s.c_w]}>
              每个红包最高可获得订单金额的<Text style={styles.yellow}>{this.figure('max_rate')}%</Text>
            </Text>
            <Info size={13} color={s.colorW} />
          </Touch>
          {this.renderProgress()}
          <Text style={[s.fs_15, s.fw_m, s.c_w]}>
            加油，再接<Text style={styles.yellow}>{this.figure('accept_again')}</Text>单并完成，即可领取现金红包！
          </Text>
          {packets.length > 1 && (
            <Touch label="一键领取" onPress={() => void this._drawDownRedPacket(packets)}>
              <Image source={picture('DrawDown.png')} style={styles.claimAll} />
            </Touch>
          )}
          <View style={[s.flexRow, s.gap_8, {alignSelf: 'stretch'}]}>
            <Total title="累计获得补贴" amount={info && (info.total_rebate_money || '0.00')} />
            <Total title="累计领取现金红包" amount={info && (info.total_red_money || '0.00')} />
          </View>
          <View style={{alignSelf: 'stretch'}}>
            <RebateWinnersTicker ref={this.winners} />
          </View>
          <Touch onPress={() => this.rules.current?._show(info)} hitSlop={10} style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Text style={[s.fs_13, s.c_6]}>活动规则</Text>
            <CircleQuestionMark size={13} color="#666666" />
          </Touch>
        </View>
        <RedPacketClaimedModal ref={this.claimed} />
        <RebateRulesModal ref={this.rules} />
      </View>
    );
  }

  private renderProgress() {
    const {info, packets} = this.state;
    // The track's width passes through s._rem as well; without it here, the share filled would be
    // wrong on other screen widths.
    const filled = s._rem(progressOf(info));
    return (
      <View style={[s.center, styles.card]}>
        <Image source={picture('RedPacketBg.png')} resizeMode="cover" style={styles.cardPicture} />
        <Image source={picture('RedPacket.png')} resizeMode="contain" style={styles.packet} />
        {packets.slice(0, spots.length).map((packet, at) => {
          // The slice above ends at the number of spots, so there is one for each index. Size goes
          // to the picture, and what is left is the position. Left and right alternate in spots,
          // and the choice of picture by odd or even index relies on that.
          const {size, ...place} = spots[at]!;
          return (
            <View key={packet.task_id ?? at} style={[{position: 'absolute'}, place]}>
              <Touch
                label={`领取红包${packet.get_money ?? ''}元`}
                onPress={() => void this._drawDownRedPacket([packet])}
              >
                <Image
                  source={picture(at % 2 ? 'RedPacket_Right.gif' : 'RedPacket_Left.gif')}
                  resizeMode="contain"
                  style={{width: size, height: size}}
                />
                <Text style={[s.fs_10, s.c_w, styles.claim]}>领取</Text>
              </Touch>
            </View>
          );
        })}
        <View
          style={styles.track}
          accessibilityRole="progressbar"
          accessibilityLabel={`距离下个红包还差${this.figure('accept_again')}单`}
        >
          <Gradient colors={['#FFE08A', '#FFB02E']} style={[s.jCenter, styles.filled, {width: filled}]}>
            <View style={styles.mark} />
          </Gradient>
        </View>
      </View>
    );
  }
}

/**
 * Tells three cases apart: a single dash without login, two dashes while the figures are still to
 * come, and the amount after that, where the caller has turned an empty one into 0.00.
 */
const Total = ({title, amount}: {title: string; amount?: string}) => (
  <View style={[s.flex1, s.center, s.gap_4, styles.total]}>
    <Text style={[s.fs_12, s.c_6]}>{title}</Text>
    <Text style={[s.fs_12, s.c_3]}>
      <Text style={[s.fw_b, s.c_t, {fontSize: 20}]}>{AppIsLogin ? (amount ?? '--') : '- '}</Text>元
    </Text>
  </View>
);

/**
 * The track is positioned absolutely, so the card's centring does not reach it; (310 - 296) / 2
 * leaves 7 on either side.
 */
const styles = StyleSheet.create({
  background: {position: 'absolute', left: 0, top: 0, width: '100%', height: s._rem(600)},
  content: {paddingTop: 12, paddingHorizontal: 12, paddingBottom: 4},
  banner: {width: s._rem(307), height: s._rem(62), borderRadius: 10},
  yellow: {color: '#FFE27A', fontWeight: '700'},
  card: {width: s._rem(310), height: s._rem(137), borderRadius: 16, overflow: 'hidden'},
  cardPicture: {position: 'absolute', left: 0, top: 0, width: '100%', height: '100%'},
  packet: {width: s._rem(76), height: s._rem(76), marginBottom: 26},
  track: {
    position: 'absolute',
    left: s._rem((310 - TRACK) / 2),
    bottom: 14,
    width: s._rem(TRACK),
    height: 18,
    borderRadius: 9,
    backgroundColor: '#E23E3C',
    overflow: 'hidden',
  },
  filled: {height: 18, borderRadius: 9, alignItems: 'flex-end', paddingRight: 3},
  mark: {width: 12, height: 12, borderRadius: 6, backgroundColor: '#E23E3C', borderWidth: 2, borderColor: s.colorW},
  claim: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: 2,
    lineHeight: 15,
    paddingHorizontal: 7,
    borderRadius: 8,
    backgroundColor: s.colorWarn,
    overflow: 'hidden',
  },
  claimAll: {width: s._rem(220), height: s._rem(51)},
  total: {backgroundColor: s.colorW, borderRadius: 10, height: 64},
});
