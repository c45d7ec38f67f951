/*
 * Runs the academy's lesson page inside the whole app, with a mocked video player whose progress
 * the tests report themselves. Lessons are opened through begin and watched through play, and the
 * outcome is read from two places: the study rows in the app's simulated world, and the seeks and
 * hints the page makes when a lesson is opened again. The steps depend on order, since a film has
 * to load before it is played and the clock has to move on between two reported positions.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {host} from '../../../../standin/host';
import {film} from '../../../../test/film';
import {type App, openApp} from '../../../../test/openApp';
import {GoBack, PushToPage} from '../../../navigation';

// Jest lifts this call above the imports, so the factory has to require the module itself and
// can't use an imported name. The page's player and the film imported here come from the same
// module, which is how the tests steer what the page plays.
jest.mock('react-native-video', () => require('../../../../test/film'));

const DAY = 24 * 3600;
/**
 * Cuts each row down to lesson, seconds and finished, so that a whole history can be compared at
 * once, as in [['5101', 1080, true]].
 */
const studies = (app: App, id = '10001') =>
  app.world.academy_studies
    .filter(({member_id}) => member_id === id)
    .map(({lession_id, seconds, finished}) => [lession_id, seconds, finished]);
/**
 * Spread into the options of openApp, it empties the study rows, so that what a test finds there
 * was written during that test.
 */
const fresh = {world: (world: App['world']) => void (world.academy_studies = [])};
/** Plays from where it stands up to there, a second at a time. */
async function play(app: App, from: number, to: number) {
  // Both ends are included: from 1 to 12 the film reports twelve positions and twelve seconds
  // pass.
  for (let at = from; at <= to; at++) {
    await film.runs(at);
    await app.wait(1);
  }
}
/**
 * Forgets earlier seeks first, so that film.sought holds just those of this opening. The half
 * second at the end gives the page time to react to the loaded film.
 */
async function begin(app: App, id = '5101', params = {}) {
  film.sought = [];
  await app.open('ZurIvLessonDetailPage', {id, ...params});
  await film.loads(30);
  await app.wait(0.5);
}

test('the academy knows how far a lesson was watched, and when it is done', async () => {
  const app = await openApp({as: 'receiver', ...fresh});
  await begin(app);
  await app.tap('开始播放');
  await play(app, 1, 12);
  expect(studies(app)).toEqual([['5101', expect.any(Number), false]]);
  // Twelve seconds were played, but the last report may lag behind, so the test asks for six at
  // least.
  expect(studies(app)[0]![1]).toBeGreaterThanOrEqual(6);
  await film.ends();
  await app.wait(1);
  expect(studies(app)).toEqual([['5101', 1080, true]]);
});

// Each row gives the title, the seconds watched, the seconds until the lesson is opened again, the
// seeks expected then and the hint. After two days the film still jumps to the old place; after
// four it stays at the start and the page only names the place.
test.each([
  ['less than six seconds', 5, 0, [], undefined],
  ['some seconds', 16, 0, [expect.any(Number)], /已从上次观看的位置继续/],
  ['some seconds, two days ago', 16, 2 * DAY, [expect.any(Number)], /已从上次观看的位置继续/],
  ['some seconds, four days ago', 16, 4 * DAY, [], /上次观看到/],
])('whoever has watched %s', async (_, seconds, later, sought, hint) => {
  const app = await openApp({as: 'receiver', ...fresh});
  await begin(app);
  await app.tap('开始播放');
  await play(app, 1, seconds);
  await act(async () => GoBack());
  await app.wait(10);
  // The delay is in seconds and the clock in milliseconds: two days are 172800 seconds, so the
  // clock moves on by 172800000. This shifts the date without firing timers.
  jest.setSystemTime(Date.now() + later * 1000);
  await begin(app);
  expect(film.sought).toEqual(sought);
  if (hint) await app.sees(hint);
  else await app.seesNot(/观看/);
  // Said once.
  await app.wait(6);
  await begin(app);
  await app.seesNot(/上次观看/);
});

test('a lesson that was paused goes on there, and one that was seen to its end begins anew', async () => {
  const app = await openApp({as: 'receiver', ...fresh});
  await begin(app);
  await app.tap('开始播放');
  await play(app, 1, 16);
  await app.tap('显示或隐藏控制栏');
  await app.tap('暂停');
  await app.wait(20);
  await act(async () => GoBack());
  await begin(app);
  await app.sees(/已从上次观看的位置继续/);
  // Playing on beyond the old place and then to the end has to wipe out the place kept at the
  // pause, or the next opening would show a hint.
  await play(app, 20, 29);
  await film.ends();
  await app.wait(10);
  await begin(app);
  await app.seesNot(/上次观看/);
});

test('study belongs to the lesson that plays and to the member who watches', async () => {
  const app = await openApp({as: 'receiver', ...fresh});
  // The academy names a film only with the details of its own lesson.
  const {answer} = app.platform;
  // The function was taken from the platform before the spy replaced it. Calling
  // app.platform.answer in here would call this mock again without end.
  const answering = jest.spyOn(app.platform, 'answer').mockImplementation(request => {
    const given = answer(request);
    if (!/collection_lession_detail/.test(request.path)) return given;
    const whole = JSON.parse(given.text);
    // Only the film of the lesson asked for keeps its video_id. After the switch to 5102 the page
    // can therefore report study only with the details of that lesson.
    for (const film of whole.data.video)
      if (String(film.lession_id) !== request.params?.lession_id) delete film.video_id;
    return {...given, text: JSON.stringify(whole)};
  });
  await begin(app, '5101', {collection_id: '5201'});
  await app.tap('开始播放');
  await play(app, 1, 3);
  await act(async () => void fireEvent.press(app.screen.getByRole('radio', {name: /九支红玫瑰的三种包法/})));
  await film.loads(10);
  await play(app, 1, 8);
  const of = (id: string) => studies(app).find(([lesson]) => lesson === id)?.[1];
  // Three seconds of the first film were played and eight of the second, so a value of 5 or more
  // would mean that the second film was counted for the first lesson.
  expect(of('5101')).toBeLessThan(5);
  expect(of('5102')).toBeGreaterThan(0);
  answering.mockRestore();

  await begin(app, '5105');
  await app.tap('开始播放');
  await play(app, 1, 3);
  // The member changes while the film is under way. The six seconds that follow leave time for a
  // late report, which must not be booked to the new member.
  await act(async () => host.logIn('10007'));
  await app.wait(6);
  expect(studies(app, '10007')).toEqual([]);
});

test('whoever asks for the price of a lesson has not begun to study it', async () => {
  const app = await openApp({as: 'receiver', ...fresh});
  await begin(app, '5106');
  await app.tap(/购买课程/);
  await app.at('ZurIvPayPage');
  expect(studies(app)).toEqual([]);
});

test('a film that cannot be played is asked for anew, with its lesson', async () => {
  const app = await openApp({as: 'receiver', ...fresh});
  await app.open('ZurIvLessonDetailPage', {id: '5106'});
  await film.breaks();
  await app.sees('重新加载');
  expect(app.screen.queryByLabelText('开始播放')).toBeNull();
  // Bought on another phone meanwhile.
  app.world.academy_sales.push({...app.world.academy_sales[0]!, member_id: '10001', kind: 'lession', id: '5106'});
  await app.tap('重新加载');
  await app.sees('已购买');
});

test('a lesson stands among those under way once it was begun, and then among the finished ones', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvMyStudyPage', ...fresh});
  await app.sees('还没有在学的课程');
  // The lesson is opened on top of the study list, so that GoBack returns to the same list, which
  // then has to show the change.
  await act(async () => PushToPage('ZurIvLessonDetailPage', {id: '5101'}));
  await film.loads(30);
  await app.tap('开始播放');
  await act(async () => GoBack());
  await app.sees(/韩式圆形花束/);
  await app.tap(/韩式圆形花束/);
  await film.loads(30);
  await app.tap('开始播放');
  await film.ends();
  await act(async () => GoBack());
  await app.sees('还没有在学的课程');
  await app.tap('结业课程');
  await app.sees(/韩式圆形花束/);
});

test('a reminder says what a day of study takes, and how many there were', async () => {
  // Keeps the study rows the world comes with, unlike the other tests, because the count of days
  // is checked at the end.
  const app = await openApp({as: 'receiver'});
  await app.open('ZurIvLessonDetailPage', {id: '5101', is_remind: '1'});
  await app.sees('观看课程视频后，需进行评论，才算作打卡成功');
  await app.wait(6);
  await app.tap('知道了');
  await app.wait(2);
  await app.sees('已完成第2日打卡任务');
});
