import type {ReactNode} from 'react';

export type DialogText = ReactNode | ((close: (then: () => void) => void) => ReactNode);
/** A question with two answers, or a notice with one. */
export interface Question {
  /** '温馨提示' when absent. */
  title?: string;
  /** A function is given the way to close, for a link within the text: `close(() => PushToPage(…))`. */
  text?: DialogText;
  /** Below the text: whatever is more than words. */
  more?: ReactNode;
  /** For more than a sentence or two. */
  align?: 'left';
  /** '确定' when absent. */
  ok?: string;
  /** '取消' when absent; null leaves one button only. */
  cancel?: string | null;
  /** A tap beside it is a no. */
  closesOutside?: boolean;
}
/** The question before a form or sheet closes with something in it that was not sent. */
export const LOSES_WORK: Question = {text: '返回后已填写的内容将不会保留。', ok: '确认返回', cancel: '继续填写'};

/** Asks above all screens, for what no screen owns; the root mounts it. */
export const appDialog: {current: {ask(question: Question): Promise<boolean>} | null} = {current: null};

/** Asks the member; false when declined. Screens ask with `this.confirm`. */
export const askMember = (question: Question): Promise<boolean> =>
  appDialog.current?.ask(question) ?? Promise.resolve(false);
