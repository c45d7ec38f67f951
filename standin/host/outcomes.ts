import type {HostPosition, PickedOrderDate} from '../../src/host/HostApi';
import {onForget} from './storage';

/** Outcomes that are settled beforehand: the phone then asks nobody and shows no sheet. */
export interface Outcomes {
  /** A member's id, "member_account" for a sub-account, "number:" and a phone number that may be new, or 'declined'. */
  login?: string;
  payment?: 'paid' | 'cancelled';
  /** By the kind of permission: 1 camera, 2 album, 3 contacts, 4 location, 5 microphone. */
  permission?: Record<number, boolean>;
  location?: HostPosition | 'refused';
  /** Addresses of the photos or videos, in the order chosen; none: cancelled. */
  album?: string[];
  /** Address of the photo or video taken; '': cancelled. */
  camera?: string;
  /** The captcha before an SMS code. */
  captcha?: 'passed' | 'failed';
  /** The face check: passed, the face of somebody else, or the code of its error. */
  face?: 'passed' | 'other' | string;
  /** What the reader finds on a document; `error` below 0: nothing. */
  document?: Record<string, unknown>;
  /** A document of the phone: its address, or 'sample'; '': cancelled. */
  file?: string;
  /** Text of a scanned code; '': none found. */
  code?: string;
  deliveryDate?: Partial<PickedOrderDate>;
  /** A day as yyyy-MM-dd; '': cancelled. */
  date?: string;
  days?: {start: string; end: string} | 'cancelled';
  share?: 'shared' | 'cancelled';
  /** Biometric payment. */
  touchId?: 'on' | 'refused' | 'locked';
  /** The phone's sound while a test plays. */
  sound?: {isMute: boolean; volume: number};
  /** Schemes that no app on this phone opens, such as "alipays:". */
  missingApps?: string[];
}

export const outcomes: Outcomes = {};
onForget(() => {
  for (const name of Object.keys(outcomes)) delete outcomes[name as keyof Outcomes];
});
