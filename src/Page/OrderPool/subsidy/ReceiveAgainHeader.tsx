/*
 * Shows the result of a successful grab as the header of a list: the order taken, a hint about its
 * subsidy, two buttons leading on and, if the campaign counts the order, the progress towards the
 * next red packet. Nearly everything is derived from the `receiveResult` prop; only the campaign
 * figures are loaded, once on mounting and again when the owner calls `_getData` through a ref.
 * `hasTask` decides both whether that request is sent and which of two looks is drawn, so loading
 * and rendering cannot disagree. The title at the bottom belongs to the rows that the owner lists
 * below.
 */
import {Bell, CircleCheckBig, Info, Sparkle} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {Gradient} from '../../../Component/Gradient';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {figureIn, isOn, recordIn} from '../../../util';
import {toReceiveOrder} from '../../../webProjects';
import type {PoolOrder} from '../records';
import {TakenOrder} from '../TakenOrder';
import {progressOf} from './RebateRedPacketHeader';
import type {RebateTaskInfo, ReceiveResult} from './records';

interface Props {
  receiveResult?: ReceiveResult;
  order?: PoolOrder;
  /** Where the taken order goes. */
  location?: {longitude: string; latitude: string};
  /** Further subsidy orders stand below. */
  hasList: boolean;
}
/**
 * Width of the progress bar in layout units. It goes both into the style of the track and into
 * `progressOf`, so the filled part is measured against the bar that is drawn; changing one without
 * the other would break the proportion.
 */
const TRACK = 200;

/** An order was just taken: what it brings, and the ways on. */
export class ReceiveAgainHeader extends Acting<Props, {info?: RebateTaskInfo}> {
  state: {info?: RebateTaskInfo} = {};

  /** The campaign runs, and the order counts for it. */
  private get hasTask() {
    // Both flags must be on. Without a `receiveResult` the empty object leaves them undefined
    // instead of throwing.
    const {is_open_rebate, is_problem_order} = this.props.receiveResult ?? {};
    return isOn(is_open_rebate) && isOn(is_problem_order);
  }

  componentDidMount() {
    void this._getData();
  }
  /**
   * Public because the page calls it again after a login and after a failed list load has
   * recovered. Without a task it returns before asking. A failed answer leaves `info` as it was,
   * so figures already on screen stay there.
   */
  _getData = async () => {
    if (!this.hasTask) return;
    const {ok, data} = await this.latest('info', ask('new_rebate_get_task_info'));
    if (ok) this.setState({info: recordIn(data)});
  };

  render() {
    const {hasTask} = this;
    const {hasList, order, receiveResult = {}} = this.props;
    // One element serves on both sides of the list title; the right one is turned by 180 degrees.
    // Its colour follows the title: reddish on the pale fade of a task, white on the picture
    // otherwise.
    const star = <Sparkle size={16} color={hasTask ? '#FF947D' : s.colorW} fill={hasTask ? '#FF947D' : s.colorW} />;
    // The picture is 600 high and positioned absolutely, so it adds nothing to the height of this
    // view. With neither rows nor task, `minHeight` reserves those 600 for it. With a task the
    // view clips the picture at its own lower edge, and the fade ends in #FFEDE8, the page's
    // background colour, so no seam shows.
    return (
      <View style={[hasTask ? styles.task : {paddingBottom: 8}, !hasList && !hasTask && {minHeight: 600}]}>
        <Image
          source={{uri: imageUrl('zq_receiveRebate/ReceiveRebate_Bg.png')}}
          resizeMode="stretch"
          style={styles.background}
        />
        {hasTask && <Gradient colors={['#FFEDE800', '#FFEDE8']} angle={180} style={styles.fade} />}
        <View style={[s.aCenter, s.gap_12, {padding: 16}]}>
          <View style={[s.flexRow, s.center, s.gap_8]}>
            <CircleCheckBig size={30} color={s.colorW} />
            <Text accessibilityRole="header" style={[s.fw_b, s.c_w, {fontSize: 24}]}>
              抢单成功
            </Text>
          </View>
          {order && <TakenOrder order={order} color={s.colorW} />}
          {this.renderTips()}
          <View style={[s.flexRow, s.gap_12, {alignSelf: 'stretch', marginTop: 4}]}>
            <Button
              text="查看订单"
              colors={[s.colorW, s.colorW]}
              textStyle={s.c_t}
              style={s.flex1}
              onPress={() => PushToPage('ReceiveOrderDetailPage', {order_id: receiveResult.order_id})}
            />
            <Button text="继续抢单" colors={['#FFC04D', '#FF9A2E']} style={s.flex1} onPress={toReceiveOrder} />
          </View>
          {hasTask && this.renderTask()}
        </View>
        {hasList && (
          <View style={[s.flexRow, s.center, s.gap_8]}>
            {star}
            <Text style={[s.fs_18, s.fw_b, {color: hasTask ? '#FF3332' : s.colorW}]}>接了又接</Text>
            <View style={{transform: [{rotate: '180deg'}]}}>{star}</View>
          </View>
        )}
      </View>
    );
  }

  /**
   * Picks one of two hints. A subsidy order gets the sentence with the percentage, even if
   * `show_txt` is filled too; any other order gets `show_txt`, or no strip at all when that is
   * empty.
   */
  private renderTips() {
    const {is_problem_order, show_txt, max_rate, problem_desc_txt} = this.props.receiveResult ?? {};
    const subsidy = isOn(is_problem_order);
    if (!subsidy && !show_txt) return null;
    // The two digits appended to `colorW` are the alpha channel: transparent, about a quarter
    // opaque (hex 40 is 64 of 255), transparent again. This needs `colorW` to be a six-digit hex
    // colour; a name or a short form would make an invalid value.
    return (
      <Gradient
        colors={[`${s.colorW}00`, `${s.colorW}40`, `${s.colorW}00`]}
        style={[s.flexRow, s.center, s.gap_4, styles.tips]}
      >
        {!subsidy && <Bell size={15} color={s.colorW} />}
        <Text style={[s.fs_13, s.c_w, s.ta_c, {flexShrink: 1}]}>
          {subsidy ? (
            <>
              订单完成后，您将领到订单金额最高<Text style={styles.yellow}>{max_rate || '5'}%</Text>的补贴
            </>
          ) : (
            show_txt
          )}
        </Text>
        {subsidy && !!problem_desc_txt && (
          <Touch label="补贴说明" onPress={() => void this.tell({text: problem_desc_txt, align: 'left'})} hitSlop={12}>
            <Info size={14} color={s.colorW} />
          </Touch>
        )}
      </Gradient>
    );
  }

  /** How far the next red packet is; the order counts once it is done. */
  private renderTask() {
    // Until the first answer arrives `info` is undefined, and the strip is drawn all the same, so
    // `figureIn` and `progressOf` are both handed undefined then.
    const {info} = this.state;
    return (
      <Touch
        onPress={() => PushToPage('ReceiveRebatePage', {})}
        style={[s.flexRow, s.aCenter, s.gap_12, styles.progress]}
      >
        <Image
          source={{uri: imageUrl('zq_receiveRebate/ReceiveRebate_RedPacket_Left.gif')}}
          style={{width: 48, height: 48}}
        />
        <View style={[s.flex1, s.gap_8]}>
          <Text style={[s.fs_14, s.c_3]}>
            再接<Text style={[s.c_t, s.fw_b]}>{figureIn(info, ({accept_again}) => accept_again || 0)}</Text>
            单并完成，领现金红包
          </Text>
          <View style={styles.track}>
            <View style={[styles.filled, {width: progressOf(info, TRACK)}]} />
          </View>
        </View>
        <Text style={[s.fs_13, s.fw_m, s.c_t]}>去看看</Text>
      </Touch>
    );
  }
}

/**
 * `fade` relies on `task` for clipping and on the page's background for its end colour, so these
 * belong together when colours change. `track` hides its overflow, which keeps `filled` inside the
 * rounded ends even where `maxWidth` makes the bar narrower than `TRACK`.
 */
const styles = StyleSheet.create({
  background: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: 600},
  tips: {minHeight: 34, alignSelf: 'stretch', paddingHorizontal: 8, paddingVertical: 4},
  yellow: {color: '#FFE27A', fontWeight: '700'},
  // The red title of the list needs a pale ground.
  task: {overflow: 'hidden'},
  fade: {position: 'absolute', left: 0, right: 0, bottom: 0, height: 150},
  progress: {alignSelf: 'stretch', backgroundColor: s.colorW, borderRadius: 12, padding: 12},
  track: {width: TRACK, maxWidth: '100%', height: 8, borderRadius: 4, backgroundColor: '#FFE3E0', overflow: 'hidden'},
  filled: {height: 8, borderRadius: 4, backgroundColor: s.colorTheme},
});
