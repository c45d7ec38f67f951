import type {Subject} from '../subject';
import {codeHandlers} from './codes';
import {firstLoads} from './others';
import {appHandlers} from './requests';

/** What the app itself needs. */
export const app: Subject = {
  handlers: [firstLoads, appHandlers, codeHandlers],
};
