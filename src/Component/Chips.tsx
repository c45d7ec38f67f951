import type {ReactElement} from 'react';
import {ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import * as s from '../style';
import {BadgeView} from './BadgeView';
import {useCentring} from './centring';
import {Touch} from './Touch';
import {useTheme} from './theme';

/** With a `count` a red number stands at the corner. */
type Option<V> = V | {value: V; label: string; count?: string | number};

interface Look<V> {
  /** Texts that stand for themselves, or values with a label. */
  options: readonly Option<V>[];
  /** So many of equal width in a row, as long as their text fits; as wide as their text when absent. */
  columns?: number;
  /** The chosen one is filled, the others stand in a thin line. */
  isFilled?: boolean;
  /** All in one row that scrolls, with the chosen one in its middle. */
  scrolls?: boolean;
  style?: StyleProp<ViewStyle>;
}
/** One choice; a tap on the chosen one changes nothing. */
interface One<V> extends Look<V> {
  value: V | undefined;
  /** A tap on the chosen one is told too. */
  repeats?: boolean;
  onChange: (value: V) => void;
}
/** Any number of choices, kept in the order of the options. */
interface Several<V> extends Look<V> {
  value: readonly V[];
  onChange: (values: V[]) => void;
}

const GAP = 8;

/** Pills to choose from. */
export function Chips<V extends string | number>(props: Several<V>): ReactElement;
export function Chips<V extends string | number>(props: One<V>): ReactElement;
export function Chips<V extends string | number>(props: One<V> | Several<V>) {
  const {color} = useTheme();
  const {columns, isFilled, scrolls, style} = props;
  const options = props.options.map(option =>
    typeof option === 'object' ? option : {value: option, label: String(option), count: 0},
  );
  // A record may hold the number 1 where the options say '1'.
  const isChosen = (value: V) => [props.value].flat().some(chosen => String(chosen) === String(value));
  const choose = (value: V) => {
    if (!Array.isArray(props.value)) {
      if (!isChosen(value) || (props as One<V>).repeats) (props as One<V>).onChange(value);
      return;
    }
    const values = options.map(option => option.value).filter(each => isChosen(each) !== (each === value));
    (props as Several<V>).onChange(values);
  };
  const role = Array.isArray(props.value) ? 'checkbox' : 'radio';
  const {scroll, measureRow, measure} = useCentring(options.findIndex(({value}) => isChosen(value)));
  const chips = (
    <View style={[styles.row, scrolls ? styles.line : style]}>
      {options.map(({value, label, count}, at) => {
        const chosen = isChosen(value);
        return (
          <View
            key={at}
            onLayout={scrolls ? measure(at) : undefined}
            style={!!columns && {minWidth: `${100 / columns}%`, maxWidth: '100%'}}
          >
            <Touch
              role={role}
              selected={chosen}
              quick
              hitSlop={4}
              onPress={() => choose(value)}
              style={[
                styles.chip,
                !!columns && {paddingHorizontal: 3},
                isFilled && styles.outline,
                chosen && {backgroundColor: isFilled ? color : `${color}14`, borderColor: color},
              ]}
            >
              <Text
                numberOfLines={1}
                style={[s.fs_13, chosen ? [s.fw_m, {color: isFilled ? s.colorW : color}] : s.c_6]}
              >
                {label}
              </Text>
            </Touch>
            {BadgeView(count, styles.badge)}
          </View>
        );
      })}
    </View>
  );
  if (!scrolls) return chips;
  return (
    <ScrollView
      ref={scroll}
      horizontal
      showsHorizontalScrollIndicator={false}
      onLayout={measureRow}
      // A phone takes `flexGrow` before `flex`, in whatever order they stand.
      style={StyleSheet.flatten(style)?.flex ? style : [{flexGrow: 0}, style]}
    >
      {chips}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Half a gap around every chip, so that columns need no reckoning.
  row: {...s.flexRow, ...s.flexWrap, margin: -GAP / 2},
  line: {flexWrap: 'nowrap', margin: 0, paddingHorizontal: 12 - GAP / 2},
  chip: {
    ...s.center,
    minHeight: 32,
    margin: GAP / 2,
    paddingHorizontal: 14,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: '#ECECEF',
    backgroundColor: '#ECECEF',
  },
  badge: {position: 'absolute', top: 0, right: 0},
  outline: {...s.bgc_w, borderColor: '#DDDDDD'},
});
