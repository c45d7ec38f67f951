import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {NavBar} from '../../Component/NavBar';
import * as s from '../../style';

const lines = [
  '如需要连接到互联网，可以参照以下方法：',
  '请检查手机中的 Wi-Fi 网络设置，查看是否有可接入的 Wi-Fi 网络。',
  '请检查手机是否已接入移动网络，并且手机没有被停机。',
  '如果您已接入 Wi-Fi 网络：',
  '请检查您所连接的 Wi-Fi 热点是否已接入互联网，或该热点是否已允许您的设备访问互联网。',
];
const headings = [lines[0], lines[3]];

/** How to get the phone back online. */
export default function AppNetworkCheckGuidePage() {
  return (
    <View style={[s.flex1, s.bgc_w]}>
      <NavBar title="未能连接到互联网" />
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={[s.fs_17, s.fw_m, s.c_3]}>您的设备未启用移动网络或 Wi-Fi 网络</Text>
        {lines.map(line => (
          <Text key={line} style={[s.fs_14, s.c_6, styles.line, headings.includes(line) && styles.heading]}>
            {line}
          </Text>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  content: {paddingHorizontal: 15, paddingVertical: 20},
  line: {lineHeight: 20, marginTop: 5},
  heading: {...s.c_3, marginTop: 20},
});
