/*
 * Shows the late-order card in a modal and turns a tapped section into navigation. `_show` stores
 * the callback and the data before it opens the frame, and `closed` runs the callback once the
 * frame is gone. A choice hides the frame first and then acts on the route that is on top at that
 * moment. A list that is already open gets an event; otherwise its page is pushed.
 */
import {createRef} from 'react';
import {BottomClose} from '../../Component/CommonAlertModal';
import {Living} from '../../Component/Living';
import {ModalCard} from '../../Component/ModalCard';
import {
  EventName_CloseVideo,
  EventName_ToInvoiceStatusList,
  EventName_ToReceiveStatusList,
  emit,
} from '../../host/events';
import {PushToPage, topRoute} from '../../navigation';
import {auto_invoice_service_url, PushToNewZinquo} from '../../webProjects';
import {OrderOutTimeCard, type OrderOutTimeData, type OrderOutTimeTarget} from './OrderOutTimeCard';

/**
 * Takes no arguments, so it can be handed directly to a timer, both here and in OrderOutTimePage.
 */
export const openAutoInvoice = () => void PushToNewZinquo({goPath: auto_invoice_service_url, isMustLogin: 1});

/** The reminder of late orders, above whatever the shop is doing. */
export class OrderOutTimeModal extends Living<object, {data: OrderOutTimeData}> {
  state = {data: {}};
  private frame = createRef<ModalCard>();
  private callback?: () => void;

  /** `callback` runs when the reminder is gone, whichever way. */
  _show = (data: OrderOutTimeData, callback?: () => void): void => {
    // Assigned even when it is missing, so a callback left from an earlier showing cannot run for
    // this one.
    this.callback = callback;
    this.setState({data});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();
  /** Without a word to whoever showed it. */
  close = (): void => {
    // Must be cleared before hiding, because `closed` would otherwise still find the callback and
    // run it.
    this.callback = undefined;
    this._hide();
  };

  /**
   * The field is emptied before the call, so the callback runs at most once. If it shows the
   * reminder again, the new callback it stores is not wiped afterwards.
   */
  private closed = () => {
    const {callback} = this;
    this.callback = undefined;
    callback?.();
  };

  private go = (target: OrderOutTimeTarget) =>
    this.frame.current?.hide(() => {
      const top = topRoute()?.name;
      if (target === 'autoInvoice') this.after(0.5, openAutoInvoice);
      else if (target === 'invoices') {
        // The page is already in front, so it is told to switch its list instead of being pushed a
        // second time.
        if (top === 'OrderInvoiceManagePage') return emit(EventName_ToInvoiceStatusList, 0);
        // The video is told to close before the invoice page is pushed; there is no return here,
        // so both happen.
        if (top === 'SaaSVideoPlayerPage') emit(EventName_CloseVideo);
        PushToPage('OrderInvoiceManagePage');
      } else if (top === 'OrderListMainPage') emit(EventName_ToReceiveStatusList, target);
      else PushToPage('OrderListMainPage', {page: target});
    });

  render() {
    return (
      <ModalCard ref={this.frame} onClosed={this.closed} below={<BottomClose onPress={this._hide} />}>
        <OrderOutTimeCard data={this.state.data} go={this.go} />
      </ModalCard>
    );
  }
}
