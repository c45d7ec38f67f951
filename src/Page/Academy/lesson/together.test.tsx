/*
 * Plays through what several people do around one lesson: comments and answers, ratings with the
 * day of study, and the handing over of a lesson between florist and school. A test that needs a
 * second person opens the app once more with `again`, which keeps the world as the first one left
 * it. The screen is checked for what that person may see and do, and `app.world` for what was
 * really stored.
 */
import {film} from '../../../../test/film';
import {type App, openApp} from '../../../../test/openApp';
import {isIOS} from '../../../style/sizes';

jest.mock('react-native-video', () => require('../../../../test/film'));

const lesson = (app: App, id: string) => app.world.lessons.find(({lession_id}) => lession_id === id)!;
const says = async (app: App, field: string, text: string) => {
  await app.type(field, text);
  await app.wait(0.6);
  await app.submit(field);
};
/**
 * Opens the lesson anew, so the comments come from the platform and not from an earlier page.
 */
const talk = async (app: App, id = '5105') => {
  await app.open('ZurIvLessonDetailPage', {id});
  await app.tap('讨论');
};

test('what one member says, another answers, likes and cannot take back', async () => {
  const learner = await openApp({as: 'receiver'});
  await learner.open('ZurIvLessonDetailPage', {id: '5105'});
  await learner.tap('说点什么...');
  // The box belongs to that tab.
  await learner.tap('讨论');
  await says(learner, '说点什么...', '  叶材的名字终于记住了  ');
  await learner.sees('评论成功');
  await learner.sees('叶材的名字终于记住了');

  const other = await openApp({as: 'buyer', again: true});
  await talk(other);
  await other.tap('回复苔与云雀');
  await says(other, '回复苔与云雀', '我也是，做了卡片');
  await other.sees('我也是，做了卡片');
  await other.tap('点赞评论');
  await other.sees('1');
  // One button for two texts: the buyer can delete the own answer but not the comment above it.
  expect(other.screen.queryAllByText('删除')).toHaveLength(1);

  const back = await openApp({as: 'receiver', again: true});
  await talk(back);
  await back.sees('我也是，做了卡片');
  // The like came from the other member, so it must not look like this one's own.
  expect(back.screen.getByLabelText(/^点赞评论/).props.accessibilityState.selected).toBe(false);
  expect(back.screen.queryAllByText('删除')).toHaveLength(1);
  await back.tap('删除');
  await back.tap('确定');
  await back.seesNot('叶材的名字终于记住了');
  // Deleting the comment takes the other member's answer with it, so nothing is left for the
  // lesson.
  expect(back.world.academy_words.filter(({id}) => id === '5105')).toEqual([]);
});

test('an answer to an answer stands below the comment, and its author can take it back', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvMessagePage', params: {pageType: 1}});
  await app.tap('回复林栀遥');
  await app.type('请输入您的回复内容…', '谢谢老师，继续练');
  await app.tap('回复');
  await app.sees('回复成功');
  await talk(app, '5101');
  // The answer is folded away at first and has to be unfolded before it can be seen.
  await app.tap('查看全部评论');
  await app.sees('谢谢老师，继续练');
  // The comment above is the member's own too.
  expect(app.screen.queryAllByText('删除')).toHaveLength(2);
});

// Both rows lose the reply's answer; they differ in whether the platform received it. The count
// includes the same words said earlier: 2 if the reply was stored, 1 if not.
test.each([
  ['the answer of the servers', true, '回复成功', 2],
  ['the reply itself', false, '回复失败', 1],
])('a reply from the messages on a bad line is told as it is, when it loses %s', async (_, arrives, told, count) => {
  const app = await openApp({as: 'receiver', route: 'ZurIvMessagePage', params: {pageType: 1}});
  const content = '谢谢老师';
  // Taken before the spy is set, so the mock below can still reach the real platform.
  const {answer} = app.platform;
  // The same words were said there before: they prove nothing.
  const {id: item_id, reply_id} = app.world.academy_notices.find(one => one.member_id === '10001' && one.reply_id)!;
  const {hy_token: token} = app.platform.loginRecord('10001');
  answer({kind: 'academy', path: 'hy_comment_comment', params: {item_id, reply_id, content, type: 1}, token});
  const said = () => app.world.academy_words.filter(({member_id, text}) => member_id === '10001' && text === content);
  expect(said()).toHaveLength(1);
  const line = jest.spyOn(app.platform, 'answer').mockImplementation(request => {
    const isReply = request.path.endsWith('hy_comment_comment');
    // A reply that does not arrive is not handed to the platform at all, so nothing is stored. One
    // that arrives is stored, but the next line still reports a failure to the app. Other requests
    // pass unchanged.
    const given = isReply && !arrives ? undefined : answer(request);
    return isReply || !given ? {ok: false, text: ''} : given;
  });
  await app.tap('回复林栀遥');
  await app.type('请输入您的回复内容…', content);
  await app.tap('回复');
  await app.sees(told);
  line.mockRestore();
  expect(said()).toHaveLength(count);
});

test('who answers where most answers are folded away reads the own one', async () => {
  const app = await openApp({as: 'buyer'});
  await talk(app, '5101');
  await app.sees('查看全部评论');
  await app.tap('回复苔与云雀');
  await says(app, '回复苔与云雀', '明天就练');
  // Seen without unfolding, although the comments were folded before the answer was written.
  await app.sees('明天就练');
});

test('a visitor who logs in to say something says it at once, and the lesson plays on', async () => {
  const app = await openApp({route: 'ZurIvLessonDetailPage', params: {id: '5106'}});
  await film.loads(10);
  await app.tap('开始播放');
  await film.runs(4);
  await app.tap('讨论');
  // Decides who the login yields: tapping the box as a visitor logs in as 10007, and the text can
  // be typed straight after.
  app.host.outcomes.login = '10007';
  await app.tap('说点什么...');
  await says(app, '说点什么...', '老师讲得真细');
  await app.sees('老师讲得真细');
  // Logging in must neither stop the film nor leave it paused.
  expect(film.told.paused).toBe(false);
});

test('who has seen enough rates once, and that completes the day of study', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvLessonDetailPage', params: {id: '5105'}});
  await film.loads(30);
  await app.tap('开始播放');
  await film.runs(14);
  // 14 of 30 is less than half, too early to ask for a rating. The next 16 bring the film to its
  // end.
  expect(app.screen.queryByText('学习感受如何？')).toBeNull();
  await film.runs(16);
  await app.wait(6);
  await app.tap('4星');
  // Sent with stars alone this leads to the box for words; the rating stored at the end holds
  // both.
  await app.tap('发布');
  await app.sees('留下您的宝贵评价，更能够激励创作者输出更精彩的内容。');
  await app.type(/留下您的宝贵评价/, '很清楚');
  await app.tap('发布');
  await app.sees('评价成功');
  await app.sees('已完成第3日打卡任务');
  await app.tap('继续学习');
  await app.seesNot('学习感受如何？');
  expect(app.world.course_ratings.filter(({id}) => id === '5105')).toMatchObject([{stars: 4, text: '很清楚'}]);
});

test('who rates among all ratings finds the own one there afterwards; an iPhone closes them meanwhile', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvLessonDetailPage', params: {id: '5101'}});
  await film.loads(30);
  await app.tap('开始播放');
  await app.tap('讨论');
  await film.runs(16);
  await app.tap(/人已评分$/);
  await app.tap('4星，力荐');
  await app.wait(1);
  await app.sees('发布');
  // An iPhone closes the list while the rating is written, so the title is gone there; elsewhere
  // it stays behind. After the rating the list must be there on both, with the new entry in it.
  expect(app.screen.queryAllByText('全部评分')).toHaveLength(isIOS() ? 0 : 1);
  await app.type(/留下您的宝贵评价/, '很清楚');
  await app.tap('发布');
  await app.tap('继续学习');
  await app.sees('全部评分');
  await app.sees('很清楚');
});

test('who rates in the large player completes the day of study too', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvLessonDetailPage', params: {id: '5105'}});
  await film.loads(30);
  await app.tap('开始播放');
  await film.runs(16);
  await app.tap('全屏');
  await app.at('ZurIvPlayVideoPage');
  await film.loads(30);
  // The film is loaded again in the large player, and the question appears there, on top of what
  // was watched in the small one.
  await film.runs(17);
  await app.tap('4星');
  await app.wait(0.5);
  await app.type(/留下您的宝贵评价/, '很清楚');
  await app.tap('发布');
  await app.sees('评价成功');
  await app.tap('返回');
  // The rating is confirmed in the large player, but the finished day is told on the lesson page
  // after going back.
  await app.sees('已完成第3日打卡任务');
});

test('a florist takes a lesson off the shelf, passes it to the school, and the school gives it back', async () => {
  // `ok` is the button of the question that follows; an empty one means that the action asks
  // nothing, as when a lesson is put back on the shelf.
  const operate = async (app: App, what: string, ok = '确认') => {
    await app.tap('更多');
    await app.tap(what);
    await app.wait(1);
    if (ok) await app.tap(ok);
    await app.wait(1);
  };
  const florist = await openApp({as: 'florist', route: 'ZurIvLessonDetailPage', params: {id: '5106'}});
  await operate(florist, '下架');
  expect(lesson(florist, '5106').is_sale).toBe(false);
  await operate(florist, '上架', '');
  expect(lesson(florist, '5106').is_sale).toBe(true);
  await operate(florist, '转移', '确定');
  expect(lesson(florist, '5106').org_id).toBe('501');
  // The lesson now belongs to the school, so the florist loses the menu, though not the
  // authorship.
  await florist.seesNot('更多');
  // It is still the florist's work.
  for (const offer of [/购买课程/, '举报']) await florist.seesNot(offer);

  const school = await openApp({as: 'school', route: 'ZurIvLessonDetailPage', params: {id: '5106'}, again: true});
  await operate(school, '下架');
  await operate(school, '转移', '确定');
  // Giving it back clears the school; `member_id` is the florist as author.
  expect(lesson(school, '5106')).toMatchObject({org_id: '', member_id: '10005'});
  await school.wait(1);
  // The lesson was taken off the shelf before it was given back, so the school can no longer stay
  // on its page.
  expect(school.route).toBe('TabBarPage');
  // One that is public stays in sight, with others of its kind.
  lesson(school, '5108').org_id = '501';
  await school.open('ZurIvLessonDetailPage', {id: '5108'});
  await operate(school, '转移', '确定');
  await school.sees(/开业花篮：/);

  const back = await openApp({as: 'florist', route: 'ZurIvMessagePage', again: true});
  await back.sees(/^「青穗花艺学堂」将「新娘手捧花：瀑布形与自然系」转回给您/);
  await back.sees('「青穗花艺学堂」下架了「新娘手捧花：瀑布形与自然系」');
  // The florist hears of what the school did, but gets no message about the own action.
  await back.seesNot(/^「林栀遥」下架了/);
});

test('a lesson that was refused is neither shared nor put on the shelf, and a deleted collection is left', async () => {
  const app = await openApp({as: 'florist', route: 'ZurIvLessonDetailPage', params: {id: '5112'}});
  await app.tap('更多');
  await app.sees('删除');
  // The menu opens for the author, but without the ways to share.
  await app.seesNot('微信');
  await app.tap('上架');
  await app.sees('课程审核通过后才能上架');
  await app.open('ZurIvCollectLessonDetailPage', {collection_id: '5201'});
  await app.tap('更多');
  await app.tap('删除');
  await app.wait(1);
  await app.tap('确认');
  await app.sees('删除成功');
  await app.wait(2);
  // The page of a deleted collection closes by itself, a moment after the message.
  expect(app.route).toBe('TabBarPage');
});
