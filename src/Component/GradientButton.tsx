import {type StyleProp, Text, type TextStyle} from 'react-native';
import * as s from '../style';
import {Gradient} from './Gradient';
import {Touch} from './Touch';
import {useTheme} from './theme';

interface Props {
  text?: string;
  colors?: readonly string[];
  width?: number;
  height?: number;
  borderRadius?: number;
  /** From both sides of the screen. */
  marginLeft?: number;
  /** In place of the whole style of the text. */
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
}

/** A wide button; it fills the screen but for its margins. */
export const GradientButton = ({
  text = '',
  colors,
  width,
  height,
  borderRadius,
  marginLeft,
  textStyle,
  onPress,
}: Props) => {
  const theme = useTheme();
  const margin = marginLeft || 15;
  const size = {width: width || s.SCREEN_WIDTH - margin * 2, lineHeight: height || 40, height: height || 40};
  return (
    <Touch onPress={onPress} style={{width: size.width, marginLeft: margin}}>
      <Gradient
        colors={colors ?? [...theme.colors].reverse()}
        style={{borderRadius: borderRadius || 20, overflow: 'hidden'}}
      >
        <Text style={textStyle ?? [size, s.fs_16, s.c_w, s.ta_c]}>{text}</Text>
      </Gradient>
    </Touch>
  );
};
