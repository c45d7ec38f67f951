/*
 * Wraps one given component in the providers that the app's screens rely on and makes it the first
 * screen of a native stack, with one more screen for each entry of the route table. Each screen
 * renders inside its own Suspense, so a screen that is still loading leaves its place empty and
 * the rest stays as it is. The dialogs stand beside the navigation container, within the store and
 * the safe area.
 */
import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {type ComponentType, Suspense} from 'react';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {RootDialogs} from '../src/Component/screen/ScreenDialogs';
import {navigationRef, registerRoutes} from '../src/navigation';
import {routes} from '../src/routes';
import {store} from '../src/store';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();
// Runs once, when this module is first loaded, so the table is registered before a Frame can
// render.
registerRoutes(routes);

/** What components find around them in the app: the store, all screens to go to, and the app's own dialogs. */
export const Frame = ({first}: {first: ComponentType}) => (
  <Provider store={store}>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <NavigationContainer ref={navigationRef} documentTitle={{enabled: false}}>
        <Stack.Navigator
          screenOptions={{headerShown: false}}
          screenLayout={({children}) => <Suspense fallback={null}>{children}</Suspense>}
        >
          <Stack.Screen name="Frame" component={first} />
          {Object.entries(routes).map(([name, screen]) => (
            <Stack.Screen key={name} name={name} component={screen} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
      <RootDialogs />
    </SafeAreaProvider>
  </Provider>
);
