/*
 * Leads a shop through five full-screen pictures and ends on a card with coupons and a button to
 * the orders. `atIndex` alone decides what is drawn: while `steps` has an entry for it, the
 * matching picture fills the screen with one tap area over its button, and past the last entry the
 * card takes over. `_show` starts the walk, each tap moves it on by one, and `toOrders` closes the
 * frame and leaves for the main page.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text} from 'react-native';
import {Gradient} from '../../../Component/Gradient';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {Event_ToMainPage, emit} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {GoToRoot} from '../../../navigation';
import * as s from '../../../style';

/** The upper edge of the button that each guide picture shows. */
const steps = [585, 260, 260, 260, 157];
const coupons = ['hcsc', 'tly', 'fastPush'];

/** A shop has taken its last step: what it can do now, five presents of the platform, and the way to the orders. */
export class AllFunctionsUnlockedModal extends Living<object, {atIndex: number}> {
  /**
   * Runs from 0 to 5, where 5 is one past the end of `steps` and stands for the closing card.
   */
  state = {atIndex: 0};
  private frame = createRef<ModalCard>();

  _show = (): void => {
    // The payment and the member's fresh record may both tell of the last step.
    if (this.frame.current?.isShown) return;
    // The index outlives a closing, so without this reset a second showing would start where the
    // last one stopped.
    this.setState({atIndex: 0});
    this.frame.current?.show();
  };
  _hide = (): void => this.frame.current?.hide();

  /**
   * The navigation is handed to `hide` as its callback instead of being run beside it. Going to
   * the root comes before the event that picks the page at index 1.
   */
  private toOrders = () =>
    this.frame.current?.hide(() => {
      GoToRoot();
      emit(Event_ToMainPage, {index: 1});
    });

  render() {
    const {atIndex} = this.state;
    // With `atIndex` 4 this is 157 and the fifth picture is drawn; the next tap makes it 5,
    // `steps[5]` is undefined and the card appears.
    const top = steps[atIndex];
    return (
      <ModalCard
        ref={this.frame}
        dim={top === undefined ? 0.5 : 0}
        style={top === undefined ? styles.card : styles.whole}
      >
        {top === undefined ? (
          <>
            <Image source={{uri: imageUrl('zq_storeAuthGuide/store_auth_coupon_header.png')}} style={styles.head} />
            <Text style={[s.fs_16, s.fw_b, s.c_3, s.ta_c]}>恭喜您成功解锁全部接单功能</Text>
            <Text style={[s.fs_12, s.c_6, s.ta_c, s.mt_4]}>立即去抢单池接单吧！</Text>
            {coupons.map(name => (
              <Image
                key={name}
                source={{uri: imageUrl(`zq_storeAuthGuide/store_auth_coupon_${name}.png`)}}
                style={styles.coupon}
              />
            ))}
            <Touch style={s.mt_16} onPress={this.toOrders}>
              <Gradient colors={['#FF6B70', '#EF2228']} style={styles.go}>
                <Text style={[s.fs_16, s.fw_m, s.c_w]}>去抢单</Text>
              </Gradient>
            </Touch>
          </>
        ) : (
          <>
            <Image
              source={{uri: imageUrl(`zq_storeAuthGuide/auth_complete_step_${atIndex + 1}.png`)}}
              style={s.fill}
              resizeMode="stretch"
            />
            <Touch
              label="下一步"
              style={[styles.next, {top: s._rem(top)}]}
              onPress={() => this.setState({atIndex: atIndex + 1})}
            />
          </>
        )}
      </ModalCard>
    );
  }
}

/**
 * The tap area takes its left, width, height and top through `s._rem`, so new values belong in the
 * same unit. The head of the card reaches from -50 to 46, and the top padding of 56 leaves 10
 * below it.
 */
const styles = StyleSheet.create({
  whole: {width: s.SCREEN_WIDTH, height: s.SCREEN_HEIGHT, borderRadius: 0, backgroundColor: s.colorClear},
  next: {position: 'absolute', left: s._rem(242), width: s._rem(100), height: s._rem(45)},
  card: {width: 300, padding: 20, paddingTop: 56, overflow: 'visible'},
  head: {position: 'absolute', top: -50, alignSelf: 'center', width: 200, height: 96, borderRadius: 10},
  coupon: {width: 260, height: 68, marginTop: 10, borderRadius: 8},
  go: {...s.center, height: 44, borderRadius: 22},
});
