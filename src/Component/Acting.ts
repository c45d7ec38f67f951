import {type ComponentType, useContext, useMemo} from 'react';
import type {CameFrom, PathName} from '../api/contract';
import {Overtaken} from '../api/Overtaken';
import {toast} from '../host/toast';
import type {Question} from '../services/appDialog';
import {Living} from './Living';
import {ChoiceSheet, type Choices, choiceOf} from './screen/ChoiceSheet';
import type {Answering, ResultOf} from './screen/Opened';
import {type Ground, ScreenContext} from './screen/ScreenContext';
import {BUSY, type Write, type WriteTo, type Written} from './screen/Writer';
import {WheelSheet} from './WheelSheet';

type Asked = string | Question;
const asQuestion = (asked: Asked): Question => (typeof asked === 'string' ? {text: asked} : asked);
const confirm = async ({dialogs, theme}: Ground, question: Asked) =>
  (await dialogs.current?.ask(asQuestion(question), theme)) ?? false;
const tell = async (screen: Ground, notice: Asked) =>
  void (await confirm(screen, {ok: '知道了', ...asQuestion(notice), cancel: null}));
const open = async <P extends Answering>(
  {dialogs}: Ground,
  Dialog: ComponentType<P>,
  props: Omit<P, 'answer'>,
): Promise<ResultOf<P> | undefined> => dialogs.current?.open(Dialog, props);
const choose = <V>(screen: Ground, title: string, options: Choices<V>) =>
  open(screen, ChoiceSheet<V>, {title, options});

interface ManyOptions<V> {
  /** The value at which the wheel starts. */
  present?: V;
  /** Text of the button that confirms the choice. */
  ok?: string;
}
const chooseOfMany = async <V>(
  screen: Ground,
  title: string,
  options: Choices<V>,
  {present, ok}: ManyOptions<V> = {},
): Promise<V | undefined> => {
  const choices = options.map(choiceOf);
  const at = choices.findIndex(({value}) => value === present);
  const lists = [choices.map(({label}) => label)];
  const turned = await open(screen, WheelSheet, {title, lists, start: [Math.max(0, at)], doneText: ok});
  return turned ? choices[turned.chosen[0] ?? 0]?.value : undefined;
};

interface Writes {
  <P extends PathName>(write: WriteTo<P>): Promise<Written<CameFrom<P>>>;
  /** A change that another function has put together. */
  (write: Write): Promise<Written>;
}

/** A component that asks the member and writes to the servers. Screens are; a list or a sheet of theirs may be. */
export class Acting<P = object, S = object> extends Living<P, S> {
  private stay = <T>(value: T): T => {
    if (this.gone) throw new Overtaken();
    return value;
  };

  /** Asks the member; false when declined. Never goes on once the screen has closed. */
  confirm = async (question: Asked): Promise<boolean> => this.stay(await confirm(this.context as Ground, question));
  /** Tells the member something that has to be read, and goes on when it was. */
  tell = async (notice: Asked): Promise<void> => this.stay(await tell(this.context as Ground, notice));

  /**
   * Shows a dialog for this moment: `const price = await this.dialog(RiseInPriceModal, {order})`. It ends itself with
   * `answer(…)`; undefined when the member has left it.
   */
  dialog = async <P extends Answering>(
    Dialog: ComponentType<P>,
    props: Omit<P, 'answer'>,
  ): Promise<ResultOf<P> | undefined> => this.stay(await open(this.context as Ground, Dialog, props));
  /** One of a few, from a sheet: the option's value. */
  oneOf = async <V>(title: string, options: Choices<V>): Promise<V | undefined> =>
    this.stay(await choose(this.context as Ground, title, options));

  /** One of many, from a wheel. */
  oneOfMany = async <V>(title: string, options: Choices<V>, more?: ManyOptions<V>): Promise<V | undefined> =>
    this.stay(await chooseOfMany(this.context as Ground, title, options, more));

  /** Asks a server for a change; `Write` says what one record settles. One at a time, until the screen has closed. */
  write = (async (write: WriteTo<PathName>): Promise<Written> => {
    const {current} = (this.context as Ground).dialogs;
    if (!current || this.closing || this.gone) {
      if (!this.gone) toast(write.busy ?? BUSY);
      return {outcome: 'unsent', ok: false, msg: '', status: ''};
    }
    return this.stay(await current.writer.run(write, end => this.atEnd(end)));
  }) as Writes;
}

/** To ask and to tell from components that are functions. */
export function useDialogs() {
  const screen = useContext(ScreenContext);
  return useMemo(
    () => ({
      confirm: (question: Asked) => confirm(screen, question),
      tell: (notice: Asked) => tell(screen, notice),
      dialog: <P extends Answering>(Dialog: ComponentType<P>, props: Omit<P, 'answer'>) => open(screen, Dialog, props),
      oneOf: <V>(title: string, options: Choices<V>) => choose(screen, title, options),
      oneOfMany: <V>(title: string, options: Choices<V>, more?: ManyOptions<V>) =>
        chooseOfMany(screen, title, options, more),
    }),
    [screen],
  );
}
