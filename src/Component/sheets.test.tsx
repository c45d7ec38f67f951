/*
 * Opens sheets, menus and dialogs, presses them by their visible text and checks what comes out: a
 * resolved value, a call to a mocked native function, a callback or the texts drawn. The first two
 * tests open their dialog through a small component and the helpers of openComponent. The others
 * hold a ref and call _show or show inside act, so that the sheet is drawn before the next step
 * looks for it. The clock is moved by hand, so Jest's fake timers must be in force.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {createRef} from 'react';
import {NativeModules, Text} from 'react-native';
import {logIn} from '../../test/logIn';
import {openComponent} from '../../test/openApp';
import {setHyUserCenterData} from '../globals';
import {useDialogs} from './Acting';
import {BottomActionBar} from './BottomActionBar';
import {HyShareOperateModal, ShareModalType} from './HyShareOperateModal';
import {CardRemarkModal} from './orders/CardRemarkModal';
import {PhoneChooseModal} from './PhoneChooseModal';
import {ShareModal} from './ShareModal';
import {TimeScreenSelector} from './TimeScreenSelector';

/**
 * Moves the clock 600 ms before the press and 400 ms after it, so two presses in a row lie at
 * least a second apart. The second move runs inside act because timers that fire then may set
 * state, which must be drawn before the next expectation.
 */
const press = (text: string) => {
  jest.advanceTimersByTime(600);
  fireEvent.press(screen.getByText(text));
  // On an iPhone a sheet takes its time to go.
  act(() => void jest.advanceTimersByTime(400));
};
/**
 * queryByText gives null where getByText would throw, so the absence of a text can be checked too.
 * It still throws when several elements match.
 */
const isUp = (text: string) => !!screen.queryByText(text);

/**
 * Answers in the order in which the dialogs closed. A dismissal counts as well: it pushes
 * undefined.
 */
const heard: unknown[] = [];
const Contact = () => {
  const {dialog} = useDialogs();
  const choose = () => dialog(PhoneChooseModal, {phones: ['13700001101', '057187001234']});
  return <Text onPress={async () => heard.push(await choose())}>联系</Text>;
};

test('of several phone numbers a row chooses one; the title only closes them', async () => {
  const app = await openComponent(Contact);
  // The first round taps the title and the second a number. The labels count from 1, so 电话2 is the
  // number at index 1; the pattern matches only the start because the number follows it.
  for (const tap of ['选择联系电话', /^电话2： /]) {
    await app.tap('联系');
    await app.tap(tap);
    await app.wait(1);
  }
  expect(heard).toEqual([undefined, '057187001234']);
});

const Card = () => {
  const {dialog} = useDialogs();
  // As a server may send it.
  const text = 1314 as unknown as string;
  return <Text onPress={() => dialog(CardRemarkModal, {type: 'card', text})}>贺卡</Text>;
};
test('a greeting card that says 1314 alone stands in its field, and closes without a question', async () => {
  const app = await openComponent(Card);
  await app.tap('贺卡');
  // The counter shows 4 because 1314 is counted as text. A number has no length, so the field must
  // turn it into a string first.
  await app.sees('4/200');
  expect(screen.getByDisplayValue('1314')).toBeTruthy();
  await app.tap('取消');
  await app.seesNot('4/200');
});

describe('sharing', () => {
  const [link, program] = [jest.fn(), jest.fn()];
  beforeAll(() => {
    // The whole module is replaced by these two functions, so a sheet that called another native
    // function here would fail. The afterAll below puts the real property back for later tests.
    jest.replaceProperty(NativeModules, 'NativeApi', {shareLinkWithUrl: link, shareMiniProgram: program});
  });
  afterAll(() => jest.restoreAllMocks());
  // Both mocks live as long as the describe block, and the tests read calls by index and by count;
  // calls left from an earlier test would shift them.
  beforeEach(() => {
    link.mockClear();
    program.mockClear();
  });

  test('a link goes to the host with the code of its target, also when nothing is known of it', () => {
    const sheet = createRef<ShareModal>();
    const told = jest.fn();
    render(<ShareModal ref={sheet} />);
    // Nothing is passed at first: each missing text must arrive as an empty string and the
    // callback as undefined. The third argument is the target, '1' for 微信 and '6' for 复制链接.
    act(() => sheet.current!._show());
    press('微信');
    act(() =>
      sheet.current!._show({title: '标题', content: '内容', imgUrl: 'a.png', linkUrl: 'https://a', callback: told}),
    );
    press('复制链接');
    expect(link.mock.calls).toEqual([
      ['', '', '1', '', '', undefined],
      ['https://a', 'a.png', '6', '标题', '内容', told],
    ]);
  });

  const all = ['微信', '朋友圈', '微博', 'QQ好友'];
  // Sets the member and the organisation together. Without an org the centre data becomes null,
  // which also clears the organisation that an earlier case left behind.
  const login = (member: string, account = '', org?: number) => {
    logIn({member_id: member, account_id: account});
    setHyUserCenterData(org ? {member: {is_identity: 2}, org_info: {org_id: org}} : null);
  };
  const {OnlyShowEdit, OnlyShowShare, showAll} = ShareModalType;
  // is_top 1 makes the button read 取消置顶, and is_sale 1 makes it 下架; the second case below sets
  // is_sale to 0 and expects 上架. The numeric member_id 7 has to match the login '7'.
  const lesson = {member_id: 7, org_id: 0, is_top: 1, is_sale: 1};
  const ofOrg = {...lesson, org_id: 5};
  const inOrg = {org: {org_id: 5}};
  // The login is wrapped in a function so that it runs inside its own test. Called while the table
  // is built, all the logins would run first and only the last would count. 转移 needs more than
  // inOrg: the last case passes it as well and is offered only the share targets.
  test.each<[string, () => void, object, ShareModalType, object, string[]]>([
    ['the author', () => login('7'), lesson, showAll, {}, [...all, '编辑', '取消置顶', '下架', '删除']],
    [
      'an author within an organisation',
      () => login('7'),
      {...lesson, is_sale: 0},
      showAll,
      inOrg,
      [...all, '编辑', '取消置顶', '上架', '转移', '删除'],
    ],
    ['a sub-account without the right', () => login('7', '61'), lesson, showAll, {}, all],
    ['the organisation', () => login('9', '', 5), ofOrg, showAll, {}, [...all, '下架', '转移']],
    ['the organisation, sharing only', () => login('9', '', 5), ofOrg, OnlyShowShare, {}, [...all, '下架', '转移']],
    ['the author, editing only', () => login('7'), lesson, OnlyShowEdit, {}, ['编辑', '取消置顶', '下架', '删除']],
    ['anybody else', () => login('8'), lesson, showAll, inOrg, all],
  ])('%s is offered what is theirs', (_, as, data, type, more, offered) => {
    as();
    const sheet = createRef<HyShareOperateModal>();
    render(<HyShareOperateModal ref={sheet} />);
    act(() => sheet.current!._show(data, type, more));
    // Anchored at both ends, so it picks whole button labels and leaves out the heading 分享至 or a
    // plain 取消. The matches come in the order of the tree, so the order of the buttons is checked
    // along with their presence.
    const names = /^(微信|朋友圈|微博|QQ好友|编辑|(取消)?置顶|[上下]架|转移|删除)$/;
    expect(screen.getAllByText(names).map(({props}) => props.children)).toEqual(offered);
    expect(isUp('分享至')).toBe(type !== OnlyShowEdit);
  });

  test('a collection is shared by the sheet itself, or by its screen half a second later', () => {
    const sheet = createRef<HyShareOperateModal>();
    const [told, also] = [jest.fn(), jest.fn()];
    const draw = (isClickBack: boolean) => (
      <HyShareOperateModal ref={sheet} collection_id="12" isClickBack={isClickBack} callback={told} />
    );
    const {rerender} = render(draw(false));
    act(() => sheet.current!._show({title: '花束', img: 'a.png'}));
    press('QQ好友');
    // The same sheet is opened again without data. 微信 then goes to shareMiniProgram, while QQ好友
    // went to shareLinkWithUrl with target '4'; both addresses end in the collection's id 12.
    act(() => sheet.current!.show());
    press('微信');
    expect(link.mock.calls[0].slice(0, 5)).toEqual([expect.stringMatching(/^https.*12$/), 'a.png', '4', '花束', '']);
    expect(program.mock.calls[0][1]).toMatch(/12$/);
    rerender(draw(true));
    act(() => sheet.current!.show(also));
    press('朋友圈');
    // press has already moved the clock 400 ms on and nobody has been told yet. After 500 ms more
    // both callbacks have got 2 for 朋友圈, and link still has its single call from before.
    expect(told).not.toHaveBeenCalled();
    act(() => void jest.advanceTimersByTime(500));
    expect([told.mock.calls, also.mock.calls]).toEqual([[[2]], [[2]]]);
    expect(link).toHaveBeenCalledTimes(1);
  });
});

test('the menu of periods offers what it is given, and tells a choice from a dismissal', () => {
  const menu = createRef<TimeScreenSelector>();
  const [picked, dismissed] = [jest.fn(), jest.fn()];
  const draw = (timeData: never[]) => <TimeScreenSelector ref={menu} timeData={timeData} closeCallback={dismissed} />;
  const {rerender} = render(draw(['THREE_DAYS', 'SEVEN_DAYS'] as never[]));
  act(() => menu.current!._show({type: 'SEVEN_DAYS'}, picked));
  expect(isUp('今日')).toBe(false);
  press('近3日');
  expect(picked).toHaveBeenCalledWith({title: '近3日', type: 'THREE_DAYS'});
  expect(dismissed).not.toHaveBeenCalled();
  // An empty list does not mean an empty menu: 今日 and 昨日 are offered, though the first menu left
  // 今日 out.
  rerender(draw([]));
  act(() => menu.current!._show(undefined, picked));
  expect(isUp('今日') && isUp('昨日')).toBe(true);
  fireEvent.press(screen.getByLabelText('关闭'));
  // The choice made picked 1 and left dismissed at 0; closing leaves picked at 1 and raises
  // dismissed to 1. So no opening calls both.
  expect([picked.mock.calls.length, dismissed.mock.calls.length]).toEqual([1, 1]);
});

// Without names a single button is 确定, and of three the first is 取消 and the others 确定. Given names
// replace these.
test.each([
  [[{}], ['确定']],
  [
    [{}, {}, {}],
    ['取消', '确定', '确定'],
  ],
  [
    [{name: '申请核对发票'}, {name: '修改发票'}],
    ['申请核对发票', '修改发票'],
  ],
])('the buttons at the foot of a screen are named by their place', (data, names) => {
  render(<BottomActionBar data={data} />);
  // The pattern matches every text that is not empty, so a stray extra text would fail the test as
  // well.
  expect(screen.getAllByText(/./).map(({props}) => props.children)).toEqual(names);
});
