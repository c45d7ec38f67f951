import type {ReactNode} from 'react';
import {inBrowser} from './settings';
import {onForget} from './storage';

/** One way to answer a sheet. */
export interface Choice<T> {
  label: string;
  value: T;
  /** The way that the sheet suggests; one at most. */
  main?: boolean;
}
export interface Question<T> {
  title: string;
  /** What the phone would do now, in a line. */
  text?: string;
  choices?: Choice<T>[];
  /** Controls of its own, above the buttons. */
  content?: (done: (value: T) => void) => ReactNode;
  /** Colour of the app that would open. */
  colour?: string;
  /** Fills the screen. */
  full?: boolean;
  /** The answer when the sheet is closed without a choice; without it the sheet stays. */
  closed?: T;
}
export interface Sheet extends Question<unknown> {
  id: number;
  done(value: unknown): void;
}
/** A message at the top of the screen, as a push or an SMS arrives. */
export interface Notice {
  title: string;
  text: string;
  onPress?(): void;
  /** The phone reads it out. */
  isSpoken?: boolean;
}
interface Surfaces {
  toast?: {id: number; text: string};
  notice?: Notice;
  hud?: string;
  sheets: Sheet[];
}

const TOAST_TIME = 2000;
const NOTICE_TIME = 8000;
let state: Surfaces = {sheets: []};
let lastId = 0;
let toastTimer: ReturnType<typeof setTimeout> | undefined;
let noticeTimer: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function change(next: Partial<Surfaces>) {
  state = {...state, ...next};
  for (const listener of [...listeners]) listener();
}

/** What the phone shows over the app; `HostLayer` draws it. */
export const surfaces = {
  get: () => state,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

export function showToast(text: string) {
  if (!text) return;
  clearTimeout(toastTimer);
  change({toast: {id: ++lastId, text: String(text)}});
  toastTimer = setTimeout(() => change({toast: undefined}), TOAST_TIME);
}
export const hideNotice = () => {
  clearTimeout(noticeTimer);
  change({notice: undefined});
};
export function showNotice(notice: Notice) {
  clearTimeout(noticeTimer);
  change({notice});
  if (inBrowser && notice.isSpoken)
    globalThis.speechSynthesis?.speak(new SpeechSynthesisUtterance(`${notice.title}。${notice.text}`));
  noticeTimer = setTimeout(hideNotice, NOTICE_TIME);
}
export const showHud = (text = '') => change({hud: text});
export const hideHud = () => {
  if (state.hud !== undefined) change({hud: undefined});
};

/** Opens a sheet over the app and answers with what was chosen there. */
export function ask<T>(question: Question<T>): Promise<T> {
  return new Promise(resolve => {
    const id = ++lastId;
    const done = (value: unknown) => {
      if (!state.sheets.some(sheet => sheet.id === id)) return;
      change({sheets: state.sheets.filter(sheet => sheet.id !== id)});
      resolve(value as T);
    };
    // The sheet covers the toast of the app, which therefore goes.
    clearTimeout(toastTimer);
    change({toast: undefined, sheets: [...state.sheets, {...(question as Question<unknown>), id, done}]});
  });
}

/** The phone's back key: the sheet on top takes it, and closes if it may. */
export function backKeyOnSheet(): boolean {
  const sheet = state.sheets.at(-1);
  if (sheet && 'closed' in sheet) sheet.done(sheet.closed);
  return !!sheet;
}

/** A sheet that only tells what the phone would do now. */
export const tell = (title: string, text: string, colour?: string): Promise<void> =>
  ask<void>({title, text, colour, choices: [{label: '返回 Zinquo', value: undefined, main: true}], closed: undefined});

onForget(() => {
  clearTimeout(toastTimer);
  clearTimeout(noticeTimer);
  change({toast: undefined, notice: undefined, hud: undefined, sheets: []});
});
