import type {HostApi} from '../../src/host/HostApi';
import {chatOperations} from './chat';
import {feedbackOperations} from './feedback';
import {mediaOperations} from './media';
import {paymentOperations} from './payment';
import {permissionOperations} from './permissions';
import {phoneOperations} from './phone';
import {pickerOperations} from './pickers';
import {placeOperations} from './places';
import {pushOperations} from './pushes';
import {loginOperations} from './session';
import {sharingOperations} from './sharing';
import {requestLogOperations} from './transport';
import {verificationOperations} from './verification';

/** The module that screens call most. */
export const nativeApi: HostApi = {
  ...loginOperations,
  ...feedbackOperations,
  ...phoneOperations,
  ...permissionOperations,
  ...pickerOperations,
  ...mediaOperations,
  ...placeOperations,
  ...paymentOperations,
  ...sharingOperations,
  ...chatOperations,
  ...verificationOperations,
  ...pushOperations,
  ...requestLogOperations,
};
