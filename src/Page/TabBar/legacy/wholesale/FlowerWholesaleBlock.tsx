/*
 * Holds the answer of one mall request and hands it to the three parts that draw from it: night
 * buying, group buying and recent deals. The flash sale loads its own goods and is only told by
 * reference to load again. The heading's button leads a wholesaler to the supplier side after a
 * question, and others to the page about becoming one. A parent can refresh it all through
 * _getData.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {Living} from '../../../../Component/Living';
import {AppLoginInfo} from '../../../../globals';
import {Event_ToMainPage, emit} from '../../../../host/events';
import {NewUserType} from '../../../../model/newUserType';
import {UserType} from '../../../../model/userType';
import {needLogin, PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {CrownButton} from '../CrownButton';
import {CityWideMaterialEntries} from './CityWideMaterialEntries';
import {type MallHome, WholesaleGroupBuying, WholesaleNightBuying, WholesaleRealTimeRecord} from './mallParts';
import {SecondsKillGoodsList} from './SecondsKillGoodsList';
import {ToPublishCityWideOrderModal} from './ToPublishCityWideOrderModal';

/**
 * A missing id becomes NaN and '0' becomes 0, and neither is above 0, so both count as no
 * wholesaler; '12' does.
 */
const isWholesaler = () => Number(AppLoginInfo?.hc_supplier_id) > 0;
const toWholesaler = () => emit(Event_ToMainPage, {index: 4, userType: UserType.SUPPLIER});

/** Flower material on the legacy home: becoming a wholesaler, selling in the city, and what the mall offers now. */
export class FlowerWholesaleBlock extends Living<object, {home: MallHome}> {
  state = {home: {} as MallHome};
  private flashSale = createRef<SecondsKillGoodsList>();
  private question = createRef<ToPublishCityWideOrderModal>();

  /**
   * Loads only the home data, because SecondsKillGoodsList fetches its goods when it mounts
   * itself.
   */
  componentDidMount() {
    void this.loadHome();
  }
  _getData = () => {
    void this.loadHome();
    void this.flashSale.current?._getData();
  };
  /**
   * Also runs when the night sale's countdown ends. A failed answer leaves the former parts
   * standing, while a successful one without data empties them.
   */
  private loadHome = async () => {
    const {ok, data} = await this.latest('home', ask('hc_index_indexData', {is_open: 1}, {forAnybody: true}));
    if (ok) this.setState({home: data ?? {}});
  };

  /**
   * Looks at the supplier id again on the press, so the way taken follows the present login and
   * not the text drawn earlier.
   */
  private openWholesale = () => {
    if (!needLogin()) return;
    // Asks first, because another role changes all tabs.
    if (isWholesaler()) this.question.current?._show(toWholesaler);
    else PushToPage('NewUserZoneStrategyPage', {type: NewUserType.Supplier});
  };

  render() {
    const {home} = this.state;
    return (
      <View style={styles.card}>
        <View style={[s.flexRow, s.aCenter, s.between, {height: 40}]}>
          <Text accessibilityRole="header" style={[s.fw_m, s.c_w, {fontSize: 19}]}>
            花材批发
          </Text>
          <CrownButton text={isWholesaler() ? '前往批发商管理' : '成为花材批发商'} onPress={this.openWholesale} />
        </View>
        <CityWideMaterialEntries />
        <WholesaleNightBuying home={home} onEnd={this.loadHome} />
        <SecondsKillGoodsList ref={this.flashSale} />
        <WholesaleGroupBuying home={home} />
        <WholesaleRealTimeRecord home={home} />
        <ToPublishCityWideOrderModal ref={this.question} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: {
    ...s.radius,
    marginTop: 10,
    marginHorizontal: 10,
    paddingHorizontal: 10,
    paddingBottom: 10,
    backgroundColor: s.colorTheme,
  },
});
