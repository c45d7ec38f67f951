import type {Cents, Review} from '../members/records';

/** Who a member is in the academy, where that differs from the rest of the platform. */
export interface AcademyProfile {
  member_id: string;
  /** '' for the member's own name and picture. */
  name: string;
  avatar: string;
  /** '1' a woman, '2' a man, '' never said. */
  sex: string;
  about: string;
  /** Picture of the florist's card and behind the home page. */
  home_img: string;
  /** Skills, by category. */
  cate_ids: string[];
  /** Lessons begin to play by themselves. */
  auto_video: boolean;
}
/** A member that teaches, or wants to. */
export interface Florist {
  teacher_id: string;
  member_id: string;
  /** 'passed': a certified florist. */
  review: Review;
  refusal: string;
  /** Unix seconds at which the application was sent in last. */
  sent_at: number;
  /** Names on the picture host; films end in .mp4. */
  works: string[];
  certificates: string[];
  /** What the member has shown of itself. */
  profile: Partial<AcademyProfile>;
  remark: string;
}
/** A florist or an organisation that a member follows; an organisation goes by the member that runs it. */
export interface AcademyFollow {
  member_id: string;
  other_id: string;
  time: number;
}

/** A member's subscription to the lessons for VIP members. */
export interface AcademyVip {
  member_id: string;
  plan: string;
  /** Unix seconds. */
  until: number;
  /** It renews itself every month. */
  auto: boolean;
}
/** How long a member has watched a lesson. */
export interface AcademyStudy {
  member_id: string;
  lession_id: string;
  seconds: number;
  /** Watched to its end. */
  finished: boolean;
  /** Unix seconds of the last look. */
  time: number;
}

/** Something that was paid for in the academy, and who earned how much by it. */
export interface AcademySale {
  sale_id: string;
  /** The buyer. */
  member_id: string;
  kind: 'lession' | 'collection' | 'recruit';
  id: string;
  amount: Cents;
  /** Unix seconds. */
  time: number;
  /** What a collection held then: its buyer keeps these lessons. */
  lession_ids?: string[];
  /**
   * An organisation's part belongs to the member that runs it. `arrived`: Unix seconds, 0 until the balance has it.
   * `percent`: what florist and organisation had agreed on, where they share the price.
   */
  shares: {member_id: string; org_id: string; amount: Cents; arrived: number; percent?: number}[];
}

/** Something that the academy tells a member, or the organisation that the member runs. */
export interface AcademyNotice {
  notice_id: string;
  member_id: string;
  for_org: boolean;
  kind: 'system' | 'order' | 'comment' | 'like' | 'eval';
  title: string;
  text: string;
  /** Who has done it, and to what. */
  from_id: string;
  about: 'lession' | 'collection' | 'article' | 'post' | 'recruit' | 'invitation' | '';
  id: string;
  /** The screen to go on with, where that is not the page of what it is about. */
  screen?: string;
  /** The comment or rating that it tells of. */
  reply_id: string;
  /** What came in by it. */
  amount: Cents;
  /** Unix seconds. */
  time: number;
  read: boolean;
}

export interface FloristRecords {
  academy_profiles: AcademyProfile[];
  florists: Florist[];
  academy_follows: AcademyFollow[];
  academy_vips: AcademyVip[];
  academy_studies: AcademyStudy[];
  academy_sales: AcademySale[];
  academy_notices: AcademyNotice[];
  /** Percent of a lesson's price that a florist keeps when it belongs to the organisation. */
  divide_rates: {org_id: string; member_id: string; rate: number}[];
}
