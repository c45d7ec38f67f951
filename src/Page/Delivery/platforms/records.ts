import type {Flag} from '../../../util';

/** An outside platform, and how the shop uses it. */
export interface PlatformAuthEntry {
  /** Its code. */
  name: string;
  name_cn?: string;
  logo?: string;
  /** Not empty: the shop's own account can be used. */
  url?: string;
  /** '1': it can be used through the network's account. */
  is_juhe?: Flag;
  /** '1': it is used that way. With neither the send screens leave it out. */
  juhe_status?: Flag;
  own_status?: Flag;
}
/** Ways to use a platform. */
export const OWN = 0;
export const JOINED = 1;
