import {ask} from '../../../api/ask';
import {type InvoiceRouteParams, requestKey} from '../../../model/invoice';
import {compared} from '../../../services/proof';
import {formatDate} from '../../../util';

/** A file of a case: small to show, whole to look at. */
export interface CaseFile {
  img_thumb?: string;
  img_original?: string;
}
interface Step {
  complain_time?: number;
  complain_reason?: string;
  complain_content?: string;
  complain_pic?: CaseFile[];
  appeal_time?: number;
  appeal_content?: string;
  appeal_pic?: CaseFile[];
  invoice_time?: number | string;
  invoice_img?: CaseFile[];
  reject_time?: string;
  reject_reason?: string;
  finish_time?: string;
  finish_message?: string;
}
type StepName =
  | 'finish'
  | 'reject_upinvoice'
  | 'platform_reject'
  | 'platform_appeal'
  | 'platform_complain'
  | 'reject'
  | 'agree'
  | 'complain';

/** What has happened since an invoice was issued; a step that has not is empty. */
export interface InvoiceCase extends Partial<Record<StepName, Step>> {
  invoice_status?: string | number;
  invoice_sn?: string;
  invoice_img?: CaseFile[];
  if_paltform_complain?: boolean;
  if_cancel_paltform_complain?: boolean;
  complain_platform_num?: string | number;
}

interface StepCard {
  name: StepName;
  by: 'platform' | 'shop' | 'releaser';
  title: string;
  time: (step: Step) => string;
  texts: (step: Step) => [label: string, text: string][];
  files?: [label: string, of: (step: Step) => CaseFile[] | undefined];
}
const seconds = (time: number | string | undefined) => formatDate((Number(time) || 0) * 1000);
const objection = (word: string): Pick<StepCard, 'time' | 'texts' | 'files'> => ({
  time: ({complain_time}) => seconds(complain_time),
  texts: ({complain_reason = '', complain_content}) => [
    [`${word}原因`, complain_reason],
    [`${word}描述`, complain_content || '无'],
  ],
  files: [`${word}凭证`, ({complain_pic}) => complain_pic],
});
const answer = (word: string): Pick<StepCard, 'time' | 'texts' | 'files'> => ({
  time: ({appeal_time}) => seconds(appeal_time),
  texts: ({appeal_content = ''}) => [[`${word}描述`, appeal_content]],
  files: [`${word}凭证`, ({appeal_pic}) => appeal_pic],
});

/** The newest first. */
export const stepCards: StepCard[] = [
  {
    name: 'finish',
    by: 'platform',
    title: '申诉完成',
    time: ({finish_time = ''}) => finish_time,
    texts: ({finish_message}) => (finish_message ? [['处理结果', finish_message]] : []),
  },
  {
    name: 'reject_upinvoice',
    by: 'shop',
    title: '已重新上传发票',
    time: ({invoice_time = ''}) => String(invoice_time),
    texts: () => [],
  },
  {
    name: 'platform_reject',
    by: 'platform',
    title: '驳回发票，由接单方重新上传发票',
    time: ({reject_time = ''}) => reject_time,
    texts: ({reject_reason}) => (reject_reason ? [['驳回原因', reject_reason]] : []),
  },
  {name: 'platform_appeal', by: 'shop', title: '补充凭证', ...answer('补充')},
  {name: 'platform_complain', by: 'releaser', title: '申请平台介入', ...objection('申诉')},
  {name: 'reject', by: 'shop', title: '驳回索要发票', ...answer('驳回')},
  {
    name: 'agree',
    by: 'shop',
    title: '同意重新上传发票',
    time: ({invoice_time}) => seconds(invoice_time),
    texts: () => [],
    files: ['上传发票', ({invoice_img}) => invoice_img],
  },
  {name: 'complain', by: 'releaser', title: '重新索要发票', ...objection('索要')},
];
/** The server sends an empty record for what has not happened. */
export const hasHappened = (step: object | undefined | null): boolean => !!step && Object.keys(step).length > 0;

/** The step of the case that each request adds, and its time. */
const stepOf = {
  buyer_invoice_invoice_complain: ['complain', 'complain_time'],
  buyer_invoice_invoice_platform: ['platform_complain', 'complain_time'],
  seller_invoice_invoice_agree: ['agree', 'invoice_time'],
  seller_invoice_invoice_reject: ['reject', 'appeal_time'],
  seller_invoice_invoice_replenish_appeal: ['platform_appeal', 'appeal_time'],
  seller_invoice_invoice_reissue: ['reject_upinvoice', 'invoice_time'],
} as const;
/**
 * `params` and `made` for `write`, for a step in the case of a request: it is there once it has another time than before
 * and holds the words that were sent.
 */
export const step = <Words extends Step, Files extends object>(
  path: keyof typeof stepOf,
  request: InvoiceRouteParams,
  words: Words,
  files: Files,
) => {
  const [name, time] = stepOf[path];
  return compared(
    {...words, ...files, ...requestKey(request)},
    async () => {
      const side = path.startsWith('seller') ? 'seller' : 'buyer';
      const {ok, data, silent} = await ask(`${side}_invoice_invoice_complain_detail`, requestKey(request));
      // Before the first objection there may be no case to read; a step that is missing has not happened.
      return silent ? undefined : {step: ok ? (data?.[name] ?? {}) : null};
    },
    ({step: is}, {step: was}) =>
      is
        ? hasHappened(is) &&
          is[time] !== (was && hasHappened(was) ? was[time] : '') &&
          Object.entries(words).every(([field, text]) => is[field as keyof Step] === text)
        : 'unclear',
  );
};
