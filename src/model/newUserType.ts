/** The kinds of newcomers that the guides address. Each value is its member's name. */
export const NewUserType = {
  NewUser: 'NewUser',
  Receiver: 'Receiver',
  Releaser: 'Releaser',
  Supplier: 'Supplier',
  HyTeacher: 'HyTeacher',
  HyOrg: 'HyOrg',
} as const;
export type NewUserType = (typeof NewUserType)[keyof typeof NewUserType];
