// What an invoice between two members is: the one vocabulary of all invoice screens and of the platform.

export * from './codes';
export * from './records';
export * from './title';
