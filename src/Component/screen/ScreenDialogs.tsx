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
  /** The pay password was asked for once: its modal stays. */
  pays?: boolean;
  opened: Opening[];
}

/** Asks on behalf of one screen and sends what it writes. Mounted once around each screen, whatever stands on it. */
export class ScreenDialogs extends Living<{within?: ScreenDialogs}, State> {
  state: State = {opened: []};
  writer = new Writer(this);
  private password = createRef<PayPasswordModal>();
  /** The places in the sheets that are open: a phone shows a dialog only from within the one that is up. */
  private inner: ScreenDialogs[] = [];
  private get place(): ScreenDialogs {
    // The app itself asks above the sheets of the screen in front, and screens above those of the app.
    const other = this === root.dialogs.current ? frontGround() : root;
    return this.sheet ?? other.dialogs.current?.sheet ?? this;
  }
  /** A screen that looks like a dialog is one. */
  private get sheet(): ScreenDialogs | undefined {
    return this.inner.findLast(({gone}) => !gone) ?? ((this.context as Ground).above ? this : undefined);
  }
  /** For the frame of sheets and dialogs. */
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

  /** All that the screen has set by now is in its state. */
  drawn = () => new Promise<void>(done => (this.gone ? done() : this.setState(null, done)));

  private asked = new Set<Question>();
  /** The back key says no. So does the very question that is still open: a second tap or key on the way back asks no more. */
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
  askPassword = (warmText = '') =>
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
    // One question after another: what comes while one is asked waits for its answer.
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
