/*
 * Asks the platform from time to time what waits for the shop and shows the counts in a modal, or
 * on iOS in a screen of its own. The work is a chain of single timers: `_checkTimeoutOrder` reads
 * the settings and plans `check`, which either shows the reminder or plans the next round through
 * `again`. Closing the reminder continues the chain. `isStartCheckTimeoutOrder` keeps a second
 * chain from starting beside the first.
 */
import {createRef} from 'react';
import {ask} from '../api/ask';
import {isDialogUp} from '../Component/dialogTurn';
import {AppIsLogin, hasShop, ZQTabBarIndex, ZqUserType} from '../globals';
import {EventName_Reset_OrderTimeOutRemind} from '../host/events';
import {recall} from '../host/LocalStorage';
import {
  OrderTimeOutRemind_State,
  OrderTimeOutRemind_TodayNotRemind,
  SHOW_WAIT_INVOICE_COUNT_REMIND,
} from '../host/storageKeys';
import {PushToPage, topRoute} from '../navigation';
import {type OrderOutTimeData, OrderOutTimeModal} from '../Page/ReceivedOrders';
import {markToday, wasToday} from '../services/reminders';
import {leaveScreen, takeScreen} from '../services/takeScreen';
import {isIOS} from '../style/sizes';
import {isOn} from '../util';
import {WhileLoggedIn} from './WhileLoggedIn';

/**
 * Milliseconds, divided by 1000 where `after` is called: half a minute, 5 minutes and 30 minutes.
 */
const FIRST = 30000;
const SOON = 300000;
const LATER = 1800000;

/** The shop is looking at orders to take: nothing may cover them. */
const isTakingOrders = () => {
  const name = topRoute()?.name ?? '';
  return (
    name === 'WaitReceiveOrderDetailPage' ||
    name === 'WaitReceiveOrdersTabPage' ||
    (name === 'TabBarPage' && ZQTabBarIndex.current === 1 && ZqUserType === 'RECEIVE')
  );
};

/** Reminds a shop of orders and invoices that are getting late. */
export class OrderReminder extends WhileLoggedIn {
  private modal = createRef<OrderOutTimeModal>();
  /** A check is pending or the reminder is up. */
  private isStartCheckTimeoutOrder = false;
  private cancelCheck = () => {};
  private cancelSleep = () => {};
  /** The reminder is up. */
  private isUp = false;

  componentDidMount() {
    // Switching off raises the flag without a timer behind it, so further checks are refused until
    // `again` or `end` lowers it.
    this.listen(EventName_Reset_OrderTimeOutRemind, on => {
      if (on) return this.again(LATER);
      this.isStartCheckTimeoutOrder = true;
      this.cancelCheck();
    });
  }

  protected begin() {
    void this._checkTimeoutOrder();
  }
  protected end() {
    this.isStartCheckTimeoutOrder = false;
    this.cancelCheck();
    this.cancelSleep();
    this.leave();
    this.modal.current?.close();
  }

  private again = (delay: number) => {
    // Must come first, or `mayCheck` would refuse the new round.
    this.isStartCheckTimeoutOrder = false;
    void this._checkTimeoutOrder(delay);
  };

  async _checkTimeoutOrder(delay = FIRST): Promise<void> {
    if (!this.mayCheck()) return;
    this.cancelCheck();
    const [state, dismissed] = await this.latest(
      'settings',
      Promise.all([recall(OrderTimeOutRemind_State), wasToday(OrderTimeOutRemind_TodayNotRemind)]),
    );
    // Asked again, because a logout or another check may have come while the settings were read.
    if (!this.mayCheck()) return;
    if (!isOn(state ?? '1') || dismissed) {
      this.cancelSleep();
      // Looks at the settings again without asking the platform. If they allow it by then, the
      // request follows another 30 minutes later.
      this.cancelSleep = this.after(LATER / 1000, () => this.again(LATER));
      return;
    }
    this.isStartCheckTimeoutOrder = true;
    this.cancelCheck = this.after(delay / 1000, () => void this.check());
  }
  private mayCheck = () => AppIsLogin && !this.isStartCheckTimeoutOrder && hasShop();

  private async check() {
    const {ok, data} = await this.latest('counts', ask('seller_new_get_order_remind'));
    if (!ok || isTakingOrders()) return this.again(SOON);
    // Text becomes a number and a missing count 0: '2', 1 and undefined give 2, 1 and 0.
    const [send, arrive, invoice] = [data?.wait_send_count, data?.send_count, data?.wait_invoice_count].map(
      count => Number(count) || 0,
    );
    // Invoices alone remind once a day: 0, 0, 2 stays quiet the second time, while 0, 1, 2 still
    // shows.
    if (invoice > 0 && !send && !arrive && (await wasToday(SHOW_WAIT_INVOICE_COUNT_REMIND))) return this.again(LATER);
    if (Math.max(send, arrive, invoice) <= 0) return this.again(LATER);
    if (isDialogUp() || !(await takeScreen('isHaveModalShow'))) return this.again(SOON);
    this.isUp = true;
    // The member may have logged out while the screen was being taken, so it is given back at
    // once.
    if (!AppIsLogin) return this.leave();
    // Marked only here, so a reminder that was held back does not use up the day.
    if (invoice > 0) void markToday(SHOW_WAIT_INVOICE_COUNT_REMIND);
    this.show(data);
  }

  private show(data: OrderOutTimeData) {
    const callback = () => {
      this.leave();
      this.again(LATER);
    };
    // `isNotSingle`: the reminder opens also when the member opens another screen at the same moment. Otherwise its
    // `callback` would never run, and no reminder would come again.
    if (isIOS())
      PushToPage('OrderOutTimePage', {data, routeParam: topRoute()?.params ?? {}, callback, isNotSingle: true});
    else this.modal.current?._show(data, callback);
  }
  private leave() {
    // Other pop-ups take the same flag, so it is released only while this reminder holds it.
    if (this.isUp) leaveScreen('isHaveModalShow');
    this.isUp = false;
  }

  render() {
    return <OrderOutTimeModal ref={this.modal} />;
  }
}
