import {Crown} from 'lucide-react-native';
import {Component, createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../../Component/Touch';
import {AppIsLogin, AppLoginInfo} from '../../../../globals';
import {Event_ToMainPage, emit} from '../../../../host/events';
import {NativeApi} from '../../../../host/NativeApi';
import {NewUserType} from '../../../../model/newUserType';
import {UserType} from '../../../../model/userType';
import {PushToPage} from '../../../../navigation';
import {aCenter, between, c_w, colorTheme, flexRow, fs_12, fw_m, gap_4, radius} from '../../../../style';
import {CityWideMaterialEntries} from './CityWideMaterialEntries';
import {WholesaleGroupBuying, WholesaleNightBuying, WholesaleRealTimeRecord} from './mallParts';
import {SecondsKillGoodsList} from './SecondsKillGoodsList';
import {ToPublishCityWideOrderModal} from './ToPublishCityWideOrderModal';

const isWholesaler = () => Number(AppLoginInfo?.hc_supplier_id) > 0;
const toWholesaler = () => emit(Event_ToMainPage, {index: 4, userType: UserType.SUPPLIER});

/** Flower material on the legacy home: becoming a wholesaler, selling in the city, and what the mall offers now. */
export class FlowerWholesaleBlock extends Component {
  private night = createRef<WholesaleNightBuying>();
  private flashSale = createRef<SecondsKillGoodsList>();
  private groups = createRef<WholesaleGroupBuying>();
  private deals = createRef<WholesaleRealTimeRecord>();
  private question = createRef<ToPublishCityWideOrderModal>();

  _getData = () => {
    for (const part of [this.night, this.flashSale, this.groups, this.deals]) void part.current?._getData();
  };

  private openWholesale = () => {
    if (!AppIsLogin) NativeApi.getLoginfo();
    // All tabs change with the identity.
    else if (isWholesaler()) this.question.current?._show(toWholesaler);
    else PushToPage('NewUserZoneStrategyPage', {type: NewUserType.Supplier});
  };

  render() {
    return (
      <View style={styles.card}>
        <View style={[flexRow, aCenter, between, {height: 40}]}>
          <Text accessibilityRole="header" style={[fw_m, c_w, {fontSize: 19}]}>
            花材批发
          </Text>
          <Touch hitSlop={7} onPress={this.openWholesale} style={[flexRow, aCenter, gap_4, styles.wholesaler]}>
            <Crown size={13} color="#B8863B" />
            <Text style={[fs_12, {color: '#7E5855'}]}>{isWholesaler() ? '前往批发商管理>>' : '成为花材批发商>>'}</Text>
          </Touch>
        </View>
        <CityWideMaterialEntries />
        <WholesaleNightBuying ref={this.night} />
        <SecondsKillGoodsList ref={this.flashSale} />
        <WholesaleGroupBuying ref={this.groups} />
        <WholesaleRealTimeRecord ref={this.deals} />
        <ToPublishCityWideOrderModal ref={this.question} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {
    ...radius,
    marginTop: 10,
    marginHorizontal: 10,
    paddingHorizontal: 10,
    paddingBottom: 10,
    backgroundColor: colorTheme,
  },
  wholesaler: {height: 26, paddingHorizontal: 10, borderRadius: 13, backgroundColor: '#F8DFC8'},
});
