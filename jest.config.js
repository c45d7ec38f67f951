const preset = require('@react-native/jest-preset');
const {morning} = require('./test/clock');

module.exports = {
  preset: '@react-native/jest-preset',
  // `PHONE=ios` runs them as on an iPhone.
  haste: {...preset.haste, defaultPlatform: process.env.PHONE ?? 'android'},
  // React Redux tells a phone by this; elsewhere without a page it loses changes of the store below a connected screen.
  globals: {navigator: {product: 'ReactNative'}},
  fakeTimers: {now: morning},
  // The icons are drawn by our own component.
  moduleNameMapper: {...preset.moduleNameMapper, '^\\./Icon\\.m?js$': '<rootDir>/src/Component/LineIcon'},
  testEnvironment: './test/environment.js',
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  testPathIgnorePatterns: ['/node_modules/', '/dist/'],
  modulePathIgnorePatterns: ['/dist/', '/.cache/'],
  setupFilesAfterEnv: ['./test/setup.ts'],
  transform: {...preset.transform, '\\.mjs$': 'babel-jest'},
  transformIgnorePatterns: [
    'node_modules/(?!(@react-native|react-native|@native-html|stringify-entities|character-entities.*|@react-navigation|@quidone|lucide-react-native|react-native-.*|react-redux|@reduxjs|redux|redux-thunk|reselect|immer|pinyin-pro|echarts|zrender|@wuba)/)',
  ],
  // A worker keeps what its tests leave behind; eight of them would fill a machine.
  workerIdleMemoryLimit: '1200MB',
  // The first run reads every library anew; a busy machine takes its time over that.
  testTimeout: 120000,
};
