import {RotateCw} from 'lucide-react-native';
import {Text} from 'react-native';
import * as s from '../style';
import {NetworkWatcher} from './NetworkWatcher';
import {Touch} from './Touch';

/**
 * Stands beside figures that could not be read. Reads them again when it is tapped, when the network is back, and when a
 * visitor logs in.
 */
export class RetryLink extends NetworkWatcher<{retry: () => void; color?: string}> {
  cameBack() {
    this.props.retry();
  }

  render() {
    const {retry, color = s.colorLink} = this.props;
    return (
      <Touch onPress={retry} hitSlop={12} style={[s.flexRow, s.aCenter, s.gap_4]}>
        <RotateCw size={13} color={color} />
        <Text style={[s.fs_13, {color}]}>重新加载</Text>
      </Touch>
    );
  }
}
