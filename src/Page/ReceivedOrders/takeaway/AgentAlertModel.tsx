/*
 * Shows the rules that apply before a takeaway order is transferred, returned or settled after a
 * complaint, and reports the choice to the parent. The parent calls show with a kind and an order;
 * both stay in state until a button hands them to leftClick or rightClick. A transfer can be
 * silenced for later, and show then goes straight to rightClick. The other two kinds hold the left
 * button back for some seconds with a timer that ends at zero or when the card closes.
 */
import {Star, X} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Choice} from '../../../Component/Choice';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {loginKey} from '../../../globals';
import {LocalStorage, recall} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import * as s from '../../../style';
import type {TakeawayOrder} from './records';

/** What the shop is about to do. */
export const AgentAlertType = {zhuandan: 0, returnOrder: 1, afterSale: 2} as const;
/**
 * The union 0 | 1 | 2 under the constant's own name. kinds is a Record over it, so a new value
 * does not compile until it has its texts.
 */
export type AgentAlertType = (typeof AgentAlertType)[keyof typeof AgentAlertType];

/**
 * Left and right have no fixed meaning: the left button confirms a return but cancels a transfer,
 * and refuses a refund. Whoever handles the clicks must look at the kind as well as the side.
 */
const kinds: Record<AgentAlertType, {title: string; left: string; right: string; rules: string[]}> = {
  0: {
    title: '一键转单',
    left: '取消转单',
    right: '确认转单',
    rules: [
      '1、如果您无法完成订单，可快捷转单到Zinquo。',
      '2、补全订单信息并付款后，将生成独立的Zinquo订单。',
      '3、因外卖订单时间较短，请设置合理的转单价并及时跟踪订单。',
    ],
  },
  1: {
    title: '申请退单',
    left: '确认退单',
    right: '取消',
    rules: [
      '1、取消团购外卖订单，可能导致外卖店铺降级、扣罚外卖保证金。',
      '2、若无法完成订单，可尝试“一键转单”至Zinquo。',
      '3、Zinquo仅提供快捷操作，不参与售后流程和资金流转，详细规则请参考相关团购外卖平台。',
    ],
  },
  2: {
    title: '处理售后',
    left: '不同意',
    right: '同意退款',
    rules: ['Zinquo仅提供快捷操作，不参与订单售后流程和资金流转，详细规则请参考相关团购外卖平台。'],
  },
};

interface Props {
  leftClick: (kind: AgentAlertType, item: TakeawayOrder) => void;
  rightClick: (kind: AgentAlertType, item: TakeawayOrder) => void;
}
interface State {
  type: AgentAlertType;
  item: TakeawayOrder;
  isSelected: boolean;
  /** Seconds for which the left button is held back, so that the rules are read. */
  time: number;
}
const HELD = 3;
/** The host's name for "do not remind me again". */
const SILENT = '10';
/**
 * Built on each call, so that it follows the login of the moment and not the one at start-up.
 */
const silentKey = () => `takeaway_transfer_silent_${loginKey()}`;

/** The rules before an action on a takeaway order that cannot be taken back. */
export class AgentAlertModel extends Living<Props, State> {
  state: State = {type: AgentAlertType.zhuandan, item: {order_id: ''}, isSelected: false, time: 0};
  private frame = createRef<ModalCard>();
  /**
   * Does nothing at first, so that show and the closing card can call it before any timer has run.
   */
  private stop = () => {};

  show = async (type: AgentAlertType, item: TakeawayOrder): Promise<void> => {
    // A silenced transfer counts as confirmed: the card is skipped and the parent hears the same
    // call as from the right button.
    if (type === AgentAlertType.zhuandan && (await this.latest('silent', recall(silentKey()))))
      return this.props.rightClick(type, item);
    // A timer left from an earlier show would count down alongside the new one and free the button
    // too early.
    this.stop();
    const time = type === AgentAlertType.zhuandan ? 0 : HELD;
    this.setState({type, item, isSelected: false, time});
    this.frame.current?.show();
    if (!time) return;
    // Started with 3, the ticks set 2, 1 and 0, and the last one stops the timer. A transfer
    // starts at 0 and has none.
    this.stop = this.every(1, () => {
      const left = this.state.time - 1;
      this.setState({time: left});
      if (left <= 0) this.stop();
    });
  };
  hide = (): void => this.frame.current?.hide();

  private leftAction = () => {
    const {type, item, time} = this.state;
    // Presses during the countdown are ignored. The parent's action is passed to hide rather than
    // run beside it, so that it follows the card's closing.
    if (time <= 0) this.frame.current?.hide(() => this.props.leftClick(type, item));
  };
  private rightAction = () => {
    const {type, item, isSelected} = this.state;
    this.frame.current?.hide(() => {
      // The choice is kept only on confirming; closing the card or pressing left drops it. It can
      // be set only for a transfer, as the other kinds do not draw it and show clears it. The host
      // is told too, but show reads the key in LocalStorage.
      if (isSelected) {
        NativeApi.setValueForType(SILENT, '1');
        void LocalStorage.keep(silentKey(), '1');
      }
      this.props.rightClick(type, item);
    });
  };

  render() {
    const {type, isSelected, time} = this.state;
    const {title, left, right, rules} = kinds[type];
    return (
      <ModalCard ref={this.frame} closesOutside onClosed={() => this.stop()} style={{width: s.SCREEN_WIDTH - 30}}>
        <View style={[s.center, s.border_b, {height: 52}]}>
          <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3]}>
            {title}
          </Text>
          <Touch label="关闭" onPress={this.hide} style={[s.center, styles.close]}>
            <X size={20} color={s.color9} />
          </Touch>
        </View>
        <View style={[s.p_16, s.gap_8]}>
          {rules.map(rule => (
            <Text key={rule} style={[s.fs_14, s.c_3, {lineHeight: 22}]}>
              {rule}
            </Text>
          ))}
          {type === AgentAlertType.returnOrder && (
            <View style={[s.flexRow, s.gap_4]}>
              <Star size={14} color={s.colorTheme} fill={s.colorTheme} style={{marginTop: 3}} />
              <Text style={[s.flex1, s.fs_14, s.c_t, {lineHeight: 20}]}>建议与订花人联系，由订花人发起退单。</Text>
            </View>
          )}
          {type === AgentAlertType.zhuandan && (
            <Choice text="不再提示" on={isSelected} onPress={() => this.setState({isSelected: !isSelected})} />
          )}
        </View>
        <View style={s.flexRow}>
          <Touch
            quick
            onPress={this.leftAction}
            style={[s.flex1, s.center, styles.button, {backgroundColor: '#DDDDDD'}]}
          >
            <Text style={[s.fs_16, s.fw_m, time > 0 ? s.c_w : s.c_3]}>{time > 0 ? `${left}(${time})` : left}</Text>
          </Touch>
          <Touch onPress={this.rightAction} style={[s.flex1, s.center, styles.button, {backgroundColor: s.colorTheme}]}>
            <Text style={[s.fs_16, s.fw_m, s.c_w]}>{right}</Text>
          </Touch>
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  close: {position: 'absolute', right: 4, top: 4, width: 44, height: 44},
  button: {height: 50},
});
