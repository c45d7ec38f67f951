import {createRef} from 'react';
import {Image, type ScrollView, StyleSheet, View} from 'react-native';
import {connect} from 'react-redux';
import {ask} from '../../api/ask';
import {NetworkWarningTip} from '../../Component/NetworkWarningTip';
import Page from '../../Component/Page';
import {PullScroll} from '../../Component/PullScroll';
import {AppIsLogin, AppLoginInfo, hasShop, isHyOrg, setAppLoginInfo, setZqUserCenterData} from '../../globals';
import {
  EventName_AppDataRefreshListener,
  EventName_ChangeHyIdentityListener,
  EventName_LoginStatusListener,
  EventName_OPEN_NEW_USER_GUIDE,
  EventName_UserInfoEditListener,
  emit,
} from '../../host/events';
import {imageUrl} from '../../host/images';
import {LocalStorage} from '../../host/LocalStorage';
import {Follow_WeChat_CacheKey} from '../../host/storageKeys';
import type {OrganisationRecord} from '../../model/academy';
import type {JumpData} from '../../model/jump';
import type {LoginInfo} from '../../model/login';
import {HyIdentityType, type UserType} from '../../model/userType';
import {getRoutesLength} from '../../navigation';
import {changeIdentity} from '../../services/member';
import {toPage} from '../../services/toPage';
import {type RootState, store} from '../../store';
import {getHcMineData} from '../../store/hcData';
import {updateOrgInfo} from '../../store/hyUser';
import {
  getNKStoreInfoHome,
  getOrderRealPicture,
  getReceiveInvoiceCount,
  getReleaseInvoiceConfig,
  getSupplierInfo,
  updateAutoInvoiceStatus,
  updateUserCenterData,
} from '../../store/zqData';
import {getBuyerOrderCount, getNkBuyerCount, getSellerOrderCount} from '../../store/zqUser';
import * as s from '../../style';
import {type Flag, isOn, keyValueNotNull, type Row, recordsIn} from '../../util';
import {getNKVersionInfo} from '../../webProjects';
import {InvoiceToolGrid} from '../Invoices';
import {NkStoreToolCard} from '../TabBar/home/shop/NkStoreToolCard';
import {FollowOfficialAccountBar} from './cards/FollowOfficialAccountBar';
import {MallOrderBadgeEntry} from './cards/MallOrderBadgeEntry';
import {MemberLine} from './cards/MemberLine';
import {MemberNameModal} from './cards/MemberNameModal';
import {MoreServiceGrid} from './cards/MoreServiceGrid';
import {type SupplierCentre, SupplierCentreCard} from './cards/SupplierCentreCard';
import {SupplierCentreHeader, type SupplierHeader} from './cards/SupplierCentreHeader';
import {UserCenterBannerList} from './cards/UserCenterBannerList';
import {UserCenterFinanceCard} from './cards/UserCenterFinanceCard';
import {UserCenterHeader, UserCenterNoticeBar, UserCenterStatsRow} from './cards/UserCenterHeader';
import {UserCenterOrderCard} from './cards/UserCenterOrderCard';
import {UserCenterToolGrid} from './cards/UserCenterToolGrid';
import {UserCenterTradeCard} from './cards/UserCenterTradeCard';
import {_orgAuth, _supplierAuth} from './gates';
import {_uploadApiErrorLog, _uploadOrderPushLog} from './logs';
import {AuthProgressCard} from './qualification/AuthProgressCard';
import {SetSupplierNameModal} from './qualification/SetSupplierNameModal';

const {dispatch} = store;
const TAB = 4;
const grounds: Partial<Record<UserType, string>> = {
  HYORG: 'UserCenter_Bg_Organization',
  HYTEACHER: 'UserCenter_Bg_HY_Teacher',
  SUPPLIER: 'UserCenter_Bg_Supplier',
  RELEASE: 'ZqHome_Bg',
};
const slots: Partial<Record<UserType, string>> = {RECEIVE: 'receive_userCenter', RELEASE: 'release_userCenter'};

interface State {
  isLogin: boolean;
  user: LoginInfo | null;
  data: Row | null;
  isDropRefresh: boolean;
}
type Props = {openTimeModal?: () => void} & ReturnType<typeof fromStore>;
const fromStore = ({zqData, hyUser}: RootState) => ({
  userType: zqData.userType,
  supplierInfo: zqData.supplierInfo,
  hyOrgData: hyUser.orgInfo,
});

/** "我的": who the member is, what it earns, and what is left to do, in the role it works in. */
class NewUserCenterPage extends Page<object, State, Props> {
  state: State = {isLogin: AppIsLogin, user: AppLoginInfo, data: null, isDropRefresh: false};
  private failures = 0;
  private reported = 0;
  private scroll = createRef<ScrollView>();
  private banners = createRef<UserCenterBannerList>();
  private supplier = createRef<SupplierCentre>();
  private supplierHeader = createRef<SupplierHeader>();
  private supplierName = createRef<SetSupplierNameModal>();
  private memberName = createRef<MemberNameModal>();

  componentDidMount() {
    this.listen(EventName_AppDataRefreshListener, this._dataRefreshListener);
    this.listen(EventName_LoginStatusListener, this._loginStateChangeListener);
    this.listen(EventName_UserInfoEditListener, this.profileChanged);
    this.listen(EventName_OPEN_NEW_USER_GUIDE, () => {
      this.toTop();
      if (AppIsLogin) this.reload();
    });
    this.reload();
  }

  componentDidUpdate({userType}: Props) {
    if (userType !== this.props.userType) this.reload();
  }

  private toTop = () => this.scroll.current?.scrollTo({y: 0, animated: false});
  private reload = () => void this._getData();

  /** The member's record; unless `isMainOnly` everything else on the page follows. */
  _getData = async (isMainOnly = false): Promise<void> => {
    setTimeout(() => void getNKVersionInfo(60_000));
    const {userType} = this.props;
    if (!AppIsLogin) return this.setState({isDropRefresh: false});
    this.failures += 1;
    const identity = userType === 'RECEIVE' || userType === 'RELEASE' ? {identity: userType} : {};
    const {ok, data} = await this.latest('centre', ask<Row>('user_center', identity));
    if (!ok) {
      if (this.failures < 3) return this._getData();
      this.failures = 0;
      return this.setState({isDropRefresh: false});
    }
    this.failures = 0;
    const centre = data ?? {};
    void dispatch(updateUserCenterData(centre));
    dispatch(updateAutoInvoiceStatus(Number(centre.auto_invoice_status) || 0));
    const wasPulled = this.state.isDropRefresh;
    this.setState({data: centre, isDropRefresh: false});
    if (!isMainOnly) this.loadBlocks(centre, wasPulled);
  };

  private loadBlocks(centre: Row, wasPulled: boolean) {
    const {userType} = this.props;
    const isReceiver = userType === 'RECEIVE';
    void this._getBanner();
    void dispatch(getNKStoreInfoHome(!wasPulled));
    if (userType === 'SUPPLIER') void this.supplier.current?._getData();
    const orders = [
      getSellerOrderCount(),
      getReceiveInvoiceCount(),
      getBuyerOrderCount(),
      getNkBuyerCount(),
      getReleaseInvoiceConfig(),
    ];
    const loads = [
      ...(isReceiver ? [getHcMineData(), getOrderRealPicture()] : []),
      ...(userType === 'RELEASE' || (isReceiver && hasShop()) ? orders : []),
      ...(isReceiver || userType === 'SUPPLIER' ? [getSupplierInfo()] : []),
    ];
    for (const load of loads) void dispatch(load);
    if (userType === 'HYORG') void this._getHyOrgData();
    const {is_follow = '0', follow_weixin_txt = ''} = centre;
    void LocalStorage.save(Follow_WeChat_CacheKey, {is_follow: String(is_follow), follow_weixin_txt}).catch(() => {});
  }

  private _getBanner = async () => {
    const slot = slots[this.props.userType] ?? 'user_center';
    const {data} = await this.latest('banner', ask<{list?: JumpData[]}>('index_new_get_adv_list', {slot}));
    const rows = recordsIn(data?.list);
    this.banners.current?._loadData(rows.map(row => ({...row, image_url_url: row.adv_pic as string})));
  };

  _getHyOrgData = async (): Promise<void> => {
    if (!AppIsLogin) return;
    const {data} = await this.latest(
      'org',
      ask<OrganisationRecord & {member?: {is_identity?: number}}>('hy_zuriv_user_org_center', {}, {kind: 'academy'}),
    );
    const {org, member} = data ?? {};
    if (keyValueNotNull(org) && isOn(org.audit_status) && member?.is_identity !== 2) this._changeIdentify();
    dispatch(updateOrgInfo(data ?? {}));
  };
  private _changeIdentify = () => void changeIdentity(HyIdentityType.HY_ORGANIZATION);

  // What happens elsewhere

  private _dataRefreshListener = async ({index}: {index?: Flag}) => {
    if (String(index) !== String(TAB)) return;
    const {userType} = this.props;
    void this._getData(true);
    if (userType === 'RECEIVE' && AppIsLogin) void dispatch(getOrderRealPicture());
    if (getRoutesLength() === 1) {
      void _uploadApiErrorLog();
      void _uploadOrderPushLog();
    }
    if (userType === 'HYTEACHER' && isHyOrg) {
      if (!(await changeIdentity(HyIdentityType.HY_FLOWER_TEACHER))) emit(EventName_ChangeHyIdentityListener);
    } else if (userType === 'HYORG' && !isHyOrg) this._changeIdentify();
  };

  private _loginStateChangeListener = () => {
    this.failures = 0;
    if (AppIsLogin) return this.setState({isLogin: true, user: AppLoginInfo, data: null}, this.reload);
    setZqUserCenterData({});
    this.setState({isLogin: false, user: null, data: null, isDropRefresh: false});
    this.toTop();
  };

  private profileChanged = (change: Partial<Record<'avatar' | 'store_name' | 'store_label', string>> & Row) => {
    const {avatar, store_name, store_label, store_id, isOpenStore} = change ?? {};
    if (avatar) {
      setAppLoginInfo({avatar});
      return this.setState(({user}) => ({user: {...(user ?? ({} as LoginInfo)), avatar}}));
    }
    if (!store_name) return;
    const own = {store_name, store_label, store_label_img: store_label, is_complete: '1'};
    const opened = isOpenStore && Number(store_id) > 0 ? {store_id} : {};
    this.setState(
      ({data}) => ({data: {...data, ...own, ...opened}}),
      () => isOpenStore && this.reload(),
    );
  };

  // What the blocks call back into

  _setBusinessTime = (yy_start_hour: string, yy_end_hour: string) =>
    void this.write({
      path: 'hc_supplier_api_editSupplierDeliveryConfig',
      kind: 'mall',
      params: {yy_start_hour, yy_end_hour},
      says: () => '保存成功',
      fails: '操作失败',
      done: () => this.supplierHeader.current?._setTime(yy_start_hour, yy_end_hour),
    });

  /** One report of a kind at a time. */
  _reportSupplierRecord = async (bt_type = 1): Promise<void> => {
    if (this.reported === bt_type) return;
    this.reported = bt_type;
    await ask('hc_mine_recordBt', {bt_type}, {kind: 'mall'});
    this.reported = 0;
  };
  private readSupplier = () => void dispatch(getSupplierInfo());
  private toSupplier = () =>
    void _supplierAuth(this, this.reload, this.props.supplierInfo, () => this.supplierName.current?._show());
  private toOrganisation = () => void _orgAuth(this, this.reload);
  private changeKind = () => {
    const {supplier_name, supplier_type} = this.props.supplierInfo.supplier_info ?? {};
    this.supplierName.current?._show(supplier_name, supplier_type);
  };
  private rename = () => this.memberName.current?._show();

  _getTopBgImage = () => imageUrl(`zq_userCenter/${grounds[this.props.userType] ?? 'UserCenter_Bg_Receive'}.png`);

  private pull = () => {
    this.setState({isDropRefresh: true});
    this.reload();
  };

  render() {
    const {userType, hyOrgData} = this.props;
    const {isLogin, data, isDropRefresh} = this.state;
    const isShop = userType === 'RECEIVE' || userType === 'RELEASE';
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <NetworkWarningTip callback={this.reload} />
        <PullScroll
          ref={this.scroll}
          refreshing={isDropRefresh}
          onRefresh={this.pull}
          contentContainerStyle={styles.page}
        >
          <Image source={{uri: this._getTopBgImage()}} style={styles.ground} />
          {this.header()}
          {isLogin && <UserCenterNoticeBar data={data} open={jump => void toPage(jump as JumpData)} />}
          <AuthProgressCard
            type={userType}
            hyOrgData={hyOrgData}
            callback={this.reload}
            updateSupplierInfo={this.readSupplier}
            toAuth={this.toOrganisation}
            isNewUI
          />
          <UserCenterFinanceCard isLogin={isLogin} type={userType} callback={this.reload} />
          {(isShop || userType === 'BUYER') && <UserCenterOrderCard />}
          {isShop && <InvoiceToolGrid />}
          <SupplierCentreCard
            ref={this.supplier}
            type={userType}
            toAuth={this.toSupplier}
            changeIdentity={this.changeKind}
          />
          {isShop && <UserCenterToolGrid />}
          {!isShop && userType !== 'BUYER' && <UserCenterTradeCard type={userType} />}
          {userType === 'RECEIVE' && <MallOrderBadgeEntry />}
          <NkStoreToolCard />
          <UserCenterBannerList ref={this.banners} />
          {isLogin && <FollowOfficialAccountBar data={data} />}
          <MoreServiceGrid type={userType} data={data ?? {}} hyOrgData={hyOrgData} toAuth={this.toOrganisation} />
        </PullScroll>
        <SetSupplierNameModal ref={this.supplierName} callback={this.readSupplier} />
        <MemberNameModal ref={this.memberName} data={data} callback={this.reload} />
      </View>
    );
  }

  private header() {
    const {userType, openTimeModal} = this.props;
    const {isLogin, user, data} = this.state;
    const shared = {isLogin, user, data, userType, memberNameSetCallback: this.rename};
    if (userType === 'SUPPLIER')
      return (
        <SupplierCentreHeader
          ref={this.supplierHeader}
          {...shared}
          changeStatusCallback={this.readSupplier}
          reportCallback={kind => void this._reportSupplierRecord(kind)}
          toAuth={this.toSupplier}
          changeIdentity={this.changeKind}
          changeTime={() => openTimeModal?.()}
        />
      );
    if (userType === 'RECEIVE') return <UserCenterHeader {...shared} />;
    return (
      <View>
        <MemberLine {...shared} isWhite />
        {userType === 'RELEASE' && <UserCenterStatsRow {...shared} isWhite />}
      </View>
    );
  }
}
export default connect(fromStore, null, null, {forwardRef: true})(NewUserCenterPage);

const styles = StyleSheet.create({
  page: {paddingHorizontal: 15, paddingTop: s.StatusBarHeight + 16, paddingBottom: 20},
  ground: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: 260},
});
