/*
 * Chooses between two sets of statistics by the `type` parameter. RELEASE shows the released
 * orders alone, without tabs; any other value, or none, shows two tabs whose index is kept in this
 * page's state.
 */
import {View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import {TabPages} from '../../../Component/TabPages';
import {UserType} from '../../../model/userType';
import * as s from '../../../style';
import type {FinanceRoutes} from '../routes';
import {GroupBuyDataPage} from './GroupBuyDataPage';
import {OrderDataStatisticPage, StatisticDataView} from './OrderDataStatisticPage';

/**
 * Index 0 is falsy and gives the taken orders, 1 the group-buying data; this order has to match
 * the tab titles in render.
 */
const renderPage = (index: number) => (index ? <GroupBuyDataPage /> : <StatisticDataView />);

/** The older statistics: what a shop has released, or what it has taken and earned on the outside channel. */
export default class DataStatisticTabPage extends Page<FinanceRoutes['DataStatisticTabPage'], {index: number}> {
  state = {index: 0};

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="数据统计" lineColor={s.colorClear} />
        {this.params.type === UserType.RELEASE ? (
          <OrderDataStatisticPage />
        ) : (
          <TabPages
            titles={['接单数据', '团购数据']}
            index={this.state.index}
            onChange={index => this.setState({index})}
            renderPage={renderPage}
          />
        )}
      </View>
    );
  }
}
