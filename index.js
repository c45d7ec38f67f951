import {AppRegistry} from 'react-native';
import {AppRoot} from './src/AppRoot';

AppRegistry.registerComponent('ZinquoApp', () => AppRoot);
