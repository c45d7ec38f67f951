import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {useTheme} from '../../../Component/theme';
import * as s from '../../../style';
import type {HcCategoryNode} from '../goods/records';

interface Props {
  categories: readonly HcCategoryNode[];
  /** The chosen one's `cate_id`. */
  value: string | number | undefined;
  onChange: (category: HcCategoryNode) => void;
  width?: number;
  /** White rows lie beside it, and the chosen one goes over into them; else they are cards on the page's grey. */
  isByRows?: boolean;
}

/** Categories below each other at the left of what belongs to the chosen one. */
export const CategoryColumn = ({categories, value, onChange, width = 90, isByRows}: Props) => {
  const theme = useTheme();
  const [ground, chosen] = isByRows ? [s.bgc_bg, s.bgc_w] : [s.bgc_w, s.bgc_bg];
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={[styles.column, ground, {width}]}
      accessibilityRole="tablist"
    >
      {categories.map(category => {
        const isChosen = String(category.cate_id) === String(value);
        return (
          <Touch
            key={category.cate_id}
            role="tab"
            selected={isChosen}
            quick
            onPress={() => isChosen || onChange(category)}
            style={[s.center, styles.row, isChosen && chosen]}
          >
            {isChosen && <View style={[styles.mark, {backgroundColor: theme.color}]} />}
            <Text numberOfLines={2} style={[s.fs_13, s.ta_c, isChosen ? [s.fw_m, theme.c_t] : s.c_3]}>
              {category.cate_name}
            </Text>
          </Touch>
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  column: {flexGrow: 0},
  row: {height: 54, paddingHorizontal: 8},
  mark: {position: 'absolute', left: 0, width: 3, height: 27, borderRadius: 2},
});
