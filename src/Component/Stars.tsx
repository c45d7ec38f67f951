/*
 * Draws five stars and lights them up to the rounded value. Without `onChange` they are one
 * picture with one spoken label; with it each star is a button that hands over its own level.
 */
import {Star} from 'lucide-react-native';
import {View} from 'react-native';
import * as s from '../style';
import {Touch} from './Touch';

interface Props {
  /** From 0 to 5. */
  value: number | string | undefined;
  /** Without it the stars are only shown. */
  onChange?: (value: number) => void;
  size?: number;
  /** What is judged. */
  label?: string;
}
const GOLD = '#FFB020';
const levels = [1, 2, 3, 4, 5];

/** A judgement in five stars. */
export const Stars = ({value, onChange, size = 16, label = '评分'}: Props) => {
  // Text is read as a number and halves go up: '4.5' lights five stars, 4.4 lights four, and
  // undefined or text that is no number lights none.
  const count = Math.round(Number(value) || 0);
  const star = (level: number) => {
    const lit = level <= count;
    return <Star key={level} size={size} color={lit ? GOLD : '#DDDDDD'} fill={lit ? GOLD : '#FFFFFF'} />;
  };
  if (!onChange)
    return (
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel={`${label}${count}星`}
        style={[s.flexRow, {gap: 2}]}
      >
        {levels.map(star)}
      </View>
    );
  // Only the star at `count` is marked as selected, as in a radio group, though those before it
  // are lit too.
  return (
    <View style={s.flexRow}>
      {levels.map(level => (
        <Touch
          key={level}
          quick
          role="radio"
          selected={level === count}
          label={`${label}${level}星`}
          onPress={() => onChange(level)}
          style={[s.center, {width: size + 12, height: 40}]}
        >
          {star(level)}
        </Touch>
      ))}
    </View>
  );
};
