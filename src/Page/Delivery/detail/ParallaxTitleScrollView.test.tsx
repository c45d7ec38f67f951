/*
 * Drives the sheet's touch handlers directly with hand-made touch histories and checks where it
 * comes to rest. `finger` builds the event, `drag` plays one gesture in the order in which React
 * Native asks and grants, and `top` reads the position from the rendered transform. The steps
 * build on each other: each starts from the state the last one left.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {createRef} from 'react';
import {StyleSheet, Text} from 'react-native';
import {openComponent} from '../../../../test/openApp';
import * as s from '../../../style';
import {ParallaxTitleScrollView} from './ParallaxTitleScrollView';

/** One finger that began at 0 and has moved down by `dy`; `time` in milliseconds. */
const finger = (dy: number, time: number) => ({
  nativeEvent: {touches: [{}]},
  touchHistory: {
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: time,
    touchBank: [
      {
        touchActive: true,
        startPageX: 0,
        startPageY: 0,
        startTimeStamp: 1,
        previousPageX: 0,
        previousPageY: 0,
        previousTimeStamp: 1,
        currentPageX: 0,
        currentPageY: dy,
        currentTimeStamp: time,
      },
    ],
  },
  persist() {},
});

test('a sheet follows the finger and knows when it is meant', async () => {
  const sheet = createRef<ParallaxTitleScrollView>();
  const app = await openComponent(() => (
    <ParallaxTitleScrollView ref={sheet} headerHeight={88} teaserHeight={300} title="配送详情">
      <Text>内容</Text>
    </ParallaxTitleScrollView>
  ));
  const view = app.screen.getByLabelText('展开详情');
  const top = () => StyleSheet.flatten(view.props.style).transform[0].translateY;
  // Open, the sheet rests `headerHeight` below the top; closed, `teaserHeight` of it shows.
  const [open, closed] = [88, s.SCREEN_HEIGHT - 300];
  /** Whether the sheet takes the finger, and where it comes to rest. */
  async function drag(dy: number, milliseconds = 400) {
    // The capturing question comes before the bubbling one; its answer is not used here.
    view.props.onStartShouldSetResponderCapture(finger(0, 1));
    const begins = view.props.onStartShouldSetResponder(finger(0, 1));
    // Refused at the start and on the move, the touch stays with the content and nothing is
    // granted.
    if (!begins && !view.props.onMoveShouldSetResponderCapture(finger(dy, milliseconds))) return 'content';
    await act(async () => {
      view.props.onResponderGrant(finger(0, 1));
      if (dy) view.props.onResponderMove(finger(dy, milliseconds + 1));
      view.props.onResponderRelease(finger(dy, milliseconds + 1));
    });
    // Longer than the 0.4 seconds the sheet takes to move.
    await app.wait(0.5);
    return top();
  }
  const scroll = (y: number) =>
    act(async () => void fireEvent.scroll(app.screen.getByText('内容'), {nativeEvent: {contentOffset: {x: 0, y}}}));

  expect([top(), sheet.current?._isOpen()]).toEqual([closed, false]);
  // 40 is below the pull of 50 and springs back; the 60 after it opens.
  expect(await drag(-40)).toBe(closed);
  expect(await drag(-60)).toBe(open);
  expect(sheet.current?._isOpen()).toBe(true);
  // Open, taps and upward drags are the content's.
  expect(await drag(0)).toBe('content');
  expect(await drag(-80)).toBe('content');
  expect(await drag(40)).toBe(open);
  // Less than a tap's 4, yet the open sheet stays open.
  expect(await drag(2)).toBe(open);
  // The title fades in from 36 to 96, so 66 gives (66 - 36) / 60 = 0.5.
  await scroll(66);
  expect(StyleSheet.flatten(app.screen.getByText('配送详情').props.style).opacity).toBe(0.5);
  // Scrolled content keeps a slow drag: 80 in 400 ms is 0.2, below 0.75. The next one has 200 in
  // 100 ms, which is 2.
  expect(await drag(80)).toBe('content');
  // A fling closes it from anywhere.
  expect(await drag(200, 100)).toBe(closed);
  expect(await drag(0)).toBe(open);
});
