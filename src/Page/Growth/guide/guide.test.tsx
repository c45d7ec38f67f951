/*
 * Checks the guide's list, then plays the guide through the whole app with a fake video player,
 * and also covers the download and the order of the steps on the guide's home page. The fake keeps
 * the latest props, so a test ends or breaks a recording by calling the handlers itself.
 */
import {act, fireEvent} from '@testing-library/react-native';
import type {ReactVideoProps} from 'react-native-video';
import {type App, openApp} from '../../../../test/openApp';
import {GoBack} from '../../../navigation';
import {GuideFileType, GuideOperationType, guideList, STEPS} from './media';

/** The recording that plays now. */
const mockPlayer: {now?: ReactVideoProps} = {};
// Jest lifts this call above the imports and lets its factory use an outside variable only if the
// name begins with "mock", so mockPlayer must keep that prefix.
jest.mock('react-native-video', () => ({
  __esModule: true,
  default: (props: ReactVideoProps) => {
    mockPlayer.now = props;
    return null;
  },
}));
/**
 * Reads the props at the moment of the call, so two calls in a row end two different recordings.
 */
const ends = () => act(async () => mockPlayer.now!.onEnd!());
const fails = () => act(async () => mockPlayer.now!.onError!({} as never));

/**
 * Expects the guide's home page in front; the wait lets the download finish, so that the start
 * button is there.
 */
async function startGuide(app: App) {
  await app.tap('去体验');
  await app.wait(3);
  await app.tap('开始体验');
}
/** Both voices before a step that is practised. */
const listen = async () => {
  // The first is the introduction, or the error voice after a wrong tap; the second is the click
  // voice.
  await ends();
  await ends();
};
async function quote(app: App, price: string) {
  await app.type('请输入您的报价', price);
  await app.tap('确认报价');
}

test('the guide has every action, two of them in a row, and a voice for each', () => {
  const steps = guideList.slice(0, STEPS);
  const actions = steps.map(({operationType}) => operationType);
  expect(steps.every(({type}) => type !== GuideFileType.Audio)).toBe(true);
  // Films have no action, so their undefined is filtered out before the comparison.
  expect(new Set(actions.filter(Boolean))).toEqual(new Set(Object.values(GuideOperationType)));
  // Two practised steps in a row keep the same component mounted, the case in which _load has to
  // clear what the former step left.
  expect(actions.some((action, at) => action && actions[at + 1])).toBe(true);
  const names = guideList.slice(STEPS).map(({fileName}) => fileName);
  for (const step of steps)
    for (const name of [step.introduceAudioName, step.clickAudioName]) if (name) expect(names).toContain(name);
  // The page takes the last entry as the answer to a wrong tap, whatever it is, so its place
  // matters.
  expect(guideList.at(-1)?.audioType).toBe('ErrorAudio');
});

test('a newcomer practises, taps wrongly, leaves, and goes on at the interrupted step', async () => {
  const app = await openApp({as: 'newShop', route: 'NoviceGuideHomePage'});
  await startGuide(app);
  await app.sees(/欢迎来到Zinquo/);
  await ends();
  // A film that cannot be played ends once its words were read.
  await fails();
  // The words of the second film have 22 characters, which gives 1 + 22 / 8 = 3.75 seconds of
  // reading; five are enough.
  await app.wait(5);
  await app.sees(/这是一笔普通订单/);
  await app.seesNot('举报');
  // Even the right button does nothing while the introduction still plays.
  await app.tap('立即抢单');
  await app.seesNot('请稍候');
  await listen();

  await app.tap('请求涨价');
  await app.sees(/点错了哦/);
  await listen();
  await app.tap('按提示操作');
  await app.wait(2);
  await app.sees('恭喜您，成功抢到一笔订单！');
  await app.tap('继续下一步');
  await app.sees(/“待配送”里/);
  expect(mockPlayer.now!.paused).toBe(false);
  await app.tap('退出模拟');
  expect(mockPlayer.now!.paused).toBe(true);
  // Leaves during step 4, so 3 is stored and the next visit shows the same film again.
  await app.tap('下次再看');
  await app.at('NoviceGuideHomePage');

  await startGuide(app);
  await app.tap('继续上一次');
  await app.sees(/“待配送”里/);
  // Films 4 and 5 end here; then come the two voices of the quotation.
  await ends();
  await ends();
  await listen();
  await app.tap('立即报价');
  await quote(app, '30');
  await app.sees('报价成功');
  // A second tap meanwhile skips no step.
  await app.press('立即报价');
  await app.wait(2);
  await app.sees(/请求涨价，经销商同意后/);
  await listen();
  await app.tap('请求涨价');
  await quote(app, '30');
  await app.wait(2);
  await ends();
  await ends();
  await listen();
  await app.tap('立即抢单');
  await app.wait(2);
  await app.tap('继续下一步');
  // The films of steps 11 to 13; the end of the last one opens the finishing page.
  for (let film = 0; film < 3; film++) await ends();
  await app.at('NoviceGuideFinishedPage');
  // The download page was replaced on finishing, so one step back reaches the guide's home page.
  await act(async () => GoBack());
  await app.at('NoviceGuideHomePage');

  await startGuide(app);
  // Finishing stored 0, so the guide begins with the first film and asks nothing.
  await app.sees(/欢迎来到Zinquo/);
});

test('recordings that cannot be fetched are fetched again', async () => {
  const app = await openApp({as: 'newShop'});
  app.platform.weather.mode = 'offline';
  await app.open('NoviceGuideProgressPage');
  await app.wait(3);
  await app.sees('下载失败，点击重新下载');
  app.platform.weather.mode = 'fine';
  await app.tap('下载失败，点击重新下载');
  await app.wait(1);
  // The percentage shows that the retry brought the bar back before the start button appears.
  await app.sees(/^\d+%$/);
  await app.wait(3);
  await app.sees('开始体验');
});

test('a step waits for those before it, also right after the login and after a start without a line', async () => {
  const app = await openApp({route: 'NoviceGuideHomePage'});
  const buttons = () => app.screen.queryAllByText('立即认证');
  const licence = async () => act(async () => void fireEvent.press(buttons().at(-1)!));
  expect(buttons()).toHaveLength(3);
  app.host.outcomes.login = '10009';
  await licence();
  await app.sees('请完成实名认证');
  expect(app.route).toBe('NoviceGuideHomePage');

  app.platform.weather.mode = 'offline';
  const again = await openApp({as: 'newShop', again: true, route: 'NoviceGuideHomePage'});
  await again.sees('立即认证');
  app.platform.weather.mode = 'fine';
  await licence();
  await again.sees('请完成实名认证');
});

test('each step opens in its turn, and stands as done right after it', async () => {
  const app = await openApp({as: 'newShop', route: 'NoviceGuideHomePage'});
  const buttons = () => app.screen.queryAllByText('立即认证');
  await app.sees('立即认证');
  expect(buttons()).toHaveLength(2);
  // The second step is pressed while the first is still open, so only a message comes and the page
  // stays.
  await act(async () => void fireEvent.press(buttons()[1]!));
  await app.sees('请完成实名认证');
  await app.wait(1);
  await act(async () => void fireEvent.press(buttons()[0]!));
  await app.at('V1AuthenticationPage');
  app.platform.decide('real_name:10009', 'pass');
  await act(async () => GoBack());
  await app.wait(1);
  expect(buttons()).toHaveLength(1);
  // A refusal opens a step again, so the count of buttons goes from one back to two.
  app.platform.decide('door_photo:10009', 'refuse', '照片模糊');
  await app.open('NoviceGuideHomePage');
  await app.sees('立即认证');
  expect(buttons()).toHaveLength(2);
});
