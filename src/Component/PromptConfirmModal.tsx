/*
 * Wraps `CommonAlertModal` for prompts in which only agreement has a consequence. The owner holds
 * it by ref, may change texts and listener through the chainable setters, and then calls `_show`.
 * The alert's answer comes back there, and a refusal runs nothing.
 */
import {BellRing} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import * as s from '../style';
import {CommonAlertModal} from './CommonAlertModal';
import {Living} from './Living';

interface Props {
  title?: string;
  okText?: string;
  cancelText?: string;
  /** A bell above the message, for the prompts about notifications. */
  isShowTopIcon?: boolean;
  isShowBottomClose?: boolean;
  isHideCancelBottom?: boolean;
}

/** Explains why the app asks for something, and goes on with OK only. */
export class PromptConfirmModal extends Living<Props> {
  private alert = createRef<CommonAlertModal>();
  /**
   * Stays for later showings until it is replaced. It is looked up when OK is pressed, so one set
   * while the prompt is open still counts.
   */
  private onOk?: () => void;

  /** `ok` counts for this showing; without it the listener set before runs. */
  _show = (content?: ReactNode, ok?: () => void): void =>
    this.alert.current?._show(content, confirmed => confirmed && (ok ?? this.onOk)?.());
  _hide = (): void => this.alert.current?._hide();

  /**
   * Goes straight to the alert and leaves the props of this component as they are.
   */
  _setTitle = (title?: string) => this.tell(alert => alert._setTitle(title));
  _setOkText = (text?: string) => this.tell(alert => alert._setOkText(text));
  _setCancelText = (text?: string) => this.tell(alert => alert._setCancelText(text));
  _setOkClickListener = (onOk?: () => void) => {
    this.onOk = onOk;
    return this;
  };

  /**
   * Without a mounted alert the change is dropped, not kept for later; the chain goes on either
   * way.
   */
  private tell(change: (alert: CommonAlertModal) => void): this {
    if (this.alert.current) change(this.alert.current);
    return this;
  }

  render() {
    const {title = '', okText, cancelText, isShowTopIcon, isShowBottomClose, isHideCancelBottom} = this.props;
    // Has to be in the form #rrggbb, since the bell's background appends 1A as its opacity, 26 of
    // 255 or about a tenth.
    const {color} = this.theme;
    return (
      <CommonAlertModal
        ref={this.alert}
        title={title}
        okText={okText}
        cancelText={cancelText}
        hideCancel={isHideCancelBottom}
        showBottomClose={isShowBottomClose}
        top={
          isShowTopIcon && (
            <View style={[styles.icon, {backgroundColor: `${color}1A`}]}>
              <BellRing size={32} color={color} />
            </View>
          )
        }
      />
    );
  }
}

const styles = StyleSheet.create({
  icon: {...s.center, alignSelf: 'center', width: 72, height: 72, borderRadius: 36, marginBottom: 16},
});
