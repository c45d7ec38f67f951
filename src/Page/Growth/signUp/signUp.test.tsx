/*
 * Plays whole applications against a test platform, from the reader's answer to the stored entry.
 * `take` sets what the reader will return and presses the button of a paper; the tests then look
 * at the messages on the page and at `app.world`.
 */
import {type App, openApp} from '../../../../test/openApp';

const OWN = '苏芷遥';
/**
 * Keyed by the label of the button, with what the reader gives for a good paper.
 */
const papers = {
  拍摄营业执照: {principal: OWN, socialCreditCode: '91330106MA20010001'},
  拍摄身份证人像面: {name: OWN, num: '330106199003054321'},
  拍摄身份证国徽面: {expiryDate: '20990630'},
};
type Button = keyof typeof papers;
const buttons = Object.keys(papers) as Button[];

/**
 * `fields` overrides single values of the good answer, to spoil just one thing.
 */
async function take(app: App, button: Button, fields: object = {}) {
  app.host.outcomes.document = {error: 0, filePath: 'file:///paper.jpg', ...papers[button], ...fields};
  await app.wait(2);
  // A paper that already has a picture carries the longer label, so the button is looked up under
  // both.
  const again = app.screen.queryByLabelText(`重新${button}`);
  await app.tap(again ? `重新${button}` : button);
  await app.wait(0.5);
}
const entry = (app: App) => app.world.sign_ups.at(-1);

test('a shop sends its papers, hears why they are turned down, and sends them again', async () => {
  const app = await openApp({as: 'receiver', route: 'SignUpPage'});
  await app.tap('提交报名');
  await app.sees('请上传营业执照');
  // Only the card gets the other name, so it no longer matches the licence.
  for (const button of buttons) await take(app, button, button === '拍摄身份证人像面' ? {name: '沈清和'} : {});
  await app.tap('提交报名');
  await app.sees('营业执照法人与身份证姓名不一致，请重新上传');
  expect(app.world.sign_ups).toEqual([]);

  await take(app, '拍摄营业执照', {principal: '沈清和'});
  // The choice starts ticked; this tap unticks it, which brings up the prompt.
  await app.tap('我已阅读并同意');
  await app.tap('提交报名');
  await app.tap('同意并提交');
  await app.sees(/1～3个工作日/);
  expect(entry(app)?.form).toMatchObject({
    card_name: '沈清和',
    business_name: '沈清和',
    card_number: '330106199003054321',
  });

  await app.wait(70);
  await app.open('SignUpPage');
  await app.sees('证件与实名认证不一致，请上传本人证件');
  await app.tap('重新提交');
  await app.sees('沈清和');
  for (const button of buttons) await take(app, button);
  // The page has to reach the review even when the platform's answer is lost.
  app.platform.weather.mode = 'swallowing';
  await app.tap('提交报名');
  await app.sees(/1～3个工作日/);
  app.platform.weather.mode = 'fine';
  app.platform.decide('sign_up:10001', 'pass');
  await app.open('SignUpPage');
  await app.sees('我们的客服专员将会尽快与您联系！');
});

test('only papers that can be read and are still good count', async () => {
  // The clock stands at 20260520, so the first two cases lie on either side of the limit.
  const cases: [Button, fields: object, message: string][] = [
    ['拍摄身份证国徽面', {expiryDate: '20260519'}, '身份证已过期，请重新选择上传'],
    ['拍摄身份证国徽面', {expiryDate: '20260520'}, ''],
    ['拍摄身份证国徽面', {expiryDate: '长期'}, ''],
    ['拍摄身份证国徽面', {expiryDate: ''}, '识别失败，请重新上传！'],
    ['拍摄身份证人像面', {num: ''}, '识别失败，请重新上传！'],
    ['拍摄营业执照', {error: -1}, '识别失败，请重新上传！'],
  ];
  jest.setSystemTime(new Date(2026, 4, 20, 10));
  const app = await openApp({as: 'receiver'});
  for (const [button, fields, message] of cases) {
    await app.open('SignUpPage');
    await take(app, button, fields);
    if (message) await app.sees(message);
    // The longer label appears only once a picture was accepted.
    expect(!!app.screen.queryByLabelText(`重新${button}`)).toBe(!message);
  }
  app.platform.weather.mode = 'offline';
  await take(app, '拍摄营业执照');
  await app.sees('图片上传失败');
});

test('other programmes want photos of the shop; those that were sent stay in their places', async () => {
  const app = await openApp({as: 'receiver', route: 'SignUpPage', params: {type: 'festival'}});
  await app.tap('提交报名');
  await app.sees('请上传远景门头照');
  app.world.sign_ups.push({
    member_id: '10001',
    material: 'photos',
    state: 'refused',
    reason: '',
    time: 0,
    form: {store_img: 'shops/1,shops/2', store_environment_img: 'shops/inside-1,shops/inside-2'},
  });
  await app.open('SignUpPage', {type: 'festival'});
  await app.sees('请联系客服咨询详细原因');
  await app.tap('重新提交');
  await app.sees('远景门头照（包含周边店铺）');
  await app.press('删除第1张图片');
  await app.tap('提交报名');
  // The front photos are checked first, so this message also shows that both came back.
  await app.sees('请上传环境照');
});
