/*
 * Declares the two help requests on the academy server and ties each endpoint name to its
 * parameters and the shape of its answer.
 */
import {reads} from '../../../api/contract';
import type {Code} from '../../../model/academy';

const server = 'academy';

export interface HelpClass {
  ac_id?: Code;
  ac_name?: string;
}
export interface HelpArticle {
  article_id?: Code;
  article_title?: string;
}

export const helpApi = {
  hy_index_get_help_article_class: reads<object, HelpClass[]>({server, method: 'GET'}),
  hy_index_get_help_article_list: reads<
    {page: number; limit: number; ac_id: Code; keywords: string},
    {article?: HelpArticle[]}
  >({server}),
};
