/*
 * Shows a card with the member's orders by state: a row of tabs, the state tiles of the chosen
 * tab, and tiles for paid services. The store supplies the counts and account flags as props,
 * tabsOf turns them and the account's rights into the tabs, and render picks one of these and
 * hands it to states. The names, pictures, counts and targets of the tiles come from orderEntries,
 * so this code decides only what is visible and whether a tap may go through. The one piece of
 * local state is the tab that was tapped.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {BadgeView} from '../../../Component/BadgeView';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {TileGrid, TitledCard} from '../../../Component/TileGrid';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {TEXT_NK} from '../../../model/names';
import type {UserType} from '../../../model/userType';
import {haveLimit, mayOpen, PushToPage} from '../../../navigation';
import {AdvType} from '../../../services/adverts';
import {type RootState, store} from '../../../store';
import {getAutoInvoiceStatus, getNKStoreInfoHome} from '../../../store/zqData';
import {getBuyerOrderCount, getNkBuyerCount, getSellerOrderCount} from '../../../store/zqUser';
import * as s from '../../../style';
import {auto_invoice_service_url, PushToNewZinquo, toNewRankTop} from '../../../webProjects';
import {countsOf, OrderTab, openAllOrders, openOrders, orderEntries, tabBadge} from './orderEntries';

/**
 * Redux's dispatch does not depend on `this`, so it can be taken off the store and called alone
 * from callbacks outside the component.
 */
const {dispatch} = store;
/** `type`: the role that the page shows. */
type Props = {type: UserType} & ReturnType<typeof fromStore>;
/**
 * Props is derived from what this returns, so a field added here becomes a prop with its type. The
 * class never reads subAccountLimit: it is mapped because haveLimit is asked during render and a
 * change of the rights must cause a new render.
 */
const fromStore = ({user, zqData}: RootState) => ({
  sellerOrderCount: user.sellerOrderCount,
  buyerOrderCount: user.buyerOrderCount,
  nkBuyerCount: user.nkBuyerCount,
  NkStoreInfo: zqData.NkStoreInfo,
  isReview: zqData.isReview,
  isSubAccount: zqData.isSubAccount,
  isLogin: user.loginState,
  /** The tabs follow it. */
  subAccountLimit: zqData.subAccountLimit,
});

const names: Record<OrderTab, string> = {
  Receive: '我的接单',
  Release: '我的下单',
  Buyer: '我买的鲜花',
  MicroStore: TEXT_NK,
};
/** What an account may work on, its own side first. */
function tabsOf(userType: UserType, isSubAccount: boolean): OrderTab[] {
  // A full account gets all four tabs without a question about rights. A sub-account never gets
  // Buyer, has a side only with the matching right, and MicroStore only with 'my_shop'. For
  // example, a RELEASE sub-account with 'buyer' and 'my_shop' gets [Release, MicroStore]; one with
  // no rights gets an empty list, which render has to handle.
  const {Receive, Release, Buyer, MicroStore} = OrderTab;
  const sides = userType === 'RELEASE' ? [Release, Receive] : [Receive, Release];
  if (!isSubAccount) return [...sides, Buyer, MicroStore];
  // For a sub-account of another user type both sides drop out, whatever rights it holds.
  const isShop = userType === 'RECEIVE' || userType === 'RELEASE';
  const may = sides.filter(side => isShop && haveLimit(side === Receive ? 'seller' : 'buyer'));
  return haveLimit('my_shop') ? [...may, MicroStore] : may;
}

/**
 * `right` is the limit code that render filters by, and `name` serves as the React key. `as const`
 * keeps the codes as literal types and the colour pairs as tuples instead of widening them to
 * strings and arrays.
 */
const services = [
  {
    name: 'FastPush',
    right: 'store_jst',
    title: '优先抢单',
    about: '新订单先通知您',
    colours: ['#FFF1E6', '#FFD9C2'],
    open: () => PushToPage('FastPushMainPage', {advType: AdvType.user_center}),
  },
  {
    name: 'RankTop',
    right: 'store_sem',
    title: '竞价霸榜',
    about: '找花店排在最前',
    colours: ['#FFF8E1', '#FFE7A8'],
    open: toNewRankTop,
  },
  {
    name: 'AutoInvoice',
    right: 'store_invoice_service',
    title: '智能开票',
    about: '发票自动开具',
    colours: ['#EAF3FF', '#CFE2FF'],
    open: () =>
      void PushToNewZinquo({
        goPath: auto_invoice_service_url,
        // Handed over with the page so that the invoice status in the store can be loaded again
        // afterwards.
        callback: () => void dispatch(getAutoInvoiceStatus()),
      }),
  },
] as const;

/** The member's orders by state, on both sides and in the micro-store. */
class UserCenterOrderCardView extends Living<Props, {tab?: OrderTab}> {
  /**
   * Empty until a tab is tapped. Until then the choice is worked out anew in each render, so it
   * follows a change of role or rights.
   */
  state: {tab?: OrderTab} = {};

  private search = () =>
    PushToPage('OrderSearchMainPage', {
      // Orders may have changed while the member was in the search, so the counts of both sides,
      // the micro-store and the purchases are loaded again, along with the invoice status. The
      // loads run side by side and nothing waits for them.
      willUnmount() {
        for (const load of [
          getSellerOrderCount(),
          getBuyerOrderCount(),
          getNKStoreInfoHome(),
          getAutoInvoiceStatus(),
          getNkBuyerCount(),
        ])
          void dispatch(load);
      },
    });

  render() {
    const {type: userType, isSubAccount, isReview} = this.props;
    // Without a login the sub-account flag is ignored, so a visitor sees the full set of tabs; the
    // taps on the tiles then ask for the login.
    const tabs = tabsOf(userType, AppIsLogin && isSubAccount);
    const tiles = services.filter(({right}) => haveLimit(right));
    if (!tabs.length && !tiles.length) return null;
    // The tapped tab may have vanished since, when the rights changed, so it counts only while it
    // is still in the list. Otherwise the first tab is taken, which is the account's own side.
    // With no tabs this is undefined, and neither the tab row nor the states are drawn.
    const chosen = this.state.tab && tabs.includes(this.state.tab) ? this.state.tab : tabs[0];
    // Used only when a single tab is left: no tab row is drawn then, so the title has to say which
    // orders these are.
    const alone = haveLimit('seller') ? '接单管理' : haveLimit('buyer') ? '下单管理' : '订单管理';
    return (
      <TitledCard
        title={tabs.length === 1 ? alone : '订单管理'}
        right={
          mayOpen('OrderSearchMainPage') && (
            <Touch style={[s.flexRow, s.center, s.gap_4, styles.search]} onPress={this.search}>
              <Image source={{uri: imageUrl('zq_userCenter/icon_search.png')}} style={{width: 12, height: 12}} />
              <Text style={[s.fs_11, s.c_6]}>搜索订单</Text>
            </Touch>
          )
        }
      >
        {tabs.length > 1 && (
          <View accessibilityRole="tablist" style={[s.flexRow, s.aCenter, styles.tabs]}>
            {tabs.map(this.tab(tabs, chosen!))}
          </View>
        )}
        {chosen && this.states(chosen)}
        {userType === 'RECEIVE' && !isReview && tiles.length > 0 && (
          <View style={[s.flexRow, styles.services]}>
            {tiles.map(({name, title, about, colours, open}) => (
              <Touch key={name} style={styles.service} onPress={open}>
                <Gradient colors={colours} angle={135} style={{flexGrow: 1, paddingHorizontal: 8, paddingVertical: 6}}>
                  <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_14, s.fw_m, s.c_3]}>
                    {title}
                  </Text>
                  <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_11, s.c_6]}>
                    {about}
                  </Text>
                </Gradient>
              </Touch>
            ))}
          </View>
        )}
      </TitledCard>
    );
  }

  /**
   * Takes the list and the choice first and returns the callback for map. A tap only sets the
   * state; the tiles and badges follow from the next render.
   */
  private tab = (tabs: OrderTab[], chosen: OrderTab) => (tab: OrderTab, at: number) => {
    const isChosen = tab === chosen;
    // A tab draws the divider on its own left side, so the chosen tab must hide its own and that
    // of its right neighbour. With the tab at 1 chosen, the dividers of 1 and 2 turn clear and
    // that of 3 stays. They are made transparent, not removed, so the widths do not jump.
    const isNear = isChosen || tabs[at - 1] === chosen;
    return (
      <View key={tab} style={[s.flexRow, s.aCenter, {flex: at === 2 ? 1.2 : 1}]}>
        {at > 0 && <View style={[styles.divider, isNear && {backgroundColor: s.colorClear}]} />}
        <Touch
          role="tab"
          selected={isChosen}
          style={[s.flex1, s.center, styles.tab, isChosen && s.bgc_w]}
          onPress={() => this.setState({tab})}
        >
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            maxFontSizeMultiplier={1}
            style={[s.fs_12, isChosen ? [s.fw_b, s.c_t] : s.c_6]}
          >
            {names[tab]}
          </Text>
          {!isChosen && BadgeView(tabBadge(tab, this.props), styles.badge)}
        </Touch>
      </View>
    );
  };

  private states(tab: OrderTab) {
    // A full account has the Receive tab even without the 'seller' right, since tabsOf does not
    // check it there. The tab then stays but has no tiles below it.
    if (tab === OrderTab.Receive && !haveLimit('seller')) return null;
    const counts = countsOf(tab, this.props);
    // The login is checked at the moment of the tap, not when the tile is drawn. Entries without a
    // count field get no badge value.
    const act = (open: () => void) => () => (AppIsLogin ? open() : NativeApi.getLoginfo());
    return (
      <View style={s.flexRow}>
        <TileGrid
          style={s.flex1}
          tiles={orderEntries[tab].map(({index, name, picture, count}) => ({
            label: name,
            picture,
            badge: count && (counts[count] as number),
            onPress: act(() => openOrders(index)),
          }))}
        />
        <Touch label={`全部${names[tab]}`} style={[s.center, styles.all]} onPress={act(openAllOrders[tab])}>
          <Text style={[s.fs_12, s.c_6, {width: 13, lineHeight: 15}]}>全部</Text>
          <Image source={{uri: imageUrl('zq_userCenter/more_small_icon.png')}} style={{width: 10, height: 10}} />
        </Touch>
      </View>
    );
  }
}
/**
 * Only the state mapping is passed, so the props of the outer component come down to `type`.
 */
export const UserCenterOrderCard = connect(fromStore)(UserCenterOrderCardView);

/**
 * Declared below the class, which works because the styles are read only when something renders,
 * after the module has been evaluated.
 */
const styles = StyleSheet.create({
  search: {minWidth: 80, minHeight: 24, borderRadius: 12, paddingHorizontal: 6, backgroundColor: '#F4F4F4'},
  tabs: {marginHorizontal: 10, borderRadius: 16, backgroundColor: '#F6F6F6', marginBottom: 4},
  tab: {minHeight: 32, borderRadius: 16},
  divider: {width: 1, height: 8, backgroundColor: '#DBDADA'},
  badge: {position: 'absolute', right: 0, top: -6},
  all: {width: 30, gap: 3, borderLeftWidth: 0.5, borderLeftColor: s.colorLine, marginVertical: 10},
  services: {gap: 10, paddingHorizontal: 10, paddingVertical: 8},
  service: {
    flex: 1,
    minHeight: 46,
    borderRadius: 8,
    overflow: 'hidden',
  },
});
