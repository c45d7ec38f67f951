/*
 * Loads a shop and builds its public page from a header, tabs and a foot bar. RecordPage drives
 * it: load fetches, loaded passes news on, and head, draw and offline render the states. The
 * record is the source for all parts, while state holds just the chosen tab, the number of
 * comments and whether certificates exist. Actions that change the shop reload the record instead
 * of patching it. The set of tabs depends on both record and state, so the chosen tab is kept by
 * name and its position worked out at each drawing.
 */
import {createRef} from 'react';
import {View} from 'react-native';
import {type Answer, ask} from '../../../api/ask';
import type {FadingBar} from '../../../Component/FadingBar';
import {NestedScrollView, NestedScrollViewHeader} from '../../../Component/NestedScrollView';
import {NetworkWarningTip} from '../../../Component/NetworkWarningTip';
import {blockMember, unblock} from '../../../Component/orders/AddBlackSetModal';
import {RecordPage} from '../../../Component/RecordPage';
import {TabPages} from '../../../Component/TabPages';
import {AppIsLogin, AppLoginInfo} from '../../../globals';
import {
  EventName_BlackUserNotifiaction,
  EventName_OnResumeListener,
  EventName_Store_Detail_Get_NK_Goods,
  emit,
} from '../../../host/events';
import {NativeApi} from '../../../host/NativeApi';
import {TEXT_NK} from '../../../model/names';
import {ShopDetailContentType} from '../../../model/shop';
import {PushToPage} from '../../../navigation';
import * as s from '../../../style';
import {isOn, recordIn, recordsIn, textsIn} from '../../../util';
import type {ShopViolation} from '../api';
import type {PlaceOrderRoutes} from '../routes';
import {ShopCertificateList, ShopOrderPictureList} from './PictureList';
import type {ShopAnswer, ShopDetail} from './records';
import {ShopCommentList} from './ShopCommentList';
import {ShopCreditArchivePanel} from './ShopCreditArchivePanel';
import {ShopDetailBottomBar} from './ShopDetailBottomBar';
import {ShopDetailHeader} from './ShopDetailHeader';
import {ShopDetailNavBar} from './ShopDetailNavBar';
import {ShopPictureGrid} from './ShopPictureGrid';
import {ShopShareSheet, shareShop} from './ShopShareSheet';

const STATUS_BAR = '#9FBAC0';
const {orderPic, shopPic, creditPoint, HyCertificate, orderComment} = ShopDetailContentType;
const titles: Record<string, string> = {
  [creditPoint]: '信用档案',
  [shopPic]: '店铺图',
  [orderPic]: '订单实拍',
  [orderComment]: '订单评价',
  [HyCertificate]: '花艺证书',
};

interface State {
  /** The tab on show. */
  type: string;
  /** The shop's florists have certificates of the academy. */
  is_show_hy: boolean;
  comments: number;
}

type Shop = ShopAnswer & {violations?: ShopViolation[]};

/** The public page of a shop: whom an order would go to. */
export default class ShopDetailPage extends RecordPage<PlaceOrderRoutes['ShopDetailPage'], Shop, State> {
  /**
   * The route may bring a number, while the comparison with the member's own store_id is strict,
   * so it becomes text here.
   */
  private storeId = String(this.params.store_id ?? '');
  state: State = {type: this.params.contentType || creditPoint, is_show_hy: false, comments: 0};
  protected scrolls = false;
  /**
   * Must stay below storeId, since fields are set in order of writing; above it each shop would
   * share the name 'store/show_undefined'.
   */
  protected storedAs = `store/show_${this.storeId}`;
  private bar = createRef<FadingBar>();
  private share = createRef<ShopShareSheet>();
  /** Kept from earlier answers, for a later one may leave them out. */
  private area_list: string[] = [];
  private licences: string[] = [];

  componentDidMount() {
    this.listen(EventName_BlackUserNotifiaction, this.reload);
    // On Android the colour of the status bar belongs to the whole app, so it is set again on each
    // resume and put back to colorW when the page ends.
    if (!s.isIOS()) {
      const colour = () => NativeApi.setAndroidStateBar(STATUS_BAR);
      colour();
      this.listen(EventName_OnResumeListener, colour);
      this.atEnd(() => NativeApi.setAndroidStateBar(s.colorW));
    }
    // Reads the shop when the page ends, not now, so the opener gets the newest record, or an
    // empty one if none ever came.
    this.atEnd(() => this.call('willBack', this.shop ?? {}));
    this.readAlways(() => this.probeCertificates());
  }
  /**
   * Asks for the first page of certificates only to learn whether there are any. The flag is only
   * ever raised: an empty or failed answer leaves the tabs as they are.
   */
  private async probeCertificates() {
    const params = {store_id: this.storeId, page: 1, pagesize: 10};
    const answer = ask('hy_zuriv_special_get_hy_recruit_cert', params);
    const {ok, data} = await this.latest('certificates', answer);
    if (ok && data?.data?.length) this.setState({is_show_hy: true});
  }

  protected load = async (): Promise<Answer<Shop>> => {
    const {storeId: store_id} = this;
    // Both at once: what was ruled against the shop stands above its tabs and would push them down.
    const [answer, ruled] = await Promise.all([
      ask('store/show', {store_id, is_ad: this.params.is_ad || '0'}),
      ask('new_credit_store_credit_violation', {store_id}),
    ]);
    // A failed request for the rulings keeps those of the previous record, so a reload does not
    // make them vanish. Success of the whole depends on the shop's own answer alone.
    const violations = ruled.ok ? recordsIn(ruled.data) : this.record.value?.violations;
    return answer.ok ? {...answer, data: {...answer.data, violations}} : answer;
  };
  /**
   * Sends a copy, so that listeners who change the object's fields leave the record as it is.
   * Shops without a positive nk_shop_id are not announced.
   */
  protected loaded({store_info}: ShopAnswer) {
    if (Number(store_info?.nk_shop_id) > 0) emit(EventName_Store_Detail_Get_NK_Goods, {...store_info});
  }
  private get shop(): ShopDetail | undefined {
    return this.record.value?.store_info;
  }

  /** Opens the login in place of what needs one. */
  private asMember = (run: () => void) => (AppIsLogin ? run() : NativeApi.getLoginfo());

  /** What can be done with somebody else's shop. */
  private showActions = async () => {
    // The empty defaults keep the menu usable while a field is missing. Each entry carries a
    // function as its value; oneOf gives back the chosen one, and run?.() covers a menu closed
    // without a choice. Sharing is offered only with a positive nk_shop_id and is the one action
    // that needs no login.
    const {member_id = '', store_name = '', nk_shop_id, is_hezuo, is_black} = this.shop ?? {};
    const isBlocked = isOn(is_black);
    const share = {label: `分享TA的${TEXT_NK}`, value: () => this.share.current?._show()};
    const complain = () => PushToPage('ComplaintShopPage', {memberId: member_id, storeName: store_name});
    const run = await this.oneOf('', [
      {label: Number(is_hezuo) ? '删除合作店铺' : '添加合作店铺', value: () => this.asMember(this.cooperate)},
      ...(Number(nk_shop_id) > 0 ? [share] : []),
      {
        label: isBlocked ? '取消拉黑' : '拉黑',
        value: () => this.asMember(isBlocked ? this.unblock : this.block),
      },
      {label: '投诉举报', value: () => this.asMember(complain)},
    ]);
    run?.();
  };

  private cooperate = () => {
    const {member_id = '', is_hezuo, is_black} = this.shop ?? {};
    // A missing or zero is_hezuo means adding, any other number means removing: undefined gives
    // NaN and so true, '1' gives false. The path, the question and the closing message all follow
    // this one value, taken before the question is asked.
    const adds = !Number(is_hezuo);
    const joining = isOn(is_black)
      ? '该用户您已添加到黑名单，是否继续添加合作店铺？'
      : '添加合作店铺之后，您在下订单页面可以快速找到该花店，提升下单效率。';
    void this.write({
      path: adds ? 'store/add_hezuo' : 'store/cancel_hezuo',
      params: {store_member_id: member_id},
      question: {
        title: adds ? '添加合作店铺' : '删除合作店铺',
        text: adds ? joining : '删除合作店之后将无法第一时间找到合作店铺，是否确定删除？',
      },
      says: () => (adds ? '已添加为合作店铺' : '已从合作店铺中删除'),
      reload: this.reload,
    });
  };
  private block = () => void blockMember(this, this.shop?.member_id, {reload: this.reload});
  /**
   * The undefined question stands after the spread, so it overrides one that unblock may bring;
   * before the spread it would have no effect.
   */
  private unblock = () => void this.write({...unblock(this.shop?.member_id), question: undefined, reload: this.reload});

  /**
   * Positions in this list are what TabPages works with, so titles, counts, laziness and renderTab
   * must all go by it. Comments stand at 2 without the order pictures and at 3 with them, which is
   * why state keeps a name and no index.
   */
  private get types(): string[] {
    const {is_show_order_image} = this.record.value ?? {};
    return [
      creditPoint,
      shopPic,
      ...(isOn(is_show_order_image) ? [orderPic] : []),
      orderComment,
      ...(this.state.is_show_hy ? [HyCertificate] : []),
    ];
  }

  /**
   * record is null until there is something to show; the bar then stands without its button, as
   * neither sharing nor the menu has a shop to work on.
   */
  protected head(record: ShopAnswer | null) {
    const isOwn = !!this.storeId && AppLoginInfo?.store_id === this.storeId;
    return (
      <ShopDetailNavBar
        ref={this.bar}
        storeId={this.storeId}
        isSolid={!record}
        rightAction={() => (isOwn ? this.share.current?._show() : void this.showActions())}
      />
    );
  }

  protected offline = () => <NetworkWarningTip callback={this.reload} />;

  /**
   * Looks the type up afresh by position, so it fits the tabs of the current record. Certificates
   * are the default case and need no label of their own. The count reported by the comments goes
   * into state and from there onto their tab.
   */
  private renderTab = (index: number) => {
    const shop = this.shop ?? {};
    const {storeId} = this;
    switch (this.types[index]) {
      case creditPoint:
        return <ShopCreditArchivePanel data={shop} />;
      case shopPic:
        return <ShopPictureGrid data={shop} />;
      case orderPic:
        return <ShopOrderPictureList storeId={storeId} />;
      case orderComment:
        return <ShopCommentList storeId={storeId} callback={comments => this.setState({comments})} />;
      default:
        return <ShopCertificateList storeId={storeId} />;
    }
  };

  protected draw({store_info, area_list, certifi_list, violations}: Shop) {
    // A chosen type that is not in the list gives -1, which Math.max turns into the first tab.
    // Opened for certificates, the page therefore starts on the credit archive, and the index
    // moves to the certificates once the probe has found some, as state still holds their name.
    const {types} = this;
    const {type, comments} = this.state;
    const shop: ShopDetail = recordIn(store_info);
    const isChoosing = isOn(this.params.isAssign);
    // An answer without area_list leaves the earlier areas standing, while an empty list that did
    // arrive replaces them.
    if (area_list) this.area_list = textsIn(area_list);
    const licences = recordIn(certifi_list);
    // Either of the two images is enough to replace the kept licences. Then all values of the
    // record are taken, not just these two, and empty ones dropped, so the viewer gets no blank
    // page.
    if (licences.yyzz_image || licences.sp_image)
      this.licences = textsIn(Object.values(licences) as string[]).filter(Boolean);
    return (
      <View style={s.flex1}>
        <NestedScrollView>
          <NestedScrollViewHeader
            stickyHeight={s.NavBarHeight}
            onScroll={({nativeEvent}) => this.bar.current?._setNaviAlpha(nativeEvent.contentOffset.y)}
          >
            <ShopDetailHeader
              storeInfo={shop}
              violations={recordsIn(violations)}
              // To the receiver of an order it is another way than to the member, which the platform tells.
              distance={this.params.distance ?? (isChoosing ? undefined : shop.distance)}
              area_list={this.area_list}
              licences={this.licences}
            />
          </NestedScrollViewHeader>
          <TabPages
            titles={types.map(each => titles[each]!)}
            counts={types.map(each => (each === orderComment ? comments : undefined))}
            index={Math.max(0, types.indexOf(type))}
            onChange={at => this.setState({type: types[at]!})}
            renderPage={this.renderTab}
            // The comments load at once, because the tab shows their number.
            lazy={at => types[at] !== orderComment}
            turn={{}}
          />
        </NestedScrollView>
        <ShopDetailBottomBar
          storeInfo={shop}
          isAssign={isChoosing}
          refresh={this.reload}
          callback={() => this.call('callback')}
        />
        <ShopShareSheet ref={this.share} store_id={this.storeId} callback={kind => shareShop(kind, shop)} />
      </View>
    );
  }
}
