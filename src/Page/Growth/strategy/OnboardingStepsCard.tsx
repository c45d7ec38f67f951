/*
 * Lists the steps a newcomer must finish, opens the screen for each, and guards the wholesale
 * operations behind them. Records come from the redux store: _getData dispatches the requests, the
 * connected props change, and the steps getter works out anew what is done. Screens opened from
 * here receive _getData as their callback, so the list can be read again after a step. Releasers
 * get one banner in place of the list, while the sibling tiles reach _supplierOperation through
 * the forwarded ref.
 */
import {createRef} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {Button} from '../../../Component/Button';
import {Living} from '../../../Component/Living';
import {LoadStateView} from '../../../Component/LoadStateView';
import {Touch} from '../../../Component/Touch';
import {AppIsLogin} from '../../../globals';
import {Event_ToMainPage, emit} from '../../../host/events';
import {imageUrl} from '../../../host/images';
import {NativeApi} from '../../../host/NativeApi';
import {WaitToDo} from '../../../host/toast';
import {NewUserType} from '../../../model/newUserType';
import {AuthType, authSteps, demandBefore, demands, hasDone, licenceParams} from '../../../model/qualification';
import {UserType} from '../../../model/userType';
import {GoToRoot, needLogin, PushToPage} from '../../../navigation';
import {type RootState, store} from '../../../store';
import {getSupplierInfo, getUserCenterData} from '../../../store/zqData';
import * as s from '../../../style';
import {keyValueNotNull} from '../../../util';
import {hc_pagesFlowerFarmerIndex, PushToHCSC, toReceiveOrder} from '../../../webProjects';
import {SetSupplierNameModal} from '../../UserCenter';
import {Operation} from './OperationBlock';

const {Store, IDCard, License, Honest, SupplierName} = AuthType;

/** What each step is called here, and what its button says. */
const texts: Record<AuthType, [title: string, about: string, action: string]> = {
  [Store]: ['完善店铺资料', '真实完整的花店资料能让客户更加信任', '去完善'],
  [IDCard]: ['实名认证', '平台承诺会对您的个人信息保密', '去认证'],
  [License]: ['营业执照认证', '根据国家相关政策规定须进行认证', '去认证'],
  [Honest]: ['诚信保证金', '为了保障双方权益需要缴存保证金，保证金随时可退', '去缴纳'],
  [SupplierName]: ['开通店铺', '设置店铺名、选择经营模式后即开通', '去设置'],
};

/**
 * The store half is derived from fromStore, so a field added there becomes a prop without being
 * declared again.
 */
type Props = {type: NewUserType} & ReturnType<typeof fromStore>;
const fromStore = ({zqData}: RootState) => ({
  centre: zqData.userCenterData,
  supplier: zqData.supplierInfo,
  hasSupplier: zqData.loadSupplierEnd,
});

/** What a newcomer still has to do, with the way to each step; done ones stand first. */
class StepsCard extends Living<Props, {isLoading: boolean}> {
  /**
   * Serves both as the guard against a second request in _getData and as the loading state shown
   * in place of the steps.
   */
  state = {isLoading: false};
  /**
   * The dialog is mounted only together with the list of steps, so the ref is null while loading
   * and for Releasers.
   */
  private supplierName = createRef<SetSupplierNameModal>();

  componentDidMount() {
    this.readAlways(this._getData);
  }

  /** Reads the steps again. Several screens may report at once, so only one request runs at a time. */
  _getData = (): void => {
    // Without a login this returns before the flag is raised, and render goes on to draw the steps
    // from what the store holds.
    if (!AppIsLogin || this.state.isLoading) return;
    this.setState({isLoading: true});
    // For kinds other than Supplier the second entry is plain false, which Promise.all accepts as
    // an already settled value.
    const asked = [store.dispatch(getUserCenterData()), this.isSupplier && this._getSupplierInfo()];
    void this.latest('records', Promise.all(asked)).then(() => this.setState({isLoading: false}));
  };
  /**
   * Kept apart from _getData because the name dialog calls it alone: setting a name needs only the
   * supplier record read again.
   */
  _getSupplierInfo = () => store.dispatch(getSupplierInfo());

  private get isSupplier() {
    return this.props.type === NewUserType.Supplier;
  }
  /**
   * Computed from the props at each access, so the checks in _toAuth and _supplierOperation use
   * the same rule as the drawn list. Each kind but Supplier gets the steps of RECEIVE.
   */
  private get steps() {
    const {centre, supplier} = this.props;
    return authSteps(this.isSupplier ? UserType.SUPPLIER : UserType.RECEIVE, centre, supplier);
  }

  /**
   * Chooses what a tapped step does. Store and IDCard open at once, SupplierName waits until the
   * steps listed before it are done, and License and Honest first ask demandBefore. A blocked step
   * ends in a message instead of a screen: if SupplierName is tapped while the first undone entry
   * is IDCard, the text demands[IDCard] is shown.
   */
  _toAuth = (type: AuthType): unknown => {
    if (!needLogin()) return undefined;
    const {centre} = this.props;
    const callback = this._getData;
    if (type === Store) return PushToPage('OpenShopPage', {callback});
    if (type === IDCard) {
      // String() lets the number 1 and the string '1' match alike; a missing value becomes
      // 'undefined' and matches neither code.
      const isSent = ['1', '2'].includes(String(centre.is_card));
      return PushToPage(isSent ? 'NewAuthCard' : 'V1AuthenticationPage', {callback});
    }
    if (type === SupplierName) {
      const next = this.steps.find(({isAuth}) => !isAuth);
      if (next && next.type !== SupplierName) return WaitToDo(demands[next.type]);
      // Once all steps are done next is undefined, so tapping the finished name step opens no
      // dialog.
      return next && this.supplierName.current?._show();
    }
    // Only License and Honest get this far. A Receiver needs both the shop and the identity first,
    // other kinds only the identity.
    const demand = demandBefore(centre, this.props.type === NewUserType.Receiver ? [Store, IDCard] : [IDCard]);
    if (demand) return WaitToDo(demand);
    if (type === License) return PushToPage('V1AuthenticationPage', {callback, ...licenceParams(centre)});
    return PushToPage('V2DepositRechargePage', {callback, isSupplier: this.isSupplier ? '1' : '0'});
  };

  /**
   * Opens what a wholesaler sets up before it sells. Members who are not wholesalers yet are told which step comes
   * first.
   */
  _supplierOperation = (operation: Operation): void => {
    // The first undone step blocks all operations, whichever tile was tapped.
    const next = this.steps.find(({isAuth}) => !isAuth);
    // The empty object keeps the destructuring from throwing when supplier_info is missing;
    // supplier_type is then undefined.
    const {supplier_type} = this.props.supplier.supplier_info ?? {};
    if (next) WaitToDo(demands[next.type]);
    else if (operation === Operation.SetLogistics)
      PushToPage(supplier_type === 1 ? 'HcSLogisticsSetPage' : 'HcSDeliveryOptionsPage');
    else if (operation === Operation.SetPackFee) PushToPage('HcSPackagFeeSettingsPage');
    else if (operation === Operation.PublishGoods) PushToPage('HcSSelectGoodsPage');
    else if (operation === Operation.ToOffer)
      void PushToHCSC({goPath: `${hc_pagesFlowerFarmerIndex}?show_back=1&tabIndex=2`});
  };

  /**
   * Runs from the button shown once each step is done. A signed-out Supplier is only sent to the
   * login here and has to press again afterwards; the event for the main page follows GoToRoot.
   */
  private goOn = () => {
    if (this.props.type === NewUserType.Receiver) return toReceiveOrder();
    if (!AppIsLogin) return NativeApi.getLoginfo();
    GoToRoot();
    emit(Event_ToMainPage, {index: 4, userType: UserType.SUPPLIER});
  };

  render() {
    const {centre, hasSupplier, type} = this.props;
    // Shows no steps until the records have come, for some may be done already.
    if (AppIsLogin && !(keyValueNotNull(centre) && (hasSupplier || !this.isSupplier)))
      return (
        <View style={[s.card, {minHeight: 240}]}>
          <LoadStateView isLoading={this.state.isLoading} callback={this._getData} refresh={this._getData} />
        </View>
      );
    // Stands after the loading check, so a signed-in Releaser also waits for the member's record.
    if (type === NewUserType.Releaser) return this.renderReleaser();
    const {steps, isSupplier} = this;
    return (
      <View style={s.card}>
        <Text accessibilityRole="header" style={[s.fs_16, s.fw_b, s.c_3, s.mb_12]}>
          {isSupplier ? '只需3步，即可开始售卖花材' : '只需4步，即可开始接单'}
        </Text>
        {steps.map((step, at) => this.renderStep(step, at, steps[at + 1]))}
        {steps.every(({isAuth}) => isAuth) && (
          <View style={[s.gap_12, s.mt_16]}>
            <Text style={[s.fs_14, s.c_6, s.ta_c]}>恭喜你已完成以上步骤</Text>
            <Button text={type === NewUserType.Receiver ? '马上去接单' : '马上去经营店铺'} onPress={this.goOn} />
          </View>
        )}
        <SetSupplierNameModal ref={this.supplierName} callback={this._getSupplierInfo} />
      </View>
    );
  }

  /**
   * Only the joint to the following step needs next; the last step has none and draws no line. The
   * joint takes the theme colour when both its ends are done, and is 8 high below a done step but
   * 30 below an open one, whose row also carries a description.
   */
  private renderStep({type, isAuth}: {type: AuthType; isAuth: boolean}, at: number, next?: {isAuth: boolean}) {
    const [title, about, action] = texts[type];
    const open = () => this._toAuth(type);
    return (
      <View key={type}>
        <Touch card onPress={open} style={[s.flexRow, s.aCenter, s.gap_12, s.minH]}>
          {isAuth ? (
            <Image source={{uri: imageUrl('submit_success.png')}} style={styles.mark} />
          ) : (
            <View style={[s.center, styles.mark, styles.number]}>
              <Text style={[s.fs_12, s.c_w]}>{at + 1}</Text>
            </View>
          )}
          <View style={[s.flex1, s.gap_4]}>
            <Text style={[s.fs_15, s.fw_m, isAuth ? s.c_t : s.c_3]}>{title}</Text>
            {!isAuth && <Text style={[s.fs_12, s.c_9, {lineHeight: 17}]}>{about}</Text>}
          </View>
          {isAuth ? <Text style={[s.fs_13, s.c_9]}>已完成</Text> : <Button small text={action} onPress={open} />}
        </Touch>
        {next && (
          <View
            style={[styles.joint, {height: isAuth ? 8 : 30}, isAuth && next.isAuth && {backgroundColor: s.colorTheme}]}
          />
        )}
      </View>
    );
  }

  private renderReleaser() {
    const isDone = hasDone(this.props.centre, IDCard);
    const open = () => this._toAuth(IDCard);
    return (
      <Touch card onPress={open} style={[s.card, s.flexRow, s.aCenter, s.gap_12, {overflow: 'hidden', minHeight: 76}]}>
        <Image source={{uri: imageUrl('zq_userCenter/person_saas_tool_bg.png')}} style={s.fill} />
        <View style={[s.flex1, s.gap_4]}>
          <Text style={[s.fs_15, s.fw_m, s.c_3]}>实名认证</Text>
          <Text style={[s.fs_12, s.c_6]}>完成实名认证，解锁提现功能</Text>
        </View>
        {isDone ? <Text style={[s.fs_13, s.c_9]}>已完成</Text> : <Button small text="去认证" onPress={open} />}
      </Touch>
    );
  }
}
/**
 * Gives other modules the type for a ref, while the bare class stays private to this module.
 */
export type OnboardingStepsCard = StepsCard;
/**
 * Without forwardRef a ref on the connected component would not reach StepsCard, and
 * _supplierOperation could not be called from the page.
 */
export const OnboardingSteps = connect(fromStore, null, null, {forwardRef: true})(StepsCard);

/**
 * The joint is centred under the marks: (22 - 1) / 2 = 10.5.
 */
const styles = StyleSheet.create({
  mark: {width: 22, height: 22, borderRadius: 11},
  number: {backgroundColor: '#CCCCCC'},
  joint: {width: 1, marginLeft: 10.5, marginVertical: 2, backgroundColor: '#DDDDDD'},
});
