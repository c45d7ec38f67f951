/*
 * Holds the order's pictures, price, notices and goods, and keeps its own copy of the order in
 * state. The owner doesn't pass the order as a prop but hands it over by calling `_reloadView`,
 * after each load; until then the state is an empty order and the pictures show a spinner.
 * Choosing a flower in the strip changes pictures and goods card together. Changes made in the
 * notice switch go into the local copy and through `onChange` to the owner, so that both stay
 * alike.
 */
import {CircleAlert, Info, TriangleAlert} from 'lucide-react-native';
import {createRef, type ReactNode} from 'react';
import {ActivityIndicator, Image, StyleSheet, Text, View} from 'react-native';
import {showPictures} from '../../../Component/ImagePagerModal';
import {Living} from '../../../Component/Living';
import {PictureCarousel} from '../../../Component/PictureCarousel';
import {AppIsLogin, hasShop} from '../../../globals';
import type {LoginInfo} from '../../../model/login';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn, textsIn} from '../../../util';
import {OrderStatus} from '../codes';
import {GoodsCard, GoodsStrip} from './GoodsCard';
import {type DetailGoods, type DetailOrder, isOutbid} from './order';
import {PriceBand} from './PriceBand';
import {RefuseOrderNoticeSwitch} from './RefuseOrderNoticeSwitch';

interface Props {
  /** Loads the order anew. */
  callback: () => void;
  /** The page's record has to know what was changed here. */
  onChange: (patch: Partial<DetailOrder>) => void;
  /** '1': the order was opened from a push notice. */
  isPushEnter?: string;
  userInfo?: LoginInfo | null;
  /** Between the goods' strips and what is to be made. */
  children?: ReactNode;
}
interface State {
  order: Partial<DetailOrder>;
  orderStatus: OrderStatus;
  /**
   * This and `currentFlower` belong together: whoever sets one has to set the other, or the strip
   * would mark a different flower than the one shown.
   */
  currentFlowerIndex: number;
  currentFlower: DetailGoods;
  /** The shop has quoted, and another one got the order. */
  isExpired: boolean;
  isShowSpacialIcon: boolean;
}
/** On a small phone lower: when and where the flowers go is seen beside the button that takes the order. */
const PICTURE_HEIGHT = Math.min(384, s.SCREEN_HEIGHT - 378);

/** The upper half of an order's detail: its pictures with the price over them, and what is to be made. */
export class DetailGoodsPriceSection extends Living<Props, State> {
  /**
   * With these values nothing is marked as loaded: `order_id` is absent, which holds back the
   * price band and the reason for a lost quote.
   */
  state: State = {
    order: {},
    orderStatus: OrderStatus.OrderStatus_Wait,
    currentFlowerIndex: 0,
    currentFlower: {},
    isExpired: false,
    isShowSpacialIcon: false,
  };
  private noticeSwitch = createRef<RefuseOrderNoticeSwitch>();

  /**
   * Entry point for the owner, used for the first load and for reloads alike. A reload with goods
   * goes back to the first flower, whichever one was chosen before.
   */
  _reloadView = (order: DetailOrder, orderStatus: OrderStatus) => {
    const first = order.order_goods?.[0];
    // Uses the updater form because parts of the old state live on. `isShowSpacialIcon`, once
    // true, stays true even if a later order has no `desc`, and an order without goods leaves the
    // flower and its index as they were.
    this.setState(({isShowSpacialIcon, currentFlower, currentFlowerIndex}) => ({
      order,
      orderStatus,
      isExpired: isOutbid(order, this.props.userInfo?.store_id),
      isShowSpacialIcon: isShowSpacialIcon || !!order.big_shot_data?.desc,
      currentFlower: first ?? currentFlower,
      currentFlowerIndex: first ? 0 : currentFlowerIndex,
    }));
    // The switch is brought up for an open order when the shop came from a push notice, or when it
    // has already declined such orders. The ref is set by then because the switch is rendered
    // unconditionally.
    if (orderStatus === OrderStatus.OrderStatus_Wait && (this.props.isPushEnter === '1' || isOn(order.is_no_accept)))
      this.noticeSwitch.current?._show();
  };

  private choose = (currentFlowerIndex: number) => {
    // An index without goods yields an empty flower, which falls back to the spinner instead of
    // failing.
    const currentFlower = this.state.order.order_goods?.[currentFlowerIndex] ?? {};
    this.setState({currentFlowerIndex, currentFlower});
  };
  /**
   * The viewer gets `goods_image_picture`, a different list from the `goods_image` in the
   * carousel, yet the carousel's index is used for both. The two lists need the same order for the
   * pressed picture to open.
   */
  private view = (index: number) =>
    showPictures(
      textsIn(this.state.currentFlower.goods_image_picture).map(url => ({url})),
      index,
    );

  render() {
    const {order, orderStatus, currentFlower, currentFlowerIndex, isExpired, isShowSpacialIcon} = this.state;
    const goods = order.order_goods ?? [];
    // The ways to other pushed orders stand at the edges, over the lines below the goods: those must stay legible.
    const isBetweenButtons = this.props.isPushEnter === '1';
    return (
      <View>
        <View style={[s.bgc_w, {height: PICTURE_HEIGHT}]}>
          {this.renderPictures()}
          {isShowSpacialIcon && !!order.big_shot_data?.label && (
            <Image source={{uri: order.big_shot_data.label}} style={styles.stamp} />
          )}
          {!!order.order_id && (
            <PriceBand
              order={order as DetailOrder}
              orderStatus={orderStatus}
              isExpired={isExpired}
              deliveryTime={currentFlower.deliveryTime}
              callback={this.props.callback}
            />
          )}
        </View>
        <RefuseOrderNoticeSwitch
          ref={this.noticeSwitch}
          data={order}
          onChange={patch => {
            // Merges into the state as it is at that moment, so a patch doesn't undo an order
            // loaded in between. The owner gets the same patch; without it, its next hand-over
            // could bring back the old value.
            this.setState(now => ({order: {...now.order, ...patch}}));
            this.props.onChange(patch);
          }}
        />
        {this.renderLostReason()}
        {hasShop() && isOn(order.is_new_low_credit) && !!order.is_new_low_credit_txt && (
          <View style={[s.flexRow, s.gap_8, styles.strip, {backgroundColor: '#FFECEC'}]}>
            <CircleAlert size={16} color={s.colorTheme} />
            <Text style={[s.flex1, s.fs_13, {color: s.colorTheme, lineHeight: 19}]}>{order.is_new_low_credit_txt}</Text>
          </View>
        )}
        {goods.length > 1 && <GoodsStrip goods={goods} index={currentFlowerIndex} onChoose={this.choose} />}
        {isShowSpacialIcon && (
          <View style={[s.flexRow, s.aCenter, s.gap_8, styles.strip, {backgroundColor: '#FF8A3D'}]}>
            <Info size={16} color={s.colorW} />
            <Text style={[s.flex1, s.fs_13, s.c_w]}>{order.big_shot_data?.desc}</Text>
          </View>
        )}
        <View style={isBetweenButtons && [s.bgc_w, s.ph_16]}>{this.props.children}</View>
        <GoodsCard order={order} goods={currentFlower} isBetweenButtons={isBetweenButtons} />
      </View>
    );
  }

  private renderPictures() {
    const {currentFlower, currentFlowerIndex} = this.state;
    const pictures = currentFlower.goods_image ?? [];
    // Covers the time before the first load as well as a flower without pictures: both show the
    // spinner.
    if (!pictures.length)
      return (
        <View style={[s.fill, s.center]}>
          <ActivityIndicator color={s.color9} />
        </View>
      );
    // The key makes a new carousel for each flower, so it starts at the first picture rather than
    // at the place reached in the last one. The margin is taken from the picture's height: on a
    // screen 667 high the picture is 289 high and the margin 195.
    return (
      <PictureCarousel
        key={currentFlowerIndex}
        pictures={pictures}
        label="查看花图"
        marginTop={PICTURE_HEIGHT - 94}
        onPress={this.view}
      />
    );
  }

  /** Why another shop's quote was chosen. */
  private renderLostReason() {
    const {order, orderStatus} = this.state;
    const {robbed_reason, is_dis_icon, is_dis_credit_score} = order.diagnosis_array ?? {};
    // All four must hold: the order is loaded, it has been taken, it was up for quotes, and there
    // is a reason to show. An order taken at a fixed price gets no such line.
    if (
      !order.order_id ||
      orderStatus !== OrderStatus.OrderStatus_HadReceive ||
      !isOn(order.is_quote) ||
      !robbed_reason
    )
      return null;
    // The warning sign and the link to the credit score are switched separately by the server, so
    // the reason may stand with either, both or neither. The link does nothing while nobody is
    // logged in.
    return (
      <View style={[s.flexRow, s.gap_8, styles.strip, {backgroundColor: '#FFF4E8'}]}>
        {isOn(is_dis_icon) && <TriangleAlert size={16} color={s.colorWarn} />}
        <Text style={[s.flex1, s.fs_13, {color: s.colorWarn, lineHeight: 19}]}>
          {robbed_reason}
          {isOn(is_dis_credit_score) && (
            <Text
              accessibilityRole="link"
              style={{color: s.colorLink}}
              onPress={() => AppIsLogin && PushToPage('CreditPointsPage')}
            >
              {' '}
              我的信用分&gt;
            </Text>
          )}
        </Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  strip: {...s.ph_12, ...s.pv_8},
  stamp: {position: 'absolute', right: 12, bottom: 66, width: 114, height: 114},
});
