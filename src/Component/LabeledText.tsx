import {type ReactNode, useMemo} from 'react';
import {type StyleProp, Text, type TextStyle} from 'react-native';
import {Countdown} from './Countdown';

interface Props {
  /** Seconds left. */
  data: number | string | null | undefined;
  frontText?: string;
  frontTextStyle?: StyleProp<TextStyle>;
  /** Of the time. */
  textStyle?: StyleProp<TextStyle>;
  /** After the time. */
  children?: ReactNode;
  /** Once, when a running count reaches 0; never for one that starts there. */
  callback?: () => void;
}

/** A running count within a sentence: "还剩 1天02:03:04，超时…". */
export const LabeledText = ({data, frontText, frontTextStyle, textStyle, children, callback}: Props) => {
  // The end stays where it is while the screen around is drawn again.
  const until = useMemo(() => Date.now() + (Number(data) || 0) * 1000, [data]);
  return (
    <Text style={frontTextStyle}>
      {frontText}
      <Countdown until={until} style={textStyle} onEnd={callback} />
      {children}
    </Text>
  );
};
