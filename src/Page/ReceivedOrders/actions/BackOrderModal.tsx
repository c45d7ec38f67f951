/*
 * Collects the reasons, an optional explanation and the pay password for giving an order back,
 * then sends them in one request. The form lives in the state, while the cost text and the reasons
 * to choose from come from the opener. `_backOrder` checks the form and stops at the first gap
 * with a message. Success and silence are both answered to the opener, but as different results;
 * after a refusal the sheet stays open for another try. Links to other screens go through
 * `leaveFor`, which hides the sheet first.
 */
import {ChevronRight, TriangleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {Chips} from '../../../Component/Chips';
import {SheetModal} from '../../../Component/SheetModal';
import type {Answers} from '../../../Component/screen/Opened';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {app_deal_protocol_url} from '../../../host/settings';
import {toast} from '../../../host/toast';
import {WebViewType} from '../../../model/webPage';
import {resetPayPassword} from '../../../services/payment';
import {UNANSWERED} from '../../../services/proof';
import * as s from '../../../style';
import {PushToWebPage} from '../../../webProjects';
import type {BackOrderReason} from '../api';

interface Props extends Answers<'done' | 'unknown'> {
  order_id: string;
  /** '1': an outside platform has to release the shop; '2' any other order. */
  kind: string;
  /** What it costs. */
  content: string;
  /**
   * An entry whose name contains '其他' opens the field for the shop's own words.
   */
  reasons: BackOrderReason[];
  /** Reads the order again, which somebody else may have changed. */
  reload: () => unknown;
}
interface State {
  /**
   * Ids of the reasons, not their names; several may be chosen.
   */
  chosen: string[];
  /**
   * Stays in the state when the matching reason is deselected, so it returns if that is chosen
   * again. Any text here also sets `asksFirst` on the sheet.
   */
  otherReason: string;
  /**
   * Emptied after a refusal, while the reasons and the explanation are kept.
   */
  payPsw: string;
}

/** The shop gives an order back: what that costs, why, and the pay password. */
export class BackOrderModal extends Acting<Props, State> {
  state: State = {chosen: [], otherReason: '', payPsw: ''};
  private sheet = createRef<SheetModal>();

  /** A reason of the shop's own. */
  private get other() {
    // Recognised by its name, as no flag marks it; the first match counts. The result is undefined
    // if no name matches, and a reason without a name is passed over.
    return this.props.reasons.find(({name}) => name?.includes('其他'))?.id;
  }
  /**
   * Decides three things together: whether the text field shows, whether it must be filled and
   * whether its text is sent.
   */
  private get isSelectOther() {
    return this.state.chosen.some(id => id === this.other);
  }

  private _backOrder = async () => {
    const {chosen, otherReason, payPsw} = this.state;
    const {order_id, kind, reload, answer} = this.props;
    // The checks follow the order of the fields on screen, and each returns before anything is
    // sent.
    if (!chosen.length) return toast('请选择撤单原因');
    // Trimmed only for this test, so blanks alone do not count as a reason; the text itself is
    // sent as typed.
    if (this.isSelectOther && !otherReason.trim()) return toast('请填写其他原因');
    if (!payPsw) return toast('请输入支付密码');
    // Chosen ids '3' and '7' are sent as '3,7'. The explanation goes along only while its reason
    // is chosen, so text left from an earlier choice is not sent.
    const {outcome} = await this.write({
      path: 'seller_new_back_order',
      params: {
        order_id,
        type: kind,
        reason_ids: chosen.join(','),
        reason: this.isSelectOther ? otherReason : '',
        password: payPsw,
      },
      cover: true,
      says: '退单成功',
      fails: '退单失败',
      // The screen that opened the modal reads the order again and shows it.
      silence: UNANSWERED.shown,
      // The password has to be typed again for the next try. The order is read anew without
      // waiting for the result, because the refusal may come from a change made elsewhere.
      refused: () => {
        this.setState({payPsw: ''});
        void reload();
      },
    });
    // Without an answer from the server the order may or may not have been given back, so the
    // opener is told 'unknown' and not 'done'. Other outcomes call nothing here, which leaves the
    // form in place.
    if (outcome === 'done') answer('done');
    else if (outcome === 'silent') answer('unknown');
  };
  /**
   * Returns a press handler that passes `open` to the sheet's hide, so the next screen is opened
   * by way of closing this one and does not come up underneath it.
   */
  private leaveFor = (open: () => void) => () => this.sheet.current?.hide(open);

  render() {
    const {chosen, otherReason, payPsw} = this.state;
    // The cost text is split at its numbers to highlight them. The capturing group makes split
    // keep them, so texts and numbers alternate and numbers have odd indexes: '扣除5.5元' gives '扣除',
    // '5.5', '元', with index 1 highlighted. A text that starts with a number gets an empty first
    // part, so the alternation holds.
    const {content, reasons} = this.props;
    // With `keyboardShouldPersistTaps` at 'handled', a press on a button or chip works at once
    // while the keyboard is open; by default the first tap would only close the keyboard.
    return (
      <SheetModal ref={this.sheet} title="提示" asksFirst={!!otherReason}>
        <ScrollView
          style={{flexGrow: 0}}
          contentContainerStyle={[s.ph_16, s.gap_12]}
          keyboardShouldPersistTaps="handled"
        >
          <Text style={[s.fs_14, s.c_3, {lineHeight: 24}]}>
            {content.split(/(\d+(?:\.\d+)?)/).map((part, at) =>
              at % 2 ? (
                <Text key={at} style={[s.fs_18, s.fw_b, s.c_t]}>
                  {part}
                </Text>
              ) : (
                part
              ),
            )}
          </Text>
          <Text style={[s.fs_14, s.fw_m, s.c_3]}>
            撤单原因<Text style={{color: s.colorWarn}}>*</Text>
            <Text style={[s.fs_12, s.fw_n, s.c_9]}> (可多选)</Text>
          </Text>
          <Chips
            options={reasons.map(({id, name}) => ({value: id, label: name ?? ''}))}
            value={chosen}
            onChange={values => this.setState({chosen: values})}
          />
          {this.isSelectOther && (
            <TextInput
              value={otherReason}
              onChangeText={text => this.setState({otherReason: text})}
              placeholder="其他原因(补充说明)"
              placeholderTextColor={s.color9}
              maxLength={100}
              multiline
              style={[styles.field, {height: 72, textAlignVertical: 'top'}]}
            />
          )}
          <View style={[s.flexRow, s.gap_4]}>
            <TriangleAlert size={14} color={s.colorWarn} style={{marginTop: 2}} />
            <Text style={[s.flex1, s.fs_12, {color: s.colorWarn, lineHeight: 18}]}>
              温馨提示：恶意撬单，最高将做永久封号处理，并按照退一赔二进行赔付。
            </Text>
          </View>
          <Touch
            role="link"
            onPress={this.leaveFor(() =>
              PushToWebPage({url: app_deal_protocol_url, type: WebViewType.Type_ShowStatusBar}),
            )}
            style={[s.flexRow, s.aCenter, {minHeight: 32}]}
          >
            <Text style={[s.fs_13, {color: s.colorLink}]}>点击查看退款扣费规则 </Text>
            <ChevronRight size={14} color={s.colorLink} />
          </Touch>
          <TextInput
            value={payPsw}
            onChangeText={text => this.setState({payPsw: text})}
            placeholder="请输入支付密码"
            placeholderTextColor={s.color9}
            secureTextEntry
            autoComplete="off"
            maxLength={20}
            style={[styles.field, s.ta_c]}
          />
          <Touch
            role="link"
            onPress={this.leaveFor(resetPayPassword)}
            style={[s.jCenter, {alignSelf: 'flex-end', minHeight: 32}]}
          >
            <Text style={[s.fs_13, {color: s.colorLink}]}>忘记支付密码？</Text>
          </Touch>
          <View style={[s.flexRow, s.gap_12]}>
            <Button text="取消" look="grey" onPress={() => this.sheet.current?.hide()} style={s.flex1} />
            <Button text="确定" onPress={this._backOrder} style={s.flex1} />
          </View>
        </ScrollView>
      </SheetModal>
    );
  }
}

/**
 * Shared by both inputs; the explanation adds a height of 72, since this one sets only a minimum.
 */
const styles = StyleSheet.create({
  field: {
    ...s.fs_15,
    ...s.c_3,
    minHeight: 46,
    borderRadius: 10,
    paddingHorizontal: 12,
    paddingVertical: 10,
    backgroundColor: s.colorBg,
  },
});
