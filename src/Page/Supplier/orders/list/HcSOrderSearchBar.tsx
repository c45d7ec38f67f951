/*
 * Draws the bar above the supplier's orders: the way back, a search field and the way to the
 * filter. The text being typed lives here and reaches the parent on submit, or as an empty string
 * when the field is cleared, so typing by itself doesn't touch the list. Whether a filter is in
 * force is the parent's knowledge and shows here as a colour.
 */
import {ChevronLeft, ListFilter} from 'lucide-react-native';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {SearchField} from '../../../../Component/SearchField';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import {GoBack} from '../../../../navigation';
import * as s from '../../../../style';

interface Props {
  /** Runs when the member searches, or clears the field. */
  callbackKeyword: (keyword: string) => void;
  screenTouch: () => void;
  /**
   * Leaves out the filter button, not the search.
   */
  isHideScreen?: boolean;
  /** "1" where the orders stand in a main tab. */
  isHideBack?: string;
  /** A filter is in force. */
  isFiltered?: boolean;
}

/** The way back, the search among orders and the way to the filter. */
export const HcSOrderSearchBar = ({callbackKeyword, screenTouch, isHideScreen, isHideBack, isFiltered}: Props) => {
  const [typed, setTyped] = useState('');
  const theme = useTheme();
  const color = isFiltered ? theme.color : s.color6;
  // Empties both sides: without the callback the field would be blank while the parent still held
  // the last keyword.
  const clear = () => {
    setTyped('');
    callbackKeyword('');
  };
  // A button that is left out is replaced by a gap 12 wide, so the search field keeps its distance
  // from the edge.
  return (
    <View style={styles.bar}>
      {isHideBack === '1' ? (
        <View style={{width: 12}} />
      ) : (
        <Touch label="返回" onPress={() => GoBack()} style={[s.center, styles.back]}>
          <ChevronLeft size={26} color={s.color3} />
        </Touch>
      )}
      <SearchField
        value={typed}
        onChange={setTyped}
        onSubmit={() => callbackKeyword(typed)}
        onClear={clear}
        placeholder="搜索商品名称/订单编号"
      />
      {isHideScreen ? (
        <View style={{width: 12}} />
      ) : (
        <Touch onPress={screenTouch} style={[s.flexRow, s.center, s.minH, s.gap_4, s.ph_12]}>
          <Text style={[s.fs_13, {color}]}>筛选</Text>
          <ListFilter size={14} color={color} />
        </Touch>
      )}
    </View>
  );
};

/**
 * The height includes the padding, so the row itself gets `NavBarHeight` less `StatusBarHeight`.
 */
const styles = StyleSheet.create({
  bar: {...s.flexRow, ...s.aCenter, ...s.bgc_w, height: s.NavBarHeight, paddingTop: s.StatusBarHeight},
  back: {width: 50, height: 44},
});
