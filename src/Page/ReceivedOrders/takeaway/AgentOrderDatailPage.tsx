/*
 * Shows one takeaway order with its customer, flowers, amounts and the buttons its state allows.
 * load fetches the order and works out the deadline for accepting it before the page draws, and
 * draw and foot then work from the same record. The buttons do nothing themselves: they pass each
 * tap to TakeawayActions, which gets reload to refresh the page and done to leave it. A countdown
 * that runs out also reloads, so that state and buttons come fresh from the server.
 */
import {Phone} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {Countdown} from '../../../Component/Countdown';
import {FormCard, FormRow} from '../../../Component/forms';
import {OrderPrice} from '../../../Component/orders/OrderPrice';
import {PictureGrid} from '../../../Component/PictureGrid';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {toast} from '../../../host/toast';
import {callMobile, clipText} from '../../../services/phone';
import * as s from '../../../style';
import {getNowTimestamp, getTimeStr, isOn, textsIn} from '../../../util';
import {buttonsOf, platformNames, statusText, type TakeawayOrder, TakeawayOrderState} from './records';
import {TakeawayActions} from './TakeawayActions';
import {TakeawayButtons} from './TakeawayButtons';

export interface AgentOrderDatailParams {
  order_id: string;
  callback?: () => void;
}
/**
 * Leaves out missing and empty parts, so a name without a phone has no trailing gap.
 */
const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join('  ');

/** One order of a takeaway platform, and the shop's answers to it. */
export default class AgentOrderDatailPage extends RecordPage<AgentOrderDatailParams, TakeawayOrder> {
  protected title = '订单详情';
  /**
   * Mounted by foot; its run method is where every tapped button ends up.
   */
  private actions = createRef<TakeawayActions>();

  /** The last moment to accept it, when the platform tells. */
  private until?: number;

  protected load = async () => {
    const answer = await ask('takeaway/order_show', {order_id: this.params.order_id ?? ''});
    const left = Number.parseInt(String(answer.data?.limit_time), 10);
    // limit_time is the time still left, so it is added to the present to make a fixed moment: 90
    // left at 1000 gives 1090. Later redraws then do not start the count again. A missing or
    // unreadable value parses to NaN and becomes undefined, which shows no countdown. It is set
    // before the answer is returned, so the drawing that follows finds it.
    this.until = Number.isNaN(left) ? undefined : getNowTimestamp() + left;
    return answer;
  };
  /**
   * Ends the visit and passes the seconds given by the action on to finish.
   */
  private done = (seconds: number) => this.finish({seconds});

  /**
   * The actions stay mounted even when the order offers no button and the bar is left out, since a
   * reload can change the buttons while an action is still showing something.
   */
  protected foot(order: TakeawayOrder) {
    return (
      <>
        {buttonsOf(order).length > 0 && (
          <View style={[s.bgc_w, s.shadow, s.p_12, {paddingBottom: 12 + s.BottomInset}]}>
            <TakeawayButtons order={order} onPress={(...tapped) => this.actions.current?.run(...tapped)} />
          </View>
        )}
        <TakeawayActions ref={this.actions} reload={this.reload} done={this.done} />
      </>
    );
  }

  protected draw(order: TakeawayOrder) {
    // The type is made text first, so a number and a string find the same name. An unknown
    // platform gives '', which leaves out its logo and keeps the rest of the page.
    const platform = platformNames[String(order.type)] ?? '';
    // For display only: '400_12' reads as '400转12', an extension after the number. The call button
    // passes on the number as it came, with its underscore.
    const phone = String(order.receive_mobile ?? '').replace('_', '转');
    return (
      <>
        <View style={[s.card, s.flexRow, s.aCenter, s.gap_8]}>
          {!!platform && <PlaceholderImage url={imageUrl(`logos/takeaway_${order.type}`)} style={styles.sign} />}
          <Text style={[s.flex1, s.fs_16, s.fw_m, s.c_3]}>{platform}</Text>
          {String(order.order_status) === TakeawayOrderState.waitReceive && this.until !== undefined && (
            <TimeLeft until={this.until} onEnd={this.reload} />
          )}
          <Text style={[s.fs_15, s.fw_m, s.c_t]}>{statusText(order)}</Text>
          {isOn(order.is_zd) && <Text style={styles.stamp}>已转单</Text>}
        </View>
        <FormCard title="订单信息">
          <Fact
            label="收花人"
            text={joined(order.receive_name, phone)}
            right={
              !!order.receive_mobile && (
                <Touch
                  label="拨打收花人电话"
                  onPress={() => void callMobile(order.receive_mobile)}
                  style={styles.phone}
                >
                  <Phone size={18} color={s.colorTheme} />
                </Touch>
              )
            }
          />
          <Fact label="配送地址" text={order.address} />
          <Fact label="送达时间" text={order.delivery_date} />
          <Fact label="订花人" text={joined(order.send_name, order.send_mobile)} />
        </FormCard>
        <FormCard title="花材信息">
          <View style={[s.pv_12, s.gap_12]}>
            <Text style={[s.fs_15, s.c_3]}>{order.goods_material || '暂无花材信息'}</Text>
            {textsIn(order.imageUrl).length > 0 && (
              <PictureGrid pictures={textsIn(order.imageUrl).map(url => ({url, name: url}))} columns={2} />
            )}
          </View>
        </FormCard>
        <FormCard>
          <Fact label="商品数量" text={order.quantity} />
          <FormRow label="成交金额">
            <View style={[s.pv_8, s.gap_4]}>
              <OrderPrice amount={order.totalPrice || '0.00'} />
              <Text style={[s.fs_11, s.c_9]}>* 非Zinquo订单金额，请到{platform}平台管理资金</Text>
              <Text style={[s.fs_11, s.c_6]}>代运营费用：{order.takeaway_amount || '0'}</Text>
            </View>
          </FormRow>
          <Fact label="贺卡留言" text={order.card_description} />
          <Fact label="备注" text={order.order_remark} />
          <Fact label="订单类型" text={platform} />
          <Fact
            label="订单编号"
            text={order.order_sn}
            right={<Button text="复制" look="line" small onPress={() => this.copy(order.order_sn)} />}
          />
        </FormCard>
      </>
    );
  }

  private copy = (order_sn?: string) => {
    clipText(order_sn);
    toast('已复制到粘贴板', 1);
  };
}

/**
 * At zero or below, the label turns from the time left to 'expired', which also covers an order
 * whose deadline had passed when it was loaded. onEnd is the page's reload, and load then sets a
 * new deadline or none.
 */
const TimeLeft = ({until, onEnd}: {until: number; onEnd: () => void}) => (
  <Countdown until={until} onEnd={onEnd}>
    {left => (
      <Text style={[s.fs_13, s.c_6]}>
        {left > 0 ? '剩余' : ''}
        <Text style={[s.fs_15, s.fw_b, s.c_t]}>{left > 0 ? getTimeStr(left) : '已过期'}</Text>
      </Text>
    )}
  </Countdown>
);

/**
 * A missing text keeps the row with its label and an empty value, so the layout is the same for
 * each order. The text can be selected, for copying an address or a card message by hand.
 */
const Fact = ({label, text, right}: {label: string; text?: string | number; right?: ReactNode}) => (
  <FormRow label={label} right={right}>
    <Text selectable style={[s.fs_15, s.c_3, {lineHeight: 21}]}>
      {text}
    </Text>
  </FormRow>
);

const styles = StyleSheet.create({
  sign: {width: 28, height: 28, borderRadius: 14},
  phone: {...s.center, width: 40, height: 40, borderRadius: 20, backgroundColor: '#FFECEC'},
  stamp: {
    ...s.fs_12,
    ...s.fw_m,
    ...s.c_t,
    borderWidth: 1.5,
    borderColor: s.colorTheme,
    borderRadius: 4,
    paddingHorizontal: 5,
    lineHeight: 18,
    transform: [{rotate: '-10deg'}],
  },
});
