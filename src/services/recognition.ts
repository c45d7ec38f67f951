/*
 * Reads pictures with the help of two web services. In the main flow a token is fetched, the
 * member picks photos, and each photo goes to a label reader and a general text reader at once,
 * whose answers are merged into one reading. The failure of a single photo travels as a result
 * with `status` false and not as a rejection, so the remaining photos are still read. Besides
 * this, a vision model can be asked about a picture, and an uploaded picture can be checked with
 * credentials of its own. Tokens are not kept: each flow fetches a new one.
 */
import {ask} from '../api/ask';
import {HostFiles} from '../host/files';
import {loadingToast, WaitToDo} from '../host/toast';
import {getAppConfigCachePromise, PushToPage} from '../navigation';
import {linkValue, readJson} from '../util';
import {type PickedPicture, withPictureFile} from './media';
import {
  BAIDU_CENSOR_CLIENT_ID,
  BAIDU_CENSOR_CLIENT_SECRET,
  BAIDU_CLIENT_ID,
  BAIDU_CLIENT_SECRET,
  baidu_api_url,
  dashscope_api_url,
} from './settings';

interface Word {
  word?: string;
}
/** What the reader of shipping labels answers. */
interface WaybillBody {
  log_id?: string | number;
  words_result?: {recipient_phone?: Word[]; recipient_addr?: Word[]}[];
}
/** The lines of text on a picture. */
interface TextBody {
  log_id?: string | number;
  words_result?: {words?: string}[];
}
/**
 * Built with both responses and `status` true, or with `err` and `status` false; one response
 * alone does not occur, as `readPicture` waits for both.
 */
export interface RecognitionResult {
  status: boolean;
  response1?: {ok: boolean; body: WaybillBody};
  response2?: {ok: boolean; body: TextBody};
  err?: unknown;
}
/**
 * Texts that were not found are ''. The two last fields carry the raw answers and are undefined
 * when the photo could not be read.
 */
export interface WaybillReading {
  receive_mobile: string;
  receive_address: string;
  orderSn: string;
  distinguishDeliveryData?: WaybillBody;
  distinguishImageData?: TextBody;
}

const WAYBILL = '/rest/2.0/ocr/v1/waybill';
const TEXT = '/rest/2.0/ocr/v1/general_basic';
const CENSOR = '/rest/2.0/solution/v1/img_censor/v2/user_defined';
const addressOf = (service: string, token = '') => `${baidu_api_url}${service}?access_token=${linkValue(token)}`;

/**
 * `fetch` does not reject on an HTTP error, so a bad status is thrown here and reaches the
 * callers' `catch` like a broken connection. A value that is returned therefore has `ok` true.
 */
async function postForm<T>(url: string, fields: Record<string, string | number>): Promise<{ok: boolean; body: T}> {
  // Base64 text can hold `+`, `/` and `=`; in a form a bare `+` would be read as a space, so
  // values go through `linkValue`.
  const body = Object.entries(fields).map(([name, value]) => `${name}=${linkValue(value)}`);
  const headers = {'Content-Type': 'application/x-www-form-urlencoded', Accept: 'application/json'};
  const response = await fetch(url, {method: 'POST', headers, body: body.join('&')});
  if (!response.ok) throw new Error(`HTTP error! status: ${response.status}`);
  return {ok: true, body: (await response.json()) as T};
}

interface TokenAnswer {
  access_token?: string;
  err?: unknown;
}
/** A token of the recognition service: {} after a refusal, `{err}` when the service cannot be reached. */
export async function getBaiduOcrToken(
  clientId = BAIDU_CLIENT_ID,
  clientSecret = BAIDU_CLIENT_SECRET,
): Promise<TokenAnswer> {
  const query = `grant_type=client_credentials&client_id=${linkValue(clientId)}&client_secret=${linkValue(clientSecret)}`;
  const headers = {Accept: 'application/json, text/plain, */*', 'Content-Type': 'application/json;charset=UTF-8'};
  try {
    const response = await fetch(`${baidu_api_url}/oauth/2.0/token?${query}`, {method: 'POST', headers, body: '{}'});
    // The `await` before `response.json()` keeps a body that is not JSON inside this `try`, so it
    // ends as `{err}` and not as a rejection.
    return response.ok ? await response.json() : {};
  } catch (err) {
    return {err};
  }
}

/**
 * Sends the picture to both readers at the same time. `Promise.all` rejects as soon as one fails,
 * so the answer of the other is dropped with it.
 */
async function readPicture(image: string, waybillUrl: string, generalUrl: string): Promise<RecognitionResult> {
  const plain = {detect_direction: 'false', detect_language: 'false', paragraph: 'false', probability: 'false'};
  const [response1, response2] = await Promise.all([
    postForm<WaybillBody>(waybillUrl, {image, is_identify_virtual_waybill: 'true'}),
    postForm<TextBody>(generalUrl, {image, ...plain}),
  ]);
  return {status: true, response1, response2};
}
/**
 * Handed to `catch`, so that an unreadable file, a lost connection and a bad status all end in the
 * same shape.
 */
const refused = (err: unknown): RecognitionResult => ({status: false, err});

/** Reads one picked photo of a shipping label. Never rejects. */
export const _identifyDeliveryNotes = (
  photo: PickedPicture,
  waybillUrl: string,
  generalUrl: string,
): Promise<RecognitionResult> =>
  withPictureFile(photo, async path => readPicture(await HostFiles.readBase64(path), waybillUrl, generalUrl)).catch(
    refused,
  );

/** The same for a picture at hand as base64. */
export const _identifyDeliveryNotesNew = (base64: string, token = ''): Promise<RecognitionResult> =>
  readPicture(base64, addressOf(WAYBILL, token), addressOf(TEXT, token)).catch(refused);

/** The order number on a label: the one that is called so, else the only long run of digits. */
export function matchOrderSn(lines: TextBody['words_result'] = []): string {
  const texts = lines.map(({words}) => String(words ?? ''));
  // Up to three characters other than digits may stand between the name and the number:
  // 订单编号：6921234567890123456 gives the 19 digits. The first line with such a number wins.
  const called = texts.map(text => /订单(?:编?号)?[^\d]{0,3}(\d{10,})/.exec(text)?.[1]).find(Boolean);
  // The lookarounds demand the whole run: 20 digits in a row give nothing, where a plain pattern
  // would cut out the first 19.
  return called ?? texts.map(text => /(?<!\d)\d{16,19}(?!\d)/.exec(text)?.[0]).find(Boolean) ?? '';
}

/** A privacy number as labels print it: eleven digits and an extension of four. */
const PRIVACY_NUMBER = /\d{11}(?:转|_|-|\||分机号?)\d{4}/;

/** What the two answers say about the receiver. */
export function waybillReading({response1, response2}: RecognitionResult): WaybillReading {
  // A failed result has neither response; the fallbacks then lead to empty texts instead of an
  // error.
  const [label] = response1?.body?.words_result ?? [];
  const lines = response2?.body?.words_result ?? [];
  // Asterisks mark a masked number: of 138****0000 and 13800000000 the second is taken. If none is
  // left, the first line with a privacy number is used whole, with the words around it.
  const printed = label?.recipient_phone?.find(({word}) => word && !word.includes('*'))?.word;
  return {
    receive_mobile: printed ?? lines.find(({words}) => PRIVACY_NUMBER.test(words ?? ''))?.words ?? '',
    receive_address: label?.recipient_addr?.[0]?.word ?? '',
    orderSn: matchOrderSn(lines),
    distinguishDeliveryData: response1?.body,
    distinguishImageData: response2?.body,
  };
}

/**
 * Resolves when the screen calls back; a callback without photos counts as an empty choice.
 */
export const pickPhotos = (limitCount: number, isHideCamera = false) =>
  new Promise<PickedPicture[]>(resolve =>
    PushToPage('SelectPhotoPage', {
      limitType: 'Photos',
      limitCount,
      isHideCamera,
      callback: (_: string, photos?: PickedPicture[]) => resolve(photos ?? []),
    }),
  );

/** Lets the member pick photos of shipping labels and reads them one after another. */
export async function getExpressDeliveryNoteData(
  done: (readings: WaybillReading[]) => void,
  maxCount = 1,
  beforeRecognise?: (count: number) => boolean | Promise<boolean>,
): Promise<void> {
  const {bd_client_id, bd_client_secret} = await getAppConfigCachePromise();
  // Only undefined lets the default parameters apply, so an empty value of the configuration is
  // turned into it, the id and the secret each for itself.
  const {access_token, err} = await getBaiduOcrToken(bd_client_id || undefined, bd_client_secret || undefined);
  // The token comes before the picker, so nobody chooses photos in vain while the service cannot
  // be reached.
  if (err) return WaitToDo('获取Token失败，请重试');

  const photos = await pickPhotos(maxCount);
  // Only a literal false stops the flow: without `beforeRecognise` the result is undefined and
  // reading goes on.
  if (!photos.length || (await beforeRecognise?.(photos.length)) === false) return;
  const readings: WaybillReading[] = [];
  // One photo at a time keeps the readings in the order of the photos and lets the hint count: the
  // second of three shows 识别中2/3.
  for (const [at, photo] of photos.entries()) {
    const hide = loadingToast(`识别中${at + 1}/${photos.length}`, Infinity);
    const result = await _identifyDeliveryNotes(photo, addressOf(WAYBILL, access_token), addressOf(TEXT, access_token));
    // Reached after a failure too, since `_identifyDeliveryNotes` gives a result instead of
    // rejecting.
    hide();
    // A failed photo also adds its reading, with empty texts, so that `readings[n]` belongs to
    // `photos[n]`.
    readings.push(waybillReading(result));
    // The report is not awaited, so it does not hold up the next photo. What was thrown need not
    // be an Error; without a message its own text is sent.
    if (!result.status)
      void ask('buyer_new_douyin_md_log', {err: String((result.err as Error)?.message ?? result.err)});
  }
  done(readings);
}

/** The answer of the vision model; its text stands in the first choice's message. */
interface VisionAnswer {
  id?: string;
  choices?: {message?: {content?: string}}[];
}
/**
 * `key` is sent unchanged as the whole Authorization header, so any scheme word has to be part of
 * it. The status of the response is left to the callers.
 */
const askModel = (key: string, prompt: string, base64: string) =>
  fetch(`${dashscope_api_url}/compatible-mode/v1/chat/completions`, {
    method: 'POST',
    headers: {'Content-Type': 'application/json', Authorization: key},
    body: JSON.stringify({
      model: 'qwen-vl-max-latest',
      messages: [
        {
          role: 'user',
          content: [
            {type: 'text', text: prompt},
            {type: 'image_url', image_url: {url: `data:image/png;base64,${base64}`}},
          ],
        },
      ],
    }),
  });

/** Asks the vision model about a picture; rejects when that fails. */
export const getDashcopeResult = async (key = '', prompt = '', base64 = ''): Promise<VisionAnswer> =>
  (await askModel(key, prompt, base64)).json();

/** The same; never rejects. */
export async function getDashcopeResultNew(
  key = '',
  prompt = '',
  base64 = '',
): Promise<{status: true; data: VisionAnswer} | {status: false; err: unknown}> {
  try {
    const response = await askModel(key, prompt, base64);
    // `getDashcopeResult` parses the body whatever the status; here a refusal becomes an error
    // text, such as "HTTP error! status: 401".
    if (!response.ok) return {status: false, err: `HTTP error! status: ${response.status}`};
    return {status: true, data: await response.json()};
  } catch (err) {
    return {status: false, err};
  }
}

/** The record in the code block of a model's reply. */
export const extractJsonFromMarkdown = <T extends object = Record<string, unknown>>(
  text: string | null | undefined,
): T | undefined => readJson<T>(/```(?:json)?\s*([\s\S]*?)```/.exec(text ?? '')?.[1] ?? '');

/**
 * `status` tells whether the check was carried out, not whether the picture passed: that verdict
 * is in `data`.
 */
interface Censorship {
  status: boolean;
  data?: {conclusion?: string; conclusionType?: number; data?: {msg?: string}[]};
}
/** Whether an uploaded picture may be shown; nothing when the service has no credentials. */
export async function identifyPicture(imageUrl: string): Promise<Censorship | undefined> {
  const {access_token} = await getBaiduOcrToken(BAIDU_CENSOR_CLIENT_ID, BAIDU_CENSOR_CLIENT_SECRET);
  // After a refusal as well as without a connection the token is missing, so this one test covers
  // both; the picture is then not sent.
  if (!access_token) return WaitToDo('识别配置获取失败') as undefined;
  try {
    const {ok, body} = await postForm<Censorship['data']>(addressOf(CENSOR, access_token), {
      imgUrl: imageUrl,
      imgType: 0,
      strategyId: 43880,
    });
    return {status: ok, data: body};
  } catch {
    // A failed request gives no `data`, which keeps it apart from a check with a verdict.
    return {status: false};
  }
}
