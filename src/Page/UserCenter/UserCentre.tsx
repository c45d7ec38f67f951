/*
 * Builds the member page for the role in type and keeps it in step with the server. Events, pulls
 * and callbacks of the cards lead to _getData, which merges their purposes in visit, reads the
 * main record, puts it in the store and the state, and then picks at most one prompt. With
 * withBlocks set, loadBlocks next has the other cards read their own data, through store actions
 * or through refs. Role-specific parts are methods and fields that a subclass overrides: type,
 * arrived, header, extras, above. Login state comes from imported bindings, which are live, so
 * they are read afresh at each use.
 */
import {createRef, type ReactNode} from 'react';
import {Image, type ScrollView, StyleSheet, Text, View} from 'react-native';
import {ask} from '../../api/ask';
import {isDialogUp} from '../../Component/dialogTurn';
import {NetworkWarningTip} from '../../Component/NetworkWarningTip';
import Page from '../../Component/Page';
import {PerLogin} from '../../Component/PerLogin';
import {PullScroll} from '../../Component/PullScroll';
import {
  AppIsLogin,
  AppLoginInfo,
  hasShop,
  isHyOrg,
  isSubAccount,
  loginKey,
  memberId,
  ZQTabBarIndex,
} from '../../globals';
import {
  EventName_AppDataRefreshListener,
  EventName_ChangeHyIdentityListener,
  EventName_LoginStatusListener,
  EventName_OPEN_NEW_USER_GUIDE,
  EventName_Store_Complete_Auth,
  EventName_UserInfoEditListener,
  emit,
} from '../../host/events';
import {imageUrl} from '../../host/images';
import {LocalStorage} from '../../host/LocalStorage';
import {NativeApi} from '../../host/NativeApi';
import {Follow_WeChat_CacheKey, SHOW_VERIFY_MOBILE_MODAL_TIME} from '../../host/storageKeys';
import type {JumpData} from '../../model/jump';
import {statisticsLimit} from '../../model/limits';
import type {LoginInfo} from '../../model/login';
import {openSteps} from '../../model/qualification';
import {HyIdentityType, type UserType} from '../../model/userType';
import {getRoutesLength, haveLimit, PushToPage, withLimit} from '../../navigation';
import {changeIdentity} from '../../services/member';
import {markToday, wasToday} from '../../services/reminders';
import {toPage} from '../../services/toPage';
import {type RootState, store} from '../../store';
import {getHcMineData} from '../../store/hcData';
import {getHyUserInfo, updateOrgInfo} from '../../store/hyUser';
import {patchUserInfo} from '../../store/member';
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
import {cents, type Flag, isOn, keyValueNotNull, type Row, recordsIn} from '../../util';
import {getNKVersionInfo} from '../../webProjects';
import {AcademyCards, HyTeacherHomeCard, type HyVipCard, organisationNews} from '../Academy';
import {SpareMobileVerifyModal} from '../Account';
import {InvoiceToolGrid} from '../Invoices';
import {NkStoreToolCard} from '../TabBar';
import {type DataCard, DataCardWithTimeScreen} from './cards/DataCardWithTimeScreen';
import {FastPushExpiryBanner} from './cards/FastPushExpiryBanner';
import {FinishedPhotoCard} from './cards/FinishedPhotoCard';
import {FollowOfficialAccountBar} from './cards/FollowOfficialAccountBar';
import {MallOrderBadgeEntry} from './cards/MallOrderBadgeEntry';
import {MemberLine} from './cards/MemberLine';
import {MemberNameModal} from './cards/MemberNameModal';
import {MoreServiceGrid} from './cards/MoreServiceGrid';
import {ServiceMetricsCard} from './cards/ServiceMetricsCard';
import {type SupplierCentre, SupplierCentreCard} from './cards/SupplierCentreCard';
import {SupplierCentreHeader, type SupplierHeader} from './cards/SupplierCentreHeader';
import {bannerSlots, UserCenterBannerList} from './cards/UserCenterBannerList';
import {UserCenterFinanceCard} from './cards/UserCenterFinanceCard';
import {UserCenterHeader, UserCenterNoticeBar, UserCenterStatsRow} from './cards/UserCenterHeader';
import {UserCenterOrderCard} from './cards/UserCenterOrderCard';
import {UserCenterToolGrid} from './cards/UserCenterToolGrid';
import {UserCenterTradeCard} from './cards/UserCenterTradeCard';
import {_orgAuth, _supplierAuth, _toAuthHyTeacher} from './gates';
import {AllFunctionsUnlockedModal} from './guide/AllFunctionsUnlockedModal';
import {StoreAuthGuideCard} from './guide/StoreAuthGuideCard';
import {_uploadApiErrorLog, _uploadOrderPushLog} from './logs';
import {AuthProgressCard} from './qualification/AuthProgressCard';
import {SetSupplierNameModal} from './qualification/SetSupplierNameModal';

const {dispatch} = store;
/** The phone shows a dialog of its own. */
const isBusy = () => new Promise<boolean>(resolve => NativeApi.getAppNativeModalShowState(resolve));
/**
 * Index of this page's tab. It is compared with the tab in front and with the index in refresh
 * events.
 */
const TAB = 4;
/**
 * Shared by offerRecharge's early look at the day's mark and by due, which sets it. Both must
 * build the same key, or the reminder would come more than once a day.
 */
const LOW_BALANCE = 'LowBalanceModal';
/**
 * Roles without an entry, RECEIVE and BUYER among them, get UserCenter_Bg_Receive from
 * _getTopBgImage.
 */
const grounds: Partial<Record<UserType, string>> = {
  HYORG: 'UserCenter_Bg_Organization',
  HYTEACHER: 'UserCenter_Bg_HY_Teacher',
  SUPPLIER: 'UserCenter_Bg_Supplier',
  RELEASE: 'ZqHome_Bg',
};

interface CentreState {
  isLogin: boolean;
  user: LoginInfo | null;
  /**
   * Null until the first record has come, and again after a change of login.
   */
  data: Row | null;
  /**
   * Drives the spinner of a pull, and also tells _getData that the member asked for fresh data.
   */
  isDropRefresh: boolean;
  /** The identity that an earlier member looks at its page with. */
  working?: UserType;
}
/** What the member's record is read for. */
interface Visit {
  /** The member has opened the page or pulled it down: it may show what waits for him. */
  tells?: boolean;
  /** All other blocks of the page are read too. */
  withBlocks?: boolean;
  /** Something has changed, so stored answers are not used. */
  isOutdated?: boolean;
  /**
   * The member has just done a step of the qualification: the fresh record tells which is next, or that it was the
   * last.
   */
  hasStepped?: boolean;
}
/**
 * The store part is derived from fromStore, so a field added there becomes a prop here without a
 * second declaration. openTimeModal comes from whoever renders the page.
 */
export type CentreProps = {openTimeModal?: () => void} & ReturnType<typeof fromStore>;
export const fromStore = ({zqData, hyUser}: RootState) => ({
  userType: zqData.userType,
  supplierInfo: zqData.supplierInfo,
  hyOrgData: hyUser.orgInfo,
});

/** "我的": who the member is, what it earns, and what is left to do, in the role it works in. */
export class UserCentre extends Page<object, CentreState, CentreProps> {
  /**
   * A snapshot from the time of construction. Later logins and logouts reach the state through
   * _loginStateChangeListener.
   */
  state: CentreState = {isLogin: AppIsLogin, user: AppLoginInfo, data: null, isDropRefresh: false};
  /** The purposes of all requests that have no record yet; the next record serves them all. */
  private visit: Visit = {};
  /**
   * Kind of the report now being sent, 0 when there is none.
   */
  private reported = 0;
  private scroll = createRef<ScrollView>();
  /** Room below the last row. */
  protected room = 20;
  private banners = createRef<UserCenterBannerList>();
  private supplier = createRef<SupplierCentre>();
  protected supplierHeader = createRef<SupplierHeader>();
  private supplierName = createRef<SetSupplierNameModal>();
  private memberName = createRef<MemberNameModal>();
  private guide = createRef<StoreAuthGuideCard>();
  private unlocked = createRef<AllFunctionsUnlockedModal>();
  /** The shop has had steps left to do, and its owner has not been told here what the last one opens up. */
  private wasLacking = false;
  /**
   * The refs to cards are empty while a role doesn't render them, which is why calls through them
   * use ?. and simply do nothing.
   */
  private vip = createRef<HyVipCard>();
  private figures = createRef<DataCard>();
  private spare = createRef<SpareMobileVerifyModal>();

  /** The role that the page shows. */
  get type(): UserType {
    return this.props.userType;
  }

  /**
   * Listeners are in place before the first read, so an event that comes while it is under way is
   * not missed.
   */
  componentDidMount() {
    this.listen(EventName_AppDataRefreshListener, this._dataRefreshListener);
    this.listen(EventName_LoginStatusListener, this._loginStateChangeListener);
    this.listen(EventName_UserInfoEditListener, this.profileChanged);
    this.listen(EventName_Store_Complete_Auth, this.stepTaken);
    this.listen(EventName_OPEN_NEW_USER_GUIDE, () => {
      this.toTop();
      if (AppIsLogin) this.reload();
    });
    this.readFirst();
  }
  protected readFirst(): void {
    this.reload();
  }

  /**
   * Both the request and the set of blocks depend on the role, so a new one needs a full read.
   */
  componentDidUpdate({userType}: CentreProps) {
    if (userType !== this.props.userType) this.reload();
  }

  protected toTop = () => this.scroll.current?.scrollTo({y: 0, animated: false});
  /**
   * Unlike freshen, this may open prompts and lets loadBlocks accept stored answers.
   */
  protected reload = () => void this._getData({tells: true, withBlocks: true});
  /**
   * For a change made from within the page: no prompts are asked for, and stored answers are not
   * accepted.
   */
  freshen = () => void this._getData({isOutdated: true, withBlocks: true});

  /**
   * Called without an argument, it reads the blocks but asks for no prompts. The promise settles
   * without waiting for the blocks or the prompt, which run on their own.
   */
  _getData = async (asked: Visit = {withBlocks: true}): Promise<void> => {
    // Stands before the login check, so it runs for guests too. The timer lets the member's
    // request go out first.
    setTimeout(() => void getNKVersionInfo(60_000));
    const {type} = this;
    // Without a login nothing is asked and no purpose is noted, but a pull must still lose its
    // spinner.
    if (!AppIsLogin) return this.setState({isDropRefresh: false});
    // Purposes add up. If freshen is called while a reload has no answer yet, visit holds tells,
    // withBlocks and isOutdated together, and the next record does all three.
    this.visit = {...this.visit, ...asked};
    // Only these two roles are named to the server; for the others the parameters stay empty.
    const identity = type === 'RECEIVE' || type === 'RELEASE' ? {identity: type} : {};
    const read = () => this.latest('centre', ask('user/center', identity));
    let answer = await read();
    // Up to two repeats, so three requests in all, stopping at the first success.
    for (let again = 0; again < 2 && !answer.ok; again++) {
      // Whatever made it fail, the rest of the page may be missing too.
      this.visit.withBlocks = true;
      answer = await read();
    }
    // visit is not emptied here, so the purposes of a failed read wait for the next record. The
    // data already shown stays.
    if (!answer.ok) return this.setState({isDropRefresh: false});
    // Emptied before anything else happens with the record, so that a request started from the
    // callbacks below collects its own purposes.
    const {visit} = this;
    this.visit = {};
    const centre = answer.data ?? {};
    void dispatch(updateUserCenterData(centre));
    // Missing or unreadable values become NaN and then 0.
    dispatch(updateAutoInvoiceStatus(Number(centre.auto_invoice_status) || 0));
    // Must be read before the setState below, which clears the flag.
    const wasPulled = this.state.isDropRefresh;
    this.setState({data: centre, isDropRefresh: false}, () => {
      this.arrived(centre);
      // No list at all differs from an empty one. After a step was done, [] means that it was the
      // last and celebrates, a list with entries opens the guide, and undefined falls back to the
      // ordinary prompts.
      const steps = openSteps(centre);
      if (steps?.length) this.wasLacking = true;
      if (!visit.hasStepped || !steps) void this._showSomeModal(centre, visit);
      else if (steps.length) this.guide.current?._show();
      else this.celebrate();
    });
    // Stored answers are allowed only if the member did not pull and nothing was reported as
    // changed. A plain reload passes true; a pull or freshen passes false.
    if (visit.withBlocks) this.loadBlocks(centre, !wasPulled && !visit.isOutdated);
  };

  /** Runs after each record that has come. */
  protected arrived(_centre: Row): void {}

  /** A shop has paid its deposit or filled in its profile. */
  private stepTaken = () => void this._getData({hasStepped: true});
  /**
   * Clearing the flag makes this a one-time message, until a later record shows open steps again.
   */
  private celebrate() {
    this.wasLacking = false;
    this.unlocked.current?._show();
  }

  /** The tab is in front, and no dialog is open. */
  private isFree = async () =>
    ZQTabBarIndex.current === TAB && getRoutesLength() <= 1 && !(await isBusy()) && !isDialogUp();
  /** For what comes once a day. */
  private async due(name: string) {
    // The key contains the login, so two accounts on one phone have separate marks.
    const key = `${name}_${loginKey()}`;
    // Asking uses up the day: a true answer has already set the mark. In a condition this
    // therefore belongs last, after all other checks have passed.
    if (await wasToday(key)) return false;
    await markToday(key);
    return true;
  }
  /** Shows at most one prompt, and none while another dialog is open. */
  private _showSomeModal = async (centre: Row, {tells}: Visit): Promise<void> => {
    // The prompts are about things that only the owner can do.
    if (isSubAccount) return;
    // Covers other tabs, pages on top, native dialogs and the app's own.
    if (!(await this.isFree())) return;
    const phones = recordsIn(centre.verify_mobiles as {mobile: string}[]);
    // The check before this one waits for the phone's answer, and the page may have gone by then.
    if (this.gone) return;
    // Outside RECEIVE this is undefined, which rules out both the celebration and the guide. With
    // two steps left, the first record of the day opens the guide; the next one finds the day
    // marked and moves on to the phone numbers or the balance.
    const steps = this.type === 'RECEIVE' ? openSteps(centre)?.length : undefined;
    if (steps === 0 && this.wasLacking && isOn(centre.is_receive_auth_seven)) this.celebrate();
    else if (tells && isOn(centre.is_mark_upe_name)) this.rename();
    else if (steps && (await this.due('StoreAuthGuideCard'))) this.guide.current?._show();
    else if (tells && phones.length && !(await wasToday(`${SHOW_VERIFY_MOBILE_MODAL_TIME}_${memberId()}`)))
      this.spare.current?._show(phones);
    else if (!(await this.offerRecharge(centre)) && this.type === 'HYORG') void organisationNews(this);
  };

  /** Reminds a member, once a day, of a balance below the limit that he has set himself. */
  private async offerRecharge({finace}: Row): Promise<boolean> {
    // A record without a balance ends the matter before any request. The look at the day's mark
    // also saves the request but, unlike due, sets nothing.
    const {available_predeposit: balance} = (finace ?? {}) as {available_predeposit?: string};
    if (balance === undefined || (await wasToday(`${LOW_BALANCE}_${loginKey()}`))) return false;
    const {data} = await this.latest('alert', ask('member_get_balance_alert'));
    const least = data?.balance_alert_amount;
    // Amounts are compared in cents because they can be text: as strings, '9.90' would rank above
    // '10.00'.
    const isLow = isOn(data?.balance_alert_enable) && cents(balance) < cents(least);
    // The request took time, so the page is checked again for being free. due comes last; if
    // another dialog is open the day's reminder is not spent.
    if (!isLow || !(await this.isFree()) || !(await this.due(LOW_BALANCE))) return false;
    const text = (
      <Text>
        您当前账户余额已不足<Text style={s.c_t}>{String(least)}</Text>元，余额过低可能导致无法正常下单，建议您及时充值。
      </Text>
    );
    // Either answer counts as shown, so the caller goes on to no further prompt.
    if (await this.confirm({text, ok: '立即充值', cancel: '暂不充值'})) PushToPage('FinancialChargePage');
    return true;
  }

  /**
   * mayBeKept reaches only the shop information; the other reads take no such flag from here.
   */
  private loadBlocks(centre: Row, mayBeKept: boolean) {
    const {type} = this;
    const isReceiver = type === 'RECEIVE';
    void this._getBanner();
    void dispatch(getNKStoreInfoHome(mayBeKept));
    if (type === 'SUPPLIER') void this.supplier.current?._getData();
    // For a releaser, and for a receiver only once it has a shop.
    const orders = [
      getSellerOrderCount(),
      getReceiveInvoiceCount(),
      getBuyerOrderCount(),
      getNkBuyerCount(),
      getReleaseInvoiceConfig(),
    ];
    // A receiver with a shop comes to nine loads: pictures, mall data, academy user, the five
    // above and supplier data. Without a shop it is four. HYORG has none here and gets its own
    // read below.
    const loads = [
      ...(isReceiver ? [getOrderRealPicture()] : []),
      ...(isReceiver || type === 'RELEASE' || type === 'BUYER' ? [getHcMineData(false)] : []),
      ...(isReceiver || type === 'BUYER' || type === 'HYTEACHER' ? [getHyUserInfo()] : []),
      ...(type === 'RELEASE' || (isReceiver && hasShop()) ? orders : []),
      ...(isReceiver || type === 'SUPPLIER' ? [getSupplierInfo()] : []),
    ];
    for (const load of loads) void dispatch(load);
    if (type === 'HYORG') void this._getHyOrgData();
    void this.vip.current?._getData();
    void this.figures.current?._getData();
    // Defaults fill in for absent fields, and is_follow is kept as text, so a number 1 is stored
    // as '1'.
    const {is_follow = '0', follow_weixin_txt = ''} = centre;
    void LocalStorage.keep(Follow_WeChat_CacheKey, {is_follow: String(is_follow), follow_weixin_txt});
  }

  private _getBanner = async () => {
    // Roles without a slot of their own share user_center.
    const slot = bannerSlots[this.props.userType] ?? 'user_center';
    const {ok, data} = await this.latest('banner', ask('index_new_get_adv_list', {slot}));
    // After a failure the banners already on screen stay.
    if (!ok) return;
    const rows = recordsIn(data?.list);
    this.banners.current?._loadData(
      rows.map(row => ({...row, image_url_url: row.adv_pic as string, url: row.adv_pic_url, ikey: row.act as string})),
    );
  };

  /**
   * Its result goes to the store and returns as the hyOrgData prop, which the organisation cards
   * read.
   */
  _getHyOrgData = async (): Promise<void> => {
    if (!AppIsLogin) return;
    const {ok, data = {}} = await this.latest('org', ask('hy_zuriv_user_org_center'));
    if (!ok) return;
    const {org, member} = data;
    // An organisation that has passed its audit switches the member over, unless is_identity is 2
    // already.
    if (keyValueNotNull(org) && isOn(org.audit_status) && member?.is_identity !== 2) this._changeIdentify();
    dispatch(updateOrgInfo(data));
  };
  protected _changeIdentify = () => void changeIdentity(HyIdentityType.HY_ORGANIZATION);

  // What happens elsewhere

  /** What is read when the member comes back to the tab: the main record only. */
  protected selection: Visit = {tells: true};
  private _dataRefreshListener = async ({index}: {index?: Flag}) => {
    // Both sides become text, so 4 and '4' match; events for other tabs are ignored.
    if (String(index) !== String(TAB)) return;
    const {type} = this;
    void this._getData(this.selection);
    if (type === 'RECEIVE' && AppIsLogin) void dispatch(getOrderRealPicture());
    // Logs go up only when no page lies on top of the tabs.
    if (getRoutesLength() === 1) {
      void _uploadApiErrorLog();
      void _uploadOrderPushLog();
    }
    await this.followAcademy();
  };
  /** Makes the academy see the member in the role that the page shows. */
  protected followAcademy = async () => {
    // Acts only when the role shown and isHyOrg disagree; other roles leave the academy's identity
    // untouched.
    const {type} = this;
    if (type === 'HYTEACHER' && isHyOrg) {
      if (!(await changeIdentity(HyIdentityType.HY_FLOWER_TEACHER))) emit(EventName_ChangeHyIdentityListener);
    } else if (type === 'HYORG' && !isHyOrg) this._changeIdentify();
  };

  private _loginStateChangeListener = () => {
    // What the last member has done is no news to the next one.
    this.visit = {};
    this.wasLacking = false;
    // The old record is dropped before the new one is asked for, so one member's figures never
    // stand under another's name. The reload waits until that state is applied.
    if (AppIsLogin) return this.setState({isLogin: true, user: AppLoginInfo, data: null}, this.reload);
    this.setState({isLogin: false, user: null, data: null, isDropRefresh: false});
  };

  protected profileChanged = (change: Partial<Record<'avatar' | 'store_name' | 'store_label', string>> & Row) => {
    const {avatar, store_name, store_label, store_id, isOpenStore} = change ?? {};
    // An avatar ends the handling, and other fields of the same event are not looked at. The store
    // and this page each hold the user, so both are changed.
    if (avatar) {
      store.dispatch(patchUserInfo({avatar}));
      return this.setState(({user}) => ({user: {...(user ?? ({} as LoginInfo)), avatar}}));
    }
    if (!store_name) return;
    // Written under the record's own field names, so the cards show the change without a new read.
    const own = {store_name, store_label, store_label_img: store_label, is_complete: '1'};
    // The shop id is taken over only with the opening flag and a positive number: '12' is, '0' is
    // not. The record is then read again as well, since an open shop changes more than its name.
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
      params: {yy_start_hour, yy_end_hour},
      says: () => '保存成功',
      fails: '操作失败',
      done: () => this.hoursSaved(yy_start_hour, yy_end_hour),
    });
  /**
   * Puts the saved hours straight into the header; when no supplier header is rendered there is
   * nothing to set.
   */
  protected hoursSaved(start: string, end: string) {
    this.supplierHeader.current?._setTime(start, end);
  }

  /** One report of a kind at a time. */
  _reportSupplierRecord = async (bt_type = 1): Promise<void> => {
    // The mark is set before the await, so a quick second tap on the same thing ends here.
    if (this.reported === bt_type) return;
    this.reported = bt_type;
    await ask('hc_mine_recordBt', {bt_type});
    this.reported = 0;
  };
  /**
   * The answer arrives as the supplierInfo prop, which the header and the dialogs use.
   */
  protected readSupplier = () => void dispatch(getSupplierInfo());
  protected toSupplier = () =>
    void _supplierAuth(this, this.reload, this.props.supplierInfo, () => this.supplierName.current?._show());
  /** What a certified organisation may use. */
  protected thisFunction = '该功能';
  protected toFlorist = (kind?: string) => void _toAuthHyTeacher(this, kind);
  /**
   * thisFunction is read when the member taps, so the text that a subclass sets takes effect
   * although its field is initialised later than this one.
   */
  protected toOrganisation = () => void _orgAuth(this, this.reload, this.thisFunction);
  protected changeKind = () => {
    // Fills the dialog with the present name and type; without supplier data both are undefined.
    const {supplier_name, supplier_type} = this.props.supplierInfo.supplier_info ?? {};
    this.supplierName.current?._show(supplier_name, supplier_type);
  };
  protected rename = () => withLimit('owner', () => this.memberName.current?._show());

  _getTopBgImage = () => imageUrl(`zq_userCenter/${grounds[this.type] ?? 'UserCenter_Bg_Receive'}.png`);

  private pull = () => {
    // Set before the reload, because _getData looks at the flag when the record arrives to rule
    // out stored answers.
    this.setState({isDropRefresh: true});
    this.reload();
  };

  render() {
    const {type} = this;
    const {hyOrgData} = this.props;
    const {isLogin, user, data, isDropRefresh} = this.state;
    // Two overlapping groups: a BUYER gets the order cards but not the invoice and tool grids.
    const isShop = type === 'RECEIVE' || type === 'RELEASE';
    const hasOrderCards = isShop || type === 'BUYER';
    return (
      <View style={[s.flex1, s.bgc_w]}>
        <PullScroll
          // With another member the page is a new one, which begins at its top; a page out of sight could not be scrolled.
          key={user ? loginKey(user) : ''}
          ref={this.scroll}
          refreshing={isDropRefresh}
          onRefresh={this.pull}
          contentContainerStyle={[styles.page, {paddingBottom: this.room}]}
        >
          <Image source={{uri: this._getTopBgImage()}} style={styles.ground} />
          {this.header()}
          <NetworkWarningTip callback={this.reload} style={styles.offline} />
          {isLogin && <UserCenterNoticeBar data={data} open={jump => void toPage(jump as JumpData)} />}
          <AuthProgressCard
            type={type}
            hyOrgData={hyOrgData}
            callback={this.reload}
            updateSupplierInfo={this.readSupplier}
            toAuth={this.toOrganisation}
            isNewUI
          />
          <UserCenterFinanceCard isLogin={isLogin} type={type} callback={this.freshen} />
          {type === 'RECEIVE' && (
            <>
              <FastPushExpiryBanner />
              <ServiceMetricsCard data={data} />
            </>
          )}
          {hasOrderCards && <UserCenterOrderCard type={type} />}
          <SupplierCentreCard
            ref={this.supplier}
            type={type}
            toAuth={this.toSupplier}
            changeIdentity={this.changeKind}
          />
          {isShop && <InvoiceToolGrid type={type} />}
          {this.extras()}
          <AcademyCards
            vip={this.vip}
            type={type}
            organisation={hyOrgData}
            toOrganisation={this.toOrganisation}
            toFlorist={this.toFlorist}
          />
          {type === 'RECEIVE' && haveLimit(statisticsLimit) && <DataCardWithTimeScreen ref={this.figures} />}
          {type === 'RECEIVE' && <FinishedPhotoCard />}
          {isShop && <UserCenterToolGrid type={type} />}
          {hasOrderCards && haveLimit('buy_flowers') && <MallOrderBadgeEntry />}
          <UserCenterTradeCard type={type} hasOrderCards={hasOrderCards} />
          <NkStoreToolCard />
          <UserCenterBannerList ref={this.banners} />
          {isLogin && <FollowOfficialAccountBar data={data} />}
          <MoreServiceGrid type={type} data={data ?? {}} hyOrgData={hyOrgData} toAuth={this.toOrganisation} />
        </PullScroll>
        <PerLogin>
          <SetSupplierNameModal ref={this.supplierName} callback={this.readSupplier} />
          <MemberNameModal ref={this.memberName} data={data} callback={this.reload} />
          <StoreAuthGuideCard ref={this.guide} data={data} callback={this.reload} />
          <AllFunctionsUnlockedModal ref={this.unlocked} />
          <SpareMobileVerifyModal ref={this.spare} />
          {this.above()}
        </PerLogin>
      </View>
    );
  }

  /** Blocks of one's own below the orders, and what lies over the page. */
  protected extras(): ReactNode {
    // For other roles this is false, which React renders as nothing.
    return this.type === 'HYTEACHER' && <HyTeacherHomeCard toAuthHyTeacher={this.toFlorist} />;
  }
  protected above(): ReactNode {
    return null;
  }

  protected header(): ReactNode {
    const {type} = this;
    const {openTimeModal} = this.props;
    const {isLogin, user, data} = this.state;
    // userType is the role shown, not the prop, so the header agrees with the rest of the page
    // when a subclass overrides type.
    const shared = {isLogin, user, data, userType: type, memberNameSetCallback: this.rename};
    if (type === 'SUPPLIER')
      return (
        <SupplierCentreHeader
          ref={this.supplierHeader}
          {...shared}
          changeStatusCallback={this.readSupplier}
          reportCallback={kind => void this._reportSupplierRecord(kind)}
          toAuth={this.toSupplier}
          changeIdentity={this.changeKind}
          changeTime={() => withLimit('supplier_tools', () => openTimeModal?.())}
          isLegacy={!!this.state.working}
        />
      );
    // What remains below are RELEASE, BUYER, HYTEACHER and HYORG. They share the member line, and
    // only RELEASE has figures under it.
    if (type === 'RECEIVE') return <UserCenterHeader {...shared} />;
    return (
      <View>
        <MemberLine {...shared} isWhite />
        {type === 'RELEASE' && <UserCenterStatsRow {...shared} isWhite />}
      </View>
    );
  }
}
/**
 * The ground is taken out of the layout and rendered first, so the cards lie over it, and it
 * scrolls with them. The top padding clears the status bar: with a bar of 24 the content begins at
 * 40.
 */
const styles = StyleSheet.create({
  page: {paddingHorizontal: 15, paddingTop: s.StatusBarHeight + 16},
  ground: {position: 'absolute', left: 0, top: 0, width: s.SCREEN_WIDTH, height: 260},
  // The offline notice stands among the cards; floating it would cover the figures.
  offline: {position: 'relative', left: 0, top: 0, width: '100%', marginTop: 10},
});
