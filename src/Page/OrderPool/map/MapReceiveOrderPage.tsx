/*
 * Shows a title bar with the order map below it; the loading and filtering of orders happens
 * inside `MapReceiveOrderView`.
 */
import {View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import * as s from '../../../style';
import {MapReceiveOrderView} from './MapReceiveOrderView';

/** The pool as a map. */
export default class MapReceiveOrderPage extends Page {
  render() {
    return (
      <View style={s.flex1}>
        <NavBar title="附近订单" />
        <MapReceiveOrderView />
      </View>
    );
  }
}
