import {inMillis, isOn, recordIn} from '../../../util';
import {type PrinterRefundInfo, PrinterRefundState} from '../records';

type Mark = 'done' | 'back' | 'wait' | 'over' | 'appeal';
/** What stands at the head of a refund. */
export interface Band {
  title: string;
  mark?: Mark;
  /** The line below the title while no deadline runs. */
  line: string;
  /** The end of the present step, in seconds; 0 for none. */
  deadline: number;
  /** The line below the title with the time that is left. */
  lineWith?: (left: string) => string;
  hasSeconds?: boolean;
}
const NOTHING: Band = {title: '', line: '', deadline: 0};
const code = (value: unknown) => String(value ?? '');
const seconds = (time: unknown) => Number(time) || 0;

/** A parcel with the printer is on its way back. */
export const isSentBack = ({refund_express_no}: Partial<PrinterRefundInfo>) => !!refund_express_no;
/** Whether the seller has agreed to take the printer back. */
const isAwaited = ({appeal_status}: Partial<PrinterRefundInfo>) => isOn(appeal_status);
export const isRunning = ({refund_status}: Partial<PrinterRefundInfo>) =>
  code(refund_status) === PrinterRefundState.running;

/** A step that ends by itself; with `then` the seconds count too. */
const timed = (title: string, mark: Mark, deadline: unknown, lead: string, then = ''): Band => ({
  title,
  mark,
  line: `${lead}-天-时-分${then && '-秒'}${then}`,
  deadline: seconds(deadline),
  lineWith: left => lead + left + then,
  hasSeconds: !!then,
});
function running(info: Partial<PrinterRefundInfo>): Band {
  if (isSentBack(info)) return timed('已填写退货物流', 'done', info.refund_express_end_time, '未处理自动退款，还剩');
  if (isAwaited(info)) return timed('商家同意退货', 'back', info.appeal_end_time, '请退货并填写物流信息，还剩');
  // Once the seller has appealed, no time runs.
  const end = Number(info.appeal_status) ? 0 : info.end_time;
  return timed('退款中', 'wait', end, '还剩', '，自动同意退款');
}
/** Why nothing is paid. */
function closedBy(info: Partial<PrinterRefundInfo>): string {
  if (isOn(info.revoke_bool)) return '您撤销了退款申请';
  if (code(info.platform_type) === '3') return info.platform_content ?? '';
  if (isOn(info.appeal_reason)) return '请更改退款类型为退货退款';
  return isSentBack(info) ? (info.appeal_content ?? '') : '您超时未填写退回物流，已关闭退款';
}

export function bandOf(record: PrinterRefundInfo | null): Band {
  const info = recordIn(record);
  switch (code(info.refund_status)) {
    case PrinterRefundState.running:
      return running(info);
    case PrinterRefundState.paid:
      return {title: '退款成功', mark: 'over', line: '打印机支付款项-原路退回您的Zinquo余额中', deadline: 0};
    case PrinterRefundState.closed:
      return {title: '退款关闭', mark: 'over', line: closedBy(info), deadline: 0};
    case PrinterRefundState.appealed:
      return {title: '申诉中', mark: 'appeal', line: '等待平台处理', deadline: 0};
    default:
      return NOTHING;
  }
}

/** What is left until then: 1天1时1分, with the seconds where they are asked for. */
export function leftText(deadline: number, hasSeconds = false): string {
  const left = Math.max(0, Math.floor((inMillis(deadline) - Date.now()) / 1000));
  const [days, hours, minutes] = [left / 86_400, (left % 86_400) / 3600, (left % 3600) / 60].map(Math.floor);
  return `${days}天${hours}时${minutes}分${hasSeconds ? `${left % 60}秒` : ''}`;
}

/** What the member can do about a refund. */
export function actionsOn(info: PrinterRefundInfo): {revokes: boolean; sendsBack: boolean} {
  const isOpen = isRunning(info) && !isSentBack(info);
  return {revokes: isOpen && !isOn(info.revoke_bool), sendsBack: isOpen && isAwaited(info)};
}
