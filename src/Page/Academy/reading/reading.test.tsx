/*
 * Checks the script that cuts an article on hand-made elements, then walks through the app as a
 * member: reading, liking, live classes, reminders and the search for help. Each walk opens an app
 * of its own and checks what the screen shows, in places also what app.world has stored. Within a
 * walk the steps build on one another, so their order matters.
 */
import {act} from '@testing-library/react-native';
import {openApp, settle} from '../../../../test/openApp';
import {webViews} from '../../../../test/webView';
import {EventName_ReceivePush, emit} from '../../../host/events';
import {CUT_PAGE} from './htmlBlocks';

/**
 * The few properties of a page element that CUT_PAGE needs here; without href none of them counts
 * as a link itself.
 */
interface Element {
  innerText: string;
  src?: string;
  offsetWidth?: number;
  offsetHeight?: number;
  querySelectorAll(): Element[];
}
const picture = (name: string, width = 300, height = 150): Element => ({
  innerText: '',
  src: name,
  offsetWidth: width,
  offsetHeight: height,
  querySelectorAll: () => [],
});
/**
 * The same pictures answer the search for 'img' and the one for 'a'. As links they drop out,
 * because their innerText is empty.
 */
const text = (innerText: string, ...pictures: Element[]): Element => ({innerText, querySelectorAll: () => pictures});
const img = (...names: string[]) => ({type: 'img', imgs: names.map(src => ({width: 300, height: 150, src}))});
const words = (content: string) => ({type: 'text', content});

// A text needs more than 3 letters after trimming: ' 花束。 ' keeps 3 and yields nothing, ' 花束包装'
// keeps 4 and becomes a block.
test.each<[string, Element[], object[] | undefined]>([
  ['an empty page', [], undefined],
  ['three letters', [text(' 花束。 ')], undefined],
  ['four letters', [text(' 花束包装\n')], [words('花束包装')]],
  ['a paragraph with pictures', [text('两张图片', picture('a'), picture('b'))], [words('两张图片'), img('a', 'b')]],
  ['a picture with a short word', [text('图', picture('a'))], [img('a')]],
  [
    'a picture by itself, between texts',
    [text('前面的话'), picture('a'), text('后面的话')],
    [words('前面的话'), img('a'), words('后面的话')],
  ],
])('%s is cut into its blocks', async (_, children, blocks) => {
  const tell = jest.fn();
  new Function(`return ${CUT_PAGE}`)()({body: {children}}, tell);
  // CUT_PAGE reads the page in a timer of 100 ms, so nothing has been told before that.
  await settle(100);
  expect(tell.mock.calls.map(([told]) => JSON.parse(told))).toEqual(blocks ? [blocks] : []);
});

test('an article is read, kept and talked about, and nothing of it runs', async () => {
  const callback = jest.fn();
  const app = await openApp({as: 'receiver', route: 'ZurIvTeacherSpecialPage', params: {id: '5501', callback}});
  await app.sees('评论(1)');
  const page = webViews.at(-1)!;
  const {html} = page.props.source as {html: string};
  expect(html).toContain('三步醒花');
  expect(html).not.toMatch(/<script|onclick|onerror/);
  const say = (data: string) => act(async () => page.props.onMessage?.({nativeEvent: {data}} as never));
  // Text that is no JSON yields no blocks, so the hidden page stays and the next message still
  // counts.
  await say('nonsense');
  await say(
    JSON.stringify([
      words('斜剪 3 厘米'),
      words('季节\t换水\n夏天\t每天'),
      {type: 'film'},
      img('https://a/b.png'),
      {
        ...words('先看这节课，别点这里'),
        links: [
          {text: '这节课', url: 'zinquo://ZurIvLessonDetailPage?id=5107'},
          {text: '这里', url: 'javascript:alert(1)'},
        ],
      },
    ]),
  );
  // A refused address stays plain text within its sentence, so no element consists of these words
  // alone.
  expect(app.screen.queryByText('这里')).toBeNull();
  await app.tap('这节课');
  await app.at('ZurIvLessonDetailPage');
  await app.tap('返回');
  for (const shown of ['斜剪 3 厘米', '换水', '每天']) await app.sees(shown);
  // Once there are blocks, the hidden page is no longer drawn.
  expect(webViews).not.toContain(page);

  await app.tap('收藏');
  await app.sees('已取消收藏');
  // The article starts out collected, so a single tap cancels it and the callback runs once.
  expect([callback.mock.calls.length, app.world.kept_articles]).toEqual([1, []]);
  await app.tap('说点什么...');
  await app.type('说点什么...', '学会了');
  await app.wait(0.6);
  await app.submit('说点什么...');
  await app.sees('评论(2)');
  await app.tap('删除');
  await app.tap('确认');
  await app.sees('评论(1)');
});

test('a post that is liked on its own page is liked in the list too', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvMyFindPage'});
  const post = () => app.world.academy_posts.find(({title}) => title === '今天的学员作业')!;
  const liked = () => app.screen.getAllByLabelText(/^点赞/)[0]!.props.accessibilityState.selected;
  await app.sees('今天的学员作业');
  expect(liked()).toBe(false);
  await app.tap('今天的学员作业');
  // Nobody follows or reports himself.
  expect([app.screen.queryByText('+ 关注'), app.screen.queryByLabelText('更多')]).toEqual([null, null]);
  await app.tap('点赞');
  await app.wait(1);
  await app.tap('返回');
  await app.wait(1);
  // The like was given on the post's own page, yet the list shows it after the way back.
  expect([post().praised_by, liked()]).toEqual([['10007', '10001'], true]);
});

test('entering a class counts, playing a recorded film does not', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvPlayLivePage', params: {index: '3'}});
  const plays = (title: RegExp) => app.world.live_classes.find(live => title.test(live.title))!.plays;
  await app.tap('螺旋手法慢动作回放');
  await app.at('ZurIvPlayVideoPage');
  await app.tap('返回');
  await app.tap('浏览记录');
  // The replay just watched has left no record.
  await app.sees('抱歉，当前暂无浏览记录~');
  await app.sees('精选回放');
  await app.tap('返回');
  await app.tap('花材市场采购实录');
  await app.at('WebViewPage');
  expect([plays(/螺旋/), plays(/花材市场/)]).toEqual([5120, 2311]);
  await app.open('ZurIvPlayLiveHistoryPage');
  await app.sees('花材市场采购实录');
  await app.seesNot('抱歉，当前暂无浏览记录~');
});

test('who has reserved a class hears that it begins, and finds it on air', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvPlayLivePage'});
  await app.sees('直播小课：婚礼桌花现场拆解');
  await app.sees('· 预告');
  const live = app.world.live_classes.find(({reserved_by}) => reserved_by.includes('10001'))!;
  // Moves the start one second into the past, so that the class has begun when the ticks come.
  live.starts = Date.now() / 1000 - 1;
  for (let tick = 0; tick < 2; tick++) app.platform.tick();
  await act(async () => emit(EventName_ReceivePush, {}));
  await app.sees('直播中');
  await app.open('ZurIvMessagePage');
  await app.sees(/^您预约的「.*」开始了$/);
  // Two ticks have passed since the start, but the reminder is there once.
  expect(app.screen.getAllByText(/^您预约的/)).toHaveLength(1);
});

test('help is searched once the member has stopped typing, in the class on show', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvHelpPage'});
  await app.sees('为什么只能试看');
  await app.type('请搜索', '打');
  await app.wait(0.4);
  await app.type('请搜索', '打卡');
  await app.wait(0.4);
  // At 0.8 after the first letter the old list still stands, for the second letter has started the
  // wait anew; at 0.6 after the last one it is replaced.
  await app.sees('为什么只能试看');
  await app.wait(0.2);
  await app.seesNot('为什么只能试看');
  await app.sees('怎样完成学习打卡');
  await app.tap('在线客服');
  await app.at('AddFeedbackPage');
});
