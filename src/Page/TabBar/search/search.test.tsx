/*
 * Plays the search through the running app, from the page of search words to the results and back,
 * against a simulated platform. Each test opens its own app, types or taps, and checks route and
 * texts. The history tests first make real searches, since those fill the list they look at.
 */
import {fireEvent} from '@testing-library/react-native';
import {type App, openApp} from '../../../../test/openApp';

/**
 * The first page's input is found by this text, which `open` passes in as `toSearch`; the input of
 * the result page is found by FIELD.
 */
const PLACEHOLDER = '春日花礼';
const FIELD = '请输入店铺名/花材名/课程名等';
const submit = async (app: App) => {
  fireEvent(app.screen.getByPlaceholderText(FIELD), 'submitEditing');
  await app.settle();
};
/** Two taps within half a second count as one. */
const tap = async (app: App, text: string) => {
  // Waiting before the press lets calls follow one another without pauses of their own.
  await app.wait(1);
  await app.press(text);
};
const open = () => openApp({as: 'receiver', route: 'Selectkeywords', params: {toSearch: PLACEHOLDER}});

test('one word finds shops, goods and lessons; each row opens its own page', async () => {
  const app = await open();
  await app.type(PLACEHOLDER, ' 花 ');
  await tap(app, '搜索');
  await app.at('GlobalSearchResultPage');
  await app.sees('苔与云雀花店');
  await tap(app, 'Zinquo商城');
  await app.sees('A级 10枝 · 南坡木槿花仓');
  await tap(app, 'Zinquo学院');
  await tap(app, '九支红玫瑰的三种包法');
  await app.at('ZurIvLessonDetailPage');
});

test('a new word searches on; nothing found and a failure leave a way out', async () => {
  const app = await open();
  await tap(app, '附近花店');
  await app.at('GlobalSearchResultPage');
  await app.sees('苔与云雀花店');
  // Spaces alone count as no keyword and bring the prompt.
  await app.type(FIELD, '  ');
  await submit(app);
  await app.sees('请输入关键词');
  // Inner spaces are dropped as well: '纸 鸢 三月' is searched, and shown in the field, as '纸鸢三月'.
  await app.type(FIELD, '纸 鸢 三月');
  await submit(app);
  await app.sees('纸鸢三月花礼');
  expect(app.screen.getByDisplayValue('纸鸢三月')).toBeTruthy();
  // A failed search must show its message and still leave the earlier results standing.
  app.platform.weather.mode = 'failing';
  await submit(app);
  await app.sees('数据请求失败');
  await app.sees('纸鸢三月花礼');
  app.platform.weather.mode = 'fine';
  await app.type(FIELD, '不存在');
  await submit(app);
  await tap(app, '查看其它花店');
  await app.at('FindShopPage');
});

test('searches are kept, told apart by member, and deleted only when that is confirmed', async () => {
  const app = await open();
  // Seven words for six visible places.
  const words = ['玫瑰', '百合', '绣球', '向日葵', '郁金香', '康乃馨', '满天星'];
  for (const word of words) {
    await app.type(PLACEHOLDER, word);
    await tap(app, '搜索');
    await app.at('GlobalSearchResultPage');
    // Leaves the result page, so that the next round finds the first input again.
    await tap(app, '取消');
    await app.at('Selectkeywords');
  }
  // The newest six, the first one behind the arrow.
  await app.sees('满天星');
  expect(app.screen.queryByLabelText('玫瑰')).toBeNull();
  await tap(app, '展开更多历史');
  await app.sees('玫瑰');

  await tap(app, '删除搜索历史');
  await tap(app, '删除百合');
  await app.sees('确认删除"百合"');
  // Backing out of the question must leave the word in place.
  await tap(app, '取消');
  expect(app.screen.getByLabelText('删除百合')).toBeTruthy();
  await tap(app, '删除百合');
  await tap(app, '确定');
  await app.seesNot('百合');
  await tap(app, '全部删除');
  await tap(app, '确定');
  await app.seesNot('搜索历史');
  await app.sees('热门搜索');

  // Gives the first member a kept search again; without it, the other member's empty history would
  // prove nothing.
  await tap(app, '附近花店');
  const other = await openApp({as: 'releaser', route: 'Selectkeywords', again: true});
  await other.sees('热门搜索');
  await other.seesNot('搜索历史');
});

test('who logs in on the way finds their own searches, not those of the visitor', async () => {
  const app = await openApp({route: 'Selectkeywords'});
  await tap(app, '附近花店');
  await tap(app, '取消');
  await app.sees('搜索历史');
  app.host.logIn('10001');
  await app.wait(1);
  // The page was not reopened, so the list itself has to follow the login.
  expect(app.route).toBe('Selectkeywords');
  await app.seesNot('搜索历史');
});
