import {requireNativeComponent, type ViewProps} from 'react-native';

/** The conversations as the host of an iPhone draws them. */
export const TIMMessageListView = requireNativeComponent<ViewProps & {source: string}>('TIMMessageListView');
