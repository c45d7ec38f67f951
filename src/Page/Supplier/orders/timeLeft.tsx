import {useMemo} from 'react';
import {Text} from 'react-native';
import {Countdown} from '../../../Component/Countdown';
import * as s from '../../../style';
import {twoDigits} from '../../../util';

/** "1天01时05分"; parts that are 0 are left out, and seconds unless asked for. */
export function timeLeftText(left: number, withSeconds = false): string {
  const days = Math.floor(left / 86_400);
  const parts: [number, string][] = [
    [Math.floor((left % 86_400) / 3600), '时'],
    [Math.floor((left % 3600) / 60), '分'],
    [withSeconds ? left % 60 : 0, '秒'],
  ];
  return (days ? `${days}天` : '') + parts.map(([value, unit]) => (value ? twoDigits(value) + unit : '')).join('');
}

interface Props {
  seconds: number;
  /** The record that the time belongs to: the count starts anew with another one. */
  of?: unknown;
  withSeconds?: boolean;
  before?: string;
  after: string;
}
/** How long somebody still has to answer. It appears with the second tick; its room is kept, so that no button moves. */
export const TimeLeft = ({seconds, of, withSeconds, before, after}: Props) => {
  // The end stays where it is until a new record comes.
  const until = useMemo(() => Date.now() + seconds * 1000, [of]);
  return (
    <Countdown until={until}>
      {left => {
        const text = timeLeftText(left, withSeconds);
        return text ? (
          <Text style={left >= seconds && {color: s.colorClear}}>
            {before}
            {text}
            {after}
          </Text>
        ) : null;
      }}
    </Countdown>
  );
};
