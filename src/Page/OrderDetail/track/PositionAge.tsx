import {MapPin} from 'lucide-react-native';
import {StyleSheet, Text} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';
import {twoDigits} from '../../../util';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** How old a position is; '' when there is none. `time` in seconds since 1970. */
export function positionAge(time: number | undefined, now = Date.now()): string {
  if (!time) return '';
  const age = now - time * 1000;
  if (age < MINUTE) return '刚刚';
  if (age < 60 * MINUTE) return `${Math.floor(age / MINUTE)}分钟前`;
  if (age < DAY) return `${Math.floor(age / 60 / MINUTE)}小时前`;
  const at = new Date(time * 1000);
  const day = [at.getFullYear(), at.getMonth() + 1, at.getDate()].join('.');
  return `${day} ${twoDigits(at.getHours())}:${twoDigits(at.getMinutes())}`;
}

/** A word on the map's lower edge. */
export const MapBadge = ({text}: {text: string}) => (
  <Gradient colors={['#FFFFFF', '#FFF3E3']} style={[s.flexRow, s.aCenter, s.gap_4, s.shadow, styles.badge]}>
    <MapPin size={14} color={s.colorWarn} />
    <Text style={[s.fs_12, {color: s.colorWarn}]}>{text}</Text>
  </Gradient>
);

/** How old the deliverer's position is, kept up to date. */
export class PositionAge extends Living<{time?: number}> {
  componentDidMount() {
    this.every(60, () => this.forceUpdate());
  }
  render() {
    const age = positionAge(this.props.time);
    return age ? <MapBadge text={`配送员位置更新于${age}`} /> : null;
  }
}

const styles = StyleSheet.create({badge: {height: 28, borderRadius: 14, paddingHorizontal: 10}});
