import {createRef, type ReactNode} from 'react';
import {ScrollView} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import type {StatisticFigure} from '../../../Component/figures/FigureGrid';
import {type DateType, periods} from '../../../Component/figures/StatisticDateSelect';
import {TrendChart, type TrendKind} from '../../../Component/figures/TrendChart';
import type {Period} from '../../../services/days';
import type {Row} from '../../../util';
import {FigureBox} from './FigureBox';
import {between, trend} from './requests';

/** What both pages of the business data have: figures and their course over one period. */
export abstract class OverviewView extends Acting<object, {data?: Row}> {
  state: {data?: Row} = {};
  protected days = periods[1];
  private trend = createRef<TrendChart>();

  protected abstract readonly path: 'member_caiwu_count_get_manage_sum_data' | 'member_caiwu_count_get_deal_data';
  protected abstract kinds: readonly TrendKind[];
  /** The trends of all kinds are loaded at once, so that another kind shows without a request. */
  protected loadsAll = false;
  protected height = 180;
  protected abstract figures(data?: Row): ReactNode;
  protected more(): ReactNode {
    return null;
  }
  protected loadMore(): Promise<void> {
    return Promise.resolve();
  }

  componentDidMount() {
    this.readAlways(this._getData);
  }

  _reloadData = (_: DateType, days: Period): Promise<void> => {
    this.days = days;
    // The old figures are of other days.
    this.setState({data: undefined});
    return this._getData();
  };
  /** Loads every section anew; one that fails stays as it is. */
  _getData = async (): Promise<void> => {
    const figures = this.latest('figures', ask(this.path, between(this.days()))).then(
      ({ok, data}) => ok && this.setState({data: data ?? {}}),
    );
    await Promise.all([figures, this.trend.current?._getData(), this.loadMore()]);
  };

  protected explain = ({title, desc}: StatisticFigure) => void this.tell({title, text: desc});

  render() {
    return (
      <ScrollView contentContainerStyle={{paddingBottom: 30}} showsVerticalScrollIndicator={false}>
        {this.figures(this.state.data)}
        <FigureBox title="趋势分析">
          <TrendChart
            ref={this.trend}
            kinds={this.kinds}
            load={type => trend(type, this.days())}
            loadsAll={this.loadsAll}
            height={this.height}
          />
        </FigureBox>
        {this.more()}
      </ScrollView>
    );
  }
}
