import {requireNativeComponent, type ViewProps} from 'react-native';
import * as s from '../../style';

interface HostProps extends ViewProps {
  flash: 'off';
  /** The point of the picture that stays sharp. */
  focus: {x: number; y: number};
}
const HostCamera = requireNativeComponent<HostProps>('ZinquoCamera');

/** What the back camera sees. `HostMedia.capture` takes a photo of it. */
export const CameraPreview = () => (
  <HostCamera accessibilityLabel="相机画面" flash="off" focus={{x: 0.5, y: 0.5}} style={s.flex1} />
);
