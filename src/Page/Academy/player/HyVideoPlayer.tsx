import {Play} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {VideoPlayerView} from '../../../Component/VideoPlayerView';
import type {HyLessonItem} from '../../../model/academy';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {formatTime} from '../../../util';
import {StudyProgress} from './StudyProgress';
import {warnsOnceAWeek} from './warnsOnceAWeek';

interface Props {
  url: string;
  poster?: string;
  /** Above 0: the academy is told how far the film was watched, and it goes on there next time. */
  video_id?: number;
  /** A lesson by itself (1) or within a collection (2), with the id of what is watched. */
  lesson_type?: 1 | 2;
  lesson_id?: string;
  /** The whole length in seconds. */
  duration?: number | string;
  isAutoPlay?: boolean;
  /** The lesson or collection, for its rating in the large player. */
  data?: HyLessonItem;
  /** The film is only the beginning: what is said at its end, and what a tap on the button does. */
  trial?: {lines: readonly string[]; button?: string; onPress: () => void};
  play?: (isPlaying: boolean) => void;
  /** Where the film stands, and the length of what plays. */
  onProgressChanged?: (seconds: number, length: number) => void;
  /** Runs when the member has rated the lesson in the large player, which may have completed the day of study. */
  commented?: (punchDay: number) => void;
  /** Reads the lesson again when its film can't be played, for the film's address may be old. */
  onReTry?: () => unknown;
}
interface State {
  height: number;
  isPlaying: boolean;
  /** The free beginning of the lesson has been played to its end. */
  isTrialOver: boolean;
  /** Where the member was last time; shown for a moment. */
  last?: {time: number; isOld: boolean};
}

const LOWEST = (s.SCREEN_WIDTH * 9) / 16;
const HINT_SECONDS = 5;

/**
 * Plays the film of one lesson within a page. Another lesson needs another one (`key`), for study and place go with the
 * film; another `url` of the same lesson, the whole after a purchase, goes on where the beginning stood.
 */
export class HyVideoPlayer extends Living<Props, State> {
  state: State = {height: LOWEST, isPlaying: false, isTrialOver: false};
  private player = createRef<VideoPlayerView>();
  private study = this.begin();
  /** The learner has started the film, and it is at most paused by another screen or sheet. */
  private isStarted = false;
  /** The last known position of the film, in seconds. */
  private seen = 0;
  private last?: State['last'];
  private wasRecalled = false;

  /** Of the film itself; 0 until it has loaded. */
  private length = 0;

  private begin() {
    const {video_id = 0, lesson_type = 1, lesson_id = ''} = this.props;
    return video_id > 0 ? new StudyProgress({video_id, lesson_type, lesson_id}) : undefined;
  }
  /** The film was on show before the academy had told its id. */
  private async join() {
    this.study = this.begin();
    if (!this.study || !this.length) return;
    await this.goOn();
    if (!this.gone && this.state.isPlaying && !this.last) this.study.start();
  }

  componentDidUpdate({url}: Props) {
    if (!this.study) void this.join();
    if (url === this.props.url || !url) return;
    const {isTrialOver} = this.state;
    this.setState({isTrialOver: false}, () => {
      // The lesson was bought: it goes on where the free beginning ended, for the player has gone back to the start. By now the
      // player knows that the whole film has yet to load: one that is sent there before begins at its start on Android.
      if (isTrialOver) this.player.current?.seek(this.seen);
      if (this.isStarted) this.player.current?.playVideo();
    });
  }

  playVideo = (): void => this.player.current?.playVideo();
  pauseVideo = (): void => {
    this.player.current?.pauseVideo();
  };

  private loaded = (length: number, ratio: number) => {
    this.length = length;
    this.setState({height: Math.max(LOWEST, Math.min(s.SCREEN_HEIGHT / 2, s.SCREEN_WIDTH * ratio))});
    return this.goOn();
  };
  /** From where the member was last time. */
  private async goOn() {
    if (!this.study || this.wasRecalled) return;
    this.wasRecalled = true;
    this.last = await this.study.recall();
    if (this.gone || !this.last) return;
    if (!this.last.isOld) this.player.current?.seek(this.last.time);
    this.offer();
  }
  private offer() {
    this.setState({last: this.last});
    void this.study?.recalled();
    this.after(HINT_SECONDS, () => this.setState({last: undefined}));
  }
  /** Jumps to the other place: from the beginning to where the member was last time, or back. */
  private change = () => {
    const {last} = this.state;
    this.player.current?.seek(last?.isOld ? last.time : 0);
    this.setState({last: undefined});
    this.player.current?.playVideo();
  };

  private played = (isPlaying: boolean) => {
    if (isPlaying) this.isStarted = true;
    // Studying begins only when the video really plays.
    if ((isPlaying || this.state.isPlaying) && !this.player.current?.getSeek()) this.study?.start();
    this.setState(({isTrialOver}) => ({isPlaying, isTrialOver: isTrialOver && !isPlaying}));
    this.props.play?.(isPlaying);
  };
  private progressed = (seconds: number) => {
    if (this.state.isPlaying) {
      this.seen = seconds;
      this.study?.at(seconds);
    }
    this.props.onProgressChanged?.(seconds, this.length);
  };
  private ended = () => {
    const isTrialOver = !!this.props.trial;
    this.setState({isPlaying: false, isTrialOver});
    // The end of the free beginning does not count as the end of the lesson.
    if (!isTrialOver) this.study?.end(Number(this.props.duration) || this.length);
  };

  private enlarge = (seek: number) => {
    const {url, poster, duration, lesson_type, lesson_id, data} = this.props;
    PushToPage('ZurIvPlayVideoPage', {
      url,
      poster,
      duration,
      seek,
      lesson_type,
      lesson_id,
      data,
      callback: (position, isRated, punchDay) => {
        if (isRated) this.props.commented?.(punchDay);
        if (!(position > 0)) return;
        this.after(0.5, () => {
          this.player.current?.seek(position);
          if (this.isStarted) this.player.current?.playVideo();
        });
      },
    });
  };

  render() {
    const {url, poster, duration, isAutoPlay, trial, onReTry} = this.props;
    const {height, isPlaying, isTrialOver, last} = this.state;
    return (
      <VideoPlayerView
        ref={this.player}
        url={url}
        poster={poster}
        height={height}
        wholeLength={duration}
        isAutoPlay={isAutoPlay}
        mayWarn={warnsOnceAWeek}
        onLoaded={this.loaded}
        play={this.played}
        playEnd={this.ended}
        onProgressChanged={this.progressed}
        onEnlarge={this.enlarge}
        onRetry={onReTry}
      >
        {({isThere}) => (
          <>
            {isThere && !isPlaying && !isTrialOver && (
              <Touch label="开始播放" onPress={() => this.player.current?.onPressPlayButton()} style={styles.start}>
                <Play size={28} color={s.colorW} fill={s.colorW} style={{marginLeft: 4}} />
              </Touch>
            )}
            {trial && isPlaying && <Text style={styles.badge}>试看中</Text>}
            {last && (
              <View style={styles.hint}>
                <Text style={[s.fs_12, s.c_w]}>
                  {last.isOld ? '上次观看到' : '已从上次观看的位置继续'} {formatTime(last.time)}
                </Text>
                <Touch onPress={this.change} hitSlop={12}>
                  <Text style={[s.fs_12, s.fw_m, {color: '#6FE3B5'}]}>{last.isOld ? '继续观看' : '从头播放'}</Text>
                </Touch>
              </View>
            )}
            {trial && isTrialOver && (
              <View style={[s.fill, s.center, styles.over]}>
                {trial.lines.filter(Boolean).map(line => (
                  <Text key={line} style={[s.fs_14, s.c_w, s.ta_c]}>
                    {line}
                  </Text>
                ))}
                {!!trial.button && <Button text={trial.button} onPress={trial.onPress} style={s.mt_8} />}
              </View>
            )}
          </>
        )}
      </VideoPlayerView>
    );
  }
}

const START = 64;
const styles = StyleSheet.create({
  start: {
    ...s.center,
    position: 'absolute',
    left: '50%',
    top: '50%',
    width: START,
    height: START,
    margin: -START / 2,
    borderRadius: START / 2,
    backgroundColor: '#00000073',
  },
  badge: {
    ...s.fs_11,
    ...s.c_w,
    position: 'absolute',
    left: 12,
    top: s.NavBarHeight,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  hint: {
    ...s.flexRow,
    ...s.aCenter,
    position: 'absolute',
    left: 12,
    // Above the controls and below the play button.
    bottom: 42,
    gap: 10,
    height: 28,
    paddingHorizontal: 12,
    borderRadius: 14,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  over: {gap: 6, paddingHorizontal: 24, paddingTop: s.NavBarHeight / 2, backgroundColor: 'rgba(0,0,0,0.75)'},
});
