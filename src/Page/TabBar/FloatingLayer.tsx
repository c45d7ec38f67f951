import {createRef} from 'react';
import {connect} from 'react-redux';
import {Living} from '../../Component/Living';
import {EventName_LoginStatusListener, EventName_OPEN_NEW_USER_GUIDE} from '../../host/events';
import {LocalStorage} from '../../host/LocalStorage';
import {NativeApi} from '../../host/NativeApi';
import {IS_SHOW_NEW_USER_GUIDE} from '../../host/storageKeys';
import type {LoginInfo} from '../../model/login';
import {NewUserType} from '../../model/newUserType';
import type {UserType} from '../../model/userType';
import {PushToPage} from '../../navigation';
import {leaveScreen, takeScreen} from '../../services/takeScreen';
import type {RootState} from '../../store';
import {isIOS, TabBarHeight} from '../../style';
import BusinessTimeModal from '../UserCenter/BusinessTimeModal';
import {RoleChoiceModal} from './guide/RoleChoiceModal';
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
/** Identities that a newcomer needs a shop for. */
const shopTypes: UserType[] = ['RECEIVE', 'RELEASE', 'OLDER'];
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
  private isNew = false;

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, this.checkNewcomer);
    this.listen(EventName_OPEN_NEW_USER_GUIDE, this.openGuide);
    this.checkNewcomer();
    this.place();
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
    if (this.isNew && shopTypes.includes(userType)) this.newcomer.current?._show();
    else this.newcomer.current?._hide();
  }

  /** A member without a shop is offered the new members' zone. */
  private checkNewcomer = () =>
    NativeApi.getLoginState((loggedIn, record: LoginInfo | null) => {
      this.isNew = loggedIn && !(Number(record?.store_id) > 0) && !(Number(record?.account_id) > 0);
      this.place();
    });

  /** Once for each installation, to members of the earlier app's home. */
  private openGuide = async () => {
    if (this.props.userType !== 'OLDER') return;
    if ((await LocalStorage.get(IS_SHOW_NEW_USER_GUIDE).catch(() => null)) === '1') return;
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
        <RoleChoiceModal ref={this.guide} callback={() => leaveScreen('isHaveModalShow')} />
        <BusinessTimeModal ref={this.hours} callback={setBusinessTime} />
      </>
    );
  }
}
export default connect(fromStore, null, null, {forwardRef: true})(FloatingLayer);
export type {FloatingLayer};
