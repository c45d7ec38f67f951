/*
 * Draws one shop of a list with its marks, goods and buttons, and runs what they start: opening
 * the shop, contacting it, ordering, or marking it as one not to cooperate with. The shop record
 * is shared and changed in place, by this row, by ShopContact and by the detail page's willBack.
 * The row therefore compares the record's text with the text it last drew. While the member is
 * choosing a shop for an order, the actions hand the record back through returnData and leave the
 * page.
 */
import {ChevronRight, MapPin, MessageCircle, MessagesSquare, Phone} from 'lucide-react-native';
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {imageUrl, zq_image_default_url} from '../../host/images';
import {type CityData, cityIds} from '../../model/area';
import {TEXT_NK} from '../../model/names';
import type {ShopRecord} from '../../model/shop';
import {GoBack, PushToPage} from '../../navigation';
import {isOwnShop, mayOrderTo} from '../../services/shops';
import * as s from '../../style';
import {isOff, isOn, textsIn} from '../../util';
import {nk_goods_lib, PushToNewZinquo} from '../../webProjects';
import {Acting} from '../Acting';
import {Button} from '../Button';
import {CommonAlertModal} from '../CommonAlertModal';
import {CountedText} from '../forms';
import {PlaceholderImage} from '../PlaceholderImage';
import {Touch} from '../Touch';
import {GuaranteeNoticeModal} from './GuaranteeNoticeModal';
import {ShopContact} from './ShopContact';
import {ShopMarks} from './ShopMarks';

interface Props {
  data: ShopRecord;
  /** The area that the list shows. */
  cityData?: CityData;
  /** The member is choosing the shop of an order. */
  release_order?: boolean;
  /**
   * The area comes only from the order button; a choice made on the detail page passes the shop
   * alone.
   */
  returnData?: (shop: ShopRecord, area?: CityData) => void;
  refreshList?: () => void;
  /**
   * Preferred over refreshList when ShopContact has the shops read again after a login or a
   * verified name.
   */
  getDataWithTypeIndex?: () => void;
  /** '1': opened to find shops that one does not cooperate with. */
  isAddNotCoop?: string;
  /** The place in the city's credit ranking, from 1, shows. */
  isCreditRank?: boolean;
}
interface State {
  reason: string;
  /** A dialog of this row was opened: only then the row draws its dialogs. */
  isAsked: boolean;
}

/**
 * Place 1 takes index 0, so 3 gives three, while 4 or a missing rank gives other. The length of
 * this list also decides from which place the number is written over the picture.
 */
const places = ['first', 'second', 'three'];
const rankPicture = (place: unknown) => imageUrl(`zq_icon_credit_rank_${places[Number(place) - 1] ?? 'other'}.png`);

/** A shop in a list, with all that can be done with it. */
export class ShopListCell extends Acting<Props, State> {
  state: State = {reason: '', isAsked: false};
  /**
   * Mounted from the first draw, so the contact buttons can use it directly. The two dialogs below
   * exist only once isAsked is true.
   */
  private contact = createRef<ShopContact>();
  private guarantee = createRef<GuaranteeNoticeModal>();
  private reason = createRef<CommonAlertModal>();
  /**
   * The record as text, as it was last drawn.
   */
  private shown = '';

  /**
   * The record may be changed in place, and then old and new props hold the same object; only its
   * text shows the difference. A change in another prop alone does not draw the row again, though
   * handlers that read this.props still see the new value.
   */
  shouldComponentUpdate({data}: Props, state: State) {
    return state !== this.state || JSON.stringify(data) !== this.shown;
  }

  /** Its place in the list is paid for; in the ranking it was earned. */
  private get isPromoted() {
    return isOn(this.props.data.is_ad) && !this.props.isCreditRank;
  }

  private open = () => {
    const {data, release_order, refreshList, returnData} = this.props;
    const {store_id, distance} = data;
    const is_ad = this.isPromoted ? '1' : '0';
    // Given to the detail page to bring back two limits that may have changed there. They are
    // copied onto this record, so the next update finds its text different and draws the row.
    const willBack = ({is_limit_im, is_limit_seller_appoint}: ShopRecord) => {
      Object.assign(data, {is_limit_im, is_limit_seller_appoint});
    };
    const chosen = () => {
      returnData?.(data);
      GoBack();
    };
    // Only a member who is choosing gets the callback. It first hands over the shop and then goes
    // back.
    const choosing = release_order ? {isAssign: '1', callback: chosen} : {};
    PushToPage('ShopDetailPage', {store_id, distance, is_ad, refreshList, willBack, ...choosing});
  };

  private order = async () => {
    const {data, cityData = {}, release_order, returnData} = this.props;
    // The check may take time or ask something, and the row can be gone by then; without the
    // second test an order page would open from a list already left.
    if (!(await mayOrderTo(data)) || this.gone) return;
    // The area counts only for a paid place. In the ranking, or for a shop without is_ad, it stays
    // empty.
    const area = this.isPromoted ? cityData : {};
    // Choosing ends here, before the promoted place is reported: that report belongs to orders
    // started from this list.
    if (release_order) {
      returnData?.(data, area);
      return GoBack();
    }
    // Its place among the promoted shops has led to an order: nobody waits for the platform's answer.
    if (this.isPromoted) void ask('sem_new_update_store_sem_st', {store_id: data.store_id, type: 2, ...cityIds(area)});
    PushToPage('PlaceOrderPage', {storeData: data, releaseOrderModel: 1, store_area_data: area});
  };

  private toggleCooperation = () => {
    // The reason dialog is not mounted before the first time, so its ref is null. Showing it in
    // setState's callback waits until it is drawn; called directly, the ?. would silently do
    // nothing. Taking a shop off the list needs no reason and is sent at once.
    if (isOff(this.props.data.is_not_hezuo)) this.setState({isAsked: true}, () => this.reason.current?._show());
    else void this.setCooperation(true);
  };
  /**
   * Adding sends the trimmed reason, which may be empty; removing sends only the person.
   */
  private setCooperation = (cooperates: boolean) => {
    const {data} = this.props;
    const person = {store_member_id: data.member_id ?? ''};
    return this.write({
      path: cooperates ? 'store_not_cooperative_cancel' : 'store_not_cooperative_create',
      params: cooperates ? person : {...person, black_reason: this.state.reason.trim()},
      says: () => (cooperates ? '已从不合作店铺中删除' : '已添加为不合作店铺'),
      done: () => {
        // The record is changed before setState, so the draw that follows already shows the other
        // button text. Clearing the reason leaves the field empty for the next time.
        data.is_not_hezuo = cooperates ? '0' : '1';
        this.setState({reason: ''});
      },
    });
  };

  private toGoods = () => {
    const {nk_shop_id = '', member_id = ''} = this.props.data;
    void PushToNewZinquo({goPath: `${nk_goods_lib()}&shopid=${nk_shop_id}&memeberid=${member_id}`});
  };

  render() {
    const {data, isAddNotCoop, isCreditRank, getDataWithTypeIndex, refreshList} = this.props;
    const {isAsked, reason} = this.state;
    // Noted while drawing, so shouldComponentUpdate compares with what is on the screen and not
    // with props that were passed over.
    this.shown = JSON.stringify(data);
    const {store_name = '', store_label, store_address, three_month_order, credit_points, rank} = data;
    // A missing, zero or unreadable distance gives an empty text, which is filtered out below, so
    // the address stands without a leading bar.
    const distance = Number(data.distance) > 0 ? `${data.distance}km` : '';
    // A figure that is missing or not above 0 becomes false and drops out. With 680 points and no
    // orders only 信用分680 remains; with neither, the line is not drawn at all.
    const figures = [
      Number(credit_points) > 0 && `信用分${credit_points}`,
      Number(three_month_order) > 0 && `近3月接单${three_month_order}单`,
    ].filter(Boolean);
    return (
      <View style={styles.cell}>
        <View style={[s.flexRow, s.gap_8]}>
          <Touch onPress={this.open} style={[s.flexRow, s.flex1, s.gap_12]}>
            <PlaceholderImage url={store_label} style={styles.picture} />
            <View style={[s.flex1, {gap: 5}]}>
              <View style={[s.flexRow, s.aCenter, s.gap_4]}>
                {isCreditRank && (
                  <View accessible accessibilityLabel={`第${rank}名`} style={[s.center, styles.rank]}>
                    <Image source={{uri: rankPicture(rank)}} resizeMode="contain" style={s.fill} />
                    {/* From the fourth place on the picture has no number: it is written over it. */}
                    {Number(rank) > places.length && <Text style={styles.place}>{rank}</Text>}
                  </View>
                )}
                <Text numberOfLines={2} style={[s.fs_16, s.fw_m, s.c_3, {flexShrink: 1}]}>
                  {store_name}
                </Text>
                {this.isPromoted && <Text style={styles.ad}>广告</Text>}
              </View>
              {figures.length > 0 && <Text style={[s.fs_12, s.c_6]}>{figures.join('  ·  ')}</Text>}
              <View style={[s.flexRow, s.aCenter, {gap: 2}]}>
                <MapPin size={12} color={s.color9} />
                <Text numberOfLines={2} style={[s.fs_12, s.c_9, s.flex1]}>
                  {[distance, store_address].filter(Boolean).join(' | ')}
                </Text>
              </View>
            </View>
          </Touch>
        </View>
        <View style={[s.flexRow, s.aCenter, s.gap_8, {marginTop: 10}]}>
          <ShopMarks shop={data} style={s.flex1} />
          <Touch hitSlop={10} onPress={() => this.setState({isAsked: true}, () => this.guarantee.current?.show())}>
            <Text style={[s.fs_12, {color: s.colorLink}]}>服务保障</Text>
          </Touch>
        </View>
        {this.renderGoods()}
        <View style={styles.actions}>
          {this.action('聊天', () => this.contact.current?.chat(data), <MessageCircle size={16} color={s.color6} />)}
          {this.action('微信', () => this.contact.current?.wechat(data), <MessagesSquare size={16} color={s.color6} />)}
          {this.action('电话', () => this.contact.current?.call(data), <Phone size={15} color={s.color6} />)}
          <View style={[s.flexRow, s.jEnd, s.gap_8, {flexGrow: 1}]}>
            {isOn(isAddNotCoop) && !isOwnShop(data) && (
              <Button
                small
                look="line"
                text={isOff(data.is_not_hezuo) ? '设为不合作' : '取消不合作'}
                onPress={this.toggleCooperation}
              />
            )}
            {!isOn(data.is_not_hezuo) && <Button small text="下单给TA" onPress={() => void this.order()} />}
          </View>
        </View>
        <ShopContact ref={this.contact} refresh={getDataWithTypeIndex ?? refreshList} />
        {isAsked && (
          <>
            <GuaranteeNoticeModal ref={this.guarantee} />
            <CommonAlertModal
              ref={this.reason}
              title="添加不合作店铺"
              contentText="添加后，双方都不能再接对方的订单。"
              okCallback={() => void this.setCooperation(false)}
            >
              <CountedText
                value={reason}
                onChange={text => this.setState({reason: text})}
                max={60}
                height={60}
                placeholder="不合作的原因（选填）"
              />
            </CommonAlertModal>
          </>
        )}
      </View>
    );
  }

  /**
   * An action may return a promise, as chat and call do; void says that nobody waits for it here.
   */
  private action = (label: string, onPress: () => unknown, icon?: React.ReactNode) => (
    <Touch onPress={() => void onPress()} style={styles.action}>
      {icon}
      <Text style={[s.fs_13, s.c_6]}>{label}</Text>
    </Touch>
  );

  private renderGoods() {
    const {data} = this.props;
    const pictures = textsIn(data.nk_goods_img);
    // A missing or unreadable count becomes NaN, and || turns it into 0.
    const count = Number(data.nk_goods_count) || 0;
    // Either one is enough for the strip: pictures with a count of 0 are drawn with 在售0件 but
    // without the words naming the owner.
    if (!pictures.length && !count) return null;
    return (
      <Touch onPress={this.toGoods} style={styles.goods}>
        <View style={s.flexRow}>
          {pictures.slice(0, 4).map((url, at) => (
            <PlaceholderImage
              key={at}
              url={url || zq_image_default_url}
              style={[styles.thumb, at > 0 && {marginLeft: -10}]}
            />
          ))}
        </View>
        {count > 0 && (
          <Text style={[s.fs_12, s.c_6, s.flex1]}>
            {isOwnShop(data) ? '我' : 'TA'}的{TEXT_NK}商品
          </Text>
        )}
        <Text style={[s.fs_12, s.c_9]}>在售{count}件</Text>
        <ChevronRight size={14} color={s.color9} />
      </Touch>
    );
  }
}

/**
 * Each thumb after the first is pulled 10 to the left, so four of them, 24 wide, take 24 + 3 × 14
 * = 66; their white border keeps the overlapping circles apart.
 */
const styles = StyleSheet.create({
  cell: {...s.bgc_w, ...s.radius, marginTop: 10, marginHorizontal: 10, padding: 12, paddingBottom: 8},
  picture: {width: 64, height: 64, borderRadius: 8, backgroundColor: '#F2F2F4'},
  rank: {width: 26, height: 26},
  place: {...s.fs_11, ...s.fw_b, ...s.c_6},
  ad: {...s.fs_10, flexShrink: 0, ...s.c_9, ...s.border, borderRadius: 3, paddingHorizontal: 3, lineHeight: 14},
  // Without room for all the buttons go to a line of their own.
  actions: {...s.flexRow, ...s.flexWrap, ...s.aCenter, ...s.br_t, columnGap: 8, marginTop: 10, paddingTop: 6},
  action: {...s.flexRow, ...s.aCenter, ...s.minH, gap: 4, paddingRight: 10},
  goods: {
    ...s.flexRow,
    ...s.aCenter,
    gap: 8,
    minHeight: 36,
    marginTop: 10,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: '#FAFAFA',
  },
  thumb: {width: 24, height: 24, borderRadius: 12, borderWidth: 1, borderColor: s.colorW},
});
