import type {Flag} from '../../../util';

/** What a shop has done for the short-video programme. */
export interface ShortVideoSignState {
  name_auth?: Flag;
  store_auth?: Flag;
  /** The agreement is signed. */
  is_sign_xy?: Flag;
  is_sign?: Flag;
  /** The platform has accepted the sign-up. */
  is_old?: Flag;
}
