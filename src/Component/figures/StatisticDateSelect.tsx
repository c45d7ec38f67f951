/*
 * Shows the periods as a row of chips and reports a choice as its code together with a function
 * that gives the days. Fixed periods are reported at once, while the custom one first waits for
 * the days to be chosen. The screen may refuse a choice beforehand, and may offer a reload mark
 * that it has to stop itself.
 */
import {createRef} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {chooseDays, type Days, type Period, period} from '../../services/days';
import * as s from '../../style';
import {Chips} from '../Chips';
import {Living} from '../Living';
import {RotatingLoadingIcon} from '../RotatingLoadingIcon';
import {Touch} from '../Touch';

/** Periods of the statistics, with the servers' codes. */
export const DateType = {TODAY: 1, YESTERDAY: 2, WEEK: 3, MONTH: 4, CUSTOM: 5} as const;
export type DateType = (typeof DateType)[keyof typeof DateType];

/**
 * The `Record` type demands a title for each code, so a new period without one does not compile.
 */
const titles: Record<DateType, string> = {1: '今日', 2: '昨日', 3: '近7天', 4: '近30天', 5: '自定义'};
/** The days of each period that needs no choice. */
export const periods: Record<Exclude<DateType, 5>, Period> = {
  1: period(0),
  2: period(-1, -1),
  3: period(-6),
  4: period(-29),
};

interface Props {
  callback: (dateType: DateType, days: Period) => void;
  /** Asked before a choice; true keeps the period as it is. */
  clickCallBack?: () => boolean;
  /** The present period is wanted again; `_stopAnimation` ends what turns meanwhile. */
  reloadCallback?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Chooses the period of figures. It starts with today, which it does not report. */
export class StatisticDateSelect extends Living<Props, {type: DateType; own?: Days}> {
  state: {type: DateType; own?: Days} = {type: DateType.TODAY};
  private mark = createRef<RotatingLoadingIcon>();

  /**
   * Does nothing when there is no `reloadCallback`, since the icon is not drawn then.
   */
  _stopAnimation = (): void => this.mark.current?._stop();

  private choose = async (type: DateType) => {
    // A tap on the present period ends here before `clickCallBack` is asked. The custom period
    // passes, so that other days can be chosen while it is active.
    if ((type === this.state.type && type !== DateType.CUSTOM) || this.props.clickCallBack?.()) return;
    if (type !== DateType.CUSTOM) {
      // `own` stays in the state, but its days label the chip only while the custom period is
      // chosen.
      this.setState({type});
      return this.props.callback(type, periods[type]);
    }
    // Nothing is set before the days are there, so the former period stays marked until then.
    const own = await this.latest('days', chooseDays({colour: this.theme.color}));
    this.setState({type, own});
    this.props.callback(type, () => own);
  };
  private reload = () => {
    // Starts before the callback, so that a screen which calls `_stopAnimation` straight away
    // still ends the turning.
    this.mark.current?._start();
    this.props.reloadCallback?.();
  };

  render() {
    const {reloadCallback, style} = this.props;
    const {type, own} = this.state;
    // Drops the year with its dash and puts a dot for the dash that is left: YYYY-03-05 becomes
    // 03.05, and a range reads 03.05-03.12.
    const short = (day: string) => day.slice(5).replace('-', '.');
    return (
      <View style={[s.flexRow, s.aCenter, s.bgc_w, styles.bar, style]}>
        <Chips
          repeats
          scrolls
          value={type}
          onChange={this.choose}
          options={Object.values(DateType).map(value => ({
            value,
            label:
              value === DateType.CUSTOM && type === value && own
                ? `${short(own.start)}-${short(own.end)}`
                : titles[value],
          }))}
          style={s.flex1}
        />
        {reloadCallback && (
          <Touch label="刷新数据" onPress={this.reload} style={[s.center, {width: 44, height: 44}]}>
            <RotatingLoadingIcon ref={this.mark} style={{width: 16, height: 16}} />
          </Touch>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({bar: {height: 52}});
