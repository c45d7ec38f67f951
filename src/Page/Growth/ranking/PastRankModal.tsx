/*
 * Shows earlier rankings in a sheet from the bottom, by month or by week of a month. The opener
 * calls _show with the list it stands on; that fills the state, and the choice of month and week
 * then drives the paged list through its query. Each answer is also kept in state, because the
 * member's own card below the list is drawn from it. Whenever the choice changes, that copy is
 * emptied, so the card of one period does not stand under the list of another.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {Chips} from '../../../Component/Chips';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {ModalCard} from '../../../Component/ModalCard';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import {EventName_LoginStatusListener} from '../../../host/events';
import {icon_back, imageUrl} from '../../../host/images';
import {isMonthOver, type PastRankMonth, pastMonths} from '../../../model/tradePeriod';
import * as s from '../../../style';
import {MyStoreRankCard} from './MyStoreRankCard';
import {
  askRank,
  FOR_GOOD,
  isOfCity,
  isOfWeek,
  Rank,
  type RankCity,
  type RankedTrader,
  type TradeRankData,
  ZqRankType,
} from './rank';
import {RankColumns} from './StoreTradeRankList';
import {StoreTradeRankRow} from './StoreTradeRankRow';

/** The list whose past is looked at. */
export interface PastRankInit {
  type: Rank;
  rankType: ZqRankType;
  /**
   * The city whose list is shown; the next field is the member's own. They are compared to decide
   * on the own card.
   */
  city?: RankCity;
  userCity?: RankCity;
}
interface State {
  init: PastRankInit;
  months: PastRankMonth[];
  month: string;
  /**
   * Stays 0 when the month offers no weeks.
   */
  week: number;
  data: TradeRankData;
}
const idOf = ({id}: RankedTrader) => id;

/** The lists of the last three months, or of their finished weeks. */
export class PastRankModal extends Living<object, State> {
  /**
   * Only a filling until _show brings the real list; with no months there is nothing to choose.
   */
  state: State = {
    init: {type: Rank.Receive, rankType: ZqRankType.CountryWeekData},
    months: [],
    month: '',
    week: 0,
    data: {},
  };
  private frame = createRef<ModalCard>();

  componentDidMount() {
    // After a login change the own place on display would belong to another member, so the sheet
    // closes.
    this.listen(EventName_LoginStatusListener, () => this._hide());
  }
  _show = (init: PastRankInit): void => {
    // Worked out at each opening, so a sheet that stays mounted past the end of a month offers the
    // right ones. At least one month must come back, as the first is taken without a check.
    const months = pastMonths();
    this.setState({init, months, data: {}, month: months[0]!.value, week: months[0]!.weeks[0]?.value ?? 0});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  private chooseMonth = (month: string) => {
    // The month comes from the chips, which are built from this same list, so it is found.
    const {weeks} = this.state.months.find(({value}) => value === month)!;
    // Week and month change together; otherwise a week of the former month could be asked for in
    // the new one.
    this.setState({month, week: weeks[0]?.value ?? 0, data: {}});
  };

  private load = () => {
    // Read at the time of the call. What is used here must also stand in the list's query in
    // render, or a change of it would not lead to a new request.
    const {init, month, week} = this.state;
    const ofWeek = isOfWeek(init.rankType);
    // Only the present month can still change; of the weeks only finished ones are offered.
    const isOver = ofWeek || isMonthOver(month);
    // For a monthly list the spread of false adds nothing, so {month, city_id} is sent; a weekly
    // one sends {month, week, city_id}.
    return askRank(
      init.type,
      init.rankType,
      {month, ...(ofWeek && {week}), city_id: init.city?.city_id},
      isOver ? FOR_GOOD : 0,
    );
  };
  private drawRow = (row: RankedTrader, {index}: {index: number}) => (
    <StoreTradeRankRow type={this.state.init.type} data={row} index={index} />
  );

  /** Whether the member's own place is shown: a shop has one only in its own city. */
  private get showsOwn() {
    const {type, rankType, city, userCity} = this.state.init;
    // Lists of placed orders and country lists pass at once. For received orders in a city the two
    // ids must match: a shop of city 5 that looks at city 8 gets no card. The card also waits for
    // a list with rows.
    return type === Rank.Release || !isOfCity(rankType) || city?.city_id === userCity?.city_id;
  }

  render() {
    const {init, months, month, week, data} = this.state;
    const {type, rankType, city} = init;
    const ofWeek = isOfWeek(rankType);
    // Before the first opening no month is found, and the defaults give an empty row of weeks. A
    // tap on the week already chosen does nothing: it would empty the data while the query stayed
    // the same, so no new answer would fill them again.
    const {weeks = []} = months.find(({value}) => value === month) ?? {};
    return (
      <ModalCard ref={this.frame} place="bottom" dim={0} closesOutside style={styles.sheet}>
        <View style={[s.flexRow, s.aCenter, {height: 52}]}>
          <Touch label="返回" onPress={this._hide} style={styles.back}>
            <Image source={icon_back} style={{width: 24, height: 24}} />
          </Touch>
          <Text accessibilityRole="header" numberOfLines={1} style={[s.flex1, s.ta_c, s.fs_16, s.fw_b, s.c_3]}>
            往期{ofWeek ? '周' : '月'}榜·{isOfCity(rankType) ? `${city?.name ?? ''}总榜` : '全国总榜'}
          </Text>
          <View style={styles.back} />
        </View>
        <View style={[s.ph_12, s.gap_8]}>
          <Chips
            columns={3}
            options={months.map(({value, title}) => ({value, label: title}))}
            value={month}
            onChange={this.chooseMonth}
          />
          {ofWeek && (
            <View style={[s.flexRow, s.flexWrap]}>
              {weeks.map(({value, title}, at) => (
                <View key={value} style={[s.flexRow, s.aCenter]}>
                  {at > 0 && <View style={styles.bar} />}
                  <Touch
                    role="radio"
                    selected={value === week}
                    onPress={() => value !== week && this.setState({week: value, data: {}})}
                    style={[s.center, s.minH, {paddingHorizontal: 12}]}
                  >
                    <Text style={[s.fs_13, value === week ? [s.fw_m, s.c_3] : s.c_9]}>{title}</Text>
                  </Touch>
                </View>
              ))}
            </View>
          )}
        </View>
        <RankColumns index={type === Rank.Receive ? '接单指数' : '下单指数'} />
        <View style={s.flex1}>
          <PagedList<RankedTrader>
            load={this.load}
            query={[type, rankType, city?.city_id, month, ofWeek && week]}
            rows="rank"
            keyOf={idOf}
            endsWith={() => true}
            rowState={(_, index) => ({index})}
            renderRow={this.drawRow}
            onAnswer={({first, loaded}) => this.setState({data: loaded ? ((first as TradeRankData) ?? {}) : {}})}
            empty={
              <LoadStateView
                imgSource={{uri: imageUrl('zq_img/rank_empty.png')}}
                promptText={ofWeek ? '当前周暂无接单排行数据' : '当前月份暂无接单排行数据'}
                hideBtn
              />
            }
          />
        </View>
        {this.showsOwn && !!data.rank?.length && (
          <MyStoreRankCard data={data.self_rank} type={type} rankType={rankType} />
        )}
      </ModalCard>
    );
  }
}

/**
 * The back button's size is used a second time for an empty view on the right, which keeps the
 * title in the middle.
 */
const styles = StyleSheet.create({
  sheet: {...s.shadow, height: s.SCREEN_HEIGHT * 0.82},
  back: {...s.center, width: 48, height: 52},
  bar: {width: 1, height: 12, backgroundColor: '#DDDDDD'},
});
