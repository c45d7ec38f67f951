import {Aperture} from 'lucide-react-native';
import {Text, View} from 'react-native';
import * as s from '../../style';

/** A browser shows no live picture: what the camera sees is chosen when the photo is taken. */
export const CameraPreview = () => (
  <View accessibilityLabel="相机画面" style={[s.flex1, s.center, s.gap_12]}>
    <Aperture size={44} color="#FFFFFF66" strokeWidth={1.2} />
    <Text style={[s.fs_13, {color: '#FFFFFF99'}]}>点“拍照”后选择镜头前的画面</Text>
  </View>
);
