import {type ReactNode, useMemo} from 'react';
import {Countdown} from '../../../Component/Countdown';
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
  /** Is given '' before the first second has passed, and once nothing is left to say. */
  children: (text: string) => ReactNode;
}
/** How long somebody still has to answer. */
export const TimeLeft = ({seconds, of, withSeconds, children}: Props) => {
  // The end stays where it is until a new record comes.
  const until = useMemo(() => Date.now() + seconds * 1000, [of]);
  return <Countdown until={until}>{left => children(left < seconds ? timeLeftText(left, withSeconds) : '')}</Countdown>;
};
