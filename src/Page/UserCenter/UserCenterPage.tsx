/*
 * Shows the member page under an identity that is kept in the component's own state and on the
 * phone, not taken from the userType prop. Because the type getter is overridden here, requests,
 * cards and background in the parent class follow that identity. A switch through _changeUserType
 * first updates the state, then stores the identity, reads the record again, brings the academy
 * into line and scrolls up. Each record that arrives can still move a member without a shop from
 * RECEIVE to RELEASE. Header, extra blocks and the dialogs over the page are replaced by versions
 * for these identities.
 */
import {ArrowLeftRight} from 'lucide-react-native';
import {createRef} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {connect} from 'react-redux';
import {Touch} from '../../Component/Touch';
import {AppIsLogin, hasShop, isHyOrg} from '../../globals';
import {EventName_UserInfoEditListener, HY_GETUSERINFO_SUCCESS} from '../../host/events';
import {LocalStorage, recall} from '../../host/LocalStorage';
import {ZQ_USERCENTER_IDENTIFIER} from '../../host/storageKeys';
import {supplierId} from '../../model/qualification';
import type {UserType} from '../../model/userType';
import * as s from '../../style';
import type {Row} from '../../util';
import {HyLessonManageEntry} from '../Academy';
import {_toOpenStore, hasName} from './gates';
import {LegacyUserCenterHeader} from './legacy/LegacyUserCenterHeader';
import {HyOrgInfoCard, HyRecruitCard} from './legacy/organisation';
import {SupplierBusinessHoursCard} from './legacy/SupplierBusinessHoursCard';
import {
  FloatingMessageButtons,
  TeacherFansCounter,
  ValueAddedServicesCard,
  WriteOffHelperEntry,
} from './legacy/services';
import {UserCenterCreditCard} from './legacy/UserCenterCreditCard';
import {ReceiverOnlyNotice} from './qualification/ReceiverOnlyNotice';
import {type CentreProps, fromStore, UserCentre} from './UserCentre';

/**
 * Order and labels of the choice, and also the list that stored values are checked against: an
 * entry added here can be picked and is accepted from storage at once.
 */
const identities: [UserType, string][] = [
  ['RECEIVE', '接单花店'],
  ['RELEASE', '鲜花经销商'],
  ['SUPPLIER', '花材批发商'],
  ['HYTEACHER', '花艺师'],
  ['HYORG', '培训机构'],
];
/**
 * Narrows a stored value, which may be missing or unknown. BUYER, for example, is not in the list
 * and so is refused.
 */
const isIdentity = (value: unknown): value is UserType => identities.some(([type]) => type === value);

/** The same page for members from before the identities: they choose here what they look at it as. */
class UserCenterPage extends UserCentre {
  private notice = createRef<ReceiverOnlyNotice>();
  private hours = createRef<SupplierBusinessHoursCard>();

  protected selection = {tells: true, withBlocks: true};
  protected thisFunction = '本页面功能';

  private chooseType = async () => {
    // A dismissed choice gives nothing, and the identity stays as it is.
    const type = await this.oneOf(
      '切换身份',
      identities.map(([value, label]) => ({value, label})),
    );
    if (type) this._changeUserType(type);
  };

  /**
   * Reads the state on each call, so after setState it tells the new identity only once the update
   * has been applied. Code that depends on a switch therefore runs in setState callbacks.
   */
  get type(): UserType {
    return this.state.working ?? 'RECEIVE';
  }

  /**
   * The reload waits for the restored identity, since the request for the record carries it for
   * RECEIVE and RELEASE. An unknown stored value becomes RECEIVE.
   */
  protected readFirst(): void {
    void this.latest('identity', recall(ZQ_USERCENTER_IDENTIFIER)).then(kept =>
      this.setState({working: isIdentity(kept) ? kept : 'RECEIVE'}, this.reload),
    );
  }
  componentDidMount() {
    // Only a change that brings a name, the opening flag and a positive shop id switches to
    // RECEIVE. The id may be text: '12' passes, '0' does not, and a missing one becomes NaN and
    // fails too.
    this.listen(EventName_UserInfoEditListener, ({store_name, isOpenStore, store_id}: Row = {}) => {
      if (store_name && isOpenStore && Number(store_id) > 0) this._changeUserType('RECEIVE');
    });
    // The academy's own answer decides between florist and organisation. The other identities are
    // left alone.
    this.listen(HY_GETUSERINFO_SUCCESS, () => {
      if (isHyOrg && this.type === 'HYTEACHER') this._changeUserType('HYORG');
      else if (!isHyOrg && this.type === 'HYORG') this._changeUserType('HYTEACHER');
    });
  }

  /** A member without a shop sees the page as a releaser. */
  protected arrived({store_id}: Row) {
    // keep runs in the callback because it stores this.type; called straight after setState it
    // could still store RECEIVE.
    if (this.type === 'RECEIVE' && !store_id) this.setState({working: 'RELEASE'}, this.keep);
    else this.keep();
  }
  private keep = () => void LocalStorage.keep(ZQ_USERCENTER_IDENTIFIER, this.type);

  /**
   * Choosing the identity already shown does nothing, so it causes no second read. The steps sit
   * in the callback because keep, reload and followAcademy all look at this.type.
   */
  _changeUserType = (type: UserType): void => {
    if (type === this.type) return;
    this.setState({working: type}, () => {
      this.keep();
      this.reload();
      this.followAcademy();
      this.toTop();
      const {data} = this.state;
      // Until the record has come the login tells whether there is a shop.
      const isShop = data ? Number(data.store_id) > 0 : hasShop();
      // The notice concerns logged-in members without a shop. A record with store_id '12' counts
      // as a shop; one without store_id gives NaN > 0, which is false, and the notice opens.
      if (type === 'RECEIVE' && AppIsLogin && !isShop) this.notice.current?._show();
    });
  };

  /**
   * A supplier has the hours on screen twice, in the inherited header and in the card among the
   * extras, so both are set. The parent's version has to stay a method, as super can't reach an
   * arrow function held in a field.
   */
  protected hoursSaved(start: string, end: string) {
    this.hours.current?._setTime(start, end);
    super.hoursSaved(start, end);
  }

  protected header() {
    const {isLogin, user, data} = this.state;
    const shared = {isLogin, user, data, memberNameSetCallback: this.rename};
    const name = identities.find(([type]) => type === this.type)?.[1];
    return (
      <View>
        <Touch
          label={`选择身份，${name}`}
          style={[s.flexRow, s.center, s.gap_4, styles.identity]}
          onPress={() => void this.chooseType()}
        >
          <Text style={[s.fs_12, s.c_w]}>{name}</Text>
          <ArrowLeftRight size={12} color={s.colorW} />
        </Touch>
        {this.type === 'RECEIVE' ? (
          <UserCenterCreditCard {...shared} userType="RECEIVE" hasNotes />
        ) : this.type === 'SUPPLIER' ? (
          super.header()
        ) : (
          <LegacyUserCenterHeader {...shared} callback={this.reload} />
        )}
      </View>
    );
  }

  /**
   * Replaces the parent's blocks without calling super, so a florist gets the fans counter here
   * and not the home card. RELEASE adds nothing, and a supplier gets the hours card only with a
   * positive supplier id.
   */
  protected extras() {
    const {data, user} = this.state;
    const {supplierInfo, hyOrgData, openTimeModal} = this.props;
    const organisation = {data: hyOrgData, toAuth: this.toOrganisation};
    return (
      <>
        {this.type === 'RECEIVE' && (
          <>
            <ValueAddedServicesCard />
            <WriteOffHelperEntry user={user} data={data} />
          </>
        )}
        {this.type === 'SUPPLIER' && supplierId(supplierInfo) > 0 && (
          <SupplierBusinessHoursCard ref={this.hours} data={supplierInfo} callback={() => openTimeModal?.()} />
        )}
        {this.type === 'HYTEACHER' && <TeacherFansCounter toAuthHyTeacher={this.toFlorist} />}
        {this.type === 'HYORG' && (
          <>
            <HyOrgInfoCard {...organisation} />
            <HyRecruitCard {...organisation} />
            <HyLessonManageEntry {...organisation} />
          </>
        )}
      </>
    );
  }

  /** Room below the last row, so that the floating buttons don't cover it. */
  protected room = 84;
  /**
   * Declining the notice turns the member into a releaser, while accepting leads to opening a shop
   * and passes reload along.
   */
  protected above() {
    return (
      <>
        <FloatingMessageButtons userType="OLDER" />
        <ReceiverOnlyNotice
          ref={this.notice}
          isCard={hasName() ? '1' : '0'}
          okCallback={() => _toOpenStore(this.reload, '1')}
          cancelCallback={() => this._changeUserType('RELEASE')}
        />
      </>
    );
  }
}
/**
 * The cast matters to the type checker only: connect sees a constructor that takes CentreProps. At
 * run time it is the class itself.
 */
export default connect(fromStore, null, null, {forwardRef: true})(
  UserCenterPage as new (
    props: CentreProps,
  ) => UserCenterPage,
);

const styles = StyleSheet.create({
  identity: {
    alignSelf: 'flex-end',
    height: 24,
    borderRadius: 12,
    paddingHorizontal: 10,
    backgroundColor: '#FFFFFF33',
    marginBottom: 8,
  },
});
