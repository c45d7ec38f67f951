import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {aCenter, between, bgc_w, c_3, flexRow, fs_15, fw_b, gap_8} from '../../../../style';
import {MoreLink} from '../../home/HomeSection';

interface Props {
  title: string;
  /** Beside the title. */
  mark?: ReactNode;
  onMore: () => void;
  children: ReactNode;
}

/** A white part of the red wholesale card. */
export const WholesalePart = ({title, mark, onMore, children}: Props) => (
  <View style={styles.part}>
    <View style={[flexRow, aCenter, between, {minHeight: 40}]}>
      <View style={[flexRow, aCenter, gap_8, {flexShrink: 1}]}>
        <Text style={[fs_15, fw_b, c_3]}>{title}</Text>
        {mark}
      </View>
      <MoreLink label={`${title}更多`} onPress={onMore} />
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  part: {...bgc_w, marginTop: 8, borderRadius: 8, paddingHorizontal: 10, paddingBottom: 10, overflow: 'hidden'},
});
