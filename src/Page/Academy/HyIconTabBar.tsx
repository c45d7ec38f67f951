import {Image, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../Component/Touch';
import * as s from '../../style';

interface AcademyTab {
  title: string;
  /** Address of its icon while it is chosen, and while it is not. */
  image: string;
  normalImage: string;
}
interface Props {
  tabIcon: readonly AcademyTab[];
  activeTab: number;
  /** Also runs at a tap on the chosen tab. */
  goToPage: (index: number) => void;
}

/** The academy's own tabs, at the foot of its screen. */
export const HyIconTabBar = ({tabIcon, activeTab, goToPage}: Props) => (
  <View accessibilityRole="tablist" style={[s.flexRow, s.bgc_w, s.shadow]}>
    {tabIcon.map(({title, image, normalImage}, index) => {
      const isChosen = index === activeTab;
      return (
        <Touch key={index} role="tab" selected={isChosen} quick onPress={() => goToPage(index)} style={styles.tab}>
          <Image source={{uri: isChosen ? image : normalImage}} resizeMode="contain" style={styles.icon} />
          <Text style={[s.fs_11, s.mt_4, isChosen ? {color: s.hyStyleColor} : s.c_9]}>{title}</Text>
        </Touch>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  tab: {
    ...s.flex1,
    ...s.center,
    paddingTop: 6,
    paddingBottom: s.isIOS() ? (s.SCREEN_HEIGHT >= 812 ? 26 : 6) : 6 + s.BottomInset,
  },
  icon: {width: 26, height: 26},
});
