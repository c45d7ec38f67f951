import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {goodsLibrary} from '../placing/goods';
import {world} from '../world';

/** What a florist's micro-store sells: its own goods, then those of the platform. */
export const microStoreGoods = (member_id: string) => [
  ...world.nk_goods
    .filter(goods => goods.member_id === member_id)
    .map(({name, price, images}) => ({name, price: yuan(price), image: pictureUrl(images[0] ?? '')})),
  ...goodsLibrary.map(({goods_name, proxy_price, picture}) => ({
    name: goods_name,
    price: proxy_price,
    image: pictureUrl(picture),
  })),
];
