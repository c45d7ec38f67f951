/*
 * Signs the member in by the very request that loads the page, then draws the answer: the points,
 * the run of days and a calendar of the month. The base class takes `load` and `draw`; `draw`
 * hands the run and the signed days to two helpers. The calendar also depends on `today`, which
 * `load` sets anew each time, so the days are judged by the date of the latest request.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {RecordPage} from '../../../Component/RecordPage';
import {AppIsLogin} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import * as s from '../../../style';
import {type Flag, isOn, recordsIn} from '../../../util';

/** The answer to a visit, which signs the member in for the day. */
export interface DailySignIn {
  /** 1: this one did. */
  type?: Flag;
  /**
   * Shown only when `type` is on; if it is missing then, the line reads +0.
   */
  add_store_integral?: Flag;
  /** The member's points; some answers name them for its shop. */
  integral?: Flag;
  /**
   * Read when `integral` is missing, empty or 0, since the two are joined with `||`.
   */
  store_integral?: Flag;
  /** Days of this month on which it was here. */
  sign_days?: number[];
  /** Days in a row, today included. */
  run_days?: number;
  /** Days of the run around today, and what each brings. */
  run_list?: {day: number; point: number}[];
}

const picture = (name: string) => ({uri: imageUrl(`zq_home/home_sign_${name}.png`)});
const pictures = {
  ground: picture('integral_bg'),
  points: picture('integral'),
  hint: picture('prompt'),
  done: picture('integral_finish'),
  ahead: picture('integral_wait'),
};
/**
 * Indexed by `getMonth()`, which counts from 0, so the order must stay.
 */
const months = ['一月', '二月', '三月', '四月', '五月', '六月', '七月', '八月', '九月', '十月', '十一月', '十二月'];

/** Whoever opens it has signed in for today; days in a row bring more points. */
export default class DailySignInPage extends RecordPage<object, DailySignIn> {
  protected title = '每日签到';
  /**
   * Without padding the picture at the head reaches both edges; the cards bring their own margin
   * of 15.
   */
  protected contentStyle = {padding: 0};
  private today = new Date();

  componentDidMount() {
    if (!AppIsLogin) NativeApi.getLoginfo();
  }
  protected load = () => {
    // A page left open past midnight would otherwise keep yesterday's date, and a reload would
    // mark the wrong day in the calendar.
    this.today = new Date();
    return ask('user_sign_in');
  };

  protected draw(record: DailySignIn) {
    return (
      <View style={{paddingBottom: 30}}>
        <View style={styles.head}>
          <Image source={pictures.ground} resizeMode="stretch" style={s.fill} />
          <Text style={[s.fs_18, s.fw_m, s.c_w]}>
            {isOn(record.type) ? `签到成功！恭喜您+${record.add_store_integral ?? 0}积分` : '今日已签到！'}
          </Text>
          <View style={[s.flexRow, s.aCenter, s.gap_8, styles.points]}>
            <Image source={pictures.points} style={{width: 22, height: 22}} />
            <Text style={[s.fs_14, s.c_w]}>我的积分：</Text>
            <Text style={[s.fw_b, s.c_w, {fontSize: 24}]}>{record.integral || record.store_integral || 0}</Text>
          </View>
        </View>
        {this.renderRun(record)}
        {this.renderMonth([record.sign_days ?? []].flat().map(Number))}
        <View style={[s.flexRow, s.center, s.gap_4, {marginTop: 20}]}>
          <Image source={pictures.hint} style={{width: 16, height: 16}} />
          <Text style={[s.fs_14, s.c_6]}>积分有什么用？</Text>
        </View>
        <Text style={[s.fs_12, s.c_9, styles.note]}>
          {
            '*积分越高，排名越高，鲜花经销商会优先选择排名靠前的花店合作\n*一旦没有连续签到后，再次签到得到积分从第一天开始计算'
          }
        </Text>
      </View>
    );
  }

  /**
   * A day counts as reached up to `run_days`: with 3, days 1 to 3 are coloured and day 4 shows the
   * waiting picture. Both sides go through `Number`, so digits sent as text are compared by value.
   */
  private renderRun({run_days = 0, run_list}: DailySignIn) {
    return (
      <View style={[s.card, styles.card, styles.run]}>
        <Text style={[s.fs_16, s.fw_m, s.c_3]}>
          已连续签到<Text style={s.c_t}>{run_days}</Text>天
        </Text>
        <View style={s.flexRow}>
          {recordsIn(run_list).map(({day, point}) => (
            <View key={day} style={[s.flex1, s.aCenter, s.gap_4]}>
              <Text style={[s.fs_12, Number(day) <= Number(run_days) ? s.c_t : s.c_9]}>+{point}</Text>
              <Image
                source={Number(day) <= Number(run_days) ? pictures.done : pictures.ahead}
                style={{width: 28, height: 28}}
              />
              <Text numberOfLines={1} style={[s.fs_11, s.c_9]}>
                第{day}天
              </Text>
            </View>
          ))}
        </View>
      </View>
    );
  }

  /**
   * `signed` must hold real numbers, because `includes` does not match "5" with 5; the caller
   * converts them and also turns a missing list into an empty one.
   */
  private renderMonth(signed: number[]) {
    const {today} = this;
    // Day 0 of the next month is the last day of this one: for May it gives 31. In December the
    // month becomes 12, which `Date` carries into the next year, so it holds there too.
    const length = new Date(today.getFullYear(), today.getMonth() + 1, 0).getDate();
    return (
      <View style={[s.card, styles.card, {paddingHorizontal: 0}]}>
        <View style={[s.flexRow, s.aCenter, s.between, styles.month]}>
          <Text style={[s.fs_16, s.fw_m, s.c_3]}>签到日历</Text>
          <Text style={[s.fs_14, s.c_6]}>{`${months[today.getMonth()]} ${today.getFullYear()}`}</Text>
        </View>
        <View style={[s.flexRow, s.flexWrap, {paddingTop: 8}]}>
          {Array.from({length}, (_, at) => at + 1).map(day => {
            const isSigned = signed.includes(day);
            // Today is not past, so an unsigned today shows the waiting picture like the days to
            // come. Only earlier days without a sign-in get the grey dot and are read out as
            // missed.
            const isPast = day < today.getDate();
            return (
              <View
                key={day}
                accessible
                accessibilityLabel={`${day}日${isSigned ? '已签到' : isPast ? '未签到' : ''}`}
                style={[s.aCenter, s.gap_4, styles.day]}
              >
                {isPast && !isSigned ? (
                  <View style={[styles.mark, styles.missed]} />
                ) : (
                  <Image source={isSigned ? pictures.done : pictures.ahead} style={styles.mark} />
                )}
                <Text style={[s.fs_12, day === today.getDate() ? [s.fw_b, s.c_t] : s.c_6]}>{day}</Text>
              </View>
            );
          })}
        </View>
      </View>
    );
  }
}

/**
 * The run card is pulled up by 60 over the head, whose bottom padding of 72 keeps its text clear
 * of it. A day takes a seventh of the width between the card margins, rounded down so that seven
 * fit: on a screen of 375, 345 / 7 gives 49, and seven take 343. The first cell is the 1st, so the
 * columns are not weekdays.
 */
const styles = StyleSheet.create({
  head: {...s.aCenter, minHeight: s.px2dp(187), paddingBottom: s.px2dp(72), paddingTop: 24, gap: 14},
  points: {borderRadius: 20, paddingHorizontal: 18, paddingVertical: 5, backgroundColor: '#FFFFFF33'},
  card: {marginHorizontal: 15, marginTop: 12},
  run: {minHeight: 170, marginTop: -s.px2dp(60), justifyContent: 'center', gap: 22},
  month: {...s.border_b, paddingHorizontal: 15, paddingBottom: 12},
  day: {width: Math.floor((s.SCREEN_WIDTH - 30) / 7), paddingVertical: 7},
  mark: {width: 24, height: 24},
  missed: {borderRadius: 12, backgroundColor: '#EEEEEE'},
  note: {lineHeight: 20, marginTop: 8, paddingHorizontal: 20},
});
