/*
 * Loads a member's posts page by page and draws them in two columns of HyFindItem. The height of a
 * row comes from itemHeight, worked out from the picture's measures in the record, so it has to
 * agree with what the item draws.
 */
import type {ReactElement} from 'react';
import {ask} from '../../../api/ask';
import {EmptyDataView} from '../../../Component/EmptyDataView';
import {PagedList} from '../../../Component/PagedList';
import {memberId as ownId} from '../../../globals';
import {hy_static_oss_url} from '../../../host/settings';
import type {PostRow} from './api';
import {HyFindItem, itemHeight} from './HyFindItem';

const rowsOf = (answer: unknown) => (answer as {data?: {list?: PostRow[]}} | null)?.data?.list;
/**
 * Defined outside the component, as are the other helpers here, so that the list gets the same
 * function at each render.
 */
const draw = (post: PostRow) => <HyFindItem data={post} />;
const noEnd = () => null;

interface Props {
  /** Without it the posts are those of whoever is logged in. */
  memberId?: string;
  header?: ReactElement;
}
/** What a member has posted, in two columns. */
export const PostList = ({memberId, header}: Props) => (
  <PagedList
    load={page => ask('hy_moving_getList', {page, lk_member_id: memberId ?? ownId()})}
    query={memberId}
    rows={rowsOf}
    keyOf={({id}: PostRow) => id}
    renderRow={draw}
    renderEnd={noEnd}
    columns={2}
    heightOf={itemHeight}
    header={header}
    empty={
      <EmptyDataView hideBtn emptySource={{uri: `${hy_static_oss_url}find_follow_empty.png`}} promptText="暂无动态~" />
    }
  />
);
