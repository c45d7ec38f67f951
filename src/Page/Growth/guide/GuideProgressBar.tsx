import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';

/** How much of the guide the phone has fetched; nothing before the first report. */
export class GuideProgressBar extends Living<object, {percent: number}> {
  state = {percent: 0};
  _setPercent = (percent: number): void => this.setState({percent: Math.max(0, Math.min(100, percent))});

  shouldComponentUpdate(_: object, {percent}: {percent: number}) {
    return percent !== this.state.percent;
  }

  render() {
    const {percent} = this.state;
    if (!percent) return null;
    return (
      <View accessibilityRole="progressbar" accessibilityLabel={`已下载${percent}%`} style={guideBar}>
        <View style={[styles.fill, {width: `${percent}%`}]} />
        <View style={[s.center, styles.frame]}>
          <Text style={[s.fw_b, s.c_3, {fontSize: 22}]}>{percent}%</Text>
        </View>
      </View>
    );
  }
}

/** The place that the bar shares with the button that starts the guide. */
export const guideBar = {width: s.px2dp(200), height: s.px2dp(60)};
export const YELLOW = '#FEF419';

const styles = StyleSheet.create({
  fill: {height: '100%', backgroundColor: YELLOW},
  frame: {position: 'absolute', left: -5, top: -5, ...guideBar, borderWidth: 1, borderColor: s.color3},
});
