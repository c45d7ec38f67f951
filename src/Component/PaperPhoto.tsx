/*
 * Shows a titled frame that is one touch target, holding either the photo under a strip offering a
 * retake or a camera icon. Taking the picture is left to `onPress`.
 */
import {Camera} from 'lucide-react-native';
import {Image, StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';

interface Props {
  title: string;
  /**
   * An empty text counts as no photo, for the label as well as for the frame.
   */
  url?: string;
  onPress: () => void;
  /** Height by width. */
  ratio?: number;
}

/** The place of a paper's photo; a tap takes another one. */
export const PaperPhoto = ({title, url, onPress, ratio = 0.64}: Props) => (
  <Touch label={url ? `重新拍摄${title}` : `拍摄${title}`} onPress={onPress} style={s.flex1}>
    <View style={[s.center, styles.frame, {aspectRatio: 1 / ratio}]}>
      {url ? (
        <>
          <Image source={{uri: url}} style={s.fill} resizeMode="cover" />
          <Text style={styles.again}>重新拍摄</Text>
        </>
      ) : (
        <View style={[s.center, styles.camera]}>
          <Camera size={22} color={s.colorW} />
        </View>
      )}
    </View>
    <Text style={[s.fs_13, s.c_6, s.ta_c, s.mt_8]}>{title}</Text>
  </Touch>
);

/**
 * `overflow` clips the photo and the strip to the rounded corners; the camera's radius is half its
 * side, which makes a circle.
 */
const styles = StyleSheet.create({
  frame: {
    borderRadius: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#FFC5C2',
    backgroundColor: '#FFF6F5',
    overflow: 'hidden',
  },
  camera: {width: 44, height: 44, borderRadius: 22, backgroundColor: s.colorTheme},
  again: {
    ...s.fs_12,
    ...s.c_w,
    ...s.ta_c,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    lineHeight: 24,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
});
