/*
 * Drives forms by typing, pressing and going back, and checks the messages, the route and what the
 * opener was told. `Form` and `Shop` are small screens registered under the name HelpPage, so that
 * `PushToPage` can open them. Answers and endings sit in shared variables that a test sets before
 * it acts. The last test draws frames without the app and plays the keyboard's events itself.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {createRef} from 'react';
import {DeviceEventEmitter, KeyboardAvoidingView, StyleSheet, Text} from 'react-native';
import {host} from '../../../standin/host';
import {seeded} from '../../../standin/platform/orders/seeded';
import {openApp, settle} from '../../../test/openApp';
import type {Answer} from '../../api/ask';
import {PushToPage, registerRoutes} from '../../navigation';
import type {Finish} from '../Page';
import {RecordPage} from '../RecordPage';
import {SheetModal} from '../SheetModal';
import {FormCard, FormFrame, FormPage, TextRow} from '.';

interface Params {
  callback?: (name: string) => void;
  order?: {order_id?: string} | string;
}
/**
 * The `Form` that was mounted last; calling `open` again replaces it.
 */
let form: Form;
class Form extends FormPage<Params, {name: string}> {
  state = {name: ''};
  /**
   * Read when `send` runs, so a test sets it before it presses the button.
   */
  ending: Finish = {};
  componentDidMount() {
    form = this;
  }
  fields = () => (
    <FormCard>
      <TextRow label="店名" field="name" value={this.state.name} onChange={this.set('name')} />
    </FormCard>
  );
  send = () => {
    if (this.checks([[this.state.name, '请输入店名', 'name']])) this.finish(this.ending);
  };
}

const open = async (params: Params) => {
  registerRoutes({HelpPage: Form});
  const app = await openApp({as: 'receiver'});
  await act(async () => PushToPage('HelpPage', {...params}));
  await settle(600);
  return app;
};

// The first press must not reach the callback: `names` ends with one entry, from the second press,
// where `give` holds the callback's arguments.
test('a form says what is missing, and then tells its opener and closes', async () => {
  const names: string[] = [];
  const app = await open({callback: name => names.push(name)});
  await app.press('提交');
  await app.sees('请输入店名');
  await app.wait(1);
  await app.type('店名', '三月花店');
  form.ending = {message: '保存成功', give: ['三月花店']};
  await app.press('提交');
  await app.sees('保存成功');
  await app.wait(1.1);
  expect([names, app.route]).toEqual([['三月花店'], 'TabBarPage']);
});

// The callback notes the route at the moment it is called. 'first' and 'late' find the form still
// open, after 0 and 1 seconds; 'after' finds the tabs, at 1.1.
test.each([
  ['first', 0, 'HelpPage'],
  ['late', 1, 'HelpPage'],
  ['after', 1.1, 'TabBarPage'],
] as const)('the opener hears of it %s', async (tells, seconds, route) => {
  const heard: string[] = [];
  const app = await open({callback: () => heard.push(app.route)});
  await act(async () => form.finish({message: '成功', tells}));
  await app.wait(seconds);
  await settle(600);
  expect(heard).toEqual([route]);
});

// Going back early must not drop the call; the wait of 3 seconds would show a second, later one.
test('who goes back before the screen closes has still told the opener, once', async () => {
  const heard = jest.fn();
  const app = await open({callback: heard});
  await act(async () => form.finish({message: '成功', tells: 'late'}));
  await app.press('返回');
  await app.wait(3);
  expect([heard.mock.calls.length, app.route]).toEqual([1, 'TabBarPage']);
});
// With `unlessLeft`, going back early means 0 calls, while staying until the form closes still
// means 1.
test.each(['late', 'after'] as const)('unless nobody is to hear of it then (%s)', async tells => {
  for (const leaves of [true, false]) {
    const heard = jest.fn();
    const app = await open({callback: heard});
    await act(async () => form.finish({message: '成功', tells, unlessLeft: true}));
    if (leaves) await app.press('返回');
    await app.wait(3);
    expect([heard.mock.calls.length, app.route]).toEqual([leaves ? 0 : 1, 'TabBarPage']);
  }
});

// The thrown error ends in undefined. `given` turns JSON text into a record, but a bare id,
// 'nonsense', '' and undefined all yield undefined. The 701 in the text has to match
// `seeded.open`.
test('a function that fails and a text in place of a record harm no screen', async () => {
  await open({
    callback: () => {
      throw new Error('gone');
    },
    order: '{"order_id": "701"}',
  });
  expect([form.call('callback', ''), form.given('order')]).toEqual([undefined, {order_id: seeded.open}]);
  for (const order of [seeded.open, 'nonsense', '', undefined]) {
    await open({order});
    expect(form.given('order')).toBeUndefined();
  }
});

// Here `callback` is text and not a function, and going back must still end on the tabs.
test('a link hands over no function and does not lead back out of the app', async () => {
  const app = await openApp({as: 'receiver', tabs: true});
  await act(async () => host.opens({url: 'zinquo://RiseInPriceSetPage?callback=x&isFromNative=1'}));
  await settle(600);
  await app.press('返回');
  await settle(600);
  expect(app.route).toBe('TabBarPage');
});

describe('a screen around one record', () => {
  // `load` reads this when it is called, so a new value counts from the next load on.
  let answer: Answer<{name: string}>;
  const told = {msg: '服务器开小差了', status: '0', result: {}};
  class Shop extends RecordPage<object, {name: string}> {
    title = '店铺';
    load = async () => answer;
    draw = ({name}: {name: string}) => (
      <>
        <Text>{name}</Text>
        <TextRow label="店名" value={name} onChange={name => this.record.edit({name})} />
      </>
    );
    foot = () => <Text onPress={() => this.canSave() && this.record.saved()}>保存</Text>;
  }

  test('offers to load again what did not come, and keeps what is there', async () => {
    registerRoutes({HelpPage: Shop});
    const app = await openApp({as: 'receiver'});
    answer = {...told, ok: false};
    await act(async () => PushToPage('HelpPage'));
    await app.sees('服务器开小差了');
    await app.seesNot('保存');
    answer = {...told, ok: true, data: {name: '三月花店'}};
    await app.press('点击重新加载');
    await app.sees('三月花店');
    answer = {...told, ok: false};
    // Coming back online makes the page load again; this failure shows its message but leaves the
    // old name in place.
    await act(async () => host.setOnline(false));
    await act(async () => host.setOnline(true));
    await app.sees('服务器开小差了');
    await app.sees('三月花店');
  });

  test('asks before what was changed is lost, and not after it was saved', async () => {
    registerRoutes({HelpPage: Shop});
    const app = await openApp({as: 'receiver'});
    answer = {...told, ok: true, data: {name: '三月花店'}};
    await act(async () => PushToPage('HelpPage'));
    await app.type('店名', '半夏花事');
    for (const leave of [() => app.tap('返回'), app.swipeBack]) {
      await leave();
      await app.tap('继续填写');
      await app.sees('半夏花事');
    }
    await app.press('保存');
    await app.swipeBack();
    expect(app.route).toBe('TabBarPage');
  });
});

test('whoever goes back from a form with something typed is asked first', async () => {
  const app = await open({});
  await app.type('店名', '半夏花事');
  await app.tap('返回');
  await app.tap('继续填写');
  expect(app.route).toBe('HelpPage');
  await app.tap('返回');
  await app.tap('确认返回');
  expect(app.route).toBe('TabBarPage');

  // Typing and then clearing leaves the name as it began, so going back asks nothing.
  await open({});
  await app.type('店名', '半夏花事');
  await app.type('店名', '');
  await app.tap('返回');
  expect(app.route).toBe('TabBarPage');
});

test('a form, on a screen or in a sheet, ends where the keyboard begins, also where it opens over the keyboard', async () => {
  // The sheets' own bottom padding is set to 0, so that `below` adds up nothing but the keyboard's
  // share.
  const [sheet, late] = [createRef<SheetModal>(), createRef<SheetModal>()];
  render(
    <>
      <FormFrame foot={<Text>提交</Text>} />
      <SheetModal ref={sheet} style={{paddingBottom: 0}}>
        <FormFrame isInSheet foot={<Text>保存</Text>} />
        <SheetModal ref={late} style={{paddingBottom: 0}}>
          <Text>确认</Text>
        </SheetModal>
      </SheetModal>
    </>,
  );
  // No layout is measured in a test, so each frame is told that it is 800 high.
  const layOut = () => {
    const nativeEvent = {layout: {x: 0, y: 0, width: 375, height: 800}};
    for (const frame of screen.UNSAFE_getAllByType(KeyboardAvoidingView))
      fireEvent(frame.children[0] as typeof frame, 'layout', {persist() {}, nativeEvent});
  };
  // Adds up the bottom padding from the text to its `Modal` or the root. Only host views, whose
  // type is a string, count; a component that passes its style down would be added twice.
  const below = (text: string) => {
    let room = 0;
    for (let view = screen.getByText(text).parent; view && String(view.type) !== 'Modal'; view = view.parent)
      if (typeof view.type === 'string') room += Number(StyleSheet.flatten(view.props.style)?.paddingBottom ?? 0);
    return room;
  };
  act(() => sheet.current!.show());
  layOut();
  // The keyboard's top at 500 in a frame of 800 leaves 300 to keep clear.
  const event = {duration: 0, endCoordinates: {screenY: 500, height: 300}};
  await act(async () => {
    for (const name of ['keyboardWillShow', 'keyboardDidShow']) DeviceEventEmitter.emit(name, event);
  });
  expect([below('提交'), below('保存')]).toEqual([300, 300]);
  // This sheet opens after the events, so it must learn the height without hearing them.
  act(() => late.current!.show());
  await act(async () => layOut());
  expect(below('确认')).toBe(300);
  act(() => void DeviceEventEmitter.emit('keyboardDidHide'));
});
