/*
 * Exercises small building blocks one by one: turning pages, countdowns, choices, number fields,
 * charts and articles. Time is moved by hand, through `settle` or the Jest timers, so minutes pass
 * at once. Many tests keep the `value` prop unchanged after a change is reported, so each report
 * is worked out from the same starting value. The expected call lists check order and number
 * together.
 */
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {createRef} from 'react';
import {Text} from 'react-native';
import {openComponent, settle} from '../../test/openApp';
import {topRoute} from '../navigation';
import {BannerSwiper} from './BannerSwiper';
import {Carousel} from './Carousel';
import {type ChartOption, ChartView} from './ChartView';
import {Chips} from './Chips';
import {LineChart} from './figures/LineChart';
import {HtmlArticle} from './HtmlArticle';
import {LabeledText} from './LabeledText';
import {MoneyInput} from './MoneyInput';
import {SmsCodeButton} from './SmsCodeButton';
import {Stepper} from './Stepper';

const press = (text: string) => {
  // Lets 600 ms pass, so that a press is not taken for the second half of a double tap.
  jest.advanceTimersByTime(600);
  fireEvent.press(screen.getByText(text));
};
const pages = (...names: string[]) => names.map(name => <Text key={name}>{name}</Text>);

test('pages turn by themselves and begin again; a single one rests', async () => {
  const turned = jest.fn();
  const draw = (names: string[]) => (
    <BannerSwiper autoplay autoplayTimeout={2} onIndexChanged={turned}>
      {pages(...names)}
    </BannerSwiper>
  );
  const {rerender, unmount} = render(draw(['一', '二', '三']));
  screen.getByText('一');
  // `autoplayTimeout` is in seconds: 2000 ms make one turn.
  await settle(2000);
  screen.getByText('二');
  expect(screen.queryByText('一')).toBeNull();
  // Three more turns: to the last page, round to the first and on to the second, hence 2, 0, 1
  // after the first report of 1.
  await settle(6000);
  expect(turned.mock.calls).toEqual([[1], [2], [0], [1]]);
  // The only page left takes the place of the second.
  rerender(draw(['一']));
  // Long enough for four turns, yet only the move to page 0 is reported.
  await settle(9000);
  expect(turned.mock.calls.slice(4)).toEqual([[0]]);
  rerender(draw(['一', '二']));
  await settle(2000);
  // Counted after the turning has started again, so that a timer left behind by `unmount` would
  // show.
  const told = turned.mock.calls.length;
  unmount();
  await settle(9000);
  expect(turned).toHaveBeenCalledTimes(told);
});

test('pages with an end stop there, also when there are fewer of them', () => {
  const carousel = createRef<Carousel>();
  const draw = (...names: string[]) => (
    <Carousel ref={carousel} endless={false}>
      {pages(...names)}
    </Carousel>
  );
  const {rerender} = render(draw('一', '二', '三'));
  // Neither end wraps round: a step back from the first page stays there, as does a step on from
  // the third below.
  act(() => carousel.current!.turn(-1));
  screen.getByText('一');
  act(() => carousel.current!.goTo(2));
  act(() => carousel.current!.turn());
  screen.getByText('三');
  // The page on show no longer exists, so the last one left takes its place.
  rerender(draw('一', '二'));
  screen.getByText('二');
});

test('a count within a sentence goes on while the screen is drawn again, and reports once', async () => {
  const over = jest.fn();
  const draw = (seconds: number) => <LabeledText data={seconds} frontText="还剩" callback={over} />;
  const {rerender} = render(draw(90));
  await settle(60_000);
  // The same 90 seconds do not start the count again: after 60 of them 30 are left.
  rerender(draw(90));
  screen.getByText('00:00:30');
  // Goes ten seconds past the end, to show that the report is not repeated.
  await settle(40_000);
  expect(over).toHaveBeenCalledTimes(1);
  // A count that begins at 0 has nothing to end and reports nothing.
  rerender(draw(0));
  await settle(2000);
  expect(over).toHaveBeenCalledTimes(1);
});

test('a code can be asked for again after a minute, or once the count is stopped', async () => {
  const button = createRef<SmsCodeButton>();
  // `sent` starts the count at once, as a screen would do after its request has succeeded.
  const [sent, over] = [jest.fn((start: () => void) => start()), jest.fn()];
  render(<SmsCodeButton ref={button} onPress={sent} onEnd={over} />);
  press('获取验证码');
  await settle(10_000);
  // After ten of the sixty seconds the button shows the rest, and a press on it does not ask for
  // another code.
  press('50秒后重发');
  expect(sent).toHaveBeenCalledTimes(1);
  await settle(50_000);
  press('获取验证码');
  // Stopping early counts as an end too: `over` is called once for the full minute and once here.
  act(() => button.current!.stop());
  screen.getByText('获取验证码');
  expect([sent.mock.calls.length, over.mock.calls.length]).toEqual([2, 2]);
});

test('one choice changes when another is tapped, several come in the order of the options', () => {
  const [one, several] = [jest.fn(), jest.fn()];
  render(
    <>
      <Chips options={['今日', '昨日']} value="今日" onChange={one} />
      <Chips options={['玫瑰', '百合', '绣球']} value={['绣球', '百合']} onChange={several} />
    </>,
  );
  for (const text of ['今日', '昨日', '玫瑰', '百合']) press(text);
  // A tap on the option already chosen reports nothing.
  expect(one.mock.calls).toEqual([['昨日']]);
  // Both taps start from the unchanged value of 绣球 and 百合. The first adds 玫瑰 and puts all three in
  // the order of the options; the second takes 百合 away.
  expect(several.mock.calls).toEqual([[['玫瑰', '百合', '绣球']], [['绣球']]]);
});

test('a count above what can be typed is counted on and back, and stays when its field is left', () => {
  const counts: number[] = [];
  render(<Stepper value={12000} onChange={count => counts.push(count)} />);
  fireEvent.press(screen.getByLabelText('减少数量'));
  fireEvent.press(screen.getByLabelText('增加数量'));
  fireEvent(screen.getByLabelText('数量'), 'blur');
  // Minus and plus both count from 12000, since the prop stays as it is, and leaving the field
  // reports that number uncut.
  expect(counts).toEqual([11999, 12001, 12000]);
});

test('an amount keeps what an amount can hold', () => {
  const typed = jest.fn();
  const {rerender} = render(<MoneyInput value={undefined} placeholder="报价" onChangeText={typed} />);
  // Leaving an empty field reports nothing, so the first call comes from the typing below.
  fireEvent(screen.getByPlaceholderText('报价'), 'blur');
  fireEvent.changeText(screen.getByPlaceholderText('报价'), '012.345元');
  rerender(<MoneyInput value="12." placeholder="报价" onChangeText={typed} />);
  fireEvent(screen.getByPlaceholderText('报价'), 'blur');
  rerender(<MoneyInput whole value="" placeholder="报价" onChangeText={typed} />);
  fireEvent.changeText(screen.getByPlaceholderText('报价'), '08.5');
  // From '012.345元' the leading zero, the third decimal and the unit are dropped; a trailing point
  // goes when the field is left; with `whole` everything from the point on goes, so '08.5' becomes
  // '8'.
  expect(typed.mock.calls).toEqual([['12.34'], ['12'], ['8']]);
});

test('a chart is drawn, and drawn anew with other data', async () => {
  const option = (days: string[]): ChartOption => ({
    animation: false,
    xAxis: {type: 'category', data: days},
    yAxis: {type: 'value'},
    series: [{type: 'line', data: [3, 5]}],
  });
  const {rerender} = render(<ChartView width={300} height={180} option={option(['05-01', '05-02'])} />);
  // The drawing may come after the render, so the whole tree is searched as text until the label
  // turns up.
  const shows = (text: string) => waitFor(() => expect(JSON.stringify(screen.toJSON())).toContain(text));
  await shows('05-02');
  rerender(<ChartView width={300} height={180} option={option(['06-01', '06-02'])} />);
  await shows('06-02');
});

test.each([false, true])('the course of a figure has its values at the side, with their unit: %s', async isMarked => {
  // One value is a number and the other a string; both have to count for the axis.
  const points = [
    {date: '05-01', value: 0},
    {date: '05-02', value: '400'},
  ];
  render(<LineChart points={points} title="订单总额" unit="元" isMarked={isMarked} />);
  // 300 is no value of the data, so it can only be a label of the axis between 0 and 400.
  await waitFor(() => expect(JSON.stringify(screen.toJSON())).toContain(isMarked ? '"300 元"' : '"300"'));
});

test('an article shows its text, never its scripts, and opens its links', async () => {
  // The script tag has capitals and a space before its closing bracket, and the style tag is never
  // closed; the contents of both must still stay out of the text.
  const html = '<p>醒花四小时</p><SCRIPT>steal()</SCRIPT ><p><a href="https://a.example/x">养护指南</a></p><style>p{}';
  const app = await openComponent(() => <HtmlArticle html={html} />);
  screen.getByText('醒花四小时');
  expect(screen.queryByText(/steal|p\{/)).toBeNull();
  await app.press('养护指南');
  // The link opens inside the app: its address arrives as a parameter of the route on top.
  expect(topRoute()?.params).toMatchObject({url: 'https://a.example/x'});
});
