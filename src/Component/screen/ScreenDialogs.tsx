import {createRef} from 'react';
import {appDialog, type Question} from '../../services/appDialog';
import {CommonAlertModal} from '../CommonAlertModal';
import {Living} from '../Living';
import {PayPasswordModal} from '../PayPasswordModal';
import {rootDialogs} from './ScreenContext';
import {Writer} from './Writer';

interface Asked extends Question {
  answer: (yes: boolean) => void;
}
interface State {
  asked?: Asked;
  /** The pay password was asked for once: its modal stays. */
  pays?: boolean;
}

/** Asks on behalf of one screen and sends what it writes. Mounted once around each screen, whatever stands on it. */
export class ScreenDialogs extends Living<object, State> {
  state: State = {};
  writer = new Writer(this);
  private alert = createRef<CommonAlertModal>();
  private password = createRef<PayPasswordModal>();
  private waiting: Asked[] = [];

  /** One question after another. The back key says no. */
  ask = (question: Question) =>
    new Promise<boolean>(answer => {
      this.waiting.push({...question, answer});
      if (!this.state.asked) this.next();
    });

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

  /** The pay password as typed; '' when the member thought better of it. */
  askPassword = (warmText = '') =>
    new Promise<string>(answer =>
      this.setState({pays: true}, () =>
        this.password.current?.show({
          warmText,
          callback: ({text}) => answer(text),
          // The button has answered before this.
          onClosed: () => void Promise.resolve().then(() => answer('')),
        }),
      ),
    );

  render() {
    const {asked, pays} = this.state;
    const {title = '', text, align, ok, cancel} = asked ?? {};
    return (
      <>
        {asked && (
          <CommonAlertModal
            ref={this.alert}
            title={title}
            contentText={text}
            contentTextAlign={align}
            okText={ok}
            cancelText={cancel ?? undefined}
            hideCancel={cancel === null}
            closeCallBack={this.closed}
          />
        )}
        {pays && <PayPasswordModal ref={this.password} />}
      </>
    );
  }
}

/** The dialogs of whatever stands above the screens, and of the app's services. */
export const RootDialogs = () => (
  <ScreenDialogs
    ref={dialogs => {
      rootDialogs.current = appDialog.current = dialogs;
    }}
  />
);
