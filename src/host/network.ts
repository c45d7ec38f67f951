// The library wants its native part in place when it is read: it is fetched at the first question, not at the start.
const library = async () => {
  const {default: netInfo} = await import('@react-native-community/netinfo');
  return netInfo;
};

export interface NetworkState {
  isConnected: boolean;
}

/** Reports every change of the connection, and the present state soon after the start. Returns the end of it. */
export function watchNetwork(handler: (state: NetworkState) => void): () => void {
  let ended = false;
  let end = () => {};
  library().then(
    netInfo => {
      if (ended) return;
      // A state that the phone does not know yet is no loss of the connection.
      end = netInfo.addEventListener(({isConnected}) => handler({isConnected: isConnected !== false}));
    },
    error => console.log('watchNetwork', error),
  );
  return () => {
    ended = true;
    end();
  };
}

/** Asks once whether the phone is connected. */
export const checkNetStatus = (done: (connected: boolean) => void): void => {
  library()
    .then(netInfo => netInfo.fetch())
    .then(
      ({isConnected}) => done(isConnected !== false),
      () => done(false),
    );
};
