import type {ThunkAction, UnknownAction} from '@reduxjs/toolkit';
import {type AskOptions, ask} from '../api/ask';
import type {CameFrom, PathName, SentTo} from '../api/contract';
import type {RootState} from './index';

/** A load: started by `dispatch`, ends when its field is filled or the request failed. */
export type Load = ThunkAction<Promise<void>, RootState, unknown, UnknownAction>;

/** Asks and stores the answer's `data`; after a failure the field stays as it is. */
export const load =
  <P extends PathName>(
    path: P,
    params: SentTo<P> | (() => SentTo<P>),
    store: (data: CameFrom<P>) => UnknownAction | Load,
    options?: AskOptions,
  ): Load =>
  async dispatch => {
    const sent = typeof params === 'function' ? (params as () => SentTo<P>)() : params;
    const answer = await ask<P>(path, ...([sent, options] as never));
    if (answer.ok) await dispatch(store(answer.data ?? ({} as CameFrom<P>)) as Load);
  };
