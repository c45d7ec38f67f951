/*
 * Takes shops through three programmes in a whole app: the flower union, the short-video sign-up
 * and direct sale. Each has conditions to meet first, and the tests check that the app names the
 * missing one and leads to it. `sign` stands for the visit to a contract's web page, while
 * `platform.decide` and long waits stand for the review that follows. Changes made straight to
 * `world` are mostly followed by opening the page again, so that it reads them.
 */
import {act} from '@testing-library/react-native';
import {Image} from 'react-native';
import {type App, openApp} from '../../../test/openApp';
import {webViews} from '../../../test/webView';
import {EventName_ReceivePush, emit} from '../../host/events';

/** Signs the contract on its web page, which then closes. */
async function sign(app: App, kind: string, member = '10001') {
  // The contract page must already be opening when this is called. `member` has to be the one who
  // is logged in, since the token of that login tells the platform who signs.
  await app.at('WebViewPage');
  await app.wait(1);
  const {token} = app.platform.loginRecord(member);
  app.platform.answer({kind: '0', path: 'standin/sign', params: {kind}, token});
  // Comes after the platform has recorded the signature, because the page underneath goes by that
  // record once the web page has closed. The last web view in the list is the one just opened.
  await act(async () => void webViews.at(-1)!.says({type: 'goBack'}));
  await app.wait(1);
}

test('a shop joins the union over a refusal with its reason', async () => {
  const app = await openApp({as: 'receiver', route: 'TopicCorvaneUnionNewPage', params: {}});
  await app.sees(/成功加入鲜花联盟$/);
  await app.tap('查看更多');
  await app.sees(/^Q8:/);
  await app.tap('立即报名入驻');
  await app.sees('恭喜您报名成功');
  await app.tap('下一步');
  await app.wait(1);
  await app.tap('立即签约');
  await sign(app, 'union');
  await app.sees('资质提交成功');

  // The page follows what the platform decides.
  app.platform.decide('union:10001', 'refuse', '门头照片模糊');
  // The page stays open: the push alone makes it ask again and show the reason for the refusal.
  await act(async () => emit(EventName_ReceivePush, {}));
  await app.sees(/门头照片模糊/);
  await app.tap('立即签约');
  await sign(app, 'union');
  // No decision is given after the second signing; the application is accepted by the time this
  // wait is over.
  await app.wait(61);
  await app.open('TopicCorvaneUnionPage', {});
  await app.sees('恭喜您！成功加入Corvane鲜花联盟！');
  // Whoever has applied is not asked again.
  await app.open('TopicCorvaneUnionNewPage', {});
  await app.tap('查看入驻进度');
  await app.wait(1);
  expect(app.route).toBe('TopicCorvaneUnionPage');
});

test('an adviser’s code is that of the day on which it shows, also in an app that runs for days', async () => {
  // A set keeps equal addresses once, so a size of 2 at the end means that the code changed
  // overnight.
  const codes = new Set<string>();
  for (const _ of ['today', 'tomorrow']) {
    const app = await openApp({as: 'receiver', route: 'TopicCorvaneUnionNewPage', params: {}});
    await app.tap('联系客服');
    codes.add(app.within(app.screen.getByLabelText('二维码')).UNSAFE_getByType(Image).props.source.uri);
    // Moves the clock on by a day, so the second pass opens the app on the following date.
    jest.setSystemTime(Date.now() + 24 * 3600 * 1000);
  }
  expect(codes.size).toBe(2);
});

test('the contract waits for the shop’s profile', async () => {
  const app = await openApp({as: 'buyer', route: 'TopicCorvaneUnionPage', params: {}});
  await app.tap('立即签约');
  await app.sees('请完善店铺资料');
  await app.tap('立即完善');
  await app.wait(1);
  expect(app.route).toBe('OpenShopPage');
});

test('the short-video sign-up names what is missing, in order, and ends with the code', async () => {
  const app = await openApp({
    as: 'receiver',
    // Takes the licence away before the app starts, so that it is the first thing found missing.
    world: ({members}) => {
      members[0]!.licence.state = 'none';
    },
  });
  await app.open('ShortVideoSignIntroPage', {});
  await app.tap('立即报名');
  await app.wait(1);
  await app.at('SignTikTokPage');
  // Without an answer the shop is not told that something is missing.
  app.platform.weather.mode = 'failing';
  // Opened anew while the platform fails, so the page has no status to go by. It must say so
  // instead of claiming that a licence or contract is lacking.
  await app.open('SignTikTokPage', {});
  await app.tap('立 即 报 名');
  await app.sees('获取用户状态失败, 请稍后再试');
  app.platform.weather.mode = 'fine';
  await app.tap('立 即 报 名');
  await app.sees(/^您还未/);
  await app.sees('立即认证');
  await app.tap('关闭');
  // The licence is now in order, so the next condition, the contract, comes up.
  app.world.members[0]!.licence.state = 'passed';
  await app.open('SignTikTokPage', {});
  await app.tap('立 即 报 名');
  await app.sees('完成签署后即可报名');
  await app.tap('立即签署');
  await sign(app, 'short_video');
  await app.tap('立 即 报 名');
  await app.sees('您已报名成功');
  await app.tap('关闭');
  await app.sees('报 名 成 功');
  await app.wait(61);
  // After the sign-up the same button on the introduction shows the code and no longer leads to
  // the form.
  await app.open('ShortVideoSignIntroPage', {});
  await app.tap('立即报名');
  await app.sees('扫码领取限量一对一指导服务');
});

test('a shop applies for direct sale, is refused, and is accepted', async () => {
  const app = await openApp({as: 'receiver', route: 'DirectSaleStoreFormPage', params: {}});
  await app.sees('继续');
  await app.tap('继续');
  await app.sees('请先同意《Corvane直卖/一手单》协议');
  await app.tap('我已阅读并同意以上协议');
  await app.tap('继续');
  // The shop's profile brings three pictures along, one short of the four required. The picture
  // from the album below fills the gap.
  await app.tap('提交申请');
  await app.sees('请上传4张店铺照片');
  app.host.outcomes.album = ['https://a.example/4.png'];
  await app.tap('添加图片');
  await app.wait(1);
  await app.tap('店铺简介');
  await app.wait(1);
  await app.type('请输入店铺简介', '驳回');
  await app.tap('保存修改');
  await app.wait(1);
  await app.tap('提交申请');
  await app.sees('保存二维码到手机');
  await app.tap('关闭');
  await app.wait(1);
  await app.at('AuthGuidePage');
  const [entry] = app.world.direct_sale_entries;
  // Compares the number of pictures, not the pictures themselves.
  expect(entry).toMatchObject({state: 'review', shop: {store_environment: {length: 4}, store_desc: '驳回'}});

  await app.open('DirectSaleStoreFormPage', {});
  await app.sees('审核中');
  await app.seesNot('提交申请');
  // The test gives no decision here: the refusal is there once this time has passed.
  await app.wait(61);
  await app.open('DirectSaleStoreFormPage', {});
  await app.sees(/^审核失败:/);
  // The agreement given for the first application does not carry over; a new one has to ask for it
  // again.
  await app.tap('提交申请');
  await app.sees('请先同意《Corvane直卖/一手单》协议');
  // Overrules the refusal. Once accepted, the form offers no submission and shows no state of
  // review.
  app.platform.decide('direct_sale:10001', 'pass');
  await app.open('DirectSaleStoreFormPage', {});
  await app.seesNot('提交申请');
  await app.seesNot(/审核/);
});

test('who does not agree leaves the form; one that is unfinished is not made the shop’s profile', async () => {
  const app = await openApp({as: 'receiver', route: 'DirectSaleStoreFormPage', params: {}});
  // Refusing at the very start leaves the form for the main page. Refusing later, further down,
  // keeps the member on the form.
  await app.tap('暂不同意');
  await app.wait(1);
  await app.at('TabBarPage');

  await app.open('DirectSaleStoreFormPage', {});
  await app.tap('我已阅读并同意以上协议');
  await app.tap('继续');
  await app.tap('同步店铺资料');
  await app.sees('请上传4张店铺照片');
  // What was filled in stays, whatever the member thinks of the agreement later.
  await app.tap('已阅读并同意');
  await app.tap('提交申请');
  await app.tap('暂不同意');
  await app.wait(1);
  await app.at('DirectSaleStoreFormPage');

  // The attempt to copy the unfinished form into the profile was turned down, so the shop must
  // still have its old three pictures.
  expect(app.world.shops[0]!.store_environment).toHaveLength(3);
  app.host.outcomes.album = ['https://a.example/4.png'];
  await app.tap('添加图片');
  await app.wait(1);
  await app.tap('同步店铺资料');
  await app.tap('确定');
  await app.sees('保存成功');
  await app.wait(2);
  await app.at('TabBarPage');
  expect(app.world.shops[0]!.store_environment).toHaveLength(4);
});

test.each([
  ['secondShop', '当前不可修改', '朝阳区 望京西路12号'],
  ['receiver', '当前可修改', '西湖区 文二西路218号'],
] as const)('the map of the form begins where the shop of the %s stands', async (as, may, address) => {
  // The two rows differ in whether the address may still be changed; in both the map has to start
  // from the shop's own address.
  const app = await openApp({as, route: 'DirectSaleStoreFormPage', params: {}});
  await app.tap('我已阅读并同意以上协议');
  await app.tap('继续');
  await app.tap('店铺地址');
  await app.wait(3);
  await app.at('StoreAddressPage');
  await app.sees(may);
  await app.sees(address);
});

test('districts are chosen around the address', async () => {
  const app = await openApp({as: 'receiver', route: 'DirectSaleStoreFormPage', params: {type: 2}});
  await app.tap('我已阅读并同意以上协议');
  await app.tap('继续');
  await app.tap('接单区域');
  await app.wait(1);
  // Saving with nothing chosen is refused, and the page stays open for the choice.
  await app.tap('保存');
  await app.sees('请选择接单区域');
  await app.tap('西湖区');
  await app.tap('拱墅区');
  await app.tap('保存');
  await app.wait(1);
  // The names do not appear in the order they were tapped. The two areas are already in the entry
  // on the platform although the application was never submitted.
  await app.sees('拱墅区,西湖区');
  expect(app.world.direct_sale_entries[0]!.areas).toHaveLength(2);
});

test.each([
  ['real_name', '您还未实名认证，完成后即可申请合作', 'V1AuthenticationPage'],
  ['licence', '您还未完成营业执照认证，完成后即可申请合作', 'V1AuthenticationPage'],
  ['deposit', '您的保证金不足1000元，补足后即可申请合作', 'V2DepositRechargePage'],
] as const)('direct sale asks for %s first', async (missing, notice, route) => {
  const app = await openApp({
    as: 'receiver',
    world: ({members: [me]}) => {
      // In cents: 99999 is 999.99 yuan, one cent short of the 1000 that are asked for. The other
      // two cases are named like the member's fields, so the name itself picks the record to
      // reset.
      if (missing === 'deposit') me!.deposit = 99999;
      else me![missing].state = 'none';
    },
  });
  await app.open('DirectSaleApplyPage', {});
  await app.sees(notice);
  await app.tap(/^去/);
  await app.wait(1);
  expect(app.route).toBe(route);
  // The proposed deposit is what the programme asks for, not what orders need.
  if (missing === 'deposit') expect(app.screen.getByDisplayValue('0.01')).toBeTruthy();
});

test('the direct-sale contract counts as soon as its page closes', async () => {
  const app = await openApp({as: 'receiver', route: 'DirectSaleApplyPage', params: {}});
  await app.tap('签署合作协议');
  await sign(app, 'direct_sale');
  await app.sees('已签署合作协议');
  await app.tap('联系顾问');
  await app.tap('保存图片');
  await app.sees('已保存至相册');
  // A second tap saves nothing new and is answered with a different notice.
  await app.tap('保存图片');
  await app.sees('已保存至相册，请勿重复操作');
});
