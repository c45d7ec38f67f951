import {ClipboardCheck, ClipboardPen, type LucideIcon, ScanSearch, Search, Wallet} from 'lucide-react-native';
import {Component} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {Touch} from '../../../Component/Touch';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {toReceiveOrder} from '../../../webProjects';

const entries: [title: string, Icon: LucideIcon, open: () => void][] = [
  ['接订单', ClipboardCheck, toReceiveOrder],
  ['下订单', ClipboardPen, () => PushToPage('PlaceOrderPage', {isMustLogin: '1'})],
  ['查订单', ScanSearch, () => PushToPage('OrderSearchMainPage')],
  ['找花店', Search, () => PushToPage('FindShopPage')],
  ['我的钱包', Wallet, () => PushToPage('FinancialChargePage', {isMustLogin: '1'})],
];
/** From this offset on the bar in the page is out of sight. */
const OUT_OF_SIGHT = s.px2dp(110);

interface Props {
  /** Stands over the page and comes up once the one in the page is gone. */
  isTop?: boolean;
  colour?: string;
}

/** What a florist does most, in one row. */
export class LegacyQuickEntryBar extends Component<Props, {isShown: boolean}> {
  state = {isShown: !this.props.isTop};

  /** The page tells how far it is scrolled. */
  _changeDisplayToTop = (offsetY: number) => {
    const isShown = offsetY > OUT_OF_SIGHT;
    if (this.props.isTop && isShown !== this.state.isShown) this.setState({isShown});
  };

  render() {
    const {isTop, colour} = this.props;
    if (!this.state.isShown) return null;
    return (
      <View style={[s.flexRow, styles.bar, isTop && [styles.pinned, {backgroundColor: colour}]]}>
        {entries.map(([title, Icon, open]) => (
          <Touch key={title} onPress={open} style={[s.flex1, s.center, styles.entry, isTop && styles.small]}>
            <Icon size={isTop ? 18 : 26} color={s.colorW} strokeWidth={1.8} />
            <Text maxFontSizeMultiplier={1} style={[isTop ? s.fs_11 : s.fs_13, s.fw_m, s.c_w]}>
              {title}
            </Text>
          </Touch>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: {paddingHorizontal: 6, paddingBottom: 8},
  entry: {height: 60, gap: 5},
  small: {height: 46, gap: 3},
  pinned: {position: 'absolute', left: 0, right: 0, top: 0, paddingTop: s.StatusBarHeight, paddingBottom: 0, zIndex: 9},
});
