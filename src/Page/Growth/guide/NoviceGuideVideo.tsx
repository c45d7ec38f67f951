import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {Living} from '../../../Component/Living';
import {VideoView} from '../../../Component/VideoView';
import * as s from '../../../style';
import type {NoviceGuideStep} from './media';

type Source = Partial<NoviceGuideStep>;
interface Props {
  /** Runs when the recording was played to its end. */
  end: (source: Source) => void;
  /** Place of the picture; the whole parent when absent. */
  style?: StyleProp<ViewStyle>;
  /** Where the words stand. */
  wordsAt: {top: number} | {bottom: number};
}
interface State {
  source: Source;
  paused: boolean;
  isOver: boolean;
  /** Counts the recordings, so that the same file can be played twice. */
  turn: number;
}
/** Seconds that it takes to read a text. */
const readingTime = (text = '') => (text ? 1 + text.length / 8 : 0);
const TICK = 0.25;

/** Plays the guide's films and voices with their words. One that cannot be played ends once the words were read. */
export class NoviceGuideVideo extends Living<Props, State> {
  state: State = {source: {}, paused: false, isOver: true, turn: 0};
  private stopReading = () => {};

  _play = (source: Source = {}): void => {
    this.stopReading();
    this.setState(
      ({turn}) => ({source, paused: true, isOver: false, turn: turn + 1}),
      () => {
        this.setState({paused: false});
        if (!source.filePath) this.read();
      },
    );
  };
  _pausedPlay = (): void => this.setState({paused: true});
  _startPlay = (): void => this.setState({paused: false});

  private ended = () => {
    this.stopReading();
    if (this.state.isOver) return;
    this.setState({isOver: true});
    this.props.end(this.state.source);
  };
  private read = () => {
    this.stopReading();
    let left = readingTime(this.state.source.text);
    this.stopReading = this.every(TICK, () => {
      if (!this.state.paused) left -= TICK;
      if (left <= 0) this.ended();
    });
  };

  render() {
    const {source, paused, isOver, turn} = this.state;
    const {style = s.fill, wordsAt} = this.props;
    return (
      <>
        {!!source.filePath && (
          <View style={style}>
            <VideoView
              key={turn}
              url={source.filePath}
              paused={paused}
              isLoud
              onEnd={this.ended}
              onError={this.read}
              style={styles.whole}
            />
          </View>
        )}
        {!isOver && !!source.text && (
          <View pointerEvents="none" style={[s.aCenter, styles.words, wordsAt]}>
            <Text accessibilityLiveRegion="polite" style={styles.text}>
              {source.text}
            </Text>
          </View>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  whole: {width: '100%', height: '100%'},
  words: {position: 'absolute', left: 24, right: 24, zIndex: 5},
  text: {
    ...s.fs_15,
    ...s.c_w,
    ...s.ta_c,
    lineHeight: 23,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.72)',
  },
});
