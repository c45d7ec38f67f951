/*
 * Creates or changes one packing fee: its cities, carton size, weight range and price. The id in
 * the route params decides between the two from the start: load either makes an empty form or
 * fetches the fee, and save either adds or updates. In between, the shared record holds the form,
 * and boxes and pickers write to it through record.edit. Cities carry two sets of names, area_id
 * and area_parent_id for the picker and city_id and province_id for the server, so they are
 * translated both after loading and after picking.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask, known} from '../../../../api/ask';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {ChoiceRow, FormCard, FormRow, NumberBox} from '../../../../Component/forms';
import {RecordPage} from '../../../../Component/RecordPage';
import {Touch} from '../../../../Component/Touch';
import {added} from '../../../../services/proof';
import * as s from '../../../../style';
import {cents, recordsIn} from '../../../../util';
import {HcSAreaPickerModal} from '../freight/HcSAreaPickerModal';
import {HcSCartonPickerModal} from '../freight/HcSCartonPickerModal';
import type {HcsPackFeeTemplate} from '../records';
import type {SettingsRoutes} from '../routes';
import {sizeText} from './sizes';

/**
 * The fields typed as number text; boxes and the isSet check accept no others.
 */
type Field = 'lengths' | 'widths' | 'heights' | 'min_weight' | 'max_weight' | 'cost_fee';

/** One carton: its size, what it takes, where it is used and what it costs. */
export default class HcSPackagFeeEditPage extends RecordPage<
  SettingsRoutes['HcSPackagFeeEditPage'],
  HcsPackFeeTemplate
> {
  /**
   * Must stay above title, because class fields are set in order and title reads it. An empty
   * string means a new fee.
   */
  private id = this.params.pack_fee_id ? String(this.params.pack_fee_id) : '';
  protected title = this.id ? '修改打包费' : '创建打包费';
  private areas = createRef<HcSAreaPickerModal>();
  private cartons = createRef<HcSCartonPickerModal>();

  protected load = async () => {
    if (!this.id) {
      // Every box starts as empty text, so it is blank and fails isSet until something is typed.
      const numbers = {lengths: '', widths: '', heights: '', min_weight: '', max_weight: '', cost_fee: ''};
      return known<HcsPackFeeTemplate>({area_data: [], ...numbers});
    }
    const answer = await ask('hc_supplier_api_getPackFeeDetail', {pack_fee_id: this.id});
    // A failed answer is passed on untouched, so that only good data is reshaped.
    if (!answer.ok) return answer;
    // The area picker needs other field names.
    const area_data = recordsIn(answer.data?.area_data).map(area => ({
      ...area,
      area_parent_id: area.province_id,
      area_id: area.city_id,
    }));
    // Keeps the rest of the answer and swaps in the cities that carry both sets of names.
    return {...answer, data: {...answer.data, area_data}};
  };

  private save = () => {
    if (!this.canSave()) return;
    const data = this.record.value ?? {};
    // Needs a number above 0, so a lowest weight of 0 is refused like an empty one.
    const isSet = (field: Field) => Number(data[field]) > 0;
    const areas = recordsIn(data.area_data);
    // The last word of each rule names the form row it belongs to, matching the field of the rows
    // in draw. The weights are compared as numbers: 5 and 10 pass, although as text '5' would sort
    // after '10'. Equal weights are refused.
    const fine = this.checks([
      [areas.length, '请选择城市', 'area'],
      [isSet('lengths'), '请输入纸箱尺寸长度', 'size'],
      [isSet('widths'), '请输入纸箱尺寸宽度', 'size'],
      [isSet('heights'), '请输入纸箱尺寸高度', 'size'],
      [isSet('min_weight'), '请输入容量范围最小公斤', 'weight'],
      [isSet('max_weight'), '请输入容量范围最大公斤', 'weight'],
      [Number(data.min_weight) < Number(data.max_weight), '容量范围最大公斤必须大于最小公斤', 'weight'],
      [isSet('cost_fee'), '请输入费用', 'fee'],
    ]);
    if (!fine) return;
    // The names go along as one text beside area_data, joined by commas; a city without a name
    // leaves an empty place.
    const area_names = areas.map(({area_name = ''}) => area_name).join(',');
    // What both writes share; it is spread into each so that adding and updating end the same way.
    const around = {
      cover: true,
      fails: '操作失败',
      done: () => this.finish({message: this.id ? '修改成功' : '创建成功', seconds: 2}),
    };
    if (this.id) {
      const {pack_fee_ids} = this.params;
      // The id and names stand after the spread, so they win over whatever the loaded fee holds
      // under the same keys.
      const sent = {...data, pack_fee_id: this.id, pack_fee_ids, area_names};
      void this.write({path: 'hc_supplier_api_updatePackFee', params: sent, ...around});
    } else {
      // The add request takes a list of fees, so the single new one is wrapped in an array.
      const sent = {pack_fee_data: [{...data, area_names, is_default: 0, add_mb: 0}]};
      void this.write({
        path: 'hc_supplier_api_addPackFee',
        ...added(sent, {
          // A new fee has no id to look up, so it is searched for among the first 200 fees.
          list: () => ask('hc_supplier_api_getPackFeeList', {page: 1, size: 200}),
          rows: ({list}) => list,
          id: ({pack_fee_id}) => pack_fee_id,
          // Size text and price in cents must both agree; the same carton at another price is not
          // a match. Cities and weights are not compared.
          is: row => sizeText(row) === sizeText(data) && cents(row.cost_fee) === cents(data.cost_fee),
        }),
        ...around,
      });
    }
  };

  protected draw(data: HcsPackFeeTemplate) {
    const areas = recordsIn(data.area_data);
    // Makes the input for one field and writes its text straight to the record. The least widths
    // make the boxes wrap: three sides need 3 × 72 plus two gaps of 8, so 232, and the two weights
    // need 208.
    const box = (field: Field, label: string, unit: string, placeholder = label) => (
      <NumberBox
        key={field}
        label={label}
        placeholder={placeholder}
        unit={unit}
        maxLength={6}
        value={data[field]}
        onChange={text => this.record.edit({[field]: text})}
        style={[s.flex1, {minWidth: unit === 'cm' ? 72 : 100}]}
      />
    );
    // The picker gets just the three fields it works with, and missing ids become empty text.
    const chosen = areas.map(({area_id = '', area_parent_id = '', area_name}) => ({
      area_id,
      area_parent_id,
      area_name,
    }));
    return (
      <>
        <FormCard>
          <ChoiceRow
            label="适用城市"
            required
            field="area"
            value={areas.map(({area_name}) => area_name).join(',')}
            placeholder="请选择城市"
            onPress={() => this.areas.current?._show(chosen)}
          />
          <FormRow
            label="纸箱尺寸"
            required
            field="size"
            below={
              <Touch onPress={() => this.cartons.current?._show()} style={[s.minH, s.jCenter, {alignSelf: 'flex-end'}]}>
                <Text style={[s.fs_13, this.theme.c_t]}>从纸箱尺寸中选择</Text>
              </Touch>
            }
          >
            <View style={styles.boxes}>
              {box('lengths', '纸箱长度', 'cm', '长')}
              {box('widths', '纸箱宽度', 'cm', '宽')}
              {box('heights', '纸箱高度', 'cm', '高')}
            </View>
          </FormRow>
          <FormRow label="容量范围" required field="weight">
            <View style={styles.boxes}>
              {box('min_weight', '最小公斤', '公斤', '最小')}
              {box('max_weight', '最大公斤', '公斤', '最大')}
            </View>
          </FormRow>
          <FormRow label="打包费" required field="fee">
            <View style={styles.boxes}>{box('cost_fee', '费用', '元', '请输入费用')}</View>
          </FormRow>
        </FormCard>
        <HcSAreaPickerModal
          ref={this.areas}
          callback={picked =>
            this.record.edit({
              area_data: picked.map(area => ({...area, province_id: area.area_parent_id, city_id: area.area_id})),
            })
          }
        />
        <HcSCartonPickerModal
          ref={this.cartons}
          callback={({lengths, widths, heights}) => this.record.edit({lengths, widths, heights})}
        />
      </>
    );
  }
  protected foot() {
    return <BottomActionBar data={[{name: '保存', callback: this.save}]} />;
  }
}

const styles = StyleSheet.create({
  // On a small phone they stand below each other, so that the numbers are seen.
  boxes: {...s.flexRow, ...s.flexWrap, gap: 8, paddingVertical: 6},
});
