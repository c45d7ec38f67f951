import type {NetInfoState} from '@react-native-community/netinfo';

// The library wants its native part in place when it is read: it is fetched at the first question, not at the start.
const read = async () => {
  const {default: netInfo} = await import('@react-native-community/netinfo');
  // Only the connection counts here; the library would also ask a web address every minute.
  netInfo.configure({reachabilityShouldRun: () => false});
  return netInfo;
};
let reading: ReturnType<typeof read> | undefined;
const library = () => (reading ??= read());

// Unknown does not count as offline: right after the start the phone does not know its connection yet.
const connected = ({isConnected}: NetInfoState) => isConnected !== false;

// Browsers and some phones do not say what they are connected by: that is no reason to warn.
const FREE = ['wifi', 'ethernet', 'other', 'unknown'];
const onMobileData = (state: NetInfoState) =>
  !!state.isConnected && state.isInternetReachable !== false && !FREE.includes(state.type);

interface NetworkState {
  isConnected: boolean;
  /** What is loaded now may cost the member money. */
  isMobileData: boolean;
}

/** Reports every change of the connection, and the present state soon after the start. Returns the end of it. */
export function watchNetwork(handler: (state: NetworkState) => void): () => void {
  let ended = false;
  let end = () => {};
  library().then(
    netInfo => {
      if (!ended)
        end = netInfo.addEventListener(state =>
          handler({isConnected: connected(state), isMobileData: onMobileData(state)}),
        );
    },
    error => console.log('watchNetwork', error),
  );
  return () => {
    ended = true;
    end();
  };
}

/** Runs `read` each time the connection is back after a loss. Returns the end of it. */
export function whenBackOnline(read: () => void): () => void {
  let isOff = false;
  return watchNetwork(({isConnected}) => {
    if (isOff && isConnected) read();
    isOff = !isConnected;
  });
}

/** Resolves as soon as the phone is connected: at once when it is. */
export const online = (): Promise<void> =>
  new Promise(resolve => {
    const end = watchNetwork(({isConnected}) => {
      if (!isConnected) return;
      end();
      resolve();
    });
  });

/** Asks once whether the phone is connected. */
export const checkNetStatus = (done: (isConnected: boolean) => void): void => {
  library()
    .then(netInfo => netInfo.fetch())
    .then(
      state => done(connected(state)),
      () => done(false),
    );
};
