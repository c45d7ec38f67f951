import {type ReactNode, type RefObject, useContext, useEffect, useRef} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import * as s from '../../style';
import {CardEdge} from '../CardEdge';
import type {TextInput} from '../TextInput';
import {FormFields} from './FormFrame';

interface Props {
  /** The name by which `checks` finds the field. */
  field?: string;
  /** Gets the keyboard when `checks` leads here. */
  input?: RefObject<TextInput | null>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Around everything that `checks` can bring into view. Its mark lies behind what stands in a card, and over a whole card. */
export const FieldView = ({field, input, style, children}: Props) => {
  const view = useRef<View>(null);
  const {fields, wrong} = useContext(FormFields);
  const edge = useContext(CardEdge);
  useEffect(() => {
    if (!field) return;
    fields.set(field, {view, input});
    return () => void fields.delete(field);
  }, [fields, field, input]);
  const mark = !!field && wrong === field && (
    <View style={[s.fill, styles.wrong, edge ? {left: -edge, right: -edge} : s.radius]} />
  );
  return (
    <View ref={view} collapsable={false} style={style}>
      {edge > 0 && mark}
      {children}
      {!edge && mark}
    </View>
  );
};

const styles = StyleSheet.create({wrong: {pointerEvents: 'none', backgroundColor: 'rgba(251, 60, 63, 0.08)'}});
