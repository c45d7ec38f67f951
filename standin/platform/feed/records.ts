interface Topic {
  thclass_id: string;
  thclass_name: string;
  /** Name on the picture host. */
  image: string;
  /** Members who took part beside those that the records name. */
  people: number;
}
interface PostPicture {
  /** Name on the picture host. */
  name: string;
  width: number;
  height: number;
}
interface PostComment {
  reply_id: string;
  member_id: string;
  text: string;
  /** The comment that this one answers, else ''. */
  answers: string;
  time: number;
}
export interface Post {
  theme_id: string;
  member_id: string;
  thclass_id: string;
  content: string;
  pictures: PostPicture[];
  /** Address of its video; '' for a post with pictures. */
  video: string;
  /** Unix seconds. */
  time: number;
  /** Members that like it or keep it, in the order of time. */
  praised_by: string[];
  kept_by: string[];
  comments: PostComment[];
  /** Why it failed its review: only its author sees it. '' for all others. */
  closed: string;
}
/** What somebody did with another member's post. */
export interface Interaction {
  id: string;
  /** The post's author, or the member who was answered. */
  member_id: string;
  actor_id: string;
  /** '1' like, '2' comment, '3' favourite, '4' featured. */
  type: string;
  theme_id: string;
  text: string;
  /** A comment on the post itself, not an answer. */
  is_reply: boolean;
  time: number;
  read: boolean;
}
export interface FeedRecords {
  topics: Topic[];
  posts: Post[];
  /** Who follows whom, by member. */
  interactions: Interaction[];
  feed_follows: {member_id: string; other_id: string; time: number}[];
}
