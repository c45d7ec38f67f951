import type {Context, ContextType} from 'react';
import type {Question} from '../services/appDialog';
import {Living} from './Living';
import {ScreenContext} from './screen/ScreenContext';
import type {Write, Written} from './screen/Writer';

const NEVER = new Promise<never>(() => {});

/** A component that asks the member and writes to the servers. Screens are; a list or a sheet of theirs may be. */
export class Acting<P = object, S = object> extends Living<P, S> {
  static contextType: Context<ContextType<typeof ScreenContext>> = ScreenContext;

  private get dialogs() {
    return (this.context as ContextType<typeof ScreenContext>).current;
  }
  private stay = <T>(value: T): T | Promise<never> => (this.gone ? NEVER : value);

  /** Asks the member; false when declined. Never goes on once the screen has closed. */
  async confirm(question: string | Question): Promise<boolean> {
    const asked = typeof question === 'string' ? {text: question} : question;
    return this.stay((await this.dialogs?.ask(asked)) ?? false);
  }
  /** Tells the member something that has to be read, and goes on when it was. */
  async tell(notice: string | Question): Promise<void> {
    const told = typeof notice === 'string' ? {text: notice} : notice;
    await this.confirm({ok: '知道了', ...told, cancel: null});
  }

  /** Asks a server for a change; `Write` says what one record settles. One at a time, until the screen has closed. */
  async write<T = unknown>(write: Write<T>): Promise<Written<T>> {
    if (!this.dialogs || this.closing) return {outcome: 'unsent', ok: false, msg: '', status: ''};
    return this.stay(await this.dialogs.writer.run(write, end => this.atEnd(end)));
  }
}
