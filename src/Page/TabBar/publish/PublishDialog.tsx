/*
 * Slides a full-screen layer in and out around whatever children it is given. One animated value
 * runs from 0, closed, to 1, open, and moves header, list and closing button together. The state
 * show mounts the layer before the slide in and removes it only after the slide out, while isOpen
 * marks the time of rest between. A shared flag in Showing tells the rest of the app whether the
 * dialog is up.
 */
import {X} from 'lucide-react-native';
import {createRef, type ReactNode, type Ref} from 'react';
import {Animated, Easing, Image, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {Touch} from '../../../Component/Touch';
import {isHyperOs, Showing} from '../../../globals';
import {Event_ToMainPage} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import * as s from '../../../style';

/**
 * Both the header's height and the distance it slides, so that it starts just outside the top
 * edge.
 */
const HEADER = 168;
const BUTTON = 56;
const MILLISECONDS = 200;

/** What each of the dialogs takes: whoever mounts it opens it by reference. */
export interface DialogProps {
  ref?: Ref<PublishDialog>;
}
interface Props {
  /** Colour of the closing button while the dialog comes and goes. */
  colour?: string;
  children?: ReactNode;
}
interface State {
  show: boolean;
  /** The dialog has slid in. */
  isOpen: boolean;
}

/** The frame of the dialogs behind the middle button of the tabs: they slide over the whole screen with what one can publish. */
export class PublishDialog extends Living<Props, State> {
  state: State = {show: false, isOpen: false};
  /**
   * Lives outside the state, so a step of the animation does not render the dialog again.
   */
  private position = new Animated.Value(0);
  private list = createRef<ScrollView>();

  componentDidMount() {
    // An entry may lead to a tab below this dialog.
    this.listen(Event_ToMainPage, this._hide);
    // componentDidUpdate does not run on unmounting, so a dialog removed while it shows would
    // otherwise leave the flag true.
    this.atEnd(() => {
      Showing.PublishDialogShowing = false;
    });
  }
  componentDidUpdate() {
    Showing.PublishDialogShowing = this.state.show;
  }

  /**
   * Starts from 0 even if a slide is still under way. The layer must be mounted for the movement
   * to be seen, so show is set first, and isOpen follows only when the slide has finished.
   */
  _show = () => {
    this.position.setValue(0);
    this.setState({show: true});
    this.move(1, () => this.setState({isOpen: true}));
  };
  /**
   * The event for changing tabs also arrives while the dialog is closed; the first line makes that
   * harmless.
   */
  _hide = () => {
    if (!this.state.show) return;
    // Goes back to the top while the list is still mounted, and without animation, as the layer is
    // about to slide away.
    this.list.current?.scrollTo({y: 0, animated: false});
    this.move(0, () => this.setState({show: false, isOpen: false}));
  };
  /** Closes the dialog for the back key; false when there is none to close. */
  _back = () => {
    // Read before closing, because the answer concerns the state at the press. During the 200
    // milliseconds of sliding out show is still true, so the back key then counts as used up here.
    const {show} = this.state;
    this._hide();
    return show;
  };

  /**
   * Runs then only if the slide reached its end and the component still lives. A slide cut short
   * by a new one reports finished as false, so reopening during the way out does not let the old
   * ending remove the layer.
   */
  private move(toValue: number, then: () => void) {
    Animated.timing(this.position, {
      toValue,
      duration: MILLISECONDS,
      easing: Easing.linear,
      useNativeDriver: s.isIOS(),
    }).start(({finished}) => finished && !this.gone && then());
  }
  /**
   * Maps the one position to any pair of values: halfway, the header stands at -84 and the closing
   * button is turned to 315deg.
   */
  private from = (outputRange: number[] | string[]) => this.position.interpolate({inputRange: [0, 1], outputRange});

  render() {
    // The colour must be a hex value of six digits, as '40' is appended to it below for an opacity
    // of about a quarter.
    const {colour = s.colorTheme, children} = this.props;
    const {show, isOpen} = this.state;
    // Takes the children down too, so whatever state they hold begins anew at the next opening.
    if (!show) return null;
    // The button's distance from the lower edge. The list ends 8 above the button: on iOS its
    // margin is 30 + 56 + 8 = 94.
    const bottom = isHyperOs ? 90 : s.isIOS() ? 30 : 40;
    return (
      <View style={styles.layer}>
        <Image source={{uri: imageUrl('home_app_bg.jpg')}} style={[s.fill, {opacity: 0.4}]} resizeMode="cover" />
        <Animated.View style={{height: HEADER, transform: [{translateY: this.from([-HEADER, 0])}]}}>
          <Pressable accessible={false} onPress={this._hide} style={s.flex1}>
            <Gradient colors={['#FFC7C9', '#FFEAEA', '#FFFFFF00']} angle={180} style={styles.header}>
              <Image
                source={{uri: imageUrl('AppHomeDialogPage_Title.png')}}
                resizeMode="contain"
                style={styles.title}
                alt="花店生意，一站搞定"
              />
              <Gradient colors={['#EF2228', '#EF2228CC 88%', '#FFFFFF00']} style={styles.ribbon}>
                <Text style={[s.fs_12, s.fw_m, s.c_w]}>50万人都在用Zinquo赚钱</Text>
              </Gradient>
            </Gradient>
          </Pressable>
        </Animated.View>
        <Animated.View
          style={[
            s.flex1,
            {marginBottom: bottom + BUTTON + 8, transform: [{translateY: this.from([s.SCREEN_HEIGHT, 0])}]},
          ]}
        >
          <ScrollView
            ref={this.list}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={{flexGrow: 1, paddingBottom: 20}}
          >
            {/* The room around and below the entries closes the dialog. */}
            <Pressable accessible={false} onPress={this._hide} style={{flexGrow: 1}}>
              {children}
            </Pressable>
          </ScrollView>
        </Animated.View>
        <Animated.View style={[styles.closing, {bottom, transform: [{rotate: this.from(['270deg', '360deg'])}]}]}>
          <Touch
            label="关闭"
            onPress={this._hide}
            style={[styles.button, {backgroundColor: isOpen ? '#F7F7F7' : `${colour}40`}]}
          >
            <X size={20} color={isOpen ? s.color3 : s.colorW} />
          </Touch>
        </Animated.View>
      </View>
    );
  }
}

/**
 * The layer is higher than the screen by the status bar, and its zIndex lifts it over its
 * siblings.
 */
const styles = StyleSheet.create({
  layer: {...s.fill, ...s.bgc_w, height: s.SCREEN_HEIGHT + s.StatusBarHeight, zIndex: 200, overflow: 'hidden'},
  header: {flex: 1, alignItems: 'center', paddingTop: 63.5},
  title: {width: Math.min(275, s.SCREEN_WIDTH - 60), height: 60.5},
  ribbon: {...s.center, width: 190, height: 21, borderRadius: 11, marginTop: 6},
  closing: {position: 'absolute', alignSelf: 'center'},
  button: {...s.center, width: BUTTON, height: BUTTON, borderRadius: BUTTON / 2},
});
