/*
 * Draws a class on air as a wide card: the cover with its badge and heat at the left, and title,
 * text, teacher and two buttons at the right. Sharing is left to the owner through callback, while
 * entering calls enterRoom directly, which also counts the visit. The card itself takes no tap,
 * only its buttons do.
 */
import {Flame, Radio} from 'lucide-react-native';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {AvatarName} from '../../../Component/AvatarName';
import {Button} from '../../../Component/Button';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import type {LiveRecord} from './api';
import {enterRoom} from './openLive';

interface Props {
  /**
   * Its play_count goes through Number, so '250' shows as 250, while 0, an absent value or text
   * that is no number shows FEW, 99.
   */
  data: LiveRecord;
  /** Shares the class. */
  callback: () => void;
  /**
   * Applied after the card's own style, so it can override margins and padding.
   */
  style?: StyleProp<ViewStyle>;
}
/** Shown when the servers tell no number. */
const FEW = 99;

/** A class that is on air. */
export const HyLiveNowCard = ({data, callback, style}: Props) => (
  <View style={[styles.card, style]}>
    <View style={styles.cover}>
      <PlaceholderImage url={data.img || zq_image_default_url} style={s.fill} />
      <View style={styles.badge}>
        <Radio size={11} color={s.colorW} />
        <Text style={[s.fs_11, s.c_w]}>直播中</Text>
      </View>
      <View style={styles.heat}>
        <Flame size={12} color="#FFB03A" />
        <Text style={[s.fs_11, s.c_w]}>{Number(data.play_count) || FEW} 热度</Text>
      </View>
    </View>
    <View style={[s.flex1, s.between]}>
      <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
        {data.title}
      </Text>
      <Text numberOfLines={2} style={[s.fs_12, s.c_9, {lineHeight: 17}]}>
        {data.content}
      </Text>
      <AvatarName url={data.teacher_avatar} name={data.teacher_name} size={20} style={[s.fs_12, s.c_6]} />
      <View style={[s.flexRow, s.gap_8]}>
        <Button small look="line" text="分享" onPress={callback} />
        <Button small text="进入直播" onPress={() => enterRoom(data)} style={s.flex1} />
      </View>
    </View>
  </View>
);

/**
 * The cover takes a third of the screen up to 130: at a width of 375 it is 125, from 390 on it
 * stays at 130. Its height is fixed at 150, and its clipping rounds the corners of the picture and
 * of the heat bar laid over it.
 */
const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.flexRow, gap: 10, marginHorizontal: 12, marginTop: 10, padding: 10, borderRadius: 10},
  cover: {width: Math.min(130, s.SCREEN_WIDTH / 3), height: 150, borderRadius: 8, overflow: 'hidden'},
  badge: {
    ...s.flexRow,
    ...s.aCenter,
    position: 'absolute',
    left: 6,
    top: 6,
    gap: 3,
    height: 20,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: '#FB3C3F',
  },
  heat: {
    ...s.flexRow,
    ...s.aCenter,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: 4,
    height: 24,
    paddingHorizontal: 6,
    backgroundColor: '#00000073',
  },
});
