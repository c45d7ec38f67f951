/*
 * Leads a member through one practised action on a made-up order, with voices that explain it.
 * _load takes the step with its voices, clears the flags and starts the introduction; each voice
 * that ends comes back through voiceEnded, which plays the next one or opens the screen to taps. A
 * wrong tap plays the error voice and then the click voice again, while the right one opens the
 * quote sheet or the grab animation, whose callbacks end the step through props.end. The flags are
 * plain fields, so a second tap sees a change at once, without waiting for a render.
 */
import {AlarmClock, Info, MapPin} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {Image, Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import type {FadingBar} from '../../../Component/FadingBar';
import {showPictures} from '../../../Component/ImagePagerModal';
import {Living} from '../../../Component/Living';
import {PictureCarousel} from '../../../Component/PictureCarousel';
import {Touch} from '../../../Component/Touch';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {OrderState} from '../../../model/order';
import * as s from '../../../style';
import {dateFtt} from '../../../util';
import {
  DealerStatistics,
  type DetailOrder,
  GrabSuccessModal,
  OrderDetailNavBar,
  OrderExpiryCountdown,
  QuoteTimeSheet,
  TimedGrabAnimation,
} from '../../OrderPool';
import {GuideAudioType, GuideFileType, GuideOperationType, type NoviceGuideStep} from './media';
import {practiceOrders} from './mockOrders';
import {NoviceGuideVideo} from './NoviceGuideVideo';

/**
 * Partial, so that an empty object can stand for "no recording": NoviceGuideVideo then has neither
 * a file nor words and ends after one tick.
 */
type Entry = Partial<NoviceGuideStep>;
interface Load {
  /** What is practised, and the voices for it. */
  step: Entry;
  introduceAudio: Entry;
  /**
   * Follows the introduction and also the error voice; its end is what makes taps count.
   */
  clickAudio: Entry;
  errorAudio: Entry;
}
interface State {
  /**
   * Null until _load has run; meanwhile there is no order, no picture and no button bar on the
   * screen.
   */
  data: DetailOrder | null;
  /** The animated hand shows where to tap. */
  showClickAnime: boolean;
}
/**
 * Seconds, as the countdown takes them; a Date needs milliseconds, so the delivery day adds 2 *
 * 86,400 * 1000 = 172,800,000.
 */
const DAY = 86_400;
const QUOTE_ORDER = '3';
/**
 * Height of the picture area, kept also while there are no pictures, so that the order below
 * doesn't move when they come.
 */
const PICTURES = 384;
const {Quotation, RisePrice, ReceiveOrder} = GuideOperationType;

/** An order's detail to practise on. Voices say what to do; only the right tap goes on. Nothing is sent anywhere. */
export class NoviceGuideOrderDetail extends Living<{end: () => void}, State> {
  state: State = {data: null, showClickAnime: false};
  /**
   * Read while rendering too, by handPlace, though it is not state. That works because _load
   * assigns it before its setState, which draws the screen again.
   */
  private given: Load = {step: {}, introduceAudio: {}, clickAudio: {}, errorAudio: {}};
  /** The explanation was played to its end: only from then on taps count. */
  private isPlayIntroduceAudioOver = false;
  /** Whether a wrong tap may be answered now. */
  private isCanOpration = false;
  /** The action is done; the step ends once, however often it was tapped. */
  private isDone = false;

  private voice = createRef<NoviceGuideVideo>();
  private header = createRef<FadingBar>();
  /**
   * The ways to finish a step: the quote sheet calls quoted, while the grab animation opens the
   * success modal, which calls taken.
   */
  private quote = createRef<QuoteTimeSheet>();
  private grabbing = createRef<TimedGrabAnimation>();
  private grabbed = createRef<GrabSuccessModal>();

  /**
   * Must be called for each practised step, since two of them in a row share one mounted
   * component, and the flags and the hand of the former step would otherwise stay.
   */
  _load = (given: Load): void => {
    const {step, introduceAudio} = given;
    this.given = given;
    // Cleared before the state changes, so that a tap on the old screen can't count for the new
    // step.
    this.isPlayIntroduceAudioOver = this.isCanOpration = this.isDone = false;
    const data = practiceOrders[step.operationType ?? ReceiveOrder] ?? practiceOrders[ReceiveOrder];
    this.setState({data, showClickAnime: false}, () => {
      if (step.type === GuideFileType.Operation) this.voice.current?._play(introduceAudio);
    });
  };
  _exitPausedPlay = (pause: boolean): void => {
    if (pause) this.voice.current?._pausedPlay();
    else this.voice.current?._startPlay();
  };

  private get flower() {
    // Only the first article of an order is shown; its material and pictures stand for the whole
    // order.
    return this.state.data?.order_goods?.[0];
  }
  private get pictures() {
    return this.flower?.goods_image ?? [];
  }

  /**
   * Gets the source that has just ended. In a plain round the introduction leads to the click
   * voice, whose end sets both flags and brings up the hand; after a wrong tap the error voice
   * leads to the same click voice.
   */
  private voiceEnded = ({audioType}: Entry) => {
    if (audioType === GuideAudioType.IntroduceAudio || audioType === GuideAudioType.ErrorAudio)
      return this.voice.current?._play(this.given.clickAudio);
    // The empty source that pauseForAction plays has no audioType and stops here, so silencing a
    // voice never starts another.
    if (audioType !== GuideAudioType.ClickAudio) return;
    this.isCanOpration = true;
    // From the second click voice on the hand has been brought up before, so only the lock on
    // wrong taps is lifted.
    if (this.isPlayIntroduceAudioOver) return;
    this.isPlayIntroduceAudioOver = true;
    this.setState({showClickAnime: true});
  };

  // Taps

  private wrong = () => {
    if (!this.isCanOpration || this.isDone) return;
    // Locked until the error voice and the click voice after it are over, so that quick wrong taps
    // don't start the error voice again and again.
    this.isCanOpration = false;
    this.voice.current?._play(this.given.errorAudio);
  };
  /** Silences the voice; false while taps don't count. */
  private pauseForAction(): boolean {
    if (!this.isPlayIntroduceAudioOver || this.isDone) return false;
    // The member may tap rightly while the error voice still plays. The next line replaces that
    // voice, so the click voice that would lift the lock never comes, and it is lifted here.
    this.isCanOpration = true;
    this.voice.current?._play();
    return true;
  }
  /**
   * Shared by the right button and the animated hand. It doesn't set isDone itself, so a member
   * who has not completed the quote can open the sheet again.
   */
  private act = () => {
    if (!this.pauseForAction()) return;
    if (this.given.step.operationType !== ReceiveOrder)
      return this.quote.current?.show(this.state.data?.order_amount ?? '');
    // The hand goes first, so that it doesn't lie over the animation.
    this.setState({showClickAnime: false});
    this.grabbing.current?._show();
  };
  /**
   * Makes the handler of one button. The same button is right in one step and wrong in another, so
   * the comparison waits until the tap, when the current step is known.
   */
  private tap = (operation: GuideOperationType) => () => {
    if (this.given.step.operationType === operation) this.act();
    else if (this.isPlayIntroduceAudioOver) this.wrong();
  };
  /**
   * Looking at a picture is neither right nor wrong: it stops the voice and leaves the step open.
   */
  private view = (index: number) => {
    if (this.pauseForAction())
      showPictures(
        this.pictures.map(url => ({url})),
        index,
      );
  };

  private quoted = () => {
    if (this.isDone) return;
    this.isDone = true;
    NativeApi.showAutoHideTip(this.isQuoteOrder ? '报价成功' : '请求涨价成功');
    // The tip stays readable for a moment before the step changes. isDone holds off further taps
    // meanwhile, until _load clears it for the next practised step.
    this.after(2, () => this.props.end());
  };
  private taken = () => {
    if (this.isDone) return;
    this.isDone = true;
    this.props.end();
  };

  private get isQuoteOrder() {
    // Compared as text, so 3 and '3' both match; without data the text is 'undefined' and the
    // order counts as an ordinary one.
    return String(this.state.data?.order_type) === QUOTE_ORDER;
  }

  render() {
    const {data, showClickAnime} = this.state;
    // A quote order has one button in the middle, others have two side by side; handPlace relies
    // on this arrangement.
    const buttons = this.isQuoteOrder
      ? [{name: '立即报价', callback: this.tap(Quotation)}]
      : [
          {name: '请求涨价', callback: this.tap(RisePrice)},
          {name: '立即抢单', callback: this.tap(ReceiveOrder)},
        ];
    return (
      <View style={[s.flex1, s.bgc_bg]}>
        <ScrollView
          style={s.flex1}
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => this.header.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
        >
          <Pressable accessible={false} onPress={this.wrong}>
            {this.renderPictures()}
            {data && this.renderOrder(data)}
          </Pressable>
        </ScrollView>
        <Pressable accessible={false} onPress={this.wrong} style={[s.flexRow, s.aCenter, s.gap_4, styles.rules]}>
          <Info size={13} color={s.color9} />
          <Text style={[s.flex1, s.fs_11, s.c_9]}>
            请仔细阅读<Text style={{color: s.colorLink}}>《Zinquo平台交易规则》</Text>及订单信息，接单即表示可配送
          </Text>
        </Pressable>
        {String(data?.order_state) === OrderState.open && <BottomActionBar data={buttons} />}
        <OrderDetailNavBar ref={this.header} isHideBack />
        {showClickAnime && (
          <Touch label="按提示操作" onPress={this.act} style={[styles.hand, this.handPlace]}>
            <Image source={{uri: imageUrl('zq_noviceGuide/step_click_anime.gif')}} style={styles.pointing} />
          </Touch>
        )}
        <NoviceGuideVideo
          ref={this.voice}
          end={this.voiceEnded}
          style={styles.unseen}
          wordsAt={{top: s.NavBarHeight + 56}}
        />
        <QuoteTimeSheet ref={this.quote} callback={this.quoted} />
        <TimedGrabAnimation ref={this.grabbing} hideBack={() => this.grabbed.current?._show()} />
        <GrabSuccessModal ref={this.grabbed} callback={this.taken} />
      </View>
    );
  }

  private get handPlace() {
    // Distance from the screen's edge to the hand when there are two buttons. At a width of 400 it
    // is 400 / 4 - 32 = 68, so the hand covers 68 to 148 on the left or 252 to 332 on the right;
    // for the single button it starts at (400 - 80) / 2 = 160.
    const side = s.SCREEN_WIDTH / 4 - 32;
    if (this.given.step.operationType === RisePrice) return {left: side};
    return this.given.step.operationType === Quotation ? {left: (s.SCREEN_WIDTH - HAND) / 2} : {right: side};
  }

  private renderPictures() {
    const {pictures} = this;
    return (
      <View style={{height: PICTURES}}>
        {pictures.length > 0 && <PictureCarousel pictures={pictures} label="查看花图" onPress={this.view} />}
      </View>
    );
  }

  private renderOrder(order: DetailOrder) {
    const {isQuoteOrder} = this;
    // Conditions that fail leave false in the list, and the filter drops it. With '0' in both
    // fields only the greeting card's tag remains. The texts differ, so they can serve as keys.
    const tags = [
      Number(order.isinvoice) !== 0 && '需要发票',
      '需要贺卡',
      String(order.examine_status) !== '0' && '花图审核',
    ].filter(Boolean);
    return (
      <View style={s.gap_8}>
        <View style={[s.bgc_w, s.flexRow, s.aCenter, s.between, s.gap_8, s.p_12]}>
          <View style={[s.flex1, s.gap_4]}>
            {isQuoteOrder ? (
              <Text style={[s.fs_16, s.fw_b, s.c_t]}>报价订单，先评估后报价</Text>
            ) : (
              <Text style={[s.fs_15, s.fw_b, s.c_t]}>
                ¥<Text style={{fontSize: 24}}>{order.order_amount}</Text>
              </Text>
            )}
            <Text style={[s.fs_11, s.c_9]}>{isQuoteOrder ? '' : '已付款，'}Zinquo提供资金担保</Text>
          </View>
          <View style={[s.aEnd, s.gap_4]}>
            <View style={[s.flexRow, s.aCenter, s.gap_4]}>
              <AlarmClock size={13} color={s.colorTheme} />
              <Text style={[s.fs_12, s.c_t]}>剩余接单倒计时</Text>
            </View>
            <OrderExpiryCountdown expiredTime={2 * DAY} />
          </View>
        </View>
        <Text style={[s.bgc_w, s.p_12, s.fs_15, s.fw_m, s.c_3, {lineHeight: 23}]}>
          {this.flower?.goods_material ?? ''}
        </Text>
        <View style={[s.bgc_w, s.ph_12, s.pv_4]}>
          <Row title="时间">
            <Text style={[s.fs_16, s.fw_b, s.c_t]}>
              {dateFtt('yyyy-MM-dd', new Date(Date.now() + 2 * DAY * 1000))} 当天送达
            </Text>
          </Row>
          <Row title="地址">
            <View style={[s.flexRow, s.gap_8]}>
              <Text style={[s.flex1, s.fs_15, s.c_3, styles.line]}>
                {order.area_info}
                {order.receive_address}
              </Text>
              <View style={s.aCenter}>
                <View style={[s.flexRow, s.aCenter, s.gap_4]}>
                  <MapPin size={14} color={s.colorTheme} />
                  <Text style={[s.fs_14, s.fw_b, s.c_t]}>{order.distance || 0}Km</Text>
                </View>
                <Text style={[s.fs_11, s.c_9]}>仅供参考</Text>
              </View>
            </View>
          </Row>
          <Row title="数量">
            <Text style={[s.fs_15, s.c_3, styles.line]}>{order.quantity}</Text>
          </Row>
          <Row title="说明">
            <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
              {tags.map(tag => (
                <Text key={String(tag)} style={styles.tag}>
                  {tag}
                </Text>
              ))}
            </View>
          </Row>
          <Row title="备注">
            <Text style={[s.fs_15, s.c_3, styles.line]}>{order.remark || '暂无备注'}</Text>
          </Row>
        </View>
        <DealerStatistics order={order} title="鲜花经销商指数" settled={['手动立即到账', '7天自动到账']} />
      </View>
    );
  }
}

const Row = ({title, children}: {title: string; children: ReactNode}) => (
  <View style={[s.flexRow, s.pv_8]}>
    <Text style={[s.fs_14, s.c_6, styles.title]}>{title}</Text>
    <View style={s.flex1}>{children}</View>
  </View>
);

/**
 * Must stand above styles, which reads it while the module loads; handPlace reads it later, when
 * rendering.
 */
const HAND = 80;
const styles = StyleSheet.create({
  rules: {paddingHorizontal: 12, paddingVertical: 8, backgroundColor: '#FFF9F3'},
  title: {width: 44, lineHeight: 24},
  line: {lineHeight: 24},
  tag: {
    ...s.fs_12,
    color: s.colorWarn,
    backgroundColor: '#FFF3E8',
    borderRadius: 4,
    overflow: 'hidden',
    lineHeight: 24,
    paddingHorizontal: 8,
  },
  hand: {position: 'absolute', bottom: 30, width: HAND, height: HAND, zIndex: 6},
  /** Turned, so that the hand points down at the button. */
  pointing: {width: HAND, height: HAND, transform: [{rotate: '180deg'}]},
  /** A voice has no picture. */
  unseen: {position: 'absolute', width: 0, height: 0},
});
