/*
 * Mounts the parts that live above the screens and passes three host events on to them. The login
 * choice, the warning and the message banner are opened through refs, so an event does not redraw
 * this component. The other parts look after themselves.
 */
import {createRef} from 'react';
import {Apart} from '../Component/Guard';
import {Living} from '../Component/Living';
import {PageInfoButton} from '../Component/PageInfoButton';
import {RootDialogs} from '../Component/screen/ScreenDialogs';
import {
  EventName_AppPermissionDisableListener,
  EventName_InAppPermissionDisableListener,
  EventName_Login_MainOrSubAccount,
  EventName_NKStore_NewIMMessage,
  emit,
} from '../host/events';
import type {LoginIdentity} from '../host/HostApi';
import {LoginIdentityModal} from '../Page/Account';
import {HiddenImWebView, ImMessageBanner} from '../Page/Messages';
import {ViolationWarnModal} from '../Page/Store';
import {clearScreen} from '../services/takeScreen';
import {readJson} from '../util';
import {CourierTrack} from './CourierTrack';
import {HotUpdate} from './HotUpdate';
import {MallCoupon} from './MallCoupon';
import {OrderReminder} from './OrderReminder';

/** What the app itself does and shows above every screen. */
export default class RootModals extends Living {
  private identity = createRef<LoginIdentityModal>();
  private warning = createRef<ViolationWarnModal>();
  private banner = createRef<ImMessageBanner>();

  componentDidMount() {
    // The flags of open pop-ups live outside the components, so they are cleared when this root
    // goes; otherwise they could block pop-ups in the next one.
    this.atEnd(clearScreen);
    this.listen(EventName_Login_MainOrSubAccount, payload => {
      // The accounts come as JSON text. Without a readable result no choice is opened.
      const accounts = readJson<{data?: LoginIdentity[]}>(payload);
      if (accounts) this.after(0.2, () => this.identity.current?._show(accounts));
    });
    // Shows the warning and then passes the news on inside the app under another event name,
    // without the payload.
    this.listen(EventName_AppPermissionDisableListener, payload => {
      void this.warning.current?._show(payload);
      emit(EventName_InAppPermissionDisableListener);
    });
    this.listen(EventName_NKStore_NewIMMessage, message => this.banner.current?._show(message));
  }

  render() {
    return (
      <Apart>
        <OrderReminder />
        <HotUpdate />
        <MallCoupon />
        <CourierTrack />
        <LoginIdentityModal ref={this.identity} />
        <ViolationWarnModal ref={this.warning} />
        <ImMessageBanner ref={this.banner} />
        <HiddenImWebView />
        <PageInfoButton />
        <RootDialogs />
      </Apart>
    );
  }
}
