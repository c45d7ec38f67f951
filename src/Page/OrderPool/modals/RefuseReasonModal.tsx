/*
 * Collects the reason for turning down an assigned order, with an optional price of the shop's own
 * and the wish to get no more such orders from this releaser. `show` sets up the sheet for one
 * order and keeps the `ok` callback in state. The choices and fields write to state, and `confirm`
 * checks only what belongs to the chosen reason. If that holds, the sheet closes first and `ok` is
 * called afterwards; if not, a tip appears and the sheet stays open.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Choice} from '../../../Component/Choice';
import {CountedText} from '../../../Component/forms';
import {Living} from '../../../Component/Living';
import {MoneyInput} from '../../../Component/MoneyInput';
import {SheetModal} from '../../../Component/SheetModal';
import {NativeApi} from '../../../host/NativeApi';
import * as s from '../../../style';
import {cents, isOn} from '../../../util';
import {TwoButtons} from './TwoButtons';

/**
 * The position counts: `PRICE` and `OTHER` below point into this list, so moving an entry means
 * changing them too. The texts also serve as keys in `render` and must differ from each other.
 */
const reasons = ['价格不符，我要报价', '缺少花材', '地址偏远', '配送运力不足', '店内人手不够', '其他'];
const PRICE = 0;
const OTHER = 5;

/** `price` is '' unless the shop names its own. */
type Refusal = (reason: string, price: string, is_refuse_zd: string) => void;
/**
 * `originPrice` is what the releaser offers and `price` what the shop asks instead; both are kept
 * as text and turned into numbers only in `confirm`.
 */
interface State {
  ok: Refusal;
  index: number;
  price: string;
  originPrice: string;
  desc: string;
  reason: string;
  /** '1': this releaser's assigned orders shall not come any more. */
  is_refuse_zd: string;
}

/** Why a shop turns down an order that was assigned to it; a price that does not fit may be answered with another. */
export class RefuseReasonModal extends Living<object, State> {
  state: State = {ok: () => {}, index: PRICE, price: '', originPrice: '', desc: '', reason: '', is_refuse_zd: '0'};
  private sheet = createRef<SheetModal>();

  show = (originPrice: string, desc: string, ok: Refusal) => {
    // The reason that was typed for an earlier order stays.
    this.setState({ok, index: PRICE, price: '', originPrice, desc, is_refuse_zd: '0'});
    this.sheet.current?.show();
  };
  /**
   * `then` is passed on to the sheet; `confirm` uses it to deliver the answer.
   */
  hide = (then?: () => void) => this.sheet.current?.hide(then);

  confirm = () => {
    const {ok, index, price, originPrice, reason, is_refuse_zd} = this.state;
    // `own` stays '' unless a price is given, which is how the receiver tells a plain refusal from
    // a counter-offer.
    const answer = (text: string, own = '') => this.hide(() => ok(text, own, is_refuse_zd));
    // The price is optional: left blank, the first reason falls through to the plain answer below.
    // A price typed before the shop switched to another reason stays in state but is not sent.
    if (index === PRICE && price) {
      // Stops zero in any spelling, such as '0.00', and text that is no number, since `Number`
      // then gives 0 or NaN.
      if (!Number(price)) return NativeApi.showAutoHideTip('请输入正确的价格');
      // An equal price is refused as well: against an offer of 50, asking 50 is stopped and 60
      // passes.
      if (cents(price) <= cents(originPrice)) return NativeApi.showAutoHideTip('报价金额必须大于经销商出价价格');
      return answer(reason, price);
    }
    // `index` is only ever set from the positions of `reasons`, so the entry exists and the `!`
    // holds.
    if (index !== OTHER) return answer(reasons[index]!);
    // The last reason says nothing by itself, so it needs a typed text, and that text is sent in
    // its place.
    return reason ? answer(reason) : NativeApi.showAutoHideTip('请填写取消订单原因');
  };

  render() {
    const {index, price, originPrice, desc, reason, is_refuse_zd} = this.state;
    // The flag is kept as '1' or '0', the form in which `ok` receives it, and becomes a boolean
    // only for the choice below.
    const never = isOn(is_refuse_zd);
    return (
      <SheetModal ref={this.sheet} title="拒绝此单">
        <ScrollView style={s.ph_16} keyboardShouldPersistTaps="handled" bounces={false}>
          <View style={[s.flexRow, s.between, s.aCenter, {marginBottom: 8}]}>
            <Text style={[s.fs_14, s.c_6]}>
              经销商出价：<Text style={[s.fw_m, s.c_t]}>¥{originPrice || '0.00'}</Text>
            </Text>
            {!!desc && <Text style={[s.fs_12, s.c_9]}>{desc}</Text>}
          </View>
          {reasons.map((text, at) => (
            <View key={text}>
              <Choice
                radio
                text={text}
                on={at === index}
                onPress={() => this.setState({index: at})}
                textStyle={[s.fs_15, at === index ? s.fw_m : s.c_6]}
              />
              {at === PRICE && index === PRICE && (
                <MoneyInput
                  value={price}
                  onChangeText={own => this.setState({price: own})}
                  placeholder="输入您的报价（选填）"
                  maxLength={8}
                  style={styles.field}
                />
              )}
              {at === OTHER && index === OTHER && (
                <CountedText
                  value={reason}
                  onChange={text => this.setState({reason: text})}
                  placeholder="请填写取消订单原因"
                  max={200}
                  height={60}
                />
              )}
            </View>
          ))}
          <Choice
            text="不再接收该经销商的指定单"
            on={never}
            onPress={() => this.setState({is_refuse_zd: never ? '0' : '1'})}
            style={s.mt_12}
            textStyle={s.c_6}
          />
          <View style={s.mt_12}>
            <TwoButtons cancel="取消" ok="确认拒单" onCancel={() => this.hide()} onOk={this.confirm} />
          </View>
        </ScrollView>
      </SheetModal>
    );
  }
}

const styles = StyleSheet.create({
  field: {backgroundColor: '#F7F7F7', borderRadius: 10, paddingHorizontal: 12, marginLeft: 24, marginBottom: 4},
});
