/*
 * Drives the verification screens through a simulated app: `openApp` signs in one of several
 * prepared members, and the tests tap, type and look for texts on the screen. What is set on
 * `app.host.outcomes` answers for the camera, its permission and the face capture, so it has to be
 * set before the tap that uses it. `app.platform` decides about papers, and `app.world` holds the
 * member records that the assertions read. The table tests near the end call the helpers for
 * licences, lost answers, card numbers and masks directly, without opening an app.
 */
import {Platform} from 'react-native';
import {type App, openApp} from '../../../../test/openApp';
import {ask} from '../../../api/ask';
import {isVerified} from '../../../globals';
import {RawStorage} from '../../../host/LocalStorage';
import {NativeApi} from '../../../host/NativeApi';
import {errorReport} from '../../../services/errorLog';
import {isIdCard} from '../../../util';
import {maskIdCard, maskName} from './masks';
import {type CertificationItem, haveArrived, licenceChecks, licenceParams} from './papers';

/**
 * Searches again on every call, so an assertion sees the member's present state. The default id is
 * the member behind 'newShop'.
 */
const memberOf = (app: App, id = '10009') => app.world.members.find(({member_id}) => member_id === id)!;
/**
 * Each tap is awaited before the next, because a later text may only appear through the one before
 * it. The single wait at the end lets the last tap take effect.
 */
const press = async (app: App, ...texts: string[]) => {
  for (const text of texts) await app.tap(text);
  await app.wait(1);
};

/**
 * Fills in and submits the real-name form from its empty state. Both photos are read from the same
 * `document` outcome, so the back's result may only be set once the front has been taken.
 */
async function send(app: App, name = '江初芽', expiryDate = '20370630') {
  app.host.outcomes.document = {error: 0, filePath: 'file:///front.jpg', name, num: '330106199003134321'};
  await press(app, '拍摄人像面', '立即上传');
  app.host.outcomes.document = {error: 0, filePath: 'file:///back.jpg', expiryDate};
  await press(app, '拍摄国徽面');
  // '20370630' is looked for as '2037.06.30'. '长期' does not match the pattern and is looked for
  // unchanged. Seeing the date also proves that the back was read before anything is submitted.
  await app.sees(expiryDate.replace(/^(\d{4})(\d\d)(\d\d)$/, '$1.$2.$3'));
  await press(app, '提交', '立即提交');
}

test('a shop proves its name, and every gate opens without another login', async () => {
  const closed = jest.fn();
  const app = await openApp({as: 'newShop', route: 'V1AuthenticationPage', params: {callback: closed}});
  await send(app);
  await app.sees('提交成功，审核中');
  // Papers under review do not count as verified, and the page's callback must not run yet.
  expect([isVerified(), closed.mock.calls.length]).toEqual([false, 0]);
  // No decision is made by hand in this test: the review has to end, and the page has to notice
  // it, within this wait.
  await app.wait(66);
  await app.at('NewAuthCard');
  expect([isVerified(), closed.mock.calls.length]).toEqual([true, 1]);
  await app.sees('江*芽');
  await app.sees('去缴纳');
});

test('papers that pass while the member does something else open the gates too', async () => {
  const app = await openApp({as: 'newShop', route: 'V1AuthenticationPage'});
  await send(app);
  await press(app, '返回');
  // A withdrawal asks for all papers again; these are on their way.
  await app.open('V1AuthenticationPage', {isResetAllRz: true});
  await app.sees('提交成功，审核中');
  await app.open('WaitReceiveOrdersTabPage');
  await app.sees('完成实名认证即可查看更多订单');
  // The decision comes before the push, so that the papers have already passed when the app hears
  // of it.
  app.platform.decide('real_name:10009', 'pass');
  app.host.receivePush('实名认证已通过', '');
  await app.seesNot('完成实名认证即可查看更多订单');
  expect(isVerified()).toBe(true);
});

test('the back key takes the question about leaving away, not the photos', async () => {
  const app = await openApp({as: 'newShop', route: 'V1AuthenticationPage'});
  app.host.outcomes.document = {error: 0, filePath: 'file:///front.jpg', name: '江初芽', num: '330106199003134321'};
  await press(app, '拍摄人像面', '立即上传', '返回');
  await app.sees('继续认证');
  // Closes only the question. The page stays, and '重新拍摄' shows that the front photo is still held;
  // only '暂不认证' then leaves.
  await app.leaveDialog();
  await app.wait(1);
  expect(app.route).toBe('V1AuthenticationPage');
  await app.sees('重新拍摄');
  await app.swipeBack();
  await press(app, '暂不认证');
  expect(app.route).toBe('TabBarPage');
});

test('new papers are not dropped unasked, though those before them have passed', async () => {
  const app = await openApp({as: 'receiver', route: 'V1AuthenticationPage', params: {status_type: 1}});
  await press(app, '更新营业执照', '确定');
  await app.type('市场主体名称', '苔与云雀花艺');
  await press(app, '返回');
  await app.sees('您的营业执照尚未更新完成，赶紧去完成吧。');
  await press(app, '暂不认证');
  expect(app.route).toBe('TabBarPage');
  // The counterpart: an update that was opened but not filled in holds nothing to lose, so going
  // back leaves without a question.
  await app.open('V1AuthenticationPage', {status_type: 1});
  await press(app, '更新营业执照', '确定', '返回');
  expect(app.route).toBe('TabBarPage');
});

test('an iPhone asks for the camera before the app sends anybody to its settings', async () => {
  // Holds for both rounds, until `restoreAllMocks` puts the platform's own value back.
  jest.replaceProperty(Platform, 'OS', 'ios');
  for (const [isAllowed, text] of [
    [true, '重新拍摄'],
    [false, '请检查相机设置'],
  ] as const) {
    // Each round gets an app of its own, with permission and photo settled before the page opens,
    // so nothing granted in the first round reaches the second.
    const app = await openApp({as: 'newShop'});
    app.host.outcomes.permission = {1: isAllowed};
    app.host.outcomes.document = {error: 0, filePath: 'file:///front.jpg', name: '江初芽', num: '330106199003134321'};
    await app.open('V1AuthenticationPage');
    await press(app, '拍摄人像面', '立即上传');
    await app.sees(text);
  }
  jest.restoreAllMocks();
});

test('a refusal says why, and the next try needs the member’s face', async () => {
  const app = await openApp({as: 'older', route: 'NewAuthCard'});
  await app.sees('失败原因：照片模糊');
  await press(app, '重新提交');
  app.host.outcomes.face = 'other';
  await send(app, '陆灯');
  await app.sees('人脸匹配失败，请调整姿势重试');
  app.host.outcomes.face = 'passed';
  // Only the face is tried again. The photos and the name from `send` are still there, so nothing
  // is photographed a second time.
  await press(app, '重试');
  await app.wait(1);
  expect([app.route, memberOf(app, '10008').real_name.state, isVerified()]).toEqual(['TabBarPage', 'passed', true]);
});

test('a card that has expired does not pass with its owner’s face; one that never expires does', async () => {
  const app = await openApp({as: 'older', route: 'NewAuthCard'});
  // The face matches from the start, which leaves the expiry date as the only reason for the
  // refusal below.
  app.host.outcomes.face = 'passed';
  await press(app, '重新提交');
  await send(app, '陆灯', '20200630');
  await app.sees('公安系统无法识别您的身份证信息，请重新上传');
  expect(memberOf(app, '10008').real_name).toMatchObject({state: 'refused', remark: '身份证已过期'});
  await press(app, '重新上传');
  await send(app, '陆灯', '长期');
  expect(memberOf(app, '10008').real_name.state).toBe('passed');
});

// `check` opens the page without tapping anything, so whatever happens to the face comes from the
// page itself. `is_Ai` is 1 after the cancelled capture and 0 after the one that passed.
test('where only the face is missing, the camera comes up by itself', async () => {
  const app = await openApp({as: 'secondShop'});
  const check = async (face: string) => {
    app.host.outcomes.face = face;
    await app.open('V1AuthenticationPage', {isSupplement: '1'});
    await app.wait(1.2);
    expect(app.route).toBe('TabBarPage');
    return memberOf(app, '10010').is_Ai;
  };
  expect(await check('-102')).toBe(1);
  await app.sees('取消采集，人脸采集失败');
  expect(await check('passed')).toBe(0);
});

test('without both pictures the papers are incomplete', async () => {
  const app = await openApp({as: 'newShop', route: 'V1AuthenticationPage'});
  await app.type('姓名', '江初芽');
  // The second number has seven characters, one fewer than `realNameChecks` asks for.
  for (const [number, says] of [
    ['', '请输入身份证号码'],
    ['1234567', '身份证号码错误'],
  ] as const) {
    await app.type('身份证号', number);
    await press(app, '提交');
    await app.sees(says);
  }
  // Eight characters are just enough. `realNameChecks` does not look at the photos, so the form is
  // sent and the missing pictures only come up as the reason for the failure.
  await app.type('身份证号', '12345678');
  await press(app, '提交', '立即提交');
  await app.sees('失败原因：请上传身份证人像面和国徽面');
  await press(app, '重新认证', '确定');
  await app.sees('人像面');
  await app.open('NewAuthCard');
  await app.sees('认证失败');
});

test('a verified name stays while an account for money hangs on it', async () => {
  const app = await openApp({as: 'receiver', route: 'V1AuthenticationPage'});
  await press(app, '更新实名认证', '确定');
  await app.sees(/^系统检测到您的银行卡（.+）与实名认证（苏芷遥）有绑定关系，更换实名认证需要先解绑该银行卡。$/);
  await press(app, '去解绑');
  await app.at('NewCardList');
  // Asks the platform directly, past the screens, to show that the rule does not depend on the
  // page. The three calls meet three states in turn: bound accounts, a phone that is not verified,
  // and neither obstacle.
  const change = () => ask('store_certification/save', {type: '0', realname: '陆灯'});
  expect((await change()).msg).toBe('更换实名认证需要先解绑银行卡和支付宝账号');
  app.world.bank_accounts = [];
  expect((await change()).msg).toBe('更新实名认证前，请先验证登录手机号');
  // A member without bound accounts goes on to the SMS code.
  await press(app, '返回', '去验证');
  await app.at('CommentVerifyAccountPage');
  await app.type('验证码', '888888');
  await press(app, '下一步');
  await app.at('V1AuthenticationPage');
  await app.sees('人像面');
  expect((await change()).ok).toBe(true);
});

test('accounts for money are added in the name that was verified, not in the one that others ask for', async () => {
  const app = await openApp({as: 'receiver'});
  const add = async (bank_user: string) =>
    (await ask('bank/add_new', {bank_name: '工商银行', bank_no: '6222000011112222', bank_user})).msg;
  // Changes `member_truename` but not the verified name, so an account for 陆灯 is still turned down
  // and one for 苏芷遥 is accepted.
  await ask('store/store_edit', {member_truename: '陆灯'});
  expect(await add('陆灯')).toBe('账户姓名须与实名认证一致');
  expect(await add('苏芷遥')).toBe('添加成功');

  // A new name opens nothing while it is under review.
  app.world.bank_accounts = [];
  // Takes the place of the SMS step, without which the save would be refused. The time is in
  // seconds, hence the division. The accounts are emptied above for the same reason: a bound one
  // blocks a new name.
  memberOf(app, '10001').phone_proven_at = Date.now() / 1000;
  await ask('store_certification/save', {type: '0', realname: '陆灯', idcard_image1: 'a', idcard_image2: 'b'});
  expect(await add('陆灯')).toBe('请先完成AI实名认证');
});

test('a licence is filled in by the register and passes', async () => {
  const app = await openApp({as: 'newShop', route: 'V1AuthenticationPage', params: {status_type: 1}});
  // Closing the reader is no failure, so no advice comes up.
  app.host.outcomes.document = {};
  await press(app, '拍摄营业执照正本或副本');
  await app.seesNot('营业执照上传规范：');
  app.host.outcomes.document = {error: -1};
  await press(app, '拍摄营业执照正本或副本');
  await app.sees('营业执照上传规范：');
  await press(app, '返回修改');
  app.host.outcomes.document = {error: 0, filePath: 'file:///a.jpg', socialCreditCode: '91330106MA20010009'};
  await press(app, '拍摄营业执照正本或副本');
  // The reader returned only a photo and a credit code, so the shop's name on the form must have
  // been looked up by that code.
  expect(app.screen.getByDisplayValue('初芽花店')).toBeTruthy();
  await press(app, '提交', '立即提交');
  await app.sees('提交成功，审核中');
  // What was turned down is there again, with its photo.
  app.platform.decide('licence:10009', 'refuse', '照片反光');
  await app.open('V1AuthenticationPage', {status_type: 1});
  await app.sees('照片反光');
  await press(app, '重新上传');
  await app.sees('重新拍摄');
  // Sent again with the photo that was restored; no new one is taken.
  await press(app, '提交', '立即提交');
  await app.wait(66);
  await app.sees('恭喜你！已通过营业执照审核');
  expect(memberOf(app).licence.state).toBe('passed');
});

test.each([
  [1, '恭喜您！食品经营许可证已授权成功'],
  [4, '提交成功'],
])('the licence behind a food permit leaves the shop’s own as it is: %s', async (status, words) => {
  const app = await openApp({as: 'receiver', route: 'AuthSuccessPage', params: {type: 3, certificate_id: '77'}});
  // Taken before the spy is set, because the mock needs the real answer and would call itself if
  // it went through `app.platform`.
  const {answer} = app.platform;
  const answers = jest.spyOn(app.platform, 'answer').mockImplementation(request => {
    const given = answer(request);
    const isSaved = request.path.endsWith('certification/save');
    // Only replies to a save are changed, and in them only an object that holds nothing but status
    // 1, quoted or not. For the second row `{"status":"1"}` becomes `{"status":4}`.
    return isSaved ? {...given, text: given.text.replace(/\{"status":"?1"?\}/, `{"status":${status}}`)} : given;
  });
  await press(app, '下一步，上传该许可证法人()的营业执照');
  await press(app, '提交');
  await app.sees('请重新上传营业执照');
  app.host.outcomes.document = {error: 0, filePath: 'file:///a.jpg', socialCreditCode: '91330106MA20010010'};
  await press(app, '拍摄营业执照正本或副本', '提交', '立即提交');
  await app.sees(words);
  // Leaves time for a message about the shop's own licence to turn up wrongly before its absence
  // is checked.
  await app.wait(2);
  await app.seesNot('恭喜你！已通过营业执照审核');
  expect(memberOf(app, '10001').licence).toMatchObject({state: 'passed'});
  answers.mockRestore();
});

test('a new licence that never arrived is not taken for the one that has passed', async () => {
  const app = await openApp({as: 'receiver', route: 'V1AuthenticationPage', params: {status_type: 1}});
  await press(app, '更新营业执照', '确定');
  app.host.outcomes.document = {error: 0, filePath: 'file:///a.jpg', socialCreditCode: '91330106MA20010001'};
  await press(app, '拍摄营业执照正本或副本', '提交');
  const {answer} = app.platform;
  const line = jest.spyOn(app.platform, 'answer');
  // A save gets no reply and never reaches the real `answer`, so nothing is stored. The licence is
  // still at status 1, as before, and for a licence `haveArrived` goes by the status alone: 1
  // against 1 is 'unclear', not a success.
  line.mockImplementation(asked => (asked.path.includes('save') ? {ok: false, text: ''} : answer(asked)));
  await press(app, '立即提交');
  await app.sees('网络不稳定，没有收到结果，请以页面上的最新状态为准');
  expect([app.route, memberOf(app, '10001').licence.state]).toEqual(['V1AuthenticationPage', 'passed']);
  line.mockRestore();
  app.platform.weather.mode = 'swallowing';
  await press(app, '提交', '立即提交');
  await app.sees('提交成功，审核中');
});

/**
 * Passes every check as it stands, so each row below fails only through what it changes. Without a
 * `type` it has no term, and the two dates of a term are not asked for.
 */
const licence = {
  filename: 'a',
  text: '91330106MA20010009',
  market_main_name: 'a',
  main_types: '企业',
  name: 'a',
  register_office: 'a',
  register_status: '存续',
  approved_date: '2026-01-02',
  provice_subjiect: 'a',
  abode: 'a',
  business_scope: 'a',
};
// The third code has 16 characters, neither 15 nor 18. The fourth has 18 and passes the length
// check, but its hyphen fails the pattern. `type` comes once as a number and once as a string,
// because `hasTerm` accepts both.
test.each([
  [{}, undefined],
  [{filename: ''}, '请上传营业执照'],
  [{text: '91330106MA200100'}, '请核对营业执照编码'],
  [{text: '91330106-A20010009'}, '请核对营业执照编码是否正确'],
  [{type: 2}, '请核对 营业期限自'],
  [{type: '2', operat_date_from: '2026-01-01'}, '请核对 营业期限至'],
])('a licence with %j: %s', (change, says) => {
  // Takes the message of the first check that fails, so the order in `licenceChecks` matters.
  // `undefined` means that all of them hold.
  expect(licenceChecks({...licence, ...change}, false).find(([holds]) => !holds)?.[1]).toBe(says);
});
test('a licence without a day of foundation takes the next best', () => {
  // Neither case has a `found_date`. Without a term the approval date 2026-01-02 is taken; with
  // type 2 it is the start of the term, 2025-01-01.
  const founded = (change: object) => licenceParams({...licence, ...change}, '', '').found_date;
  expect([founded({}), founded({type: 2, operat_date_from: '2025-01-01'})]).toEqual(['2026-01-02', '2025-01-01']);
});

// In the third row only the check digit is wrong. The fourth swaps two neighbouring digits, which
// raises the weighted sum from 167 to 168; modulo 11 that is 3 and calls for a 9, not the 0 given.
// Of the 15-digit numbers, one names 30 February and is refused, the other 28 February. The last
// has 16 digits, which is no valid length.
test.each([
  ['11010519491231002X', true],
  ['11010519491231002x', true],
  ['110105194912310021', false],
  ['101105194912310020', false],
  ['330106900230123', false],
  ['330106900228123', true],
  ['3301069002281234', false],
])('%s is the number of an identity card: %s', (number, is) => expect(isIdCard(number)).toBe(is));

// The third row keeps status 1 and counts as arrived only because another name stood there before.
// In the fifth the status did change, but the name is not the one sent, so it proves nothing.
test.each<[string, CertificationItem | undefined, CertificationItem | undefined, unknown]>([
  ['the first papers', {status: 4, realname: '周禾', idcard: '1'}, {status: 0}, true],
  ['the same name after a refusal', {status: 4, realname: '周禾', idcard: '1'}, {status: 2, realname: '周禾'}, true],
  [
    'a new name that has passed already',
    {status: 1, realname: '周禾', idcard: '1'},
    {status: 1, realname: '李木'},
    true,
  ],
  ['nothing new', {status: 2, realname: '周禾', idcard: '1'}, {status: 2, realname: '周禾', idcard: '1'}, 'unclear'],
  ['somebody else', {status: 4, realname: '李木', idcard: '1'}, {status: 0}, 'unclear'],
  ['no papers', undefined, undefined, 'unclear'],
])('after a lost answer the platform holds %s', (_, now, before, told) => {
  expect(haveArrived(now, before, {realname: '周禾', idcard: '1'})).toBe(told);
});

test('names and numbers of cards are shown in part', () => {
  expect(['周禾', '欧阳小满', 'X'].map(maskName)).toEqual(['周*', '欧*满', 'X']);
  // The mask covers eight characters after the first six, which leaves four of an 18-digit number
  // but only one of a 15-digit one. 'H1234567' does not begin with 14 digits and stays whole.
  expect(['11010519491231002X', '330106900228123', 'H1234567'].map(maskIdCard)).toEqual([
    '110105********002X',
    '330106********3',
    'H1234567',
  ]);
});

test('nothing that proves a member stays on the phone or goes into a log', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  const app = await openApp({as: 'newShop', route: 'V1AuthenticationPage', params: {isNeedFace: '1'}});
  app.host.outcomes.face = 'other';
  await send(app);
  await app.sees('人脸匹配失败，请调整姿势重试');
  // Refused while it is under review: the phone notes what has failed.
  await ask('store_certification/save', {idcard: '330106199003134321', idcard_base64: 'OTHER'});
  const failed = await new Promise(resolve => NativeApi.getAppAPIRequestErrorLog(resolve));
  const stored = await RawStorage.multiGet(await RawStorage.getAllKeys());
  // Turned into text before the spy is restored, since restoring also clears the recorded calls.
  const written = JSON.stringify([log.mock.calls, errorReport(failed, {}), stored]);
  log.mockRestore();
  // Proves that a failure was noted at all; with an empty log the check below would pass without
  // showing anything.
  expect(written).toContain('face_certfication_dealer');
  expect(written).not.toMatch(/330106199003134321|OTHER/);
});
