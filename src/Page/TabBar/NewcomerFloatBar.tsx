/*
 * Floats a round button over the page that opens what `callback` leads to. It draws nothing until
 * its owner calls `_show`. A drag moves it through `left` and `bottom` in the state, held within
 * the screen, and letting go sends it to the left or right resting place.
 */
import {type GestureResponderEvent, Image, type ImageStyle, PanResponder, type PanResponderGestureState, type StyleProp, View} from 'react-native';
import {Living} from '../../Component/Living';
import {Touch} from '../../Component/Touch';
import {imageUrl} from '../../host/images';
import {center, SCREEN_HEIGHT, SCREEN_WIDTH} from '../../style';

const SIZE = 60;
const EDGE = 10;
/**
 * The `left` value of the right resting place: on a screen 390 wide, 390 - 60 - 10 = 320.
 */
const RIGHT = SCREEN_WIDTH - SIZE - EDGE;
const within = (value: number, low: number, high: number) => Math.max(low, Math.min(high, value));

interface Props {
  /** Where it first stands above the bottom edge. */
  marginBottom?: number;
  imageStyle?: StyleProp<ImageStyle>;
  callback: () => void;
}

/** The floating way into the new members' zone. It can be dragged and rests at the nearer side. */
export class NewcomerFloatBar extends Living<Props, {show: boolean; left: number; bottom: number}> {
  /**
   * `marginBottom` is read once here, so a later change of it does not move the button.
   */
  state = {show: false, left: RIGHT, bottom: this.props.marginBottom ?? 100};
  /**
   * Where the drag began. The gesture reports its total distance, so adding that to the current
   * state would count earlier movement again.
   */
  private from = {left: 0, bottom: 0};

  _show = () => this.setState({show: true});
  _hide = () => this.setState({show: false});

  private pan = PanResponder.create({
    // Up to 5 points of movement still count as a tap on the `Touch` inside.
    onMoveShouldSetPanResponder: (_: GestureResponderEvent, {dx, dy}: PanResponderGestureState) => Math.abs(dx) > 5 || Math.abs(dy) > 5,
    onPanResponderGrant: () => {
      this.from = {left: this.state.left, bottom: this.state.bottom};
    },
    // `dy` grows downwards but `bottom` grows upwards, hence the minus.
    onPanResponderMove: (_, {dx, dy}) =>
      this.setState({
        left: within(this.from.left + dx, EDGE, RIGHT),
        bottom: within(this.from.bottom - dy, SIZE, SCREEN_HEIGHT - SIZE),
      }),
    // At a width of 390, a `left` of 194 goes to 10 and one of 195 goes to 320.
    onPanResponderRelease: () => this.setState(({left}) => ({left: left < SCREEN_WIDTH / 2 ? EDGE : RIGHT})),
  });

  render() {
    const {show, left, bottom} = this.state;
    if (!show) return null;
    return (
      <View {...this.pan.panHandlers} style={{position: 'absolute', left, bottom}}>
        <Touch label="新人专区" onPress={this.props.callback} style={[center, {width: SIZE, height: SIZE, borderRadius: SIZE / 2}]}>
          <Image source={{uri: imageUrl('newcomer_icon.gif')}} resizeMode="contain" style={[{width: 51, height: 68}, this.props.imageStyle]} />
        </Touch>
      </View>
    );
  }
}
