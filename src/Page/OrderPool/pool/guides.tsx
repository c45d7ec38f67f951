/*
 * Draws two hints around the pool's list: a banner that opens the newcomers' guide, and a closing
 * line with one button. `ListGate` chooses text and action by login alone and leaves the drawing
 * to `Gate`; whether the hint is due at all is for its user to decide, who also supplies the way
 * to the name check.
 */
import {ChevronRight, GraduationCap} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {NativeApi} from '../../../host/NativeApi';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

/** The way for newcomers into receiving orders. */
export const UserGuideBanner = () => (
  <Touch
    onPress={() => PushToPage('NewUserZoneStrategyPage', {type: 'Receiver'})}
    style={[s.flexRow, s.aCenter, s.gap_8, styles.banner]}
  >
    <GraduationCap size={16} color={s.colorTheme} />
    <Text numberOfLines={1} style={[s.fs_12, s.flex1, {color: '#A4463E'}]}>
      新手入门攻略-带你解锁接单模式，快速上手!
    </Text>
    <Gradient colors={['#F9343B', '#FD5F53']} style={styles.look}>
      <Text style={[s.fs_12, s.c_w]}>去查看</Text>
    </Gradient>
  </Touch>
);

/** Ends the list of those who see its first page only, with the way to the rest. */
export const ListGate = ({toRealNameAuth}: {toRealNameAuth: () => void}) =>
  AppIsLogin ? (
    <Gate text="完成实名认证即可查看更多订单" button="去认证" onPress={toRealNameAuth} />
  ) : (
    <Gate text="登录后即可查看更多订单" button="去登录" onPress={() => NativeApi.getLoginfo()} />
  );

/**
 * Stands below `ListGate`, which works because the name is looked up only when that component
 * draws, after the module has run. The pill is 28 high, and a `hitSlop` of 10 on each side asks
 * for a touch height of 48.
 */
const Gate = ({text, button, onPress}: {text: string; button: string; onPress: () => void}) => (
  <View style={[s.aCenter, s.gap_8]}>
    <Text style={[s.fs_12, s.c_9]}>{text}</Text>
    <Touch onPress={onPress} hitSlop={10}>
      <Gradient colors={s.themeColors} style={[s.flexRow, s.center, styles.pill]}>
        <Text style={[s.fs_12, s.fw_m, s.c_w]}>{button}</Text>
        <ChevronRight size={13} color={s.colorW} />
      </Gradient>
    </Touch>
  </View>
);

/**
 * Both radii are chosen to round the ends: 14 is half of the pill's height of 28.
 */
const styles = StyleSheet.create({
  banner: {backgroundColor: '#FFEDEA', height: 38, paddingHorizontal: 12},
  look: {borderRadius: 11, paddingHorizontal: 10, paddingVertical: 3},
  pill: {minWidth: 100, height: 28, borderRadius: 14},
});
