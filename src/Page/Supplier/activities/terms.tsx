import {StyleSheet, Text, View} from 'react-native';
import {type Checks, FieldView, NumberBox} from '../../../Component/forms';
import {Toggle} from '../../../Component/Toggle';
import * as s from '../../../style';
import type {Amount} from '../../../util';

/** What goods are entered in an activity for, as typed. */
export interface EntryTerms {
  price: Amount;
  stock: Amount;
  /** Each buyer may have no more than `limit`. */
  isLimited: boolean;
  limit: Amount;
}
export const noTerms: EntryTerms = {price: '', stock: '', isLimited: false, limit: ''};

/** What must hold before they are sent; `of` tells the fields of several goods apart. */
export const termsRules = ({price, stock, isLimited, limit}: EntryTerms, of = ''): Checks => [
  [String(price ?? ''), '请输入活动价', `price${of}`],
  [!isLimited || Number(limit) >= 1, '请输入限购数量', `limit${of}`],
  [Number(stock) >= 1, '请输入活动库存', `stock${of}`],
];
/** The limit as it is sent: none when it was switched off, whatever stands in the field. */
export const limitOf = ({isLimited, limit}: EntryTerms): Amount => (isLimited ? limit : 0);

interface Props {
  value: EntryTerms;
  change: (part: Partial<EntryTerms>) => void;
  /** Whose fields they are, where there are several. */
  of?: string;
  /** What they belong to, for screen readers. */
  name?: string;
}

/** Price, stock and limit of goods in an activity. */
export const EntryFields = ({value, change, of = '', name = ''}: Props) => {
  const row = (label: string, field: 'price' | 'stock', unit: string) => (
    <FieldView field={`${field}${of}`} style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <NumberBox
        label={`${name}${label}`}
        kind={field === 'price' ? 'price' : 'number'}
        unit={unit}
        value={value[field]}
        onChange={text => change({[field]: text})}
        style={s.flex1}
      />
    </FieldView>
  );
  return (
    <View>
      {row('活动价', 'price', '元')}
      {row('活动库存', 'stock', '件')}
      <FieldView field={`limit${of}`} style={styles.row}>
        <Text style={styles.label}>每人限购</Text>
        <Toggle label={`${name}限购`} on={value.isLimited} onChange={isLimited => change({isLimited})} />
        {value.isLimited && (
          <NumberBox
            label={`${name}限购数量`}
            kind="positiveInteger"
            unit="件"
            value={value.limit}
            onChange={limit => change({limit})}
            style={s.flex1}
          />
        )}
      </FieldView>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.aCenter, gap: 8, minHeight: 46},
  label: {...s.fs_14, ...s.c_3, minWidth: 64},
});
