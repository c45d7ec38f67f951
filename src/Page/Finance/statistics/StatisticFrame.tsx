/*
 * Lays out a page of the older statistics whatever its subject: a period select, boxes of figures
 * and a trend chart, with the requests and the cells handed in as props. Choosing a period drops
 * the old figures and runs `load`, which reads the period from state and, when its answer has
 * come, has the chart fetch its own data. Cells and chart therefore share the one `requestParam`.
 */
import {createRef, type ReactNode} from 'react';
import {ScrollView, View} from 'react-native';
import type {Answer} from '../../../api/ask';
import type {TrendPoint} from '../../../Component/figures/LineChart';
import {DateType, StatisticDateSelect} from '../../../Component/figures/StatisticDateSelect';
import {TrendChart, type TrendKind} from '../../../Component/figures/TrendChart';
import {TwoColumns} from '../../../Component/figures/TwoColumns';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {Themed} from '../../../Component/theme';
import {AppIsLogin} from '../../../globals';
import type {Period} from '../../../services/days';
import * as s from '../../../style';
import type {Row} from '../../../util';
import type {CodedPeriod} from '../api';
import {FigureBox} from './FigureBox';
import {StatisticFigureCell} from './StatisticFigureCell';

/** The period as the older requests want it. */
function codedPeriod(date_type: DateType, days: Period): CodedPeriod {
  // Only a custom period carries dates; for the others the code alone is sent and `days` is not
  // called.
  if (date_type !== DateType.CUSTOM) return {date_type};
  const {start, end} = days();
  return {date_type, start_date: start, end_date: end};
}
export interface Cell {
  name: string;
  /**
   * Key of the value in the answer. The change is looked up under the same name with `_hb` added,
   * and the name is the React key too, so it must be unique within its box.
   */
  field: string;
  isPrice?: boolean;
  suffix?: string;
  /** The count that it is an average or a share of: of nothing there is none. */
  of?: string;
  isAlarming?: boolean;
  /**
   * Gets the period that the page is showing; without this handler the cell cannot be pressed.
   */
  onPress?: (period: CodedPeriod) => void;
}
interface Box {
  title: string;
  icon: string;
  cells: readonly Cell[];
  /** Where its figures stand in the answer; the answer itself when absent. */
  part?: string;
}
interface Props {
  load: (period: CodedPeriod) => Promise<Answer<Row>>;
  boxes: readonly Box[];
  kinds: readonly TrendKind[];
  trend: (type: string, period: CodedPeriod) => Promise<Answer<TrendPoint[]>>;
}

/** Figures in boxes over a chart, all for the period chosen above them. */
export class StatisticFrame extends Living<Props, {data?: Row; requestParam: CodedPeriod}> {
  state: {data?: Row; requestParam: CodedPeriod} = {requestParam: {date_type: DateType.TODAY}};
  private dates = createRef<StatisticDateSelect>();
  private chart = createRef<TrendChart>();

  componentDidMount() {
    this.readAlways(() => AppIsLogin && this.load());
  }

  /**
   * `load` is passed as the callback of `setState` because it reads the period from state: called
   * directly after, it could still ask for the previous one.
   */
  private choose = (type: DateType, days: Period) =>
    // The old figures are of other days.
    this.setState({requestParam: codedPeriod(type, days), data: undefined}, this.load);

  /**
   * The select's animation is stopped before `ok` is looked at, so that it ends after a failure
   * too. An answer without data becomes `{}`, which counts as known, unlike `undefined`. The chart
   * is refreshed even when the figures failed, and nothing waits for it.
   */
  private load = async () => {
    const {ok, data} = await this.latest('figures', this.props.load(this.state.requestParam));
    this.dates.current?._stopAnimation();
    if (ok) this.setState({data: data ?? {}});
    void this.chart.current?._getData();
  };

  /**
   * Once there is data, a missing field reads 0. A cell with `of` is the exception: if that count
   * is 0, its value stays unknown, as an average of nothing is not 0. A count that the answer
   * lacks is taken as 1 and hides nothing.
   */
  private renderBox({title, icon, cells, part}: Box): ReactNode {
    const {data, requestParam} = this.state;
    const figures = ((part ? data?.[part] : data) ?? {}) as Record<string, string | undefined>;
    return (
      <FigureBox key={title} isBlue title={title} icon={icon}>
        <TwoColumns>
          {cells.map(({field, of, onPress, ...cell}) => (
            <Touch key={field} disabled={!onPress} onPress={() => onPress?.(requestParam)}>
              <StatisticFigureCell
                data={{
                  ...cell,
                  value: data && (!of || Number(figures[of] ?? 1)) ? (figures[field] ?? '0') : undefined,
                  otherValue: figures[`${field}_hb`],
                }}
                dateType={requestParam.date_type}
              />
            </Touch>
          ))}
        </TwoColumns>
      </FigureBox>
    );
  }

  render() {
    const {boxes, kinds, trend} = this.props;
    return (
      <Themed as="blue">
        <ScrollView
          stickyHeaderIndices={[0]}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{paddingBottom: 30}}
          style={[s.flex1, s.bgc_bg]}
        >
          <StatisticDateSelect ref={this.dates} callback={this.choose} reloadCallback={this.load} />
          {boxes.map(box => this.renderBox(box))}
          <FigureBox isBlue title="数据分析" icon="zq_img/icon_data_statistic_graph.png">
            <View style={{paddingTop: 4}}>
              <TrendChart
                ref={this.chart}
                isFilled
                unitTitle="单位"
                kinds={kinds}
                load={type => trend(type, this.state.requestParam)}
              />
            </View>
          </FigureBox>
        </ScrollView>
      </Themed>
    );
  }
}
