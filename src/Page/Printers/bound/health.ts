import type {PrinterSettingInfo} from '../records';

/** A flag that is missing or the number 0 tells of no fault. */
const isFine = (flag: PrinterSettingInfo['internet']) => Number(flag || 1) === 1;

/** How the printer is, in a line, and which of its four marks show a fault: network, paper, power, the whole. */
export function healthOf({internet, paper}: PrinterSettingInfo): {text: string; marks: boolean[]} {
  const [isOffline, isEmpty] = [!isFine(internet), !isFine(paper)];
  const text = isOffline ? '打印机网络状态异常' : isEmpty ? '打印机纸张状态异常' : '打印机状态一切正常';
  return {text, marks: [isOffline, isEmpty, false, isOffline || isEmpty]};
}
