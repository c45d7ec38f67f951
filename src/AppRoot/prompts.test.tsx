/*
 * Runs the app through openApp, emits the events that the host would send, and checks which
 * prompts come up, wait or give way to each other. Flags on Showing are set by hand to stand for
 * something else being up, so a test can reach a blocked state without opening that dialog.
 * Several tests expect different steps on an iPhone, where one dialog has to be gone before the
 * next opens. Those about a logout or a push message end by asking again, which shows that no
 * earlier question still blocks the queue.
 */
import {act} from '@testing-library/react-native';
import {type App, openApp} from '../../test/openApp';
import {frontGround} from '../Component/screen/ScreenContext';
import {Showing} from '../globals';
import {
  type AnyEvent,
  addListener,
  type CarriedBy,
  EventName_AppPermissionDisableListener,
  EventName_CheckHcscCoupon,
  EventName_InAppPermissionDisableListener,
  EventName_Login_MainOrSubAccount,
  EventName_NKStore_NewIMMessage,
  emit,
} from '../host/events';
import {NativeApi} from '../host/NativeApi';
import {askMember} from '../services/appDialog';
import {store} from '../store';
import {updateUserLocation} from '../store/zqData';
import {isIOS} from '../style/sizes';

/**
 * Emits inside an async act, so that the state changes and promises which the event sets off have
 * run before the next check.
 */
const tell = <E extends AnyEvent>(event: E, ...carried: CarriedBy<E>) => act(async () => emit(event, ...carried));
/**
 * Carries a placeholder and a tail: the first test expects the title of a rule in place of {s%},
 * and looks for a text that ends before {12}.
 */
const WARNING = JSON.stringify({msg: '您的接单权限已关闭，详见{s%}，请遵守。{12}多余'});

test('a taken right is warned of with its rule, and only the screens hear of it while something else is up', async () => {
  const app = await openApp({as: 'receiver'});
  let told = 0;
  const listening = addListener(EventName_InAppPermissionDisableListener, () => told++);
  Showing.UpdateModalShowing = true;
  await tell(EventName_AppPermissionDisableListener, WARNING);
  await app.seesNot('警告');
  Showing.UpdateModalShowing = false;
  // Nothing else is up now, yet no warning may show: this message has no {s%}, and so names no
  // rule. It also comes as an object, where WARNING is a JSON string.
  await tell(EventName_AppPermissionDisableListener, {msg: '没有规则的提醒'});
  await app.seesNot('警告');
  await tell(EventName_AppPermissionDisableListener, WARNING);
  await app.sees('您的接单权限已关闭，详见《Zinquo平台违规管理规则》，请遵守。');
  // Three events were sent and each reached the listener once, also the two that showed nothing to
  // the member.
  expect([told, Showing.AppPermissionDisableModalShowing]).toEqual([3, true]);
  await app.press('去查看');
  await app.at('WebViewPage');
  expect(Showing.AppPermissionDisableModalShowing).toBe(false);
  // The listener belongs to the test, not to the app, and would go on counting after it.
  listening.remove();
});

test('what comes up by itself waits on an iPhone until the member is through with a question, and is not lost', async () => {
  const app = await openApp({as: 'receiver'});
  // `void` keeps act from waiting for the answer, which comes only from the presses below. The
  // second question follows as soon as the first is answered.
  await act(async () => void askMember({text: '先回答我'}).then(() => askMember({text: '还有一个问题'})));
  for (const question of ['先回答我', '还有一个问题']) {
    await app.sees(question);
    // Sent once, under the first question. On an iPhone it must stay away during the second as
    // well, so it can't simply slip in between the two.
    if (question === '先回答我') await tell(EventName_AppPermissionDisableListener, WARNING);
    if (isIOS()) await app.seesNot('警告');
    await app.press('确定');
    await app.wait(1);
  }
  await app.sees('警告');
});

test('a taken right is warned of above a reminder that is up already', async () => {
  const app = await openApp({as: 'receiver'});
  // Unlike UpdateModalShowing in the first test, this flag doesn't hold the warning back.
  Showing.isHaveModalShow = true;
  await tell(EventName_AppPermissionDisableListener, WARNING);
  await app.sees('警告');
});

test('a new member of the mall claims the coupon once and goes on to the mall', async () => {
  const app = await openApp({as: 'newShop'});
  // Looks once, without waiting, so it can be used right after an event to show that nothing came
  // up.
  const isUp = () => app.screen.queryAllByText('新人专享券').length > 0;
  Showing.HomeAdvModalShowing = true;
  await tell(EventName_CheckHcscCoupon, '1');
  expect(isUp()).toBe(false);
  Showing.HomeAdvModalShowing = false;
  // The event that came under the other dialog is sent again here; the test doesn't expect it to
  // be caught up on.
  await tell(EventName_CheckHcscCoupon, '1');
  await app.sees('满99可用');
  await app.press('立即领取>>');
  await app.wait(1);
  await app.press('领取成功，去使用>');
  expect(isUp()).toBe(false);
  await app.at('WebViewPage');
  // The same event after the claim must show nothing, although no flag blocks it now.
  await tell(EventName_CheckHcscCoupon, '1');
  expect(isUp()).toBe(false);
});

test('a phone number with several accounts asks which one', async () => {
  const app = await openApp();
  app.host.outcomes.login = 'phone:10002';
  await act(async () =>
    emit(
      EventName_Login_MainOrSubAccount,
      JSON.stringify({
        data: [
          {member_id: '10002', member_name: '纸鸢', account_id: '0'},
          {member_id: '10002', member_name: '纸鸢', account_id: '61', account_name: '小满'},
        ],
      }),
    ),
  );
  await app.wait(0.2);
  // Both entries share a member_id, so only the account_id shows that the tapped one was logged
  // in.
  await app.press(/^小满/);
  await app.wait(1);
  expect(app.host.currentLogin()).toMatchObject({member_id: '10002', account_id: '61'});
});

test('a message of the micro-store shows for three seconds after the last one', async () => {
  const app = await openApp({as: 'receiver'});
  await tell(EventName_NKStore_NewIMMessage, {nick: '周周', message: '在吗'});
  // Counted from the first message, the second comes at 2.2 s. At 4.7 s the first three seconds
  // are long over, but only 2.5 s have passed since the second, so it still shows. At 5.7 s it is
  // gone.
  await app.wait(2.2);
  await tell(EventName_NKStore_NewIMMessage, {nick: '周周', message: '想订一束花'});
  await app.wait(2.5);
  await app.sees('想订一束花');
  await app.wait(1);
  await app.seesNot('想订一束花');
});

test('where the phone is found stays known, with the ids of the area, over the next start', async () => {
  const app = await openApp({as: 'receiver', start: {isFromNative: '1', default: 'BlankPage'}});
  const located = () => store.getState().zqData.userLocation;
  app.host.outcomes.location = {latitude: '30.2595', longitude: '120.1302', province: '浙江省', city: '杭州市'};
  NativeApi.requestCityLocation();
  await app.wait(1);
  const found = located();
  // The host's answer has no ids; city_id is there because keepPosition merges in what the address
  // lookup returns.
  expect(found).toMatchObject({city: '杭州市', city_id: expect.stringMatching(/\d/)});
  // Emptied, so that the position has to come back through recallPosition at the next start.
  store.dispatch(updateUserLocation(null));
  await openApp({again: true, start: {isFromNative: '1', default: 'BlankPage'}});
  expect(located()).toEqual(found);
});

test('an employee who is shut out under an open question hears why: an iPhone takes that one away first', async () => {
  const app = await openApp({as: 'deliverer', route: 'UserSetupPage'});
  await app.tap('退出登录');
  await app.sees('确定要退出登录吗？');
  app.host.logOut();
  await app.settle(300);
  await app.seesNot('确定要退出登录吗？');
  // At this moment an iPhone has only taken the question away; elsewhere the explanation is
  // already up. A second later both show it.
  expect(!!app.screen.queryByText('您已退出登录')).toBe(!isIOS());
  await app.wait(1);
  await app.press('知道了');
  await app.seesNot('您已退出登录');
});

test('an employee who is shut out while a main tab asks something hears why, and the app can ask again', async () => {
  const app = await openApp({as: 'deliverer'});
  // Asks through the dialogs of the screen in front, as a screen's own `confirm` does.
  await act(async () => void frontGround().dialogs.current?.ask({text: '先回答我'}));
  await act(async () => app.host.logOut());
  await app.wait(1);
  // The order matters: the open question is answered first, then the notice of the logout.
  for (const answer of ['确定', '知道了']) await app.tap(answer);
  await act(async () => void askMember({text: '还有一个问题'}));
  await app.sees('还有一个问题');
});

test.each([
  ['a tapped push message', (app: App) => app.host.opens({url: 'zinquo://DealDetailPage'})],
  ['a logout', (app: App) => app.host.logOut()],
])('%s takes away a sheet with a question on it, and the app can ask again', async (_, comes) => {
  const app = await openApp({as: 'receiver', route: 'ChatSettingPage'});
  await app.tap(/^自动回复/);
  await app.type('请输入自动回复内容', '改过');
  // Leaving with changed text raises a question on top of the sheet, so two layers are open when
  // the event comes.
  await app.leaveDialog();
  await app.sees('继续填写');
  await act(async () => comes(app));
  await app.wait(1);
  await app.seesNot('请输入自动回复内容');
  await act(async () => void askMember({text: '还有一个问题'}));
  await app.sees('还有一个问题');
});
