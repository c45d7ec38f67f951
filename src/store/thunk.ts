import type {ThunkAction, UnknownAction} from '@reduxjs/toolkit';
import type {Params} from '../api/APIHelper';
import {type AskOptions, ask} from '../api/ask';
import type {Row} from '../util';
import type {RootState} from './index';

/** A load: started by `dispatch`, ends when its field is filled or the question failed. */
export type Load = ThunkAction<Promise<void>, RootState, unknown, UnknownAction>;

/** Asks and stores the answer's `data`; a failed question leaves the field as it is. */
export const load =
  <T = Row>(
    path: string,
    params: Params | (() => Params),
    store: (data: T) => UnknownAction,
    options?: AskOptions,
  ): Load =>
  async dispatch => {
    const answer = await ask<T>(path, typeof params === 'function' ? params() : params, options);
    if (answer.ok) dispatch(store(answer.data ?? ({} as T)));
  };
