/** What the platform holds against a shop. */
export interface Violation {
  violation_id: string;
  violation_sn: string;
  member_id: string;
  title: string;
  content: string;
  /** What the shop has to do now. */
  demand: string;
  point: number;
  /** Names on the picture host. */
  images: string[];
  order_id: string;
  /** 2: knowing the rules is enough, for whoever passes the exam loses no points. */
  violation_type: 1 | 2;
  /** Unix seconds. */
  ruled_at: number;
  /** Until then the shop may accept it or appeal. */
  answer_by: number;
  state: 'open' | 'accepted' | 'appealed' | 'lifted';
  /** When the points went; 0: they did not. */
  deducted_at: number;
  appealed_at: number;
  appeal: {text: string; images: string[]; files?: string[]};
  /** The shop has looked at it. */
  seen: boolean;
}
/** Trading points for something done well. */
export interface Reward {
  member_id: string;
  title: string;
  content: string;
  points: number;
  order_id: string;
  time: number;
}
export interface ViolationRecords {
  violations: Violation[];
  rewards: Reward[];
  /** How the shops stood when the day began that `credit_day` names. */
  credit_day: number;
  credit_days: Record<string, {points: Record<string, number>; deducted: number}>;
}
