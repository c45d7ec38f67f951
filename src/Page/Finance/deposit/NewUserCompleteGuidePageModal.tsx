import {View} from 'react-native';
import Page from '../../../Component/Page';
import {GoBack} from '../../../navigation';
import * as s from '../../../style';
import type {FinanceRoutes} from '../routes';
import {markUnlockedShown} from './NewUserCompleteGuideModal';
import {UnlockedCard} from './UnlockedCard';

/** The same news as a screen: iPhones show no dialog above the one that has just paid. */
export default class NewUserCompleteGuidePageModal extends Page<FinanceRoutes['NewUserCompleteGuidePageModal']> {
  componentDidMount() {
    markUnlockedShown();
  }
  private end = (then?: () => void) => {
    GoBack();
    then?.();
  };

  render() {
    return (
      <View style={[s.flex1, s.center, {backgroundColor: '#00000033'}]}>
        <UnlockedCard leave={this.end} open={(name, params) => this.closeTo(name, params)} />
      </View>
    );
  }
}
