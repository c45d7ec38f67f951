import {watchNetwork} from '../host/network';
import {Living} from './Living';

/** A view that follows the phone's connection: `netStatus` is false while it is offline. */
export class NetworkWatcher<P = object> extends Living<P, {netStatus: boolean}> {
  state = {netStatus: true};

  /** The connection is back after a loss; the view has not redrawn yet. */
  protected cameBack(): void {}
  /** The same, after the view has redrawn. */
  protected redrawnOnline(): void {}

  componentDidMount() {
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
