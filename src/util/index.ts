export * from './answers';
export * from './bytes';
export * from './dates';
export * from './input';
export * from './lists';
export * from './money';
export * from './secrets';
export * from './text';
