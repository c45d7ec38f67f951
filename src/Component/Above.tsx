import {Component, type ReactNode, useEffect, useRef} from 'react';
import {Animated} from 'react-native';
import * as s from '../style';

/** As gently as the phone's own, and alone with whoever listens. */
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
 * Lies over a dialog, or over a screen that looks like one, and draws the dialogs that stand on it. The phone's own won't do:
 * an iPhone that has to take away two at once, as a push or a logout wants it, leaves the lower one there, unseen and dead to
 * taps.
 */
export class Above extends Component<object, {drawn: Drawn}> {
  state = {drawn: new Map() as Drawn};
  private count = 0;

  /** Null when it has gone. */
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
