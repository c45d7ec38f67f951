/*
 * Opens a card at the bottom with a choice of map apps, drawn as coloured tiles or as text rows
 * with a cancel row. `_show` stores the route and opens the card; a tap on an app goes through
 * `lead`, which closes the card and then hands the stored route to `openRoute`.
 */
import {Navigation} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {type MapRoute, NavType, openRoute} from '../../services/mapApps';
import * as s from '../../style';
import {Living} from '../Living';
import {ModalCard} from '../ModalCard';
import {Touch} from '../Touch';

/**
 * `type` is both the React key and the argument for `openRoute`, so it must differ between
 * entries; `colour` matters to the tiles only.
 */
const apps = [
  {name: '百度地图', type: NavType.BMAP, colour: '#3385FF'},
  {name: '高德地图', type: NavType.AMAP, colour: '#12B886'},
];

/** Offers the map apps that can lead the way. */
export class MapAppSheet extends Living<{/** Side by side, as pictures. */ tiles?: boolean}, {route?: MapRoute}> {
  state: {route?: MapRoute} = {};
  private frame = createRef<ModalCard>();

  _show = (route: MapRoute) => {
    // The route stays in the state after the card has closed, until the next `_show` replaces it.
    this.setState({route});
    this.frame.current?.show();
  };
  _hide = (then?: () => void) => this.frame.current?.hide(then);

  private lead = (type: NavType) => {
    // Read before the card closes, so a later `_show` cannot change where this tap leads.
    const {route} = this.state;
    // Opening waits for the callback of the hide; without a stored route the card just closes.
    this._hide(() => route && void openRoute(type, route));
  };

  render() {
    const {tiles} = this.props;
    return (
      <ModalCard ref={this.frame} place="bottom" closesOutside style={styles.sheet}>
        {tiles ? (
          <View style={[s.flexRow, styles.block, {paddingVertical: 24}]}>
            {apps.map(({name, type, colour}) => (
              <Touch key={type} onPress={() => this.lead(type)} style={[s.flex1, s.aCenter, s.gap_8]}>
                <View style={[s.center, styles.tile, {backgroundColor: colour}]}>
                  <Navigation size={26} color={s.colorW} />
                </View>
                <Text style={[s.fs_14, s.c_3]}>{name}</Text>
              </Touch>
            ))}
          </View>
        ) : (
          <>
            <View style={styles.block}>
              {apps.map(({name, type}) => (
                <Touch key={type} onPress={() => this.lead(type)} style={[s.center, s.border_b, styles.row]}>
                  <Text style={[s.fs_16, {color: s.colorLink}]}>使用{name}导航</Text>
                </Touch>
              ))}
            </View>
            <Touch style={[s.center, styles.block, styles.row]} onPress={() => this._hide()}>
              <Text style={[s.fs_16, s.c_3]}>取消</Text>
            </Touch>
          </>
        )}
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  sheet: {backgroundColor: s.colorClear, padding: 12, paddingBottom: s.BottomInset + 12, gap: 10},
  block: {backgroundColor: s.colorW, borderRadius: 12, overflow: 'hidden'},
  row: {height: 50},
  tile: {width: 52, height: 52, borderRadius: 12},
});
