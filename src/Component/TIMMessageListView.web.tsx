import type {ViewProps} from 'react-native';

/** Only iPhones have it. */
export const TIMMessageListView = (_: ViewProps & {source: string}) => null;
