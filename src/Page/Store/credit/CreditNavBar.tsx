import {Component} from 'react';
import {StyleSheet, Text} from 'react-native';
import {FloatingBar} from '../../../Component/LinearGradientNavigation';
import {StatusBarGradient} from '../../../Component/StatusBarGradient';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';

/** Lies over the head of the page and turns white as soon as it scrolls. */
export class CreditNavBar extends Component<object, {opacity: number}> {
  state = {opacity: 0};

  /** The page tells its offset on every scroll. */
  _setNaviAlpha = (offset: number): void => {
    const ratio = Math.max(0, offset) / s.NavBarHeight;
    const opacity = ratio > 0.1 ? 1 : ratio;
    if (opacity !== this.state.opacity) this.setState({opacity});
  };

  shouldComponentUpdate(_: object, {opacity}: {opacity: number}) {
    return opacity !== this.state.opacity;
  }

  render() {
    const {opacity} = this.state;
    const isDark = opacity > 0.5;
    const strip = isDark ? '#FFFFFF' : '#0A44F0';
    return (
      <FloatingBar opacity={opacity}>
        {!s.isIOS() && !s.isWeb() && <StatusBarGradient colors={[strip, strip]} />}
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, isDark ? s.c_3 : s.c_w]}>
          信用分
        </Text>
        <Touch style={styles.rank} onPress={() => PushToPage('CreditRankPage')}>
          <Text style={[s.fs_13, isDark ? s.c_3 : s.c_w]}>排行榜</Text>
        </Touch>
      </FloatingBar>
    );
  }
}

const styles = StyleSheet.create({
  rank: {...s.center, position: 'absolute', right: 8, bottom: 0, width: 50, height: 44},
});
