import {Component} from 'react';
import {Gradient} from '../../Component/Gradient';
import * as s from '../../style';

/** A browser has no status bar to stand behind. */
const HEIGHT = s.isWeb() ? 0 : 44;

/** The strip above a web page, in colours that the page may choose. */
export class WebStatusBarGradient extends Component<object, {barColors: string[]}> {
  state = {barColors: ['#FFFFFF', '#FFFFFF']};

  _setColors = (barColors: string[]): void => this.setState({barColors});

  render() {
    return <Gradient colors={this.state.barColors} style={{width: '100%', height: HEIGHT}} />;
  }
}
