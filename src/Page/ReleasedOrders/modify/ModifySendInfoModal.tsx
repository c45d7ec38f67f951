/*
 * Asks for the orderer's name and phone in a dialog and hands both to a callback. `_show` fills
 * the fields from the orderer it is given and keeps the callback for later. Typing changes only
 * this component's own state, so the caller learns of new values only when the confirm button is
 * pressed and the phone passes its check.
 */
import {createRef} from 'react';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {TextRow} from '../../../Component/forms';
import {Living} from '../../../Component/Living';
import {toast} from '../../../host/toast';
import {testMobile} from '../../../util';
import type {OrderForm} from './orderForm';

type Orderer = OrderForm['orderer'];

/** Who has ordered the flowers. Closing it drops what was typed. */
export class ModifySendInfoModal extends Living<object, Orderer> {
  state: Orderer = {send_name: '', send_mobile: ''};
  private alert = createRef<CommonAlertModal>();
  private done: (orderer: Orderer) => void = () => {};

  _show = (orderer: Orderer, done: (orderer: Orderer) => void): void => {
    this.done = done;
    this.setState(orderer);
    this.alert.current?._show();
  };

  /**
   * An empty phone passes, since only a filled one is put to `testMobile`. The toast belongs to
   * the check itself, so leaving the field and confirming both report a bad number.
   */
  private isFine = () => {
    const {send_mobile} = this.state;
    const fine = !send_mobile || testMobile(send_mobile);
    if (!fine) toast('请输入正确的订货人电话');
    return fine;
  };
  private ok = () => {
    if (!this.isFine()) return;
    this.alert.current?._hide();
    this.done(this.state);
  };

  render() {
    const {send_name, send_mobile} = this.state;
    return (
      <CommonAlertModal ref={this.alert} title="订货人信息" hideCancel showTopRightClose isNotHide okCallback={this.ok}>
        <TextRow
          label="订货人姓名："
          placeholder="请输入订货人姓名"
          maxLength={10}
          clearButtonMode="while-editing"
          value={send_name}
          onChange={text => this.setState({send_name: text})}
        />
        <TextRow
          label="订货人电话："
          placeholder="请输入订货人电话"
          maxLength={11}
          kind="number"
          value={send_mobile}
          onChange={text => this.setState({send_mobile: text})}
          onBlur={this.isFine}
        />
      </CommonAlertModal>
    );
  }
}
