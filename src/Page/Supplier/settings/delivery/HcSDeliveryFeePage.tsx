/*
 * Edits what delivery within the city costs together with an optional free-shipping rule, and
 * sends both back in one write. The loaded config reaches draw, whose boxes put their changes into
 * this.record as typed; save reads that same record, checks it and builds the request from it. The
 * type of free shipping decides which boxes appear and which values are checked, so draw and save
 * both derive it through typeOf and have to agree on its numbers.
 */
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {Chips} from '../../../../Component/Chips';
import {FieldView, FormCard, FormRow, NumberBox, SwitchRow} from '../../../../Component/forms';
import {RecordPage} from '../../../../Component/RecordPage';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import {type DeliveryFee, deliveryFeeFields, type FreeShipping, type HcSupplierDeliveryConfig} from '../records';
import type {SettingsRoutes} from '../routes';

type Config = Partial<HcSupplierDeliveryConfig>;
/**
 * The value is the position plus one: 1 is by amount, 2 by distance, 3 by both. save and draw
 * compare with these numbers, so putting the labels in another order would change what is checked
 * and sent.
 */
const freeTypes = ['按金额包邮', '按距离包邮', '按金额和距离包邮'].map((label, at) => ({value: at + 1, label}));
/** Fields that must not be 0, which would stop all sales or make delivery free. */
const aboveZero: Partial<Record<keyof DeliveryFee, string>> = {
  add_weight: '每增加的重量',
  add_distance: '每增加的距离',
  max_distance: '最远配送距离',
};
/**
 * Takes the type as number or text and falls back to 1 when it is absent, 0 or not a number: '2'
 * gives 2, while undefined becomes NaN and so 1. The default argument covers a config that is
 * undefined, but not one that is null.
 */
const typeOf = ({free_type}: Partial<FreeShipping> = {}) => Number(free_type) || 1;

/** What delivery within the city costs, and when it is free. */
export default class HcSDeliveryFeePage extends RecordPage<SettingsRoutes['HcSDeliveryFeePage'], Config> {
  protected title = '配送费设置';
  protected load = () => ask('hc_supplier_api_getSupplierDeliveryConfig');

  /**
   * Called with a field, it returns the change handler for that field's box. The nested object is
   * copied with one entry replaced, because edit is given delivery_config as a whole: without the
   * spread, typing one fee would hand over an object that lacks the others.
   */
  private setFee = (field: keyof DeliveryFee) => (text: string) =>
    this.record.edit({delivery_config: {...this.record.value?.delivery_config, [field]: text}});
  /**
   * Merges in the same way as setFee. An amount that was typed stays in the record when the type
   * changes to distance, so it is there again when the type is changed back.
   */
  private setFree = (part: Partial<FreeShipping>) =>
    this.record.edit({free_shipping_config: {...this.record.value?.free_shipping_config, ...part}});

  private save = () => {
    if (!this.canSave()) return;
    const {delivery_config = {}, free_shipping_open, free_shipping_config = {}} = this.record.value ?? {};
    const isFree = isOn(free_shipping_open);
    const free_type = typeOf(free_shipping_config);
    const {free_amount = '', free_distance = ''} = free_shipping_config;
    // Finds the first fee without a value, in the order of deliveryFeeFields. Null and undefined
    // count as empty, but 0 becomes '0' and passes, so a surcharge of 0 is allowed; the fields
    // that must be larger are handled by aboveZero.
    const missing = deliveryFeeFields.find(field => String(delivery_config[field] ?? '') === '');
    // Type 1 asks for the amount, 2 for the distance and 3 for both. With the switch off both
    // flags are false, and the four free-shipping rules below hold whatever the hidden boxes
    // contain.
    const [byAmount, byDistance] = [isFree && free_type !== 2, isFree && free_type !== 1];
    // An entry is a condition that must hold, the message if it does not, and the field concerned.
    // An empty amount breaks two rules, since Number('') is 0, so the rule asking for a value is
    // listed before the one about being above 0.
    const fine = this.checks([
      [!missing, '请输入完整的运费配置信息', missing],
      ...Object.entries(aboveZero).map(
        ([field, name]) =>
          [Number(delivery_config[field as keyof DeliveryFee]) > 0, `${name}必须大于0`, field] as const,
      ),
      [!byAmount || String(free_amount) !== '', '请输入包邮金额', 'free_amount'],
      [!byDistance || String(free_distance) !== '', '请输入多少距离包邮', 'free_distance'],
      [!byAmount || Number(free_amount) > 0, '包邮金额必须大于0', 'free_amount'],
      [!byDistance || Number(free_distance) > 0, '包邮距离必须大于0', 'free_distance'],
    ]);
    if (!fine) return;
    // Fees are picked by deliveryFeeFields, so other keys in the loaded delivery_config are left
    // out. This has to come after the checks: String() would turn a missing fee into the text
    // 'undefined'. With the switch off, spreading false adds nothing, and the request carries
    // free_shipping_open 0 without a free_shipping_config.
    const sent = {
      delivery_config: Object.fromEntries(deliveryFeeFields.map(field => [field, String(delivery_config[field])])),
      free_shipping_open: isFree ? 1 : 0,
      ...(isFree && {free_shipping_config: {free_type, free_amount, free_distance}}),
    };
    void this.write({
      path: 'hc_supplier_api_editSupplierDeliveryConfig',
      params: sent,
      fails: '操作失败',
      done: () => this.finish({message: '保存成功', seconds: 2, tells: 'late'}),
    });
  };

  protected draw({delivery_config = {}, free_shipping_open, free_shipping_config = {}}: Config) {
    // This and line below are called as plain functions, not used as components. A component type
    // created anew in each draw would make React remount the inputs, and a box would lose its
    // focus while someone types.
    const fee = (field: keyof DeliveryFee, unit: string, label: string) => (
      <NumberBox
        label={label}
        placeholder=""
        unit={unit}
        maxLength={6}
        value={delivery_config[field]}
        onChange={this.setFee(field)}
        style={s.flex1}
      />
    );
    // Takes a caption and one to three boxes as tuples of field, unit and name. The whole group
    // goes by the field of its first box, so the order of the tuples matters for more than the
    // layout.
    const line = (label: string, ...boxes: [keyof DeliveryFee, string, string][]) => (
      <FieldView field={boxes[0]?.[0]} style={styles.line}>
        <Text style={[s.fs_14, s.c_3]}>{label}</Text>
        <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
          {boxes.map(([field, unit, name]) => (
            <View key={field} style={[s.flex1, {minWidth: 92}]}>
              {fee(field, unit, name)}
            </View>
          ))}
        </View>
      </FieldView>
    );
    const isFree = isOn(free_shipping_open);
    // Uses the same fallback as save: with no stored type the first chip is selected and the
    // amount box is shown, which matches the 1 that save would send.
    const type = typeOf(free_shipping_config);
    return (
      <>
        <FormCard title="配送费用">
          {line(
            '起步价包含的重量、距离和费用',
            ['init_weight', '公斤', '起步重量'],
            ['init_distance', '公里', '起步距离'],
            ['init_amount', '元', '起步价'],
          )}
          {line(
            '超出重量后，每增加',
            ['add_weight', '公斤', '每增加重量'],
            ['add_weight_amount', '元', '每增加重量加价'],
          )}
          {line(
            '超出距离后，每增加',
            ['add_distance', '公里', '每增加距离'],
            ['add_distance_amount', '元', '每增加距离加价'],
          )}
          {line('最远配送距离', ['max_distance', '公里', '最远配送距离'])}
        </FormCard>
        <FormCard title="包邮设置">
          <SwitchRow
            label="同城配送包邮"
            on={isFree}
            onChange={on => this.record.edit({free_shipping_open: on ? 1 : 0})}
          />
          {isFree && (
            <View style={{paddingVertical: 12}}>
              <Chips options={freeTypes} value={type} onChange={free_type => this.setFree({free_type})} />
            </View>
          )}
          {isFree && type !== 2 && (
            <FormRow label="订单金额满" field="free_amount">
              <NumberBox
                label="包邮金额"
                unit="元包邮"
                value={free_shipping_config.free_amount}
                onChange={free_amount => this.setFree({free_amount})}
              />
            </FormRow>
          )}
          {isFree && type !== 1 && (
            <FormRow label="配送距离在" field="free_distance">
              <NumberBox
                label="包邮距离"
                unit="公里内包邮"
                value={free_shipping_config.free_distance}
                onChange={free_distance => this.setFree({free_distance})}
              />
            </FormRow>
          )}
        </FormCard>
      </>
    );
  }
  protected foot() {
    return <BottomActionBar data={[{name: '保存', callback: this.save}]} />;
  }
}

/**
 * The negative margin and the padding of 12 cancel out, so the content stays in place while the
 * box of the line reaches 12 further on both sides. Change the two together.
 */
const styles = StyleSheet.create({line: {paddingVertical: 12, gap: 8, marginHorizontal: -12, paddingHorizontal: 12}});
