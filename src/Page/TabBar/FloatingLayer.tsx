import {createRef} from 'react';
import {connect} from 'react-redux';
import {ask} from '../../api/ask';
import {Living} from '../../Component/Living';
import {Showing, ZQTabBarIndex} from '../../globals';
import {EventName_LoginStatusListener, EventName_OPEN_NEW_USER_GUIDE} from '../../host/events';
import {LocalStorage, recall} from '../../host/LocalStorage';
import {IS_SHOW_NEW_USER_GUIDE} from '../../host/storageKeys';
import {NewUserType} from '../../model/newUserType';
import type {UserType} from '../../model/userType';
import {getRoutesLength, PushToPage} from '../../navigation';
import {leaveScreen, takeScreen} from '../../services/takeScreen';
import type {RootState} from '../../store';
import {isIOS, TabBarHeight} from '../../style';
import {isOn} from '../../util';
import BusinessTimeModal from '../UserCenter/BusinessTimeModal';
import {awaitsRoleChoice, isNewcomer, roleChoiceOffered} from './guide/newcomer';
import {type Role, RoleChoiceModal} from './guide/RoleChoiceModal';
import {listOf} from './home/records';
import {MessageHoverTouch} from './hover/MessageHoverTouch';
import {OrderFormHoverTouch} from './hover/OrderFormHoverTouch';
import {NewcomerFloatBar} from './NewcomerFloatBar';
import {AppHomeDialogPage} from './publish/AppHomeDialogPage';
import {HyOrgHomeDialogPage} from './publish/HyOrgHomeDialogPage';
import {SupplierHomeDialog} from './publish/SupplierHomeDialog';

interface Props extends ReturnType<typeof fromStore> {
  /** The main tab on show. */
  index: number;
  setBusinessTime: (start: string, end: string) => void;
}
const fromStore = ({zqData}: RootState) => ({userType: zqData.userType, loginState: zqData.loginState});

const BOTTOM = TabBarHeight + (isIOS() ? 220 : 265);
/** On which tabs the messages float; the other identities have a tab for them. */
const messageTabs: Partial<Record<UserType, number[]>> = {RECEIVE: [0, 4], RELEASE: [0, 1, 4]};
/** Here the pool of orders is in front, and an order form would be in its way. */
const isPool = (userType: UserType, index: number) => index === 1 && (userType === 'OLDER' || userType === 'RECEIVE');

/** What floats above the main tabs: buttons, the dialogs for publishing, the guide. */
class FloatingLayer extends Living<Props> {
  private orderForm = createRef<OrderFormHoverTouch>();
  private messages = createRef<MessageHoverTouch>();
  private newcomer = createRef<NewcomerFloatBar>();
  private shopDialog = createRef<AppHomeDialogPage>();
  private academyDialog = createRef<HyOrgHomeDialogPage>();
  private supplierDialog = createRef<SupplierHomeDialog>();
  private guide = createRef<RoleChoiceModal>();
  private hours = createRef<BusinessTimeModal>();

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, () => {
      this.place();
      void this.welcome();
    });
    this.listen(EventName_OPEN_NEW_USER_GUIDE, this.openGuide);
    this.place();
    void this.welcome();
  }
  componentDidUpdate() {
    this.place();
  }

  private place() {
    const {userType, index} = this.props;
    if (isPool(userType, index)) this.orderForm.current?._hide();
    else this.orderForm.current?._show();
    if (messageTabs[userType]?.includes(index)) this.messages.current?._show();
    else this.messages.current?._hide();
    if (isNewcomer()) this.newcomer.current?._show();
    else this.newcomer.current?._hide();
  }

  /** Newcomers choose their roles first of all, but not over the launch advert or another screen. */
  welcome = async () => {
    if (!Showing.HomePageCanGetAdv || !(await awaitsRoleChoice())) return;
    const {ok, data} = await this.latest('roles', ask<Role[]>('member_get_identity_list', {is_new: '1'}));
    const roles = listOf(data);
    if (!ok || !roles.length) return;
    if (roles.some(({is_check}) => isOn(is_check))) return roleChoiceOffered();
    if (ZQTabBarIndex.current !== 0 || getRoutesLength() > 1 || !(await takeScreen('isHaveModalShow'))) return;
    roleChoiceOffered();
    this.guide.current?._show(undefined, roles);
  };

  /** Once for each installation, to members of the earlier app's home. */
  private openGuide = async () => {
    if (this.props.userType !== 'OLDER') return;
    if ((await recall(IS_SHOW_NEW_USER_GUIDE)) === '1') return;
    if (!(await takeScreen('isHaveModalShow'))) return;
    if (this.gone) return leaveScreen('isHaveModalShow');
    this.guide.current?._show(NewUserType.NewUser);
    void LocalStorage.save(IS_SHOW_NEW_USER_GUIDE, '1');
  };

  private get dialog() {
    const {userType} = this.props;
    if (userType === 'SUPPLIER') return this.supplierDialog.current;
    return userType === 'HYTEACHER' || userType === 'HYORG' ? this.academyDialog.current : this.shopDialog.current;
  }
  publish = () => this.dialog?._show();
  openTimeModal = () => this.hours.current?._show();
  refreshCount = () => void this.orderForm.current?._refreshCount();
  /** Closes a dialog for the back key; false when none is open. */
  back = () => this.dialog?._back() ?? false;

  render() {
    const {userType, loginState, setBusinessTime} = this.props;
    return (
      <>
        <OrderFormHoverTouch ref={this.orderForm} marginBottom={BOTTOM - 40} />
        {loginState && messageTabs[userType] && <MessageHoverTouch ref={this.messages} marginBottom={BOTTOM - 100} />}
        <NewcomerFloatBar
          ref={this.newcomer}
          marginBottom={BOTTOM + 35}
          callback={() => PushToPage('NewUserZonePage')}
        />
        <AppHomeDialogPage ref={this.shopDialog} />
        <HyOrgHomeDialogPage ref={this.academyDialog} />
        <SupplierHomeDialog ref={this.supplierDialog} />
        <RoleChoiceModal ref={this.guide} isHideGuide="1" callback={() => leaveScreen('isHaveModalShow')} />
        <BusinessTimeModal ref={this.hours} callback={setBusinessTime} />
      </>
    );
  }
}
export default connect(fromStore, null, null, {forwardRef: true})(FloatingLayer);
export type {FloatingLayer};
