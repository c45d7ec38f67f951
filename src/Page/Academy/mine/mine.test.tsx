/*
 * Plays a shop's visit through the whole app against a test world: it collects and watches a
 * lesson, then checks the counts on its own page and the list of collected lessons.
 */
import {film} from '../../../../test/film';
import {openApp} from '../../../../test/openApp';

jest.mock('react-native-video', () => require('../../../../test/film'));

test('what a shop keeps and studies counts on its own page when it comes back', async () => {
  const app = await openApp({
    as: 'receiver',
    tabs: true,
    // Emptied first, so that both counts start from a certain 0.
    world: world => {
      world.course_marks = [];
      world.academy_studies = [];
    },
  });
  await app.wait(2);
  await app.press('我的');
  await app.sees('我的收藏');
  /** The number above a word. */
  const count = (word: string) => {
    // Joins each text's children into one string; the number is the text just before the word's
    // last occurrence. A missing word gives NaN, which fails the comparison.
    const texts = app.screen.queryAllByText(/./).map(({props: {children}}) => [children].flat().join(''));
    return Number(texts[texts.lastIndexOf(word) - 1]);
  };
  expect([count('我的收藏'), count('我学习过')]).toEqual([0, 0]);
  await app.open('ZurIvLessonDetailPage', {id: '5105'});
  await app.tap('收藏');
  await app.sees('收藏成功');
  await film.loads(30);
  await app.tap('开始播放');
  await film.runs(9);
  await app.tap('返回');
  await app.wait(1);
  expect([count('我的收藏'), count('我学习过')]).toEqual([1, 1]);

  // What has left the shelf stays with whoever has bought it.
  app.world.lessons.find(({lession_id}) => lession_id === '5105')!.is_sale = false;
  await app.open('ZurIvMyCollectPage');
  await app.sees(/^暂无.*收藏~$/);
  const [sale] = app.world.academy_sales;
  // Copies an existing sale to keep its other fields, changing only buyer and lesson.
  app.world.academy_sales.push({...sale!, member_id: '10001', kind: 'lession', id: '5105'});
  await app.open('ZurIvMyCollectPage');
  await app.sees('插花基础');
});
