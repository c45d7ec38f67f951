import type {Subject} from '../subject';
import type {ArticleRecords} from './records';
import {articleHandlers} from './requests';
import {seedArticles} from './seed';

/** Articles to read. */
export const articles: Subject<ArticleRecords> = {
  seed: seedArticles,
  handlers: [articleHandlers],
};
