import {createRef} from 'react';
import {View} from 'react-native';
import Page from '../../Component/Page';
import {VideoPlayerView} from '../../Component/VideoPlayerView';
import {EventName_CloseVideo} from '../../host/events';
import * as s from '../../style';

export interface SaaSVideoPlayerParams {
  url: string;
  /** Picture shown until the video plays. */
  poster?: string;
  /** Where to begin, in seconds. */
  seek?: number | string;
  /** Seconds. */
  duration?: number | string;
  /** Runs when the page has closed. */
  callback?: () => void;
}

/** Plays one video over the whole screen. */
export default class SaaSVideoPlayerPage extends Page<SaaSVideoPlayerParams> {
  private player = createRef<VideoPlayerView>();

  componentDidMount() {
    this.listen(EventName_CloseVideo, () => this.player.current?.pauseVideo());
    this.atEnd(() => this.call('callback'));
  }

  render() {
    const {url = '', poster = '', seek, duration = ''} = this.params;
    return (
      <View style={[s.flex1, {backgroundColor: '#000000'}]}>
        <VideoPlayerView
          ref={this.player}
          isFull
          url={url}
          poster={poster}
          seek={Number(seek) || 0}
          duration={duration}
        />
      </View>
    );
  }
}
