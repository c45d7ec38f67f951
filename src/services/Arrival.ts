import {ask} from '../api/ask';
import type {CameFrom, PathName, Sending, SentTo} from '../api/contract';
import {toast} from '../host/toast';

/** Whether a change was made; 'unclear' when the record tells nothing of it, undefined while nobody answers. */
export type Told = boolean | 'unclear' | undefined;

/** Whether something sent has arrived though its answer got lost: `read` gives a mark that changes with it. */
export class Arrival {
  private before?: string;
  private mark?: string;

  constructor(private read: () => Promise<string | undefined>) {}

  look = async (): Promise<boolean> => {
    const mark = await this.read();
    if (mark !== undefined) this.mark = mark;
    return mark !== undefined;
  };
  /** `params` of what is sent; nothing while nobody knows what is there already. */
  send = async <T>(params: T): Promise<T | undefined> => {
    if (!(await this.look())) {
      toast('网络连接失败，请检查网络');
      return;
    }
    this.before = this.mark;
    return params;
  };
  /** For `write`; undefined while nobody knows. */
  made = async (): Promise<boolean | undefined> => ((await this.look()) ? this.mark !== this.before : undefined);
  /** The same for a record that may have been saved as it was: then it looks the same either way. */
  saved = async (): Promise<Told> => {
    const made = await this.made();
    return made === false ? 'unclear' : made;
  };
}

/** For what is added to a list, changed there or taken out of it. */
export const listArrival = <P extends PathName>(path: P, ...params: Sending<P>) =>
  new Arrival(async () => {
    const {ok, data} = await ask<P>(path, ...params);
    return ok ? JSON.stringify(data) : undefined;
  });

/** For `made` of `write`: what a fresh answer, `{}` when it is empty, shows of the change. */
export const shows =
  <P extends PathName>(path: P, params: SentTo<P>, holds: (data: CameFrom<P>) => unknown) =>
  async (): Promise<Told> => {
    const {ok, data, silent} = await ask<P>(path, ...([params] as unknown as Sending<P>));
    if (ok) return !!holds(data ?? ({} as CameFrom<P>));
    return silent ? undefined : 'unclear';
  };
