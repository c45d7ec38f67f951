import type {ReactNode} from 'react';
import {Text} from 'react-native';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

interface Props {
  tip?: string;
  onClick?: () => void;
  children?: ReactNode;
}

/** Fills the place of a list without rows; a tap anywhere loads again. */
export const AddressListEmptyView = ({tip = '暂无数据', onClick, children}: Props) => (
  <Touch onPress={onClick} style={[s.center, {height: s.SCREEN_HEIGHT * 0.6}]}>
    {children ?? <Text style={[s.fs_14, s.c_9]}>{tip}</Text>}
  </Touch>
);
