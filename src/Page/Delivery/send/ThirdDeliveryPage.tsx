/*
 * Sends an order to outside courier platforms, filling in the steps the shared send form leaves
 * open. Finished photos are sorted into places, one for each angle and a last one for the rest,
 * and the places appear step by step as earlier ones are filled. The fields used for the price
 * inquiry go into the order too, joined by the photos, the chosen platforms and the entries of the
 * micro-store switch. Making the order leads to payment, straight to the order's page, or back to
 * fresh prices when the old ones have expired.
 */
import {Camera} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {TextRow} from '../../../Component/forms';
import {NavBar} from '../../../Component/NavBar';
import {FinishedPhotoRow} from '../../../Component/orders/FinishedPhotoRow';
import type {Picture} from '../../../Component/PictureGrid';
import {imageUrl} from '../../../host/images';
import {WaitToDo} from '../../../host/toast';
import {takePhoto} from '../../../services/media';
import * as s from '../../../style';
import {cents, keyValueNotNull, NUM_RULE, showDistance} from '../../../util';
import {placeFields} from './addresses';
import {type DeliveryData, DeliverySendForm} from './DeliverySendForm';
import {PublishToNkStoreSwitch} from './PublishToNkStoreSwitch';

/** The sides from which finished flowers are shown, in this order. */
const FinishedPhotoAngle = {FONT: 0, SIDE: 1, OVERHEAD: 2} as const;
/**
 * Each type must equal its index in this list: types are compared with the highest filled place
 * and passed to drawPlace, which uses them as indexes. Angle and ending are apart so that the tile
 * can stress the first character; joined they read 正面图.
 */
const angles = [
  {type: FinishedPhotoAngle.FONT, angle: '正', ending: '面图', sample: 'examp1.jpg'},
  {type: FinishedPhotoAngle.SIDE, angle: '侧', ending: '面图', sample: 'examp2.jpg'},
  {type: FinishedPhotoAngle.OVERHEAD, angle: '俯', ending: '拍图', sample: 'examp3.jpg'},
];
/** The place of all further photos. */
const MORE = angles.length;
const OUTDATED = '1001';

export interface MadeOrder {
  ps_order_id?: string | number;
  order_price?: string | number;
}

/** Calls a rider of the outside platforms that the shop has authorised. */
export default class ThirdDeliveryPage extends DeliverySendForm {
  protected readonly isOutside = true;
  protected readonly severalText =
    '同时呼叫多个第三方配送平台需先支付所选第三方平台价格总和，呼叫可能存在延迟， 请耐心等待。在某一平台接单后，其余平台所支付的费用将退回Zinquo余额。';
  private store = createRef<PublishToNkStoreSwitch>();
  /**
   * One ref for each place; the null adds the one for the further photos, which have no entry in
   * angles.
   */
  private rows = [...angles, null].map(() => createRef<FinishedPhotoRow>());
  /** How many photos of each place came with the order. */
  private kept = [0, 0, 0, 0];
  /** Places that were shown once stay. */
  private highest = -1;
  /**
   * Goes from false to true and not back, so the further photos stay reachable after an angle's
   * photo is removed.
   */
  private hasMore = false;
  /**
   * Shared by all places: the warning comes once for the page, not once per tile.
   */
  private isWarned = false;

  protected head() {
    return <NavBar title={this.title} backgroundColor={s.colorClear} lineColor={s.colorClear} />;
  }

  /**
   * Photos are placed by position alone. Five photos become 1, 1, 1 and 2; two become 1, 1, 0 and
   * 0. Missing ones leave empty lists, so there are four places in any case.
   */
  protected placePhotos = (photos: Picture[]) => {
    const places = [...angles.map((_, at) => photos.slice(at, at + 1)), photos.slice(MORE)];
    this.kept = places.map(place => place.length);
    this.count(places);
    return places;
  };
  /**
   * Takes the furthest filled angle, not the number of filled ones: a lone side photo gives 1,
   * which opens the places 0 to 2. Without any photo, highest keeps its value. The further photos
   * open when all three angles are filled at the same time.
   */
  private count(places: Picture[][]) {
    const filled = angles.filter((_, at) => places[at]?.length);
    this.highest = Math.max(this.highest, ...filled.map(({type}) => type));
    this.hasMore ||= filled.length === angles.length;
  }
  /**
   * Builds on the state at the time of the update, so that two rows changing shortly after each
   * other do not undo one another.
   */
  private photosChanged = (at: number) => (photos: Picture[]) =>
    this.setState(({photos: before}) => {
      const places = this.rows.map((_, place) => (place === at ? photos : (before[place] ?? [])));
      // Changes instance fields inside a state updater. That does no harm if React runs the
      // updater again, because count only raises highest and sets hasMore, with the same result
      // for the same places.
      this.count(places);
      return {photos: places};
    });

  /**
   * Shared by inquiry and order, so that both speak of the same addresses and pickup time.
   */
  private get fields() {
    const {sender, receiver} = this.state;
    return {
      order_id: this.order_id,
      ...placeFields('send', sender),
      ...placeFields('re', receiver),
      pickup_time: this.pickup_time,
    };
  }
  /**
   * The sender's area ids fall back to empty text when undefined. An empty tip is left out of the
   * request altogether.
   */
  protected inquire = () => {
    const {sender, tip} = this.state;
    const {id = '', province_id = '', city_id = '', area_id = ''} = this.withArea(sender);
    return ask('ps_delivery_inquiry', {
      ...this.fields,
      id,
      send_province_id: province_id,
      send_city_id: city_id,
      send_area_id: area_id,
      is_new_inquiry: '1',
      inquiry_type: this.params.inquiry_type ?? '1',
      ...(tip && {tips: tip}),
    });
  };

  /**
   * Rows that are not drawn have no ref and are passed over; the first row with something unsent
   * supplies the message. The receiver needs both an address detail and a name. Unlike a missing
   * upload, having no photos at all breaks no rule here.
   */
  protected rules = () => {
    const unsent = this.rows.map(({current}) => current?.unsent()).find(Boolean) ?? '';
    return {
      receiver: [
        [this.state.receiver.address_detail && this.state.receiver.name, '请完善收货地址', 'receiver'],
      ] as const,
      photos: [[!unsent, unsent, 'photos']] as const,
    };
  };

  /** What becomes of the flowers in the micro-store; nothing for a shop without one. */
  private get forStore() {
    // The ref is empty when the switch is not drawn, which is the case for a shop without a
    // positive nk_shop_id; the order then carries no micro-store fields.
    const chosen = this.store.current?._backData();
    if (!chosen) return {};
    const {is_open, cate, to_nk_price} = chosen;
    if (is_open !== '1') return {send_to_nk: is_open};
    const suggested = this.record.value?.to_nk_price;
    // Compared in cents, so that 12.5 and "12.50" are the same price and count as untouched.
    // Without a suggested price, whatever is in the field counts as adjusted. An emptied field is
    // sent as '0'.
    const isAdjusted = !keyValueNotNull(suggested) || cents(to_nk_price) !== cents(suggested);
    return {
      send_to_nk: is_open,
      adjust_price: isAdjusted ? '1' : '0',
      ...(isAdjusted && {adjusted_price: to_nk_price || '0'}),
      ...(cate.length > 0 && {category_id: cate.map(({cat_id}) => cat_id).join(',')}),
    };
  }

  /**
   * Flattening keeps the order of the places: front, side, top, then the further photos.
   */
  protected create = () => {
    return this.make<'ps_delivery_add_ps_order'>({
      path: 'ps_delivery_add_ps_order',
      params: {
        ...this.fields,
        goods_img: this.state.photos.flat().map(({name}) => name),
        delivery_data: this.delivery_data,
        ...this.forStore,
      },
      // Only the status for expired prices is handled here, and true reports that; other refusals
      // are given back with false. The prices are refreshed after the message, unless the page is
      // gone by then.
      refused: ({status}) => {
        if (status !== OUTDATED) return false;
        WaitToDo('平台信息已超时，请重新选择平台下单', () => this.gone || this.chooser.current?._refresh());
        return true;
      },
      done: ({data, msg}) => {
        // An amount above zero still has to be paid. Otherwise, also when no data came back, the
        // order counts as made and its page opens.
        if (data && cents(data.order_price) > 0)
          return this.pay(String(data.ps_order_id ?? ''), String(data.order_price));
        WaitToDo(msg || '下单成功');
        this.toDetail();
      },
    });
  };

  protected priceLines = (): [string, string][] => {
    // A distance of zero or an unknown one drops the whole line instead of showing an empty
    // distance.
    const distance = Number(this.state.chosen[0]?.distance ?? 0);
    return [
      ...(distance > 0 ? ([['配送里程', showDistance(distance)]] as [string, string][]) : []),
      ['基础运费', `${this.total}元`],
    ];
  };

  // Photos

  private camera = async () => (await takePhoto())?.url ?? '';
  /** Back from the camera without a photo: once it is said what photos are good for. */
  private noPhoto = (at: number) => async () => {
    if (this.isWarned) return;
    // Set before the dialog is awaited, so that a second return without a photo cannot open
    // another one on top.
    this.isWarned = true;
    const goesOn = await this.confirm({
      title: '确认取消拍摄?',
      text: (
        <Text>
          平台会根据完工实拍图质量<Text style={s.c_t}>（是否清晰、是否有多角度图片等）</Text>
          对每笔订单进行综合评判，若完工实拍图质量不佳，<Text style={s.c_t}>将直接影响您的店铺信用分！</Text>
        </Text>
      ),
      cancel: '取消拍摄',
      ok: '继续拍摄',
    });
    // Reopens the camera of the same place the user came from.
    if (goesOn) void this.rows[at]?.current?.takePhoto();
  };

  /**
   * For the last place there is no entry in angles, so look is undefined: the row then takes three
   * photos instead of one and has neither caption nor sample picture. Three angles and three more
   * make up the 6 shown in the counter.
   */
  private drawPlace(at: number) {
    const look = angles[at];
    const name = look ? look.angle + look.ending : '更多图片';
    return (
      <FinishedPhotoRow
        key={at}
        ref={this.rows[at]}
        photos={this.state.photos[at] ?? []}
        fixed={this.kept[at]}
        limit={look ? 1 : 3}
        side={SIDE}
        onlyTakePhoto
        camera={this.camera}
        onNone={this.noPhoto(at)}
        onChange={this.photosChanged(at)}
        caption={look && name}
        addText={`拍摄${name}`}
        addTile={
          <>
            {look && <Image source={{uri: imageUrl(look.sample)}} style={[s.fill, styles.sample]} />}
            {look && <View style={[s.fill, styles.sample, styles.dark]} />}
            <View>
              <Camera size={24} color={look ? s.colorW : s.color9} />
            </View>
            <Text maxFontSizeMultiplier={1} style={[s.fs_11, styles.pill, look ? styles.onDark : styles.onGrey]}>
              拍摄
              <Text maxFontSizeMultiplier={1} style={[s.fs_13, s.fw_b]}>
                {look ? look.angle : '更多'}
              </Text>
              {look ? look.ending : '图片'}
            </Text>
          </>
        }
      />
    );
  }

  /**
   * One empty angle is offered beyond the furthest filled one. At the start highest is -1, so just
   * the front view is drawn; after its photo the side view follows.
   */
  protected drawGoods(data: DeliveryData) {
    const count = this.state.photos.flat().length;
    return (
      <>
        <View style={[s.card, s.gap_12]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>
            商品多角度完工实拍图<Text style={[s.fs_13, s.fw_n, s.c_9]}>({count}/6)</Text>
          </Text>
          <View style={[s.flexRow, {gap: GAP}]}>
            {angles.map(({type}) => type <= this.highest + 1 && this.drawPlace(type))}
          </View>
          {this.hasMore && this.drawPlace(MORE)}
          <Text style={[s.fs_12, s.c_t, {lineHeight: 18}]}>
            *拍摄真实清晰的完工实拍图，以便在订单纠纷时作为维权凭证；高质量、多角度实拍图还能助您提高店铺信用分，提升店铺在下单方优选合作店时的竞争力。
          </Text>
        </View>
        {Number(data.nk_shop_id) > 0 && <PublishToNkStoreSwitch ref={this.store} data={data} />}
      </>
    );
  }

  /**
   * The tip is cut to eight characters after NUM_RULE has gone over it. isTyping is set with each
   * change and cleared when the field loses focus.
   */
  protected drawTip() {
    return (
      <TextRow
        label="添加小费"
        value={this.state.tip}
        onChange={text => this.setState({tip: NUM_RULE(text).slice(0, 8), isTyping: true})}
        onBlur={() => this.setState({isTyping: false})}
        keyboardType="numeric"
        textAlign="right"
        clearButtonMode="while-editing"
        placeholder="请输入小费金额"
        right="元"
      />
    );
  }
}

/** As between the further photos. */
const GAP = 8;
/**
 * Rounded down so that three tiles and two gaps fit the row: a screen 375 wide leaves 375 - 48 -
 * 16 = 311, which gives tiles of 103. The class above may use these constants because it reads
 * them while drawing, after the module has loaded.
 */
const SIDE = Math.floor((s.SCREEN_WIDTH - 48 - 2 * GAP) / 3);
const styles = StyleSheet.create({
  sample: {borderRadius: 6},
  dark: {backgroundColor: 'rgba(0,0,0,0.45)'},
  pill: {marginTop: 8, paddingHorizontal: 5, lineHeight: 22, borderRadius: 11, overflow: 'hidden'},
  onDark: {color: s.color3, backgroundColor: s.colorW},
  onGrey: {color: s.color6, backgroundColor: '#E6E6E6'},
});
