import {Component, type ReactNode, useEffect, useRef} from 'react';
import {Animated} from 'react-native';
import * as s from '../style';

/** Fades in like the phone's own dialogs. Screen readers read nothing but this while it is open. */
const Dialog = ({children}: {children: ReactNode}) => {
  const opacity = useRef(new Animated.Value(0)).current;
  useEffect(() => Animated.timing(opacity, {toValue: 1, duration: 200, useNativeDriver: true}).start(), [opacity]);
  return (
    <Animated.View accessibilityViewIsModal style={[s.fill, {opacity}]}>
      {children}
    </Animated.View>
  );
};

type Drawn = Map<object, {key: number; dialog: ReactNode}>;
/**
 * Lies over a dialog, or over a screen that looks like one, and draws the dialogs that open on it. The phone's own
 * dialogs can't be used for that: when an iPhone has to close two at once, after a push message or a logout, the lower
 * one stays, invisible, and takes all taps.
 */
export class Above extends Component<object, {drawn: Drawn}> {
  state = {drawn: new Map() as Drawn};
  private count = 0;

  /** Draws the dialog of `who`; null removes it. */
  draw = (who: object, dialog: ReactNode) =>
    this.setState(({drawn}) => {
      if (!dialog && !drawn.has(who)) return null;
      const next = new Map(drawn);
      if (dialog) next.set(who, {key: next.get(who)?.key ?? ++this.count, dialog});
      else next.delete(who);
      return {drawn: next};
    });

  render() {
    return [...this.state.drawn.values()].map(({key, dialog}) => <Dialog key={key}>{dialog}</Dialog>);
  }
}
