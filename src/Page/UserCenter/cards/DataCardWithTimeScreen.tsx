/*
 * Shows a shop's order figures for a chosen span of days in a titled card of four columns. The
 * chosen range and the loaded figures live in the state, and `_getData` turns the range into
 * dates, asks the server and stores the answer. It runs on mount, at each login change and after a
 * new range is picked. In the last two cases the figures are cleared first and the load starts
 * from the `setState` callback, so numbers of another member or span don't stay on screen
 * meanwhile.
 */
import {ChevronDown} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../../api/ask';
import {DateType} from '../../../Component/figures/StatisticDateSelect';
import {Living} from '../../../Component/Living';
import {TitledCard} from '../../../Component/TileGrid';
import {TimeScreenSelector, type TimeScreenType} from '../../../Component/TimeScreenSelector';
import {Touch} from '../../../Component/Touch';
import {EventName_LoginStatusListener} from '../../../host/events';
import {type Period, period} from '../../../services/days';
import type {RootState} from '../../../store';
import * as s from '../../../style';
import {changeTwoDecimal_f, type Flag, figureIn} from '../../../util';

type Props = ReturnType<typeof fromStore>;
const fromStore = ({user, zqData}: RootState) => ({loginState: user.loginState, userType: zqData.userType});

interface State {
  range: {title: string; type: TimeScreenType};
  figures?: Partial<Record<string, Flag>>;
}
/**
 * Offsets in days, counted from today, which is itself part of the span: three days therefore
 * begin at -2 and seven at -6. Yesterday needs both ends, -1 to -1, to leave today out. The
 * entries are functions, called at each request.
 */
const periods: Record<TimeScreenType, Period> = {
  TODAY: period(0),
  YESTERDAY: period(-1, -1),
  THREE_DAYS: period(-2),
  SEVEN_DAYS: period(-6),
};
const columns: [field: string, label: string, isMoney?: boolean][] = [
  ['accept_count', '接单量'],
  ['accept_amount', '接单金额', true],
  ['refund_count', '售后单量'],
  ['accept_avg_amount', '平均单价', true],
];

/** How the shop's orders go, today or over the last days. */
export class DataCard extends Living<Props, State> {
  state: State = {range: {title: '今日', type: 'TODAY'}};
  private menu = createRef<TimeScreenSelector>();

  componentDidMount() {
    // At every login change the old member's figures go.
    this.listen(EventName_LoginStatusListener, () => this.setState({figures: undefined}, () => void this._getData()));
    void this._getData();
  }

  _getData = async (): Promise<void> => {
    // Logged out, nothing is asked and the figures are emptied, which also covers the call that
    // follows a logout.
    if (!this.props.loginState) return this.setState({figures: undefined});
    const {start, end} = periods[this.state.range.type]();
    const {ok, data} = await this.latest(
      'figures',
      ask('member_order_count_store_order_data', {
        date_type: DateType.CUSTOM,
        start_date: start,
        end_date: end,
      }),
    );
    // A failed answer changes nothing, so after a range change the figures stay undefined. A
    // successful answer without data becomes `{}`, which counts as loaded: `all[field] || 0` then
    // gives 0 for the counts.
    if (ok) this.setState({figures: data ?? {}});
  };
  /**
   * The reload has to wait for the `setState` callback because `_getData` reads the range from
   * `this.state`; called right beside `setState` it could still ask for the old days.
   */
  private choose = () =>
    this.menu.current?._show(this.state.range, range =>
      // The old figures go until those of the new days have come.
      this.setState({range, figures: undefined}, () => void this._getData()),
    );

  render() {
    const {range, figures} = this.state;
    return (
      <TitledCard
        title="店铺数据"
        right={
          <Touch style={[s.flexRow, s.aCenter, s.gap_4, styles.chip]} hitSlop={8} onPress={this.choose}>
            <Text style={[s.fs_12, s.c_6]}>{range.title}</Text>
            <ChevronDown size={12} color={s.color9} />
          </Touch>
        }
      >
        <View style={[s.flexRow, s.pv_8]}>
          {columns.map(([field, label, isMoney]) => (
            <View key={field} style={[s.flex1, s.aCenter, s.gap_4]}>
              <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_15, s.fw_m, s.c_3]}>
                {figureIn(figures, all => (isMoney ? `¥${changeTwoDecimal_f(all[field])}` : all[field] || 0))}
              </Text>
              <Text style={[s.fs_11, s.c_6]}>{label}</Text>
            </View>
          ))}
        </View>
        <TimeScreenSelector ref={this.menu} />
      </TitledCard>
    );
  }
}
/**
 * With `forwardRef` a ref on the connected component reaches the `DataCard` instance itself, and
 * so its `_getData`.
 */
export const DataCardWithTimeScreen = connect(fromStore, null, null, {forwardRef: true})(DataCard);

const styles = StyleSheet.create({
  chip: {height: 24, borderRadius: 12, paddingHorizontal: 10, backgroundColor: '#F6F6F6'},
});
