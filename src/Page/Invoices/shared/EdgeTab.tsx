import type {LucideIcon} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {EdgeDragButton} from '../../../Component/EdgeDragButton';
import * as s from '../../../style';

interface Props {
  text: string;
  label?: string;
  icon: LucideIcon;
  bottom: number;
  lowest?: number;
  highest?: number;
  hidden?: boolean;
  onPress: () => void;
}

/** A floating button no wider than what cards keep from the side: it covers no price, date or button of theirs. */
export const EdgeTab = ({text, label = text, icon: Icon, ...place}: Props) => (
  <EdgeDragButton {...place} label={label} width={WIDTH} height={HEIGHT} margin={0}>
    <View style={styles.tab}>
      <Icon size={15} color={s.colorW} strokeWidth={1.8} />
      <Text maxFontSizeMultiplier={1} style={styles.text}>
        {[...text].join('\n')}
      </Text>
    </View>
  </EdgeDragButton>
);

const WIDTH = 22;
const HEIGHT = 96;
const styles = StyleSheet.create({
  tab: {...s.center, ...s.shadow, width: WIDTH, height: HEIGHT, gap: 4, borderRadius: 8, backgroundColor: s.colorTheme},
  text: {...s.fs_12, ...s.c_w, ...s.ta_c, lineHeight: 15},
});
