/*
 * Draws the rows that describe an infringed right: its kind, name, number and period of validity.
 * The values belong to the owner, and each change is sent up as an object with the one field
 * concerned. The period is kept as two texts, turned into dates for the picker and back into text
 * afterwards, and each end limits the choice of the other.
 */
import {CalendarDays} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Acting} from '../../Component/Acting';
import {DateTimePickerModal} from '../../Component/DateTimePickerModal';
import {FormCard, FormRow, TextRow} from '../../Component/forms';
import {Touch} from '../../Component/Touch';
import * as s from '../../style';
import {OptionsRow} from './OptionsRow';

/**
 * These codes have to agree with the options written out in OwnershipRows.
 */
export const OwnershipType = {trademark: '1', patent: '2', author: '3'} as const;
export interface Ownership {
  ownership_type: string;
  ownership_name: string;
  copyright_no: string;
  /** Year, month and day joined by "-", without leading zeros. */
  ownership_start_date: string;
  ownership_end_date: string;
}
/**
 * A starting value with trademark chosen already, so only the other fields begin empty.
 */
export const noOwnership: Ownership = {
  ownership_type: OwnershipType.trademark,
  ownership_name: '',
  copyright_no: '',
  ownership_start_date: '',
  ownership_end_date: '',
};

interface Props {
  value: Ownership;
  onChange: (change: Partial<Ownership>) => void;
}
/**
 * Names the end of the period being edited; it is also the key that is read and written, so one
 * method serves both.
 */
type End = 'ownership_start_date' | 'ownership_end_date';

const LABEL = 102;
/**
 * Reads the unpadded form back as local midnight: '2024-3-5' gives year 2024, month 3 - 1 = 2,
 * which is March, and day 5. An empty text gives undefined, which lets the caller fall back on a
 * limit.
 */
const dayOf = (text: string) => {
  const [year, month, day] = text.split('-').map(Number);
  return text ? new Date(year, month - 1, day) : undefined;
};
/**
 * The outer limits of the picker, used where the other end sets none. Months count from 0, so 11
 * in LAST is December.
 */
const FIRST = new Date(1950, 0, 1);
const LAST = new Date(2100, 11, 31);

/** From when until when a right holds. */
class ValidityDateRange extends Acting<Props> {
  private choose = async (end: End) => {
    const {value, onChange} = this.props;
    const isStart = end === 'ownership_start_date';
    // Keeps the start from passing the end. Choosing the end with a start of '2024-3-5' allows 5
    // March 2024 to LAST; choosing the start while no end is set allows FIRST to LAST. The
    // fallback covers both the false of the end not concerned and the undefined of an empty text.
    const date = await this.dialog(DateTimePickerModal, {
      mode: 'date',
      title: isStart ? '开始时间' : '结束时间',
      defaultDate: dayOf(value[end]),
      minDate: (!isStart && dayOf(value.ownership_start_date)) || FIRST,
      maxDate: (isStart && dayOf(value.ownership_end_date)) || LAST,
    });
    // Writes the form that dayOf reads, adding back the 1 to the month. Without a date from the
    // dialog the old value stays.
    if (date) onChange({[end]: `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`});
  };

  render() {
    const {value} = this.props;
    // Grey marks the placeholder and dark text a chosen day.
    const day = (which: End, placeholder: string) => (
      <Touch onPress={() => void this.choose(which)} style={styles.day}>
        <Text style={[s.fs_14, value[which] ? s.c_3 : s.c_9]}>{value[which] || placeholder}</Text>
      </Touch>
    );
    return (
      <FormRow labelWidth={LABEL} label="权属有效期" required field="dates">
        <View style={[s.flexRow, s.aCenter, s.jEnd]}>
          {day('ownership_start_date', '开始时间')}
          <Text style={s.c_9}>-</Text>
          {day('ownership_end_date', '结束时间')}
          <CalendarDays size={18} color={s.color9} />
        </View>
      </FormRow>
    );
  }
}

/** Which right was infringed, and how long it holds. */
export const OwnershipRows = ({value, onChange}: Props) => (
  <FormCard>
    <OptionsRow
      label="权属类型"
      options={[
        ['1', '商标'],
        ['2', '专利'],
        ['3', '著作权'],
      ]}
      value={value.ownership_type}
      onChange={ownership_type => onChange({ownership_type})}
    />
    <TextRow
      labelWidth={LABEL}
      label="权属名称"
      required
      field="ownership_name"
      placeholder="请填写权属名称"
      value={value.ownership_name}
      onChange={ownership_name => onChange({ownership_name})}
    />
    <TextRow
      labelWidth={LABEL}
      label="商标注册证号"
      required
      field="copyright_no"
      placeholder="请填写商标注册证号"
      value={value.copyright_no}
      onChange={copyright_no => onChange({copyright_no})}
    />
    <ValidityDateRange value={value} onChange={onChange} />
  </FormCard>
);

const styles = StyleSheet.create({day: {...s.center, minHeight: 40, paddingHorizontal: 6}});
