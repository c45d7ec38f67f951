import type {Flag} from '../../../util';

/** How far a shop has come into the union of partner shops. */
export interface UnionJoinRecord {
  /** 1 not applied, 2 applied, 3 profile complete, 4 signed, 5 joined. */
  step?: Flag;
  store?: Flag;
  name_auth?: Flag;
  /** '1': the contract can be signed now. */
  status?: Flag;
  /** Why the last review was refused. */
  fail_reason?: string;
}
