import {ChevronRight, CircleHelp} from 'lucide-react-native';
import {Children, type ReactNode, type RefObject} from 'react';
import {type StyleProp, StyleSheet, Text, useWindowDimensions, View, type ViewStyle} from 'react-native';
import * as s from '../../style';
import {CardEdge} from '../CardEdge';
import type {TextInput} from '../TextInput';
import {Touch} from '../Touch';
import {useTheme} from '../theme';
import {FieldView} from './FieldView';

/** A white card of rows, with a thin line between them. */
export const FormCard = ({
  title,
  hasBar,
  required,
  children,
  style,
}: {
  title?: string;
  /** A short bar before the title, where cards are long. */
  hasBar?: boolean;
  required?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}) => {
  const {color} = useTheme();
  return (
    <View style={[styles.card, style]}>
      {!!title && (
        <View style={[s.flexRow, s.aCenter, {paddingTop: 14, paddingBottom: 10}]}>
          {hasBar && <View style={[styles.bar, {backgroundColor: color}]} />}
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>
            {title}
            {required && <Text style={s.c_t}> *</Text>}
          </Text>
        </View>
      )}
      <CardEdge value={s.card.padding}>
        {Children.toArray(children).map((row, at) => (
          <View key={at} style={(at > 0 || !!title) && styles.line}>
            {row}
          </View>
        ))}
      </CardEdge>
    </View>
  );
};

export interface FormRowProps {
  label?: string;
  required?: boolean;
  /** For rows whose labels are longer than the usual four or five characters; it grows with the phone's text. */
  labelWidth?: number;
  /** The name by which `checks` finds the row. */
  field?: string;
  /** The whole row leads somewhere; an arrow says so. */
  onPress?: () => void;
  /** Several lines may stand in it: the label stays beside the first. */
  isLong?: boolean;
  /** At the right end, before the arrow. */
  right?: ReactNode;
  /** Small words below the row. */
  tip?: string;
  /** Below label and content, over the whole width. */
  below?: ReactNode;
  /** What a tap on the label explains; a question mark says so. */
  onHelp?: () => void;
  /** Gets the keyboard when `checks` leads here. */
  input?: RefObject<TextInput | null>;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One line of a form: its label, what it holds, and where it leads. */
export const FormRow = ({
  label,
  required,
  labelWidth,
  field,
  onPress,
  isLong,
  right,
  tip,
  below,
  onHelp,
  input,
  children,
  style,
}: FormRowProps) => {
  const {fontScale} = useWindowDimensions();
  const width = (labelWidth || LABEL) * Math.min(fontScale, MOST);
  const line = (
    <>
      {label !== undefined && (
        <Touch
          card={!onHelp}
          label={`${label}说明`}
          hitSlop={12}
          onPress={onHelp}
          style={[s.flexRow, {width}, isLong && styles.first]}
        >
          <Text style={[s.fs_14, s.c_3, {lineHeight: 20, flexShrink: 1}]}>{label}</Text>
          {required && <Text style={s.c_t}> *</Text>}
          {onHelp && <CircleHelp size={14} color={s.color9} style={styles.help} />}
        </Touch>
      )}
      <View style={[s.flex1, {minWidth: 0}]}>{children}</View>
      {right}
      {onPress && <ChevronRight size={16} color={s.color9} />}
    </>
  );
  return (
    <FieldView field={field} input={input} style={style}>
      {onPress ? (
        <Touch card={!!onHelp} onPress={onPress} style={styles.row}>
          {line}
        </Touch>
      ) : (
        <View style={styles.row}>{line}</View>
      )}
      {below}
      {!!tip && <Text style={[s.fs_12, s.c_9, {lineHeight: 18, paddingBottom: 10}]}>{tip}</Text>}
    </FieldView>
  );
};

const LABEL = 84;
/** Beyond that labels rather wrap than push the fields away. */
const MOST = 1.3;

const styles = StyleSheet.create({
  card: {...s.bgc_w, ...s.radius, paddingHorizontal: s.card.padding, overflow: 'hidden'},
  line: {borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: s.colorLine},
  row: {...s.flexRow, ...s.aCenter, gap: 8, minHeight: 50, paddingVertical: 4},
  help: {marginLeft: 3, marginTop: 3},
  first: {alignSelf: 'flex-start', paddingTop: 11},
  bar: {width: 3, height: 14, borderRadius: 2, marginRight: 6},
});
