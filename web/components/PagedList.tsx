/*
 * Shows a paged list against a made-up loader. The buttons set a shared mood and reload the list,
 * and the loader answers by that mood.
 */
import {createRef} from 'react';
import {Text, View} from 'react-native';
import type {Answer} from '../../src/api/ask';
import {PagedList} from '../../src/Component/PagedList';
import * as s from '../../src/style';
import {opens} from '../opens';

interface Row {
  id: number;
}
/**
 * 'none' is a successful answer with no rows, while 'broken' is a failed answer with a message.
 */
type Mood = 'full' | 'none' | 'broken';
let mood: Mood = 'full';
const list = createRef<PagedList<Row>>();

/** Thirty-five rows in pages of ten, each after a moment. */
const load = async (page: number, size: number): Promise<Answer<unknown>> => {
  // The mood is read after this wait, so a switch made meanwhile also changes the answer already
  // on its way.
  await new Promise(resolve => setTimeout(resolve, 700));
  const told = {msg: '', status: '1', result: {}};
  if (mood === 'broken') return {...told, ok: false, msg: '服务器开小差了'};
  // Pages count from 1: with size 10, page 1 is slice(0, 10), page 4 holds the last five rows and
  // page 5 is empty.
  const rows = Array.from({length: 35}, (_, id) => ({id: id + 1}));
  return {...told, ok: true, data: mood === 'none' ? [] : rows.slice((page - 1) * size, page * size)};
};
const drawRow = ({id}: Row) => <Text style={[s.fs_15, s.c_3, s.p_16, s.border_b]}>{`订单 ${id}`}</Text>;
const turn = (next: Mood) => () => {
  // Set before reload, so that the new request sees the new mood.
  mood = next;
  void list.current?.reload();
};

export default [
  {
    title: '下拉刷新，到底加载下一页',
    element: (
      <>
        {opens({有数据: turn('full'), 没有数据: turn('none'), 失败: turn('broken')})}
        <View style={[s.bgc_w, {height: 420, marginTop: 8}]}>
          <PagedList ref={list} load={load} keyOf={({id}) => String(id)} renderRow={drawRow} emptyText="暂无订单" />
        </View>
      </>
    ),
  },
];
