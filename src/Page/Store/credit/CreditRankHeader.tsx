import {ChevronDown} from 'lucide-react-native';
import {Component} from 'react';
import {StyleSheet, Text} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import {Touch} from '../../../Component/Touch';
import {icon_back_white} from '../../../host/images';
import type {CityData} from '../../../model/area';
import * as s from '../../../style';

interface Props {
  cityData: CityData;
  /** Chooses another city. */
  callback: () => void;
}

/** Fades in over the ranking. */
export class CreditRankHeader extends Component<Props, {navAlpha: number}> {
  state = {navAlpha: 0};

  /** The page tells its offset on every scroll. */
  _setNaviAlpha = (offset: number): void => {
    const navAlpha = Math.min(1, Math.max(0, offset / 240));
    if (navAlpha !== this.state.navAlpha) this.setState({navAlpha});
  };

  render() {
    const {cityData, callback} = this.props;
    const ground = `rgba(33,23,10,${this.state.navAlpha})`;
    return (
      <NavBar
        title="信用分排行榜"
        titleColor={s.colorW}
        leftSource={icon_back_white}
        colors={[ground, ground]}
        lineColor={s.colorClear}
        style={styles.bar}
        rightContent={() => (
          <Touch style={[s.flexRow, s.aCenter, styles.city]} onPress={callback}>
            <Text numberOfLines={1} style={[s.fs_13, s.c_w, {maxWidth: 100}]}>
              {cityData.city?.name || '请选择城市'}
            </Text>
            <ChevronDown size={13} color={s.colorW} />
          </Touch>
        )}
      />
    );
  }
}

const styles = StyleSheet.create({
  bar: {position: 'absolute', left: 0, right: 0, top: 0, zIndex: 10},
  city: {height: 44, paddingRight: 12, gap: 2},
});
