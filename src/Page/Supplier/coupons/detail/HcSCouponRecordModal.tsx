/*
 * Shows, in a card over the page, who has claimed a coupon or who has used it, page by page.
 * `_show` picks which of the two and opens the card; kind, keyword and days together form the
 * query of the list, which hands it on to `load`. Typing changes the text in the box alone, and a
 * submitted search, a cleared box or other days change the query.
 */
import {CalendarDays, X} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Button} from '../../../../Component/Button';
import {Living} from '../../../../Component/Living';
import {LoadStateView} from '../../../../Component/LoadStateView';
import {ModalCard} from '../../../../Component/ModalCard';
import {PagedList} from '../../../../Component/PagedList';
import {SearchField} from '../../../../Component/SearchField';
import {Touch} from '../../../../Component/Touch';
import {chooseDays, type Days, monthsAhead} from '../../../../services/days';
import * as s from '../../../../style';
import {dateFtt, inMillis} from '../../../../util';
import type {HcsCouponRecord} from '../records';

/** Who has claimed a coupon, or who has used it. */
type RecordType = 'human_nums' | 'used_coupons';
interface State {
  type: RecordType;
  /** As typed, and as it was searched for. */
  typed: string;
  /**
   * Part of the query, unlike `typed`, so that not every letter typed asks the mall again.
   */
  keyword: string;
  /**
   * null stands for no limit in time; both ends are then sent as ''.
   */
  days: Days | null;
}
/**
 * All that decides which records are listed, apart from the coupon itself. Whatever else is to
 * narrow the list belongs in here, in the `query` below and in `load`.
 */
type Query = Pick<State, 'type' | 'keyword' | 'days'>;

/**
 * Takes seconds, as number or text. A missing time, 0 or something that isn't a number gives ''
 * and not a date in 1970.
 */
const timeText = (seconds: unknown) =>
  Number(seconds) ? dateFtt('yyyy-MM-dd hh:mm', new Date(inMillis(Number(seconds)))) : '';

/**
 * Draws either kind of record. A claim tells how many were taken and when; a use tells just when.
 * `isClaim` comes from `rowState`, as this function stands outside the class and can't see the
 * state.
 */
const drawRecord = (record: HcsCouponRecord, {isClaim}: {isClaim: boolean}) => {
  const {member_name, member_mobile, face_value, nums, receive_time, use_time} = record;
  return (
    <View style={styles.row}>
      <View style={[s.flexRow, s.aCenter, s.gap_4]}>
        <Text numberOfLines={1} style={[s.fs_14, s.fw_b, s.c_3, {maxWidth: '50%'}]}>
          {member_name}
        </Text>
        {isClaim && <Text style={[s.fs_13, s.c_6]}>({nums || '0'}张)</Text>}
        <Text style={[s.flex1, s.ta_r, s.fs_14, s.fw_m, s.c_3]}>￥{face_value}</Text>
      </View>
      <View style={[s.flexRow, s.between, s.gap_8]}>
        <Text style={[s.fs_12, s.c_9]}>{member_mobile}</Text>
        <Text style={[s.fs_12, s.c_6]}>{timeText(isClaim ? receive_time : use_time)}</Text>
      </View>
    </View>
  );
};

/** The records of one coupon. What was searched for stays from one look to the next. */
export class HcSCouponRecordModal extends Living<{couponId: string}, State> {
  state: State = {type: 'human_nums', typed: '', keyword: '', days: null};
  private frame = createRef<ModalCard>();

  /**
   * Does nothing while the card is open. Otherwise the kind is set before the card appears, and
   * the text left in the box becomes the keyword, even if it was never submitted; the days stay as
   * they were.
   */
  _show = (type: RecordType): void => {
    if (this.frame.current?.isShown) return;
    this.setState(({typed}) => ({type, keyword: typed}));
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  /**
   * Both kinds take the same question and differ in the method asked. The query comes in as an
   * argument and isn't read from the state, so a page is asked for with the query that the list
   * holds.
   */
  private load = (page: number, limit: number, {type, keyword, days}: Query) =>
    ask(type === 'human_nums' ? 'hcs_coupon_getCouponCalculate' : 'hcs_coupon_getCouponUsed', {
      ...{coupon_id: this.props.couponId, keyword, page, limit},
      ...{start_time: days?.start ?? '', end_time: days?.end ?? ''},
    });
  /**
   * Records lie in the past, so the days on offer run from five months ago until today.
   */
  private chooseDays = async () => {
    const past = {earliest: monthsAhead(-5), latest: new Date()};
    this.setState({days: await this.latest('days', chooseDays({...past, colour: this.theme.color}))});
  };

  /**
   * Clearing the box empties `typed` and `keyword` together, which brings the whole list back
   * without another submit. The cross beside the days takes away the days and leaves the keyword.
   */
  render() {
    const {type, typed, keyword, days} = this.state;
    return (
      <ModalCard ref={this.frame} dim={0.5} style={styles.card}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_m, s.c_3, s.ta_c]}>
          {type === 'human_nums' ? '领取明细' : '使用明细'}
        </Text>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <SearchField
            value={typed}
            onChange={typed => this.setState({typed})}
            onSubmit={() => this.setState({keyword: typed.trim()})}
            onClear={() => this.setState({typed: '', keyword: ''})}
            placeholder="按会员名、手机号搜索"
          />
          <Touch label="选择日期" onPress={this.chooseDays} hitSlop={8} style={[s.center, s.minH]}>
            <CalendarDays size={20} color={s.color6} />
          </Touch>
        </View>
        {days && (
          <View style={[s.flexRow, s.center, s.gap_8]}>
            <Text style={[s.fs_13, this.theme.c_t]}>
              {days.start}~{days.end}
            </Text>
            <Touch quick label="清除日期" hitSlop={12} onPress={() => this.setState({days: null})}>
              <X size={14} color={this.theme.color} />
            </Touch>
          </View>
        )}
        <View style={styles.list}>
          <PagedList
            load={this.load}
            size={20}
            query={{type, keyword, days} satisfies Query}
            keyOf={() => undefined}
            renderRow={drawRecord}
            rowState={() => ({isClaim: type === 'human_nums'})}
            silent
            empty={<LoadStateView promptText="暂无相关内容~" hideBtn style={{height: LIST_HEIGHT}} />}
            noMoreTitle="我是有底线的~"
          />
        </View>
        <Button text="确定" onPress={this._hide} />
      </ModalCard>
    );
  }
}

/**
 * 45% of the screen but at most 600: a screen 800 high gives 360. The list and its empty view
 * share it, so the card keeps its size when nothing is found. It has to stand above `styles`,
 * which reads it at once.
 */
const LIST_HEIGHT = Math.min(600, s.SCREEN_HEIGHT * 0.45);
const styles = StyleSheet.create({
  card: {padding: 16, gap: 12, borderRadius: 20},
  list: {height: LIST_HEIGHT},
  row: {...s.border_b, paddingVertical: 10, gap: 6},
});
