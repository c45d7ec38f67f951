/*
 * Lets the user pick a period and hands it to the owner as a function that yields the first and
 * last day. A chip sets the state first, then `reload` locks the chips, starts the spinner and
 * calls `callback`. The owner must call `_endRefresh` after success and failure alike, or the
 * chips stay locked.
 */
import {CalendarDays} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Chips} from '../../../Component/Chips';
import {Living} from '../../../Component/Living';
import {RotatingLoadingIcon} from '../../../Component/RotatingLoadingIcon';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {chooseDays, countDays, type Period, period} from '../../../services/days';
import * as s from '../../../style';
import {dateFtt, dateWithString} from '../../../util';

const CUSTOM = 0;
/** So far apart the first and the last day may lie. */
const LONGEST = 150;
/**
 * One shared function: the page starts with this same object, so its comparison of periods by
 * identity holds.
 */
export const today = period(0);
const options: {type: number; title: string; days?: Period}[] = [
  {type: 1, title: '今天', days: today},
  {type: 2, title: '近7天', days: period(-6)},
  {type: 3, title: '近30天', days: period(-30)},
  {type: CUSTOM, title: '自定义'},
];

interface Props {
  callback: (days: Period) => void;
}

/** The days whose figures are shown. */
export class HcSOperationDateBar extends Living<Props, {type: number; days: Period}> {
  state = {type: 1, days: today};
  private mark = createRef<RotatingLoadingIcon>();
  /**
   * A plain field, since `choose` has to see it at once and nothing drawn depends on it.
   */
  private isLoading = false;

  /** Called when an answer has come. */
  _endRefresh = (): void => {
    this.isLoading = false;
    this.mark.current?._stop();
    // The day may have changed, and with it the dates that show here.
    this.forceUpdate();
  };

  private choose = async (type: number) => {
    if (this.isLoading) return;
    // The custom option has no days, so it falls through to the day picker.
    const known = options.find(each => each.type === type)?.days;
    if (known) return this.setState({type, days: known}, this.reload);
    const own = await this.latest('days', chooseDays({colour: this.theme.color}));
    // `countDays` counts both ends: days 150 apart count 151, and 151 - 1 passes, while 151 apart
    // is refused. The earlier choice then stays, as the state is set only afterwards.
    if (countDays(own) - 1 > LONGEST) return toast(`仅能查询${LONGEST}天内的数据`);
    // Own days are fixed, but wrapped in a function to fit `Period`.
    this.setState({type, days: () => own}, this.reload);
  };
  /**
   * After a choice this runs as the callback of `setState`, so `state.days` is already new; a tap
   * on the date line runs it for the same days.
   */
  private reload = () => {
    this.isLoading = true;
    this.mark.current?._start();
    this.props.callback(this.state.days);
  };

  render() {
    const {type, days} = this.state;
    const {start, end} = days();
    const day = (text: string) => dateFtt('yyyy年MM月dd日', dateWithString(text));
    return (
      <View style={styles.bar}>
        <Chips
          columns={4}
          isFilled
          options={options.map(option => ({value: option.type, label: option.title}))}
          value={type}
          onChange={chosen => void this.choose(chosen)}
        />
        <Touch quick onPress={this.reload} style={[s.flexRow, s.aCenter, s.gap_4, {minHeight: 36}]}>
          <CalendarDays size={14} color={s.color9} />
          <Text style={[s.fs_12, s.c_6, {flexShrink: 1}]}>
            已选日期：{day(start)} - {day(end)}
          </Text>
          <RotatingLoadingIcon ref={this.mark} style={{tintColor: this.theme.color}} />
        </Touch>
      </View>
    );
  }
}

const styles = StyleSheet.create({bar: {...s.bgc_w, paddingHorizontal: 12, paddingTop: 10}});
