/*
 * Draws a lesson's picture with a darkened band at its foot that holds the play count and the
 * duration. The picture falls back from img to lession_img to the default image, and an empty
 * string counts as missing too.
 */
import {CirclePlay} from 'lucide-react-native';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {Gradient} from '../../../../Component/Gradient';
import {PlaceholderImage} from '../../../../Component/PlaceholderImage';
import {zq_image_default_url} from '../../../../host/images';
import type {HyLessonItem} from '../../../../model/academy';
import * as s from '../../../../style';
import {getNumberToTenThousand} from '../../../../util';
import {playsOf} from './lessons';

/**
 * A count of 0 is replaced by none as well, so a caller passing '-' gets '-' for an unwatched
 * lesson, while the default shows '0'.
 */
export const PlayCount = ({of, none = '0'}: {of: HyLessonItem; none?: string}) => {
  const plays = playsOf(of);
  return (
    <View style={[s.flexRow, s.aCenter, s.gap_4]}>
      <CirclePlay size={13} color={s.colorW} />
      <Text style={[s.fs_11, s.c_w]}>{plays ? getNumberToTenThousand(plays) : none}</Text>
    </View>
  );
};

interface Props {
  data: HyLessonItem;
  /** What stands for a lesson that nobody has watched. */
  none?: string;
  /**
   * Applied after the frame's own style, so it can override it. The frame sets no size; the caller
   * has to give one here.
   */
  style?: StyleProp<ViewStyle>;
}
/** A lesson's picture with how often it was watched and how long it is. */
export const LessonCover = ({data, none, style}: Props) => (
  <View style={[styles.frame, style]}>
    <PlaceholderImage url={data.img || data.lession_img || zq_image_default_url} style={s.fill} />
    <Gradient colors={['#00000000', '#000000A6']} angle={180} style={styles.band}>
      <PlayCount of={data} none={none} />
      {!!data.duration && <Text style={[s.fs_11, s.c_w]}>{data.duration}</Text>}
    </Gradient>
  </View>
);

/**
 * The band is positioned over the picture and takes no room of its own. Its 28 points include the
 * 6 of padding on top, which leaves 22 for the text.
 */
const styles = StyleSheet.create({
  frame: {overflow: 'hidden', backgroundColor: '#F2F2F4'},
  band: {
    ...s.flexRow,
    ...s.aCenter,
    ...s.between,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 28,
    paddingTop: 6,
    paddingHorizontal: 7,
  },
});
