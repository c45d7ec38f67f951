import type {Flag} from '../../../util';
import {isOn, recordsIn} from '../../../util';

export interface CircleComment {
  reply_id?: string;
  member_id?: string;
  member_name?: string;
  reply_content?: string;
  add_time?: string;
  /** Who is answered; nobody when the comment is about the post itself. */
  to_member_name?: string;
}
interface PostImage {
  thumb_img?: string;
  width?: string;
  height?: string;
}
export interface CirclePost {
  theme_id?: string;
  member_id?: string;
  member_name?: string;
  member_avatar?: string;
  store_id?: string;
  store_name?: string;
  theme_content?: string;
  theme_name?: string;
  theme_images?: PostImage[];
  theme_images_640?: PostImage[];
  is_video?: number;
  /** "2" marks a video. */
  is_txt?: string;
  video_url?: string;
  thclass_id?: string;
  thclass_name?: string;
  /** Unix seconds. */
  add_time?: string;
  theme_addtime?: string;
  is_praise?: Flag;
  praise_count?: Flag;
  total_praise_count?: Flag;
  praise_list?: {member_id?: string; member_name?: string}[];
  is_favorites?: Flag;
  favorites_count?: Flag;
  is_follow?: Flag;
  follow_count?: Flag;
  concerns_count?: Flag;
  reply_count?: Flag;
  hs_threply?: CircleComment[];
  /** '1': by the platform itself. */
  is_admin_theme?: string;
  /** Why it has failed its review; '' or nothing when it has not. */
  close_info?: string;
}
export interface CircleFollowResult {
  memberId: string;
  isFollow: boolean;
}

/** Changes a post that a screen holds; null takes it out. */
export type PostChange = (post: CirclePost) => CirclePost | null;

export const number = (count: unknown) => Number(count) || 0;
const moved = (count: unknown, up: boolean) => Math.max(0, number(count) + (up ? 1 : -1));
export const isSame = (a: unknown, b: unknown) => String(a ?? '') === String(b ?? '') && String(a ?? '') !== '';

/** Somebody is followed, or no longer: all of his posts say so, and the member's own count follows. */
export const followed =
  (
    memberId: unknown,
    on: boolean,
    me: unknown,
    counts: {follow_count?: Flag; concerns_count?: Flag} = {},
  ): PostChange =>
  post => {
    if (isSame(post.member_id, memberId))
      return {
        ...post,
        is_follow: Number(on),
        follow_count: number(counts.follow_count) || moved(post.follow_count, on),
      };
    if (isSame(post.member_id, me))
      return {...post, concerns_count: number(counts.concerns_count) || moved(post.concerns_count, on)};
    return post;
  };
const only =
  (theme_id: unknown, change: (post: CirclePost) => Partial<CirclePost>): PostChange =>
  post =>
    isSame(post.theme_id, theme_id) ? {...post, ...change(post)} : post;

export const liked = (theme_id: unknown, on: boolean, likers: CirclePost['praise_list'], count?: Flag): PostChange =>
  only(theme_id, post => ({
    is_praise: Number(on),
    praise_list: recordsIn(likers),
    praise_count: count ?? moved(post.praise_count, on),
    total_praise_count: moved(post.total_praise_count, on),
  }));
export const kept = (theme_id: unknown, on: boolean): PostChange =>
  only(theme_id, post => ({is_favorites: Number(on), favorites_count: moved(post.favorites_count, on)}));
export const commented = (theme_id: unknown, comments: CircleComment[] | undefined, count?: Flag): PostChange =>
  only(theme_id, post => ({hs_threply: recordsIn(comments), reply_count: count ?? number(post.reply_count) + 1}));
export const uncommented =
  (reply_id: unknown): PostChange =>
  post =>
    recordsIn(post.hs_threply).some(comment => isSame(comment.reply_id, reply_id))
      ? {...post, hs_threply: recordsIn(post.hs_threply).filter(comment => !isSame(comment.reply_id, reply_id))}
      : post;
export const removed =
  (theme_id: unknown): PostChange =>
  post =>
    isSame(post.theme_id, theme_id) ? null : post;

/** What another screen did, as an event tells it. */
export interface DynamicChange {
  type?: string;
  theme_id?: string;
  data?: CirclePost;
}
/** The same change for the posts of this screen. What the event leaves out stays as it is. */
export function changeOf({type = '', theme_id, data = {}}: DynamicChange): PostChange {
  const told = (...fields: (keyof CirclePost)[]): CirclePost =>
    Object.fromEntries(fields.filter(field => data[field] !== undefined).map(field => [field, data[field]]));
  if (type.startsWith('follow'))
    return post => (isSame(post.member_id, data.member_id) ? {...post, ...told('is_follow', 'follow_count')} : post);
  if (type === 'praise_add') return only(data.theme_id, () => told('is_praise', 'praise_count', 'total_praise_count'));
  if (type === 'favorites_add') return only(data.theme_id, () => told('is_favorites', 'favorites_count'));
  return type === 'theme_close' ? removed(theme_id) : post => post;
}

/** Past the last page of the feed the answer carries nothing at all; an empty page does not end it. */
export const feedEnds = (data: unknown): boolean => data === undefined || data === null;

export const isVideoPost = ({is_video, is_txt}: CirclePost) => Number(is_video) > 0 || String(is_txt) === '2';
export const isLiked = (post: CirclePost) => isOn(post.is_praise);
export const isKept = (post: CirclePost) => isOn(post.is_favorites);
export const isFollowed = (post: {is_follow?: Flag}) => isOn(post.is_follow);
