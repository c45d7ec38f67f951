export * from './atoms';
export * from './colors';
export * from './sizes';
export * from './themes';
