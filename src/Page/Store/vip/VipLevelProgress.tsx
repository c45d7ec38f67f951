/*
 * Draws the upper edge of a very large circle as an arc, with the level on show in the middle and
 * its neighbours at the sides. The level on show comes through `_setData`, which the owner calls
 * by ref; the member's own level comes as a prop and affects the labels only.
 */
import {Component} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ossImageUrl} from '../../../host/images';
import * as s from '../../../style';
import type {Flag} from '../../../util';
import type {VipLevelTheme} from './VipPrivilegeTable';

/** The arc on which the level on show stands between its neighbours. */
export class VipLevelProgress extends Component<{data: {level?: Flag}}, {theme?: VipLevelTheme}> {
  /**
   * Empty until the first `_setData`; `render` then falls back on level 1.
   */
  state: {theme?: VipLevelTheme} = {};
  /**
   * Kept in this component's state, so a turned card redraws the arc without its owner.
   */
  _setData = (theme: VipLevelTheme): void => this.setState({theme});

  render() {
    const own = Number(this.props.data.level) || 0;
    const {level, color} = this.state.theme ?? {level: 1, color: '#857255'};
    // With own level 3 and 3 on show the labels read "VIP2", "我的等级VIP3" and "VIP4(未到达)". An own
    // level of 0 marks every level as not reached.
    const point = (at: number) => (
      <Text style={[at === level ? styles.main : styles.side]}>
        {`${at === own ? '我的等级' : ''}VIP${at}${at > own ? '(未到达)' : ''}`}
      </Text>
    );
    const bead = (name: string, size: number) => (
      <Image source={{uri: ossImageUrl(name)}} style={{width: size, height: size}} />
    );
    const side = 'vip_headr_center_subPoint.png';
    // Level 1 has no left neighbour and level 10 no right one.
    return (
      <View style={styles.frame}>
        <View style={[styles.circle, {borderColor: color}]} />
        {level > 1 && (
          <View style={[styles.point, {left: 0, top: 24}]}>
            {bead(side, 14)}
            {point(level - 1)}
          </View>
        )}
        <View style={[styles.point, {left: WIDTH, top: 0}]}>
          {bead('vip_headr_center_point.png', 24)}
          {point(level)}
        </View>
        {level < 10 && (
          <View style={[styles.point, {left: WIDTH * 2, top: 24}]}>
            {bead(side, 14)}
            {point(level + 1)}
          </View>
        )}
      </View>
    );
  }
}

/**
 * On a screen 390 wide the points start at 0, 130 and 260. The circle is 1170 wide and starts at
 * -390, so its centre lies at 195, the middle of the screen; the frame cuts off all but its top.
 */
const WIDTH = s.SCREEN_WIDTH / 3;
const DIAMETER = s.SCREEN_WIDTH * 3;
const styles = StyleSheet.create({
  frame: {width: s.SCREEN_WIDTH, height: 70, overflow: 'hidden'},
  circle: {
    position: 'absolute',
    left: -s.SCREEN_WIDTH,
    top: 10,
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
    borderWidth: 3,
  },
  point: {...s.aCenter, ...s.gap_4, position: 'absolute', width: WIDTH},
  main: {...s.c_w, ...s.fw_m, fontSize: 14},
  side: {...s.c_w, fontSize: 11, opacity: 0.5},
});
