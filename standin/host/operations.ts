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

/** These answer by promise; all others return nothing and answer through their callback or an event. */
const promises = new Set<string>([
  'encryption',
  'getDeviceManufacturer',
  'isHyperOs',
  'isHarmonyOs',
  'getHarmonyVersion',
  'getPointsDistance',
  'detectBarcodeFromImage',
  'getTimList',
  'markChatRead',
  'setChatTop',
  'deleteChat',
] satisfies (keyof HostApi)[]);

type Operation = (...given: unknown[]) => unknown;

/** The module as the app sees it. An operation that nobody built says so, instead of doing nothing. */
export const nativeApi = new Proxy(operations, {
  get(built, name) {
    const operation = built[name as keyof HostApi] as Operation | undefined;
    if (typeof name === 'symbol' || name === 'then' || name === 'toJSON' || promises.has(name)) return operation;
    return (...given: unknown[]) => {
      if (operation) return void operation(...given);
      console.warn(`The stand-in host has no operation ${name}`);
      showToast(`手机功能 ${name} 尚未实现`);
    };
  },
});
