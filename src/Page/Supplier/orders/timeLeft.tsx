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
  /** The end, in milliseconds. */
  until: number;
  withSeconds?: boolean;
  before?: string;
  after: string;
}
/** How long somebody still has to answer. It appears with the second tick; its room is kept, so that no button moves. */
export const TimeLeft = ({until, withSeconds, before, after}: Props) => {
  const atFirst = useMemo(() => Countdown.left(until), [until]);
  return (
    <Countdown until={until}>
      {left => {
        const text = timeLeftText(left, withSeconds);
        return text ? (
          <Text style={left >= atFirst && {color: s.colorClear}}>
            {before}
            {text}
            {after}
          </Text>
        ) : null;
      }}
    </Countdown>
  );
};
