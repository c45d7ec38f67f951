/*
 * Joins the growth handlers, the sign-up clock and the sign-up decision into one subject, and
 * seeds its records: gifts and sign-ups start empty, while sign-ins and trades come from their own
 * seeds.
 */
import type {Subject} from '../subject';
import {checkUpHandlers} from './checkUp';
import {newcomerHandlers} from './newcomers';
import {rankingHandlers} from './ranking';
import type {GrowthRecords} from './records';
import {seedSignIns, signInHandlers} from './signIns';
import {decideSignUp, signUpClock, signUpHandlers} from './signUps';
import {seedTrades} from './trades';

/** What brings a shop on: its first steps, its place among the others. */
export const growth: Subject<GrowthRecords> = {
  seed: start => ({gifts: [], sign_ups: [], sign_ins: seedSignIns(), trades: seedTrades(start)}),
  handlers: [newcomerHandlers, rankingHandlers, checkUpHandlers, signUpHandlers, signInHandlers],
  clocks: [signUpClock],
  decisions: {sign_up: decideSignUp},
};
