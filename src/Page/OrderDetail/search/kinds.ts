import {ClipboardList, Flower2, type LucideIcon, ShoppingBag, Store} from 'lucide-react-native';
import {isSubAccount} from '../../../globals';
import type {LimitCode} from '../../../model/limits';
import {TEXT_NK} from '../../../model/names';
import {SearChOrderType} from '../../../model/order';
import {haveLimit} from '../../../navigation';

interface OrderSearchKindEntry {
  kind: SearChOrderType;
  name: string;
  Icon: LucideIcon;
  /** What a sub-account must be allowed to do; without it the kind is the owner's. */
  right?: LimitCode;
}

const {Receive, Release, Buyer, Nkd} = SearChOrderType;
const orderKinds: OrderSearchKindEntry[] = [
  {kind: Receive, name: '我的接单', Icon: Store, right: 'seller'},
  {kind: Release, name: '我的下单', Icon: ClipboardList, right: 'buyer'},
  {kind: Buyer, name: '我买的鲜花', Icon: Flower2},
  {kind: Nkd, name: `${TEXT_NK}接单`, Icon: ShoppingBag, right: 'my_shop'},
];

/** The kinds of orders that whoever is logged in may look through. */
export const ownKinds = () => orderKinds.filter(({right}) => !isSubAccount || (right && haveLimit(right)));
