import {useSyncExternalStore} from 'react';
import {deliveryTime, deliveryWhen} from '../../model/order';
import {dateYMD} from '../../util';
import {everySecond} from '../Countdown';

const today = () => dateYMD(new Date());
/**
 * Draws anew on another day. Rows and screens are not drawn again by themselves: in an app that was open over midnight,
 * yesterday's 明天 has to become 今天.
 */
export const useToday = () => useSyncExternalStore(everySecond, today);

interface Props {
  date?: string;
  /** A word like 送达 stands behind it. */
  followed?: boolean;
}

/** When an order is due, as people say it. */
export const DeliveryWhen = ({date, followed}: Props) => {
  useToday();
  return followed ? deliveryTime(date) : deliveryWhen(date);
};
