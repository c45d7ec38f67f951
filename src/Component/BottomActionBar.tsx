import {StyleSheet, Text, View} from 'react-native';
import * as s from '../style';
import {Gradient} from './Gradient';
import {Touch} from './Touch';
import {useTheme} from './theme';

interface BottomAction {
  name?: string;
  callback?: () => void;
  /** A gradient of at least two colours; with fewer the button has its usual ones. */
  colors?: readonly string[];
  text_color?: string;
  /** Outlined in the screen's colour instead of grey: for a first button that matters as much as the last. */
  isLined?: boolean;
  /** It can't be done now; the screen says why. */
  isOff?: boolean;
}

/** The buttons at the foot of a screen. Of two or more the first is the lesser one; null leaves a place empty. */
export const BottomActionBar = ({data}: {data: readonly (BottomAction | null)[]}) => {
  const theme = useTheme();
  return (
    <View style={[s.foot, styles.bar]}>
      {data.map((action, index) => {
        if (!action) return <View key={index} style={s.flex1} />;
        const {name, callback, colors = [], text_color, isLined, isOff} = action;
        const lesser = index === 0 && data.length > 1;
        const fill = isOff
          ? ['#CCCCCC', '#CCCCCC']
          : isLined
            ? [s.colorW, s.colorW]
            : lesser
              ? ['#F1F1F1', '#F1F1F1']
              : theme.colors;
        const color = text_color || (isLined ? theme.color : lesser ? s.color3 : s.colorW);
        return (
          <Touch key={index} disabled={isOff} onPress={callback} style={s.flex1}>
            <Gradient
              colors={colors.length > 1 ? colors : fill}
              style={[
                styles.button,
                data.length > MANY && {paddingHorizontal: 2},
                isLined && {borderWidth: 1, borderColor: theme.color},
              ]}
            >
              <Text
                maxFontSizeMultiplier={data.length > MANY ? 1 : undefined}
                style={[data.length > MANY ? s.fs_14 : s.fs_15, s.fw_m, s.ta_c, {color}]}
              >
                {name || (lesser ? '取消' : '确定')}
              </Text>
            </Gradient>
          </Touch>
        );
      })}
    </View>
  );
};

/** With more buttons than this the gaps between them are smaller. */
const MANY = 3;
const styles = StyleSheet.create({
  // Buttons of one bar are as high as the one with the most words.
  bar: {alignItems: 'stretch'},
  button: {...s.center, flexGrow: 1, minHeight: 44, borderRadius: 22, paddingHorizontal: 10, paddingVertical: 4},
});
