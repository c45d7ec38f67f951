import {type StyleProp, StyleSheet, Text, type ViewStyle} from 'react-native';
import * as s from '../style';
import {Countdown} from './Countdown';
import {Living} from './Living';
import {Touch} from './Touch';

interface Props {
  /** What it says while no count runs. */
  title?: string;
  enabled?: boolean;
  /** Sends the code; `start` begins the count once it is sent. Further taps wait for the promise, if it gives one. */
  onPress: (start: () => void) => unknown;
  /** The count is over. */
  onEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

const SECONDS = 60;

/** Asks for a code by SMS and then waits a minute before it can be asked again. */
export class SmsCodeButton extends Living<Props, {until: number}> {
  state = {until: 0};

  start = (): void => {
    if (!this.gone) this.setState({until: Date.now() + SECONDS * 1000});
  };
  /** Ends the count before its time. */
  stop = (): void => {
    if (!this.state.until) return;
    this.setState({until: 0});
    this.props.onEnd?.();
  };

  render() {
    const {title = '获取验证码', enabled = true, onPress, style} = this.props;
    const {until} = this.state;
    const off = !enabled || !!until;
    return (
      <Touch
        disabled={off}
        onPress={() => void this.once(async () => onPress(this.start))}
        style={[styles.pill, {borderColor: off ? '#DDDDDD' : this.theme.color}, style]}
      >
        {until ? (
          <Countdown until={until} onEnd={this.stop}>
            {left => <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_13, s.c_9]}>{`${left}秒后重发`}</Text>}
          </Countdown>
        ) : (
          <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_13, off ? s.c_9 : this.theme.c_t]}>
            {title}
          </Text>
        )}
      </Touch>
    );
  }
}

const styles = StyleSheet.create({
  pill: {
    ...s.center,
    minWidth: 88,
    minHeight: 30,
    borderRadius: 15,
    borderWidth: 1,
    paddingHorizontal: 8,
  },
});
