import {ask} from '../../../api/ask';
import type {CapturedPhoto} from '../../../host/files';
import {loadingToast, WaitToDo} from '../../../host/toast';
import {getAppConfigCachePromise} from '../../../navigation';
import {
  _identifyDeliveryNotesNew,
  extractJsonFromMarkdown,
  getBaiduOcrToken,
  getDashcopeResultNew,
  waybillReading,
} from '../../../services/recognition';

/** One label: what was read from it, and the order that it belongs to. Its card changes it in place. */
export interface LabelRecord {
  /** Stays with the record while others are removed. */
  key: number;
  orderSn: string;
  /** The privacy number, perhaps with the words around it. */
  receive_mobile: string;
  receive_address: string;
  /** Names the reading; '' when nothing could be read. */
  log_id: string;
  /** The order's id, once it was found. */
  id?: string;
  goods_data?: {goods_img?: string; goods_material?: string; quantity?: string | number}[];
  status?: string | number;
  delivery_date?: string;
  /** The number is being changed. */
  isEdit?: boolean;
  isErrOrderSn?: boolean;
  isErrReceiveMobile?: boolean;
  isErrReceiveAddress?: boolean;
}
const unread = (key: number): LabelRecord => ({
  key,
  orderSn: '',
  receive_mobile: '',
  receive_address: '',
  log_id: '',
});

interface ModelKey {
  api_key?: string;
  text?: string;
}
interface ModelReading {
  recipient_phone?: string;
  recipient_addr?: string;
  dyCode?: string;
}

const logFailure = (err: unknown) => void ask('buyer_new_douyin_md_log', {err: String((err as Error)?.message ?? err)});

/** A blocking toast that counts the read labels. It has no time limit, for a model may take long. */
class Progress {
  private hide = () => {};
  constructor(
    private done: number,
    private all: number,
  ) {
    this.show();
  }
  private show() {
    const before = this.hide;
    this.hide = loadingToast(`识别中${this.done}/${this.all}`, Infinity);
    before();
  }
  step = () => {
    this.done++;
    this.show();
  };
  end = () => this.hide();
}

/** By the vision model; undefined when the privacy number is missing or masked, for the other reader to try. */
async function byModel({api_key, text}: ModelKey, base64: string, key: number): Promise<LabelRecord | undefined> {
  const answer = await getDashcopeResultNew(api_key, text, base64);
  if (!answer.status) return void logFailure(answer.err);
  const {id, choices} = answer.data;
  const found = extractJsonFromMarkdown<ModelReading>(choices?.[0]?.message?.content) ?? {};
  const phone = String(found.recipient_phone ?? '');
  if (!phone || phone.includes('***')) return undefined;
  const code = String(found.dyCode ?? '');
  return {
    key,
    receive_mobile: phone,
    receive_address: String(found.recipient_addr ?? ''),
    orderSn: /^\d{16,32}$/.test(code) ? code : '',
    log_id: String(id ?? ''),
  };
}

/** By the reader of shipping labels. */
async function byReader(token: string, base64: string, key: number): Promise<LabelRecord | undefined> {
  const result = await _identifyDeliveryNotesNew(base64, token);
  if (!result.status) return void logFailure(result.err);
  const {receive_mobile, receive_address, orderSn, distinguishDeliveryData} = waybillReading(result);
  const log_id = receive_mobile || receive_address || orderSn ? String(distinguishDeliveryData?.log_id ?? '') : '';
  return {key, receive_mobile, receive_address, orderSn, log_id};
}

/** Reads shipping labels, all at once; one record for each, in their order. What one photo fails at harms no other. */
export async function readLabels(photos: readonly CapturedPhoto[]): Promise<LabelRecord[]> {
  const [{data: key}, config] = await Promise.all([
    ask('buyer_new_get_ai_key', {is_new: 1, type: 'waybill'}),
    getAppConfigCachePromise(),
  ]);
  const progress = new Progress(0, photos.length);
  try {
    const records = await Promise.all(
      photos.map(({base64}, at) => byModel(key ?? {}, base64, at).finally(progress.step)),
    );
    const left = photos.flatMap((photo, at) => (records[at] ? [] : [{...photo, at}]));
    if (left.length) {
      const second = new Progress(photos.length - left.length, photos.length);
      progress.end();
      const token = await getBaiduOcrToken(config.bd_client_id || undefined, config.bd_client_secret || undefined);
      if (!token.access_token) WaitToDo('智能识别配置获取失败');
      else
        await Promise.all(
          left.map(async ({base64, at}) => {
            records[at] = await byReader(token.access_token!, base64, at).finally(second.step);
          }),
        );
      second.end();
    }
    return records.map((record, at) => record ?? unread(at));
  } finally {
    progress.end();
  }
}
