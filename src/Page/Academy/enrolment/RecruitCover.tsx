/*
 * Draws the picture of a class, or the default one if it has none, and a label in the top left
 * corner if a city is known. The box has no size of its own, so the caller has to give one through
 * `style`.
 */
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {zq_image_default_url} from '../../../host/images';
import type {HyRecruitItem} from '../../../model/enrolment';
import * as s from '../../../style';

/**
 * Only two fields are asked for, so part of a record will do.
 */
type Data = Pick<HyRecruitItem, 'recruit_img' | 'city_name'>;
/** The picture of a class, with the city in its corner. */
export const RecruitCover = ({data: {recruit_img, city_name}, style}: {data: Data; style?: StyleProp<ViewStyle>}) => (
  <View style={[styles.picture, style]}>
    <PlaceholderImage url={recruit_img || zq_image_default_url} style={s.fill} />
    {!!city_name && (
      <Text numberOfLines={1} style={styles.city}>
        {city_name}
      </Text>
    )}
  </View>
);

/**
 * The box clips its content, so a radius that the caller sets rounds the picture and the label
 * together.
 */
const styles = StyleSheet.create({
  picture: {overflow: 'hidden', backgroundColor: '#F2F2F4'},
  city: {
    ...s.fs_11,
    ...s.c_w,
    position: 'absolute',
    left: 0,
    top: 0,
    maxWidth: '90%',
    lineHeight: 18,
    paddingHorizontal: 6,
    borderBottomRightRadius: 6,
    overflow: 'hidden',
    backgroundColor: s.hyStyleColor,
  },
});
