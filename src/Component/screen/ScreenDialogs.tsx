import {type ComponentType, createRef} from 'react';
import {EventName_LoginStatusListener} from '../../host/events';
import {topRoute} from '../../navigation';
import {appDialog, type Question} from '../../services/appDialog';
import type {Theme} from '../../style';
import {Living} from '../Living';
import {PayPasswordModal} from '../pay/PayPasswordModal';
import {type Answering, Opened, type Opening, type ResultOf} from './Opened';
import {QuestionAlert} from './QuestionAlert';
import {frontGround, type Ground, grounds, NOWHERE, root, ScreenContext} from './ScreenContext';
import {Writer} from './Writer';

interface State {
  /** The pay password was asked for: its modal stays mounted from then on. */
  pays?: boolean;
  opened: Opening[];
}

/** Asks on behalf of one screen and sends what it writes. Mounted once around each screen, whatever stands on it. */
export class ScreenDialogs extends Living<{within?: ScreenDialogs}, State> {
  state: State = {opened: []};
  writer = new Writer(this);
  private password = createRef<PayPasswordModal>();
  /** The same component in each open sheet: a phone shows a further dialog only from within the open one. */
  private inner: ScreenDialogs[] = [];
  private get place(): ScreenDialogs {
    // The app's own questions open on a sheet of the screen in front, and those of a screen on a sheet of the app.
    const other = this === root.dialogs.current ? frontGround() : root;
    return this.sheet ?? other.dialogs.current?.sheet ?? this;
  }
  /** The newest open sheet. A screen that looks like a dialog counts as a sheet itself. */
  private get sheet(): ScreenDialogs | undefined {
    return this.inner.findLast(({gone}) => !gone) ?? ((this.context as Ground).above ? this : undefined);
  }
  /** Each `ModalCard` draws this in itself, for the dialogs that open on it. */
  inside = () => <ScreenDialogs within={this} />;

  componentDidMount() {
    const {within} = this.props;
    this.listen(EventName_LoginStatusListener, this.writer.forget);
    within?.inner.push(this);
    const ground = this.context as Ground;
    if (ground.route && !within) {
      grounds.set(ground.route, ground);
      this.atEnd(() => grounds.delete(ground.route!));
    }
    this.atEnd(() => {
      if (within) within.inner = within.inner.filter(other => other !== this);
    });
  }

  isInFront(): boolean {
    const {route} = this.context as Ground;
    return !route || topRoute()?.key === route;
  }

  /** Resolves when all that was set so far has been drawn. */
  drawn = () => new Promise<void>(done => (this.gone ? done() : this.setState(null, done)));

  private asked = new Set<Question>();
  /**
   * Asks a question; the back key answers no. While the same question is open, a second call answers no at once, for a
   * double tap or key.
   */
  ask = async (question: Question, theme: Theme = this.theme): Promise<boolean> => {
    if (this.asked.has(question)) return false;
    this.asked.add(question);
    const answer = await this.open(QuestionAlert, question, theme);
    this.asked.delete(question);
    return answer ?? false;
  };

  private count = 0;
  /** Shows a dialog that is there for this moment only, and gives its answer; undefined when the member has left it. */
  open = <P extends Answering>(Dialog: ComponentType<P>, props: Omit<P, 'answer'>, asks?: Theme) =>
    new Promise<ResultOf<P> | undefined>(resolve => {
      const {place} = this;
      const forget = place.atEnd(() => resolve(undefined));
      const ended = (result?: unknown) => {
        forget();
        resolve(result as ResultOf<P>);
      };
      const opening: Opening = {key: ++place.count, Dialog, props, asks, ended};
      place.setState(({opened}) => ({opened: [...opened, opening]}));
    });
  private takeAway = (opening: Opening) =>
    this.setState(({opened}) => ({opened: opened.filter(other => other !== opening)}));

  /** The pay password as typed; '' when the member thought better of it. */
  askPassword = (warmText: string) =>
    new Promise<string>(answer => {
      const {place} = this;
      place.atEnd(() => answer(''));
      place.setState({pays: true}, () =>
        place.password.current?.show({warmText, callback: ({text}) => answer(text), onEnded: () => answer('')}),
      );
    });

  render() {
    const {pays, opened} = this.state;
    if (!pays && !opened.length) return null;
    const ground = this.context as Ground;
    // Dialogs that are opened after a question wait until it is answered.
    const question = opened.findIndex(({asks}) => asks);
    return (
      <>
        {opened.slice(0, question < 0 ? undefined : question + 1).map(opening => (
          <Opened key={opening.key} opening={opening} ground={ground} gone={this.takeAway} />
        ))}
        <ScreenContext.Provider value={{...ground, dialogs: NOWHERE}}>
          {pays && <PayPasswordModal ref={this.password} />}
        </ScreenContext.Provider>
      </>
    );
  }
}

/** The dialogs of whatever stands above the screens, and of the app's services. */
export const RootDialogs = () => (
  <ScreenDialogs
    ref={dialogs => {
      root.dialogs.current = appDialog.current = dialogs;
    }}
  />
);
