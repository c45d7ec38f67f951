import {StyleSheet, Text, View} from 'react-native';
import {aCenter, between, c_3, flexRow, fs_15, fw_m} from '../../../style';
import {MoreLink} from '../home/HomeSection';

/** Heads a part of a home's section, with the way to all of it. */
export const SectionTitle = ({title, onMore}: {title: string; onMore?: () => void}) => (
  <View style={[flexRow, aCenter, between, styles.row]}>
    <Text accessibilityRole="header" style={[fs_15, fw_m, c_3]}>
      {title}
    </Text>
    {onMore && <MoreLink label={`${title}更多`} onPress={onMore} />}
  </View>
);

const styles = StyleSheet.create({row: {minHeight: 40}});
