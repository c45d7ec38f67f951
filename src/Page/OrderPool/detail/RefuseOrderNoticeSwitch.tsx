/*
 * Switches an order's push notices off with a reason, or on again at once. The switch keeps no
 * position of its own: it reads `is_no_accept` from `data`, and a write that succeeds reports a
 * patch through `onChange` for the owner to lay over it. Switching off goes by way of
 * `NoticeReasonSheet`, which writes the reason itself and calls back when that is done; switching
 * on is written here by `takeBack`. Nothing is drawn until `_show` has been called.
 */
import {createRef} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Choice} from '../../../Component/Choice';
import {SheetModal} from '../../../Component/SheetModal';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {isOn} from '../../../util';
import {TwoButtons} from '../modals/TwoButtons';
import type {DetailOrder} from './order';

/**
 * The texts are sent as the reason and also serve as React keys, so they must differ from one
 * another.
 */
const reasons = ['价格太低', '距离太远', '缺少花材', '时间来不及', '其他'];
/**
 * Index 4, the last entry. 其他 has to stay at the end, or the text field would open for another
 * reason.
 */
const OTHER = reasons.length - 1;

interface Props {
  data: Partial<DetailOrder>;
  /** What the platform has taken down, to be laid over `data`. */
  onChange: (patch: Pick<DetailOrder, 'is_no_accept' | 'no_accept_order_txt'>) => void;
}

/** Lets a shop have no more push notices of an order, or have them again. */
export class RefuseOrderNoticeSwitch extends Acting<Props, {show: boolean}> {
  state = {show: false};
  private sheet = createRef<NoticeReasonSheet>();

  /**
   * There is no way back to hidden. The sheet is mounted along with the switch, so its ref is
   * empty before this call.
   */
  _show = () => this.setState({show: true});

  /**
   * Runs after the sheet's write has succeeded, so the patch describes what has already been taken
   * down.
   */
  private refused = (reason: string) => this.props.onChange({is_no_accept: '1', no_accept_order_txt: reason});

  /**
   * Asks for no confirmation. The patch is sent from `done`, so after a failure `data` is
   * unchanged and the switch stays on.
   */
  private takeBack = () =>
    this.write({
      path: 'ordlist_cancel_no_accept',
      params: {order_id: this.props.data.order_id},
      says: () => '取消成功',
      fails: '取消失败',
      // The reason is emptied along with the flag; its line below the switch depends on the text
      // alone and would otherwise remain.
      done: () => this.props.onChange({is_no_accept: '0', no_accept_order_txt: ''}),
    });

  render() {
    const {is_no_accept, no_accept_order_txt, order_id = ''} = this.props.data;
    const on = isOn(is_no_accept);
    if (!this.state.show) return null;
    // A tap while off just opens the sheet; the knob moves once the patch has come back through
    // `data`.
    return (
      <View style={[s.bgc_w, s.p_12]}>
        <Touch
          role="switch"
          selected={on}
          quick
          onPress={on ? () => void this.takeBack() : () => this.sheet.current?._show()}
          style={[s.flexRow, s.between, s.aCenter, {minHeight: 32}]}
        >
          <Text style={[s.fs_14, s.c_3]}>拒绝再次接收该订单通知</Text>
          <View style={[styles.track, on && {backgroundColor: s.colorTheme, alignItems: 'flex-end'}]}>
            <View style={[styles.knob, s.shadow]} />
          </View>
        </Touch>
        {!!no_accept_order_txt && <Text style={[s.fs_12, s.c_9]}>拒绝原因：{no_accept_order_txt}</Text>}
        <NoticeReasonSheet ref={this.sheet} order_id={order_id} callback={this.refused} />
      </View>
    );
  }
}

interface SheetProps {
  order_id: string;
  /** Once the platform has taken the reason down. */
  callback: (reason: string) => void;
}

/** Why the shop wants to hear no more of an order. */
class NoticeReasonSheet extends Acting<SheetProps, {index: number; text: string}> {
  state = {index: 0, text: ''};
  private sheet = createRef<SheetModal>();

  /**
   * Resets choice and text before opening, so an attempt broken off earlier leaves nothing behind.
   */
  _show = () => {
    this.setState({index: 0, text: ''});
    this.sheet.current?.show();
  };

  private send = () => {
    const {index, text} = this.state;
    // Index 2 sends 缺少花材; the last index sends what was typed, without outer spaces. Spaces alone
    // thus become an empty string, which the next line stops with a toast.
    const reason = index === OTHER ? text.trim() : reasons[index]!;
    if (!reason) return toast('请填写拒绝原因');
    void this.write({
      path: 'ordlist_no_accept',
      params: {order_id: this.props.order_id, reason},
      // The callback is handed to `hide` instead of being called beside it, which leaves it to the
      // sheet when the switch behind it changes. Without success the sheet stays open with its
      // entries.
      done: () => this.sheet.current?.hide(() => this.props.callback(reason)),
    });
  };

  render() {
    // Choosing another reason sets just the index, so typed text survives a change to and fro.
    // `asksFirst` follows the text and stays on even while the field is hidden.
    const {index, text} = this.state;
    return (
      <SheetModal ref={this.sheet} title="不再接收该订单通知" asksFirst={!!text}>
        <ScrollView
          style={{flexGrow: 0}}
          contentContainerStyle={[s.ph_16, s.gap_8]}
          keyboardShouldPersistTaps="handled"
        >
          {reasons.map((reason, at) => (
            <Choice
              key={reason}
              radio
              text={reason}
              on={at === index}
              onPress={() => this.setState({index: at})}
              textStyle={[s.fs_15, at === index ? s.fw_m : s.c_6]}
            />
          ))}
          {index === OTHER && (
            <TextInput
              value={text}
              onChangeText={typed => this.setState({text: typed})}
              placeholder="请填写拒绝原因"
              placeholderTextColor={s.color9}
              maxLength={100}
              style={styles.field}
            />
          )}
          <TwoButtons cancel="取消" ok="确定" onCancel={() => this.sheet.current?.hide()} onOk={this.send} />
        </ScrollView>
      </SheetModal>
    );
  }
}

/**
 * The track's 46 less a padding of 2 on both sides leaves 42, so the knob of 22 travels 20 when
 * `alignItems` changes to the far end.
 */
const styles = StyleSheet.create({
  track: {width: 46, height: 26, borderRadius: 13, padding: 2, backgroundColor: '#D8D8D8'},
  knob: {width: 22, height: 22, borderRadius: 11, backgroundColor: s.colorW},
  field: {...s.c_3, ...s.fs_15, height: 44, borderRadius: 10, paddingHorizontal: 12, backgroundColor: '#F7F7F7'},
});
