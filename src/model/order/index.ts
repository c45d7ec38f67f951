// What a flower order is: the one vocabulary of all order screens and of the platform.

export * from './caseEnd';
export * from './codes';
export * from './delivery';
export * from './due';
export * from './filters';
export * from './groups';
export * from './placing';
export * from './records';
export * from './state';
export * from './stored';
