// The browser's stand-in for the phone's controls, plus the two names that libraries with native code import.
export * from 'react-native-web';

export const TurboModuleRegistry = {get: () => null, getEnforcing: () => ({})};
export const requireNativeComponent = (name: string) => name;
