/*
 * Tests toggleMark against a server that flips the mark with each request, so one request too many
 * would show in `isLiked`.
 */
import type {Answer} from '../api/ask';
import {toggleMark} from './toggleMark';

test('a like that arrived on a bad line is not taken back by the next taps', async () => {
  let isLiked = false;
  let isUp = false;
  const tap = async () => {
    const answer = await toggleMark(
      'praise_1',
      async () => {
        isLiked = !isLiked;
        return {ok: isUp, silent: !isUp, status: '1', msg: ''} as Answer<unknown>;
      },
      async () => (isUp ? isLiked : undefined),
    );
    return [answer?.ok, isLiked];
  };
  expect(await tap()).toEqual([false, true]);
  expect(await tap()).toEqual([false, true]);
  isUp = true;
  // `stands` now reads true, so the tap succeeds without sending again.
  expect(await tap()).toEqual([true, true]);
});
