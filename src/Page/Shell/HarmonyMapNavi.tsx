import {StyleSheet, View} from 'react-native';
import {NavBar} from '../../Component/NavBar';
import type {ScreenProps} from '../../Component/Page';
import {WebViewType} from '../../model/webPage';
import * as s from '../../style';
import WebViewPage from './WebViewPage';

/** The way to a place on a web page, for phones that have none of the map apps. */
const HarmonyMapNavi = ({route}: ScreenProps<{url?: string}>) => (
  <View style={s.flex1}>
    <WebViewPage url={route?.params?.url ?? ''} type={WebViewType.Type_HideAll} style={styles.page} />
    <NavBar title="地图导航" />
  </View>
);
export default HarmonyMapNavi;

// Moves the web page up, so that its own title bar is out of sight.
const styles = StyleSheet.create({page: {...s.fill, flex: undefined, top: -44}});
