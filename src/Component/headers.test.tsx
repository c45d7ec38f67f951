import {fireEvent, render, screen} from '@testing-library/react-native';
import {NativeModules, Text} from 'react-native';
import * as navigation from '../navigation/stack';
import {FitWidthImage} from './FitWidthImage';
import {NavBar} from './NavBar';
import {SearchBar} from './SearchBar';

const back = jest.spyOn(navigation, 'popRoutes').mockImplementation(() => {});
beforeAll(() => jest.useFakeTimers());
beforeEach(() => back.mockClear());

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

test('NavBar shows its right button on request only and lets the screen replace the way back', () => {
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
  expect([back.mock.calls.length, leave.mock.calls.length, act.mock.calls.length]).toEqual([1, 1, 1]);
  screen.getByText('中间');
  expect(screen.queryByText('优惠券')).toBeNull();
});

test.each([
  ['the phone', {source: {width: 600, height: 200}}],
  ['the browser', {target: {naturalWidth: 600, naturalHeight: 200}}],
])('FitWidthImage takes its height from the size that %s tells', (_, nativeEvent) => {
  render(<FitWidthImage width={300} data="https://static.example/a.png" accessibilityLabel="广告" testID="picture" />);
  fireEvent(screen.getByTestId('picture'), 'load', {nativeEvent});
  expect(screen.getByRole('image', {name: '广告'})).toHaveStyle({width: 300, height: 100});
});
