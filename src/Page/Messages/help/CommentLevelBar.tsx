/*
 * Offers three ratings side by side and reports the tapped one through `callback`; the chosen one
 * is whatever `level` says, as the bar keeps no state. It draws again when `level` changes and
 * ignores a new `width` or `callback` alone, so a callback must not rely on values that change
 * while the level stays the same.
 */
import {memo} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

interface Props {
  /** 0 for none. */
  level: number;
  width?: number;
  callback: (level: string) => void;
}
/**
 * `level` is what a tap reports, `holds` are the levels that light the choice up: a stored 2 or 4
 * shows as "中评", though a tap there sends "3".
 */
const choices = [
  {name: '好评', level: '5', icon: 'good', holds: [5], color: '#F58634'},
  {name: '中评', level: '3', icon: 'medium', holds: [2, 3, 4], color: '#F58634'},
  {name: '差评', level: '1', icon: 'bad', holds: [1], color: '#F4504A'},
];

/** Good, medium or bad. */
export const CommentLevelBar = memo(
  ({level, width = 290, callback}: Props) => (
    <View style={[s.flexRow, s.between, s.gap_4, {width}]}>
      {choices.map(({name, level: own, icon, holds, color}) => {
        // A level of 0 is in no list, so nothing is lit.
        const on = holds.includes(level);
        return (
          <Touch
            key={own}
            role="radio"
            selected={on}
            quick
            onPress={() => callback(own)}
            style={[styles.choice, on && {backgroundColor: `${color}1f`}]}
          >
            <Image
              source={{uri: imageUrl(`zq_img/comment_${icon}${on ? '' : '_off'}.png`)}}
              style={{width: 27, height: 27}}
            />
            <Text style={[s.fs_13, on ? [s.fw_b, {color}] : s.c_6]}>{name}</Text>
          </Touch>
        );
      })}
    </View>
  ),
  (before, now) => before.level === now.level,
);

const styles = StyleSheet.create({
  choice: {
    ...s.flexRow,
    ...s.center,
    gap: 4,
    width: 80,
    flexShrink: 1,
    height: 40,
    borderRadius: 20,
    backgroundColor: '#F5F5F5',
  },
});
