/*
 * Lists the growth records of the period chosen in the tabs, page by page. The state holds the
 * period with its dates and is passed whole as the list's query, while `load` reads it for each
 * request. The rows together form one box, so each must know its place in the list.
 */
import {View} from 'react-native';
import {ask} from '../../../api/ask';
import Page from '../../../Component/Page';
import {PagedList} from '../../../Component/PagedList';
import {chooseDays, type Days} from '../../../services/days';
import * as s from '../../../style';
import {type VipGrowthRecord, VipGrowthRow} from './growth';
import {VipNavBar, vipGround} from './VipNavBar';
import {GrowthTimeType, VipPeriodTabs} from './VipPeriodTabs';

interface State {
  type: GrowthTimeType;
  days: Days | null;
}

/** All growth of the member's VIP, by period. */
export default class ZqVipDetailPage extends Page<object, State> {
  state: State = {type: GrowthTimeType.All, days: null};

  /**
   * Dates are sent for the custom period alone; for the others the two parameters are absent.
   */
  private load = (curpage: number, pagesize: number) => {
    const {type, days} = this.state;
    const custom = type === GrowthTimeType.Custom ? {start_time: days?.start, end_time: days?.end} : {};
    return ask('member_vip_get_member_vip_log', {curpage, pagesize, type, ...custom});
  };
  /**
   * Period and dates are set together once the chooser has answered, so the tab is not marked
   * before that. Any other period clears the dates.
   */
  private choose = async (type: GrowthTimeType) => {
    const days = type === GrowthTimeType.Custom ? await this.latest('days', chooseDays()) : null;
    this.setState({type, days});
  };

  render() {
    return (
      <View style={[s.flex1, vipGround]}>
        <VipNavBar title="成长分明细" />
        <VipPeriodTabs chosen={this.state.type} callback={this.choose} />
        <PagedList
          keyOf={() => undefined}
          load={this.load}
          query={this.state}
          renderRow={drawRow}
          rowState={place}
          emptyText="暂无成长分记录"
        />
      </View>
    );
  }
}
/**
 * The length is part of a row's state because more records can follow: the row that was last must
 * then drop its bottom edge.
 */
const place = (_: VipGrowthRecord, index: number, {length}: readonly VipGrowthRecord[]) => ({index, length});
const drawRow = (record: VipGrowthRecord, {index, length}: {index: number; length: number}) => (
  <VipGrowthRow data={record} index={index} maxLength={length} />
);
