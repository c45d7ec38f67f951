import {Component, type ComponentType} from 'react';
import {addListener, EventName_AppDataRefreshListener} from '../../host/events';
import {whenDialogsAreGone} from '../dialogTurn';
import type {ModalCard} from '../ModalCard';
import {type Ground, ScreenContext} from './ScreenContext';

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
  /** Undefined when the member has left it. */
  ended: (result?: unknown) => void;
}
interface Props {
  opening: Opening;
  ground: Ground;
  /** It has gone from the screen. */
  gone: (opening: Opening) => void;
}

/** Shows the dialog as soon as it stands, and takes it away when it has closed. */
export class Opened extends Component<Props> {
  private frame?: ModalCard;
  private isAnswered = false;
  private ground: Ground = {
    ...this.props.ground,
    // The first frame is the dialog's own; others in it open when they are told to.
    opens: frame => {
      if (this.frame) return;
      this.frame = frame;
      frame.show();
      return this.closed;
    },
  };

  private answer = (result: unknown) => {
    if (this.isAnswered) return;
    this.isAnswered = true;
    this.frame?.hide(() => this.props.opening.ended(result));
  };
  private closed = () =>
    whenDialogsAreGone(async () => {
      // What the sheet's own mark does comes right after this.
      await undefined;
      this.answer(undefined);
      this.props.gone(this.props.opening);
    });
  // It belongs to the main tab on which it was opened.
  private tabs = addListener(EventName_AppDataRefreshListener, () => this.frame?.hide());
  componentWillUnmount() {
    this.tabs.remove();
    this.props.opening.ended();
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
