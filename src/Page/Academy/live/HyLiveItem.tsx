/*
 * Draws one class as a tile for a list with two columns: its picture, a state badge at the top
 * left and, at the bottom, a darkening strip with title and teacher. The record's type chooses the
 * badge's words, colour and icon. A tap hands the whole record to openLive, which plays a film or
 * enters the room.
 */
import {Radio} from 'lucide-react-native';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {AvatarName} from '../../../Component/AvatarName';
import {Gradient} from '../../../Component/Gradient';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import * as s from '../../../style';
import {type LiveRecord, LivingType} from './api';
import {openLive} from './openLive';

/**
 * Keyed by the numeric LivingType. A type outside these three finds nothing here and reads '其他' on
 * the badge.
 */
const states: Record<number, string> = {
  [LivingType.Living]: '直播中',
  [LivingType.Preview]: '· 预告',
  [LivingType.Playback]: '回放',
};

/** A class that is on air, announced or recorded, in a list with two columns. */
export const HyLiveItem = ({data, style}: {data: LiveRecord; style?: StyleProp<ViewStyle>}) => {
  // Number lets a type that arrives as the text '2' count as Living. A record without a type is
  // taken for a recording.
  const type = Number(data.type ?? LivingType.Playback);
  // The split is recording or not, so an unknown type such as 5 also gets the red badge with the
  // radio icon, and its number_txt stays hidden.
  const isOver = type === LivingType.Playback;
  return (
    <Touch onPress={() => openLive(data)} style={[styles.tile, style]}>
      <PlaceholderImage url={data.img || zq_image_default_url} style={s.fill} />
      <View style={styles.badge}>
        <View style={[styles.state, {backgroundColor: isOver ? s.colorWarn : '#FB3C3F'}]}>
          {!isOver && <Radio size={11} color={s.colorW} />}
          <Text style={[s.fs_11, s.c_w]}>{states[type] ?? '其他'}</Text>
        </View>
        {isOver && !!data.number_txt && (
          <Text numberOfLines={1} style={styles.number}>
            {data.number_txt}
          </Text>
        )}
      </View>
      <Gradient angle={180} colors={['#00000000', '#000000B3']} style={styles.strip}>
        <Text numberOfLines={1} style={[s.fs_14, s.fw_m, s.c_w]}>
          {data.title}
        </Text>
        <AvatarName url={data.teacher_avatar} name={data.teacher_name} size={18} style={[s.fs_12, s.c_w]} />
      </Gradient>
    </Touch>
  );
};

/**
 * The 36 is three gaps of 12: the left margin of either tile and the space at the right edge. At a
 * screen width of 375 a tile is floor(339 / 2) = 169 wide and round(211.25) = 211 high. Rounding
 * down keeps two tiles from outgrowing the row.
 */
const WIDTH = Math.floor((s.SCREEN_WIDTH - 36) / 2);
const styles = StyleSheet.create({
  tile: {
    width: WIDTH,
    height: Math.round(WIDTH * 1.25),
    marginLeft: 12,
    marginTop: 10,
    borderRadius: 8,
    overflow: 'hidden',
  },
  badge: {...s.flexRow, position: 'absolute', left: 8, top: 8, borderRadius: 4, overflow: 'hidden'},
  state: {...s.flexRow, ...s.aCenter, gap: 3, height: 20, paddingHorizontal: 6},
  number: {...s.fs_11, ...s.c_w, lineHeight: 20, paddingHorizontal: 6, backgroundColor: '#00000080'},
  strip: {position: 'absolute', left: 0, right: 0, bottom: 0, gap: 5, padding: 8, paddingTop: 20},
});
