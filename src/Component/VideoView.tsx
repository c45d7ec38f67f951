import {Component, createRef} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Video, {type VideoRef} from 'react-native-video';

export interface VideoViewProps {
  url: string;
  paused: boolean;
  /** Heard also while the phone's switch says silent: what is played is meant to be listened to. */
  isLoud?: boolean;
  style?: StyleProp<ViewStyle>;
  onLoadStart?: () => void;
  /** It waits for data, or has them again. */
  onBuffer?: (isBuffering: boolean) => void;
  /** `ratio`: height by width of the picture, 0 when it does not tell. */
  onLoad?: (duration: number, ratio: number) => void;
  /** Where it stands, in seconds; several times a second while it plays. */
  onProgress?: (currentTime: number) => void;
  onEnd?: () => void;
  onError?: () => void;
}

/** The phone's video player without controls of its own. */
export class VideoView extends Component<VideoViewProps> {
  private player = createRef<VideoRef>();

  seek = (seconds: number): void => this.player.current?.seek(seconds);

  render() {
    const {url, paused, isLoud, style, onLoadStart, onBuffer, onLoad, onProgress, onEnd, onError} = this.props;
    return (
      <Video
        ref={this.player}
        source={{uri: url}}
        paused={paused}
        ignoreSilentSwitch={isLoud ? 'ignore' : 'inherit'}
        resizeMode="contain"
        progressUpdateInterval={250}
        onLoadStart={onLoadStart}
        onBuffer={({isBuffering}) => onBuffer?.(isBuffering)}
        onLoad={({duration, naturalSize}) =>
          onLoad?.(duration, naturalSize?.width > 0 ? naturalSize.height / naturalSize.width : 0)
        }
        onProgress={({currentTime}) => onProgress?.(currentTime)}
        onEnd={onEnd}
        onError={onError}
        style={style}
      />
    );
  }
}
