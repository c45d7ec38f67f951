import type {StyleProp, ViewStyle} from 'react-native';

export interface FrameState {
  /** Address of the page on show; '' when the page does not let it be read. */
  url: string;
  title: string;
  canGoBack: boolean;
}
export interface WebFrameProps {
  url: string;
  /** Asked before the page loads another address; false keeps it where it is. */
  allows: (url: string) => boolean;
  onStart?: () => void;
  onLoaded?: (state: FrameState) => void;
  onFailed?: () => void;
  /** The page or its own history changed. */
  onMoved?: (state: FrameState) => void;
  /** What the page says to the app, and the address of the page that says it. */
  onMessage?: (text: string, from: string) => void;
  style?: StyleProp<ViewStyle>;
}
/** What a frame can be asked by reference. */
export interface WebFrameActions {
  /** Runs a statement in the page. */
  run(statement: string): void;
  back(): void;
  reload(): void;
}
