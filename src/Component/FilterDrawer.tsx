import {createRef, type ReactNode} from 'react';
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {toast} from '../host/toast';
import * as s from '../style';
import {Button} from './Button';
import {Living} from './Living';
import {SideDrawer} from './SideDrawer';

interface SectionProps {
  title: string;
  children: ReactNode;
}
/** One question of a filter with its chips, fields or days. */
export const FilterSection = ({title, children}: SectionProps) => (
  <View style={styles.section}>
    <Text accessibilityRole="header" style={[s.fs_14, s.fw_m, s.c_3]}>
      {title}
    </Text>
    {children}
  </View>
);

interface Props<Filter> {
  /** The filter in force; the drawer opens with it. */
  value: Filter;
  /** What "重置" brings back; the rest of the choice stays. */
  none: Partial<Filter>;
  onConfirm: (filter: Filter) => void;
  /** What is wrong with the choice; it is said, and the drawer stays open. */
  check?: (filter: Filter) => string | false | undefined;
  /** The sections, `FilterSection` each. */
  children: (filter: Filter, change: (part: Partial<Filter>) => void) => ReactNode;
  colors?: readonly string[];
  okText?: string;
}

/** A filter that comes in from the right. Nothing counts until it is confirmed. */
export class FilterDrawer<Filter extends object> extends Living<Props<Filter>, {draft: Filter}> {
  state = {draft: this.props.value};
  private drawer = createRef<SideDrawer>();

  show = () => {
    this.setState({draft: this.props.value});
    this.drawer.current?.show();
  };
  hide = (then?: () => void) => this.drawer.current?.hide(then);

  private change = (part: Partial<Filter>) => this.setState(({draft}) => ({draft: {...draft, ...part}}));
  private reset = () => this.change(this.props.none);
  private confirm = () => {
    const {draft} = this.state;
    const problem = this.props.check?.(draft);
    if (problem) return toast(problem);
    this.hide(() => this.props.onConfirm(draft));
  };

  render() {
    return (
      <SideDrawer ref={this.drawer}>
        <ScrollView style={s.flex1} contentContainerStyle={styles.sections} keyboardShouldPersistTaps="handled">
          {this.props.children(this.state.draft, this.change)}
        </ScrollView>
        <View style={[s.flexRow, s.br_t, styles.foot]}>
          <Button text="重置" look="grey" onPress={this.reset} style={s.flex1} />
          <Button
            text={this.props.okText ?? '确认选择'}
            colors={this.props.colors}
            onPress={this.confirm}
            style={{flex: 1.5}}
          />
        </View>
      </SideDrawer>
    );
  }
}

const styles = StyleSheet.create({
  sections: {paddingTop: s.StatusBarHeight + 8, paddingBottom: 24},
  section: {paddingHorizontal: 16, paddingVertical: 14, gap: 12},
  foot: {gap: 8, paddingHorizontal: 12, paddingTop: 10, paddingBottom: 10 + s.BottomInset},
});
