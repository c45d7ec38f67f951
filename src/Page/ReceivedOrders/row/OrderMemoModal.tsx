/*
 * Edits the memo of one order at a time in a sheet. `show` fills the state from the order, the
 * save writes it to the server, and only a successful write closes the sheet and reports the new
 * memo.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {Acting} from '../../../Component/Acting';
import {Button} from '../../../Component/Button';
import {CountedText} from '../../../Component/forms';
import {SheetModal} from '../../../Component/SheetModal';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import type {ReceivedOrder} from '../records';

interface Props {
  callback: (order_id: string, memo: string) => void;
}

/** The shop's own note on an order; nobody else reads it. */
export class OrderMemoModal extends Acting<Props, {order_id: string; before: string; memo: string}> {
  state = {order_id: '', before: '', memo: ''};
  private sheet = createRef<SheetModal>();

  /**
   * `before` and `memo` start out equal, so closing asks for confirmation only once the text
   * differs from what was there.
   */
  show = ({order_id, seller_remark = ''}: ReceivedOrder): void => {
    this.setState({order_id, before: seller_remark, memo: seller_remark});
    this.sheet.current?.show();
  };

  private _saveRemark = () => {
    // Both values are taken at the press, so what is reported afterwards is what was sent, even if
    // the text changes while the request runs.
    const {order_id, memo} = this.state;
    if (!memo) return toast('订单备忘信息不能为空');
    void this.write({
      path: 'order_order_remark',
      params: {order_id, seller_remark: memo},
      says: () => '操作成功',
      fails: '操作失败，请稍后再试',
      // The callback is handed to `hide` rather than called beside it, which leaves its timing to
      // the sheet.
      done: () => this.sheet.current?.hide(() => this.props.callback(order_id, memo)),
    });
  };

  render() {
    const {before, memo} = this.state;
    return (
      <SheetModal ref={this.sheet} title="订单备忘" asksFirst={memo !== before}>
        <View style={s.ph_16}>
          <CountedText
            autoFocus
            value={memo}
            onChange={memo => this.setState({memo})}
            max={150}
            placeholder="请填写订单备忘信息"
          />
          <Button text="确定" onPress={this._saveRemark} />
        </View>
      </SheetModal>
    );
  }
}
