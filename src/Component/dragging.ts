import {PanResponder, type PanResponderGestureState, type ViewStyle} from 'react-native';
import * as s from '../style';

interface Drag {
  /** Whether a touch that has moved so far is meant for the view; else it stays with what lies inside or around. */
  takes: (gesture: PanResponderGestureState) => boolean;
  /** Is asked at the first touch already, and before what lies inside. */
  isFirst?: boolean;
  /** Lets go when something else wants the finger. */
  yields?: boolean;
  start?: () => void;
  move: (gesture: PanResponderGestureState) => void;
  end: (gesture: PanResponderGestureState) => void;
}

/** Browsers report a click after a drag that ends on the thing it began on. */
const swallowClick = () => {
  if (!s.isWeb()) return;
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, {capture: true});
  setTimeout(() => window.removeEventListener('click', swallow, {capture: true}));
};

/** Handlers for a view that follows the finger or the mouse. */
export const dragging = ({takes, isFirst = false, yields = false, start, move, end}: Drag) =>
  PanResponder.create({
    onStartShouldSetPanResponder: (_, gesture) => isFirst && takes(gesture),
    onStartShouldSetPanResponderCapture: (_, gesture) => isFirst && takes(gesture),
    onMoveShouldSetPanResponder: (_, gesture) => takes(gesture),
    onMoveShouldSetPanResponderCapture: (_, gesture) => isFirst && takes(gesture),
    onPanResponderTerminationRequest: () => yields,
    onPanResponderGrant: start,
    onPanResponderMove: (_, gesture) => move(gesture),
    onPanResponderRelease: (_, gesture) => {
      swallowClick();
      end(gesture);
    },
    onPanResponderTerminate: (_, gesture) => end(gesture),
  }).panHandlers;

/** In a browser the page itself may scroll only in the directions named here while a finger is on the view. */
export const browserScrolls = (directions: 'pan-x' | 'pan-y' | 'none') =>
  (s.isWeb() ? {touchAction: directions, userSelect: 'none'} : {}) as ViewStyle;

/** Cuts off what lies outside. Browsers would else scroll it into view when the keyboard reaches it. */
export const clipped = {overflow: s.isWeb() ? 'clip' : 'hidden'} as ViewStyle;
