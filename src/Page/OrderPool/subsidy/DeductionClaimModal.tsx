/*
 * Offers the credit of one order in a card and, once it is claimed, shows the total and the latest
 * claims in the same card. _show stores the order's figures and opens the frame; _takeDeduction
 * sends the claim, and its answer, kept in claimed, switches the card to the second view. A shop
 * that goes for the double leaves for a web page instead. Trips to the mall close the card and
 * open it again on return.
 */
import {ChevronRight, Coins, Crown} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {BottomClose} from '../../../Component/CommonAlertModal';
import {Gradient} from '../../../Component/Gradient';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {zq_omni_channel_url} from '../../../host/settings';
import * as s from '../../../style';
import {changeTwoDecimal_f, isOn, linkValue, recordIn, recordsIn} from '../../../util';
import {
  hc_pagesCoupon_zqCoupon_index,
  hc_pagesFlowerFarmerIndex,
  PushToHCSC,
  PushToWebPage,
} from '../../../webProjects';
import type {ClaimedDeduction} from './records';

interface State {
  /**
   * What _show was given: the order id for the claim and the amounts and flags for the offer.
   */
  info: ClaimedDeduction;
  /** What the claim has answered; null before it. */
  claimed: ClaimedDeduction | null;
}

/** Credit for the flower-material mall that a taken order has earned: to claim, and then to use. */
export class DeductionClaimModal extends Acting<object, State> {
  state: State = {info: {}, claimed: null};
  private frame = createRef<ModalCard>();

  _show = (info: ClaimedDeduction) => {
    // Clearing claimed brings back the offer; otherwise a second order would open on the result of
    // the first.
    this.setState({info, claimed: null});
    this.frame.current?.show();
  };
  /**
   * A step that leaves this screen is passed as then to the frame's own hide, instead of being run
   * beside it.
   */
  _hide = (then?: () => void) => this.frame.current?.hide(then);

  /** A shop that wants the double becomes a managed store first; the single credit is its own either way. */
  _takeDeduction = async (double = false) => {
    // Only the order id goes to the server. The amount serves the link further down, so changing
    // it here would not change what is credited.
    const {order_id = '', current_deduction_amount = '0'} = this.state.info;
    // The silence text is for a claim whose outcome is unknown. It may have gone through, so the
    // text sends the shop to the mall's records and does not ask for another try.
    await this.write({
      path: 'ordlist_accept_hc_deduction',
      params: {order_id},
      fails: '领取失败',
      silence: '网络不稳定，没有收到结果，请到商城的抵扣金明细查看',
      // The request is the same for single and double; only what follows differs. The single claim
      // stores the answer and stays in the card, the double closes it and opens the web page with
      // the single amount in the link.
      done: ({data}) => {
        if (!double) return this.setState({claimed: recordIn(data?.hc_deduction_info)});
        this._hide(() =>
          PushToWebPage({url: `${zq_omni_channel_url()}?deductionAmount=${linkValue(current_deduction_amount)}`}),
        );
      },
    });
  };

  /** To the mall, and back to what was claimed. */
  private visit = (goPath: string) =>
    this._hide(() => void PushToHCSC({goPath, callback: () => !this.gone && this.frame.current?.show()}));

  /**
   * Null alone keeps the offer on show; any record in claimed, even one without figures, brings up
   * the second view.
   */
  render() {
    return (
      <ModalCard ref={this.frame} dim={0.6} style={styles.card} below={<BottomClose onPress={() => this._hide()} />}>
        <Gradient colors={['#FFE3DC', s.colorW]} angle={180} style={[s.aCenter, s.gap_12, styles.body]}>
          {this.state.claimed ? this.renderClaimed(this.state.claimed) : this.renderClaim()}
        </Gradient>
      </ModalCard>
    );
  }

  /**
   * A managed store gets one button, and its amount is shown as sent, not doubled again. Other
   * shops get the choice only if is_show_vip_erp is on: with an amount of 5, the upper button
   * names the double, worked out from 2 × 5 = 10, and the lower one names 5. Without that flag
   * they too see the one button.
   */
  private renderClaim() {
    const {current_deduction_amount: amount = '0', is_vip_erp, is_show_vip_erp} = this.state.info;
    const managed = isOn(is_vip_erp);
    // The wrapper keeps the press event away from _takeDeduction, where as first argument it would
    // count as a truthy double.
    const single = () => void this._takeDeduction();
    return (
      <>
        <Text accessibilityRole="header" style={[styles.title, s.fw_b, s.c_3]}>
          您有花材抵扣金待领取
        </Text>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <View style={styles.line} />
          <Text style={[s.fs_13, s.c_6]}>在Zinquo商城购买花材可抵扣</Text>
          <View style={styles.line} />
        </View>
        <Gradient colors={['#FF6A55', '#F0322F']} angle={160} style={[s.center, s.gap_4, styles.packet]}>
          {managed && (
            <View style={[s.flexRow, s.aCenter, s.gap_4, styles.managed]}>
              <Crown size={13} color="#7A4A10" />
              <Text style={[s.fs_12, s.fw_m, {color: '#7A4A10'}]}>代运营店专享补贴</Text>
            </View>
          )}
          <Text style={[s.fw_b, styles.amount]}>
            {amount}
            <Text style={{fontSize: 20}}>元</Text>
          </Text>
          <Text style={[s.fs_14, s.c_w]}>{managed ? '抵扣金已翻倍' : '此次抵扣金'}</Text>
        </Gradient>
        {managed || !isOn(is_show_vip_erp) ? (
          <Button text="立即领取" onPress={single} style={styles.wide} />
        ) : (
          <View style={[styles.wide, s.gap_8]}>
            <Text style={[s.fs_12, s.ta_c, styles.bubble]}>成为代运营店每次领双倍</Text>
            <Button
              text={`我要领双倍(${changeTwoDecimal_f(2 * Number(amount))}元)`}
              onPress={() => void this._takeDeduction(true)}
            />
            <Button look="line" text={`只领${amount}元`} onPress={single} />
          </View>
        )}
      </>
    );
  }

  /**
   * Both the details link and the use button go through visit. On return it opens the frame
   * directly and not through _show, so claimed survives and this view is back; if the component
   * has gone by then, nothing is opened. Without a list, the records and the details link are left
   * out, but the total stays. The rows are the first three as they came, without sorting.
   */
  private renderClaimed({all_received_deduction_amount, recent_deduction_list}: ClaimedDeduction) {
    return (
      <>
        <Text accessibilityRole="header" style={[styles.title, s.fw_b, s.c_3]}>
          累计领取花材抵扣金
        </Text>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Coins size={34} color="#F5A623" />
          <Text style={[s.fw_b, s.c_t, {fontSize: 36}]}>
            {all_received_deduction_amount || '0'}
            <Text style={{fontSize: 18}}>元</Text>
          </Text>
        </View>
        {recent_deduction_list && (
          <View style={[styles.wide, s.gap_8, styles.records]}>
            <View style={[s.flexRow, s.between, s.aCenter]}>
              <Text style={[s.fs_14, s.fw_m, s.c_3]}>最近领取记录</Text>
              <Touch
                onPress={() => this.visit(hc_pagesCoupon_zqCoupon_index)}
                hitSlop={12}
                style={[s.flexRow, s.aCenter]}
              >
                <Text style={[s.fs_13, s.c_9]}>查看明细</Text>
                <ChevronRight size={14} color={s.color9} />
              </Touch>
            </View>
            {recordsIn(recent_deduction_list)
              .slice(0, 3)
              .map(({is_this_order_get, add_time, deduction_amount}, at) => {
                // The row of this order is known by its flag and not by its place in the list; it
                // is highlighted and says 本次领取 where the others give their date.
                const now = isOn(is_this_order_get);
                return (
                  <View key={at} style={[s.flexRow, s.between]}>
                    <Text style={[s.flex1, s.fs_13, s.c_6]}>{now ? '本次领取' : `${add_time ?? ''}领取`}</Text>
                    <Text style={[s.fs_13, now ? [s.c_t, s.fw_m] : s.c_6]}>+{deduction_amount || '0'}元</Text>
                  </View>
                );
              })}
          </View>
        )}
        <Button
          text="去使用"
          onPress={() => this.visit(`${hc_pagesFlowerFarmerIndex}?show_back=1&tabIndex=1`)}
          style={styles.wide}
        />
      </>
    );
  }
}

/**
 * The tag for managed stores sits in the upper right corner of the packet and rounds only its
 * inner corner; the packet's hidden overflow cuts the outer one to shape.
 */
const styles = StyleSheet.create({
  card: {borderRadius: 18},
  body: {padding: 20, paddingTop: 24},
  title: {fontSize: 19},
  line: {width: 16, height: 2, borderRadius: 1, backgroundColor: s.colorTheme},
  packet: {width: 210, height: 140, borderRadius: 16, overflow: 'hidden'},
  managed: {
    position: 'absolute',
    right: 0,
    top: 0,
    height: 24,
    paddingHorizontal: 8,
    borderBottomLeftRadius: 10,
    backgroundColor: '#FFDf9A',
  },
  amount: {fontSize: 46, lineHeight: 56, color: '#FFE9A8'},
  wide: {alignSelf: 'stretch'},
  bubble: {
    alignSelf: 'center',
    color: '#7A4A10',
    backgroundColor: '#FFE08A',
    borderRadius: 10,
    lineHeight: 22,
    paddingHorizontal: 12,
    overflow: 'hidden',
  },
  records: {backgroundColor: '#FFF6F4', borderRadius: 10, padding: 12},
});
