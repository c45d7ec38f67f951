/*
 * Answers the academy's reading calls: articles, lesson bundles, studied and kept courses,
 * members' posts and help texts. The detail handlers look up one record by the id in the call,
 * insist with `need` that it exists, and shape it for the screen. The list handlers filter records
 * of `world`, order them where the order matters, and hand them to `academyPage` with a function
 * that builds one row. Nothing is cached, so an answer shows the state of `world` at that moment.
 * The only writes here are the view counters of articles and posts.
 */
import type {helpApi} from '../../../src/Page/Academy/help/api';
import type {postsApi} from '../../../src/Page/Academy/posts/api';
import type {readingApi} from '../../../src/Page/Academy/reading/api';
import type {studyApi} from '../../../src/Page/Academy/study/api';
import {done, type HandlersOf, need} from '../answers';
import type {Member} from '../members/records';
import {yuan} from '../money/account';
import {pictureUrl} from '../pictures';
import {dateText, world} from '../world';
import {isBought, keptBy, lessonsFor, priceFor, studiesOf} from './access';
import {hasPaid} from './checkout';
import {academyPage, courseRow, newest} from './courses';
import {academyPerson, floristOf, isFlorist, isFollowing} from './profiles';
import {wordsAbout} from './talk';

/** Texts name pictures of the picture host by `picture:`. */
const html = (text: string) => text.replace(/picture:([^"]+)/g, (_, name) => pictureUrl(name));

/**
 * A visitor without a member record has an undefined id, which equals no stored one, so for them
 * nothing counts as kept.
 */
const isKeptBy = (member: Member | undefined, id: string) =>
  world.kept_articles.some(kept => kept.member_id === member?.member_id && kept.id === id);

/** What learners read, have kept and have studied, posts and help. */
export const readingHandlers: HandlersOf<typeof readingApi & typeof studyApi & typeof postsApi & typeof helpApi> = {
  hy_article_getInfo({member, text}) {
    const article = world.academy_articles.find(({article_id}) => article_id === text('id'));
    need(article, '文章不存在或已删除');
    // Counted before `views` is read below, so the answer includes this visit: an article with 9
    // views is answered with 10.
    article.views += 1;
    const {article_id, member_id, title, time, views} = article;
    const {name, avatar} = academyPerson(member_id);
    return done({
      data: {
        id: article_id,
        title,
        member_id,
        teacher_id: isFlorist(member_id) ? (floristOf(member_id)?.teacher_id ?? 0) : 0,
        teacher_name: name,
        teacher_img: avatar,
        add_time: dateText(time, 16),
        article_view: views,
        comment_count: wordsAbout('article', article_id).length,
        content: html(article.html),
        is_collect: Number(isKeptBy(member, article_id)),
      },
    });
  },
  hy_lesson_getTopicInfo({member, text}) {
    // Bundles of several kinds share `lesson_bundles`; the kind is checked too, so the id of
    // another kind is not answered as a topic.
    const topic = world.lesson_bundles.find(({id, kind}) => id === text('topic_id') && kind === 'topic');
    need(topic, '专题不存在');
    return done({
      title: topic.title,
      img: pictureUrl(topic.img),
      amount: yuan(priceFor(member, topic)),
      content: html(topic.html),
      is_buy: Number(hasPaid(member, topic)),
      lession_list: lessonsFor(member, topic.lession_ids).map(lesson => ({
        ...courseRow(lesson),
        is_buy: Number(isBought(member, lesson)),
      })),
    });
  },

  hy_lesson_getStudyList(call) {
    // 0 keeps all studies, 2 the finished ones, and another number the unfinished: with 1, `state
    // === 2` is false, so `finished` must be false.
    const state = call.number('learn_type');
    const studies = studiesOf(call.me).filter(({finished}) => !state || finished === (state === 2));
    const ids = studies.map(({lession_id}) => lession_id);
    return done(academyPage(call, lessonsFor(call.me, ids), courseRow));
  },
  hy_collect_myColletList(call) {
    const {member_id} = call.me;
    if (call.text('collect_type') === '2') {
      // `filter` makes a new array, so sorting it leaves the order in `world` alone.
      const kept = world.kept_articles.filter(each => each.member_id === member_id).sort(newest);
      // Walking the kept entries rather than the articles preserves their order, latest kept
      // first. A kept id whose article no longer exists becomes an empty array, which `flatMap`
      // drops, so it leaves no gap in the page.
      const articles = kept.flatMap(({id}) => world.academy_articles.find(({article_id}) => article_id === id) ?? []);
      return done(
        academyPage(call, articles, ({article_id, title, img, time, category, views}) => ({
          id: article_id,
          item_id: article_id,
          title,
          img: pictureUrl(img),
          add_time: dateText(time, 10),
          cat_name: category,
          article_view: views,
        })),
      );
    }
    // Any `collect_type` but '2' ends here, with kept courses instead of articles.
    return done(academyPage(call, keptBy(call.me), courseRow));
  },

  hy_moving_getInfo({member, text}) {
    const post = world.academy_posts.find(({post_id}) => post_id === text('moving_id'));
    need(post, '动态不存在或已删除');
    // Raised on the stored post before the answer is built, so `view_num` includes this visit.
    post.views += 1;
    const {name, avatar} = academyPerson(post.member_id);
    return done({
      moving: {
        id: post.post_id,
        member: {
          member_id: post.member_id,
          member_name: name,
          member_avatar: avatar,
          is_teacher: isFlorist(post.member_id) ? '1' : '0',
          is_follow: Number(isFollowing(member?.member_id, post.member_id)),
        },
        img_list: post.images.map(pictureUrl),
        title: post.title,
        content: post.text,
        add_time: dateText(post.time, 16),
        view_num: post.views,
        a_collect_count: post.praised_by.includes(member?.member_id ?? '') ? '1' : '0',
        collect_count: post.praised_by.length,
        comment_count: wordsAbout('post', post.post_id).length,
      },
    });
  },
  hy_moving_getList(call) {
    const own = world.academy_posts.filter(({member_id}) => member_id === call.text('lk_member_id')).sort(newest);
    // Only the rows are taken from the page, because this answer nests them one level deeper, in
    // `data.list`. Each post shows its first picture, or an empty name if it has none.
    const {data} = academyPage(call, own, post => {
      const {name, avatar} = academyPerson(post.member_id);
      return {
        id: post.post_id,
        img: pictureUrl(post.images[0] ?? ''),
        img_width: post.width,
        img_height: post.height,
        title: post.title,
        member_avatar: avatar,
        member_name: name,
        is_praise: Number(post.praised_by.includes(call.member?.member_id ?? '')),
        praise_num: post.praised_by.length,
      };
    });
    return done({data: {list: data}});
  },

  // A group's `help_id` goes out under the name `ac_id`. The article list below gets it back under
  // that name and compares it with `help_id`, so the two handlers must change together.
  hy_index_get_help_article_class: () =>
    done(
      world.help_groups
        .filter(({ac_id}) => ac_id === 'academy')
        .map(({help_id, name}) => ({ac_id: help_id, ac_name: name})),
    ),
  hy_index_get_help_article_list(call) {
    // Both conditions must hold; an empty keyword is part of every title and so narrows nothing.
    const found = world.articles.filter(
      ({help_id, title}) => help_id === call.text('ac_id') && title.includes(call.text('keywords')),
    );
    const {data} = academyPage(call, found, ({article_id, title}) => ({article_id, article_title: title}));
    return done({article: data});
  },
};
