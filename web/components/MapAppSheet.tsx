/*
 * Opens the map app chooser as a list and as tiles.
 */
import {createRef} from 'react';
import {MapAppSheet} from '../../src/Component/places/MapAppSheet';
import type {MapRoute} from '../../src/services/mapApps';
import {opens} from '../opens';

const [list, tiles] = [createRef<MapAppSheet>(), createRef<MapAppSheet>()];
/**
 * Both sheets get this same route, so they differ in layout alone. Coordinates are strings, and
 * the longitude is listed before the latitude.
 */
const route: MapRoute = {
  from: {name: '我的位置', lon: '120.1302', lat: '30.2595'},
  to: {name: '学院弄4号', lon: '120.1124', lat: '30.2703'},
  travel: 'shop',
};

export default [
  {
    title: '交给地图应用导航',
    element: (
      <>
        {opens({列表: () => list.current?._show(route), 并排: () => tiles.current?._show(route)})}
        <MapAppSheet ref={list} />
        <MapAppSheet ref={tiles} tiles />
      </>
    ),
  },
];
