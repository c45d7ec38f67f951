import {isIOS} from '../../../style';
import type {Flag} from '../../../util';

/** The rows of the bindings page; numbers are the codes of outside accounts. */
export const AccountBindItemType = {
  Qq: '1',
  Wechat: '2',
  Weibo: '3',
  Apple: '5',
  Account: 'Account',
  Manager: 'Manager',
  Device: 'Device',
  SubAccount: 'SubAccount',
} as const;

/** An outside login as the host hands it over. */
export interface OutsideLoginData {
  third_type?: Flag;
  /** On Android with its signs as in an address. */
  third_avatar?: string;
  [field: string]: unknown;
}

/** What each outside account is called, and the field that tells whether it is bound. */
const {Qq, Wechat, Weibo, Apple} = AccountBindItemType;
export const outsideLogins = [
  {type: Wechat, name: '微信', field: 'wx', colour: '#2FB344'},
  {type: Qq, name: 'QQ', field: 'qq', colour: '#3E9BFA'},
  {type: Weibo, name: '微博', field: 'wb', colour: '#F0562E'},
  {type: Apple, name: 'Apple ID', field: 'apple', colour: '#333333'},
] as const;
export type OutsideLogin = (typeof outsideLogins)[number];
export const loginsOfPhone = () => outsideLogins.filter(({type}) => type !== Apple || isIOS());
