// What all areas share besides requests and navigation.
export * from './adverts';
export * from './appDialog';
export * from './areaTree';
export {deliverer, TranceManager} from './courierTrack';
export * from './files';
export * from './market';
export * from './media';
export * from './member';
export * from './OutsidePayment';
export * from './payment';
export * from './permissions';
export * from './phone';
export * from './places';
export * from './recognition';
export * from './reminders';
export * from './takeScreen';
export * from './uploads';
export * from './videoUpload';
