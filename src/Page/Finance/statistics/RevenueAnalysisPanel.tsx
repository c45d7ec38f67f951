/*
 * Shows income or expense for one month or year in three sections: core figures, a ranking and a
 * summary. The panel requests the first two itself and reloads the summary through its ref.
 * Switching between income and expense clears the old data first and loads only after the new type
 * has been rendered. The sections succeed or fail independently of one another.
 */
import {createRef} from 'react';
import {ScrollView, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Acting} from '../../../Component/Acting';
import {Chips} from '../../../Component/Chips';
import {FigureGrid, type StatisticFigure} from '../../../Component/figures/FigureGrid';
import {RetryLink} from '../../../Component/RetryLink';
import * as s from '../../../style';
import {type Row, recordsIn} from '../../../util';
import {FigureBox} from './FigureBox';
import {expenseFigures, figuresIn, incomeFigures, RADataType, RATimeDataType} from './figures';
import {type RankRow, RevenueRankList} from './RevenueRankList';
import {RevenueSummary} from './RevenueSummary';

interface Props {
  /** The month of which it tells, "2024-05"; of a year only its part before the hyphen counts. */
  searchTime: string;
  /**
   * Also sent to the server as is_year, besides deciding how searchTime is cut.
   */
  timeType: RATimeDataType;
}
interface State {
  /**
   * Decides the request parameter, the set of figures, the ranking's title and the keys of the two
   * lower sections.
   */
  type: RADataType;
  /** `null`: it could not be read. */
  core?: Row | null;
  /**
   * Empty both before the first answer and after a switch of type.
   */
  ranks: RankRow[];
}

/** Where a month's or a year's money came from, or where it went. */
export class RevenueAnalysisPanel extends Acting<Props, State> {
  state: State = {type: RADataType.Income, ranks: []};
  private summary = createRef<RevenueSummary>();

  componentDidMount() {
    // The summary is mounted before its parent's componentDidMount runs, so its ref is already set
    // here.
    this._getData();
  }

  /**
   * For "2024-05" the year panel gets "2024" and the month panel the whole text.
   */
  private get time() {
    const {searchTime, timeType} = this.props;
    return timeType === RATimeDataType.Year ? searchTime.split('-')[0]! : searchTime;
  }

  /** A section whose request fails stays as it is. */
  _getData = () => {
    const {type} = this.state;
    // Built once, so both requests ask for the same type and time.
    const params = {year_month: this.time, is_year: this.props.timeType, type};
    // On failure a row already loaded stays, while undefined turns into null, which brings up the
    // retry link. A success without data counts as an empty row, not as a failure.
    void this.latest('core', ask('member_caiwu_count_get_bill_core_data', params)).then(({ok, data = {}}) =>
      this.setState(({core = null}) => ({core: ok ? data : core})),
    );
    void this.latest('rank', ask('member_caiwu_count_get_bill_rank_data', params)).then(
      ({ok, data}) => ok && this.setState({ranks: recordsIn(data)}),
    );
    void this.summary.current?._getData();
  };
  /**
   * Loading waits for setState's callback: only then does _getData see the new type, and only then
   * does the ref point to the summary mounted under the new key. Setting core to undefined also
   * removes a retry link left from the other type.
   */
  private choose = (type: RADataType) => this.setState({type, core: undefined, ranks: []}, this._getData);
  private explain = ({title, desc}: StatisticFigure) => void this.tell({title, text: desc});

  render() {
    const {searchTime, timeType} = this.props;
    const {type, core, ranks} = this.state;
    // In the year panel there is no hyphen to split at, so month is undefined and the heading
    // reads "2024年" instead of "2024年05月".
    const [year, month] = this.time.split('-');
    return (
      <ScrollView contentContainerStyle={{paddingBottom: 30}} showsVerticalScrollIndicator={false}>
        <View style={[s.flexRow, s.aCenter, s.between, s.ph_16, {height: 52}]}>
          <Text style={[s.fs_16, s.fw_b, s.c_3]}>
            {year && `${year}年`}
            {month && `${month}月`}
          </Text>
          {core === null && <RetryLink retry={this._getData} />}
          <Chips
            options={[
              {value: RADataType.Income, label: '收入'},
              {value: RADataType.Expense, label: '支出'},
            ]}
            value={type}
            onChange={this.choose}
          />
        </View>
        <FigureBox title="核心数据">
          <FigureGrid
            figures={figuresIn(type === RADataType.Income ? incomeFigures : expenseFigures, core)}
            explain={this.explain}
            brackets="（）"
          />
        </FigureBox>
        <RevenueRankList
          key={`ranks ${type}`}
          title={`${type === RADataType.Income ? '收入' : '支出'}排行榜`}
          rows={ranks}
        />
        <RevenueSummary
          key={`summary ${type}`}
          ref={this.summary}
          type={type}
          searchTime={searchTime}
          timeType={timeType}
        />
      </ScrollView>
    );
  }
}
