/*
 * Shows a centred card with an optional picture, title, scrolling message, children and up to two
 * buttons. Properties give the lasting look and actions; `_show` adds a message and a `done` for
 * one showing, and the `_set…` methods put texts into the state, where they win over the
 * properties. The card itself is a `ModalCard` reached through `frame`, which opens, hides and
 * runs what is to follow the hiding. `ok` and `cancel` tell the same listeners in the same order:
 * `done`, the set listener, the property callback, then `answer`.
 */
import {CircleX, X} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import * as s from '../style';
import {Gradient} from './Gradient';
import {Living} from './Living';
import {ModalCard} from './ModalCard';
import {Touch} from './Touch';

type Align = 'left' | 'center';

export interface CommonAlertModalProps {
  /**
   * Left out, it becomes 温馨提示; an empty string shows no title at all.
   */
  title?: string;
  titleTextStyle?: StyleProp<TextStyle>;
  titleColor?: string;
  titleTextAlign?: TextStyle['textAlign'];
  /**
   * 0 counts as not given, here and for `contentFontSize`.
   */
  titleFontSize?: number;
  isHiddenTitle?: boolean;

  /** The message when `_show` is given none. */
  contentText?: ReactNode;
  contentTextStyle?: StyleProp<TextStyle>;
  contentColor?: string;
  contentFontSize?: number;
  contentTextAlign?: Align;
  /** Below the message. */
  children?: ReactNode;

  /**
   * Ignored when `topImageLocalUrl` is given.
   */
  topImageUrl?: string;
  topImageLocalUrl?: ImageSourcePropType;
  topImageStyle?: StyleProp<ImageStyle>;
  /** Above the title, in place of a picture. */
  top?: ReactNode;

  okText?: string;
  okTextStyle?: StyleProp<TextStyle>;
  /** From left to right, the fill of the OK button. */
  okTextColors?: readonly string[];
  /**
   * Runs on each OK, after `done` and the listener set by `_setOkClickListener`.
   */
  okCallback?: () => void;
  cancelText?: string;
  cancelTextStyle?: StyleProp<TextStyle>;
  cancelCallback?: () => void;
  /**
   * The OK button then has the line to itself, and a long text no longer changes the layout.
   */
  hideCancel?: boolean;
  /** No buttons: the children have their own. */
  isHideBottomView?: boolean;
  bottomViewStyle?: StyleProp<ViewStyle>;

  /** OK leaves the alert open; its screen closes it. */
  isNotHide?: boolean;
  isClickEmptyHide?: boolean;
  /**
   * This mark just hides the alert: neither `done` nor `answer` hears of it, so a caller waiting
   * for a yes or no gets none.
   */
  showTopRightClose?: boolean;
  /**
   * Called right after the hiding has begun, without waiting for its end.
   */
  topRightCloseBack?: () => void;
  showBottomClose?: boolean;
  /** After every closing. */
  closeCallBack?: () => void;
  /** Whoever opened it with `this.dialog(CommonAlertModal, {…})` hears true for OK and false for the other button. */
  answer?: (yes: boolean) => void;

  /**
   * Applied last, so it also wins over `borderRadius`.
   */
  container?: StyleProp<ViewStyle>;
  /**
   * 0 is a valid value and gives square corners.
   */
  borderRadius?: number;
  /** The alert belongs to the main tab `tabIndex` and closes by itself when another tab or screen comes up. */
  showLimit?: boolean;
  /**
   * Has no effect without `showLimit`.
   */
  tabIndex?: number;
}

/**
 * What the methods have set. Each field goes before the property of the same purpose, unless it is
 * empty.
 */
interface State {
  content?: ReactNode;
  title?: string;
  okText?: string;
  cancelText?: string;
  align?: Align;
}

/** The app's centred alert: a notice, a question or a small form. Buttons close it first and then run their action. */
export class CommonAlertModal extends Living<CommonAlertModalProps, State> {
  state: State = {};
  private frame = createRef<ModalCard>();
  /**
   * Replaced at each `_show`, also by undefined, so an earlier question's function cannot answer a
   * later one.
   */
  private done?: (confirmed: boolean) => void;
  /**
   * Unlike `done`, the two listeners outlive a showing, until they are set again; setting
   * undefined removes them.
   */
  private onOk?: () => void;
  private onCancel?: () => void;

  /** `done` belongs to this showing only. */
  _show = (content?: ReactNode, done?: (confirmed: boolean) => void): void => {
    this.done = done;
    // Called without a message, this clears the former one, and `contentText` shows again.
    this.setState({content});
    this.frame.current?.show();
  };
  /**
   * `then` runs by way of the frame's hiding. No button action runs here.
   */
  _hide = (then?: () => void): void => this.frame.current?.hide(then);
  _getIsShowing = (): boolean => !!this.frame.current?.isShown;

  // What is set here stays for later showings; an empty value lets the property count again.
  _setTitle = (title?: string) => this.change({title});
  _setOkText = (okText?: string) => this.change({okText});
  _setCancelText = (cancelText?: string) => this.change({cancelText});
  _setContentTextAlign = (align?: Align) => this.change({align});
  /**
   * Kept in a field and not in the state, since it changes nothing on the screen. Like the other
   * setters it returns the alert, so calls can be chained.
   */
  _setOkClickListener = (onOk?: () => void) => {
    this.onOk = onOk;
    return this;
  };
  _setCancelClickListener = (onCancel?: () => void) => {
    this.onCancel = onCancel;
    return this;
  };

  /**
   * setState merges, so setting one text leaves the others as they were.
   */
  private change(state: State): this {
    this.setState(state);
    return this;
  }

  private ok = () => {
    // Taken before the hiding: a `_show` in the meantime replaces `this.done`, and this tap must
    // still answer its own question. The listener and the properties are read when `act` runs.
    const {done} = this;
    const act = () => {
      done?.(true);
      this.onOk?.();
      this.props.okCallback?.();
      this.props.answer?.(true);
    };
    // With `isNotHide` the actions run at once and the buttons stay, so a further tap runs them
    // again.
    if (this.props.isNotHide) act();
    else this.frame.current?.hide(act);
  };

  /**
   * Closes the alert even with `isNotHide`, which concerns OK alone.
   */
  private cancel = () => {
    const {done} = this;
    this.frame.current?.hide(() => {
      done?.(false);
      this.onCancel?.();
      this.props.cancelCallback?.();
      this.props.answer?.(false);
    });
  };

  render() {
    const {props} = this;
    return (
      <ModalCard
        ref={this.frame}
        dim={0.25}
        closesOutside={props.isClickEmptyHide}
        tabIndex={props.showLimit ? props.tabIndex : undefined}
        onClosed={props.closeCallBack}
        style={[styles.card, props.borderRadius !== undefined && {borderRadius: props.borderRadius}, props.container]}
        below={props.showBottomClose && <BottomClose onPress={this._hide} />}
      >
        {this.renderTop()}
        {this.renderMessage()}
        {props.children}
        {!props.isHideBottomView && this.renderButtons()}
        {props.showTopRightClose && (
          <Touch
            label="关闭"
            style={styles.corner}
            onPress={() => {
              this._hide();
              props.topRightCloseBack?.();
            }}
          >
            <X size={20} color={s.color9} />
          </Touch>
        )}
      </ModalCard>
    );
  }

  private renderTop() {
    const {
      topImageUrl,
      topImageLocalUrl,
      topImageStyle,
      isHiddenTitle,
      titleColor,
      titleTextAlign,
      titleFontSize,
      titleTextStyle,
    } = this.props;
    // The two operators differ on purpose: an empty title in the state falls back to the property,
    // but an empty property is kept and hides the title.
    const title = this.state.title || (this.props.title ?? '温馨提示');
    const picture = topImageLocalUrl ?? (topImageUrl ? {uri: topImageUrl} : undefined);
    return (
      <>
        {this.props.top}
        {picture && <Image source={picture} resizeMode="contain" style={[styles.picture, topImageStyle]} />}
        {!isHiddenTitle && !!title && (
          <Text
            accessibilityRole="header"
            style={[
              styles.title,
              !!titleColor && {color: titleColor},
              !!titleTextAlign && {textAlign: titleTextAlign},
              !!titleFontSize && {fontSize: titleFontSize},
              titleTextStyle,
            ]}
          >
            {title}
          </Text>
        )}
      </>
    );
  }

  private renderMessage() {
    const {contentText, contentColor, contentFontSize, contentTextAlign, contentTextStyle} = this.props;
    // With neither message there is no scroll area, so an alert made of children alone has no gap
    // in its place.
    const content = this.state.content || contentText;
    if (!content) return null;
    return (
      <ScrollView style={styles.scroll} bounces={false}>
        <Text
          style={[
            styles.message,
            {textAlign: this.state.align || contentTextAlign || 'center'},
            !!contentColor && {color: contentColor},
            !!contentFontSize && {fontSize: contentFontSize},
            contentTextStyle,
          ]}
        >
          {content}
        </Text>
      </ScrollView>
    );
  }

  private renderButtons() {
    const {
      okText,
      okTextColors = this.theme.colors,
      okTextStyle,
      cancelText,
      cancelTextStyle,
      hideCancel,
      bottomViewStyle,
    } = this.props;
    // An empty text counts as missing at each step: first the state, then the property, then the
    // default.
    const [ok, cancel] = [this.state.okText || okText || '确定', this.state.cancelText || cancelText || '取消'];
    // One long text is enough to put both buttons on lines of their own. Two ASCII signs count as
    // one: 14 letters make 7 and fit, 15 make 7 pairs and a single one, thus 8, and stack. Of
    // Chinese characters 7 fit.
    const isStacked = !hideCancel && [ok, cancel].some(isLong);
    // Equal shares of the width, for buttons side by side. In a column the same style would share
    // out the height.
    const side = !isStacked && s.flex1;
    return (
      <View style={[isStacked ? styles.stacked : s.flexRow, styles.buttons, bottomViewStyle]}>
        {!hideCancel && (
          <Touch onPress={this.cancel} style={side}>
            <View style={[styles.pill, styles.grey, {flexGrow: 1}]}>
              <Text style={[s.fs_15, s.c_3, s.ta_c, cancelTextStyle]}>{cancel}</Text>
            </View>
          </Touch>
        )}
        <Touch onPress={this.ok} style={side}>
          <Gradient colors={okTextColors} style={[styles.pill, {flexGrow: 1}]}>
            <Text style={[s.fs_15, s.fw_m, s.c_w, s.ta_c, okTextStyle]}>{ok}</Text>
          </Gradient>
        </Touch>
      </View>
    );
  }
}

/** Too long for a button that shares its line: letters take half the room of other signs. */
const isLong = (text: string) => text.replace(/[ -~]{2}/g, '一').length > 7;

/** The round closing mark below a dialog. */
export const BottomClose = ({onPress}: {onPress: () => void}) => (
  <Touch label="关闭" onPress={onPress} style={styles.below}>
    <CircleX size={36} color={s.colorW} strokeWidth={1.2} />
  </Touch>
);

/**
 * `column-reverse` puts OK above the cancel button, though cancel is rendered first to stand on
 * the left in a row. The message scrolls once it is higher than half the screen; `flexGrow: 0`
 * keeps a short one at its own height.
 */
const styles = StyleSheet.create({
  card: {paddingTop: 24, paddingBottom: 20, paddingHorizontal: 20},
  picture: {width: 120, height: 90, alignSelf: 'center', marginBottom: 12},
  title: {...s.c_3, ...s.fw_m, ...s.ta_c, fontSize: 17, lineHeight: 24, marginBottom: 12},
  scroll: {flexGrow: 0, maxHeight: s.SCREEN_HEIGHT * 0.5},
  message: {...s.c_6, ...s.fs_15, lineHeight: 24},
  buttons: {gap: 12, marginTop: 20},
  stacked: {flexDirection: 'column-reverse'},
  pill: {...s.center, minHeight: 40, borderRadius: 20, paddingHorizontal: 8, paddingVertical: 4},
  grey: {backgroundColor: '#F1F1F1'},
  corner: {...s.center, position: 'absolute', right: 2, top: 2, width: 44, height: 44},
  below: {...s.center, width: 48, height: 48, marginTop: 16},
});
