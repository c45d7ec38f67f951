/*
 * Holds the three side inputs of a carton and the rules that go with them, both made from one
 * table.
 */
import {View} from 'react-native';
import {type Checks, NumberBox} from '../../../../Component/forms';
import * as s from '../../../../style';
import type {HcsCartonSize} from '../records';

/**
 * This order is both the order of the boxes and the order of the checks.
 */
const sides = [
  ['lengths', '长'],
  ['widths', '宽'],
  ['heights', '高'],
] as const;

/**
 * '' becomes 0 and a missing side NaN, so neither passes; '0.5' does.
 */
export const sideRules = (carton: HcsCartonSize): Checks =>
  sides.map(([side, name]) => [Number(carton[side]) > 0, `请输入纸箱的${name}`] as const);

interface Props {
  carton: HcsCartonSize;
  onChange: (part: HcsCartonSize) => void;
}
/** Length, width and height beside each other. */
export const CartonSides = ({carton, onChange}: Props) => (
  <View style={[s.flexRow, s.gap_8]}>
    {sides.map(([side, name]) => (
      <NumberBox
        key={side}
        placeholder={name}
        unit="cm"
        maxLength={5}
        value={carton[side]}
        onChange={text => onChange({[side]: text})}
        style={s.flex1}
      />
    ))}
  </View>
);
