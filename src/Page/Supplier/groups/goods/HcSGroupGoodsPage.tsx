/*
 * Shows the goods library as a list to choose from and hands the chosen goods back to the page
 * that opened it. Goods already in the group-buy count as chosen from the start and cannot be
 * toggled here; newly chosen ones live in the state until the bottom button is pressed. New terms
 * for goods already in the group-buy go to the opener at once through `edited`, while those for
 * newly chosen ones travel with them at the end.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {BottomActionBar} from '../../../../Component/BottomActionBar';
import {NavBar} from '../../../../Component/NavBar';
import Page from '../../../../Component/Page';
import {toast} from '../../../../host/toast';
import * as s from '../../../../style';
import {recordsIn} from '../../../../util';
import {GoodsLibrary, isAmong} from '../../goods/library/GoodsLibrary';
import {type HcGoodsSku, kindOf} from '../../goods/records';
import type {HcsGroupGoods} from '../records';
import type {GroupsRoutes} from '../routes';
import {HcSGroupGoodsEditModal} from './HcSGroupGoodsEditModal';
import {HcSGroupGoodsItem} from './HcSGroupGoodsItem';

/** Picks goods for a group-buy, and sets what they cost there. */
export default class HcSGroupGoodsPage extends Page<GroupsRoutes['HcSGroupGoodsPage'], {chosen: HcsGroupGoods[]}> {
  state = {chosen: [] as HcsGroupGoods[]};
  private library = createRef<GoodsLibrary>();
  /** In the group-buy already. */
  private known = recordsIn(this.given('selectGoods')).map(({goods_id = ''}) => goods_id);

  /**
   * Filters the goods out first and compares lengths: a shorter list means they were chosen and
   * are now dropped, an equal one means they are new and go to the end. The order of tapping is
   * therefore the order handed back.
   */
  private toggle = (sku: HcGoodsSku) => {
    if (isAmong(this.known, sku)) return toast('该商品已添加');
    this.setState(({chosen}) => {
      const others = chosen.filter(({goods_id = ''}) => !isAmong([goods_id], sku));
      return {chosen: others.length < chosen.length ? others : [...chosen, sku]};
    });
  };
  private edit = async (sku: HcGoodsSku) => {
    const terms = await this.dialog(HcSGroupGoodsEditModal, {goods: sku});
    // A dialog left without an answer changes nothing.
    if (!terms) return;
    if (isAmong(this.known, sku)) this.call('edited', {...sku, ...terms});
    this.setState(({chosen}) => ({
      chosen: chosen.map(each => (each.goods_id === sku.goods_id ? {...each, ...terms} : each)),
    }));
    // The rows come from the library's own records, so it is asked to read them again.
    void this.library.current?.refresh();
  };
  private add = () => {
    const {chosen} = this.state;
    if (!chosen.length) return toast('请选择商品');
    this.finish({give: [chosen]});
  };

  private drawRow = (sku: HcGoodsSku, {isSelect}: {isSelect: boolean}) => (
    <HcSGroupGoodsItem
      data={sku}
      isSelect={isSelect}
      select={() => this.toggle(sku)}
      edit={() => void this.edit(sku)}
    />
  );

  render() {
    const {chosen} = this.state;
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <NavBar title="商品库" lineColor={s.colorClear} />
        <GoodsLibrary
          ref={this.library}
          type={kindOf(this.params.goods_type)}
          chosen={[...this.known, ...chosen.map(({goods_id = ''}) => goods_id)]}
          renderRow={this.drawRow}
        />
        <BottomActionBar
          data={[{name: chosen.length ? `确定添加(${chosen.length})` : '确定添加', callback: this.add}]}
        />
      </View>
    );
  }
}
