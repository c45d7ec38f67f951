/*
 * Shows a wholesaler's goods as two pages, one for each kind, switched from the middle of the nav
 * bar or in the pager. currentType is an index into kinds, and the refs, titles and rendered pages
 * all go by that same index. The listing itself is left to HcSGoodsKindPage, which is told through
 * its ref when to read again.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {TabPages} from '../../../../Component/TabPages';
import {Touch} from '../../../../Component/Touch';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {CategoryType} from '../records';
import type {GoodsRoutes} from '../routes';
import {HcSGoodsKindPage} from './HcSGoodsKindPage';

/**
 * The order here is the order of the tabs, and index 0 is shown first. Names serve as keys in the
 * nav bar, so they must differ.
 */
const kinds = [
  {name: '花材', type: CategoryType.Flowers},
  {name: '耗材', type: CategoryType.Packing},
];
/**
 * Must equal the number of state tabs in HcSGoodsKindPage, or a route could not open the last of
 * them.
 */
const TABS = 5;

/** All that a wholesaler sells: flowers and consumables beside each other. */
export default class HcSGoodsManagePage extends Page<GoodsRoutes['HcSGoodsManagePage'], {currentType: number}> {
  state = {currentType: 0};
  /**
   * A ref stays null until its kind is mounted, hence the optional calls on it.
   */
  private pages = kinds.map(() => createRef<HcSGoodsKindPage>());

  componentDidMount() {
    this.keepFresh(this.refresh);
  }
  /**
   * Looks up currentType when it runs, so the one function given to keepFresh and to the add page
   * reaches whichever kind is open by then.
   */
  private refresh = () => this.pages[this.state.currentType]?.current?._refresh();

  /**
   * The nav bar and the pager both report here; a report of the kind already shown ends at once
   * and reads nothing.
   */
  private turn = (currentType: number) => {
    if (currentType === this.state.currentType) return;
    this.setState({currentType});
    // A page that was shown before reads its goods again.
    this.pages[currentType]?.current?._refresh();
  };

  private add = () =>
    PushToPage('HcSSelectGoodsPage', {type: kinds[this.state.currentType]?.type, callback: this.refresh});

  private renderPage = (index: number) => {
    // A missing parameter becomes NaN, which fails both comparisons and opens the first tab. "3"
    // gives 3 and 2.7 gives 2, while -1 and 5 give 0. The kind page uses the result for its first
    // state only.
    const atIndex = Math.floor(Number(this.params.atIndex));
    return (
      <HcSGoodsKindPage
        ref={this.pages[index]}
        type={kinds[index]?.type ?? CategoryType.Flowers}
        atIndex={atIndex > 0 && atIndex < TABS ? atIndex : 0}
      />
    );
  };
  private renderKinds = () => (
    <View accessibilityRole="tablist" style={s.flexRow}>
      {kinds.map(({name}, index) => {
        const isShown = index === this.state.currentType;
        return (
          <Touch key={name} role="tab" selected={isShown} quick onPress={() => this.turn(index)} style={styles.kind}>
            <Text style={[s.fs_16, isShown ? [s.fw_b, this.theme.c_t] : s.c_3]}>{name}</Text>
            {isShown && <View style={[styles.mark, {backgroundColor: this.theme.color}]} />}
          </Touch>
        );
      })}
    </View>
  );

  render() {
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar
          centerContent={this.renderKinds}
          lineColor={s.colorClear}
          showRightTouch
          rightText="+新增商品"
          rightColor={this.theme.color}
          rightAction={this.add}
        />
        <TabPages
          titles={kinds.map(({name}) => name)}
          index={this.state.currentType}
          onChange={this.turn}
          bar={null}
          isFixed
          lazy
          renderPage={this.renderPage}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  kind: {...s.center, height: 44, paddingHorizontal: 12},
  mark: {position: 'absolute', bottom: 5, width: 16, height: 3, borderRadius: 2},
});
