/*
 * Checks how goods entries are filled from offers, first on the plain functions and then through
 * the opened OrderGoodsInfoPage. The first test feeds the list that toggleOffer returns into its
 * next calls, so its steps build on each other. The other two tap by visible text and look at what
 * reached the callback or which request went out.
 */
import {type App, openApp} from '../../../../test/openApp';
import type {PlaceOrderGoods} from '../../../model/order';
import {entriesOf, isTaken, newEntry, type Offer, toggleOffer} from './entries';

const offer = (id: string): Offer => ({id, material: `花${id}`, image: `${id}.png`, thumb: `${id}.png`});
const texts = (entries: ReturnType<typeof entriesOf>) => entries.map(({goods_material}) => goods_material);

test('an offer takes the place of an entry without pictures, and leaves alone what is not from it', () => {
  const [rose, lily] = [offer('1'), offer('2')];
  let entries = toggleOffer(entriesOf(), rose);
  expect(texts(entries)).toEqual(['花1']);
  entries = toggleOffer(entries, lily);
  expect(texts(entries)).toEqual(['花1', '花2']);
  // Written by hand, and taken over but changed since.
  const own = newEntry({goods_material: '自己写的', goods_image: ['x.png']});
  const changed = {...entries[0]!, key: -1, goods_image: ['1.png', 'more.png']};
  // The list is now rose, lily, own, changed. Rose alone equals the offer in both text and
  // picture; changed has two pictures, so isFrom refuses it and 花1 stays at the end.
  entries = toggleOffer([...entries, own, changed], rose);
  expect(texts(entries)).toEqual(['花2', '自己写的', '花1']);
  expect([isTaken(entries, rose), isTaken(entries, lily)]).toEqual([false, true]);
  // Taking out the last entry leaves one blank entry, not an empty list.
  expect(texts(toggleOffer([entries[0]!], lily))).toEqual(['']);
  // Added for it just now.
  expect(texts(toggleOffer([own, newEntry()], rose))).toEqual(['自己写的', '花1']);
  // Ordered by photo back then: its goods still need a picture.
  const bare = {...lily, image: '', thumb: ''};
  // The empty image is filtered out of the entry, and isFrom reads a missing picture as '', so
  // bare counts as taken while lily, with 2.png, does not.
  const taken = toggleOffer(entriesOf(), bare);
  expect(taken).toMatchObject([{goods_material: '花2', goods_image: []}]);
  expect([isTaken(taken, bare), isTaken(taken, lily)]).toEqual([true, false]);
});

const tap = async (app: App, text: string | RegExp) => {
  await app.wait(1);
  await app.press(text);
};

test('entries by hand and from both lists become one record of goods', async () => {
  let given: [PlaceOrderGoods, boolean] | undefined;
  const callback = (...goods: NonNullable<typeof given>) => {
    given = goods;
  };
  const app = await openApp({as: 'releaser', route: 'OrderGoodsInfoPage', params: {callback}});
  await app.settle(300);
  await tap(app, '确定');
  await app.sees('请填写商品描述');
  await tap(app, '+添加商品');
  await app.sees('请完善商品描述');
  await app.type(/^花材、数量/, '一束花');
  await tap(app, '确定');
  await app.sees('请上传图片');
  // The single entry has text but no picture, so the offer replaces it, 一束花 included. Raised to 2,
  // it gives 3 together with the 1 of the second offer.
  await tap(app, /^选择粉玫瑰19枝/);
  await tap(app, '增加商品数量');
  await tap(app, '智能推荐');
  await app.settle(300);
  await tap(app, '送长辈');
  await app.settle(300);
  await tap(app, '选择温馨时光');
  await app.sees('商品描述2');
  await tap(app, '确定');
  const [goods, addShop] = given!;
  expect(addShop).toBe(false);
  expect(goods).toMatchObject({quantity: 3, goods_image: [expect.any(String), expect.any(String)]});
  expect(goods.goods_material[1]).toBe('粉色康乃馨19枝，配满天星');
  expect(goods.goods[0]).toEqual(expect.not.objectContaining({key: expect.anything()}));
});

test('a tap on the chosen category asks for its goods anew', async () => {
  const app = await openApp({as: 'releaser', route: 'OrderGoodsInfoPage', params: {shopMsg: 2}});
  await app.settle(300);
  await tap(app, '送长辈');
  // Calls made before this point do not count for the expectation below.
  const asked = jest.spyOn(app.platform, 'answer');
  await tap(app, '送长辈');
  expect(asked).toHaveBeenCalledWith(expect.objectContaining({path: 'get_all_goods'}));
  asked.mockRestore();
});
