import {View} from 'react-native';
import {Button} from '../../../Component/Button';
import * as s from '../../../style';
import type {ItemAction} from '../codes';
import type {RowButton} from './status';

interface Props {
  buttons: RowButton[];
  multiple: number;
  onAction: (action: ItemAction) => void;
}

/** What the shop can do with an order; the main button is the widest thing in the row. */
export const ActionButtons = ({buttons, multiple: m, onAction}: Props) => (
  <View style={[s.flexRow, s.gap_8]}>
    {buttons.map(({text, action}, at) => {
      const main = at === buttons.length - 1;
      return (
        <Button
          key={action}
          text={text}
          look={main ? 'fill' : 'line'}
          onPress={() => onAction(action)}
          style={{minWidth: buttons.length === 1 ? 132 : 88}}
          textStyle={{fontSize: (main && buttons.length === 1 ? 17 : 14) * m}}
        />
      );
    })}
  </View>
);
