import {BookOpenCheck, ChevronLeft, MapPinned} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../Component/Gradient';
import Page from '../../Component/Page';
import {Touch} from '../../Component/Touch';
import type {MainTabIndex} from '../../model/jump';
import {GoBack, PushToPage} from '../../navigation';
import * as s from '../../style';
import {OrderPageType} from './codes';
import {refreshPool} from './events';
import {HeaderEntry, MessageEntryButton, OrderNoticeSetEntry} from './pool/headerEntries';
import {OrderPoolTabs} from './pool/OrderPoolTabs';
import type {OrderPoolRoutes} from './routes';

interface Extra {
  /** What a jump to the main tab wants to see: `pageIndex` a tab of the pool. */
  opened?: MainTabIndex;
}

/** Where a shop finds its work: a main tab for receiving shops, a page of its own for others. */
export default class WaitReceiveOrdersTabPage extends Page<OrderPoolRoutes['WaitReceiveOrdersTabPage'], object, Extra> {
  private tabs = createRef<OrderPoolTabs>();

  componentDidMount() {
    this.follow();
  }
  componentDidUpdate({opened}: Extra) {
    if (opened !== this.props.opened) this.follow();
  }
  freshen = () => refreshPool(OrderPageType.Normal);

  private follow() {
    const {pageIndex, isGetUserCityData} = this.props.opened ?? {};
    if (pageIndex !== undefined) this.tabs.current?.goToPage(pageIndex);
    if (isGetUserCityData) this.tabs.current?.toOwnCity();
  }

  render() {
    const isChildPage = !!this.props.route;
    // As wide on the right as on the left, so that the title stands in the middle, if there is room for that.
    const side = s.SCREEN_WIDTH >= 360 && {width: isChildPage ? 142 : 108};
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <Gradient colors={s.themeColors} style={[s.flexRow, s.aCenter, styles.bar]}>
          <View style={[s.flexRow, side]}>
            {isChildPage && (
              <Touch label="返回" onPress={() => GoBack()} style={[s.center, styles.back]}>
                <ChevronLeft size={26} color={s.colorW} />
              </Touch>
            )}
            <HeaderEntry Icon={BookOpenCheck} text="抢单须知" onPress={() => this.tabs.current?.showRules()} />
            <HeaderEntry Icon={MapPinned} text="地图" onPress={() => PushToPage('MapReceiveOrderPage')} />
          </View>
          <Text
            accessibilityRole="header"
            numberOfLines={1}
            maxFontSizeMultiplier={s.BAR_GROWTH}
            style={[s.flex1, s.ta_c, s.c_w, s.fw_b, {fontSize: 18}]}
          >
            接单
          </Text>
          <View style={[s.flexRow, side, {justifyContent: 'flex-end'}]}>
            <OrderNoticeSetEntry />
            <MessageEntryButton toRight={4} />
          </View>
        </Gradient>
        <OrderPoolTabs ref={this.tabs} isChildPage={isChildPage} tabIndex={Number(this.params.tabIndex) || 0} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {height: s.NavBarHeight, paddingTop: s.StatusBarHeight, paddingHorizontal: 4},
  back: {width: 40, height: 44},
});
