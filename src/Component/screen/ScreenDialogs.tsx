import {type ComponentType, createRef} from 'react';
import {appDialog, type Question} from '../../services/appDialog';
import type {Theme} from '../../style';
import {CommonAlertModal} from '../CommonAlertModal';
import {Living} from '../Living';
import {PayPasswordModal} from '../pay/PayPasswordModal';
import {type Answering, Opened, type Opening, type ResultOf} from './Opened';
import {type Ground, grounds, root, ScreenContext} from './ScreenContext';
import {Writer} from './Writer';

interface Asked extends Question {
  theme?: Theme;
  answer: (yes: boolean) => void;
}
interface State {
  asked?: Asked;
  /** The pay password was asked for once: its modal stays. */
  pays?: boolean;
  opened: Opening[];
}

/** Its own dialogs are no place for further ones. */
const NOWHERE = {current: null};

/** Asks on behalf of one screen and sends what it writes. Mounted once around each screen, whatever stands on it. */
export class ScreenDialogs extends Living<{within?: ScreenDialogs}, State> {
  state: State = {opened: []};
  writer = new Writer(this);
  private alert = createRef<CommonAlertModal>();
  private password = createRef<PayPasswordModal>();
  private waiting: Asked[] = [];
  /** The places in the sheets that are open: a phone shows a dialog only from within the one that is up. */
  private inner: ScreenDialogs[] = [];
  private get place(): ScreenDialogs {
    return this.inner.at(-1) ?? this;
  }
  /** For the frame of sheets and dialogs. */
  inside = () => <ScreenDialogs within={this} />;

  componentDidMount() {
    const {within} = this.props;
    within?.inner.push(this);
    const ground = this.context as Ground;
    if (ground.route && !within) {
      grounds.set(ground.route, ground);
      this.atEnd(() => grounds.delete(ground.route!));
    }
    this.atEnd(() => {
      if (within) within.inner = within.inner.filter(other => other !== this);
      for (const {answer} of [this.state.asked, ...this.waiting].filter(asked => !!asked)) answer(false);
    });
  }

  /** All that the screen has set by now is in its state. */
  drawn = () => new Promise<void>(done => (this.gone ? done() : this.setState(null, done)));

  /** One question after another. The back key says no. */
  ask = (question: Question, theme?: Theme) =>
    new Promise<boolean>(answer => {
      const {place} = this;
      place.waiting.push({...question, theme, answer});
      if (!place.state.asked) place.next();
    });

  private close = (then: () => void) => this.alert.current?._hide(then);
  private closed = () => {
    const {asked} = this.state;
    // Closed by the back key: the buttons answer before this.
    void Promise.resolve().then(() => asked?.answer(false));
    this.next();
  };
  private next = () => {
    const asked = this.waiting.shift();
    this.setState({asked}, () => asked && this.alert.current?._show('', yes => asked.answer(yes)));
  };

  private count = 0;
  /** Shows a dialog that is there for this moment only, and gives its answer; undefined when the member has left it. */
  open = <P extends Answering>(Dialog: ComponentType<P>, props: Omit<P, 'answer'>) =>
    new Promise<ResultOf<P> | undefined>(resolve => {
      const {place} = this;
      const opening: Opening = {key: ++place.count, Dialog, props, ended: resolve as Opening['ended']};
      if (place.gone) return resolve(undefined);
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
        place.password.current?.show({
          warmText,
          callback: ({text}) => answer(text),
          // The button has answered before this.
          onClosed: () => void Promise.resolve().then(() => answer('')),
        }),
      );
    });

  render() {
    const {asked, pays, opened} = this.state;
    if (!asked && !pays && !opened.length) return null;
    const ground = this.context as Ground;
    const {title, text, more, ok, cancel, align, theme = this.theme} = asked ?? {};
    return (
      <>
        {opened.map(opening => (
          <Opened key={opening.key} opening={opening} ground={ground} gone={this.takeAway} />
        ))}
        <ScreenContext.Provider value={{...ground, dialogs: NOWHERE, theme}}>
          {asked && (
            <CommonAlertModal
              ref={this.alert}
              title={title}
              contentText={typeof text === 'function' ? text(this.close) : text}
              contentTextAlign={align}
              okText={ok}
              cancelText={cancel ?? undefined}
              hideCancel={cancel === null}
              closeCallBack={this.closed}
            >
              {more}
            </CommonAlertModal>
          )}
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
