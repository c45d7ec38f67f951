/*
 * Joins the parts of the money subject into the one object that the platform runs. The paid tables
 * are merged by the kind given to openPayment, such as 'raise' or 'deposit', so a kind used twice
 * would lose its earlier entry.
 */
import type {Subject} from '../subject';
import {cashierHandlers, codePaid} from './cashier';
import {depositHandlers, depositPaid} from './depositRequests';
import {movementHandlers} from './movements';
import {orderPaid, payHandlers} from './pay';
import type {PurseRecords} from './purseRecords';
import {seedPurse} from './purseSeed';
import {rechargeClock, rechargeDecisions, rechargeHandlers, rechargePaid} from './recharge';
import type {MoneyRecords} from './records';
import {seedMoney} from './seed';
import {withdrawalClock, withdrawalDecisions, withdrawalHandlers} from './withdrawal';

/** Balances, deposits, cards and payments. */
export const money: Subject<MoneyRecords & PurseRecords> = {
  seed(start, {orders}) {
    // Comes first, since seedPurse builds on the movements made here.
    const money = seedMoney(start, orders);
    return {...money, ...seedPurse(start, money.movements)};
  },
  handlers: [payHandlers, rechargeHandlers, movementHandlers, depositHandlers, withdrawalHandlers, cashierHandlers],
  clocks: [rechargeClock, withdrawalClock],
  paid: {...orderPaid, ...rechargePaid, ...depositPaid, ...codePaid},
  decisions: {...rechargeDecisions, ...withdrawalDecisions},
};
