import type {ComponentProps, Ref} from 'react';
import {Text} from 'react-native';
import type {Params} from '../../api/APIHelper';
import {type Answer, ask} from '../../api/ask';
import type {CameFrom, PathName, SentTo} from '../../api/contract';
import {PagedList} from '../../Component/PagedList';
import type {AcademyPage} from '../../model/academy';
import * as s from '../../style';

/** The paths that answer with a page of an academy list. */
type ListPath = {
  [P in PathName]: [CameFrom<P>] extends [never] ? never : CameFrom<P> extends AcademyPage<object> ? P : never;
}[PathName];
type RowOf<P extends ListPath> = CameFrom<P> extends AcademyPage<infer Row> ? Row & object : never;
type Sent<P extends ListPath> = Omit<SentTo<P>, 'page' | 'page_size'>;

type Props<P extends ListPath> = Omit<ComponentProps<typeof PagedList<RowOf<P>, Sent<P>>>, 'load' | 'query' | 'ref'> & {
  url: P;
  ref?: Ref<PagedList<RowOf<P>, Sent<P>>>;
} & ({} extends Sent<P> ? {params?: Sent<P>} : {params: Sent<P>});

/** Lists with no more rows than this have no line at their end. */
const FEW = 8;
const drawEnd = (rows: readonly object[]) =>
  rows.length > FEW ? <Text style={[s.fs_12, s.c_9]}>我是有底线的~</Text> : null;

/**
 * A list of the academy that loads itself: from a path, with what is sent to it besides the page. Other `params` begin it
 * anew. All else is as in `PagedList`, also by reference.
 */
export const SwipeRefreshList = <P extends ListPath>({url, params, ...list}: Props<P>) => (
  <PagedList<RowOf<P>, Sent<P>>
    silent
    staysWithoutList
    renderEnd={drawEnd}
    {...list}
    query={params as Sent<P>}
    load={(page, page_size, query) =>
      (ask as (path: string, params: Params) => Promise<Answer<unknown>>)(url, {...query, page, page_size})
    }
  />
);
