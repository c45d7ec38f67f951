/*
 * Asks a question on a card with up to two buttons and runs the matching actions once the card is
 * hidden. `_show` stores the message and two functions for this showing, while the `_set…` methods
 * store texts that last and win over the properties. `ok` and `cancel` hide the `ModalCard` behind
 * `frame` first, then run the property's action and after it the function given to `_show`.
 */
import {Component, createRef, type ReactNode} from 'react';
import {type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle} from 'react-native';
import * as s from '../style';
import {ModalCard} from './ModalCard';
import {SplitButtons} from './SplitButtons';

interface Props {
  title?: string;
  /** The message when `_show` is given none. */
  content?: string;
  /** In place of the message. */
  children?: ReactNode;
  okText?: string;
  cancelText?: string;
  /**
   * A hidden button is one whose handler is passed on as undefined.
   */
  isHideCancelBottom?: boolean;
  isHideOkBottom?: boolean;
  /** Run on every tap, before the functions given to `_show`. */
  okAction?: () => void;
  cancelAction?: () => void;
  /** Run by `_btnOnPress`. */
  callback?: () => void;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  contentStyle?: StyleProp<TextStyle>;
  okTextStyle?: StyleProp<TextStyle>;
  cancelTextStyle?: StyleProp<TextStyle>;
}

interface State {
  /** Of this showing. */
  message?: string;
  title?: string;
  content?: string;
  okText?: string;
  cancelText?: string;
}

/** The academy's question with two plain buttons. What is asked first stays until it is answered. */
export class ConfirmDialog extends Component<Props, State> {
  state: State = {};
  private frame = createRef<ModalCard>();
  private onOk?: () => void;
  private onCancel?: () => void;

  _show = (message?: string, onOk?: () => void, onCancel?: () => void): void => {
    // A second call would replace the functions of the question on show, and its answer would go
    // to the wrong caller. The second question is dropped: its functions are never called.
    if (this.frame.current?.isShown) return;
    this.onOk = onOk;
    this.onCancel = onCancel;
    this.setState({message});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  // What is set here stays for later showings; an empty value lets the property count again.
  _setTitle = (title?: string) => this.change({title});
  /**
   * A second name for the same function. Fields are set in order, so this must stand below
   * `_setTitle`.
   */
  setTitle = this._setTitle;
  _setContent = (content?: string) => this.change({content});
  _setOkText = (okText?: string) => this.change({okText});
  _setCancelText = (cancelText?: string) => this.change({cancelText});

  /**
   * Returns the dialog, so that setters can be chained and end with `_show`.
   */
  private change(state: State): this {
    this.setState(state);
    return this;
  }

  /** For buttons among the children. */
  _btnOnPress = (): void => this.frame.current?.hide(() => this.props.callback?.());

  private ok = () => {
    // Read before the hiding, so that a `_show` made by `okAction` cannot put another question's
    // function in its place.
    const {onOk} = this;
    this.frame.current?.hide(() => {
      this.props.okAction?.();
      onOk?.();
    });
  };
  private cancel = () => {
    const {onCancel} = this;
    this.frame.current?.hide(() => {
      this.props.cancelAction?.();
      onCancel?.();
    });
  };

  render() {
    const {props, state} = this;
    // Unlike the buttons, the title has no default: with neither text, its line is left out. For
    // the message, the one given to `_show` goes first, then the one set by `_setContent`, then
    // the property.
    const title = state.title || props.title;
    return (
      <ModalCard ref={this.frame} dim={0.5} style={props.style}>
        {!!title && <Text style={[styles.title, props.titleStyle]}>{title}</Text>}
        <View style={styles.body}>
          {props.children ?? (
            <Text style={[styles.message, props.contentStyle]}>
              {state.message || state.content || props.content || ''}
            </Text>
          )}
        </View>
        <SplitButtons
          cancelText={state.cancelText || props.cancelText || '取消'}
          cancelStyle={props.cancelTextStyle}
          onCancel={props.isHideCancelBottom ? undefined : this.cancel}
          okText={state.okText || props.okText || '确定'}
          okStyle={[{color: s.hyStyleColor}, props.okTextStyle]}
          onOk={props.isHideOkBottom ? undefined : this.ok}
        />
      </ModalCard>
    );
  }
}

/**
 * The least height of the message is one line, so the card keeps its shape when there is no text.
 */
const styles = StyleSheet.create({
  title: {...s.c_3, ...s.fw_m, ...s.ta_c, fontSize: 20, lineHeight: 28, marginTop: 24, paddingHorizontal: 20},
  body: {paddingHorizontal: 20, paddingVertical: 22},
  message: {...s.c_6, ...s.ta_c, fontSize: 15, lineHeight: 26, minHeight: 26},
});
