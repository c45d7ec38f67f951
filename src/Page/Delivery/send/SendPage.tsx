/*
 * Fills in the steps that the shared send form leaves open for one courier service: asking for
 * prices, checking the entries, making the order and going on to payment. Prices and order are
 * built from the same fields, so what is ordered matches what was priced. Photos use the form's
 * list of places, of which there is just one here, and goods are picked in a dialog.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {ChoiceRow, FieldView, FormCard} from '../../../Component/forms';
import {FinishedPhotoRow} from '../../../Component/orders/FinishedPhotoRow';
import type {Picture} from '../../../Component/PictureGrid';
import type {PayEnd} from '../../../Component/pay';
import {toast} from '../../../host/toast';
import * as s from '../../../style';
import {recordsIn, showDistance} from '../../../util';
import {areaFields, placeFields} from './addresses';
import {DeliveryGoodsChooser} from './DeliveryGoodsChooser';
import {type DeliveryData, DeliverySendForm} from './DeliverySendForm';

/** Calls a rider through the network's own courier service. */
export default class SendPage extends DeliverySendForm {
  protected readonly isOutside = false;
  protected readonly severalText =
    '同时呼叫多个第三方配送平台需先支付所选第三方平台价格总和，在某一平台接单后，其余平台所支付的费用将退回';
  private photoRow = createRef<FinishedPhotoRow>();
  /**
   * Count of the photos that came with the order, handed to the photo row as its fixed ones.
   */
  private kept = 0;

  /**
   * The form keeps photos as a list of places, hence the list around the list; the row's onChange
   * below must wrap its photos the same way.
   */
  protected placePhotos = (photos: Picture[]) => {
    this.kept = photos.length;
    return [photos];
  };
  /**
   * Empty as long as no photos have been placed in the state.
   */
  private get photos() {
    return this.state.photos[0] ?? [];
  }

  /** What prices and order have in common. */
  private get fields() {
    // Anything that influences the price belongs here, so that the inquiry and the order cannot
    // drift apart.
    const {sender, receiver, goods} = this.state;
    return {
      ...placeFields('send', sender),
      ...placeFields('re', receiver),
      goods_weight: goods.weight,
      num: 1,
      type: '3',
      remarks: '',
      zinquo_order_id: this.order_id,
      pickup_time: this.pickup_time,
    };
  }
  protected inquire = () => ask('delivery/zinquocalc', {...this.fields, goods: this.state.goods.goods});

  /**
   * A rule is a condition, the message for when it fails, and the field it belongs to; 'photos'
   * matches the FieldView drawn below. Before the photo row is mounted there is no ref, and unsent
   * counts as empty.
   */
  protected rules = () => {
    const unsent = this.photoRow.current?.unsent() ?? '';
    return {
      receiver: [[this.state.receiver.name, '请完善收货人姓名', 'receiver']] as const,
      photos: [
        [!unsent, unsent, 'photos'],
        [this.photos.length, '至少上传1张完工实拍图', 'photos'],
      ] as const,
    };
  };

  protected create = () => {
    const {sender, receiver, chosen} = this.state;
    // Read once, so that the price in the order and the amount handed to payment are the same even
    // if the choice changes while the request runs.
    const {total} = this;
    return this.make<'delivery/addorder'>({
      path: 'delivery/addorder',
      params: {
        ...this.fields,
        ...areaFields('send', this.withArea(sender)),
        ...areaFields('re', this.withArea(receiver)),
        goods_imgs: this.photos.map(({url}) => url),
        goods_img: this.photos.map(({name}) => name),
        goods: '鲜花',
        source: 1,
        order_price: total,
        platform: chosen.at(-1)?.platform,
        delivery_data: this.isSeveral ? this.delivery_data : [],
      },
      // The answer's data is the id to pay for; a missing one becomes empty text instead of
      // "undefined".
      done: ({data}) => this.pay(String(data ?? ''), total),
    });
  };
  /**
   * Turned into text so that 1 and '1' both count. With nothing chosen the comparison is with
   * "undefined" and gives false, so delivery_data goes out empty.
   */
  private get isSeveral() {
    return String(this.state.chosen[0]?.is_all) === '1';
  }

  /** The order can be paid from its own page later. */
  protected payEnded = (end: PayEnd) => {
    // A refused payment ends here and does not reach toDetail; the other endings go to the order's
    // page, with a toast when it was paid.
    if (end === 'refused') return this.finish({seconds: 2, tells: 'late'});
    if (end === 'paid') toast('支付成功');
    this.toDetail();
  };

  protected priceLines = (): [string, string][] => [
    ['商品重量', `${this.state.goods.weight}kg`],
    ['配送里程', showDistance(this.state.chosen.at(-1)?.distance ?? 0)],
    ['基础运费', `${this.total}元`],
  ];

  /**
   * An empty list of kinds opens no dialog, and a dialog closed without a choice leaves the
   * earlier goods in place.
   */
  private chooseGoods = async (data: DeliveryData) => {
    const kinds = recordsIn(data.goods_info);
    if (!kinds.length) return toast('暂无数据');
    const goods = await this.dialog(DeliveryGoodsChooser, {title: '物品信息', data: kinds, chosen: this.state.goods});
    if (goods) this.setState({goods});
  };

  /**
   * Goods "A" weighing 2 read "A/2公斤"; while no goods are chosen the empty value lets the
   * placeholder show.
   */
  protected drawGoods(data: DeliveryData) {
    const {goods, weight} = this.state.goods;
    return (
      <FormCard>
        <ChoiceRow
          label="请选择物品信息"
          labelWidth={110}
          value={goods && `${goods}/${weight}公斤`}
          placeholder="请选择"
          onPress={() => void this.chooseGoods(data)}
        />
        <FieldView field="photos">
          <View style={[s.gap_8, s.pv_12]}>
            <Text style={[s.fs_14, s.c_3]}>请上传商品实物图</Text>
            <FinishedPhotoRow
              ref={this.photoRow}
              photos={this.photos}
              fixed={this.kept}
              side={72}
              onlyTakePhoto
              showPrompt
              onChange={photos => this.setState({photos: [photos]})}
            />
            <Text style={[s.fs_12, s.c_9, {lineHeight: 18}]}>
              {'* 1. 确认货品完整；2. 多角度完整拍摄货品；\n  3. 照片清晰；'}
            </Text>
          </View>
        </FieldView>
      </FormCard>
    );
  }
}
