import {Bell, CircleCheckBig, Info, Sparkle} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {PushToPage} from '../../../navigation';
import {
  aCenter,
  c_3,
  c_t,
  c_w,
  center,
  colorTheme,
  colorW,
  flex1,
  flexRow,
  fs_13,
  fs_14,
  fs_18,
  fw_b,
  fw_m,
  gap_4,
  gap_8,
  gap_12,
  SCREEN_WIDTH,
  ta_c,
} from '../../../style';
import {isOn, recordIn} from '../../../util';
import {toReceiveOrder} from '../../../webProjects';
import {progressOf} from './RebateRedPacketHeader';
import type {RebateTaskInfo, ReceiveResult} from './records';

interface Props {
  receiveResult?: ReceiveResult;
  /** Where the taken order goes. */
  location?: {longitude: string; latitude: string};
  /** Further subsidy orders stand below. */
  hasList: boolean;
}
const TRACK = 200;

/** An order was just taken: what it brings, and the ways on. */
export class ReceiveAgainHeader extends Living<Props, {info: RebateTaskInfo}> {
  state: {info: RebateTaskInfo} = {info: {}};
  private alert = createRef<CommonAlertModal>();

  /** The campaign runs, and the order counts for it. */
  private get hasTask() {
    const {is_open_rebate, is_problem_order} = this.props.receiveResult ?? {};
    return isOn(is_open_rebate) && isOn(is_problem_order);
  }

  componentDidMount() {
    void this._getData();
  }
  _getData = async () => {
    if (!this.hasTask) return;
    const {ok, data} = await this.latest('info', ask<RebateTaskInfo>('new_rebate_get_task_info'));
    if (ok) this.setState({info: recordIn(data)});
  };

  render() {
    const {hasTask} = this;
    const {hasList, receiveResult = {}} = this.props;
    const star = <Sparkle size={16} color={hasTask ? '#FF947D' : colorW} fill={hasTask ? '#FF947D' : colorW} />;
    return (
      <View style={[hasTask ? styles.task : {paddingBottom: 8}, !hasList && !hasTask && {minHeight: 600}]}>
        <Image
          source={{uri: imageUrl('zq_receiveRebate/ReceiveRebate_Bg.png')}}
          resizeMode="stretch"
          style={styles.background}
        />
        {hasTask && <Gradient colors={['#FFEDE800', '#FFEDE8']} angle={180} style={styles.fade} />}
        <View style={[aCenter, gap_12, {padding: 16}]}>
          <View style={[flexRow, center, gap_8]}>
            <CircleCheckBig size={30} color={colorW} />
            <Text accessibilityRole="header" style={[fw_b, c_w, {fontSize: 24}]}>
              抢单成功
            </Text>
          </View>
          {this.renderTips()}
          <View style={[flexRow, gap_12, {alignSelf: 'stretch', marginTop: 4}]}>
            <Button
              text="查看订单"
              colors={[colorW, colorW]}
              textStyle={c_t}
              style={flex1}
              onPress={() => PushToPage('ReceiveOrderDetailPage', {order_id: receiveResult.order_id})}
            />
            <Button text="继续抢单" colors={['#FFC04D', '#FF9A2E']} style={flex1} onPress={toReceiveOrder} />
          </View>
          {hasTask && this.renderTask()}
        </View>
        {hasList && (
          <View style={[flexRow, center, gap_8]}>
            {star}
            <Text style={[fs_18, fw_b, {color: hasTask ? '#FF3332' : colorW}]}>接了又接</Text>
            <View style={{transform: [{rotate: '180deg'}]}}>{star}</View>
          </View>
        )}
        <CommonAlertModal ref={this.alert} hideCancel okText="知道了" contentTextAlign="left" />
      </View>
    );
  }

  private renderTips() {
    const {is_problem_order, show_txt, max_rate, problem_desc_txt} = this.props.receiveResult ?? {};
    const subsidy = isOn(is_problem_order);
    if (!subsidy && !show_txt) return null;
    return (
      <Gradient colors={[`${colorW}00`, `${colorW}40`, `${colorW}00`]} style={[flexRow, center, gap_4, styles.tips]}>
        {!subsidy && <Bell size={15} color={colorW} />}
        <Text style={[fs_13, c_w, ta_c, {flexShrink: 1}]}>
          {subsidy ? (
            <>
              订单完成后，您将领到订单金额最高<Text style={styles.yellow}>{max_rate || '5'}%</Text>的补贴
            </>
          ) : (
            show_txt
          )}
        </Text>
        {subsidy && !!problem_desc_txt && (
          <Touch label="补贴说明" onPress={() => this.alert.current?._show(problem_desc_txt)} hitSlop={12}>
            <Info size={14} color={colorW} />
          </Touch>
        )}
      </Gradient>
    );
  }

  /** How far the next red packet is; the order counts once it is done. */
  private renderTask() {
    const {info} = this.state;
    return (
      <Touch onPress={() => PushToPage('ReceiveRebatePage', {})} style={[flexRow, aCenter, gap_12, styles.progress]}>
        <Image
          source={{uri: imageUrl('zq_receiveRebate/ReceiveRebate_RedPacket_Left.gif')}}
          style={{width: 48, height: 48}}
        />
        <View style={[flex1, gap_8]}>
          <Text style={[fs_14, c_3]}>
            再接<Text style={[c_t, fw_b]}>{info.accept_again || '0'}</Text>单并完成，领现金红包
          </Text>
          <View style={styles.track}>
            <View style={[styles.filled, {width: progressOf(info, TRACK)}]} />
          </View>
        </View>
        <Text style={[fs_13, fw_m, c_t]}>去看看</Text>
      </Touch>
    );
  }
}

const styles = StyleSheet.create({
  background: {position: 'absolute', left: 0, top: 0, width: SCREEN_WIDTH, height: 600},
  tips: {minHeight: 34, alignSelf: 'stretch', paddingHorizontal: 8, paddingVertical: 4},
  yellow: {color: '#FFE27A', fontWeight: '700'},
  // The red title of the list needs a pale ground.
  task: {overflow: 'hidden'},
  fade: {position: 'absolute', left: 0, right: 0, bottom: 0, height: 150},
  progress: {alignSelf: 'stretch', backgroundColor: colorW, borderRadius: 12, padding: 12},
  track: {width: TRACK, maxWidth: '100%', height: 8, borderRadius: 4, backgroundColor: '#FFE3E0', overflow: 'hidden'},
  filled: {height: 8, borderRadius: 4, backgroundColor: colorTheme},
});
