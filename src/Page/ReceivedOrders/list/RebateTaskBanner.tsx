/*
 * Shows a floating button with the number of orders still to be finished for a red packet; a tap
 * opens the rebate page. After mounting it asks whether the rebate is on, and only then reads the
 * task and hands the same read to keepFresh. The task in the state decides whether the button can
 * be seen.
 */
import {Gift} from 'lucide-react-native';
import {StyleSheet, Text} from 'react-native';
import {ask} from '../../../api/ask';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import {Living} from '../../../Component/Living';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {type Flag, isOn} from '../../../util';

interface Props {
  marginBottom?: number;
  left?: number;
  hidden?: boolean;
}

/** How many orders are missing for the next red packet. */
export class RebateTaskBanner extends Living<Props, {task?: {accept_again?: Flag}}> {
  state: {task?: {accept_again?: Flag}} = {};

  async componentDidMount() {
    const rebate = await this.latest('rebate', ask('new_rebate_get_rebate', {}, {waits: true}));
    // Without an open rebate, or without an answer, the task is not asked for and the button stays
    // hidden until the component is mounted anew.
    if (!isOn(rebate.data?.is_open_rebate)) return;
    // Each order that is finished brings the packet nearer.
    this.keepFresh(this.read);
    await this.read();
  }
  private read = async () => {
    const {ok, data} = await this.latest('task', ask('new_rebate_get_task_info', {}, {waits: true}));
    // An answer without data still sets an object, so the button appears with 0. A failed reading
    // leaves the last number.
    if (ok) this.setState({task: data ?? {}});
  };
  _getRebateStatus = (): boolean => !!this.state.task;

  render() {
    const {task} = this.state;
    const {marginBottom = 180, left, hidden} = this.props;
    return (
      <EdgeDragButton
        label={`再完成${task?.accept_again || 0}单，额外领红包`}
        width={66}
        height={56}
        bottom={marginBottom}
        left={left}
        lowest={10}
        hidden={!task || hidden}
        folded
        icon={Gift}
        style={[s.shadow, styles.box]}
        onPress={() => PushToPage('ReceiveRebatePage')}
      >
        <Text style={styles.words}>再完成</Text>
        <Text style={[styles.words, s.fs_16, s.fw_b, {lineHeight: 18}]}>
          {task?.accept_again || '0'}
          <Text style={s.fs_11}>单</Text>
        </Text>
        <Text style={styles.words}>额外领红包</Text>
      </EdgeDragButton>
    );
  }
}

const styles = StyleSheet.create({
  box: {paddingHorizontal: 4, paddingVertical: 3, borderRadius: 10, backgroundColor: '#F0433A'},
  words: {...s.fs_11, color: '#FFE9C4'},
});
