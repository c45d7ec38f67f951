/*
 * Asks a shop to confirm an order before it is taken, with the rules, the delivery facts and the
 * notes that apply to it. `_show` keeps the order together with the callback for this one opening,
 * and `confirm` closes the modal before it calls that callback. Giving up just closes. The owner
 * hears of the opening from `_show` and of the closing from the card's `onClosed`, so that
 * closings by other ways than the buttons are reported too.
 */
import {TriangleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, ScrollView, StyleSheet, Text, View} from 'react-native';
import {FoldedText} from '../../../Component/FoldedText';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {isOff, isOn, recordsIn} from '../../../util';
import {toQualityStoreRule} from '../../../webProjects';
import type {PoolOrder} from '../records';
import {TwoButtons} from './TwoButtons';

interface Props {
  /** Told on every opening and closing. */
  stateCallback?: (visible: boolean) => void;
}

/**
 * Applies to every order, so it is the first note and the only one when nothing else holds.
 */
const mapNote = '地图定位由第三方服务提供，可能出现地址偏差，显示距离仅供参考，请以订单配送地址为准。';
/** What the shop must know about delivering this order; numbered when there is more than one thing. */
export function deliveryNotes(order: PoolOrder): string {
  // Conditions that fail leave false in the list, and the filter drops them before the numbering,
  // so the numbers have no gaps. The check on `examine_status` is turned round: the note appears
  // unless the value counts as off.
  const notes = [
    mapNote,
    !isOff(order.examine_status) && '该订单配送前需要审核花图，请及时上传，通过后才能送出。',
    isOn(order.is_not_self_distribution) && '此订单仅允许使用Zinquo第三方配送进行配送。',
    isOn(order.is_jd_dada) &&
      '此订单是京东自营订单，接单后只能使用达达进行配送，若未使用达达配送造成的订单售后问题，将由接单方全部承担。',
  ].filter(Boolean);
  // An order with photo approval and no other condition gives two lines, '1、' with the map note
  // and '2、' with the approval. A lone map note stays without a number.
  return notes.length > 1 ? notes.map((note, at) => `${at + 1}、${note}`).join('\n') : mapNote;
}

interface State {
  order: PoolOrder;
  /** The shop takes the order that the modal has shown. */
  callback: (order: PoolOrder) => void;
}
/** The last question before an order is taken: what it is, when and where it must be, and what breaking the rules costs. */
export class ReceiveConfirmModal extends Living<Props, State> {
  /**
   * Rendering happens before the first `_show`, so it needs an order to read from and a callback
   * that does nothing.
   */
  state: State = {order: {order_id: ''}, callback: () => {}};
  private frame = createRef<ModalCard>();

  /**
   * Asks the card itself, as the state keeps its last order after closing and says nothing about
   * being open. Before mounting the result is false.
   */
  get isShown() {
    return !!this.frame.current?.isShown;
  }
  /**
   * The callback belongs to this opening and replaces the one before it, so each caller gets the
   * answer for its own order.
   */
  _show = (order: PoolOrder, callback: State['callback']) => {
    this.setState({order, callback});
    this.frame.current?.show();
    this.props.stateCallback?.(true);
  };
  _hide = (done?: () => void) => this.frame.current?.hide(done);

  private confirm = () => {
    // Both are taken before the closing starts; a `_show` during it could otherwise swap the order
    // that the shop has agreed to.
    const {order, callback} = this.state;
    this._hide(() => callback(order));
  };

  render() {
    const {order} = this.state;
    // Each entry ends in three spaces, which part the materials in the running text: two entries
    // '玫瑰' and '百合' become '玫瑰   百合   '. An entry without material adds only the spaces. The order
    // id is the key of the folded text below, so another order starts with a fresh one.
    const materials = recordsIn(order.order_goods)
      .map(({goods_material}) => `${goods_material ?? ''}   `)
      .join('');
    return (
      <ModalCard ref={this.frame} closesOutside onClosed={() => this.props.stateCallback?.(false)} style={styles.card}>
        {isOn(order.is_other_city) && (
          <Image
            source={{uri: imageUrl('zq_waitReceiveOrderList/order_other_city.png')}}
            alt="跨城订单"
            resizeMode="contain"
            style={styles.corner}
          />
        )}
        <Text accessibilityRole="header" style={[styles.title, s.fw_m, s.c_3]}>
          提示
        </Text>
        <ScrollView style={{flexGrow: 0}} contentContainerStyle={s.gap_8} bounces={false}>
          {isOn(order.is_order_good) ? <SelectedRules close={this._hide} /> : <CommonRules />}
          <View style={styles.facts}>
            <Text style={[s.fs_14, s.c_6, styles.line]}>
              配送时间：<Text style={[s.c_t, s.fw_b]}>{order.delivery_date}</Text>
            </Text>
            <FoldedText
              key={order.order_id}
              label="花材信息："
              text={materials}
              lineHeight={21}
              style={[s.fs_14, s.c_6]}
              textStyle={[s.c_t, s.fw_m]}
            />
            <Text style={[s.fs_14, s.c_6, styles.line]}>
              配送地址：
              <Text style={[s.c_t, s.fw_m]}>
                {order.area_info}
                {order.receive_address}
              </Text>
            </Text>
          </View>
          <View style={styles.notes}>
            <View style={[s.flexRow, s.aCenter, s.gap_4]}>
              <TriangleAlert size={14} color={s.colorWarn} />
              <Text style={[s.fs_12, s.fw_m, {color: s.colorWarn}]}>提示：</Text>
            </View>
            <Text style={[s.fs_12, s.c_6, {lineHeight: 18, marginTop: 4}]}>{deliveryNotes(order)}</Text>
          </View>
        </ScrollView>
        <View style={s.mt_8}>
          <TwoButtons cancel="放弃接单" ok="确认接单" onCancel={() => this._hide()} onOk={this.confirm} />
        </View>
      </ModalCard>
    );
  }
}

/**
 * The leading blanks stand in braces because JSX would trim them as plain text; they indent the
 * first line.
 */
const CommonRules = () => (
  <Text style={styles.rules}>
    {'       '}
    接单前，请您仔细确认订单信息，若您接单后出现联系鲜花经销商加价、拒送、花材不符、未经鲜花经销商允许私自添加收货人等情况，系统将按照退一赔一处罚，最高处罚永久封号。
  </Text>
);

/**
 * For orders with `is_order_good`. The link passes the page of rules as the follow-up of `close`,
 * so the modal is closed before that page opens. The order is not taken on this way.
 */
const SelectedRules = ({close}: {close: (then: () => void) => void}) => (
  <View>
    <Text style={styles.rules}>
      {'       '}此订单为甄选花店专属订单，<Text style={s.c_t}>一经接单不能退单</Text>
      。接单后需严格按照签约要求制作和配送花束，否则最高会被处以<Text style={s.c_t}>退一赔二</Text>的处罚。
    </Text>
    <Touch onPress={() => close(toQualityStoreRule)} hitSlop={10} style={{alignSelf: 'flex-start'}}>
      <Text style={[s.fs_13, {color: s.colorLink, lineHeight: 20}]}>查看规则&gt;</Text>
    </Touch>
  </View>
);

/**
 * The card takes at most 82% of the screen height, for example 656 of 800. Beyond that the middle
 * part scrolls, while title and buttons stay in view.
 */
const styles = StyleSheet.create({
  card: {width: '88%', maxWidth: 420, padding: 16, gap: 12, maxHeight: s.SCREEN_HEIGHT * 0.82},
  corner: {position: 'absolute', right: 0, top: 0, width: 56, height: 30},
  title: {fontSize: 18, textAlign: 'center'},
  rules: {...s.c_6, ...s.fs_13, lineHeight: 20},
  facts: {backgroundColor: '#FFF6F4', borderRadius: 10, padding: 12, gap: 4},
  line: {lineHeight: 21},
  notes: {backgroundColor: '#FFFAEE', borderRadius: 10, padding: 12},
});
