// The browser's stand-in for the phone's controls, plus the two names that libraries with native code import.
export * from 'react-native-web';
export {ActivityIndicator, Image, Modal, Text, TextInput, useWindowDimensions} from './controls';

export const TurboModuleRegistry = {get: () => null, getEnforcing: () => ({})};
export const requireNativeComponent = (name: string) => name;
