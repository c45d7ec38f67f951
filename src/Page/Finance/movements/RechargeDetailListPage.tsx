/*
 * Shows the list of movements fixed to type 3, the code that `FinancialDetailPage` also titles
 * 充值明细, and reads no route parameters.
 */
import {View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import * as s from '../../../style';
import {FinanceDetailList} from './FinanceDetailList';

/** What was paid onto the balance. */
export default class RechargeDetailListPage extends Page {
  render() {
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NavBar title="充值明细" />
        <FinanceDetailList type="3" style={s.flex1} />
      </View>
    );
  }
}
