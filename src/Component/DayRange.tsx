/*
 * Draws a field that opens a day picker when tapped and, while a range is set, a cross that takes
 * it away. It keeps no range itself: both ways report through `onChange`, and the field changes
 * only when the owner passes a new `value`.
 */
import {CalendarDays, X} from 'lucide-react-native';
import {type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {chooseDays, type Days} from '../services/days';
import * as s from '../style';
import {Living} from './Living';
import {Touch} from './Touch';

interface Props {
  value?: Days | null;
  /** Null: the range was taken away. */
  onChange: (days: Days | null) => void;
  placeholder?: string;
  /** What stands there in place of the two days. */
  text?: string;
  /** Between the two days. */
  joint?: string;
  earliest?: Date;
  latest?: Date;
  style?: StyleProp<ViewStyle>;
}

/** A range of days to pick with the phone's own picker. */
export class DayRange extends Living<Props> {
  /**
   * JavaScript looks up `onChange` before it awaits the argument, so the answer goes to the
   * handler that was there at the tap, even if the owner has rendered anew since.
   */
  private choose = async () => {
    const {earliest, latest} = this.props;
    this.props.onChange(await this.latest('days', chooseDays({earliest, latest, colour: this.theme.color})));
  };

  /**
   * `value.start` alone decides whether a range counts as set. The suffix 14 is a hexadecimal
   * alpha, 20 of 255 or about 8%, so the theme colour has to be in the #RRGGBB form.
   */
  render() {
    const {value, onChange, placeholder = '选择日期', joint = ' - ', style} = this.props;
    const {color} = this.theme;
    const text = value?.start ? (this.props.text ?? [value.start, value.end].join(joint)) : placeholder;
    return (
      <View style={style}>
        <Touch
          quick
          onPress={this.choose}
          style={[styles.field, !!value?.start && {backgroundColor: `${color}14`, borderColor: color}]}
        >
          <CalendarDays size={15} color={value?.start ? color : s.color9} />
          <Text style={[s.fs_13, value?.start ? {color} : s.c_6]}>{text}</Text>
        </Touch>
        {!!value?.start && (
          <Touch quick label="清除日期" hitSlop={12} onPress={() => onChange(null)} style={styles.clear}>
            <X size={14} color={color} />
          </Touch>
        )}
      </View>
    );
  }
}

/**
 * The cross lies over the field: 12 from the right plus its 14 of width make 26, which fits in the
 * padding of 32 and keeps it off the text.
 */
const styles = StyleSheet.create({
  field: {
    ...s.flexRow,
    ...s.center,
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 32,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: '#F3F3F5',
    backgroundColor: '#F3F3F5',
  },
  clear: {...s.jCenter, position: 'absolute', right: 12, top: 0, bottom: 0},
});
