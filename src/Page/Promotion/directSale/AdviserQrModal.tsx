/*
 * Fills the shared `QrModal` with the adviser's code, a heading and two steps. The owner's `ref`
 * is handed straight on to `QrModal`, so the owner opens the dialog with the `_show` of that
 * modal.
 */
import type {Ref} from 'react';
import {Text, View} from 'react-native';
import {ossImageUrl} from '../../../host/images';
import * as s from '../../../style';
import {QrModal} from '../QrModal';

const BROWN = '#AC2F07';

/** The code of the shop's own adviser at the partner brand. */
export const AdviserQrModal = ({ref}: {ref: Ref<QrModal>}) => (
  <QrModal
    ref={ref}
    code={ossImageUrl('DirectSaleApplyPage_adviser_qr.png', true)}
    saves="once"
    width={310}
    head={
      <View style={[s.aCenter, s.gap_4]}>
        <Text style={[s.fs_14, {color: BROWN}]}>为了给您提供更好的服务</Text>
        <Text style={[s.fs_16, s.fw_m, {color: BROWN}]}>请添加您的专属商家顾问</Text>
      </View>
    }
    steps={['打开微信“扫一扫”，点击相册选取二维码图片', '扫码添加专属企业微信到通讯录']}
  />
);
