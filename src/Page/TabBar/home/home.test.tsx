import {act, fireEvent} from '@testing-library/react-native';
import {NativeModules, RefreshControl} from 'react-native';
import {platform} from '../../../../standin/platform';
import {done} from '../../../../standin/platform/answers';
import {handlers} from '../../../../standin/platform/subjects';
import {type App, openApp, people, settle} from '../../../../test/openApp';
import {Showing} from '../../../globals';
import {
  Event_ToMainPage,
  EventName_Hc_SameCity_LocalChange,
  EventName_LocationResultListener,
  EventName_LoginStatusListener,
  EventName_OnResumeListener,
  EventName_OPEN_NEW_USER_GUIDE,
  emit,
} from '../../../host/events';
import {LocalStorage} from '../../../host/LocalStorage';
import {Set_Member_Identity} from '../../../host/storageKeys';
import type {UserType} from '../../../model/userType';
import {GoToRoot, PushToPage} from '../../../navigation';
import {AdvType} from '../../../services/adverts';
import {store} from '../../../store';
import {changeUserType, updateIsReview} from '../../../store/zqData';
import {getTodayDate} from '../../../util';
import {EventName_LocationSuccessListener} from './events';
import {openMenuEntry} from './menu/openMenuEntry';

const shows = (app: App, text: string | RegExp) =>
  app.screen.queryAllByText(text).length + app.screen.queryAllByLabelText(text).length > 0;

test.each([
  ['receiver', ['去接单', '诚信计划', '最近消息', '最新成交'], ['待发货', '下订单']],
  ['releaser', ['下订单', '热门款式', '配送难度', '热门花束行情'], ['待发货', '诚信计划']],
  ['supplier', ['待发货', '商品管理', /个花店正在求购/, '热销花材价格趋势'], ['去接单', '最新成交']],
  ['florist', ['林栀遥', '名师堂', '我的课程'], ['待发货', '去接单']],
  ['school', ['青穗花艺学堂', '招生管理'], ['待发货', '去接单']],
] as const)('%s opens on a home of its own', async (as, own, others) => {
  const app = await openApp({tabs: true, as});
  await app.wait(2);
  for (const text of own) expect([text, shows(app, text)]).toEqual([text, true]);
  for (const text of others) expect([text, shows(app, text)]).toEqual([text, false]);
});

test('the pop-ups of the home wait while the member reads something else', async () => {
  const app = await openApp({tabs: true, as: 'releaser'});
  await app.wait(2);
  await app.press('配送难度说明');
  await app.sees(/配送难度“高”/);
  app.world.home = {show_deduction_modal: '1', deduction_amount: '5.00'};
  const reload = async () => {
    act(() => emit(EventName_OPEN_NEW_USER_GUIDE));
    await app.wait(1);
  };
  await reload();
  await app.seesNot('花材抵扣金待使用');
  await app.press('我知道了');
  await app.wait(1);
  await reload();
  await app.sees('花材抵扣金待使用');
});

test('a new notice on the home leads to what it is about', async () => {
  const app = await openApp({tabs: true, as: 'releaser'});
  await app.wait(1);
  expect(shows(app, '未读')).toBe(true);
  await app.press('订单已送达');
  await app.at('ReleaseOrderDetailPage');
  expect(app.world.notices.find(({message_id}) => message_id === '9003')).toMatchObject({read: true});
  GoToRoot();
  await app.wait(1);
  expect(shows(app, '未读')).toBe(false);
});

test.each(['receiver', 'releaser', 'supplier', 'florist', 'school'] as const)(
  'every menu entry and advert of %s leads somewhere',
  async as => {
    const app = await openApp({tabs: true, as});
    await app.wait(2);
    const {app_func_data, adv, banner_adv} = store.getState().zqData.newHomeData;
    expect(app_func_data!.length).toBeGreaterThan(9);
    const opened = async (open: () => void) => {
      GoToRoot();
      await settle(600);
      open();
      await settle(300);
      return app.route !== 'TabBarPage';
    };
    for (const entry of app_func_data!)
      expect([
        entry.iname,
        await opened(() => openMenuEntry(entry, AdvType.home_menu, people[as].type as UserType)),
      ]).toEqual([entry.iname, true]);
    GoToRoot();
    await settle(600);
    const first = [...(adv ?? []), ...banner_adv!][0]!;
    await app.press(first.adv_title!);
    await settle(300);
    // The first advert of receiving shops leads to their own tab of orders.
    expect(app.route === 'TabBarPage').toBe(as === 'receiver');
  },
);

test.each(['receiver', 'releaser', 'supplier', 'florist', 'school', 'older'] as const)(
  'the home of %s stands whatever the servers answer',
  async as => {
    const faults: unknown[] = [];
    const told = jest.spyOn(console, 'error').mockImplementation((...words) => {
      if (!String(words[0]).includes('not wrapped in act')) faults.push(words);
    });
    for (const mode of ['failing', 'empty', 'nonsense'] as const) {
      const app = await openApp({
        tabs: true,
        as,
        world() {
          platform.weather.mode = mode;
        },
      });
      await app.wait(2);
      expect([mode, faults, shows(app, '页面出了点问题')]).toEqual([mode, [], false]);
    }
    told.mockRestore();
  },
);

test('a sub-account is not offered what it may not use', async () => {
  const advert = (adv_title: string, act: string) => ({adv_id: act, adv_title, adv_pic: 'x', adv_pic_url: '', act});
  const app = await openApp({
    tabs: true,
    as: 'dispatcher',
    world: world => void (world.home = {banner_adv: [advert('抢单活动', '3006'), advert('排行活动', '3008')]}),
  });
  await app.wait(2);
  const offered = ['查订单', '员工账号', '排行活动', '抢单活动'].filter(title => shows(app, title));
  expect(offered).toEqual(['查订单', '排行活动']);
});

test('while the stores review the app it shows a fixed menu, and no feed, micro-store or pop-up', async () => {
  const inReview = {getIOSSHState: {value: (done: (inReview: boolean) => void) => done(true)}};
  const phone = jest.replaceProperty(NativeModules, 'NativeApi', Object.create(NativeModules.NativeApi, inReview));
  const app = await openApp({
    tabs: true,
    as: 'receiver',
    world: world => void (world.home = {show_deduction_modal: '1', deduction_amount: '5'}),
  });
  await app.wait(2);
  const role = () => store.getState().zqData.userType;
  expect(role()).toBe('OLDER');
  act(() => void store.dispatch(changeUserType('RECEIVE')));
  await app.wait(2);
  const hidden = ['花商圈', 'Nookery', '花材抵扣金待使用'];
  expect([shows(app, '花材帮卖'), hidden.filter(text => shows(app, text))]).toEqual([true, []]);
  phone.restore();
  act(() => void store.dispatch(updateIsReview(false)));
  expect([shows(app, '花材帮卖'), shows(app, 'Nookery')]).toEqual([false, true]);
});

test('after a review by a store the member works as before', async () => {
  const app = await openApp({tabs: true, as: 'supplier'});
  const role = () => store.getState().zqData.userType;
  act(() => void store.dispatch(updateIsReview(true)));
  expect(role()).toBe('OLDER');
  act(() => void store.dispatch(updateIsReview(false)));
  await openApp({tabs: true, again: true});
  await app.wait(1);
  expect(role()).toBe('SUPPLIER');
});

test('pulling the home down brings what is new, and the mark goes', async () => {
  const app = await openApp({tabs: true, as: 'supplier'});
  await app.wait(2);
  const news = {adv_id: '1', adv_title: '新活动', adv_pic: 'x', adv_pic_url: '', act: '3008'};
  app.world.home = {banner_adv: [news]};
  const pull = () => app.screen.UNSAFE_getAllByType(RefreshControl)[0]!.props;
  act(() => pull().onRefresh());
  expect(pull().refreshing).toBe(true);
  await app.wait(1);
  expect([pull().refreshing, shows(app, '新活动'), shows(app, '周末团购')]).toEqual([false, true, false]);
});

test('who comes back to the app the next day finds that day on the tabs', async () => {
  const app = await openApp({tabs: true, as: 'supplier'});
  await app.wait(2);
  app.world.home = {banner_adv: [{adv_id: '1', adv_title: '今日活动', adv_pic: 'x', adv_pic_url: '', act: '3008'}]};
  jest.setSystemTime(Date.now() + 86_400_000);
  await act(async () => emit(EventName_OnResumeListener));
  await app.wait(1);
  expect([shows(app, '今日活动'), shows(app, '周末团购')]).toEqual([true, false]);
});

test('the home follows another identity, a logout and the next member at once', async () => {
  const app = await openApp({tabs: true, as: 'receiver'});
  await app.wait(2);
  expect(shows(app, '通知')).toBe(true);
  act(() => void store.dispatch(changeUserType('SUPPLIER')));
  await app.wait(1);
  expect([shows(app, '诚信计划'), shows(app, '商品管理')]).toEqual([false, true]);

  act(() => void store.dispatch(changeUserType('RECEIVE')));
  await app.wait(1);
  app.host.logOut();
  await app.wait(1);
  expect([shows(app, '通知'), shows(app, '苔与云雀花店'), shows(app, '登录后享受Zinquo优质服务')]).toEqual([
    false,
    false,
    true,
  ]);
  app.host.logIn(people.secondShop.member);
  await app.wait(1);
  expect([shows(app, '开通Nookery'), shows(app, '立即登录')]).toEqual([true, false]);
});

describe('pop-ups', () => {
  const advert = {adv_id: '9', adv_title: '节日活动', adv_pic: 'x', adv_pic_url: '', act: '3008'};
  const expiring = {stores: '外卖平台', soon_expire_count: 2, expire_count: 1};
  const refresh = async (app: App) => {
    await act(async () => emit(EventName_LoginStatusListener, true));
    await app.wait(1);
  };

  test('one at a time, in their order, and each not again that day', async () => {
    const app = await openApp({
      tabs: true,
      as: 'receiver',
      world(world) {
        world.home = {windowAdv: [advert], three_store_expire: expiring};
        world.members.find(({member_id}) => member_id === people.receiver.member)!.identities = [];
      },
    });
    await app.wait(2);
    expect([shows(app, '节日活动'), shows(app, '身份未设置')]).toEqual([true, false]);
    await refresh(app);
    expect(shows(app, '身份未设置')).toBe(false);
    await app.press('关闭');
    await refresh(app);
    expect([shows(app, '节日活动'), shows(app, '身份未设置')]).toEqual([false, true]);
    await app.press('暂不设置');
    await refresh(app);
    expect([shows(app, '身份未设置'), shows(app, '店铺过期提醒')]).toEqual([false, true]);
    await app.press('不再提醒');
    await app.press('确定');
    jest.setSystemTime(Date.now() + 3 * 86_400_000);
    await LocalStorage.save(`${Set_Member_Identity}_10001`, getTodayDate());
    await refresh(app);
    expect([shows(app, '店铺过期提醒'), Showing.isHaveModalShow]).toEqual([false, false]);
  });

  test('a question to the member goes with them', async () => {
    const app = await openApp({
      tabs: true,
      as: 'receiver',
      world(world) {
        world.members.find(({member_id}) => member_id === people.receiver.member)!.identities = [];
      },
    });
    await app.sees('身份未设置');
    app.host.logOut();
    await app.wait(1);
    expect([shows(app, '身份未设置'), Showing.isHaveModalShow]).toEqual([false, false]);
  });

  test('none over another tab or screen, and an open one goes with its tab', async () => {
    const app = await openApp({tabs: true, as: 'receiver'});
    await app.wait(1);
    app.world.home = {show_deduction_modal: '1', deduction_amount: '12.50'};
    await app.press('我的');
    await refresh(app);
    expect(shows(app, '花材抵扣金待使用')).toBe(false);
    await app.press('首页');
    PushToPage('HonestPlan');
    await app.wait(1);
    await refresh(app);
    expect(shows(app, '花材抵扣金待使用')).toBe(false);
    GoToRoot();
    await app.wait(1);
    await refresh(app);
    expect(shows(app, '花材抵扣金待使用')).toBe(true);
    await act(async () => emit(Event_ToMainPage, {index: 4}));
    expect([shows(app, '花材抵扣金待使用'), Showing.isHaveModalShow]).toEqual([false, false]);
  });
});

test('nearby material follows the phone, until a city is chosen in the mall', async () => {
  const app = await openApp({tabs: true, as: 'receiver'});
  await app.wait(2);
  expect([app.screen.queryAllByText(/^(闲置|批发)$/).length, shows(app, /^\d+\.\d\dkm$/)]).toEqual([4, true]);
  expect(shows(app, '卡罗拉红玫瑰')).toBe(false);
  // The place of the last start came first; the phone finds the present one later.
  const far = () => app.screen.getAllByText(/^\d+\.\d\dkm$/).map(({children}) => children[0]);
  const before = far();
  await act(async () =>
    emit(EventName_LocationResultListener, {longitude: '120.26', latitude: '30.18', city: '杭州市'}),
  );
  await app.wait(1);
  expect(far()).not.toEqual(before);
  const kunming = {longitude: '102.80', latitude: '24.88', city: '昆明市', street: '花城路'};
  await act(async () => {
    emit(EventName_Hc_SameCity_LocalChange, {longitude: '116.40', latitude: '39.90', city: '北京市'});
    emit(EventName_Hc_SameCity_LocalChange, kunming);
  });
  await app.sees('卡罗拉红玫瑰');
  emit(EventName_LocationSuccessListener, {longitude: '120.13', latitude: '30.25'});
  await app.wait(1);
  expect([shows(app, '花城路'), shows(app, '卡罗拉红玫瑰')]).toEqual([true, true]);
});

test('at most four flowers are compared, and leaving the sheet keeps the choice before', async () => {
  const app = await openApp({tabs: true, as: 'supplier'});
  await app.wait(2);
  await app.press('全部热销花材');
  const boxes = () => app.screen.getAllByRole('checkbox');
  for (const at of [0, 1, 2, 3, 4]) fireEvent.press(boxes()[at]!);
  await app.sees('最多只能选择4种花材!');
  expect(boxes().filter(box => box.props.accessibilityState.checked)).toHaveLength(4);
  await app.press('取消');
  await app.sees('全部热销花材');
  // A flower that is sold no more can be exchanged for others.
  const unsold = {data: [], flower_count: [], flower_list: [{id: '1', name: '红玫瑰'}]};
  const answer = jest.spyOn(handlers, 'hcs_home_getFlowerHot').mockReturnValue(done(unsold));
  await app.tap('全部热销花材');
  await app.tap('确定');
  await app.sees('暂无数据');
  answer.mockRestore();
  await app.tap('全部热销花材');
  await app.tap('确定');
  await app.seesNot('暂无数据');
});
