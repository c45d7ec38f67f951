/*
 * Runs the homes of schools and florists through the whole app and checks what their academy
 * sections show and where their taps lead. Each test opens the tabs through one helper, then
 * alternates presses, waits and expectations. Some change the login, the network mode or the user
 * type while the home is already standing, to see that it follows. The last two read the lessons
 * from the store, because the order of answers matters there more than the text on the screen.
 */
import {act} from '@testing-library/react-native';
import {RefreshControl} from 'react-native';
import {openApp} from '../../../../../test/openApp';
import {HyHttpClient} from '../../../../api/HyHttpClient';
import {EventName_MemberChangedSomething, emit} from '../../../../host/events';
import {store} from '../../../../store';
import {changeUserType} from '../../../../store/zqData';

/**
 * Sets tabs after the spread, so no caller can switch them off, and waits once so that the tests
 * begin with the home loaded.
 */
const open = async (options: Parameters<typeof openApp>[0]) => {
  const app = await openApp({...options, tabs: true});
  await app.wait(1);
  return app;
};

test('an uncertified organisation is led to its certification, by the real name first', async () => {
  const app = await open({
    as: 'school',
    world: world => {
      // The clock gives milliseconds while this field takes seconds, hence the division.
      Object.assign(world.organisations[0]!, {review: 'review', sent_at: Date.now() / 1000});
      // With both steps outstanding, the way must lead to the real name and not to the
      // organisation.
      world.members.find(({member_id}) => member_id === '10006')!.real_name.state = 'none';
    },
  });
  await app.press('去认证成为培训机构');
  await app.sees('只有实名认证与培训机构认证\n通过后才可以发布招生哦');
  await app.wait(1);
  await app.press('去实名认证');
  await app.at('V1AuthenticationPage');
});

test('a certified organisation sees its figures and its classes, each with what comes next', async () => {
  const app = await open({as: 'school'});
  await app.sees('青穗花艺学堂');
  await app.sees('我的招生');
  await app.sees(/后截止报名$/);
  // Without a line its name and figures stay.
  app.platform.weather.mode = 'offline';
  await act(async () => emit(EventName_MemberChangedSomething));
  await app.wait(1);
  await app.seesNot('-');
  app.platform.weather.mode = 'fine';
  await app.press('花店开业全能班（14天）');
  await app.at('ZurIvEnrollmentIntroductionPage');
});

test('an organisation that logs in on the way finds its lessons on the home and behind their tab', async () => {
  const app = await open({});
  act(() => void store.dispatch(changeUserType('HYORG')));
  await app.wait(2);
  await app.sees('还没有课程，上传后学员就能看到');
  app.host.logIn('10006');
  await app.wait(2);
  await app.seesNot('还没有课程，上传后学员就能看到');
  await app.press('课程管理');
  await app.seesNot('暂无数据');
});

test('visitors are asked for their login, whatever they tap on the florist’s header', async () => {
  const app = await open({as: 'florist'});
  await app.sees('林栀遥');
  app.host.logOut();
  await app.wait(1);
  await app.press('粉丝');
  await app.sees(/苔与云雀/);
  expect(app.route).toBe('TabBarPage');
});

test('the lessons follow the last choice, also when its answer comes first', async () => {
  const app = await open({as: 'florist'});
  // Kept before the spy replaces it; calling HyHttpClient.post inside the mock would call the mock
  // itself without end.
  const post = HyHttpClient.post;
  // Milliseconds by filter_tab: an answer for 3 arrives 2900 later than one for 2, and other
  // requests are not held up.
  const delays: Record<string, number> = {3: 3000, 2: 100};
  const slow = jest.spyOn(HyHttpClient, 'post').mockImplementation(async (path, params = {}) => {
    const answer = await post(path, params);
    await new Promise(done => setTimeout(done, delays[String(params.filter_tab)] ?? 0));
    return answer;
  });
  await app.press('热门推荐');
  await app.press('最新推荐');
  await app.wait(4);
  slow.mockRestore();
  const {store} = await import('../../../../store');
  const [first] = store.getState().zqData.homeHyData.lession as {lession_name: string}[];
  expect(first!.lession_name).toBe('韩式圆形花束：从打螺旋到包装');
});

test('pulling the home down keeps the chosen kind of lessons', async () => {
  const app = await open({as: 'florist'});
  const {store} = await import('../../../../store');
  const first = () => (store.getState().zqData.homeHyData.lession as {lession_name: string}[])[0]!.lession_name;
  const newest = first();
  await app.press('热门推荐');
  await app.wait(1);
  const hottest = first();
  // Were both kinds headed by the same lesson, the last expectation would hold even if the refresh
  // lost the choice.
  expect(hottest).not.toBe(newest);
  act(() => app.screen.UNSAFE_getAllByType(RefreshControl)[0]!.props.onRefresh());
  await app.wait(1);
  expect(first()).toBe(hottest);
});
