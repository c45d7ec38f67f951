/*
 * Asks whether a list should move to the place the phone reports. `_show` receives that place and,
 * for the order list, first checks and sets a mark for the day. Both buttons leave through
 * `_hide`, which tells the parent that the question was closed and, on the switch button, then
 * runs `callback`.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {DividerLine} from '../../../Component/DividerLine';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {markToday, wasToday} from '../../../services/reminders';
import * as s from '../../../style';
import {getTodayDate} from '../../../util';

type Area = string | {name?: string};
interface Place {
  province?: Area;
  city?: Area;
  area?: Area;
}
/**
 * A place part may be a bare name or an object with one. A missing part or name becomes '', so the
 * names can be joined without a check.
 */
const nameOf = (area?: Area) => (typeof area === 'string' ? area : (area?.name ?? ''));

interface Props {
  /** The pool asks at most once a day, for a city. */
  isFromOrderList?: boolean;
  /** The member switches. */
  callback?: () => void;
  /** One of the buttons closed the question. */
  closeCallBack?: () => void;
  showLimit?: boolean;
  tabIndex?: number;
}

/** Asks whether a list shall switch to where the phone is. */
export class SwitchCityModal extends Living<Props, {locationData: Place}> {
  state: {locationData: Place} = {locationData: {}};
  private frame = createRef<ModalCard>();

  _show = async (locationData: Place) => {
    if (this.props.isFromOrderList) {
      // The date is part of the key, so a new day starts unmarked without any reset. The mark is
      // set before the card opens: a cancelled question counts as asked, too.
      const key = `SwitchCityModalisFromOrderList${getTodayDate()}`;
      if (await wasToday(key)) return;
      await markToday(key);
    }
    this.setState({locationData});
    this.frame.current?.show();
  };
  /**
   * `closeCallBack` runs before `then`, so the parent hears of the closing before the switch
   * itself starts.
   */
  _hide = (then?: () => void) =>
    this.frame.current?.hide(() => {
      this.props.closeCallBack?.();
      then?.();
    });

  private message(): string {
    const {province, city, area} = this.state.locationData;
    // A city that bears its province's name is dropped: 上海市 and 上海市 with the area 黄浦区 read 上海市黄浦区.
    // The order list leaves the area out, as it switches by city.
    const names = [nameOf(province), nameOf(city) === nameOf(province) ? '' : nameOf(city)];
    return this.props.isFromOrderList
      ? `您的当前位置为：${names.join('')}，是否切换到当前城市`
      : `您的当前位置为：${names.join('')}${nameOf(area)}，是否切换到当前位置`;
  }

  /**
   * On the order list a touch outside does not close the card, so the question wants a button.
   * `tabIndex` reaches the card only together with `showLimit`.
   */
  render() {
    const {isFromOrderList, showLimit, tabIndex, callback} = this.props;
    return (
      <ModalCard
        ref={this.frame}
        closesOutside={!isFromOrderList}
        tabIndex={showLimit ? tabIndex : undefined}
        style={styles.card}
      >
        <View style={[s.center, styles.message]}>
          <Text style={[s.fs_13, s.c_6, s.ta_c, {lineHeight: 24}]}>{this.message()}</Text>
        </View>
        <DividerLine />
        <View style={s.flexRow}>
          <Touch onPress={() => this._hide()} style={[s.center, s.flex1, styles.button]}>
            <Text style={[s.fs_15, s.c_9]}>取消</Text>
          </Touch>
          <Touch
            onPress={() => this._hide(callback)}
            style={[s.center, s.flex1, styles.button, {backgroundColor: '#D63535'}]}
          >
            <Text style={[s.fs_15, s.c_w]}>切换</Text>
          </Touch>
        </View>
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({
  card: {width: '70%', borderRadius: 8},
  message: {minHeight: 128, padding: 20},
  button: {height: 44},
});
