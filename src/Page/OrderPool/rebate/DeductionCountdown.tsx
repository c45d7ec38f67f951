import type {StyleProp, TextStyle} from 'react-native';
import {Countdown} from '../../../Component/Countdown';

interface Props {
  /** When the credit lapses, in Unix seconds. */
  countdownTime: number | string;
  timeTextStyle?: StyleProp<TextStyle>;
  callback?: () => void;
}

/** The time left of a credit for the flower-material mall, such as 3天02:03:04. */
export const DeductionCountdown = ({countdownTime, timeTextStyle, callback}: Props) => (
  <Countdown until={Number(countdownTime) * 1000 || 0} style={timeTextStyle} onEnd={callback} />
);
