/*
 * Serves the feed's posts and its topics from the shared world, without changing either. A post
 * request is filtered, sorted and cut to one page first, and then `postView` joins each remaining
 * post with its author, shop, topic, likes and follows. The topic list derives its counts from the
 * same posts, so a new post shows up in both answers.
 */
import {done, type Handlers} from '../answers';
import {pictureUrl} from '../pictures';
import type {Post} from '../records/feed';
import type {Member} from '../records/members';
import {dateText, findMember, flag, shopOf, world} from '../world';

/**
 * Falls back to an empty name, so a post, like or comment whose member can't be found still
 * renders.
 */
const nameOf = (memberId: string) => findMember(memberId)?.member_name ?? '';
/**
 * In a follow record `member_id` is the one who follows and `other_id` the one being followed.
 * `concerns_count` below reads the same records from the other side.
 */
const followers = (memberId: string) => world.feed_follows.filter(({other_id}) => other_id === memberId).length;

/** A post as its viewer sees it. */
function postView(post: Post, viewer?: Member) {
  const {theme_id, member_id, content, praised_by, kept_by} = post;
  const shop = shopOf(member_id);
  const topic = world.topics.find(({thclass_id}) => thclass_id === post.thclass_id);
  // The one list serves both `theme_images` and `theme_images_640`, so the two fields carry the
  // same addresses. Sizes go out as text.
  const images = post.pictures.map(({name, width, height}) => ({
    thumb_img: pictureUrl(name),
    width: String(width),
    height: String(height),
  }));
  // The viewer is optional. This id decides the praise, favourite and follow flags, which differ
  // from reader to reader, while the counts beside them are the same for everyone.
  const me = viewer?.member_id ?? '';
  return {
    theme_id,
    member_id,
    member_name: nameOf(member_id),
    member_avatar: pictureUrl(findMember(member_id)?.avatar ?? ''),
    store_id: shop?.store_id ?? '',
    store_name: shop?.store_name ?? '',
    theme_content: content,
    theme_name: content,
    theme_images: images,
    theme_images_640: images,
    is_video: Number(!!post.video),
    is_txt: post.video ? '2' : '0',
    video_url: post.video,
    thclass_id: post.thclass_id,
    thclass_name: topic?.thclass_name ?? '',
    add_time: String(post.time),
    theme_addtime: dateText(post.time, 10),
    is_praise: Number(praised_by.includes(me)),
    praise_count: praised_by.length,
    total_praise_count: praised_by.length,
    praise_list: praised_by.map(id => ({member_id: id, member_name: nameOf(id)})),
    is_favorites: Number(kept_by.includes(me)),
    favorites_count: kept_by.length,
    is_follow: Number(world.feed_follows.some(follow => follow.member_id === me && follow.other_id === member_id)),
    follow_count: followers(member_id),
    concerns_count: world.feed_follows.filter(follow => follow.member_id === member_id).length,
    reply_count: post.comments.length,
    hs_threply: post.comments.map(({reply_id, text, time, ...comment}) => ({
      reply_id,
      member_id: comment.member_id,
      member_name: nameOf(comment.member_id),
      reply_content: text,
      add_time: String(time),
    })),
    is_admin_theme: flag(false),
  };
}

/**
 * The `order_by` value that asks for the most liked posts first; other values give the newest
 * first.
 */
const HOTTEST = 1;
/** The florists' feed. */
export const feedHandlers: Handlers = {
  /** Pages count from 0; past the last one the answer has no `data`. */
  circle_new_get_list_new(call) {
    const topic = call.text('thclass_id');
    const size = call.number('size', 10);
    const liked = call.number('order_by') === HOTTEST;
    // `filter` makes a new array, so `sort` doesn't reorder `world.posts` itself. Equal like
    // counts give 0, which lets `||` fall through to the time, newest first. Page 2 with a size of
    // 10 takes rows 20 to 29.
    const rows = world.posts
      .filter(({thclass_id}) => !topic || thclass_id === topic)
      .sort((a, b) => (liked ? b.praised_by.length - a.praised_by.length : 0) || b.time - a.time)
      .slice(call.number('curpage') * size, (call.number('curpage') + 1) * size);
    // An empty page must pass undefined rather than an empty list, since a missing `data` is what
    // marks the end.
    return done(rows.length ? rows.map(post => postView(post, call.member)) : undefined);
  },
  circle_new_get_hs_thclass: () =>
    done(
      world.topics.map(({thclass_id, thclass_name, image, people}) => {
        // The topic's stored `people` is a base figure on which real posts are added. With a base
        // of 100 and three posts by two authors, the topic shows 103 posts and 102 participants,
        // because the Set counts each author once.
        const own = world.posts.filter(post => post.thclass_id === thclass_id);
        return {
          thclass_id,
          thclass_name,
          thclass_image: pictureUrl(image),
          is_txt: '0',
          hs_theme_count: people + own.length,
          partake_people_nums: people + new Set(own.map(({member_id}) => member_id)).size,
        };
      }),
    ),
};
