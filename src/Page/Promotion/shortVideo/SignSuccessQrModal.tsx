import type {Ref} from 'react';
import {Text, View} from 'react-native';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {QrModal} from '../QrModal';
import {ORANGE} from './look';

/** The shop has signed up: the code of whoever helps it on. */
export const SignSuccessQrModal = ({ref}: {ref: Ref<QrModal>}) => (
  <QrModal
    ref={ref}
    code={imageUrl('zq_enterTikTok/tiktok_QRCode.jpg')}
    saves="press"
    size={158}
    width={290}
    frame={ORANGE}
    head={
      <View style={[s.aCenter, s.gap_4]}>
        <Text style={[s.fs_18, s.fw_b, {color: ORANGE}]}>您已报名成功</Text>
        <Text style={[s.fs_13, s.c_6]}>扫码领取限量一对一指导服务</Text>
      </View>
    }
    steps={['长按二维码保存至手机相册', '打开微信“扫一扫”，点击相册选取二维码图片', '添加专属客服企业微信']}
  />
);
