/*
 * Drives the feed's pages against a simulated platform and checks what the screen shows as well as
 * what the platform's world holds. A typical test opens the app with a role and a route, presses
 * visible labels, waits, and then reads both sides; the first two tests call plain functions
 * instead. Opening with again: true starts another session on the world that the earlier one
 * changed, which is how one member sees what another did. The weather settings delay, swallow or
 * cut off answers, for the cases where a request outlives the page or the connection.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {done} from '../../../standin/platform/answers';
import {handlers} from '../../../standin/platform/subjects';
import {type App, openApp} from '../../../test/openApp';
import {addListener, EventName_ReceivePush, emit, hsqTabIndex, hsqTabIndex1} from '../../host/events';
import {NO_LIMIT} from '../../model/limits';
import {PushToPage} from '../../navigation';
import {interactionTexts} from './CircleMessagePage';
import {changeOf, followed, liked} from './posts/post';

/**
 * The pause after the press lets navigation and quick answers settle. Tests that must act while an
 * answer is still under way call app.press and choose their own wait.
 */
const tap = async (app: App, text: string | RegExp) => {
  await app.press(text);
  await app.wait(0.6);
};
/**
 * Looks the post up anew on each call, so a call after an action sees the present state. The
 * default is the post that most of these tests work on.
 */
const post = (app: App, id = '8103') => app.world.posts.find(({theme_id}) => theme_id === id)!;

test('marks change the posts they mean, and counts never fall below 0', () => {
  const posts = [
    {theme_id: '1', member_id: 'a', is_praise: 1, praise_count: '0'},
    {theme_id: '2', member_id: 'a'},
    {theme_id: '3', member_id: 'b', concerns_count: 4},
  ];
  // The count arrives as the string '0'; taking a like away must give the number 0, not -1.
  expect(posts.map(liked('1', false, []))[0]).toMatchObject({is_praise: 0, praise_count: 0});
  // Both posts by a are marked, not just one, while the post by b, who does the following, has its
  // own count raised from 4 to 5.
  expect(posts.map(followed('a', true, 'b'))).toMatchObject([
    {is_follow: 1, follow_count: 1},
    {is_follow: 1},
    {concerns_count: 5},
  ]);
  // A deleted post becomes null in its place, so the mapped array keeps its length and order.
  expect(posts.map(changeOf({type: 'theme_close', theme_id: '2'}))).toMatchObject([
    {theme_id: '1'},
    null,
    {theme_id: '3'},
  ]);
  // An empty id must match no post; otherwise a push without an id could alter the list.
  expect(posts.map(changeOf({type: 'praise_add', data: {theme_id: ''}}))).toEqual(posts);
});

// The rows mix types given as strings and as a number, since both have to be understood. A row
// without content falls back on a fixed sentence.
test.each([
  [{type: '2', is_txt: '1', is_reply: '1', content: '好看'}, '好看', /^评论你的花商圈 {2}/],
  [{type: '2', is_reply: '0', content: '谢谢'}, '谢谢', /^回复了你的动态 {2}/],
  [{type: '4', is_txt: '1'}, '被管理员设置为精华啦', /天前$/],
  [{type: 3}, '收藏了你的动态', /天前$/],
])('an interaction in words: %o', (row, what, when) => {
  // add_time counts seconds, hence the division by 1000. Three days are 3 × 86400 = 259200
  // seconds, so the time reads as days ago whenever the test runs.
  const [second, third] = interactionTexts({...row, add_time: Date.now() / 1000 - 3 * 86400});
  expect(second).toBe(what);
  expect(third).toMatch(when);
});

test('one member likes, follows and answers; the author hears of it and reads it', async () => {
  const app = await openApp({as: 'receiver', route: 'NewDetail', params: {theme_id: '8103'}});
  // Counted beforehand, so that the length check below also catches a like that was entered twice.
  const before = post(app).praised_by.length;
  await tap(app, '点赞');
  await app.press('收藏');
  await app.wait(1);
  expect(post(app)).toMatchObject({praised_by: expect.arrayContaining(['10001'])});
  expect(post(app).praised_by).toHaveLength(before + 1);
  await app.type('说点什么...', '在哪里买的包装纸？');
  await app.submit('说点什么...');
  await app.sees(/在哪里买的包装纸/);

  const author = await openApp({as: 'releaser', route: 'CircleMessagePage', again: true});
  await author.sees('在哪里买的包装纸？');
  await tap(author, /在哪里买的包装纸/);
  await author.at('NewDetail');
  // Reading the post clears all that waited for member 10002, not just the comment that was
  // tapped.
  expect(author.world.interactions.filter(({member_id, read}) => member_id === '10002' && !read)).toHaveLength(0);
});

test('a like of somebody else shows in the open list, without reading what waits for the author', async () => {
  const app = await openApp({as: 'releaser', route: 'NewDynamicPage'});
  const {token} = app.platform.loginRecord('10001');
  // The like goes straight to the platform with the other member's token, so the open app learns
  // nothing of it until the push arrives.
  app.platform.answer({kind: '0', path: 'circle_new/praise_add', params: {theme_id: '8103'}, token});
  await app.seesNot('苔与云雀觉得很赞');
  await act(async () => emit(EventName_ReceivePush, {url: 'zinquo://NewDetail?theme_id=8103'}));
  await app.sees('苔与云雀觉得很赞');
  // The list fetches the post again to show the like, and this fetch must not count as the author
  // having read it.
  expect(app.world.interactions.some(({theme_id, read}) => theme_id === '8103' && !read)).toBe(true);
});

test('a post is written, seen by others at once, and deleted by its author alone', async () => {
  const app = await openApp({as: 'receiver', route: 'NewDynamicPage'});
  await tap(app, '发布');
  await app.type('分享今天的花束、花材和故事', '今天的郁金香');
  // The topic row is labelled differently before and after a choice, and the pattern accepts
  // either.
  await tap(app, /^话题|选择话题，让更多人看到/);
  await tap(app, '今日到花');
  await tap(app, '发布');
  await app.wait(1);
  await app.at('NewDynamicPage');
  await app.sees('今天的郁金香');
  // The world keeps the newest post first, so index 0 is the one just written.
  const {theme_id} = app.world.posts[0];

  const other = await openApp({as: 'releaser', route: 'NewDetail', params: {theme_id}, again: true});
  await tap(other, '更多');
  // Seeing the report entry proves that the menu is open; without it, the missing delete entry
  // would prove nothing.
  await other.sees('举报');
  await other.seesNot('删除');

  const own = await openApp({as: 'receiver', route: 'NewDetail', params: {theme_id}, again: true});
  await tap(own, '更多');
  await tap(own, '删除');
  await tap(own, '确定');
  expect(own.world.posts.some(each => each.theme_id === theme_id)).toBe(false);
});

test('after a lost answer a like, a comment and a post stand there once', async () => {
  const app = await openApp({as: 'receiver', route: 'NewDetail', params: {theme_id: '8103'}});
  const before = post(app).comments.length;
  await app.type('说点什么...', '只说一次');
  // From here on the platform carries out what it is asked, but its answer is lost. The app still
  // has to report success, and must not enter anything twice.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '点赞');
  await app.sees('点赞成功');
  await app.submit('说点什么...');
  await app.sees('评论成功');
  await app.sees(/只说一次/);
  // The input has to be empty after the success, or the same words could easily be sent again.
  expect(app.screen.queryByDisplayValue('只说一次')).toBeNull();
  expect(post(app).comments).toHaveLength(before + 1);

  app.platform.weather.mode = 'fine';
  await app.open('NewPublishDynamicPage', {});
  await app.type('分享今天的花束、花材和故事', '只发一次');
  app.platform.weather.mode = 'swallowing';
  await tap(app, '发布');
  await app.sees('发布成功');
  expect(app.world.posts.filter(({content}) => content === '只发一次')).toHaveLength(1);
});

test('a comment without an answer is told late, and not of the same words to somebody else', async () => {
  const app = await openApp({as: 'receiver', route: 'NewDynamicPage'});
  // Counts these words across all posts, since the two comments go to different ones.
  const said = () => app.world.posts.flatMap(({comments}) => comments.filter(({text}) => text === '真好看')).length;
  // Opens the comment box at the given position and fills it without sending. Several buttons
  // share the label, so the event is fired at one element instead of pressing by text.
  const say = async (at: number) => {
    await app.wait(1);
    const button = app.screen.getAllByLabelText(/^评论/)[at]!;
    await act(async () => void fireEvent.press(button));
    await app.type(/^回复/, '真好看');
    await app.wait(1);
  };
  await say(0);
  // Cuts the line for comments only. The first comment is entered, but its sender is not told.
  app.loseLineAt('circle_new/comment_add');
  await tap(app, '发送');
  await app.leaveDialog();
  app.platform.weather.mode = 'fine';
  await say(1);
  await tap(app, '发送');
  await app.sees('评论成功');
  // The success seen above belongs to the second comment. Both are in the world by now, though the
  // first is still unconfirmed.
  expect(said()).toBe(2);
  // The late notice quotes the words and names whom they were for, so it cannot be mistaken for
  // the second comment. The count stays at 2: finding out the result added no third one.
  await app.wait(11);
  await app.sees(/^对.+说的“真好看”：评论成功$/);
  expect(said()).toBe(2);
});

test('a visitor logs in with the button that sends his post', async () => {
  const app = await openApp({route: 'NewPublishDynamicPage'});
  await app.type('分享今天的花束、花材和故事', '第一次来，大家好');
  await tap(app, '发布');
  // Picking the account is the last press. The post has to go out by itself after the login, with
  // the text that was typed before it.
  await tap(app, '苔与云雀');
  await app.wait(2);
  expect(app.world.posts[0]).toMatchObject({member_id: '10001', content: '第一次来，大家好'});
});

test('what was not sent waits as a draft for whoever wrote it', async () => {
  const app = await openApp({as: 'receiver', route: 'NewPublishDynamicPage'});
  await app.type('分享今天的花束、花材和故事', '写到一半');
  await tap(app, '返回');
  expect(app.route).not.toBe('NewPublishDynamicPage');
  // Gives the employee the right to post, so that the page opens and the absence of the draft
  // question means something.
  for (const group of app.world.groups) group.applimits.push('app_store|hs_circle');
  const employee = await openApp({as: 'deliverer', route: 'NewPublishDynamicPage', again: true});
  await employee.sees('发布动态');
  await employee.seesNot('继续编辑');
  const again = await openApp({as: 'receiver', route: 'NewPublishDynamicPage', again: true});
  await again.sees('继续编辑');
  // Closing the question without an answer must keep the draft: the next visit asks again and
  // brings the text back.
  await again.leaveDialog();
  await tap(again, '返回');
  await again.open('NewPublishDynamicPage', {});
  await tap(again, '继续编辑');
  expect(again.screen.getByDisplayValue('写到一半')).toBeTruthy();
});

test('an author who looks at a post sees at once what others say about it', async () => {
  const app = await openApp({as: 'releaser', route: 'NewDetail', params: {theme_id: '8103'}});
  app.platform.answer({
    kind: '0',
    path: 'circle_new/comment_add',
    params: {theme_id: '8103', reply_content: '包得真好'},
    token: app.platform.loginRecord('10003').token,
  });
  // The comment is already on the platform, and the push only tells the open page to fetch it. As
  // the author is looking at this very post, nothing may stay unread, unlike in the test with the
  // open list.
  app.host.receivePush('花商圈互动', '包得真好', {url: 'zinquo://NewDetail?theme_id=8103'});
  await app.wait(1);
  await app.sees(/：包得真好$/);
  expect(app.world.interactions.filter(({theme_id, read}) => theme_id === '8103' && !read)).toHaveLength(0);
});

test('a post that has failed its review says why, to its author alone', async () => {
  const params = {member_id: '10001'};
  let app = await openApp({
    as: 'receiver',
    route: 'NewDynamicUserPage',
    params,
    // Changes the world before the app opens, so the first load already contains the reason.
    world: ({posts}) => {
      posts.find(({member_id}) => member_id === '10001')!.closed = '内容不符合社区规范';
    },
  });
  await app.sees('失败原因：内容不符合社区规范');
  app = await openApp({as: 'releaser', again: true, route: 'NewDynamicUserPage', params});
  // Waits until the page has loaded; before that the reason would be missing for anybody.
  await app.sees(/^动态/);
  await app.seesNot(/失败原因/);
});

test('a visitor who turns out to be the author is offered no chat with himself', async () => {
  const app = await openApp({route: 'NewDynamicUserPage', params: {member_id: '10002'}});
  await app.sees('聊一聊');
  // The login happens while the page is open, so the button has to vanish without the page being
  // opened again.
  await act(async () => app.host.logIn('10002'));
  await app.seesNot('聊一聊');
  await app.at('NewDynamicUserPage');
});

test('who logs in in the open feed is not offered to follow himself', async () => {
  const app = await openApp({
    route: 'NewDynamicPage',
    world(world) {
      // With only this member's posts left, a follow button that remains after the login would
      // have to be on his own post.
      world.posts = world.posts.filter(({member_id}) => member_id === '10002');
    },
  });
  await app.sees('关注');
  await act(async () => app.host.logIn('10002'));
  await app.wait(1);
  await app.seesNot('关注');
});

test('who is called by his phone number can be written to, though the server sends a number', async () => {
  const answer = done({member_id: '10002', member_name: 13900000002});
  // Replaces the platform's handler for this one path. The spy is restored at the end, so that
  // later tests get the real handler again.
  const asked = jest.spyOn(handlers, 'circle_new_my_circle_new').mockReturnValue(answer);
  const app = await openApp({as: 'receiver', route: 'NewDynamicUserPage', params: {member_id: '10002'}});
  await tap(app, '聊一聊');
  await app.sees('发送');
  asked.mockRestore();
});

test('an employee who may not chat reads so', async () => {
  const app = await openApp({
    as: 'deliverer',
    route: 'NewDynamicUserPage',
    params: {member_id: '10002'},
    world({groups}) {
      // Replaces the whole list of rights instead of adding to it, which leaves the group without
      // the right to chat.
      for (const group of groups) group.applimits = ['app_store|seller'];
    },
  });
  await tap(app, '聊一聊');
  await app.sees(NO_LIMIT);
});

test('a comment box closed by mistake keeps its words for the same comment alone', async () => {
  const app = await openApp({as: 'releaser', route: 'NewDetail', params: {theme_id: '8103'}});
  const [first, second] = post(app).comments;
  // A comment's line ends with a colon and its text, and tapping it opens the box for an answer to
  // that comment.
  const answer = (text: string) => tap(app, new RegExp(`：${text}$`));
  await answer(first.text);
  await app.type(/^回复/, '我们也有');
  await app.leaveDialog();
  await answer(second.text);
  // Words meant for the first comment must not turn up in an answer to the second.
  expect(app.screen.queryByDisplayValue('我们也有')).toBeNull();
  await app.leaveDialog();
  await answer(second.text);
  await app.type(/^回复/, '谢谢');
  await app.leaveDialog();
  await answer(second.text);
  expect(app.screen.getByDisplayValue('谢谢')).toBeTruthy();
});

test('a post that is gone says so and leaves the lists behind it', async () => {
  const app = await openApp({as: 'receiver', route: 'NewDynamicPage'});
  const [newest] = app.world.posts;
  await app.sees(newest.content);
  // Removes the post on the platform while the open list still shows it, so that the tap leads to
  // a post that no longer exists.
  app.world.posts.shift();
  await tap(app, newest.content);
  await app.sees('此内容已被屏蔽或已删除！');
  await tap(app, '返回');
  await app.seesNot(newest.content);
});

test('what is done with a post shows on every screen that holds it', async () => {
  const app = await openApp({as: 'receiver', route: 'NewDynamicPage'});
  await tap(app, '#花艺小课堂');
  await tap(app, app.world.posts[1].content);
  await app.type('说点什么...', '倒吊多久合适？');
  await app.submit('说点什么...');
  // Going back passes the screens in the reverse order of opening, so the topic's list has to come
  // before the feed here.
  for (const screen of ['NewTopiclist', 'NewDynamicPage'] as const) {
    await tap(app, '返回');
    await app.at(screen);
    await app.sees(/倒吊多久合适？/);
  }
});

test('without a line a post is not taken for deleted', async () => {
  const app = await openApp({as: 'receiver', route: 'NewDynamicPage'});
  const [{content}] = app.world.posts;
  app.platform.weather.mode = 'offline';
  await tap(app, content);
  // A failed request is no proof of deletion. The page offers to load again instead, and the post
  // then opens as usual.
  await app.seesNot('此内容已被屏蔽或已删除！');
  app.platform.weather.mode = 'fine';
  await tap(app, '点击重新加载');
  await app.sees('还没有评论，来说第一句吧');
});

test('who logs in to like a post does not take back an earlier like', async () => {
  const app = await openApp({route: 'NewDetail', params: {theme_id: '8102'}});
  // The visitor turns out to be a member who liked this post already. Treating the press as a
  // toggle after the login would remove that like, so it has to be there both before and after.
  expect(post(app, '8102').praised_by).toContain('10001');
  await tap(app, '点赞');
  await tap(app, /苔与云雀/);
  await app.wait(1);
  expect(post(app, '8102').praised_by).toContain('10001');
});

test('fans are followed back, and the other side sees it', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'CircleFollowListPage',
    params: {title: '粉丝', type: 2, member_id: '10001'},
  });
  await app.wait(1);
  await app.sees('相互关注');
  await tap(app, '关注');
  await app.wait(1);
  // Two rows read as mutual at the end: the one seen before the press and the fan who was just
  // followed back.
  expect(app.screen.queryAllByText('相互关注')).toHaveLength(2);
});

test('what an employee may do in the feed is for the server to say', async () => {
  const app = await openApp({as: 'deliverer', route: 'NewDetail', params: {theme_id: '8103'}});
  // The spy lets calls through and only records them. It shows that the like was really sent and
  // then refused, not held back by the app's own check.
  const asked = jest.spyOn(app.platform, 'answer');
  await tap(app, '点赞');
  await app.sees(NO_LIMIT);
  expect(asked).toHaveBeenCalledWith(expect.objectContaining({path: 'circle_new/praise_add'}));
  asked.mockRestore();
  for (const group of app.world.groups) group.applimits.push('app_store|hs_circle');
  await tap(app, '点赞');
  await app.sees('点赞成功');
});

test("a member's page tells which of its tabs is in front", async () => {
  const app = await openApp({as: 'receiver', route: 'NewDynamicUserPage', params: {member_id: '10002'}});
  const told = jest.fn();
  const heard = addListener(hsqTabIndex, told);
  await tap(app, /^收藏/);
  emit(hsqTabIndex1, 1);
  emit(hsqTabIndex1, 0);
  heard.remove();
  // The three steps make exactly two reports, 2 and then -1. Comparing the whole list of calls
  // also catches an extra one.
  expect(told.mock.calls).toEqual([[2], [-1]]);
});

test("a like that arrives while its author's page still loads does not pass for the answer", async () => {
  const app = await openApp({as: 'receiver', route: 'NewDetail', params: {theme_id: '8103'}});
  // The like is sent at 0 and answered at about 2 seconds; the author's page asks at 1 and gets
  // its answer at about 3. The look at 2.5 falls between the two, when the count must still be a
  // placeholder.
  app.platform.weather.delay = 2000;
  await app.press('点赞');
  await app.wait(1);
  await app.press('纸鸢三月花礼');
  await app.wait(1.5);
  expect(app.screen.queryByText('动态 --')).not.toBeNull();
  await app.sees('动态 5');
});

test('a like whose answer comes after the post was left shows in the list', async () => {
  const app = await openApp({as: 'receiver', route: 'NewDynamicPage'});
  const {content} = post(app);
  await tap(app, content);
  app.platform.weather.delay = 2000;
  await app.press('点赞');
  // Long enough for the like to be on its way, too short for its answer, so the post's page is
  // closed before the answer comes.
  await app.wait(0.8);
  await tap(app, '返回');
  await app.at('NewDynamicPage');
  await app.wait(4);
  // Checks the platform first, so that a failure tells whether the like was lost or merely not
  // shown.
  expect(post(app).praised_by).toContain('10001');
  await app.sees('苔与云雀觉得很赞');
});

test("a like whose answer comes after the post was left counts on the member's own page", async () => {
  const app = await openApp({as: 'receiver', route: 'NewDynamicUserPage', params: {member_id: '10001'}});
  await app.sees('赞过 11');
  await tap(app, app.world.posts.find(({member_id}) => member_id === '10001')!.content);
  // Set only after the post has opened, so the delay holds back the answer to the like and not the
  // page itself.
  app.platform.weather.delay = 2000;
  await app.press('点赞');
  await app.wait(0.8);
  await tap(app, '返回');
  await app.wait(6);
  await app.sees('赞过 12');
});

test("a like on another member's page counts on the member's own page below it", async () => {
  const app = await openApp({as: 'receiver', route: 'NewDynamicUserPage', params: {member_id: '10001'}});
  await app.sees('赞过 11');
  // Puts the other member's page on top while the own page stays mounted below, where it has to
  // hear of the like.
  await act(async () => PushToPage('NewDynamicUserPage', {member_id: '10002'}));
  await app.sees('动态 5');
  await tap(app, '点赞');
  await tap(app, '返回');
  await app.sees('赞过 12');
});
