import {X} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {NativeApi} from '../../../host/NativeApi';
import {store, useStore} from '../../../store';
import {updateShowLoginPrompt} from '../../../store/zqUser';
import {aCenter, c_w, center, colorW, flex1, flexRow, fs_14, fw_m, SCREEN_WIDTH} from '../../../style';

/** Invites a visitor to log in; once closed it stays away until the next logout. */
export const LoginPromptBar = () => {
  const isShown = useStore(({user}) => !user.loginState && user.showLoginPrompt);
  if (!isShown) return null;
  return (
    <View style={[flexRow, aCenter, styles.bar]}>
      <Touch label="关闭" onPress={() => store.dispatch(updateShowLoginPrompt(false))} style={[center, styles.close]}>
        <X size={18} color={colorW} />
      </Touch>
      <Text numberOfLines={1} style={[flex1, fs_14, c_w]}>
        登录后享受Zinquo优质服务
      </Text>
      <Touch hitSlop={8} onPress={() => NativeApi.getLoginfo()} style={styles.login}>
        <Text style={[fs_14, fw_m, c_w, {lineHeight: 28}]}>立即登录</Text>
      </Touch>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 15,
    bottom: 10,
    width: SCREEN_WIDTH - 30,
    height: 46,
    borderRadius: 23,
    paddingRight: 10,
    backgroundColor: '#000000BF',
    zIndex: 20,
  },
  close: {width: 44, height: 46},
  login: {paddingHorizontal: 14, borderRadius: 14, backgroundColor: '#EF2228'},
});
