/*
 * Two test screens for trying a text field inside a drawer and inside a pushed page. The first
 * screen holds one flag for the drawer, which is drawn over the page while the flag is set; its
 * other bar pushes the second screen.
 */
import {useState} from 'react';
import {Keyboard, StyleSheet, Text, View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import {TextInput} from '../../../Component/TextInput';
import {Touch} from '../../../Component/Touch';
import {GoBack, PushToPage} from '../../../navigation';
import * as s from '../../../style';

const Bar = ({text, onPress}: {text: string; onPress: () => void}) => (
  <Touch style={styles.bar} onPress={onPress}>
    <Text style={[s.fs_15, s.c_3]}>{text}</Text>
  </Touch>
);
const Field = () => <TextInput placeholder="请输入" placeholderTextColor={s.color9} style={styles.field} />;

/** For developers: a drawer at the right edge, with a field and a screen above it. */
export default function DrawerTestPage() {
  const [isOpen, setOpen] = useState(false);
  // Closing unmounts the drawer together with its field, so the keyboard is put away first.
  const close = () => {
    Keyboard.dismiss();
    setOpen(false);
  };
  return (
    <View style={[s.flex1, s.bgc_w]}>
      <NavBar title="抽屉页面" />
      <Bar text="点击进入详情" onPress={() => PushToPage('DrawerTestDetailPage')} />
      <Bar text="点击打开抽屉" onPress={() => setOpen(true)} />
      {isOpen && (
        <View style={styles.drawer}>
          <Field />
          <Bar text="点击关闭抽屉" onPress={close} />
        </View>
      )}
    </View>
  );
}
/**
 * The background is black with alpha 80 in hex, 128 of 255, so about half of what lies behind can
 * show through.
 */
export const DrawerTestDetailPage = () => (
  <View style={[s.flex1, {backgroundColor: '#00000080', paddingTop: s.NavBarHeight}]}>
    <Field />
    <Bar text="返回上一步" onPress={() => GoBack()} />
  </View>
);

/**
 * The drawer takes two thirds of the screen's width: on a screen 360 wide it is 360 / 1.5 = 240.
 */
const styles = StyleSheet.create({
  bar: {...s.center, height: 48, marginTop: 12, backgroundColor: '#FFE38F'},
  field: {...s.bgc_w, ...s.fs_15, ...s.c_3, ...s.border, height: 44, margin: 12, paddingHorizontal: 12},
  drawer: {
    ...s.bgc_w,
    ...s.shadow,
    position: 'absolute',
    right: 0,
    top: 0,
    bottom: 0,
    width: s.SCREEN_WIDTH / 1.5,
    paddingTop: s.NavBarHeight,
  },
});
