/*
 * A chat message slides down from above the screen, rests for three seconds and slides back.
 * `_show` and `_hide` are the entry points for a ref, and timer, finger and tap all leave through
 * `_hide`. The position lives in `top`, outside React state, while `message` decides whether
 * anything is drawn.
 */
import {Animated, Image, StyleSheet, Text, View} from 'react-native';
import {browserScrolls, dragging} from '../../Component/dragging';
import {Living} from '../../Component/Living';
import {Touch} from '../../Component/Touch';
import {placeHolderImage, zq_image_default_avatar_url} from '../../host/images';
import * as s from '../../style';
import {keyValueNotNull, linkValue, readJson} from '../../util';
import {NKPagePath, PushToNKStore} from '../../webProjects';

export interface ImBannerMessage {
  avatar?: string;
  nick?: string;
  message?: string;
  /** JSON text whose `from` is the sender's id. */
  data?: string;
}
/**
 * The banner is 60 high, so at -60 it lies wholly above the screen's edge.
 */
const HIDDEN = -60;
const RESTING = s.StatusBarHeight + 10;
const SHOWN_SECONDS = 3;

/** A new message of the micro-store's customers: comes down from the top and goes by itself. */
export class ImMessageBanner extends Living<object, {message?: ImBannerMessage}> {
  state: {message?: ImBannerMessage} = {};
  private top = new Animated.Value(HIDDEN);
  private cancelHide = () => {};

  /**
   * Takes an object or its JSON text. If a banner is already up, its content is swapped and the
   * three seconds start anew, without a second slide.
   */
  _show = (message?: ImBannerMessage | string): void => {
    const shown = readJson<ImBannerMessage>(message, {});
    if (!keyValueNotNull(shown)) return;
    const isUp = !!this.state.message;
    this.setState({message: shown});
    if (!isUp) this.top.setValue(HIDDEN);
    if (isUp) this.hideSoon();
    else this.slide(RESTING, this.hideSoon);
  };
  /**
   * The message is cleared only after the slide, so the banner doesn't vanish halfway. `then` runs
   * last.
   */
  _hide = (then?: () => void): void => {
    this.cancelHide();
    this.slide(HIDDEN, () => {
      this.setState({message: undefined});
      then?.();
    });
  };

  /**
   * The end callback can still fire after the banner was unmounted, hence the look at `gone`. The
   * native driver can't animate `top`, a layout property.
   */
  private slide = (toValue: number, done: () => void) =>
    Animated.timing(this.top, {toValue, duration: 200, useNativeDriver: false}).start(() => !this.gone && done());
  /**
   * Drops the earlier timer first; otherwise it would cut short the time of a newer message.
   */
  private hideSoon = () => {
    this.cancelHide();
    this.cancelHide = this.after(SHOWN_SECONDS, () => this._hide());
  };

  /**
   * Movements of up to 5 are left alone, so that a tap still reaches the row. The banner follows
   * upwards only: a `dy` of -20 lifts it by 20, while +20 leaves it at rest. Letting go above the
   * starting point hides it.
   */
  private fingers = dragging({
    takes: ({dy}) => Math.abs(dy) > 5,
    move: ({dy}) => this.top.setValue(RESTING + Math.min(0, dy)),
    end: ({dy}) => dy < 0 && this._hide(),
  });

  /**
   * The sender is read before hiding, because the message is gone once the slide has ended. A
   * `from` of 42 adds `?userID=42`; without one the chat page opens with no query.
   */
  private open = () => {
    const {from} = readJson<{from?: string}>(this.state.message?.data, {});
    this._hide(() => void PushToNKStore({goPath: NKPagePath.NK_TIM + (from ? `?userID=${linkValue(from)}` : '')}));
  };

  render() {
    const {message} = this.state;
    if (!message) return null;
    return (
      <Animated.View {...this.fingers} style={[styles.banner, browserScrolls('none'), {top: this.top}]}>
        <Touch onPress={this.open} style={[s.flexRow, s.aCenter, s.gap_12, styles.row]}>
          <Image
            source={{uri: message.avatar || zq_image_default_avatar_url}}
            defaultSource={placeHolderImage}
            style={styles.avatar}
          />
          <View style={[s.flex1, s.gap_4]}>
            <Text numberOfLines={1} style={[s.fs_15, s.fw_m, s.c_3]}>
              {message.nick}
            </Text>
            <Text numberOfLines={1} style={[s.fs_13, s.c_6]}>
              {message.message}
            </Text>
          </View>
        </Touch>
      </Animated.View>
    );
  }
}

const styles = StyleSheet.create({
  banner: {
    ...s.bgc_w,
    ...s.shadow,
    position: 'absolute',
    zIndex: 100,
    left: 15,
    width: s.SCREEN_WIDTH - 30,
    height: 60,
    borderRadius: 15,
  },
  row: {height: 60, paddingHorizontal: 8},
  avatar: {width: 48, height: 48, borderRadius: 24},
});
