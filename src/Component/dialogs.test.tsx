/*
 * Drives the dialogs through their references and judges them by the texts on display and by the
 * callbacks that have run. Showings go through `act`. Taps on a button go through `press`, which
 * also moves the clock on before and after, and then `sees` and `lacks` tell what is left. The
 * clock is a fake one for the whole run, so a timer fires only when a helper or a test advances
 * it.
 */
import {act, cleanup, fireEvent, render, screen} from '@testing-library/react-native';
import {createRef} from 'react';
import {Text} from 'react-native';
import {ZQTabBarIndex} from '../globals';
import {EventName_AppDataRefreshListener, emit} from '../host/events';
import {handlerOnceTap} from '../navigation';
import {CommonAlertModal} from './CommonAlertModal';
import {ConfirmDialog} from './ConfirmDialog';
import {ConfirmModal} from './ConfirmModal';
import {PromptConfirmModal} from './PromptConfirmModal';

beforeAll(() => jest.useFakeTimers());
// What a test leaves open goes before the next one begins.
afterEach(() => {
  cleanup();
  // Unmounting comes first, then a second passes for the timers still pending. In `dialogTurn` a
  // closing that is not reported ends after 700 ms and the next waiting dialog follows 100 ms
  // later, so 1000 covers both. That module's sets outlive a test, and an unfinished closing could
  // hold back the next test's dialog.
  jest.advanceTimersByTime(1000);
});

/** On an iPhone a dialog takes its time to go. */
const goes = () => act(() => jest.advanceTimersByTime(400));
/** A tap, long enough after the one before. */
const press = (label: string) => {
  jest.advanceTimersByTime(1000);
  fireEvent.press(screen.getByText(label));
  goes();
};
/**
 * `getByText` throws when a text is missing and also when it stands there twice, so each text has
 * to be unique on the display.
 */
const sees = (...texts: string[]) => {
  for (const text of texts) screen.getByText(text);
};
/**
 * Compares the texts still found with an empty list, so a failure names those that should have
 * gone.
 */
const lacks = (...texts: string[]) => expect(texts.filter(text => screen.queryByText(text))).toEqual([]);

describe('CommonAlertModal', () => {
  const alert = createRef<CommonAlertModal>();
  // `act` lets the state change of `_show` reach the display before the next line looks at it.
  const show = (...args: Parameters<CommonAlertModal['_show']>) => act(() => alert.current!._show(...args));

  test('OK and cancel close first and then report, each showing to its own function', () => {
    const told: unknown[] = [];
    const isUp = () => alert.current!._getIsShowing();
    render(
      <CommonAlertModal
        ref={alert}
        contentText="确认删除？"
        okCallback={() => told.push('ok', isUp())}
        cancelCallback={() => told.push('cancel', isUp())}
      />,
    );
    expect(isUp()).toBe(false);
    show('', confirmed => told.push(confirmed));
    expect(isUp()).toBe(true);
    sees('温馨提示', '确认删除？');
    press('取消');
    lacks('确认删除？');
    show('确认下架？');
    press('确定');
    // The first `false` is the answer given to the showing's own function, which runs before the
    // property's callback. Each `false` after a name is `isUp()`, so the alert was closed already.
    // The second showing passes no function, and no `true` appears: the first one's function is
    // not kept.
    expect(told).toEqual([false, 'cancel', false, 'ok', false]);
  });

  test('an action may ask the next question with the same alert, and guard itself against double taps', () => {
    const sent = jest.fn();
    render(<CommonAlertModal ref={alert} />);
    // The second `_show` runs inside the answer to the first, so this works only if the closing of
    // the first does not take the second away.
    show('第一步', () => alert.current!._show('第二步', () => handlerOnceTap(sent)));
    press('确定');
    lacks('第一步');
    press('确定');
    lacks('第二步');
    expect(sent).toHaveBeenCalledTimes(1);
  });

  test('setters chain, hold for later showings, and give way to the property when emptied', () => {
    const [ok, cancel] = [jest.fn(), jest.fn()];
    render(<CommonAlertModal ref={alert} title="说明" okText="知道了" />);
    act(() =>
      alert
        .current!._setTitle('风控评级说明')
        ._setOkText('去设置')
        ._setCancelText('暂不')
        ._setOkClickListener(ok)
        ._setCancelClickListener(cancel)
        ._show('内容'),
    );
    sees('风控评级说明', '内容', '去设置', '暂不');
    press('暂不');
    show('又一条');
    sees('风控评级说明');
    press('去设置');
    // Both listeners were set once, before the first showing. One count comes from cancelling that
    // showing, the other from OK in the second, so they outlast a closing.
    expect([ok.mock.calls.length, cancel.mock.calls.length]).toEqual([1, 1]);
    act(() => alert.current!._setTitle('')._setOkText('')._show('第三条'));
    sees('说明', '知道了');
    lacks('风控评级说明', '去设置');
  });

  test('isNotHide leaves the closing to the screen, but cancel closes', () => {
    const check = jest.fn();
    render(
      <CommonAlertModal ref={alert} isNotHide okCallback={check}>
        <Text>支付密码</Text>
      </CommonAlertModal>,
    );
    show();
    press('确定');
    press('确定');
    // Two taps give two calls because the alert is still there for the second one.
    expect(check).toHaveBeenCalledTimes(2);
    sees('支付密码');
    press('取消');
    lacks('支付密码');
  });

  test('bound to a main tab it goes with the tab, without an answer, and does not come up on another one', () => {
    const [done, closed] = [jest.fn(), jest.fn()];
    // The current tab has to be set before showing. It is left at 0 afterwards, which does not
    // matter to the later tests, as they bind no alert to a tab.
    ZQTabBarIndex.current = 1;
    render(<CommonAlertModal ref={alert} showLimit tabIndex={1} closeCallBack={closed} />);
    show('新订单', done);
    act(() => emit(EventName_AppDataRefreshListener, {index: 1}));
    sees('新订单');
    ZQTabBarIndex.current = 0;
    act(() => emit(EventName_AppDataRefreshListener, {index: 0}));
    goes();
    lacks('新订单');
    show('新订单', done);
    lacks('新订单');
    // One call is for the alert closed by leaving the tab, the other for the showing refused on
    // tab 0. A screen thus hears of an end even when nothing came up.
    expect(closed).toHaveBeenCalledTimes(2);
    expect(done).not.toHaveBeenCalled();
  });

  test('a tap beside the card and the closing marks are no answer', () => {
    const [done, corner] = [jest.fn(), jest.fn()];
    render(
      <CommonAlertModal ref={alert} isClickEmptyHide showTopRightClose topRightCloseBack={corner} showBottomClose />,
    );
    // All three ways to close carry the same label, so they are told apart by position. Each
    // closes the alert, which is why it is shown again every round. Only one of them is the corner
    // mark, hence a single call of `corner`.
    for (const mark of [0, 1, 2]) {
      show('活动', done);
      jest.advanceTimersByTime(1000);
      fireEvent.press(screen.getAllByLabelText('关闭')[mark]);
      goes();
      lacks('活动');
    }
    expect(done).not.toHaveBeenCalled();
    expect(corner).toHaveBeenCalledTimes(1);
  });
});

test('ConfirmDialog keeps its first question until it is answered', () => {
  const told: string[] = [];
  const dialog = createRef<ConfirmDialog>();
  render(<ConfirmDialog ref={dialog} okAction={() => told.push('action')} />);
  act(() => {
    dialog
      .current!._setTitle('您尚未完成实名认证')
      ._setOkText('去实名认证')
      ._show('第一问', () => told.push('first'));
    dialog.current!._show('第二问', () => told.push('second'));
  });
  sees('您尚未完成实名认证', '第一问', '取消');
  press('去实名认证');
  // The second `_show` came while the first question was open and left no trace, neither its text
  // nor its function. The property's action runs before the function of the showing.
  expect(told).toEqual(['action', 'first']);
  act(() => dialog.current!._setOkText('')._show());
  sees('确定');
  lacks('第一问');
});

test('ConfirmModal takes every option anew, and stays open when asked to', () => {
  const [ok, cancel] = [jest.fn(), jest.fn()];
  const modal = createRef<ConfirmModal>();
  render(<ConfirmModal ref={modal} />);
  act(() =>
    modal.current!._show({title: '删除课程', desc: '无法恢复', okText: '确认', clickOkIsShow: true, callback: ok}),
  );
  press('确认');
  press('确认');
  expect(ok).toHaveBeenCalledTimes(2);
  act(() => modal.current!._show({desc: '请确认是否下架', cancelCallback: cancel}));
  lacks('删除课程');
  press('确定');
  lacks('请确认是否下架');
  // Still 2 after a third OK: neither the callback nor `clickOkIsShow` of the first showing
  // carries over to the next.
  expect(ok).toHaveBeenCalledTimes(2);
  act(() => modal.current!._show({desc: '请确认是否下架', cancelCallback: cancel}));
  press('取消');
  // The OK above did not count as a cancel, so the one call comes from this last tap.
  expect(cancel).toHaveBeenCalledTimes(1);
});

test('PromptConfirmModal goes on with OK only', () => {
  const [ok, listener] = [jest.fn(), jest.fn()];
  const prompt = createRef<PromptConfirmModal>();
  render(<PromptConfirmModal ref={prompt} cancelText="暂不" isShowTopIcon />);
  act(() =>
    prompt.current!._setTitle('提示')._setOkText('前往充值')._setOkClickListener(listener)._show('余额不足', ok),
  );
  press('暂不');
  lacks('余额不足');
  act(() => prompt.current!._show('余额不足', ok));
  press('前往充值');
  act(() => prompt.current!._show('余额不足'));
  press('前往充值');
  // Three showings, one cancelled and two confirmed, give one call each: cancelling reports to
  // neither, and the two do not both run at every OK.
  expect([ok.mock.calls.length, listener.mock.calls.length]).toEqual([1, 1]);
});
