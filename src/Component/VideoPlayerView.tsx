import {createRef, type ReactNode} from 'react';
import {ActivityIndicator, Image, Pressable, StyleSheet, Text, View} from 'react-native';
import {watchBackKey} from '../host/backKey';
import {icon_back_white} from '../host/images';
import {watchNetwork} from '../host/network';
import {hy_static_oss_url} from '../host/settings';
import {WaitToDo} from '../host/toast';
import {GoBack, navigationRef, topRoute} from '../navigation';
import * as s from '../style';
import {Button} from './Button';
import {Gradient} from './Gradient';
import {Living} from './Living';
import {Touch} from './Touch';
import {VideoProgressSlider} from './VideoProgressSlider';
import {VideoView} from './VideoView';

interface Props {
  url: string;
  /** Picture shown until the video first plays. */
  poster?: string;
  /** The player fills the screen, can be turned on its side and plays as soon as it can. */
  isFull?: boolean;
  /** Where to begin, in seconds. */
  seek?: number;
  isAutoPlay?: boolean;
  /** Length in seconds, until the video tells its own. */
  duration?: number | string;
  /** Length in seconds of the whole, where the video may be only its beginning. */
  wholeLength?: number | string;
  /** The video is there; it starts by itself only after this. `ratio`: height by width, 0 when it does not tell. */
  onLoaded?: (duration: number, ratio: number) => unknown;
  onProgressChanged?: (progress: number, duration: number) => void;
  play?: (isPlaying: boolean) => void;
  playEnd?: () => void;
  /** Asked for again after a failure: who knows the address may have a better one by now. */
  onRetry?: () => unknown;
  /** A player that does not fill the screen leads to one that does; `seconds` is where it stands. */
  onEnlarge?: (seconds: number) => void;
  /** False keeps a player that fills the screen from being turned on its side, or back. */
  mayTurn?: () => boolean;
  /** Whether to warn of mobile data now; once in each player when absent. */
  mayWarn?: (answer: (yes: boolean) => void) => void;
  /** Lies over all else; a function is told how the film is doing. */
  children?: ReactNode | ((film: {isThere: boolean; isWaiting: boolean}) => ReactNode);
  /** Size of a player that does not fill the screen. */
  width?: number;
  height?: number;
}
interface State {
  isPlaying: boolean;
  isFullScreen: boolean;
  showVideoCover: boolean;
  showVideoControl: boolean;
  /** The video is there. */
  loadOver: boolean;
  /** It waits for data. */
  isCache: boolean;
  loadErr: boolean;
  duration?: number;
  isShowNetWorkWarm: boolean;
  /** Counts the attempts to load the video. */
  attempt: number;
}

/** Plays one video, with its own bar of controls. */
export class VideoPlayerView extends Living<Props, State> {
  state: State = {
    isPlaying: !!this.props.isFull,
    isFullScreen: false,
    showVideoCover: true,
    showVideoControl: false,
    loadOver: false,
    isCache: !!this.props.url,
    loadErr: !this.props.url,
    isShowNetWorkWarm: false,
    attempt: 0,
  };
  private video = createRef<VideoView>();
  private slider = createRef<VideoProgressSlider>();
  /** Where the video stands, in seconds. */
  private position = 0;
  /** Where it has to go once it is there. */
  private goTo = 0;
  private playFromBeginning = false;
  private dragged = false;
  private pausedByCall = false;
  private screen = topRoute()?.key;
  /** It was told to play while another screen lies above its own. */
  private playsLater = false;
  private needsWarning = false;
  private warned = false;
  private keepControl = () => {};

  componentDidMount() {
    this.atEnd(
      watchNetwork(({isMobileData}) => {
        const {mayWarn = (answer: (yes: boolean) => void) => answer(true)} = this.props;
        if (isMobileData)
          mayWarn(yes => {
            this.needsWarning ||= yes;
          });
      }),
    );
    this.atEnd(watchBackKey(this.leaveFullScreen));
    // No sound from below another screen.
    this.atEnd(
      navigationRef.addListener('state', () => {
        if (this.state.isPlaying && !this.isInFront()) this.pauseVideo();
        else if (this.playsLater && this.isInFront()) this.playVideo();
      }),
    );
    const {seek = 0} = this.props;
    if (seek > 0) this.after(1, () => this.seek(seek));
    this.hideControl();
  }

  componentDidUpdate({url}: Props) {
    if (url === this.props.url) return;
    // The same film in another form goes on where this one stands.
    this.goTo = this.position;
    this.playFromBeginning = false;
    this.setState({loadOver: false, isCache: !!this.props.url, loadErr: !this.props.url});
  }

  isInFront = (): boolean => topRoute()?.key === this.screen;

  playVideo = (): void => {
    this.pausedByCall = false;
    this.playsLater = !this.isInFront();
    if (this.playsLater) return;
    this.setState({isPlaying: true, showVideoCover: false, isShowNetWorkWarm: false});
    this.props.play?.(true);
  };
  pauseVideo = (): void => {
    this.pausedByCall = true;
    this.playsLater = false;
    this.setState({isPlaying: false});
    this.props.play?.(false);
  };

  /** Where it stands, in seconds. */
  getSeek = (): number => this.position;
  seek = (seconds: number): void => {
    this.position = seconds;
    this.slider.current?._setCurrentTime(seconds);
    this.playFromBeginning = false;
    if (this.state.loadOver) this.video.current?.seek(seconds);
    else this.goTo = seconds;
  };

  /** Shows the controls for five seconds, or hides them when they are there; `force` only shows them. */
  hideControl = (force = false) => {
    if (this.state.loadErr) return;
    this.keepControl();
    if (!force && this.state.showVideoControl) return this.setState({showVideoControl: false});
    this.setState({showVideoControl: true});
    this.keepControl = this.after(5, () => {
      if (!this.dragged && !this.state.loadErr) this.setState({showVideoControl: false});
    });
  };

  onPressPlayButton = () => {
    const {isPlaying, loadOver} = this.state;
    if (!loadOver) return WaitToDo('视频正缓冲,请稍后');
    if (isPlaying) {
      this.setState({isPlaying: false});
      return this.props.play?.(false);
    }
    if (this.needsWarning && !this.warned) {
      this.warned = true;
      return this.setState({isShowNetWorkWarm: true});
    }
    if (this.playFromBeginning) this.seek(0);
    this.playFromBeginning = false;
    this.playVideo();
  };

  private loaded = async (duration: number, ratio: number) => {
    this.setState({duration, isCache: false, loadOver: true, loadErr: false}, () => {
      if (this.goTo) this.video.current?.seek(this.goTo);
      this.goTo = 0;
    });
    await this.props.onLoaded?.(duration, ratio);
    if (this.props.isAutoPlay && !this.pausedByCall && !this.gone) this.playVideo();
  };
  private progressed = (seconds: number) => {
    const {isPlaying, isCache, showVideoCover} = this.state;
    if (isPlaying) {
      if (isCache || showVideoCover) this.setState({isCache: false, showVideoCover: false});
      this.position = seconds;
      if (!this.dragged) this.slider.current?._setCurrentTime(seconds);
    }
    this.props.onProgressChanged?.(seconds, this.duration);
  };
  private ended = () => {
    this.props.playEnd?.();
    this.setState({isPlaying: false});
    this.playFromBeginning = true;
    this.position = 0;
    this.slider.current?._setCurrentTime(0);
  };
  private failed = () => {
    this.keepControl();
    this.setState({loadErr: true, showVideoControl: true, isCache: false});
  };
  /** Loads the video anew and goes on where it stood. */
  private reload = () => {
    this.goTo = this.position;
    this.props.onRetry?.();
    if (!this.props.url) return;
    this.setState(({attempt}) => ({attempt: attempt + 1, loadErr: false, loadOver: false, isCache: true}));
  };

  private dropped = (seconds: number) => {
    this.dragged = false;
    this.seek(seconds);
    this.hideControl(true);
  };

  private turn = () => {
    const {isFull, onEnlarge, mayTurn} = this.props;
    if (!isFull) onEnlarge?.(this.position);
    else if (mayTurn?.() !== false) this.setState(({isFullScreen}) => ({isFullScreen: !isFullScreen}));
  };
  /** Back upright; false when it is. */
  leaveFullScreen = (): boolean => {
    const {isFullScreen} = this.state;
    if (isFullScreen) this.turn();
    return isFullScreen;
  };

  private get duration() {
    return Number(this.props.wholeLength) || this.state.duration || Number(this.props.duration) || 0;
  }

  private size() {
    const {isFull, width = s.SCREEN_WIDTH, height = (width * 9) / 16} = this.props;
    if (!isFull) return {width, height};
    if (!this.state.isFullScreen) return {width: s.SCREEN_WIDTH, height: s.SCREEN_HEIGHT};
    // As wide as the screen is high, and turned about its middle.
    const shift = (s.SCREEN_HEIGHT - s.SCREEN_WIDTH) / 2;
    return {
      width: s.SCREEN_HEIGHT,
      height: s.SCREEN_WIDTH,
      left: -shift,
      top: shift,
      transform: [{rotate: '90deg'}],
    };
  }

  render() {
    const {url, poster, isFull, children} = this.props;
    const {isPlaying, showVideoCover, showVideoControl, isCache, loadOver, loadErr, isShowNetWorkWarm, attempt} =
      this.state;
    // The video can play: no failure and no warning of mobile data lies over it.
    const isThere = loadOver && !loadErr && !isShowNetWorkWarm;
    return (
      <View style={[styles.screen, this.size()]}>
        <VideoView
          key={attempt}
          ref={this.video}
          url={url}
          paused={!isPlaying}
          onLoadStart={() => this.setState({isCache: true, loadOver: false})}
          onBuffer={isCache => this.setState({isCache})}
          onLoad={this.loaded}
          onProgress={this.progressed}
          onEnd={this.ended}
          onError={this.failed}
          style={styles.video}
        />
        {showVideoCover && !!poster && (
          <Image source={{uri: poster}} resizeMode={isFull ? 'contain' : 'cover'} style={[s.fill, styles.cover]} />
        )}
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="显示或隐藏控制栏"
          style={s.fill}
          onPress={() => this.hideControl()}
        />
        {isCache && !loadErr && (
          <View pointerEvents="none" style={[s.fill, s.center]}>
            <ActivityIndicator color={s.colorW} size="large" />
          </View>
        )}
        {loadErr && this.notice('视频加载失败，请检查网络后重试', '重新加载', this.reload)}
        {isShowNetWorkWarm && this.notice('当前为移动网络，继续播放会消耗流量', '继续播放', this.onPressPlayButton)}
        {showVideoControl && this.renderControl()}
        {isFull && (
          <Touch label="返回" onPress={() => this.leaveFullScreen() || GoBack()} style={styles.back}>
            <Image source={icon_back_white} style={{width: 24, height: 24}} />
          </Touch>
        )}
        {typeof children === 'function' ? children({isThere, isWaiting: isCache}) : children}
      </View>
    );
  }

  private notice = (text: string, button: string, go: () => void) => (
    <View style={[s.fill, s.center, styles.notice]}>
      <Text style={[s.fs_14, s.c_w]}>{text}</Text>
      <Button small text={button} onPress={go} />
    </View>
  );

  private renderControl() {
    const {isFull, onEnlarge} = this.props;
    const {isPlaying, isFullScreen} = this.state;
    const canTurn = isFull || onEnlarge;
    const icon = (name: string) => (
      <Image source={{uri: `${hy_static_oss_url}icon_control_${name}.png`}} style={{width: 22, height: 22}} />
    );
    return (
      <Gradient
        angle={180}
        colors={['rgba(0,0,0,0)', '#000000']}
        style={[
          s.flexRow,
          s.aCenter,
          styles.control,
          !canTurn && {paddingRight: 16},
          isFull && !isFullScreen && {height: 60},
        ]}
      >
        <Touch
          quick
          label={isPlaying ? '暂停' : '播放'}
          onPress={this.onPressPlayButton}
          style={[s.center, styles.button]}
        >
          {icon(isPlaying ? 'pause' : 'play')}
        </Touch>
        <VideoProgressSlider
          ref={this.slider}
          duration={this.duration}
          currentTime={this.position}
          turned={isFullScreen}
          onSliderValueChanged={() => {
            this.dragged = true;
          }}
          onSlidingComplete={this.dropped}
        />
        {canTurn && (
          <Touch label={isFullScreen ? '退出全屏' : '全屏'} onPress={this.turn} style={[s.center, styles.button]}>
            {icon(isFullScreen ? 'shrink_screen' : 'full_screen')}
          </Touch>
        )}
      </Gradient>
    );
  }
}

const styles = StyleSheet.create({
  screen: {backgroundColor: '#000000', overflow: 'hidden'},
  video: {width: '100%', height: '100%'},
  // Black beside the poster, so that the first frame of the video does not show there.
  cover: {backgroundColor: '#000000'},
  control: {position: 'absolute', left: 0, right: 0, bottom: 0, height: 40, paddingHorizontal: 4},
  button: {width: 44, height: 40},
  // Legible over a bright picture.
  notice: {gap: 16, pointerEvents: 'box-none', backgroundColor: 'rgba(0,0,0,0.6)'},
  back: {...s.center, position: 'absolute', left: 4, top: s.StatusBarHeight, width: 44, height: 44},
});
