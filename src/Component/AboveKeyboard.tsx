import {KeyboardAvoidingView, type ViewProps} from 'react-native';

/**
 * Ends where the keyboard begins. Android leaves the screen at its full height under it, and older phones, which don't, are
 * not pushed twice: what counts is how much the keyboard covers.
 */
export const AboveKeyboard = (props: ViewProps) => <KeyboardAvoidingView behavior="padding" {...props} />;
