import type {Cents} from '../members/records';
import type {CourseKind} from './courses';

/** Words about a lesson, a collection, an article or a post, or an answer to them. */
export interface AcademyWords {
  comment_id: string;
  member_id: string;
  about: CourseKind | 'article' | 'post';
  id: string;
  /** The comment that is answered; '' for one that stands by itself. */
  reply_id: string;
  text: string;
  /** Unix seconds. */
  time: number;
  /** Members who like it. */
  praised_by: string[];
}
export interface CourseRating {
  member_id: string;
  kind: CourseKind;
  id: string;
  /** 1 to 5. */
  stars: number;
  text: string;
  time: number;
}

export interface AcademyPost {
  post_id: string;
  member_id: string;
  title: string;
  text: string;
  /** Names on the picture host, and the size of the first. */
  images: string[];
  width: number;
  height: number;
  time: number;
  /** How often it was looked at. */
  views: number;
  praised_by: string[];
}
export interface AcademyArticle {
  article_id: string;
  member_id: string;
  title: string;
  category: string;
  img: string;
  /** As its author has pasted it. */
  html: string;
  time: number;
  views: number;
}

/** A subject or an activity: some lessons together, with a page of their own. */
export interface LessonBundle {
  id: string;
  kind: 'topic' | 'activity';
  title: string;
  img: string;
  html: string;
  lession_ids: string[];
  price: Cents;
  /** Unix seconds; 0: for good. */
  until: number;
}
/** Something that a member wants to buy in the academy, or has bought. */
export interface AcademyOrder {
  order_id: string;
  member_id: string;
  /** A code of the app's `GoodsType`, as text. */
  goods_type: string;
  id: string;
  /** As it was called then. */
  title: string;
  img: string;
  amount: Cents;
  time: number;
  /** 0 until it is paid. */
  paid_at: number;
  /** Why a payment for it went back to the buyer. */
  returned?: string;
}

/** A class in a web room. */
export interface LiveClass {
  live_id: string;
  member_id: string;
  title: string;
  text: string;
  img: string;
  /** Unix seconds; it is recorded once it is over. */
  starts: number;
  ends: number;
  /** The recording is a film, no longer a room. */
  isFilm: boolean;
  /** Among the choice recordings. */
  isChoice: boolean;
  reserved_by: string[];
  /** Whoever had reserved it has been told that it began. */
  isCalled?: boolean;
  seen_by: string[];
  plays: number;
}

export interface LearnerRecords {
  live_classes: LiveClass[];
  lesson_bundles: LessonBundle[];
  academy_orders: AcademyOrder[];
  academy_posts: AcademyPost[];
  academy_articles: AcademyArticle[];
  kept_articles: {member_id: string; id: string; time: number}[];
  academy_words: AcademyWords[];
  course_ratings: CourseRating[];
  /** Who has told others of which lesson. */
  course_shares: {member_id: string; kind: CourseKind; id: string}[];
  /** Days on which a member has studied and said something about it, by a moment of the day. */
  study_days: {member_id: string; time: number}[];
}
