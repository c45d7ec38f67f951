/*
 * Draws the same row of texts twice, side by side, and slides both left in a loop. The layout of
 * the first copy reports its width to `run`, which starts the movement; when the row has moved by
 * that width, the second copy stands where the first began, so the jump back to 0 is not seen.
 */
import {Animated, Easing, type StyleProp, Text, type TextStyle, View} from 'react-native';
import * as s from '../style';
import {Living} from './Living';

interface Props {
  data: readonly {value: string}[];
  /** Points a second. */
  speed?: number;
  height?: number;
  /** Points between two texts. */
  separator?: number;
  textStyle?: StyleProp<TextStyle>;
}

/** Texts that pass from right to left in an endless row. */
export class MarqueeText extends Living<Props> {
  private offset = new Animated.Value(0);
  private running?: Animated.CompositeAnimation;

  componentDidMount() {
    // Reads `running` only when called, so it stops the latest loop, not the one present at
    // mounting.
    this.atEnd(() => this.running?.stop());
  }

  private run = (width: number) => {
    const {speed = 30} = this.props;
    this.running?.stop();
    // An empty row has no width and stays still.
    if (!width) return;
    // A stopped loop leaves the offset midway; a new one must start from 0.
    this.offset.setValue(0);
    // A row 300 wide at speed 30 takes 10000 ms a round.
    this.running = Animated.loop(
      Animated.timing(this.offset, {
        toValue: -width,
        duration: (width / speed) * 1000,
        easing: Easing.linear,
        useNativeDriver: !s.isWeb(),
      }),
    );
    this.running.start();
  };

  render() {
    const {data, height = 17, separator = 10, textStyle} = this.props;
    // The last text has the margin too, so the measured width includes the gap before the second
    // copy.
    const texts = data.map(({value}, at) => (
      <Text key={at} numberOfLines={1} style={[textStyle, {lineHeight: height, marginRight: separator}]}>
        {value}
      </Text>
    ));
    return (
      <View style={{flexGrow: 1, height, overflow: 'hidden'}}>
        <Animated.View style={[s.flexRow, s.absolute, {transform: [{translateX: this.offset}]}]}>
          <View style={s.flexRow} onLayout={({nativeEvent}) => this.run(nativeEvent.layout.width)}>
            {texts}
          </View>
          {/* Follows at the end of the first, so that no gap is seen. */}
          <View style={s.flexRow} accessibilityElementsHidden importantForAccessibility="no-hide-descendants">
            {texts}
          </View>
        </Animated.View>
      </View>
    );
  }
}
