import {Image, Text, View} from 'react-native';
import {ModalCard} from '../../../Component/ModalCard';
import type {Answers} from '../../../Component/screen/Opened';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {getTodayDate} from '../../../util';

/** The code of the platform's official account, large enough to be read; its address when it is to be saved. */
export const QrImageSheet = ({answer}: Answers<string>) => {
  // Fetched again once a day.
  const code = `${imageUrl('icon_ewm.png')}?version=${getTodayDate()}`;
  return (
    <ModalCard closesOutside style={{padding: 24, width: 290}}>
      <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3, s.ta_c]}>
        扫码关注公众号
      </Text>
      <View style={[s.center, s.mt_16, s.gap_12]}>
        <Image source={{uri: code}} style={{width: 200, height: 200}} />
        <Touch onPress={() => answer(code)} hitSlop={10}>
          <Text style={[s.fs_14, {color: s.colorLink}]}>保存图片</Text>
        </Touch>
      </View>
    </ModalCard>
  );
};
