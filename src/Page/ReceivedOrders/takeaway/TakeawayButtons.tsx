/*
 * Draws what `buttonsOf` allows for an order and reports a press together with that order.
 * `waitZinquoSure` is only a grey, disabled notice.
 */
import {View} from 'react-native';
import {Button} from '../../../Component/Button';
import * as s from '../../../style';
import {buttonsOf, buttonTexts, type TakeawayAction, type TakeawayOrder} from './records';

/**
 * Filled and wider than the rest. No state offers both: 'receiveOrder' belongs to status 0,
 * 'startSend' to status 5.
 */
const main: TakeawayAction[] = ['receiveOrder', 'startSend'];

interface Props {
  order: TakeawayOrder;
  onPress: (action: TakeawayAction, order: TakeawayOrder) => void;
}
/** What can be done with a takeaway order as it stands. */
export const TakeawayButtons = ({order, onPress}: Props) => (
  <View style={[s.flexRow, s.flexWrap, s.jEnd, s.gap_8]}>
    {buttonsOf(order).map(action => (
      <Button
        key={action}
        text={buttonTexts[action]}
        look={main.includes(action) ? 'fill' : action === 'waitZinquoSure' ? 'grey' : 'line'}
        disabled={action === 'waitZinquoSure'}
        onPress={() => onPress(action, order)}
        style={main.includes(action) && {minWidth: 108}}
      />
    ))}
  </View>
);
