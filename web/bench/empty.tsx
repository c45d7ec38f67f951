// The smallest app on the same libraries: what the real one is measured against.
// The phone around it is the same: its host and servers take their time in both.
import '../../standin/host/install';
import {createNavigationContainerRef, NavigationContainer, StackActions} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {configureStore} from '@reduxjs/toolkit';
import {createRoot} from 'react-dom/client';
import {Text, View} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

type Screens = Record<'First' | 'Second', undefined>;
const Stack = createNativeStackNavigator<Screens>();
const navigation = createNavigationContainerRef<Screens>();
const store = configureStore({reducer: {nothing: () => 0}});

const First = () => (
  <View accessibilityRole="tablist" style={{flex: 1}}>
    <Text>first</Text>
  </View>
);
const Second = () => <Text>second</Text>;

createRoot(document.getElementById('root')!).render(
  <Provider store={store}>
    <SafeAreaProvider>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{headerShown: false}}>
          <Stack.Screen name="First" component={First} />
          <Stack.Screen name="Second" component={Second} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  </Provider>,
);
Object.assign(globalThis, {
  bench: {
    push: () => navigation.dispatch(StackActions.push('Second')),
    back: () => navigation.dispatch(StackActions.popToTop()),
  },
});
