/*
 * Shows the parts an order card is built from, stacked in one card, and the row for photos of the
 * finished work. The head and the attachments read the same order object, while goods, price and
 * tags are passed separately.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {FinishedPhotoRow} from '../../src/Component/orders/FinishedPhotoRow';
import {GoodsRows} from '../../src/Component/orders/GoodsRows';
import {OrderAttachments} from '../../src/Component/orders/OrderAttachments';
import {OrderHead} from '../../src/Component/orders/OrderHead';
import {OrderPrice} from '../../src/Component/orders/OrderPrice';
import {OrderTags} from '../../src/Component/orders/OrderTags';
import type {Picture} from '../../src/Component/PictureGrid';
import * as s from '../../src/style';

/**
 * The attachment list mixes a picture and a PDF, so both kinds of file appear.
 */
const order = {
  order_id: '1',
  delivery_date: '2031-02-14 14-16点',
  status_info: '待接单',
  attachment: ['order.png', 'order.pdf'],
};
/**
 * Three goods with a quantity of 1 each, enough to show how several rows stack.
 */
const goods = ['红玫瑰11枝配尤加利，韩式包装', '向日葵6枝配雏菊，牛皮纸包装', '白百合5枝配洋桔梗'].map(
  goods_material => ({
    goods_material,
    quantity: 1,
  }),
);

const Photos = () => {
  // Starts empty, so the row is first seen without photos; what it reports through onChange comes
  // back as its photos.
  const [photos, setPhotos] = useState<Picture[]>([]);
  return (
    <View style={[s.card, s.mh_12]}>
      <FinishedPhotoRow photos={photos} onChange={setPhotos} allowsAlbum caption="正面图" />
    </View>
  );
};

export default [
  {
    title: '订单卡片的组成：时间与状态、商品、标签、价格、附件',
    element: (
      <View style={[s.card, s.gap_12, s.mh_12]}>
        <OrderHead order={order} />
        <GoodsRows
          goods={goods}
          source="抖音小店"
          opensPictures
          labels={<OrderTags texts={['补贴单', '花图审核']} />}
        />
        <OrderPrice amount="168.00" />
        <OrderAttachments order={order} />
      </View>
    ),
  },
  {title: '完工实拍图：先说明用途，再拍照或从相册上传', element: <Photos />},
];
