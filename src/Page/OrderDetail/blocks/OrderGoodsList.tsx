/*
 * Lists the goods of one order as rows of one size and gives a row a picture handler when it has
 * pictures.
 */
import {View} from 'react-native';
import {showPictures} from '../../../Component/ImagePagerModal';
import {GoodsRow} from '../../../Component/orders/GoodsRow';
import * as s from '../../../style';
import {recordsIn, textsIn} from '../../../util';
import type {DetailOrder} from '../records';

/** All goods of an order. A picture shows its row's pictures in full. */
export const OrderGoodsList = ({order}: {order: DetailOrder}) => {
  return (
    <View style={s.gap_12}>
      {recordsIn(order.goods_arr).map((goods, at) => {
        // The viewer takes objects with a `url`, so the texts are wrapped here. Goods with three
        // pictures open those three; goods without any get no handler.
        const pictures = textsIn(goods.goods_image_picture).map(url => ({url}));
        return (
          <GoodsRow
            key={at}
            goods={goods}
            source={order.order_source_str}
            size={62}
            plain
            whole
            onPicture={pictures.length ? () => showPictures(pictures) : undefined}
          />
        );
      })}
    </View>
  );
};
