import {StyleSheet} from 'react-native';
import {Chips} from '../../../../Component/Chips';
import {Living} from '../../../../Component/Living';
import {toast} from '../../../../host/toast';
import {chooseDays, countDays, type Days, daysAhead} from '../../../../services/days';
import * as s from '../../../../style';
import {dateFtt} from '../../../../util';

const day = (ago: number) => dateFtt('yyyy-MM-dd', daysAhead(-ago));
/** The first and the last day, counted back from today. */
const ranges = {today: [0, 0], yesterday: [1, 1], week: [6, 0], month: [30, 0]} as const;
const CUSTOM = 'custom';
const options = [
  {value: 'today', label: '今日'},
  {value: 'yesterday', label: '昨日'},
  {value: 'week', label: '近七日'},
  {value: 'month', label: '近一月'},
  {value: CUSTOM, label: '自定义'},
];
const MOST_DAYS = 90;

interface Props {
  onSelChange: (days: [start: string, end: string]) => void;
}

/** The days that the figures are about. */
export class SubAccountDateRangeBar extends Living<Props, {chosen: string}> {
  state = {chosen: 'today'};

  private choose = async (chosen: string) => {
    let days: Days;
    if (chosen === CUSTOM) {
      days = await this.latest('days', chooseDays());
      if (countDays(days) - 1 > MOST_DAYS) return toast('仅能查询90天内的数据');
    } else {
      const [from, to] = ranges[chosen as keyof typeof ranges];
      days = {start: day(from), end: day(to)};
    }
    this.setState({chosen});
    this.props.onSelChange([days.start, days.end]);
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
