import {Text, View} from 'react-native';
import {NavBar} from '../Component/NavBar';
import {bgc_bg, c_9, center, flex1, fs_14} from '../style';

/** Holds the place of a screen that is still to be built, on its route or in a main tab. */
export const AwaitedPage = ({route, name = route?.name ?? ''}: {route?: {name: string}; name?: string}) => (
  <View style={[flex1, bgc_bg]}>
    <NavBar title={name} hideLeftTouch={!route} />
    <View style={[flex1, center]}>
      <Text style={[fs_14, c_9]}>{name}</Text>
    </View>
  </View>
);
