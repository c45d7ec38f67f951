/*
 * Shows a short random code as a row of signs and replaces it on a tap. The code lives in state:
 * `draw` makes it from the props, `getValue` hands it to the owner for comparison, and `refresh`
 * swaps it after a short wait. An owner reaches these methods through a ref or through `init`,
 * which runs once after mounting.
 */
import {type StyleProp, Text, type TextStyle, type ViewStyle} from 'react-native';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';

export const GraphicCodeMode = ['letter', 'number'] as const;
type Mode = (typeof GraphicCodeMode)[number];

const small = 'abcdefghijklmnopqrstuvwxyz';
const signs: Record<Mode, readonly (string | number)[]> = {
  letter: [...small, ...small.toUpperCase()],
  number: [...Array(10).keys()],
};
/** Each sign by itself: they may repeat. */
export const randomCode = (mode: string, length: number): (string | number)[] => {
  // An unknown mode has no signs and gives an empty code instead of an error.
  const from = signs[mode as Mode] ?? [];
  return from.length ? Array.from({length}, () => from[Math.floor(Math.random() * from.length)]!) : [];
};
const randomColour = () => `rgb(${[0, 0, 0].map(() => Math.floor(Math.random() * 256)).join(',')})`;

interface Props {
  mode?: string;
  codeLength?: number;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Each sign in a colour of its own. */
  isColor?: boolean;
  /** Milliseconds until a new code shows. */
  time?: number;
  init?: (view: GraphicCodeView) => void;
}

/** A code to be typed by whoever can read it; a tap draws another. */
export class GraphicCodeView extends Living<Props, {code: (string | number)[]}> {
  state = {code: this.draw()};
  private isPending = false;

  private draw() {
    const {mode = 'letter', codeLength = 4} = this.props;
    return randomCode(mode, codeLength);
  }
  componentDidMount() {
    this.props.init?.(this);
  }

  getValue = () => this.state.code;
  refresh = (): void => {
    // Taps during the wait are dropped, so each wait ends in one new code. Until then `getValue`
    // still returns the old one.
    if (this.isPending) return;
    this.isPending = true;
    // `time` is in milliseconds and `after` takes seconds: the usual 200 becomes 0.2.
    this.after((this.props.time ?? 200) / 1000, () => {
      this.isPending = false;
      this.setState({code: this.draw()});
    });
  };

  render() {
    // With `isColor` the colours are drawn while rendering, so they change with every render, even
    // when the code stays.
    const {containerStyle = usualBox, textStyle = usualText, isColor} = this.props;
    return (
      <Touch label={`图形码 ${this.state.code.join(' ')}，换一换`} quick onPress={this.refresh} style={containerStyle}>
        {this.state.code.map((sign, at) => (
          <Text key={at} style={[textStyle, isColor && {color: randomColour()}]}>
            {sign}
          </Text>
        ))}
      </Touch>
    );
  }
}

const usualBox: ViewStyle = {...s.flexRow, ...s.center, width: 150, height: 50, marginTop: 20};
const usualText: TextStyle = {fontSize: 40, fontWeight: '700', color: '#444444'};
