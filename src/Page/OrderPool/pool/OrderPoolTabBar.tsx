/*
 * Draws the strip of tabs over the pool and the numbers beside their titles. The owner decides
 * through `activeTab` which tab is chosen; a press only reports the index through `goToPage`. The
 * counts come in by event instead of props and replace the former set as a whole, so a key the
 * event leaves out loses its number. `poolTabs` ties the two together: its order gives the indexes
 * used here and by the owner, and the drawing counts on exactly three entries.
 */
import {Image, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';
import {OrderPageType} from '../codes';
import {EventName_WaitOrderList_AssignNum, type PoolTabCounts} from '../events';

/** The pool's pages in their order. */
export const poolTabs = [
  {title: '抢单池', type: OrderPageType.Normal, count: undefined},
  {title: '我的报价', type: OrderPageType.OfferPrice, count: 'risePrice_count'},
  {title: '指定单', type: OrderPageType.MyAssign, count: 'point_count'},
] as const;

interface Props {
  activeTab: number;
  goToPage: (index: number) => void;
}
type State = {counts: PoolTabCounts};

/**
 * Whatever does not parse to a number counts as 0 and shows nothing, as does any count while
 * `AppLoginInfo` is unset. 7 gives "(7)", 99 gives "(99)" and 100 gives "(99+)".
 */
const countText = (count: string | number | undefined) => {
  const number = AppLoginInfo ? Number(count) || 0 : 0;
  return number > 99 ? '(99+)' : number > 0 ? `(${number})` : '';
};

/** The tabs of the pool, with what waits behind them. The chosen one rises white out of the bar. */
export class OrderPoolTabBar extends Living<Props, State> {
  state: State = {counts: {}};

  componentDidMount() {
    // The copy is a new object for each event, which `shouldComponentUpdate` needs because it
    // compares `counts` by identity.
    this.listen(EventName_WaitOrderList_AssignNum, counts => this.setState({counts: {...counts}}));
  }
  /**
   * `goToPage` is left out of the comparison: a new callback alone causes no redraw, so the owner
   * should pass a stable one.
   */
  shouldComponentUpdate({activeTab}: Props, {counts}: State) {
    return activeTab !== this.props.activeTab || counts !== this.state.counts;
  }

  /**
   * The outer tabs are 120 wide, so an offset of 121 sets the separator just beyond the one it
   * borders. With the middle tab chosen no two unselected tabs adjoin, and there is none.
   */
  render() {
    const {activeTab, goToPage} = this.props;
    return (
      <View accessibilityRole="tablist" style={[s.flexRow, s.between, styles.bar]}>
        {poolTabs.map(({title, count}, at) => (
          <Tab
            key={title}
            at={at}
            title={title}
            count={count && countText(this.state.counts[count])}
            selected={at === activeTab}
            onPress={() => at !== activeTab && goToPage(at)}
          />
        ))}
        {/* Between two tabs that are both unselected. */}
        {activeTab !== 1 && (
          <View style={[styles.separator, activeTab === 0 ? {right: s._rem(121)} : {left: s._rem(121)}]} />
        )}
      </View>
    );
  }
}

interface TabProps {
  at: number;
  title: string;
  count?: string;
  selected: boolean;
  onPress: () => void;
}
const curve = (side: 'Left' | 'Right') => ({
  uri: imageUrl(`zq_waitReceiveOrderList/WaitReceiveOrderTabBar_${side}.png`),
});

/**
 * A curve is 36 wide and set at -34, so it overlaps its own tab by 2 and covers 34 of the
 * neighbour. The first tab has none on its left and the last none on its right; there the gradient
 * is rounded instead.
 */
const Tab = ({at, title, count, selected, onPress}: TabProps) => (
  <Touch
    role="tab"
    selected={selected}
    quick
    onPress={onPress}
    style={[s.center, styles.tab, {width: s._rem(at === 1 ? 100 : 120)}]}
  >
    {selected && (
      <>
        {at > 0 && <Image source={curve('Left')} style={[styles.curve, {left: -34}]} />}
        {at < 2 && <Image source={curve('Right')} style={[styles.curve, {right: -34}]} />}
        <Gradient
          colors={['#FBB3B2', '#F9EAEA', s.colorW, s.colorW, s.colorW]}
          angle={180}
          // Where a curve goes on there is no corner.
          style={[s.fill, {borderTopLeftRadius: at ? 0 : 8, borderTopRightRadius: at < 2 ? 0 : 8}]}
        />
      </>
    )}
    <Text
      numberOfLines={1}
      style={[{fontSize: s._rem(15)}, selected ? [s.fw_b, {color: '#EE0000'}] : [s.fw_m, {color: s.colorW}]]}
    >
      {title}
      <Text style={{fontSize: s._rem(12)}}>{count}</Text>
    </Text>
    <View style={[s.aCenter, {height: 8}]}>
      {selected && (
        <Image
          source={{uri: imageUrl('zq_waitReceiveOrderList/WaitReceiveOrderTabBar_Select.png')}}
          resizeMode="contain"
          style={{width: 21.5, height: 8}}
        />
      )}
    </View>
  </Touch>
);

/**
 * The heights depend on each other: 50 less the padding of 6 leaves the 44 of tab and curve.
 */
const styles = StyleSheet.create({
  bar: {height: 50, paddingTop: 6, overflow: 'hidden'},
  tab: {height: 44, gap: 2},
  curve: {position: 'absolute', top: 0, width: 36, height: 44},
  separator: {position: 'absolute', bottom: 16, width: 1, height: 12, backgroundColor: '#FFFFFF80'},
});
