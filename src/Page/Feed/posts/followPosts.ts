import type {RefObject} from 'react';
import type {Living} from '../../../Component/Living';
import type {PagedList} from '../../../Component/PagedList';
import {namesOne} from '../../../Component/RecordPage';
import {EventName_ReceivePush} from '../../../host/events';
import type {CirclePost} from './post';

/** Reads a post again in the open list when a message says that others have liked or answered it. */
export const followPosts = <Query>(
  screen: Pick<Living, 'listen'>,
  list: RefObject<PagedList<CirclePost, Query> | null>,
) =>
  screen.listen(EventName_ReceivePush, (push?: {url?: string}) => {
    const post = list.current?.loader.rows.find(({theme_id}) => namesOne(push?.url, {theme_id}));
    if (post) void list.current?.readRow(String(post.theme_id));
  });
