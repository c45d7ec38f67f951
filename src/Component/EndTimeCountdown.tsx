import type {ReactNode} from 'react';
import {type StyleProp, Text, type TextStyle} from 'react-native';
import * as s from '../style';
import {inMillis, twoDigits} from '../util';
import {everySecond} from './Countdown';
import {Living} from './Living';

interface Props {
  /** The end, in seconds or milliseconds since the epoch. */
  data: number | string | null | undefined;
  /** Once, when nothing is left; at once for an end that has passed. */
  callback?: () => void;
  textStyle?: StyleProp<TextStyle>;
  /** Draws the seconds that are left in another way. */
  children?: (secondsLeft: number) => ReactNode;
}

/** Whole seconds until the end; not a number when there is none. */
function secondsUntil(end: Props['data']): number {
  return Math.max(0, Math.floor((inMillis(Number.parseInt(String(end), 10)) - Date.now()) / 1000));
}
/** 1天02时03分04秒; days and hours only when there are any. */
export function endTimeText(seconds: number): string {
  const days = Math.floor(seconds / 86_400);
  const hours = Math.floor((seconds % 86_400) / 3600);
  const clock = `${twoDigits(Math.floor((seconds % 3600) / 60))}分${twoDigits(seconds % 60)}秒`;
  return `${days ? `${days}天` : ''}${hours ? `${twoDigits(hours)}时` : ''}${clock}`;
}

/** Counts down to a moment in words. */
export class EndTimeCountdown extends Living<Props, {left: number}> {
  state = {left: secondsUntil(this.props.data)};
  private stop = () => {};

  componentDidMount() {
    this.atEnd(() => this.stop());
    this.run();
  }
  componentDidUpdate({data}: Props) {
    if (data !== this.props.data) this.run();
  }

  private run() {
    this.stop();
    this.stop = everySecond(this.tick);
    this.tick();
  }
  private tick = () => {
    const left = secondsUntil(this.props.data);
    if (left === 0) this.stop();
    this.setState({left}, () => left === 0 && this.props.callback?.());
  };

  render() {
    const {textStyle, children} = this.props;
    const left = this.state.left || 0;
    return children ? (
      children(left)
    ) : (
      <Text style={[s.fs_12, {color: '#FF4D4F'}, textStyle]}>{endTimeText(left)}</Text>
    );
  }
}
