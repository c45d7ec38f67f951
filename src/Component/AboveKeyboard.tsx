import {useEffect} from 'react';
import {DeviceEventEmitter, Keyboard, KeyboardAvoidingView, type ViewProps} from 'react-native';
import {isIOS} from '../style/sizes';

/** What opens while the keyboard is up is told of it like everybody before: the phone tells only of changes. */
function tellOfKeyboard() {
  if (!Keyboard.isVisible()) return;
  const event = {duration: 0, endCoordinates: Keyboard.metrics()};
  DeviceEventEmitter.emit(isIOS() ? 'keyboardWillShow' : 'keyboardDidShow', event);
}

/**
 * Ends where the keyboard begins. Android leaves the screen at its full height under it, and older phones, which don't, are
 * not pushed twice: what counts is how much the keyboard covers.
 */
export const AboveKeyboard = (props: ViewProps) => {
  useEffect(tellOfKeyboard, []);
  return <KeyboardAvoidingView behavior="padding" {...props} />;
};
