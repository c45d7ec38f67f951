/*
 * Lays the offline strip over a screen without moving its layout, and runs `callback` once the
 * view has redrawn without the strip.
 */
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import * as s from '../style';
import {OfflineStrip} from './NetworkWarningBar';
import {NetworkWatcher} from './NetworkWatcher';

/** Floats over the content, below the navigation bar, while the phone is offline. */
export class NetworkWarningTip extends NetworkWatcher<{callback?: () => void; style?: StyleProp<ViewStyle>}> {
  redrawnOnline() {
    this.props.callback?.();
  }

  render() {
    // The caller's style comes last, so it can move the strip or change its width.
    return this.state.netStatus ? null : <OfflineStrip style={[styles.tip, this.props.style]} />;
  }
}

const styles = StyleSheet.create({
  tip: {
    position: 'absolute',
    left: 10,
    top: s.NavBarHeight + 10,
    width: s.SCREEN_WIDTH - 20,
    zIndex: 10,
    borderRadius: 8,
  },
});
