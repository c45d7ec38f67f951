/*
 * Draws the bottom bar and decides what a tap on one of its buttons does. The drawing follows the
 * store through hooks, while `pressTab` reads the store at the moment of the tap, so code outside
 * the bar can call it too. A target sent by the server comes before the built-in action; otherwise
 * the tap publishes, opens a shop or message page, or changes the tab through the callbacks of the
 * container.
 */
import {Image, type LayoutChangeEvent, StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../Component/Touch';
import {useUnreadMessages} from '../../Component/useUnreadMessages';
import {zqTabIcon} from '../../globals';
import {imageUrl} from '../../host/images';
import type {UserType} from '../../model/userType';
import {PushToPage, withLimit} from '../../navigation';
import {toPage} from '../../services/toPage';
import {store, useStore} from '../../store';
import type {ZqData} from '../../store/zqData';
import * as s from '../../style';
import {TabBadge} from './TabBadge';
import {tabLook} from './tabTables';

interface Actions {
  goToPage: (index: number) => void;
  /** Opens the publish dialog of the user type. */
  toPublic: () => void;
}
interface Props extends Actions {
  activeTab: number;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/**
 * Indexes count from zero, so `PUBLISH` is the middle button and `THIRD` the fourth from the left.
 */
const PUBLISH = 2;
const THIRD = 3;
const MICRO_STORE = 3005;
/**
 * On iOS, screens at least 812 high get 26 and lower ones nothing; elsewhere it is 6 plus the
 * inset.
 */
const bottomSpace = s.isIOS() ? (s.SCREEN_HEIGHT >= 812 ? 26 : 0) : 6 + s.BottomInset;

/** These user types have no page behind the third button. */
const isShop = (userType: UserType) => userType === 'RECEIVE' || userType === 'RELEASE';
type Tabs = Pick<ZqData, 'userType' | 'zqTab'>;
/**
 * Undefined when the server has sent nothing for this user type or this button.
 */
const serverTab = ({userType, zqTab}: Tabs, index: number) => zqTab[userType]?.[String(index)];
/** Where the server leads with a button instead of to its tab. */
const jumpOf = (tabs: Tabs, index: number) => {
  // An entry counts as a jump only with a positive `ikey` or a `url`. With `ikey` '0' and no `url`
  // the button keeps its own action, though `drawButton` still passes the entry to `tabLook`.
  const tab = tabs.userType === 'OLDER' ? undefined : serverTab(tabs, index);
  return tab && (Number(tab.ikey) > 0 || tab.url) ? tab : undefined;
};

/** What a tap on a button does; some open no tab. */
export function pressTab(index: number, {goToPage, toPublic}: Actions): void {
  const {zqData} = store.getState();
  const jump = jumpOf(zqData, index);
  // The jump is tested first, so the server can replace even the publish button. Only index 3
  // depends on the user type after that.
  if (jump) void toPage(jump);
  else if (index === PUBLISH) toPublic();
  else if (index !== THIRD) goToPage(index);
  else if (isShop(zqData.userType)) withLimit('my_shop', () => void toPage({ikey: MICRO_STORE}));
  else if (zqData.userType === 'OLDER') PushToPage('TIMMessageListPage', {isMustLogin: '1'});
  else goToPage(index);
}

/** The five buttons at the bottom of the main tabs. */
export const ZqTabBar = ({activeTab, onLayout, ...actions}: Props) => {
  const userType = useStore(({zqData}) => zqData.userType);
  const zqTab = useStore(({zqData}) => zqData.zqTab);
  const storeOrders = useStore(({zqData}) => zqData.NkStoreInfo.afoot_count);
  const unread = useUnreadMessages();
  const tabs = {userType, zqTab};
  // Shops see their store's orders here and others their unread messages. If the server leads the
  // shop button elsewhere, the order count no longer fits and becomes 0, as does a missing or
  // non-numeric count.
  const thirdCount = () => {
    if (userType === 'OLDER') return 0;
    if (!isShop(userType)) return unread;
    return jumpOf(tabs, THIRD) ? 0 : Number(storeOrders) || 0;
  };
  const drawButton = (_: number, index: number) => {
    const selected = index === activeTab;
    const {name, icon, color, animated, badgeText} = tabLook(userType, index, selected, serverTab(tabs, index));
    // A badge text takes the place of the count, so the two never overlap.
    const count = index === THIRD && !badgeText ? thirdCount() : 0;
    // An animated button shows no text, so its name goes to the accessibility label instead.
    const label = animated ? '' : name;
    return (
      <Touch
        key={index}
        role="tab"
        selected={selected}
        label={label ? undefined : name}
        onPress={() => pressTab(index, actions)}
        style={[styles.button, {zIndex: 99 - index}]}
      >
        <Image
          source={{uri: imageUrl(icon)}}
          resizeMode="contain"
          style={animated ? styles.animated : {width: 36, height: label ? 26 : 36}}
        />
        {!!label && (
          <Text maxFontSizeMultiplier={s.BAR_GROWTH} style={[s.fs_11, {color, marginTop: 2}]}>
            {label}
          </Text>
        )}
        {count > 0 && (
          <View style={styles.count}>
            <Text style={[styles.countText, s.c_w]}>{count > 99 ? '99+' : count}</Text>
          </View>
        )}
        {!!badgeText && <TabBadge text={badgeText} style={styles.badge} />}
      </Touch>
    );
  };
  return (
    <View style={[s.flexRow, s.bgc_w, s.shadow]} onLayout={onLayout} accessibilityRole="tablist">
      {zqTabIcon.map(drawButton)}
    </View>
  );
};

/**
 * The negative margin lets an animated picture rise above the bar. In `drawButton` the `zIndex`
 * falls from 99 to the right, which keeps a count that reaches over a button's edge above the next
 * button.
 */
const styles = StyleSheet.create({
  button: {...s.flex1, ...s.center, paddingTop: 6, paddingBottom: bottomSpace, backgroundColor: s.colorW},
  animated: {width: s.px2dp(50), height: s.px2dp(50), marginTop: -s.px2dp(15)},
  count: {
    position: 'absolute',
    top: 2,
    left: '53%',
    marginLeft: 2,
    minWidth: 16,
    paddingHorizontal: 4,
    borderRadius: 7,
    alignItems: 'center',
    backgroundColor: '#EF2228',
    zIndex: 100,
  },
  countText: {fontSize: 9, lineHeight: 14},
  badge: {position: 'absolute', top: 2, left: '56%'},
});
