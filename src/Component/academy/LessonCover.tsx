/*
 * Draws the picture of a lesson or collection, with a darkened band along its bottom for plays and
 * length, and an optional corner badge. The helpers of `lessons` settle which of several optional
 * fields holds each value, so the drawing code meets one text, number or colour. Children come
 * last and so lie over the picture, band and badge.
 */
import {CirclePlay} from 'lucide-react-native';
import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {zq_image_default_url} from '../../host/images';
import type {HyLessonItem} from '../../model/academy';
import * as s from '../../style';
import {getNumberToTenThousand} from '../../util';
import {Gradient} from '../Gradient';
import {PlaceholderImage} from '../PlaceholderImage';
import {badgeOf, isCollection, pictureOf, playsOf} from './lessons';

/**
 * `playsOf` gives 0 when no counter is positive, and 0 is replaced by `none`. Passing `none` as
 * undefined, as `LessonCover` may, still yields '0'.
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
  /** What the lesson asks for, in its corner. */
  hasBadge?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Lies over the picture. */
  children?: ReactNode;
}
/** A lesson's picture with how often it was watched and how long it is. */
export const LessonCover = ({data, none, hasBadge, style, children}: Props) => {
  const badge = badgeOf(data);
  // A given duration wins. Otherwise a collection with `lession_count` '12' shows 共12节课, while a
  // count of '0' or none is falsy and shows nothing. The `!!length` below matters because React
  // Native rejects an empty string outside a Text.
  const length =
    data.duration || (isCollection(data) && Number(data.lession_count) ? `共${data.lession_count}节课` : '');
  return (
    <View style={[styles.frame, style]}>
      <PlaceholderImage url={pictureOf(data) || zq_image_default_url} style={s.fill} />
      <Gradient colors={['#00000000', '#000000A6']} angle={180} style={styles.band}>
        <PlayCount of={data} none={none} />
        {!!length && <Text style={[s.fs_11, s.c_w]}>{length}</Text>}
      </Gradient>
      {hasBadge && !!badge.text && (
        <Text style={[s.fs_11, s.fw_m, s.c_w, styles.badge, {backgroundColor: badge.color}]}>{badge.text}</Text>
      )}
      {children}
    </View>
  );
};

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
  badge: {
    position: 'absolute',
    right: 0,
    top: 0,
    paddingHorizontal: 6,
    lineHeight: 18,
    borderBottomLeftRadius: 8,
    overflow: 'hidden',
  },
});
