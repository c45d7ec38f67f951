import {BellRing} from 'lucide-react-native';
import {Component, createRef, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import * as s from '../style';
import {CommonAlertModal} from './CommonAlertModal';

/** Colours of the prompt: the platform's own, or the green of academy and mall. */
export const confirmModalType = {DEFAULT: 'DEFAULT', HC_GREEN: 'HC_GREEN'} as const;
export type confirmModalType = (typeof confirmModalType)[keyof typeof confirmModalType];

interface Props {
  title?: string;
  okText?: string;
  cancelText?: string;
  /** A bell above the message, for the prompts about notifications. */
  isShowTopIcon?: boolean;
  isShowBottomClose?: boolean;
  isHideCancelBottom?: boolean;
  modalType?: confirmModalType;
}

/** Explains why the app asks for something, and goes on with OK only. */
export class PromptConfirmModal extends Component<Props> {
  private alert = createRef<CommonAlertModal>();
  private onOk?: () => void;

  /** `ok` counts for this showing; without it the listener set before runs. */
  _show = (content?: ReactNode, ok?: () => void): void =>
    this.alert.current?._show(content, confirmed => confirmed && (ok ?? this.onOk)?.());
  _hide = (): void => this.alert.current?._hide();

  _setTitle = (title?: string) => this.tell(alert => alert._setTitle(title));
  _setOkText = (text?: string) => this.tell(alert => alert._setOkText(text));
  _setCancelText = (text?: string) => this.tell(alert => alert._setCancelText(text));
  _setOkClickListener = (onOk?: () => void) => {
    this.onOk = onOk;
    return this;
  };

  private tell(change: (alert: CommonAlertModal) => void): this {
    if (this.alert.current) change(this.alert.current);
    return this;
  }

  render() {
    const {
      title = '',
      okText,
      cancelText,
      isShowTopIcon,
      isShowBottomClose,
      isHideCancelBottom,
      modalType,
    } = this.props;
    const green = modalType === confirmModalType.HC_GREEN;
    return (
      <CommonAlertModal
        ref={this.alert}
        title={title}
        okText={okText}
        cancelText={cancelText}
        hideCancel={isHideCancelBottom}
        showBottomClose={isShowBottomClose}
        okTextColors={green ? [s.hyColor, s.hyStyleColor] : s.themeColors}
        top={
          isShowTopIcon && (
            <View style={[styles.icon, {backgroundColor: green ? '#E5F7F3' : '#FFECEC'}]}>
              <BellRing size={32} color={green ? s.hyColor : s.colorTheme} />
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
