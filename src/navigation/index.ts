export * from './appConfig';
export * from './limits';
export * from './PushToPage';
export * from './press';
export type * from './routes';
export * from './stack';
export * from './theme';
