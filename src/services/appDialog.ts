export interface Question {
  title?: string;
  text: string;
  okText?: string;
  cancelText?: string;
}
/** The dialog above all screens, for questions that no screen owns; the root mounts it. */
export const appDialog: {current: {ask(question: Question): Promise<boolean>} | null} = {current: null};

/** Asks the member; false when declined. */
export const askMember = (question: Question): Promise<boolean> =>
  appDialog.current?.ask(question) ?? Promise.resolve(false);
