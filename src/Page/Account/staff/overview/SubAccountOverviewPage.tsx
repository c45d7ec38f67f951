/*
 * Lists the employees with their figures for a chosen span of days and a chosen order. The date
 * bar and the sort bar each write their part of the state, which goes to the paged list as its
 * query and from there into the request. When an answer arrives, the page tells the sort bar that
 * loading is over. The switch for handing out orders stands on the page and again in a sheet,
 * there with an explanation.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {PagedList} from '../../../../Component/PagedList';
import {SheetModal} from '../../../../Component/SheetModal';
import {AppIsLogin} from '../../../../globals';
import {NativeApi} from '../../../../host/NativeApi';
import type {Period} from '../../../../services/days';
import * as s from '../../../../style';
import {isOn} from '../../../../util';
import {DispatchModeSwitch} from './DispatchModeSwitch';
import {type StaffFigures, SubAccountOverviewMetrics, type SubAccountSort} from './metrics';
import {SubAccountDateRangeBar, today} from './SubAccountDateRangeBar';
import {SubAccountSortBar} from './SubAccountSortBar';

/**
 * Both the state of the page and the query of the list, so a change of either part leads to other
 * figures.
 */
interface Choice {
  days: Period;
  sort: SubAccountSort;
}

/** How the employees work: what waits for them, and what has come of their orders. */
export default class SubAccountOverviewPage extends Page<object, Choice> {
  state: Choice = {days: today, sort: {type: 'devote_value', isDesc: '1'}};
  private sorts = createRef<SubAccountSortBar>();
  private mode = createRef<SheetModal>();

  /**
   * Without a login the host is asked for it. The switch below listens for the login event on its
   * own and then reads its setting again.
   */
  componentDidMount() {
    if (!AppIsLogin) NativeApi.getLoginfo();
  }

  /**
   * The span is a function and is called for each page that is loaded, so the dates are worked out
   * at the request and not when the chip was pressed. The sort is spread into the request as type
   * and isDesc.
   */
  private load = (page: number, limit: number, {days, sort}: Choice) => {
    const {start, end} = days();
    return ask('sub_account_user_statistics', {page, limit, start_time: start, end_time: end, ...sort});
  };
  /**
   * The sort bar does not see the answers of the list, so the page passes the news on through the
   * ref.
   */
  private answered = () => this.sorts.current?._changeLoadingState(false);

  render() {
    const {days, sort} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          title="账号概况"
          lineColor={s.colorW}
          showRightTouch
          rightText="订单分配模式"
          rightColor={s.colorLink}
          rightAction={() => this.mode.current?.show()}
        />
        <DispatchModeSwitch />
        <View style={{padding: 12, paddingBottom: 0}}>
          <SubAccountDateRangeBar onSelChange={days => this.setState({days})} />
        </View>
        <SubAccountSortBar ref={this.sorts} callback={sort => this.setState({sort})} />
        <PagedList
          load={this.load}
          query={{days, sort}}
          keyOf={({account_id}) => account_id}
          renderRow={drawEmployee}
          onAnswer={this.answered}
          emptyText="暂无子账号"
        />
        <SheetModal ref={this.mode} title="订单分配模式">
          <DispatchModeSwitch />
          <Text style={[s.fs_13, s.c_6, s.ph_12, s.pv_8, {lineHeight: 20}]}>
            新订单会分配给在线的子账号。子账号离线后，名下未处理的订单会自动转给其他在线的子账号；开启后，这些订单会留在原子账号名下，等其上线后继续处理。
          </Text>
        </SheetModal>
      </View>
    );
  }
}

/**
 * Stands outside the class because it needs nothing but the employee. The online mark is left out
 * when the server does not send is_online, rather than showing offline. A figure that is missing
 * appears as '--', while 0 is kept, since ?? replaces only null and undefined.
 */
const drawEmployee = (employee: StaffFigures) => (
  <View style={[s.card, {marginHorizontal: 12, marginBottom: 12}]}>
    <View style={[s.flexRow, s.aCenter, s.gap_8, s.mb_8]}>
      <Text numberOfLines={1} style={[s.fs_16, s.fw_m, s.c_3, {flexShrink: 1}]}>
        {employee.real_name}
      </Text>
      {employee.is_online !== undefined && (
        <>
          <View style={[styles.dot, isOn(employee.is_online) && {backgroundColor: '#2FB344'}]} />
          <Text style={[s.fs_12, s.c_9]}>{isOn(employee.is_online) ? '在线' : '离线'}</Text>
        </>
      )}
    </View>
    <View style={[s.flexRow, s.flexWrap]}>
      {SubAccountOverviewMetrics.map(({label, key, ...metric}) => (
        <View key={key} style={styles.figure}>
          <Text numberOfLines={1} style={[s.fs_16, s.fw_m, 'isMain' in metric ? s.c_t : s.c_3]}>
            {employee[key] ?? '--'}
          </Text>
          <Text style={[s.fs_12, s.c_6, s.ta_c]}>{label}</Text>
        </View>
      ))}
    </View>
  </View>
);

/**
 * A quarter of the width for each figure puts four in a row; further ones wrap to the next. The
 * dot is grey here and is overridden with green for somebody online.
 */
const styles = StyleSheet.create({
  dot: {width: 6, height: 6, borderRadius: 3, backgroundColor: '#CCCCCC'},
  figure: {...s.aCenter, width: '25%', paddingVertical: 8, gap: 4},
});
