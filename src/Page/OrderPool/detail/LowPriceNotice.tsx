import {BellRing, X} from 'lucide-react-native';
import {useState} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {aCenter, center, fill, flex1, flexRow, fs_12, fw_m, gap_8} from '../../../style';

const BROWN = '#9A4A12';

/** Warns about a price below the usual, until the shop closes it. */
export const LowPriceNotice = ({text}: {text?: string}) => {
  const [shown, setShown] = useState(true);
  if (!shown) return null;
  return (
    <View style={[flexRow, aCenter, gap_8, styles.strip]}>
      <Image source={{uri: imageUrl('orderDetail_lowPrice_Bg.png')}} resizeMode="stretch" style={fill} />
      {/* Browsers paint a bare icon below the picture. */}
      <View>
        <BellRing size={14} color={BROWN} />
      </View>
      <Text numberOfLines={1} style={[flex1, fs_12, fw_m, {color: BROWN}]}>
        {text}
      </Text>
      <Touch label="关闭提示" onPress={() => setShown(false)} hitSlop={10} style={[center, styles.close]}>
        <X size={13} color={BROWN} />
      </Touch>
    </View>
  );
};

const styles = StyleSheet.create({
  strip: {height: 32, paddingLeft: 12, backgroundColor: '#FFF0DC'},
  close: {width: 40, height: 32},
});
