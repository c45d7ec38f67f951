/*
 * Draws one delivery area of a freight rule as a form card. It keeps no copy of the rule: each
 * edit builds a whole new rule from props and hands it to onChange, and the next render shows
 * whatever the parent passes back. The exempt_type in the data decides which parts appear, from a
 * bare list of free-shipping choices to threshold, freight and payment rows, and valuation_type
 * picks between a price per piece and a price by weight. The area and carton pickers are opened
 * through refs, and their answers go through the same change path as typed text.
 */
import {Trash2, TriangleAlert} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Choice} from '../../../../Component/Choice';
import {ChoiceRow, FieldView, FormCard, FormRow, NumberBox, SwitchRow} from '../../../../Component/forms';
import {Living} from '../../../../Component/Living';
import {Stepper} from '../../../../Component/Stepper';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {type Flag, isOff, isOn, recordsIn} from '../../../../util';
import {amountText} from '../../amountText';
import {sizeText} from '../packing/sizes';
import type {HcsFreightAreaRule} from '../records';
import {HcSAreaPickerModal} from './HcSAreaPickerModal';
import {HcSCartonPickerModal} from './HcSCartonPickerModal';

interface Props {
  data: HcsFreightAreaRule;
  index: number;
  /**
   * Number of areas in the whole rule set; it only decides whether the first area may be deleted.
   */
  dataLength: number;
  onChange: (rule: HcsFreightAreaRule) => void;
  deleteBack: () => void;
}

/**
 * Code of the first entry in conditions. With it no freight is worked out, so the carton, price
 * and payment rows are all hidden.
 */
const ALWAYS = 1;
/**
 * The valuation_type that asks for a carton and a price per piece; any other value, or none, gives
 * the weight form.
 */
const BY_PIECE = 2;
/** The place of each is its code, from 1. */
const conditions = ['无门槛包邮', '达到设定件数时包邮', '达到设定金额时包邮'];

/** Paid with the order and on arrival: 0 both, 1 and 2 one of them, 3 neither. */
const payWays = (method?: Flag) => [isOff(method) || isOn(method), isOff(method) || Number(method) === 2] as const;
/**
 * Flips one of the two ways (at 0 is prepaid, at 1 is on arrival) and packs the pair back into one
 * code. From 0, both on, flipping at 0 leaves only arrival and gives 2; flipping at 0 again gives
 * 0. From 1, flipping at 0 leaves neither and gives 3.
 */
function turnPayWay(method: Flag | undefined, at: 0 | 1): number {
  const [prepaid, collect] = payWays(method).map((on, other) => (other === at ? !on : on));
  return prepaid ? (collect ? 0 : 1) : collect ? 2 : 3;
}
/** What a carrier takes to some cities. */
export class HcSFreightAreaRuleEditor extends Living<Props> {
  private areas = createRef<HcSAreaPickerModal>();
  private cartons = createRef<HcSCartonPickerModal>();

  /**
   * Lays the changed fields over the current props. Two calls before the parent renders again
   * would both start from the same data and the second would drop the first, so fields that belong
   * together, such as carton_id and carton_data, go in one call. Fields hidden by another choice
   * are not cleared: a threshold typed under condition 2 stays in the rule after switching to 3.
   */
  private change = (part: HcsFreightAreaRule) => this.props.onChange({...this.props.data, ...part});

  /**
   * Builds the number box for one field of the rule, with the typed text passed through amountText
   * before it is stored. The label carries the area number to tell equal boxes of several areas
   * apart: index 1 with 首重 becomes 第2个区域首重. A box without a unit is narrow, to fit inside a
   * sentence.
   */
  private amount = (field: keyof HcsFreightAreaRule, label: string, unit?: string) => (
    <NumberBox
      label={`第${this.props.index + 1}个区域${label}`}
      placeholder=""
      maxLength={6}
      textAlign="center"
      unit={unit}
      value={this.props.data[field] as string}
      onChange={text => this.change({[field]: amountText(text)})}
      style={unit ? {width: 130} : styles.inLine}
    />
  );

  /**
   * Called from two places in render whose conditions exclude each other: beside the third choice
   * when shipping is always free, since the payment row is then hidden, and at the end of the
   * payment row otherwise.
   */
  private drawDelete() {
    const {index, dataLength, deleteBack} = this.props;
    // The sole remaining area can't be deleted: index 0 with dataLength 1 draws nothing, while
    // index 0 with dataLength 2 gets the button.
    if (!index && dataLength < 2) return null;
    return (
      <Touch
        label={`删除第${index + 1}个配送区域`}
        onPress={deleteBack}
        style={[s.flexRow, s.aCenter, s.minH, s.gap_4, s.ph_4]}
      >
        <Trash2 size={14} color={s.color9} />
        <Text style={[s.fs_13, s.c_6]}>删除</Text>
      </Touch>
    );
  }

  render() {
    const {data} = this.props;
    // Missing or unreadable values become 0, which means no free shipping. From 1 up the number is
    // the place in conditions plus one, so '2' marks the second choice and opens the piece
    // threshold. Above 1 the freight rows stay visible too, because orders below the threshold
    // still pay.
    const condition = Number(data.exempt_type) || 0;
    const isByPiece = Number(data.valuation_type) === BY_PIECE;
    const [isPrepaid, isCollect] = payWays(data.payment_method);
    const names = recordsIn(data.area_data).map(({area_name}) => area_name);
    return (
      <>
        <FormCard>
          <ChoiceRow
            label="配送区域："
            field={`area${this.props.index}`}
            value={names.join(',')}
            placeholder="请选择配送区域"
            lines={1}
            onPress={() => this.areas.current?._show(recordsIn(data.area_data))}
          />
          <SwitchRow label="包邮：" on={condition > 0} onChange={on => this.change({exempt_type: on ? ALWAYS : 0})} />
          {condition > 0 && (
            <View style={{paddingVertical: 4}}>
              {conditions.map((text, at) => (
                <View key={text} style={[s.flexRow, s.aCenter, s.between]}>
                  <Choice
                    radio
                    text={text}
                    on={condition === at + 1}
                    onPress={() => this.change({exempt_type: at + 1})}
                  />
                  {condition === ALWAYS && at === 2 && this.drawDelete()}
                </View>
              ))}
            </View>
          )}
          {condition === 2 && (
            <FormRow label="包邮门槛件数：" labelWidth={110}>
              <Stepper
                label="包邮门槛件数"
                value={Number(data.exempt_goods_nums) || 0}
                onChange={count => this.change({exempt_goods_nums: String(count)})}
              />
            </FormRow>
          )}
          {condition === 3 && (
            <FormRow label="包邮门槛金额：" labelWidth={110}>
              {this.amount('exempt_goods_amount', '包邮门槛金额', '元')}
            </FormRow>
          )}
          {condition > ALWAYS && (
            <View style={[s.flexRow, s.gap_4, {paddingVertical: 8}]}>
              <TriangleAlert size={13} color={s.colorWarn} style={{marginTop: 2}} />
              <Text style={[s.flex1, s.fs_12, {color: s.colorWarn, lineHeight: 18}]}>
                当前设置了包邮门槛，请录入未达到门槛时的计算方式
              </Text>
            </View>
          )}
          {condition !== ALWAYS && isByPiece && (
            <ChoiceRow
              label="纸箱尺寸："
              value={data.carton_data}
              placeholder="请选择纸箱尺寸"
              onPress={() => this.cartons.current?._show()}
            />
          )}
          {condition !== ALWAYS && isByPiece && (
            <FormRow label="运费：">{this.amount('carton_one_price', '运费', '元/件')}</FormRow>
          )}
          {condition !== ALWAYS && !isByPiece && (
            <FieldView style={{paddingVertical: 10}}>
              <Text style={[s.fs_14, s.c_3]}>默认运费：</Text>
              <View style={styles.sentence}>
                {this.amount('first_weight', '首重')}
                <Text style={s.fs_14}>公斤以内，</Text>
                {this.amount('first_weight_price', '首重运费')}
                <Text style={s.fs_14}>元；</Text>
              </View>
              <View style={styles.sentence}>
                <Text style={s.fs_14}>每增加</Text>
                {this.amount('every_weight', '续重')}
                <Text style={s.fs_14}>公斤；增加运费</Text>
                {this.amount('every_weight_price', '续重运费')}
                <Text style={s.fs_14}>元；</Text>
              </View>
            </FieldView>
          )}
          {condition !== ALWAYS && (
            <View style={[s.flexRow, s.flexWrap, s.aCenter, s.gap_12]}>
              <Text style={[s.fs_14, s.c_3]}>付款方式:</Text>
              <Choice
                text="寄付"
                on={isPrepaid}
                onPress={() => this.change({payment_method: turnPayWay(data.payment_method, 0)})}
              />
              <Choice
                text="到付"
                on={isCollect}
                onPress={() => this.change({payment_method: turnPayWay(data.payment_method, 1)})}
              />
              <View style={s.flex1} />
              {this.drawDelete()}
            </View>
          )}
        </FormCard>
        <HcSAreaPickerModal ref={this.areas} callback={area_data => this.change({area_data})} />
        <HcSCartonPickerModal
          ref={this.cartons}
          isShowCustomSize
          callback={carton => this.change({carton_id: carton.carton_id, carton_data: sizeText(carton)})}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  inLine: {width: 64, paddingHorizontal: 4},
  sentence: {...s.flexRow, ...s.flexWrap, ...s.aCenter, gap: 6, paddingTop: 8},
});
