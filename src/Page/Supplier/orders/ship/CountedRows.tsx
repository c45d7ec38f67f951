/*
 * Draws an editable list in which a row pairs a chosen thing with a typed number, and a button
 * that adds a row. It keeps no state: rows come from the parent, and typing, deleting and adding
 * hand back a new array through `onChange`. Choosing differs, as it only reports the position
 * through `choose`, and the result has to come back in `rows`.
 */
import {ChevronDown, CircleMinus, Plus} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {NumberBox} from '../../../../Component/forms';
import {Touch} from '../../../../Component/Touch';
import {useTheme} from '../../../../Component/theme';
import * as s from '../../../../style';

type Id = string | number;
interface Props<Row> {
  rows: readonly Row[];
  /** Of what is counted: a carton, goods. */
  what: string;
  unit: string;
  /** What was chosen in a row, in words. */
  nameOf: (row: Row) => string | undefined;
  /**
   * Gets the position counted from 0, while the labels count from 1.
   */
  choose: (at: number) => void;
  /**
   * Gets the complete list, which the parent must store for the edit to show.
   */
  onChange: (rows: Row[]) => void;
}

/** Rows that each say how many of something: what it is comes from a choice, the number is typed. */
export function CountedRows<Row extends {number?: Id}>({rows, what, unit, nameOf, choose, onChange}: Props<Row>) {
  const {c_t, color} = useTheme();
  return (
    <View style={[s.gap_8, {paddingBottom: 12}]}>
      {rows.map((row, at) => {
        // Rows have no id, so the position serves as key and in the labels: delete the first of
        // three and the former second becomes row 1. An empty name brings up the grey prompt.
        // Typing a number copies the row, so what was chosen in it stays.
        const name = nameOf(row);
        return (
          <View key={at} style={[s.flexRow, s.aCenter, s.gap_8]}>
            <Touch
              label={`选择第${at + 1}行的${what}${name ? `，${name}` : ''}`}
              onPress={() => choose(at)}
              style={styles.choice}
            >
              <Text numberOfLines={1} style={[s.flex1, s.fs_14, name ? s.c_3 : s.c_9]}>
                {name || `请选择${what}`}
              </Text>
              <ChevronDown size={14} color={s.color9} />
            </Touch>
            <NumberBox
              kind="positiveInteger"
              maxLength={4}
              placeholder="数量"
              label={`第${at + 1}行的${what}数量`}
              unit={unit}
              value={row.number}
              onChange={number => onChange(rows.map((one, i) => (i === at ? {...one, number} : one)))}
              style={{width: 92}}
            />
            <Touch
              quick
              label={`删除第${at + 1}行的${what}`}
              hitSlop={10}
              onPress={() => onChange(rows.filter((_, i) => i !== at))}
            >
              <CircleMinus size={20} color={s.color9} />
            </Touch>
          </View>
        );
      })}
      <Touch quick onPress={() => onChange([...rows, {} as Row])} style={[s.flexRow, s.center, s.gap_4, {height: 36}]}>
        <Plus size={15} color={color} />
        <Text style={[s.fs_14, c_t]}>添加{what}</Text>
      </Touch>
    </View>
  );
}

/**
 * The choice takes the width that the number box and the delete button leave over.
 */
const styles = StyleSheet.create({
  choice: {
    ...s.flexRow,
    ...s.aCenter,
    ...s.flex1,
    height: 36,
    paddingHorizontal: 8,
    borderRadius: 6,
    backgroundColor: '#F7F7F7',
  },
});
