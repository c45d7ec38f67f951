import {Image, type LayoutChangeEvent, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {Living} from '../../Component/Living';
import {Touch} from '../../Component/Touch';
import {unreadMessages, zqTabIcon} from '../../globals';
import {EventName_MessageCountChanged} from '../../host/events';
import {imageUrl} from '../../host/images';
import {PushToPage, withLimit} from '../../navigation';
import {toPage} from '../../services/toPage';
import type {RootState} from '../../store';
import {
  BottomInset,
  bgc_w,
  c_w,
  center,
  colorW,
  flex1,
  flexRow,
  fs_11,
  isIOS,
  px2dp,
  SCREEN_HEIGHT,
  shadow,
} from '../../style';
import {TabBadge} from './TabBadge';
import {tabLook} from './tabTables';

interface Props extends ReturnType<typeof fromStore> {
  activeTab: number;
  goToPage: (index: number) => void;
  /** Opens the publish dialog of the user type. */
  toPublic: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

const PUBLISH = 2;
const THIRD = 3;
const MICRO_STORE = 3005;
const bottomSpace = isIOS() ? (SCREEN_HEIGHT >= 812 ? 26 : 0) : 6 + BottomInset;

const fromStore = ({zqData}: RootState) => ({
  userType: zqData.userType,
  zqTab: zqData.zqTab,
  NkStoreInfo: zqData.NkStoreInfo,
});

/** The five buttons at the bottom of the main tabs. */
class ZqTabBarView extends Living<Props, {messageCount: number}> {
  state = {messageCount: unreadMessages()};

  componentDidMount() {
    this.listen(EventName_MessageCountChanged, () => {
      const messageCount = unreadMessages();
      if (messageCount !== this.state.messageCount) this.setState({messageCount});
    });
  }

  private serverTab = (index: number) => this.props.zqTab[this.props.userType]?.[String(index)];
  private isJump = (index: number) => {
    const {ikey, url} = this.serverTab(index) ?? {};
    return this.props.userType !== 'OLDER' && (Number(ikey) > 0 || !!url);
  };
  /** These user types have no page behind the third button. */
  private get isShop() {
    return this.props.userType === 'RECEIVE' || this.props.userType === 'RELEASE';
  }

  /** What a tap on a button does; some open no tab. */
  press = (index: number) => {
    const {userType, goToPage, toPublic} = this.props;
    if (this.isJump(index)) void toPage(this.serverTab(index)!);
    else if (index === PUBLISH) toPublic();
    else if (index !== THIRD) goToPage(index);
    else if (this.isShop) withLimit('my_shop', () => void toPage({ikey: MICRO_STORE}));
    else if (userType === 'OLDER') PushToPage('TIMMessageListPage', {isMustLogin: '1'});
    else goToPage(index);
  };

  private countOf(index: number): number {
    if (index !== THIRD || this.props.userType === 'OLDER') return 0;
    if (!this.isShop) return this.state.messageCount;
    return this.isJump(index) ? 0 : Number(this.props.NkStoreInfo.afoot_count) || 0;
  }

  private drawButton = (_: number, index: number) => {
    const selected = index === this.props.activeTab;
    const {name, icon, color, animated, badgeText} = tabLook(
      this.props.userType,
      index,
      selected,
      this.serverTab(index),
    );
    const count = badgeText ? 0 : this.countOf(index);
    const label = animated ? '' : name;
    return (
      <Touch
        key={index}
        role="tab"
        selected={selected}
        label={name}
        onPress={() => this.press(index)}
        style={[styles.button, {zIndex: 99 - index}]}
      >
        <Image
          source={{uri: imageUrl(icon)}}
          resizeMode="contain"
          style={animated ? styles.animated : {width: 36, height: label ? 26 : 36}}
        />
        {!!label && <Text style={[fs_11, {color, marginTop: 2}]}>{label}</Text>}
        {count > 0 && (
          <View style={styles.count}>
            <Text style={[styles.countText, c_w]}>{count > 99 ? '99+' : count}</Text>
          </View>
        )}
        <TabBadge text={badgeText} style={styles.badge} />
      </Touch>
    );
  };

  render() {
    return (
      <View style={[flexRow, bgc_w, shadow]} onLayout={this.props.onLayout} accessibilityRole="tablist">
        {zqTabIcon.map(this.drawButton)}
      </View>
    );
  }
}
export const ZqTabBar = connect(fromStore, null, null, {forwardRef: true})(ZqTabBarView);
export type ZqTabBar = ZqTabBarView;

const styles = StyleSheet.create({
  button: {...flex1, ...center, paddingTop: 6, paddingBottom: bottomSpace, backgroundColor: colorW},
  animated: {width: px2dp(50), height: px2dp(50), marginTop: -px2dp(15)},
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
