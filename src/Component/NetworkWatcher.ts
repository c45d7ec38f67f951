import {EventName_LoginStatusListener} from '../host/events';
import {watchNetwork} from '../host/network';
import {Living} from './Living';

/**
 * Seconds after a login in which screens and lists that read again by themselves have redrawn. A view that stood for their
 * failure has gone by then, and does not make them read a second time.
 */
const REDRAWN = 0.1;

/**
 * A view that follows the phone's connection: `netStatus` is false while it is offline. What a visitor could not read is
 * read again once he has logged in, as after a loss of the line.
 */
export class NetworkWatcher<P = object> extends Living<P, {netStatus: boolean}> {
  state = {netStatus: true};

  /** The connection is back after a loss, or a visitor has logged in; the view has not redrawn yet. */
  protected cameBack(): void {}
  /** The connection is back, and the view has redrawn. */
  protected redrawnOnline(): void {}

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, isLogin => isLogin && this.after(REDRAWN, () => this.cameBack()));
    let connected = true;
    this.atEnd(
      watchNetwork(({isConnected}) => {
        if (isConnected === connected) return;
        connected = isConnected;
        if (connected) this.cameBack();
        this.setState({netStatus: connected}, () => connected && this.redrawnOnline());
      }),
    );
  }
}
