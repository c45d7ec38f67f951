import type {SignIn} from './signIns';
import type {SignUp} from './signUps';
import type {Trade} from './trades';

/** A gift that a new shop has claimed; `type` is the number of the step that earned it. */
interface Gift {
  member_id: string;
  type: number;
  /** Unix seconds. */
  time: number;
}
export interface GrowthRecords {
  gifts: Gift[];
  sign_ups: SignUp[];
  sign_ins: SignIn[];
  /** Orders that the world has no record of: those of shops that nobody plays. */
  trades: Trade[];
}
