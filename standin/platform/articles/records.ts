/** News and guides of the platform. Their pages stand on its web site. */
export interface Article {
  article_id: string;
  /** Tab of the news page that it stands in; '' for guides. */
  news_type: string;
  /** Group of the guides: 1 to 3 how a role begins, 4 to 7 common questions; '' for news. */
  ac_id: string;
  /** Group of the help centre; '' elsewhere. */
  help_id: string;
  title: string;
  /** Name on the picture host. */
  img: string;
  text: string[];
  /** Unix seconds. */
  time: number;
}
/** Questions about one thing: where they stand in the help centre (`ac_id`) and in the short list (`faq_id`). */
interface HelpGroup {
  help_id: string;
  name: string;
  ac_id: string;
  faq_id: string;
}
export interface ArticleRecords {
  help_groups: HelpGroup[];
  news_types: {news_type: string; news_type_title: string}[];
  articles: Article[];
}
