/*
 * Drives the document reader's bridge and the form helpers on top of it against a simulated phone.
 * The bridge is one shared object with a count of listening forms and a single waiting callback,
 * so a test that adds a listener has to release it again. Results come back as events, sent by
 * `answer` or by the simulated host.
 */
import {NativeModules} from 'react-native';
import {host} from '../../standin/host';
import {BaiDuOcrEmitter, emit} from '../host/events';
import type {OcrResult} from '../host/HostApi';
import {OcrModuleBridge, prepareReader, readDocument, UserAuthOCRModel, UserAuthOCRType} from './ocr';

const settled = () => new Promise(resolve => setTimeout(resolve, 20));
const answer = (result: OcrResult) => emit(BaiDuOcrEmitter, result);

afterEach(() => host.reset());

test('the newest request gets one answer, and nobody hears one after the last form has closed', () => {
  const told: unknown[] = [];
  // Keeps the module silent, so that only `answer` produces results here.
  const asked = jest.spyOn(NativeModules.BaiDuOcrModule, 'callOcr').mockImplementation(() => {});
  const tell = (who: string) => (result: object) => told.push([who, result]);
  UserAuthOCRModel.addListener();
  UserAuthOCRModel.ocr(undefined, tell('first'));
  OcrModuleBridge.ocr('', tell('second'));
  expect(asked.mock.calls).toEqual([['CARD_FRONT'], ['']]);
  // The second request has replaced the waiting callback and this answer uses it up, so `{error:
  // 1}` finds nobody.
  answer({error: 0});
  answer({error: 1});
  expect(told).toEqual([['second', {error: 0}]]);

  // A form above the first one comes and goes.
  UserAuthOCRModel.addListener();
  // The count went 1, 2 and is 1 again, so the subscription stays for the form below.
  UserAuthOCRModel.deallocListener();
  UserAuthOCRModel.ocr('CARD_BACK', tell('below'));
  answer({error: 2});
  UserAuthOCRModel.ocr('CARD_BACK', tell('closed'));
  // At 0 the waiting callback goes along with the subscription; otherwise `{error: 4}` would reach
  // 'closed' through the new listener.
  UserAuthOCRModel.deallocListener();
  answer({error: 3});
  UserAuthOCRModel.addListener();
  answer({error: 4});
  UserAuthOCRModel.deallocListener();
  expect(told.slice(1)).toEqual([['below', {error: 2}]]);
  asked.mockRestore();
});

test('a form reads a document once camera and album are allowed', async () => {
  const ends: (() => void)[] = [];
  prepareReader({atEnd: end => ends.push(end)});
  const done = jest.fn();
  host.outcomes.document = {error: 0, name: '林知夏', num: '330106199003074321'};
  host.outcomes.permission = {1: true, 2: false};
  await readDocument(UserAuthOCRType.cardFront, done);
  // `readDocument` resolves without waiting for the reader, so a late result needs time to show
  // up.
  await settled();
  expect(done).not.toHaveBeenCalled();
  host.outcomes.permission = {1: true, 2: true};
  await readDocument(UserAuthOCRType.cardFront, done);
  await settled();
  expect(done.mock.calls).toEqual([[host.outcomes.document]]);
  // Runs what the form left for its closing, which brings the shared count back to 0.
  for (const end of ends) end();
});

test('a host without a reader is left alone', () => {
  const module = jest.replaceProperty(NativeModules, 'BaiDuOcrModule', undefined);
  expect(() => OcrModuleBridge.callQRCode(() => {})).not.toThrow();
  expect(() => UserAuthOCRModel.register('id', 'secret')).not.toThrow();
  module.restore();
});
