/*
 * Plays a video in the browser's own element, behind the same props as the phone's player.
 * `paused` has no counterpart among the element's attributes, so `follow` turns it into play or
 * pause calls on the mounted element, and the element's events are translated back into the
 * callbacks.
 */
import {Component, createElement, createRef} from 'react';
import {StyleSheet} from 'react-native';
import type {VideoViewProps} from './VideoView';

/** The browser's video element. */
export class VideoView extends Component<VideoViewProps> {
  private player = createRef<HTMLVideoElement>();

  componentDidMount() {
    this.follow();
  }
  componentDidUpdate({paused, url}: VideoViewProps) {
    // Other changes must not get to `follow`: calling play on a video that has ended starts it
    // again from the beginning.
    if (paused !== this.props.paused || url !== this.props.url) this.follow();
  }

  private follow() {
    const {current: player} = this.player;
    if (!player) return;
    if (this.props.paused) player.pause();
    else
      player.play().catch(({name}: DOMException) => {
        // Without a tap before it, a page may play only in silence.
        if (name !== 'NotAllowedError' || player.muted) return;
        player.muted = true;
        player.play().catch(() => {});
      });
  }

  seek = (seconds: number): void => {
    if (this.player.current) this.player.current.currentTime = seconds;
  };

  render() {
    const {url, style, onLoadStart, onBuffer, onLoad, onProgress, onEnd, onError} = this.props;
    return createElement('video', {
      ref: this.player,
      src: url || undefined,
      playsInline: true,
      preload: 'auto',
      onLoadStart,
      onWaiting: () => onBuffer?.(true),
      onCanPlay: () => onBuffer?.(false),
      onLoadedMetadata: () => {
        const {duration = 0, videoWidth = 0, videoHeight = 0} = this.player.current ?? {};
        // Before it is known, a duration is NaN, which becomes 0 here. A picture of 1920 by 1080
        // gives 0.5625, and sound without a picture gives 0.
        onLoad?.(duration || 0, videoWidth ? videoHeight / videoWidth : 0);
      },
      onTimeUpdate: () => onProgress?.(this.player.current?.currentTime ?? 0),
      onEnded: onEnd,
      onError,
      style: {objectFit: 'contain', ...(StyleSheet.flatten(style) as object)},
    });
  }
}
