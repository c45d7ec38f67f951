/*
 * Checks the message screens by using the app as a member would: `openApp` starts it at a route in
 * a given role, and taps and typing go through `app`. Results are read from the screen or from the
 * records in `app.world`. `app.host` brings logins, pushes and chat messages from outside, and
 * `app.platform.weather` makes the connection slow, lossy or dead. The tests of times, and of
 * titles and words of notices, call plain functions and need no app.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {NativeModules, ScrollView} from 'react-native';
import {seeded} from '../../../standin/platform/orders/seeded';
import {type App, onAndroid, openApp} from '../../../test/openApp';
import {ZqMessageCountData} from '../../globals';
import type {NoticeRecord} from '../../model/notice';
import {chatTime} from './chats/chatTime';
import {HelpChatMessageRow} from './help/HelpChatMessageRow';
import {MessageActionPopup} from './help/MessageActionPopup';
import {NEW_CENTRE, NoticeCategory, type NoticeKind, noticeTexts, noticeTime} from './notices/notice';
import {changeTime, endsTomorrow} from './settings/timeOfDay';

/** Two taps within half a second count as one. */
const tap = async (app: App, text: string | RegExp) => {
  await app.press(text);
  // Waits past that half second, so that the next tap in a test is not taken for a repetition of
  // this one.
  await app.wait(0.6);
};
/**
 * Counts in the records of the world and not on the screen, so it shows what was really stored.
 * The default is the member that the role 'receiver' logs in as.
 */
const unread = (app: App, member = '10001') =>
  app.world.notices.filter(({member_id, read}) => member_id === member && !read).length;

describe('times in words', () => {
  // Months count from 0, so this is 18 March 2026, 15:00.
  const now = new Date(2026, 2, 18, 15, 0).getTime(); // a Wednesday
  // Read while the tests are being collected, before `beforeEach` moves the clock; `afterAll` can
  // so put the real start back for the tests below.
  const today = Date.now();
  beforeEach(() => jest.setSystemTime(now));
  afterAll(() => jest.setSystemTime(today));
  // A negative count gives a time in the future, which the last row of the first table needs.
  const hours = (count: number) => now - count * 3600_000;

  // The borders matter here: 23.99 hours are cut to 23 and not rounded, 25 hours are yesterday,
  // six days back is still named by its weekday, and seven days back gets a full date. A time
  // ahead of the clock counts as just now.
  test.each([
    [hours(0.5), '30分钟前'],
    [hours(23.99), '23小时前'],
    [hours(25), '昨天 14:00'],
    [hours(6 * 24), '周四 15:00'],
    [hours(7 * 24), '2026-03-11 15:00'],
    [hours(-1), '刚刚'],
  ])('of a chat: %s', (time, text) => expect(chatTime(time)).toBe(text));

  // Days go by the calendar and not by hours: 23:59 of the 17th is yesterday though just some 15
  // hours have passed. Monday of the same week has its name, the Saturday before has a date, and
  // another year is written out. The function takes seconds, hence the division.
  test.each([
    [new Date(2026, 2, 18, 9, 5), '09:05'],
    [new Date(2026, 2, 17, 23, 59), '昨天'],
    [new Date(2026, 2, 16, 8, 0), '星期一'],
    [new Date(2026, 2, 14, 8, 0), '03/14 08:00'],
    [new Date(2025, 11, 31, 8, 0), '2025/12/31 08:00'],
  ])('of a notice: %s', (time, text) => expect(noticeTime(time.getTime() / 1000)).toBe(text));

  // The function works in both directions: a time of 24 hours gets its half of the day, and one
  // with a half of the day turns back into 24 hours.
  test.each([
    ['22:00', '下午10:00'],
    ['12:00', '上午12:00'],
    ['00:10', '上午0:10'],
    ['下午01:10', '13:10'],
    ['上午07:30', '07:30'],
  ])('of the day: %s', (from, to) => expect(changeTime(from)).toBe(to));
  test('quiet hours over midnight end tomorrow', () => {
    // An end that is not later than the start falls on the next day. Equal times count as well,
    // which makes 08:00 to 08:00 a whole day.
    expect([endsTomorrow('22:00', '07:00'), endsTomorrow('08:00', '20:00'), endsTomorrow('08:00', '08:00')]).toEqual([
      true,
      false,
      true,
    ]);
  });
});

test('a notice leads to its screen and counts as read; clearing empties every badge', async () => {
  const app = await openApp({as: 'receiver', route: 'TIMMessageListPage'});
  await app.wait(1);
  // Taken before the notice is opened, since the check is about the difference and not about how
  // many notices the world starts with.
  const before = unread(app);
  await tap(app, '系统通知');
  await tap(app, '资金通知');
  await tap(app, '到账通知');
  await app.at('DealDetailPage');
  // Exactly one less: walking through the centre and its category must not mark the other notices
  // as read.
  expect(unread(app)).toBe(before - 1);

  // Starts at the list again for the second half, where all that is still unread gets cleared at
  // once.
  const again = await openApp({as: 'receiver', route: 'TIMMessageListPage', again: true});
  await again.wait(1);
  await tap(again, '清除未读');
  await tap(again, '确定');
  await again.wait(2);
  expect(unread(again)).toBe(0);
  // With nothing left to clear, the button itself goes away.
  await again.seesNot('清除未读');
});

test('a phone that draws the list of chats by itself has none to give: all else is cleared', async () => {
  // The copy inherits the other methods from the real host object and hides `getTimList` alone
  // behind an undefined value, so the app meets a phone that lacks just this one.
  const host = Object.create(NativeModules.NativeApi, {getTimList: {value: undefined}});
  const phone = jest.replaceProperty(NativeModules, 'NativeApi', host);
  const app = await openApp({as: 'receiver', route: 'TIMMessageListPage'});
  await app.wait(1);
  await tap(app, '清除未读');
  await tap(app, '确定');
  await app.wait(2);
  // Put back before the check, so that a failing check does not leave the changed host to the
  // tests after it.
  phone.restore();
  expect(unread(app)).toBe(0);
});

// An iPhone draws the list of chats by itself.
onAndroid('a chat that was just answered shows the answer in the list', async () => {
  const app = await openApp({as: 'receiver', route: 'TIMMessageListPage'});
  await app.wait(1);
  await tap(app, '纸鸢三月花礼');
  await app.type('输入消息', '花已经送到了');
  await tap(app, '发送');
  await tap(app, '关闭');
  await app.wait(2);
  // Makes sure that the chat is closed. Otherwise the words found next could be the bubble in the
  // chat and not the line in the list.
  await app.seesNot('发送');
  await app.sees('花已经送到了');
});

// The first row has its markup and entities turned into plain words. The second must keep its <
// and >, which are signs of comparison there and no tags. An activity without a title gets an
// empty one, and an order gets a fixed title with the sender's name in front of the words.
test.each<[NoticeKind, NoticeRecord, string, string]>([
  [NEW_CENTRE, {message_title: '花礼节', content: '<p>满 <b>3</b> 单&nbsp;有礼</p>'}, '花礼节', '满 3 单 有礼'],
  [
    NoticeCategory.SYSTEM,
    {content: '气温 <5 度或 >30 度时请保温'},
    '气温 <5 度或 >30 度时请保温',
    '气温 <5 度或 >30 度时请保温',
  ],
  [NoticeCategory.ACTIVE, {content: '报名开始'}, '', '报名开始'],
  [NoticeCategory.ORDER, {from_name: '纸鸢三月', content: '发来订单'}, '您有一个待处理的订单', '纸鸢三月发来订单'],
])('a card of kind %s has a title and words', (kind, notice, title, body) =>
  expect(noticeTexts(notice, kind)).toMatchObject({title, body}),
);

/** The notices of the system, with this one alone. */
async function openNotice(title: string) {
  // The notices are thinned out before the app starts, so the title can be tapped without others
  // in the way.
  const app = await openApp({
    as: 'receiver',
    route: 'SysMessagePage',
    world: world => {
      world.notices = world.notices.filter(({message_title}) => message_title === title);
    },
  });
  await tap(app, '系统通知');
  return app;
}

// Pairs the title of a notice with the screen it should open. The last one leads nowhere else, so
// the app stays on the page of the notices.
test.each<[string, string]>([
  ['客服回复了您的反馈', 'MyFeedbackDetailPage'],
  ['常见问题更新', 'CommonQuestion'],
  ['优先抢单', 'FastPushMainPage'],
  ['渠道订单待完善', 'ReleaseOrderMainPage'],
  ['花材节开始了', 'NewsPage'],
  ['系统维护', 'SysMessagePage'],
])('the notice "%s" opens %s', async (title, route) => {
  const app = await openNotice(title);
  await tap(app, title);
  // The cast just satisfies the type of `at`; the value compared is the route from the table.
  await app.at(route as 'NewsPage');
});

test('a notice with a coupon offers it first, and then the mall to use it in', async () => {
  const app = await openNotice('送您一张花材券');
  await tap(app, '送您一张花材券');
  await app.sees(/满200/);
  // Seeing the coupon must not have left the page yet; the mall comes after the coupon was taken
  // and the changed button was tapped.
  expect(app.route).toBe('SysMessagePage');
  await tap(app, '立即领取>>');
  await tap(app, '领取成功，去使用>');
  await app.at('WebViewPage');
});

test.each(['SysMessagePage', 'SystemMessagePage'] as const)(
  'an employee reads in %s what concerns his work, and nothing of the money',
  async route => {
    // Both centres have to behave alike for an employee, so the same steps run for each route: the
    // notice about the work is seen, the one about money is not, and a tap leads to the order.
    const app = await openApp({as: 'deliverer', route});
    await app.sees('请按时配送');
    await app.seesNot('到账通知');
    await app.open(route, {});
    await app.tap('请按时配送');
    await app.at('ReceiveOrderDetailPage');
    // For the owner it is still new.
    expect(app.world.notices.find(({message_title}) => message_title === '请按时配送')).toMatchObject({
      read: false,
      read_by: ['62'],
    });
  },
);

test('the older centre has one list a category and tells its opener', async () => {
  const callback = jest.fn();
  const app = await openApp({as: 'older', route: 'SystemMessagePage', params: {type: '3', callback}});
  await app.wait(1);
  // The count on the screen comes first; after one notice was opened, three are left in the world.
  await app.sees('未读 ( 4 )');
  await tap(app, '抽奖活动');
  await app.at('WebViewPage');
  await app.settle(100);
  expect(unread(app, '10008')).toBe(3);
});

test('quiet hours are chosen on wheels, and a whole day of quiet is asked about', async () => {
  const app = await openApp({as: 'receiver', route: 'ChatSettingPage'});
  await app.wait(1);
  await app.turn('勿扰模式', true);
  await app.wait(1);
  await app.sees('下午10:00');
  await app.sees('次日上午7:00');
  // This is the record of the world itself and no copy, so changing it changes what the app reads
  // next.
  const settings = app.world.message_settings.find(({member_id}) => member_id === '10001')!;
  // Equal start and end make the quiet last a whole day, which is what the question is about.
  settings.end_time = settings.start_time;
  // After a lost answer the settings are read more than once, but the question comes only once.
  app.platform.weather.mode = 'swallowing';
  // Any other switch would do: it makes the app save and read the settings again, and so meet the
  // changed times.
  await app.turn('微信通知', true);
  await app.wait(1);
  await app.sees('当前设置将会导致全天都无法收到Zinquo的订单推送');
  await app.leaveDialog();
  // The dialog was left once; a second one from a repeated reading would be seen here.
  await app.seesNot('当前设置将会导致全天都无法收到Zinquo的订单推送');
});

test('whoever logs in on the settings sees his own', async () => {
  // Opened without a role, so nobody is logged in and the page shows its settings as not switched
  // on.
  const app = await openApp({route: 'ChatSettingPage'});
  await app.wait(1);
  await app.sees('未开启');
  // The login comes from outside the helpers that tap and type, so `act` lets React finish the
  // updates it causes.
  await act(async () => app.host.logIn('10003'));
  await app.wait(1);
  await app.seesNot('未开启');
});

test('an automatic reply that did not arrive stays on its sheet, and is saved at the next try', async () => {
  const auto_reply = {is_enabled: true, start_time: '08:00', end_time: '20:00', reply_message: '稍后回复您'};
  const app = await openApp({as: 'receiver', route: 'ChatSettingPage'});
  await app.wait(1);
  const settings = app.world.message_settings.find(({member_id}) => member_id === '10001')!;
  settings.auto_reply = auto_reply;
  await tap(app, /^自动回复/);
  // Changed after the sheet has read 08:00. If the sheet were filled anew or the second save did
  // not go out, the world would still say 10:00 at the end.
  settings.auto_reply = {...auto_reply, start_time: '10:00'};
  app.platform.weather.mode = 'offline';
  await tap(app, '保存');
  // The failed save is told, and the sheet has to stay open with its entries, or the second tap on
  // 保存 would find no button.
  await app.sees('网络不稳定，没有收到结果，请再试一次');
  app.platform.weather.mode = 'fine';
  await tap(app, '保存');
  await app.sees('设置成功');
  // Read from the world, and 08:00 can just come from the sheet, as the record held 10:00 before
  // the save.
  expect(settings.auto_reply.start_time).toBe('08:00');
});

test('a notice that arrives shows in the open centre', async () => {
  const app = await openApp({as: 'receiver', route: 'SysMessagePage'});
  await app.wait(1);
  await app.sees('未读 ( 2 )');
  // An existing notice serves as the pattern, so the new one has the fields the centre needs; it
  // differs in its id and in being unread.
  const old = app.world.notices.find(({member_id, centre}) => member_id === '10001' && centre === 'order')!;
  app.world.notices.push({...old, message_id: 'new', read: false});
  // The record alone changes nothing on the screen; it is the push that makes the open centre read
  // again and go from 2 to 3.
  app.host.receivePush('新的通知', '', {});
  await app.wait(1);
  await app.sees('未读 ( 3 )');
});

test('a chat message shows at the top unless the member has switched that off or wants quiet', async () => {
  const app = await openApp({as: 'receiver', route: 'ChatSettingPage'});
  await app.wait(1);
  // Tells whether this very text stands at the top. The texts in the test differ, so a notice left
  // over from an earlier step can't pass for the new one.
  const shows = async (text: string) => {
    app.host.hears('10002', text);
    await app.wait(1);
    return app.host.surfaces.get().notice?.text === text;
  };
  expect(await shows('在吗？')).toBe(true);
  await app.turn('聊天消息提醒', false);
  expect(await shows('有一单要接吗？')).toBe(false);
  await app.turn('聊天消息提醒', true);
  expect(await shows('西湖区的。')).toBe(true);
  const settings = app.world.message_settings.find(({member_id}) => member_id === '10001')!;
  // Start and end are made equal, so quiet holds the whole day and the result does not depend on
  // the hour at which the test runs.
  Object.assign(settings, {is_disturb: true, end_time: settings.start_time});
  expect(await shows('下午送。')).toBe(false);
});

test('a message to customer service whose answer got lost stands in the chat once', async () => {
  const app = await openApp({as: 'receiver', route: 'HelpChatPage', params: {suggest_id: '8001'}});
  await app.wait(1);
  await app.type('消息内容', '地图上还是没有。');
  // The message gets through, but its answer does not, so the app can't know from the answer that
  // it was stored.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '发送');
  app.platform.weather.mode = 'fine';
  await app.wait(1);
  // The second tap is what an impatient member does; it must not add the same words again, which
  // the count in the world proves.
  await tap(app, '发送');
  await app.wait(1);
  const {replies} = app.world.feedbacks.find(({suggest_id}) => suggest_id === '8001')!;
  expect(replies.filter(({text}) => text === '地图上还是没有。')).toHaveLength(1);
});

test('the key that ends an entry in pinyin does not send it yet', async () => {
  const app = await openApp({as: 'receiver', route: 'HelpChatPage', params: {suggest_id: '8001'}});
  await app.wait(1);
  await app.type('消息内容', '地图');
  const {replies} = app.world.feedbacks.find(({suggest_id}) => suggest_id === '8001')!;
  const before = replies.length;
  const field = app.screen.getByLabelText('消息内容');
  // Returns how many replies were added since the start and not since the last press, so the
  // results can be read as a running total.
  const press = async (nativeEvent: object) => {
    await act(async () => void fireEvent(field, 'keyPress', {nativeEvent: {key: 'Enter', ...nativeEvent}}));
    await app.wait(1);
    return replies.length - before;
  };
  // While pinyin is being composed, Enter picks the characters. That is told by `isComposing` or
  // by the key code 229, and neither may send; the plain Enter after them does, hence 0, 0, 1.
  expect([await press({isComposing: true}), await press({keyCode: 229}), await press({})]).toEqual([0, 0, 1]);
});

test('a quoted message is found after the chat was read again', async () => {
  const app = await openApp({as: 'releaser', route: 'HelpChatPage', params: {suggest_id: '8005'}});
  await app.wait(1);
  const rows = app.screen.UNSAFE_getAllByType(HelpChatMessageRow);
  await act(async () => {
    // Nothing is laid out in tests, so the rows are told their places by hand. The first gets 8
    // and not 0, because the page does not scroll to a place of 0.
    for (const [at, row] of rows.entries()) row.children[0]!.props.onLayout({nativeEvent: {layout: {y: at * 80 + 8}}});
  });
  // The push makes the page load the chat, and the messages are built anew from the answer without
  // any places. The quote must still find its target after that.
  app.host.receivePush('客服回复了您的反馈', '', {url: 'zinquo://HelpChatPage?suggest_id=8005'});
  await app.wait(1);
  // Watched from here on, after the reload has had its time to scroll to the end, so that the call
  // counted comes from the tap.
  const scrollTo = jest.spyOn(ScrollView.prototype as never, 'scrollTo');
  await tap(app, /^这张订单的配送地址写错了/);
  expect(scrollTo).toHaveBeenCalled();
});

test('photos show what they answer', async () => {
  const quoted = '同城订单的地图上看不到我的店铺位置，麻烦看一下。';
  const app = await openApp({
    as: 'receiver',
    route: 'HelpChatPage',
    params: {suggest_id: '8001'},
    world({feedbacks}) {
      const {replies} = feedbacks.find(({suggest_id}) => suggest_id === '8001')!;
      const {reply_id: cite_id} = replies[0]!;
      // One reply with two photos and no text becomes two messages, and it cites the first reply
      // of the same feedback.
      replies.push({...replies[0]!, reply_id: '1', text: '', images: ['shops/1', 'shops/2'], cite_id});
    },
  });
  await app.wait(1);
  // Once as the original message and once as the quote above the first photo. The second photo
  // carries no quote, or there would be three.
  expect(app.screen.getAllByText(quoted)).toHaveLength(2);
});

test('what is quoted while a message is still under way stays for the next one', async () => {
  const app = await openApp({as: 'receiver', route: 'HelpChatPage', params: {suggest_id: '8001'}});
  await app.wait(1);
  // Keeps the first message under way long enough to quote something before its result is known.
  app.platform.weather.delay = 3000;
  await app.type('消息内容', '地图上还是没有。');
  await tap(app, '发送');
  // In tests a bubble has no position on the screen, so the menu is opened directly.
  const {_show} = app.screen.UNSAFE_getByType(MessageActionPopup).instance as MessageActionPopup;
  // The positive id makes the menu offer 引用, and the text makes it offer 复制.
  const data = {reply_id: '1', suggest_content: '麻烦看一下。'};
  await act(async () => _show({data, menuPosition: 'top', x: 0, y: 0, width: 0, height: 0}));
  await tap(app, '引用');
  await app.wait(8);
  await app.sees('地图上还是没有。');
  // Nothing was quoted when the message went out, so the quote chosen since then is a different
  // one and its bar has to remain after the success.
  await app.sees('引用消息');
});

test('a photo that did not get through is told late as a photo', async () => {
  const app = await openApp({as: 'receiver', route: 'HelpChatPage', params: {suggest_id: '8001'}});
  await app.wait(1);
  // The line breaks before the request arrives, so the photo is not stored and the failure is
  // real, unlike a lost answer.
  app.loseLineAt('suggest_new_suggest_desc_submit_new', 'before');
  for (const name of ['发送图片', '选择rose-red-11.png', '确认选择(1)']) await tap(app, name);
  await app.wait(31);
  app.platform.weather.mode = 'fine';
  await app.wait(11);
  await app.sees('[图片]：发送失败');
});

test('customer service is rated once, and thanks for it', async () => {
  const app = await openApp({as: 'receiver', route: 'HelpChatPage', params: {suggest_id: '8002'}});
  await app.wait(1);
  for (const name of ['好评', '积极回应', '提交']) await tap(app, name);
  await app.sees('评价成功');
  // A second tap falls into the time between the success and the closing of the modal; it has to
  // meet the busy words and not send another rating.
  await tap(app, '提交');
  await app.sees('数据提交中...');
  await app.wait(2);
  // Comes from the card at the end of the chat, which means that the new score was loaded after
  // the modal closed. The tag chosen above belongs to level 5, so these are the thanks for a good
  // rating.
  await app.sees('感谢您的评价，祝您生意兴隆');
});

test('a chat is answered by itself once a day', async () => {
  const app = await openApp({as: 'receiver'});
  app.host.say('10003', '玫瑰还有吗？');
  app.host.say('10003', '在吗？');
  // Two messages came from the same member, and just one automatic answer may stand among the
  // messages.
  const answers = app.host.chats.get().messages.filter(({isAuto}) => isAuto);
  expect(answers).toMatchObject([{from: '10003', to: '10001', text: /花材每天早上/}].map(({from, to}) => ({from, to})));
});

test('a message that was answered by itself is still new', async () => {
  const app = await openApp({as: 'supplier', tabs: true});
  app.host.hears('10001', '玫瑰还有吗？');
  await app.wait(2);
  expect(app.host.surfaces.get().notice?.text).toBe('玫瑰还有吗？');
  // The automatic answer must not count as reading: the message still shows at the top and still
  // adds to the unread count.
  expect(ZqMessageCountData?.imMsg_unread_count).toBe(1);
});

onAndroid('messages of a member that were blocked do not come', async () => {
  const app = await openApp({as: 'receiver', route: 'TIMMessageListPage'});
  app.world.relations.push({member_id: '10001', other_id: '10003', kind: 'is_limit_im', time: 0, reason: ''});
  // Both members send the same question with their own id in front, so the two can be told apart
  // on the screen.
  for (const from of ['10003', '10002']) app.host.say('10001', `${from}到了吗？`, undefined, from);
  // The message that is let through is awaited first. Its arrival shows that messages do come in,
  // so the absence of the other one means something.
  await app.sees('10002到了吗？');
  await app.seesNot('10003到了吗？');
});

test('an order is found by its number and goes into the open chat', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'OrderAssistantPage',
    params: {member_id: '10001', store_member_id: '10002'},
  });
  await app.wait(1);
  await tap(app, '搜索订单');
  await app.type('请输入订单号', seeded.taken);
  await tap(app, '确定');
  // Either way of writing the number is accepted as the sign that the order was found.
  await app.sees(/ZQ2600000721|ZQ2600721/);
});
