/*
 * Fetches how income or expenses went and draws them as a line chart, adding for a month its daily
 * mean and a grid of days that folds to one week. `_getData` turns the props into a field and a
 * range of dates and keeps the points up to today in state; `render` shows nothing until there are
 * some. No method here calls `_getData`, so loading is started from outside.
 */
import {StyleSheet, Text, View} from 'react-native';
import {LineChart, type TrendPoint} from '../../../Component/figures/LineChart';
import {Living} from '../../../Component/Living';
import * as s from '../../../style';
import {changeTwoDecimal_f, dateFtt, getTodayDate, recordsIn} from '../../../util';
import {FigureBox} from './FigureBox';
import {FoldToggle} from './FoldToggle';
import {RADataType, RATimeDataType} from './figures';
import {trend} from './requests';

interface Props {
  type: RADataType;
  searchTime: string;
  timeType: RATimeDataType;
}
interface State {
  points: TrendPoint[];
  isOpen: boolean;
}
const WEEK = 7;

/**
 * The whole month by its days, or the whole year by its months. For a shorter time the server would choose smaller
 * steps. Days and months to come have no points.
 */
function stepsIn(searchTime: string, isYear: boolean) {
  // `searchTime` may be `2024-05` or, for a year, just `2024`, as `month` is used only when a
  // month is wanted. An empty one falls back to today.
  const [year, month] = (searchTime || getTodayDate()).split('-');
  const start = isYear ? `${year}-01-01` : `${year}-${month}-01`;
  // `month` counts from 1 but `Date` counts months from 0, so this names the month after, whose
  // day 0 is the last day of the one wanted: `2024-02` gives `new Date(2024, 2, 0)`, 29 February.
  const end = isYear ? `${year}-12-31` : dateFtt('yyyy-MM-dd', new Date(Number(year), Number(month), 0));
  const now = new Date();
  // Dates with the year first compare as text in order of time. A period that has ended is kept
  // whole, since `slice(0, undefined)` cuts nothing. On 3 February this is 3 for the running month
  // and 2 for the running year.
  const passed = end < getTodayDate() ? undefined : isYear ? now.getMonth() + 1 : now.getDate();
  return {range: {start, end}, passed};
}

/** How income or expenses went through the month or the year. */
export class RevenueSummary extends Living<Props, State> {
  state: State = {points: [], isOpen: false};

  _getData = async (): Promise<void> => {
    const {type, searchTime, timeType} = this.props;
    const field = type === RADataType.Income ? 'income_amount' : 'paid_amount';
    const {range, passed} = stepsIn(searchTime, timeType === RATimeDataType.Year);
    const {ok, data} = await this.latest('course', trend(field, range));
    // A failed read leaves the points already shown in place.
    if (ok) this.setState({points: recordsIn(data).slice(0, passed)});
  };

  private renderDays(name: string) {
    const {points, isOpen} = this.state;
    // `render` returns early without points, so this never divides by 0. `Number` keeps `+` from
    // joining texts. Days to come were cut off in `_getData` and do not lower the mean: 100, 0 and
    // 50 give 50.
    const mean = points.reduce((sum, {value}) => sum + Number(value), 0) / points.length;
    return (
      <>
        <View style={[s.flexRow, s.center, s.gap_8, {paddingVertical: 8}]}>
          <View style={styles.line} />
          <Text style={[s.fs_12, s.c_9]}>月{name}均值</Text>
          <View style={styles.line} />
        </View>
        <Text style={[s.ta_c, s.fs_14, s.c_3]}>
          平均每天 <Text style={[s.fw_b, s.c_t]}>¥ {changeTwoDecimal_f(mean)}</Text>
        </Text>
        <View style={[s.flexRow, s.flexWrap, styles.days]}>
          {points.slice(0, isOpen ? undefined : WEEK).map(({date, value}, at) => (
            <View key={at} style={[s.center, styles.day]}>
              <Text style={[s.fs_11, s.c_6]}>{date?.slice(-2)}日</Text>
              <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_11, Number(value) ? s.c_3 : s.c_9]}>
                {Math.round(Number(value))}
              </Text>
            </View>
          ))}
        </View>
        {points.length > WEEK && (
          <FoldToggle
            isOpen={isOpen}
            texts={['全部展开', '部分收起']}
            onPress={() => this.setState({isOpen: !isOpen})}
          />
        )}
      </>
    );
  }

  render() {
    const {type, timeType} = this.props;
    const {points} = this.state;
    if (!points.length) return null;
    const isYear = timeType === RATimeDataType.Year;
    const name = type === RADataType.Income ? '收入' : '支出';
    return (
      <FigureBox title={`${isYear ? '年' : '月'}度小结`}>
        <LineChart points={points} title={name} unit="元" />
        {!isYear && this.renderDays(name)}
      </FigureBox>
    );
  }
}

/**
 * Seven days must fit in a row: on a screen 375 wide a day takes (375 - 87) / 7, about 41.1, and 5
 * of margins, so seven take 323. With the row's own padding of 24 the box needs 347.
 */
const styles = StyleSheet.create({
  line: {width: 28, height: 0.5, backgroundColor: s.color9},
  days: {justifyContent: 'flex-start', paddingHorizontal: 12, paddingVertical: 10, rowGap: 8},
  day: {
    width: (s.SCREEN_WIDTH - 87) / WEEK,
    height: 36,
    gap: 2,
    marginHorizontal: 2.5,
    borderRadius: 6,
    backgroundColor: s.colorBg,
  },
});
