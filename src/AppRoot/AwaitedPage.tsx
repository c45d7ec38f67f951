import {Text, View} from 'react-native';
import {NavBar} from '../Component/NavBar';
import type {Who} from '../model/limits';
import * as s from '../style';

/** Holds the place of a screen that is still to be built, on its route or in a main tab. */
export const awaitedScreen = (name: string, opensTo: Who) =>
  Object.assign(
    ({route}: {route?: object}) => (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={name} hideLeftTouch={!route} />
        <View style={[s.flex1, s.center]}>
          <Text style={[s.fs_14, s.c_9]}>{name}</Text>
        </View>
      </View>
    ),
    {opensTo},
  );
