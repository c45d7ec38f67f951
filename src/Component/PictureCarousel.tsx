import {useState} from 'react';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {zq_image_default_url} from '../host/images';
import * as s from '../style';
import {BannerSwiper} from './BannerSwiper';
import {showPictures} from './ImagePagerModal';
import {PlaceholderImage} from './PlaceholderImage';
import {Touch} from './Touch';

interface Props {
  pictures: readonly string[];
  /** What a screen reader calls each of them. */
  label?: string;
  /** In place of showing them all over the whole screen. */
  onPress?: (index: number) => void;
  /** Of the count, from the top of the pictures. */
  marginTop?: number;
  /** A picture alone is not counted. */
  hidesOne?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Which of several pictures is on show, such as 2/5. */
const ImageIndexBadge = ({marginTop = 290, index, total}: {marginTop?: number; index: number; total: number}) => (
  <Text maxFontSizeMultiplier={1} style={[s.fs_12, s.c_w, styles.pill, {top: marginTop}]}>
    {`${index}/${total}`}
  </Text>
);

const Turning = ({pictures, label = '查看图片', onPress, marginTop, hidesOne, style = s.fill}: Props) => {
  const show = (at: number) =>
    showPictures(
      pictures.map(url => ({url})),
      at,
    );
  const [at, turn] = useState(0);
  return (
    <View style={style}>
      <BannerSwiper containerStyle={s.fill} autoplay showsPagination={false} onIndexChanged={turn}>
        {pictures.map((url, index) => (
          <Touch key={index} role="imagebutton" label={label} onPress={() => (onPress ?? show)(index)} style={s.fill}>
            <PlaceholderImage url={url || zq_image_default_url} style={s.fill} />
          </Touch>
        ))}
      </BannerSwiper>
      {(pictures.length > 1 || !hidesOne) && (
        <ImageIndexBadge marginTop={marginTop} index={at + 1} total={pictures.length} />
      )}
    </View>
  );
};

/** Pictures that turn by themselves, with their count. Other pictures begin with the first. */
export const PictureCarousel = (props: Props) => <Turning key={props.pictures.join('\n')} {...props} />;

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    right: 12,
    minWidth: 40,
    paddingHorizontal: 8,
    borderRadius: 11,
    lineHeight: 22,
    textAlign: 'center',
    backgroundColor: 'rgba(0,0,0,0.45)',
    overflow: 'hidden',
    zIndex: 1,
    pointerEvents: 'none',
  },
});
