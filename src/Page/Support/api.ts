/*
 * Describes the requests for help, feedback and reports in one table. The key is the path that
 * pages hand to ask or write, reads and changes tell fetching from altering, and the type
 * arguments give the parameters and, for reads, the answer. The pages thus depend on these keys
 * and field names, as when MyFeedbackPage takes tab_count from get_not_read_count.
 */
import {changes, type Nothing, reads} from '../../api/contract';
import type {HelpArticle} from '../../Component/ArticleRows';
import type {Flag, Row} from '../../util';
import type {SuggestType} from './AddFeedbackPage';
import type {FeedbackDetail} from './MyFeedbackDetailPage';

/**
 * Put into the options by shorthand, so the constant's name is the option's name. It is given to
 * some changes too, such as 'suggest_new/confrim', so the method does not tell whether a request
 * alters something.
 */
const method = 'GET';

/**
 * In article_index_new_two_version this is combined with HelpArticle, so one row may carry the
 * fields of a group, of an article or of both.
 */
export interface HelpGroup {
  ac_id?: string;
  ac_name?: string;
  article_list?: HelpArticle[];
}
export interface FeedbackRow {
  suggest_id: string;
  suggest_type?: string;
  /** The latest message. */
  reply_text?: string;
  suggest_addtime?: number;
  customer_reply_unread_count?: Flag;
  is_deal?: Flag;
}
export interface ReportScene {
  cate_id: string;
  cate_name: string;
}
/**
 * The name is shown in the choice of types, and the id is what report_add_violation takes.
 */
export interface ReportType {
  type_id: string;
  type_name: string;
}
export interface ReportRecord {
  id: string;
  cate_name?: string;
  add_time?: string;
  status?: string;
  content?: string;
  /**
   * May be a list or a single string, so a reader has to handle both forms.
   */
  images?: string[] | string;
}

/** Help, and what members have to say about the app and about each other. */
export const supportApi = {
  article_index: reads<{ac_id?: Flag; [filter: string]: unknown}, {article_list?: HelpArticle[]}>({method}),
  article_index_new_two_version: reads<
    {pagesize: number; curpage: number; ac_id: string; keyword: string},
    (HelpGroup & HelpArticle)[]
  >(),

  get_not_read_count: reads<Nothing, {count?: number; processing_suggest_id?: string; tab_count?: number[]}>(),
  suggest_list_new: reads<{limit: number; page: number; status: number; is_evaluate?: number}, {lists?: FeedbackRow[]}>(
    {method},
  ),
  'suggest_new/show': reads<{suggest_id: string}, FeedbackDetail>({method}),
  suggest_type_new: reads<{pid: string}, {type_res?: SuggestType[]}>({method}),
  suggest_submit_new: changes<{
    /**
     * Both ids are optional here, while the content and the attachment must be given, if only as
     * empty strings.
     */
    c_id?: string;
    type_id?: string;
    suggest_content: string;
    attachment: string;
    video_url?: string;
  }>('everybody'),
  'suggest_new/add_submit': changes<{suggest_id?: string; suggest_content: string; attachment: string}>('everybody'),
  'suggest_new/submit': changes<Row>('everybody'),
  'suggest_new/confrim': changes<{suggest_id?: string}>('everybody', {method}),
  'suggest_new/del_suggest': changes<{suggest_id?: string}>('everybody', {method}),

  suggest_new_get_type: reads<Nothing, {type_id: string; type_name: string}[]>(),
  suggest_new_complain: changes<{
    /**
     * Unlike the feedback requests, a complaint must name the member of the shop it is about.
     */
    store_member_id: string;
    type_id: string;
    suggest_content: string;
    attachment: string;
  }>('everybody'),
  report_get_report_cate: reads<{platform: number; type: number}, ReportScene[]>(),
  report_add_item_report: changes<{
    platform: number;
    type: number;
    item_id: Flag;
    cate_id: string;
    content: string;
    /**
     * One string even for several pictures; ViolationReportPage makes the like for its own request
     * with joined.
     */
    images: string;
    goods_id: Flag;
  }>('everybody'),
  report_get_item_report_list: reads<{page: number; size: number; status?: string}, {list?: ReportRecord[]}>(),
  report_get_violation_type: reads<Nothing, {list?: ReportType[]}>(),
  report_add_violation: changes<{type_id?: string; images: string; content: string}>('everybody'),
};
