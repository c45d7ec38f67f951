/*
 * Shows one request to change an order, either to the releaser who made it or to the shop that
 * answers it; the isReceive parameter picks the side. The status of the loaded record chooses
 * texts, colour, countdown and buttons, and agreeing, refusing and withdrawing share one way of
 * writing. When the request may have changed, the opener is told, the edits are counted again and
 * the record is read anew. A local flag covers a record that still reads as under review after its
 * countdown has ended.
 */
import {ChevronRight, MapPin} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {Button} from '../../../Component/Button';
import {showPictures} from '../../../Component/ImagePagerModal';
import {LabeledText} from '../../../Component/LabeledText';
import {NavBar} from '../../../Component/NavBar';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RecordPage} from '../../../Component/RecordPage';
import type {Write} from '../../../Component/screen/Writer';
import {Touch} from '../../../Component/Touch';
import {AppLoginInfo} from '../../../globals';
import {zq_image_default_url} from '../../../host/images';
import {toast} from '../../../host/toast';
import type {OrderGoods} from '../../../model/order';
import {GoBack, getPreviousRoutName, PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {recordsIn} from '../../../util';
import type {ReleasedOrdersRoutes} from '../routes';
import {
  agreeToEdit,
  type OrderEditDetail,
  type OrderEditRecordItem,
  OrderEditStatus,
  recountEdits,
  refuseEdit,
  withdrawEdit,
} from './edits';
import {RefuseModifyModal} from './RefuseModifyModal';

/**
 * These serve as keys of the two tables below, and statusOf compares them with the status turned
 * into a string.
 */
const {review, withdrawn, refused, lapsed, agreed} = OrderEditStatus;
/** How a wish stands, for the releaser (with a second line) and for the shop. */
const states: Record<string, {released: [text: string, more?: string]; received?: string}> = {
  [review]: {released: ['审核中，等待花店处理']},
  [withdrawn]: {released: ['已撤回'], received: '已撤回'},
  [refused]: {released: ['已拒绝', '若有疑问请直接和花店沟通'], received: '已拒绝，鲜花经销商的修改申请无效'},
  [lapsed]: {
    released: ['已失效', '花店未在5分钟内处理，修改申请已自动失效'],
    received: '已失效，鲜花经销商的修改申请无效',
  },
  [agreed]: {released: ['已同意', '订单修改的信息已同步更新'], received: '已同意，订单修改的信息已同步更新'},
};
/**
 * A status without an entry takes the theme colour in renderStatus.
 */
const colours: Record<string, string> = {[review]: s.colorWarn, [agreed]: s.hyStyleColor};

/** One wish to change an order: what changes, how it stands, and the answers that are still open. */
export default class ModifyOrderDetailPage extends RecordPage<
  ReleasedOrdersRoutes['ModifyOrderDetailPage'],
  OrderEditDetail,
  {hasLapsed: boolean}
> {
  /**
   * Set when the countdown has run out. It has an effect only while the record still says review.
   */
  state = {hasLapsed: false};
  /**
   * Fields are initialised from top to bottom, so edit_id and isReceive must stand before
   * storedAs, which is built from both.
   */
  private edit_id = this.params.edit_id ?? '';
  private isReceive = !!this.params.isReceive;
  /**
   * The side is part of the key, so the two views of one request are stored apart: edit 12 gives
   * order_edit_detail_12_0 for the shop and order_edit_detail_12_1 for the releaser.
   */
  protected storedAs = `order_edit_detail_${this.edit_id}_${this.isReceive ? '0' : '1'}`;
  private refusal = createRef<RefuseModifyModal>();

  /**
   * The type sent is 1 for the shop and 0 for the releaser, the reverse of the digit in storedAs,
   * so the two must not be merged into one value.
   */
  protected load = () => ask('order_edit_detail', {edit_id: this.edit_id, type: this.isReceive ? '1' : '0'});
  /** Push messages about a change request name its order. */
  protected names = () => ({...this.params, order_id: this.record.value?.order_id});
  /**
   * While a record is on show the toast is enough and the page stays; without one there is nothing
   * to draw, so it closes.
   */
  protected failed(msg: string) {
    toast(msg || '数据获取失败');
    if (!this.record.value) this.close(1);
  }

  /**
   * Head, foot and status text all ask here, so they agree about a lapsed request. A status that
   * has moved on, such as agreed, wins over the local flag.
   */
  private statusOf({status}: OrderEditDetail) {
    const told = String(status);
    return this.state.hasLapsed && told === review ? lapsed : told;
  }
  /**
   * Shared by the answers, the withdrawal and the end of the countdown.
   */
  private tellOpener = () => {
    this.call('callback');
    recountEdits(this.isReceive);
  };
  /**
   * Returns the promise of the reload, so a caller can wait for the fresh record.
   */
  private refresh = () => {
    this.tellOpener();
    return this.reload();
  };
  /** The time is up, but the other side may just have answered: reads the request again. One that still waits has lapsed. */
  private timeIsUp = async () => {
    this.tellOpener();
    await this.reload();
    // Comes after the reload on purpose: set earlier, a request that was agreed to at the last
    // moment would read as lapsed until the new record arrived.
    this.setState({hasLapsed: true});
  };

  /**
   * Sends nothing by itself; the write starts in the callback that receives the refusal.
   */
  private refuse = (edit: OrderEditDetail) =>
    this.refusal.current?._show(refusal => this.answer(refuseEdit(edit, refusal, '已拒绝修改订单')));
  private agree = (edit: OrderEditDetail) => this.answer(agreeToEdit(edit));
  /** A refusal means that the other side was faster: the wish shows how it stands. */
  private answer = (write: Write) =>
    void this.write({reload: this.refresh, refused: () => void this.refresh(), ...write});
  /**
   * The method answer spreads the write over its own defaults, so the plain reload given here
   * replaces refresh, and the opener is told in done instead. Both entries follow the spread of
   * withdrawEdit, so they also win over entries of the same name in it.
   */
  private withdraw = (edit: OrderEditDetail) =>
    this.answer({
      ...withdrawEdit(edit),
      reload: this.reload,
      done: () => {
        this.tellOpener();
        this.close(1);
      },
    });

  /**
   * If the order's page is the previous route, going back avoids stacking a second one on top of
   * this page.
   */
  private openOrder = (order_id: string) => {
    const route = this.isReceive ? 'ReceiveOrderDetailPage' : 'ReleaseOrderDetailPage';
    if (getPreviousRoutName() === route) GoBack();
    else PushToPage(route, {order_id});
  };
  /**
   * The map takes one object for both ends, so the coordinates of the logged-in shop are laid over
   * the fields of the request. A missing or zero coordinate is passed as the string '0', also when
   * there is no login information.
   */
  private openMap = (edit: OrderEditDetail) => {
    const {x_axis, y_axis} = AppLoginInfo ?? {};
    const shop = {store_x_axis: String(x_axis || '0'), store_y_axis: String(y_axis || '0')};
    PushToPage('OrderAddressMapPage', {order: {...edit, ...shop}});
  };

  /**
   * The request may be null here, and then there is no link. The link also goes once the status is
   * no longer review, a local lapse included.
   */
  protected head(edit: OrderEditDetail | null) {
    return (
      <NavBar
        title="修改详情"
        rightContent={() =>
          edit && this.statusOf(edit) === review ? (
            <Touch
              onPress={() => this.openOrder(edit.order_id)}
              hitSlop={8}
              style={[s.flexRow, s.aCenter, {paddingRight: 8, height: 44}]}
            >
              <Text style={[s.fs_13, {color: s.colorLink}]}>查看订单</Text>
              <ChevronRight size={15} color={s.colorLink} />
            </Touch>
          ) : null
        }
      />
    );
  }

  protected foot(edit: OrderEditDetail) {
    // The flags in btn decide which buttons are offered, and without btn there is no foot. A
    // lapsed request loses its buttons even if the record still offers them.
    const {is_refuse, is_withdraw} = edit.btn ?? {};
    if (this.statusOf(edit) === lapsed || !(is_refuse || is_withdraw)) return null;
    return (
      <View style={[s.bgc_w, s.br_t, styles.foot]}>
        {!!is_refuse && (
          <View style={[s.flexRow, s.gap_12]}>
            <Button text="拒绝修改" look="line" colors={[s.color6]} onPress={() => this.refuse(edit)} style={s.flex1} />
            <Button text="同意修改" onPress={() => this.agree(edit)} style={s.flex1} />
          </View>
        )}
        {!!is_withdraw && <Button text="撤回修改申请" onPress={() => this.withdraw(edit)} />}
      </View>
    );
  }

  /**
   * Two extras hang on the exact name of an item: the hint about pictures on 商品信息 and the shop's
   * map link on 配送地址. If the server worded a name differently, its extra would vanish without an
   * error.
   */
  protected draw(edit: OrderEditDetail) {
    return (
      <>
        {this.renderStatus(edit)}
        {recordsIn(edit.record).map((item, at) => (
          <View key={at} style={[s.card, s.gap_12]}>
            <Text accessibilityRole="header" style={[s.fs_15, s.fw_m, s.c_3]}>
              {item.name}
              {item.name === '商品信息' && <Text style={[s.fs_12, s.fw_n, s.c_9]}>（点击商品图片即可查看大图）</Text>}
            </Text>
            <View style={{opacity: 0.4}}>{this.renderSide('修改前：', item.old)}</View>
            {this.renderSide('修改后：', item.present)}
            {this.isReceive && item.name === '配送地址' && (
              <Touch onPress={() => this.openMap(edit)} hitSlop={10} style={[s.flexRow, s.aCenter, s.jEnd, s.gap_4]}>
                <MapPin size={14} color={s.colorLink} />
                <Text style={[s.fs_13, {color: s.colorLink}]}>查看地图</Text>
              </Touch>
            )}
          </View>
        ))}
        <RefuseModifyModal ref={this.refusal} />
      </>
    );
  }

  private renderStatus(edit: OrderEditDetail) {
    const status = this.statusOf(edit);
    // An unknown status gets an empty entry, so it draws no text instead of failing.
    const {released = [], received} = states[status] ?? {};
    // The releaser has up to two lines and the shop one. Under review the shop has no text at all,
    // so received is undefined and just the countdown can show.
    const [text, more] = this.isReceive ? [received] : released;
    const color = colours[status] ?? s.colorTheme;
    // A missing period_time becomes NaN, which is not above 0, so no countdown starts. Once the
    // request counts as lapsed the status differs from review and the countdown goes.
    const isCounting = status === review && Number(edit.period_time) > 0;
    return (
      <View style={[s.aCenter, s.gap_8, {paddingVertical: 12}]}>
        {!!text && <Text style={[s.fs_18, s.fw_b, s.ta_c, {color}]}>{text}</Text>}
        {!!more && <Text style={[s.fs_13, s.ta_c, {color}]}>{more}</Text>}
        {isCounting && (
          <LabeledText
            data={edit.period_time}
            frontText="还剩"
            frontTextStyle={[s.fs_14, s.ta_c, {color}]}
            callback={this.timeIsUp}
          >
            <Text>，超时{!this.isReceive && '花店'}未处理自动失效</Text>
          </LabeledText>
        )}
        {status === refused && !!edit.refuse_msg && (
          <Text style={[s.fs_13, s.c_6, s.ta_c, {lineHeight: 19}]}>拒绝原因：{edit.refuse_msg}</Text>
        )}
      </View>
    );
  }

  /**
   * An array is drawn as goods, anything else as text, with 无 for an empty or missing value. An
   * empty array still counts as goods and leaves just the label.
   */
  private renderSide(label: string, value: OrderEditRecordItem['old']) {
    if (!Array.isArray(value))
      return (
        <Text style={[s.fs_14, s.c_3, {lineHeight: 21}]}>
          <Text style={s.c_6}>{label}</Text>
          {value || '无'}
        </Text>
      );
    return (
      <View style={s.gap_8}>
        <Text style={[s.fs_14, s.c_6]}>{label}</Text>
        {value.map(this.renderGoods)}
      </View>
    );
  }
  /**
   * Both lists of pictures default to empty when left out, so such goods show the default image
   * and a count of 0. Thumbnail and count come from goods_image, while the viewer is filled from
   * goods_image_picture.
   */
  private renderGoods = (
    {goods_image = [], goods_image_picture = [], goods_material, quantity}: OrderGoods,
    at: number,
  ) => (
    <View key={at} style={[s.flexRow, s.gap_8]}>
      <Touch
        label={`查看商品图片，共${goods_image.length}张`}
        onPress={() => showPictures(goods_image_picture.map(url => ({url})))}
        style={styles.picture}
      >
        <PlaceholderImage url={goods_image[0] || zq_image_default_url} style={styles.picture} />
        <Text style={[s.fs_10, s.c_w, s.ta_c, styles.count]}>共{goods_image.length}张</Text>
      </Touch>
      <Text style={[s.flex1, s.fs_14, s.c_3, {lineHeight: 21}]}>{goods_material}</Text>
      <Text style={[s.fs_14, s.c_3]}>x{quantity}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {paddingHorizontal: 16, paddingTop: 10, paddingBottom: 10 + s.BottomInset, gap: 10},
  picture: {width: 60, height: 60, borderRadius: 8, overflow: 'hidden'},
  count: {position: 'absolute', left: 0, right: 0, bottom: 0, lineHeight: 15, backgroundColor: 'rgba(0,0,0,0.5)'},
});
