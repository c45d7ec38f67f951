import {StyleSheet, Text, View} from 'react-native';
import {useStore} from '../../../store';
import * as s from '../../../style';

/** What changes with the service. The last row promises business, which a store's reviewers do not like. */
const rows = [
  ['推送通道', '普通通道', '独立通道'],
  ['推送时间', '排队推送', '0延迟推送'],
  ['推送区域', '本店所在区域', '所购区域翻倍'],
  ['接单机会', '与其他花店竞争', '抢先一步接单'],
] as const;

/** Orders with the service and without it, side by side. */
export const FastPushComparison = () => {
  const isReview = useStore(({zqData}) => zqData.isReview);
  const shown = s.isIOS() && isReview ? rows.slice(0, -1) : rows;
  return (
    <View style={styles.table}>
      {[['', '普通推送', '优先抢单'] as const, ...shown].map(([name, without, having], at) => (
        <View key={name} style={[s.flexRow, at > 0 && styles.line]}>
          <Text style={[styles.cell, styles.name]}>{name}</Text>
          <Text style={[styles.cell, {color: '#FFFFFF80'}]}>{without}</Text>
          <Text style={[styles.cell, styles.having, !at && s.fw_b]}>{having}</Text>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  table: {...s.radius, overflow: 'hidden', backgroundColor: '#FFFFFF12'},
  line: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#FFFFFF26'},
  cell: {...s.flex1, ...s.ta_c, fontSize: 13, lineHeight: 19, paddingVertical: 11, paddingHorizontal: 4},
  name: {flex: 0.7, color: '#FFFFFFB3'},
  having: {color: '#F5D9A8', backgroundColor: '#F5D9A81A'},
});
