/*
 * Mounts the search bar, the two navigation bars and the full-width image one by one and checks
 * what the user sees and which callbacks run. Going back is replaced by the mock `back`, cleared
 * before each test, so a count of 1 belongs to that test alone. Timers are faked, and the press
 * helpers move the clock themselves.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {createRef} from 'react';
import {NativeModules, StyleSheet, Text} from 'react-native';
import * as navigation from '../navigation/stack';
import * as s from '../style';
import {AbsoluteNavBar} from './AbsoluteNavBar';
import {FitWidthImage} from './FitWidthImage';
import {NavBar} from './NavBar';
import {SearchBar} from './SearchBar';

const back = jest.spyOn(navigation, 'popRoutes').mockImplementation(() => {});
beforeAll(() => jest.useFakeTimers());
beforeEach(() => back.mockClear());

/**
 * The clock goes on by a second before the press, so two presses made through these helpers never
 * fall on the same faked moment.
 */
const press = (label: string) => {
  jest.advanceTimersByTime(1000);
  fireEvent.press(screen.getByLabelText(label));
};
const pressText = (text: string) => {
  jest.advanceTimersByTime(1000);
  fireEvent.press(screen.getByText(text));
};

test('SearchBar hands over the words without blanks and tells typing empty from clearing', () => {
  const told: string[] = [];
  const tell = (who: string) => (keyword: string) => told.push(`${who}:${keyword}`);
  const said = jest.fn();
  const host = jest.replaceProperty(NativeModules, 'NativeApi', {showAutoHideTip: said});
  render(
    <SearchBar
      keyword="玫瑰 百合"
      searchText="搜索"
      search={tell('button')}
      callback={tell('key')}
      clearCallback={tell('typed')}
    />,
  );
  // The second press on 搜索 finds only a blank in the field: it adds no second 'button' entry, and
  // the tip is asked for once in the whole run. Typing the field empty reaches `clearCallback`,
  // hence the single 'typed:' at the end.
  const field = screen.getByLabelText('搜索课程关键词');
  pressText('搜索');
  fireEvent(field, 'submitEditing');
  press('清空');
  fireEvent(field, 'submitEditing');
  fireEvent.changeText(field, ' ');
  pressText('搜索');
  fireEvent.changeText(field, '');
  expect(told).toEqual(['button:玫瑰百合', 'key:玫瑰百合', 'key:', 'key:', 'typed:']);
  expect(said.mock.calls).toEqual([['请输入搜索内容']]);
  host.restore();
});

test('SearchBar without a search of its own goes back', () => {
  render(<SearchBar />);
  pressText('取消');
  expect(back).toHaveBeenCalledTimes(1);
});

test('AbsoluteNavBar turns from a round button into a bar as the page scrolls', () => {
  const bar = createRef<AbsoluteNavBar>();
  const view = render(<AbsoluteNavBar ref={bar} title="花店主页" />);
  const height = s.isIOS() ? s.NavBarHeight : 80;
  // Gives the opacity of the bar around the title, or null while no title is drawn. It climbs two
  // parents from the text, so another wrapper in the bar would make it read the wrong view.
  const scrolled = (offset: number) => {
    act(() => bar.current!._changeOffsetY(offset));
    const title = screen.queryByText('花店主页');
    return title && StyleSheet.flatten(title.parent!.parent!.props.style).opacity;
  };
  // Opacity is (offset - 30) / height, and the title is missing below one half. With a height of
  // 80, offset 69 gives null, 70 gives 40 / 80 = 0.5, and from 110 on it stays at 1.
  expect([0, 29 + height / 2, 30 + height / 2, 30 + height, 5000].map(scrolled)).toEqual([null, null, 0.5, 1, 1]);
  press('返回');
  expect(back).toHaveBeenCalledTimes(1);
  view.rerender(<AbsoluteNavBar ref={bar} title="花店主页" hideBackBtn />);
  expect(scrolled(0)).toBeNull();
  // Without the back button the bar shows below the half mark too: for 80, offset 50 gives 20 / 80
  // = 0.25.
  expect(scrolled(30 + height / 4)).toBe(0.25);
  expect(screen.queryByLabelText('返回')).toBeNull();
});

test('NavBar shows its right button on request only and lets the screen replace the way back', () => {
  // `act` is a mock here and hides the imported `act` within this test.
  const [leave, act] = [jest.fn(), jest.fn()];
  const view = render(<NavBar title="优惠券" rightText="批量管理" rightAction={act} />);
  expect(screen.queryByText('批量管理')).toBeNull();
  press('返回');
  expect(back).toHaveBeenCalledTimes(1);
  view.rerender(
    <NavBar
      title="优惠券"
      showRightTouch
      rightText="批量管理"
      rightAction={act}
      leftAction={leave}
      centerContent={() => <Text>中间</Text>}
    />,
  );
  press('返回');
  pressText('批量管理');
  // `back` still stands at 1 from the first press, so `leftAction` ran instead of it, not beside
  // it.
  expect([back.mock.calls.length, leave.mock.calls.length, act.mock.calls.length]).toEqual([1, 1, 1]);
  screen.getByText('中间');
  expect(screen.queryByText('优惠券')).toBeNull();
});

test('a title that comes after its bar keeps clear of the wide link beside it', () => {
  const bar = (title: string) => <NavBar title={title} rightContent={() => <Text>如何开电子发票</Text>} />;
  const view = render(bar(''));
  // The link reports its width while the title is still empty; the title drawn later must use the
  // remembered 112.
  fireEvent(screen.getByText('如何开电子发票'), 'layout', {nativeEvent: {layout: {width: 112}}});
  view.rerender(bar('手动上传发票'));
  expect(screen.getByText('手动上传发票').parent!.parent).toHaveStyle({right: 112});
});

test.each([
  ['the phone', {source: {width: 600, height: 200}}],
  ['the browser', {target: {naturalWidth: 600, naturalHeight: 200}}],
])('FitWidthImage takes its height from the size that %s tells', (_, nativeEvent) => {
  // 600 by 200 drawn 300 wide gives 300 * 200 / 600 = 100.
  render(<FitWidthImage width={300} data="https://static.example/a.png" accessibilityLabel="广告" testID="picture" />);
  fireEvent(screen.getByTestId('picture'), 'load', {nativeEvent});
  expect(screen.getByRole('image', {name: '广告'})).toHaveStyle({width: 300, height: 100});
});
