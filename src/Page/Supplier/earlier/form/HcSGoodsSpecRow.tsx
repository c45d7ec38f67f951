/*
 * Draws one spec of the goods form as a numbered box whose cells depend on the kind of goods. It
 * keeps no copy of the spec: values come from `data`, and every input goes up through `onChange`
 * as a partial record, so the form owns the rows. The one task of its own is to get an id for a
 * property that the seller has named. That happens on leaving the name field and again when the
 * form calls `_getCustomAttr` before sending.
 */
import {ChevronDown, Trash2} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {Chips} from '../../../../Component/Chips';
import {FieldView, FormRow, FromTo, TextRow} from '../../../../Component/forms';
import {PictureGrid} from '../../../../Component/PictureGrid';
import type {Written} from '../../../../Component/screen/Writer';
import {Touch} from '../../../../Component/Touch';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {CategoryType} from '../../goods/records';
import type {HcGoodsSonItem} from '../records';
import {customOf, gradeType, shownIn, typedInto} from './sonItem';

interface Props {
  data: HcGoodsSonItem;
  /**
   * Counts from 0. The box shows it plus one, and the form's checks find the row as `row0`, `row1`
   * and so on.
   */
  index: number;
  type: CategoryType;
  isShowDelete: boolean;
  /**
   * Takes only the fields that changed; the form merges them into the row.
   */
  onChange: (part: Partial<HcGoodsSonItem>) => void;
  delData: (index: number) => void;
  /** Opens the form's wheel for grades and units. */
  selectGrade: (field: gradeType) => void;
}
interface Cell {
  label: string;
  field: gradeType;
  /**
   * Only marks the label here. Whether a value is missing is decided by `rowRules`, which the form
   * runs.
   */
  required?: boolean;
}
/**
 * The order is the one on the screen. A field may stand only once for each kind, because it serves
 * as the React key.
 */
const cells: Record<CategoryType, Cell[]> = {
  [CategoryType.Flowers]: [
    {label: '规格', field: gradeType.GRADE, required: true},
    {label: '库存', field: gradeType.INVENTORY, required: true},
    {label: '重量(kg)', field: gradeType.WEIGHT, required: true},
    {label: '零售价', field: gradeType.PRICE, required: true},
    {label: '缺点', field: gradeType.SHORTCOMING},
    {label: '优点', field: gradeType.ADVANTAGE},
    {label: '单位', field: gradeType.UNIT, required: true},
    {label: '开放度', field: gradeType.OPENNESS, required: true},
    {label: '长度(cm)', field: gradeType.LENGTH, required: true},
  ],
  [CategoryType.Packing]: [
    {label: '重量(kg)', field: gradeType.WEIGHT, required: true},
    {label: '规格名称', field: gradeType.GRADE_NAME, required: true},
    {label: '库存', field: gradeType.INVENTORY, required: true},
    {label: '零售价', field: gradeType.PRICE, required: true},
    {label: '起批量', field: gradeType.STARTING_BATCH_SIZE, required: true},
    {label: '图片', field: gradeType.IMAGE, required: true},
    {label: '+新增自定义', field: gradeType.CUSTOM},
  ],
};
/**
 * These take free text and get the plain keyboard. The grade is missing here because it is picked
 * from the wheel, not typed.
 */
const words: gradeType[] = [gradeType.ADVANTAGE, gradeType.SHORTCOMING, gradeType.GRADE_NAME, gradeType.CUSTOM];

/** One spec of the one-page form. */
export class HcSGoodsSpecRow extends Acting<Props> {
  /**
   * Reads `data` at the moment of typing, not when the handler was made, so the change builds on
   * the newest props.
   */
  private type = (field: gradeType) => (text: string) => this.props.onChange(typedInto(this.props.data, field, text));

  /**
   * The end of the queue of requests. It starts settled, so the first call can hang on to it like
   * any later one.
   */
  private named: Promise<Written | undefined> = Promise.resolve(undefined);
  /** The server gives an id to a property that the seller has named, one name after the other. */
  _getCustomAttr = () => {
    // Leaving the field and tapping the button may call this twice in a row. The second call waits
    // for the first, finds the id it brought and asks for nothing, so one name does not get two
    // ids.
    this.named = this.named.then(this.askName);
    return this.named;
  };
  private askName = async () => {
    if (this.gone) return undefined;
    // The row has the id of the last name by then.
    await new Promise<void>(drawn => this.forceUpdate(drawn));
    const {data} = this.props;
    const attr_name = data.cus_attr_name?.trim();
    // Nothing to ask for. The form takes `undefined` as leave to go on sending.
    if (!attr_name || customOf(data).attr_id) return undefined;
    return this.write({
      path: 'hc_supplier_api_goods_addGoodsAttr',
      params: {attr_name},
      fails: msg => msg,
      done: ({data: attribute}) => {
        // Specs may have been deleted meanwhile, this one too.
        const {data: now, onChange} = this.props;
        // Only the first property takes the id; any further ones are passed on unchanged.
        const [custom, ...rest] = recordsIn(now.custom_attr);
        // The name is compared again because the seller may have typed on during the request: an
        // id given for '颜' must not land on '颜色'.
        if (!this.gone && now.cus_attr_name?.trim() === attr_name)
          onChange({custom_attr: [{...custom, attr_id: attribute?.attr_id}, ...rest]});
      },
    });
  };

  private drawCell = ({label, field, required}: Cell) => {
    const {data, onChange, selectGrade, index} = this.props;
    const value = shownIn(data, field);
    // The plain cell, used by each field without a case below. The label begins with the spec's
    // number, as in '规格1库存', since the same field stands in every row.
    const text = (
      <TextRow
        label={label}
        required={required}
        accessibilityLabel={`规格${index + 1}${label}`}
        placeholder={`请输入${label.replace('(kg)', '')}`}
        keyboardType={words.includes(field) ? 'default' : 'numeric'}
        value={value}
        onChange={this.type(field)}
      />
    );
    switch (field) {
      case gradeType.GRADE:
        return (
          <FormRow label={label} required={required} onPress={() => selectGrade(field)}>
            <Text style={[s.fs_15, value ? s.c_3 : s.c_9]}>{value || '请选择规格'}</Text>
          </FormRow>
        );
      // Two values share this cell: the number is typed, while the unit beside it comes from the
      // form's wheel and is kept in `goods_number_unit`.
      case gradeType.UNIT:
        return (
          <TextRow
            label={label}
            required={required}
            accessibilityLabel={`规格${index + 1}${label}`}
            placeholder="请输入单位数量"
            keyboardType="numeric"
            value={value}
            onChange={this.type(field)}
            right={
              <Touch quick onPress={() => selectGrade(field)} style={[s.flexRow, s.aCenter, s.minH, s.gap_4]}>
                <Text style={[s.fs_14, data.goods_number_unit ? s.c_3 : s.c_9]}>
                  {data.goods_number_unit || '请选择单位'}
                </Text>
                <ChevronDown size={14} color={s.color9} />
              </Touch>
            }
          />
        );
      // The choice is kept as one string, so ['a', 'b'] becomes 'a,b' and is split again for the
      // chips. A name must therefore hold no comma. The empty string needs its own case, as
      // splitting it would give one empty name instead of none.
      case gradeType.OPENNESS:
        return (
          <FormRow label={label} required={required} isLong>
            <Chips
              options={recordsIn(data.openness).map(({name}) => name)}
              value={data.open_attr ? String(data.open_attr).split(',') : []}
              onChange={(names: string[]) => onChange({open_attr: names.join()})}
              style={{paddingVertical: 8}}
            />
          </FormRow>
        );
      // `FromTo` reports one end at a time, so each change touches only its own field and the
      // other end stays.
      case gradeType.LENGTH:
        return (
          <FormRow label={label} required={required}>
            <FromTo
              from={data.min_length}
              to={data.max_length}
              kind="positiveInteger"
              maxLength={6}
              onChange={end =>
                onChange(
                  'from' in end
                    ? typedInto(data, gradeType.MIN_LENGTH, end.from)
                    : typedInto(data, gradeType.MAX_LENGTH, end.to),
                )
              }
            />
          </FormRow>
        );
      // The picture's name may stand in either of two fields, with `consume_img` going first. A
      // change writes both: if only that one were emptied, the old `thumbnail` would show up again
      // after the picture was removed.
      case gradeType.IMAGE: {
        const {consume_img, thumbnail, thumbnail_url} = data;
        const name = consume_img || thumbnail;
        return (
          <FormRow label={label} required={required} isLong>
            <PictureGrid
              byHost="mall"
              max={1}
              side={64}
              pictures={name ? [{name, url: thumbnail_url ?? name}] : []}
              onChange={([one]) =>
                onChange({consume_img: one?.name ?? '', thumbnail: one?.name ?? '', thumbnail_url: one?.url})
              }
              style={{paddingVertical: 8}}
            />
          </FormRow>
        );
      }
      // Name and content are separate fields of one property. Asking for the id on blur means that
      // it is mostly there before the form is sent.
      case gradeType.CUSTOM:
        return (
          <FormRow label={label} labelWidth={92}>
            <View style={s.flexRow}>
              <View style={s.flex1}>
                <TextRow
                  placeholder="名称"
                  value={shownIn(data, gradeType.CUSTOM_NAME)}
                  onChange={this.type(gradeType.CUSTOM_NAME)}
                  onBlur={this._getCustomAttr}
                />
              </View>
              <View style={s.flex1}>
                <TextRow placeholder="内容" value={value} onChange={this.type(field)} />
              </View>
            </View>
          </FormRow>
        );
      default:
        return text;
    }
  };

  /**
   * The `field` here has to match the name that the form passes to `rowRules`, or a refused spec
   * could not be found on the page.
   */
  render() {
    const {index, type, isShowDelete, delData} = this.props;
    return (
      <FieldView field={`row${index}`} style={styles.box}>
        <Text style={[s.fs_12, s.fw_b, s.c_w, styles.number, {backgroundColor: this.theme.color}]}>{index + 1}</Text>
        {isShowDelete && (
          <Touch label={`删除规格${index + 1}`} onPress={() => delData(index)} style={[s.center, styles.remove]}>
            <Trash2 size={16} color={s.color9} />
          </Touch>
        )}
        {cells[type].map(cell => (
          <View key={cell.field} style={s.border_b}>
            {this.drawCell(cell)}
          </View>
        ))}
      </FieldView>
    );
  }
}

/**
 * The top padding of 22 leaves room for the number, which lies over the corner and is 20 high.
 */
const styles = StyleSheet.create({
  box: {...s.border, borderRadius: 8, paddingHorizontal: 12, paddingTop: 22, marginBottom: 12, overflow: 'hidden'},
  number: {
    ...s.ta_c,
    position: 'absolute',
    left: 0,
    top: 0,
    width: 26,
    lineHeight: 20,
    borderBottomRightRadius: 8,
    overflow: 'hidden',
  },
  remove: {position: 'absolute', right: 0, top: 0, width: 40, height: 32, zIndex: 1},
});
