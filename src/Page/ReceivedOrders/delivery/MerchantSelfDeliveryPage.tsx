/*
 * Lets the shop report that it delivers an order itself, with the deliverer and photos of the
 * goods. On mount the page reads the photos already stored; newly added ones follow them in the
 * same array, and `loaded` marks the border. The deliverer is either a saved record from the
 * chooser or a typed name and phone. `send` checks everything, sends only the photos behind the
 * border and one of the two forms of deliverer, then finishes the page.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import {ask} from '../../../api/ask';
import {behindHud} from '../../../api/waiting';
import {FormCard, FormPage, FormRow, TextRow} from '../../../Component/forms';
import {showPictures} from '../../../Component/ImagePagerModal';
import type {StoreDeliverer} from '../../../Component/orders/deliverers';
import {FinishedPhotoRow} from '../../../Component/orders/FinishedPhotoRow';
import type {Picture} from '../../../Component/PictureGrid';
import {PlaceholderImage} from '../../../Component/PlaceholderImage';
import {RetryLink} from '../../../Component/RetryLink';
import {Touch} from '../../../Component/Touch';
import {EventName_CheckHcscCoupon, emit} from '../../../host/events';
import {ossImageUrl, zq_image_default_url} from '../../../host/images';
import {TEXT_NK} from '../../../model/names';
import {OrderStates} from '../../../model/order';
import {TranceManager} from '../../../services/courierTrack';
import {shows} from '../../../services/proof';
import * as s from '../../../style';
import {fileName, isOn} from '../../../util';
import {DelivererChooserModal} from './DelivererChooserModal';

export interface MerchantSelfDeliveryParams {
  order_id: string;
  /** Photos may come from the album too. */
  isAllowPhoto?: boolean;
  /** '1': an order that Dada has to bring; its number there is asked for. */
  isJdDD?: string;
  callback?: () => void;
}
interface State {
  /** One of the saved deliverers; else the name and the phone as typed. */
  saved?: StoreDeliverer;
  /**
   * The typed name and phone stay in the state while a saved deliverer is chosen, so they are back
   * when the choice returns to '自定义'.
   */
  deliver_user: string;
  deliver_mobile: string;
  dd_order_sn: string;
  /**
   * The first `loaded` entries are the stored ones and the rest were added here. `_getData` and
   * `send` both cut the array at that border, so the order must hold.
   */
  photos: Picture[];
  /** Photos that the platform has already. */
  loaded: number;
  /** Nobody could tell which those are. */
  hasFailed?: boolean;
}

/**
 * The header counts stored and new photos together against this: two stored and one new read 3/6.
 */
const MOST = 6;
/**
 * Drawn as thumbnails and also handed whole to `showPictures` with the tapped index, so one order
 * serves both.
 */
const samples = [
  {url: ossImageUrl('delivery_example_a.jpg'), text: '顶部图'},
  {url: ossImageUrl('delivery_example_b.jpg'), text: '45°俯拍图'},
  {url: ossImageUrl('delivery_example_c.jpg'), text: '侧面图'},
];

/** The shop brings an order itself: who does, and photos of the finished flowers. */
export default class MerchantSelfDeliveryPage extends FormPage<MerchantSelfDeliveryParams, State> {
  state: State = {deliver_user: '', deliver_mobile: '', dd_order_sn: '', photos: [], loaded: 0};
  protected title = '商家自送';
  protected button = '确定';
  /**
   * Starts as '1', so the stricter setting holds until the server has answered. It is a field, not
   * state: a change shows only because `_getData` sets the state afterwards.
   */
  private is_only_take_photo: unknown = '1';
  private chooser = createRef<DelivererChooserModal>();
  private photoRow = createRef<FinishedPhotoRow>();

  componentDidMount() {
    this.readAsMember(this._getData);
  }
  /**
   * Runs on mount and again from the retry link, so it must cope with photos that were added in
   * the meantime.
   */
  private _getData = async () => {
    const {order_id = ''} = this.params;
    const {ok, data} = await this.latest(
      'photos',
      behindHud(
        ask('seller_get_order_img', {
          order_id,
          is_only_take_photo: '1',
        }),
      ),
    );
    // Set after each attempt, so a retry that works also takes the retry link away.
    this.setState({hasFailed: !ok});
    if (!ok) return;
    this.is_only_take_photo = data?.is_only_take_photo;
    // Anything but an array counts as no photos, and a null entry becomes an empty text.
    const addresses = Array.isArray(data?.img_list) ? data.img_list.map(url => String(url ?? '')) : [];
    // An empty address keeps its place with the default picture, so `loaded` still equals the
    // number of entries in the server's list.
    const loaded = addresses.map(url => ({url: url || zq_image_default_url, name: fileName(url)}));
    // Replaces the stored part and keeps what was added here. With two stored and one new photo
    // before, an answer of three gives four photos and `loaded` 3. The updater matters, because
    // photos may be added while the request runs.
    this.setState(before => ({photos: [...loaded, ...before.photos.slice(before.loaded)], loaded: loaded.length}));
  };

  // Who brings the flowers

  private chosen = (saved?: StoreDeliverer) => this.setState({saved});
  /**
   * Drops the chosen deliverer if he was among the deleted; otherwise `send` would pass on the
   * `deliver_id` of a removed record. The typed name and phone then apply again.
   */
  private deleted = (ids: string[]) => {
    if (ids.includes(this.state.saved?.deliver_id ?? '')) this.chosen();
  };

  protected send = () => {
    const {saved, deliver_user, deliver_mobile, dd_order_sn, photos, loaded} = this.state;
    const isJdDD = isOn(this.params.isJdDD);
    // A text from the photo row both fails its check below and serves as the message; an empty one
    // lets the check pass.
    const unsent = this.photoRow.current?.unsent() ?? '';
    // A saved deliverer satisfies the first three checks at once. A typed phone needs at least 11
    // characters, so 10 digits are turned down. The photo check counts stored ones too, so an
    // order that has one needs no new photo.
    const fine = this.checks([
      [saved || deliver_user, '请输入配送姓名', 'name'],
      [saved || deliver_mobile, '请输入配送员电话', 'phone'],
      [saved || deliver_mobile.length >= 11, '请输入正确的配送员电话号码', 'phone'],
      [!isJdDD || dd_order_sn, '请输入达达单号', 'dada'],
      [!unsent, unsent],
      [photos.length, '请上传商品实物图'],
    ]);
    if (!fine) return;
    // `goods_img` holds the names of new photos only: with five photos and `loaded` 2 it joins the
    // last three by commas. Either `deliver_id` or the typed pair is sent, never both. Spreading
    // false adds nothing, so `dd_order_sn` goes along only for orders marked by `isJdDD`. `made`
    // judges by whether the order's state is one of the sent ones.
    return this.write({
      path: 'seller_add_order',
      params: {
        zinquo_order_id: this.params.order_id ?? '',
        goods_img: photos
          .slice(loaded)
          .map(({name}) => name)
          .join(','),
        ...(saved ? {deliver_id: saved.deliver_id} : {deliver_user, deliver_mobile}),
        ...(isJdDD && {dd_order_sn}),
      },
      cover: true,
      fails: '配送失败',
      made: shows('seller_show_new', {order_id: this.params.order_id ?? ''}, ({order_info}) =>
        OrderStates.sent.includes(String(order_info?.order_state)),
      ),
      done: ({msg}) => {
        this.finish({message: msg || '已开始配送', seconds: 2, tells: 'late'});
        // If the member delivers himself, the app begins to record his position.
        setTimeout(TranceManager.checkWaitDeliverySelf, 1000);
        // Registered only after a successful write and held back for the end of the page, so
        // leaving without delivering does not emit the event from here.
        this.atEnd(() => emit(EventName_CheckHcscCoupon, '1'));
      },
    });
  };

  /**
   * The changing `key` makes React build the phone row anew when the choice switches between saved
   * and typed, so nothing the row keeps inside carries over. A saved phone is shown but cannot be
   * edited, and the name row disappears, as the chooser row already shows the name.
   */
  protected fields() {
    const {saved, deliver_user, deliver_mobile, dd_order_sn} = this.state;
    return (
      <>
        <FormCard>
          <FormRow label="配送员选择" onPress={() => this.chooser.current?._show(true)}>
            <Text style={[s.fs_15, s.c_3, s.ta_r]}>{saved?.deliver_user ?? '自定义'}</Text>
          </FormRow>
          {!saved && (
            <TextRow label="配送员姓名" field="name" value={deliver_user} onChange={this.set('deliver_user')} />
          )}
          <TextRow
            key={saved ? 'saved' : 'typed'}
            label="配送员电话"
            field="phone"
            kind="phone"
            editable={!saved}
            value={saved?.deliver_mobile ?? deliver_mobile}
            onChange={this.set('deliver_mobile')}
          />
        </FormCard>
        {isOn(this.params.isJdDD) && (
          <FormCard>
            <TextRow label="达达单号" required field="dada" value={dd_order_sn} onChange={this.set('dd_order_sn')} />
          </FormCard>
        )}
        {this.renderPhotos()}
        <DelivererChooserModal ref={this.chooser} callback={this.chosen} deleted={this.deleted} />
      </>
    );
  }

  private explain = () =>
    this.tell({
      title: `订单转${TEXT_NK}商品说明`,
      align: 'left',
      text: `Zinquo同城花店是专为您打造的花店小程序，帮您在微信里轻松卖花。您只需在Zinquo上传订单的完工实拍图，系统就能自动识别图片，将花束图片上传到您的商品橱窗里。建议您经常去${TEXT_NK}更新商品库，吸引更多顾客购买您的商品！`,
    });

  /**
   * `loaded` tells the photo row how many leading photos are fixed. The camera rule comes from the
   * server's answer, while the permission for the album comes from the page parameters. The retry
   * link appears only after a failed read.
   */
  private renderPhotos() {
    const {photos, loaded, hasFailed} = this.state;
    return (
      <View style={[s.card, s.gap_12]}>
        <View style={[s.flexRow, s.aCenter, s.between]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>
            请上传商品完工实拍图
            <Text style={[s.fs_13, s.fw_n, s.c_9]}>
              （{photos.length}/{MOST}）
            </Text>
          </Text>
          {hasFailed && <RetryLink retry={this._getData} />}
        </View>
        <FinishedPhotoRow
          ref={this.photoRow}
          photos={photos}
          fixed={loaded}
          limit={MOST}
          columns={3}
          onlyTakePhoto={isOn(this.is_only_take_photo)}
          allowsAlbum={this.params.isAllowPhoto}
          onChange={this.set('photos')}
        />
        <Text style={[s.fs_12, s.c_6, {lineHeight: 19}]}>
          {
            '请务必拍摄真实清晰的完工实拍图，以更好地保障您的以下权益：\n1、订单有纠纷时，完工实拍图将作为重要凭证;\n2、完工实拍图是鲜花经销商优选合作店的主要参考;\n'
          }
          {`3、如您已开通Zinquo订单转${TEXT_NK}商品功能，完工实拍图将自动同步到${TEXT_NK}，获得更多订单！`}
          <Text accessibilityRole="link" style={{color: s.colorLink}} onPress={this.explain}>
            了解此功能&gt;
          </Text>
        </Text>
        <Text style={[s.fs_13, s.fw_m, s.c_3]}>示例图</Text>
        <View style={[s.flexRow, s.gap_8]}>
          {samples.map(({url, text}, at) => (
            <Touch key={text} onPress={() => showPictures(samples, at)} style={s.flex1}>
              <PlaceholderImage url={url} style={{width: '100%', aspectRatio: 1, borderRadius: 8}} />
              <Text style={[s.fs_12, s.c_6, s.ta_c, s.mt_4]}>{text}</Text>
            </Touch>
          ))}
        </View>
        <Text style={[s.fs_12, {color: s.colorWarn, lineHeight: 18}]}>
          温馨提示：请严格按照示例图上传，若不符合规范，将影响您的订单量！
        </Text>
      </View>
    );
  }
}
