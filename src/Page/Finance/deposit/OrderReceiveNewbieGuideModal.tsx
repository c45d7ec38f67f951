/*
 * Walks a new shop through two series of pictures, each closed by a card with buttons. `stage` and
 * `step` pick the picture; a step beyond the end of its list finds none, and that is what brings
 * up the end card. Pictures without a button offset move on by a tap anywhere, the others by a
 * button that stays locked until `until`. Used as a screen the guide opens itself and goes back
 * when skipped; embedded, it waits for its owner to call `_show`.
 */
import {createRef} from 'react';
import {Image, ImageBackground, StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {Countdown} from '../../../Component/Countdown';
import {Living} from '../../../Component/Living';
import {ModalCard} from '../../../Component/ModalCard';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {LocalStorage} from '../../../host/LocalStorage';
import {zq_static_oss_url} from '../../../host/settings';
import {OrderReceiveNoviceGuide_CacheKey} from '../../../host/storageKeys';
import {GoBack} from '../../../navigation';
import * as s from '../../../style';
import {toReceiveOrder} from '../../../webProjects';

/**
 * Serves as the key into `stages` and is also the value stored when a stage is finished.
 */
type Stage = 1 | 2;
/** A picture, and how far its button stands above the lower edge; without one the picture itself is tapped. */
type Step = [picture: string, button?: number];
/**
 * Worked out once when the module loads, and `stages` is built from it right away, so both the
 * picture set and the offsets are fixed from then on.
 */
const isTall = s.SCREEN_HEIGHT >= 812;
/**
 * On a tall screen `step('step_1_1.png', 40, 160)` gives a name ending in
 * `NewbieGuideReceiver_Full_step_1_1.png` and the offset 160; otherwise the name has no `Full_`
 * and the offset is 40. Without numbers the offset is undefined, which marks a picture that is
 * tapped itself.
 */
const step = (picture: string, normal?: number, tall?: number): Step => [
  `${zq_static_oss_url}NewbieGuideReceiver_${isTall ? 'Full_' : ''}${picture}`,
  isTall ? tall : normal,
];
/** How to take an order, and how to deliver and finish it. */
const stages: Record<Stage, Step[]> = {
  1: [
    step('step_1.gif'),
    step('step_1_1.png', 40, 160),
    step('step_1_2.gif'),
    step('step_1_3.png', s.SCREEN_HEIGHT - 200, 100),
    step('step_1_4.png', 400, 400),
    step('step_1_5.gif'),
  ],
  2: [
    step('step_2.gif'),
    step('step_2_1.gif'),
    step('step_2_2.gif'),
    step('step_2_3.gif'),
    step('step_2_4.gif'),
    step('step_2_5.gif'),
    step('step_2_6.png', 20, 100),
  ],
};
/**
 * In milliseconds, since it is added to `Date.now()`.
 */
const LOCKED = 3000;

/**
 * `step` counts from 0 and may equal the length of its list, which means that the stage is
 * finished.
 */
interface State {
  stage: Stage;
  step: number;
  /** When the button of the step unlocks. */
  until: number;
}
/**
 * A function and not a constant, because the lock must run from the moment a stage begins.
 */
const begin = (stage: Stage): State => ({stage, step: 0, until: Date.now() + LOCKED});

/** Teaches a new shop, picture by picture, to take an order and to deliver it. */
export class OrderReceiveNewbieGuideModal extends Living<{isEmbedded?: boolean}, State> {
  state = begin(1);
  private frame = createRef<ModalCard>();

  /**
   * The embedded guide must stay closed on mounting, as its owner mounts it together with the
   * page.
   */
  componentDidMount() {
    if (!this.props.isEmbedded) this._show();
  }
  /**
   * Starts again at the first picture, so a guide that was skipped halfway is not resumed. The
   * fresh state also renews the lock, which would otherwise date from the mounting.
   */
  _show = () => {
    this.setState(begin(1));
    this.frame.current?.show();
  };
  /**
   * As a screen it has to go back as well, or its transparent page would remain. Embedded, the
   * page beneath belongs to the owner and must stay. Skipping stores nothing.
   */
  _hide = () => this.frame.current?.hide(this.props.isEmbedded ? undefined : () => GoBack());

  /**
   * Returns the handler for a button, so the time is taken at the tap and not while rendering. The
   * inner `begin` is the function of the module, not this field.
   */
  private begin = (stage: Stage) => () => this.setState(begin(stage));
  _nextStep = () => {
    const {stage} = this.state;
    const next = this.state.step + 1;
    this.setState({step: next, until: Date.now() + LOCKED});
    // Stage 1 has six pictures, so the tap on the last one makes `next` 6 and stores stage 1.
    // Stage 2 is stored in the same way at 7.
    if (next >= stages[stage].length) void LocalStorage.keep(OrderReceiveNoviceGuide_CacheKey, {stage});
  };

  render() {
    const {stage, step, until} = this.state;
    // Undefined one step past the end, which the check below relies on to choose the end card.
    const shown = stages[stage][step];
    // The picture fills the screen and comes first, so the skip and next buttons lie above it and
    // receive their own taps. Offsets are compared with `undefined` because 0 would be a valid
    // one. The key gives each step a `Countdown` of its own, so nothing carries over from the step
    // before.
    return (
      <ModalCard ref={this.frame} dim={0.8} style={styles.screen}>
        {shown ? (
          <>
            <Touch
              quick
              label="下一步图示"
              onPress={shown[1] === undefined ? this._nextStep : undefined}
              style={StyleSheet.absoluteFill}
            >
              <Image source={{uri: shown[0]}} resizeMode="stretch" style={StyleSheet.absoluteFill} />
            </Touch>
            <Touch onPress={this._hide} style={styles.skip}>
              <Text style={[s.fs_14, s.c_w]}>跳过</Text>
            </Touch>
            {shown[1] !== undefined && (
              <Countdown key={`${stage} ${step}`} until={until}>
                {left => (
                  <Touch
                    quick
                    disabled={left > 0}
                    onPress={this._nextStep}
                    style={[styles.next, {bottom: shown[1], borderColor: left ? s.color9 : s.colorW}]}
                  >
                    <Text style={[s.fs_16, left ? s.c_9 : s.c_w]}>{left ? `下一步 (${left})` : '下一步'}</Text>
                  </Touch>
                )}
              </Countdown>
            )}
          </>
        ) : stage === 1 ? (
          <EndCard
            picture="order_modal_bg_stage_1.png"
            height={346}
            text={'您已学会如何接单，接下来继续学学\n如何配送、完成订单吧！'}
          >
            <Button text="下一步" onPress={this.begin(2)} style={s.flex1} />
          </EndCard>
        ) : (
          <EndCard picture="order_modal_bg_stage_2.png" height={335} text="已完成所有教学，开启接单之路吧！">
            <Button look="grey" text="再学一遍" onPress={this.begin(1)} style={s.flex1} />
            <Button text="开始接单" onPress={() => this.frame.current?.hide(toReceiveOrder)} style={s.flex1} />
          </EndCard>
        )}
      </ModalCard>
    );
  }
}

/**
 * `height` belongs to the picture: each end card passes its own, 346 and 335, while the width is
 * 310 for both.
 */
interface EndProps {
  picture: string;
  height: number;
  text: string;
  children: React.ReactNode;
}
/**
 * The children share one row, so each button passes `s.flex1` to get an equal part of it.
 */
const EndCard = ({picture, height, text, children}: EndProps) => (
  <View style={[s.flex1, s.center]}>
    <ImageBackground
      source={{uri: imageUrl(picture)}}
      resizeMode="stretch"
      style={[s.aCenter, s.jEnd, s.gap_8, {width: 310, height, padding: 24}]}
    >
      <Text accessibilityRole="header" style={[s.fs_18, s.fw_b, s.c_3]}>
        恭喜您！
      </Text>
      <Text style={[s.fs_14, s.c_6, s.ta_c, {lineHeight: 22}]}>{text}</Text>
      <View style={[s.flexRow, s.gap_12, s.mt_8, {alignSelf: 'stretch'}]}>{children}</View>
    </ImageBackground>
  </View>
);

/**
 * `screen` turns the card into a full, transparent screen without round corners, so the pictures
 * can reach every edge.
 */
const styles = StyleSheet.create({
  screen: {width: s.SCREEN_WIDTH, height: s.SCREEN_HEIGHT, borderRadius: 0, backgroundColor: s.colorClear},
  skip: {
    ...s.center,
    position: 'absolute',
    right: 12,
    top: s.StatusBarHeight + 8,
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: '#00000066',
  },
  next: {
    ...s.center,
    position: 'absolute',
    alignSelf: 'center',
    width: 140,
    height: 44,
    borderRadius: 22,
    borderWidth: 1,
  },
});
