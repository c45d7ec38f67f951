import {ChevronRight} from 'lucide-react-native';
import {Image, type StyleProp, StyleSheet, Text, type ViewStyle} from 'react-native';
import {icon_tip} from '../host/images';
import {PushToPage} from '../navigation';
import * as s from '../style';
import {OFFLINE_TEXT} from './NetworkErrorView';
import {NetworkWatcher} from './NetworkWatcher';
import {Touch} from './Touch';

const OFFLINE = '#EF5936';

/** The red strip that says the phone is offline and leads to the guide. */
export const OfflineStrip = ({style}: {style?: StyleProp<ViewStyle>}) => (
  <Touch onPress={() => PushToPage('AppNetworkCheckGuidePage')} hitSlop={4} style={[styles.strip, style]}>
    <Image source={icon_tip} style={styles.icon} />
    <Text style={[s.flex1, s.fs_13, {color: OFFLINE}]}>{OFFLINE_TEXT}</Text>
    <ChevronRight size={16} color={OFFLINE} />
  </Touch>
);

/** Stands in the layout of a screen while the phone is offline. `netWorkChange` runs when the connection is back. */
export class NetworkWarningBar extends NetworkWatcher<{netWorkChange?: () => void}> {
  redrawnOnline() {
    this.props.netWorkChange?.();
  }

  render() {
    return this.state.netStatus ? null : <OfflineStrip />;
  }
}

const styles = StyleSheet.create({
  strip: {
    ...s.flexRow,
    ...s.aCenter,
    minHeight: 36,
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 4,
    backgroundColor: '#FFEDE9',
  },
  icon: {width: 16, height: 16, tintColor: OFFLINE},
});
