import {createRef, type ReactNode} from 'react';
import {type LayoutChangeEvent, Modal, Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {ZQTabBarIndex} from '../globals';
import {EventName_AppDataRefreshListener} from '../host/events';
import {asPartOfTap, getRoutesLength, isOver, navigationRef, topRoute, touchTookAway} from '../navigation';
import {LOSES_WORK} from '../services/appDialog';
import * as s from '../style';
import {Above} from './Above';
import {AboveKeyboard} from './AboveKeyboard';
import {comes, goes} from './dialogTurn';
import {Living} from './Living';
import {type Ground, root, ScreenContext} from './screen/ScreenContext';
import {tapOutside} from './tapOutside';

export interface ModalCardProps {
  children?: ReactNode;
  /** Look of the card that holds the children. */
  style?: StyleProp<ViewStyle>;
  /** 'center' a card in the middle, 'bottom' a sheet over the whole width. */
  place?: 'center' | 'bottom';
  /** How dark the screen behind becomes, 0 to 1. */
  dim?: number;
  /** A tap beside the card closes it. */
  closesOutside?: boolean;
  /** Something was typed that is nowhere else: the back key, the closing mark and a tap beside the card ask first. */
  asksFirst?: boolean;
  /** The back key does nothing; for questions that must be answered. */
  keepsOnBack?: boolean;
  /** Runs before the back key closes the dialog. */
  onBackKey?: () => void;
  /** The main tab that the modal belongs to: it closes by itself when another tab or screen comes up. */
  tabIndex?: number;
  /** Drawn below the card, a closing mark for example. */
  below?: ReactNode;
  /** Runs after every closing, before the action of the button that closed the modal. */
  onClosed?: () => void;
  /** Runs after that action. Whoever still waits for an answer by then gets none. */
  onEnded?: () => void;
}

interface State {
  shown: boolean;
  /** The phone is still sliding the modal out. */
  isGoing: boolean;
  /** 1, or less for a card that would be taller than the screen by `excess`. */
  scale: number;
  excess: number;
}
/** Above and below the tallest card, and what a closing mark takes. */
const MARGINS = 32;
const BELOW = 64;

/**
 * The frame of all dialogs and sheets. A modal closes first and reports afterwards: `hide(then)`. One that belongs to a
 * screen is out of sight while another screen is on top, so that nobody answers it for the wrong one.
 */
export class ModalCard extends Living<ModalCardProps, State> {
  state: State = {shown: false, isGoing: false, excess: 0, scale: 1};
  /** Changes as soon as `show` or `hide` is called, before anything is drawn. */
  isShown = false;
  private unbind = () => {};
  private left?: () => void;
  /** The context of what is drawn in this modal: dialogs opened there stand on it. */
  private ground = root;
  private above = createRef<Above>();
  /**
   * The layer of the dialog below, on iPhones only: these show one dialog of their own, which draws all others that
   * open on it.
   */
  private get beneath() {
    return s.isIOS() ? (this.context as Ground).above : undefined;
  }
  private ended?: () => void;

  componentDidMount() {
    this.ended = (this.context as Ground).opens?.(this);
    this.atEnd(() => {
      goes(this);
      this.beneath?.current?.draw(this, null);
    });
    // Out of sight for a moment, it has lost its listeners.
    if (this.isShown) this.follow();
  }

  componentDidUpdate() {
    this.beneath?.current?.draw(this, this.draw());
  }

  show = () => {
    if (this.gone) return;
    this.isShown = true;
    this.follow();
  };

  hide = (then?: () => void) => {
    this.unbind();
    if (!this.isShown) return then?.();
    this.isShown = false;
    touchTookAway();
    const ended = () => {
      if (then) asPartOfTap(then);
      this.props.onEnded?.();
      this.ended?.();
    };
    this.left = goes(this, () => {
      this.setState({isGoing: false});
      ended();
    });
    const isGoing = !!this.left;
    this.setState({shown: false, isGoing}, () => {
      this.props.onClosed?.();
      if (!isGoing) ended();
    });
  };

  /** Closes for the back key, the closing mark and a tap beside the card, after a question where `asksFirst`. */
  leave = async (then?: () => void): Promise<void> => {
    const {dialogs} = this.context as Ground;
    if (!this.props.asksFirst || (await dialogs.current?.ask(LOSES_WORK)) !== false) this.hide(then);
  };

  private leavesByKey = () => {
    if (this.props.keepsOnBack) return;
    this.props.onBackKey?.();
    void this.leave();
  };

  private follow() {
    const {tabIndex} = this.props;
    const ground = this.context as Ground;
    const {route} = ground;
    this.ground = {...ground, above: this.above, opens: undefined};
    this.unbind();
    const check = () => {
      if (tabIndex !== undefined && (ZQTabBarIndex.current !== tabIndex || getRoutesLength() > 1)) return this.hide();
      const top = topRoute();
      // Dialogs of the app itself, which have no route, are covered only by screens that look like dialogs.
      const isCovered = route ? top?.key !== route : isOver(top);
      const appear = () => this.setState({shown: true});
      if (!isCovered) return this.beneath ? appear() : comes(this, appear);
      goes(this);
      this.setState({shown: false});
    };
    const tab = this.listen(EventName_AppDataRefreshListener, check);
    const stack = navigationRef.addListener('state', check);
    const forget = this.atEnd(stack);
    this.unbind = () => {
      tab();
      stack();
      forget();
    };
    check();
  }

  /**
   * Large text can make a card taller than the screen: then it is drawn smaller, so that its buttons stay in sight. A card as
   * wide as the screen is meant to fill it and keeps its size.
   */
  private fit = ({nativeEvent}: LayoutChangeEvent) => {
    const {width, height} = nativeEvent.layout;
    const fills = Math.round(width) >= Math.round(s.SCREEN_WIDTH);
    const scale = fills ? 1 : Math.min(1, (s.SCREEN_HEIGHT - MARGINS - (this.props.below ? BELOW : 0)) / height);
    if (scale !== this.state.scale) this.setState({scale, excess: height * (1 - scale)});
  };

  render() {
    const {shown, isGoing} = this.state;
    if (this.beneath || !(shown || isGoing)) return null;
    return (
      <Modal
        visible={shown}
        transparent
        statusBarTranslucent
        animationType={this.props.place === 'bottom' ? 'slide' : 'fade'}
        onRequestClose={this.leavesByKey}
        onDismiss={() => this.left?.()}
      >
        {this.draw()}
      </Modal>
    );
  }

  private draw() {
    const {children, style, place = 'center', dim = 0.4, closesOutside, below} = this.props;
    const {shown, isGoing, scale, excess} = this.state;
    if (!shown && !isGoing) return null;
    const bottom = place === 'bottom';
    return (
      <ScreenContext.Provider value={this.ground}>
        <AboveKeyboard
          {...tapOutside}
          onAccessibilityEscape={this.leavesByKey}
          style={[s.flex1, bottom ? s.jEnd : s.center, {backgroundColor: `rgba(0,0,0,${dim})`}]}
        >
          {closesOutside && (
            <Pressable
              style={styles.outside}
              accessibilityRole="button"
              accessibilityLabel="关闭"
              onPress={() => void this.leave()}
            />
          )}
          <View
            onLayout={bottom ? undefined : this.fit}
            style={[bottom ? styles.sheet : styles.card, style, scale < 1 && {transform: [{scale}]}]}
          >
            {children}
          </View>
          {scale < 1 ? <View style={{transform: [{translateY: -excess / 2}]}}>{below}</View> : below}
          {/* What is asked while it goes would go with it. */}
          {shown && this.ground.dialogs.current?.inside()}
        </AboveKeyboard>
        <Above ref={this.above} />
      </ScreenContext.Provider>
    );
  }
}

const styles = StyleSheet.create({
  /** Browsers draw a line around the focused button, which here would run around the whole screen. */
  outside: {...s.fill, outlineWidth: 0},
  card: {...s.bgc_w, width: s.SCREEN_WIDTH - 64, borderRadius: 14, overflow: 'hidden'},
  sheet: {
    ...s.bgc_w,
    width: '100%',
    maxHeight: s.SCREEN_HEIGHT * 0.85,
    // Above the keyboard there is less room: the sheet shrinks, and the field at its top stays in sight.
    flexShrink: 1,
    marginTop: s.StatusBarHeight,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
});
