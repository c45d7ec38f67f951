/*
 * Draws the bar of filters that floats over the order map and reports what was picked through two
 * callbacks. The bar keeps the current filter, the today flag and the open panel in its state; a
 * pick is merged into the filter, closes the panel and is handed on at once. Time and distance
 * come from `MapTimeDistanceFilter` as a pair, while a town bypasses the filter and goes straight
 * to `cityCallback`. The bar loads nothing itself, so its owner has to fetch after `callback`.
 */
import {ChevronDown, MapPin} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {RadioMark} from '../../../Component/Choice';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import * as s from '../../../style';
import {MapAreaChooseModal, type MapCity} from './MapAreaChooseModal';
import {MapTimeDistanceFilter} from './MapTimeDistanceFilter';

/** What the map's orders are narrowed by; '0' for what is not chosen. */
export interface MapOrderFilter {
  /** Kind of order. */
  goods_type: string;
  /** Whether the shop has quoted. The server spells it so. */
  gourp: string;
  /**
   * One of the time ids of `MapTimeDistanceFilter`. A choice of today arrives as '0' too, so this
   * field alone cannot tell it from no choice.
   */
  date: string;
  /**
   * The reach as text, '5', '10' or '20', or '0' without a choice.
   */
  distance: string;
}
/**
 * Both the bar and the map view start from this object, so they agree before the first pick. It is
 * shared and must not be changed in place; `choose` copies it.
 */
export const noFilter: MapOrderFilter = {goods_type: '0', gourp: '0', date: '0', distance: '0'};

/**
 * DEFAULT stands for no open panel, so one number in the state is enough to keep two panels from
 * being open together.
 */
export const MapSearchSection = {DEFAULT: 0, ORDER_TYPE: 1, ORDER_STATE: 2, MORE: 3} as const;
type Section = (typeof MapSearchSection)[keyof typeof MapSearchSection];
const {DEFAULT, ORDER_TYPE, ORDER_STATE, MORE} = MapSearchSection;

interface Choice {
  section: Section;
  title: string;
  /**
   * Names the key of `MapOrderFilter` that the panel writes, which lets one piece of JSX serve
   * both panels.
   */
  field: 'goods_type' | 'gourp';
  /** The first one stands for all. */
  options: [name: string, id: string][];
}
/**
 * The order here is the order of the heads in the bar. An option's id goes into the filter
 * unchanged, and the head looks its name up again by that id: '3' under `goods_type` shows 报价单.
 * The id '0' makes the head fall back to `title`, so the option for all must keep it.
 */
const choices: Choice[] = [
  {
    section: ORDER_TYPE,
    title: '订单类型',
    field: 'goods_type',
    options: [
      ['全部类型', '0'],
      ['普通单', '2'],
      ['报价单', '3'],
      ['补贴单', '4'],
      ['订阅单', '5'],
    ],
  },
  {
    section: ORDER_STATE,
    title: '订单状态',
    field: 'gourp',
    options: [
      ['全部状态', '0'],
      ['未报价', '1'],
      ['我已报价', '2'],
    ],
  },
];

interface Props {
  /** With `onlyToday` the orders of other days are left out, which the filter cannot say. */
  callback: (filter: MapOrderFilter, onlyToday: boolean) => void;
  /** Another town was chosen. */
  cityCallback?: (city: MapCity) => void;
}

interface State {
  open: Section;
  filter: MapOrderFilter;
  /**
   * Kept beside the filter because `date` is '0' both for today and for any day.
   */
  onlyToday: boolean;
}

/** The filters over the order map. One panel is open at a time. */
export class MapReceiveOrderSearch extends Living<Props, State> {
  state: State = {open: DEFAULT, filter: noFilter, onlyToday: false};
  private area = createRef<MapAreaChooseModal>();

  /**
   * Public, as the map view calls it through a ref before it loads. With nothing open it stops at
   * the comparison and causes no render.
   */
  hide = () => this.state.open !== DEFAULT && this.setState({open: DEFAULT});
  /**
   * A second press on the same head closes its panel: with 1 open, 1 gives 0 and 2 gives 2. The
   * updater form reads the latest `open`, even if several presses are batched.
   */
  private toggle = (section: Section) => this.setState(({open}) => ({open: open === section ? DEFAULT : section}));
  /**
   * The default for `onlyToday` is read at call time, so picking a kind or state of order keeps an
   * earlier choice of today. Only the time and distance panel passes the flag itself.
   */
  private choose = (patch: Partial<MapOrderFilter>, onlyToday = this.state.onlyToday) => {
    // Fields that are not in the patch survive: with goods_type '3' set, a patch of date '1' and
    // distance '10' keeps the '3'.
    const filter = {...this.state.filter, ...patch};
    this.setState({filter, onlyToday, open: DEFAULT});
    // The new filter is passed as a value, because `this.state` may still hold the old one right
    // after `setState`.
    this.props.callback(filter, onlyToday);
  };

  render() {
    const {open, filter, onlyToday} = this.state;
    const {date, distance} = filter;
    return (
      <View style={[s.bgc_w, s.shadow, styles.card]}>
        <View style={[s.flexRow, s.aCenter]}>
          {choices.map(({section, title, field, options}) => (
            <Head
              key={section}
              text={filter[field] === '0' ? title : options.find(([, id]) => id === filter[field])![0]}
              chosen={filter[field] !== '0'}
              open={open === section}
              onPress={() => this.toggle(section)}
            />
          ))}
          <Head
            text="筛选"
            chosen={onlyToday || date !== '0' || distance !== '0'}
            open={open === MORE}
            onPress={() => this.toggle(MORE)}
          />
          <Touch
            onPress={() => {
              // The open panel is folded first, so that it does not stand open behind the area
              // chooser.
              this.hide();
              this.area.current?._show();
            }}
            style={[s.flexRow, s.center, s.gap_4, styles.area]}
          >
            <MapPin size={15} color={s.colorTheme} />
            <Text style={[s.fs_14, s.c_3]}>地区</Text>
          </Touch>
        </View>
        {choices.map(
          ({section, field, options}) =>
            open === section && (
              <View key={section} style={[s.br_t, styles.options]}>
                {options.map(([name, id]) => (
                  <Touch
                    key={id}
                    role="radio"
                    selected={id === filter[field]}
                    quick
                    onPress={() => this.choose({[field]: id})}
                    style={[s.flexRow, s.aCenter, styles.option]}
                  >
                    <Text style={[s.flex1, s.fs_14, id === filter[field] ? [s.c_t, s.fw_m] : s.c_3]}>{name}</Text>
                    {id === filter[field] && <RadioMark on />}
                  </Touch>
                ))}
              </View>
            ),
        )}
        {/* Stays mounted, so that its choices do not get lost while it is closed. */}
        <View style={[s.br_t, open !== MORE && {display: 'none'}]}>
          <MapTimeDistanceFilter callback={(date, distance, today) => this.choose({date, distance}, today)} />
        </View>
        <MapAreaChooseModal ref={this.area} callback={city => this.props.cityCallback?.(city)} />
      </View>
    );
  }
}

interface HeadProps {
  text: string;
  chosen: boolean;
  open: boolean;
  onPress: () => void;
}
/**
 * An open head is coloured like a chosen one, and its arrow is turned over. The text keeps to one
 * line and ignores the system's font scaling, so that the heads fit side by side in the fixed
 * height.
 */
const Head = ({text, chosen, open, onPress}: HeadProps) => (
  <Touch quick selected={open} onPress={onPress} style={[s.flexRow, s.center, {flexGrow: 1, gap: 2, height: 48}]}>
    <Text
      numberOfLines={1}
      maxFontSizeMultiplier={1}
      style={[s.fs_14, {flexShrink: 1}, chosen || open ? [s.c_t, s.fw_m] : s.c_3]}
    >
      {text}
    </Text>
    <ChevronDown
      size={14}
      color={chosen || open ? s.colorTheme : s.color9}
      style={open && {transform: [{rotate: '180deg'}]}}
    />
  </Touch>
);

const styles = StyleSheet.create({
  card: {position: 'absolute', left: 15, top: 15, width: s.SCREEN_WIDTH - 30, borderRadius: 12, zIndex: 10},
  area: {height: 48, paddingHorizontal: 12, borderLeftWidth: 0.5, borderLeftColor: '#EEEEEE'},
  options: {paddingHorizontal: 16, paddingVertical: 4},
  option: {minHeight: 44},
});
