/*
 * Shows the movements of the kind named by the route's `type`, under that kind's title. Without a
 * title for it, as with an absent type, the page takes the general title and hands the list an
 * empty type.
 */
import {View} from 'react-native';
import {NavBar} from '../../../Component/NavBar';
import Page from '../../../Component/Page';
import * as s from '../../../style';
import {entryOf} from '../../../util';
import type {FinanceRoutes} from '../routes';
import {FinanceDetailList} from './FinanceDetailList';

const titles: Record<string, string> = {3: '充值明细', 4: '提现明细'};

/** Movements of one kind, by month. */
export default class FinancialDetailPage extends Page<FinanceRoutes['FinancialDetailPage']> {
  render() {
    const type = String(this.params.type ?? '');
    const title = entryOf(titles, type);
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title={title ?? '财务明细'} />
        <FinanceDetailList type={title ? type : ''} />
      </View>
    );
  }
}
