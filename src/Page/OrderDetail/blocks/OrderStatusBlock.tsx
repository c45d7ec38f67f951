/*
 * Shows the photos of an order in two groups, the finished work and the place of delivery, and
 * lets the shop add to the first. Rendering collects both lists, decides whether adding is
 * possible, and leaves the section out if there is neither a photo nor a way to add one. Adding
 * happens on another page, which is handed the parent's callback. The block keeps no list of its
 * own, so new photos appear when the parent passes a new record.
 */
import {StyleSheet, Text, View} from 'react-native';
import {Button} from '../../../Component/Button';
import {DividerLine} from '../../../Component/DividerLine';
import {Section} from '../../../Component/Fact';
import {showPictures} from '../../../Component/ImagePagerModal';
import {Living} from '../../../Component/Living';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {Touch} from '../../../Component/Touch';
import {zq_image_default_url} from '../../../host/images';
import {awaitsPhotoReview, ReceiveOrderState} from '../../../model/order';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {formatDate, isOn, recordsIn} from '../../../util';
import {photoPlaces} from '../photos/places';
import type {DetailOrder, DetailRecord} from '../records';

interface Props {
  order: DetailRecord;
  isReceive?: boolean;
  /** Photos were added. */
  callback: () => void;
}

/**
 * These are texts, which is why `order_state` is made a text before it is compared: a numeric
 * state would match none of them.
 */
const {Receive_WaitDelivery, Receive_Delivery, Receive_SureComplete} = ReceiveOrderState;
/** The flowers can still be photographed, and there is room for another picture. */
const takesPhotos = ({order_state, examine_status, send_img_arr}: DetailOrder) =>
  photoPlaces({examine_status, send_imgurl_array: recordsIn(send_img_arr).map(({img_url = ''}) => img_url)}, '1').free >
    0 && ([Receive_WaitDelivery, Receive_Delivery, Receive_SureComplete] as string[]).includes(String(order_state));
/**
 * Meant for a shop that can add photos and has no finished picture yet; one picture is enough to
 * make it go.
 */
const WARNING = '完工实拍图是处理订单纠纷的重要凭证，请拍照上传真实照片，若完工实拍图与产品不符，将由接单方承担损失。';

/** The photos that prove the work: the finished flowers, and where they were brought. */
export class OrderStatusBlock extends Living<Props> {
  /**
   * The callback is read from the props at the tap, so the photo page gets the one that is current
   * then.
   */
  private add = (order: DetailOrder) =>
    PushToPage('OrderStorePhotoPage', {
      type: '1',
      order_id: order.order_id,
      isAllowPhoto: isOn(order.is_select_photo),
      callback: this.props.callback,
    });

  render() {
    const {order, isReceive} = this.props;
    const info = order.order_info ?? ({} as DetailOrder);
    // Both are arrays from here on, so the length checks below need no further test for a missing
    // field.
    const [made, brought] = [recordsIn(info.send_img_arr), recordsIn(info.confirm_img_arr)];
    const canAdd = !!isReceive && takesPhotos(info);
    // A releaser sees no section until there is a photo. A shop that may add one sees it empty,
    // because the button is in its title.
    if (!made.length && !brought.length && !canAdd) return null;
    const inReview = String(info.order_state) === Receive_WaitDelivery && awaitsPhotoReview(info);
    // The reviewer's words go first. In review without such words, or outside review, the general
    // warning applies if the shop can add and has no finished photo; otherwise the text is empty
    // and no strip is drawn.
    const warning = (inReview && info.examine_desc) || (canAdd && !made.length ? WARNING : '');
    return (
      <Section
        title="花图凭证"
        right={canAdd && <Button small look="line" text="新增花图" onPress={() => this.add(info)} />}
      >
        <DividerLine />
        {!!warning && <Text style={[s.fs_12, styles.warning]}>{warning}</Text>}
        {this.renderPhotos('多角度完工实拍图', made)}
        {this.renderPhotos('送达现场实景图', brought)}
      </Section>
    );
  }

  private renderPhotos(title: string, photos: NonNullable<DetailOrder['send_img_arr']>) {
    if (!photos.length) return null;
    // No photo is dropped, even one without an address, because `index` counts in the unfiltered
    // list. The large picture is preferred, then the small one, then the default.
    const view = (index: number) =>
      showPictures(
        photos.map(({big_img_url, img_url}) => ({url: big_img_url || img_url || zq_image_default_url})),
        index,
      );
    return (
      <View style={s.mt_12}>
        <Text style={[s.fs_13, s.c_6, s.mb_8]}>{title}</Text>
        <View style={[s.flexRow, s.flexWrap, s.gap_8]}>
          {photos.map(({img_url, add_time, is_no_qualified}, at) => {
            // Sixteen characters hold a text like 2027-01-02 14:00, so seconds after it would be
            // cut off. The split at the space gives the two lines under the picture; an empty text
            // gives an empty date and no time.
            const taken = formatDate(add_time).slice(0, 16);
            const [date, time] = taken.split(' ');
            // The spoken label leaves out parts that are false or empty, so a photo without doubt
            // is read as its title, number and time.
            return (
              <Touch
                key={at}
                role="imagebutton"
                label={[`查看${title}${at + 1}`, isOn(is_no_qualified) && '可能不合格', taken]
                  .filter(Boolean)
                  .join('，')}
                onPress={() => view(at)}
              >
                <PlaceholderImage url={img_url || zq_image_default_url} style={styles.photo} />
                {isOn(is_no_qualified) && <Text style={[s.fs_10, s.c_w, s.ta_c, styles.doubt]}>可能不合格</Text>}
                <Text style={[s.fs_11, s.c_6, s.ta_c, s.mt_4]}>{date}</Text>
                <Text style={[s.fs_11, s.c_6, s.ta_c]}>{time}</Text>
              </Touch>
            );
          })}
        </View>
      </View>
    );
  }
}

/**
 * Four pictures share a line, and 78 must cover the gaps between them and the margins of the card.
 * A screen 360 wide gives (360 - 78) / 4 = 70.5. The strip of doubt starts at SIDE - 16 and is 16
 * high, so it ends at the picture's lower edge; change both together.
 */
const SIDE = (s.SCREEN_WIDTH - 78) / 4;
const styles = StyleSheet.create({
  photo: {width: SIDE, height: SIDE, borderRadius: 6},
  doubt: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: SIDE - 16,
    lineHeight: 16,
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
  warning: {marginTop: 10, padding: 8, borderRadius: 6, color: s.colorWarn, backgroundColor: '#FFF4E8', lineHeight: 18},
});
