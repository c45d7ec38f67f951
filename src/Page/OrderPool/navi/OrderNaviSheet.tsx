import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {type Destination, NavType, navigateWith, openWebMap} from './navigate';

const choices: [text: string, type: NavType][] = [
  ['使用百度地图导航', NavType.BMAP],
  ['使用高德地图导航', NavType.AMAP],
];

/** Offers the ways to get from the shop to an order. */
export class OrderNaviSheet extends Living<object, {place: Destination}> {
  state: {place: Destination} = {place: {}};
  private frame = createRef<ModalCard>();

  _show = async (place: Destination) => {
    if (await openWebMap(place)) return;
    this.setState({place});
    this.frame.current?.show();
  };
  _hide = (then?: () => void) => this.frame.current?.hide(then);

  render() {
    const {place} = this.state;
    return (
      <ModalCard ref={this.frame} place="bottom" closesOutside style={styles.sheet}>
        <View style={styles.block}>
          {choices.map(([text, type]) => (
            <Touch
              key={type}
              style={[s.center, s.border_b, styles.row]}
              onPress={() => this._hide(() => void navigateWith(type, place, 'bidding_id' in place))}
            >
              <Text style={[s.fs_16, {color: s.colorLink}]}>{text}</Text>
            </Touch>
          ))}
        </View>
        <Touch style={[s.center, styles.block, styles.row]} onPress={() => this._hide()}>
          <Text style={[s.fs_16, s.c_3]}>取消</Text>
        </Touch>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  sheet: {backgroundColor: s.colorClear, padding: 12, paddingBottom: s.BottomInset + 12, gap: 10},
  block: {backgroundColor: s.colorW, borderRadius: 12, overflow: 'hidden'},
  row: {height: 50},
});
