import type {Flag, Row} from '../util';
import type {UserType} from './userType';

/** A phone number of the member that was never shown to take messages. */
export interface ShownMobile {
  mobile: string;
  /** '1': the login number. */
  is_master?: Flag;
}
/** What the platform says of a member: how far the verifications have come, what is open, what waits. */
export interface MemberCentre extends Row {
  member_id?: string;
  /** '' without a shop. */
  store_id?: string;
  /** '0' without a verified name, '2' when it was turned down. */
  is_card?: string;
  verify_mobiles?: ShownMobile[];
  member_vip_info?: {level?: Flag};
}

/** A role that the member may have. */
export interface IdentityItem {
  id: string;
  title?: string;
  identity?: UserType;
  /** '1': the member has it. */
  is_check?: Flag;
}
