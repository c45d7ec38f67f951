import type {ComponentType} from 'react';
import {EventName_AppDataRefreshListener} from '../../host/events';
import type {Theme} from '../../style';
import {Living} from '../Living';
import type {ModalCard} from '../ModalCard';
import {type Ground, NOWHERE, ScreenContext} from './ScreenContext';

/** What a dialog is given to end itself with: it closes first, and then whoever opened it hears. */
export interface Answers<Result = void> {
  answer: (result: Result) => void;
}
export type Answering = Partial<Answers<never>>;
export type ResultOf<P> = P extends {answer?: (result: infer Result) => void} ? Result : never;

/** A dialog that was made for one moment. */
export interface Opening {
  key: number;
  // biome-ignore lint/suspicious/noExplicitAny: `open` has checked them against each other
  Dialog: ComponentType<any>;
  props: object;
  /** Given for questions: their colours. A question waits until the one before is answered, and stays when the tab changes. */
  asks?: Theme;
  /** Undefined when the member has left it. */
  ended: (result?: unknown) => void;
}
interface Props {
  opening: Opening;
  ground: Ground;
  /** The dialog has closed. */
  gone: (opening: Opening) => void;
}

/** Shows the dialog as soon as it is mounted, and removes it when it has closed. */
export class Opened extends Living<Props> {
  private frame?: ModalCard;
  private isAnswered = false;
  private ground: Ground = {
    ...this.props.ground,
    ...(this.props.opening.asks && {theme: this.props.opening.asks, dialogs: NOWHERE}),
    // The first `ModalCard` is the dialog itself and opens at once; others in it wait for their `show`.
    opens: frame => {
      if (this.frame && this.frame !== frame) return;
      this.frame = frame;
      frame.show();
      return this.ended;
    },
  };

  private answer = (result: unknown) => {
    if (this.isAnswered) return;
    this.isAnswered = true;
    this.frame?.hide(() => this.props.opening.ended(result));
  };
  /** The dialog has closed. When no button has answered by now, the answer is undefined. */
  private ended = () => {
    this.answer(undefined);
    this.props.gone(this.props.opening);
  };
  componentDidMount() {
    // A dialog that is no question closes when another main tab comes up.
    if (!this.props.opening.asks) this.listen(EventName_AppDataRefreshListener, () => this.frame?.hide());
  }

  render() {
    const {Dialog, props} = this.props.opening;
    return (
      <ScreenContext.Provider value={this.ground}>
        <Dialog {...props} answer={this.answer} />
      </ScreenContext.Provider>
    );
  }
}
