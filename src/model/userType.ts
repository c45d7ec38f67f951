/** The role in which a member works at the moment. Each value is its member's name. */
export const UserType = {
  RECEIVE: 'RECEIVE',
  RELEASE: 'RELEASE',
  SUPPLIER: 'SUPPLIER',
  BUYER: 'BUYER',
  HYTEACHER: 'HYTEACHER',
  HYORG: 'HYORG',
  OLDER: 'OLDER',
} as const;
export type UserType = (typeof UserType)[keyof typeof UserType];

/** How the academy names its two kinds of members. */
export const HyIdentityType = {HY_FLOWER_TEACHER: 1, HY_ORGANIZATION: 2} as const;

const limitTypes: Partial<Record<UserType, string>> = {
  RECEIVE: 'app_store',
  RELEASE: 'app_member',
  SUPPLIER: 'app_supplier',
  HYORG: 'app_zuriv_org',
  HYTEACHER: 'app_zuriv',
};
/** The permission code that lets a sub-account work in a role. */
export const UserTypeToLimitType = (type: UserType): string => limitTypes[type] ?? '';
export const LimitTypeToUserType = (code: string): UserType | '' =>
  (Object.keys(limitTypes) as UserType[]).find(type => limitTypes[type] === code) ?? '';
