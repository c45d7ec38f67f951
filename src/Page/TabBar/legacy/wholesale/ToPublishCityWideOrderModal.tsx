/*
 * Keeps the caller's action while a prompt asks, and runs it only on confirmation.
 */
import {Component, createRef} from 'react';
import {StoreModePrompt} from '../../publish/StoreModePrompt';

/** Asks before the app goes over to the wholesaler's side to sell there. */
export class ToPublishCityWideOrderModal extends Component {
  private prompt = createRef<StoreModePrompt>();
  private onConfirm?: () => void;

  _show = (onConfirm: () => void) => {
    this.onConfirm = onConfirm;
    this.prompt.current?._show();
  };
  _hide = () => this.prompt.current?._hide();

  /**
   * Hides the prompt before running the action, which may change all tabs. The action stays stored
   * until the next _show replaces it.
   */
  private confirm = () => {
    this._hide();
    this.onConfirm?.();
  };

  render() {
    return (
      <StoreModePrompt
        ref={this.prompt}
        content={'是否跳转到批发商身份\n去发布售卖的商品'}
        isShowCancelTouch
        sureText="确定"
        sureBack={this.confirm}
      />
    );
  }
}
