import {CircleX, PlayCircle, X} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {zq_service_phone} from '../../host/settings';
import {callMobile} from '../../services/phone';
import * as s from '../../style';
import type {Flag} from '../../util';
import {Button} from '../Button';
import {ModalCard} from '../ModalCard';
import {PlaceholderImage} from '../PlaceholderImage';
import type {Answers} from '../screen/Opened';
import {Touch} from '../Touch';

/** What the platform says of an order that it has sent to the printer. */
export interface PrintAnswer {
  /** '2': it did not come out. */
  printer_status?: Flag;
  /** A film that helps, with its picture. */
  image?: string;
  video?: string;
  /** How often this order has failed. */
  fail_num?: Flag;
}
/** After so many failures somebody has to help. */
const MANY = 5;

/** The printer did not print: help, and another try. */
export const PrintFailModal = ({
  printData: {image, fail_num},
  answer,
}: {printData: PrintAnswer} & Answers<'again' | 'film' | undefined>) => (
  <ModalCard>
    <Touch label="播放帮助视频" onPress={() => answer('film')}>
      <View style={[s.center, styles.cover]}>
        {!!image && <PlaceholderImage url={image} style={s.fill} />}
        <View>
          <PlayCircle size={48} color={s.colorW} fill="rgba(0,0,0,0.35)" strokeWidth={1.4} />
        </View>
      </View>
    </Touch>
    <Touch label="关闭" onPress={() => answer(undefined)} style={[s.center, styles.close]}>
      <X size={20} color={s.colorW} />
    </Touch>
    <View style={[s.p_24, s.gap_12]}>
      <View style={[s.flexRow, s.center, s.gap_8]}>
        <CircleX size={20} color={s.colorTheme} />
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, s.c_3]}>
          打印失败
        </Text>
      </View>
      <Text style={[s.fs_14, s.c_6, s.ta_c, {lineHeight: 22}]}>
        {'您的订单并未成功打印\n请检查您的云打印机是否开机并正常联网'}
      </Text>
      <Button text="再试一次" onPress={() => answer('again')} />
      {Number.parseInt(String(fail_num), 10) >= MANY && (
        <Button text="联系客服" look="line" onPress={() => void callMobile(zq_service_phone)} />
      )}
    </View>
  </ModalCard>
);

const styles = StyleSheet.create({
  cover: {height: 150, backgroundColor: '#D5D5D5'},
  close: {position: 'absolute', right: 2, top: 2, width: 44, height: 44},
});
