import {Component} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {StatusBarGradient} from '../../../Component/StatusBarGradient';
import {Touch} from '../../../Component/Touch';
import {icon_back, icon_back_white} from '../../../host/images';
import {GoBack, PushToPage} from '../../../navigation';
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
    const white = `rgba(255,255,255,${opacity})`;
    const strip = isDark ? white : '#0A44F0';
    return (
      <View style={[styles.bar, {backgroundColor: white}]}>
        {!s.isIOS() && !s.isWeb() && <StatusBarGradient colors={[strip, strip]} />}
        <Touch label="返回" style={styles.back} onPress={() => GoBack()}>
          <Image source={isDark ? icon_back : icon_back_white} style={{width: 24, height: 24}} />
        </Touch>
        <Text accessibilityRole="header" style={[s.fs_17, s.fw_m, isDark ? s.c_3 : s.c_w]}>
          信用分
        </Text>
        <Touch style={styles.rank} onPress={() => PushToPage('CreditRankPage')}>
          <Text style={[s.fs_13, isDark ? s.c_3 : s.c_w]}>排行榜</Text>
        </Touch>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {
    ...s.center,
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    height: s.NavBarHeight,
    paddingTop: s.StatusBarHeight,
    zIndex: 10,
  },
  rank: {...s.center, position: 'absolute', right: 8, bottom: 0, width: 50, height: 44},
  back: {...s.center, position: 'absolute', left: 0, bottom: 0, width: 50, height: 44},
});
