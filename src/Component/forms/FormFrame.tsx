import {createContext, createRef, type ReactNode, type RefObject, useContext} from 'react';
import {ScrollView, type StyleProp, View, type ViewStyle} from 'react-native';
import {watchBackKey} from '../../host/backKey';
import * as s from '../../style';
import {AboveKeyboard} from '../AboveKeyboard';
import {Living} from '../Living';
import {NavBar} from '../NavBar';
import {PullScroll} from '../PullScroll';
import {SwipeBack} from '../SwipeBack';
import {focusedField, type TextInput} from '../TextInput';
import {WayBack} from '../wayBack';
import type {FieldFinder} from './checks';

interface Field {
  view: RefObject<View | null>;
  input?: RefObject<TextInput | null>;
}
/** The fields of a form by name, which its rows enter here, and the name of the field that is to be mended. */
export const FormFields = createContext<{fields: Map<string, Field>; wrong: string}>({fields: new Map(), wrong: ''});

/** Stops the scrolling of the form (true) or allows it again. */
const HoldPage = createContext<(still: boolean) => void>(() => {});
/** Stands around a map or whatever else the finger moves: the form does not scroll meanwhile. */
export const OwnGestures = ({children, style}: {children?: ReactNode; style?: StyleProp<ViewStyle>}) => {
  const hold = useContext(HoldPage);
  const free = () => hold(false);
  return (
    <View style={style} onTouchStart={() => hold(true)} onTouchEnd={free} onTouchCancel={free}>
      {children}
    </View>
  );
};

interface Props {
  title?: string;
  /** In place of the bar with the title. */
  head?: ReactNode;
  /** In place of going back one screen. */
  back?: () => void;
  /** True when the back key has been dealt with. */
  backKey?: () => boolean;
  /** The way back has something to ask. */
  asksFirst?: boolean;
  /** Between the bar and the scrolling part. */
  above?: ReactNode;
  /** Stays below the scrolling part and above the keyboard. */
  foot?: ReactNode;
  /** With it the page can be pulled down. */
  onRefresh?: () => void;
  refreshing?: boolean;
  /** False: the children fill the screen and scroll by themselves. */
  scrolls?: boolean;
  /** It fills a sheet, which has a title of its own and keeps clear of the keyboard. */
  isInSheet?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Stays in sight below the field that is typed in. */
const BELOW_FIELD = 12;
/** Seconds for which a field is marked as the one to mend. */
const MARKED = 3;

/** A screen that scrolls between its title and its foot, and keeps the field that is typed in above the keyboard. */
export class FormFrame extends Living<Props, {wrong: string}> implements FieldFinder {
  state = {wrong: ''};
  private fields = new Map<string, Field>();
  private scroll = createRef<ScrollView>();
  private content = createRef<View>();
  private unmark = () => {};

  componentDidMount() {
    this.atEnd(watchBackKey(() => !!this.props.backKey?.()));
  }

  showField = (name: string): void => {
    const field = this.fields.get(name);
    const content = this.content.current;
    if (!field || !content) return;
    field.view.current?.measureLayout(content, (_x, y) =>
      this.scroll.current?.scrollTo({y: Math.max(0, y - 48), animated: true}),
    );
    field.input?.current?.focus();
    this.setState({wrong: name});
    this.unmark();
    this.unmark = this.after(MARKED, () => this.setState({wrong: ''}));
  };
  /** Scrolls no further than it takes to see the whole of a field. */
  reveal = (name: string): void => {
    const field = this.fields.get(name)?.view.current;
    const content = this.content.current;
    const frame = this.scroll.current?.getNativeScrollRef?.();
    if (!field || !content || !frame) return;
    content.measureInWindow((_x, start) =>
      frame.measureInWindow((_x, top, _width, room) =>
        field.measureInWindow((_x, y, _width, height) => {
          const above = Math.min(0, y - BELOW_FIELD - top);
          const below = Math.max(0, y + height + BELOW_FIELD - (top + room));
          const by = above || below;
          if (by) this.scroll.current?.scrollTo({y: Math.max(0, top - start + by), animated: true});
        }),
      ),
    );
  };
  /** Needed on Android only: there the scrolling page takes the finger away from a map in it. */
  private hold = (still: boolean) => {
    if (!s.isIOS() && !s.isWeb()) this.scroll.current?.setNativeProps({scrollEnabled: !still});
  };
  /**
   * The keyboard has made the page shorter. Android then brings the field that is typed in into sight again, an iPhone leaves
   * it below the edge.
   */
  private resized = () => {
    const [field, content, page] = [s.isIOS() && focusedField(), this.content.current, this.scroll.current];
    if (!field || !content) return;
    page?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) =>
      content.measureInWindow((_x, start) =>
        field.measureLayout(content, (_left, y, _width, own) => {
          const end = y + own + BELOW_FIELD;
          if (end > top - start + height) page?.scrollTo({y: Math.min(y, end - height), animated: true});
        }),
      ),
    );
  };
  toTop = () => this.scroll.current?.scrollTo({y: 0, animated: false});
  toEnd = () => this.scroll.current?.scrollToEnd({animated: true});

  render() {
    const {
      title,
      head,
      back,
      asksFirst,
      above,
      foot,
      onRefresh,
      refreshing = false,
      scrolls = true,
      isInSheet,
      contentStyle,
      children,
    } = this.props;
    const scrolling = {
      ref: this.scroll,
      keyboardShouldPersistTaps: 'handled',
      onLayout: this.resized,
      style: s.flex1,
    } as const;
    const fields = (
      <View ref={this.content} collapsable={false} style={[scrolls ? {padding: 12, gap: 12} : s.flex1, contentStyle]}>
        <HoldPage value={this.hold}>
          <FormFields value={{fields: this.fields, wrong: this.state.wrong}}>{children}</FormFields>
        </HoldPage>
      </View>
    );
    const Frame = isInSheet ? View : AboveKeyboard;
    return (
      <Frame style={[s.flex1, s.bgc_bg]}>
        <WayBack value={back}>{head ?? (!isInSheet && <NavBar title={title} />)}</WayBack>
        {asksFirst && back && <SwipeBack back={back} />}
        {above}
        {!scrolls ? (
          fields
        ) : onRefresh ? (
          <PullScroll {...scrolling} refreshing={refreshing} onRefresh={onRefresh}>
            {fields}
          </PullScroll>
        ) : (
          <ScrollView {...scrolling}>{fields}</ScrollView>
        )}
        {foot}
      </Frame>
    );
  }
}
