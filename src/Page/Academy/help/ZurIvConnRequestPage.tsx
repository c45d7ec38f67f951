/*
 * Shows the common questions as a list that folds out, with the group's index as the only state.
 * `toggle` changes that index, and each group compares it with its own to choose its arrow, its
 * colours and whether its rows are drawn.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {useState} from 'react';
import {LayoutAnimation, StyleSheet, Text, View} from 'react-native';
import {FormFrame} from '../../../Component/forms';
import {Touch} from '../../../Component/Touch';
import {ZURIV_WX} from '../../../services/settings';
import * as s from '../../../style';
import {connRequestData} from './questions';

/** Words with the academy's account among them. */
const Marked = ({text}: {text: string}) => {
  // Only the first mention is coloured; later ones are put back as plain text. With account `X`,
  // `a X b X c` gives `a ` before and ` b X c` after the coloured one. A text without it stays
  // whole in `before`.
  const [before, ...after] = text.split(ZURIV_WX);
  return (
    <>
      {before}
      {!!after.length && <Text style={{color: s.hyColor}}>{ZURIV_WX}</Text>}
      {after.join(ZURIV_WX)}
    </>
  );
};

/** What is asked most; one answer is open at a time. */
export default function ZurIvConnRequestPage() {
  // -1 is the index of no group, so everything starts closed.
  const [open, setOpen] = useState(-1);
  const toggle = (at: number) => {
    // Has to come before `setOpen`, because it animates the next layout change.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    // With group 2 open, pressing 2 gives -1 and closes it, while pressing 0 closes 2 and opens 0.
    setOpen(at === open ? -1 : at);
  };
  // Only the rows of the first group, index 0, go through `Marked`, so the order of
  // `connRequestData` decides where the account is coloured.
  return (
    <FormFrame title="常见问题">
      {connRequestData.map(({header: {title}, rows}, group) => {
        const isOpen = group === open;
        const Arrow = isOpen ? ChevronUp : ChevronDown;
        return (
          <View key={group} style={styles.group}>
            <Touch quick selected={isOpen} onPress={() => toggle(group)} style={styles.header}>
              <Text style={[s.flex1, s.fs_15, isOpen ? [s.fw_m, {color: s.hyColor}] : s.c_3]}>{title}</Text>
              <Arrow size={18} color={isOpen ? s.hyColor : s.color9} />
            </Touch>
            {isOpen &&
              rows.map((text, at) => (
                <Text key={at} selectable style={styles.row}>
                  {group ? text : <Marked text={text} />}
                </Text>
              ))}
          </View>
        );
      })}
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  group: {...s.bgc_w, borderRadius: 10, overflow: 'hidden'},
  header: {...s.flexRow, ...s.aCenter, gap: 8, minHeight: 52, paddingHorizontal: 16},
  row: {...s.fs_13, ...s.c_6, lineHeight: 21, paddingHorizontal: 16, paddingBottom: 14},
});
