import {type ReactNode, type RefObject, useContext, useEffect, useRef} from 'react';
import {type StyleProp, StyleSheet, type TextInput, View, type ViewStyle} from 'react-native';
import {FormFields} from './FormFrame';

interface Props {
  /** The name by which `checks` finds the field. */
  field?: string;
  /** Gets the keyboard when `checks` leads here. */
  input?: RefObject<TextInput | null>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Around everything that `checks` can bring into view. */
export const FieldView = ({field, input, style, children}: Props) => {
  const view = useRef<View>(null);
  const {fields, wrong} = useContext(FormFields);
  useEffect(() => {
    if (!field) return;
    fields.set(field, {view, input});
    return () => void fields.delete(field);
  }, [fields, field, input]);
  return (
    <View ref={view} collapsable={false} style={[style, !!field && wrong === field && styles.wrong]}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({wrong: {backgroundColor: '#FFF0EE'}});
