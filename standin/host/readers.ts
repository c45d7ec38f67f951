/*
 * Stands in for the phone's document reader, code scanner, courier track and credential store.
 * What was "read" is either preset in `outcomes` or chosen by the person at the screen in a sheet.
 * The reader's methods do not return what they read: it goes out through `report` as a
 * BaiDuOcrEmitter event, so the app has to listen for that. The secrets are one record, replaced
 * as a whole at each change.
 */
import {BaiDuOcrEmitter, emit} from '../../src/host/events';
import type {HostOcrApi, HostSecretsApi, HostTraceApi} from '../../src/host/HostApi';
import {idCardSign} from '../../src/util';
import {platform} from '../platform';
import {album} from './album';
import {later} from './later';
import {pickFromAlbum} from './media';
import {outcomes} from './outcomes';
import {currentLogin} from './session';
import {codeSheet} from './sheets/CodeSheet';
import {events} from './signal';
import {kept} from './storage';
import {ask} from './surfaces';

const report = (result: Record<string, unknown>) => later(() => emit(BaiDuOcrEmitter, result));
/**
 * Carries an error code, while LEFT has no fields at all, so a listener can tell a failed reading
 * from a closed sheet.
 */
const FAILED = {error: -1};
/** The member has closed the reader. */
const LEFT = {};

type Fields = Record<string, unknown>;
interface Paper {
  name: string;
  picture: string;
  fields: Fields;
  /** Another one that may lie before the camera. */
  other?: {label: string; fields: Fields};
}
const STRANGER = '沈清和';
/** What stands on the documents of whoever is logged in, by the kind the app asks for. */
function documents(): Record<string, Paper> {
  const id = currentLogin()?.member_id ?? '';
  const member = platform.world.members.find(({member_id}) => member_id === id);
  const name = member?.truename || '林知夏';
  // Seventeen digits, to which idCardSign adds the last place. The day comes from the member id:
  // 10001 % 28 = 5 gives '05'. A remainder of 0, as for a visitor without an id, becomes 7,
  // because there is no day 00.
  const digits = `330106199003${String(Number(id) % 28 || 7).padStart(2, '0')}432`;
  const num = digits + idCardSign(digits);
  // The id is padded to seven places, so 10001 gives '0010001' and the whole code has 18
  // characters.
  const socialCreditCode = `91330106MA2${String(id || 10001).padStart(7, '0')}`;
  // Year, month and day without separators, ten years ahead of the clock: in 2030 this is
  // 20400630. A fixed date would run out one day.
  const until = `${new Date().getFullYear() + 10}0630`;
  const front = {
    name: '身份证人像面',
    picture: '身份证',
    fields: {name, num},
    other: {label: '别人的证件', fields: {name: STRANGER, num}},
  };
  const back = {
    name: '身份证国徽面',
    picture: '身份证',
    fields: {expiryDate: until},
    other: {label: '证件已过期', fields: {expiryDate: '20200630'}},
  };
  return {
    CARD_FRONT: front,
    handcardFront: front,
    CARD_BACK: back,
    handcardbg: back,
    BUSINESS_LICENSE: {
      name: '营业执照',
      picture: '营业执照',
      fields: {principal: name, socialCreditCode},
      other: {label: '别人的证件', fields: {principal: STRANGER, socialCreditCode}},
    },
    CAMERA: {name: '银行卡', picture: '身份证', fields: {bankCardNumber: '6222021202041234567', bankName: '工商银行'}},
  };
}

async function readDocument(type: string) {
  // A preset result goes out as it is: no sheet opens and no filePath is added.
  if (outcomes.document) return report(outcomes.document);
  // An empty kind and an unknown one both end at the front of the identity card.
  const {name, picture, fields, other} = documents()[type || 'CARD_FRONT'] ?? documents().CARD_FRONT;
  // The picture is found by its album name; without a match the path is empty and the reading
  // still counts as a success.
  const filePath = album().find(item => item.name === picture)?.url ?? '';
  const read = (fields: Fields) => ({error: 0, filePath, ...fields});
  const found = await ask<Fields>({
    title: `识别${name}`,
    text: '手机会打开相机，自动读出证件上的文字。',
    choices: [
      {label: '识别成功', value: read(fields), main: true},
      ...(other ? [{label: other.label, value: read(other.fields)}] : []),
      {label: '识别失败', value: FAILED},
    ],
    closed: LEFT,
  });
  report(found);
}
async function readPhoto() {
  const [photo] = await pickFromAlbum(1);
  report(photo ? {error: 0, filePath: photo.url} : LEFT);
}

export const ocr: HostOcrApi = {
  ...events,
  initOcr: (_id, _secret, done) => later(() => done(true)),
  callOcr: type => void readDocument(type),
  callCamera: () => void readPhoto(),
  callAlbum: () => void readPhoto(),
  async callQRCode() {
    // With `??` a preset empty code is an answer too: no sheet opens, and the app hears LEFT.
    const text = outcomes.code ?? (await ask(codeSheet('扫一扫')));
    report(text ? {error: 0, text} : LEFT);
  },
  createQRCode: text => report({error: 0, text}),
};

/** The courier's track: the platform works out the positions, the phone only says that it records. */
export const trace: HostTraceApi = {
  async startTrace(entity) {
    console.log('Courier track started', entity);
    return {status: true, message: ''};
  },
  stopTrace: async () => ({status: true, message: ''}),
};

// A browser has no credential store; these are logins of a made-up world.
const secretStore = kept<Record<string, string>>('secrets', {});
export const secrets: HostSecretsApi = {
  async save(key, secret) {
    secretStore.set({...secretStore.get(), [key]: secret});
  },
  read: async key => secretStore.get()[key] ?? null,
  async remove(key) {
    // Leaves the key out of a copy, so removing a key that was never saved changes nothing.
    const {[key]: _, ...rest} = secretStore.get();
    secretStore.set(rest);
  },
};
