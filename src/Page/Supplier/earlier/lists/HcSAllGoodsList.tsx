import {createRef} from 'react';
import {Text, View} from 'react-native';
import {CommonAlertModal} from '../../../../Component/CommonAlertModal';
import {NumberBox} from '../../../../Component/forms';
import {PushToPage} from '../../../../navigation';
import * as s from '../../../../style';
import {amountText} from '../../amountText';
import {type HcGoodsSku, HcGoodsStatus} from '../../goods/records';
import {changedSku, OpType, opWords, pricing, shelving} from '../../goods/spec/operations';
import {HcSSaleStatus, optionsButs, type SaleOperation} from './buttons';
import {GoodsRows} from './GoodsRows';

/** Goods on sale, or taken off. */
export class HcSAllGoodsList extends GoodsRows<SaleOperation> {
  private prices = createRef<CommonAlertModal>();
  private priced: HcGoodsSku = {};
  private nowPrice = '';

  protected stateOf = (status: string) =>
    status === HcSSaleStatus.NoSaling ? HcGoodsStatus.WaitList : HcGoodsStatus.HadList;
  protected buttons = (status: string) => optionsButs.filter(({showStatus}) => !showStatus || showStatus === status);

  private changed = () => {
    this.props.moved?.();
    return this.reload();
  };
  _showUpGoodsPop = ({goods_id = ''}: HcGoodsSku) => {
    const type = this.props.status === HcSSaleStatus.NoSaling ? OpType.ShelfGoods : OpType.RemoveGoods;
    void this.write({
      ...shelving(type, [goods_id]),
      question: `确认${opWords[type]}该商品吗？`,
      reload: this.changed,
    });
  };
  _showSetPrice = (sku: HcGoodsSku) => {
    this.priced = sku;
    this.setPrice(String(sku.goods_amount ?? ''));
    this.prices.current?._show();
  };
  private setPrice = (text: string) => {
    this.nowPrice = amountText(text);
    this.forceUpdate();
  };
  private savePrice = async () => {
    const {goods_id = ''} = this.priced;
    const {outcome} = await this.write({
      ...pricing(changedSku(goods_id, {goods_amount: this.nowPrice})),
      reload: this.reload,
    });
    // Closes also when no answer came: the list is read again and shows the result.
    if (outcome === 'done' || outcome === 'silent') this.prices.current?._hide();
  };
  _gotoEditFast = (sku: HcGoodsSku) =>
    PushToPage('HcSFastEditGoodsPage', {
      item: {...sku, goods_weight: sku.weight},
      callback: this.changed,
    });
  protected operations = {
    _showUpGoodsPop: this._showUpGoodsPop,
    _showSetPrice: this._showSetPrice,
    _gotoEditFast: this._gotoEditFast,
  };

  protected modals() {
    return (
      <CommonAlertModal ref={this.prices} title="调价" okText="确定" isNotHide okCallback={this.savePrice}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text style={[s.fs_15, s.c_3]}>原价：</Text>
          <NumberBox label="原价：" value={this.nowPrice} onChange={this.setPrice} selectTextOnFocus style={s.flex1} />
        </View>
      </CommonAlertModal>
    );
  }
}
