/*
 * Asks a question in a modal card that its owner opens through `_show` and can close through
 * `_hide`. The texts and callbacks live in the state, where the buttons look them up when pressed,
 * so one mounted modal serves many questions in turn.
 */
import {Component, createRef} from 'react';
import {StyleSheet, Text} from 'react-native';
import * as s from '../style';
import {ModalCard} from './ModalCard';
import {SplitButtons} from './SplitButtons';

interface ConfirmModalOptions {
  title?: string;
  desc?: string;
  okText?: string;
  cancelText?: string;
  isHideCancel?: boolean;
  /** OK leaves the question open. */
  clickOkIsShow?: boolean;
  callback?: () => void;
  cancelCallback?: () => void;
}

/** The academy's question that is given everything anew at each showing. */
export class ConfirmModal extends Component<object, ConfirmModalOptions> {
  state: ConfirmModalOptions = {};
  private frame = createRef<ModalCard>();

  _show = (options: ConfirmModalOptions = {}): void => {
    const none = {title: '', desc: '', okText: '', cancelText: '', isHideCancel: false, clickOkIsShow: false};
    // `setState` merges, so every field is reset before `options` is spread over it. Otherwise a
    // question without a callback would run the one left from the question before.
    this.setState({...none, callback: undefined, cancelCallback: undefined, ...options});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  /**
   * With `clickOkIsShow` the callback runs at once and the card stays until `_hide` is called;
   * otherwise the callback is handed to the card's `hide`.
   */
  private ok = () => {
    const {clickOkIsShow, callback} = this.state;
    if (clickOkIsShow) callback?.();
    else this.frame.current?.hide(callback);
  };
  private cancel = () => this.frame.current?.hide(this.state.cancelCallback);

  render() {
    // An empty button text counts as absent: the '' set by `_show` gives way to the default word
    // through `||`, which `??` would not do.
    const {title, desc, okText, cancelText, isHideCancel} = this.state;
    return (
      <ModalCard ref={this.frame} dim={0.5} style={{paddingTop: 24}}>
        {!!title && (
          <Text style={[styles.text, s.fs_18, s.fw_m, s.c_3, {lineHeight: 26, marginBottom: 10}]}>{title}</Text>
        )}
        <Text style={[styles.text, s.fs_14, s.c_6, {lineHeight: 20, marginBottom: 24}]}>{desc}</Text>
        <SplitButtons
          cancelText={cancelText || '取消'}
          onCancel={isHideCancel ? undefined : this.cancel}
          okText={okText || '确定'}
          okStyle={{color: s.hyColor}}
          onOk={this.ok}
        />
      </ModalCard>
    );
  }
}

const styles = StyleSheet.create({text: {...s.ta_c, paddingHorizontal: 20}});
