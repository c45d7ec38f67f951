/*
 * Builds three questions for the sheet layer, each a title plus a content function that renders a
 * picker and hands the answer to `done`: a range of days, a single day, and a delivery day with a
 * time. One month grid serves the first two; it keeps the month being looked at, while the marked
 * range comes from its caller. Days travel as yyyy-MM-dd strings, so plain string comparison puts
 * them in calendar order. The delivery picker uses chips of days and times instead and answers on
 * the first tap of a time.
 */
import {ChevronLeft, ChevronRight} from 'lucide-react-native';
import {useState} from 'react';
import {Pressable, ScrollView, Text, View} from 'react-native';
import type {PickedOrderDate} from '../../../src/host/HostApi';
import * as s from '../../../src/style';
import {DeliverySlots, dateYMD, twoDigits} from '../../../src/util';
import type {Question} from '../surfaces';
import {Button, Chip} from './controls';

export interface DayRange {
  start: string;
  end: string;
}
interface Bounds {
  /** Days as yyyy-MM-dd; '' = open. */
  first: string;
  last: string;
}

/**
 * Local midnight `days` after today. The Date constructor carries surplus days into the next
 * month, so 31 January plus 2 becomes day 33, which is 2 February.
 */
const dayFrom = (days: number) => {
  const now = new Date();
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + days);
};

interface MonthProps extends Bounds {
  range: DayRange;
  /**
   * Needs six hex digits when a range is shown, because two alpha digits are appended to it for
   * the days between start and end.
   */
  colour: string;
  onPress(day: string): void;
}
function Month({first, last, range, colour, onPress}: MonthProps) {
  const [month, setMonth] = useState(() => {
    // Opens on the month of `last` once that day has passed, so that the grid doesn't start on a
    // month with nothing to tap; with '' or a later day it opens on the current month.
    const shown = last && new Date(last) < new Date() ? new Date(last) : new Date();
    return new Date(shown.getFullYear(), shown.getMonth(), 1);
  });
  // Day 0 of the next month is the last day of this one, which gives the month's length: 29 for
  // February 2024.
  const days = new Date(month.getFullYear(), month.getMonth() + 1, 0).getDate();
  // The constructor rolls the year over, so December plus 1 is January of the next year. The state
  // is the first of a month, which keeps a turn from skipping a short month, as 31 January plus
  // one month would.
  const turn = (by: number) => setMonth(new Date(month.getFullYear(), month.getMonth() + by, 1));
  return (
    <View>
      <View style={[s.flexRow, s.aCenter, s.between]}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="上个月"
          onPress={() => turn(-1)}
          style={[s.center, {width: 44, height: 44}]}
        >
          <ChevronLeft size={20} color={s.color6} />
        </Pressable>
        <Text style={[s.fs_16, s.fw_m, s.c_3]}>{`${month.getFullYear()}年${month.getMonth() + 1}月`}</Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="下个月"
          onPress={() => turn(1)}
          style={[s.center, {width: 44, height: 44}]}
        >
          <ChevronRight size={20} color={s.color6} />
        </Pressable>
      </View>
      <View style={[s.flexRow, s.flexWrap]}>
        {[...'日一二三四五六'].map(day => (
          <Text key={day} style={[s.fs_12, s.c_9, s.ta_c, s.pv_4, {width: `${100 / 7}%`}]}>
            {day}
          </Text>
        ))}
        {Array.from({length: month.getDay()}, (_, at) => (
          <View key={`gap${at}`} style={{width: `${100 / 7}%`}} />
        ))}
        {Array.from({length: days}, (_, at) => {
          const day = dateYMD(new Date(month.getFullYear(), month.getMonth(), at + 1));
          // Both bounds are inclusive: with `first` at 2024-05-10 the 10th can be tapped and the
          // 9th cannot. An empty bound is skipped by its own test.
          const off = (!!first && day < first) || (!!last && day > last);
          const end = day === range.start || day === range.end;
          // While `range.end` is '' no day sorts before it, so nothing is tinted until the second
          // tap and only the start is marked.
          const within = day > range.start && day < range.end;
          return (
            <Pressable
              key={day}
              accessibilityRole="button"
              accessibilityLabel={day}
              accessibilityState={{selected: end || within, disabled: off}}
              disabled={off}
              onPress={() => onPress(day)}
              style={[
                s.center,
                {width: `${100 / 7}%`, height: 42, backgroundColor: within ? `${colour}18` : undefined},
              ]}
            >
              <View
                style={[s.center, {width: 36, height: 36, borderRadius: 18, backgroundColor: end ? colour : undefined}]}
              >
                <Text style={[s.fs_15, {color: end ? s.colorW : off ? '#CCCCCC' : s.color3}]}>{at + 1}</Text>
              </View>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

function RangePicker({bounds, colour, done}: {bounds: Bounds; colour: string; done(range: DayRange): void}) {
  const [range, setRange] = useState<DayRange>({start: '', end: ''});
  // The first tap sets the start, and a second on the same day or later sets the end. A tap before
  // the start, or once the range is complete, begins a new one: tapping the 10th, the 5th and the
  // 8th gives 5th to 8th.
  const choose = (day: string) =>
    setRange(range.start && !range.end && day >= range.start ? {...range, end: day} : {start: day, end: ''});
  return (
    <View style={s.gap_12}>
      <Month {...bounds} range={range} colour={colour} onPress={choose} />
      <Text style={[s.fs_13, s.c_6, s.ta_c]}>
        {range.start ? `${range.start} 至 ${range.end || '…'}` : '先选开始日期，再选结束日期'}
      </Text>
      <Button label="确定" colour={colour} disabled={!range.end} onPress={() => done(range)} />
    </View>
  );
}
/**
 * Closing the sheet answers 'cancelled', which a caller can tell from a range because it is a
 * string and not an object.
 */
export const dayRangeSheet = (bounds: Bounds, colour: string): Question<DayRange | 'cancelled'> => ({
  title: '选择日期范围',
  closed: 'cancelled',
  // `||` and not `??`, so that an empty colour also falls back to the theme's.
  content: done => <RangePicker bounds={bounds} colour={colour || s.colorTheme} done={done} />,
});

/**
 * The range stays empty because the first tap already answers and takes the sheet away. Closing it
 * without a tap answers ''.
 */
export const daySheet = (bounds: Bounds): Question<string> => ({
  title: '选择日期',
  closed: '',
  content: done => <Month {...bounds} range={{start: '', end: ''}} colour={s.colorTheme} onPress={done} />,
});

/** The slots of the day; the later ones are for single parts of it. */
const slots = DeliverySlots.slice(0, 8);
/**
 * Half hours from 08:00 to 21:00. For `at` 3 the hour is 8 + 1 and the odd index gives '30', thus
 * 09:30; `at` 26 is the last, 21:00.
 */
const fixedTimes = Array.from({length: 27}, (_, at) => `${twoDigits(8 + Math.floor(at / 2))}:${at % 2 ? '30' : '00'}`);
/**
 * Counts today, so the last chip lies 13 days ahead.
 */
const DAYS_AHEAD = 14;

/**
 * `parseInt` reads the leading number of the slot's time and stops at the first other character.
 * The comparison is strict, so a slot whose time begins with 14 is gone from 14:00 on.
 */
const slotsAfter = (hour: number) => slots.filter(({time}) => parseInt(time, 10) > hour);

function DeliveryPicker({cancelled, done}: {cancelled: PickedOrderDate; done(picked: PickedOrderDate): void}) {
  // Late in the evening nothing is left of today.
  const [day, setDay] = useState(slotsAfter(new Date().getHours()).length ? 0 : 1);
  const [fixed, setFixed] = useState(false);
  const date = dateYMD(dayFrom(day));
  const now = new Date();
  // For a later day the hour is 0, so what time it is now has no effect on its slots.
  const hour = day === 0 ? now.getHours() : 0;
  // Two digits on both sides let the clock be compared as text: at 09:30 the entry 09:30 is gone
  // and 10:00 comes first. The '' of later days sorts before every time and so removes none.
  const clock = day === 0 ? `${twoDigits(now.getHours())}:${twoDigits(now.getMinutes())}` : '';
  const times = fixed ? fixedTimes.filter(time => time > clock) : slotsAfter(hour);
  // Starts from the cancelled answer, so fields that are not set here keep its values. `own` is
  // spread last because a fixed time replaces the bare date in `dateString` with date and time.
  const pick = (own: Partial<PickedOrderDate>) =>
    done({...cancelled, status: '1', delivery_date: date, dateString: date, ...own});
  return (
    <View style={s.gap_12}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.gap_8}>
        {Array.from({length: DAYS_AHEAD}, (_, at) => (
          <Chip
            key={at}
            label={['今天', '明天', '后天'][at] ?? dateYMD(dayFrom(at)).slice(5)}
            chosen={at === day}
            onPress={() => setDay(at)}
          />
        ))}
      </ScrollView>
      <View style={[s.flexRow, s.gap_8]}>
        <Chip label="时间段" chosen={!fixed} onPress={() => setFixed(false)} />
        <Chip label="定时送达" chosen={fixed} onPress={() => setFixed(true)} />
      </View>
      <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
        {times.map(time =>
          typeof time === 'string' ? (
            <Chip
              key={time}
              label={time}
              chosen={false}
              onPress={() => pick({istimer: 1, dateString: `${date} ${time}`, delivery_time: time})}
            />
          ) : (
            <Chip
              key={time.key}
              label={time.title}
              chosen={false}
              onPress={() => pick({istimer: 0, delivery_time: time.key})}
            />
          ),
        )}
        {!times.length && <Text style={[s.fs_14, s.c_9]}>今天已没有可选的时间，请选择其他日期</Text>}
      </View>
    </View>
  );
}
/**
 * The caller's `cancelled` object serves twice: as the answer when the sheet is closed and as the
 * base of a picked one.
 */
export const deliverySheet = (cancelled: PickedOrderDate): Question<PickedOrderDate> => ({
  title: '选择送达时间',
  text: '先选日期，再点一个时间。',
  closed: cancelled,
  content: done => <DeliveryPicker cancelled={cancelled} done={done} />,
});
