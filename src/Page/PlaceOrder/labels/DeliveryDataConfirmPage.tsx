/*
 * Lets the member check the phone and address read from one label, then writes them into the order
 * that the page was opened for. The number on the label is compared with the order's own number
 * once, when the page is created. If they differ, a warning shows both from the start and send
 * asks for confirmation first. The member can correct phone and address but not the numbers, so
 * typing does not change the outcome of that comparison.
 */
import {CircleQuestionMark, Truck} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {FieldView, FormCard, FormPage, FormRow} from '../../../Component/forms';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {PlaceOrderRoutes} from '../routes';
import {LabelExample} from './LabelExample';
import {LabelNavBar} from './LabelNavBar';

interface State {
  receive_mobile: string;
  receive_address: string;
  /** Said before, and again when the order is sent all the same. */
  isShowWarm: boolean;
}

const GuideLink = () => (
  <Touch
    onPress={() => PushToPage('DyOrderGuidePage')}
    style={[s.flexRow, s.aCenter, s.gap_4, {height: 44, paddingRight: 12}]}
  >
    <Text style={[s.fs_12, s.c_6]}>操作指引</Text>
    <CircleQuestionMark size={14} color={s.color9} />
  </Touch>
);

/** What was read from the label of one outside shop's order, before it is written into the order. */
export default class DeliveryDataConfirmPage extends FormPage<PlaceOrderRoutes['DeliveryDataConfirmPage'], State> {
  protected button = '提交';
  /**
   * The fields below build on each other from top to bottom, ending with state, so their order
   * must stay: isOther needs both numbers, and state needs isOther.
   */
  private order = this.given('order') ?? {};
  /**
   * Further readings are ignored; with an empty list this is undefined and the inputs start blank.
   */
  private reading = recordsIn(this.given('data'))[0];
  /** The order's own number, and the one on the label. */
  private order_sn = String(this.order.order_sn ?? '');
  private orderId = String(this.reading?.orderSn ?? '');
  /**
   * A missing reading counts as a mismatch as well. Both numbers were turned into text before, so
   * 6920 and '6920' are equal, while '6920' and '6921' are not.
   */
  private isOther = !this.reading || this.orderId !== this.order_sn;
  state: State = {
    receive_mobile: this.reading?.receive_mobile ?? '',
    receive_address: this.reading?.receive_address ?? '',
    isShowWarm: this.isOther,
  };

  protected send = () => {
    const {receive_mobile, receive_address} = this.state;
    // The third item names the field, and must be the same as the field prop of the row in
    // fields().
    const fine = this.checks([
      [receive_mobile, '请输入隐私号码', 'mobile'],
      [receive_address, '请输入收货地址', 'address'],
    ]);
    if (!fine) return;
    this.setState({isShowWarm: this.isOther});
    // With matching numbers question is undefined and no mismatch text is passed. With differing
    // ones the member may still submit: the data then goes to the order of this page, not to the
    // one on the label.
    void this.write({
      path: 'buyer_update_three_order',
      params: {order_id: this.order.order_id ?? '', receive_mobile, receive_address},
      question: this.isOther
        ? {
            title: '温馨提示',
            text: '系统检测到您扫描的快递单与操作的订单不匹配，确认继续提交？',
            ok: '确认提交',
            cancel: '暂不',
          }
        : undefined,
      cover: true,
      fails: '操作失败',
      done: ({msg}) => this.finish({message: msg || '操作成功', tells: 'late'}),
    });
  };

  protected head() {
    return <LabelNavBar title="抖店信息确认" right={GuideLink} />;
  }

  protected fields() {
    const {receive_mobile, receive_address, isShowWarm} = this.state;
    return (
      <>
        <Text style={[s.fs_12, s.c_t, {lineHeight: 19}]}>
          可能存在识别出的抖店单号、隐私号码、地址与识别图片中的不一致，请仔细核对无误之后在提交。
        </Text>
        <FormCard>
          <FormRow label="抖音订单号：">
            <Text selectable style={[s.fs_15, s.c_3]}>
              {this.order_sn}
            </Text>
          </FormRow>
          {isShowWarm && this.drawWarning()}
          <FormRow label="隐私号码：" field="mobile">
            <TextInput
              value={receive_mobile}
              onChangeText={this.set('receive_mobile')}
              placeholder="请输入隐私号码"
              placeholderTextColor={s.color9}
              accessibilityLabel="隐私号码"
              maxLength={20}
              style={styles.input}
            />
          </FormRow>
          <FieldView field="address">
            <Text style={[s.fs_14, s.c_3, s.pv_8]}>收货地址：</Text>
            <TextInput
              multiline
              value={receive_address}
              onChangeText={this.set('receive_address')}
              placeholder="请输入地址"
              placeholderTextColor={s.color9}
              accessibilityLabel="收货地址"
              maxLength={100}
              style={[styles.input, styles.long]}
            />
          </FieldView>
        </FormCard>
        <View style={[s.card, s.gap_12]}>
          <View style={[s.flexRow, s.aCenter, s.gap_4]}>
            <Truck size={16} color={s.colorTheme} />
            <Text style={[s.fs_15, s.fw_m, s.c_3]}>票面示例</Text>
          </View>
          <LabelExample />
        </View>
      </>
    );
  }

  /**
   * Compares sign by sign at the same place and gives those that differ colorTheme. For the order
   * 12345 a label read as 12845 marks just the 8. A lost digit shifts the rest: 1245 marks both 4
   * and 5, as they stand where 3 and 4 should be. Signs beyond the order's length are marked too.
   * The spaces between the signs are for the eye, so accessibilityLabel gives the number in one
   * piece.
   */
  private drawWarning() {
    return (
      <View style={styles.warning}>
        <Text style={[s.fs_13, s.c_t, {lineHeight: 20}]}>系统检测到您扫描的快递单与操作的订单不匹配，请核对单号</Text>
        {this.orderId ? (
          <Text accessibilityLabel={`面单上的单号${this.orderId}`} style={styles.code}>
            {[...this.orderId].map((sign, at) => (
              <Text key={at} style={{color: sign === this.order_sn[at] ? s.colorHcTheme : s.colorTheme}}>
                {sign}{' '}
              </Text>
            ))}
          </Text>
        ) : (
          <Text style={[s.fs_15, s.fw_m, s.c_t]}>未识别到订单号</Text>
        )}
      </View>
    );
  }
}

/**
 * long follows input in the style array, so its minHeight of 70 replaces the 40.
 */
const styles = StyleSheet.create({
  warning: {backgroundColor: '#FFF0EE', borderRadius: 8, padding: 10, gap: 6, marginBottom: 6},
  code: {...s.fs_18, ...s.fw_b, lineHeight: 28},
  input: {...s.fs_15, ...s.c_3, minHeight: 40, paddingVertical: 0},
  long: {minHeight: 70, lineHeight: 22, textAlignVertical: 'top'},
});
