/*
 * Shows the tiles a newcomer can act on at once. A Supplier gets the four wholesale operations,
 * which are only reported to the parent through toMiniProgram, since the parent knows whether the
 * steps before them are done. Other kinds get a single tile that opens its screen directly.
 */
import {TileGrid} from '../../../Component/TileGrid';
import {NewUserType} from '../../../model/newUserType';
import {PushToPage} from '../../../navigation';

/** What a wholesaler sets up before it sells. */
export const Operation = {
  SetLogistics: 'SetLogistics',
  SetPackFee: 'SetPackFee',
  PublishGoods: 'PublishGoods',
  ToOffer: 'ToOffer',
} as const;
/**
 * The union of the object's values, under the same name, so one import serves as both value and
 * type.
 */
export type Operation = (typeof Operation)[keyof typeof Operation];

const wholesale: [label: string, picture: string, operation: Operation][] = [
  ['物流设置', 'menu/logistics.png', Operation.SetLogistics],
  ['包装费设置', 'menu/material.png', Operation.SetPackFee],
  ['发布商品', 'menu/goods.png', Operation.PublishGoods],
  ['去报价', 'menu/baojia.png', Operation.ToOffer],
];

interface Props {
  type: NewUserType;
  toMiniProgram: (operation: Operation) => void;
}
/** What a newcomer can do right away. */
export const OperationBlock = ({type, toMiniProgram}: Props) => {
  if (type === NewUserType.Supplier)
    return (
      <TileGrid
        size={44}
        tiles={wholesale.map(([label, picture, operation]) => ({
          label,
          picture,
          onPress: () => toMiniProgram(operation),
        }))}
      />
    );
  // Each kind other than Supplier and Releaser falls to the practice tile.
  const tile =
    type === NewUserType.Releaser
      ? {label: '去下单', picture: 'menu/place-order.png', onPress: () => PushToPage('PlaceOrderPage')}
      : {
          label: '体验模拟接单',
          picture: 'menu/receive-order.png',
          onPress: () => PushToPage('NoviceGuideProgressPage'),
        };
  return <TileGrid columns={3} size={44} tiles={[tile]} />;
};
