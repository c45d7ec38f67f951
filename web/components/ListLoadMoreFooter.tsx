/*
 * Shows the list footer in fixed states, without a real list: first page loading, more to come,
 * and the end with default or custom text.
 */
import {ListLoadMoreFooter} from '../../src/Component/ListLoadMoreFooter';
import {LoadMoreState} from '../../src/Component/PagedLoader';

export default [
  {title: '第一页加载中', element: <ListLoadMoreFooter state={LoadMoreState.LoadingStateDefailt} />},
  {title: '还有更多', element: <ListLoadMoreFooter state={LoadMoreState.LoadingDataState} />},
  {title: '已到底', element: <ListLoadMoreFooter state={LoadMoreState.notDataState} />},
  {
    title: '已到底，自定文字',
    element: <ListLoadMoreFooter state={LoadMoreState.notDataState} noMoreTitle="我是有底线的~" />,
  },
];
