import {Fragment} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';

type Page = 'HcSDeliveryOptionsPage' | 'HcSPackagFeeSettingsPage' | 'HcSStoreAddressPage' | 'HcSLogisticsSetPage';
type Piece = string | [text: string, page: Page];
const inCity: Piece[] = [
  '未进行',
  ['配送设置', 'HcSDeliveryOptionsPage'],
  '、',
  ['打包费设置', 'HcSPackagFeeSettingsPage'],
  '和',
  ['店铺地址', 'HcSStoreAddressPage'],
  '，用户将无法下单',
];
const everywhere: Piece[] = [
  '未设置',
  ['物流方式', 'HcSLogisticsSetPage'],
  '和',
  ['打包费', 'HcSPackagFeeSettingsPage'],
  '的区域，用户将无法下单',
];

/** Reminds of the settings without which nobody can order. */
export const HcSSetupBanner = ({isSameCitySup}: {isSameCitySup: boolean}) => (
  <View style={styles.banner}>
    <Text style={[s.fs_12, s.c_6, {lineHeight: 18}]}>
      {(isSameCitySup ? inCity : everywhere).map((piece, at) =>
        typeof piece === 'string' ? (
          <Fragment key={at}>{piece}</Fragment>
        ) : (
          <Text key={at} accessibilityRole="link" onPress={() => PushToPage(piece[1])} style={styles.link}>
            {piece[0]}
          </Text>
        ),
      )}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  banner: {backgroundColor: '#FFF7EC', paddingHorizontal: 12, paddingVertical: 8},
  link: {color: s.colorLink, textDecorationLine: 'underline'},
});
