/*
 * Renders the credit warning and the expiry reminder by themselves, opens them through their refs
 * as HomePopups does, and checks the sentences they show and what the tick stores.
 */
import {act, cleanup, fireEvent, render, screen} from '@testing-library/react-native';
import {createRef} from 'react';
import {LocalStorage} from '../../../../host/LocalStorage';
import {AbsentReminderStoreOutTimeModal} from '../../../../host/storageKeys';
import {HomeCreditPointModal} from './HomeCreditPointModal';
import {StoreOutTimeModal} from './StoreOutTimeModal';

jest.useFakeTimers();
// What a test leaves open goes before the next one begins.
afterEach(() => {
  cleanup();
  // The clock is faked, so timers still pending after the unmount run only when it is moved on by
  // hand.
  jest.advanceTimersByTime(1000);
});

// Differing minimums, 60 and 70, reveal which score was picked. The first row has more refund
// warnings; the second is a tie, which must fall to the deal score.
test.each([
  [
    {refund_punish_num: 3, deal_punish_num: 1, refund_min_point: 60, deal_min_point: 70},
    '您的售后纠纷分持续低于60分！',
    3,
  ],
  [
    {refund_punish_num: 2, deal_punish_num: 2, refund_min_point: 60, deal_min_point: 70},
    '您的交易履约分持续低于70分！',
    2,
  ],
])('the credit warning names the score with more warnings', (record, text, warnings) => {
  const modal = createRef<HomeCreditPointModal>();
  render(<HomeCreditPointModal ref={modal} />);
  act(() => modal.current!._show({...record, max_punish_num: 5, ban_days: 7}));
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.getByText(new RegExp(`次后\\(已警告${warnings}次\\)仍不达标`))).toBeTruthy();
});

test('the expiry reminder counts both kinds, and is silenced and taken back by its tick', async () => {
  const modal = createRef<StoreOutTimeModal>();
  render(<StoreOutTimeModal ref={modal} />);
  act(() => modal.current!._show({stores: '团购', expire_count: 2, soon_expire_count: 1}));
  expect(screen.getByText(/^您绑定的团购店铺：已过期2个，即将过期1个。/)).toBeTruthy();
  // The async act lets the storage write that the tick starts settle before the next line reads it
  // back.
  const tick = () => act(async () => void fireEvent.press(screen.getByText('不再提醒')));
  await tick();
  expect(await LocalStorage.get(AbsentReminderStoreOutTimeModal)).toBe(true);
  await tick();
  expect(await LocalStorage.get(AbsentReminderStoreOutTimeModal)).toBe(false);
});
