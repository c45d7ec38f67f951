/*
 * Shows the QR code of an adviser picked at random and saves that same picture to the album on
 * request.
 */
import {useState} from 'react';
import {Image, Text, View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import type {Answers} from '../../../Component/screen/Opened';
import {ossImageUrl} from '../../../host/images';
import {saveToLocalImage} from '../../../services/media';
import * as s from '../../../style';

/**
 * The pictures are numbered from 1 up to this count, so raising it needs a picture with the next
 * number.
 */
const ADVISERS = 3;
const steps = ['① 点击按钮保存二维码至手机相册', '② 打开微信“扫一扫”，点击相册选取二维码图片'];

/** The code of one of the platform's advisers, to add him as a contact. */
export const CustomerServiceQrModal = (_: Answers) => {
  // Drawn once by the state initializer, so a new render keeps the picture. A random 0.5 gives 1 +
  // floor(1.5) = 2; the range is 1 to 3.
  const [adviser] = useState(() => 1 + Math.floor(Math.random() * ADVISERS));
  const url = ossImageUrl(`static/st/images/service_qrcode_${adviser}.png`, true);
  return (
    <CommonAlertModal
      contentText="请您添加客服帮助您更快的完成账户转移哦~"
      okText="保存图片至相册"
      okCallback={() => void saveToLocalImage(url)}
    >
      <View style={[s.aCenter, s.gap_8, s.mt_12]}>
        <Image source={{uri: url}} alt="客服二维码" style={{width: 160, height: 160}} />
        {steps.map(step => (
          <Text key={step} style={[s.fs_12, s.c_6]}>
            {step}
          </Text>
        ))}
      </View>
    </CommonAlertModal>
  );
};
