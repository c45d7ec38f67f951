/*
 * Exercises the building blocks that screens share: lifetimes in `Living` and `Page`, stored
 * records, countdowns, modals and paged lists. Most cases are about timing: an answer is held back
 * with `later`, something else happens meanwhile such as a newer request, a login or a closing,
 * and a log shows what still went through. A call marked `void` is left running on purpose, since
 * awaiting it would remove the overlap under test. Changing a delay or a `settle` can therefore
 * make a case pass without testing anything.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Component, createRef, lazy, Suspense} from 'react';
import {FlatList, StyleSheet, Text} from 'react-native';
import {host} from '../../standin/host';
import {onAndroid, openApp, openComponent, settle} from '../../test/openApp';
import {type Answer, ask} from '../api/ask';
import {memberId} from '../globals';
import {addListener, appEvent, EventName_LoginStatusListener, emit} from '../host/events';
import {RawStorage} from '../host/LocalStorage';
import {GoBack, PushToPage, registerRoutes} from '../navigation';
import {SCREEN_HEIGHT, SCREEN_WIDTH} from '../style';
import {CachedRecord} from './CachedRecord';
import {Countdown} from './Countdown';
import {Apart} from './Guard';
import {Living} from './Living';
import {ModalCard} from './ModalCard';
import Page from './Page';
import {PagedList} from './PagedList';

/**
 * Gives the value only after the delay, which lets a test decide which of several answers comes
 * first.
 */
const later = <T,>(value: T, milliseconds: number) =>
  new Promise<T>(resolve => setTimeout(() => resolve(value), milliseconds));

test('a screen goes on after React has hidden it while a part of it was loading', async () => {
  const heard: string[] = [];
  const event = appEvent<[text: string]>('test_event');
  // Both registrations sit in `componentDidMount`, since React runs it again when a hidden screen
  // is shown again. A screen that registered only once would stay deaf after the first hiding.
  class Screen extends Living {
    componentDidMount() {
      this.listen(event, async text => heard.push(await this.latest('text', Promise.resolve(text))));
      this.atEnd(() => heard.push('end'));
    }
    render = () => null;
  }
  const Part = lazy(() => later({default: () => null}, 100));
  const draw = (part: boolean) => (
    <Suspense fallback={null}>
      <Screen />
      {part && <Part />}
    </Suspense>
  );
  const {rerender, unmount} = render(draw(false));
  // Adding the lazy part suspends the whole boundary. React then calls `componentWillUnmount` on
  // the screen while keeping the instance, which gives the first 'end'; 100 ms later the part
  // arrives and the screen is mounted again.
  rerender(draw(true));
  await settle(200);
  await act(async () => emit(event, 'still here'));
  unmount();
  // A single 'still here' proves two things: the screen listens again, and the listener from
  // before the hiding is gone.
  expect(heard).toEqual(['end', 'still here', 'end']);
});

test('what breaks takes neither its neighbours nor their endings with it', async () => {
  // React reports caught errors through `console.error`, so the output is silenced for the errors
  // thrown here on purpose.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const heard: string[] = [];
  class Part extends Living<{breaks?: boolean}> {
    componentDidMount() {
      for (const end of ['first', 'last']) this.atEnd(() => heard.push(end));
    }
    /**
     * This replaces the inherited method without calling it and throws as well, yet the endings
     * given to `atEnd` still have to run.
     */
    componentWillUnmount() {
      throw new Error('own ending');
    }
    render() {
      if (this.props.breaks) throw new Error('drawing');
      return <Text>part</Text>;
    }
  }
  const {unmount} = render(
    <Apart>
      <Part breaks />
      <Part />
    </Apart>,
  );
  screen.getByText('part');
  unmount();
  // One pair, in the order of registration. The part that breaks while drawing never got as far as
  // `componentDidMount`, so it has no endings to add.
  expect(heard).toEqual(['first', 'last']);
});

describe('Page', () => {
  // The form puts itself here when it mounts, so that the tests can call its methods from outside.
  // `sent` is emptied at the same moment.
  let page: Form;
  const sent: string[] = [];
  class Form extends Page {
    componentDidMount() {
      page = this;
      sent.length = 0;
    }
    /**
     * The text is logged inside the action, so `sent` lists only the submits that were let
     * through, not the attempts.
     */
    send = (text: string, closes = false) =>
      this.submit(async () => {
        sent.push(text);
        await later(null, 200);
        if (closes) this.close(1);
      });
    render = () => <Text>form</Text>;
  }
  const open = async () => {
    const app = await openApp({as: 'receiver'});
    await act(async () => PushToPage('HelpPage'));
    await settle(600);
    return app;
  };
  // The tests borrow the name of an existing route and put the form in its place, because
  // `PushToPage` goes by name.
  beforeAll(() => registerRoutes({HelpPage: Form}));

  test('sends one thing at a time, and nothing more once it is closing', async () => {
    const app = await open();
    await act(async () => void page.send('1'));
    // The first action takes 200 ms, so this one meets it still running and is dropped with a
    // notice instead of being queued.
    await act(async () => void page.send('2'));
    await app.sees('数据提交中...');
    await settle(300);
    await act(async () => void page.send('3', true));
    await settle(300);
    // By now the third action has ended, 200 ms after it began, but it asked the page to close.
    // The fourth is refused for that reason, not because something is running.
    await act(async () => void page.send('4'));
    expect(sent).toEqual(['1', '3']);
    await settle(1000);
    expect(app.route).toBe('TabBarPage');
  });

  test('never closes the screen that came above it', async () => {
    const app = await open();
    // Both calls fall into one turn: the close is pending when another screen arrives on top. Once
    // its time comes, it must not take away whichever screen is then the top one.
    await act(async () => {
      page.close(1);
      PushToPage('HonestPlan', {isNotSingle: true});
    });
    await settle(1500);
    expect(app.route).toBe('HonestPlan');
  });

  test('only the newest answer goes on, and none after the screen is gone', async () => {
    await open();
    // `push` runs only if `latest` lets the wait go on, so even an undefined result from an
    // overtaken request would show up here.
    const went: string[] = [];
    const wait = async (name: string, milliseconds: number) =>
      void went.push(await page.latest('shops', later(name, milliseconds)));
    // Both requests share the key 'shops'. The old one would answer at 300 ms, but the new one,
    // asked later and answered at 100 ms, has overtaken it. The 'late' one is the newest, yet the
    // screen has gone before its answer.
    void wait('old', 300);
    void wait('new', 100);
    await settle(400);
    void wait('late', 300);
    await act(async () => GoBack());
    await settle(400);
    expect(went).toEqual(['new']);
  });

  test('an action that waits for an overtaken answer ends, and the next one may begin', async () => {
    await open();
    // The submit waits for an answer that the next line overtakes. If that wait never ended, the
    // page would count as busy for good and 'next' would be refused.
    await act(async () => void page.submit(() => page.latest('shops', later('old', 300))));
    await act(async () => void page.latest('shops', later('new', 100)));
    await settle(400);
    await act(async () => void page.send('next'));
    expect(sent).toEqual(['next']);
  });
});

describe('CachedRecord', () => {
  type Shop = {name: string; phone?: string};
  const answer = (data: Shop): Answer<Shop> => ({ok: true, data, msg: '', status: '1', result: {}});
  // Every record made here has the same key, so a later one finds what an earlier one stored.
  // `onChange` does nothing because the tests read the record directly.
  const open = (load: () => Promise<Answer<Shop>>) => new CachedRecord<Shop>({key: 'shop', load, onChange: () => {}});

  test('shows the stored record, then the fresh one, and never over what was typed', async () => {
    await RawStorage.clear();
    const first = open(async () => answer({name: 'first', phone: 'old'}));
    await first.open();
    const second = open(() => later(answer({name: 'second', phone: 'new'}), 100));
    void second.open();
    // After 10 ms the second answer is still 90 ms away, so the value can only be the stored one,
    // and `loaded` has to be false.
    await settle(10);
    expect([second.value?.name, second.loaded]).toEqual(['first', false]);
    second.edit({name: 'typed'});
    await settle(200);
    // What was not touched is fresh: a form that is sent whole must not bring the old number back.
    expect([second.value, second.loaded]).toEqual([{name: 'typed', phone: 'new'}, true]);
  });

  test('what the server has by now is no work to lose, though no answer told that it was saved', async () => {
    // `load` reads this variable at each call, so assigning to it plays a change on the server.
    let name = 'old';
    const record = open(async () => answer({name}));
    await record.open();
    record.edit({name: 'typed'});
    await record.reload();
    // The server still says 'old', so the typed name differs from it and counts as unsaved. Once a
    // reload brings 'typed', nothing differs and `holdsWork` turns false without any save.
    expect(record.holdsWork).toBe(true);
    name = 'typed';
    await record.reload();
    expect(record.holdsWork).toBe(false);
  });

  test('what one member typed or loaded is never the next one’s', async () => {
    await openApp({as: 'receiver'});
    let name = 'first member';
    const record = open(async () => answer({name}));
    await record.open();
    record.edit({name: 'typed'});
    // The edit is still unsaved when the member changes. It has to be dropped and not merged into
    // the next member's record, as the fresh value after `open` shows.
    await act(async () => host.logIn('10002'));
    await settle(100);
    expect(record.loaded).toBe(false);
    name = 'second member';
    await record.open();
    expect([record.value?.name, record.loaded]).toEqual(['second member', true]);
  });

  test('what a visitor typed is still his once he has logged in, and goes when he logs out', async () => {
    await openApp();
    // The phone field carries the id of whoever is logged in at loading. After the login it shows
    // '10002' beside the typed name, so the record was read anew and the edit kept.
    const record = open(async () => answer({name: '', phone: memberId()}));
    await record.open();
    record.edit({name: 'typed'});
    await act(async () => host.logIn('10002'));
    await record.reload();
    expect([record.value, record.holdsWork]).toEqual([{name: 'typed', phone: '10002'}, true]);
    await act(async () => host.logOut());
    await settle(100);
    await record.reload();
    expect(record.value?.name).toBe('');
  });

  // The answer has no data at all. The record keeps its message in `failure` and stays not loaded.
  test('a record that never came is not loaded, so that a form does not save over it', async () => {
    const record = open(async () => ({ok: false, msg: '网络错误', status: '', result: {}}));
    await record.open();
    expect([record.loaded, record.failure]).toEqual([false, '网络错误']);
  });
});

test('a countdown follows the clock, ends once, and stays silent for an end long past', async () => {
  const ended = jest.fn();
  render(<Countdown until={Date.now() + 3000} onEnd={ended} />);
  await settle(1000);
  expect(screen.getByText('00:00:02')).toBeTruthy();
  // The phone slept: no tick, but time went on.
  jest.setSystemTime(Date.now() + 60_000);
  // Moving the clock fires no timers, so the next tick finds the end long passed. It still has to
  // report that end, and only once.
  await settle(3000);
  expect(ended).toHaveBeenCalledTimes(1);
  // This countdown is over before it is first drawn, so the count of calls stays at 1.
  render(<Countdown until={Date.now() - 5000} onEnd={ended} />);
  await settle(3000);
  expect(ended).toHaveBeenCalledTimes(1);
});

// An iPhone shows it until it has gone.
onAndroid('a modal closes before it reports', async () => {
  const frame = createRef<ModalCard>();
  // `onClosed` looks at the screen at the moment it is called, so 'open' would mean that it
  // reported before the content was gone.
  const order: string[] = [];
  render(
    <ModalCard ref={frame} closesOutside onClosed={() => order.push(screen.queryByText('inside') ? 'open' : 'closed')}>
      <Text>inside</Text>
    </ModalCard>,
  );
  await act(async () => frame.current?.show());
  // `hide` with a callback logs twice: first `onClosed`, then the callback. Pressing outside
  // further down has no callback and adds just 'closed'.
  await act(async () => frame.current?.hide(() => order.push('reported')));
  await act(async () => frame.current?.show());
  fireEvent.press(screen.getByLabelText('关闭'));
  await settle();
  expect(order).toEqual(['closed', 'reported', 'closed']);
});

// Both cards are as high as the screen and differ only in width. At 0.8 of the width the card is
// scaled down, at full width it is left alone.
test.each([
  ['a card that is too tall is drawn smaller', 0.8, true],
  ['one that fills the screen is not', 1, false],
])('%s', async (_, share, isSmaller) => {
  const frame = createRef<ModalCard>();
  render(
    <ModalCard ref={frame} style={{opacity: 0.9}}>
      <Text>inside</Text>
    </ModalCard>,
  );
  await act(async () => frame.current?.show());
  // The test renderer measures nothing, so the size is sent by hand as a layout event. The style
  // is then read two parents above the text, which depends on how `ModalCard` nests its views.
  const layout = {width: SCREEN_WIDTH * share, height: SCREEN_HEIGHT};
  fireEvent(screen.getByText('inside'), 'layout', {nativeEvent: {layout}});
  const style = StyleSheet.flatten(screen.getByText('inside').parent!.parent!.props.style);
  expect('transform' in style).toBe(isSmaller);
});

/**
 * The ref lives outside the component, so the test can open the question without reaching into the
 * screen.
 */
const question = createRef<ModalCard>();
const Asking = () => (
  <ModalCard ref={question}>
    <Text>确定删除吗？</Text>
  </ModalCard>
);
test('a question of one screen waits out of sight while another screen is on top', async () => {
  registerRoutes({HelpPage: Asking});
  const app = await openApp({as: 'receiver'});
  await act(async () => PushToPage('HelpPage'));
  await settle(600);
  await act(async () => question.current?.show());
  await app.sees('确定删除吗？');
  await act(async () => PushToPage('HonestPlan', {isNotSingle: true}));
  await app.seesNot('确定删除吗？');
  await settle(600);
  await act(async () => GoBack());
  // Nothing calls `show` again, so the question was only hidden while the other screen lay on top.
  await app.sees('确定删除吗？');
});

test('a list begins anew for whoever is logged in now, also when the login came before its answer', async () => {
  await openApp({as: 'receiver'});
  const list = createRef<PagedList<{id: string}>>();
  // The id is read when the answer arrives, not when it was asked for, so each row tells who was
  // logged in at that time.
  const load = () => ask('user/center').then(answer => ({...answer, data: [{id: memberId()}]}) as Answer<unknown>);
  render(<PagedList ref={list} load={load} keyOf={({id}) => id} renderRow={({id}) => <Text>{`member ${id}`}</Text>} />);
  await settle(100);
  screen.getByText('member 10001');
  // This reload is under way when the login comes. Its answer must neither bring back the old rows
  // nor leave `loading` set.
  void list.current?.reload();
  await act(async () => host.logIn('10002'));
  await settle(100);
  screen.getByText('member 10002');
  expect([screen.queryByText('member 10001'), list.current?.loader.loading]).toEqual([null, false]);
});

test('the rows of whoever has left go, also when the screen itself asks anew and gets no answer', async () => {
  await openApp({as: 'receiver'});
  const list = createRef<PagedList<{id: string}>>();
  // Only member 10001 gets a good answer. After the change there are no new rows to replace the
  // old ones, so the list has to clear them by itself.
  const load = async () => ({ok: memberId() === '10001', msg: '', data: [{id: memberId()}]}) as Answer<unknown>;
  render(<PagedList ref={list} load={load} keyOf={({id}) => id} renderRow={({id}) => <Text>{`member ${id}`}</Text>} />);
  // Plays a screen that reloads its list at a login on its own, alongside whatever the list does
  // then.
  const login = addListener(EventName_LoginStatusListener, () => void list.current?.reload());
  await settle(100);
  screen.getByText('member 10001');
  await act(async () => host.logIn('10002'));
  await settle(100);
  login.remove();
  expect(screen.queryByText('member 10001')).toBeNull();
});

const searched: string[] = [];
class Search extends Component<object, {word: string}> {
  state = {word: ''};
  private list = createRef<PagedList<{id: string}>>();
  /**
   * The refresh waits for the state, so the list already has the new word as its `query`. A
   * changed word thus gives two reasons to read, the new query and the refresh, which must end in
   * one request. For the same word the refresh is the only reason.
   */
  search = (word: string) => this.setState({word}, () => this.list.current?.refresh());
  private load = async (_: number, __: number, word: string): Promise<Answer<unknown>> => {
    searched.push(word);
    return {ok: true, msg: '', data: [{id: word}]} as Answer<unknown>;
  };
  render() {
    return (
      <PagedList ref={this.list} query={this.state.word} load={this.load} keyOf={({id}) => id} renderRow={() => null} />
    );
  }
}
test('a search reads the list once, for another word and for the same one again', async () => {
  const page = createRef<Search>();
  await openComponent(() => <Search ref={page} />);
  for (const word of ['玫瑰', '玫瑰', '百合']) {
    await act(async () => page.current?.search(word));
    await settle(100);
  }
  // The empty word comes from the first mount; after that there is one entry for each search.
  expect(searched).toEqual(['', '玫瑰', '玫瑰', '百合']);
});

test.each([
  ['a record', 'MessagePushSettingPage', 'push_setting_info'],
  ['a list', 'InvoiceTitlePage', 'invoice_invoice_address_list'],
] as const)('%s that a visitor was refused is read once when he logs in', async (_, name, path) => {
  const app = await openApp({start: {isFromNative: '1', default: name}});
  await app.sees('立即登录');
  await settle(500);
  // The spy starts after the visitor's refused attempt, so only requests from the login onwards
  // are counted.
  const asked = jest.spyOn(app.platform, 'answer');
  await act(async () => host.logIn('10001'));
  // What is redrawn shows only after each wait.
  for (let turn = 0; turn < 20; turn++) await settle(20);
  const read = asked.mock.calls.filter(([request]) => request.path === path);
  // The calls are filtered into `read` first, because restoring the spy clears its record.
  asked.mockRestore();
  expect(read).toHaveLength(1);
});

test('a list goes on by itself as long as its rows leave room below them', async () => {
  const ROW = 100;
  const pages: number[] = [];
  const load = async (page: number) => {
    pages.push(page);
    return {ok: true, msg: '', data: {list: [{id: page}], total: 9}} as Answer<unknown>;
  };
  render(<PagedList load={load} keyOf={({id}) => id} renderRow={({id}: {id: number}) => <Text>{id}</Text>} />);
  // No real layout happens here, so the test reports a window of 300, room for three rows, and
  // below it a content height of 100 for each page read.
  screen.UNSAFE_getByType(FlatList).props.onLayout({nativeEvent: {layout: {height: 3 * ROW}}});
  for (let turn = 0; turn < 5; turn++) {
    await settle(100);
    screen.UNSAFE_getByType(FlatList).props.onContentSizeChange(0, pages.length * ROW);
  }
  await settle(1000);
  // At 100 and 200 there is room left and the next page is read; at 300 the window is full. The
  // list stops there although `total` is 9, and the remaining turns report 300 again without
  // another read.
  expect(pages).toEqual([1, 2, 3]);
});
