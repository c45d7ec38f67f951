/*
 * Draws a card with two charts from one record in the store: prices by day as lines, and amounts
 * sold as bars. The state holds what to ask for, the period and the chosen flowers, and picking
 * either runs _getData, which dispatches the request. The figures are then read from the store
 * through the props, not from the state. Switching tabs only swaps the chart and asks for nothing.
 * Both pickers are opened through refs and answer through callbacks.
 */
import {ChevronDown} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {type ChartOption, ChartView} from '../../../../Component/ChartView';
import {Living} from '../../../../Component/Living';
import {LOAD_FAILED, LoadStateView} from '../../../../Component/LoadStateView';
import {type TimeScreenEntry, TimeScreenSelector, TimeScreenType} from '../../../../Component/TimeScreenSelector';
import {Touch} from '../../../../Component/Touch';
import {imageUrl} from '../../../../host/images';
import type {Flower, HotFlowers} from '../../../../model/home';
import {type RootState, store} from '../../../../store';
import {getFlowerHotData} from '../../../../store/zqData';
import * as s from '../../../../style';
import {isPlainObject, keyValueNotNull, recordsIn} from '../../../../util';
import {FlowerSelectModal} from './FlowerSelectModal';

type Props = ReturnType<typeof fromStore>;
interface State {
  currentIndex: number;
  openTimeSelector: boolean;
  time: TimeScreenEntry;
  chosen: Flower[];
  isLoading: boolean;
}
const fromStore = ({zqData}: RootState) => ({flowerHotData: zqData.flowerHotData});
const WIDTH = s.SCREEN_WIDTH - 20;
/**
 * Titles, backgrounds and currentIndex share one order: 0 is the price chart and 1 the sales
 * chart, which render relies on. Reordering one means changing the others.
 */
const TITLES = ['热销花材价格趋势', '热销花材销量情况'];
const GROUNDS = ['home_hc_hot_price_bg.png', 'home_hc_hot_price_bg_right.png'];
const CHART_HEIGHT = 200;

const base: ChartOption = {
  grid: {left: 8, right: 12, top: 34, bottom: 4, containLabel: true},
  tooltip: {trigger: 'axis'},
  yAxis: {type: 'value', splitLine: {lineStyle: {color: s.colorLine}}, axisLabel: {color: s.color9}},
};
const axis = (data: string[]) => ({
  type: 'category' as const,
  data,
  axisTick: {show: false},
  axisLine: {lineStyle: {color: s.colorLine}},
  axisLabel: {color: s.color6, interval: 0, hideOverlap: true},
});

/**
 * The dates come from the first flower alone, and the points of the other lines are placed on them
 * by position. Each flower therefore needs the same days in the same order. With scale the price
 * axis need not start at zero, so small movements stay visible.
 */
const priceChart = (data: NonNullable<HotFlowers['data']>): ChartOption => ({
  ...base,
  yAxis: {...base.yAxis, scale: true} as ChartOption['yAxis'],
  color: [s.colorHcTheme, '#FFB12E', '#EC6189', '#3E7BFA'],
  legend: {top: 0, itemWidth: 14, itemHeight: 8, textStyle: {color: s.color6}},
  xAxis: {...axis(recordsIn(Object.values(data)[0]).map(({date}) => date)), boundaryGap: false},
  series: Object.entries(data).map(([name, days]) => ({
    name,
    type: 'line',
    smooth: true,
    symbolSize: 5,
    data: recordsIn(days).map(({price}) => Number(price)),
  })),
});
/**
 * The names share the width: on a screen 390 wide WIDTH is 370, so five flowers get 310 / 5 = 62
 * each before a name breaks. An empty list counts as one, which avoids dividing by zero.
 */
const salesChart = (sold: NonNullable<HotFlowers['flower_count']>): ChartOption => ({
  ...base,
  color: [s.colorHcTheme],
  xAxis: {
    ...axis(sold.map(({name}) => name)),
    // Long names take a second line.
    axisLabel: {
      color: s.color6,
      interval: 0,
      fontSize: 11,
      width: Math.floor((WIDTH - 60) / (sold.length || 1)),
      overflow: 'break',
    },
  },
  series: [{type: 'bar', barWidth: 18, itemStyle: {borderRadius: [6, 6, 0, 0]}, data: sold.map(({count}) => count)}],
});

/** How prices and sales of the best-selling flower materials move. */
class PriceTrend extends Living<Props, State> {
  state: State = {
    currentIndex: 0,
    openTimeSelector: false,
    time: {title: '近7日', type: TimeScreenType.SEVEN_DAYS},
    chosen: [],
    isLoading: true,
  };
  private times = createRef<TimeScreenSelector>();
  private flowers = createRef<FlowerSelectModal>();
  private period = createRef<View>();

  /**
   * Reads the period and the flowers from the state, so it must run after a change has been
   * applied. That is why the pickers pass it to setState as the callback; called straight after
   * setState, it could still send the old choice.
   */
  _getData = async () => {
    const {time, chosen} = this.state;
    // Whatever is not the three-day type asks for seven days.
    const days = time.type === TimeScreenType.THREE_DAYS ? 3 : 7;
    // Chosen flowers with the ids 3 and 7 go out as "3,7".
    await this.latest('days', store.dispatch(getFlowerHotData({days, flower_ids: chosen.map(({id}) => id).join(',')})));
    // Nothing in this class sets isLoading to true again, so later requests run without the
    // loading view.
    this.setState({isLoading: false});
  };

  /** The menu hangs from the period on show. */
  private chooseTime = () =>
    this.period.current?.measureInWindow((_x, y, _width, height) => {
      this.setState({openTimeSelector: true});
      const pick = (time: TimeScreenEntry) => this.setState({time, openTimeSelector: false}, this._getData);
      // The menu is placed by window coordinates, which are known only after measuring. A period
      // at y 300 that is 40 high puts the menu's top at 340, right below it.
      this.times.current?._show(this.state.time, pick, {top: y + height, right: 20});
    });
  /**
   * The sheet also calls back when it is dismissed, with the choice it was opened with, so that
   * too ends in a request.
   */
  private chooseFlowers = () =>
    this.flowers.current?._show(recordsIn(this.props.flowerHotData.flower_list), this.state.chosen, chosen =>
      this.setState({chosen}, this._getData),
    );

  private renderTab = (title: string, index: number) => {
    const isChosen = index === this.state.currentIndex;
    return (
      <Touch
        key={title}
        role="tab"
        selected={isChosen}
        onPress={() => !isChosen && this.setState({currentIndex: index})}
        style={[s.center, styles.tab]}
      >
        {isChosen && (
          <Image source={{uri: imageUrl(GROUNDS[index])}} resizeMode="stretch" style={[s.fill, styles.ground]} />
        )}
        <Text style={isChosen ? [s.fs_14, s.fw_b, s.c_3] : [s.fs_14, s.c_9]}>{title}</Text>
      </Touch>
    );
  };

  /**
   * The arrow turns only where isOpen is passed, as for the period; the flower choice leaves it
   * out.
   */
  private renderChoice = (text: string, onPress: () => void, isOpen?: boolean) => (
    <Touch onPress={onPress} style={[s.flexRow, s.aCenter, s.gap_4, styles.choice]}>
      <Text numberOfLines={1} style={[s.fs_13, s.c_6, {flexShrink: 1}]}>
        {text}
      </Text>
      <ChevronDown size={14} color={s.color6} style={isOpen && {transform: [{rotate: '180deg'}]}} />
    </Touch>
  );

  render() {
    const {flowerHotData} = this.props;
    const {currentIndex, time, chosen, openTimeSelector, isLoading} = this.state;
    // Prices that are not a plain object count as none, so that Object.keys and priceChart have an
    // object to work on.
    const data = isPlainObject(flowerHotData.data) ? flowerHotData.data : {};
    const sold = recordsIn(flowerHotData.flower_count);
    // Judged for the tab on show alone, so one tab can have its chart while the other is empty.
    const isPresent = currentIndex === 0 ? Object.keys(data).length > 0 : sold.length > 0;
    return (
      <View style={styles.card}>
        <View accessibilityRole="tablist" style={s.flexRow}>
          {TITLES.map(this.renderTab)}
        </View>
        {/* What was chosen may have no figures, and must not be the last choice. */}
        {(isPresent || recordsIn(flowerHotData.flower_list).length > 0) && (
          <View style={[s.flexRow, s.between, styles.choices]}>
            {this.renderChoice(chosen.map(({name}) => name).join('、') || '全部热销花材', this.chooseFlowers)}
            <View ref={this.period}>{this.renderChoice(time.title, this.chooseTime, openTimeSelector)}</View>
          </View>
        )}
        {isPresent ? (
          <ChartView
            option={currentIndex === 0 ? priceChart(data) : salesChart(sold)}
            width={WIDTH - 16}
            height={CHART_HEIGHT}
          />
        ) : (
          <LoadStateView
            isLoading={isLoading}
            promptText={keyValueNotNull(flowerHotData) ? '暂无数据' : LOAD_FAILED}
            hideBtn
            imgSourceStyle={{width: 150, height: 60}}
            style={{height: 195}}
          />
        )}
        <TimeScreenSelector
          ref={this.times}
          timeData={[TimeScreenType.THREE_DAYS, TimeScreenType.SEVEN_DAYS]}
          closeCallback={() => this.setState({openTimeSelector: false})}
        />
        <FlowerSelectModal ref={this.flowers} />
      </View>
    );
  }
}
/**
 * With forwardRef a holder's ref reaches the PriceTrend instance itself, and with it _getData.
 */
export const HotFlowerPriceTrend = connect(fromStore, null, null, {forwardRef: true})(PriceTrend);

/**
 * With WIDTH at 370 a tab is 185 wide; 185 * 175 / 759 is about 43, so the minimum height of 44
 * applies.
 */
const styles = StyleSheet.create({
  card: {
    ...s.bgc_w,
    ...s.radius,
    width: WIDTH,
    marginLeft: 10,
    marginTop: 10,
    overflow: 'hidden',
    alignItems: 'center',
    paddingBottom: 12,
  },
  tab: {width: WIDTH / 2, height: Math.max(44, ((WIDTH / 2) * 175) / 759)},
  ground: {width: '100%', height: '100%', opacity: 0.35},
  choices: {alignSelf: 'stretch', paddingHorizontal: 12, gap: 12},
  choice: {minHeight: 40, flexShrink: 1},
});
