/*
 * Answers requests for news and guides from `world.articles`, which it only reads. Both kinds
 * share that list and are told apart by the group field that is filled: news passes through
 * `newsOf` and `newsRow`, guides are picked by `ac_id`.
 */
import {done, type HandlersOf, page} from '../answers';
import {pictureUrl} from '../pictures';
import {dateText, flag, world} from '../world';
import type {Article} from './records';

const newsRow = ({article_id, news_type, title, img, time}: Article) => ({
  id: article_id,
  news_type,
  title,
  img: pictureUrl(img),
  time: dateText(time, 16),
  url: `https://m.zinquo.example/wap/article-${article_id}.html`,
});
/**
 * An empty `type` means all news, still without articles whose own `news_type` is ''. `filter`
 * makes a new array, so the sort leaves `world.articles` in its order.
 */
const newsOf = (type: string) =>
  world.articles.filter(({news_type}) => (type ? news_type === type : !!news_type)).sort((a, b) => b.time - a.time);

/** News and guides. */
export const articleHandlers: HandlersOf = {
  index_news_list: () => done({news_type: world.news_types}),
  index_news_type_list: call => done(page(call, newsOf(call.text('news_type')), newsRow)),
  /** The newest news, as the homes show them. */
  index_index_mark: ({member}) =>
    done({consultation: newsOf('').slice(0, 3).map(newsRow), is_follow_wx: flag(member?.follows_account), hy_adv: {}}),
  article_beginner_guide_article_list: ({text}) =>
    done(
      world.articles
        .filter(({ac_id}) => ac_id && ac_id === text('ac_id'))
        .map(({article_id, title, img}) => ({article_id, article_title: title, article_img: pictureUrl(img)})),
    ),
};
