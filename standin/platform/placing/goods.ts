/*
 * Turns a fixed table of bouquets into one flat library and answers from it: a count with a few
 * pictures for a shop, the categories, and the goods page by page. Places in the table serve as
 * ids, which is how categories and goods agree without a stored key. A row keeps the bare name of
 * its picture until pictureUrl makes an address of it for an answer.
 */
import {done, type HandlersOf, page} from '../answers';
import {pictureUrl} from '../pictures';

/** What florists like to sell: occasion, then name, flowers, price in yuan and picture. */
const occasions: [name: string, goods: [name: string, introduce: string, price: number, picture: string][]][] = [
  [
    '送爱人',
    [
      ['一心一意', '红玫瑰11枝，配尤加利叶，黑色雾面纸', 168, 'rose-red-11'],
      ['长长久久', '红玫瑰19枝，配满天星，牛皮纸', 238, 'rose-red-19'],
      ['天长地久', '红玫瑰33枝，黑纱包装', 368, 'rose-red-33'],
      ['余生是你', '红玫瑰99枝，爱心造型', 899, 'rose-red-99'],
      ['初见', '粉玫瑰11枝，配洋桔梗，粉色欧雅纸', 178, 'rose-pink-11'],
      ['心动', '粉玫瑰19枝，配白色小雏菊', 248, 'rose-pink-19'],
      ['香槟时刻', '香槟玫瑰19枝，配尤加利叶', 258, 'rose-champagne-19'],
      ['白月光', '白玫瑰11枝，配白色洋桔梗', 188, 'rose-white-11'],
      ['蓝色海岸', '蓝色绣球1枝，配白玫瑰9枝', 228, 'hydrangea-blue'],
      ['春日来信', '粉色郁金香15枝，白色雪梨纸', 218, 'tulip-pink-15'],
      ['紫气', '紫色郁金香15枝，配绿叶', 228, 'tulip-purple-15'],
      ['芍药满怀', '粉色芍药9枝，季节限定', 268, 'peony-pink-9'],
    ],
  ],
  [
    '送长辈',
    [
      ['温馨时光', '粉色康乃馨19枝，配满天星', 158, 'carnation-pink-19'],
      ['福寿安康', '红色康乃馨33枝，花篮', 238, 'carnation-red-33'],
      ['百年好合', '白百合6枝，配粉色康乃馨11枝', 198, 'lily-white-6'],
      ['岁岁年年', '粉百合9枝，配绿叶', 228, 'lily-pink-9'],
    ],
  ],
  [
    '生日',
    [
      ['向阳而生', '向日葵6枝，配小雏菊', 148, 'sunflower-6'],
      ['晴天', '向日葵9枝，配黄玫瑰6枝', 198, 'sunflower-9'],
      ['橙意', '橙色非洲菊11枝，配绿叶', 138, 'gerbera-orange-11'],
      ['小确幸', '白色雏菊一束，牛皮纸', 98, 'daisy-white'],
      ['繁星', '满天星大束，多色可选', 128, 'gypsophila-white'],
    ],
  ],
  [
    '开业',
    [
      ['大展宏图', '三层开业花篮，向日葵、百合、玫瑰', 268, 'sunflower-lily-basket'],
      ['鸿运当头', '两层开业花篮，红玫瑰、红色非洲菊', 198, 'gerbera-red-basket'],
    ],
  ],
];
/**
 * The third bouquet of the second occasion gets 8100 + 1 * 100 + 2, so goods_id '8202' and cat_id
 * '2'. A new row shifts the ids behind it in its occasion, and a hundred and first would share its
 * id with the next occasion's first.
 */
export const goodsLibrary = occasions.flatMap(([, rows], occasion) =>
  rows.map(([goods_name, goods_introduce, price, picture], at) => ({
    goods_id: String(8100 + occasion * 100 + at),
    cat_id: String(occasion + 1),
    goods_name,
    goods_introduce,
    picture: `flowers/${picture}`,
    proxy_price: price.toFixed(2),
  })),
);

/** What a micro-store has on sale: the whole library. */
export const goodsOnSale = (nkShopId: number) => ({
  nk_goods_count: String(nkShopId ? goodsLibrary.length : 0),
  nk_goods_img: nkShopId
    ? goodsLibrary.slice(nkShopId % 5, (nkShopId % 5) + 4).map(({picture}) => pictureUrl(picture))
    : [],
});

/** The goods library of the micro-store; its answers are JSON text within JSON. */
export const goodsHandlers: HandlersOf = {
  // The ids count from 1 as in goodsLibrary; get_all_goods finds nothing for a category if the two
  // drift apart.
  get_category: () => done(JSON.stringify(occasions.map(([cat_name], at) => ({cat_id: String(at + 1), cat_name})))),
  get_all_goods(call) {
    const wanted = call.text('cat_id');
    // An empty text, '0' or anything that is no number asks for the whole library.
    const found = goodsLibrary.filter(({cat_id}) => !Number(wanted) || cat_id === wanted);
    const row = ({picture, ...rest}: (typeof goodsLibrary)[number]) => ({
      ...rest,
      goods_img: pictureUrl(picture),
      goods_img_thumb: pictureUrl(picture),
    });
    return done(JSON.stringify(page(call, found, row).list));
  },
};
