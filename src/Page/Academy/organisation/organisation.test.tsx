/*
 * Plays the organisation's side of the app from screen to platform: certification, showcase,
 * florists, shares of income and rights. `openApp` signs somebody in and returns the handle
 * through which a test taps, types and looks at the screen. `app.world` holds the platform's
 * records, which the tests read to check an outcome and change to set up a case. Where a second
 * person takes over, `again: true` opens the app anew on the records left by the first. Some steps
 * skip the screen and send requests straight to the platform with a member's token.
 */
import {act} from '@testing-library/react-native';
import {openApp} from '../../../../test/openApp';
import {setHyUserCenterData} from '../../../globals';
import {HyH5Url} from '../../../host/settings';
import {GoBack, PushToPage} from '../../../navigation';
import {HY_Mini_Program_InviteFloralArtist} from '../../../webProjects/paths';

// Goes through one application in order: a legal representative who does not match the account, a
// refusal with its reason, a second submission, and the approval. Each stage starts from what the
// one before left on the platform.
test('an organisation is refused, certified at the second try, and hears of it once', async () => {
  const app = await openApp({as: 'receiver', route: 'ZurIvRegisterOrgPage'});
  await app.tap('确定使用');
  await app.type('机构名称', '苔与云雀花艺学校');
  await app.tap('所在省市区');
  for (const place of ['浙江省', '杭州市', '西湖区']) await app.tap(place);
  await app.type('联系地址', '文二西路218号');
  await app.type('法定代表人', '陆云雀');
  await app.tap('提交申请');
  await app.sees('法定代表人必须和当前账户的实名认证姓名保持一致');
  await app.tap('我知道了');
  // The real name is read from the member's record, so the form matches whatever name the world
  // gives this account.
  const {truename} = app.world.members.find(({member_id}) => member_id === '10001')!;
  await app.type('法定代表人', truename);
  await app.tap('提交申请');
  await app.sees(/^提交成功/);

  app.platform.decide('organisation:10001', 'refuse', '营业执照不清晰');
  await app.open('ZurIvRegisterOrgPage');
  await app.sees('营业执照不清晰');
  await app.tap('重新提交');
  await app.sees(/^提交成功/);
  await app.open('HyMineView');
  // The wait gives a message time to turn up; without it `seesNot` could pass before the page had
  // asked. Here the second application is still undecided, so no congratulation is due.
  await app.wait(2);
  await app.seesNot('恭喜你已认证成为培训机构！');

  app.platform.decide('organisation:10001', 'pass');
  await app.open('HuaYInviteTeacherPage');
  await app.wait(1);
  await app.seesNot('未通过机构认证');
  await app.open('HyMineView');
  await app.sees('恭喜你已认证成为培训机构！');
  // Dismissing the congratulation is enough to use it up: the same page, opened again while the
  // approval still stands, stays quiet.
  await app.tap('取消');
  await app.open('HyMineView');
  await app.wait(2);
  await app.seesNot('恭喜你已认证成为培训机构！');
  await app.open('ZurIvRegisterOrgPage');
  await app.sees('已认证');
  await app.seesNot('提交申请');
});

// Adds one class to the page and takes another away, then looks at the result through other
// people's eyes.
test('an organisation chooses what its page shows; its employees and visitors only look', async () => {
  let app = await openApp({as: 'school', route: 'ZurIvOrganizationMainPage', params: {org_id: '501'}});
  await app.sees('花店开业全能班（14天）');
  await app.tap('添加招生展示');
  // Nothing is ticked yet, so the button answers with a request to choose and sends nothing.
  await app.tap('添加');
  await app.sees('请选择要展示的招生信息');
  await app.press('选择新娘手捧花一日班');
  await app.tap('添加');
  await app.sees('添加成功');
  // The picker lists what is not shown yet, so a class that was added has to leave it, and then
  // appears on the page behind.
  await app.seesNot('新娘手捧花一日班');
  await app.tap('返回');
  await app.sees('新娘手捧花一日班');
  await app.tap('展示管理');
  await app.press('选择花店开业全能班（14天）');
  await app.sees('已选1个');
  await app.tap('移除展示');
  await app.sees('移除成功');
  await app.seesNot('花店开业全能班（14天）');

  // Both see the class that the school added above, so its choice was kept by the platform, yet
  // none of the controls for changing it.
  for (const as of ['buyer', 'classKeeper'] as const) {
    app = await openApp({as, again: true, route: 'ZurIvOrganizationOtherPage', params: {org_id: '501'}});
    await app.sees('新娘手捧花一日班');
    for (const control of ['展示管理', '添加招生展示', '编辑资料']) await app.seesNot(control);
  }
});

// Follows one florist, 10005, out of the school, through an invitation back into it, and out again
// by her own wish. The order matters, because each part needs the membership that the previous one
// left.
test('a florist is asked before she joins, leaves when she likes, and a school is asked before it loses a teacher', async () => {
  let app = await openApp({as: 'school', route: 'ZurIvTeacherManagerPage'});
  await app.tap('编辑');
  await app.press('季南星');
  await app.tap('移出机构');
  await app.tap('确认');
  await app.sees('季南星还有归属机构的课程，请先转出课程后再移出机构');
  await app.tap('我知道了');
  // The second press takes the tick off the florist who has to stay, so that the next removal
  // concerns the other one alone.
  await app.press('季南星');
  await app.press('林栀遥');
  // Runs up to the question about the class she teaches and leaves the answer to the caller, which
  // first cancels and then confirms.
  const removes = async () => {
    await app.tap('移出机构');
    await app.tap('确认');
    await app.sees(/^林栀遥还是.*「新娘手捧花一日班」.*的授课老师/);
  };
  // Looked up afresh at each call, so it gives the teachers as they are now: ['10005'] after the
  // cancelled removal, [] after the confirmed one.
  const teaches = () => app.world.enrolments.find(({recruit_id}) => recruit_id === '5308')!.teacher_ids;
  await removes();
  await app.tap('取消');
  await app.sees('林栀遥');
  expect(teaches()).toEqual(['10005']);
  await removes();
  await app.tap('确认');
  await app.sees('移出成功');
  await app.seesNot('林栀遥');
  const florist = app.world.members.find(({member_id}) => member_id === '10005')!;
  expect([florist.joined_org_id, teaches()]).toEqual(['', []]);

  await app.tap('邀请花艺师');
  await app.type('请输入手机号', florist.mobile);
  // The first name does not fit the phone number's owner and is turned down; the second is her
  // real one, and the invitation goes out.
  for (const [name, answer] of [
    ['林小遥', '花艺师姓名与TAZinquo实名不一致，请先核实'],
    [florist.truename, '邀请已发送，请等待对方确认'],
  ]) {
    await app.type('请输入真实姓名', name!);
    await app.tap('确认邀请');
    await app.sees(answer!);
    await app.press(/知道了|确认邀请/);
  }
  // An invitation alone changes no membership; that waits for her own consent below.
  expect(florist.joined_org_id).toBe('');

  app = await openApp({as: 'florist', again: true, route: 'ZurIvHomePage'});
  await app.sees(/「青穗花艺学堂」邀请您成为机构的花艺师/);
  await app.tap('确认接受');
  await app.sees('您已加入「青穗花艺学堂」');
  expect(florist.joined_org_id).toBe('501');
  await app.open('HyMineView');
  await app.tap('菜单');
  await app.tap('退出机构');
  await app.wait(1);
  await app.tap('确定');
  await app.sees('您已退出「青穗花艺学堂」');
  expect([florist.joined_org_id, app.world.florist_invitations]).toEqual(['', []]);

  // Puts an invitation straight into the records, which spares the school's screens for every
  // further round.
  const invites = () => app.world.florist_invitations.push({org_id: '501', member_id: '10005', time: 0});
  invites();
  await app.open('ZurIvHomePage');
  // Whoever could not be reached, or is invited once more, is asked again on the same screen.
  for (const [isOnline, left] of [
    [false, 1],
    [true, 0],
    [true, 0],
  ] as const) {
    // One invitation waits at the start of each round. Refused offline, it stays, so 1 is left;
    // refused online, it goes, so 0 are left.
    await app.sees(/邀请您成为机构的花艺师/);
    await act(async () => app.host.setOnline(isOnline));
    await app.tap('拒绝');
    await app.wait(1);
    expect([florist.joined_org_id, app.world.florist_invitations.length]).toEqual(['', left]);
    // After the offline round the old invitation is still there, and another would make two.
    if (isOnline) invites();
    await act(async () => app.host.setOnline(true));
    // The push makes the open screen ask again. The connection has to be back before it, or the
    // question could not be fetched.
    await act(async () => app.host.receivePush('', ''));
  }
});

// Not knowing and knowing that there is no certificate are different answers: with the record
// emptied and no connection to fetch it, the page has to report the failed query.
test('whose record never came is not told that it is no school', async () => {
  const app = await openApp({as: 'receiver'});
  await act(async () => {
    app.host.setOnline(false);
    setHyUserCenterData(null);
  });
  await app.open('HuaYInviteTeacherPage');
  await app.sees('认证信息查询失败');
  await app.seesNot('未通过机构认证');
});

test("a school's list of florists follows who leaves and who joins", async () => {
  const app = await openApp({as: 'school', route: 'ZurIvTeacherManagerPage'});
  await app.sees('林栀遥');
  const florist = app.world.members.find(({member_id}) => member_id === '10005')!;
  // Each pair sets her organisation behind the app's back and names the check that must then hold.
  // The list is not opened again, so the push alone has to bring it up to date.
  for (const [orgId, sees] of [
    ['', app.seesNot],
    ['501', app.sees],
  ] as const) {
    florist.joined_org_id = orgId;
    await act(async () => app.host.receivePush('', ''));
    await sees('林栀遥');
  }
});

// Joining takes place on a web page inside the app, so the platform's answers are checked directly
// and the app is then looked at for the result.
test('a florist joins by the link that a school has shared, and can leave at once; others are led to what they lack', async () => {
  const app = await openApp({
    as: 'florist',
    route: 'HyMineView',
    // Runs on the records before the app opens, so the florist starts without a school.
    world: ({members}) => {
      members.find(({member_id}) => member_id === '10005')!.joined_org_id = '';
    },
  });
  await act(async () => PushToPage('WebViewPage', {url: `${HyH5Url}${HY_Mini_Program_InviteFloralArtist(501)}`}));
  await app.at('WebViewPage');
  const asks = (path: string, id: string) => {
    const token = app.platform.loginRecord(id).hy_token;
    return app.platform.answer({kind: 'academy', path, params: {place: 'org/invite', org_id: '501'}, token}).text;
  };
  // Pairs each member with the address the invitation page should lead to; undefined means that
  // nothing is lacking and she may join.
  for (const [id, way] of [
    ['10005', undefined],
    ['10001', 'zinquo://ZurIvAuthPage'],
    ['10009', 'zinquo://V1AuthenticationPage?status_type=0'],
    // Somebody who teaches there already.
    ['10022', 'zinquo://ZurIvPage?index=3'],
  ] as const)
    expect(JSON.parse(asks('standin/academy_page', id)).data.lacks?.url).toBe(way);
  // A second school, 502, is waiting for her as well, so that joining 501 has an invitation to
  // end.
  app.world.florist_invitations = [{org_id: '502', member_id: '10005', time: 0}];
  const accepts = () => asks('standin/academy_join', '10005');
  // The same request is sent twice: the first makes her a member, and the second must say that she
  // already is one.
  expect(accepts()).toContain('您已加入「青穗花艺学堂」');
  expect(accepts()).toContain('您已在机构中');
  // The other school that waits for her answer hears it too.
  expect(app.world.academy_notices.at(-1)).toMatchObject({member_id: '10027', text: '已加入其他机构，您的邀请已失效'});
  // Back on the page that was open before she joined, the menu has to offer leaving without a new
  // start of the app.
  await act(async () => GoBack());
  await app.wait(1);
  await app.tap('菜单');
  await app.sees('退出机构');
});

// Sells three times at three different shares, then reads the florist's messages and both sides'
// income. A sale keeps the share that held when it was made, whatever is set later.
test('a florist hears that her share was cut, and finds each sale among her records with the share of its day', async () => {
  let app = await openApp({
    as: 'florist',
    world: ({lessons, collections}) => {
      lessons.find(({lession_id}) => lession_id === '5106')!.org_id = '501';
      // The school's own set, with one lesson of hers among two.
      collections.find(({collection_id}) => collection_id === '5202')!.lession_ids = ['5104', '5106'];
    },
  });
  const asks = (id: string, path: string, params: object) =>
    app.platform.answer({kind: 'academy', path, params: {...params}, token: app.platform.loginRecord(id).hy_token});
  // Each row sets the share first and buys afterwards. The third buys the set, in which one lesson
  // of two is hers, so her 70% becomes 35% of the price.
  for (const [buyer, divide_rate, goods] of [
    ['10007', '0.00', {lession_id: '5106'}],
    ['10001', '33.33', {lession_id: '5106'}],
    ['10002', '70', {lession_id: '5202', goods_type: 2}],
  ] as const) {
    asks('10006', 'hy_org_recruit_set_divide_rate', {teacher_id: '401', divide_rate});
    const {order_id} = JSON.parse(asks(buyer, 'hy_order_unified', goods).text).data;
    const paid = asks(buyer, 'hy_payment_buy', {order_id, app_pay: 0, payment_type: 1, paypassword: '123456'});
    // An unpaid order would yield no income record, so the payment is checked before the pages
    // are.
    expect(paid.ok).toBe(true);
  }
  await app.open('ZurIvMessagePage');
  await app.sees(/由70%调整为0%/);
  await app.sees(/售出，您的分成比例为0%，没有收益/);
  await app.open('ZurIvMyIncomePage');
  await app.sees('售价59.00元，分成0%');
  await app.sees('售价59.00元，分成33.33%');
  await app.sees('售价54.40元，分成35%');
  // In hundredths: the set costs 54.40, which is 5440. Her 35% is 1904 and the school keeps the
  // other 3536.
  expect(app.world.academy_sales.at(-1)!.shares.map(({amount}) => amount)).toEqual([1904, 3536]);
  app = await openApp({as: 'school', again: true, route: 'ZurIvMyIncomePage'});
  // The school sees the remainder of the same sale: 100 less 33.33.
  await app.sees('售价59.00元，分成66.67%');
});

// Covers both states of the form: with changes that are not saved, leaving asks first, and after
// saving it does not.
test('shares that were typed are not dropped unasked, and kept ones leave without a question', async () => {
  const app = await openApp({as: 'school', route: 'ZurIvOrgCourseCommissionPage'});
  await app.type('林栀遥的分成比例', '');
  await app.tap('保存');
  await app.sees('请输入林栀遥的分成比例');
  await app.type('林栀遥的分成比例', '55.5');
  // The button on the screen and the swipe are separate ways out, and each has to raise the
  // question. Choosing to continue keeps 55.5 in the field for the save below.
  for (const leave of [() => app.tap('返回'), app.swipeBack]) {
    await leave();
    await app.tap('继续填写');
  }
  await app.tap('保存');
  await app.sees('保存成功');
  await app.tap('返回');
  await app.wait(1);
  // Typed as text, the share is stored as a number.
  expect(app.world.divide_rates).toContainEqual({org_id: '501', member_id: '10005', rate: 55.5});
  await app.seesNot('课程分成设置');
});

// Her row is gone after the search, so confirming must not hand over somebody who is no longer on
// the screen.
test('a search ends the choice of a florist whom it leaves out', async () => {
  const callback = jest.fn();
  const app = await openApp({as: 'school', route: 'ZurIvSelectTeacherPage', params: {callback}});
  await app.press('季南星');
  await app.type('请输入花艺师昵称', '林栀遥');
  await app.tap('搜索');
  await app.seesNot('季南星');
  await app.tap('确定');
  await app.sees('请选择花艺师');
  await app.press('林栀遥');
  await app.tap('确定');
  // Comparing the whole list of calls also proves that the refused confirmation did not call back.
  expect(callback.mock.calls).toEqual([[expect.objectContaining({teacher_name: '林栀遥'})]]);
});

test('a visitor of the page follows its florists there, and is asked before that ends', async () => {
  const app = await openApp({
    as: 'releaser',
    route: 'ZurIvOrganizationOtherPage',
    params: {org_id: '501', pageIndex: 2},
  });
  // Reads the follow record itself, as the button's label could change without anything being
  // stored.
  const follows = () => app.world.academy_follows.some(one => one.member_id === '10002' && one.other_id === '10005');
  await app.sees('林栀遥');
  // The first one follows the organisation.
  await app.tap('关注');
  await app.sees('关注成功');
  expect(follows()).toBe(true);
  await app.tap('已关注');
  await app.tap('残忍取关');
  await app.sees('已取消关注');
  expect(follows()).toBe(false);
});

// Sends the requests past the screens, where hidden buttons play no part, so the refusal has to
// come from the platform.
test('nobody changes an organisation without the right to, whatever is sent', async () => {
  const app = await openApp({as: 'classKeeper'});
  // Taken as text because the records are changed in place; a kept reference would show the later
  // state and equal itself.
  const before = JSON.stringify([app.world.showcase, app.world.enrolments, app.world.registrations, app.world.members]);
  const profile = {org_id: '501', org_desc: 'x'};
  const show = {org_id: '501', is_show: 0, recruit_ids: '5301', teacher_ids: '401'};
  // An employee who runs the classes alone, and a learner.
  for (const [token, paths] of [
    [
      app.platform.loginRecord('10006', '64').hy_token,
      {
        hy_org_recruit_edit_org_info: profile,
        hy_org_recruit_edit_org_recruit_show: show,
        hy_org_recruit_del_teacher: {teacher_ids: '401'},
        hy_org_recruit_set_divide_rate: {teacher_id: '401', divide_rate: '1'},
      },
    ],
    [
      app.platform.loginRecord('10007').hy_token,
      {
        hy_org_recruit_edit_org_info: profile,
        hy_org_recruit_edit_org_teacher_show: show,
        hy_org_recruit_submit_recruit: {recruit_id: '5301', recruit_title: 'x'},
        hy_org_create_recruit_cert: {recruit_id: '5306', title: 'x'},
        hy_org_student_sign: {apply_id: '5404'},
      },
    ],
  ] as const)
    for (const [path, params] of Object.entries(paths))
      expect([path, app.platform.answer({kind: 'academy', path, params, token}).ok]).toEqual([path, false]);
  // A request might answer with an error and still have written something, so the records are
  // compared as well.
  const after = JSON.stringify([app.world.showcase, app.world.enrolments, app.world.registrations, app.world.members]);
  expect(after).toBe(before);
});
