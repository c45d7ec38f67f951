/*
 * Floats a bar near the bottom of its parent while the store says that nobody is logged in and the
 * prompt may show. The cross only changes the store; the bar then disappears because its own
 * selector answers false. The login button hands over to the native side and leaves the bar as it
 * is.
 */
import {X} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {NativeApi} from '../../../host/NativeApi';
import {store, useStore} from '../../../store';
import {updateShowLoginPrompt} from '../../../store/zqUser';
import * as s from '../../../style';

/** Invites a visitor to log in; once closed it stays away until the next logout. */
export const LoginPromptBar = () => {
  // The home page tests the same two fields to leave room below its sections, so both conditions
  // have to change together.
  const isShown = useStore(({user}) => !user.loginState && user.showLoginPrompt);
  if (!isShown) return null;
  return (
    <View style={[s.flexRow, s.aCenter, styles.bar]}>
      <Touch label="关闭" onPress={() => store.dispatch(updateShowLoginPrompt(false))} style={[s.center, styles.close]}>
        <X size={18} color={s.colorW} />
      </Touch>
      <Text numberOfLines={1} adjustsFontSizeToFit style={[s.flex1, s.fs_14, s.c_w]}>
        登录后享受Zinquo优质服务
      </Text>
      <Touch hitSlop={8} onPress={() => NativeApi.getLoginfo()} style={styles.login}>
        <Text style={[s.fs_14, s.fw_m, s.c_w, {lineHeight: 28}]}>立即登录</Text>
      </Touch>
    </View>
  );
};

/**
 * Left 15 and a width of the screen less 30 leave 15 at each side: on a screen 390 wide the bar
 * takes 360.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 15,
    bottom: 10,
    width: s.SCREEN_WIDTH - 30,
    height: 46,
    borderRadius: 23,
    paddingRight: 10,
    backgroundColor: '#000000BF',
    zIndex: 20,
  },
  close: {width: 44, height: 46},
  login: {paddingHorizontal: 14, borderRadius: 14, backgroundColor: '#EF2228'},
});
