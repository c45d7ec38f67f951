/** One message of a feedback: the member's or customer service's. */
export interface FeedbackReply {
  reply_id: string;
  is_own: boolean;
  text: string;
  /** The text is Markdown. */
  is_markdown: boolean;
  /** Names on the picture host. */
  images: string[];
  videos: string[];
  /** An order that the message is about. */
  order_id: string;
  /** The message that this one quotes. */
  cite_id: string;
  /** Unix seconds. */
  time: number;
  read: boolean;
}
export interface Feedback {
  suggest_id: string;
  member_id: string;
  /** Its category and kind, as the form sent them. */
  type_id: string;
  suggest_type: string;
  /** 1 waiting, 2 in work, 3 solved, 4 closed without an answer of the member. */
  is_deal: number;
  /** Customer service asks whether that solved it. */
  asks: boolean;
  /** The rating, 1 to 5; 0 before. */
  score: number;
  evaluation: string;
  /** Asks the member to write through the form: the words of that prompt. */
  prompt: string;
  /** Nobody takes it up by itself. */
  waits: boolean;
  /** The first is the feedback itself. */
  replies: FeedbackReply[];
}
/** Something filed against a member, an object or a page; kept as the form sent it. */
export interface Complaint {
  complaint_id: string;
  member_id: string;
  kind: 'complaint' | 'rights' | 'violation' | 'report';
  form: Record<string, unknown>;
  /** Unix seconds. */
  time: number;
  /** The platform has dealt with it. */
  closed: boolean;
  waits: boolean;
}
export interface SupportRecords {
  feedbacks: Feedback[];
  complaints: Complaint[];
}
