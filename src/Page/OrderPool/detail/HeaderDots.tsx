import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';

interface Props {
  dotNum: number;
  selectColor?: string;
  defaultColor?: string;
  selectWidth?: number;
  defaultWidth?: number;
  /** Laid over the row's own look, and over that of the current dot and of the others. */
  dotStyle?: StyleProp<ViewStyle>;
  dotSelectStyle?: StyleProp<ViewStyle>;
  dotDefaultStyle?: StyleProp<ViewStyle>;
}

/** Small dots over the lower edge of a carousel; `_setIndex` tells them which page is on show. */
export class HeaderDots extends Living<Props, {atIndex: number}> {
  state = {atIndex: 0};
  _setIndex = (atIndex: number) => this.setState({atIndex});

  render() {
    const {
      dotNum,
      selectColor = s.colorW,
      defaultColor = `${s.colorW}80`,
      selectWidth = 12,
      defaultWidth = 6,
    } = this.props;
    const {dotStyle, dotSelectStyle, dotDefaultStyle} = this.props;
    if (!(dotNum > 1)) return null;
    return (
      <View pointerEvents="none" style={[styles.row, dotStyle]}>
        {Array.from({length: dotNum}, (_, at) => {
          const current = at === this.state.atIndex;
          const look = current
            ? {width: selectWidth, backgroundColor: selectColor}
            : {width: defaultWidth, backgroundColor: defaultColor};
          return (
            <View
              key={at}
              testID={current ? 'dot-current' : 'dot'}
              style={[styles.dot, look, current ? dotSelectStyle : dotDefaultStyle]}
            />
          );
        })}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.center, position: 'absolute', bottom: 10, left: 0, width: s.SCREEN_WIDTH, gap: 6, zIndex: 1},
  dot: {height: 6, borderRadius: 3},
});
