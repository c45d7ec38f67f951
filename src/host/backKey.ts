import {BackHandler} from 'react-native';

/** The phone's back key: the newest handler that answers true has taken it, else the screen on top closes. */
export const watchBackKey = (handler: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};
