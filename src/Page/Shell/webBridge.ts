/*
 * Carries messages between a web page and the app. Requests come in through `onMessage`, which
 * picks a handler from a table by name; answers go back as JavaScript statements that `tell` runs
 * in the page, often later, from a callback of the phone or of another screen. Both ways are held
 * to `isOwnPage`: requests by the sender's address, answers by the address on show at that moment.
 * The login goes its own way through `_userPuller` and `sendLogin`, where two flags keep the
 * one-time messages from being repeated.
 */
import {askAddress} from '../../api/ask';
import {AppLoginInfo, AppLoginInfoRawData, NK_IM_Info} from '../../globals';
import {
  Event_H5RefreshAppData,
  Event_ToPageInvoicingInProgress,
  EventName_Hc_SameCity_LocalChange,
  emit,
} from '../../host/events';
import {HostFiles} from '../../host/files';
import {NativeApi} from '../../host/NativeApi';
import {app_recharge_url} from '../../host/settings';
import {loadingToast, toast} from '../../host/toast';
import type {JumpData} from '../../model/jump';
import type {LoginInfo} from '../../model/login';
import type {ChosenPlace} from '../../model/place';
import {UserType} from '../../model/userType';
import {PushToPage} from '../../navigation';
import {pictureFile, takePhoto} from '../../services/media';
import {type AppPayment, payinfoIn} from '../../services/payment';
import {locatePhone} from '../../services/position';
import {toPage} from '../../services/toPage';
import {store} from '../../store';
import {updateNkUnreadMsg} from '../../store/messageCounts';
import {changeUserType} from '../../store/zqData';
import {fileName, type Row, readJson, scriptValue} from '../../util';
import {isOwnPage} from '../../webProjects';

/** What the bridge needs of the screen that shows the page. */
interface BridgeScreen {
  /** Address of the page on show. */
  address(): string;
  run(statement: string): void;
  onBack(): void;
  /** The kind of bar above the page. */
  barType(): string;
  /** The page stands inside a screen and cannot be closed. */
  isEmbedded(): boolean;
  /** Looks that a page may choose. */
  look(look: Row): void;
  showImages(images: {url: string}[], index: number): void;
  params: Row;
}
/**
 * The fields besides these are passed on to the page untouched by `photosChosen`.
 */
interface PickedItem {
  url: string;
  width?: number;
  height?: number;
  [field: string]: unknown;
}

/** A text between single quotes; nothing in it can end them. */
const quoted = (value: unknown) =>
  `'${scriptValue(String(value ?? ''))
    .slice(1, -1)
    .replace(/\\"/g, '"')
    .replace(/'/g, "\\'")}'`;
/**
 * Only null and undefined become empty. A 0 becomes '0', which a following `||` keeps.
 */
const text = (value: unknown) => (value === undefined || value === null ? '' : String(value));
const PNG = 'data:image/png;base64,';

/**
 * A failed conversion resolves to an empty text and does not reject, so the caller still has an
 * answer to send.
 */
const base64Of = (path: string) =>
  new Promise<string>(resolve =>
    NativeApi.imageToBase64(path, (ok, answer) => resolve(ok && answer ? `${PNG}${answer.data}` : '')),
  );

/** How a page of the platform and the app talk: what the app tells it, and what it may ask of the phone. */
export class WebBridge {
  /**
   * Set before the phone is asked for the login, so that it is there when `sendLogin` goes on to
   * `_sendEncryptStr`.
   */
  private memberInfo: object | null = null;
  /** The member's data was sent after a login. */
  private initEnd = false;
  /** The messaging login was sent. */
  private isDoByOnce = false;

  constructor(private screen: BridgeScreen) {}

  /** Runs a statement in the page if it is the platform's. The page may have changed while the phone was asked. */
  private tell(statement: string) {
    if (isOwnPage(this.screen.address())) this.screen.run(statement);
  }

  /** Tells the page who is logged in. */
  _userPuller = (loggedIn: boolean, fromLoginEvent: boolean) => {
    // `tell` would drop the statements anyway; checking first spares asking the phone for the
    // login and the device.
    if (!isOwnPage(this.screen.address())) return;
    if (!loggedIn) return this.tell('userpuller(null,null);');
    this.memberInfo = AppLoginInfoRawData ?? AppLoginInfo;
    // The login is asked for anew, and nothing is sent if it has ended in the meantime.
    NativeApi.getLoginState((stillIn, login) => {
      if (stillIn) NativeApi.getDeviceId(device => this.sendLogin(login, device, fromLoginEvent));
    });
  };

  /**
   * `userpuller` goes first. The encrypted data is not waited for, so when there is member data it
   * reaches the page after the messaging login. Neither flag is set back, so those two steps start
   * at most once for a bridge.
   */
  private sendLogin(login: LoginInfo | null, device: string, fromLoginEvent: boolean) {
    const {hc_token, hy_token, token} = login ?? {};
    // The order of the arguments is fixed, and a missing token becomes an empty text: tokens a, b
    // and c on device d give `userpuller('a','b','c','','d');`.
    this.tell(`userpuller(${[hc_token, hy_token, token, '', device].map(quoted).join()});`);
    // The flag is set before the encryption has answered, so a second login event meanwhile does
    // not start it again.
    if (!this.initEnd && fromLoginEvent) {
      this.initEnd = true;
      void this._sendEncryptStr();
    }
    if (this.isDoByOnce) return;
    this.isDoByOnce = true;
    const {im_user_id = '', im_sign = ''} = NK_IM_Info;
    this.tell(`window.nkImLogin(${scriptValue({userID: im_user_id, userSig: im_sign, from: 'app'})});`);
  }

  private async _sendEncryptStr() {
    let encryptionStr = '';
    if (this.memberInfo) {
      // A rejected call counts like an answer without a status: the page is told nothing. The
      // status may also come as the text 'false', which would pass as true without the second
      // test.
      const answer = await NativeApi.encryption(JSON.stringify(this.memberInfo)).catch(() => undefined);
      if (!answer?.status || String(answer.status) === 'false') return;
      encryptionStr = answer.data;
    }
    this.tell(`window.getUserInfo(${scriptValue({encryptionStr, from: 'app'})});`);
  }

  clearMsgRead = () => this.tell('window.clearMsgRead()');

  /** A message of the page: JSON with the request's name as `type`, and its fields. */
  onMessage = (message: string, from: string) => {
    const {type, ...fields} = readJson<Row>(message, {});
    // Any page may close itself; all else is for the platform's pages.
    if (type === 'goBack') return this.screen.onBack();
    // `Object.hasOwn` keeps inherited names such as 'constructor' from being taken for a request.
    const request = typeof type === 'string' && Object.hasOwn(this.requests, type) ? this.requests[type] : undefined;
    if (!request) return;
    if (!isOwnPage(from)) return console.log('Refused to a foreign page:', type);
    void Promise.resolve(request(fields)).catch(error => console.log('Web request', type, error));
  };

  /**
   * Handlers get the fields just as the page sent them, so each has to convert or check what it
   * uses. What a handler returns is not sent to the page; an answer has to go through `tell`.
   */
  private requests: Record<string, (fields: Row) => unknown> = {
    selectAddress: fields => this._selectAddressV2(fields),
    getLocation: () => this._getUserLocation(),
    // The page is answered in any case: a cancelled or failed photo gives an empty text.
    takePhoto: async () => this.tell(`window.getTakenPhoto(${scriptValue(await this.takePhoto().catch(() => ''))});`),
    selectPhotos: () =>
      PushToPage('SelectPhotoPage', {
        limitType: 'Photos',
        callback: (_: string, items: PickedItem[]) => void this.photosChosen(items),
      }),
    selectVideo: () =>
      PushToPage('SelectPhotoPage', {
        limitType: 'Videos',
        limitCount: 1,
        callback: (_: string, items: PickedItem[]) => this.videoChosen(items),
      }),
    recharge: fields => this._appRecharge(fields),
    pay: fields => this._pay(fields),

    /** Opens the login; the page is told of it like of every login. */
    login: () => NativeApi.getLoginfo(),
    toPage: fields => toPage(fields as JumpData),
    /** A page without a title bar above it draws its own. */
    getBar: () => this.tell(`window.setBar(${quoted(this.screen.barType())},${!this.screen.isEmbedded()});`),
    toast: ({text: message}) => toast(text(message)),
    showImages: ({urls, index}) =>
      Array.isArray(urls) &&
      this.screen.showImages(
        urls.map(url => ({url: text(url)})),
        Number(index) || 0,
      ),
    // A request without `show` turns the hover on; only a given false value such as 0 or '' turns
    // it off.
    showRoleHover: ({show = true}) => this.screen.look({isShowRoleHover: !!show}),
    setLook: fields => this.screen.look(fields),
    // What is not a number counts as none: 'abc' gives NaN and then 0.
    unreadCount: ({count}) => updateNkUnreadMsg(Number(count) || 0),
    changeUserType: ({userType}) =>
      typeof userType === 'string' && userType in UserType && store.dispatch(changeUserType(userType as UserType)),
    openedTopList: () => emit(Event_H5RefreshAppData, 'open_sem'),
    sentOfflineInvoice: () => emit(Event_ToPageInvoicingInProgress),
    changeCity: ({location}) => emit(EventName_Hc_SameCity_LocalChange, location as Row | undefined),
    getGoods: () => this.tell(`window.setGoods(${scriptValue(this.screen.params.placeOrderGoods ?? {})});`),
    selectGoods: ({goods}) =>
      (this.screen.params.selectGoodsCallback as ((goods: unknown) => void) | undefined)?.(goods),
  };

  /**
   * An address that is not an object is replaced by an empty one, which also leaves the keywords
   * empty.
   */
  private _selectAddressV2({isToLocation, isDisableModal, address}: Row) {
    const given = (address && typeof address === 'object' ? address : {}) as Row;
    PushToPage('LocationAddressNewPage', {
      isToLocation: !!isToLocation,
      isDisableModal: !!isDisableModal,
      address: given,
      keywords: text(given.name),
      isNeedBack: !isDisableModal,
      callback: this.placeChosen,
      // `_getUserLocation` is an arrow field, so the timer can call it without losing `this`.
      goToMyLocal: () => setTimeout(this._getUserLocation, 600),
    });
  }
  /**
   * The listed names are filled with empty texts, so the page finds each of them. Without a
   * location both coordinates become '0'; a longitude of 104.08 becomes '104.08'.
   */
  private placeChosen = (place: Partial<ChosenPlace> = {}) => {
    const names = ['name', 'province', 'province_id', 'city', 'city_id', 'area', 'area_id'] as const;
    const {longitude, latitude} = place.location ?? {longitude: '', latitude: ''};
    const answer = {
      ...place,
      ...Object.fromEntries(names.map(name => [name, place[name] ?? ''])),
      longitude: text(longitude) || '0',
      latitude: text(latitude) || '0',
    };
    this.tell(`window.getAddressInfoV2(${scriptValue(answer)});`);
  };

  /**
   * Latitude comes first: a fix of 30.6 and 104.1 gives `getUserLocationV2('30.6','104.1');`.
   * Without a fix the page still gets an answer, with a single empty text.
   */
  private _getUserLocation = async () => {
    const place = await locatePhone().catch(() => undefined);
    const fix = place && [place.latitude, place.longitude];
    this.tell(`window.getUserLocationV2(${(fix ?? ['']).map(quoted).join()});`);
  };
  private async takePhoto(): Promise<{data: string} | ''> {
    const taken = await takePhoto();
    if (!taken) return '';
    if (!taken.url.startsWith('ph://')) return {data: await base64Of(taken.url)};
    const {url, width = 0, height = 0} = taken;
    const copy = await HostFiles.copyFromAlbum(url, `${Date.now()}.jpg`, {width, height});
    try {
      // The `await` matters: without it `finally` would remove the copy while it is still being
      // read.
      return {data: await base64Of(copy)};
    } finally {
      // A copy that cannot be removed does not spoil the photo, which has been read by then.
      HostFiles.remove(copy).catch(() => {});
    }
  }

  /**
   * The files are read one after another, so the answer keeps the order of choice. An item whose
   * file cannot be read stays in the list, just without the fields that `fileOf` adds.
   */
  private async photosChosen(items: PickedItem[] = []) {
    const answer: Row[] = [];
    for (const item of items) answer.push({...item, ...(await this.fileOf(item).catch(() => ({})))});
    this.tell(`window.selectImageResult(${scriptValue(answer)});`);
  }
  /**
   * If one of the three reads fails the whole call rejects; `photosChosen` catches that.
   */
  private async fileOf(item: PickedItem) {
    const {path: realPath} = await pictureFile(item);
    const [size, lastModified, content] = await Promise.all([
      HostFiles.size(realPath),
      HostFiles.changedAt(realPath),
      HostFiles.readBase64(realPath),
    ]);
    const blobData = {name: fileName(realPath), path: realPath, size, type: 'file', lastModified};
    return {realPath, blobData, base64Data: PNG + content};
  }

  private videoChosen([video]: PickedItem[] = []) {
    if (!video?.url) return;
    // The toast has no end of its own, so the upload's callback closes it first, whatever the
    // answer.
    const close = loadingToast('视频上传中', Infinity);
    NativeApi.uploadVideo(video.url, answer => {
      close();
      // The page gets the second entry of the answer. A list with a single entry counts as a
      // failure.
      if (Array.isArray(answer) && answer.length > 1) this.tell(`window.getPhoto(${scriptValue(answer[1])});`);
      else toast('视频上传失败');
    });
  }

  private paid = (ok: boolean) => this.tell(`window.getPayResult(${scriptValue({ok})});`);

  /**
   * When the order is refused, no payment starts and the page gets no `getPayResult`, just a toast
   * on the phone. `_pay` does the same.
   */
  private async _appRecharge({amount, token}: Row) {
    const {ok, data, msg} = await askAddress<AppPayment>(app_recharge_url, {amount, token}, 'main');
    if (ok) NativeApi.alipay(payinfoIn(data), this.paid);
    else toast(msg || '充值失败');
  }

  private async _pay({url, money, token, order_id, paytype}: Row) {
    if (!url) return toast('请求地址无效', 1);
    // A missing or empty amount is sent as '0'; the other missing fields are sent as empty texts.
    const order = {amount: text(money) || '0', token: text(token), order_no: text(order_id), paytype: text(paytype)};
    const {ok, data, msg} = await askAddress<AppPayment>(text(url), order);
    if (!ok) return toast(msg);
    // Both 1 and '1' choose Alipay; any other value, also a missing one, goes to WeChat Pay.
    const pay = text(paytype) === '1' ? NativeApi.alipay : NativeApi.wxpay;
    pay(payinfoIn(data), this.paid);
  }
}
