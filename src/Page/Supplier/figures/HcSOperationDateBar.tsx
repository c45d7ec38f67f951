import {CalendarDays} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Chips} from '../../../Component/Chips';
import {Living} from '../../../Component/Living';
import {RotatingLoadingIcon} from '../../../Component/RotatingLoadingIcon';
import {Touch} from '../../../Component/Touch';
import {toast} from '../../../host/toast';
import {chooseDays, countDays, type Days, daysAhead} from '../../../services/days';
import * as s from '../../../style';
import {dateFtt, dateWithString, dateYMD} from '../../../util';

const CUSTOM = 0;
/** So far apart the first and the last day may lie. */
const LONGEST = 150;
const options = [
  {type: 1, title: '今天', from: 0},
  {type: 2, title: '近7天', from: -6},
  {type: 3, title: '近30天', from: -30},
  {type: CUSTOM, title: '自定义', from: 0},
];
export const today = (): Days => ({start: dateYMD(new Date()), end: dateYMD(new Date())});

interface Props {
  callback: (range: Days) => void;
}

/** The days whose figures are shown. "Today" is the day on which the screen was opened. */
export class HcSOperationDateBar extends Living<Props, {type: number; range: Days}> {
  state = {type: 1, range: today()};
  private mark = createRef<RotatingLoadingIcon>();
  private isLoading = false;
  private days = options.map(({from}) => ({start: dateYMD(daysAhead(from)), end: today().end}));

  /** An answer is here. */
  _endRefresh = (): void => {
    this.isLoading = false;
    this.mark.current?._stop();
  };

  private choose = async (type: number) => {
    if (this.isLoading) return;
    const known = this.days[options.findIndex(each => each.type === type)] ?? today();
    const range = type === CUSTOM ? await this.latest('days', chooseDays({colour: this.theme.color})) : known;
    if (countDays(range) - 1 > LONGEST) return toast(`仅能查询${LONGEST}天内的数据`);
    this.setState({type, range}, this.reload);
  };
  private reload = () => {
    this.isLoading = true;
    this.mark.current?._start();
    this.props.callback(this.state.range);
  };

  render() {
    const {type, range} = this.state;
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
          <Text style={[s.fs_12, s.c_6]}>
            已选日期：{day(range.start)} - {day(range.end)}
          </Text>
          <RotatingLoadingIcon ref={this.mark} style={{tintColor: this.theme.color}} />
        </Touch>
      </View>
    );
  }
}

const styles = StyleSheet.create({bar: {...s.bgc_w, paddingHorizontal: 12, paddingTop: 10}});
