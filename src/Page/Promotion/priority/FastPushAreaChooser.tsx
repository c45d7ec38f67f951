/*
 * Draws the areas as tickable cells and reports each change to the owner. The choice is not kept
 * here: a tap works out the next list of ids from the props and hands it to selectAreaCallBack,
 * and the cells show it once it comes back as chosen. Only the fold is state of its own. When a
 * tap brings the choice to the number that opens the offer, an alert appears, and confirming it
 * chooses the whole list.
 */
import {ChevronDown, ChevronUp} from 'lucide-react-native';
import {createRef, type Ref} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {countDays} from '../../../services/days';
import * as s from '../../../style';
import {getTodayDate, isOn} from '../../../util';
import type {FastPushArea} from './records';

interface Props {
  areas: FastPushArea[];
  /** Ids of the chosen ones. */
  chosen: string[];
  /**
   * Is given the complete new list, not just the id that changed.
   */
  selectAreaCallBack: (chosen: string[]) => void;
}
/** Four in a row: so many rows show at first. */
const FOLDED = 12;
/** From this number of areas on, the whole city costs the same. */
const WHOLE_CITY_FROM = 4;

/**
 * Today is read at each call, so a render after midnight counts from the new day.
 */
const daysLeft = (end: string) => countDays({start: getTodayDate(), end});

/** Where orders are to come to the shop first. */
export class FastPushAreaChooser extends Living<Props, {isOpen: boolean}> {
  state = {isOpen: false};
  private upsell = createRef<CommonAlertModal>();

  /**
   * The offer appears only on the way up: with three chosen, a fourth tap opens it, while going
   * from five back to four does not. With just four areas in the list there would be nothing left
   * to add, so it stays shut.
   */
  private toggle = (id: string) => {
    const {areas, chosen, selectAreaCallBack} = this.props;
    const isNew = !chosen.includes(id);
    const next = isNew ? [...chosen, id] : chosen.filter(each => each !== id);
    selectAreaCallBack(next);
    if (isNew && next.length === WHOLE_CITY_FROM && areas.length > WHOLE_CITY_FROM) this.upsell.current?._show();
  };
  /**
   * Replaces the choice instead of adding to it, so no id can come in twice from what was chosen
   * before.
   */
  private chooseAll = () => this.props.selectAreaCallBack(this.props.areas.map(({area_id}) => String(area_id)));

  /**
   * Ids become strings here and in the other places that compare them, because includes is strict
   * and chosen holds strings: a numeric 7 would never match '7'.
   */
  private cell = ({area_id, area_name, is_recommend, end_time}: FastPushArea, at: number) => {
    const on = this.props.chosen.includes(String(area_id));
    return (
      <View key={at} style={styles.place}>
        <Touch
          role="checkbox"
          quick
          selected={on}
          onPress={() => this.toggle(String(area_id))}
          // Two lines begin below the badge.
          style={[styles.cell, on && styles.on, isOn(is_recommend) && !!end_time && {paddingTop: 8}]}
        >
          <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_14, on ? [s.c_t, s.fw_m] : s.c_3]}>
            {area_name}
          </Text>
          {!!end_time && <Text style={[s.fs_11, s.c_6]}>剩{daysLeft(end_time)}天</Text>}
          {isOn(is_recommend) && (
            <View style={styles.badge}>
              <Text style={styles.badgeText}>推荐</Text>
            </View>
          )}
          {on && <Mark />}
        </Touch>
      </View>
    );
  };

  render() {
    const {areas, chosen} = this.props;
    const {isOpen} = this.state;
    const Arrow = isOpen ? ChevronUp : ChevronDown;
    // Chosen areas show also while the list is folded.
    const shown = isOpen ? areas : areas.filter(({area_id}, at) => at < FOLDED || chosen.includes(String(area_id)));
    // The margin of -4 takes back the outer padding of the cells, so that the grid lines up with
    // its surroundings. With 20 areas and the 16th chosen, the folded list has 13 cells.
    return (
      <View>
        <View style={[s.flexRow, s.flexWrap, {margin: -4}]}>{shown.map(this.cell)}</View>
        {areas.length > FOLDED && (
          <Touch quick onPress={() => this.setState({isOpen: !isOpen})} style={[s.flexRow, s.center, s.gap_4, s.minH]}>
            <Text style={[s.fs_13, s.c_6]}>{isOpen ? '收起' : '展开全部'}</Text>
            <Arrow size={16} color={s.color9} />
          </Touch>
        )}
        <WholeCityUpsellModal ref={this.upsell} onOk={this.chooseAll} />
      </View>
    );
  }
}

/** The corner that marks what is chosen. */
export const Mark = () => (
  <View style={styles.corner}>
    <Text style={styles.tick}>✓</Text>
  </View>
);

const GOLD = ['#F9DDA4', '#E9B766'];
/**
 * The ref is handed straight on, so _show in the chooser reaches the alert itself.
 */
const WholeCityUpsellModal = ({ref, onOk}: {ref: Ref<CommonAlertModal>; onOk: () => void}) => (
  <CommonAlertModal
    ref={ref}
    hideCancel
    showTopRightClose
    okText="确认并选择"
    okTextColors={GOLD}
    okTextStyle={{color: '#5A3A10'}}
    okCallback={onOk}
    contentTextAlign="left"
    contentText={
      <Text>
        您已选择{WHOLE_CITY_FROM}个优先抢单推送区域，
        <Text style={s.c_t}>Zinquo赠您全城优先抢单钜惠礼包</Text>
        ，畅享全城所有区域的优先抢单推送特权!
      </Text>
    }
  />
);

/**
 * A quarter of the width for each place makes the four columns that FOLDED counts on. The 0F after
 * the theme colour is its alpha, about 6%, which needs a colour of six hex digits.
 */
const styles = StyleSheet.create({
  place: {width: '25%', padding: 4},
  cell: {
    ...s.center,
    minHeight: 55,
    paddingHorizontal: 4,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: '#F3F3F5',
    backgroundColor: '#F3F3F5',
    overflow: 'hidden',
  },
  on: {borderColor: s.colorTheme, backgroundColor: `${s.colorTheme}0F`},
  badge: {
    position: 'absolute',
    left: 0,
    top: 0,
    paddingHorizontal: 4,
    borderBottomRightRadius: 6,
    backgroundColor: s.colorTheme,
  },
  badgeText: {...s.c_w, fontSize: 9, lineHeight: 13},
  corner: {
    ...s.center,
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 18,
    height: 15,
    borderTopLeftRadius: 8,
    backgroundColor: s.colorTheme,
  },
  tick: {...s.c_w, fontSize: 10, lineHeight: 13},
});
