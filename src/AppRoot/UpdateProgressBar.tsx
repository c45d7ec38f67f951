/*
 * Draws a track with a coloured fill whose width follows the progress, and reports the same value
 * to screen readers as a percentage.
 */
import {memo} from 'react';
import {Image, StyleSheet, View, type ViewProps} from 'react-native';
import {Gradient} from '../Component/Gradient';
import {imageUrl} from '../host/images';
import * as s from '../style';

/**
 * Width of the track and of the full bar: a progress of 0.5 fills 140.
 */
const WIDTH = 280;

/**
 * Only a new `progress` redraws the bar; a change of the other props alone is ignored.
 */
interface Props extends ViewProps {
  /** From 0 to 1. */
  progress?: number;
}
/** How far a download has come: a rocket flies ahead of the bar. */
export const UpdateProgressBar = memo(
  ({progress = 0, style, ...rest}: Props) => (
    <View
      {...rest}
      accessibilityRole="progressbar"
      accessibilityValue={{min: 0, max: 100, now: Math.round(progress * 100)}}
      style={[styles.track, style]}
    >
      <Gradient colors={['#ff9f8c', '#fa492c']} style={[styles.fill, {width: progress * WIDTH}]} />
      <Image source={{uri: imageUrl('download_rocket_small.png')}} style={styles.rocket} />
    </View>
  ),
  (before, now) => before.progress === now.progress,
);

/**
 * In the row the rocket stands 4 behind the fill's end, so it moves as the fill widens.
 */
const styles = StyleSheet.create({
  track: {...s.flexRow, ...s.aCenter, width: WIDTH, height: 18, borderRadius: 9, backgroundColor: '#EEEEEE'},
  fill: {height: 18, borderRadius: 9},
  rocket: {width: 21, height: 15, marginLeft: 4},
});
