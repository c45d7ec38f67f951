/*
 * Offers four fixed spans and a custom one as chips and reports the choice to its owner. What it
 * reports is a function that returns the days, so the owner works out the dates when it needs
 * them.
 */
import {StyleSheet} from 'react-native';
import {Chips} from '../../../../Component/Chips';
import {Living} from '../../../../Component/Living';
import {toast} from '../../../../host/toast';
import {chooseDays, countDays, type Period, period} from '../../../../services/days';
import * as s from '../../../../style';

/**
 * Also the span with which the overview page starts, matching the chip chosen here at first.
 */
export const today = period(0);
/**
 * Offsets count days from today: -1 to -1 is yesterday alone, and -6 reaches back six days, which
 * makes seven with today.
 */
const periods: Record<string, Period> = {today, yesterday: period(-1, -1), week: period(-6), month: period(-30)};
const CUSTOM = 'custom';
const options = [
  {value: 'today', label: '今日'},
  {value: 'yesterday', label: '昨日'},
  {value: 'week', label: '近七日'},
  {value: 'month', label: '近一月'},
  {value: CUSTOM, label: '自定义'},
];
/**
 * The message below names the same number in its text, so both have to change together.
 */
const MOST_DAYS = 90;

interface Props {
  onSelChange: (days: Period) => void;
}

/** The days that the figures are about. */
export class SubAccountDateRangeBar extends Living<Props, {chosen: string}> {
  state = {chosen: 'today'};

  /**
   * Only the custom chip has no entry in periods and therefore opens the day picker.
   */
  private choose = async (chosen: string) => {
    let days = periods[chosen];
    if (!days) {
      const own = await this.latest('days', chooseDays());
      // The first day is not counted: 91 days give 90 and pass, 92 give 91 and are turned down. In
      // that case neither the chip nor the owner's span changes.
      if (countDays(own) - 1 > MOST_DAYS) return toast('仅能查询90天内的数据');
      days = () => own;
    }
    this.setState({chosen});
    this.props.onSelChange(days);
  };

  render() {
    return (
      <Chips
        options={options}
        value={this.state.chosen}
        columns={5}
        isFilled
        repeats={this.state.chosen === CUSTOM}
        onChange={value => void this.choose(value)}
        style={styles.bar}
      />
    );
  }
}

const styles = StyleSheet.create({bar: {...s.bgc_w, ...s.radius, padding: 8}});
