export {AppRoot, type StartProps} from './AppRoot';
