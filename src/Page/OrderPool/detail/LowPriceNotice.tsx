/*
 * Draws one line of text over a stretched picture and removes itself when the cross is tapped. The
 * text comes from the owner, while being closed is known to this component alone.
 */
import {BellRing, X} from 'lucide-react-native';
import {useState} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

const BROWN = '#9A4A12';

/** Warns about a price below the usual, until the shop closes it. */
export const LowPriceNotice = ({text}: {text?: string}) => {
  // Lives as long as the component does: a new `text` does not bring back a closed notice, but
  // mounting it afresh does.
  const [shown, setShown] = useState(true);
  if (!shown) return null;
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_8, styles.strip]}>
      <Image source={{uri: imageUrl('orderDetail_lowPrice_Bg.png')}} resizeMode="stretch" style={s.fill} />
      {/* Browsers paint a bare icon below the picture. */}
      <View>
        <BellRing size={14} color={BROWN} />
      </View>
      <Text numberOfLines={1} style={[s.flex1, s.fs_12, s.fw_m, {color: BROWN}]}>
        {text}
      </Text>
      <Touch label="关闭提示" onPress={() => setShown(false)} hitSlop={10} style={[s.center, styles.close]}>
        <X size={13} color={BROWN} />
      </Touch>
    </View>
  );
};

/**
 * The close button is as high as the strip, 32, so its whole height takes the tap although the
 * cross measures 13.
 */
const styles = StyleSheet.create({
  strip: {height: 32, paddingLeft: 12, backgroundColor: '#FFF0DC'},
  close: {width: 40, height: 32},
});
