import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {LogBox, StatusBar} from 'react-native';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {registerPaths} from '../api/contract';
import {paths} from '../apis';
import {Living} from '../Component/Living';
import {lazy, preload} from '../Component/lazy';
import {tapOutside} from '../Component/tapOutside';
import {AppIsLogin, hasShop, isSubAccount, isVerified, setPhoneValues, ZqUserCenterData} from '../globals';
import {
  Event_H5RefreshAppData,
  EventName_APP_PUSH,
  EventName_ChangeHyIdentityListener,
  EventName_LocationResultListener,
  EventName_LoginOut,
  EventName_LoginRecordChanged,
  EventName_LoginStatusChanged,
  EventName_LoginStatusListener,
  EventName_LoginSuccess,
  EventName_OnResume,
  EventName_OnResumeListener,
  EventName_ReceivePush,
  EventName_ZqApp_Become_Active,
  emit,
  Hc_EventName_ToGetShopCartCount,
} from '../host/events';
import {NativeApi} from '../host/NativeApi';
import {whenBackOnline} from '../host/network';
import {codePushVersion} from '../host/settings';
import {IS_SHOW_PAGE_INFO, ZQ_APP_IS_DEBUG, ZQ_BIG_VERSION_KEY, ZQ_MINI_IS_PREVIEW} from '../host/storageKeys';
import {openSteps} from '../model/qualification';
import {
  isRestOfTouch,
  isRoute,
  navigationRef,
  refreshAppConfig,
  registered,
  registerRoutes,
  screenOf,
} from '../navigation';
import {tabBarRoutes} from '../Page/TabBar/routes';
import {routes} from '../routes';
import {rememberPushed} from '../services/pushedOrders';
import {followPhone} from '../services/toPage';
import {store} from '../store';
import {getCartGoodsCateNums, getHcCartNumber} from '../store/hcData';
import {patchUserInfo} from '../store/member';
import {GetMessageCount} from '../store/messageCounts';
import {getUserCenterData, updateIsBigPic, updateShowPageInfo} from '../store/zqData';
import {isIOS} from '../style/sizes';
import {isOn, maskLogs} from '../util';
import {getNKVersionInfo, loadLocalHtml} from '../webProjects';
import {findDocuments} from '../webProjects/documentsPath';
import {activeTime} from './activeTime';
import {
  changeLogin,
  loadAcademyData,
  loadFollowInfo,
  loadMissingData,
  readLoginAtStart,
  readRecordAgain,
} from './login';
import {keepPosition, recallPosition} from './phonePosition';
import {ScreenGuard, StackGuard} from './ScreenGuard';

/** What the host starts the app with. */
export interface StartProps {
  /** Set: straight onto the main tabs. */
  ikey?: string;
  /** '1': open the one screen that `default` names. */
  isFromNative?: string | number;
  default?: string;
}

// Warnings belong into the console, not over the app.
LogBox.ignoreAllLogs();
maskLogs();
const OVER = {presentation: 'transparentModal', animation: 'fade'} as const;
const Stack = createNativeStackNavigator<Record<string, object | undefined>>();
registerPaths(() => paths);
registerRoutes(tabBarRoutes);
/** The main tabs are drawn before the tables of all other screens are read. Any other start needs those at once. */
const registerAll = () => registerRoutes({...routes, ...registered});

/** Loaded after the first screen, which needs none of the app's own pop-ups. */
const RootModals = lazy(() => import('./RootModals'));

/** Only hosts newer than this can tell whether the phone runs HyperOS. */
const HYPER_OS_SINCE = 202501251500;

const flagOf = (key: string) =>
  new Promise<boolean>(resolve => NativeApi.getValueForKey(key, text => resolve(isOn(text))));

/** From a screen that the host opened by its name, back leads to the host. */
const firstRoute = ({ikey, isFromNative, default: named = ''}: StartProps) =>
  isOn(isFromNative) && isRoute(named)
    ? {name: named, params: {isFromNative: '1'}}
    : {name: ikey ? 'TabBarPage' : 'AppLaunchPage'};

/** The root of the app: follows the host's login and events, and holds the stack of screens. It lives as long as the app. */
export class AppRoot extends Living<StartProps, {stands: boolean}> {
  state = {stands: false};

  constructor(props: StartProps) {
    super(props);
    if (!props.ikey || isOn(props.isFromNative)) registerAll();
    preload(screenOf(firstRoute(props).name));
  }

  componentDidMount() {
    // The stack gets all screens before anything can open one.
    registerAll();
    this.forceUpdate();
    StatusBar.setBarStyle('dark-content');
    const known = readLoginAtStart();
    this.atEnd(followPhone(known));
    void recallPosition();
    this.listenToHost(known);
    // Phones run the preloaded code at once, so it waits until the first screen is drawn.
    this.after(0, () => preload(screenOf('ZqHomePage')));
    this.after(0.5, () => NativeApi.removeLaunch());
    // The app's own dialogs are drawn after the first screen. Once all tabs are drawn, the web projects follow: those
    // built into the app, then the newer ones that the platform lists.
    this.after(0.03, () => this.setState({stands: true}));
    // The launch page loads the configuration itself. Without it the app starts with the stored one and loads the
    // newest here.
    if (firstRoute(this.props).name !== 'AppLaunchPage') this.after(0.5, () => void refreshAppConfig());
    this.after(3, () => void loadLocalHtml().then(() => getNKVersionInfo(0)));
    this.readPhoneValues();
    this.after(0.5, () => this.atEnd(whenBackOnline(loadMissingData)));
    activeTime._init();
    this.atEnd(() => activeTime._remove());
  }

  /** `known` ends when the host has said for the first time who is logged in. */
  private listenToHost(known: Promise<void>) {
    if (isIOS()) {
      this.listen(EventName_LoginSuccess, () => void changeLogin(true));
      this.listen(EventName_LoginOut, () => void changeLogin(false));
      this.listen(EventName_ZqApp_Become_Active, this.resumed);
    } else this.listen(EventName_LoginStatusChanged, ({login}) => void changeLogin(login));
    this.listen(EventName_OnResume, this.resumed);
    this.listen(EventName_LoginRecordChanged, () => void readRecordAgain());
    // Read here, for the host can open screens without the main tabs, and those show the number of messages too.
    this.listen(EventName_LoginStatusListener, () => void GetMessageCount());
    this.listen(EventName_ReceivePush, this.lookWhetherVerified);
    this.listen(EventName_ReceivePush, this.readRights);
    // A message that was tapped before the app ran arrives only as that tap, and before the host has said who is logged
    // in.
    for (const event of [EventName_ReceivePush, EventName_APP_PUSH])
      this.listen(event, push => void known.then(() => rememberPushed(push)));
    this.listen(EventName_LocationResultListener, keepPosition);
    this.listen(EventName_ChangeHyIdentityListener, () => void loadAcademyData());
    this.listen(Event_H5RefreshAppData, message => {
      if (message === 'open_sem') store.dispatch(patchUserInfo({is_sem: '1'}));
    });
    this.listen(Hc_EventName_ToGetShopCartCount, () => {
      void store.dispatch(getHcCartNumber());
      void store.dispatch(getCartGoodsCateNums());
    });
  }

  private readPhoneValues() {
    void findDocuments().catch(() => {});
    if (!isIOS() && Number(codePushVersion) > HYPER_OS_SINCE)
      NativeApi.isHyperOs().then(
        isHyperOs => setPhoneValues({isHyperOs}),
        () => {},
      );
    NativeApi.getVersionName(APPVERSION => setPhoneValues({APPVERSION}));
    NativeApi.getDeviceId(Zq_Device_Id => setPhoneValues({Zq_Device_Id}));
    flagOf(ZQ_APP_IS_DEBUG).then(ISDEBUG => setPhoneValues({ISDEBUG}));
    flagOf(ZQ_MINI_IS_PREVIEW).then(IS_MINI_PREVIEW => setPhoneValues({IS_MINI_PREVIEW}));
    flagOf('IS_USE_RELEASE').then(IS_USE_RELEASE => setPhoneValues({IS_USE_RELEASE}));
    flagOf(IS_SHOW_PAGE_INFO).then(flag => flag && store.dispatch(updateShowPageInfo(true)));
    flagOf(ZQ_BIG_VERSION_KEY).then(flag => store.dispatch(updateIsBigPic(flag)));
  }

  /** The platform checks papers in its own time and tells the result by a push message: reads what has been verified. */
  private lookWhetherVerified = () => {
    const waits = !isVerified() || (hasShop() && openSteps(ZqUserCenterData)?.length !== 0);
    if (AppIsLogin && waits) void store.dispatch(getUserCenterData());
  };
  /** The owner may change an employee's rights at any time: reads them again. */
  private readRights = () => void (isSubAccount && NativeApi.updateLocalData());
  private resumed = () => {
    this.readRights();
    void loadFollowInfo();
    this.lookWhetherVerified();
    emit(EventName_OnResumeListener);
  };

  render() {
    return (
      <Provider store={store}>
        <SafeAreaProvider
          initialMetrics={initialWindowMetrics}
          onStartShouldSetResponderCapture={({nativeEvent}) => isRestOfTouch(nativeEvent.timestamp)}
          {...tapOutside}
        >
          <StackGuard>
            <NavigationContainer
              ref={navigationRef}
              initialState={{routes: [firstRoute(this.props)]}}
              documentTitle={{enabled: false}}
            >
              <Stack.Navigator
                screenOptions={{headerShown: false, animation: 'slide_from_right'}}
                screenLayout={({route, children}) => <ScreenGuard route={route}>{children}</ScreenGuard>}
              >
                {Object.entries(registered).map(([name, screen]) => (
                  <Stack.Screen key={name} name={name} component={screen} options={screen.isOver ? OVER : {}} />
                ))}
              </Stack.Navigator>
            </NavigationContainer>
          </StackGuard>
          {this.state.stands && <RootModals />}
        </SafeAreaProvider>
      </Provider>
    );
  }
}
