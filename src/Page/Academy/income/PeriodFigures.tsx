import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {type DateType, periods, StatisticDateSelect} from '../../../Component/figures/StatisticDateSelect';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {EventName_ChangeHyIdentityListener, EventName_LoginStatusListener} from '../../../host/events';
import {actingOrgId} from '../../../services/academy';
import type {Period} from '../../../services/days';
import * as s from '../../../style';
import {changeTwoDecimal_f} from '../../../util';
import type {IncomeSum} from './api';

export const yuanOf = (amount: string | undefined) => `¥${changeTwoDecimal_f(amount)}`;

interface Props {
  figures: (sum: IncomeSum) => (readonly [title: string, value: string, color?: string])[];
  /** Asked before another period is chosen; true keeps the present one. */
  clickCallBack?: () => boolean;
  /** Runs when a figure is tapped. */
  onPress?: () => void;
  /** A record of the page around; the figures are read again whenever it is. */
  record?: object;
}

/** What was earned at the academy in a period: today, until another one is chosen. */
export class PeriodFigures extends Living<Props, {sum?: IncomeSum}> {
  state: {sum?: IncomeSum} = {};
  private days = periods[1];

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, this.begin);
    // Each role, florist and organisation, has an income of its own.
    this.listen(EventName_ChangeHyIdentityListener, this.begin);
    void this._getData();
  }

  componentDidUpdate({record}: Props) {
    if (record !== this.props.record) void this._getData();
  }

  /** Removes the old figures, which are of other days or another member, and reads new ones. */
  private begin = () => {
    this.setState({sum: undefined});
    void this._getData();
  };
  /** Figures that can't be read again stay as they are. */
  _getData = async (): Promise<void> => {
    if (!AppIsLogin) return;
    const {start, end} = this.days();
    const {ok, data} = await this.latest(
      'sum',
      ask('hy_teacher_income_count', {start_time: start, end_time: end, org_id: actingOrgId()}),
    );
    if (ok) this.setState({sum: data ?? {}});
  };
  private choose = (_: DateType, days: Period) => {
    this.days = days;
    this.begin();
  };

  render() {
    const {figures, clickCallBack, onPress} = this.props;
    const {sum} = this.state;
    return (
      <>
        <StatisticDateSelect callback={this.choose} clickCallBack={clickCallBack} />
        <View style={[s.flexRow, styles.row]}>
          {figures(sum ?? {}).map(([title, value, color = s.color3]) => (
            <Touch key={title} onPress={onPress} style={[s.flex1, s.aCenter, s.gap_4]}>
              <Text numberOfLines={1} adjustsFontSizeToFit style={[s.fs_17, s.fw_b, {color, lineHeight: 24}]}>
                {sum ? value : '--'}
              </Text>
              <Text style={[s.fs_12, s.c_6]}>{title}</Text>
            </Touch>
          ))}
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({row: {paddingTop: 6, paddingBottom: 14, paddingHorizontal: 8}});
