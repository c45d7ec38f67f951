/*
 * Shows a sample shipping label and, below it, the three parts of a label that a photo must show
 * clearly, with what each one is for.
 */
import {ScrollView, Text, View} from 'react-native';
import * as s from '../../../style';
import {LabelExample} from './LabelExample';
import {LabelNavBar} from './LabelNavBar';

/**
 * Drawn in this order; the name is also the React key, so no two parts may share one.
 */
const parts: [name: string, says: string][] = [
  ['订单编号', '与抖店单号一致，用来找到对应的订单'],
  ['隐私号码', '收货人的电话，通常带有分机号'],
  ['收货地址', '包含省、市、区和详细地址'],
];

/** What a label looks like, and what has to be legible on its photo. */
const DeliveryConfirmExamplePage = () => (
  <View style={[s.flex1, s.bgc_bg]}>
    <LabelNavBar title="快递面单示例" />
    <ScrollView contentContainerStyle={[s.p_12, s.gap_12]}>
      <View style={s.card}>
        <LabelExample />
      </View>
      <View style={[s.card, s.gap_8]}>
        <Text style={[s.fs_15, s.fw_m, s.c_3]}>拍摄时请保持以下内容清晰</Text>
        {parts.map(([name, says]) => (
          <Text key={name} style={[s.fs_13, s.c_6, {lineHeight: 21}]}>
            <Text style={s.c_t}>{name}</Text>：{says}
          </Text>
        ))}
      </View>
    </ScrollView>
  </View>
);
export default DeliveryConfirmExamplePage;
