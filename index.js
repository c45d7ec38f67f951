import {AppRegistry} from 'react-native';
import {AppRoot} from './src/AppRoot';
import {Overtaken} from './src/api/Overtaken';

// Whoever waited for an answer that counts no longer ends without a word; other faults reach the host's crash reports.
globalThis.HermesInternal?.enablePromiseRejectionTracker?.({
  allRejections: true,
  onUnhandled: (_, reason) => reason instanceof Overtaken || globalThis.ErrorUtils?.reportError(reason),
});
AppRegistry.registerComponent('ZinquoApp', () => AppRoot);
