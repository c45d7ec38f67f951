/*
 * Draws a row of stars with a word under each of the first five, and hands the level of the tapped
 * star to the callback. It keeps no choice itself: the lit stars follow count, so the owner must
 * pass the new value back in.
 */
import {Star} from 'lucide-react-native';
import {type StyleProp, Text, View, type ViewStyle} from 'react-native';
import {recommendWord} from '../../../Component/HyLessonScoreLabel';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

interface Props {
  /** How many are chosen. */
  count?: number;
  /**
   * Beyond 5 a star has no word, only its number in the label.
   */
  maxCount?: number;
  callback: (count: number) => void;
  /** The stars stay empty: a tap only tells how many were meant. */
  isNotChangeColor?: boolean;
  isWhite?: boolean;
  size?: number;
  style?: StyleProp<ViewStyle>;
}
const GOLD = '#FFB12E';
const GREY = '#DDDDDD';

/** Stars to choose from, each with what it means. */
export const HyStarRating = ({
  count = 0,
  maxCount = 5,
  callback,
  isNotChangeColor,
  isWhite,
  size = 26,
  style,
}: Props) => (
  <View style={[s.flexRow, s.center, style]}>
    {Array.from({length: maxCount}, (_, at) => at + 1).map(level => {
      // With count 3 the stars 1 to 3 are lit, but only the third is selected.
      const isLit = !isNotChangeColor && level <= count;
      // White wins over lit, so on a white row only the fill tells the two apart.
      const color = isWhite ? s.colorW : isLit ? GOLD : GREY;
      return (
        <Touch
          key={level}
          quick
          role="radio"
          selected={isLit && level === count}
          label={level <= 5 ? `${level}星，${recommendWord(level)}` : `${level}星`}
          onPress={() => callback(level)}
          style={[s.flex1, s.center, {minHeight: 44, gap: 3}]}
        >
          <Star size={size} color={color} fill={isLit ? color : s.colorClear} />
          <Text numberOfLines={1} style={[s.fs_11, isWhite ? s.c_w : s.c_9]}>
            {level <= 5 && recommendWord(level)}
          </Text>
        </Touch>
      );
    })}
  </View>
);
