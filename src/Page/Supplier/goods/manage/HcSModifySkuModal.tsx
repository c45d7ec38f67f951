/*
 * Changes either the price or the stock of one spec in a small dialog. _show puts a copy of the
 * spec in the state and settles which field is meant, typing replaces that field in the copy, and
 * save sends it. The row in the list is not touched; it changes when the list is read again
 * through callback.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {Acting} from '../../../../Component/Acting';
import {CommonAlertModal} from '../../../../Component/CommonAlertModal';
import {NumberBox} from '../../../../Component/forms';
import * as s from '../../../../style';
import type {HcGoodsSku} from '../records';
import {changedSku, pricing, stocking} from '../spec/operations';
import {InputType} from '../spec/sku';

interface State {
  /**
   * A copy, in which the field being edited holds the text as typed.
   */
  sku: HcGoodsSku;
  isStock: boolean;
}

/** The price or the stock of one spec, changed on the spot. */
export class HcSModifySkuModal extends Acting<{callback: () => unknown}, State> {
  state: State = {sku: {}, isStock: false};
  private modal = createRef<CommonAlertModal>();

  _show = (sku: HcGoodsSku, type: InputType): void => {
    const isStock = type === InputType.Stock;
    // Worked out from the argument, because the getter of the same name reads isStock from the
    // state, which is not set yet. A stock of 0 or none gives an empty box, while 12 stays 12.
    const field = isStock ? 'stock' : 'goods_amount';
    // The field begins empty rather than with a zero to delete.
    this.setState({sku: {...sku, [field]: Number(sku[field]) ? sku[field] : ''}, isStock});
    this.modal.current?._show();
  };
  _hide = (): void => this.modal.current?._hide();

  private get field() {
    return this.state.isStock ? 'stock' : 'goods_amount';
  }

  private save = async () => {
    const {sku, isStock} = this.state;
    const {goods_id = '', goods_amount, stock} = sku;
    const reload = this.props.callback;
    // Sends the id and the one changed value. A new price thus carries no stock along, which may
    // have dropped since the row was read.
    const {outcome} = await (isStock
      ? this.write({...stocking(changedSku(goods_id, {stock})), reload})
      : this.write({...pricing(changedSku(goods_id, {goods_amount})), reload}));
    // Closes also when no answer came: the list is read again and shows the result.
    if (outcome === 'done' || outcome === 'silent') this._hide();
  };

  /**
   * isNotHide leaves closing to save, so after any other outcome the dialog stays open with what
   * was typed.
   */
  render() {
    const {sku, isStock} = this.state;
    const {field} = this;
    const label = isStock ? '库存：' : '零售价：';
    return (
      <CommonAlertModal ref={this.modal} title={isStock ? '改库存' : '改价'} isNotHide okCallback={this.save}>
        <View style={[s.flexRow, s.aCenter, s.gap_8]}>
          <Text style={[s.fs_15, s.c_3]}>{label}</Text>
          <NumberBox
            label={label}
            kind={isStock ? 'number' : 'price'}
            maxLength={6}
            clearButtonMode="while-editing"
            selectTextOnFocus
            value={sku[field]}
            onChange={text => this.setState({sku: {...sku, [field]: text}})}
            style={s.flex1}
          />
        </View>
      </CommonAlertModal>
    );
  }
}
