import {ChevronDown, ListFilter} from 'lucide-react-native';
import type {ReactElement, ReactNode} from 'react';
import {Animated, Pressable, ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle} from 'react-native';
import {watchBackKey} from '../host/backKey';
import * as s from '../style';
import {Fold} from './Fold';
import {Living} from './Living';
import {Touch} from './Touch';

export interface DropDownOption {
  value: string;
  label: string;
  /** Stands behind the label when above 0. */
  count?: number | string;
}

export interface DropDown {
  /** What the bar says; the chosen option's label takes its place, unless `isFixed`. */
  title: string;
  isFixed?: boolean;
  options?: readonly DropDownOption[];
  value?: string;
  /** The option that stands for no choice: with it the bar says `title`. */
  none?: string;
  onChange?: (value: string, isGivenUp?: boolean) => void;
  /** The chosen option, tapped again, is given up: `onChange('', true)`. */
  clears?: boolean;
  /** The chosen option, tapped again, counts as chosen anew. */
  repeats?: boolean;
  /** In place of options. It gets the function that closes it. */
  panel?: (close: () => void) => ReactElement;
  /** Opens something else, a `FilterDrawer` for example. */
  onPress?: () => void;
  /** Marks the entry as in use, when a filter is set in what `onPress` opens. */
  isOn?: boolean;
  icon?: ReactElement;
  /** In place of the arrow. */
  mark?: ReactElement;
  /** What a screen reader says instead of the title. */
  label?: string;
  /** Of its place in the bar; `{flex: 1}` takes what the others leave. */
  style?: StyleProp<ViewStyle>;
}

interface Props {
  menus: readonly DropDown[];
  /** While one menu is open a tap on another one's title only closes it. */
  closesFirst?: boolean;
  onToggle?: (isOpen: boolean) => void;
  /** Hides the bar, which leaves its room to the list. */
  isAway?: boolean;
  /** What the menus drop over. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Choices above a list; their options drop down over it. */
export class DropDownBar extends Living<Props, {open: number | null}> {
  state: {open: number | null} = {open: null};
  private opening = new Animated.Value(0);
  private releaseBackKey = () => {};

  componentDidMount() {
    this.atEnd(() => this.releaseBackKey());
  }

  /** True when a menu was open. */
  close = (): boolean => {
    const wasOpen = this.state.open !== null;
    if (wasOpen) this.turn(null);
    return wasOpen;
  };
  private turn(open: number | null) {
    this.releaseBackKey();
    this.releaseBackKey = () => {};
    const wasOpen = this.state.open !== null;
    this.setState({open});
    if (wasOpen !== (open !== null)) this.props.onToggle?.(open !== null);
    if (open === null) return;
    this.releaseBackKey = watchBackKey(this.close);
    this.opening.setValue(0);
    Animated.timing(this.opening, {toValue: 1, duration: 160, useNativeDriver: !s.isWeb()}).start();
  }

  private press = ({onPress}: DropDown, index: number) => {
    const {open} = this.state;
    if (onPress) {
      this.close();
      onPress();
    } else if (open === index || (open !== null && this.props.closesFirst)) this.close();
    else this.turn(index);
  };
  private choose = ({value: before, onChange, clears, repeats}: DropDown, value: string) => {
    if (value !== before || repeats) onChange?.(value);
    else if (clears) onChange?.('', true);
    this.close();
  };

  private renderTitle = (menu: DropDown, index: number) => {
    const {title, isFixed, options, value, none, icon, mark, label, isOn, onPress, style} = menu;
    const isOpen = this.state.open === index;
    const chosen =
      isFixed || (none !== undefined && value === none) ? undefined : options?.find(option => option.value === value);
    const color = isOpen || isOn ? this.theme.color : undefined;
    return (
      <Touch key={index} quick label={label} onPress={() => this.press(menu, index)} style={[styles.title, style]}>
        {icon}
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.75}
          maxFontSizeMultiplier={s.BAR_GROWTH}
          style={[s.fs_13, s.c_3, {flexShrink: 1}, !!color && {color}]}
        >
          {chosen?.label ?? title}
        </Text>
        {mark ??
          (onPress && !icon ? (
            <ListFilter size={14} color={color ?? s.color9} />
          ) : (
            <ChevronDown size={14} color={color ?? s.color9} style={isOpen && {transform: [{rotate: '180deg'}]}} />
          ))}
      </Touch>
    );
  };

  private renderOption = (menu: DropDown, {value, label, count}: DropDownOption) => {
    const isChosen = value === menu.value;
    return (
      <Touch
        key={value}
        role="radio"
        selected={isChosen}
        onPress={() => this.choose(menu, value)}
        style={[s.ph_16, s.jCenter, {minHeight: 44}]}
      >
        <Text style={[s.fs_14, isChosen ? [s.fw_m, this.theme.c_t] : s.c_3]}>
          {Number(count) > 0 ? `${label}（${count}）` : label}
        </Text>
      </Touch>
    );
  };

  render() {
    const {menus, isAway = false, children, style} = this.props;
    const {open} = this.state;
    const menu = open === null ? undefined : menus[open];
    const translateY = this.opening.interpolate({inputRange: [0, 1], outputRange: [-40, 0]});
    return (
      <View style={s.flex1}>
        <Fold isAway={isAway}>
          <View style={[s.flexRow, s.aCenter, s.bgc_w, styles.bar, style, !menus.length && {height: 0}]}>
            {menus.map(this.renderTitle)}
          </View>
        </Fold>
        <View style={s.flex1}>
          {children}
          {menu && (
            <View style={styles.over}>
              <Pressable accessibilityLabel="关闭" onPress={this.close} style={styles.shade} />
              <Animated.View style={[styles.panel, {opacity: this.opening, transform: [{translateY}]}]}>
                {menu.panel ? (
                  menu.panel(this.close)
                ) : (
                  <ScrollView style={{maxHeight: s.SCREEN_HEIGHT / 2}}>
                    {menu.options?.map(option => this.renderOption(menu, option))}
                  </ScrollView>
                )}
              </Animated.View>
            </View>
          )}
        </View>
      </View>
    );
  }
}

/** The smallest phones need the room for the text. */
const SPACE = s.SCREEN_WIDTH < 350 ? 3 : 6;
const styles = StyleSheet.create({
  bar: {height: 44, paddingHorizontal: 6, justifyContent: 'space-around', zIndex: 30},
  title: {...s.flexRow, ...s.center, height: 44, gap: SPACE - 2, paddingHorizontal: SPACE},
  over: {...s.fill, zIndex: 20, overflow: 'hidden'},
  shade: {...s.fill, backgroundColor: '#00000059'},
  panel: {...s.bgc_w, paddingVertical: 6, borderBottomLeftRadius: 16, borderBottomRightRadius: 16, overflow: 'hidden'},
});
