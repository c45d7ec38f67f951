import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import type {HcSOrderButton} from '../records';

interface Props {
  data?: readonly HcSOrderButton[];
  /** Pills, where shops see what they have sold. */
  isSellOrder?: boolean;
  callback: (alias: string) => void;
}

/** What can be done with an order now, as the server offers it. */
export const HcSOrderButtonRow = ({data, isSellOrder, callback}: Props) => {
  const {color} = useTheme();
  // Leaves out this button: there is no review yet, and a tap on the order opens its details.
  const shown = recordsIn(data).filter(({alias, title}) => !(alias === 'showComment' && title === '查看详情'));
  return (
    <View style={[s.flexRow, s.jEnd, styles.row]}>
      {shown.map(({alias = '', title = '', style}, at) => (
        <Touch
          key={at}
          onPress={() => callback(alias)}
          hitSlop={6}
          style={[styles.button, isSellOrder && styles.pill, style === 'B' && {borderColor: color}]}
        >
          <Text numberOfLines={1} style={[s.fs_12, {color: style === 'B' ? color : s.color6}]}>
            {title}
          </Text>
        </Touch>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {gap: 10},
  button: {
    ...s.center,
    minWidth: 60,
    height: 30,
    paddingHorizontal: 4,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: '#DDDDDD',
  },
  pill: {borderRadius: 16, paddingHorizontal: 8},
});
