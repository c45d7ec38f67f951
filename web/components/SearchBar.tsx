/*
 * Shows the search bar with a button and without one.
 */
import {SearchBar} from '../../src/Component/SearchBar';
import {toast} from '../../src/host/toast';

/**
 * Serves both callback and search; empty words are reported as cleared.
 */
const say = (words: string) => toast(words ? `搜索：${words}` : '已清空');

export default [
  {title: '输入后可清空', element: <SearchBar keyword="红玫瑰" callback={say} search={say} searchText="搜索" />},
  {title: '没有按钮', element: <SearchBar isHideSearchTouch placeholder="搜索花店名称" callback={say} />},
];
