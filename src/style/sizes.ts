import {Dimensions, Platform, StatusBar} from 'react-native';
import {initialWindowMetrics} from 'react-native-safe-area-context';

export const isIOS = () => Platform.OS === 'ios';
export const isWeb = () => Platform.OS === 'web';

const screen = Dimensions.get('window');
const insets = initialWindowMetrics?.insets;
export const SCREEN_WIDTH = screen.width;
export const SCREEN_HEIGHT = screen.height;
export const BottomInset = insets?.bottom ?? 0;
export const StatusBarHeight = insets?.top || StatusBar.currentHeight || 0;
export const NavBarHeight = StatusBarHeight + 44;
export const TabBarHeight = 49 + BottomInset;

/** `maxFontSizeMultiplier` for bars and badges, which have only one line. */
export const BAR_GROWTH = 1.15;

/** A length of the 375 wide design on this screen. */
export const px2dp = (size: number) => (size * SCREEN_WIDTH) / 375;
export const _rem = px2dp;
