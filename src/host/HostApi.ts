import type {LoginInfo} from '../model/login';
import type {Row} from '../util';

/** What a device permission is asked for. */
export const AppPMType = {CAMERA: 1, ALBUM: 2, CONTACTS: 3, LOCATION: 4, MICROPHONE: 5} as const;

/** Where the phone was found; like any record of a place it may have more fields. */
export type HostPosition = {
  latitude: string;
  longitude: string;
  province?: string;
  city?: string;
  area?: string;
  street?: string;
};
/** What the phone's reader has found in a document; nothing at all when the member has closed it. */
export interface OcrResult {
  /** Below 0: nothing was read. */
  error?: number;
  /** The picture that was read. */
  filePath?: string;
  /** Front of an identity card. */
  name?: string;
  num?: string;
  /** Its back, as yyyyMMdd. */
  expiryDate?: string;
  /** Business licence: name and number. */
  principal?: string;
  socialCreditCode?: string;
  [field: string]: unknown;
}
export interface UploadedImage {
  url: string;
  name: string;
}
export interface PickedOrderDate {
  /** '1' chosen, anything else cancelled. */
  status: string;
  /** 0 a slot, 1 a fixed time. */
  istimer: number;
  dateString: string;
  delivery_date: string;
  delivery_time: string;
}
export interface Captcha {
  status: string;
  msg: string;
  code_auth?: string;
}
/** One chat of the host's instant messaging. */
export interface ImConversation {
  conversationID: string;
  /** Chat id of the other side. */
  sender: string;
  showName: string;
  faceUrl: string;
  unreadCount: number | string;
  isTop: boolean;
  /** Of the last message, in seconds. */
  timestamp: number;
  /** The last message in one line. */
  displayString: string;
}
/** One of the logins that a phone number stands for; only an empty `member_id` declines. */
export interface LoginIdentity {
  member_id: string;
  member_name?: string;
  member_avatar?: string;
  /** Above 0: a sub-account of the member's. */
  account_id?: string | number;
  account_name?: string;
  account_avatar?: string;
  last_login_time?: string;
  [field: string]: unknown;
}
interface Point {
  lat: string;
  lng: string;
}
/** Called once. In place of a record or a list the host may answer null. */
type Done<A extends unknown[] = []> = (
  ...answer: {[I in keyof A]: NonNullable<A[I]> extends object ? A[I] | null : A[I]}
) => void;

/** The operations of the phone's native host. Callbacks run once, later, never within the call. */
export interface HostApi {
  // Login and account
  getLoginState(done: Done<[loggedIn: boolean, info: LoginInfo | null]>): void;
  /** Without `done` the host's login opens; with it a logged-out member is asked first. */
  getLoginfo(done?: Done<[loggedIn: boolean, info: LoginInfo | {msg: string} | null]>): void;
  exitLogin(): void;
  updateLocalData(): void;
  updateAvatar(url: string): void;
  bdAutoTrack(signal: {type: string}): void;
  geetestVerify(mobile: string, done: Done<[Captcha]>): void;
  geetestVerifyWithMobile(mobile: string, scene: string, done: Done<[Captcha]>): void;
  resetPayPassword(done?: Done): void;
  selectAccountLogin(identity: LoginIdentity): void;
  loginSuccess(tel: string, code: string, dataJson: string, done?: Done<[boolean]>): void;
  pushController(screen: string, params?: object): void;
  openPayWithTouchId(done: Done<[ok: boolean, locked: boolean]>): void;
  ClearTouchIdLockMessage(): void;
  encryption(memberInfo: string): Promise<{status: boolean; data: string} | null>;

  // Feedback
  showAutoHideTip(text: string): void;
  showHud(text?: string): void;
  hiddenHud(): void;
  getAppNativeModalShowState(done: Done<[showing: boolean]>): void;

  // Values of the phone and the app
  getValueForKey(key: string, done: Done<[text: string]>): void;
  setValueForKey(key: string, text: string): void;
  setValueForType(code: string, value: string, done?: Done): void;
  getVersionName(done: Done<[string]>): void;
  getDeviceId(done: Done<[string]>): void;
  getAppPushAlias(done: Done<[string]>): void;
  getAppInfoAndDeviceInfo(done: Done<[{appVersion: string; deviceName: string; systemVersion: string}]>): void;
  getDeviceManufacturer(): Promise<string>;
  isHyperOs(): Promise<boolean>;
  isHarmonyOs(): Promise<string>;
  getHarmonyVersion(): Promise<string>;
  getIOSSHState(done: Done<[inReview: boolean]>): void;
  getLaunchedByNotificationState(done: Done<[launched: boolean]>): void;
  testAudioPlay(done: Done<[{isMute: boolean; volume: number}]>): void;

  // The app
  removeLaunch(): void;
  back(): void;
  reTryApp(): void;
  versionUpdata(): void;
  openAppMarketByPkName(name: string): void;
  setAndroidStateBar(colour: string): void;
  callSMS(phone: string, text: string): void;
  baiduMobUtil(eventId: string, label: string, attributes?: object): void;
  getAppAPIRequestErrorLog(done: Done<[log?: Row]>): void;
  clearAppAPIRequestErrorLog(): void;
  getAppOrderPushLog(done: Done<[text: string]>): void;
  clearAppOrderPushLog(): void;

  // Permissions
  checkAppPermisionAuth(type: number, done: Done<[type: number, granted: boolean]>): void;
  getAppPermisionAuth(type: number, done: Done<[type: number, granted: boolean]>): void;
  checkAppPermissionAuthOnlyCheck(type: number, done: Done<[type: number, granted: boolean]>): void;
  gotoSystemSetting(): void;
  toAPPSystemSetting(): void;
  checkPushPermission(done: Done<[allowed: boolean]>): void;
  toPushWeb(): void;

  // Pickers
  chooseOrderDate(options: Row, done: Done<[PickedOrderDate]>): void;
  chooseDate(options: Row, done: Done<[PickedOrderDate]>): void;
  chooseDays(colour: string, latest: string, earliest: string, done: Done<[{start: string; end: string}]>): void;
  chooseDaysWithThemeColor(colour: string, done: Done<[{start: string; end: string}]>): void;
  areaNameFromId(id: string, level: string, done: Done<[name: string]>): void;

  // Media
  takePhotoAndVideo(
    mode: string,
    done: Done<[{url: string; type: string; playableDuration?: number; width?: number; height?: number}]>,
  ): void;
  imageToBase64(path: string, done: Done<[ok: boolean, answer: {data: string}]>): void;
  uploadVideo(path: string, done: Done<[{url: string; name?: string}[]]>): void;
  selectAndUploadImages(max: number, done: Done<[UploadedImage[]]>): void;
  hcMallSelectAndUploadImages(max: number, done: Done<[UploadedImage[]]>): void;
  uploadPhotos(photos: {url: string; file_name?: string}[], done: Done<[UploadedImage[]?]>): void;
  /** `status` '1' accepted, '' refused. */
  uploadPhotosForType(
    photos: {url: string}[],
    kind: string,
    crop: boolean,
    done: Done<[{status: string; msg: string; image: UploadedImage[]}]>,
  ): void;
  uploadPDF(
    file: object,
    kind: string,
    done: Done<[{status: string; msg: string; data: {url: string; file_name: string}}]>,
  ): void;
  detectBarcodeFromImage(
    path: string,
    kind: 'barcode' | 'all',
  ): Promise<{status: string; data: string; msg: string} | null>;
  /** On success the face as base64 text, else a record with `error_code`. */
  livingBody(done: Done<[ok: boolean, result: string | Row]>): void;
  playVideo(url: string): void;
  seeExtra(url: string): void;
  loadHTMLString(html: string): void;
  saveFileToAlbum1(path: string, isVideo: boolean): void;
  savePictureToAlbum(path: string): void;
  downLoadFiles(list: readonly object[]): void;

  // Places
  requestLocation(done?: Done<[ok: boolean, position: HostPosition]>): void;
  requestCityLocation(): void;
  getOrderDistance(order: object, done: Done<[{distance: string}]>): void;
  getPointsDistance(from: Point, to: Point): Promise<{distance: number} | null>;
  routerPlanSearch(
    from: Pick<HostPosition, 'latitude' | 'longitude'>,
    to: Pick<HostPosition, 'latitude' | 'longitude'>,
    done: Done<[ok: boolean, route: {distance: number; time: number}]>,
  ): void;

  // Payment and sharing
  alipay(payInfo: string, done?: Done<[ok: boolean]>): void;
  wxpay(payInfo: string, done?: Done<[ok: boolean]>): void;
  wxMiniProgramPay(payInfo: string): void;
  aliAppletPay(link: string, done?: Done<[ok: boolean]>): void;
  shareLinkWithUrl(
    link: string,
    image: string,
    code: string,
    title: string,
    text: string,
    done?: Done<[ok: boolean]>,
  ): void;
  share(
    link: string,
    image: string,
    code: string,
    title: string,
    text: string,
    platform: string,
    done?: Done<[ok: boolean]>,
  ): void;
  shareMiniProgram(
    id: string,
    path: string,
    image: string,
    webUrl: string,
    title: string,
    text: string,
    done?: Done<[ok: boolean]>,
  ): void;
  toWeChatMiniProgram(name: string, path: string): void;
  toZqWxOfficialAccount(): void;

  // Chat
  chatWithData(imId: string, name: string, source: string, extra: string | Row): void;
  getIMMessageCount(done: Done<[count: string]>): void;
  autoLoginIM(done: Done<[{status: string; msg: string}]>): void;
  /** Missing on phones that draw the list of chats by themselves. */
  getTimList?(page: number): Promise<ImConversation[] | null>;
  markChatRead(userId: string): Promise<boolean>;
  setChatTop(conversationID: string, pinned: boolean): Promise<boolean>;
  deleteChat(conversationID: string): Promise<boolean>;
  sendOrderMessage(json: string): void;

  // Others
  receiveOrderToCorvane(): void;
  toAndroidQRScan(): void;
  microStore(): void;
  printFailed(orderId: string, data: unknown, retry: Done): void;
  printFaileds(code: string, retry: Done): void;
}

/** The host's way to the platform's servers: adds base address, token and signing. */
export interface HostTransportApi {
  /** When no server answers, `text` is the host's own message, which has neither `code` nor `status`. */
  request(
    kind: ServerKind,
    path: string,
    params: Row,
    method: string,
    done: Done<[success: boolean, text: string]>,
  ): void;
  uploadFile(path: string, maxBytes: number, done: Done<[answer: unknown]>): void;
  uploadData(data: unknown, done: Done<[answer: unknown]>): void;
}
/** 0 main, 1 delivery, 2 micro-store, 3 micro-store of the store system, 4 full address, 5 mall. */
export type ServerKind = '0' | '1' | '2' | '3' | '4' | '5';

export interface HostTraceApi {
  /**
   * The host ends the track at 23:00 by itself, also when the app sleeps: its timers stand still in the background, and nobody
   * is to be followed through the night.
   */
  startTrace(entity: string, gatherSeconds: number, packSeconds: number): Promise<{status: boolean; message: string}>;
  stopTrace(): Promise<{status: boolean; message: string}>;
}
/** iOS alone: the host sends an event only while somebody listens to its name. */
export interface HostEventsApi {
  addListener(name: string): void;
  removeListeners(count: number): void;
}
export interface HostOcrApi extends HostEventsApi {
  initOcr(id: string, secret: string, done: Done<[ok: boolean]>): void;
  callOcr(type: string): void;
  callCamera(): void;
  callAlbum(): void;
  callQRCode(): void;
  createQRCode(text: string): void;
}
/** A small safe place for secrets, under the phone's credential store. */
export interface HostSecretsApi {
  save(key: string, secret: string): Promise<void>;
  read(key: string): Promise<string | null>;
  remove(key: string): Promise<void>;
}

/** Addresses, names and keys that the host is built with; where `setting` is asked for one, its default stands beside it. */
export interface HostSettings {
  /** The platform's bank account, which members remit money to. Without it they are sent to customer service. */
  remittance_name?: string;
  remittance_bank?: string;
  remittance_number?: string;
  [name: string]: string | undefined;
}
