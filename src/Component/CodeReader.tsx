import type {ComponentProps} from 'react';
import {requireNativeComponent} from 'react-native';
import type {CodeReaderProps} from './CodeReaderTypes';

export type * from './CodeReaderTypes';

const HostReader = requireNativeComponent<
  Omit<CodeReaderProps, 'onRead'> & {
    onRead: (event: {nativeEvent: {data?: string}}) => void;
    accessibilityLabel: string;
  }
>('NativeCodeReader');

/** The phone's back camera, reading codes of one kind. */
export const CodeReader = ({onRead, ...rest}: CodeReaderProps) => (
  <HostReader
    {...(rest as ComponentProps<typeof HostReader>)}
    accessibilityLabel="相机取景"
    onRead={({nativeEvent}) => onRead(nativeEvent.data ?? '')}
  />
);
