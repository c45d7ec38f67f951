import type {Cents, Shop} from '../members/records';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {goodsLibrary} from '../placing/goods';
import {DAY, now, world} from '../world';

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

/** What a year of the micro-store's service costs. */
export const SERVICE_FEE: Cents = 36500;
/** '0' never opened, '1' in use, '2' expired, '3' ends within a month. */
export function serviceState({nk_service_end: end}: Shop): string {
  if (!end) return '0';
  if (end <= now()) return '2';
  return end - now() < 30 * DAY ? '3' : '1';
}
