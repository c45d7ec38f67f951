import {Text} from 'react-native';
import * as s from '../../../style';
import {dateFtt} from '../../../util';

/** The month that a moment in Unix seconds belongs to, as lists of invoices are headed. */
export const monthOf = (seconds: number | string | undefined) =>
  dateFtt('yyyy年MM月', new Date((Number(seconds) || 0) * 1000));

/** A month above its rows; it stays in sight while they pass. */
export const drawMonth = (month: string) => (
  <Text accessibilityRole="header" style={[s.fs_14, s.fw_m, s.c_3, s.ph_12, s.bgc_bg, {lineHeight: 38}]}>
    {month}
  </Text>
);
