/*
 * Lets the user choose when orders are due, by a chip or by a range of their own. Chips and range
 * picker write to the same local choice, so picking in one replaces the other. Nothing reaches the
 * owner until a button is pressed: confirming passes the choice on, resetting passes undefined.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {DAY_RANGE, type FilterOption} from '../../../model/order';
import {type Days, daysAhead} from '../../../services/days';
import * as s from '../../../style';
import {dateYMD, twoDigits} from '../../../util';
import {Button} from '../../Button';
import {Chips} from '../../Chips';
import {DayRange} from '../../DayRange';

/** 2024-03-05 as 3.5 */
const short = (day = '') => day.split('-').slice(1).map(Number).join('.');

/** One of the next days. */
function dayOption(days: number): FilterOption {
  const date = daysAhead(days);
  const day = dateYMD(date.getTime());
  return {
    value: DAY_RANGE,
    label: `${twoDigits(date.getDate())}日`,
    topTitle: `${short(day)}配送`,
    start: day,
    end: day,
  };
}
/**
 * Worked out at each call, so the days follow the calendar: on 5 March the last three read 07日,
 * 08日 and 09日. These three share the value `DAY_RANGE`, which is why the panel tells options apart
 * by label.
 */
export const deliveryDays = (): FilterOption[] => [
  {value: '4', label: '即将超时', topTitle: '即将超时'},
  {value: '1', label: '今日', topTitle: '今日配送'},
  {value: '2', label: '明日', topTitle: '明日配送'},
  ...[2, 3, 4].map(dayOption),
];
function dayRangeOption({start, end}: Days): FilterOption {
  // From 2024-03-05 to 2024-03-08 gives '3.5~3.8'. The `~` keeps such a label from matching a
  // chip.
  const label = `${short(start)}~${short(end)}`;
  return {value: DAY_RANGE, label, topTitle: `${label}配送`, start, end};
}

interface Props {
  value?: FilterOption;
  /** Undefined gives the choice up. */
  onChange: (option?: FilterOption) => void;
}

/** When orders are due: soon, one of the next days, or a range. */
export const DeliveryTimePanel = ({value, onChange}: Props) => {
  // `value` only sets the starting choice; a later change of the prop does not reach a mounted
  // panel.
  const [chosen, setChosen] = useState(value);
  const options = deliveryDays();
  // The value alone is not enough, since single days carry `DAY_RANGE` too. A choice counts as the
  // user's own range when no chip bears its label, and only then does the range picker get its
  // start and end.
  const isOwnRange = chosen?.value === DAY_RANGE && !options.some(({label}) => label === chosen.label);
  const {start = '', end = ''} = isOwnRange ? chosen : {};
  return (
    <View style={[s.p_16, s.gap_12]}>
      <DayRange
        value={isOwnRange ? {start, end} : null}
        onChange={days => setChosen(days ? dayRangeOption(days) : undefined)}
        placeholder="自定义时段"
        text={chosen?.label}
        earliest={daysAhead(-365)}
        latest={daysAhead(365)}
      />
      <Chips
        columns={3}
        options={options.map(({label}) => label)}
        value={chosen?.label}
        onChange={label => setChosen(options.find(option => option.label === label))}
      />
      <View style={[s.flexRow, s.gap_12]}>
        <Button text="重置" look="grey" onPress={() => onChange()} style={s.flex1} />
        <Button text="确认选择" onPress={() => onChange(chosen)} style={s.flex1} />
      </View>
    </View>
  );
};
