import {Component} from 'react';
import {StyleSheet, View} from 'react-native';
import * as s from '../style';
import {Gradient} from './Gradient';

interface Props {
  /** From left to right. */
  colors?: readonly string[];
}
const nearWhite = ['#fffdfd', '#fffdfd'];

/** Colours the strip behind the phone's status bar. */
export class StatusBarGradient extends Component<Props, {bgColor: string}> {
  state = {bgColor: s.colorClear};

  /** Lays a plain colour over the gradient; none shows the gradient again. */
  _changeColor = (color?: string): void => this.setState({bgColor: color || s.colorClear});

  shouldComponentUpdate({colors}: Props, {bgColor}: {bgColor: string}) {
    return bgColor !== this.state.bgColor || String(colors) !== String(this.props.colors);
  }

  render() {
    return (
      <Gradient colors={this.props.colors ?? nearWhite} style={styles.strip}>
        <View style={[s.fill, {backgroundColor: this.state.bgColor}]} />
      </Gradient>
    );
  }
}

const styles = StyleSheet.create({
  strip: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: s.StatusBarHeight, zIndex: 10},
});
