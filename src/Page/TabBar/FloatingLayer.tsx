import {createRef} from 'react';
import {connect} from 'react-redux';
import {Living} from '../../Component/Living';
import {Showing, ZQTabBarIndex} from '../../globals';
import {EventName_LoginStatusListener, EventName_OPEN_NEW_USER_GUIDE} from '../../host/events';
import {LocalStorage, recall} from '../../host/LocalStorage';
import {IS_SHOW_NEW_USER_GUIDE} from '../../host/storageKeys';
import {NewUserType} from '../../model/newUserType';
import type {UserType} from '../../model/userType';
import {getRoutesLength, navigationRef, PushToPage} from '../../navigation';
import {leaveScreen, takeScreen} from '../../services/takeScreen';
import type {RootState} from '../../store';
import * as s from '../../style';
import {MessageHoverTouch} from './floating/MessageHoverTouch';
import {NewcomerFloatBar} from './floating/NewcomerFloatBar';
import {OrderFormHoverTouch} from './floating/OrderFormHoverTouch';
import {askRoles, awaitsGifts, awaitsRoleChoice, hasRole, roleChoiceOffered} from './guide/newcomer';
import {RoleChoiceModal} from './guide/RoleChoiceModal';
import {AppHomeDialogPage} from './publish/AppHomeDialogPage';
import {HyOrgHomeDialogPage} from './publish/HyOrgHomeDialogPage';
import type {PublishDialog} from './publish/PublishDialog';
import {SupplierHomeDialog} from './publish/SupplierHomeDialog';

interface Props extends ReturnType<typeof fromStore> {
  /** The main tab on show. */
  index: number;
}
const fromStore = ({user, zqData}: RootState) => ({
  userType: zqData.userType,
  loginState: user.loginState,
  rights: zqData.subAccountLimit.join(),
});

const BOTTOM = s.TabBarHeight + (s.isIOS() ? 220 : 265);
/** On which tabs the messages float; the other identities have a tab for them. */
const messageTabs: Partial<Record<UserType, number[]>> = {RECEIVE: [0, 4], RELEASE: [0, 1, 4]};
/** Here the pool of orders is in front, and an order form would be in its way. */
const isPool = (userType: UserType, index: number) => index === 1 && (userType === 'OLDER' || userType === 'RECEIVE');
const turn = (touch: {_show: () => void; _hide: () => void} | null, isOn: boolean) =>
  isOn ? touch?._show() : touch?._hide();
/** The publish dialogs of the identities that are no shops. */
const dialogs: Partial<Record<UserType, typeof AppHomeDialogPage>> = {
  SUPPLIER: SupplierHomeDialog,
  HYTEACHER: HyOrgHomeDialogPage,
  HYORG: HyOrgHomeDialogPage,
};

/** What floats above the main tabs: buttons, the dialog for publishing, the guide. */
class FloatingLayer extends Living<Props> {
  private orderForm = createRef<OrderFormHoverTouch>();
  private messages = createRef<MessageHoverTouch>();
  private newcomer = createRef<NewcomerFloatBar>();
  private dialog = createRef<PublishDialog>();
  private guide = createRef<RoleChoiceModal>();

  componentDidMount() {
    this.listen(EventName_LoginStatusListener, () => {
      this.place();
      void this.lookForGifts();
      void this.welcome();
    });
    this.listen(EventName_OPEN_NEW_USER_GUIDE, this.openGuide);
    // After a login on another screen, the question comes on the way back.
    this.atEnd(navigationRef.addListener('state', () => void this.welcome()));
    this.place();
    void this.lookForGifts();
    void this.welcome();
  }
  componentDidUpdate({userType, rights, index}: Props) {
    this.place();
    // After a login on another tab, the question comes at the home.
    if (index !== this.props.index) void this.welcome();
    if (rights !== this.props.rights) this.refreshCount();
    if (userType !== this.props.userType) void this.lookForGifts();
  }

  private place() {
    const {userType, index} = this.props;
    turn(this.orderForm.current, !isPool(userType, index));
    turn(this.messages.current, !!messageTabs[userType]?.includes(index));
  }
  private async lookForGifts() {
    const awaits = await this.latest('gifts', awaitsGifts());
    if (awaits !== undefined) turn(this.newcomer.current, awaits);
  }

  /** Newcomers choose their roles first of all, but not over the launch advert or another screen. */
  welcome = async () => {
    if (!Showing.HomePageCanGetAdv || this.isCovered() || !(await awaitsRoleChoice())) return;
    const roles = await this.latest('roles', askRoles());
    if (!roles.length) return;
    if (hasRole(roles)) return roleChoiceOffered();
    if (this.isCovered() || !(await takeScreen('isHaveModalShow'))) return;
    roleChoiceOffered();
    this.guide.current?._show(undefined, roles);
  };
  private isCovered = () => ZQTabBarIndex.current !== 0 || Showing.PublishDialogShowing || getRoutesLength() > 1;

  private awaitsGuide = false;
  /**
   * Shows the guide once for each installation, only to members of the earlier app's home. While the choice of roles is
   * open, it waits.
   */
  private openGuide = async () => {
    this.awaitsGuide = false;
    if (this.props.userType !== 'OLDER') return;
    if ((await recall(IS_SHOW_NEW_USER_GUIDE)) === '1') return;
    this.awaitsGuide = !(await takeScreen('isHaveModalShow'));
    if (this.awaitsGuide) return;
    if (this.gone) return leaveScreen('isHaveModalShow');
    this.guide.current?._show(NewUserType.NewUser);
    void LocalStorage.keep(IS_SHOW_NEW_USER_GUIDE, '1');
  };
  /** The guide or the choice of roles has closed; the other one may still be waiting. */
  private guided = () => {
    leaveScreen('isHaveModalShow');
    void (this.awaitsGuide ? this.openGuide() : this.welcome());
  };

  publish = () => this.dialog.current?._show();
  refreshCount = () => void this.orderForm.current?._refreshCount();
  freshen = () => {
    this.refreshCount();
    void this.lookForGifts();
  };
  /** Closes the dialog for the back key; false when it is not open. */
  back = () => this.dialog.current?._back() ?? false;

  render() {
    const {userType, loginState} = this.props;
    const Dialog = dialogs[userType] ?? AppHomeDialogPage;
    return (
      <>
        <OrderFormHoverTouch ref={this.orderForm} marginBottom={BOTTOM - 40} />
        {loginState && messageTabs[userType] && <MessageHoverTouch ref={this.messages} marginBottom={BOTTOM - 100} />}
        <NewcomerFloatBar
          ref={this.newcomer}
          marginBottom={BOTTOM + 35}
          callback={() => PushToPage('NewUserZonePage')}
        />
        <Dialog ref={this.dialog} />
        <RoleChoiceModal ref={this.guide} isHideGuide="1" callback={this.guided} />
      </>
    );
  }
}
export default connect(fromStore, null, null, {forwardRef: true})(FloatingLayer);
export type {FloatingLayer};
