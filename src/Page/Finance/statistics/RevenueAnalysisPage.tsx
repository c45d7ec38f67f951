/*
 * Offers the same analysis panel by month and by year, on two tabs. Both panels receive the same
 * month and differ only in the time type, from which the panel itself derives the year.
 */
import {View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import * as s from '../../../style';
import type {FinanceRoutes} from '../routes';
import {RATimeDataType} from './figures';
import {RevenueAnalysisPanel} from './RevenueAnalysisPanel';

/**
 * Runs parallel to the tab titles in render: index 0 is the month, 1 the year.
 */
const times = [RATimeDataType.Month, RATimeDataType.Year];

/** What came in and what went out in one month, and in its year. */
export default class RevenueAnalysisPage extends Page<FinanceRoutes['RevenueAnalysisPage'], {index: number}> {
  state = {index: 0};

  /**
   * An absent month becomes '', for which the panel's heading stays empty.
   */
  private renderPage = (index: number) => (
    <RevenueAnalysisPanel searchTime={String(this.params.searchTime ?? '')} timeType={times[index]!} />
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="收入分析" lineColor={s.colorClear} />
        <TabPages
          titles={['月度', '年度']}
          textColor={s.color3}
          index={this.state.index}
          onChange={index => this.setState({index})}
          renderPage={this.renderPage}
        />
      </View>
    );
  }
}
