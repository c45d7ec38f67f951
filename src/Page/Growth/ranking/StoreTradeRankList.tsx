/*
 * Draws one leaderboard with its closing time, the city header where the scope is a city, the rows
 * and the member's own place. The rows belong to `PagedList`, which calls `load`; `onAnswer` then
 * copies the answer into the state, from which the closing time and the own card are drawn. The
 * city in force is the chosen one or else the first hot one, and the header, the query and the
 * request all read it through the same getter. Changing it or the login empties the copied answer.
 */
import {ChevronRight, Info} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {PagedList} from '../../../Component/PagedList';
import {Touch} from '../../../Component/Touch';
import {EventName_LoginStatusListener} from '../../../host/events';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {MyStoreRankCard} from './MyStoreRankCard';
import {RankCityHeader} from './RankCityHeader';
import {
  askRank,
  isOfCity,
  isOfWeek,
  type Rank,
  type RankCity,
  type RankedTrader,
  type TradeRankData,
  type ZqRankType,
} from './rank';
import {StoreTradeRankRow} from './StoreTradeRankRow';

interface Props {
  type: Rank;
  rankType: ZqRankType;
  /** The hot cities; the list begins with the first one. */
  hotCity: RankCity[];
  /** Opens the lists of earlier periods. */
  toPast: (rankType: ZqRankType, city?: RankCity) => void;
  isLockScroll: (locked: boolean) => void;
  /** The orders of one festival day in place of a week or a month. */
  isFestivals?: boolean;
}
/**
 * `city` stays empty until a choice is made, so the default can still follow `hotCity` when that
 * arrives later. `data` is an empty object while there is no answer, never undefined.
 */
interface State {
  /** As the member has chosen it. */
  city?: RankCity;
  data: TradeRankData;
}
const idOf = ({id}: RankedTrader) => id;

/** Who trades most: one period, in a city or in the whole country. */
export class StoreTradeRankList extends Living<Props, State> {
  state: State = {data: {}};
  private list = createRef<PagedList<RankedTrader>>();
  /** The member has pulled the list down, so the stored answer is not used. */
  private isPulled = false;

  componentDidMount() {
    // At a login change the old member's place is removed.
    this.listen(EventName_LoginStatusListener, () => this.setState({data: {}}));
  }

  /**
   * For a visitor `hotCity` may start empty, which gives undefined here and the prompt instead of
   * a list. Once the hot cities are there, the first of them takes over without any state being
   * set.
   */
  private get city() {
    return this.state.city ?? this.props.hotCity[0];
  }
  _changeCity = (city: RankCity): void => {
    // The comparison is with the city in force, so tapping the default one does nothing even
    // though `state.city` is empty. On a real change `data` is emptied in the same step; otherwise
    // the closing time and own place of the former city would stand above and below the new rows
    // until the answer came.
    if (city.city_id !== this.city?.city_id) this.setState({city, data: {}});
  };

  private load = () => {
    // Undefined lets the default of `askRank`, one hour, apply, while 0 asks for no stored answer.
    // The mark is cleared before the request, so one pull renews one load and later loads may use
    // the stored answer again.
    const cacheFor = this.isPulled ? 0 : undefined;
    this.isPulled = false;
    // The city is passed for country lists too; `askRank` leaves it out of their request and cache
    // key.
    return askRank(this.props.type, this.props.rankType, {city_id: this.city?.city_id}, cacheFor);
  };
  private drawRow = (row: RankedTrader, {index}: {index: number}) => (
    <StoreTradeRankRow type={this.props.type} data={row} index={index} />
  );

  render() {
    const {type, rankType, hotCity, toPast, isLockScroll, isFestivals} = this.props;
    const {data} = this.state;
    const {city} = this;
    const ofCity = isOfCity(rankType);
    // A festival covers a single day, so the wording has neither week nor month.
    const period = isFestivals ? '' : isOfWeek(rankType) ? '周' : '月';
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <View style={[s.flexRow, s.aCenter, s.between, styles.closing]}>
          <Text style={[s.flex1, s.fs_12, s.c_6]}>
            {!!data.end_date && (
              <>
                本{period}交易榜排名将于<Text style={[s.fw_b, s.c_t]}>{data.end_date}</Text>结榜
              </>
            )}
          </Text>
          {isFestivals ? (
            <Touch
              onPress={() => PushToPage('RankZqRulePage', {isFestivals: true})}
              style={[s.flexRow, s.aCenter, s.minH]}
            >
              <Text style={[s.fs_12, s.c_9]}>排行规则 </Text>
              <Info size={12} color={s.color9} />
            </Touch>
          ) : (
            <Touch onPress={() => toPast(rankType, city)} style={[s.flexRow, s.aCenter, s.minH]}>
              <Text style={[s.fs_12, s.c_9]}>往期{period}榜</Text>
              <ChevronRight size={13} color={s.color9} />
            </Touch>
          )}
        </View>
        {ofCity && hotCity.length > 0 && (
          <RankCityHeader
            hotCity={hotCity}
            currentCity={city}
            callback={this._changeCity}
            isLockScroll={isLockScroll}
          />
        )}
        <RankColumns index={isFestivals ? '接单量' : '接单指数（分）'} />
        {ofCity && !city ? (
          <LoadStateView promptText="当前城市暂无接单排行数据" hideBtn />
        ) : (
          <PagedList<RankedTrader>
            ref={this.list}
            load={this.load}
            query={ofCity ? city?.city_id : undefined}
            rows="rank"
            keyOf={idOf}
            endsWith={() => true}
            rowState={(_, index) => ({index})}
            renderRow={this.drawRow}
            onPull={() => {
              // Has to be set before `load` runs, which reads the mark and clears it.
              this.isPulled = true;
            }}
            onAnswer={({first, loaded}) => this.setState({data: loaded ? ((first as TradeRankData) ?? {}) : {}})}
            emptyText={ofCity ? '当前城市暂无接单排行数据' : '全国暂无接单排行数据'}
          />
        )}
        <MyStoreRankCard data={data.self_rank} type={type} rankType={rankType} />
      </View>
    );
  }
}

/** What stands in the columns of a list. */
export const RankColumns = ({index}: {index: string}) => (
  <View style={[s.flexRow, s.aCenter, s.gap_12, styles.columns]}>
    <Text style={[s.fs_12, s.c_9]}>排名</Text>
    <Text style={[s.flex1, s.fs_12, s.c_9]}>商家名</Text>
    <Text style={[s.fs_12, s.c_9]}>{index}</Text>
  </View>
);

const styles = StyleSheet.create({
  closing: {...s.bgc_w, paddingHorizontal: 12, minHeight: 40},
  columns: {height: 34, paddingHorizontal: 16},
});
