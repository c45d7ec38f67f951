import {X} from 'lucide-react-native';
import {Image, Text} from 'react-native';
import {Button} from '../../../Component/Button';
import {ModalCard} from '../../../Component/ModalCard';
import type {Answers} from '../../../Component/screen/Opened';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

/** Invites a shop without a printer to bind one; true when it wants to. */
export const PrinterUnboundModal = ({answer}: Answers<boolean>) => (
  <ModalCard style={[s.p_24, s.aCenter, s.gap_12]}>
    <Touch
      label="关闭"
      onPress={() => answer(false)}
      style={[s.absolute, s.center, {right: 2, top: 2, width: 44, height: 44}]}
    >
      <X size={20} color={s.color9} />
    </Touch>
    <Image
      source={{uri: imageUrl('zq_printer/print_header_icon.png')}}
      alt="云打印机"
      resizeMode="contain"
      style={{width: 150, height: 120}}
    />
    <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3]}>
      未绑定Zinquo云打印机
    </Text>
    <Text style={[s.fs_14, s.c_6, s.ta_c, {lineHeight: 24}]}>
      云打印机轻松打印<Text style={s.c_t}>所有订单</Text>
      {'\n更能直接打印\n'}
      <Text style={s.c_t}>美团/淘宝闪购/抖音/快手订单</Text>
    </Text>
    <Button text="立即绑定" onPress={() => answer(true)} style={{alignSelf: 'stretch'}} />
  </ModalCard>
);
