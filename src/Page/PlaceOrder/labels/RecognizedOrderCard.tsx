/*
 * Draws one label record as an editable card and writes each correction straight into the record
 * that the parent handed over. Because that object is mutated, edits go through one method that
 * also redraws the card; only the unfolding of the goods list is React state. Whether the number
 * can be edited is worked out from the record at each render, so the card follows what a search
 * has put there as soon as it is drawn again.
 */
import {ChevronDown, Clock, Trash2} from 'lucide-react-native';
import {Component} from 'react';
import {type StyleProp, StyleSheet, Text, type TextInputProps, View, type ViewStyle} from 'react-native';
import {Button} from '../../../Component/Button';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {NUMBER_RULE} from '../../../util';
import type {LabelRecord} from './readLabels';

interface Props {
  /** Changed in place. */
  data: LabelRecord;
  style?: StyleProp<ViewStyle>;
  /** Looks for the order of a typed number. */
  editSave: (code: string) => void;
  /**
   * The card only reports the press; taking the record out of its list is the caller's part.
   */
  delData: () => void;
}

/**
 * Looked up with String(status), so 1 and '1' find the same word. Other values, a missing status
 * included, are shown as 未发布.
 */
const states: Record<string, string> = {1: '发布成功', 2: '取消发布'};
const NOT_FOUND = `订单查询失败！\n请核对抖店单号与快递面单上的单号是否一致${s.isIOS() ? '\n' : '，'}查询到对应订单信息后方可提交`;

/** What was read from one label, to be corrected, beside the order that it belongs to. */
export class RecognizedOrderCard extends Component<Props, {expanded: boolean}> {
  state = {expanded: false};

  /**
   * Object.assign keeps the identity of the record, so whoever holds it sees the correction
   * without a callback. React does not notice such a change, hence the forceUpdate, which starts
   * at this card and does not redraw the parent.
   */
  private change(patch: Partial<LabelRecord>) {
    Object.assign(this.props.data, patch);
    this.forceUpdate();
  }
  /**
   * Open while the number is being changed, is empty, or has no goods found for it. A record with
   * a number and one item is closed until isEdit is set; with an empty goods_data it is open even
   * when isEdit is false.
   */
  private get isOpen() {
    const {isEdit, orderSn, goods_data} = this.props.data;
    return !!isEdit || !orderSn || !goods_data?.length;
  }
  private search = () => {
    // Read before the change below, which sets isEdit and would make this true on every press. So
    // the first press on a closed card (修改) only opens the field, and the next one (查询) searches.
    const {isOpen} = this;
    const {orderSn} = this.props.data;
    // Nothing in this card sets isEdit back, so the field stays open after a search until the
    // owner of the record resets it.
    this.change({isEdit: true});
    if (!isOpen) return;
    if (orderSn) this.props.editSave(orderSn);
    else toast('请输入订单号');
  };

  /**
   * The input's own props come after the defaults and may replace them, but not the style, which
   * comes last. There the red border must follow the plain one to win.
   */
  private field(name: string, wrong: boolean | undefined, input: TextInputProps) {
    return (
      <View style={s.gap_8}>
        <Text style={[s.fs_13, s.c_6]}>{name}：</Text>
        <TextInput
          accessibilityLabel={name}
          placeholderTextColor={s.color9}
          {...input}
          style={[styles.field, input.multiline && styles.long, wrong && styles.wrong]}
        />
      </View>
    );
  }

  render() {
    const {data, style, delData} = this.props;
    const {isOpen} = this;
    const {orderSn, isErrOrderSn, goods_data = []} = data;
    return (
      <View style={[s.card, s.gap_12, style]}>
        <View style={s.gap_4}>
          <View style={[s.flexRow, s.aCenter, s.between]}>
            <Text style={[s.fs_13, s.c_6]}>抖店单号：</Text>
            <Touch label="删除" onPress={delData} style={styles.remove}>
              <Trash2 size={18} color={s.color9} />
            </Touch>
          </View>
          <View style={[s.flexRow, s.aCenter, s.gap_8]}>
            <TextInput
              accessibilityLabel="抖店单号"
              placeholder="请输入订单号"
              placeholderTextColor={s.color9}
              keyboardType="number-pad"
              maxLength={32}
              editable={isOpen}
              value={orderSn}
              onChangeText={text => this.change({orderSn: NUMBER_RULE(text), isErrOrderSn: false})}
              style={[s.flex1, styles.field, !isOpen && styles.closed, isErrOrderSn && styles.wrong]}
            />
            <Button small look="line" text={isOpen ? '查询' : '修改'} onPress={this.search} />
          </View>
        </View>
        {goods_data.length ? this.drawGoods(goods_data) : this.drawMissing()}
        {this.field('隐私号码', data.isErrReceiveMobile, {
          placeholder: '请输入隐私号码',
          maxLength: 20,
          value: data.receive_mobile,
          // This card only takes the error marks away, at the first keystroke; they are set by
          // whoever checks the record.
          onChangeText: receive_mobile => this.change({receive_mobile, isErrReceiveMobile: false}),
        })}
        {this.field('收货地址', data.isErrReceiveAddress, {
          placeholder: '请输入地址',
          maxLength: 100,
          multiline: true,
          value: data.receive_address,
          onChangeText: receive_address => this.change({receive_address, isErrReceiveAddress: false}),
        })}
      </View>
    );
  }

  private drawMissing() {
    const {receive_mobile, receive_address, orderSn} = this.props.data;
    // The extra line is for a label that gave nothing at all. One typed character in any of the
    // three fields removes it at the next draw, while the hint about the order stays until goods
    // are found.
    const isEmpty = !receive_mobile && !receive_address && !orderSn;
    return (
      <View style={[s.flexRow, s.aCenter, s.gap_8, s.bgc_bg, s.radius, s.p_8]}>
        <PlaceholderImage url={zq_image_default_url} style={styles.picture} />
        <Text style={[s.flex1, s.fs_12, s.c_t, {lineHeight: 19}]}>
          {isEmpty && '未能识别这张面单，请手动填写。\n'}
          {NOT_FOUND}
        </Text>
      </View>
    );
  }

  /**
   * With three items the folded list shows the first and a link saying that 2 more exist.
   * Unfolding passes undefined as the end of the slice, which means up to the last item; the link
   * then goes, and nothing here folds the list again.
   */
  private drawGoods(goods: NonNullable<LabelRecord['goods_data']>) {
    const {delivery_date, status} = this.props.data;
    const {expanded} = this.state;
    return (
      <View style={[s.gap_8, s.bgc_bg, s.radius, s.p_8]}>
        <View style={[s.flexRow, s.aCenter, s.gap_4]}>
          {!!delivery_date && <Clock size={13} color={s.color9} />}
          <Text style={[s.flex1, s.fs_12, s.c_6]}>{delivery_date}</Text>
          <Text style={[s.fs_12, s.c_t]}>{states[String(status)] ?? '未发布'}</Text>
        </View>
        {goods.slice(0, expanded ? undefined : 1).map(({goods_img, goods_material, quantity}, at) => (
          <View key={at} style={[s.flexRow, s.gap_8]}>
            <PlaceholderImage url={goods_img || zq_image_default_url} style={styles.picture} />
            <Text numberOfLines={expanded ? 3 : 2} style={[s.flex1, s.fs_13, s.c_3, {lineHeight: 20}]}>
              {goods_material}
            </Text>
            {Number(quantity) > 0 && <Text style={[s.fs_13, s.c_6]}>x{quantity}</Text>}
          </View>
        ))}
        {goods.length > 1 && !expanded && (
          <Touch onPress={() => this.setState({expanded: true})} style={[s.flexRow, s.center, s.gap_4]} hitSlop={10}>
            <Text style={[s.fs_12, {color: s.colorLink}]}>还有{goods.length - 1}件商品</Text>
            <ChevronDown size={13} color={s.colorLink} />
          </Touch>
        )}
      </View>
    );
  }
}

/**
 * `closed` hides the border by colour and keeps its width. `wrong` stands after it in the order
 * number's style list, so a closed field that is marked still shows its border.
 */
const styles = StyleSheet.create({
  field: {
    ...s.fs_14,
    ...s.c_3,
    minWidth: 0,
    minHeight: 40,
    paddingHorizontal: 10,
    paddingVertical: 0,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: s.colorLine,
  },
  long: {minHeight: 64, paddingVertical: 9, lineHeight: 21, textAlignVertical: 'top'},
  closed: {borderColor: s.colorClear, paddingHorizontal: 0},
  wrong: {borderColor: s.colorTheme},
  picture: {width: 48, height: 48, borderRadius: 6},
  remove: {...s.center, width: 36, height: 30},
});
