/*
 * Tests the paged list with its selection, the filter drawer, the drop-down menu and the day range
 * as a user meets them. The list tests share one fake server: `orders` is what it holds, `broken`
 * makes it fail, `asked` notes the pages requested and `drawn` the rows that were drawn. `open`
 * resets all four, so a test should set its own state after calling it.
 */
import {act, fireEvent, screen} from '@testing-library/react-native';
import {Component, createRef} from 'react';
import {NativeModules, Platform, Text} from 'react-native';
import {openComponent, settle} from '../../test/openApp';
import {RawStorage} from '../host/LocalStorage';
import {Chips} from './Chips';
import {DayRange} from './DayRange';
import {DropDownBar} from './DropDownBar';
import {FilterDrawer, FilterSection} from './FilterDrawer';
import {PagedList} from './PagedList';
import {type Mark, Selection, SelectionBar} from './Selection';
import {Touch} from './Touch';

/**
 * The id may be missing, so that rows without a key can be tested.
 */
interface Order {
  id?: string;
  month: string;
}
/**
 * The fields that good and failed answers have in common.
 */
const told = {msg: '', status: '1', result: {}};
/**
 * Group headings and rows in the order they stand on the screen, told by their first character.
 */
const texts = () => screen.getAllByText(/^(月|单)/).map(({props}) => props.children);

const list = createRef<PagedList<Order>>();
/**
 * A set, so a row drawn twice since the last clearing counts once. The delete action leaves its
 * mark here as well.
 */
const drawn = new Set<string>();
const asked: number[] = [];
let orders: Order[] = [];
let broken = false;

class Orders extends Component<{stored?: string}> {
  selection = new Selection<Order>({idOf: ({id}) => id, onChange: () => this.forceUpdate()});
  /**
   * Pages count from 1: with a size of 3, page 2 is the slice from 3 to 6. `broken` is read after
   * the page is noted, so failed requests are in `asked` too.
   */
  load = async (page: number, size: number) => {
    asked.push(page);
    // Every answer brings records of its own.
    const data = orders.slice((page - 1) * size, page * size).map(order => ({...order}));
    return broken ? {...told, ok: false as const, msg: '忙'} : {...told, ok: true as const, data};
  };
  /**
   * Noting the id here is what lets a test prove that a row was not drawn again.
   */
  draw = (order: Order, {isSelect}: Mark) => {
    drawn.add(`${order.id}`);
    return (
      <Touch quick onPress={() => this.selection.toggle(order)}>
        <Text>{`单${order.id ?? ''}${isSelect ? '√' : ''}`}</Text>
      </Touch>
    );
  };
  /**
   * A tick redraws this whole component and makes `keyOf`, `groupOf` and `renderGroup` anew; the
   * list must still leave unchanged rows alone.
   */
  render = () => (
    <>
      <PagedList
        ref={list}
        load={this.load}
        size={3}
        keyOf={({id}) => id}
        renderRow={this.draw}
        selection={this.selection}
        groupOf={({month}) => month}
        renderGroup={month => <Text>{`月${month}`}</Text>}
        stored={this.props.stored}
      />
      <Touch label="管理" quick onPress={this.selection.start} />
      <SelectionBar selection={this.selection} action="删除" onAction={rows => drawn.add(`删${rows.length}`)} />
    </>
  );
}
const StoredOrders = () => <Orders stored="orders" />;

describe('PagedList', () => {
  // `asked` is emptied before the screen opens and so keeps the first request, while `drawn` is
  // emptied after it and holds only what a later step draws.
  const open = async (given: Order[], Screen: typeof Orders | (() => React.ReactElement) = Orders) => {
    orders = given;
    broken = false;
    asked.length = 0;
    const app = await openComponent(Screen);
    drawn.clear();
    return app;
  };
  const order = (id: number, month = '6') => ({id: String(id), month});

  test('a tick redraws one row, a reload only what changed, and what is gone loses its tick', async () => {
    const app = await open([order(1), order(2), order(3)]);
    await app.press('管理');
    drawn.clear();
    await app.press('单2');
    expect([...drawn]).toEqual(['2']);
    await app.press('全选');
    await app.sees('单3√');
    // Order 1 comes back as a new but equal object and is not redrawn, 3 has another month and is,
    // and 2 is gone. Deleting then gets two rows out of the three that were ticked.
    orders = [order(1), {...order(3), month: '5'}];
    drawn.clear();
    await act(async () => void list.current?.reload());
    expect([...drawn]).toEqual(['3']);
    await app.press('删除');
    expect([...drawn]).toEqual(['3', '删2']);
  });

  test('a later page goes on with the groups; equal rows without an id are two', async () => {
    // The page size of 3 cuts through month 5: order 3 ends the first page and 4 begins the
    // second, yet the heading 月5 may appear only once.
    await open([order(1), order(2), order(3, '5'), order(4, '5'), {month: '5'}, {month: '5'}]);
    await act(async () => void list.current?.loader.more());
    expect(texts()).toEqual(['月6', '单1', '单2', '月5', '单3', '单4', '单', '单']);
  });

  test('a lost page is asked again when the reader comes back to the end; nobody hears of a reload by the clock', async () => {
    const app = await open([1, 2, 3, 4].map(id => order(id)));
    // The content is 300 high and the window 100, so offset 200 is the very end.
    const scroll = (y: number) =>
      act(async () => {
        const sizes = {layoutMeasurement: {height: 100, width: 100}, contentSize: {height: 300, width: 100}};
        fireEvent.scroll(screen.getByText('单1'), {nativeEvent: {contentOffset: {x: 0, y}, ...sizes}});
      });
    broken = true;
    await act(async () => void list.current?.reloadQuietly());
    await app.seesNot('忙');
    await act(async () => void list.current?.loader.more());
    await app.sees('忙');
    broken = false;
    await scroll(200);
    await scroll(100);
    // In turn: the opening, the quiet reload that failed without a word, the second page that
    // failed aloud, and that page once more. Two scrolls lead to only one new request.
    expect(asked).toEqual([1, 1, 2, 2]);
    await app.sees('单4');
  });

  test('the stored first page shows at once, and stays when the phone is offline', async () => {
    // What an earlier run stored must not be taken for the page that this test stores.
    await RawStorage.clear();
    await open([order(1), order(2)], StoredOrders);
    broken = true;
    // Opened directly, because `open` would set `broken` back to false.
    const app = await openComponent(StoredOrders);
    await app.sees('单2');
  });
});

test('a filter counts when it is confirmed, and not with something wrong in it', async () => {
  interface Filter {
    type: string;
    day: string;
  }
  const drawer = createRef<FilterDrawer<Filter>>();
  const none = {type: '全部', day: '今日'};
  // Gathers each confirmed filter, so a refused confirmation shows by its absence.
  const chosen: Filter[] = [];
  const app = await openComponent(() => (
    <FilterDrawer
      ref={drawer}
      value={{type: '鲜花', day: '今日'}}
      none={none}
      check={({type}) => type === '蛋糕' && '没有蛋糕'}
      onConfirm={filter => chosen.push(filter)}
    >
      {({type}, change) => (
        <FilterSection title="类型">
          <Chips options={['全部', '鲜花', '蛋糕']} value={type} onChange={type => change({type})} />
        </FilterSection>
      )}
    </FilterDrawer>
  ));
  const open = async () => {
    await act(async () => drawer.current?.show());
    await settle(600);
  };
  const confirm = async () => {
    await app.press('确认选择');
    await settle(500);
    // It has slid out; on an iPhone what held it goes after that.
    await settle(300);
  };
  await open();
  await app.press('蛋糕');
  await confirm();
  await app.sees('没有蛋糕');
  await app.press('关闭');
  await settle(500);
  // The cake was refused and the drawer closed, so the next opening starts from `value` again, and
  // confirming gives 鲜花.
  await open();
  await confirm();
  await open();
  await app.press('重置');
  await settle(500);
  await confirm();
  // Resetting and then confirming bring `none` in once, not twice.
  expect(chosen).toEqual([{type: '鲜花', day: '今日'}, none]);
});

test.each([
  ['takes another option', {}, '最新', ['2']],
  ['leaves the chosen one', {}, '默认', []],
  ['gives the chosen one up', {clears: true}, '默认', ['']],
])('a drop-down menu %s', async (_, options, tapped, told) => {
  const chosen: string[] = [];
  const sorts = [
    {value: '1', label: '默认'},
    {value: '2', label: '最新'},
  ];
  // `options` is spread last so that a case can add `clears`. The first press on 默认 opens the
  // menu; the second, in two of the cases, taps the option already chosen.
  const menu = {title: '排序', options: sorts, value: '1', onChange: (value: string) => chosen.push(value), ...options};
  const app = await openComponent(() => <DropDownBar menus={[menu]} />);
  await app.press('默认');
  await app.press(tapped);
  expect(chosen).toEqual(told);
  await app.seesNot('最新');
});

test.each([
  ['ios', '1709251200'],
  ['android', '1709251200000'],
] as const)('%s gets its days in its own unit', async (os, moment) => {
  // The same moment is due in seconds on iOS and in milliseconds on Android, both as strings.
  const day = new Date(1709251200000);
  const given: unknown[] = [];
  const got: unknown[] = [];
  const app = await openComponent(() => <DayRange earliest={day} latest={day} onChange={days => got.push(days)} />);
  // Replaced only after the component is open, so the other system counts for the press alone.
  jest.replaceProperty(Platform, 'OS', os);
  const chooseDays = (_: string, latest: string, earliest: string, done: (days: object) => void) => {
    given.push(latest, earliest);
    // Months and days come without leading zeros, and `onChange` must get them padded to two
    // digits.
    done({start: '2024-3-1', end: '2024-3-12'});
  };
  jest.replaceProperty(NativeModules, 'NativeApi', {chooseDays});
  await app.press('选择日期');
  // Puts the platform and the native module back before the checks, so a failed check cannot leave
  // them replaced for later tests.
  jest.restoreAllMocks();
  expect(given).toEqual([moment, moment]);
  expect(got).toEqual([{start: '2024-03-01', end: '2024-03-12'}]);
});
