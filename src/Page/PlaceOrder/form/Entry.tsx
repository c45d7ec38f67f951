import type {ReactNode} from 'react';
import {Text} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

/** A quicker way to an order, in the bar of the form. */
export const Entry = ({icon, text, onPress}: {icon: ReactNode; text: string; onPress: () => void}) => (
  <Touch onPress={onPress} style={[s.flexRow, s.aCenter, {gap: 2, minHeight: 44}]}>
    {icon}
    <Text maxFontSizeMultiplier={1} style={[s.fs_11, s.c_3, {lineHeight: 13}]}>
      {text}
    </Text>
  </Touch>
);
