import type {ReactNode} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {zq_image_default_url} from '../../host/images';
import {isPickUp, type Order, type OrderGoods} from '../../model/order';
import * as s from '../../style';
import {PlaceholderImage} from '../PlaceholderImage';
import {Touch} from '../Touch';

interface Props {
  goods: OrderGoods;
  /** Where the order comes from, written over the picture. */
  source?: string;
  /** Says in front of the goods whether this order is delivered or picked up. */
  way?: Pick<Order, 'deliver_type'>;
  /** Larger print. */
  multiple?: number;
  /** Side of the picture. */
  size?: number;
  /** Goods without a picture leave their place empty. */
  plain?: boolean;
  /** All that is to be made stands there, however long. */
  whole?: boolean;
  /** The order is over for this shop. */
  dull?: boolean;
  /** Tapping the picture. */
  onPicture?: () => void;
  /** Below the description: tags. */
  children?: ReactNode;
}

/** What is to be made: picture, flowers and wrapping, and how many. */
export const GoodsRow = (props: Props) => {
  const {goods, source, way, multiple: m = 1, size = 50, plain, whole, dull, onPicture, children} = props;
  const side = size * m;
  const url = goods.goods_image?.[0] || (plain ? '' : zq_image_default_url);
  const look = [styles.picture, {width: side, height: side}];
  const picture = (
    <>
      {!!url && <PlaceholderImage url={url} style={{width: side, height: side}} />}
      {!!source && (
        <Text numberOfLines={1} style={[s.fs_10, s.c_w, s.ta_c, styles.source]}>
          {source}
        </Text>
      )}
    </>
  );
  return (
    <View style={[s.flexRow, s.gap_8]}>
      {onPicture ? (
        <Touch label={`查看商品图片${source ? `，${source}` : ''}`} role="imagebutton" onPress={onPicture} style={look}>
          {picture}
        </Touch>
      ) : (
        <View style={look}>{picture}</View>
      )}
      <View style={[s.flex1, s.gap_4]}>
        <Text numberOfLines={whole ? undefined : 2} style={[s.c_3, {fontSize: 14 * m, lineHeight: 21 * m}]}>
          {way && <WayWord order={way} multiple={m} />}
          {way && ' '}
          {String(goods.goods_material ?? '').trim()}
        </Text>
        {children}
      </View>
      <Text style={[s.fw_m, dull ? s.c_3 : s.c_t, {fontSize: 14 * m, lineHeight: 21 * m}]}>x{goods.quantity ?? 1}</Text>
    </View>
  );
};

const WayWord = ({order, multiple: m}: {order: Pick<Order, 'deliver_type'>; multiple: number}) => (
  <Text style={[s.fw_m, {fontSize: 12 * m, color: isPickUp(order) ? s.hyStyleColor : s.colorTheme}]}>
    {isPickUp(order) ? '自提' : '配送'}
  </Text>
);

const styles = StyleSheet.create({
  picture: {borderRadius: 8, overflow: 'hidden', backgroundColor: s.colorBg},
  source: {position: 'absolute', left: 0, right: 0, bottom: 0, lineHeight: 15, backgroundColor: 'rgba(0,0,0,0.5)'},
});
