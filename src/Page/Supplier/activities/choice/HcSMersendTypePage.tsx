/*
 * Lets a supplier gather goods for an activity from several categories and hands them on to the
 * screen where prices are set. Choosing a category asks the server for its goods, a dialog ticks
 * some, and the result replaces that category's part of `choice`. The details sheet and the next
 * screen both change the same `choice` through `_updateGoodsSpecList`, so the count in the foot
 * and the marks in the tree stay right. The helpers for `choice` return new arrays and never alter
 * the old ones.
 */
import {ChevronUp} from 'lucide-react-native';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../../api/ask';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {TabPages} from '../../../../Component/TabPages';
import {Touch} from '../../../../Component/Touch';
import {toast} from '../../../../host/toast';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {HcSGoodsCategoryList} from '../../categories/HcSGoodsCategoryList';
import {nameTopCategories, topCategories} from '../../categories/topCategories';
import {CategoryType, type HcCategoryNode} from '../../goods/records';
import {isCitySupplier} from '../../supplier';
import type {HcsCateGoods} from '../records';
import type {ActivitiesRoutes} from '../routes';
import {CateGoodsModal} from './CateGoodsModal';
import {allOf, type Chosen, choose, chosenIn, toEnter, without} from './choice';
import {HcSSelectedGoodsModal} from './HcSSelectedGoodsModal';

interface State {
  /**
   * Begins with the built-in `topCategories`, so the tabs can be drawn before `nameTopCategories`
   * delivers its own.
   */
  tabs: HcCategoryNode[];
  index: number;
  /** How often each kind was opened. The count is part of the key, so a kind always begins with its first category. */
  visits: number[];
  /**
   * One record for each category with something chosen; a category whose list becomes empty is
   * dropped.
   */
  choice: Chosen[];
}
/** So many goods of a category are offered. */
const MOST = 30;

/** Which goods take part in an activity, category by category. */
export default class HcSMersendTypePage extends Page<ActivitiesRoutes['HcSMersendTypePage'], State> {
  state: State = {tabs: topCategories, index: 0, visits: [0, 0], choice: []};
  private ids = {active_id: this.params.active_id ?? '', theme_id: this.params.theme_id ?? ''};

  componentDidMount() {
    void nameTopCategories(this, tabs => this.setState({tabs}));
  }

  /**
   * Opening the second tab turns visits [0, 0] into [0, 1]. The tree's key changes with it, so
   * React builds that tree anew, while `choice` lives up here and survives.
   */
  private turn = (index: number) =>
    this.setState(({visits}) => ({index, visits: visits.map((count, at) => count + Number(at === index))}));

  private _changeSelectProduct = ({cate_id}: HcCategoryNode) =>
    this.submit(
      async () => {
        const {ok, data, msg} = await ask('hcs_group_purchase_getCateGoods', {
          ...{page: 1, limit: MOST, cate_id},
          theme_id: this.ids.theme_id,
        });
        if (!ok) return toast(msg || '操作失败');
        // Not awaited on purpose: the submission covers the request alone and must not stay busy
        // for as long as the dialog is open.
        void this.tick(cate_id, recordsIn(data?.data));
      },
      {loading: '', busy: ''},
    );
  private async tick(cateId: HcCategoryNode['cate_id'], goods: HcsCateGoods[]) {
    // Ticks from an earlier visit to this category are handed in, because the dialog's answer
    // replaces them all.
    const chosen = chosenIn(this.state.choice, cateId).map(({goods_id}) => goods_id);
    const list = await this.dialog(CateGoodsModal, {goods, chosen});
    // Cancelling gives `undefined` and changes nothing. An empty list does pass this test, and
    // `choose` then removes the category.
    if (list) this.setState(({choice}) => ({choice: choose(choice, cateId, list)}));
  }

  /** Takes one out of the choice, or all of them. */
  _updateGoodsSpecList = (goods?: HcsCateGoods): void => {
    // Goods without a `goods_id` count as none given and empty the whole choice.
    this.setState(({choice}) => ({choice: goods?.goods_id ? without(choice, goods) : []}));
    if (goods?.goods_id) toast('删除成功');
  };
  private _changeViewDetails = () => {
    // The sheet gets the list as it is now and keeps its own copy while open; each removal comes
    // back through the callback.
    const data = allOf(this.state.choice);
    if (!data.length) return toast('暂无选中商品');
    void this.dialog(HcSSelectedGoodsModal, {data, callback: this._updateGoodsSpecList});
  };
  private _changeNextStep = () => {
    // Adds blank terms to the goods, which have none yet.
    const list = toEnter(this.state.choice);
    if (!list.length) return toast('请选择参加活动的商品');
    PushToPage('HcSActivitySetSelGoodsPage', {
      ...{list, ...this.ids},
      // Called with goods, it takes those out of the choice. Called without, it empties the choice
      // and passes the news on to the screen that opened this one.
      callback: goods => {
        this._updateGoodsSpecList(goods);
        if (!goods) this.call('callback');
      },
    });
  };

  /**
   * Index 0 is the tree of flowers and 1 that of packing. A category is marked as soon as one of
   * its goods is chosen.
   */
  private renderTree = (index: number) => {
    const {choice, visits} = this.state;
    return (
      <HcSGoodsCategoryList
        key={visits[index]}
        type={index ? CategoryType.Packing : CategoryType.Flowers}
        isChosen={({cate_id}) => chosenIn(choice, cate_id).length > 0}
        onChoose={third => void this._changeSelectProduct(third)}
      />
    );
  };
  private renderTop() {
    const {tabs, index} = this.state;
    // Cut to two tabs because `visits` counts two and `renderTree` tells two types apart.
    return (
      <View accessibilityRole="tablist" style={styles.top}>
        {tabs.slice(0, 2).map(({cate_id, cate_name}, at) => {
          // Pressing the open tab does nothing; otherwise its count would rise and the tree would
          // lose its place.
          const isShown = at === index;
          return (
            <Touch
              key={cate_id}
              role="tab"
              selected={isShown}
              quick
              onPress={() => isShown || this.turn(at)}
              style={[s.center, {height: 44}]}
            >
              <Text style={isShown ? [s.fs_15, s.fw_m, s.c_3] : [s.fs_13, s.c_6]}>{cate_name}</Text>
              {isShown && <View style={[styles.mark, {backgroundColor: this.theme.color}]} />}
            </Touch>
          );
        })}
      </View>
    );
  }

  render() {
    const {index, visits, choice} = this.state;
    // Counts goods, not categories: two from one category and one from another make 3.
    const {length} = allOf(choice);
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="选择商品" lineColor={s.colorClear} />
        {isCitySupplier() ? (
          this.renderTree(0)
        ) : (
          <TabPages
            titles={topCategories.map(({cate_name}) => cate_name)}
            index={index}
            onChange={this.turn}
            bar={this.renderTop()}
            lazy
            renderPage={this.renderTree}
            turn={[visits, choice]}
          />
        )}
        <View style={styles.foot}>
          <Touch
            onPress={this._changeViewDetails}
            style={[styles.part, s.between, {backgroundColor: this.theme.color, flex: 2}]}
          >
            <Text style={[s.fs_13, s.c_w, {flexShrink: 1}]}>
              已选商品共<Text style={[s.fs_18, s.fw_b]}> {length} </Text>种
            </Text>
            <View style={[s.flexRow, s.aCenter]}>
              <Text style={[s.fs_12, s.c_w]}>查看明细</Text>
              <ChevronUp size={14} color={s.colorW} />
            </View>
          </Touch>
          <Touch onPress={this._changeNextStep} style={[styles.part, s.jCenter, s.flex1, {backgroundColor: '#FAD98E'}]}>
            <Text style={[s.fs_15, s.fw_m, {color: '#90511B'}]}>下一步</Text>
          </Touch>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  top: {...s.flexRow, ...s.jCenter, ...s.bgc_w, gap: 20},
  mark: {position: 'absolute', bottom: 6, width: 18, height: 2, borderRadius: 1},
  foot: {
    ...s.flexRow,
    marginHorizontal: 20,
    marginTop: 8,
    marginBottom: 12 + s.BottomInset,
    borderRadius: 22,
    overflow: 'hidden',
  },
  part: {...s.flexRow, ...s.aCenter, minHeight: 44, paddingHorizontal: 10},
});
