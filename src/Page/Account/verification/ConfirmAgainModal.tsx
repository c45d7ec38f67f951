import {Text, View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import * as s from '../../../style';

export type Entries = [label: string, value: string | undefined][];

/** The most important entries once more, before they are sent. */
export const ConfirmAgainModal = ({rows, answer}: {rows: Entries} & Answers<true>) => (
  <CommonAlertModal title="请再次确认信息" cancelText="返回修改" okText="立即提交" okCallback={() => answer(true)}>
    {rows.map(([label, value], at) => (
      // Large text puts a long number below its label.
      <View key={label} style={[s.flexRow, s.flexWrap, s.pv_12, {columnGap: 12, rowGap: 4}, at > 0 && s.br_t]}>
        <Text style={[s.fs_14, s.c_6]}>{label}</Text>
        <Text selectable style={[s.fs_15, s.c_3, s.ta_r, s.maxW, {flexGrow: 1}]}>
          {value}
        </Text>
      </View>
    ))}
  </CommonAlertModal>
);
