import '../standin/host/install';
import {configure} from '@testing-library/react-native';
import * as React from 'react';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
// Nothing has a size here, so a list draws its first rows only: as many as a test may look for.
jest.mock('@react-native/virtualized-lists/Lists/VirtualizedListProps', () => ({
  ...jest.requireActual('@react-native/virtualized-lists/Lists/VirtualizedListProps'),
  initialNumToRenderOrDefault: (count = 10) => Math.max(8, count),
}));
jest.mock('react-native-webview', () => require('./webView'));
jest.mock('react-native/Libraries/Modal/Modal', () => require('./modal'));
jest.mock('react-native/Libraries/Image/Image', () => require('./image'));
jest.mock('react-native-screens', () => {
  const screens = jest.requireActual('react-native-screens');
  return {...screens, ScreenStackItem: require('./modal').withPlaces(screens.ScreenStackItem)};
});
jest.mock('@react-native-clipboard/clipboard', () => {
  let text = '';
  return {
    __esModule: true,
    default: {
      setString: (next: string) => {
        text = next;
      },
      getString: async () => text,
    },
  };
});

// The preset's mock records every call, and animations ask for the time very often.
performance.now = () => Date.now();
global.requestAnimationFrame = draw => Number(setTimeout(() => draw(Date.now()), 16));

// React records where every element was made, for its warnings, which takes a fifth of the tests' time. This turns it
// off. If a later React has moved the field, tests are only slower.
const inner = (React as unknown as Record<string, object | undefined>)
  .__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE;
if (inner) Object.defineProperty(inner, 'recentlyCreatedOwnerStacks', {get: () => Number.POSITIVE_INFINITY, set() {}});

const {LOST_ANSWERS} = process.env;
if (LOST_ANSWERS && new RegExp(LOST_ANSWERS).test(expect.getState().testPath ?? '')) require('./lostAnswers');

if (process.env.FIGURES) require('./otherForm');

// The first lazy screen of a cold run takes its time.
configure({asyncUtilTimeout: 15000});

// The app's logs for its developer are left out; warnings and errors are not.
console.log = () => {};
console.info = () => {};
// Host and servers speak up by themselves, as they do on a phone; `settle()` lets the screen follow.
const {error} = console;
console.error = (...words) => {
  if (!String(words[0]).includes('not wrapped in act')) error(...words);
};
const wanted = [
  // Screens hand functions to each other as parameters.
  'Non-serializable values',
  // Charts do without it.
  'react-native-gesture-handler is not installed',
  // Measured with the tests' clock.
  'You seem to update',
];
const {warn} = console;
console.warn = (...words) => {
  if (!wanted.some(text => String(words[0]).startsWith(text))) warn(...words);
};
