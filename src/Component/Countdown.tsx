import type {ReactNode} from 'react';
import {type StyleProp, Text, type TextStyle} from 'react-native';
import {inMillis, twoDigits} from '../util';
import {Living} from './Living';

// One clock drives all countdowns, so that a list of a hundred has one timer.
const listeners = new Set<() => void>();
let clock: ReturnType<typeof setInterval> | undefined;
export const everySecond = (listener: () => void): (() => void) => {
  listeners.add(listener);
  clock ??= setInterval(() => {
    for (const each of [...listeners]) each();
  }, 1000);
  return () => {
    listeners.delete(listener);
    if (listeners.size) return;
    clearInterval(clock);
    clock = undefined;
  };
};

/** 02:03:04, with the days before it when there are any. */
export const clockText = (seconds: number): string => {
  const days = Math.floor(seconds / 86400);
  const rest = `${twoDigits(Math.floor((seconds % 86400) / 3600))}:${twoDigits(Math.floor((seconds % 3600) / 60))}:${twoDigits(seconds % 60)}`;
  return days ? `${days}天${rest}` : rest;
};

interface Props {
  /** The end, in seconds or milliseconds since the epoch. */
  until: number;
  /** Draws the seconds that are left; the default is a text like 02:03:04. */
  children?: (secondsLeft: number) => ReactNode;
  style?: StyleProp<TextStyle>;
  /** Once, when a running count reaches 0; never for an end that has passed already. */
  onEnd?: () => void;
}

/** Counts down to a moment. What is left follows from the clock, so sleeping phones stay right. */
export class Countdown extends Living<Props, {left: number}> {
  state = {left: Countdown.left(this.props.until)};
  private stop = () => {};

  static left(until: number) {
    return Math.max(0, Math.ceil((inMillis(until) - Date.now()) / 1000) || 0);
  }

  componentDidMount() {
    this.run();
    this.atEnd(() => this.stop());
  }

  componentDidUpdate({until}: Props) {
    if (until !== this.props.until) this.run();
  }

  private run() {
    this.stop();
    const left = Countdown.left(this.props.until);
    if (left !== this.state.left) this.setState({left});
    if (left) this.stop = everySecond(this.tick);
  }

  private tick = () => {
    const left = Countdown.left(this.props.until);
    if (!left) this.stop();
    this.setState({left}, left ? undefined : this.props.onEnd);
  };

  render() {
    const {children, style} = this.props;
    return children ? children(this.state.left) : <Text style={style}>{clockText(this.state.left)}</Text>;
  }
}
