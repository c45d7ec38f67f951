// The smallest app on the same libraries: what the real one is measured against.
import {createNavigationContainerRef, NavigationContainer, StackActions} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {configureStore} from '@reduxjs/toolkit';
import {Text, View} from 'react-native';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

/**
 * Neither screen takes parameters, which is what undefined tells the typed stack and ref.
 */
type Screens = Record<'First' | 'Second', undefined>;
const Stack = createNativeStackNavigator<Screens>();
/**
 * Lets push and back below act from outside React. It is attached when the container mounts, so
 * they need a rendered EmptyApp.
 */
const navigation = createNavigationContainerRef<Screens>();
/**
 * The reducer gives 0 for every action, so no dispatch changes the state.
 */
const store = configureStore({reducer: {nothing: () => 0}});

const First = () => (
  <View accessibilityRole="tablist" style={{flex: 1}}>
    <Text>first</Text>
  </View>
);
const Second = () => <Text>second</Text>;

export const EmptyApp = () => (
  <Provider store={store}>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{headerShown: false}}>
          <Stack.Screen name="First" component={First} />
          <Stack.Screen name="Second" component={Second} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  </Provider>
);
/**
 * A push adds another Second even if one is already on top.
 */
export const push = () => navigation.dispatch(StackActions.push('Second'));
/**
 * Removes everything above First at once: after three pushes a single call is enough.
 */
export const back = () => navigation.dispatch(StackActions.popToTop());
