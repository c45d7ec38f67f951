// The smallest app on the same libraries, with the same phone around it.
import '../../standin/host/install';
import {AppRegistry} from 'react-native';
import {host} from '../../standin/host';
import {EmptyApp} from '../../web/bench/EmptyApp';

AppRegistry.registerComponent('ZinquoApp', () => EmptyApp);
Object.assign(globalThis, {host});
