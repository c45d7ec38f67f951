import {NativeEventEmitter, NativeModules} from 'react-native';
import {addListener, BaiDuOcrEmitter} from '../host/events';
import {AppPMType, type OcrResult} from '../host/HostApi';
import {HostOcr} from '../host/HostModules';
import {getAppConfigCachePromise} from '../navigation';
import {isIOS} from '../style/sizes';
import {requestPermission} from './permissions';
import {BAIDU_CLIENT_ID, BAIDU_CLIENT_SECRET} from './settings';

/** Documents that the phone's reader knows. */
export const UserAuthOCRType = {
  cardFront: 'CARD_FRONT',
  cardBackground: 'CARD_BACK',
  /** Business licence. */
  seller: 'BUSINESS_LICENSE',
  handcardFront: 'handcardFront',
  handcardbg: 'handcardbg',
  bankCard: 'CAMERA',
} as const;
export type UserAuthOCRType = (typeof UserAuthOCRType)[keyof typeof UserAuthOCRType];

type Done = (result: OcrResult) => void;

/** The way to the phone's reader. It answers by an event; the newest request gets the next answer. */
class OcrBridge {
  private baiduCallBack?: Done;
  private subscription?: {remove(): void};
  /** Forms that listen: one may lie above another. */
  private listening = 0;

  // Hosts without a reader lack the module.
  init = (id: string, secret: string, cb: (ok: boolean) => void): void => HostOcr.initOcr?.(id, secret, cb);
  ocr = (type: string | undefined, cb: Done): void => this.wait(cb, () => HostOcr.callOcr?.(type || ''));
  callCamera = (cb: Done): void => this.wait(cb, () => HostOcr.callCamera?.());
  callAlbum = (cb: Done): void => this.wait(cb, () => HostOcr.callAlbum?.());
  callQRCode = (cb: Done): void => this.wait(cb, () => HostOcr.callQRCode?.());
  createQRCode = (text: string, cb: Done): void => this.wait(cb, () => HostOcr.createQRCode?.(text));

  private wait(cb: Done, ask: () => void) {
    this.baiduCallBack = cb;
    ask();
  }
  private answered = (result: OcrResult) => {
    // What was read is the member's own business and stays out of the log.
    console.log(BaiDuOcrEmitter, result?.error);
    const done = this.baiduCallBack;
    this.baiduCallBack = undefined;
    // Nothing in it: the member has closed the reader.
    if (result && Object.keys(result).length) done?.(result);
  };

  addListener = (): void => {
    this.listening++;
    const module = NativeModules.BaiDuOcrModule;
    this.subscription ??=
      isIOS() && module
        ? new NativeEventEmitter(module).addListener(BaiDuOcrEmitter, this.answered)
        : addListener(BaiDuOcrEmitter, this.answered);
  };
  removeListener = (): void => {
    this.listening = Math.max(0, this.listening - 1);
    if (this.listening) return;
    this.subscription?.remove();
    this.subscription = undefined;
    this.baiduCallBack = undefined;
  };

  /** Asks for camera and storage; true once the member has been asked, whatever was granted. */
  requestAndroidPermissions = async (): Promise<boolean> => {
    if (isIOS()) return true;
    try {
      await requestPermission(AppPMType.CAMERA);
      await requestPermission(AppPMType.ALBUM);
      return true;
    } catch {
      return false;
    }
  };
}

export const OcrModuleBridge = new OcrBridge();

/** How forms have documents read. */
export const UserAuthOCRModel = {
  addListener: OcrModuleBridge.addListener,
  deallocListener: OcrModuleBridge.removeListener,
  register: (id: string, secret: string, cb?: (ok: boolean) => void): void =>
    OcrModuleBridge.init(id, secret, ok => cb?.(ok)),
  ocr: (type: UserAuthOCRType | undefined, cb: Done): void =>
    OcrModuleBridge.ocr(type ?? UserAuthOCRType.cardFront, cb),
};

/** Makes the reader ready when a form opens, and lets go of it when the form closes. */
export function prepareReader(form: {atEnd(end: () => void): unknown}): void {
  UserAuthOCRModel.addListener();
  form.atEnd(UserAuthOCRModel.deallocListener);
  void getAppConfigCachePromise().then(({bd_client_id, bd_client_secret}) => {
    const own = bd_client_id && bd_client_secret;
    UserAuthOCRModel.register(own ? bd_client_id : BAIDU_CLIENT_ID, own ? bd_client_secret : BAIDU_CLIENT_SECRET);
  });
}

/** Asks for camera and album, then reads a document; nothing comes of it when one of them is refused. */
export async function readDocument(type: UserAuthOCRType, done: Done): Promise<void> {
  if ((await requestPermission(AppPMType.CAMERA)) && (await requestPermission(AppPMType.ALBUM)))
    UserAuthOCRModel.ocr(type, done);
}
