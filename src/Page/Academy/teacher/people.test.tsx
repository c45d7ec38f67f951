/*
 * Runs the academy's social features through the whole app. The first test is one long story told
 * by two accounts in turn: a member follows, likes, comments and rates, the florist reads and
 * replies, and the member finds the reply. Each step builds on what the earlier ones left behind,
 * so their order matters. The second is a table of messages and the page that each must open.
 */
import {openApp} from '../../../../test/openApp';
import type {RouteName} from '../../../navigation';

test('a follow, a like, a comment and a rating reach the florist, who answers', async () => {
  let app = await openApp({
    as: 'releaser',
    route: 'ZurIvTeacherPage',
    params: {memberId: '10005'},
    // Starting without notices makes the badge counts further down exact: they come from this
    // test's own actions alone.
    world: world => {
      world.academy_notices = [];
    },
  });
  // A text's children may be nested pieces, such as a number beside a word, so they are flattened
  // and joined into one string per element.
  const texts = (text: string | RegExp) =>
    app.screen.queryAllByText(text).map(({props: {children}}) => [children].flat(9).join(''));
  await app.tap('关注');
  await app.sees('关注成功');
  // Every screen knows: the hall, where two others were followed before, and the lesson.
  await app.open('ZurIvFamousTeacherPage');
  await app.sees('林栀遥');
  expect(texts('已关注')).toHaveLength(3);
  await app.open('ZurIvLessonDetailPage', {id: '5105'});
  await app.sees('已关注');
  await app.sees('4 粉丝 · 6 课程');

  await app.tap('点赞');
  // With this member's token the comment and the rating go straight to the platform, without
  // typing them on a screen.
  const {hy_token: token} = app.platform.loginRecord('10002');
  const words = {item_id: '5105', type: 1, content: '配叶终于分清了'};
  app.platform.answer({kind: 'academy', path: 'hy_comment_comment', params: words, token});
  const rating = {item_id: '5105', type: 1, star_level: 4, content: '讲得很慢，跟得上'};
  app.platform.answer({kind: 'academy', path: 'hy_index_evaluate_add_evaluate', params: rating, token});

  app = await openApp({as: 'florist', again: true, route: 'ZurIvMessagePage'});
  await app.sees('「纸鸢三月」关注了您');
  // What is on show has been read; the other tabs have one each.
  expect(texts('1')).toHaveLength(3);
  await app.tap('讨论');
  await app.tap('回复纸鸢三月');
  await app.type('请输入您的回复内容…', '多练就熟了');
  await app.tap('回复');
  await app.sees('回复成功');
  await app.tap('点赞');
  await app.sees('点赞了你的课程');
  await app.tap('课程评价');
  await app.sees('讲得很慢，跟得上');
  await app.sees('评价了你的课程');
  // The three tabs that had a badge have each been opened by now, so none is left.
  expect(texts('1')).toHaveLength(0);

  app = await openApp({as: 'releaser', again: true, route: 'ZurIvMessagePage', params: {pageType: 1}});
  await app.sees('多练就熟了');
});

test.each<[string, {pageType: 0 | 1 | 2}, string | RegExp, RouteName]>([
  ['words about a post', {pageType: 1}, '这个配色太适合秋天了', 'ZurIvFindDetailPage'],
  ['words about an article', {pageType: 1}, '收藏了，夏天最怕绣球蔫头', 'ZurIvTeacherSpecialPage'],
  ['a like of a lesson', {pageType: 2}, /韩式圆形花束/, 'ZurIvLessonDetailPage'],
  ['a sale', {pageType: 0}, /^「抱抱桶：小桶也有大体量」售出/, 'ZurIvMyIncomePage'],
  ['a lesson in the news', {pageType: 0}, /登上了本周热门榜/, 'ZurIvLessonDetailPage'],
])('a message opens what it speaks of: %s', async (_, params, text, route) => {
  const app = await openApp({as: 'florist', route: 'ZurIvMessagePage', params});
  await app.tap(text);
  // Only `pageType` 0 is falsy: its messages need a second tap on the details link, while the
  // other kinds open their page at once.
  if (!params.pageType) await app.tap(/查看详情/);
  await app.at(route);
});
