import {createElement} from 'react';
import {Image, StyleSheet} from 'react-native';
import type {MediaThumbProps} from './MediaThumb';

/** Browsers draw no picture of a video: the video itself stands there, at its beginning. */
export const MediaThumb = ({url, video, whole, style}: MediaThumbProps) => {
  const objectFit = whole ? 'contain' : 'cover';
  if (!video) return <Image source={{uri: url}} resizeMode={objectFit} style={style} />;
  const {borderRadius, width, height} = StyleSheet.flatten(style) ?? {};
  return createElement('video', {
    src: `${url}#t=0.1`,
    preload: 'metadata',
    muted: true,
    playsInline: true,
    style: {display: 'block', objectFit, width: width ?? '100%', height: height ?? '100%', borderRadius},
  });
};
