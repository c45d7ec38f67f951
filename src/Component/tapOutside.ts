import {type GestureResponderEvent, Keyboard} from 'react-native';
import {isIOS} from '../style/sizes';

/** A finger that moved further than this has scrolled. */
const STILL = 10;
let down = 0;

/** Handlers for the outermost view: an iPhone has no key that closes the keyboard, so a tap on an empty place does. */
export const tapOutside = {
  onStartShouldSetResponder: () => isIOS() && Keyboard.isVisible(),
  onResponderGrant: ({nativeEvent}: GestureResponderEvent) => {
    down = nativeEvent.pageY;
  },
  onResponderRelease: ({nativeEvent}: GestureResponderEvent) => {
    if (Math.abs(nativeEvent.pageY - down) < STILL) Keyboard.dismiss();
  },
};
