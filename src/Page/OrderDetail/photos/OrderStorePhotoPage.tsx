/*
 * Collects a shop's photos of finished flowers and sends them where the task and the review status
 * require. `load` brings the order, `photoPlaces` tells how many places are free, and each place
 * has its own `PictureGrid`, whose pictures land in `added` at the same index. The button in
 * `foot` calls `confirmPhotos`, which first waits for unsent pictures and then branches into
 * pick-up, review, adding or delivery. `made` lets `write` find out whether an earlier attempt
 * arrived. New photos count as work to be kept until the delivery has started.
 */
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {BottomActionBar} from '../../../Component/BottomActionBar';
import {CommonAlertModal} from '../../../Component/CommonAlertModal';
import {Fact, Section} from '../../../Component/Fact';
import {type Picture, PictureGrid} from '../../../Component/PictureGrid';
import {RecordPage} from '../../../Component/RecordPage';
import {Timeline} from '../../../Component/Timeline';
import {emit, order_delivery_start, order_receive_noti} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {toast} from '../../../host/toast';
import {TEXT_NK} from '../../../model/names';
import {FlowerAuditStatus, OrderStates} from '../../../model/order';
import {TranceManager} from '../../../services/courierTrack';
import {shows} from '../../../services/proof';
import * as s from '../../../style';
import {type Flag, isOn, recordsIn, splice} from '../../../util';
import {PictureRow, picturesIn, sideOf} from '../blocks/PictureRow';
import {ANGLES, photoPlaces} from './places';

export interface OrderStorePhotoParams {
  /** '0' to send the order off, '1' to add photos, '2' for the review, '3' to finish a pick-up. */
  type?: string;
  order_id?: string;
  /** The album counts too, not only the camera. */
  isAllowPhoto?: boolean;
  callback?: () => void;
}
/** The order as its photos need it. */
export interface PhotoOrder {
  order_sn?: string;
  /** 1: paid. */
  pay_state?: Flag;
  order_amount?: string;
  delivery_time?: string;
  goods_material?: string;
  goods_image_array?: string[];
  /**
   * The photos that the order already has. `picturesIn` picks the pictures out of them before
   * places are counted.
   */
  send_imgurl_array?: string[];
  examine_status?: Flag;
  /**
   * Read as oldest first, since `reviewHistory` turns it round.
   */
  examine_log?: {log_desc?: string; created_time?: string}[];
  deliver_info?: {deliver_id?: string};
  /** 1: the shop has a micro-store. */
  is_micro_v2_store?: Flag;
}

const {Wait, Audit, Success, Fail} = FlowerAuditStatus;
/**
 * The samples stand in this order on purpose of display: the fourth file comes before the third.
 */
const samples = ['examp1.jpg', 'examp2.jpg', 'examp4.jpg', 'examp3.jpg'].map(imageUrl);
const SOURCE = '完工实拍图是处理订单纠纷的重要凭证，请拍照上传真实照片，若完工实拍图与产品不符，将由接单方承担损失。';
const BUNDLING = '*为了避免经济纠纷请上传包扎好的商品若有贺卡，要求能够看到贺卡内容';
const REVIEW_TIME =
  '*花店上传花图后审核员对花图审核，审核时间为提交完工实拍图5分钟内审核，超过5分钟未审核系统自动判断为审核通过订单。';

/** What came of the photos so far, the newest first. */
export function reviewHistory({examine_status, examine_log}: PhotoOrder, type: string) {
  // Someone who adds photos sees no history, and a log that is not an array counts as none.
  if (type === '1' || !Array.isArray(examine_log)) return [];
  // Only a running and a passed review have an entry of their own. After a refusal the log itself
  // tells the present state.
  const present: Record<string, {title: string; text: string}> = {
    [Audit]: {title: '审核中', text: '正在审核中'},
    [Success]: {title: '审核通过', text: '审核通过'},
  };
  const refusals = recordsIn(examine_log).map(({log_desc, created_time}) => ({
    title: '审核不通过',
    text: log_desc,
    time: created_time,
  }));
  // A status without an entry gives `[]`, which `flat` removes. `reverse` works in place, but on
  // the new array from `map`, so the loaded order keeps its log as it was. With a log of A, B
  // during a review the result is: in review, B, A.
  return [present[String(examine_status)] ?? [], ...refusals.reverse()].flat();
}

/** The shop's photos of the finished flowers: for the review, as evidence, or to let them go. */
export default class OrderStorePhotoPage extends RecordPage<OrderStorePhotoParams, PhotoOrder, {added: Picture[][]}> {
  /** One picture at most for each free place. */
  state = {added: ANGLES.map(() => [] as Picture[])};
  /**
   * Must stand before `title`, because fields are set in their order here and `title` reads it. A
   * missing or empty type becomes '0', and a number becomes a string, as the comparisons below
   * need.
   */
  private type = String(this.params.type || '0');
  protected title = this.type === '3' ? '完成自提' : '完工实拍图';
  /**
   * One ref for each angle, though fewer grids may be drawn. Places without a grid hold null,
   * hence the `?.` wherever `current` is used.
   */
  private places = ANGLES.map(() => createRef<PictureGrid>());

  private get order_id() {
    return String(this.params.order_id ?? '');
  }
  /** Reads the order again after a push message, but not while there are new photos: their places could change. */
  protected pushed(push?: {url?: string}) {
    // A reload could raise the number of kept photos and shift the angles of the free places,
    // while `added` would stay tied to the old indexes.
    if (!this.photos.length) super.pushed(push);
  }
  protected load = () => ask('seller/get_flower_img', {order_id: this.order_id});

  // Photos

  private _prompt = async (place: number) => {
    const {isAllowPhoto} = this.params;
    const cancelText = isAllowPhoto ? '上传相册图' : '取消';
    const takes = await this.dialog(CommonAlertModal, {contentText: SOURCE, okText: '拍照上传', cancelText});
    // Looked up after the dialog has closed, so it is the grid that stands there now. It may be
    // gone, in which case the picture is dropped.
    const grid = this.places[place]?.current;
    if (takes) NativeApi.takePhotoAndVideo('0', taken => taken?.url && grid?.take([{url: taken.url}]));
    else if (takes === false && isAllowPhoto) grid?.fromHost();
  };

  private get photos() {
    return this.state.added.flat();
  }
  /**
   * Set once the delivery has started. From then on `holdsWork` no longer counts the photos,
   * though they stay in the state for `_renderModal`.
   */
  private isSent = false;
  protected holdsWork(): boolean {
    return super.holdsWork() || (this.photos.length > 0 && !this.isSent);
  }
  /**
   * Names joined by commas, in the order of the places. `haveArrived` splits them again, so a name
   * must not contain a comma.
   */
  private get attachment() {
    return this.photos.map(({name}) => name).join(',');
  }

  // Sending

  private hasLeft = shows('seller_show_new', {order_id: this.order_id}, ({order_info}) =>
    OrderStates.sent.includes(String(order_info?.order_state)),
  );

  /** `made` for `write`: finds a photo in the order, so that none is sent twice. */
  private hasArrived = ({name}: Picture) =>
    shows('seller/get_flower_img', {order_id: this.order_id}, ({send_imgurl_array}) =>
      picturesIn(send_imgurl_array).some(url => url.includes(name)),
    );

  private confirmPhotos = (order: PhotoOrder) => {
    // Each grid may report a text about a picture that is not ready. The first such text stops the
    // sending, since the requests below need the photos' names.
    const unsent = this.places.map(({current}) => current?.unsent()).find(Boolean);
    if (unsent) return toast(unsent);
    return this.type === '3' ? this._sureZiTi() : this._sureButtonDidTouch(order);
  };

  private _sureZiTi = () => {
    if (!this.photos.length) return toast('请上传一张商品完工实拍图片');
    void this.write({
      path: 'seller_order_ziti',
      params: {order_id: this.order_id, attachment: this.attachment},
      cover: true,
      fails: '网络请求错误',
      made: this.hasLeft,
      done: () => this.finish({message: '已确认自提', seconds: 1.5, tells: 'late'}),
    });
  };

  /**
   * Decides by the review status first and by the type only afterwards. An order under review
   * takes nothing, one that waits for a review or failed it goes to the reviewers, and the rest
   * either gets more photos or starts its delivery.
   */
  private _sureButtonDidTouch = async (order: PhotoOrder) => {
    const {order_id, photos} = this;
    const status = String(order.examine_status ?? '0');
    if (status === Audit) return toast('正在审核中...');
    if (status === Wait || status === Fail) {
      // Counts just the new photos: after a failed review the old ones are not kept, so two new
      // ones are too few whatever was sent before.
      if (photos.length < 3) return toast('请至少上传3张图片喔');
      return this.write({
        path: 'pin_kong/submit_examine',
        params: {order_id, images: photos.map(({name}) => name)},
        cover: true,
        fails: '提交失败',
        made: this.hasArrived(photos[0]!),
        done: ({msg}) => {
          // Emitted only for a shop without a micro-store, and before the page finishes.
          if (!isOn(order.is_micro_v2_store)) emit(order_receive_noti, order_id, 'order_upload');
          this.finish({message: msg || '提交成功', seconds: 0});
        },
      });
    }
    if (this.type === '1') {
      const {kept, free} = photoPlaces(order, this.type);
      // The sum exceeds 4 only when more than four photos are kept: with five it is 5 + 0, and the
      // limit is named. With two kept it is 2 + 2, and the toast asks for a photo.
      if (!photos.length)
        return toast(kept.length + free > ANGLES.length ? '最多上传四张图片喔' : '请至少上传一张图片喔');
      return this.write({
        path: 'seller/order_send_img',
        params: {order_id, attachment: this.attachment},
        cover: true,
        fails: '上传花图失败',
        made: this.hasArrived(photos[0]!),
        // The names come from the request that `done` reports on, not from `this.attachment`,
        // which may by now include photos added after that request.
        done: ({msg}, {attachment}) => this.haveArrived(attachment.split(','), msg || '上传成功'),
      });
    }
    // Passed photos are proof enough, so this status may go on without new ones.
    if (!photos.length && status !== Success) return toast('请至少上传一张图片喔');
    const question = {title: '温馨提示', text: '确认开始配送?'};
    // A passed order asks before it leaves, and declining ends here without a request. With
    // another status the delivery starts at once.
    if (status !== Success || (await this.confirm(question))) return this._apply(order);
  };

  /** The photos sent earlier have arrived after all. Those that were added since then still have to be sent. */
  private haveArrived(names: string[], message: string) {
    const rest = this.photos.filter(({name}) => !names.includes(name));
    if (!rest.length) return this.finish({message, seconds: 0});
    // Packs the remaining photos into the first places, because the reload turns the sent ones
    // into kept ones and leaves fewer places free. If A was sent from place 0 and B waits in place
    // 1, B moves to place 0. With one photo kept, that place now carries the second angle, the one
    // B had.
    this.setState({added: ANGLES.map((_, at) => rest.slice(at, at + 1))});
    void this.reload();
    toast('之前的图片已上传，新添加的图片请再次上传');
  }

  /** The flowers leave the shop. */
  private _apply = (order: PhotoOrder) =>
    this.write({
      path: 'seller/order_send',
      params: {
        order_id: this.order_id,
        attachment: this.attachment,
        deliver_id: order.deliver_info?.deliver_id ?? '',
      },
      cover: true,
      says: '已开始配送',
      fails: '配送失败',
      made: this.hasLeft,
      // `isSent` comes first, so that the photos no longer hold the page back when it closes. With
      // a micro-store the page stays open for the question in `_renderModal`, otherwise it closes
      // by itself.
      done: () => {
        this.isSent = true;
        emit(order_delivery_start, this.order_id);
        setTimeout(TranceManager.checkWaitDeliverySelf, 1000);
        if (isOn(order.is_micro_v2_store)) this.after(1, () => void this._renderModal(order));
        else this.close(2);
      },
    });

  /** The photos may go into the shop's micro-store as goods. */
  private _renderModal = async (order: PhotoOrder) => {
    const syncs = await this.dialog(CommonAlertModal, {
      isClickEmptyHide: true,
      topImageUrl: imageUrl('dialog_title.png'),
      topImageStyle: styles.sprigs,
      title: `同步${TEXT_NK}`,
      contentText: `建议您将本店实拍商品图同步至${TEXT_NK}，让您的顾客更方便的购买`,
      okText: '一键同步',
    });
    // Both a refusal and a dismissed dialog leave the page without passing on the goods.
    if (!syncs) return this.close();
    // The goods start from this order: its material as description, its amount as price and the
    // photos just added as pictures. Photos kept from earlier are not among them.
    this.closeTo('AddProduct', {
      tab: 1,
      productDesc: order.goods_material,
      productTransPrice: order.order_amount,
      img_list: this.photos.map(({url}) => ({imgPath: url})),
    });
  };

  // Drawing

  protected foot(order: PhotoOrder) {
    const inReview = ([Wait, Audit, Fail] as string[]).includes(String(order.examine_status));
    const names: Record<string, string> = {1: '确认上传', 3: '确认完成自提'};
    // A pick-up keeps its own name whatever the review says. For the other types an open review
    // comes before the type, just as in `_sureButtonDidTouch`. Types '0' and '2' have no entry and
    // fall back to the delivery.
    const name = this.type !== '3' && inReview ? '提交审核' : (names[this.type] ?? '开始配送');
    return <BottomActionBar data={[{name, callback: () => void this.confirmPhotos(order)}]} />;
  }

  protected draw(order: PhotoOrder) {
    const history = reviewHistory(order, this.type);
    return (
      <>
        <Section>
          <Fact name="订  单  号" value={order.order_sn} />
          <Fact name="支付状态" value={isOn(order.pay_state) ? '已支付' : '未支付'} />
          <Fact name="订单金额" value={`￥${order.order_amount ?? ''}`} red />
          <Fact name="送达时间" value={order.delivery_time} />
          <Fact name="花材信息" value={order.goods_material} />
          <PictureRow urls={splice(order.goods_image_array)} side={MATERIAL} name="花材图" />
        </Section>
        <Section title="商品完工实拍图片">
          {this.renderPlaces(order)}
          <Text style={[s.fs_13, s.c_6, styles.sample]}>示例图</Text>
          <PictureRow urls={samples} name="示例图" />
          <Text style={[s.fs_12, styles.tip]}>{this.tipOf(order)}</Text>
        </Section>
        {history.length > 0 && (
          <Section title="审核状态">
            <Timeline numbered entries={history} />
          </Section>
        )}
      </>
    );
  }

  private tipOf({examine_status}: PhotoOrder) {
    if (String(examine_status) === Success && this.type !== '1') return '审核通过';
    return this.type === '2' ? REVIEW_TIME : BUNDLING;
  }

  private renderPlaces(order: PhotoOrder) {
    const {kept, free} = photoPlaces(order, this.type);
    return (
      <View style={styles.row}>
        <PictureRow urls={kept} name="实拍图" />
        {Array.from({length: free}, (_, at) => {
          // The kept photos are taken to fill the first angles: with two kept, the free places are
          // named after the third and the fourth. A pick-up has no angle, and its one place is
          // free even when four photos are kept, where the index would run past the list.
          const angle = this.type === '3' ? '' : ANGLES[kept.length + at]!;
          return (
            <PictureGrid
              key={at}
              ref={this.places[at]}
              pictures={this.state.added[at]!}
              onChange={pictures =>
                this.setState(({added}) => ({added: added.map((one, place) => (place === at ? pictures : one))}))
              }
              max={1}
              side={sideOf(4)}
              addMark={angle}
              addText={`添加${angle}图片`}
              onAdd={() => this._prompt(at)}
            />
          );
        })}
      </View>
    );
  }
}

/**
 * A third of the width that remains after 135, rounded down: 80 on a screen 375 wide.
 */
const MATERIAL = Math.floor((s.SCREEN_WIDTH - 135) / 3);
const styles = StyleSheet.create({
  row: {...s.flexRow, ...s.flexWrap, gap: 10},
  /** The title stands between them. */
  sprigs: {width: 240, height: 40, marginBottom: -32},
  sample: {marginTop: 16, marginBottom: 8},
  tip: {marginTop: 12, color: s.colorWarn, lineHeight: 18},
});
