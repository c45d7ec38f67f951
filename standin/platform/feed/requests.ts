/*
 * Answers the feed's requests from the arrays in `world`: posts, follows and interactions. A
 * handler looks up the record it needs, changes it in place or replaces the array that holds it,
 * and builds its answer afresh, so like, comment and follow counts come from the lists themselves.
 * Posts go out through `postView`, which marks what the viewer has liked, kept or followed. Likes,
 * keeps and comments also leave an interaction for the other member through `tell`, which stays
 * unread until that member opens the post or `readInteractions` is called for it. A non-empty
 * `closed` holds the reason why a post is hidden from everyone but its author.
 */
import {type Call, done, type HandlersOf, need, opensTo} from '../answers';
import type {Member} from '../members/records';
import {pictureNames, pictures, pictureUrl} from '../pictures';
import {dateText, findMember, flag, newId, now, shopOf, world} from '../world';
import type {Interaction, Post} from './records';

/**
 * An id that finds no member gives an empty name, so views still come out when a member is
 * unknown.
 */
const nameOf = (memberId: string) => findMember(memberId)?.member_name ?? '';
export const follows = (from: string, to: string) =>
  world.feed_follows.some(({member_id, other_id}) => member_id === from && other_id === to);
const followersOf = (memberId: string) => world.feed_follows.filter(({other_id}) => other_id === memberId).length;
const followedBy = (memberId: string) => world.feed_follows.filter(({member_id}) => member_id === memberId).length;
/** Films lie beside the pictures, under their full names. */
const videoUrl = (name: string) => (name.startsWith('films/') ? pictures.base + name : pictureUrl(name));

/**
 * The name of the member being answered is not stored; it is looked up through `answers` among the
 * comments of the same post. Once the answered comment is gone, the lookup falls back to an empty
 * id.
 */
const commentsOf = ({comments}: Post) =>
  comments.map(({reply_id, member_id, text, time, answers}) => ({
    reply_id,
    member_id,
    member_name: nameOf(member_id),
    reply_content: text,
    add_time: String(time),
    to_member_name: nameOf(comments.find(comment => comment.reply_id === answers)?.member_id ?? ''),
  }));
const likersOf = ({praised_by}: Post) => praised_by.map(id => ({member_id: id, member_name: nameOf(id)}));

/** '0' pictures, '1' words alone, '2' a video. */
const kindOf = ({video, pictures}: Post) => (video ? '2' : pictures.length ? '0' : '1');

/** A post as its viewer sees it. */
function postView(post: Post, viewer?: Member) {
  const {theme_id, member_id, content, praised_by, kept_by, closed} = post;
  const shop = shopOf(member_id);
  // `circle_new_theme_add` stores whatever topic id it is sent, so a post may have no matching
  // topic; its name is then empty.
  const topic = world.topics.find(({thclass_id}) => thclass_id === post.thclass_id);
  const images = post.pictures.map(({name, width, height}) => ({
    thumb_img: pictureUrl(name),
    width: String(width),
    height: String(height),
  }));
  // A guest gets the empty id. Since the lists hold member ids, the praise, keep and follow marks
  // below then come out as 0.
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
    is_txt: kindOf(post),
    video_url: post.video && videoUrl(post.video),
    thclass_id: post.thclass_id,
    thclass_name: topic?.thclass_name ?? '',
    add_time: String(post.time),
    theme_addtime: dateText(post.time, 10),
    is_praise: Number(praised_by.includes(me)),
    praise_count: praised_by.length,
    total_praise_count: praised_by.length,
    praise_list: likersOf(post),
    is_favorites: Number(kept_by.includes(me)),
    favorites_count: kept_by.length,
    is_follow: Number(follows(me, member_id)),
    follow_count: followersOf(member_id),
    concerns_count: followedBy(member_id),
    reply_count: post.comments.length,
    hs_threply: commentsOf(post),
    is_admin_theme: flag(false),
    close_info: closed,
  };
}
/**
 * The filter gives a new array, so callers may sort the result without disturbing the order of
 * `world.posts`.
 */
const open = () => world.posts.filter(({closed}) => !closed);

function postOf(call: Call): Post {
  const post = world.posts.find(({theme_id}) => theme_id === call.text('theme_id'));
  // A closed post is found by its author alone; others get the same message as for a post that
  // does not exist. A guest has no id to match, so closed posts stay hidden from guests too.
  need(post && (!post.closed || post.member_id === call.member?.member_id), '该动态已被删除');
  return post;
}

/**
 * The array is new but its records are the stored ones: `readInteractions` can mark them through
 * it, and the log can sort it freely.
 */
const interactionsOf = (memberId: string) => world.interactions.filter(({member_id}) => member_id === memberId);
export const unreadInteractions = (memberId: string): number =>
  interactionsOf(memberId).filter(({read}) => !read).length;
/**
 * Without a `theme` everything the member has received is marked read; with one, just the
 * interactions of that post.
 */
export const readInteractions = (memberId: string, theme = ''): void => {
  for (const each of interactionsOf(memberId)) if (!theme || each.theme_id === theme) each.read = true;
};
/** Tells a member what another one did. */
function tell(member_id: string, {member_id: actor_id}: Member, post: Post, own: Partial<Interaction>) {
  // Liking, keeping or commenting on one's own post tells nobody.
  if (member_id === actor_id) return;
  const {theme_id} = post;
  // `own` is spread last, so a caller overrides the defaults: a comment passes its type and text,
  // and an answer to a comment also sets `is_reply` to false.
  world.interactions.push({
    id: newId(),
    member_id,
    actor_id,
    type: '1',
    theme_id,
    text: '',
    is_reply: true,
    time: now(),
    read: false,
    ...own,
  });
}
/** Sets or takes back a mark; true when it now stands. */
function toggle(list: string[], id: string, on = !list.includes(id)): boolean {
  // Without `on` the mark flips: an id already in the list is taken out and the result is false.
  // With `on` given, the two checks keep an id from being added twice or removed when absent. The
  // result is the wanted state, whether or not the list changed.
  const at = list.indexOf(id);
  if (on && at < 0) list.push(id);
  if (!on && at >= 0) list.splice(at, 1);
  return on;
}

const HOTTEST = 1;
/** One page of rows; the feed counts its pages from 0. */
const cut = <T>(call: Call, rows: T[]) => {
  // `pagesize` wins over `size`, and 10 rows are the default. With size 10, page 2 covers rows 20
  // to 29; a page past the end is an empty array.
  const size = call.number('pagesize', call.number('size', 10));
  return rows.slice(call.number('curpage') * size, (call.number('curpage') + 1) * size);
};

/** Whatever is said or liked stands there in the shop's name. */
const SPEAKING = 'hs_circle';

/** The florists' feed. */
export const feedHandlers: HandlersOf = {
  /** Past the last page the answer has no `data`. */
  circle_new_get_list_new(call) {
    const topic = call.text('thclass_id');
    const liked = call.number('order_by') === HOTTEST;
    // A like difference of 0 is falsy, so posts with equal likes fall through to the newest first.
    // Without the liked order the first part is 0 for every pair, and time alone decides.
    const rows = cut(
      call,
      open()
        .filter(({thclass_id}) => !topic || thclass_id === topic)
        .sort((a, b) => (liked ? b.praised_by.length - a.praised_by.length : 0) || b.time - a.time),
    );
    return done(rows.length ? rows.map(post => postView(post, call.member)) : undefined);
  },
  circle_new_get_hs_thclass: () =>
    done(
      world.topics.map(({thclass_id, thclass_name, image, people}) => {
        // Authors are counted once each, on top of the topic's fixed `people`. In the seeded feed
        // four members have open posts in topic 1, so 3260 becomes 3264.
        const own = open().filter(post => post.thclass_id === thclass_id);
        return {
          thclass_id,
          thclass_name,
          thclass_image: pictureUrl(image),
          is_txt: '0',
          hs_theme_count: people + new Set(own.map(({member_id}) => member_id)).size,
        };
      }),
    ),
  circle_new_class_head_info({text}) {
    const topic = world.topics.find(({thclass_id}) => thclass_id === text('class_id'));
    need(topic, '话题不存在');
    // A Set keeps the order of insertion and new posts are put at the front of `world.posts`, so
    // the five faces taken below belong to the latest authors.
    const members = [
      ...new Set(open().flatMap(post => (post.thclass_id === topic.thclass_id ? [post.member_id] : []))),
    ];
    // `member_count` is reckoned like `hs_theme_count` above, so both requests name the same
    // number for a topic.
    return done({
      member_list: members.slice(0, 5).map(id => ({avatar: pictureUrl(findMember(id)?.avatar ?? '')})),
      member_count: topic.people + members.length,
      show_count: topic.people * 14,
    });
  },
  circle_new_details_new(call) {
    const post = postOf(call);
    // Opening a post is what marks its interactions read, and those of the viewer alone. It comes
    // after `postOf`, so a refused post changes nothing.
    if (call.member) readInteractions(call.member.member_id, post.theme_id);
    return done(postView(post, call.member));
  },

  circle_new_follow_add: opensTo(SPEAKING, call => {
    const {me} = call;
    const other = findMember(call.text('member_id'));
    // The comparison is by record, not by id. An unknown member is refused with the same message.
    need(other && other !== me, '不能关注自己');
    // Following twice keeps one row; a second would raise `followersOf` and `followedBy`, which
    // count rows.
    if (!follows(me.member_id, other.member_id))
      world.feed_follows.push({member_id: me.member_id, other_id: other.member_id, time: now()});
    // The two counts belong to different members: the followers of the other one, and how many the
    // caller now follows. In `postView` both are the author's.
    return done({follow_count: followersOf(other.member_id), concerns_count: followedBy(me.member_id)}, '关注成功');
  }),
  circle_new_follow_cancel: opensTo(SPEAKING, ({me, text}) => {
    const other = text('member_id');
    // A row is dropped when both ends match, so the caller's other follows and the other member's
    // other followers remain. Cancelling a follow that does not exist changes nothing and still
    // succeeds.
    world.feed_follows = world.feed_follows.filter(
      ({member_id, other_id}) => member_id !== me.member_id || other_id !== other,
    );
    return done({follow_count: followersOf(other), concerns_count: followedBy(me.member_id)}, '已取消关注');
  }),
  circle_new_praise_add: opensTo(SPEAKING, call => {
    const post = postOf(call);
    // No target state is passed, so each request flips the like. The author is told when it is
    // set; taking it back leaves the earlier interaction in place.
    if (toggle(post.praised_by, call.me.member_id)) tell(post.member_id, call.me, post, {type: '1'});
    return done({hs_theme: {hs_praise: likersOf(post), hs_praise_count: post.praised_by.length}});
  }),
  /** `is_cancel` is the state before. */
  circle_new_favorites_add: opensTo(SPEAKING, call => {
    const post = postOf(call);
    // '1' says the post was kept before, so the mark is now removed; any other value, or none,
    // sets it.
    const on = call.text('is_cancel') !== '1';
    if (toggle(post.kept_by, call.me.member_id, on)) tell(post.member_id, call.me, post, {type: '3'});
    return done();
  }),
  circle_new_comment_add: opensTo(SPEAKING, call => {
    const post = postOf(call);
    const text = String(call.params.reply_content ?? '');
    need(text, '请输入评论内容');
    // A missing or unknown `reply_id` leaves this undefined, and the text becomes a comment on the
    // post itself.
    const answered = post.comments.find(({reply_id}) => reply_id === call.text('reply_id'));
    post.comments.push({
      reply_id: newId(),
      member_id: call.me.member_id,
      text,
      answers: answered?.reply_id ?? '',
      time: now(),
    });
    // If C answers B's comment under A's post, B is told here and A by the next line. If C answers
    // a comment of A's own, the next line's check spares A a second interaction. With nothing
    // answered, A alone is told.
    if (answered) tell(answered.member_id, call.me, post, {type: '2', text, is_reply: false});
    if (answered?.member_id !== post.member_id) tell(post.member_id, call.me, post, {type: '2', text});
    return done({hs_theme: {hs_threply: commentsOf(post), hs_threply_count: post.comments.length}});
  }),
  circle_new_del_reply: opensTo(SPEAKING, ({me, text}) => {
    // The request is resolved from the comment's id alone, so the post is found by searching the
    // comments of them all.
    const post = world.posts.find(({comments}) => comments.some(({reply_id}) => reply_id === text('reply_id')));
    const comment = post?.comments.find(({reply_id}) => reply_id === text('reply_id'));
    need(post && comment, '评论已删除');
    // Besides its writer, the author of the post may delete a comment.
    need([comment.member_id, post.member_id].includes(me.member_id), '只能删除自己的评论');
    // Answers to the deleted comment stay; in `commentsOf` they just lose the name of the one they
    // answered.
    post.comments = post.comments.filter(each => each !== comment);
    return done(undefined, '删除成功');
  }),
  circle_new_theme_close: opensTo(SPEAKING, call => {
    const post = postOf(call);
    need(post.member_id === call.me.member_id, '只能删除自己的动态');
    // The record is removed altogether, unlike a closed post, which its author still sees.
    // Interactions about it remain, so the log has to cope with a post that is gone.
    world.posts = world.posts.filter(each => each !== post);
    return done();
  }),
  circle_new_theme_add(call) {
    const text = String(call.params.theme_content ?? '').trim();
    const images = pictureNames(call.params.images);
    const video = call.text('video');
    // Text is trimmed beforehand, so blanks alone do not count; one picture or a video is enough
    // without words.
    need(text || images.length || video, '请输入内容或添加图片');
    const theme_id = newId();
    // The new post goes to the front, which keeps the list newest first. A video sent without
    // pictures gets one stock picture as its cover. Text that contains 驳回 is stored with a reason
    // in `closed`, so the post is published but shown to its author alone.
    world.posts.unshift({
      theme_id,
      member_id: call.me.member_id,
      thclass_id: call.text('thclass_id'),
      content: text,
      pictures: (images.length ? images : video ? ['flowers/rose-red-11'] : []).map(name => ({
        name,
        width: 800,
        height: 800,
      })),
      video,
      time: now(),
      praised_by: [],
      kept_by: [],
      comments: [],
      closed: text.includes('驳回') ? '内容不符合社区规范' : '',
    });
    return done({theme_id}, '发布成功');
  },

  circle_new_my_circle_new({member, text}) {
    const other = findMember(text('member_id'));
    need(other, '会员不存在');
    const id = other.member_id;
    const shop = shopOf(id);
    // Closed posts enter the like and post totals when members look at their own page, and are
    // left out for everyone else.
    const own = world.posts.filter(post => post.member_id === id && (!post.closed || member === other));
    // `praised_count` is the likes received on the member's posts, while `my_praise_count` and
    // `my_favorites_count` count the open posts that the member has marked.
    return done({
      member_id: id,
      member_name: other.member_name,
      member_avatar: pictureUrl(other.avatar),
      avatar: pictureUrl(other.avatar),
      store_id: shop?.store_id ?? '',
      store_name: shop?.store_name ?? '',
      store_address: shop?.store_address ?? '',
      store_mobile: shop?.store_mobile ?? '',
      is_follow: Number(follows(member?.member_id ?? '', id)),
      follow_bcount: followersOf(id),
      concerns_count: followedBy(id),
      praised_count: own.reduce((sum, {praised_by}) => sum + praised_by.length, 0),
      theme_count: own.length,
      my_praise_count: open().filter(({praised_by}) => praised_by.includes(id)).length,
      my_favorites_count: open().filter(({kept_by}) => kept_by.includes(id)).length,
    });
  },
  /** `type` 1 own posts, 2 liked, 3 kept ones. */
  circle_new_member_theme_list(call) {
    const id = call.text('member_id');
    const type = call.text('type');
    // Closed posts show up under type 1, for their author; among liked and kept ones they are
    // hidden even from the author. Any type other than 1 or 2 lists the kept posts.
    const rows = world.posts.filter(post =>
      type === '1'
        ? post.member_id === id && (!post.closed || call.member?.member_id === id)
        : !post.closed && (type === '2' ? post.praised_by : post.kept_by).includes(id),
    );
    rows.sort((a, b) => b.time - a.time);
    // `total` is taken before the page is cut, so it counts all matching posts.
    return done({list: cut(call, rows).map(post => postView(post, call.member)), total: rows.length});
  },
  /** `type` 1 whom a member follows, 2 who follows. */
  circle_new_my_follow(call) {
    const id = call.text('member_id') || call.me.member_id;
    const isFans = call.text('type') === '2';
    // For followers the id is sought in `other_id`, otherwise in `member_id`; the row's opposite
    // end is then the member to show.
    const rows = world.feed_follows
      .filter(({member_id, other_id}) => (isFans ? other_id : member_id) === id)
      .sort((a, b) => b.time - a.time);
    return done(
      cut(call, rows).map(({member_id, other_id, time}) => {
        const other = isFans ? member_id : other_id;
        // `is_follow` speaks of the caller, but `is_mutual` of the member whose list is shown;
        // they differ when someone else's list is opened.
        return {
          follow_member_id: other,
          member_name: nameOf(other),
          store_name: shopOf(other)?.store_name ?? '',
          member_avatar: pictureUrl(findMember(other)?.avatar ?? ''),
          follow_time: dateText(time, 16),
          is_follow: Number(follows(call.me.member_id, other)),
          is_mutual: Number(follows(id, other) && follows(other, id)),
        };
      }),
    );
  },
  /** Pages count from 1. */
  circle_new_get_hd_log(call) {
    const rows = interactionsOf(call.me.member_id).sort((a, b) => b.time - a.time);
    // Page 1 starts at row 0 and page 2 at row 10; 0 or a negative page is raised to 1.
    const at = (Math.max(1, call.number('curpage', 1)) - 1) * 10;
    return done(
      rows.slice(at, at + 10).map(({type, text, is_reply, read, theme_id, actor_id, time}) => {
        // The post may have been deleted since: the entry then counts as a picture post and its
        // picture name is empty. An interaction without a named actor gets the fixed sender name.
        const post = world.posts.find(each => each.theme_id === theme_id);
        return {
          type,
          is_txt: post ? kindOf(post) : '0',
          content: text,
          is_reply: flag(is_reply),
          is_read: flag(read),
          theme_id,
          member_name: nameOf(actor_id) || 'Zinquo',
          avatar: pictureUrl(findMember(actor_id)?.avatar ?? ''),
          img_url: pictureUrl(post?.pictures[0]?.name ?? ''),
          add_time: time,
        };
      }),
    );
  },
  /** Chats of the micro-store begin with it; there is nothing to keep here. */
  store_create_store: () => done(),
};
