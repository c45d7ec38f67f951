import {createRef} from 'react';
import {Living} from '../../../Component/Living';
import {MapAppSheet} from '../../../Component/places/MapAppSheet';
import {type Destination, openWebMap, routeTo} from './navigate';

/** Offers the ways to get from the shop to an order. */
export class OrderNaviSheet extends Living {
  private sheet = createRef<MapAppSheet>();

  _show = async (place: Destination) => {
    if (!(await openWebMap(place))) this.sheet.current?._show(routeTo(place));
  };
  render = () => <MapAppSheet ref={this.sheet} />;
}
