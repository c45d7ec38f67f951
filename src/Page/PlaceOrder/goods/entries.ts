import type {PlaceOrderGoods} from '../../../model/order';
import {readJson, recordsIn} from '../../../util';

export interface GoodsEntry {
  /** Tells the entries of one screen apart; not part of the goods. */
  key: number;
  goods_material: string;
  goods_image: string[];
  /** The same pictures in full size, in goods of an earlier order. */
  goods_image_picture?: string[];
  quantity: number;
  /** The past order or the recommended goods that it was taken from. */
  order_id?: string;
}
let last = 0;
export const newEntry = (own: Partial<GoodsEntry> = {}): GoodsEntry => ({
  goods_material: '',
  goods_image: [],
  quantity: 1,
  ...own,
  key: ++last,
});
/** The entries as goods of an order. */
export const goodsIn = (entries: GoodsEntry[]) => entries.map(({key: _, ...goods}) => goods);
/** An order that was read from a photo has goods without a picture. */
const pictures = (urls: (string | undefined)[] = []) => urls.filter(url => !!url) as string[];
export const entriesOf = (goods?: PlaceOrderGoods): GoodsEntry[] =>
  goods?.goods?.length
    ? goods.goods.map(({quantity, goods_material = '', goods_image, ...rest}) =>
        newEntry({...rest, goods_material, goods_image: pictures(goods_image), quantity: Number(quantity) || 1}),
      )
    : [newEntry()];

/** Other pictures for an entry; those that stay keep their full size. */
export const withPictures = ({goods_image: before, goods_image_picture: large}: GoodsEntry, now: {url: string}[]) => ({
  goods_image: now.map(({url}) => url),
  ...(large && {goods_image_picture: now.map(({url}) => large[before.indexOf(url)] ?? url)}),
});

/** Goods that the member can take over: of a past order, or recommended. */
export interface Offer {
  id: string;
  material: string;
  /** The picture that is taken over, and the one on the card. */
  image: string;
  thumb: string;
  name?: string;
  /** Times ordered. */
  count?: string | number;
  price?: string | number;
}
export interface PastGoods {
  order_id?: string | number;
  goods_material?: string;
  goods_thumb?: string;
  quantity?: string | number;
}
interface Recommended {
  goods_id?: string | number;
  goods_name?: string;
  goods_introduce?: string;
  goods_img?: string;
  goods_img_thumb?: string;
  proxy_price?: string | number;
}
const text = (value: unknown) => String(value ?? '');

export const pastOffers = (data?: PastGoods[]): Offer[] =>
  recordsIn(data).map(({order_id, goods_material, goods_thumb, quantity}) => ({
    id: text(order_id) || '0',
    material: text(goods_material),
    image: text(goods_thumb),
    thumb: text(goods_thumb),
    count: quantity,
  }));
/** The micro-store writes its rows as JSON text. */
export const recommendedOffers = (data: unknown): Offer[] =>
  recordsIn(readJson<Recommended[]>(data, [])).map(row => ({
    id: text(row.goods_id) || '0',
    material: text(row.goods_introduce),
    image: text(row.goods_img),
    thumb: text(row.goods_img_thumb),
    name: text(row.goods_name),
    price: row.proxy_price ?? 0,
  }));

/** The entry is just what the offer says. */
const isFrom = ({goods_material, goods_image}: GoodsEntry, {material, image}: Offer) =>
  goods_material === material && goods_image.length < 2 && (goods_image[0] ?? '') === image;
export const isTaken = (entries: GoodsEntry[], offer: Offer): boolean => entries.some(entry => isFrom(entry, offer));

/**
 * Adds an offer to the goods, or removes it. It replaces blank entries, and a single entry that has no pictures yet.
 */
export function toggleOffer(entries: GoodsEntry[], offer: Offer): GoodsEntry[] {
  if (isTaken(entries, offer)) {
    const others = entries.filter(entry => !isFrom(entry, offer));
    return others.length ? others : [newEntry()];
  }
  const entry = newEntry({order_id: offer.id, goods_material: offer.material, goods_image: pictures([offer.image])});
  const room = entries.find(
    ({goods_image, goods_material}) => !goods_image.length && (entries.length === 1 || !goods_material.trim()),
  );
  return room ? entries.map(each => (each === room ? entry : each)) : [...entries, entry];
}
