import {StyleSheet, Text, View} from 'react-native';
import {c_3, c_6, c_9, colorLine, colorTheme, flex1, flexRow, fs_12, fs_13, fs_14, fw_m, mt_4} from '../style';

interface RefundStep {
  follow_title?: string;
  add_time_txt?: string;
  follow_desc?: string;
}

/** What happened with a refund, in the order of the list. */
export const RefundDetailProgress = ({data}: {data: readonly RefundStep[] | null | undefined}) => (
  <View>
    {(data ?? []).map(({follow_title, add_time_txt, follow_desc}, at, all) => (
      <View key={at} style={[flexRow, {gap: 10}]}>
        <View style={styles.rail}>
          <View style={styles.dot} />
          {at < all.length - 1 && <View style={styles.line} />}
        </View>
        <View style={[flex1, {paddingBottom: at < all.length - 1 ? 16 : 0}]}>
          <View style={[flexRow, {gap: 8}]}>
            <Text style={[flex1, fs_14, fw_m, c_3]}>{follow_title}</Text>
            <Text style={[fs_12, c_9]}>{add_time_txt}</Text>
          </View>
          {!!follow_desc && <Text style={[fs_13, c_6, mt_4, {lineHeight: 19}]}>{follow_desc}</Text>}
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  rail: {width: 8, alignItems: 'center'},
  dot: {width: 8, height: 8, borderRadius: 4, marginTop: 5, backgroundColor: colorTheme},
  line: {...flex1, width: 1, marginTop: 4, marginBottom: -2, backgroundColor: colorLine},
});
