/*
 * Plays the life of a class through the app against a simulated platform, whose records the tests
 * read and change directly in `app.world`. A test opens the app as one member, acts by the texts
 * on the screen, and checks the screen, the records or both. `asks` speaks for members whose app
 * is not open, and `platform.decide` gives the verdict of a review. The last tests need no app:
 * they call the functions behind the publishing form directly. Times are in Unix seconds, and
 * amounts in the records are hundredths of a yuan.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {type App, openApp} from '../../../../test/openApp';
import {HyIdentityType} from '../../../model/userType';
import {changeIdentity} from '../../../services/member';
import {PublishEntryType, publishEntries} from '../../TabBar/publish/publishEntries';
import {blankPublication, isLessonDay, newLesson, RecruitTimeType, timeFault, withTimes} from './publish/form';

/**
 * Seconds, like the times in the records; `Date.now()` gives milliseconds, hence the division by
 * 1000 in `now`.
 */
const HOUR = 3600;
const DAY = 24 * HOUR;
const now = () => Math.floor(Date.now() / 1000);
/**
 * Gives the record itself, not a copy, so a test can fill the class or move it in time by setting
 * fields on it.
 */
const classOf = (app: App, id: string) => app.world.enrolments.find(({recruit_id}) => recruit_id === id)!;
/**
 * Member ids, one for each registration with the class.
 */
const learnersOf = (app: App, id: string) =>
  app.world.registrations.filter(({recruit_id}) => recruit_id === id).map(({member_id}) => member_id);
const balanceOf = (app: App, id: string) => app.world.members.find(({member_id}) => member_id === id)!.balance;

/** What the academy's servers answer to somebody whose app is not the one on screen. */
const asks = (app: App, id: string, path: string, params: Record<string, unknown>) =>
  app.platform.answer({kind: 'academy', path, params, token: app.platform.loginRecord(id).hy_token});
/**
 * Serves twice: as the parameters of an order and as those of ZurIvPayPage.
 */
const bride = {goods_type: 120, recruit_id: '5308'};
/** A member orders a place in the bride's class. */
const orderOf = (app: App, id: string): string =>
  JSON.parse(asks(app, id, 'hy_order_unified', bride).text).data.order_id;
/**
 * Lacks the order_id, which each call adds.
 */
const byBalance = {app_pay: 0, payment_type: 1, paypassword: '123456'};

// One class seen in turn by its school and by a learner. `again` opens the app for the next member
// on the same world, so `course` stays the live record all the way through.
test('a class is announced, fills, is taught, certified and judged; bad words bar its school for as long as it is told', async () => {
  let app = await openApp({as: 'school'});
  const course = classOf(app, '5310');
  // Registration is open now and the class begins tomorrow, so the steps do not depend on the
  // dates that the record came with.
  Object.assign(course, {
    apply_start: now() - HOUR,
    apply_end: now() + HOUR,
    starts: now() + DAY,
    ends: now() + 2 * DAY,
  });
  // Lessons have to lie within the days of the class, and these have just been moved.
  for (const lesson of course.lessons) lesson.day = '';
  await app.open('ZurIvPublishEnrollmentPage', {recruit_id: '5310'});
  await app.sees('标题含有夸大宣传的内容，请修改后重新提交');
  await app.type('请输入课程标题', '');
  await app.tap('提交审核');
  await app.sees('请输入课程标题');
  await app.type('请输入课程标题', '认识花材');
  await app.type('招生标题', '花艺入门两日班');
  await app.press('免费');
  await app.tap('提交审核');
  await app.sees('提交成功');
  expect(course).toMatchObject({title: '花艺入门两日班', recruit_type: 1, price: 0, review: 'review'});
  // What the form has sent is still in review, as the check before this shows; the verdict comes
  // before the learner opens the class.
  app.platform.decide('recruit:5310', 'pass');

  app = await openApp({
    as: 'secondShop',
    again: true,
    route: 'ZurIvEnrollmentIntroductionPage',
    params: {recruit_id: '5310'},
  });
  await app.tap('立即报名');
  await app.tap('确定');
  await app.sees('已报名');
  expect(learnersOf(app, '5310')).toEqual(['10010']);

  // Before the class nobody can be signed in, and before its end there are no certificates.
  app = await openApp({
    as: 'school',
    again: true,
    route: 'ZurIvStudentManagerPage',
    params: {type: 2, recruit_id: '5310'},
  });
  // The same button is tapped twice, and in between only the start of the class changes: a day
  // ahead it is refused, ten seconds ago it works.
  await app.tap('签到');
  await app.sees('暂未开课，无需签到');
  course.starts = now() - 10;
  await app.tap('签到');
  await app.sees('已签到');
  course.ends = now() - 5;
  await app.open('ZurIvPublishCertificatePage', {recruit_id: '5310'});
  await app.type('请输入，最多50字', '花艺入门');
  await app.tap('确认发放');
  await app.sees('发放成功');

  app = await openApp({as: 'secondShop', again: true, route: 'ZurIvMyRegistrationPage'});
  await app.tap('结课证书');
  await app.tap('展示到花店详情页');
  await app.sees('取消展示');
  await app.open('ShopDetailPage', {store_id: '20010'});
  await app.sees('花艺证书');
  await app.open('ZurIvMyRegistrationPage');
  await app.tap('评价');
  await app.press('差评');
  // The steps of the picture picker; the 1 in the last label counts the chosen pictures.
  for (const step of ['添加图片', '选择rose-red-11.png', '确认选择(1)']) await app.tap(step);
  await app.wait(1);
  await app.tap('发布');
  await app.sees('评价成功');
  // Grade 3 is the bad one, and it is this evaluation that brings the ban of 30 days seen below.
  expect(app.world.class_evaluations.at(-1)).toMatchObject({recruit_id: '5310', grade: 3, imgs: [expect.any(String)]});

  app = await openApp({as: 'school', again: true, route: 'ZurIvRecruitManagerPage'});
  await app.tap('发布招生');
  // The s flag lets `.*` run across a line break in the notice.
  await app.sees(/当前不能发布招生.*30天后恢复招生权限/s);
  // The notice can be read and closed.
  expect(app.host.surfaces.get().hud).toBeUndefined();
  await app.tap('我知道了');
  // The ban holds on both ways in: from the button of the list and with the form opened directly.
  await app.open('ZurIvPublishEnrollmentPage');
  await app.sees(/当前不能发布招生/);
  await app.tap('我知道了');
  await app.open('ZurIvOrganizationMessagePage');
  await app.sees(/收到差评，30天内不能发布招生/);
});

test('the last place goes to one of two, and the other has paid nothing', async () => {
  const app = await openApp({as: 'buyer'});
  const course = classOf(app, '5308');
  // One more than there are learners, so exactly one place is left.
  course.recruit_num = learnersOf(app, '5308').length + 1;
  await app.open('ZurIvEnrollmentIntroductionPage', {recruit_id: '5308'});
  await app.tap('立即报名');
  await app.sees(/余额 500.00 元/);

  // The buyer already has the payment in front of him when the other member orders and pays.
  const order_id = orderOf(app, '10002');
  const before = balanceOf(app, '10002');
  const paid = asks(app, '10002', 'hy_payment_buy', {...byBalance, order_id});
  // The other payment must really have gone through and cost the price, or the refusal below would
  // prove nothing.
  expect([paid.ok, before - balanceOf(app, '10002')]).toEqual([true, course.price]);

  await app.tap('立即支付');
  await app.type('请输入Zinquo支付密码', '123456');
  await app.tap('确定');
  await app.sees('报名已满');
  // 50,000 hundredths are the 500.00 yuan seen before: the refused payment has taken nothing.
  expect(balanceOf(app, '10007')).toBe(50_000);
  // Full, but not overfull: two registrations for the last place would make the list one longer.
  expect(learnersOf(app, '5308')).toHaveLength(course.recruit_num);
  await app.wait(3);
  await app.tap('返回');
  await app.seesNot('立即报名');
  // The button now only states that the class is full; pressing it leads nowhere, so the route
  // stays the same.
  await app.press('报名已满');
  expect(app.route).toBe('ZurIvEnrollmentIntroductionPage');
});

test('who pays for the last place in another app while it is taken finds the money on the balance', async () => {
  const app = await openApp({as: 'buyer'});
  const course = classOf(app, '5308');
  // 0 sets no limit, so the order can be made at first.
  course.recruit_num = 0;
  await app.open('ZurIvPayPage', bride);
  await app.sees(/余额 500.00 元/);
  await app.tap('微信支付');
  // The class is full by the time at which the payment arrives.
  const {settlePayment} = app.platform;
  // Replaces the next settlement only. It fills the class and then hands over to the real
  // function, which puts the loss of the place exactly between paying and the arrival of the
  // money.
  jest.spyOn(app.platform, 'settlePayment').mockImplementationOnce((payinfo, isPaid) => {
    course.recruit_num = 1;
    return settlePayment(payinfo, isPaid);
  });
  app.host.outcomes.payment = 'paid';
  await app.tap('立即支付');
  await app.wait(2.5);
  await app.sees('报名已满，支付款已退回余额');
  // 500.00 and the 399.00 just paid: the refund lands on the balance, although the money came
  // through the payment app.
  await app.sees(/余额 899.00 元/);
  // There is a place again. A payment that the member has given up brings nothing back.
  course.recruit_num = 0;
  app.host.outcomes.payment = 'cancelled';
  await app.tap('立即支付');
  await app.wait(5);
  await app.sees('订单未支付');
});

// Each case is a title and a change to the world that happens between the order and its payment.
test.each<[string, (app: App, id: string) => void]>([
  [
    'whom the school bars meanwhile',
    ({world}) => world.barred_learners.push({org_id: '501', member_id: '10007', time: now()}),
  ],
  [
    'whose class is deleted meanwhile',
    (app, recruit_id) => {
      // The registrations go first, then the school deletes the class by its own request; the
      // expectation makes sure that the deletion was accepted.
      app.world.registrations = app.world.registrations.filter(one => one.recruit_id !== recruit_id);
      expect(asks(app, '10006', 'hy_org_recruit_del', {recruit_id}).ok).toBe(true);
    },
  ],
])('a learner %s keeps the money, however it was to be paid', async (_, happens) => {
  const app = await openApp({as: 'buyer'});
  classOf(app, '5308').recruit_num = 0;
  const order_id = orderOf(app, '10007');
  // Begins a payment through the payment app before the change, so that there is a pay order whose
  // money can still arrive later.
  expect(asks(app, '10007', 'hy_payment_buy', {order_id, app_pay: 1, payment_type: 6}).ok).toBe(true);
  happens(app, '5308');
  const balance = balanceOf(app, '10007');
  expect(asks(app, '10007', 'hy_payment_buy', {...byBalance, order_id}).ok).toBe(false);
  expect(balanceOf(app, '10007')).toBe(balance);
  // What the payment app has taken all the same comes back.
  const pay = app.world.pay_orders.at(-1)!;
  app.platform.settlePayment(pay.payinfo, true);
  // The whole amount is back on the balance, and no registration was made for it.
  expect([balanceOf(app, '10007') - balance, learnersOf(app, '5308').includes('10007')]).toEqual([pay.amount, false]);
});

test('a paid class brings its school the money once, seven days after its end', async () => {
  const app = await openApp({as: 'school'});
  const course = classOf(app, '5308');
  course.recruit_num = 0;
  const order_id = orderOf(app, '10007');
  expect(asks(app, '10007', 'hy_payment_buy', {...byBalance, order_id}).ok).toBe(true);
  const before = balanceOf(app, '10006');
  await app.open('ZurIvMyIncomePage');
  await app.sees('+399.00');
  await app.sees(/^预计\d{4}-\d\d-\d\d到账$/);
  // The total holds only what has reached the balance.
  await app.sees(`￥${(before / 100).toFixed(2)}`);
  await app.seesNot(`￥${((before + course.price) / 100).toFixed(2)}`);
  // Puts the end of the class that many seconds into the past, lets the platform do what is due,
  // and gives what the school has gained since `before`.
  const gained = (sinceEnd: number) => {
    course.ends = now() - sinceEnd;
    app.platform.tick();
    return balanceOf(app, '10006') - before;
  };
  // The fees of all learners together; the page opened further down shows 1995.00, which is five
  // times 399.00.
  const fees = course.price * learnersOf(app, '5308').length;
  // A minute short of seven days brings nothing, seven days bring everything, and at eight the sum
  // is the same, so nothing is paid twice. The order matters, since each step builds on the
  // balance left by the one before.
  expect([7 * DAY - 60, 7 * DAY, 8 * DAY].map(gained)).toEqual([0, fees, fees]);
  await app.open('ZurIvMyIncomeEnrollStudentPage');
  await app.sees('+1995.00');
  await app.open('ZurIvOrganizationMessagePage', {pageType: 1});
  await app.sees(/招生收益已到账「新娘手捧花一日班」，收益\+399.00元/);
});

test('an employee of a flower shop opens the class that he has bought: registration, evaluation and certificate', async () => {
  const app = await openApp({as: 'dispatcher'});
  const course = classOf(app, '5308');
  course.recruit_num = 0;
  asks(app, '10002', 'hy_payment_buy', {...byBalance, order_id: orderOf(app, '10002')});
  // The class is moved into the past only after the purchase, so that it is bought beforehand and
  // can then be evaluated.
  course.starts = now() - 2 * DAY;
  course.ends = now() - DAY;
  // The newest registration is the one just paid for; a `cert_img` that is not empty means that
  // its certificate has been issued.
  app.world.registrations.at(-1)!.cert_img = 'diploma-1';
  await app.open('ZurIvMyOrderPage');
  await app.tap('新娘手捧花一日班');
  await app.at('ZurIvMyRegistrationPage');
  await app.tap('评价');
  await app.tap('发布');
  await app.sees('评价成功');
  await app.tap('结课证书');
  await app.sees('下载到相册');
  // Only employees who may change the shop's page can show the certificate there.
  await app.seesNot('展示到花店详情页');
});

test('a class moves when the change has passed, and whoever has a place or teaches there is told', async () => {
  const app = await openApp({as: 'buyer'});
  const course = classOf(app, '5308');
  course.recruit_num = 0;
  const order_id = orderOf(app, '10007');
  expect(asks(app, '10007', 'hy_payment_buy', {...byBalance, order_id}).ok).toBe(true);
  const {starts, ends} = course;
  // The class as its school reads it; the changes below send it back with a few fields replaced.
  const {data} = JSON.parse(asks(app, '10006', 'hy_org_recruit_recruit_dateil', {recruit_id: '5308'}).text);
  // Days count from the original times, so asking for 30 twice means the same dates and not 60
  // days. The picture goes back as its stored path, and `own` stands last, so that it can override
  // the rest.
  const moves = (days: number, own = {}) =>
    asks(app, '10006', 'hy_org_recruit_submit_recruit', {
      ...data,
      recruit_img: data.recruit_img_path,
      teacher_ids: '401',
      recruit_start_time: starts + days * DAY,
      recruit_end_time: ends + days * DAY,
      ...own,
    }).ok;
  const told = () =>
    app.world.academy_notices.filter(({title}) => /^(课程安排变更|授课安排)$/.test(title)).map(one => one.member_id);
  // While a change is in review the old start holds and nobody is told. The second round finds the
  // same after the refusal, which shows that a refused change sends no notices either.
  for (const outcome of ['refuse', 'pass'] as const) {
    expect(moves(30)).toBe(true);
    expect([course.starts, told()]).toEqual([starts, []]);
    app.platform.decide('recruit:5308', outcome);
  }
  expect(course).toMatchObject({starts: starts + 30 * DAY, ends: ends + 30 * DAY, review: 'passed'});
  await app.open('ZurIvMessagePage');
  await app.sees(/您报名的「新娘手捧花一日班」上课时间改为/);

  // Further recipients are left out of the comparison; of the remaining two, 10005 is the teacher
  // and 10007 the buyer.
  const others = ['10025', '10026', '10021', '10022', '10024'];
  expect(told().filter(id => !others.includes(id))).toEqual(['10005', '10007']);
  // Emptied, so that the check below sees only the notices of the next change.
  app.world.academy_notices = [];
  // These dates are already in force, so what is new is the teacher and the empty list of lessons.
  expect(moves(30, {teacher_ids: '403', recruit_lession: []})).toBe(true);
  app.platform.decide('recruit:5308', 'pass');
  // The new teacher, the former one and a learner each get a text of their own. Other notices may
  // stand beside these.
  expect(app.world.academy_notices.map(({member_id, text}) => [member_id, text])).toEqual(
    expect.arrayContaining([
      ['10022', expect.stringMatching(/^「青穗花艺学堂」安排您为「新娘手捧花一日班」授课，上课时间/)],
      ['10005', '「青穗花艺学堂」的「新娘手捧花一日班」改由其他老师授课'],
      ['10007', expect.stringMatching(/授课老师改为季南星/)],
    ]),
  );

  // The class loses its learners before it is deleted, and the last notice goes to the teacher who
  // took it over.
  app.world.registrations = [];
  expect(asks(app, '10006', 'hy_org_recruit_del', {recruit_id: '5308'}).ok).toBe(true);
  expect(app.world.academy_notices.at(-1)).toMatchObject({
    member_id: '10022',
    text: '您授课的「新娘手捧花一日班」已取消',
  });
});

test('the page of a class changes in the second in which its registration opens and closes', async () => {
  const app = await openApp({as: 'buyer'});
  const course = classOf(app, '5303');
  // Registration lasts from second 5 to second 15. The page is looked at before that, then after 6
  // seconds while it is open, and after 10 more, at about 16, when it is over.
  Object.assign(course, {apply_start: now() + 5, apply_end: now() + 15});
  await app.open('ZurIvEnrollmentIntroductionPage', {recruit_id: '5303'});
  await app.sees(/00分0\d秒后开始报名/);
  await app.wait(6);
  await app.sees(/00分\d\d秒后截止报名/);
  await app.wait(10);
  await app.sees('报名已结束');
  await app.seesNot(/后截止报名/);
});

test('a school is asked to share what has passed, and the sheet opens by itself', async () => {
  const app = await openApp({
    as: 'school',
    route: 'ZurIvRecruitManagerPage',
    // Runs on the world before the app opens. A class is offered for sharing only once, so this
    // one is marked as not yet offered.
    world: ({enrolments}) => {
      enrolments.find(({recruit_id}) => recruit_id === '5303')!.offered = false;
    },
  });
  await app.tap('去分享');
  await app.at('ZurIvEnrollmentIntroductionPage');
  await app.sees('朋友圈');
});

test('further down the page of a class its tabs lead to the parts', async () => {
  const app = await openApp({as: 'buyer', route: 'ZurIvEnrollmentIntroductionPage', params: {recruit_id: '5307'}});
  const part = app.screen.getByText('招生介绍');
  // Nothing is laid out in a test, so the part is told its position by hand: it begins at 500.
  await act(async () => void fireEvent(part, 'layout', {nativeEvent: {layout: {y: 500, height: 200}}}));
  const sizes = {layoutMeasurement: {height: 800, width: 375}, contentSize: {height: 3000, width: 375}};
  // At 300 there are no tabs and at 450 all four, so they appear shortly before the part itself
  // reaches the top at 500.
  for (const [y, tabs] of [
    [300, 0],
    [450, 4],
  ] as const) {
    await act(async () => void fireEvent.scroll(part, {nativeEvent: {contentOffset: {x: 0, y}, ...sizes}}));
    expect(app.screen.queryAllByRole('tab', {name: /^(招生介绍|课程目录|报名须知|学员评价)$/})).toHaveLength(tabs);
  }
});

test('a school that narrows its list down keeps the order that it has chosen', async () => {
  const app = await openApp({as: 'school', route: 'ZurIvRecruitManagerPage'});
  await app.tap('审核状态');
  await app.tap('审核通过');
  await app.seesNot('花艺速成，包教包会');
  await app.sees('默认排序');
  await app.tap('默认排序');
  await app.tap('播放最多');
  // The filter's button now carries the chosen word, so a tap on that word opens the choice again.
  await app.tap('审核通过');
  await app.tap('审核不通过');
  await app.sees('花艺速成，包教包会');
  await app.seesNot('分享');
  await app.sees('播放最多');
});

test('a school pauses a class from its list, and takes learners again', async () => {
  const app = await openApp({as: 'school', route: 'ZurIvRecruitManagerPage', params: {type: 5}});
  // Counts over all schools, so a second class switched by mistake would show as well.
  const open = () => app.world.enrolments.filter(one => one.open).length;
  const before = open();
  // The same switch works both ways; only the question and the result differ.
  const turn = async (question: string, result: string) => {
    await app.tap('报名开关');
    await app.sees(question);
    await app.tap('确定');
    await app.sees(result);
  };
  await turn('暂停后学员将不能报名，确认暂停？', '已暂停报名');
  expect(open()).toBe(before - 1);
  await turn('确认继续报名？', '已继续报名');
  expect(open()).toBe(before);
});

test('a florist who runs a school publishes as the school, and is a florist again afterwards', async () => {
  const app = await openApp({as: 'school'});
  // Read from the server's record of the member, not from the state of the app.
  const worksAsOrg = () => app.world.members.find(({member_id}) => member_id === '10006')!.works_as_org;
  await act(async () => void (await changeIdentity(HyIdentityType.HY_FLOWER_TEACHER)));
  expect(worksAsOrg()).toBe(false);
  // Opens the entry by its own function, without going through the menu that lists it.
  await act(
    async () => void publishEntries.find(({type}) => type === PublishEntryType.TRAIN_ENROLLMENT)!.open(() => {}),
  );
  await app.at('ZurIvPublishEnrollmentPage');
  expect(worksAsOrg()).toBe(true);
  await app.press('返回');
  await app.wait(2);
  expect(worksAsOrg()).toBe(false);

  // The classes are his own all the same, and what learners say of them shows as it comes.
  const course = classOf(app, '5308');
  // The class is put into the past so that a learner can evaluate it.
  course.starts = now() - 2 * DAY;
  course.ends = now() - DAY;
  await app.open('ZurIvEnrollmentIntroductionPage', {recruit_id: '5308'});
  await app.sees('查看报名名单');
  await app.sees('暂无相关信息');
  const [learner = ''] = learnersOf(app, '5308');
  // Goes straight to the server, so the open page learns of it only through the push that follows.
  asks(app, learner, 'hy_org_recruit_submit_recruit_eval', {
    recruit_id: '5308',
    grade: 3,
    content: '花材不新鲜',
    img: '',
  });
  app.host.receivePush('招生权限暂停', '');
  await app.sees('花材不新鲜');

  // Barred from publishing by these words, he stays a florist too.
  await app.open('ZurIvRecruitListPage');
  await app.tap('发布招生');
  await app.sees(/当前不能发布招生/);
  await app.tap('我知道了');
  await app.wait(1);
  // Publishing had made him the organisation for a moment. As the form never opened, the list page
  // itself had to change him back.
  expect(worksAsOrg()).toBe(false);
});

test('an employee who works as a florist leaves the school a school, and keeps his role when the record comes again', async () => {
  const app = await openApp({as: 'classKeeper'});
  await act(async () => void (await changeIdentity(HyIdentityType.HY_FLOWER_TEACHER)));
  await app.wait(1);
  // 10006 is the member who runs the school: the employee's change of role must not touch this
  // record.
  expect(app.world.members.find(({member_id}) => member_id === '10006')!.works_as_org).toBe(true);
  await app.open('ZurIvIdentifyChangePage');
  await app.sees('你当前的身份是“学员/花艺师”');
  await app.tap('切换为“培训机构”角色');
  await app.sees('切换成功');
  // Opened a second time, so that the role is shown anew and has to have lasted.
  await app.open('ZurIvIdentifyChangePage');
  await app.sees('你当前的身份是“培训机构”');
});

// Each row names the time that is changed, its new value, and whether the form should accept it.
test.each([
  ['registration must end after it begins', RecruitTimeType.APPLY_END, 10, false],
  ['at the same moment is too early', RecruitTimeType.APPLY_END, 20, false],
  ['later is fine', RecruitTimeType.APPLY_END, 21, true],
  ['the class may begin while registration is open', RecruitTimeType.RECRUIT_START, 25, true],
  ['the class must end after it begins', RecruitTimeType.RECRUIT_END, 39, false],
])('times of a class: %s', (_, type, time, isFine) => {
  // The valid base of 20, 30, 40 and 50, in which a row replaces one value. A class start at 25
  // lies within registration, from 20 to 30, and is allowed; a class end at 39 comes before the
  // start at 40 and is not.
  const times = {
    [RecruitTimeType.APPLY_START]: 20,
    [RecruitTimeType.APPLY_END]: 30,
    [RecruitTimeType.RECRUIT_START]: 40,
    [RecruitTimeType.RECRUIT_END]: 50,
  };
  // The replaced time stands after the spread, so it wins; '' means that there is no fault.
  expect(timeFault(type, {...times, [type]: time}) === '').toBe(isFine);
});

test('lessons are held from the first day of the class to its last', () => {
  // A date with a time but no zone is read as local time, so the days are those of the machine
  // that runs the test.
  const at = (text: string) => new Date(text).getTime() / 1000;
  const times = {
    [RecruitTimeType.APPLY_START]: 1,
    [RecruitTimeType.APPLY_END]: 2,
    [RecruitTimeType.RECRUIT_START]: at('2027-03-05T14:00:00'),
    [RecruitTimeType.RECRUIT_END]: at('2027-03-07T10:00:00'),
  };
  // The class begins at 14:00 on the 5th and ends at 10:00 on the 7th, yet both days count as a
  // whole; the days just outside do not.
  const days = ['2027-03-04', '2027-03-05', '2027-03-07', '2027-03-08'];
  expect(days.map(day => isLessonDay(day, times))).toEqual([false, true, true, false]);
});

// The class takes from the 5th to the 7th, with lessons on its first and its last day.
test.each([
  [
    'a month later',
    [
      ['02-05', '01-07'],
      ['02-05', '02-07'],
    ],
    ['02-05', '02-07'],
  ],
  [
    'a day later',
    [
      ['01-06', '01-07'],
      ['01-06', '01-08'],
    ],
    ['01-06', '01-08'],
  ],
  [
    'a week earlier, which is in the year before',
    [
      ['12-29', '01-07'],
      ['12-29', '12-31'],
    ],
    ['12-29', '12-31'],
  ],
  [
    'in two steps',
    [
      ['01-06', '01-08'],
      ['01-09', '01-11'],
    ],
    ['01-09', '01-11'],
  ],
  [
    'longer at both ends',
    [
      ['01-04', '01-07'],
      ['01-04', '01-09'],
    ],
    ['01-05', '01-07'],
  ],
  ['too short for both', [['01-06', '01-07']], ['01-05', '01-07']],
])('the lessons of a class that was moved: %s', (_, steps, expected) => {
  // Days in December belong to 2026 and the others to 2027, so '12-29' becomes 2026-12-29, a week
  // before 2027-01-05.
  const year = (day: string) => `${day.startsWith('12') ? 2026 : 2027}-${day}`;
  const timesOf = ([first, last]: string[]) => ({
    ...blankPublication().times,
    [RecruitTimeType.RECRUIT_START]: new Date(`${year(first!)}T09:00:00`).getTime() / 1000,
    [RecruitTimeType.RECRUIT_END]: new Date(`${year(last!)}T17:00:00`).getTime() / 1000,
  });
  // The times come first and the lessons after them, so that setting the first times cannot move
  // the lessons.
  let form = {...blankPublication(), ...withTimes(blankPublication(), timesOf(['01-05', '01-07']))};
  form.lessons = ['01-05', '01-07'].map(day => ({...newLesson(), lession_time: year(day)}));
  // Each step starts from the form that the last one left, as when a member changes one time after
  // the other. In two steps, the 5th becomes the 6th and then the 9th, and the 7th becomes the 8th
  // and then the 11th.
  for (const step of steps) form = {...form, ...withTimes(form, timesOf(step))};
  // Where the class ends up three days long again, the lessons have moved with it; in the two rows
  // where its length has changed they keep their days.
  expect(form.lessons.map(({lession_time}) => lession_time)).toEqual(expected.map(year));
});
