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
import {showToast} from './surfaces';
import {requestLogOperations} from './transport';
import {verificationOperations} from './verification';

const operations: HostApi = {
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

/** An operation that nobody built says so, instead of doing nothing. */
export const nativeApi = new Proxy(operations, {
  get(built, name) {
    if (typeof name === 'symbol' || name in built || name === 'then' || name === 'toJSON')
      return built[name as keyof HostApi];
    return () => {
      console.warn(`The stand-in host has no operation ${name}`);
      showToast(`手机功能 ${name} 尚未实现`);
    };
  },
});
