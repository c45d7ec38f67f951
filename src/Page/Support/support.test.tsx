/*
 * Plays the support screens through the whole app: feedbacks, complaints, reports and the search
 * for help. Each test opens the app as some identity, taps and types by the visible text, then
 * checks the screen, the records in app.world, or both. The network is steered through
 * platform.weather, whose mode and delay have to be set before the request they are meant for.
 * Several tests rely on the feedbacks the world starts with, such as 8001 or 8005.
 */
import {act} from '@testing-library/react-native';
import {type App, openApp} from '../../../test/openApp';
import {EventName_MessageCountChanged, emit} from '../../host/events';
import {isIOS} from '../../style/sizes';

/** Two taps within half a second count as one. */
const tap = async (app: App, text: string) => {
  await app.press(text);
  await app.wait(0.6);
};

/**
 * Fifteen characters, enough for the minimum of ten.
 */
const WORDS = '验证码一直收不到，重启也没有用';

/** A new feedback of the receiving shop, as the form sends it. */
async function written() {
  const app = await openApp({as: 'receiver', route: 'AddFeedbackPage'});
  await tap(app, '登录与密码');
  await app.type('请至少输入10个字的描述', WORDS);
  await tap(app, '提交');
  await app.at('MyFeedbackPage');
  return app;
}
/**
 * Looks into the world at each call, so a later check sees the feedback as it is by then.
 */
const newest = (app: App) => app.world.feedbacks.at(-1)!;

test('a feedback is answered, not solved, answered again, solved and rated', async () => {
  const app = await written();
  // One feedback of this shop was waiting before, and the new one makes two.
  await app.sees('待处理(2)');
  const {suggest_id} = newest(app);
  await app.wait(31);
  await tap(app, `账户问题-${suggest_id}`);
  await app.sees(/已收到您的反馈/);
  await tap(app, '未解决');
  await app.wait(31);
  app.platform.tick();
  // The push names the same suggest_id as the conversation that is already open.
  app.host.receivePush('客服回复了您的反馈', '', {url: `zinquo://HelpChatPage?suggest_id=${suggest_id}`});
  await app.wait(1);
  await app.sees(/重新处理/);
  await tap(app, '已解决');
  // Sent three times: first without a grade, then without a remark, and at last complete. Each
  // refusal names the next thing that is needed.
  await tap(app, '提交');
  await app.sees('请选择评价等级');
  await tap(app, '差评');
  await tap(app, '提交');
  await app.sees('请选择点评内容~');
  await tap(app, '不耐烦');
  await tap(app, '提交');
  await app.wait(3);
  await app.sees('感谢您的评价，我们将持续改善服务');
  // The remark is stored with a comma behind it, even when it is the only one.
  expect(newest(app)).toMatchObject({is_deal: 3, score: 1, evaluation: '不耐烦,'});
});

test('an answer that was read in one tab is read in all', async () => {
  const app = await openApp({as: 'receiver', route: 'MyFeedbackPage'});
  // A string matches the whole text of an element, so the tab title 待评价(1) is not counted as a
  // mark.
  const unread = () => app.screen.queryAllByText('1').length;
  await app.sees('账户问题-8002');
  expect(unread()).toBe(1);
  await tap(app, '待评价(1)');
  await tap(app, '账户问题-8002');
  await app.at('HelpChatPage');
  await tap(app, '返回');
  await tap(app, '全部(4)');
  expect(unread()).toBe(0);
});

test('an open feedback is gone on with, a waiting one can be withdrawn', async () => {
  const app = await openApp({as: 'releaser'});
  // Set after the start and before the screen opens, so the screen's own requests are the slow
  // ones.
  app.platform.weather.delay = 300;
  await app.open('AddFeedbackPage');
  // New counts arrive before the question could be asked.
  await act(async () => emit(EventName_MessageCountChanged));
  await app.wait(1);
  await tap(app, '继续沟通');
  await app.at('HelpChatPage');

  const other = await openApp({as: 'receiver', route: 'MyFeedbackDetailPage', params: {suggest_id: '8001'}});
  await tap(other, '撤回');
  await tap(other, '确定');
  await other.sees('撤销成功！');
  // Withdrawing removes the record itself; it does not just change its state.
  expect(other.world.feedbacks.some(({suggest_id}) => suggest_id === '8001')).toBe(false);
});

test('who is asked for a new feedback can write it, though the old one is in work', async () => {
  const app = await openApp({
    as: 'releaser',
    // Gives feedback 8005 the state that the first test ends with, before the app reads it.
    world: ({feedbacks}) => Object.assign(feedbacks.find(({suggest_id}) => suggest_id === '8005')!, {is_deal: 3}),
    route: 'MyFeedbackDetailPage',
    params: {suggest_id: '8006'},
  });
  await tap(app, '提交反馈');
  await app.at('AddFeedbackPage');
  await app.sees('登录与密码');
  await app.seesNot('继续沟通');
});

// Each row holds the case, the category to tap, the text to type (none when empty) and the refusal
// expected.
test.each([
  ['a category without a kind', '账户问题', '', '请选择反馈类型'],
  ['too few words', '登录与密码', '收不到', '请至少输入10个字的描述'],
  ['a report on intellectual property without the other party', '知识产权', '', '请选择被举报方类型'],
])('%s is not sent', async (_, choice, text, message) => {
  const app = await openApp({as: 'receiver', route: 'AddFeedbackPage'});
  const before = app.world.feedbacks.length;
  await tap(app, choice);
  if (text) await app.type('请至少输入10个字的描述', text);
  await tap(app, '提交');
  await app.sees(message);
  // The message alone would not prove that nothing went out, so the records are counted too.
  expect(app.world.feedbacks).toHaveLength(before);
});

// Each row pairs a screen with a text that it can show only after its data has arrived.
test.each([
  ['AddFeedbackPage', '登录与密码'],
  ['ComplaintShopPage', '私下加价'],
  ['ComplaintReportPage', '盗用图片'],
  ['CommonQuestion', '登录与账号'],
  ['MyFeedbackPage', '待处理(1)'],
] as const)('%s, opened without a line, has its choices once the line is back', async (route, choice) => {
  const app = await openApp({as: 'receiver'});
  // The line is cut before the screen opens, so its first loading fails. Nothing is tapped after
  // the line is back: the screen has to load again by itself.
  app.host.setOnline(false);
  await app.open(route);
  await app.seesNot(choice);
  app.host.setOnline(true);
  await app.sees(choice);
});

test('what is attached stays while another category is looked at', async () => {
  const app = await openApp({as: 'receiver', route: 'AddFeedbackPage'});
  // Decides what the file picker will return, so it comes before the tap.
  app.host.outcomes.file = 'sample';
  await tap(app, '添加文件');
  // Android asks for its files.
  if (!isIOS()) await tap(app, '确认');
  await tap(app, '音频文件');
  await app.sees('上传音视频文件（1/3）');
  await tap(app, '知识产权');
  // Shows that the form really changed before the way back is tried.
  await app.seesNot('添加文件');
  await tap(app, '账户问题');
  await app.sees('上传音视频文件（1/3）');
});

test('an answer that got lost never makes two of one feedback', async () => {
  const app = await openApp({as: 'receiver', route: 'AddFeedbackPage'});
  const before = app.world.feedbacks.length;
  await tap(app, '登录与密码');
  await app.type('请至少输入10个字的描述', WORDS);
  // In this mode the platform carries out the request but its answer is lost, so the app cannot
  // tell success from failure.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '提交');
  await app.wait(35);
  await app.at('MyFeedbackPage');
  // One more rules out both a lost feedback and a second copy from a repeated request.
  expect(app.world.feedbacks).toHaveLength(before + 1);
});

test('more about a feedback is sent once when its answer got lost', async () => {
  const app = await openApp({as: 'receiver', route: 'AddFeedbackPage', params: {suggest_id: '8001'}});
  // Taken before sending; the reply is added to this same list and counted at the end.
  const {replies} = app.world.feedbacks.find(({suggest_id}) => suggest_id === '8001')!;
  await app.type('请至少输入10个字的描述', '还是不行');
  app.platform.weather.mode = 'swallowing';
  await tap(app, '提交');
  await app.sees('提交成功');
  app.platform.weather.mode = 'fine';
  // The second tap meets an empty field, as the text was cleared after the first. That is what
  // keeps a repeated tap from sending the words again.
  await tap(app, '提交');
  await app.sees('请输入描述内容');
  expect(replies.filter(({text}) => text === '还是不行')).toHaveLength(1);
});

test('a complaint by an agent arrives with all that was filled in', async () => {
  const app = await openApp({
    as: 'receiver',
    route: 'ComplaintShopPage',
    params: {memberId: '10002', storeName: '纸鸢三月花礼'},
  });
  app.host.outcomes.album = [`${app.platform.pictureBase}flowers/rose-red-11.png`];
  await tap(app, '知识产权侵权');
  // The keys are the placeholders by which the fields are found.
  const texts = {
    请输入接收反馈邮箱地址: 'a@b.cn',
    请输入您的联系电话: '13800000001',
    请输入权利人名称: '苔与云雀',
    请填写权属名称: '云雀',
    请填写商标注册证号: '9876',
  };
  for (const [field, text] of Object.entries(texts)) await app.type(field, text);
  // Tried too early on purpose: without the proof of identity the form must refuse.
  await tap(app, '提交');
  await app.sees('请上传权利人身份证明');
  await tap(app, '添加权利人身份证明');
  // Says that an agent acts for the holder, which brings up the agent's name and proofs.
  await tap(app, '是');
  await app.type('请输入代理人名称', '方先生');
  await tap(app, '添加代理人身份证明');
  await tap(app, '添加委托书');
  await tap(app, '开始时间');
  await tap(app, '确定');
  await tap(app, '结束时间');
  await tap(app, '确定');
  await app.type('请至少输入10个字的描述', '对方在店铺中使用了我们的商标。');
  await tap(app, '提交');
  await app.settle(100);
  // Read from the head of the list, while new feedbacks are read from the end of theirs.
  const {form} = app.world.complaints[0];
  expect(form).toMatchObject({
    store_member_id: '10002',
    type_id: '117',
    disclosure: '0',
    agent_bool: '1',
    agent_name: '方先生',
    copyright_no: '9876',
  });
  expect([form.right_identity, form.agent_identity, form.proxy_statement].every(Boolean)).toBe(true);
  // Month and day carry no leading zero: 2024-3-5 passes, 2024-03-05 does not.
  expect(form.ownership_start_date).toMatch(/^\d{4}-[1-9]\d?-[1-9]\d?$/);
});

test('a report whose answer got lost is there once and leads to the records', async () => {
  const app = await openApp({as: 'receiver', route: 'ComplaintReportPage'});
  // Complaints and reports share one list, so the kind has to be filtered.
  const reports = () => app.world.complaints.filter(({kind}) => kind === 'report');
  const before = reports().length;
  await app.type('请输入详细的举报原因帮助平台进行判断', '盗用了我们的照片');
  await tap(app, '添加图片');
  await tap(app, '选择rose-red-11.png');
  await tap(app, '确认选择(1)');
  await app.wait(1);
  // Changed after the picture is chosen, so that the loss hits the report itself.
  app.platform.weather.mode = 'swallowing';
  await tap(app, '提交举报');
  await app.wait(2);
  await app.at('ComplaintRecordPage');
  expect(reports()).toHaveLength(before + 1);
  await app.sees('盗用了我们的照片');
});

test('a post that is rightly reported is taken down, and its author reads why', async () => {
  const app = await openApp({as: 'releaser', route: 'NewDynamicPage'});
  // The post has to belong to the member whose messages are read at the end.
  const post = app.world.posts.find(({member_id, closed}) => member_id === '10001' && !closed)!;
  const params = {platform: '1', type: '1', item_id: post.theme_id, cate_id: '11', content: '盗用了我们的照片'};
  // The report goes straight to the platform in the name of another member, without passing
  // through a screen.
  app.platform.answer({
    kind: '0',
    path: 'report_add_item_report',
    params,
    token: app.platform.loginRecord('10005').token,
  });
  await app.sees(post.content);
  await app.wait(150);
  await app.open('NewDetail', {theme_id: post.theme_id});
  await app.sees('此内容已被屏蔽或已删除！');
  const author = await openApp({as: 'receiver', route: 'SysMessagePage', again: true});
  await tap(author, '系统通知');
  await tap(author, '您的动态已被下架');
  await author.sees(/被举报盗用图片，经平台核实属实/);
});

test('what was written for a report on intellectual property is not dropped without a question', async () => {
  const app = await openApp({as: 'receiver', route: 'CommonQuestion'});
  await tap(app, '我要反馈');
  await tap(app, '知识产权');
  await app.type('请输入接收反馈邮箱地址', 'a@b.cn');
  // Both ways out must ask, and going on must keep the form open.
  for (const way of ['返回', '帮助中心']) {
    await tap(app, way);
    await tap(app, '继续填写');
    await app.at('AddFeedbackPage');
  }
  await tap(app, '帮助中心');
  await tap(app, '确认返回');
  await app.at('CommonQuestion');
});

test('a question is found by a word, and one that nobody has answered leads to a person', async () => {
  const app = await openApp({as: 'receiver', route: 'CommonQuestion'});
  const search = async (word: string) => {
    await app.type('请输入关键词搜索', word);
    // Leaving the field is what starts the search.
    await app.leave('请输入关键词搜索');
  };
  await search('退款');
  await app.sees('怎样申请退款');
  await search('火星');
  await tap(app, '官方客服');
  await app.at('UserCustomerServicePage');
});

test.each([
  ['CommonQuestion', '请输入关键词搜索'],
  ['HelpPage', '输入问题关键词'],
] as const)('%s says that nothing was found only of words that were looked for', async (route, field) => {
  const app = await openApp({as: 'receiver', route});
  await app.type(field, '火星');
  await app.leave(field);
  await app.sees(/暂未找到匹配内容/);
  // The old word is searched again with a slow answer, and the field changes meanwhile. The late
  // answer about 火星 must not be shown as one about 退款.
  app.platform.weather.delay = 1000;
  await app.leave(field);
  await app.type(field, '退款');
  await app.wait(2);
  await app.seesNot(/暂未找到匹配内容/);
  await app.leave(field);
  await app.sees('怎样申请退款');
});
