import {Component} from 'react';
import {StyleSheet, View} from 'react-native';
import {colorClear, fill, SCREEN_WIDTH, StatusBarHeight} from '../style';
import {Gradient} from './Gradient';

interface Props {
  /** From left to right. */
  colors?: readonly string[];
}
const nearWhite = ['#fffdfd', '#fffdfd'];

/** Colours the strip behind the phone's status bar. */
export class StatusBarGradient extends Component<Props, {bgColor: string}> {
  state = {bgColor: colorClear};

  /** Lays a plain colour over the gradient; none shows the gradient again. */
  _changeColor = (color?: string): void => this.setState({bgColor: color || colorClear});

  shouldComponentUpdate({colors}: Props, {bgColor}: {bgColor: string}) {
    return bgColor !== this.state.bgColor || String(colors) !== String(this.props.colors);
  }

  render() {
    return (
      <Gradient colors={this.props.colors ?? nearWhite} style={styles.strip}>
        <View style={[fill, {backgroundColor: this.state.bgColor}]} />
      </Gradient>
    );
  }
}

const styles = StyleSheet.create({
  strip: {position: 'absolute', left: 0, top: 0, width: SCREEN_WIDTH, height: StatusBarHeight, zIndex: 10},
});
